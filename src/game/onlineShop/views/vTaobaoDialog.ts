/*
 * Runs the screen of the shopping app, while the goods themselves stay with game.mgrStall. Loading
 * wires lists, tabs and buttons, fills them and then looks for an item that the player was sent to
 * buy. Cells get only indices, so the lists are filled again after a change of goods. The refresh
 * buttons are brought up to date in each frame, and a touch on one follows the state it shows. A
 * blind box is paid and drawn first, then opened on the screen, and its content is shown at the
 * end.
 */
import type { Label } from '@/engine/label';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { purseText } from '@/kit/purse';
import { spend } from '@/world/work/takeTime';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Timer } from '@/zvframework/Timer';
import { convertHour2String, formatTime } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { openBox } from '../openBox';
import { type Refresh, refreshes } from '../refreshes';
import type prefab from './vTaobaoDialog.prefab';
import type { vTaobaoLimitItem } from './vTaobaoLimitItem';
import type { Place, vTaobaoNormalItem } from './vTaobaoNormalItem';

/**
 * A page's number is one more than the index of its tab: the flash sale is page 3 and tab 2. The
 * pages in `refreshes` use the same numbers.
 */
const PAGE = { normal: 1, senior: 2, limit: 3, blind: 4 } as const;
const LOADING = 1;
/** Distance by which an arrow scrolls the goods. */
const STEP = 400;
/**
 * Must match the boxes in the layout, whose fields are looked up by number from 1 on.
 */
const BOXES = 10;

/** The shopping app: wholesale goods, flash sales and blind boxes. */
export class vTaobaoDialog extends dialog<typeof prefab>() {
  /**
   * One of the numbers in PAGE; 0 until buildUi selects the first page.
   */
  showPageIndex = 0;
  /**
   * True from the drawing of a box to the end of its animation; no other box can be bought
   * meanwhile.
   */
  bInOpenBlindBox = false;
  /**
   * The list that the arrows scroll. On the other two pages it keeps its last value, but the
   * arrows are hidden there.
   */
  curShowGoodsList!: ReuseList;
  /** Video offers counted for the statistics since the shop opened. */
  private readonly counted = new Set<Refresh>();

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.bTimeLapse = true;
    game.mgrStall.openTaobaoDialog();
    game.mgrStall.tryResetBlindBox();
    MsgHandler.registerListeners(this, {
      MSG_ITEM_AMOUNT_CHANGED: () => this.refreshMoney(),
      MSG_AD_EVENT_SUCCESSD: (answer) => this.onMsgAdvSuc(answer),
    });
    // The order matters: showSought needs the tab callbacks and current list from buildUi, and
    // lists already filled by showTaobaoPage, or it would have nothing to jump to.
    this.buildUi();
    this.refreshBlindBoxUi();
    this.showTaobaoPage();
    this.showSought();
    this.showLoading();
    // Whether a sale has begun changes as the game goes on, so the badge is checked again every
    // second.
    Timer.callLoop(1, () => this.refreshRedPoints(), this);
    this.refreshRedPoints();
  }
  buildUi(): void {
    const fill = (item: vTaobaoNormalItem, place: Place) => item.fillData(place);
    this.reuseListTaoNormal.setCells('vTaobaoNormalItem', fill);
    this.reuseListTaoSenior.setCells('vTaobaoNormalItem', fill);
    this.reuseListTaoLimit.setCells('vTaobaoLimitItem', (item: vTaobaoLimitItem, index: number) => item.fillData(index)).setTouchScrollEnabled(false);
    this.spriteMask.blocksTouch = true;
    this.nodeTaobaoLoading.blocksTouch = true;
    this.richTextBlind.string = '每<color=#b53321>10</color>个盲盒中，必定包含一个奢侈品';
    const open = [() => this.selectGoods(PAGE.normal), () => this.selectGoods(PAGE.senior), () => this.showLimit(), () => this.showBlind()];
    this.tabsPage.fOnChosen = (index) => open[index]!();
    for (const refresh of refreshes) {
      this.part<ScleableButton>(refresh.button).registerOnTouchCallback(() => this.onRefresh(refresh));
      show(this.part<Sprite>(refresh.mark), game.mgrAd.getAdIconSpr());
    }
    for (let n = 1; n <= BOXES; n++) {
      this.part<ScleableButton>(`buttonBlind${n}`).registerOnTouchCallback(() => this.doBuyBlindBox(n));
    }
    this.selectGoods(PAGE.normal);
  }
  /**
   * Reads a field whose name is put together at run time. The type is merely asserted: a wrong
   * name gives undefined without a compile error.
   */
  private part<T>(name: string): T {
    return Reflect.get(this, name) as T;
  }
  /**
   * The bar follows a fixed time, not real progress; the lists are already filled. Until it ends
   * the panel blocks touches.
   */
  private showLoading(): void {
    const { progressBarTaobaoLoading: bar } = this;
    tween(bar)
      .over(LOADING, (part) => {
        bar.progress = part;
      })
      .call(() => {
        this.nodeTaobaoLoading.active = false;
      })
      .start();
  }

  // ——— pages

  showTaobaoPage(): void {
    this.refreshMoney();
    const { mgrStall } = game;
    this.reuseListTaoNormal.setDatas(mgrStall.getNormalGoods().map((_, index) => ({ index, site: 1 })));
    this.reuseListTaoSenior.setDatas(mgrStall.getSeniorGoods().map((_, index) => ({ index, site: 2 })));
    this.reuseListTaoLimit.setDatas(mgrStall.getLimitGoodsInfo().map((_, index) => index));
  }
  /**
   * Each part is set on every change, so no page depends on the one before. The refresh button of
   * the blind boxes isn't listed, since it lies inside nodeBlind.
   */
  private showPage(index: number): void {
    this.showPageIndex = index;
    const bGoods = index === PAGE.normal || index === PAGE.senior;
    this.nodeGoods.active = index !== PAGE.blind;
    this.nodeBlind.active = index === PAGE.blind;
    this.reuseListTaoNormal.active = index === PAGE.normal;
    this.reuseListTaoSenior.active = index === PAGE.senior;
    this.reuseListTaoLimit.active = index === PAGE.limit;
    this.buttonTaobaoLeft.node.active = this.buttonTaobaoRight.node.active = bGoods;
    this.buttonTaobaoRefreshNormal.node.active = index === PAGE.normal;
    this.buttonTaobaoRefreshSenior.node.active = index === PAGE.senior;
  }
  /** Shows the item for which a step has sent the player: it may lie on the other page, or farther to the right. */
  private showSought(): void {
    const { mgrPlot, mgrStall } = game;
    const sought = mgrPlot.getSoughtFor(mgrPlot.ledTo);
    const pages = [mgrStall.getNormalGoods(), mgrStall.getSeniorGoods()];
    // For each page the index of the first sought item still in stock, or -1. With [-1, 6] the
    // second tab is chosen and its list jumps to index 6; if both pages have one, the normal page
    // wins.
    const places = pages.map((goods) => goods.findIndex(({ itemId, amount }) => amount > 0 && sought.includes(itemId)));
    const page = places.findIndex((place) => place >= 0);
    if (page < 0) return;
    // The jump relies on the tab's callback having run selectGoods, which makes curShowGoodsList
    // the list of this page.
    this.tabsPage.choose(page);
    this.curShowGoodsList.jumpToIndex(places[page]!);
  }
  selectGoods(page: 1 | 2): void {
    this.showPage(page);
    this.curShowGoodsList = page === PAGE.normal ? this.reuseListTaoNormal : this.reuseListTaoSenior;
  }
  private showLimit(): void {
    this.showPage(PAGE.limit);
    // Comes before the lists are filled, so that the cells are built from the refreshed sales.
    game.mgrStall.refreshLimitGoodsInfo();
    this.showTaobaoPage();
  }
  private showBlind(): void {
    this.showPage(PAGE.blind);
  }
  private refreshMoney(): void {
    this.labelMoney.string = purseText();
  }
  /** Shows the number of flash sales that have begun. */
  private refreshRedPoints(): void {
    // A sale that has begun but has no pieces left isn't counted.
    const open = game.mgrStall.getLimitGoodsInfo().filter((sale) => sale.amount > 0 && game.mgrStall.hasBegun(sale));
    game.mgrTip.setCountBadgeValue(this.tabsPage.tab(PAGE.limit - 1), open.length);
  }

  onTouchButtonTaobaoLeft(): void {
    this.curShowGoodsList.scrollOffset(-STEP, 0);
  }
  onTouchButtonTaobaoRight(): void {
    this.curShowGoodsList.scrollOffset(STEP, 0);
  }

  // ——— new goods

  override update(): void {
    if (!this.isResourceLoaded()) return;
    // Seconds are cut to whole minutes and then turned into hours: 59,430 seconds give 990
    // minutes, or 16.5.
    this.labelTaobaoNetTime.string = convertHour2String(Math.floor(game.mgrGameTimer.getTodayTime() / 60) / 60);
    for (const refresh of refreshes) this.refreshButton(refresh);
  }
  private refreshButton(refresh: Refresh): void {
    const left = refresh.left();
    // A video is offered only while the free change is still to come. The label counts down when
    // there is neither a free change nor a video.
    const bVideo = left > 0 && game.mgrAd.preCheckAdNoCd(refresh.video) && game.mgrStall.canLookAd();
    this.part<Sprite>(refresh.mark).node.active = bVideo && refresh.page === this.showPageIndex;
    this.part<Label>(refresh.label).string = left <= 0 || bVideo ? '换一批' : formatTime(left, '%H:%M:%S');
    // This runs in each frame, so the set keeps an offer from being counted twice. An offer on a
    // page that isn't shown waits until the page is opened.
    if (!bVideo || refresh.page !== this.showPageIndex || this.counted.has(refresh)) return;
    this.counted.add(refresh);
    game.mgrSdk.statisVideoPointEvent(refresh.video, 1);
  }
  private onRefresh(refresh: Refresh): void {
    // The mark decides, so a touch does what the button showed. With a video only the pause
    // between videos can refuse it, and the goods change later, in onMsgAdvSuc; without one the
    // waiting time must be over.
    const bVideo = this.part<Sprite>(refresh.mark).node.active;
    if (bVideo ? game.mgrStall.getAdCd() > 0 : refresh.left() > 0) game.mgrTip.showMsgTip('冷却中...');
    else if (bVideo) game.mgrAd.triggerAdEvent(refresh.video, {}, true);
    else this.change(refresh);
  }
  onMsgAdvSuc({ adEventId }: VideoSeen): void {
    const refresh = refreshes.find(({ video }) => video === adEventId);
    // Videos that belong to no refresh are ignored here.
    if (!refresh) return;
    game.mgrStall.lookedAd();
    this.change(refresh);
  }
  private change(refresh: Refresh): void {
    refresh.run();
    this.showTaobaoPage();
    this.refreshBlindBoxUi();
  }

  // ——— blind boxes

  refreshBlindBoxUi(): void {
    const cost = `${Math.ceil(game.mgrStall.getBlindBoxCost())}元`;
    for (let n = 1; n <= BOXES; n++) {
      // The manager counts boxes from 0, the field names from 1.
      const bOpen = game.mgrStall.isExtractedBlindBox(n - 1);
      this.part<Sprite>(`spriteBlindBoxClose${n}`).node.active = !bOpen;
      this.part<Sprite>(`spriteBlindBoxOpen${n}`).node.active = bOpen;
      this.part<Label>(`cost${n}`).string = bOpen ? '已开启' : cost;
      const face = this.part<ScleableButton>(`buttonBlind${n}`).node.getComponent(Sprite)!;
      if (bOpen) game.mgrShader.setGray(face);
      else game.mgrShader.setNormal(face);
    }
  }
  doBuyBlindBox(n: number): void {
    // An opened box, or a touch while another is opening, is turned away before spend is called;
    // the box itself is drawn in its callback.
    if (!this.bInOpenBlindBox && !game.mgrStall.isExtractedBlindBox(n - 1)) spend(game.mgrStall.getBlindBoxCost(), () => this.unpack(n));
  }
  private unpack(n: number): void {
    const itemId = game.mgrStall.buyBlindBox(n - 1);
    if (itemId === undefined) return;
    this.bInOpenBlindBox = true;
    this.spriteMask.active = true;
    const from = this.part<Sprite>(`spriteBlindBoxClose${n}`).node;
    // The callback runs after flight and animation, for a luxury 0.3 + 40 / 30, or about 1.6
    // seconds. Until then the box is still drawn closed. The lock has to be released here, or no
    // further box could be bought.
    openBox({ itemId, from, flying: this.spriteBlindBox.node, stage: this.nodeSpine }, () => {
      this.spriteMask.active = false;
      this.bInOpenBlindBox = false;
      this.refreshBlindBoxUi();
      game.mgrStall.showUnpacked();
    });
  }
  onTouchButtonBlindRatio(): void {
    // A pool counts by its number of items times their weight. Twenty items of weight 5, ten of 8
    // and four of 5 make 100, 80 and 20, shown as 50%, 40% and 10%.
    const pools = game.mgrStall.getBlindBoxPools().map(({ itemIds, weight }) => itemIds.length * weight);
    const all = pools.reduce((sum, one) => sum + one, 0);
    // Rounded to a tenth of a per cent. With empty pools the sum is 0, and the test gives 0% in
    // place of NaN.
    const [simple, good, luxury] = pools.map((one) => `${all ? Math.round((1000 * one) / all) / 10 : 0}%`);
    game.mgrTip.alertPrompt('概率公示', `下一个盒子里是\n日常好物 ${simple}，上等货 ${good}，奢侈品 ${luxury}\n一套十个：五件、四件、一件`, '知道了');
  }

  /** A paid thing that wasn't shown yet goes into the bag. */
  override onForcedClose(): void {
    // A forced close can come before the animation's callback has called showUnpacked.
    game.mgrStall.handOverUnpacked();
  }
}
