import { SellGrid } from '@/kit/sellGrid';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** 穆伯 takes what the animals give. */
export class vRanchSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return game.mgrRanch.getProduce().filter((id) => game.mgrBag.getItemAmount(id) >= 1);
  }
  protected getPrice(itemId: number): number {
    return game.mgrRanch.getProducePrice(itemId);
  }
  protected sell(itemId: number, amount: number): void {
    const { mgrBag, mgrBuff, mgrGameVip } = game;
    mgrBag.addItemAmount(itemId, -amount, '');
    const gold = mgrGameVip.settlement('SALE_GOODS', this.getPrice(itemId) * amount);
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, mgrBuff.calcBuffValue(gold, [E_BUFF_TYPE.BUSINESSMAN]), '');
  }
}
