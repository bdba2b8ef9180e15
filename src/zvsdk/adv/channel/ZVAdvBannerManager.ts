/*
 * Keeps one ZVBannerItem for each ad unit, ticks the items once a second and starts new loads when
 * their age allows it. A channel module gets an ad object whose calls go through `operations` to
 * the shared item, and the place is worked out anew at each show. Banners and custom ads differ in
 * their settings and in how that place is found.
 */
import { perRun } from '../../perRun';
import { ZVConfig } from '../../ZVConfig';
import { ZVTimer } from '../../ZVTimer';
import type { AdvData } from '../advConsts';
import type { AdSettings } from './AdAge';
import { type AdStyle, styleFrom, ZVAdvShowCycle } from './adCycles';
import { ZVAdvBannerNormalAd, ZVAdvCustomNormalAd } from './ZVAdvBannerNormalAd';
import { type ChannelAd, ZVBannerItem } from './ZVBannerItem';

type Styles = Record<string, Partial<AdStyle>>;
export type ChannelAdClass = new () => ChannelAd;
export interface AdOptions {
  /** Id of the platform's ad unit. */
  arg: string;
  showCycle?: ZVAdvShowCycle;
}

/** Manages the ads of a platform that stay on the screen. Each ad unit has one item, which is told of every second. */
abstract class LastingAds {
  /**
   * By ad unit id. An entry stays until an ad object that uses it is destroyed.
   */
  readonly items = new Map<string, ZVBannerItem>();

  constructor(private readonly settings: AdSettings) {
    ZVTimer.callLoop(1, () => {
      for (const item of this.items.values()) {
        item.performSecond();
        // Hidden items load too, so an ad can be ready before it is asked for. The tick comes
        // first, so that allowLoad sees the counters of this second.
        if (settings.autoRefresh() && item.allowLoad) item.refresh();
      }
    });
  }
  protected abstract styleOf(arg: string, data: AdvData): AdStyle;

  protected operations(channelAd: ChannelAdClass, arg: string) {
    let item = this.items.get(arg);
    // The first caller's class makes the item. Later callers with the same id share it, and their
    // class isn't used.
    if (!item) {
      item = new ZVBannerItem(arg, new channelAd(), this.settings);
      this.items.set(arg, item);
    }
    const own = item;
    return {
      show: (data: AdvData, cycle: ZVAdvShowCycle) => own.show(this.styleOf(arg, data), cycle),
      close: () => own.close(),
      destroy: () => {
        own.destroy();
        // Two ads may share an item. If the first is destroyed and a new item takes the id,
        // destroying the second must not remove the new one.
        if (this.items.get(arg) === own) this.items.delete(arg);
      },
    };
  }
}

export class ZVAdvBannerManager extends LastingAds {
  static readonly getInstance = perRun(() => new ZVAdvBannerManager());

  private constructor() {
    super({
      // Any number but 0 turns the refresh on; native ads need exactly 1.
      autoRefresh: () => ZVConfig.getNumber('i_sdk_banner_autoRefresh_mode') !== 0,
      intervals: 'i_sdk_banner_refresh_intervals',
      showCount: 'i_sdk_adv_banner_valid_show_count',
      cd: 'i_sdk_adv_banner_cd',
    });
  }
  static createBannerAd(channelAd: ChannelAdClass, { arg, showCycle = new ZVAdvShowCycle() }: AdOptions): ZVAdvBannerNormalAd {
    return new ZVAdvBannerNormalAd(arg, showCycle, ZVAdvBannerManager.getInstance().operations(channelAd, arg));
  }
  /** The request's own layout, or that of its tag. "*" stands for all other tags. */
  protected styleOf(_arg: string, { layout, tag, advId = '' }: AdvData): AdStyle {
    // An empty tag falls back to the advId. An entry for the tag replaces "*" as a whole; the two
    // aren't merged.
    const styles = ZVConfig.get<Styles | undefined>('t_sdk_adv_banner_tags_style_setting') ?? {};
    return styleFrom(layout ?? styles[tag || advId] ?? styles['*'] ?? {}, { x: 0.5, y: 0, width: 1, height: 1 });
  }
}

export class ZVAdvCustomManager extends LastingAds {
  static readonly getInstance = perRun(() => new ZVAdvCustomManager());

  private constructor() {
    super({
      autoRefresh: () => ZVConfig.getNumber('i_sdk_custom_autoRefresh_mode') !== 0,
      intervals: 'i_sdk_custom_refresh_intervals',
      showCount: 'i_sdk_adv_custom_valid_show_count',
      cd: 'i_sdk_adv_custom_cd',
    });
  }
  static createCustomAd(channelAd: ChannelAdClass, { arg, showCycle = new ZVAdvShowCycle() }: AdOptions): ZVAdvCustomNormalAd {
    return new ZVAdvCustomNormalAd(arg, showCycle, ZVAdvCustomManager.getInstance().operations(channelAd, arg));
  }
  /** The ad unit decides the place, because each has a template of its own. */
  protected styleOf(arg: string): AdStyle {
    const styles = ZVConfig.get<Styles | undefined>('t_sdk_adv_custom_args_style_setting') ?? {};
    return styleFrom(styles[arg] ?? styles['*'] ?? {}, { x: 0, y: 1, width: 0, height: 0 });
  }
}
