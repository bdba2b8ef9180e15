import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { GRASS, TRUFFLE } from '#content/goods/pigs';
import { newGame, type Play } from '@/headless';

const LUXURY = 4;
/** The step that leads to the shopping app. */
const RESTOCK = 212_003_040;
let play: Play;

const stall = () => play.game.mgrStall;
const held = (id: number) => play.game.mgrBag.getItemAmount(id);
const itemsHeld = () => Object.keys(play.table('stall_item_db')).reduce((sum, id) => sum + held(Number(id)), 0);
const at = (day: number, hour: number) => play.game.mgrGameTimer.setDayAndTime(day, hour * 3600);

beforeAll(async () => {
  play = await newGame();
});
/** A new life on the morning of its fifth day. */
beforeEach(async () => {
  await play.closeAll();
  await play.scene('town');
  await play.settle();
  at(5, 10);
  play.gold = 1000;
});
/** Opens the shop, with its goods on the shelves. */
const enter = async () => {
  await play.open('vTaobaoDialog');
  await play.step(1.2);
};

it('the app is installed at the station, takes the shown price, and delivers in the afternoon', async () => {
  const option = (name: string) => Object.values(play.table('fix_NPC_option_db')).find((row) => row.name === name);
  play.game.GameProxy.useOption(option('装个爱淘')!);
  await play.settle();
  await play.step(5);
  await play.tap('vPhoneDialog/爱淘');
  await play.settle();
  await play.step(1.5);
  await play.tap('vTaobaoNormalItem/buttonBuy');
  const { itemId } = stall().getExpressInfos()[0]!;
  const { price, discount } = stall()
    .getNormalGoods()
    .find((goods) => goods.itemId === itemId)!;
  expect(play.gold).toBeCloseTo(1000 - price * discount);
  await play.closeAll();
  at(5, 15.9);
  expect([stall().getCanGetedDistrabuteCount(), itemsHeld()]).toEqual([0, 0]);
  at(5, 16);
  play.game.GameProxy.useOption(option('取快递')!);
  await play.settle();
  await play.tap('取件');
  expect([held(itemId), stall().getExpressInfos()]).toEqual([1, []]);
  expect(play.texts()).toContain('你的没有网购物流信息,可以上爱淘APP购物哦!');
});

it.each([
  { bought: [5, 11], looked: [5, 10.9], delivered: 0 },
  { bought: [5, 11], looked: [5, 16], delivered: 1 },
  { bought: [5, 11.1], looked: [5, 20.9], delivered: 0 },
  { bought: [5, 11.1], looked: [6, 10.9], delivered: 0 },
  { bought: [5, 11.1], looked: [6, 11], delivered: 1 },
  { bought: [5, 11.1], looked: [7, 7], delivered: 1 },
] as { bought: [number, number]; looked: [number, number]; delivered: number }[])(
  'a parcel bought at $bought counts as delivered at $looked: $delivered',
  ({ bought, looked, delivered }) => {
    stall().openTaobaoDialog();
    at(...bought);
    stall().buyGoods(1, 0);
    at(...looked);
    expect(stall().getCanGetedDistrabuteCount()).toBe(delivered);
  },
);

it.each([
  { bought: 10, says: '昨天没人取,今天再送' },
  { bought: 12, says: '商品正在配送中' },
])('a parcel bought at $bought tells next morning why it is still on its way', async ({ bought, says }) => {
  stall().openTaobaoDialog();
  at(5, bought);
  stall().buyGoods(1, 0);
  at(6, 8);
  await play.open('vExpressInfosDialog', {});
  expect(play.texts()).toContain(says);
});

it('a video pays for a cheap flash sale before its hour, and for no expensive one', async () => {
  stall().openTaobaoDialog();
  const [small, dear] = stall().getLimitGoodsInfo();
  for (const goods of stall().getLimitGoodsInfo()) Object.assign(goods, { price: goods === small ? 50 : 90, discount: 1, amount: 1 });
  await enter();
  await play.tap('限时抢购');
  await play.step(1);
  const offers = play.inReach().filter(({ name }) => name.endsWith('buttonAd'));
  expect(offers).toHaveLength(1);
  await play.tap(offers[0]!.at);
  await play.live({ seconds: 3 });
  expect([small!.amount, dear!.amount, play.gold, stall().getExpressInfos().length]).toEqual([0, 1, 1000, 1]);
});

it('a purchase that is refused costs nothing', async () => {
  stall().openTaobaoDialog();
  const refused = (buy: () => boolean, tip: string) => {
    const before = [play.gold, stall().getExpressInfos().length];
    expect([buy(), play.tips.at(-1)]).toEqual([false, tip]);
    expect([play.gold, stall().getExpressInfos().length]).toEqual(before);
  };
  refused(() => stall().buyLimitGoods(1), '到时间才可以购买哦!');
  expect({ bought: stall().buyLimitGoods(1, true), gold: play.gold, parcels: stall().getExpressInfos().length }).toEqual({
    bought: true,
    gold: 1000,
    parcels: 1,
  });
  refused(() => stall().buyLimitGoods(1, true), '已售罄!');
  while (stall().getNormalGoods()[0]!.amount > 0) stall().buyGoods(1, 0);
  refused(() => stall().buyGoods(1, 0), '已售罄!');
  play.gold = 3;
  refused(() => stall().buyGoods(2, 0), '金钱不足');
});

it('a player who has just enough can buy: 13 元 less a tenth are 11.7', () => {
  stall().openTaobaoDialog();
  Object.assign(stall().getNormalGoods()[0]!, { price: 13, discount: 0.9 });
  play.gold = 11.7;
  expect([stall().buyGoods(1, 0), play.gold]).toEqual([true, 0]);
  const { itemId } = stall().getExpressInfos().at(-1)!;
  stall().getExpress(stall().getExpressInfos().length - 1);
  expect(play.game.mgrItems.getItemDatas(itemId, 1)?.[0]?.itemStruct.param, 'what he gains at his stall goes by what he has paid').toEqual({
    price: 13,
    paid: 11.7,
  });
});

it("nothing can be ordered while the station is full of the player's parcels", async () => {
  play.gold += 50_000;
  stall().openTaobaoDialog();
  for (let i = 0; stall().getExpressInfos().length < 21; i = (i + 1) % 12) stall().buyGoods(1, i);
  at(5, 17);
  await enter();
  await play.tap('vTaobaoNormalItem/buttonBuy');
  expect([stall().getExpressInfos().length, play.dialogs().at(-1)]).toEqual([21, 'vPromptDialog']);
});

it.each(['the player takes it', 'the day ends meanwhile', 'the game is closed meanwhile'])(
  'the content of a blind box is given once when %s',
  async (how) => {
    await enter();
    await play.tap('盲盒场');
    const cost = stall().getBlindBoxCost();
    await play.tap('buttonBlind3');
    await play.tap({ x: 512, y: 200 });
    expect({ gold: play.gold, itemsHeld: itemsHeld(), opened: stall().isExtractedBlindBox(2) }).toEqual({
      gold: 1000 - cost,
      itemsHeld: 0,
      opened: true,
    });
    if (how.includes('takes')) {
      await play.step(2);
      await play.tap('buttonSure');
    } else if (how.includes('day')) play.game.mgrDirector.closeAllViews();
    else {
      await play.step(0.2);
      play.game.mgrRecord.forceRecord();
      play = await newGame({ storage: play.machine.storage });
      await play.tap('buttonContinue1');
      await play.appears('vHud', 60);
    }
    await play.step(2);
    expect([play.gold, itemsHeld()]).toEqual([1000 - cost, 1]);
  },
);

it('ten blind boxes hold one luxury, and none can be opened twice', async () => {
  play.gold += 5000;
  stall().tryResetBlindBox();
  const drawn = Array.from({ length: 10 }, (_, box) => {
    const id = stall().buyBlindBox(box)!;
    stall().handOverUnpacked();
    return id;
  });
  expect(drawn.filter((id) => play.table('stall_item_db')[id]!.quality === LUXURY)).toHaveLength(1);
  const paid = play.gold;
  await enter();
  await play.tap('盲盒场');
  await play.tap('buttonBlind1');
  expect([stall().buyBlindBox(0), play.gold]).toEqual([undefined, paid]);
  at(6, 8);
  stall().tryResetBlindBox();
  expect(stall().isExtractedBlindBox(0)).toBe(false);
});

it('the goods can be changed after some hours, and before that for a video', async () => {
  await enter();
  const goods = () => stall().getNormalGoods();
  const first = goods();
  expect(new Set(first.map(({ itemId }) => itemId)).size).toBe(12);
  await play.tap('buttonTaobaoRefreshNormal');
  await play.live({ seconds: 2 });
  const second = goods();
  expect(second).not.toEqual(first);
  await play.tap('buttonTaobaoRefreshNormal');
  expect([play.tips.at(-1), goods()]).toEqual(['冷却中...', second]);
  at(5, 15);
  await play.step(0.1);
  await play.tap('buttonTaobaoRefreshNormal');
  expect(goods()).not.toEqual(second);
});

it('the reminder of a flash sale lasts until the player opens the app', async () => {
  stall().openTaobaoDialog();
  const [, evening] = stall().getLimitGoodsInfo();
  expect([evening!.day, evening!.hour]).toEqual([5, 18]);
  stall().remind(evening!);
  const lit = () => stall().isNeedTipLimitGoods();
  const before = lit();
  at(5, 18);
  const then = lit();
  await enter();
  expect({ before, within: then, after: lit() }).toEqual({ before: false, within: true, after: false });
  await play.tap('限时抢购');
  await play.settle();
  await play.tap('vTaobaoLimitItem/buttonBuy');
  expect(stall().getExpressInfos()).toHaveLength(1);
});

it('the dealer pays half of the price in town, and only for pieces that the player has', async () => {
  const bear = 104_002_103;
  play.game.mgrBag.addItemAmount(bear, 3, '');
  await play.open('vStallSellDialog');
  await play.tap('vStallSellDialog/毛绒熊');
  await play.tap('buttonSell');
  await play.tap('vStallSellDialog/毛绒熊');
  await play.tap('buttonSellAll');
  expect([held(bear), play.gold]).toEqual([0, 1000 + 3 * Math.ceil(play.table('stall_item_db')[bear]!.minPrice / 2)]);
});

it("the dealer buys truffles, and an item that a task needs isn't on the list of things to sell", async () => {
  const { mgrBag, mgrPlot } = play.game;
  for (const id of [TRUFFLE, GRASS]) mgrBag.addItemAmount(id, 2, '');
  const sought = vi.spyOn(mgrPlot, 'getSoughtItems').mockReturnValue([GRASS]);
  await play.open('vStallSellDialog');
  expect(play.texts()).not.toContain('嫩草');
  await play.tap('vStallSellDialog/黑松露');
  await play.tap('buttonSellAll');
  expect([held(TRUFFLE), play.gold]).toEqual([0, 1120]);
  sought.mockRestore();
});

it('a step that needs an item leads to the app, to the item at the named price, and to the parcel', async () => {
  const PHONE = 107_000_001;
  const { mgrPlot, mgrTask } = play.game;
  const { id, shortDesc = '', baseTaskId } = Object.values(play.table('plot_main_task_db')).find(({ title }) => title === '不裂的屏幕')!;
  mgrPlot.unlockNewTaskId(id);
  mgrPlot.topTask(id);
  const follow = () => mgrPlot.leadToTask(id);
  expect(mgrTask.tellProgress(shortDesc, baseTaskId)).toBe('先去飞鸟驿站装爱淘');
  follow();
  expect(play.tips.at(-1)).toContain('冯站长');
  expect(play.dialogs()).toEqual([]);
  play.game.GameProxy.useOption(Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '装个爱淘'));
  await play.settle();
  await play.closeAll();
  expect(mgrTask.tellProgress(shortDesc, baseTaskId)).toMatch(/^买部新手机/);
  follow();
  await play.appears('vTaobaoDialog');
  await play.step(1.5);
  const price = mgrTask.priceOf(shortDesc);
  play.gold = price;
  // The phone lies in the last place of the other page.
  const buttons = play.inReach().filter(({ name }) => name === 'vTaobaoNormalItem/buttonBuy');
  await play.tap(buttons.sort((a, b) => b.at.x - a.at.x || a.at.y - b.at.y)[0]!.at);
  expect([
    play.gold,
    stall()
      .getExpressInfos()
      .map(({ itemId }) => itemId),
  ]).toEqual([0, [PHONE]]);
  const now = () => [mgrTask.tellStep(id), mgrPlot.whyTaskWaits(id), mgrPlot.wayOf(id)[0]];
  const goes = ['去飞鸟驿站取新手机', undefined, 'BuildingExpress'];
  expect(now()).toEqual(goes.with(1, '今天16:00送到飞鸟驿站'));
  await play.closeAll();
  at(5, 16.1);
  expect(now()).toEqual(goes);
  const there = play.game.mgrOptions.offersOf('BuildingExpress').filter(play.game.GameProxy.isOffered);
  expect(mgrPlot.getMeant('BuildingExpress', there)).toMatchObject({ name: '取快递' });
  stall().getExpress(0);
  await play.step(2);
  expect(mgrPlot.isTaskFinished(id)).toBe(true);
});

it("the app has everything that the player's steps need, however often it is opened", () => {
  const sought = Object.keys(play.table('stall_item_db')).map(Number).slice(-3);
  vi.spyOn(play.game.mgrPlot, 'getSoughtItems').mockReturnValue(sought);
  const missing = [1, 2].map(() => {
    stall().openTaobaoDialog();
    const onSale = [...stall().getNormalGoods(), ...stall().getSeniorGoods()].map(({ itemId }) => itemId);
    return sought.filter((id) => !onSale.includes(id));
  });
  expect(missing).toEqual([[], []]);
});

it.each([
  ['what a step wants for himself', true],
  ['goods to sell', false],
])('the player is asked whether they can spare the money for %s: %s', async (_, bAsks) => {
  await enter();
  const goods = stall().getNormalGoods();
  for (const one of goods) Object.assign(one, { price: 520, discount: 1 });
  const sought = vi.spyOn(play.game.mgrPlot, 'getSoughtItems').mockReturnValue(bAsks ? goods.map(({ itemId }) => itemId) : []);
  // A bill of 900 元 is due in two days.
  play.gold = 1000;
  await play.tap('vTaobaoNormalItem/buttonBuy');
  expect([play.shows('vPromptDialog/先留着'), play.gold]).toEqual(bAsks ? [true, 1000] : [false, 480]);
  sought.mockRestore();
});

it('the app takes no orders while the town is rebuilt, but parcels can still be fetched', async () => {
  const play = await newGame({ slot: 1, day: 100, hour: 10, gold: 500 });
  const { mgrCataclysm, mgrStall } = play.game;
  mgrStall.unlockAPP();
  mgrCataclysm._debugEnterStage(3);
  play.closeAll();
  play.game.mgrPlot.unlockNewTaskId(RESTOCK);
  expect([mgrStall.openApp(), play.game.mgrPlot.whyTaskWaits(RESTOCK)]).toEqual([false, '镇子修好，爱淘才发货']);
  await play.open('vExpressInfosDialog', { bAtStation: true });
  await play.tap('vExpressInfosDialog/buttonFill');
  expect({ tip: play.tips.at(-1), open: play.dialogs() }).toEqual({
    tip: '灾后重建中，爱淘暂时不发货。到了的快递照样能取',
    open: ['vExpressInfosDialog'],
  });
});
