/*
 * Shows the latest find and passes the player's choice on. Digging on just closes the dialog and
 * leaves the find in its hole; taking it also runs the callback from the context.
 */
import { cfg } from '@/cfg';
import { hex } from '@/kit/style';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDigTreasureChooseDialog.prefab';

/** A find in the hole: take it, or dig on for something better or worse. */
export class vDigTreasureChooseDialog extends dialog<typeof prefab, { itemId: number; digCount: number; callback(): void }>() {
  override onResourceLoaded(): void {
    const { itemId, digCount } = this.context;
    const row = cfg.get_dig_treasure_item_db(itemId);
    this.labelDesc.string = row?.desc ?? '';
    // An item without a row gets the light of level 1.
    this.nodeLight.node.color = hex(cfg.get_dig_treasure_level_db(row?.level ?? 1)!.lightColor);
    // Hidden after the third stroke, when another could bring up nothing.
    this.buttonContinue.node.active = digCount < game.mgrDigTreasure.MOST_DIGS;
  }
  onTouchButtonContinue(): void {
    if (!this.bClosing) this.closeDialog();
  }
  onTouchButtonQuit(): void {
    // Drops a second tap during closing, so the callback runs once.
    if (this.bClosing) return;
    this.closeDialog();
    this.context.callback();
  }
}
