/*
 * Tells the shared selling grid what can be sold, at what price and how a sale is booked.
 */
import { cfg } from '@/cfg';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Sells old things for points. */
export class vLoyaltySellDialog extends SellGrid {
  protected override readonly purse = ItemConst.ITEM_ID_LOYALTY;

  protected getItemIds(): number[] {
    // Only things in the recycling table that the player holds and isn't wearing are offered.
    return Object.values(cfg.get_loyalty_recycle_db_map())
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmount(id) > 0 && !game.mgrGame.isWorn(id));
  }
  protected getPrice(itemId: number): number {
    return cfg.get_loyalty_recycle_db(itemId)!.sellPrice;
  }
  /**
   * Trades items for points: 3 pieces at a price of 5 add 15 points.
   */
  protected sell(itemId: number, amount: number): void {
    game.mgrBag.addItemAmount(itemId, -amount, '');
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_LOYALTY, amount * this.getPrice(itemId), '');
  }
}
