/*
 * Serves as the base of dialogs about one employee: once loaded, it turns the light, shows the
 * portrait picked by the subclass's `face`, and then hands over to the subclass's `tell`.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { CustomTween } from '@/zvframework/CustomTween';
import { dialog } from '@/zvframework/view/view';
import type { staffNews } from './staffNews';

/** Tells news about an employee. */
export abstract class StaffNewsDialog extends dialog<ReturnType<typeof staffNews>, { staffId: number; bSkill1?: boolean; bSkill2?: boolean }>() {
  /** The employee's face: 0 cross, 1 neutral, 2 glad. */
  protected abstract readonly face: 0 | 1 | 2;
  protected abstract tell(): void;

  override onResourceLoaded(): void {
    CustomTween.rotateForever(this.nodeLight);
    // `face` is an index into `faces`, so 2 takes the third picture.
    show(this.spriteHead, cfg.get_express_staff_role_db(this.context.staffId)!.faces[this.face]);
    this.tell();
  }
  protected get staffName(): string {
    return cfg.get_express_npc_db(this.context.staffId)!.name;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
