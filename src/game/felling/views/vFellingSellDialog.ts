import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Sells logs to the timber yard at a fixed price. */
export class vFellingSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return Object.values(cfg.get_felling_wood_db_map())
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmount(id) >= 1);
  }
  protected getPrice(itemId: number): number {
    return cfg.get_felling_wood_db(itemId)!.sellPrice;
  }
  protected override takesAll(itemId: number): boolean {
    return game.mgrBag.getItemAmount(itemId) > 1;
  }
  protected sell(itemId: number, amount: number): void {
    const { mgrBag, mgrTask, mgrTip } = game;
    mgrBag.addItemAmount(itemId, -amount, '');
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, this.getPrice(itemId) * amount, PAID_FOR.felling);
    mgrTask.commitData('MSG_STELL_WOOD', amount, String(itemId));
    mgrTip.showMsgTip(`售出${cfg.get_item_template_db(itemId)!.name}x${amount}`);
  }
  /** Asks first how many logs to sell. */
  override onTouchButtonSellAll(): void {
    game.mgrDirector.openDialog('vFellingSellCountDialog', { itemId: this.curItemId, fOnSell: (amount: number) => this.sellChosen(amount) });
  }
}
