import { cfg } from '@/cfg';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTreasureOver3Dialog.prefab';

/** Tells the player that the treasure was confiscated, and what the fine is. */
export class vTreasureOver3Dialog extends dialog<typeof prefab, { treasureId: number; cost: number }>() {
  override onResourceLoaded(): void {
    const row = cfg.get_treasure_identification_item_db(this.context.treasureId);
    this.spriteIcon.loadSpriteFrameAdaptDouble(row?.icon ?? '');
    this.labelName.string = row?.name ?? '';
    this.labelCost.string = `-${formatNumToStr(this.context.cost)}`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
