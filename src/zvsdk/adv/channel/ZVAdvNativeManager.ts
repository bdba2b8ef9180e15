/*
 * Shares one ZVNativeItem among all native ads of an ad unit and ticks the items every second,
 * loading anew where the settings and the item allow it. Each call of createNativeAd returns a new
 * view object, drawn by the game or by the SDK. For the SDK's views it also supplies the places,
 * from the request's layout or, for banners, from settings by tag.
 */
import { perRun } from '../../perRun';
import { ZVConfig } from '../../ZVConfig';
import { ZVTimer } from '../../ZVTimer';
import { ZVTools } from '../../ZVTools';
import type { AdvData } from '../advConsts';
import { type AdStyle, styleFrom } from './adCycles';
import { type NativeAdType, ZVAdvGameNativeAd, type ZVAdvNativeAd, ZVAdvSDKNativeAd } from './ZVAdvNativeAd';
import { type ChannelNativeAd, ZVNativeItem } from './ZVNativeItem';

/** Who draws the ad. */
export const ZVAdvNativeAdShowType = { game: 0, sdk: 1 } as const;

interface NativeOptions {
  arg: string;
  type: NativeAdType;
  /**
   * Only 0 gives the ad to the game. If it is left out, the SDK draws.
   */
  showType?: 0 | 1;
  loadCycle?: ZVAdvNativeAd['loadCycle'];
  showCycle?: ZVAdvNativeAd['showCycle'];
}
const isAutoRefresh = (): boolean => ZVConfig.getNumber('i_sdk_native_autoRefresh_mode') === 1;
const settings = {
  autoRefresh: isAutoRefresh,
  intervals: 'i_sdk_native_refresh_intervals',
  showCount: 'i_sdk_adv_native_valid_show_count',
  cd: 'i_sdk_adv_native_cd',
};

/** Manages native ads: one item for each ad unit, and an object for each view that shows it. */
export class ZVAdvNativeManager {
  static readonly getInstance = perRun(() => new ZVAdvNativeManager());
  private readonly nativeItemCache = new Map<string, ZVNativeItem>();
  /**
   * Null until the first banner without a layout needs it; later changes of the settings have no
   * effect on it.
   */
  private showBannerAutoRefreshTags: Record<string, Partial<AdStyle>> | null = null;

  private constructor() {
    ZVTimer.callLoop(1, () => {
      for (const item of this.nativeItemCache.values()) {
        item.performSecond();
        if (isAutoRefresh() && item.allowLoad) item.refreshLoad();
      }
    });
  }

  static createNativeAd(channelAd: new () => ChannelNativeAd, options: NativeOptions): ZVAdvNativeAd {
    return ZVAdvNativeManager.getInstance().create(channelAd, options);
  }
  private create(channelAd: new () => ChannelNativeAd, { arg, type, showType, loadCycle, showCycle }: NativeOptions): ZVAdvNativeAd {
    // The channel's class is only instantiated if the ad unit has no item yet.
    const item = this.nativeItemCache.get(arg) ?? new ZVNativeItem(arg, new channelAd(), settings);
    this.nativeItemCache.set(arg, item);
    const destroy = () => {
      item.destroy();
      // Another view may have destroyed this item already, and a new one may hold the id. That one
      // must stay.
      if (this.nativeItemCache.get(arg) === item) this.nativeItemCache.delete(arg);
    };
    if (showType === ZVAdvNativeAdShowType.game) return new ZVAdvGameNativeAd(arg, type, item, destroy, loadCycle, showCycle);
    // These functions are passed without their class, so they must name ZVAdvNativeManager and not
    // use `this`.
    const styles = { banner: ZVAdvNativeManager.getBannerStyle, embedded: ZVAdvNativeManager.getEmbeddStyle };
    return new ZVAdvSDKNativeAd(styles, arg, type, item, destroy, loadCycle, showCycle);
  }

  /**
   * Only looks the item up. An unknown ad unit gives false and creates nothing.
   */
  static isShowing(arg: string): boolean {
    return ZVAdvNativeManager.getInstance().nativeItemCache.get(arg)?.isShowing ?? false;
  }

  /** Tags for which the SDK draws banners, with their places. The settings are read once. */
  get channelBannerStyle(): Record<string, Partial<AdStyle>> {
    if (!this.showBannerAutoRefreshTags) {
      const tags = ZVTools.toArray<string>(ZVConfig.get('t_sdk_show_native_banner_autoRefresh_tags'));
      const styles = ZVConfig.get<Record<string, Partial<AdStyle>> | undefined>('t_sdk_show_native_banner_autoRefresh_tags_style_setting') ?? {};
      // With the tags a and b and styles for a and "*", a gets its own and b that of "*". Without
      // either, a tag gets {}, which still counts as listed and leads to the default place.
      this.showBannerAutoRefreshTags = Object.fromEntries(tags.map((tag) => [tag, styles[tag] ?? styles['*'] ?? {}]));
    }
    return this.showBannerAutoRefreshTags;
  }
  static getBannerStyle({ layout, tag, advId = '' }: AdvData): AdStyle | null {
    // A layout in the request wins, even for a tag that isn't listed. Here "*" doesn't help
    // unlisted tags: they get null, and the SDK draws no banner.
    const source = layout ?? ZVAdvNativeManager.getInstance().channelBannerStyle[tag || advId];
    return source ? styleFrom(source, { x: 0.5, y: 0, width: 1, height: 1 }) : null;
  }
  static getEmbeddStyle({ layout = {} }: AdvData): AdStyle {
    return styleFrom(layout, { x: 0.5, y: 0.5, width: 0.4, height: 0.2 });
  }
}
