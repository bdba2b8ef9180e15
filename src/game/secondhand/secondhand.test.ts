/*
 * Plays the second-hand trade in a game without a screen, from the neighbour's offer through
 * questions, purchase and repair to the sale, and checks rounds, daily draws and the task card.
 * `beforeEach` puts a new game with a tricycle into `play`, and the helpers read it at the time of
 * the call. Tests put fixed offers over the random ones, force the draw that decides a repair, and
 * load a second game from the same storage to see what was saved.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { newsId } from '#content/goods/news';
import { newGame, type Play } from '@/headless';
import { marksOf } from '@/world/items/marks';
import { ItemConst } from '@/zvframework/ItemConst';
import { onCard } from '../../../test/onCard';
import { choose } from '../../../test/readStory';
import { onNoScreen, Townsman } from '../../../test/Townsman';
import type { Offer, SecondHandThing } from './mgrSecondHand';

const [HONG, TELEVISION, SCREEN, CAP, SHINE, WIRE] = [36, 728_001_001, 728_002_000, 728_002_001, 728_002_002, 728_002_004];
let play: Play;
const trade = () => play.game.mgrSecondHand;
/**
 * Replaces the neighbour's whole entry. Without `bSeen` it counts as not yet looked at, even after
 * an earlier visit.
 */
const offer = (itemInfo: Record<number, Offer>) => {
  trade().npcSecondHandItemInfos[HONG] = { itemInfo, restRefreshTime: 300 };
};
/**
 * Builds a new object on each call, because a purchase deletes the kind from the offer it is
 * given. The order of the flaws matters: tests choose them by index.
 */
const television = (): Record<number, Offer> => ({ [TELEVISION]: { flawIds: [SCREEN, CAP, SHINE, WIRE], originPrice: 100 } });
const buying = () => play.view('vSecondHandBuyDialog');
const selling = () => play.view('vSecondHandSellDialog');
/**
 * Goes past the dialog, so no gold is taken. The offer is renewed each time, or a second
 * television would have no marks. The new item is expected at the end of the list, hence `at(-1)`.
 */
const buy = (price = 80): SecondHandThing => {
  offer(television());
  trade().buySecondItem(HONG, TELEVISION, price, [SCREEN]);
  return trade().getThings(TELEVISION).at(-1)!;
};

/**
 * `play` and `trade()` stay with the first game, so checks after a return have to use the game
 * that this gives back.
 */
const comeBack = async (): Promise<Play> => {
  await play.step(2);
  const again = await newGame({ storage: play.machine.storage });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  return again;
};

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 16, hour: 10, gold: 1000 });
  // Radio news that don't change the price of second-hand items this week.
  play.game.mgrRadioStation.setNews(newsId('growth'));
  trade().unlockSceondHandSystem();
});

it("two questions make a television cheaper, and once repaired it sells at the day's price", async () => {
  trade().changeSecondHandState();
  offer(television());
  await play.open('vSecondHandBuyDialog', { npcId: HONG });
  await play.tap('vSecondHandBuyDialog/buttonItem1');
  await play.tap('vSecondHandBuyDialog/buttonDetail');
  const dialog = buying();
  // Indexes 0 and 1 are SCREEN and CAP. Each answer has to be awaited before the next flaw is
  // chosen. The price goes from 100 to 92 and then to 89.24, which is shown and paid as 90.
  for (const index of [0, 1]) {
    dialog.thing.fOnChosen!(index);
    await play.tap('vSecondHandBuyDialog/buttonAsk');
    await play.until('the answer', () => dialog.nodeBtns.active);
  }
  // 100 × 0.92 × 0.97, rounded up.
  expect([dialog.labelPrice.string, dialog.labelAsk.string]).toEqual(['90元', '询问（2/2）']);
  expect(play.texts()).toContain('赠送的配套设施！');
  await play.tap('vSecondHandBuyDialog/buttonBuy');
  await play.step(0.5);
  expect({ gold: play.gold, things: trade().getThings().length, active: dialog.nodeItemInfo.active }).toEqual({
    gold: 910,
    things: 1,
    active: false,
  });
  await play.closeAll();

  const [thing] = trade().getThings();
  expect(marksOf(thing!).map(({ id, bDone }) => [id, bDone])).toEqual([
    [SCREEN, true],
    [CAP, true],
    [SHINE, false],
    [WIRE, false],
  ]);
  await play.open('vSecondHandSellDialog');
  await play.tap('x1');
  // A repair succeeds when the draw is below its chance, so 0 succeeds. The draw is made when the
  // button is tapped and has to be forced before that.
  play.machine.force(0);
  await play.tap('vSecondHandSellDialog/buttonRepair');
  const repair = trade().calcRepairPrice(TELEVISION);
  expect(play.gold).toBe(910 - repair);
  await play.until('the stamp', () => selling().spriteRepairSuccess.active && selling().nodeBtns.active, 8);
  await play.step(0.5);
  await play.tap('vSecondHandSellDialog/buttonSell');
  await play.step(0.2);
  expect([play.gold, trade().getThings().length]).toEqual([910 - repair + trade().getItemCurBasePrice(TELEVISION), 0]);
});

// The news multiplies the chance by 1.2 and the price by 1.15. For an item with a ratio of 0.5 the
// chance becomes 0.6, and the forced draw of 0.55 lies between the two.
it('radio news about old things raise the chance of a repair, and the price', async () => {
  play.game.mgrRadioStation.setNews(newsId('treasures'));
  const { repairSuccessRatio } = buy().param;
  await play.open('vSecondHandSellDialog');
  await play.tap('x1');
  // A ratio of 0.47 gives 5640, then 56.4, shown as 57%. Rounding first removes floating-point
  // remainders, which `ceil` would turn into an extra percent.
  expect(selling().labelRepairRatio.string).toBe(`${Math.ceil(Math.round(12_000 * repairSuccessRatio) / 100)}%`);
  // In a week without the bonus this draw would fail.
  play.machine.force(1.1 * repairSuccessRatio);
  await play.tap('vSecondHandSellDialog/buttonRepair');
  await play.until('the stamp', () => selling().spriteRepairSuccess.active && selling().nodeBtns.active, 8);
  await play.step(0.5);
  const before = play.gold;
  await play.tap('vSecondHandSellDialog/buttonSell');
  await play.step(0.2);
  expect(play.gold - before).toBeCloseTo(1.15 * trade().getItemCurBasePrice(TELEVISION));
});

it("a flaw that was selected on one item isn't asked about on the next", async () => {
  trade().changeSecondHandState();
  // This item has a flaw at index 0 too, so a choice carried over from the television would count
  // as a question here instead of bringing up the tip.
  offer({ ...television(), [TELEVISION + 1]: { flawIds: [728_002_010], originPrice: 30 } });
  await play.open('vSecondHandBuyDialog', { npcId: HONG });
  await play.tap('vSecondHandBuyDialog/buttonItem1');
  await play.tap('vSecondHandBuyDialog/buttonDetail');
  buying().thing.fOnChosen!(0);
  await play.tap('vSecondHandBuyDialog/buttonItem2');
  await play.tap('vSecondHandBuyDialog/buttonAsk');
  expect([play.tips.at(-1), buying().labelPrice.string]).toEqual(['先点一处看着不对劲的地方。', '30元']);
});

it('a paid repair keeps its result, also if the game is closed before it is shown', async () => {
  buy();
  await play.open('vSecondHandSellDialog');
  await play.tap('x1');
  play.machine.force(0.999);
  await play.tap('vSecondHandSellDialog/buttonRepair');
  // Half a second is too short for the stamp to be awaited, so the state 3, a failed repair, has
  // to be saved with the draw and not with the stamp.
  await play.step(0.5);
  const again = await comeBack();
  expect(again.game.mgrSecondHand.getThings()[0]!.param.repairState).toBe(3);
});

it('two televisions have prices and states of their own, and each can be sold once', () => {
  const [dear, cheap] = [buy(90), buy(40)];
  trade().repairSecondItem(cheap, 2);
  expect(
    trade()
      .getThings(TELEVISION)
      .map(({ param }) => [param.purchasePrice, param.repairState]),
  ).toEqual([
    [90, 1],
    [40, 2],
  ]);
  // `sellItem` looks the item up by its uuid. The second call with the same object finds nothing
  // left to take and returns false, while the other television is untouched.
  expect({ sold: trade().sellItem(cheap), soldAgain: trade().sellItem(cheap), left: trade().getItemInfo(TELEVISION)?.param.uuid }).toEqual({
    sold: true,
    soldAgain: false,
    left: dear.param.uuid,
  });
});

it('a repaired item can be put back, so that the player can see all items of its kind', async () => {
  const [works, fails] = [buy(90), buy(40)];
  trade().repairSecondItem(works, 2);
  trade().repairSecondItem(fails, 3);
  buy(30);
  await play.open('vSecondHandSellDialog');
  const seen: string[] = [];
  for (let i = 0; i < 3; i++) {
    // Each tap shows the next television and puts the last one back. The cell still reads `x3`,
    // because a shown item stays in the count.
    await play.tap('x3');
    await play.step(0.5);
    const { labelBuyPrice, spriteRepairSuccess, spriteRepairFail, buttonRepair } = selling();
    seen.push([labelBuyPrice.string, spriteRepairSuccess.active, spriteRepairFail.active, buttonRepair.node.active].join());
  }
  expect(seen).toEqual(['90元,true,false,false', '40元,false,true,false', '30元,false,false,true']);
});

it("neighbours' items change only during rides, and a bought one doesn't come back", async () => {
  trade().changeSecondHandState();
  await play.closeAll();
  buy();
  const entry = () => trade().getNpcSecondHandItemInfo(HONG)!;
  expect(entry().itemInfo).toEqual({});
  // The rest goes from 300 to 200 seconds. It stays above 0, so the empty list isn't drawn anew.
  trade().tryUpdateNpcInfo(100);
  expect(entry().restRefreshTime).toBe(200);
  await play.open('vSecondHandSellDialog');
  // Time doesn't count while a dialog is open, nor, further down, once the round has ended.
  trade().tryUpdateNpcInfo(100);
  await play.closeAll();
  trade().stopSecondHandState();
  trade().tryUpdateNpcInfo(100);
  expect(entry().restRefreshTime).toBe(200);
});

it('in the morning neighbours whose items were seen or sold have new ones, and others keep theirs', async () => {
  const TONY = 32;
  // With today's prices drawn, `beginDay` returns early when the game is loaded again in the
  // evening. Otherwise the load itself would renew the items.
  trade().tryUpdateItemBasePrice();
  trade().changeSecondHandState();
  for (const [id, offers] of Object.entries(trade().npcSecondHandItemInfos))
    if (Number(id) % 2) trade().visit(Number(id));
    else offers.itemInfo = {};
  // The wait is 5 hours. From 10 it ends at 15, before dark at 20.5; from 17 it would end at 22,
  // so the bar speaks of the morning.
  const bar = async (hour: number) => {
    play.game.mgrGameTimer.setDayAndTime(16, hour * 3600);
    await play.step(0.5);
    return play.view('vHudSecondHand').labelWait.string;
  };
  expect([await bar(10), await bar(17)]).toEqual(['街坊在翻箱底，再转5小时有新的', '街坊在翻箱底，明早有新的']);
  trade().npcSecondHandItemInfos[TONY] = { itemInfo: television(), restRefreshTime: 300 };
  const again = await comeBack();
  const { mgrSecondHand, mgrGameTimer } = again.game;
  const sellers = () =>
    Object.values(mgrSecondHand.npcSecondHandItemInfos).filter(({ itemInfo, bSeen }) => !bSeen && Object.keys(itemInfo).length > 0);
  const evening = sellers().length;
  mgrGameTimer.tryOpenNewDay();
  // In the evening only TONY has unseen items. The morning check asks for more than 6 sellers, not
  // for all, because a draw can give a neighbour no items.
  expect([evening, sellers().length > 6, mgrSecondHand.npcSecondHandItemInfos[TONY]?.itemInfo]).toEqual([1, true, television()]);
});

it('a round with the tricycle counts as one shift, when its first item is sold', async () => {
  const told = vi.spyOn(play.game.mgrTask, 'commitData');
  const shifts = () => told.mock.calls.filter(([deed]) => deed === 'MSG_FINISH_SHIFT').length;
  const ride = (things: number) => {
    // Collecting is a toggle: without this stop, the next call would end a running round instead
    // of beginning a new one.
    trade().stopSecondHandState();
    trade().changeSecondHandState();
    for (let i = 0; i < things; i++) buy();
  };
  const sellOne = async () => {
    await play.open('vSecondHandSellDialog');
    await play.tap(`x${trade().getThings().length}`);
    await play.tap('vSecondHandSellDialog/buttonSell');
    await play.step(0.5);
    await play.closeAll();
    return shifts();
  };
  ride(3);
  const first = [shifts(), await sellOne(), await sellOne()];
  ride(1);
  // A television from the first round is still in the bag and is sold first. Its round has already
  // counted, so the number stays 1; the one from the second round then makes it 2.
  const second = [shifts(), await sellOne(), await sellOne()];
  expect({ first, second }).toEqual({ first: [0, 1, 1], second: [1, 1, 2] });
});

it('prices are drawn once a day, and are the same after a restart', async () => {
  trade().tryUpdateItemBasePrice();
  const prices = { ...trade().secondHandItemBasePrice.basePriceInfo };
  expect(Object.values(prices).every((price) => price > 0)).toBe(true);
  trade().tryEnterSecondHandState();
  // The prices of this day exist already, so this call only ends the round.
  trade().tryUpdateItemBasePrice();
  expect([trade().isInSecondHand(), trade().secondHandItemBasePrice.basePriceInfo]).toEqual([false, prices]);
  const again = await comeBack();
  expect(again.game.mgrSecondHand.secondHandItemBasePrice.basePriceInfo).toEqual(prices);
});

// The steps are functions because `play` has no value yet when this table is built.
it.each([
  ['after half past eight', () => play.game.mgrGameTimer.setDayAndTime(16, 20.6 * 3600), '天色已晚'],
  ['on a delivery', () => Object.assign(play.game.mgrDelivery, { isWorking: () => true }), '当前正在外送工作中，无法进行二手销售！'],
])("collecting can't begin %s", (_when, prepare, tip) => {
  prepare();
  trade().changeSecondHandState();
  expect([trade().isInSecondHand(), play.tips.join()]).toEqual([false, expect.stringContaining(tip)]);
});

it('a player who collects can end the day, which ends the round too', async () => {
  play.game.mgrHotel.book(1);
  // It isn't dark yet at 18, so nightfall can't be what ends the round.
  play.game.mgrGameTimer.setDayAndTime(16, 18 * 3600);
  trade().tryEnterSecondHandState();
  await play.closeAll();
  play.game.mgrHud.endToday();
  await play.step(1);
  await play.tap('vPromptDialog/结束');
  await play.until('the end of his round', () => !trade().isInSecondHand(), 20);
});

it('谢师傅 of the repair shop offers the tricycle once, and the player pays for it once', async () => {
  // Needs a game of its own, because `beforeEach` has already given the tricycle away. Day 15 is
  // the first on which it is offered in the son's life.
  play = await newGame({ slot: 1, day: 15, hour: 9, gold: 2000 });
  await play.closeAll();
  Object.assign(play.game.mgrDay, { isQuietDay: () => true });
  Object.assign(play.game.mgrPlot, { wasAskedToday: () => false });
  trade().tryGetSecondHandCar();
  await play.appears('vStoryDialog');
  for (let i = 0; i < 20 && !play.texts().includes('买下[300块]'); i++) {
    await play.tap({ x: 500, y: 80 });
    await play.step(0.5);
  }
  await play.tap('买下[300块]');
  for (let i = 0; i < 8 && play.shows('vStoryDialog'); i++) {
    await play.tap({ x: 500, y: 80 });
    await play.step(0.5);
  }
  expect([play.gold, trade().hasCart()]).toEqual([1700, true]);
  await play.closeAll();
  trade().tryGetSecondHandCar();
  expect(play.shows('vStoryDialog')).toBe(false);
});

it('the task card leads a player with a new tricycle to the shop where it stands', async () => {
  const fresh = await newGame({ slot: 1, day: 16, hour: 9, gold: 400 });
  fresh.game.mgrPlot.isSeriesTaskCanStart = () => false;
  await fresh.closeAll();
  // Running the verb directly skips the story and its payment.
  fresh.game.mgrSecondHand.verbs['secondHand.getCart'].run({ verb: 'secondHand.getCart' }, { npcTag: '' });
  await fresh.live({ seconds: 2 });
  expect(onCard(fresh)[0]?.title).toBe('三轮车闲着');
  await fresh.tap('vHud/nodeMainTask1');
  await choose(fresh, '收旧货', 90);
  await fresh.live({ seconds: 1 });
  expect([fresh.game.mgrSecondHand.isInSecondHand(), fresh.texts().includes('骑车收旧货')]).toEqual([true, false]);
});

it('the task card sends the player out with the tricycle only if a neighbour may have unseen items', () => {
  const { GameProxy } = play.game;
  const wish = Object.values(play.table('small_wish_db')).find(({ id }) => play.table('plot_main_task_db')[id]?.title === '三轮车闲着')!;
  const isSent = () => GameProxy.isOffered({ id: 1, name: '', Condition: wish.when, effects: [] });
  // No neighbour has an entry before the first round, and `mayFindThings` takes that as a chance.
  // Once entries exist, it takes a reachable seller with unseen items.
  const before = isSent();
  trade().changeSecondHandState();
  for (const offers of Object.values(trade().npcSecondHandItemInfos)) offers.itemInfo = {};
  const bought = isSent();
  offer(television());
  const found = isSent();
  trade().visit(HONG);
  expect({ before, bought, found, seen: isSent() }).toEqual({ before: true, bought: false, found: true, seen: false });
});

it("the tricycle replaces the player's bicycle during a round, and its buttons stay during a livestream", async () => {
  const { mgrBag, mgrGame, mgrOutdoorLive } = play.game;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_BICYCLE, 1, '');
  mgrGame.setVehicleId(ItemConst.ITEM_ID_BICYCLE);
  const rides = async () => {
    await play.step(0.5);
    return [...(Reflect.get(play.world.role!, 'companions') as Map<string, unknown>).keys()].filter((figure) => figure !== 'stateSign');
  };
  const before = await rides();
  trade().tryEnterSecondHandState();
  const collecting = await rides();
  mgrOutdoorLive.startOutdoorLive(1);
  await play.step(1);
  expect(play.shows('vHudSecondHand/buttonStop')).toBe(true);
  expect(await play.faults()).toEqual([]);
  mgrOutdoorLive.endOutdoorLive();
  trade().stopSecondHandState();
  const after = await rides();
  expect({ collecting, after }).toEqual({ collecting: ['slc'], after: before });
  // Without this check, two empty lists would also pass as the bicycle coming back.
  expect(before).toContain('vehicleBack');
});

it.each([
  { who: '洪经理', sellerId: 36 },
  { who: '托尼老师', sellerId: 32 },
])('the player can ask $who at the door of the shop, even while the shopkeeper is inside', async ({ who, sellerId }) => {
  trade().changeSecondHandState();
  play.game.mgrWeather.isRain = () => true;
  // With all others visited, `getNextSeller` can only lead to this shopkeeper.
  for (const npcId of Object.keys(trade().npcSecondHandItemInfos).map(Number)) if (npcId !== sellerId) trade().visit(npcId);
  trade().npcSecondHandItemInfos[sellerId] = { itemInfo: television(), restRefreshTime: 300 };
  await play.until('his name on the button', () => play.texts().includes(`问问${who}`), 5);
  await play.tap(`问问${who}`);
  const { x, y } = play.world.role!.target!;
  play.world.transmitToPos(x, y);
  await play.live({ seconds: 2 });
  play.closeAll();
  // The tag is that of the shop door, and `sellerAt` has to turn it back into the shopkeeper's id.
  await new Townsman(onNoScreen(play)).ask(trade().getNextSeller()!.npcTag, '有旧东西吗');
  await play.appears('vSecondHandBuyDialog', 10);
  expect(buying().context.npcId).toBe(sellerId);
});
