/*
 * Plays the upkeep of a shop in the new district through a headless game: finishing the building
 * work, stocking, taking income, walking to doors, tearing down. Before each test a fresh game
 * gets one shop, with the player placed at its door, so the tests start from the same street and
 * share only `play`. They act mostly through taps on dialogs and then compare the manager's state,
 * the gold and the tips. Game time passes only as far as a test lets it, so a check placed too
 * early sees the old state.
 */
import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { hearInvitation } from '../../../test/hearInvitation';
import { choose, markedIn } from '../../../test/readStory';

let play: Play;
/**
 * Looked up at each call, like `shop`, because `play` is replaced before every test; a value kept
 * at the top would belong to no running game.
 */
const street = () => play.game.mgrMapBuild;
const shop = () => street().getBuildInfo(1)!;

/** Presses the large button at the shop's door, and chooses an answer. */
async function doAtDoor(words: string): Promise<void> {
  // Open dialogs are closed first, so that the tap reaches the door button of the HUD. The last
  // second lets the chosen answer take effect before the caller looks for its dialog.
  play.closeAll();
  await play.appears('vHud/buttonAction', 10);
  await play.tap('vHud/buttonAction');
  await choose(play, words);
  await play.live({ seconds: 1 });
}

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 60, hour: 9, gold: 200 });
  play.game.mgrGuide.forceFinishGuide(GUIDE.opening);
  await hearInvitation(play);
  // `street()` is the manager class itself, so this replaces the static member for code that asks
  // through the manager. A module that calls its own function directly does not see the change.
  Object.assign(street(), { isOpenNewMap: () => true });
  street()._debugAddBuildNeed(1);
  street().tryDoCreateBuild(1, 6, 2, 1);
  const { x, y } = play.world.allMapBuildAreas[0]!;
  // The shop stands at column 6, row 2, in cells of 60. Its door is 2.5 cells further right, so x
  // is 6 + 2.5 = 8.5 cells past the margin of 20. The player is put 20 before the edge of row 2.
  play.world.transmitToPos(x + 20 + 8.5 * 60, y + 2 * 60 - 20);
  await play.live({ seconds: 1 });
});

it('a new shop can be finished with coupons, stocked, and emptied of its income the next day', async () => {
  await play.tap('vHud/buttonAction');
  expect(play.tips.at(-1)).toBe('正在修建中');
  play.game.mgrBag.addItemAmount(115000001, 20, '');
  await play.tap('vMapBuildUnderConstruction/buttonAd');
  await play.live({ seconds: 1 });
  await play.tap('vMapBuildAddSpeedDialog/使 用');
  await play.live({ seconds: 3 });
  // Eight of the 20 coupons are spent, which leaves 12.
  expect([shop().bBuildIng, play.game.mgrBag.getItemAmount(115000001)]).toEqual([false, 12]);

  await doAtDoor('上货');
  await play.tap('vMapBuildGoodsDialog/补货');
  await play.live({ seconds: 1 });
  const before = play.gold;
  await play.tap('vMapBuildGoodsSupplyDialog/buttonMissing');
  await play.live({ seconds: 1 });
  expect([street().getBuildAllGoodsCount(1)[0], before - play.gold]).toEqual([30, 45]);
  play.closeAll();

  play.game.mgrGameTimer.trySkipTime(3600);
  await play.live({ seconds: 2 });
  play.game.mgrGameTimer.setDayAndTime(61, 9 * 3600);
  await play.live({ seconds: 2 });
  const till = shop().income;
  await doAtDoor('收钱');
  // Read after the dialog has opened and before the tap, so that the difference is the emptied
  // income alone.
  const purse = play.gold;
  await play.tap('vMapBuildIncomeDialog/倒出来');
  expect({ earned: till > 0, goldGained: play.gold - purse, left: shop().income }).toEqual({ earned: true, goldGained: till, left: 0 });
});

it('the player can walk to the door of each shop in a full ground, and through no wall', async () => {
  for (const [col, row] of [
    [0, 0],
    [5, 0],
    [0, 4],
    [5, 4],
  ] as const) {
    // Called before each of the four shops, with the number that is also passed to
    // `tryDoCreateBuild`.
    street()._debugAddBuildNeed(2);
    street().tryDoCreateBuild(2, col, row, 2);
  }
  await play.live({ seconds: 1 });
  const role = play.world.role!;
  const area = play.world.allMapBuildAreas.find(({ name }) => name === 'MapBuildArea2')!;
  // Column 5 gives x = 20 + 7.5 × 60 = 470 from the area's left edge; row 4 gives y = 4 × 60 + 20
  // = 260.
  const door = (col: number, row: number) => ({ x: area.x + 20 + (col + 2.5) * 60, y: area.y + row * 60 + 20 });
  const walls: unknown[] = [];
  // Notes a copy of the position whenever the role is blocked, so later movement cannot alter what
  // was noted. The list must stay empty over all four walks.
  play.world.addStep('late', 'watch', () => play.world.isBlocked(role) && walls.push({ ...role.position }));
  for (const at of [door(0, 0), door(5, 4), door(0, 4), door(5, 0)]) {
    // Dialogs of the town may interrupt the walk.
    for (let tries = 0; tries < 5 && Math.hypot(role.x - at.x, role.y - at.y) > 2; tries++) {
      play.closeAll();
      role.move2Pos(at);
      await play.live({ seconds: 8 });
    }
    // Coming within 2 ends the retries, but the rounded distance must then be 0 on both axes.
    expect([Math.round(role.x - at.x), Math.round(role.y - at.y)]).toEqual([0, 0]);
  }
  expect(walls).toEqual([]);
});

it('sitting on a bench raises the mood', async () => {
  const { x, y } = play.world.allMapBuildAreas[0]!;
  play.game.mgrBag.addItemAmount(115001004, 1, '');
  street().tryDoCreateDecorate(1, 0, 0, 115001004);
  play.closeAll();
  play.world.transmitToPos(x + 80, y - 20);
  await play.live({ seconds: 1 });
  const mood = () => play.body.feel;
  // Taken before the player sits down; the mood must rise by more than 2 above this.
  const before = mood();
  await doAtDoor('坐一会儿');
  expect(mood()).toBeGreaterThan(before + 2);
});

it('tearing down a shop first tells which goods and income would be lost', async () => {
  Object.assign(shop(), { bBuildIng: false, income: 86 });
  play.game.mgrBag.addItemAmount(1001, 12, '');
  play.game.mgrBag.addItemAmount(1004, 12, '');
  street().tryDoSupplyBuildGoods(1, 715_001_010, 12);
  await play.open('vMapBuildDeleteDialog', { buildRef: { uid: 1, buildId: 1 } });
  expect(play.texts().join('')).toContain('货架上的12件货、钱匣子里的86元会一起没了');
  await play.tap('vMapBuildDeleteDialog/拆 除');
  // The gold does not cover the demolition, so the shop stays and the tip says so.
  expect([shop().bRemoveIng, play.tips.at(-1)]).toEqual([false, '金钱不足']);
});

it('the task to fill the shelf leads the player to the shop', async () => {
  play.game.mgrBag.addItemAmount(115000001, 20, '');
  // In the first test 8 coupons finish this shop, so the time of 20 is more than enough.
  street().reduceBuildTime(1, 20, 20 * street().couponSeconds());
  play.game.mgrPlot.unlockNewTaskId(215_001_040);
  play.world.transmitToFunc('newDistrictBack');
  // Closes the dialogs that announce newly unlocked buttons.
  for (let i = 0; i < 8; i++) {
    await play.live({ seconds: 2 });
    if (play.shows('收好')) await play.tap('收好');
    else play.closeAll();
  }
  play.game.mgrPlot.leadToTask(215_001_040);
  await play.live({ seconds: 20 });
  await doAtDoor('上货');
  await play.appears('vMapBuildGoodsDialog/补货');
});

it('the answer that the present step needs is marked at the shop door', async () => {
  const SHELF = 215_001_040;
  Object.assign(shop(), { bBuildIng: false });
  play.game.mgrPlot.unlockNewTaskId(SHELF);
  play.closeAll();
  await play.live({ seconds: 1 });
  // Taps the button directly, since `doAtDoor` would choose an answer and the marks must be read
  // while the choice is still open.
  await play.tap('vHud/buttonAction');
  await play.appears('vStoryDialog/下次再说', 20);
  expect(markedIn(play)).toEqual(['上货']);
});
