/*
 * Shows the icon, name and description of one treasure by its id, then calls `tellFestivals`. That
 * call stands outside the check for a row, so it happens even for an id that the table lacks.
 */
import { cfg } from '@/cfg';
import { tellFestivals } from '@/world/work/tellFestivals';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGetTreasureItemDialog.prefab';

/** A treasure that has just come into the bag. */
export class vGetTreasureItemDialog extends dialog<typeof prefab, { itemId: number }>() {
  override onResourceLoaded(): void {
    const row = cfg.get_treasure_identification_item_db(this.context.itemId);
    if (row) {
      this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
      this.labelName.string = row.name;
      this.labelDesc.string = row.desc;
    }
    tellFestivals({ bWell: true });
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
