import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { bookShift } from '../bookShift';
import { GUARD_JOB } from '../mgrSecurityGuard';
import type prefab from './vSGPatrolSettlementDialog.prefab';

/** Closing remarks by the number of cases. The last one whose number is reached is shown. */
const words: readonly (readonly [from: number, says: string])[] = [
  [0, '一路没毛病。毛病看见帽子，先走了。'],
  [1, '走过的路不退，磨掉的鞋底也不退。'],
  [4, '罚单本薄了，街宽了。'],
  [8, '整条街都会背你的工号了。'],
];

/** The result of a patrol. The money is paid already. */
export class vSGPatrolSettlementDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    bookShift(cfg.get_security_guard_job_db(GUARD_JOB.patrol)!.duration);
    const { mgrSecurityGuard } = game;
    this.labelBaseTaskReward.string = formatNumToStr(cfg.get_SG_patrol_config(1)!.baseTaskReward);
    this.labelTaskReard.string = String(mgrSecurityGuard.getTaskReard());
    this.labelTaskPunish.string = String(mgrSecurityGuard.getBribePunish());
    this.labelMoney.string = formatNumToStr(mgrSecurityGuard.getJobProfit());
    const times = mgrSecurityGuard.getPatrolNormalTaskFinishCount() + mgrSecurityGuard.getPatrolSpecialTaskFinishCount();
    this.labeltip.string = words.findLast(([from]) => times >= from)![1];
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
