/*
 * Fills one cell of the repair list with icon, name, percent and a flag for the grade, and marks
 * it if it is the chosen one. A tap hands the stored uid to the callback that the dialog puts into
 * the context.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { percentOf } from '../repairs';
import type prefab from './vAntiqueRepairSelectItem.prefab';

/** Percent repaired from which each of the four flags is shown. */
const FLAGS = [0, 30, 60, 100] as const;

/** An antique in the list, with the progress of its repairs. */
export class vAntiqueRepairSelectItem extends view<typeof prefab, { fOnClick?(uuid: number): void }>() {
  private uid = -1;

  @requireResourceLoaded
  fillData(uuid: number, chosen: number): void {
    this.uid = uuid;
    const row = cfg.get_treasure_identification_item_db(game.mgrAntique.getTreasure(uuid)?.param.treasureItemId ?? 0);
    if (row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row?.name ?? '';
    const percent = percentOf(uuid);
    // At 45 percent the last bound reached is 30, at index 1, so the grade is 2 and `nodeFlag2`
    // shows; at 100 it is 4.
    const grade = FLAGS.findLastIndex((from) => percent >= from) + 1;
    for (const n of [1, 2, 3, 4] as const) this[`nodeFlag${n}`].active = n === grade;
    // Blank at 100, where the fourth flag says enough.
    this.labelPercent.string = percent < 100 ? `${percent}%` : '';
    this.nodeSelect.active = uuid === chosen;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.uid);
  }
}
