/*
 * Announces points by showing the icon, amount and effect of one attribute until the player
 * confirms. It only displays `count`; adding the points is left to the caller.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAttributeAddDialog.prefab';

/** Shows power or skill points that the player has gained. */
export class vAttributeAddDialog extends dialog<typeof prefab, { attriId: number; count: number }>() {
  override onResourceLoaded(): void {
    const { attriId, count } = this.context;
    const row = game.mgrPlayerAttribute.getAttriData(attriId);
    // For an unknown id the parts stay as the prefab made them, and the button still closes the
    // dialog.
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelAmount.string = `工作${row.name}点*${count}`;
    this.labelDesc.string = game.mgrPlayerAttribute.getEffectDesc(attriId);
  }

  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
