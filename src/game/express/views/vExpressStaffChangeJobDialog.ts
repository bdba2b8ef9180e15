import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { type ExpressStaffSkillId, ExpressStaffSkillType } from '../kinds';
import { PLACES, showSkills, skillsOf } from './skillCards';
import type prefab from './vExpressStaffChangeJobDialog.prefab';

/** Gives an employee another post. */
export class vExpressStaffChangeJobDialog extends dialog<typeof prefab, { staffId: number; fOnChanged?: () => void; fOnNoChanged?: () => void }>() {
  private readonly posts = skillsOf(ExpressStaffSkillType.job);
  private before = 0;

  override onResourceLoaded(): void {
    this.before = this.present;
    this.labelDesc.string = `员工描述:${cfg.get_express_staff_role_db(this.context.staffId)!.desc}`;
    showSkills(this, this.posts);
    for (const n of PLACES) {
      const take = (touch: Touch) => touch.isClick() && this.take(this.posts[n - 1]!.id as ExpressStaffSkillId);
      this[`button${n}`].registerOnTouchCallback(take);
      registerTouchHandler(this[`nodeItem${n}`], take);
    }
    this.refresh();
  }
  private get present(): number {
    return game.mgrExpress.getStaffInfo(this.context.staffId)?.jobId ?? 0;
  }
  private refresh(): void {
    for (const n of PLACES) {
      const on = this.posts[n - 1]?.id === this.present;
      this[`nodeSelected${n}`].active = on;
      this[`button${n}`].node.active = !on;
    }
  }
  private take(id: ExpressStaffSkillId): void {
    if (this.bClosing || !game.mgrExpress.changeStaffJob(this.context.staffId, id)) return;
    this.refresh();
    this.leave();
  }
  override onTouchButtonClose(): void {
    if (!this.bClosing) this.leave();
  }
  private leave(): void {
    this.closeDialog();
    if (this.present === this.before) this.context.fOnNoChanged?.();
    else this.context.fOnChanged?.();
  }
}
