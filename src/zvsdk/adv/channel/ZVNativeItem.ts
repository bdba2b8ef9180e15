import type { AdvError } from '../advConsts';
import { AdAge, type AdSettings } from './AdAge';
import { AdLoader } from './AdLoader';
import type { ZVAdvLoadCycle, ZVAdvNativeData } from './adCycles';
import type { ZVAdvNativeAd } from './ZVAdvNativeAd';

/** What a platform's class for native ads must offer: data, and functions that report what became of them. */
export interface ChannelNativeAd {
  init(arg: string): void;
  load(cycle: ZVAdvLoadCycle<ZVAdvNativeData>): void;
  /** The platform pays by these two reports. */
  reportShow(): void;
  reportClick(): void;
  destroy(): void;
}

/** A native ad unit. Its data are used for several shows until they are too old. */
export class ZVNativeItem {
  readonly age: AdAge;
  private nativeData: ZVAdvNativeData | null = null;
  private errInfo: AdvError = { code: '0', msg: '未知错误' };
  private readonly shown = new Set<ZVAdvNativeAd>();
  private readonly loader: AdLoader<ZVAdvNativeData>;

  constructor(
    readonly arg: string,
    private channelAd: ChannelNativeAd | null,
    settings: AdSettings,
  ) {
    this.age = new AdAge(settings);
    this.loader = new AdLoader<ZVAdvNativeData>(
      (cycle) => this.channelAd?.load(cycle),
      (data) => {
        this.nativeData = data;
        this.age.loaded();
      },
      (error) => {
        this.errInfo = error;
        this.age.loadSuccess = false;
      },
    );
    channelAd?.init(arg);
  }

  get isShowing(): boolean {
    return this.shown.size > 0;
  }
  get allowLoad(): boolean {
    return this.age.allowLoad(this.isShowing);
  }
  performSecond(): void {
    this.age.performSecond(this.isShowing);
  }
  load(cycle: ZVAdvLoadCycle<ZVAdvNativeData>): void {
    if (this.allowLoad || this.loader.isLoading) this.request(cycle);
    else if (this.nativeData && this.age.loadSuccess) cycle.onLoad(this.nativeData);
    else cycle.onLoadFail(this.errInfo);
  }
  /** Loads new data, and draws the ads on the screen anew with them. */
  refreshLoad(): void {
    this.request({
      onLoad: (data) => {
        for (const ad of this.shown) ad.refreshData(data);
      },
    });
  }
  private request(cycle: Partial<ZVAdvLoadCycle<ZVAdvNativeData>>): void {
    if (!this.loader.isLoading) this.age.requested();
    this.loader.load(cycle);
  }

  show(ad: ZVAdvNativeAd): void {
    this.shown.add(ad);
    this.age.shown();
    this.channelAd?.reportShow();
  }
  click(): void {
    this.age.clicked();
    this.channelAd?.reportClick();
  }
  close(ad: ZVAdvNativeAd): void {
    this.shown.delete(ad);
  }
  destroy(): void {
    this.loader.forget();
    this.shown.clear();
    this.channelAd?.destroy();
    this.channelAd = null;
  }
}
