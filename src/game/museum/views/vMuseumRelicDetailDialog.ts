/*
 * Fills the sign of one relic from its table row and from the number of pieces donated so far,
 * once, when the resources are loaded.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMuseumRelicDetailDialog.prefab';

/** The sign of a relic in the hall. */
export class vMuseumRelicDetailDialog extends dialog<typeof prefab, { itemId: number }>() {
  override onResourceLoaded(): void {
    const { itemId } = this.context;
    // The id must have a row. The stand in the hall checks this before it opens the dialog.
    const row = cfg.get_museum_relic_db(itemId)!;
    this.spriteStand.loadSpriteFrame(`game/museum/stand${itemId}`);
    this.labelName.string = row.name;
    this.labelGiven.string = `你送来的，一共${game.mgrMuseum.getDonateRelicCount(itemId)}件`;
    this.labelDesc.string = row.desc;
  }
  onTouchButtonSure(): void {
    if (!this.bClosing) this.closeDialog();
  }
}
