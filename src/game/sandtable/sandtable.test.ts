/*
 * Plays the sand table through a headless game, by taps and drags as well as by direct calls to
 * its managers. Each test begins with start, which puts a new game into the shared variable play;
 * the helpers battle and belief read the current state from it at each call. fight opens a battle,
 * and takeAll decides it by handing over the castles, so that results, rewards and the passing of
 * time can be checked without playing a whole battle.
 */
import { afterEach, expect, it } from 'vitest';
import { achievements } from '#content/goods/achievements';
import { GUIDE } from '@/cfgIds';
import { newGame } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { closePage, reopen } from '../../../test/closedPage';
import type { GameControllerZint } from './battle/GameControllerZint';

type Play = Awaited<ReturnType<typeof newGame>>;
const { ITEM_ID_BELIEF_POINT: BELIEF } = ItemConst;
const TANG = 132_000_002;

let play: Play;
// Reads play when a test ends, so a test that puts a reopened game into it has that one closed.
afterEach(() => play.closeAll());
const start = async (more: object = {}): Promise<void> => {
  // more is spread last, so a test can replace the default hour, as { hour: 20 } does.
  play = await newGame({ slot: 1, day: 56, hour: 10, ...more });
  for (const id of [GUIDE.sandTable, GUIDE.battle]) play.game.mgrGuide.forceFinishGuide(id);
};
/**
 * Looked up afresh at each call, because a restart opens another dialog. A test that needs the
 * board after closing has to keep its own reference.
 */
const battle = (): GameControllerZint => play.view('vGameZintDialog').gameControllerZint!;
const belief = (): number => play.game.mgrBag.getItemAmount(BELIEF);
/** Gives all castles to one camp. */
const takeAll = (camp: number): void => {
  for (const point of battle().strongPointList) point.camp = camp;
};
const fight = async (context: object = { battleId: 1, stageId: 1, fighterId: 1 }): Promise<void> => {
  await play.open('vGameZintDialog', context);
  await play.step(3);
};

it('a player gets from the arcade into a battle and plays it by touch', async () => {
  await start();
  await play.open('vGameZintHubDialog');
  await play.tap('vGameZintHubDialog/buttonBuilding1');
  await play.appears('vGameZintBuildingGuideDialog');
  // Two taps turn to the second and third box, and the last one closes the guide. The pause of 0.5
  // seconds outlasts the fade of 0.3 seconds, during which the guide ignores taps.
  for (let box = 0; box < 3; box++) {
    await play.tap('vGameZintBuildingGuideDialog/buttonContinue');
    await play.step(0.5);
  }
  await play.tap('vGameZintBuildingClassDialog/buttonFight');
  await play.tap('vGameZintSelectFighterDialog/buttonFight');
  await play.appears('vGameZintDialog');
  await play.step(3);
  // Drags to the second field at the right of the castle.
  const { strongPointList, map } = battle();
  const home = strongPointList.find(({ camp }) => camp === 1)!;
  const { board } = play.view('vGameZintDialog');
  await play.drag(board.nodeOf(home)!.toWorld(), { x: 116, y: 0 });
  // The first index of map is the row and the second the column, so two fields to the right add 2
  // to pos.y.
  expect(home.order).toBe(map[home.pos.x]![home.pos.y + 2]);
  await play.step(4);
  expect(map[home.pos.x]![home.pos.y + 1]!.camp).toBe(1);
  // The tower of the castle covers the field to which this drag points.
  await play.drag(board.nodeOf(home)!.toWorld(), { x: 0, y: 50 });
  // Upwards means a smaller row, hence pos.x - 1.
  expect(home.order).toBe(map[home.pos.x - 1]![home.pos.y]);
  expect(await play.faults()).toEqual([]);
});

it('a win pays its first reward once and the others each time, even if the page is closed', async () => {
  await start();
  await fight({ battleId: 3, stageId: 3, fighterId: 1 });
  takeAll(1);
  await play.step(0.1);
  // The first win pays 100 once and 40 as the repeated part, together 140. The second win below
  // adds only the 40, which makes 180.
  expect(belief()).toBe(140);
  expect(play.game.mgrSandTable.isHaveFighter(TANG)).toBe(true);
  await play.appears('vGameZintResultDialog');
  const before = play.game.mgrGameTimer.getCurTime();
  await play.tap('vGameZintResultDialog/buttonRestart');
  await play.appears('vGameZintDialog');
  // 1200 seconds are the 20 minutes that the tip names, and the tip may appear only once.
  expect(play.game.mgrGameTimer.getCurTime() - before).toBeGreaterThanOrEqual(1200);
  expect(play.tips.filter((tip) => tip.includes('消耗时间20分钟!'))).toHaveLength(1);
  await play.step(3);
  takeAll(1);
  await play.step(0.1);
  expect(belief()).toBe(180);
  // Taken after the reward but before the page closes. The reopened game must still charge the 20
  // minutes of the second battle, without paying its 40 again.
  const won = play.game.mgrGameTimer.getCurTime();
  play = await reopen(closePage(play));
  await play.live({ seconds: 3 });
  expect([belief(), play.game.mgrGameTimer.getCurTime() - won >= 1200]).toEqual([180, true]);
});

it('a lost battle pays nothing', async () => {
  await start();
  await fight();
  takeAll(2);
  await play.appears('vGameZintResultDialog');
  expect(belief()).toBe(0);
  expect(play.game.mgrSandTable.checkIfRubClass(1)).toBe(false);
});

it('a battle stands still while something covers it', async () => {
  await start();
  await fight();
  await play.tap('vGameZintDialog/buttonExit');
  // Copies the number, so the later comparison is with the moment at which the exit prompt came
  // up.
  const { time } = battle();
  await play.step(5);
  expect(battle().time).toBe(time);
  await play.tap('接着吵');
  await play.step(1);
  expect(battle().time).toBeGreaterThan(time);
});

it('the sand table is covered for the night after its last hour', async () => {
  await start({ hour: 20 });
  await play.open('vGameZintHubDialog');
  await play.step(1.5);
  expect(play.texts()).toContain('已经太晚了,明天再来沙盘战斗吧!');
  await play.tap('好的');
  await play.step(1);
  expect(play.dialogs()).not.toContain('vGameZintHubDialog');
});

it('a battle that lasts too long sends the player home, and the next building opens next morning', async () => {
  // 19.8 is 19:48, so a battle of 20 minutes ends at 20:08, after the hour at which the test above
  // finds the table covered.
  await start({ hour: 19.8 });
  await play.open('vGameZintHubDialog');
  // Battles 1 and 2 are paid directly, which leaves battle 3 as the only one to be fought here.
  for (const id of [1, 2]) play.game.mgrSandTable.payWin(id);
  await play.open('vGameZintBuildingClassDialog', { buildingId: 1 });
  await fight({ battleId: 3, stageId: 3, fighterId: 1 });
  takeAll(1);
  await play.appears('vGameZintResultDialog');
  await play.tap('vGameZintResultDialog/buttonOk');
  // A quick player is already choosing the next fighter.
  play.game.mgrDirector.openDialog('vGameZintSelectFighterDialog', { stageId: 3, battleId: 3 });
  await play.appears('vPromptDialog');
  await play.tap('好的');
  await play.step(1);
  // The fighter selection that was opened in the meantime must be gone too, along with the hub.
  expect(play.dialogs()).toEqual([]);
  play.game.mgrGameTimer.setDayAndTime(57, 10 * 3600);
  await play.open('vGameZintHubDialog');
  expect(play.game.mgrSandTable.isBuildingUnlock(2)).toBe(true);
  await play.step(2);
  expect(play.tips.some((tip) => tip.includes('剪刀手理发已成功解锁'))).toBe(true);
  expect(play.shows('vGameZintHubDialog/nodeLock2')).toBe(false);
});

it('a boss gets stronger, the player chooses a skill, and the board is unchanged afterwards', async () => {
  await start();
  await fight({ bBossMode: true, bossId: 1 });
  // Kept in a variable, because the waits are read once more after the dialog has been closed.
  const board = battle();
  const waits = () => play.game.mgrBossZint.getWaits(board);
  const before = waits();
  // Moves the clock forward instead of playing half a minute until the boss gets stronger.
  board.time = 31;
  await play.appears('vGameZintBossSelectSkillDialog');
  await play.tap('vGameZintBossSelectSkillDialog/就这招');
  // This button is hidden until a skill has been taken, so the choice above has to come first.
  await play.tap('vGameZintBossSelectSkillDialog/buttonGoOn');
  await play.step(0.2);
  expect(play.game.mgrBossZint.bossLevel).toBe(2);
  expect(play.game.mgrBossZint.mySkillIds).toHaveLength(10);
  expect(waits()).toEqual([2.5, 3.5]);
  play.closeAll();
  await play.settle();
  // The changed waits must not outlive the battle, or the next one would start with them.
  expect(waits()).toEqual(before);
});

it.each([
  ['numbers that are none', { fighterLevelInfos: { 1: 99, 2: 'x' }, skillCountInfo: [], rubClassIds: ['a', 1] }],
  ['nothing', undefined],
])('reads a record with %s', async (_what, record) => {
  await start();
  play.game.mgrGameTimer.setData('mgrSandTable', record);
  // setData only stores the raw record; the manager takes it over here, and has to replace
  // unusable values with ones that the tables know.
  play.game.mgrSandTable.loadRecord();
  expect(play.game.mgrSandTable.getFighterLevelConfig(1, play.game.mgrSandTable.getFighterLevel(1))).toBeDefined();
  expect([1, 2, 3].map((skill) => play.game.mgrSandTable.getSkillCount(skill))).toEqual([3, 3, 3]);
  expect(play.game.mgrSandTable.getBuildingProgress(1)).toBe(1);
});

it('the last battle to be won brings an achievement, whichever it is', async () => {
  await start();
  const { mgrSandTable, mgrAchievement } = play.game;
  const { id } = achievements.find(({ title }) => title.startsWith('一桌子都服了'))!;
  const last = 4;
  const others = Object.keys(play.table('sand_table_battle_db'))
    .map(Number)
    .filter((battle) => battle !== last);
  for (const battle of others) mgrSandTable.rubClassSuccess(battle);
  // With 27 of the 28 battles won, the achievement still stands at 0 of 1, so it is the last win
  // that brings it.
  expect([others.length, mgrAchievement.getAchievementProgress(id)]).toEqual([27, [0, 1]]);
  mgrSandTable.rubClassSuccess(last);
  expect(mgrAchievement.obtainAchievement(id)).toBe(true);
});
