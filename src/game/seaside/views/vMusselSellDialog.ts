import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Buys what the sea has given: what was caught, and what lay in mussels. */
export class vMusselSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return game.mgrMussel.getAllCanSellItems().filter((id) => game.mgrBag.getItemAmount(id) >= 1);
  }
  protected getPrice(itemId: number): number {
    return (cfg.get_mussel_item_db(itemId) ?? cfg.get_pearl_compose_item_db(itemId) ?? cfg.get_go_sea_creature_db(itemId))?.sellPrice ?? 0;
  }
  protected sell(itemId: number, amount: number): void {
    const { mgrBag, mgrBuff, mgrGameVip } = game;
    const [sold, paid] =
      amount === 1
        ? [ITEM_REASON_DB_ID.pearlSold, ITEM_REASON_DB_ID.pearlSoldPaid]
        : [ITEM_REASON_DB_ID.pearlsSold, ITEM_REASON_DB_ID.pearlsSoldPaid];
    mgrBag.addItemAmount(itemId, -amount, sold);
    const gold = mgrGameVip.settlement('SALE_GOODS', this.getPrice(itemId) * amount);
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, mgrBuff.calcBuffValue(gold, [E_BUFF_TYPE.BUSINESSMAN]), paid);
  }
}
