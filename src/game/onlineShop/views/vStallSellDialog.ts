import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** A dealer takes back what the shopping app sold, for half of what it is worth. */
export class vStallSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return game.mgrStall.getBuyedItemIds();
  }
  protected getPrice(itemId: number): number {
    return game.mgrStall.getDealerPrice(itemId);
  }
  protected sell(itemId: number, amount: number): void {
    game.mgrBag.addItemAmount(itemId, -amount, '');
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount * this.getPrice(itemId), '');
  }
}
