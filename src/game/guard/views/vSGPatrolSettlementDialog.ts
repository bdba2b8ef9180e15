import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { bookShift } from '../bookShift';
import { GUARD_JOB } from '../mgrSecurityGuard';
import type prefab from './vSGPatrolSettlementDialog.prefab';

/** Two hours on one's feet, in numbers. The money is in the purse already. */
export class vSGPatrolSettlementDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    bookShift(cfg.get_security_guard_job_db(GUARD_JOB.patrol)!.duration);
    const { mgrSecurityGuard } = game;
    this.labelBaseTaskReward.string = String(cfg.get_SG_patrol_config(1)!.baseTaskReward);
    this.labelTaskReard.string = String(mgrSecurityGuard.getTaskReard());
    this.labelTaskPunish.string = String(mgrSecurityGuard.getBribePunish());
    this.labelMoney.string = String(mgrSecurityGuard.getJobProfit());
  }
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
