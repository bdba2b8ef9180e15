/*
 * Checks the life evaluation by playing it headless: the totals and scores, the title, the deeds
 * with their photos, and the achievements page. Some tests act through taps and read the texts and
 * tips, while others replace manager methods to reach exact scores. Two tests save, take the
 * storage from the machine and open a second game on it, which shows what survives a restart.
 */
import { expect, it, vi } from 'vitest';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { MemoryStorage, newGame, type Play } from '@/headless';
import { DAY_MS } from '@/zvframework/tools/time';
import { keptSaves, openKept } from '../../../test/keptSave';
import { ATTR, attrScoreParam_a, DEED_SHOW_STATE, LANES, working_deed_state } from './attributes';

const GOLD = 2;
/** Id of the deed 墙里有你: it can begin after the achievement for the first wall, and ends after two more shifts. */
const WALL = 2;
const WALL_PHOTO = 134_001_002;

/**
 * A negative amount takes gold away, and the totals then count it as spending.
 */
const gain = (play: Play, amount: number) => play.game.mgrBag.addItemAmount(GOLD, amount, ITEM_REASON_DB_ID.bricks);

// The rows sit at the edges of the rounding. One 元 fills about 0.0017 % of the lane and is rounded
// up to 1; 60,000 gives exactly 50; 61,000 gives about 50.4 and so 51, the first score with the
// other ink. At 1e12 the share is still just below 1, but rounds up to 100.
it.each([
  { earned: 0, score: 0, ink: 'fair' },
  { earned: 1, score: 1, ink: 'fair' },
  { earned: attrScoreParam_a, score: 50, ink: 'fair' },
  { earned: attrScoreParam_a + 1000, score: 51, ink: 'good' },
  { earned: 1e12, score: 100, ink: 'good' },
])('a player who has earned $earned 元 is told that they are ahead of $score % of all players', async ({ earned, score, ink }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 9 });
  const { mgrWorkingStage } = play.game;
  // Adds only what is lacking, so that income already counted in a new game doesn't shift the
  // score.
  gain(play, earned - mgrWorkingStage.getTotalIncome());
  // The total never goes down through `addTotalIncome`, so the row for 0 means something only if a
  // new game starts at 0.
  if (earned === 0) expect(mgrWorkingStage.getTotalIncome()).toBe(0);
  expect(mgrWorkingStage.getAttrScore(ATTR.income)).toBe(score);
  await play.open('vWorkingStageDialog');
  const label = play.view('vWorkingStageDialog')!.labelCompareValueAttr1;
  expect([label.string, label.node.color]).toEqual([`超过${score}%`, ink === 'good' ? 0x305e37 : 0x6c4319]);
  expect(await play.faults()).toEqual([]);
});

it('income and spending agree with the bank statement, and each job counts once', async () => {
  const play = await newGame({ slot: 2, day: 3, hour: 9, gold: 0 });
  const { mgrWorkingStage: stage, mgrHouseBuy, mgrJob } = play.game;
  // The copy keeps the figures of this moment even if the manager goes on writing to the same
  // object.
  const bill = { ...mgrHouseBuy.getDailyBill() };
  const before = [stage.getTotalIncome(), stage.getTotalExpend(), stage.getTotalWorkingTime()] as const;
  // Gains are 500 + 80 = 580 and losses 120 + 60 = 180; they are summed apart and not set off
  // against each other. The two jobs below add 2 × 2 = 4 hours.
  for (const amount of [500, -120, 80, -60]) gain(play, amount);
  mgrJob.finishedJob(2);
  mgrJob.finishedJob(5);
  const now = mgrHouseBuy.getDailyBill();
  expect([now.income - bill.income, now.expend - bill.expend]).toEqual([580, 180]);
  expect({ income: stage.getTotalIncome(), totalExpend: stage.getTotalExpend(), totalWorkingTime: stage.getTotalWorkingTime() }).toEqual({
    income: before[0] + 580,
    totalExpend: before[1] + 180,
    totalWorkingTime: before[2] + 4,
  });
  // Money taken out of the bank is no income.
  const { mgrBank } = play.game;
  mgrBank.openAccount();
  expect({ deposited: mgrBank.deposit(300), withdrawn: mgrBank.withdraw(300), income: stage.getTotalIncome() }).toEqual({
    deposited: true,
    withdrawn: true,
    income: before[0] + 580,
  });
});

it.each(keptSaves())('an older save, %s, gets its totals estimated when it is first opened, and never again', async (name) => {
  const { life, texts, now } = openKept(name);
  let storage = new MemoryStorage();
  for (const [key, text] of texts) storage.set(key, text);
  const totals: number[][] = [];
  // The first round estimates and saves; the second opens what the first has saved.
  for (let opened = 0; opened < 2; opened++) {
    const play = await newGame({ storage, now });
    await play.tap(`vGameRoleSelectDialog/buttonContinue${life}`);
    await play.appears('vHud', 60);
    const { mgrWorkingStage: stage } = play.game;
    totals.push([stage.getTotalIncome(), stage.getTotalExpend(), stage.getTotalWorkingTime()]);
    // The estimate is at least spending plus the gold in the purse, so it can't be below the gold.
    expect(stage.getTotalIncome()).toBeGreaterThanOrEqual(play.gold);
    // The record must be written before the storage is handed to the next round, or `bLookedBack`
    // would not reach it.
    play.game.mgrRecord.forceRecord();
    ({ storage } = play.machine);
  }
  // A life of thirty days has worked, earned and paid rent.
  expect(totals[0]!.every((total) => total > 50)).toBe(true);
  expect(totals[1]).toEqual(totals[0]);
});

it('the title follows the lane with the highest score, and the life lane counts only deeds for it', async () => {
  const { game } = await newGame({ slot: 1, day: 2, gold: 0 });
  const { mgrWorkingStage: stage } = game;
  const shares = { getTotalIncome: 0, getTotalExpend: 0, getTotalWorkingTime: 0 };
  // The score methods call these through the class, so replacing them here changes every score
  // built on them. The closures read `shares` late, which lets the test change the numbers
  // afterwards.
  for (const name of Object.keys(shares) as (keyof typeof shares)[]) stage[name] = () => shares[name];
  game.mgrSocialize.getTotalFavorite = () => 0;
  // All achievements count as reached, which fills the life lane to 100 while no deed is finished
  // yet.
  game.mgrAchievement.getCanReceiveAndObtainedAchievementNumByThemeId = () => game.mgrAchievement.getAchievementIdsByTheme(0).length;
  // For the title, the life lane stands at 0 like the others, so the result falls back to income,
  // the starting value.
  expect([stage.getAttrScore(ATTR.life), stage.getCurHighestScoreAttrId()]).toEqual([100, ATTR.income]);
  // Each number is the half value of its lane, so both lanes stand at 50. Spending wins the tie
  // because it comes earlier in `LANES`.
  Object.assign(shares, { getTotalExpend: 50_000, getTotalWorkingTime: 400 });
  expect(stage.getCurHighestScoreAttrId()).toBe(ATTR.expend);
  // The lanes are 0, 50, 0, 50 and 100, which makes 200 / 5 = 40.
  expect(stage.getAttrScore(ATTR.total)).toBe(40);
  stage.getFinishedDeeds = () => stage.getAllDeeds();
  expect(stage.getCurHighestScoreAttrId()).toBe(ATTR.life);
  // Ids outside the table score 0. The method is passed to `map` without its class, which works
  // because it doesn't use `this`.
  expect([6, -1].map(stage.getAttrScore)).toEqual([0, 0]);
});

it('each lane has a title for every total score', async () => {
  const { game } = await newGame({ slot: 1, day: 2 });
  const { mgrWorkingStage: stage } = game;
  const names = new Set<string>();
  for (const attrId of LANES) {
    // `getCurEvaluate` throws when no row fits, so the loop also proves that each lane has a row
    // for a total of 0.
    for (let total = 0; total <= 100; total++) {
      stage.getCurHighestScoreAttrId = () => attrId;
      stage.getAttrScore = () => total;
      names.add(stage.getCurEvaluate().name);
    }
  }
  expect(names.size).toBe(20);
});

it('the number of players with the same title grows at most once a day', async () => {
  const play = await newGame({ slot: 1, day: 2 });
  const { mgrWorkingStage: stage } = play.game;
  const look = () => {
    stage.tryUpdateEvaluateNum();
    return stage.getEvaluateGetNum();
  };
  const { initGetPlayerNum, addGetPlayerNum } = stage.getCurEvaluate();
  // With 0 forced, the draw gives the lower end of its range; with nearly 1, further down, it
  // gives the upper end.
  play.machine.force(0);
  expect([look(), look()]).toEqual([initGetPlayerNum[0], initGetPlayerNum[0]]);
  // A whole week passes, yet one addition is expected, because the number grows per visit and not
  // per day missed.
  play.machine.setDate(play.machine.now() + 7 * DAY_MS);
  play.machine.force(0.999_99);
  expect([look(), look()]).toEqual([initGetPlayerNum[0] + addGetPlayerNum[1], initGetPlayerNum[0] + addGetPlayerNum[1]]);
});

it("a deed opens after its achievement, ends with a photo for the player's card, and pays once", async () => {
  let play = await newGame({ slot: 1, day: 3, hour: 9, gold: 0 });
  // A function, because `play` is replaced by a second game below and the manager must come from
  // the current one.
  const deed = () => play.game.mgrWorkingStage;
  const strip = () => play.view('vWorkingStageDialog')!;
  expect([deed().getWorkingDeedShowState(WALL), deed().startDeedTask(WALL)]).toEqual([DEED_SHOW_STATE.notUnlcok, false]);
  await play.open('vWorkingStageDialog');
  await play.tap('buttonChange');
  expect(play.tips.at(-1)).toBe('当前暂未获得其他阶段评价图!先去完成阶段事迹获取吧!');
  expect(play.dialogs()).toEqual(['vWorkingStageDialog']);
  play.closeAll();

  play.game.mgrTask.commitData('MSG_MOVE_A_BRICK', 100);
  expect(deed().getWorkingDeedShowState(WALL)).toBe(DEED_SHOW_STATE.canUnlcok);
  await play.open('vWorkingStageDialog');
  await play.tap('buttonMenuDeed');
  expect(play.texts()).toContain('(已达成)');
  await play.tap('vWorkingStageDeedItem/开始');
  expect(play.tips.at(-1)).toBe('事迹任务已开启！');
  // The tap begins one deed from the list, so the number under way is checked and not the id.
  const started = deed()
    .getAllDeeds()
    .filter((id) => deed().getDeedState(id) === working_deed_state.executing);
  expect(started).toHaveLength(1);
  play.closeAll();
  // Makes sure that this deed is under way. If the tap has already begun it, the call returns
  // false and changes nothing.
  deed().startDeedTask(WALL);
  for (let shift = 0; shift < 2; shift++) play.game.mgrJob.finishedJob(2);
  expect([deed().getDeedState(WALL), deed().getCanReceiveDeedRewardNum()]).toEqual([working_deed_state.finished, 1]);

  await play.open('vWorkingStageDialog');
  await play.tap('buttonMenuDeed');
  await play.tap('vWorkingStageDeedItem/领取');
  await play.settle();
  expect({ gold: play.gold, wallPhoto: play.game.mgrBag.getItemAmount(WALL_PHOTO), deedsShown: strip().labelFinishedDeedNum.string }).toEqual({
    gold: 20,
    wallPhoto: 1,
    deedsShown: '1',
  });
  play.game.mgrRecord.forceRecord();
  const { storage } = play.machine;

  play = await newGame({ storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  // The list of received deeds is asked before any task state, so the deed stays rewarded whatever
  // this reset does to the story.
  play.game.mgrPlot.resetTask(234_001_020);
  expect({ state: deed().getDeedState(WALL), paidAgain: deed().receiveDeedReward(WALL), gold: play.gold }).toEqual({
    state: working_deed_state.getedReward,
    paidAgain: false,
    gold: 20,
  });

  await play.open('vWorkingStageDialog');
  await play.tap('buttonChange');
  await play.tap('vWorkingStageSelectPicDialog/buttonChange');
  expect(play.tips.at(-1)).toBe('请先选择一张后再更换!');
  await play.tap('vWorkingStageSelectPicItem');
  // The first tap sets the photo; the second finds the same one in place and only says so.
  for (const says of ['设置成功!', '当前已经是这张图片,无需更换!']) {
    await play.tap('vWorkingStageSelectPicDialog/buttonChange');
    expect(play.tips.at(-1)).toBe(says);
  }
  await play.tap('vWorkingStageSelectPicDialog/buttonClose');
  await play.step(1);
  expect(play.texts()).toContain('左起第七块，倒的。别告诉雷叔。');
});

it('an unknown deed is reported in the console, and can be neither started nor rewarded', async () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { game } = await newGame({ slot: 1, day: 2 });
  const { mgrWorkingStage: stage } = game;
  expect([stage.getDeedState(999), stage.getWorkingDeedShowState(999)]).toEqual([working_deed_state.locked, DEED_SHOW_STATE.notUnlcok]);
  // Each of the two state getters reports once. The start and reward calls below look the row up
  // without that report.
  expect(complaint.mock.calls).toEqual(Array(2).fill(['不存在事迹id', 999]));
  expect([stage.startDeedTask(999), stage.receiveDeedReward(999)]).toEqual([false, false]);
});

it('the achievements page gives rewards theme by theme, or all at once', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 9, gold: 0 });
  play.game.mgrTask.commitData('MSG_MOVE_A_BRICK', 1000);
  await play.open('vWorkingStageDialog');
  await play.tap('buttonMenuAchievement');
  // The last achievement of a long list is scrolled into view when its reward can be taken.
  const { mgrAchievement, mgrTask } = play.game;
  const rows = play.table('achievement_db');
  const last = mgrAchievement.getAchievementIdsByTheme(1).at(-1)!;
  // State 3 is the one in which the reward waits to be taken, as in the filter further down.
  mgrTask.setBaseTaskState(rows[last]!.baseTaskId, 3);
  await play.tap('vWorkingStageAchievementThemeItem/干活');
  expect(play.texts()).toContain(mgrAchievement.getName(last));
  const waiting = play.game.mgrAchievement.getCanReceiveAchievementNumByThemeId(1);
  await play.tap('vWorkingStageAchievementItem/领 取');
  expect(play.game.mgrAchievement.getCanReceiveAchievementNumByThemeId(1)).toBe(waiting - 1);
  // `obtainAll` takes the waiting achievements of all themes, each once.
  const others = mgrAchievement.getAchievementIdsByTheme(0).filter((id) => mgrAchievement.getAchievementState(id) === 3);
  // Worked out before `obtainAll`, which changes the states that `others` is chosen by. Rewards
  // other than gold are left out of the sum.
  const worth = others.flatMap((id) => rows[id]!.rewards).reduce((sum, [itemId, amount]) => sum + (itemId === 2 ? amount : 0), 0);
  const gold = play.gold;
  // The second call must add nothing, or the gold gained would exceed `worth`.
  for (let i = 0; i < 2; i++) mgrAchievement.obtainAll();
  expect([others.length > 1, play.gold - gold, mgrAchievement.getCanReceiveAchievementNum()]).toEqual([true, worth, 0]);
  await play.step(1);
  await play.tap('buttonCloseAchievementContent');
  expect(play.texts()).toContain('街坊');
  expect(await play.faults()).toEqual([]);
});
