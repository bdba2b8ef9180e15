import { platform } from '@/engine/platform/platform';
import { ZVModuleBase } from '../modules/ZVModuleBase';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVTimer } from '../ZVTimer';
import { ADV_PRELOAD_STATE, type AdvData, type AdvError, type AdvType, type PreloadState } from './advConsts';
import type { ZVAdvManager } from './ZVAdvManager';

/**
 * One ad unit of a platform, made by a channel module. It loads and shows the ad, keeps `preLoadState` and `isOpened` up to date, and tells the ad
 * manager what happens.
 */
export abstract class ZVAdvObjectBase extends ZVModuleBase {
  /** Whether the game or the SDK draws it from the platform's data. */
  readonly isNative: boolean = false;
  isOpened = false;
  showData: AdvData | null = null;
  onLoadFailErr: AdvError = { code: '', msg: '' };
  /** Name of the channel in the reports. */
  statisticsAdvertiser = '';
  /** Type in the reports, if it differs from `advType`. */
  statisticsType = '';
  /** Whether a load was reported whose result wasn't yet. */
  isReportLoading = false;
  isDispose = false;
  private loadType: string | undefined;
  private _preLoadState: PreloadState = ADV_PRELOAD_STATE.NOAD;
  private lastLoadTime: number | null = null;

  constructor(
    readonly arg: string,
    readonly advType: AdvType,
    /** Class and argument, joined by "_". There is one object for each. */
    readonly advKey: string,
  ) {
    super();
  }

  // ——— for subclasses
  abstract loadAdv(): void;
  /** A video has to report its beginning (`reportVideoPlayStart`), and counts as shown only when it was seen to its end. */
  abstract showAdv(data: AdvData): void;
  abstract closeAdv(data: AdvData): void;
  abstract getMainClassName(): string;
  abstract receiveInitState(ready: boolean): void;
  /** Only native ads have this. */
  closeNativeAdv?(data: AdvData): void;

  protected get manager(): ZVAdvManager {
    return ZVSdkManager.getInstance().advManager;
  }
  get preLoadState(): PreloadState {
    return this._preLoadState;
  }
  set preLoadState(state: PreloadState) {
    if (state === this._preLoadState) return;
    this._preLoadState = state;
    this.manager.onAdvObjectPreloadStateChanged(this.advKey);
  }
  getLoadType(): string | undefined {
    return this.loadType;
  }
  setLoadType(type: string | undefined): void {
    this.loadType = type ?? this.loadType;
  }

  override onDisposeModule(): void {
    super.onDisposeModule();
    this.isDispose = true;
  }

  preLoadAdv(): void {
    this.onLoadFailErr = { code: '', msg: '' };
    this.preLoadState = ADV_PRELOAD_STATE.LOADING;
    this.manager.onAdvObjectLifeCycleRequest(this.advKey);
    const rest = this.manager.getRcdByAdvKey(this.advKey);
    const now = platform.now();
    if (rest && this.lastLoadTime !== null && now - this.lastLoadTime < rest) {
      this.preLoadState = ADV_PRELOAD_STATE.NOAD;
      this.reLoadAdv();
      return;
    }
    if (rest) this.lastLoadTime = now;
    this.loadAdv();
  }
  reLoadAdv(): void {
    ZVTimer.callLater(this.manager.getAdvReloadTime() / 1000, () => {
      if (!this.isDispose) this.preLoadAdv();
    });
  }
  /** Called when the ad can't show now: the slot tries its next template. */
  advSkip(data: AdvData, error: AdvError): void {
    this.manager.onAdvObjectLifeCycleSkip(this.advKey, error, data);
  }
}
