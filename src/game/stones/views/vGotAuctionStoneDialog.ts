import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGotAuctionStoneDialog.prefab';

/** Shows a stone that the player has won at the auction. */
export class vGotAuctionStoneDialog extends dialog<typeof prefab, { stoneId: number; funClose?(): void }>() {
  override onResourceLoaded(): void {
    const row = cfg.get_gamble_raw_stone_db(this.context.stoneId);
    this.spriteIcon.loadSpriteFrameAdaptDouble(row?.icon ?? '');
    this.labelName.string = row?.name ?? '';
    CustomTween.rotateForever(this.spriteLight, 5);
  }
  onTouchButtonSure(): void {
    if (this.bClosing) return;
    this.context.funClose?.();
    this.closeDialog();
  }
}
