/*
 * Checks the robot hall through `game.mgrHappyFight` in a headless game: first robot, levels,
 * ranks, training, damaged saves, descriptions and a life without robots. One game is shared by
 * the tests, because starting it is slow enough to need a longer time limit; before each test the
 * hall's record is emptied and loaded again. The clock is not set back, so tests after the
 * training one run on day 61.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const [PAN, PAPER, BANANA, GOLD] = [133_002_001, 133_002_011, 133_002_012, 133_000_001];
let play: Play;
/**
 * A function, because `play` is filled only in beforeAll and replaced in the last test.
 */
const hall = () => play.game.mgrHappyFight;

beforeAll(async () => {
  play = await newGame({ slot: 1, day: 60, hour: 9 });
}, 60_000);
/** Begins with a hall that the player has never visited. */
beforeEach(() => {
  // Props are items in the player's bag, outside the hall's record, so emptying the record alone
  // would leave them behind.
  for (const prop of [PAN, PAPER, BANANA]) play.game.mgrBag.addItemAmount(prop, -play.game.mgrBag.getItemAmount(prop), '');
  play.game.mgrGameTimer.setData('mgrHappyFight', {});
  // The same order as in the game: onStart works on the record that onLoad has read.
  hall().onLoad();
  hall().onStart();
});

it('gives a first robot with some props, and keeps all of it', async () => {
  expect({
    robotId: hall().getRobotId(),
    robotLevel: hall().getRobotLevel(),
    rankLevel: hall().getRankLevel(),
    haveProps: hall().getHaveProps(),
  }).toEqual({ robotId: 0, robotLevel: 1, rankLevel: 1, haveProps: [] });
  // The calls run in the order written: changing needs a robot first, an unknown id gives none,
  // and a second first robot is refused.
  expect({
    changed: hall().changeRobot(2),
    unknown: hall().receiveRobot(9999),
    received: hall().receiveRobot(2),
    receivedAnother: hall().receiveRobot(3),
  }).toEqual({ changed: false, unknown: false, received: true, receivedAnother: false });
  expect(
    hall()
      .getHaveProps()
      .map(({ propId }) => propId),
  ).toEqual([PAN, PAPER, BANANA]);
  // Changing the returned list must not change the player's props.
  hall().getHaveProps().push({ propId: 1, level: 1 });
  expect(hall().getHaveProps()).toHaveLength(3);

  // Losing the item must also take the prop off the robot's grid, through the message about item
  // amounts.
  play.game.mgrBag.addItemAmount(PAPER, -1, '');
  expect(hall().getPropPutBagInfo(PAPER)).toBeUndefined();
});

it('levels up as often as the experience allows, and a new cell can be opened for each level', () => {
  hall().receiveRobot(1);
  const before = hall().getBagCanUnlockCount();
  // 40, 80 and 120 pay for three levels, from 1 to 4, and 7 are left over.
  hall().addRobotExp(40 + 80 + 120 + 7);
  expect({
    robotLevel: hall().getRobotLevel(),
    robotExp: hall().getRobotExp(),
    bagCanUnlockCountGained: hall().getBagCanUnlockCount() - before,
  }).toEqual({ robotLevel: 4, robotExp: 7, bagCanUnlockCountGained: 3 });
  hall().addRobotExp(1e6);
  expect([hall().getRobotLevel(), hall().isRobotMaxLevel()]).toEqual([30, true]);
});

// Tiers change between 5 and 6 and between 25 and 26. Stars start again with each tier, as (6 - 1)
// % 5 + 1 = 1, but on the highest they keep counting: 32 - 26 + 1 = 7.
it.each([
  { level: 1, change: -1, after: 1, stars: 1, name: '塑料' },
  { level: 5, change: 1, after: 6, stars: 1, name: '铁皮' },
  { level: 6, change: -1, after: 5, stars: 5, name: '塑料' },
  { level: 25, change: 1, after: 26, stars: 1, name: '钢铁无情' },
  { level: 31, change: 1, after: 32, stars: 7, name: '钢铁无情' },
  { level: 26, change: -1, after: 25, stars: 5, name: '合金' },
])('the rank moves from level $level to $after', ({ level, change, after, stars, name }) => {
  // Starts at level 1, so level - 1 steps up lead to the starting level.
  for (let i = 1; i < level; i++) hall().upgradeRankStar();
  if (change > 0) hall().upgradeRankStar();
  else hall().degradeRankStar();
  expect({ rankLevel: hall().getRankLevel(), rankStarNum: hall().getRankStarNum(after), name: hall().getRankLevelConfig(after)!.name }).toEqual({
    rankLevel: after,
    rankStarNum: stars,
    name,
  });
  expect(hall().getLastLevelChangeState()).toBe(change > 0 ? 1 : 2);
});

it('pays a training fight by its damage, and allows new fights the next day', async () => {
  hall().receiveRobot(1);
  const { power } = hall().getRobotLevelConfig(1, 1)!;
  expect(hall().calcTrainReward(9 * power)).toEqual([{ itemId: GOLD, amount: 18 }]);
  expect([hall().calcTrainReward(0), hall().calcTrainReward(Number.NaN)]).toEqual([[], []]);
  // More uses than a day's five, to show that the count stops at 0.
  for (let i = 0; i < 7; i++) hall().useRestTrainCount();
  expect(hall().getRestTrainCount()).toBe(0);
  // Finished on purpose, so that the new day has something to reset.
  play.game.mgrTask.finishBaseTask(633_001_001);
  play.game.mgrGameTimer.setDayAndTime(61, 9 * 3600);
  hall().enterNextDay();
  expect(hall().getRestTrainCount()).toBe(5);
  expect(play.game.mgrTask.isBaseTaskFinised(633_001_001)).toBe(false);
});

it('reads a damaged record as that of a new player, but keeps the robot', async () => {
  hall().receiveRobot(4);
  const saved = play.game.mgrGameTimer.getData<Record<string, unknown>>('mgrHappyFight')!;
  // Changes the stored object in place, so the next onLoad reads these values.
  Object.assign(saved, {
    robotLevel: 0,
    rankLevel: -3,
    robotExp: 'viel',
    restTrainCount: [],
    haveProps: { [PAPER]: 99, [PAN]: -1 },
    bagGridInfos: { 1: { 1: { state: 77, propId: 5 } }, x: 3 },
    propPutBagGrid: { [PAN]: { gridX: 90, gridY: 1 }, [PAPER]: { gridX: 2, gridY: 3 }, 77: { gridX: 2, gridY: 4 }, __proto__: 1 },
  });
  hall().onLoad();
  hall().onStart();
  expect({
    robotId: hall().getRobotId(),
    robotLevel: hall().getRobotLevel(),
    robotExp: hall().getRobotExp(),
    rankLevel: hall().getRankLevel(),
  }).toEqual({ robotId: 4, robotLevel: 1, robotExp: 0, rankLevel: 1 });
  // Level 99 is cut to the prop's highest, 5.
  expect(hall().getHaveProps()).toEqual([{ propId: PAPER, level: 5 }]);
  expect(hall().getPropLevel(PAN)).toBe(1);
  // The unknown state 77 reads as 1. Cell 2, 3 gets its state 3 from the saved place of the prop,
  // not from the saved grid, and a cell outside the grid answers 1 as well.
  expect({ junk: hall().getBagGridState(1, 1), withProp: hall().getBagGridState(2, 3), outside: hall().getBagGridState(9, 9) }).toEqual({
    junk: 1,
    withProp: 3,
    outside: 1,
  });
});

it('puts numbers into a description, plain or coloured', () => {
  const text = hall().getPropDesc(PAPER, 1);
  expect(text).toContain('80%');
  expect(text).toContain('16%');
  // The expected text comes from the plain one, so this checks the colour tags alone.
  expect(hall().getPropDesc(PAPER, 1, true, ['975e14'])).toBe(text.replaceAll(/(\d+%)/g, '<color=#975e14>$1</c>'));
  expect(hall().getPropDesc(5, 1)).toBe('');
});

it("the sister's life has no robots", async () => {
  // Replaces the shared game, so this test has to stay last.
  play = await newGame({ slot: 2, day: 60, hour: 9 });
  expect(hall().receiveRobot(1)).toBe(false);
  // A changed item amount must not create a record here either.
  play.game.mgrBag.addItemAmount(PAN, 1, '');
  hall().enterNextDay();
  expect(play.game.mgrGameTimer.getData('mgrHappyFight')).toBeUndefined();
});
