import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';

/** 柴叔 takes what the river has given. */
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
  protected sell(itemId: number, amount: number): void {
    game.mgrBag.addItemAmount(itemId, -amount, ITEM_REASON_DB_ID.riverGoods);
    game.mgrGameVip.sell(this.getPrice(itemId) * amount, ITEM_REASON_DB_ID.riverGoods);
  }
}
