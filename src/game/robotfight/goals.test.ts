import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const [PAN, PAPER, COIN] = [133_002_001, 133_002_011, 133_000_001];
let play: Play;
const hall = () => play.game.mgrHappyFight;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);
const set = (itemId: number, amount: number) => play.game.mgrBag.addItemAmount(itemId, amount - has(itemId), '');

beforeAll(async () => {
  play = await newGame({ slot: 1, day: 60, hour: 9 });
}, 60_000);
beforeEach(() => {
  play.machine.random = Math.random;
  play.game.mgrGameTimer.setData('mgrHappyFight', {});
  hall().onLoad();
  hall().onStart();
  hall().receiveRobot(1);
  set(COIN, 0);
});

it('food pays what its order says, twice as much three times a day, and no order comes twice', () => {
  expect(hall().doSupply(7)).toBe(false);
  hall().debugAddAllSupply(1000);
  const offered = [0, 1, 2].map(hall().getSupplyIdByGridIdx);
  const pays: number[] = [];
  const rows = [8, 10, 9, 9, 8, 7, 7, 9, 6, 5, 6, 7, 3, 7, 12];
  for (let i = 0; i < 12; i++) {
    const plain = rows[hall().getSupplyIdByGridIdx(0) - 1]!;
    const before = has(COIN);
    expect(hall().doSupply(0)).toBe(true);
    pays.push((has(COIN) - before) / plain);
    offered.push(hall().getSupplyIdByGridIdx(0));
  }
  expect(pays).toEqual([2, 2, 2, ...Array(9).fill(1)]);
  expect(new Set(offered).size).toBe(15);
  expect({
    taken: hall().doTakeAccumulate(0),
    takenAgain: hall().doTakeAccumulate(0),
    notReached: hall().doTakeAccumulate(1),
    unknown: hall().doTakeAccumulate(9),
  }).toEqual({ taken: true, takenAgain: false, notReached: false, unknown: false });
});

it("a food order that the player can't fill takes nothing from the bag", () => {
  for (const itemId of [101, 102, 103, 104, 104_003_012, 104_003_013, 104_003_105, 104_003_107, 104_003_201, 104_003_202, 104_003_204, 104_003_205])
    set(itemId, 0);
  const grid = [0, 1, 2].find((i) => hall().getSupplyIdByGridIdx(i) !== 13)!;
  expect({ supplied: hall().doSupply(grid), coin: has(COIN), tip: play.tips.at(-1) }).toEqual({ supplied: false, coin: 0, tip: '物品不足' });
});

it('a floor opens after the one below, and pays more the first time', () => {
  expect({ floor: hall().getCurTowerId(), canStart: hall().isCanStartPower(2), passed: hall().doPassTower(2) }).toEqual({
    floor: 1,
    canStart: false,
    passed: false,
  });
  const pay = () => {
    const before = has(COIN);
    hall().doPassTower(1);
    return has(COIN) - before;
  };
  expect({ firstTime: pay(), again: pay(), floor: hall().getCurTowerId() }).toEqual({ firstTime: 20, again: 3, floor: 2 });
});

it('an upgrade keeps one copy of the prop and spends the other one and the coins, even if it fails', () => {
  set(PAN, 1);
  set(COIN, 20);
  expect([hall().doUpgradePropLevel(PAN), play.tips.at(-1)]).toEqual([false, '物品不足']);
  for (const [drawn, level] of [
    [0.99, 1],
    [0, 2],
  ] as const) {
    set(PAN, 2);
    set(COIN, 20);
    play.machine.random = () => drawn;
    expect(hall().doUpgradePropLevel(PAN)).toBe(true);
    expect({ pan: has(PAN), coin: has(COIN), propLevel: hall().getPropLevel(PAN) }).toEqual({ pan: 1, coin: 0, propLevel: level });
  }
  expect(hall().getHaveProps()).toContainEqual({ propId: PAN, level: 2 });
});

it("ten draws cost ten times the price or aren't made, and include a rare prize where promised", () => {
  set(COIN, 299);
  expect({ tenWithoutCoins: hall().doLottery(true, 2), unknownLevel: hall().doLottery(false, 9), coins: has(COIN) }).toEqual({
    tenWithoutCoins: [],
    unknownLevel: [],
    coins: 299,
  });
  set(COIN, 300);
  const prizes = hall().doLottery(true, 2);
  expect([prizes.reduce((sum, { amount }) => sum + amount, 0), has(COIN)]).toEqual([10, 0]);
  const rare = new Set([2, 3].flatMap((grade) => hall().getPropsByGrade(grade)));
  expect(prizes.some(({ itemId }) => rare.has(itemId))).toBe(true);
});

it('rewards of a level and of a task are paid once', () => {
  expect({
    levelTwo: hall().receiveRobotLevelReward(2),
    levelOne: hall().receiveRobotLevelReward(1),
    levelOneAgain: hall().receiveRobotLevelReward(1),
    coins: has(COIN),
  }).toEqual({ levelTwo: false, levelOne: true, levelOneAgain: false, coins: 12 });
  expect(hall().tryReceiveTaskReward(1)).toBe(false);
  for (let i = 0; i < 2; i++) play.game.mgrTask.commitData('MSG_HAPPY_FIGHT_DO_TRAIN', 1);
  expect({ rewarded: hall().tryReceiveTaskReward(1), rewardedAgain: hall().tryReceiveTaskReward(1), coins: has(COIN) }).toEqual({
    rewarded: true,
    rewardedAgain: false,
    coins: 22,
  });
});

it("unclaimed rewards of yesterday's tasks arrive in the morning", () => {
  for (let i = 0; i < 2; i++) play.game.mgrTask.commitData('MSG_HAPPY_FIGHT_DO_TRAIN', 1);
  hall().resetAllTask();
  hall().resetAllTask();
  expect(has(COIN)).toBe(10);
});

it("finds opponents of a similar rank, and never the player's own robot", async () => {
  for (let i = 0; i < 9; i++) hall().upgradeRankStar();
  hall().enemyRobotInfo = null;
  hall().findRobot();
  await play.until('somebody opens', () => hall().enemyRobotInfo !== null, 10);
  expect(hall().enemyRobotInfo!.props.length).toBeGreaterThan(0);
  const entry = (score: number, uid = 'x') => ({
    uid,
    score: String(score),
    base64Name: '%%%',
    hfRobotId: '2',
    hfRobotLevel: '1',
    hfProps: 'no json',
  });
  const answer = (...entries: ReturnType<typeof entry>[]) => {
    hall().enemyRobotInfo = null;
    hall().onMsgGetRankUserInfoList({
      rankId: '10',
      code: 1,
      userData: 'bFind',
      userInfoList: Object.fromEntries(entries.map((one, i) => [String(i), one])),
    });
    return hall().enemyRobotInfo !== null;
  };
  expect([7, 8, 12, 13].map((score) => answer(entry(score)))).toEqual([false, true, true, false]);
  expect(answer(entry(10, play.game.mgrSdk.uuid))).toBe(false);
  expect(has(PAPER)).toBeGreaterThan(0);
});
