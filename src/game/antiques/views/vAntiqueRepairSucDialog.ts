/*
 * Shows the repaired antique with its progress and both prices, then slides the price row in and
 * fades the button in after it. The old price has to come from the context, because the antique
 * itself is read from the manager and supplies the current one.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { showProgress } from '../repairs';
import { fadeIn, slideIn } from '../slideIn';
import type prefab from './vAntiqueRepairSucDialog.prefab';

/** Shows what a thing was worth before its repairs, and what it is worth now. */
export class vAntiqueRepairSucDialog extends dialog<typeof prefab, { uid: number; originPrice: number }>() {
  override onResourceLoaded(): void {
    const { uid, originPrice } = this.context;
    const { treasureItemId = 0, price = 0 } = game.mgrAntique.getTreasure(uid)?.param ?? {};
    const row = cfg.get_treasure_identification_item_db(treasureItemId);
    if (row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    showProgress(this, uid);
    this.labelOriginPrice.string = formatNumToStr(originPrice);
    this.labelCurPrice.string = formatNumToStr(price);
    // Hidden until the row has arrived, when the callback of `slideIn` fades it in.
    this.buttonSure.node.opacity = 0;
    slideIn([this.nodeOrigin, this.nodeArrow, this.nodeCur], () => fadeIn(this.buttonSure.node));
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
