/*
 * Shows one offer with its price and, on a tap, has `mgrLoyalty` carry out the exchange.
 * `fOnExchange` tells the opener of success.
 */
import { cfg } from '@/cfg';
import { priced } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLoyaltyConfirmDialog.prefab';

export class vLoyaltyConfirmDialog extends dialog<typeof prefab, { shopId: number; fOnExchange(): void }>() {
  override onResourceLoaded(): void {
    // The opener must pass the id of an existing offer; there is no fallback.
    const { itemId, price } = cfg.get_loyalty_shop_db(this.context.shopId)!;
    const { name, icon, desc } = cfg.get_item_template_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    this.labelDesc.string = desc;
    this.labelPrice.string = formatNumToStr(price);
    priced(this.buttonExchange, () => [[ItemConst.ITEM_ID_LOYALTY, price]]);
  }
  onTouchButtonExchange(): void {
    // A tap while the dialog is closing must not buy a second piece. After a refusal the dialog
    // stays open and the opener hears nothing.
    if (this.bClosing || !game.mgrLoyalty.exchange(this.context.shopId)) return;
    this.context.fOnExchange();
    this.closeDialog();
  }
}
