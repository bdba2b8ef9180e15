import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** The dealer's counter. He pays half of the price in town for goods of the shopping app, and also buys finds. */
export class vStallSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return [...game.mgrStall.getGoodsToSell(), ...game.mgrStall.getFindsToSell()];
  }
  protected getPrice(itemId: number): number {
    return game.mgrStall.getDealerPrice(itemId);
  }
  protected sell(itemId: number, amount: number): void {
    game.mgrBag.addItemAmount(itemId, -amount, '');
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount * this.getPrice(itemId), '');
  }
}
