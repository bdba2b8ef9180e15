/*
 * Keeps the one game-drawn banner in step with whichever view is on top. Messages about dialogs
 * and scene changes maintain a stack of view names. After a push, or when the top entry goes, the
 * top view's row decides whether the banner is opened, closed or left alone. Opening ends in
 * `showBanner` and closing in `closeBanner`, which share the static fields for the current event
 * and its view. A close by the player is remembered by view and blocks the banner there for a
 * while. Interstitials are triggered only when a view opens, not when one closes and uncovers
 * another.
 */
import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { time } from '@/zvframework/tools/texts';
import type { vNativeBanner } from './views/vNativeBanner';

const { VIEW_BANNER_STATUS_NOTHING: NOTHING, VIEW_BANNER_STATUS_OPEN: OPEN, VIEW_BANNER_STATUS_CLOSE: CLOSE } = Const;

/** The banner and the full-screen ad that belong to a view. */
interface ViewAds {
  bannerStatus: number;
  bannerEventId?: string;
  sceneFlag: number;
  intEventId?: string | undefined;
}

/** Chooses the banner and the interstitial of the open screen by the rows of `ad_banner_int_ui_db`. There is at most one banner. */
export class mgrBannerInt extends Manager {
  static override readonly RECORD_KEY = 'banner_record';
  private static record = { lastRevertBannerTime: 0 };

  /**
   * Set and cleared together with `banner`; empty means that no banner is open.
   */
  static currShowingBannerEventId = '';
  private static banner: vNativeBanner | null = null;
  private static lastOpenBannerTime = 0;
  /** Names of the open scene and dialogs, the newest last. */
  private static bannerViewNameStack: string[] = [];
  /** When the player closed a banner, in real seconds, by view. */
  private static userClosedNativeBannerTimeViewNameDict: Record<string, number> = {};
  /**
   * Seconds that apply when the online parameter is missing or 0.
   */
  private static readonly USER_CLOSE_NATIVE_BANNER_VALID_TIME = 60;
  private static customBannerDisableViewNameDict: Record<string, boolean> = {};

  static override onLoad(): void {
    super.onLoad();
    // Must come before the reset, while the fields still name the old banner, so that its ad is
    // reported as closed.
    mgrBannerInt.closeBanner();
    Object.assign(mgrBannerInt, {
      lastOpenBannerTime: 0,
      bannerViewNameStack: [],
      userClosedNativeBannerTimeViewNameDict: {},
      customBannerDisableViewNameDict: {},
    });
    mgrBannerInt.loadRecord();
    MsgHandler.registerListeners(mgrBannerInt, {
      MSG_RECORD_UPDATE: mgrBannerInt.loadRecord,
      MSG_DIALOG_ONLOAD: mgrBannerInt.onDialog,
      MSG_DIALOG_CLOSE: mgrBannerInt.onDialogClose,
      MSG_WARP_SCENE_START: () => {
        // Dialogs of the old scene are forgotten here; if one of them reports its closing later,
        // `onDialogClose` finds no entry and leaves the banner alone.
        mgrBannerInt.bannerViewNameStack = [];
        mgrBannerInt.closeBanner();
      },
      MSG_WARP_SCENE_COMPLETED: ({ viewName = '' }) => mgrBannerInt.onDialog({ viewName }),
      MSG_USER_CLOSE_NATIVE_BANNER: ({ viewName }) => {
        // The time is noted before closing, so the next choice for this view already counts the
        // banner as unwanted.
        mgrBannerInt.userClosedNativeBannerTimeViewNameDict[viewName] = time();
        mgrBannerInt.closeBanner(true);
      },
      MSG_NATIVE_DATA_REFRESH: ({ advId }) => {
        // Compares slots and not events, because a new ad replaces the data of its whole slot.
        if (cfg.get_ad_event_db(mgrBannerInt.currShowingBannerEventId)?.advId === advId) mgrBannerInt.refreshBanner();
      },
    });
  }
  static override loadRecord(): void {
    // Names the class instead of `this`, since the method is also handed over as a bare listener.
    mgrBannerInt.record = mgrBannerInt.read({ lastRevertBannerTime: 0 });
  }

  // ——— choice of the banner

  static getAdInfoByViewName(viewName: string): ViewAds {
    // Without a view there is nothing to decide, so the current banner stays; a view without a
    // row, in contrast, closes it.
    if (!viewName) return { bannerStatus: NOTHING, sceneFlag: 0 };
    const row = cfg.get_ad_banner_int_ui_db(viewName);
    if (!row) return { bannerStatus: CLOSE, sceneFlag: 0 };
    const { bannerEventId, sceneFlag = 0 } = row;
    // A disabled view loses its banner but keeps its interstitial.
    if (mgrBannerInt.isCustomDisableBannerViewName(viewName)) return { bannerStatus: CLOSE, sceneFlag: 0, intEventId: row.intEventId || undefined };
    const { mgrAd } = game;
    const intEventId = row.intEventId && mgrAd.preCheckCanTriggerAdEvent(row.intEventId) ? row.intEventId : undefined;
    // Stands before the banner check, so a row with this flag leaves the banner alone even if it
    // also names a `bannerEventId`.
    if (row.bBannerDoNothing) return { bannerStatus: NOTHING, sceneFlag, intEventId };
    if (bannerEventId && !mgrBannerInt.isUserClosedNativeBanner(viewName) && mgrAd.preCheckCanTriggerAdEvent(bannerEventId)) {
      return { bannerStatus: OPEN, bannerEventId, sceneFlag, intEventId };
    }
    return { bannerStatus: CLOSE, sceneFlag, intEventId };
  }
  static isBannerView(viewName: string): boolean {
    // Looks only at the row and the cooldown; a close by the player or an entry in the disable
    // list does not change the answer.
    const bannerEventId = cfg.get_ad_banner_int_ui_db(viewName)?.bannerEventId;
    return Boolean(bannerEventId) && game.mgrAd.preCheckAdNoCd(bannerEventId!);
  }

  /** Called when a dialog opens, and again when a dialog wants its banner later. */
  private static onDialog({ viewName, bDisableInt }: { viewName: string; bDisableInt?: boolean }): void {
    const stack = mgrBannerInt.bannerViewNameStack;
    // A repeated call for the top view adds no second entry: with [a, b], b leaves the stack as it
    // is, while a makes it [a, b, a].
    if (stack.at(-1) !== viewName) stack.push(viewName);
    const { intEventId } = mgrBannerInt.bringUpToDate();
    if (intEventId && !bDisableInt) game.mgrAd.triggerAdEvent(intEventId, {}, true);
  }
  private static onDialogClose({ viewName }: { viewName: string }): void {
    const stack = mgrBannerInt.bannerViewNameStack;
    // Takes the newest entry, because the same name can be on the stack more than once.
    const place = stack.lastIndexOf(viewName);
    if (place < 0) return;
    stack.splice(place, 1);
    // After the removal this holds only if the top entry went. In [a, b, c], closing c gives place
    // 2 and length 2, so b is evaluated; closing b gives place 1 and length 2, and c keeps its
    // banner.
    if (place === stack.length) mgrBannerInt.bringUpToDate();
  }
  private static bringUpToDate(): ViewAds {
    const viewName = mgrBannerInt.bannerViewNameStack.at(-1) ?? '';
    const ads = mgrBannerInt.getAdInfoByViewName(viewName);
    // For NOTHING neither branch runs, as that status comes without a `bannerEventId`.
    if (ads.bannerStatus === CLOSE) mgrBannerInt.closeBanner();
    else if (ads.bannerEventId) mgrBannerInt.showBanner(ads.bannerEventId, viewName);
    return ads;
  }

  // ——— the banner

  static showBanner(bannerEventId: string, viewName: string): void {
    // Returns before the old banner is closed, so within the gap the current one stays, even if
    // the view asks for another event.
    if (time() - mgrBannerInt.lastOpenBannerTime < game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kbanner_open_gap)) return;
    // Has to precede the next line, because closing empties `currShowingBannerEventId`.
    mgrBannerInt.closeBanner();
    mgrBannerInt.currShowingBannerEventId = bannerEventId;
    const banner = game.mgrDirector.createView('vNativeBanner') as vNativeBanner;
    mgrBannerInt.banner = banner;
    game.mgrDirector.getUIRoot().addChild(banner, Const.GLOBAL_ORDER_NATIVE_BANNER);
    banner.show(bannerEventId, viewName);
    mgrBannerInt.lastOpenBannerTime = time();
  }
  static closeBanner(bByPlayer = false): void {
    // The fields are copied and emptied before anything else is called, so a nested call finds no
    // banner and the host is not told twice.
    const { currShowingBannerEventId, banner } = mgrBannerInt;
    mgrBannerInt.currShowingBannerEventId = '';
    mgrBannerInt.banner = null;
    if (currShowingBannerEventId) {
      game.mgrAd.closeAdvByType('banner');
      // `true` drops the slot's ad, so that the next banner does not begin with one already
      // reported as closed.
      game.mgrAdNative.onNativeAdViewClenup(currShowingBannerEventId, true, bByPlayer);
    }
    if (banner?.isValid) banner.destroy();
  }
  static closeBannerOnce(bByPlayer = false): void {
    mgrBannerInt.closeBanner(bByPlayer);
  }
  private static refreshBanner(): void {
    // An error while drawing ends here and does not reach the sender of the refresh message.
    try {
      mgrBannerInt.banner?.refreshBanner();
    } catch (error) {
      console.error('a banner could not be filled', error);
    }
  }
  /** Moves the banner up if the view has a button at its lower edge. */
  static readaptViewBanner(viewName: string): void {
    mgrBannerInt.banner?.adaptBanner(viewName);
  }
  static isNativeBannerShowing(): boolean {
    return mgrBannerInt.banner?.bShown ?? false;
  }

  // ——— dialogs without a banner

  static isUserClosedNativeBanner(viewName: string): boolean {
    // With 60 seconds, a banner closed at 1000 is blocked at 1059 and allowed at 1060. `Math.abs`
    // also ends the block if the clock is set far back: at 900 the distance is 100.
    const closed = mgrBannerInt.userClosedNativeBannerTimeViewNameDict[viewName];
    const valid = game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kbanner_user_closed_valid_gap) || mgrBannerInt.USER_CLOSE_NATIVE_BANNER_VALID_TIME;
    return closed !== undefined && Math.abs(time() - closed) < valid;
  }
  static addCustomDisableBannerViewName(viewName: string): void {
    // Counts from the next choice on; a banner that is already open stays until then.
    mgrBannerInt.customBannerDisableViewNameDict[viewName] = true;
  }
  static removeCustomDisableBannerViewName(viewName: string): void {
    delete mgrBannerInt.customBannerDisableViewNameDict[viewName];
  }
  static isCustomDisableBannerViewName(viewName: string): boolean {
    return mgrBannerInt.customBannerDisableViewNameDict[viewName] ?? false;
  }

  static setLastRevertBannerTime(): void {
    mgrBannerInt.record.lastRevertBannerTime = time();
    game.mgrRecord.setData('banner_record', mgrBannerInt.record);
    game.mgrRecord._requestFlush('banner_record');
  }
  static getLastRevertBannerTime(): number {
    return mgrBannerInt.record.lastRevertBannerTime;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBannerInt: typeof mgrBannerInt;
  }
}
