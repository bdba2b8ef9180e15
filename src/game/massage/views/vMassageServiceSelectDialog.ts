/*
 * Offers massage or cupping, as far as the chosen masseur has learnt it, and hands the service to
 * fOnSelect. On loading, the item of each of the masseur's skills is collected in mastered, which
 * dims the buttons and later decides whether a tap counts.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import { askToLeave } from '../leave';
import { MASSAGE_SERVICE } from '../mgrMassage';
import type prefab from './vMassageServiceSelectDialog.prefab';

interface Context {
  therapistId: number;
  fOnSelect(service: MASSAGE_SERVICE): void;
  fOnBack(): void;
}
const hints = { 1: '心情好得多，身上松一点', 2: '身上松得多，心里有点怕' } as const;

export class vMassageServiceSelectDialog extends dialog<typeof prefab, Context>() {
  private mastered = new Set<number>();

  override onResourceLoaded(): void {
    const { skillIds } = cfg.get_massage_therapist_db(this.context.therapistId ?? 1)!;
    this.mastered = new Set(skillIds.map((id) => cfg.get_massage_skill_db(id)!.item));
    for (const n of [1, 2] as const) {
      this[`labelHint${n}`].string = hints[n];
      // Dimming is just a sign to the player; choose does the refusing. The loop relies on the
      // card numbers 1 and 2 being the service values.
      this[`buttonItem${n}`].node.opacity = this.mastered.has(n) ? 255 : 120;
    }
    if (!this.mastered.has(MASSAGE_SERVICE.CUPPTING)) this.labelButton2.string = '尚未掌握';
  }
  private choose(service: MASSAGE_SERVICE): void {
    if (!this.mastered.has(service) || this.bClosing) return;
    this.context.fOnSelect?.(service);
    this.closeDialog(true);
  }
  onTouchButtonItem1 = (): void => this.choose(MASSAGE_SERVICE.MASSAGE);
  onTouchButtonItem2 = (): void => this.choose(MASSAGE_SERVICE.CUPPTING);
  override onTouchButtonBack(): void {
    askToLeave(this, () => this.context.fOnBack?.());
  }
}
