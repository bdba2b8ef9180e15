import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** 柴叔 takes what the river has given. */
export class vRiverSaleDialog extends SellGrid {
  protected getItemIds(): number[] {
    const { mgrBag, mgrSalvage } = game;
    return Object.values(cfg.get_salvage_item_drop_db_map())
      .map(({ id }) => id)
      .filter((id) => mgrBag.getItemAmount(id) >= 1 && id !== ItemConst.ITEM_ID_BICYCLE && mgrSalvage.getScrapPrice(id) > 0);
  }
  protected getPrice(itemId: number): number {
    return game.mgrSalvage.getScrapPrice(itemId);
  }
  protected sell(itemId: number, amount: number): void {
    const { mgrBag, mgrBuff, mgrGameVip } = game;
    mgrBag.addItemAmount(itemId, -amount, ITEM_REASON_DB_ID.riverGoods);
    const gold = mgrGameVip.settlement('SALE_GOODS', this.getPrice(itemId) * amount);
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, mgrBuff.calcBuffValue(gold, [E_BUFF_TYPE.BUSINESSMAN]), ITEM_REASON_DB_ID.riverGoods);
  }
}
