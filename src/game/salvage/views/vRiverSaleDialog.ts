import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** The player sells things out of the river to 柴叔. */
export class vRiverSaleDialog extends SellGrid {
  protected getItemIds(): number[] {
    const { mgrBag, mgrSalvage } = game;
    return Object.values(cfg.get_salvage_item_drop_db_map())
      .map(({ id }) => id)
      .filter((id) => mgrBag.getItemAmount(id) >= 1 && mgrSalvage.getScrapPrice(id) > 0);
  }
  protected getPrice(itemId: number): number {
    return game.mgrSalvage.getScrapPrice(itemId);
  }
  protected override raised(price: number): number {
    return game.mgrGameVip.proceedsOf(price);
  }
  /** Whether all pieces can be sold at once. Not bicycles, because the player keeps one for riding. */
  protected override takesAll(itemId: number): boolean {
    return itemId !== ItemConst.ITEM_ID_BICYCLE;
  }
  protected sell(itemId: number, amount: number): void {
    const pays = this.getPrice(itemId) * amount;
    game.mgrBag.addItemAmount(itemId, -amount, ITEM_REASON_DB_ID.riverGoods);
    game.mgrGameVip.sell(pays, ITEM_REASON_DB_ID.riverGoods);
  }
}
