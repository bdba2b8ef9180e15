/*
 * Plays the sorting job through its dialogs, from the first lesson to the pay. Each test starts
 * from the same morning with the invitation heard. Most then call atWork, which skips the lessons
 * and stops the supply of groups, so that what runs on the belts comes from `send` and the tracks
 * from `lay` or a drag. After that they let time pass and read the counters, groups and tracks of
 * the dialog.
 */
import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import type { Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { hearInvitation } from '../../../test/hearInvitation';
import { mornings } from '../../../test/sameMorning';

/**
 * A function and not a constant, because the dialog exists only after a test has opened it.
 */
const belt = () => play.view('vDiversionDialog');
let play: Play;
const begin = mornings({ slot: 1, day: 10, hour: 8 });
beforeEach(async () => {
  play = await begin();
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  await hearInvitation(play);
  // Gives the tests that compare hours a known start: a full shift from 8 ends near 10.
  play.game.mgrGameTimer.setDayAndTime(10, 8 * 3600);
});

/** Begins a shift with its lessons done. Only the groups of the test come. */
async function atWork(): Promise<void> {
  const { mgrJob, mgrGuide } = play.game;
  mgrJob.setJobUsed(E_JOB_ID.diversion);
  // 0.1 is the agency's part of the pay, which the test of the final pay counts on.
  mgrJob.acceptJob(E_JOB_ID.diversion, 0.1);
  mgrGuide.forceFinishGuide(GUIDE.sorting);
  await play.open('vDiversionDialog');
  await play.step(0.1);
  // Makes the dialog believe that all its groups have come, so it sends none of its own. This also
  // allows the shift to end, as several tests need.
  belt().createdGoodsAmount = belt().maxGoodsAmount;
}
/**
 * Sends three parcels of kind 1. At the usual speed of 100 they need about nine seconds for a
 * belt.
 */
const send = (exit: number, target: number, speed = 100) => belt().send(1, 3, exit, target, speed);
/**
 * Must agree with LANE_Y in belt.ts.
 */
const lane = { 1: 128, 2: 4, 3: -120 } as const;
/**
 * The order of x1 and x2 sets the direction: with x2 greater, only groups that run to the right
 * can turn onto the track.
 */
const lay = (x1: number, from: 1 | 2 | 3, x2: number, to: 1 | 2 | 3) =>
  belt().createTrackFromTo({ x: x1, y: lane[from] }, { x: x2, y: lane[to] }, false);

it('the first shift shows the player how to draw two tracks', async () => {
  await play.open('vDiversionStartDialog');
  await play.tap('vDiversionStartDialog/buttonStart');
  await play.appears('vGameBulkSortingGuideDialog');
  await play.live({ seconds: 3 });
  expect(belt().allGoods, 'nothing runs while it is explained').toEqual([]);
  await play.tap('vGameBulkSortingGuideDialog/buttonClose');

  const { mgrGuide } = play.game;
  await play.until('the melons stand still', () => mgrGuide.isStepGuiding(GUIDE.sorting, 1), 10);
  // 248 is the way from the top lane to the lowest, 128 − (−120). The second drag goes the same
  // way up.
  await play.drag(belt().nodeGuideTrack1.toWorld(), { x: 152, y: -248 });
  await play.until('they are where they belong', () => belt().rightCount === 1, 15);
  await play.until('the quilts stand still', () => mgrGuide.isStepGuiding(GUIDE.sorting, 3), 10);
  // The drag begins where the pale track seems to begin, beyond its bend. A mere tap does not end the lesson.
  const begin = belt().nodeGuideTrack3.toWorld();
  await play.tap(begin);
  expect(mgrGuide.isStepGuiding(GUIDE.sorting, 3)).toBe(true);
  await play.drag({ x: begin.x + 110, y: begin.y }, { x: -262, y: 248 });
  await play.until('the last word', () => play.shows('buttonSure'), 5);
  await play.tap('buttonSure');
  await play.until('they are, too', () => belt().rightCount === 2, 15);
  expect({ guideDone: mgrGuide.isGuideCompleted(GUIDE.sorting), errorCount: belt().errorCount, damageCount: belt().damageCount }).toEqual({
    guideDone: true,
    errorCount: 0,
    damageCount: 0,
  });
  // The two lessons bring one group each, so a third one belongs to the ordinary work.
  await play.until('the work begins', () => belt().createdGoodsAmount > 2, 15);
});

it('the last truck is unloaded faster than the one before', async () => {
  await atWork();
  // Takes back what atWork set, so that the dialog sends its own groups again.
  belt().createdGoodsAmount = 0;
  // Entry n is the time at which 8 × n groups had been created, 8 being one truck. If time runs
  // out before the third truck, the comparison meets an undefined entry and fails.
  const at: number[] = [0];
  for (let time = 0; at.length <= 3 && time < 400; time += 0.2) {
    await play.step(0.2);
    // Removes groups when they come out of a door.
    for (const goods of belt().allGoods.filter(({ isRuning }) => isRuning)) {
      // The filter has made a new array, so removing groups doesn't disturb the loop. These are
      // the two steps of `leave`, without a score.
      belt().removeGoods(goods);
      goods.destory();
    }
    if (belt().createdGoodsAmount >= 8 * at.length) at.push(time);
  }
  expect(at[3]! - at[2]!).toBeLessThan(at[2]! - at[1]!);
});

it('a player who leaves early is paid for what was sorted, and loses only the time worked', async () => {
  await atWork();
  // At 10 units a second this group is still on its way when the player leaves, so the shift can't
  // end by itself before that.
  send(3, 6, 10);
  send(1, 4, 400);
  await play.until('it arrives', () => belt().rightCount === 1, 10);
  // A quarter of the groups stands for a quarter of the shift, which costs 0.5 of the usual 2
  // hours.
  belt().createdGoodsAmount = belt().maxGoodsAmount / 4;
  const began = play.game.mgrGameTimer.getHour();
  await play.tap('vDiversionDialog/buttonClose');
  await play.tap('vPromptDialog/收工');
  await play.appears('vDiversionOverDialog/buttonReward', 10);
  await play.tap('vDiversionOverDialog/buttonReward');
  expect(play.game.mgrGameTimer.getHour() - began).toBeCloseTo(0.5, 1);
});

it('a group follows a track to its door, and removes the track behind itself', async () => {
  await atWork();
  const goods = send(1, 6);
  lay(-100, 1, 60, 3);
  await play.step(1.5);
  // Tracks of another direction and of another lane: the group passes both.
  lay(-40, 1, -200, 2);
  lay(-40, 2, 100, 3);
  await play.step(4);
  // curLineIndex changes only when the first parcel leaves the track at its end. Lane 1 together
  // with a headTrack therefore means that it is still on it.
  expect({ lane: goods.curLineIndex, tracks: belt().createdTracks.size, trackAhead: goods.headTrack }).toEqual({
    lane: 1,
    tracks: 3,
    trackAhead: expect.anything(),
  });
  await play.until('it arrives', () => belt().rightCount === 1, 10);
  // The two tracks that the group passed remain.
  expect(belt().createdTracks.size).toBe(2);
});

it('a drag that begins on a parcel lays a track for its group', async () => {
  await atWork();
  const goods = send(1, 6, 70);
  await play.until('it has come out', () => goods.Head.x > -250, 8);
  const at = goods.Head.toWorld();
  await play.drag(at, { x: 90, y: lane[3] - lane[1] });
  expect([goods.bPause, belt().createdTracks.size]).toEqual([false, 1]);
  await play.until('it takes it', () => goods.headTrack !== null, 4);
  // headTrack is null before the track as well as after it, so the height has to show that the
  // group has come out at the far end.
  await play.until('it is on the lowest belt', () => goods.headTrack === null && Math.abs(goods.Head.y - lane[3]) < 1, 8);
  await play.until('it arrives', () => belt().rightCount === 1, 15);
});

it('the parcels of a group keep their distance, on the belt and round the bends', async () => {
  await atWork();
  const goods = send(1, 6);
  lay(-100, 1, 60, 3);
  await play.step(4);
  for (let time = 0; time < 2; time += 0.1) {
    const [head, middle, tail] = goods.goodsItems.map(({ x, y }) => ({ x, y }));
    // Parcels keep their distance along the way. In a bend the straight line measured here is
    // shorter than that way, and the limit has to allow for it.
    for (const [a, b] of [
      [head!, middle!],
      [middle!, tail!],
    ] as const)
      expect(Math.hypot(a.x - b.x, a.y - b.y)).toBeGreaterThan(46);
    await play.step(0.1);
  }
});

it('a second group cannot use a track that is taken', async () => {
  await atWork();
  const first = send(1, 6);
  lay(-250, 1, -120, 3);
  await play.until('all of the first have come out', () => first.Trial.x > -310, 5);
  const second = send(1, 4);
  // Groups to the right can turn only up to the middle of the first bend, here x = −250. Beyond
  // −240 the second group has missed the track for good.
  await play.until('the second comes past the bend', () => second.Head.x > -240, 5);
  expect({ firstHasTurned: first.Trial.y < 100, tracks: belt().createdTracks.size, secondTrack: second.headTrack, secondY: second.Head.y }).toEqual({
    firstHasTurned: true,
    tracks: 1,
    secondTrack: null,
    secondY: lane[1],
  });
});

it('two groups that collide are both fined, but the pay never falls below 0', async () => {
  await atWork();
  belt().finishOne({ x: 458, y: 4 }, -100);
  // Doors 2 and 5 are the two ends of the middle lane, so the group sent later runs straight into
  // the one that waits.
  const waits = send(2, 5);
  await play.step(4);
  waits.pause();
  send(5, 2);
  // A single collision counts twice, once for each group. The fines together take only the 3 元
  // that the finished group brought.
  await play.until('they meet', () => belt().damageCount === 2, 10);
  const { totalReward, damageReward, allGoods } = belt();
  expect({ totalReward, damageReward, allGoods }).toEqual({ totalReward: 0, damageReward: 3, allGoods: [] });
});

it('a door is in use from the moment its light begins to blink', async () => {
  await atWork();
  send(4, 1);
  // No time has passed yet: the constructor of the group already runs its first state and sets its
  // rect, which claims the door.
  expect([1, 2, 3, 4, 5, 6].map((exit) => belt().isExitIsBeUsing(exit))).toEqual([false, false, false, true, false, false]);
});

// On this scale the lanes lie at y 416, 292 and 168. The third stroke ends at 354, exactly halfway
// between the upper two, and still has to reach lane 2.
it.each([
  { stroke: 'to the next lane', from: [400, 416], way: [80, -100], lanes: [1, 2] },
  { stroke: 'over two lanes, to the left', from: [600, 168], way: [-150, 240], lanes: [6, 1] },
  { stroke: 'not quite to the next lane', from: [400, 416], way: [60, -62], lanes: [1, 2] },
  { stroke: 'straight down, before somebody who runs to the left', from: [300, 416], way: [0, -120], lanes: [4, 2] },
  { stroke: 'a tap', from: [400, 416], way: [2, -3], lanes: null },
  { stroke: 'from beside the belts', from: [400, 60], way: [0, 200], lanes: null },
])('which track a finger lays: $stroke', async ({ from: [x, y], way: [dx, dy], lanes }) => {
  await atWork();
  // This group runs to the left on the top lane. It gives the stroke straight down, which has no
  // direction of its own, the index 4 instead of 1.
  send(4, 2);
  await play.drag({ x: x!, y: y! }, { x: dx!, y: dy! });
  // Turns the end into a plain lane but leaves the start as an index, which also tells the
  // direction: 6 is lane 3 to the left.
  const tracks = [...belt().createdTracks].map(({ fromIndex, toIndex }) => [fromIndex, toIndex > 3 ? toIndex - 3 : toIndex]);
  expect(tracks).toEqual(lanes ? [lanes] : []);
  await play.step(0.5);
  // Time must run at its normal pace after the finger is lifted, even if no track was laid.
  expect(belt().FSM.timeScale).toBe(1);
});

/** Two fingers end the shift at the same time. */
function twice(): void {
  // Held in a variable so that both calls reach the same dialog, even if the first one closes it.
  const counting = play.view('vDiversionOverDialog');
  counting.onForcedClose();
  counting.onForcedClose();
}
it.each([
  { how: 'the player takes it, with two fingers', end: twice, counted: true },
  { how: 'the day ends while it is counted', end: () => play.closeAll(), counted: true },
  { how: 'the town is left in the middle of the shift', end: () => play.closeAll(), counted: false },
])('the shift is paid once when $how', async ({ end, counted }) => {
  await atWork();
  // Ten groups bring 30 元 and the wrong one takes 2, which leaves 28. A tenth of that is 2.8, and
  // the agency gets it rounded down.
  for (let i = 0; i < 10; i++) belt().finishOne({ x: 458, y: 4 }, -100);
  belt().errorOne({ x: 458, y: 4 });
  // Without this wait, everything is closed before the result was seen, and the shift must be paid
  // all the same.
  if (counted) await play.appears('vDiversionOverDialog', 8);
  await play.step(0.5);
  end();
  // Leaves time for a second payment to show up, if there were one.
  await play.step(1);
  const { mgrDiversion, mgrGameTimer, mgrJob } = play.game;
  // 28 元, of which the agency keeps 2.
  expect({ gold: play.gold, exp: mgrDiversion.getCurExp(), dialogs: play.dialogs(), working: mgrJob.isInJob(E_JOB_ID.diversion) }).toEqual({
    gold: 26,
    exp: 48,
    dialogs: [],
    working: false,
  });
  expect(mgrGameTimer.getHour()).toBeCloseTo(10, 1);
});

it('the lines on the bill of a well-paid shift add up to its pay', async () => {
  play.game.mgrJob.setJobUsed(E_JOB_ID.diversion);
  play.game.mgrJob.acceptJob(E_JOB_ID.diversion, 0.1);
  // Before the fines this is 56 + 4 + 24 = 84 元, or 6 for each of the 14 groups.
  await play.open('vDiversionOverDialog', { rightCount: 14, errorCount: 1, damageCount: 5, errorReward: 4, damageReward: 24, totalReward: 56 });
  const texts = play.texts();
  const lines = texts.slice(texts.indexOf('分对了'), texts.indexOf('到手'));
  // These lines consist of label, number of groups and sum, so the sum is two places on. The extra
  // lines have no number, and their sum follows at once.
  const money = ['分对了', '分错了', '撞坏了'].map((says) => Number(lines[lines.indexOf(says) + 2]));
  const extra = ['高薪班翻倍', '介绍费，省了走路'].map((says) => Number(lines[lines.indexOf(says) + 1]));
  // A line of 0 wouldn't change the total, so the sum alone couldn't show that both extras are
  // filled in.
  expect(extra.every((sum) => sum !== 0)).toBe(true);
  expect([...money, ...extra].reduce((a, b) => a + b)).toBe(Number(texts[texts.indexOf('到手') + 1]));
});

it('the shift ends even if the player has stopped the last group', async () => {
  await atWork();
  const goods = send(2, 5);
  await play.step(3);
  goods.pause();
  // A paused group doesn't move, so it has to be set going again for the shift to end. The count
  // of 1 shows that it arrived and wasn't just removed.
  await play.appears('vDiversionOverDialog', 20);
  expect(belt().rightCount).toBe(1);
});

it('the shift begins whatever the player answers to the offer of better pay', async () => {
  const { mgrAd, mgrDiversion } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 1;
  play.game.mgrJob.setJobUsed(E_JOB_ID.diversion);
  await play.open('vDiversionDialog');
  await play.appears('vStoryDialog');
  play.view('vStoryDialog').closeDialog(true);
  await play.step(0.5);
  // Stage 1 is the ordinary one. The false shows that the offer was noted although it wasn't
  // taken, so it doesn't return at the next shift.
  expect([belt().stageId, mgrDiversion.isCanShowSpecialDiversion()]).toEqual([1, false]);
});

it('a player who closes the story of 庞队 early still begins the shift', async () => {
  const { mgrDiversion, mgrGuide, mgrJob } = play.game;
  mgrJob.setJobUsed(E_JOB_ID.diversion);
  mgrGuide.forceFinishGuide(GUIDE.sorting);
  // Enough experience for a stage whose story this player hasn't heard yet.
  mgrDiversion.setCurExp(900);
  await play.open('vDiversionDialog');
  await play.appears('vStoryDialog');
  // No group may run behind the story.
  expect(belt().isRuning()).toBe(false);
  play.view('vStoryDialog').closeDialog(true);
  await play.until('the first group', () => belt().allGoods.length > 0, 20);
});
