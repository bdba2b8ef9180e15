import type { AdvData } from '../advConsts';
import { ZVAdvShowCycle } from './adCycles';

interface Operations {
  show(data: AdvData, cycle: ZVAdvShowCycle): void;
  close(): void;
  destroy(): void;
}

/** What a channel module holds of an ad that stays on the screen. Several may share one ad unit. */
export class ZVAdvBannerNormalAd {
  isShowing = false;

  constructor(
    readonly arg: string,
    readonly showCycle: ZVAdvShowCycle,
    private operations: Operations | null,
  ) {}

  show(data: AdvData): void {
    if (this.isShowing || !this.operations) return;
    this.isShowing = true;
    const cycle = new ZVAdvShowCycle();
    cycle.onShow = () => this.showCycle.onShow();
    cycle.onRefresh = () => this.showCycle.onRefresh();
    cycle.onClick = () => this.showCycle.onClick();
    cycle.onShowFail = (error) => {
      this.isShowing = false;
      this.showCycle.onShowFail(error);
    };
    cycle.onClose = (isUserClick = false) => {
      this.isShowing = false;
      this.showCycle.onClose(isUserClick);
    };
    this.operations.show(data, cycle);
  }
  close(): void {
    if (this.isShowing) this.operations?.close();
  }
  destroy(): void {
    this.operations?.destroy();
    this.operations = null;
  }
}
/** Templates that a platform fills differ in nothing. */
export class ZVAdvCustomNormalAd extends ZVAdvBannerNormalAd {}
