/*
 * Fills a selling grid with the sellable items that the player holds, prices them from the tables,
 * and books a sale in two steps: items out of the bag, then the money.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';

/** The dialog in which the player sells creatures from the beach, pearls and jewellery. */
export class vMusselSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return game.mgrMussel.getAllCanSellItems().filter((id) => game.mgrBag.getItemAmount(id) >= 1);
  }
  protected getPrice(itemId: number): number {
    // The first table that has a row for the item decides; an item in none of them is worth 0.
    return (cfg.get_mussel_item_db(itemId) ?? cfg.get_pearl_compose_item_db(itemId) ?? cfg.get_go_sea_creature_db(itemId))?.sellPrice ?? 0;
  }
  protected override raised(price: number): number {
    return game.mgrGameVip.proceedsOf(price);
  }
  protected sell(itemId: number, amount: number): void {
    const [sold, paid] =
      amount === 1
        ? [ITEM_REASON_DB_ID.pearlSold, ITEM_REASON_DB_ID.pearlSoldPaid]
        : [ITEM_REASON_DB_ID.pearlsSold, ITEM_REASON_DB_ID.pearlsSoldPaid];
    game.mgrBag.addItemAmount(itemId, -amount, sold);
    // Passes on the plain price times the amount, not the figure from `raised`.
    game.mgrGameVip.sell(this.getPrice(itemId) * amount, paid);
  }
}
