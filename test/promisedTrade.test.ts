import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { numberIn, Promised } from './Promised';

let play: Play;
let promised: Promised;
/** Starts a life in which prices and pay aren't round, because many bonuses apply. Each question is answered with yes. */
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 60, hour: 10 });
  const { mgrBuff, mgrGameVip, mgrTip } = play.game;
  for (const vip of mgrGameVip.getVipIds()) while (mgrGameVip.levelUp(vip));
  const good: readonly number[] = [E_BUFF_TYPE.INCOME_ALL, E_BUFF_TYPE.BUSINESSMAN, E_BUFF_TYPE.INCOME_SECOND_HAND, E_BUFF_TYPE.INCOME_FISH];
  for (const { id, type } of Object.values(play.table('buff_db'))) if (good.includes(type)) mgrBuff.addBuff(id);
  mgrTip.alertPrompt2 = (_title, _content, _no, _yes, _onNo, onYes) => onYes?.() as never;
  mgrTip.alertLoss = (_title, _content, _keep, _lose, onLose) => onLose() as never;
});
beforeEach(() => {
  play.closeAll();
  promised = new Promised(play);
});
/** Opens a view, and returns it with its private fields. */
async function enter<Inside>(name: Parameters<Play['view']>[0]): Promise<Inside> {
  play.closeAll();
  await play.fill(name);
  await play.open(name);
  return play.view(name) as unknown as Inside;
}
interface Text {
  string: string;
}
const places = [1, 2, 3, 4, 5] as const;
/** Body values with room for each meal. */
const STARVING = [10, 10, 10] as const;

it('buying, mending and selling second-hand things costs and brings the sums on the screen', async () => {
  const seller = await enter<{ labelPrice: Text; onTouchButtonItem1(): void; onTouchButtonBuy(): void; update(dt: number): void }>(
    'vSecondHandBuyDialog',
  );
  seller.onTouchButtonItem1();
  seller.update(0);
  promised.begin();
  const asked = numberIn(seller.labelPrice.string);
  seller.onTouchButtonBuy();
  promised.compare('bought', -asked);

  interface Bench {
    labelRepair: Text;
    labelSell: Text;
    onClickItem(id: number): void;
    onTouchButtonRepair(): void;
    onTouchButtonSell(): void;
    update(dt: number): void;
  }
  const bench = await enter<Bench>('vSecondHandSellDialog');
  const things = play.game.mgrSecondHand.getItemInfoArr();
  for (const [i, { itemId }] of things.entries()) {
    bench.onClickItem(itemId);
    if (i % 2) {
      promised.begin();
      const repair = numberIn(bench.labelRepair.string);
      bench.onTouchButtonRepair();
      promised.compare(`mended ${itemId}`, -repair);
      await play.live({ seconds: 6 });
    }
    promised.begin();
    const price = numberIn(bench.labelSell.string);
    bench.onTouchButtonSell();
    bench.update(0);
    // Sums are rounded to 0.1 元.
    expect(Math.abs(promised.done()[0]! - price), `sold ${itemId} for ${price}`).toBeLessThan(0.11);
  }
  expect(things.length).toBeGreaterThan(4);
  expect(promised.broken).toEqual({});
});

it('fish bring the sum beside the counter', async () => {
  const market = await enter<{ fishItems: object[]; labelTotalPrice: Text; move(fish: object): void; onTouchButtonRent(): void }>(
    'vSeaFoodSupermarketDialog',
  );
  for (const fish of market.fishItems.slice(0, 3)) market.move(fish);
  await play.live({ seconds: 8 });
  promised.begin();
  const sum = numberIn(market.labelTotalPrice.string);
  market.onTouchButtonRent();
  expect([sum > 0, Math.round(promised.done()[0]!)]).toEqual([true, sum]);
});

it('mussels, logs and the examination of a treasure cost the price on the screen', async () => {
  const stall = await enter<{ musselNodes: { cost: Text }[]; select(i: number): void; onTouchButtonBuy(): void }>('vMusselBuyDialog');
  for (const i of places.keys()) {
    promised.begin();
    const price = numberIn(stall.musselNodes[i]!.cost.string);
    stall.select(i);
    stall.onTouchButtonBuy();
    promised.compare(`mussel ${i}`, -price);
  }
  for (const { id } of Object.values(play.table('wood_workshop_forest_db'))) {
    play.game.mgrMaterialsFactory.generateDailyWoodsInfo();
    play.closeAll();
    await play.open('vMaterialWoodSelectDialog', { woodsId: id });
    const yard = play.view('vMaterialWoodSelectDialog');
    promised.begin();
    const price = numberIn(yard.labelPrice.string);
    yard.onTouchButtonBuy();
    promised.compare(`logs ${id}`, -price);
  }
  const expert = await enter<{ labelCost: Text; onClickItem(treasure: object): void; identify(): void; bInIdentify: boolean }>(
    'vTreasureIdentifyDialog',
  );
  for (const treasure of play.game.mgrSalvage.getAllTreasureItems()) {
    if (treasure.param.bIdentify) continue;
    expert.bInIdentify = false;
    expert.onClickItem(treasure);
    promised.begin();
    const price = numberIn(expert.labelCost.string);
    expert.identify();
    promised.compare(`looked at ${treasure.itemId}`, -price);
  }
  expect(promised.broken).toEqual({});
});

it('an antique costs a fee, and then the price that the dealer has agreed to', async () => {
  const { mgrAntique } = play.game;
  mgrAntique.whyNoRoom = () => null;
  for (const { id: level } of Object.values(play.table('antique_item_level_db'))) {
    mgrAntique.showLevel(level);
    play.closeAll();
    await play.open('vAntiqueSelectDialog');
    const dealer = play.view('vAntiqueSelectDialog');
    promised.begin();
    const fee = numberIn(dealer.labelPrice1.string);
    dealer.onTouchButtonItem1();
    promised.compare(`fee ${level}`, -fee);
    await play.appears('vAntiqueAskDialog', 5);
    const deal = mgrAntique.getDeal()!;
    for (const flaw of deal.good.slice(0, 1)) mgrAntique.ask(flaw);
    play.closeAll();
    await play.open('vAntiqueAskDialog', { itemId: deal.antiqueId, originPrice: fee });
    const price = numberIn(play.view('vAntiqueAskDialog').labelCurPrice.string);
    mgrAntique.closeDeal();
    promised.compare(`settled ${level}`, -price);
  }
  expect(promised.broken).toEqual({});
});

it('a meal ordered by phone costs and fills as the phone says', async () => {
  const { mgrTakeaway } = play.game;
  await play.open('vPhoneMeituan');
  const phone = play.view('vPhoneMeituan') as unknown as {
    labelTotal2: Text;
    enterMeituanShop(id: number): void;
    operateMeituanMenu(id: number, op: string): void;
    selectedMenus: Map<number, number>;
  };
  for (const { id, shopId, name, effects } of Object.values(play.table('meituan_shop_menu_db'))) {
    if (play.table('meituan_shop_db')[shopId]?.type === 1) continue;
    phone.selectedMenus.clear();
    phone.enterMeituanShop(shopId);
    phone.operateMeituanMenu(id, 'add');
    promised.begin(STARVING);
    const price = numberIn(phone.labelTotal2.string);
    mgrTakeaway.buy([id]);
    mgrTakeaway.handOver(mgrTakeaway.orders.at(-1)!);
    const [feel, full, health] = ['fe', 'fu', 'he'].map((state) => Number(new RegExp(`${state}\\+(\\d+)`).exec(effects)?.[1] ?? 0));
    promised.compare(name, -price, feel, full, health);
  }
  expect(promised.broken).toEqual({});
});

it('goods of the shopping app cost the price on their page, boxes too', async () => {
  const { mgrStall } = play.game;
  await play.open('vTaobaoDialog');
  const app = play.view('vTaobaoDialog');
  await play.live({ seconds: 3 });
  interface Offer {
    labelPrice: Text;
    labelItemName: Text;
    onTouchButtonBuy(): void;
  }
  const cells = app.reuseListTaoNormal.scrollView.content.children as unknown as { item: Offer }[];
  for (const { item } of cells) {
    promised.begin();
    const price = numberIn(item.labelPrice.string);
    item.onTouchButtonBuy();
    promised.compare(item.labelItemName.string, -price);
  }
  expect(cells.length).toBeGreaterThan(3);
  promised.begin();
  const box = numberIn(app.cost1.string);
  mgrStall.buyBlindBox(0);
  promised.compare('blind box', -box);
  expect(promised.broken).toEqual({});
});
