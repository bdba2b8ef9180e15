/*
 * Shows one tab of offers at a time, eight to a page, and opens the amount dialog for the offer
 * that is tapped. `fill` takes the day's shelves from `mgrSuperMarket`, sorts them into a list per
 * tab and sets the badges; `showShelf` then shows the page that `firstSeen` notes for the chosen
 * tab. Turning pages or changing tabs needs `showShelf` alone, while closing the amount dialog
 * runs `fill` again, since stock and bag may have changed. The shopping list from `missingOnList`
 * affects order, badges, suggested amount and the keeper's words.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { purseText } from '@/kit/purse';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type { ShopItem } from '../mgrSuperMarket';
import { SuperMarketGoodsType } from '../SuperMarketGoodsType';
import type prefab from './vSuperMarketDialog.prefab';
import type { vSupermarketFoodItem } from './vSupermarketFoodItem';

/** `SHELF`: offers in view. `ROW`: offers in one row of them. */
const [SHELF, ROW] = [8, 4] as const;
/**
 * Their order gives the tabs 0 to 2; the bargains of all three shelves follow as tab 3.
 */
const SHELVES = Object.values(SuperMarketGoodsType);
/** `CART`: things that the trolley shows at most. `FLYING`: things that fly into it at once at most. */
const [CART, FLYING] = [6, 4] as const;
const CAT_AT = { shelf: { x: 72, y: -8, scale: 1 }, empty: { x: -168, y: -8, scale: 1 }, floor: { x: 352, y: -190, scale: 0.7 } } as const;

const greetings = ['面粉到了，今天的特别面。', '看看不要钱，闻闻也不要。', '先看日子，再看价钱。'];
const dear = ['价签是我换的，换的时候没敢看。', '今天贵，先买今晚要吃的。'];
const thanks = ['慢走，蛋别磕着！', '这个价，我妈也来抢！', '袋子不要钱，省着用。', '好眼光，就剩这些了。'];

/** Returns the items that the shopping list or a story asks for. */
const wantedItems = (): ReadonlySet<number> => new Set([...missingOnList().map(({ itemId }) => itemId), ...game.mgrPlot.getSoughtItems()]);
const sellsAnyOf = (wanted: ReadonlySet<number>, { shopId }: ShopItem): boolean =>
  cfg.get_supermarket_shop_db(shopId)!.itemIds.some(([itemId]) => wanted.has(itemId));

/** The shelves of 满满超市, with what is left on them today. */
export class vSuperMarketDialog extends dialog<typeof prefab>() {
  /** Index of the first offer in view on each shelf. */
  private readonly firstSeen = [0, 0, 0, 0];
  /**
   * What may be seen under each tab, already sorted. `fill` must run before `showShelf` or a page
   * button reads it.
   */
  private offers: ShopItem[][] = [];
  /** Items that were wanted when the player came. They stay in front while the player buys them. */
  private readonly cameFor = wantedItems();

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.keeper.say(readList() ?? randomOne(this.greetings())!);
    show(this.spriteShopper, game.mgrGameRole.getRoleRes('supermarketShopper') ?? 'game/supermarket/shopper');
    tween(this.buttonTurntable.node).to(0.5, { scale: 1.05 }).to(0.5, { scale: 0.95 }).repeat().start();
    const { mgrCataclysm2 } = game;
    this.nodePriceWave.active = mgrCataclysm2.isAterCataclysm();
    // A `priceWave` of 130 reads as +30%, in line with `getPriceMultiplier`, which divides it by
    // 100.
    this.labelPriceWave.string = `物价 +${mgrCataclysm2.priceWave - 100}%`;

    // The cell's position is read at the tap, so bought things fly from where the offer stood
    // then.
    this.nodeListFood.setTouchScrollEnabled(false).setCells('vSupermarketFoodItem', (item: vSupermarketFoodItem, offer: ShopItem) => {
      item.context.fOnclick = (shopId, price) => this.choose(shopId, price, item.toWorld());
      item.fillData(offer);
    });
    this.tabs.fOnChosen = () => this.showShelf();
    this.fill();
  }

  /** Returns what the shopkeeper can say first: today's bargains, unless everything is dear. */
  private greetings(): readonly string[] {
    if (game.mgrSuperMarket.getPriceMultiplier() > 1) return dear;
    const bargains = Object.values(game.mgrSuperMarket.getShopItems()).flatMap(({ discountShops }) => discountShops.filter(mayBeSeen));
    const offers = bargains.map(({ shopId }) => `今天${cfg.get_supermarket_shop_db(shopId)!.name}打折，手慢无，手快有。`);
    // At most two bargains are announced, so that the general greetings keep their chance.
    return [...offers.slice(0, 2), ...greetings];
  }

  // ——— shelves

  private fill(): void {
    const shelves = game.mgrSuperMarket.getShopItems();
    const turn = (offer: ShopItem) => (sellsAnyOf(this.cameFor, offer) ? 0 : 1);
    // `filter` returns a new array, so sorting it leaves the order in the manager's record alone.
    // Wanted offers come first, and `shopId` settles ties, which keeps the order the same at every
    // refill.
    const stand = (items: ShopItem[]) => items.filter(mayBeSeen).sort((a, b) => turn(a) - turn(b) || a.order - b.order || a.shopId - b.shopId);
    this.offers = [...SHELVES.map((type) => shelves[type]?.normalShops ?? []), SHELVES.flatMap((type) => shelves[type]?.discountShops ?? [])].map(
      stand,
    );
    // Asked anew, unlike `cameFor`: a badge goes down as soon as an item is bought, while the
    // offer stays in front.
    const wanted = wantedItems();
    for (const [i, offers] of this.offers.entries())
      game.mgrTip.setCountBadgeValue(this.tabs.tab(i), offers.filter((offer) => sellsAnyOf(wanted, offer)).length);
    this.showShelf();
    this.labelMoney.string = purseText();
  }
  private showShelf(): void {
    const offers = this.offers[this.tabs.chosen]!;
    const first = this.firstSeen[this.tabs.chosen]!;
    const { length } = offers;
    this.nodeListFood.setDatas(offers);
    this.nodeListFood.jumpToIndex(first, 0);
    // With 10 offers, the first page starts at 0 and shows only the arrow forward. The next one
    // starts at 6, where 6 < 10 - 8 fails, so only the arrow back is left.
    this.buttonNext.node.active = length > SHELF && first < length - SHELF;
    this.buttonPrev.node.active = length > SHELF && first >= ROW;
    this.nodeBeiHuo.active = length === 0;
    // The cat sits in the middle of an empty shelf, in the free places beside up to 6 offers, and
    // on the floor from 7 on.
    Object.assign(this.nodeCat, length === 0 ? CAT_AT.empty : length <= SHELF - 2 ? CAT_AT.shelf : CAT_AT.floor);
  }
  private turn(first: number): void {
    this.firstSeen[this.tabs.chosen] = first;
    this.showShelf();
  }
  onTouchButtonNext(touch: Touch): void {
    const { length } = this.offers[this.tabs.chosen]!;
    // The start stops one row before the end: with 10 offers it goes from 0 to 6, not to 8.
    if (touch.isClick()) this.turn(Math.min(this.firstSeen[this.tabs.chosen]! + SHELF, Math.max(0, length - ROW)));
  }
  onTouchButtonPrev(): void {
    this.turn(Math.max(0, this.firstSeen[this.tabs.chosen]! - SHELF));
  }

  // ——— buying

  private choose(shopId: number, price: number, from: Point): void {
    // Sold-out offers stay on the shelf, so the stock is checked here before the amount dialog
    // opens.
    if (!game.mgrSuperMarket.isHaveShopAmount(shopId)) {
      game.mgrTip.showMsgTip('该商品今天已经售罄了，明天再来吧');
      return;
    }
    const { itemIds } = cfg.get_supermarket_shop_db(shopId)!;
    // The suggested amount looks at the first item of the pack alone; it is undefined if that item
    // isn't on the shopping list.
    game.mgrDirector.openDialog('vSupermarketSelectAmountDialog', {
      shopId,
      price,
      amount: missingOnList().find(({ itemId }) => itemId === itemIds[0]?.[0])?.amount,
      fOnBought: (amount: number) => this.load(cfg.get_supermarket_shop_db(shopId)!.icon, amount, from),
      // Refreshes stock, badges and money. If this dialog is closing as well, there is nothing
      // left to refresh.
      fOnDialogClose: () => {
        if (!this.bClosing) this.fill();
      },
    });
  }
  /** Lets the bought things fly into the trolley, one after the other. */
  private load(icon: string, amount: number, from: Point): void {
    this.keeper.say(readList() ?? randomOne(thanks)!);
    // Ten bought packs still send only 4 things, which start after 0, 0.12, 0.24 and 0.36 seconds.
    for (let i = 0; i < Math.min(amount, FLYING); i++) {
      tween(this.nodeCart)
        .delay(i * 0.12)
        .call(() => game.mgrTip.showItemJumpTo(icon, 48, 48, from, this.nodeCart.toWorld(), () => this.land(icon)))
        .start();
    }
  }
  private land(icon: string): void {
    const { nodeCart } = this;
    // The flight may end after the dialog was closed, when the trolley no longer exists.
    if (!nodeCart.isValid) return;
    // The oldest thing makes room for the new one, so the pile doesn't grow past `CART`.
    if (nodeCart.children.length >= CART) nodeCart.children[0]!.destroy();
    const thing = nodeCart.addChild(picture(icon, { width: 44, height: 44 }));
    thing.setPosition(random(-44, 44), random(-8, 18));
    thing.angle = random(-24, 24);
    stopTweens(thing);
    tween(thing).by(0.08, { y: -6 }).by(0.12, { y: 6 }).start();
  }

  onTouchButtonBag(): void {
    game.mgrDirector.openDialog('vBagDialog');
  }
  onTouchButtonTurntable(): void {
    game.mgrDirector.openDialog('vTurntableDialog');
  }
}

/** Returns the ingredients for the first dish that aren't in the bag, while a task sends the player to buy or cook them. */
function missingOnList(): { itemId: number; amount: number }[] {
  // Works from the bag as it is now, so the list shrinks with each purchase: a dish that needs 3
  // of an item while 1 is in the bag leaves 2. Without a fitting task or a dish the list is empty.
  const { mgrICook, mgrBag, mgrPlot } = game;
  const bSent = mgrPlot.getAllNeedShowTaskIds().some(({ curTaskId }) => {
    const deed = cfg.get_base_task_db(cfg.get_plot_main_task_db(curTaskId)?.baseTaskId ?? 0)?.exeMsg;
    return deed === 'MSG_SUPERMARKET_BUY_ANY_MATERIAL' || deed === 'MSG_I_COOK_FINISH_ONCE';
  });
  const dish = bSent ? cfg.get_i_cook_cookbook_db(mgrICook.getFoodIds()[0] ?? 0) : undefined;
  return (dish?.materials ?? [])
    .map(([itemId, amount]) => ({ itemId, amount: amount - mgrBag.getItemAmount(itemId) }))
    .filter(({ amount }) => amount > 0);
}
/** Returns the text in which the shopkeeper reads out the shopping list; undefined if nothing is missing. */
function readList(): string | undefined {
  const missing = missingOnList();
  if (!missing.length) return;
  return `单子上还差：${missing.map(({ itemId, amount }) => `${cfg.get_item_template_db(itemId)!.name}${amount}`).join('、')}`;
}

/**
 * Decides whether an offer is put on show, whatever its stock. A challenge lifts the condition,
 * but not the need to know the menu or the lifetime limit. An offer whose limit is used up
 * disappears at the next `fill`.
 */
function mayBeSeen({ shopId }: ShopItem): boolean {
  const offer = cfg.get_supermarket_shop_db(shopId);
  if (!offer) return false;
  const { Condition: when, menuId, foreverLimit } = offer;
  if (when && !game.mgrGameTimer.isInChallenge() && !Condition.tryAnalysisCondition(when)) return false;
  if (menuId && !game.mgrBreakfast.isUnlockMenu(menuId)) return false;
  return !foreverLimit || game.mgrSuperMarket.getShopItemBuyCount(shopId) < foreverLimit;
}
