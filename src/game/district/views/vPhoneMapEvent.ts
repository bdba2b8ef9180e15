/*
 * Switches one phone page between the list of events and a single opened event, with bHandleIng
 * telling which is up. Rows and the detail item call back here; an answer is passed to
 * game.mgrMapEvent, and the page is then filled again from the same info. Videos are started here
 * too, but their outcome arrives later as a message, which leads to makeUp or supply.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Timer } from '@/zvframework/Timer';
import { MAP_EVENT_OPERATE, type MapEventInfo } from '../events/record';
import { MAP_EVENT_OPTION } from '../rows';
import type prefab from './vPhoneMapEvent.prefab';
import { SUPPLY, vPhoneMapEventHandle } from './vPhoneMapEventHandle';
import { OVER_TIME, vPhoneMapEventNeedHandle } from './vPhoneMapEventNeedHandle';

/** The phone app 新区助手: a list of all events, and the details of the event that the player has opened. */
export class vPhoneMapEvent extends phoneAppView<typeof prefab>() {
  bHandleIng = false;
  /**
   * Rows are kept and reused; the one at index i shows the event at index i.
   */
  private readonly needHandleItems: vPhoneMapEventNeedHandle[] = [];
  private handleItem: vPhoneMapEventHandle | null = null;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId, userData }: VideoSeen<{ info?: MapEventInfo }>) => {
        if (adEventId === OVER_TIME) this.makeUp(userData?.info?.eventId);
        if (adEventId === SUPPLY) this.supply();
      },
    });
    super.onResourceLoaded();
  }
  override doShow(): void {
    game.mgrMapEvent.hideAllRedPoint();
    // The list has to come first: it sets bHandleIng to false, and fillHandle does nothing while
    // that is true.
    this.fillNeedHandles();
    const context = this.context.dialogRef.context as { mapEventInfo?: MapEventInfo };
    const { mapEventInfo } = context;
    // The event is opened only once. Later the app shows the whole list.
    delete context.mapEventInfo;
    if (mapEventInfo) this.fillHandle(mapEventInfo);
  }

  private fillNeedHandles(): void {
    const infos = game.mgrMapEvent.getNeedHandleEventArr();
    for (const [i, info] of infos.entries()) {
      const item = (this.needHandleItems[i] ??= this.createItem());
      item.active = true;
      item.fillData(info);
    }
    // Rows left over from a longer list are hidden: with 3 rows and 1 event, the last 2 go.
    for (const item of this.needHandleItems.slice(infos.length)) item.active = false;
    // The item may still be loading, so hiding its description waits for that.
    this.handleItem?.waitLoadingFinished(() => this.handleItem?.hideDescription());
    this.showPage(false);
    // This must follow showPage, which hides the notice each time.
    this.nodeNoEvent.active = infos.length === 0;
  }
  private createItem(): vPhoneMapEventNeedHandle {
    const item = new vPhoneMapEventNeedHandle({
      fOnToHandle: (info: MapEventInfo) => this.fillHandle(info),
      // The 1 is for accepting the consequences; makeUp passes 2 after a video. The list is
      // rebuilt if the call succeeds.
      fOnOverTimeSure: (info: MapEventInfo) => game.mgrMapEvent.tryDoHandleEventOverTime(info, 1) && this.fillNeedHandles(),
      fOnOverTimeAd: (info: MapEventInfo) => game.mgrAd.triggerAdEvent(OVER_TIME, { info }, true),
    });
    this.scrollViewNeedHandle.content.addChild(item);
    return item;
  }
  private showPage(bPage: boolean): void {
    this.bHandleIng = bPage;
    this.scrollViewHandle.node.active = bPage;
    this.scrollViewNeedHandle.node.active = !bPage;
    this.nodeNoEvent.active = false;
  }
  private fillHandle(info: MapEventInfo): void {
    if (this.bHandleIng) return;
    this.showPage(true);
    if (!this.handleItem) {
      this.handleItem = new vPhoneMapEventHandle({
        fOnOption: (page: vPhoneMapEventHandle, option: 1 | 2) => this.choose(page, option),
        fOnSupply: () => game.mgrAd.triggerAdEvent(SUPPLY, undefined, true),
        fOnResultSure: () => this.fillNeedHandles(),
      });
      this.scrollViewHandle.content.addChild(this.handleItem);
    }
    this.handleItem.fillData(info);
    // The scroll area is shared by all events and could still be at the end of the previous one.
    this.scrollViewHandle.scrollToTop();
    this.readOn(info);
  }
  /** Scrolls to the result after a short pause, so that the player sees the picture change first. */
  private readOn({ operate }: MapEventInfo): void {
    // An event without an answer has no result to scroll to. The flag is read again when the timer
    // fires, because the player may have gone back to the list by then.
    if (operate > MAP_EVENT_OPERATE.none) Timer.callLater(0.8, () => this.bHandleIng && this.scrollViewHandle.scrollToBottom(0.4), this);
  }

  private choose(page: vPhoneMapEventHandle, option: 1 | 2): void {
    const { info } = page;
    // An answer that leads to a fight is not settled here; any other is handled at once, and the
    // page is redrawn if that succeeds.
    if (cfg.get_build_map_environ_db(info.eventId)![`option${option}Effect`] === MAP_EVENT_OPTION.fight) this.goThere(info, option);
    else if (game.mgrMapEvent.tryDoHandleEvent(info, option)) {
      page.fillData(info);
      this.readOn(info);
    }
  }
  /** Closes the phone and leads the player to the fight, because only there can they step in. */
  private goThere(info: MapEventInfo, option: 1 | 2): void {
    const { mgrMapEvent, mgrGame } = game;
    const spot = mgrGame.getPathPointData(mgrMapEvent.config.fightEventPoints[0]!);
    // Both checks come before anything changes, so on failure the phone stays open and no fighters
    // are called.
    if (!spot || !mgrMapEvent.checkHandleEvent(info, option)) return;
    mgrMapEvent.callFighters();
    this.context.dialogRef.closeDialog();
    MsgHandler.sendMsg('MSG_MOVE_TO_POS', spot);
  }
  private makeUp(eventId: number | undefined): void {
    // The event is looked up again by id, so one that is gone when the video ends is ignored.
    const info = game.mgrMapEvent.eventInfos.find((one) => one.eventId === eventId);
    if (!info || !game.mgrMapEvent.tryDoHandleEventOverTime(info, 2)) return;
    game.mgrTip.showMsgTip('已消除影响');
    this.fillNeedHandles();
  }
  /** Gives the missing items after the video, and hands them in at once as the first answer. */
  private supply(): void {
    const page = this.handleItem;
    // The items needed are read from the opened event, so without an open detail page nothing is
    // given.
    if (!this.bHandleIng || !page) return;
    for (const [itemId, count] of cfg.get_build_map_environ_db(page.info.eventId)!.itemNeed)
      game.mgrBag.addItemAmount(itemId, count, ITEM_REASON_DB_ID.districtEvent);
    // The items must be in the bag before this, as the answer hands them in.
    this.choose(page, 1);
  }

  /**
   * From an opened event, back leads to the list; from the list, it does what the base class does.
   */
  override onTouchButtonBack(): void {
    if (this.bHandleIng) this.fillNeedHandles();
    else super.onTouchButtonBack();
  }
}
