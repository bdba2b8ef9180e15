import { cfg } from '@/cfg';
import { ASSET, type SpriteFrame } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { AdUserData } from '@/zvsdk/adUserData';
import type { NativeData } from './mgrNativeAdSdk';

/** Where the game draws an ad: `nativeType` of its event. */
export enum NATIVE_AD_TYPE {
  banner = 1,
  insert = 2,
  embed = 3,
}

type Fill = (data: NativeData | undefined) => void;
interface Registration {
  fun?: Fill;
  node?: Node;
  /** Data of the request that brought the latest ad. */
  userData?: AdUserData;
}

/** Seconds after which the ad of a destroyed view counts as closed. */
const AFTERWARDS = 0.3;

const row = (adEventId: string) => cfg.get_ad_event_db(adEventId);

/** Ads that the game draws itself. Puts them into views, and tells the host when the player taps or closes them. */
export class mgrAdNative extends Manager {
  static override readonly RECORD_KEY = 'mgrAdNative';
  private static nativeBannerRefreshFun = new Map<string, Registration>();
  /** Events whose ad the player has closed. */
  private static manualCloseAdEventIdCache = new Set<string>();

  static override onLoad(): void {
    super.onLoad();
    mgrAdNative.nativeBannerRefreshFun = new Map();
    mgrAdNative.manualCloseAdEventIdCache = new Set();
    MsgHandler.registerListeners(mgrAdNative, { MSG_NATIVE_AD_SDK_NATIVE_DATA_REFRESH: mgrAdNative.onData });
  }

  static getNativeDataByAdEventId(adEventId: string): NativeData | undefined {
    const event = row(adEventId);
    return event && game.mgrNativeAdSdk.getNativeDataByNativeType(event.advId);
  }

  private static registration(adEventId: string): Registration {
    const known = mgrAdNative.nativeBannerRefreshFun.get(adEventId) ?? {};
    mgrAdNative.nativeBannerRefreshFun.set(adEventId, known);
    return known;
  }

  private static onData({ userData }: { userData: AdUserData }): void {
    const { adEventId } = userData;
    const event = row(adEventId);
    if (!event) return;
    mgrAdNative.registration(adEventId).userData = userData;
    const data = mgrAdNative.getNativeDataByAdEventId(adEventId);
    mgrAdNative.refreshSlot(event.advId);
    if (!data?.url || data.spriteFrame !== undefined) return;
    // `null` means that the picture is on its way, so that it is fetched once.
    data.spriteFrame = null;
    game.mgrDirector.loadRes(data.url, ASSET.spriteFrame, (error, frame) => {
      if (error) console.warn('mgrAdNative: no picture', error.message);
      else data.spriteFrame = frame as SpriteFrame;
      if (event.nativeType === NATIVE_AD_TYPE.insert) {
        game.mgrDirector.openDialog('vNativeDialog', { adEventId, userData, globalDialogzIndex: Const.GLOBAL_ORDER_NATIVE_AD });
      }
      mgrAdNative.refreshSlot(event.advId);
    });
  }
  private static refreshSlot(advId: string): void {
    MsgHandler.sendMsg('MSG_NATIVE_DATA_REFRESH', { advId });
    for (const [adEventId, { fun }] of mgrAdNative.nativeBannerRefreshFun) {
      if (fun && row(adEventId)?.advId === advId) mgrAdNative.refreshNativeBanner(adEventId);
    }
  }

  /** Puts an ad into a view: `fun` fills the view with each new ad, and a tap on `node` follows the ad. */
  static registerNativeBannerRefreshFun(adEventId: string, fun: Fill, node: Node): void {
    const event = row(adEventId);
    if (!event || !node.isValid) return;
    Object.assign(mgrAdNative.registration(adEventId), { fun, node });
    registerTouchHandler(node, () => mgrAdNative.clickNative(adEventId));
    node.on('destroyed', () => {
      Timer.callLater(AFTERWARDS, () => mgrAdNative.onNativeAdViewClenup(adEventId, true, mgrAdNative.manualCloseAdEventIdCache.delete(adEventId)));
    });
    game.mgrAd.triggerAdEvent(adEventId);
    MsgHandler.sendMsg('MSG_NATIVE_AD_SDK_NATIVE_DATA_REFRESH', { advId: event.advId, userData: { adEventId } });
  }
  static refreshNativeBanner(adEventId: string): void {
    const known = mgrAdNative.nativeBannerRefreshFun.get(adEventId);
    if (!known?.fun) {
      console.warn('mgrAdNative: nobody shows', adEventId);
      return;
    }
    if (!known.node?.isValid) return;
    try {
      known.fun(mgrAdNative.getNativeDataByAdEventId(adEventId));
    } catch (error) {
      console.error('an ad could not be shown', error);
    }
  }

  static clickNative(adEventId: string): void {
    const event = row(adEventId);
    const userData = mgrAdNative.nativeBannerRefreshFun.get(adEventId)?.userData;
    if (event && userData && mgrAdNative.getNativeDataByAdEventId(adEventId)) {
      game.mgrNativeAdSdk.onClickNativeAd(event.advId, userData, event.adTag);
    }
  }
  static markManualCloseNative(adEventId: string): void {
    mgrAdNative.manualCloseAdEventIdCache.add(adEventId);
  }
  static onNativeAdViewClenup(adEventId: string, bDropData = false, bByPlayer = false): void {
    const event = row(adEventId);
    if (!event || !mgrAdNative.getNativeDataByAdEventId(adEventId)) return;
    if (bDropData) game.mgrNativeAdSdk.cleanNativeDataByNativeType(event.advId);
    const userData = mgrAdNative.nativeBannerRefreshFun.get(adEventId)?.userData ?? { adEventId };
    game.mgrNativeAdSdk.onCloseNativeAd(event.advId, userData, adEventId, bByPlayer);
  }
  /** Asks the host for a new ad if the event's ad is a banner or has a fixed place in a view. */
  static __invokeRefreshData({ adEventId }: { adEventId: string }): void {
    const type = row(adEventId)?.nativeType;
    if (type === NATIVE_AD_TYPE.embed || type === NATIVE_AD_TYPE.banner) game.mgrAd.triggerAdEvent(adEventId, {}, true);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrAdNative: typeof mgrAdNative;
  }
}
