import { perRun } from '../perRun';
import { ZVTimer } from '../ZVTimer';
import type { AdvType } from './advConsts';
import type { ZVAdvManager } from './ZVAdvManager';

const serials = perRun(() => ({ next: 0 }));

/** One request for an ad, with what reports say about it. */
export class ZVAdvItem {
  readonly serialId = serials().next++;
  readonly advType: AdvType | '';
  readonly advGroupId: string;
  /** Type in the reports, if it differs from `advType`. */
  showAdvType = '';
  statisChannelName = '';
  statisSdkAdvId = '';
  statisNativeAdTitle = '';
  bOpenAdvResultResponsed = false;
  private timeoutTimer: ZVTimer | null = null;

  constructor(
    private readonly manager: ZVAdvManager,
    readonly advId = '',
    readonly userData: unknown = '',
    readonly tag = '',
  ) {
    this.advType = manager.searchAdvTypeByAdvId(advId);
    this.advGroupId = manager.searchAdvGroupIdByAdvId(advId);
  }

  /** Replaces the timer that is running. */
  startimeoutTimer(seconds: number): void {
    this.stopTimeoutTimer();
    this.timeoutTimer = new ZVTimer(seconds, 1, () => this.manager.onAdvTimeout(this)).start();
  }
  stopTimeoutTimer(): void {
    this.timeoutTimer?.stop();
    this.timeoutTimer = null;
  }
}
