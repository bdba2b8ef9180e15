/*
 * Runs the life of one ad unit: AdLoader fetches ads, AdAge decides when the next may be
 * requested, and the channel's object puts them on the screen. `show` uses the loaded ad, waits
 * for a load or fails with the last error. What the channel reports then reaches the caller's
 * cycle, until a failure or a close ends the showing.
 */
import type { AdvError } from '../advConsts';
import { AdAge, type AdSettings } from './AdAge';
import { AdLoader } from './AdLoader';
import { type AdStyle, type ZVAdvLoadCycle, ZVAdvShowCycle } from './adCycles';

/** What a platform's class for banners must offer. */
export interface ChannelAd {
  init(arg: string): void;
  load(cycle: ZVAdvLoadCycle): void;
  show(style: AdStyle, cycle: ZVAdvShowCycle): void;
  /**
   * Must bear a call while nothing is on the screen, because ZVBannerItem doesn't check that
   * first.
   */
  close(): void;
  destroy(): void;
}

const NO_REASON: AdvError = { code: '0', msg: '未知错误' };
/** Least seconds until the next request after a loaded ad has come onto the screen. */
const HOLD = 3;

/** An ad unit that stays on the screen: loaded in advance, shown, and replaced when it is too old. */
export class ZVBannerItem {
  /**
   * Set as soon as a show is requested, even if the ad must still load.
   */
  isShowing = false;
  readonly age: AdAge;
  private errInfo: AdvError | null = null;
  private showStyle: AdStyle = { x: 0.5, y: 0, width: 1, height: 1 };
  /**
   * Holds one cycle at most: show refuses a second one, and each end of a showing empties the
   * list.
   */
  private showCycleList: ZVAdvShowCycle[] = [];
  private readonly loader: AdLoader;

  constructor(
    readonly arg: string,
    private channelAd: ChannelAd | null,
    settings: AdSettings,
  ) {
    this.age = new AdAge(settings);
    // These handlers run before the waiting cycles, so the age is already reset when a waiting
    // show brings the ad up.
    this.loader = new AdLoader(
      (cycle) => this.channelAd?.load(cycle),
      () => {
        this.errInfo = null;
        this.age.loaded();
      },
      (error) => {
        this.errInfo = error;
        this.age.loadSuccess = false;
      },
    );
    channelAd?.init(arg);
  }

  get allowLoad(): boolean {
    return this.age.allowLoad(this.isShowing);
  }
  performSecond(): void {
    this.age.performSecond(this.isShowing);
  }
  loadData(cycle: Partial<ZVAdvLoadCycle>): void {
    // Joining a load that already runs must not restart the rest between requests.
    if (!this.loader.isLoading) this.age.requested();
    this.loader.load(cycle);
  }
  /** Loads a new ad: in the background, or to replace the one on the screen. */
  refresh(): void {
    const wasShowing = this.isShowing;
    // If the banner was hidden at the start and is shown meanwhile, that show has joined the load
    // and brings the ad up itself. Doing it here too would show it twice.
    this.loadData({ onLoad: () => wasShowing && this.isShowing && this.channelShow(true) });
  }

  show(style: AdStyle, cycle: ZVAdvShowCycle): void {
    if (!this.channelAd) {
      cycle.onShowFail(NO_REASON);
      return;
    }
    if (this.isShowing) {
      cycle.onShowFail({ code: '0', msg: '正在播放中' });
      return;
    }
    this.isShowing = true;
    this.showStyle = style;
    this.showCycleList.push(cycle);
    // A new item loads first. With an unused ad and 10 seconds of rest left, the loaded ad is
    // shown. After a failed load with 10 seconds left, the caller gets errInfo at once.
    if (this.allowLoad || this.loader.isLoading) this.loadData({ onLoad: () => this.channelShow(), onLoadFail: (error) => this.onShowFail(error) });
    else if (this.age.loadSuccess) {
      // If an ad comes back with 1 second of remainShowTime and no rest left, it would be replaced
      // after that second. This keeps it for 3.
      this.age.remainRequestTime = Math.max(HOLD, this.age.remainRequestTime);
      this.channelShow();
    } else this.onShowFail(this.errInfo ?? NO_REASON);
  }
  private channelShow(isRefresh = false): void {
    if (!this.isShowing) return;
    const cycle = new ZVAdvShowCycle();
    cycle.onRefresh = (error) => this.onRefresh(error);
    cycle.onShow = isRefresh ? () => this.onRefresh() : () => this.onShow();
    // A refresh that fails must not end the showing, so it doesn't go to onShowFail.
    cycle.onShowFail = isRefresh ? (error) => this.onRefresh(error) : (error) => this.onShowFail(error);
    cycle.onClose = (isUserClick) => this.onClose(isUserClick);
    cycle.onClick = () => {
      if (!this.isShowing) return;
      this.age.clicked();
      for (const waiting of [...this.showCycleList]) waiting.onClick();
    };
    this.channelAd?.show(this.showStyle, cycle);
  }
  private onShow(): void {
    // The banner was closed before it came up.
    if (!this.isShowing) {
      this.close();
      return;
    }
    this.age.shown();
    for (const waiting of [...this.showCycleList]) waiting.onShow();
  }
  private onShowFail(error: AdvError): void {
    if (!this.isShowing) return;
    // State and list are cleared before the callbacks, so that a listener may call show again
    // right away.
    this.isShowing = false;
    this.age.loadSuccess = false;
    this.errInfo = error;
    for (const waiting of this.showCycleList.splice(0)) waiting.onShowFail(error);
  }
  /** If the new ad fails, the old one stays. */
  private onRefresh(error?: AdvError): void {
    if (this.isShowing && !error) for (const waiting of [...this.showCycleList]) waiting.onRefresh();
  }
  private onClose(isUserClick = false): void {
    if (!this.isShowing) return;
    this.isShowing = false;
    for (const waiting of this.showCycleList.splice(0)) waiting.onClose(isUserClick);
  }

  close(): void {
    // Keeps a running load from bringing the banner up later. Its ad is still stored for the next
    // show.
    this.loader.forget();
    this.channelAd?.close();
    this.onClose(false);
  }
  destroy(): void {
    this.close();
    this.channelAd?.destroy();
    this.channelAd = null;
  }
}
