import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const REASON = ITEM_REASON_DB_ID;

/** Sells furniture from the bag to the shop. */
export class vFurnitureSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    // Wallpaper and floors stay in the bag while they are in use, and can't be sold then.
    const isFree = (id: number) => game.mgrBag.getItemAmount(id) >= 1 && !game.mgrHouseManor.isLaid(id);
    return Object.values(cfg.get_furniture_db_map()).flatMap(({ id }) => (isFree(id) ? id : []));
  }
  protected getPrice(itemId: number): number {
    return cfg.get_furniture_db(itemId)?.sellPrice ?? 0;
  }
  protected sell(itemId: number, amount: number): void {
    const [taken, paid] =
      amount > 1 ? [REASON.furnitureSoldMany, REASON.furnitureSoldManyPaid] : [REASON.furnitureSoldOne, REASON.furnitureSoldOnePaid];
    game.mgrBag.addItemAmount(itemId, -amount, taken);
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount * this.getPrice(itemId), paid);
  }
}
