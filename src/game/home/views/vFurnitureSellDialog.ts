import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const { k153, k154, k155, k156 } = ITEM_REASON_DB_ID;

/** The shop takes furniture back that stands in no house. */
export class vFurnitureSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return game.mgrHouseDecoration.getCanUseFurnitureIds();
  }
  protected getPrice(itemId: number): number {
    return cfg.get_furniture_db(itemId)?.sellPrice ?? 0;
  }
  protected sell(itemId: number, amount: number): void {
    const [taken, paid] = amount > 1 ? [k155, k156] : [k153, k154];
    game.mgrBag.addItemAmount(itemId, -amount, taken);
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount * this.getPrice(itemId), paid);
  }
}
