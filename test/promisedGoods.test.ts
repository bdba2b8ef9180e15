/*
 * Buys goods of many kinds and checks that each purchase costs the price shown beside it. The
 * table sales only describes how a kind is shown, chosen and bought; the single test at the end
 * walks through it with the same steps for every entry, so a new kind needs just a new entry. All
 * purchases happen in the one game that beforeAll starts, so what was given or bought earlier is
 * still there for later entries. Mismatches gather in promised.broken.
 */
import { beforeAll, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { numberIn, Promised } from './Promised';

let play: Play;
let promised: Promised;
/** Starts a life with all privileges, in which each question is answered with yes. */
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 60, hour: 10 });
  const { mgrGameVip, mgrTip } = play.game;
  for (const vip of mgrGameVip.getVipIds()) while (mgrGameVip.levelUp(vip));
  mgrTip.alertPrompt2 = (_title, _content, _no, _yes, _onNo, onYes) => onYes?.() as never;
  promised = new Promised(play, 1_000_000);
});
interface Text {
  string: string;
}
/** A screen with its private fields and methods. */
type Screen = Record<string, Text> & Record<string, (...given: unknown[]) => void>;
/**
 * How one kind of goods is sold. For each good the test calls needs, creates the view with
 * context, calls choose, reads the label named by price, and then buys. The order matters: choose
 * may change the label. Parameters have the type never so that each entry can declare its own type
 * of good.
 */
interface Sale {
  view: string;
  /** Returns the goods that are sold there. */
  goods: () => readonly unknown[];
  /** Gives the player other things that the sale requires. */
  needs?: (good: never) => void;
  context?: (good: never) => object;
  choose?: (screen: Screen, good: never) => void;
  price: string;
  /**
   * A string names the handler in the view that gets the click; a function buys in another way and
   * is awaited.
   */
  buy: string | ((good: never) => void | Promise<void>);
}
/**
 * Returns a function and not the list, because sales is built while the module loads, before
 * beforeAll has set play. Keys of a table are strings, so '1' and '2' become 1 and 2.
 */
const ids = (table: Parameters<Play['table']>[0]) => () => Object.keys(play.table(table)).map(Number);
const give = (itemId: number) => play.game.mgrBag.addItemAmount(itemId, 99, '', true);
const CLICK = { isClick: () => true };
const fill = (cell: Screen, id: unknown) => cell.fillData!(id);

const sales: Record<string, Sale> = {
  haircut: {
    view: 'vHaircutSelectItem',
    goods: ids('hair_style_db'),
    // Enters the style as owned in the private record, so that only the haircut itself is left to
    // pay.
    needs: (id) => void Reflect.get(play.game.mgrHaircut, 'record').ownedHairStyleArr.push(id),
    choose: fill,
    price: 'labelMoney',
    buy: (id) => void play.game.mgrHaircut.doHaircut(id),
  },
  dye: {
    view: 'vHairDyeDialog',
    goods: () => {
      for (const id of ids('hair_dye_db')()) give(id);
      return play.game.mgrHaircut.getAllHairDye();
    },
    choose: (screen, id) => screen.choose!(id),
    price: 'labelCost',
    buy: 'onTouchButtonDyeHair',
  },
  'animal or pack': {
    view: 'vFarmStoreDialog',
    goods: () => [...ids('ranch_cattle_db')(), ...ids('ranch_itemsp_db')()],
    choose: (store, id) => {
      store.showList!(1);
      store.onClickRanchItem!(id);
    },
    price: 'labelPrice',
    buy: 'onTouchButtonBuy',
  },
  clothes: {
    view: 'vClothItem',
    // An empty array drops a row from flatMap, so this filters and maps in one go: a row with id 5
    // and type 1 gives 5, one of type 2 gives nothing.
    goods: () => Object.values(play.table('role_cloth_db')).flatMap(({ id, type, adEventId }) => (type === 1 && !adEventId ? id : [])),
    choose: fill,
    price: 'labelPrice',
    // The first tap only tries the clothes on.
    buy: async (id) => {
      // The price stands on a single item, but buying goes through the whole dialog, which is
      // opened only after the price has been read.
      await play.open('vClothDialog');
      for (let i = 0; i < 2; i++) (play.view('vClothDialog') as unknown as Screen).choose!(id);
    },
  },
  furniture: { view: 'vShopFurnitureItem', goods: ids('furniture_db'), choose: fill, price: 'labelPrice', buy: 'onTouchButtonItem' },
  car: {
    view: 'vCarOrderConfirmDialog',
    goods: ids('car_db'),
    context: (carId) => ({ carId }),
    price: 'labelDiscountPrice',
    buy: 'onTouchButtonPay',
  },
  'pig house': {
    view: 'vPigHouseBuildDialog',
    goods: ids('pig_house_db'),
    context: (pigHouseId) => ({ pigHouseId }),
    price: 'labelPrice',
    buy: 'onTouchButtonBuild',
  },
  jewel: {
    view: 'vMusselComposeDialog',
    goods: ids('pearl_compose_item_db'),
    needs: (id) => {
      // Only the first value of each entry is used, the id; give adds 99 of it.
      for (const [pearl] of play.table('pearl_compose_item_db')[id]!.needItems) give(pearl);
    },
    choose: (screen, id) => screen.choose!(id),
    price: 'labelComposePrice',
    buy: 'onTouchButtonCompose',
  },
  farmhand: { view: 'vFarmWorkerDrawDialog', goods: () => [1], price: 'labelSingleDraw', buy: 'onTouchButtonSingleDraw' },
  // The first ten farmhands are cheaper than later ones.
  'ten farmhands': { view: 'vFarmWorkerDrawDialog', goods: () => [1, 2], price: 'labelTenPrice', buy: 'onTouchButtonTenDraw' },
  land: {
    view: 'vFarmUnlockGridDialog',
    goods: () => Object.values(play.table('farm_grid_db')).filter(({ fieldId }) => fieldId === 1),
    // The good is a whole row here, not an id, and its fields serve as the context.
    context: (row) => row,
    price: 'labelPrice',
    buy: 'onTouchButton2',
  },
  greenhouse: {
    view: 'vFarmBuildGreenhouseDialog',
    goods: () => [1],
    context: (fieldId) => ({ fieldId }),
    price: 'labelPriceField',
    buy: 'onTouchButtonPurchase',
  },
  soil: {
    view: 'vFarmSoilItem',
    goods: ids('farm_grid_type_db'),
    choose: (cell, type) => cell.fillData!(type, 0, 0, () => {}),
    price: 'labelPrice',
    buy: (type) => void play.game.mgrFarm.transformGrid(1, 1, type),
  },
  shop: {
    view: 'vMapBuildPageBuildItem',
    // Several rows may name the same building; the set keeps each once.
    goods: () => [...new Set(Object.values(play.table('build_map_build_db')).map(({ buildId }) => buildId))],
    needs: (id) => {
      for (const [material] of play.game.mgrMapBuild.getBuildDbData(id)?.materialItems ?? []) give(material);
    },
    choose: fill,
    price: 'labelMoney',
    buy: (id) => void play.game.mgrMapBuild.tryDoCreateBuild(1, 1, 1, id),
  },
  wagon: {
    view: 'vTravelerLoadGoodsCarriageItem',
    goods: ids('traveler_goods_type_db'),
    choose: (cell, id) => cell.fillData!(id, false, () => {}),
    price: 'labelPrice',
    buy: (id) => play.game.mgrTraveler.doUnlockCarriage(id),
  },
  stone: {
    view: 'vBuyStoneInShopItem',
    // A good is a place in the shop here, from 0 to 3, and not an id. The shop is refreshed before
    // the first purchase.
    goods: () => {
      play.game.mgrGambleStones.tryRefreshShop();
      return [0, 1, 2, 3];
    },
    choose: (cell, i) => cell.fillData!(i, 0),
    price: 'labelPrice',
    buy: (i) => void play.game.mgrGambleStones.buyInShop(i),
  },
  gift: {
    view: 'vLiveStreamingSendGiftEnsureDialog',
    goods: () => Object.values(play.table('live_streaming_gift_db')).flatMap(({ id, bAd }) => (bAd ? [] : id)),
    context: (giftId) => ({ giftId, anchorId: ids('live_streaming_anchor_db')()[0] }),
    price: 'labelPrice',
    buy: 'onTouchButtonEnsure',
  },
  'effect of a live': {
    view: 'vOutdoorLiveBuyEffDialog',
    goods: ids('outdoor_live_effect_db'),
    context: (itemId) => ({ itemId }),
    // Set before the price is read, so the label has to show the sum for this value and not for
    // the one that the dialog opened with.
    choose: (screen) => Object.assign(screen.picker!, { value: 3 }),
    price: 'labelPrice',
    buy: 'onTouchButtonOk',
  },
};

it('everything on sale costs the price beside it', async () => {
  const { mgrDirector } = play.game;
  for (const [what, { view, goods, needs, context, choose, price, buy }] of Object.entries(sales)) {
    let sold = 0;
    for (const good of goods() as never[]) {
      needs?.(good);
      // Creates the view directly, because some entries are items of a list and not dialogs. It is
      // therefore added to the root by hand, and destroyed by hand below.
      const screen = mgrDirector.createView(view, context?.(good) ?? {}) as unknown as Screen;
      mgrDirector.getUIRoot().addChild(screen as never);
      await play.settle();
      choose?.(screen, good);
      promised.begin();
      const named = numberIn(screen[price]!.string);
      if (typeof buy === 'string') screen[buy]!(CLICK);
      else await buy(good);
      // Goods that can't be bought cost nothing.
      if (promised.done()[0] !== 0) {
        promised.compare(`${what} ${JSON.stringify(good)}`, -named);
        sold++;
      }
      screen.destroy!();
      play.closeAll();
    }
    // Goods that cost nothing are passed over above, so without this an entry whose purchases all
    // fail would look correct.
    if (!sold) promised.broken[what] = 'nothing was sold';
  }
  expect(promised.broken).toEqual({});
});
