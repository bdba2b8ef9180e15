import { cfg } from '@/cfg';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Lets the player sell materials to 小光. */
export class vDisassemblyItemSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return Object.values(cfg.get_second_hand_disassembly_material_db_map())
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmount(id) >= 1);
  }
  protected getPrice(itemId: number): number {
    return cfg.get_second_hand_disassembly_material_db(itemId)!.sellItemAmount;
  }
  protected sell(itemId: number, amount: number): void {
    game.mgrBag.addItemAmount(itemId, -amount, '');
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, this.getPrice(itemId) * amount, '');
  }
}
