/*
 * Shows a native ad in two steps: `show` asks the shared item for data, and `draw` of the subclass
 * brings them onto the screen. The game variant hands the data over and counts the ad as shown at
 * once, while the SDK variant waits for the checker's onShow. Both then pass through `came`,
 * `fail` or `close`, which do nothing unless isShowing is set, so late answers after a close have
 * no effect on the showCycle.
 */
import { ZVSdkManager } from '../../ZVSdkManager';
import { ADV_NATIVE_RESULT_MSG_SUCCESS, ADV_RESULT_CODE_SUCCESS, type AdvData, type AdvError } from '../advConsts';
import { type AdStyle, ZVAdvLoadCycle, type ZVAdvNativeData, ZVAdvShowCycle } from './adCycles';
import type { ZVNativeItem } from './ZVNativeItem';

/**
 * The value for embedded ads is 'embed', while typeExp has 'embedded' under the key embed. Don't
 * compare the two kinds of type directly.
 */
export const ZVAdvNativeAdType = { banner: 'banner', inter: 'inter', embedded: 'embed' } as const;
export type NativeAdType = (typeof ZVAdvNativeAdType)[keyof typeof ZVAdvNativeAdType];
/** Where the SDK draws an ad; null: it doesn't draw this banner. */
export interface NativeStyles {
  banner(data: AdvData): AdStyle | null;
  embedded(data: AdvData): AdStyle;
}

/** A native ad as a channel module sees it. The platform delivers data, and the game or the SDK draws them. */
export abstract class ZVAdvNativeAd {
  /**
   * True from the call of show on, so also while the data are still loading.
   */
  isShowing = false;
  nativeData: ZVAdvNativeData | null = null;

  constructor(
    readonly arg: string,
    readonly type: NativeAdType,
    protected item: ZVNativeItem | null,
    private readonly onDestroy: () => void,
    readonly loadCycle: ZVAdvLoadCycle<ZVAdvNativeData> = new ZVAdvLoadCycle(),
    readonly showCycle: ZVAdvShowCycle = new ZVAdvShowCycle(),
  ) {}
  protected abstract draw(data: AdvData): void;
  refreshData(_nativeData: ZVAdvNativeData): void {}

  show(data: AdvData): void {
    // A second show is dropped without any callback.
    if (this.isShowing || !this.item) return;
    this.isShowing = true;
    const cycle = new ZVAdvLoadCycle<ZVAdvNativeData>();
    cycle.onLoad = (nativeData) => {
      this.nativeData = nativeData;
      this.loadCycle.onLoad(nativeData);
      // The ad may have been closed during the load. The loadCycle still hears of the data, but
      // nothing is drawn.
      if (this.isShowing) this.draw(data);
    };
    cycle.onLoadFail = (error) => {
      this.loadCycle.onLoadFail(error);
      this.fail(error);
    };
    this.item.load(cycle);
  }
  click(): void {
    if (!this.isShowing) return;
    this.item?.click();
    this.showCycle.onClick();
  }
  close(isUserClick = false): void {
    if (!this.isShowing) return;
    this.isShowing = false;
    this.item?.close(this);
    this.showCycle.onClose(isUserClick);
    // Cleared last, so that listeners of onClose can still read the data.
    this.nativeData = null;
  }
  destroy(): void {
    this.isShowing = false;
    this.nativeData = null;
    // Runs once at most, because the item is null afterwards. The showCycle isn't told of a
    // destroy.
    if (this.item) this.onDestroy();
    this.item = null;
  }

  protected came(isRefresh = false): void {
    if (!this.isShowing) return;
    // The item learns of this view only once it has been drawn, not when the data arrive.
    this.item?.show(this);
    if (isRefresh) this.showCycle.onRefresh();
    else this.showCycle.onShow();
  }
  protected fail(error: AdvError): void {
    if (!this.isShowing) return;
    this.isShowing = false;
    this.showCycle.onShowFail(error);
  }
}

/** Hands the data to the game, which draws them, and reports clicks and closes by commands. */
export class ZVAdvGameNativeAd extends ZVAdvNativeAd {
  protected draw(data: AdvData): void {
    const { advManager } = ZVSdkManager.getInstance();
    advManager.responseOpenNativeAdvResult(data, this.type, ADV_RESULT_CODE_SUCCESS, ADV_NATIVE_RESULT_MSG_SUCCESS, this.nativeData);
    this.came();
  }
}

/** Lets the SDK draw the ad in its own plain style. */
export class ZVAdvSDKNativeAd extends ZVAdvNativeAd {
  /**
   * The request of the last drawing, so that a refresh can use the same place.
   */
  private showData: AdvData = {};

  constructor(styles: NativeStyles, ...base: ConstructorParameters<typeof ZVAdvNativeAd>) {
    super(...base);
    this.styles = styles;
  }
  private readonly styles: NativeStyles;

  protected draw(data: AdvData): void {
    this.showSDKView(data);
  }
  override refreshData(nativeData: ZVAdvNativeData): void {
    if (!this.isShowing) return;
    this.nativeData = nativeData;
    this.showSDKView(this.showData, true);
  }

  private showSDKView(data: AdvData, isRefresh = false): void {
    // The old view goes first, on a refresh too.
    this.closeSDKAd();
    if (!this.nativeData) return;
    this.showData = data;
    const checker = ZVSdkManager.getInstance().moduleCheckerManager;
    const request = {
      nationData: this.nativeData,
      onShow: () => this.came(isRefresh),
      onError: (msg: string) => {
        // A failed refresh isn't reported, and the ad still counts as showing.
        if (!isRefresh) this.fail({ code: '0', msg });
      },
      onClick: () => this.click(),
      onClose: (byUser: boolean) => {
        // Only a close by the user ends the showing. The parent's close skips closeSDKAd, which
        // this class's own close would call.
        if (byUser) super.close(true);
      },
    };
    if (this.type === ZVAdvNativeAdType.inter) checker.showNationInter(request);
    else if (this.type === ZVAdvNativeAdType.embedded) checker.showNationEmbedded(request, this.styles.embedded(data));
    else {
      const style = this.styles.banner(data);
      // No style means that the tag isn't in the list for SDK banners, so a first show ends in
      // onShowFail.
      if (style) checker.showNationBanner(request, style);
      else request.onError('sdk自动刷新不包含此tag');
    }
  }
  private closeSDKAd(): void {
    const checker = ZVSdkManager.getInstance().moduleCheckerManager;
    if (this.type === ZVAdvNativeAdType.inter) checker.closeNationInter();
    else if (this.type === ZVAdvNativeAdType.embedded) checker.closeNationEmbedded();
    else checker.closeNationBanner();
  }

  override click(): void {
    super.click();
    // An interstitial closes itself on a click: listeners get onClick first, then onClose(false).
    if (this.type === ZVAdvNativeAdType.inter) this.close();
  }
  override close(isUserClick = false): void {
    // closeSDKAd names only the kind of ad, so without this check an ad that isn't showing could
    // close the view of another.
    if (!this.isShowing) return;
    this.closeSDKAd();
    super.close(isUserClick);
  }
}
