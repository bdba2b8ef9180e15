import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { keys } from '@/kit/keys';
import { game } from '@/zvframework/game';
import { formatStrHToV } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { vPhoneDialog } from './views/vPhoneDialog';

/** Share of the way after which the slider opens by itself. */
const FAR_ENOUGH = 0.8;

/** The lock page in front of the apps, with the day's fortune. */
export class PhoneLock {
  _bPageHomeOpen = false;

  constructor(
    private readonly phone: vPhoneDialog,
    private readonly fOnOpen: () => void,
  ) {}

  pageHomeInit(): void {
    const { phone } = this;
    const fate = cfg.get_fate_db(game.mgrFate.getFateId());
    phone.labelPageHomeDate.string = `${game.mgrGameTimer.getDataByDay(game.mgrGameTimer.getCurDayIndex())}的黄历`;
    phone.labelPageHome1.string = formatStrHToV(fate?.title1 ?? '');
    phone.labelPageHome2.string = formatStrHToV(fate?.title2 ?? '');
    phone.labelPageHome3.string = fate?.desc1 ?? '';
    phone.labelPageHome4.string = fate?.desc2 ?? '';
    phone.labelPageHome5.string = fate ? `${fate.addParam > 0 ? '+' : ''}${fate.addParam}%` : '';
    const best = game.mgrOptions.tellBestPaid();
    phone.labelPageHomeEarn.string = `论挣钱：${best}`;
    phone.nodePageHomeEarn.active = best !== '';
    // The page has room for only one line: the best paid job, or else how long the fortune counts.
    phone.nodePageHomeHolds.active = best === '';
    registerTouchHandler(phone.nodePageHomeTouch, (touch) => this.pageHomeTouch(touch));
    phone.nodePageHomeTouch.isKeyStop = true;
    this.rest();
  }
  private rest(): void {
    const { nodePageHomeBegin, nodePageHomeHandle, nodePageHomeEnd } = this.phone;
    nodePageHomeBegin.active = true;
    nodePageHomeHandle.active = false;
    nodePageHomeEnd.active = false;
  }

  pageHomeTouch(touch: Touch): void {
    if (this._bPageHomeOpen) return;
    const { nodePageHomeBegin: begin, nodePageHomeHandle: handle, nodePageHomeEnd: end } = this.phone;
    if (touch.bBegin) {
      begin.active = false;
      handle.active = true;
      end.active = true;
      handle.x = begin.x;
    } else if (touch.bMove) {
      handle.x = Math.max(begin.x, Math.min(end.x, handle.x + touch.getDeltaX()));
      this.pageHomeCheckOpen();
    } else if (touch.isClick() && keys.bUsed) {
      // A key can only tap, so a tap opens the slider for players who use keys.
      handle.x = end.x;
      this.pageHomeCheckOpen();
    } else this.rest();
  }
  pageHomeCheckOpen(): void {
    const { nodePageHomeHandle: handle, nodePageHomeEnd: end } = this.phone;
    if (handle.x <= FAR_ENOUGH * end.x) return;
    this._bPageHomeOpen = true;
    end.active = false;
    handle.x = end.x;
    tween(handle).to(0.2, { scale: 1.2 }).delay(0.2).to(0.2, { scale: 1 }).call(this.fOnOpen).start();
  }
}
