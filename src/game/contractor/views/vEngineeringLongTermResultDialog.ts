import type { Label } from '@/engine/label';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { SplitOfWages } from '../SplitOfWages';

export { NPC_EMOTION } from '../Reaction';

/** The wage split after a day at the long project, with the cost of overtime. */
export class vEngineeringLongTermResultDialog extends SplitOfWages {
  declare labelOverTimeCost: Label;

  protected deduct(): number {
    const overtime = game.mgrContracter.calcOverTimePay();
    this.labelOverTimeCost.string = formatNumToStr(overtime);
    return overtime;
  }
  protected pay(total: number): void {
    game.mgrContracter.bringIn(total, game.mgrContracter.getOpenBond(), true);
    game.mgrJob.finishedWork(this.bCarried);
    game.mgrContracter.finishLongTermJob(total, this.context.workDuration);
  }
}
