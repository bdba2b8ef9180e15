import { cfg } from '@/cfg';
import { CountDialog, type Counted } from '@/kit/countDialog';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatNumToStr } from '@/zvframework/tools/texts';

/** Lets the player choose an amount in the building shop. */
export abstract class MaterialsCountDialog extends CountDialog {
  declare context: CountDialog['context'] & { shopItemId: number };
  protected abstract readonly bRetail: boolean;
  protected abstract buy(shopItemId: number, count: number): void;

  protected ask(): Counted {
    const { mgrBuildingMaterialsShop: shop } = game;
    const { shopItemId } = this.context;
    const { itemId, limitAmount, retailMaxAmount, canTradeAmount } = cfg.get_building_materials_shop_db(shopItemId)!;
    const [thing, pieces] = itemId;
    const each = shop.calcItemPrice(shopItemId, this.bRetail);
    const left = limitAmount - shop.getShopItemBuyAmount(shopItemId);
    return {
      itemId: thing,
      each,
      coin: ItemConst.ITEM_ID_GOLD,
      unit: pieces > 1 ? `一份${pieces}个，${formatNumToStr(each)}元` : `一份${formatNumToStr(each)}元`,
      range: this.bRetail ? [1, Math.min(retailMaxAmount, left), 1] : [canTradeAmount, left, canTradeAmount],
    };
  }
  protected decide(count: number): void {
    this.buy(this.context.shopItemId, count);
  }
}
