/*
 * Leads the player from the shops through a menu to the bill, and there hands the order to
 * mgrTakeaway. The amounts live in selectedMenus, and the order is derived from them and the open
 * shop whenever it is needed. After a change of amounts, shop or privileges, calcOrderPrice has to
 * run, since the labels and totalPrice are not derived by themselves. A shop for first aid has no
 * menu: choosing it starts a video at once.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { Sprite } from '@/engine/sprite';
import { phoneAppView } from '@/kit/phoneApp';
import { type Loss, takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { clamp } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { FEE, type Order } from '../mgrTakeaway';
import type { vMeituanMenu } from './vMeituanMenu';
import type { vMeituanShop } from './vMeituanShop';
import type prefab from './vPhoneMeituan.prefab';

/**
 * The most portions of one dish.
 */
const MOST = 10;
const TITLE = '饭点到';
const { kvideo_meituan_vip: FOOD_VIP, kvideo_paotui_vip: FEE_VIP } = AD_EVENT_DB_ID;

/**
 * In the order in which the player goes through them. The back button relies on it.
 */
const pages = ['nodePageMeituanMain', 'nodePageMeituanShop', 'nodePageMeituanSummit'] as const;
const yuan = (amount: number): string => `${formatNumToStr(amount)} 块`;

/** The app that brings food or first aid to the player. */
export class vPhoneMeituan extends phoneAppView<typeof prefab>() {
  /** Portions by dish, of all shops. Only dishes of the open shop count for the order. */
  private readonly selectedMenus = new Map<number, number>();
  /**
   * 0 until a shop is entered. The menu, the order and the title of the later pages depend on it.
   */
  private curSelectedShopId = 0;
  /** 元 for the food ordered in the open shop. */
  private totalPrice = 0;
  private page: (typeof pages)[number] = pages[0];

  override onResourceLoaded(): void {
    // The rows get these functions without their object, so they are arrow functions that keep
    // `this`.
    this.reuseListMeituanShop.setCells<number, vMeituanShop>('vMeituanShop', (row, shopId) => row.fillData(shopId, this.enterMeituanShop));
    for (const list of [this.reuseListMeituanMenu, this.reuseListMeituanSummit])
      list.setCells<number, vMeituanMenu>('vMeituanMenu', (row, menuId) => row.fillData(menuId, this.getMeituanMenuAmount, this.operateMeituanMenu));
    this.tabsKind.fOnChosen = (type) => this.showMeituanShopList(type);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuc });
    super.onResourceLoaded();
  }

  override doShow(): void {
    this.showPage('nodePageMeituanMain');
    this.tabsKind.choose(0, true);
    this.showMeituanShopList(0);
  }
  /**
   * For the later pages curSelectedShopId must already be set, as the title is looked up with it.
   */
  private showPage(shown: (typeof pages)[number]): void {
    this.page = shown;
    for (const page of pages) this[page].active = page === shown;
    this.labelTitle.string = shown === 'nodePageMeituanMain' ? TITLE : cfg.get_meituan_shop_db(this.curSelectedShopId)!.name;
  }
  /** Goes back one page, and from the first one to the phone. */
  override onTouchButtonBack(): void {
    // On the first page the index is -1, which gives undefined.
    const above = pages[pages.indexOf(this.page) - 1];
    if (!above) super.onTouchButtonBack();
    else this.showPage(above);
  }

  // ——— shops

  private showMeituanShopList(type: number): void {
    // Also reports the video as offered, so it should be asked only for a shop that would really
    // be listed.
    const isOpen = (video: string): boolean => {
      const open = game.mgrAd.preCheckCanTriggerAdEvent(video);
      if (open) game.mgrSdk.statisVideoPointEvent(video, 1);
      return open;
    };
    // The type is compared first, so videos of the other tab are neither checked nor reported.
    const shops = Object.values(cfg.get_meituan_shop_db_map()).filter((shop) => shop.type === type && (!shop.adEventId || isOpen(shop.adEventId)));
    this.reuseListMeituanShop.setDatas(shops.map(({ id }) => id)).jumpToHead();
  }

  private readonly enterMeituanShop = (shopId: number): void => {
    const shop = cfg.get_meituan_shop_db(shopId)!;
    // A row of this type must name a video, since adEventId is used unchecked. The player stays on
    // the list.
    if (shop.type === 1) {
      game.mgrAd.triggerAdEvent(shop.adEventId!, { bFirstAd: true }, true);
      return;
    }
    // Has to come before the next three steps, which all read it.
    this.curSelectedShopId = shopId;
    this.showPage('nodePageMeituanShop');
    this.reuseListMeituanMenu.setDatas(this.menu).jumpToHead();
    this.calcOrderPrice();
  };
  private get menu(): number[] {
    return Object.values(cfg.get_meituan_shop_menu_db_map()).flatMap(({ id, shopId }) => (shopId === this.curSelectedShopId ? id : []));
  }

  // ——— the order

  readonly getMeituanMenuAmount = (menuId: number): number => this.selectedMenus.get(menuId) ?? 0;
  private readonly operateMeituanMenu = (menuId: number, op: string): void => {
    // With 10 portions another "add" stays at 10, and "less" at 0 stays at 0. The dish keeps its
    // entry even then.
    this.selectedMenus.set(menuId, clamp(this.getMeituanMenuAmount(menuId) + (op === 'add' ? 1 : -1), 0, MOST));
    // Both pages show the amounts, so a change on the bill is also right on the menu after going
    // back. The rows themselves stay, and a dish at 0 can be raised again on the bill.
    for (const list of [this.reuseListMeituanMenu, this.reuseListMeituanSummit] as ReuseList[]) list.refreshActiveCells();
    this.calcOrderPrice();
  };
  /** Returns the dishes of the open shop that the player has touched, even if none of them is left in the order. */
  private get touched(): number[] {
    // The comparison is needed because sort() without one orders numbers as text.
    return this.menu.filter((id) => this.selectedMenus.has(id)).sort((a, b) => a - b);
  }
  private get order(): Order {
    // Two portions of dish 5 and none of dish 7 give [5, 5].
    return this.touched.flatMap((id) => Array<number>(this.selectedMenus.get(id)!).fill(id));
  }

  private calcOrderPrice(): void {
    const { order } = this;
    const { mgrShader, mgrTakeaway } = game;
    const button = this.buttonMeituanSummit1.node.getComponent(Sprite)!;
    // The grey is only a look. A tap still arrives, and settlementMeituanOrder answers it with a
    // tip.
    if (order.length > 0) mgrShader.setNormal(button);
    else mgrShader.setGray(button);
    this.totalPrice = mgrTakeaway.foodPrice(order);
    this.labelTotal1.string = yuan(this.totalPrice);
    const menuPrice = mgrTakeaway.menuPrice(order);
    // Compares the results rather than asking for a privilege, so any reduction within foodPrice
    // is shown. A dish of 10 at 0.6 reads "10 块，折后 6 块".
    const bReduced = this.totalPrice < menuPrice;
    this.labelTotalName.string = bReduced ? '折后' : '合计';
    this.labelFoodPrice.string = bReduced ? `${yuan(menuPrice)}，折后 ${yuan(this.totalPrice)}` : yuan(menuPrice);
    // A waived fee still shows the usual 10, marked as free this time.
    this.labelDiliveryPrice.string = mgrTakeaway.fee ? yuan(mgrTakeaway.fee) : `${yuan(FEE)}，这回免`;
    this.labelTotal2.string = yuan(mgrTakeaway.total(order));
  }

  onTouchButtonMeituanSummit1(): void {
    this.settlementMeituanOrder();
  }
  settlementMeituanOrder(): void {
    // Relies on calcOrderPrice having run since the last change.
    if (this.totalPrice === 0) {
      game.mgrTip.showMsgTip('还没有点单!');
      return;
    }
    this.showPage('nodePageMeituanSummit');
    this.updateMeituanVipsState();
    this.reuseListMeituanSummit.setDatas(this.touched).jumpToHead();
  }
  onTouchButtonMeituanSummit2(): void {
    // A second tap while the app closes would otherwise pay for the same order again.
    if (this.context.dialogRef.bClosing) return;
    const { order } = this;
    const price = game.mgrTakeaway.total(order);
    // The purse can be below 0 from an earlier debt. Counted as 0, the text names just what this
    // order adds to it.
    const gold = Math.max(0, game.mgrBag.gold);
    const says = `口袋里不够，差的${formatNumToStr(price - gold)}块先欠着。`;
    const also: Loss | undefined = price > gold ? { title: '钱不够', says, keep: ['先不点'], lose: '先欠着' } : undefined;
    // An order that is bound to be refused skips the question, and buy() gives the reason.
    // Otherwise, with 25 元 for a bill of 30, takeTime is told a price of 25 and the text names the
    // missing 5. buy() then charges the full 30, which leaves -5.
    if (game.mgrTakeaway.whyNotBuy(order)) this.summitMeituanOrder();
    else takeTime({ minutes: 0, price: Math.min(price, gold), meal: 'alone', also }, () => this.summitMeituanOrder());
  }
  summitMeituanOrder(): void {
    const refused = game.mgrTakeaway.buy(this.order);
    if (refused) game.mgrTip.showMsgTip(refused);
    else this.context.dialogRef.closeDialog();
  }

  // ——— privileges

  private updateMeituanVipsState(): void {
    const { mgrAd, mgrGame, mgrSdk } = game;
    const offers = [
      [this.nodeMeituanVip, FOOD_VIP, mgrGame.getMeituanVipLeftTime()],
      [this.nodePaotuiVip, FEE_VIP, mgrGame.getPaotuiVipLeftTime()],
    ] as const;
    for (const [node, video, left] of offers) {
      // An offer is hidden while its privilege lasts, and also if its video can't be played now.
      node.active = mgrAd.preCheckCanTriggerAdEvent(video) && left === 0;
      if (node.active) mgrSdk.statisVideoPointEvent(video, 1);
    }
    // Hides the frame too once neither offer is left.
    this.layoutVips.active = offers.some(([node]) => node.active);
  }
  onTouchButtonMeituanVip(): void {
    game.mgrAd.triggerAdEvent(FOOD_VIP, {}, true);
  }
  onTouchButtonPaotuiVip(): void {
    game.mgrAd.triggerAdEvent(FEE_VIP, {}, true);
  }
  /**
   * Hears of every video that was seen, also those for first aid, so others than the two
   * privileges are passed over.
   */
  private onMsgAdvSuc({ adEventId }: VideoSeen): void {
    if (adEventId === FOOD_VIP) game.mgrGame.unlockMeituanVip();
    else if (adEventId === FEE_VIP) game.mgrGame.unlockPaotuiVip();
    else return;
    // The privilege is unlocked by now, so its offer disappears and the bill is worked out at the
    // new price.
    this.updateMeituanVipsState();
    this.calcOrderPrice();
  }
}
