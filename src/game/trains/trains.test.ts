import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const [PEPPER, LOG, MUSHROOM] = [111_002_012, 10_200, 5019] as const;
const [HOME, TILE, BRIDGE, TOWER] = [1, 3, 4, 7] as const;
const [GREENS, WOOD, WILD] = [1, 2, 3] as const;
let play: Play;
const train = () => play.game.mgrTraveler;
/** Lets game time pass, and moves the train. */
const run = async (hours: number) => {
  await play.pass({ hours });
  train().tryUpdate();
};

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 40, hour: 7, gold: 2000 });
  await play.closeAll();
  play.game.mgrBag.addItemAmount(PEPPER, 200, '');
  train().openedTravelExplain();
  train().tryUpdate();
});

it('the train takes the shortest way, through several places, and stops at its goal', async () => {
  train().doAddCarriageGoods(GREENS, PEPPER, 100);
  expect(train().calcWays(TOWER)).toEqual({ ways: [HOME, 6, BRIDGE, TOWER], dis: 960 });
  const before = play.gold;
  expect(train().tryToPlace(TOWER)).toBe(true);
  expect(before - play.gold).toBeCloseTo(38.4);
  await run(6);
  expect(train().getTripInfo()).toMatchObject({ lineStartPlaceId: BRIDGE, lineEndPlaceId: TOWER });
  expect(train().getTripLeftDis()).toBeCloseTo(360, 0);
  await run(5);
  expect([train().isOnTripIng(), train().getStayPlaceId()]).toEqual([false, TOWER]);
  // The way has cost 9.6 % of the value, and waiting nothing.
  expect(train().getCarriageGoodsValue(GREENS)).toBe(Math.round(280 * (1 - 0.096)));
});

it('a train that is called back turns round for a new fare, and sells its goods at home', async () => {
  train().doAddCarriageGoods(GREENS, PEPPER, 100);
  train().tryToPlace(TILE);
  await run(1.3);
  const [before, { lineProcess }] = [play.gold, train().getTripInfo()!];
  expect(lineProcess).toBeCloseTo(0.5, 1);
  train().tryToPlace(HOME);
  expect(train().getTripInfo()).toMatchObject({ lineStartPlaceId: TILE, lineEndPlaceId: HOME, lineProcess: 1 - lineProcess });
  const fare = before - play.gold;
  expect(fare).toBeGreaterThan(5);
  await run(1.5);
  await play.appears('vPromptDialog', 5);
  expect(play.gold - before + fare).toBeCloseTo(Math.round(280 * (1 - 0.026)), 0);
  await play.tap('vPromptDialog/确定');
  expect([train().isTraninHaveGoods(), train().getStayPlaceId()]).toEqual([false, HOME]);
  train().doAddCarriageGoods(GREENS, PEPPER, 100);
  expect(train().getCarriageGoodsValue(GREENS)).toBe(280);
});

it.each([
  { what: 'a line that is not there', damage: { lineEndPlaceId: TOWER } },
  { what: 'a way that leads nowhere', damage: { ways: [HOME, TILE, 99] } },
  { what: 'no way at all', damage: { ways: 'x' } },
])('the train stands at home if its saved trip has $what', ({ damage }) => {
  train().doAddCarriageGoods(GREENS, PEPPER, 10);
  train().tryToPlace(TILE);
  play.game.mgrGameTimer.setData('mgrTraveler_0', { tripInfo: { ...train().getTripInfo()!, ...damage } });
  train().onLoad();
  train().tryUpdate();
  expect({ onTrip: train().isOnTripIng(), place: train().getStayPlaceId(), wayLeft: train().getTripLeftDis() }).toEqual({
    onTrip: false,
    place: HOME,
    wayLeft: 0,
  });
});

it('the train runs on after the clock was set back', async () => {
  train().doAddCarriageGoods(GREENS, PEPPER, 100);
  train().tryToPlace(TILE);
  await run(1);
  play.game.mgrGameTimer.setDayAndTime(39, 12 * 3600);
  train().tryUpdate();
  await run(2);
  expect(train().getStayPlaceId()).toBe(TILE);
});

it.each([true, false])('a place pays more only if its rumour is true: %s', async (bTrue) => {
  train().doAddCarriageGoods(GREENS, PEPPER, 100);
  train().tryToPlace(TILE);
  await run(3);
  Object.assign(train().getSmallMsgInfo(TILE)!, {
    bTrue,
    effects: [
      [GREENS, 25],
      [WOOD, 40],
    ],
  });
  const [before, value] = [play.gold, train().getCarriageGoodsValue(GREENS)];
  expect([train().doSellCarriageGoods(GREENS), train().doSellCarriageGoods(GREENS)]).toEqual([true, false]);
  expect(play.gold - before).toBeCloseTo(value * (bTrue ? 1.25 : 1));
  // An empty train is home at once, and costs nothing.
  const after = play.gold;
  train().tryToPlace(HOME);
  expect([train().getStayPlaceId(), play.gold]).toEqual([HOME, after]);
});

it('a wagon takes only its kind of goods, as much as fits, and gives them back', () => {
  const { mgrBag } = play.game;
  mgrBag.addItemAmount(MUSHROOM, 5, '');
  const table = [
    [GREENS, MUSHROOM, 1, false],
    [GREENS, PEPPER, 0, false],
    [GREENS, PEPPER, 201, false],
    [GREENS, PEPPER, 121, false],
    [GREENS, PEPPER, 120, true],
    [GREENS, PEPPER, 1, false],
    [WILD, MUSHROOM, 5, true],
  ] as const;
  for (const [wagon, itemId, count, bFits] of table)
    expect({ itemId, count, loaded: train().doAddCarriageGoods(wagon, itemId, count) }).toEqual({ itemId, count, loaded: bFits });
  expect(train().doDoubleCarriage(GREENS)).toBe(true);
  expect(train().doAddCarriageGoods(GREENS, PEPPER, 80)).toBe(true);
  train().doRemoveCarriageGoods(GREENS, PEPPER);
  expect([mgrBag.getItemAmount(PEPPER), train().getCarriageLoadGoodsCount(GREENS)]).toEqual([200, 0]);
});

it('each rumour is a new one, and true for two places', () => {
  let last = 0;
  for (let i = 0; i < 30; i++) {
    train()._tryRefreshBigMsg(true);
    const { msgId, effectPlaceIds, placeInfos } = train().getBigInfor();
    expect(msgId).not.toBe(last);
    expect({
      effects: effectPlaceIds.length,
      truths: Object.values(placeInfos).filter(({ bTrue }) => bTrue).length,
      places: Object.keys(placeInfos).length,
    }).toEqual({ effects: 2, truths: 2, places: 6 });
    last = msgId;
  }
});

it('the player reads the explanation to its end with a single button', async () => {
  play.game.mgrDirector.openDialog('vTravelerExplainDialog');
  await play.live({ seconds: 1 });
  for (let page = 1; page < 6; page++) await play.tap('vTravelerExplainDialog/接着说');
  await play.tap('vTravelerExplainDialog/开车！');
  await play.live({ seconds: 1 });
  expect(play.shows('vTravelerExplainDialog')).toBe(false);
});

it('the train is loaded, sent and unloaded by taps, also after a restart', async () => {
  play.game.mgrBag.addItemAmount(LOG, 20, '');
  play.game.mgrDirector.openDialog('vTravelerMainDialog');
  await play.appears('vTravelerMainDialog', 5);
  await play.live({ seconds: 1 });
  await play.tap('vTravelerMainDialog/装货');
  await play.appears('vTravelerLoadGoodsDialog', 5);
  await play.live({ seconds: 1 });
  await play.tap('vTravelerLoadGoodsBagItem/buttonItem');
  await play.appears('vTravelerLoadGoodsSureDialog', 5);
  await play.tap('vTravelerLoadGoodsSureDialog/buttonOk');
  await play.live({ seconds: 1 });
  await play.tap('vTravelerLoadGoodsDialog/木料');
  await play.tap('vPromptDialog/确定');
  await play.live({ seconds: 1 });
  expect(train().isCarriageUnlocked(WOOD)).toBe(true);
  await play.tap('vTravelerLoadGoodsDialog/装好了');
  await play.live({ seconds: 1 });
  play.view('vTravelerMainDialog').onClickPlaceNode(TILE);
  await play.tap('vTravelerMainDialog/buttonGoto');
  await play.tap('vPromptDialog/确定');
  await play.live({ seconds: 8 });
  expect([train().isOnTripIng(), train().getCarriageLoadGoodsCount(GREENS)]).toEqual([true, 120]);

  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  await play.closeAll();
  play.game.mgrDirector.openDialog('vTravelerMainDialog');
  await play.appears('vTravelerMainDialog', 5);
  await play.live({ seconds: 1 });
  // The train arrives while its screen is open.
  await play.pass({ hours: 3 });
  await play.live({ seconds: 1.5 });
  expect(train().getStayPlaceId()).toBe(TILE);
  await play.tap('vTravelerMainDialog/卸货');
  await play.appears('vTravelerRemoveGoodsDialog', 5);
  const before = play.gold;
  await play.tap('vTravelerRemoveGoodsItem/buttonSell');
  await play.tap('vPromptDialog/确定');
  expect(play.gold).toBeGreaterThan(before + 250);
});

it('a player without goods is told what a wagon takes, and the task card leads to those goods', async () => {
  play.game.mgrBag.addItemAmount(PEPPER, -200, '');
  await play.open('vTravelerLoadGoodsDialog');
  await play.live({ seconds: 20 });
  expect(play.texts().find((line) => line.startsWith('这节装'))).toMatch(/白菜.*永兴农场有/);
  await play.tap('vTravelerLoadGoodsDialog/buttonFetch');
  await play.live({ seconds: 2 });
  const { mgrPlot, mgrGame, mgrBag } = play.game;
  const { role } = play.world;
  expect([play.dialogs(), play.texts().includes('给火车装上 0/10 件货')]).toEqual([[], true]);
  const goal = async () => {
    await play.tap('vHud/nodeMainTask1');
    await play.step(0.1);
    return role!.target;
  };
  expect(await goal()).toEqual(mgrGame.getWayTo('farmField'));
  expect(play.tips.at(-1)).toContain('地里拔熟了的菜');
  mgrBag.addItemAmount(PEPPER, 10, '');
  expect(await goal()).toEqual(mgrGame.getWayTo('BuildingTrainStation'));
  train().doAddCarriageGoods(GREENS, PEPPER, 10);
  expect(mgrPlot.isTaskFinished(222_014_020)).toBe(true);
});
