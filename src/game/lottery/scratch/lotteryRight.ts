import { ScratchArea } from './ScratchArea';

/** The share of silver below which the field is open. */
const LEFT = 0.4;

export class lotteryRight extends ScratchArea {
  protected override readonly linwidth = 10;
  protected override readonly bDotsCount = true;
  protected override readonly finishMessage = 'MSG_LOTTEY_EVENT_FINISH_RIGHT';

  protected override cellsOf(): Set<string> {
    return new Set();
  }
  protected override isDone(): boolean {
    return this.maskBg.active && this.hidePoints.size / this.hidePointsLength < LEFT;
  }
}
