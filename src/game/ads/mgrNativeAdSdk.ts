import type { SpriteFrame } from '@/engine/assets';
import { game } from '@/zvframework/game';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { type AdUserData, readUserData } from '@/zvsdk/adUserData';
import { ADV_ID } from './mgrAd';

/** An ad that the game draws itself. */
export interface NativeData {
  title?: string;
  desc?: string;
  /** Text of the ad's button. */
  targetTitle?: string;
  /** The advertiser. */
  adSource?: string;
  /** Address of the ad's picture. */
  url?: string;
  serialNumber: number;
  advId: string;
  spriteFrame?: SpriteFrame | null;
}

let NATIVE_DATA_SERIAL_NUMBER = 0;

/** Keeps the newest ad of each slot, and tells the host when the player taps or closes an ad. */
export class mgrNativeAdSdk extends Manager {
  private static datas = new Map<string, NativeData>();

  static override onLoad(): void {
    super.onLoad();
    mgrNativeAdSdk.datas = new Map();
    MsgHandler.registerListeners(mgrNativeAdSdk, {
      MSG_SDK_OPEN_NATIVE_ADV_RESULT: ({ code, advId, nativeData, userData }) => {
        if (code !== 0) mgrNativeAdSdk._onReceiveNativeData(advId, nativeData, readUserData(userData));
      },
    });
  }

  static getNativeDataByNativeType(advId: string): NativeData | undefined {
    return mgrNativeAdSdk.datas.get(advId);
  }
  /** Returns the text of a button that leads to the banner at the lower edge. */
  static getBannerTitle(): string {
    return mgrNativeAdSdk.getNativeDataByNativeType(ADV_ID.banner)?.targetTitle || '查看广告';
  }
  static cleanNativeDataByNativeType(advId: string): void {
    mgrNativeAdSdk.datas.delete(advId);
  }
  static _onReceiveNativeData(advId: string | undefined, nativeData: object | undefined, userData: AdUserData): void {
    if (!advId || !nativeData) return;
    mgrNativeAdSdk.datas.set(String(advId), { ...nativeData, serialNumber: ++NATIVE_DATA_SERIAL_NUMBER, advId: String(advId) });
    MsgHandler.sendMsg('MSG_NATIVE_AD_SDK_NATIVE_DATA_REFRESH', { advId: String(advId), userData });
  }

  static onClickNativeAd(advId: string, userData: object, tag?: string): void {
    game.mgrSdk.clickNativeAdv(advId, JSON.stringify(userData), tag);
  }
  static onCloseNativeAd(advId: string, userData: object, adEventId: string, bByPlayer: boolean): void {
    game.mgrSdk.closeNativeAdv(advId, JSON.stringify({ ...userData, adEventId, bByPlayer }));
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrNativeAdSdk: typeof mgrNativeAdSdk;
  }
}
