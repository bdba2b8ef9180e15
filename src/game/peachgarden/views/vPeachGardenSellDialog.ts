/*
 * Plugs special finds into the shared SellGrid by telling it what is on offer, at what price, and
 * how a sale is booked.
 */
import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** The sale of special finds. */
export class vPeachGardenSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    // Leaves out finds of which the bag holds none.
    return game.mgrPeachGarden.getAllSellItemIds().filter((id) => game.mgrBag.getItemAmount(id) >= 1);
  }
  protected getPrice(itemId: number): number {
    return cfg.get_peach_garden_mining_special_item_db(itemId)!.price;
  }
  /**
   * Does not check the amount against the bag. Three finds at 20 take 3 items and add 60 gold.
   */
  protected sell(itemId: number, amount: number): void {
    game.mgrBag.addItemAmount(itemId, -amount, '');
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, this.getPrice(itemId) * amount, PAID_FOR.ore);
  }
}
