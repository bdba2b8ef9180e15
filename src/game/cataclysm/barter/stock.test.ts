import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const SOCKS = 201;

it('the stall sells each good once, for one of its prices, and refreshes as often as the day allows', async () => {
  const play = await newGame({ slot: 1, day: 95 });
  const { mgrBag, mgrCataclysm, mgrCataclysm2 } = play.game;
  mgrCataclysm._debugEnterStage(3);
  expect({ goods: mgrCataclysm2.getTodayBarterGoodsIds().length, bought: mgrCataclysm2.buyBarterGoods(0, 0), tip: play.tips.at(-1) }).toEqual({
    goods: 6,
    bought: false,
    tip: '交换所需物品不足！',
  });
  for (const item of [
    101, 103, 104, 10_200, 10_002_115, 10_002_116, 104_001_103, 104_004_045, 119_004_001, 119_004_002, 111_002_001, 10_002_118, 10_002_119,
    10_002_121,
  ])
    mgrBag.addItemAmount(item, 500, '');
  expect({
    bought: mgrCataclysm2.buyBarterGoods(0, 0),
    boughtAgain: mgrCataclysm2.buyBarterGoods(0, 0),
    boughtAtNoPrice: mgrCataclysm2.buyBarterGoods(0, 9),
  }).toEqual({ bought: true, boughtAgain: false, boughtAtNoPrice: false });
  expect([mgrCataclysm2.getCanBuyBarterGoodsIdx(), mgrCataclysm2.isBuyedBarterGoods(0)]).toEqual([1, true]);
  expect([1, 2, 3].map(() => mgrCataclysm2.tryUseRefreshBarterCount())).toEqual([true, true, false]);
  mgrCataclysm2.tryGenerateTodayBarterGoods();
  expect(mgrCataclysm2.getCanBuyBarterGoodsIdx()).toBe(0);
}, 30_000);

it('a double tap on the refresh button refreshes the stall once', async () => {
  const play = await newGame({ slot: 1, day: 95 });
  play.game.mgrCataclysm._debugEnterStage(3);
  play.closeAll();
  await play.open('vCataclysm2BarterDialog');
  const { x, y } = play.view('vCataclysm2BarterDialog').buttonRefresh.node.worldBounds;
  const left = [];
  for (const seconds of [0.12, 1, 0]) {
    await play.tap({ x: x + 40, y: y + 30 });
    left.push(play.game.mgrCataclysm2.getRefreshbarterCount());
    await play.step(seconds);
  }
  expect(left).toEqual([1, 1, 0]);
});

it('the survey takes its material once, and gives its reward once', async () => {
  const play = await newGame({ slot: 1, day: 73 });
  const { mgrBag, mgrCataclysm } = play.game;
  mgrCataclysm._debugEnterStage(1);
  expect({ rewarded: mgrCataclysm.receiveReward(1, 0), submitted: mgrCataclysm.submitMaterial(1, 0), tip: play.tips.at(-1) }).toEqual({
    rewarded: false,
    submitted: false,
    tip: expect.stringMatching(/^材料不足！.+还差\d+个，.+有$/),
  });
  mgrBag.addItemAmount(SOCKS, 5, '');
  expect({
    submitted: mgrCataclysm.submitMaterial(1, 0),
    submittedAgain: mgrCataclysm.submitMaterial(1, 0),
    socksLeft: mgrBag.getItemAmount(SOCKS),
  }).toEqual({ submitted: true, submittedAgain: false, socksLeft: 3 });
  const belongings = () => JSON.stringify([play.gold, mgrBag.getAllItems()]);
  const before = belongings();
  expect({
    rewarded: mgrCataclysm.receiveReward(1, 0),
    rewardedAgain: mgrCataclysm.receiveReward(1, 0),
    belongingsSame: belongings() === before,
  }).toEqual({ rewarded: true, rewardedAgain: false, belongingsSame: false });
  expect({
    rewarded: mgrCataclysm.getStageRewardedNum(1),
    unknownMaterial: mgrCataclysm.submitMaterial(1, 7),
    unknownStage: mgrCataclysm.submitMaterial(9, 0),
  }).toEqual({ rewarded: 1, unknownMaterial: false, unknownStage: false });
}, 30_000);

it('a reward of the survey can be taken by tap, and another price chosen at the stall', async () => {
  const play = await newGame({ slot: 1, day: 73 });
  const { mgrBag, mgrCataclysm, mgrPlot } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  mgrBag.addItemAmount(SOCKS, 2, '');
  await play.open('vNightmareSurveyDialog');
  await play.tap('vNightmareSurveyDialog/buttonSubmit1');
  await play.tap('vNightmareSurveyDialog/buttonReceive1');
  expect(mgrCataclysm.getStageRewardedNum(1)).toBe(1);
  play.closeAll();
  await play.open('vCataclysm2BarterDialog');
  await play.tap('vCataclysm2BarterDialog/buttonPrice2');
  expect(play.view('vCataclysm2BarterDialog').paid2.active).toBe(true);
}, 60_000);

it('it rains on the first morning of the nightmares, and later by chance', async () => {
  const play = await newGame({ slot: 1, day: 73 });
  const { mgrCataclysm } = play.game;
  mgrCataclysm.enterNextDay();
  expect(mgrCataclysm.isRainstorm()).toBe(false);
  mgrCataclysm._debugEnterStage(1);
  mgrCataclysm.enterNextDay();
  expect(mgrCataclysm.isRainstorm()).toBe(true);
  // The chance of rain is 0.15 after a storm, and 0.1 more each dry day.
  const morning = (chance: number) => {
    play.machine.force(chance);
    mgrCataclysm.enterNextDay();
    return mgrCataclysm.isRainstorm();
  };
  expect({ at20Percent: morning(0.2), at26Percent: morning(0.26), at30Percent: morning(0.3) }).toEqual({
    at20Percent: false,
    at26Percent: false,
    at30Percent: true,
  });
}, 30_000);
