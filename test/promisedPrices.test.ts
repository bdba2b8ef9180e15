import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { vHotelRoomCard } from '@/game/nights/views/vHotelRoomCard';
import type { vPigShopItem } from '@/game/pigs/views/vPigShopItem';
import { newGame, type Play } from '@/headless';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { numberIn, Promised } from './Promised';

let play: Play;
let promised: Promised;
/** Starts a life with all privileges, because they lead to prices that aren't round. */
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 60, hour: 10 });
  const { mgrGameVip } = play.game;
  for (const vip of mgrGameVip.getVipIds()) while (mgrGameVip.levelUp(vip));
});
beforeEach(() => {
  promised = new Promised(play);
});
const MONEY = 2;
const nameOf = (id: number) => play.table('item_template_db')[id]?.name ?? String(id);
const all = (name: Parameters<Play['table']>[0]): number[] => Object.keys(play.table(name)).map(Number);

/** The private fields of a `SellGrid`. */
interface Counter {
  purse: number;
  getItemIds(): number[];
  choose(itemId: number): void;
  labelSellPrice: { string: string };
  onTouchButtonSell(): void;
}
it('selling brings the price that the counter names', async () => {
  // Some items can't be put into the bag, and the game reports an error for them.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  for (const id of all('item_template_db')) if (id !== MONEY) play.game.mgrBag.addItemAmount(id, 2, '', true);
  let sold = 0;
  for (const name of play.views().filter((one) => /^v(RiverSale|.*Sell|FarmMarket)Dialog$/.test(one))) {
    await play.open(name);
    const shop = play.view(name) as unknown as Counter;
    // Leaves out shops that sell in another way, or for points.
    if (shop.purse === MONEY)
      for (const id of shop.getItemIds()) {
        promised.begin();
        shop.choose(id);
        const price = numberIn(shop.labelSellPrice.string);
        shop.onTouchButtonSell();
        promised.compare(`${name} ${nameOf(id)}`, price);
        sold++;
      }
    play.closeAll();
  }
  expect(promised.broken).toEqual({});
  expect(sold).toBeGreaterThan(100);
});

it('goods in the farm store cost the price that it shows', async () => {
  await play.open('vFarmStoreDialog');
  const store = play.view('vFarmStoreDialog');
  const buy = (id: number, look: (id: number) => void) => {
    promised.begin();
    look(id);
    const price = numberIn(store.labelPrice.string);
    store.onTouchButtonBuy();
    promised.compare(nameOf(id), -price);
  };
  for (const [tab, goods] of [all('farm_seed_db'), play.game.mgrFarm.getToolsInStore()].entries()) {
    store.tabsMenu.choose(tab);
    for (const id of goods) if (!play.table('farm_tool_db')[id]?.bAd) buy(id, (one) => store.onClickGood(one));
  }
  store.showList(1);
  for (const id of [...all('ranch_item_db'), ...all('ranch_tool_db')]) buy(id, (one) => store.onClickRanchItem(one));
  expect(promised.broken).toEqual({});
});

it('goods in the supermarket cost the price beside the chosen amount', async () => {
  const { mgrSuperMarket } = play.game;
  const shelves = Object.values(mgrSuperMarket.getShopItems()).flatMap(({ discountShops, normalShops }) => [...discountShops, ...normalShops]);
  expect(shelves.length).toBeGreaterThan(20);
  for (const { shopId: id } of shelves) {
    promised.begin();
    await play.open('vSupermarketSelectAmountDialog', { shopId: id, price: mgrSuperMarket.getShopItemPrice(id), amount: 3 });
    const dialog = play.view('vSupermarketSelectAmountDialog');
    const price = numberIn(dialog.labelPrice.string);
    dialog.onTouchButtonOk();
    promised.compare(play.table('supermarket_shop_db')[id]!.name, -price);
    play.closeAll();
  }
  expect(promised.broken).toEqual({});
});

it('pigs and rooms cost the price on their buttons', async () => {
  const { mgrDirector, mgrPig } = play.game;
  const lay = async <T extends ViewBase>(name: string, context = {}) => {
    const view = mgrDirector.createView(name, context) as T;
    mgrDirector.getUIRoot().addChild(view);
    await play.settle();
    return view;
  };
  const shelf = await lay<vPigShopItem>('vPigShopItem');
  for (const { id, type, des } of Object.values(play.table('pig_shop_db'))) {
    promised.begin();
    shelf.fillData(id, 0, { fOnClick: () => {}, fOnClickLock: () => {}, fOnClickBuy: (good) => void mgrPig.tryBuyShopItem(good, 1) });
    const price = numberIn(shelf.labelBuy.string);
    shelf.onTouchButtonBuy();
    promised.compare(`${type} ${des}`, -price);
  }
  for (const grade of [1, 2, 3, 4]) {
    promised.begin();
    const card = await lay<vHotelRoomCard>('vHotelRoomCard', { grade, fOnBooked: () => {} });
    const price = numberIn(card.labelPrice.string);
    card.onTouchButtonBook();
    promised.compare(`room ${grade}`, -price);
  }
  expect(promised.broken).toEqual({});
});
