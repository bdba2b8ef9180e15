import type { AdvData } from '../advConsts';
import { ZVAdvShowCycle } from './adCycles';

interface Operations {
  show(data: AdvData, cycle: ZVAdvShowCycle): void;
  close(): void;
  destroy(): void;
}

/** An ad that stays on the screen, as a channel module sees it. Several may share one ad unit. */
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
/** An ad from a template that the platform fills. It works like a banner. */
export class ZVAdvCustomNormalAd extends ZVAdvBannerNormalAd {}
