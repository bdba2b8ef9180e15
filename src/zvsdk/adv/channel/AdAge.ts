import { ZVConfig } from '../../ZVConfig';

/** Settings of one kind of ad. */
export interface AdSettings {
  autoRefresh: () => boolean;
  /** Name of the setting: seconds on the screen until a new ad is due. */
  intervals: string;
  /** Name of the setting: how often one loaded ad may come onto the screen. */
  showCount: string;
  /** Name of the setting: least milliseconds between two requests. */
  cd: string;
}
/** Least seconds between two requests, because platforms punish games that ask more often. */
const SHORTEST_REST = 15;

/** Knows how long a loaded ad can be used, and when the platform may be asked for the next one. All times are whole seconds. */
export class AdAge {
  loadSuccess = false;
  hadshown = false;
  hadClick = false;
  remainRequestTime = 0;
  remainShowTime: number;
  remainShowNumber: number;

  constructor(private readonly settings: AdSettings) {
    this.remainShowTime = this.adIntervals;
    this.remainShowNumber = this.allowShowNum;
  }
  private get adIntervals(): number {
    return ZVConfig.getNumber(this.settings.intervals) || 30;
  }
  private get allowShowNum(): number {
    return ZVConfig.getNumber(this.settings.showCount) || 2;
  }
  private get requestCD(): number {
    return Math.max(SHORTEST_REST, ZVConfig.getNumber(this.settings.cd) / 1000);
  }

  requested(): void {
    this.remainRequestTime = this.requestCD;
  }
  loaded(): void {
    this.loadSuccess = true;
    this.hadshown = false;
    this.hadClick = false;
    this.remainRequestTime = this.requestCD;
    this.remainShowTime = this.adIntervals;
    this.remainShowNumber = this.allowShowNum;
  }
  shown(): void {
    this.hadshown = true;
    this.remainShowNumber = Math.max(0, this.remainShowNumber - 1);
  }
  clicked(): void {
    this.hadClick = true;
    this.remainRequestTime = 0;
  }
  performSecond(isShowing: boolean): void {
    this.remainRequestTime = Math.max(0, this.remainRequestTime - 1);
    if (isShowing) this.remainShowTime = Math.max(0, this.remainShowTime - 1);
  }
  allowLoad(isShowing: boolean): boolean {
    if (this.remainRequestTime > 0) return false;
    if (this.hadClick || !this.loadSuccess) return true;
    if (!this.hadshown) return false;
    return this.remainShowTime === 0 || (this.remainShowNumber === 0 && this.settings.autoRefresh() !== isShowing);
  }
}
