import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ASSET, type AssetKind } from '@/engine/assets';
import { ease } from '@/engine/easing';
import { Layout } from '@/engine/layout';
import { Node } from '@/engine/node';
import { PAGE_TURNING } from '@/engine/pageView';
import { eye } from '@/engine/text/legible';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import type { PhoneAppContext } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { OwnPortrait } from '@/world/role/OwnPortrait';
import { glass } from '@/world/stage/StageWeather';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import { PhoneLock } from '../PhoneLock';
import { E_PHONE_APP, phoneApp, phoneApps } from '../phoneApps';
import { phoneClock } from '../phoneClock';
import { vPhoneBtn } from './vPhoneBtn';
import type prefab from './vPhoneDialog.prefab';
import { type PhoneMessage, vPhoneMessageCard } from './vPhoneMessageCard';
import type { vPhoneWeChat } from './vPhoneWeChat';

/** Apps on a page of the new phone. With more of them the old phone shows smaller buttons. */
const APPS_PER_PAGE = 9;
/** Apps whose news are shown among the messages. */
const CIRCLES: readonly number[] = [E_PHONE_APP.worker, E_PHONE_APP.mapEvent];
const BELOW_DAY = 150;
const SLIDE = 0.3;
/** Area behind the apps of the old phone, through which the sky is seen. */
const GLASS = { x: 0, y: 0, width: 308, height: 534 } as const;
const BELOW = -700;

/** Flags of the context that install an app. */
const installs = [
  ['bLoadingTaobao', E_PHONE_APP.taobao],
  ['bLoadingFund', E_PHONE_APP.fund],
  ['bLoadingSG', E_PHONE_APP.security],
  ['bLoadingInvest', E_PHONE_APP.invest],
  ['bLoadingQianDu', E_PHONE_APP.qiandu],
  ['bLoadingMapEvent', E_PHONE_APP.mapEvent],
  ['bLoadingTiaole', E_PHONE_APP.tiaole],
] as const;
const MOST_MESSAGES = 3;
/** Scale of the messages on a small screen. */
const SMALL_SCREEN_SCALE = 1.25;

interface PhoneContext extends Partial<Record<(typeof installs)[number][0], boolean | number>> {
  /** View of the app that opens at once. */
  appViewName?: string;
  /** Open one of these two apps at once. */
  bShowDelivery?: boolean | number;
  bShowMapEventHandle?: boolean | number;
  /** The event in the new district that the app shows. */
  mapEventInfo?: unknown;
}
type AppView = ViewBase<PhoneAppContext> & { doShow?(): void };

/** The player's phone with its apps. */
export class vPhoneDialog extends dialog<typeof prefab, PhoneContext>() {
  btnIds: number[] = [];
  readonly btnViews = new Map<number, vPhoneBtn>();
  /** Views of the apps, made when first opened and kept until the phone is closed. */
  readonly phoneViews = new Map<number, AppView>();
  private bNew = false;
  /** Ids of the messages shown beside the phone. */
  private messages = '';
  private readonly lock = new PhoneLock(this, () => this.showHome(false));

  constructor(context: PhoneContext & DialogContext = {}) {
    super(Object.assign(context, { bImmediately: true }));
  }

  /** Loads the old phone's wallpaper first, because the texts can't be read without it. */
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    return [{ path: 'game/phone/wallpaperOld', assetType: ASSET.spriteFrame }];
  }

  /** Height of tips, above the first line of a chat. */
  override tipsAt = 254;

  override isClickShadowClose(): boolean {
    return true;
  }

  protected override readonly bOpensItself = true;
  override onOpenDialogCompleted(): void {
    tween(this.nodeAllNode).to(SLIDE, { y: 0 }, ease.backOut).start();
  }

  override onResourceLoaded(): void {
    this.nodeTouchMask.blocksTouch = true;
    glass(this.nodeSky, GLASS, true);
    // A touch on the phone itself doesn't close the phone.
    this.nodeAllNode.blocksTouch = true;
    // Touches between two messages don't close the phone either.
    this.nodeMessages.blocksTouch = true;
    this.nodeAllNode.y = BELOW;
    // On a small screen the messages are larger, because there is room beside the phone.
    if (eye.wants > 0) this.nodeMessages.scale = SMALL_SCREEN_SCALE;
    new OwnPortrait(this.spriteRole).show('smile');
    MsgHandler.registerListeners(this, { MSG_CLOSE_PHONE: () => this.closeDialog(), MSG_PHONE_THEME_CHANGED: this.refreshTheme });
    lend(this, () => this.lock);
    this.init();
    game.mgrGame.tryAddGridAdHotGame(this, AD_EVENT_DB_ID.kint_vPhoneDialog, {
      id: 'vPhoneDialog',
      type: 'table',
      x: 0.35,
      y: 0.5,
      copStr: 'gridAdRadio7',
      advId: '30002',
    });
    const refresh = () => {
      this.updateRedPoint();
      this.updateTime();
      this.refreshMessages();
      if (!this.nodePageHome.active) game.mgrPhone.look();
    };
    refresh();
    Timer.callLoop(1, refresh, this);
  }

  init(): void {
    this.bNew = game.mgrPhone.isUseNewPhone();
    for (const node of [this.spriteWallpaper.node, this.nodeNewShell, this.nodeNewMain]) node.active = this.bNew;
    for (const node of [this.nodeOldGround, this.nodeOldShell, this.nodeOldMain]) node.active = !this.bNew;
    this.btnIds = phoneApps.filter(({ isShown }) => isShown?.() ?? true).map(({ id }) => id);
    if (this.bNew) this.initNew(this.btnIds);
    else this.initOld(this.btnIds);
    game.mgrGuide.registerGuideNode('vPhoneDialog.buttonApp', this.btnViews.get(E_PHONE_APP.delivery)!);
    this.handleContext();
    this.refreshOldTimeActive();
  }
  private handleContext(): void {
    const { appViewName, bShowDelivery, bShowMapEventHandle } = this.context;
    const installed = installs.find(([flag]) => this.context[flag]);
    if (appViewName) this.doOpenView(phoneApps.find(({ id }) => cfg.get_phone_app_db(id)!.appViewName === appViewName)!.id);
    else if (bShowDelivery) {
      this.tryScrollToBtn(E_PHONE_APP.delivery);
      this.onBtnClick(E_PHONE_APP.delivery);
    } else if (installed) {
      this.tryScrollToBtn(installed[1]);
      this.btnViews.get(installed[1])?.showProgress();
    } else if (bShowMapEventHandle) this.doOpenView(E_PHONE_APP.mapEvent);
    else if (!game.mgrGuide.isGuiding()) this.beginDay();
  }
  /** Shows the day's fortune when the phone is first opened on a day; later a waiting talk begins. */
  private beginDay(): void {
    game.mgrFate.tryResetFate();
    if (!game.mgrFate.isFateOpened()) {
      game.mgrFate.openFate();
      this.lock.pageHomeInit();
      this.showHome(true);
      return;
    }
    const chatId = game.mgrPhone.getTipChatId();
    if (chatId) game.mgrStory.playChat(chatId);
  }
  private showHome(bLocked: boolean): void {
    this.nodePageHome.active = bLocked;
    this.nodePageMain.active = !bLocked;
    this.refreshOldTimeActive();
  }
  refreshOldTimeActive(): void {
    this.labelOldTime.node.active = !this.nodePageHome.active;
  }

  // ——— apps

  initNew(ids: readonly number[]): void {
    this.refreshBgTheme();
    this.setNewTitleShowMain(true);
    for (let first = 0; first < ids.length; first += APPS_PER_PAGE) {
      const page = new Node().setContentSize(308, 340);
      for (const [i, id] of ids.slice(first, first + APPS_PER_PAGE).entries()) {
        const button = page.addChild(this.createBtn(id));
        button.scale = 1.14;
        button.setPosition(((i % 3) - 1) * 96, (1 - Math.floor(i / 3)) * 110);
      }
      this.pageView.addPage(page);
      this.nodeNewIndicator.addChild(picture('2d/ui/kit/fill', { width: 10, height: 10 }));
    }
    this.nodeNewIndicator.active = ids.length > APPS_PER_PAGE;
    this.pageView.node.on(PAGE_TURNING, () => this.onPageTurning(), this);
    this.refreshIndicator();
  }
  initOld(ids: readonly number[]): void {
    const bLarge = ids.length <= APPS_PER_PAGE;
    this.nodeOldLayout.getComponent(Layout)!.columns = bLarge ? 3 : 4;
    for (const id of ids) {
      const button = this.createBtn(id);
      button.scale = bLarge ? 1.25 : 1;
      this.nodeOldLayout.addChild(button);
    }
    this.nodeOldLayout.y = BELOW_DAY - this.nodeOldLayout.height / 2;
  }
  createBtn(id: number): vPhoneBtn {
    const button = new vPhoneBtn({ id, fOnClick: (app: number) => this.onBtnClick(app) });
    button.setContentSize(72, 88);
    this.btnViews.set(id, button);
    return button;
  }
  tryScrollToBtn(id: number): void {
    if (this.bNew) this.pageView.scrollToPage(Math.floor(Math.max(0, this.btnIds.indexOf(id)) / APPS_PER_PAGE));
  }

  onBtnClick(id: number): void {
    if (id === E_PHONE_APP.delivery && game.mgrJob.needsTest(E_JOB_ID.delivery)) this.offerExam();
    else if (phoneApp(id).bDialog) {
      game.mgrDirector.openNamed(cfg.get_phone_app_db(id)!.appViewName);
      this.closeDialog(true);
    } else this.doOpenView(id);
  }
  /** Offers the delivery test to newcomers. */
  private offerExam(): void {
    if (!game.mgrJob.canUseJob(E_JOB_ID.delivery)) {
      game.mgrTip.showMsgTip('骑手台要熟人介绍。街上那个黄头盔，早晚会喊你!');
      return;
    }
    this.closeDialog(true);
    game.mgrJob.offerTest(E_JOB_ID.delivery);
  }

  doOpenView(id: number): void {
    let view = this.phoneViews.get(id);
    if (view) this.showView(view);
    else {
      this.showTouchMask();
      const context = { id, fOnViewOpen: (app: number) => this.onViewOpen(app), dialogRef: this };
      view = game.mgrDirector.createView(cfg.get_phone_app_db(id)!.appViewName, context) as AppView;
      this.phoneViews.set(id, view);
      this.nodeRoot.addChild(view);
    }
    const opened = view;
    opened.waitLoadingFinished(() => opened.doShow?.());
  }
  /** Called by an app that has loaded. */
  onViewOpen(id: number): void {
    this.hideTouchMask();
    this.showView(this.phoneViews.get(id)!);
  }
  private showView(view: AppView): void {
    view.active = true;
    catchSecondTap(this);
    view.scale = 0.94;
    tween(view).to(0.12, { scale: 1 }, ease.quadOut).start();
    // A message can be opened without unlocking the phone.
    this.nodePageHome.active = false;
    this.nodePageMain.active = false;
    this.refreshOldTimeActive();
    this.nodeMessages.active = false;
    this.setNewTitleShowMain(false);
  }
  /** Called by the back button of an app. */
  viewBackToMain(id: number): void {
    this.phoneViews.get(id)!.active = false;
    this.nodePageMain.active = true;
    this.nodeMessages.active = true;
    this.setNewTitleShowMain(true);
  }
  /** Stops touches on the page while an app loads; the phone can still be closed. */
  showTouchMask(): void {
    this.nodeTouchMask.active = true;
  }
  hideTouchMask(): void {
    this.nodeTouchMask.active = false;
  }

  // ——— clock and messages

  updateRedPoint(): void {
    for (const [id, button] of this.btnViews) game.mgrTip.setCountBadgeValue(button, phoneApp(id).count?.() ?? 0, 'vMark', 0, 0, 1.25);
  }
  updateTime(): void {
    const { week, time, temp, weather, line } = phoneClock();
    this.labelOldTime.string = line;
    for (const label of [this.labelNewDay, this.labelOldDay]) label.string = `第${game.mgrGameTimer.getCurDayIndex()}天`;
    this.labelOldDate.string = game.mgrGameTimer.getDataByDay(game.mgrGameTimer.getCurDayIndex());
    this.labelNewWeek.string = week;
    this.labelNewWeather.string = weather;
    this.labelNewTime.string = time;
    this.labelNewTemp.string = temp;
  }
  /** Sets the colour of the clock: white over the wallpaper, dark over an app's header. */
  setNewTitleShowMain(bMain: boolean): void {
    for (const label of [this.labelNewTime, this.labelNewTemp]) label.node.color = bMain ? color.white : color.ink;
  }
  /** Shows the newest unread messages beside the phone, then news of the apps in `CIRCLES`, and last today's best paid job. */
  private refreshMessages(): void {
    const { mgrPlot } = game;
    const unread = mgrPlot.getHaveChatNpcIds().filter((npcId) => mgrPlot.getNpcMessageAmount(npcId) > 0);
    unread.sort((a, b) => mgrPlot.getLastMessageTime(b) - mgrPlot.getLastMessageTime(a));
    const news = phoneApps.filter(({ id, isShown, count }) => CIRCLES.includes(id) && (isShown?.() ?? true) && count!() > 0);
    // The best paid job is left out while the lock page is shown, because that page names it, too.
    const best = this.nodePageHome.active ? '' : game.mgrOptions.tellBestPaid();
    const messages = [...unread.map((npcId) => mgrPlot.getLastHistoryChatId(npcId)!.chatId), ...news.map(({ id }) => `app${id}`), best].join();
    if (messages === this.messages) return;
    this.messages = messages;
    this.nodeMessages.removeAllChildren();
    const letters = unread.slice(0, MOST_MESSAGES).map((npcId): PhoneMessage => {
      const { icon, name } = cfg.get_plot_npc_db(npcId)!;
      const says = cfg.get_plot_chat_db(mgrPlot.getLastHistoryChatId(npcId)?.chatId ?? 0)?.content ?? '';
      return { icon, name, says, fOnClick: () => this.openTalk(npcId) };
    });
    const posts = news.map(({ id }): PhoneMessage => {
      const { appBtnIcon1: icon, appName: name } = cfg.get_phone_app_db(id)!;
      return { icon, name, says: '有新鲜事', fOnClick: () => this.doOpenView(id) };
    });
    const work: PhoneMessage = { icon: 'icon/hammer', name: '今天的活', says: best, fOnClick: () => this.onTouchButtonPageHomeEarn() };
    for (const message of [...[...letters, ...posts].slice(0, MOST_MESSAGES), ...(best ? [work] : [])])
      this.nodeMessages.addChild(new vPhoneMessageCard(message)).setContentSize(268, 84);
  }
  /** Opens a chat, where a new message can be answered at once. */
  openTalk(npcId: number): void {
    this.doOpenView(E_PHONE_APP.wechat);
    const messenger = this.phoneViews.get(E_PHONE_APP.wechat) as vPhoneWeChat;
    messenger.waitLoadingFinished(() => messenger.showChatContent(npcId));
  }
  private refreshTheme(): void {
    for (const button of this.btnViews.values()) button.refreshTheme();
    this.refreshBgTheme();
  }
  refreshBgTheme(): void {
    show(this.spriteWallpaper, game.mgrPhone.getCurTheme().background);
  }
  onPageTurning(): void {
    this.refreshIndicator();
  }
  refreshIndicator(): void {
    for (const [i, dot] of this.nodeNewIndicator.children.entries()) dot.opacity = i === this.pageView.currentPage ? 255 : 110;
  }

  onTouchButtonPageHomeEarn(): void {
    game.mgrDirector.closeAllViews();
    game.mgrPlot.leadToWork('bestPaidWork');
  }
  onTouchButtonNewCloseMain(): void {
    this.closeDialog();
  }
  onTouchButtonOldCloseMain(): void {
    this.closeDialog();
  }
}
