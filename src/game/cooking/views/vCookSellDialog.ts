/*
 * Supplies the shared selling grid with cooked dishes, their prices and the exchange of dishes for
 * gold. The grid's questions are answered from the cookbook table, and a sale goes through the
 * bag.
 */
import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { SOUND } from '@/zvframework/sounds';
import { roundMoney } from '@/zvframework/tools/texts';

/** Sells cooked dishes to the restaurant. */
export class vCookSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return game.mgrICook.getFoodIds(true);
  }
  protected getPrice(itemId: number): number {
    return cfg.get_i_cook_cookbook_db(itemId)!.sellPrice;
  }
  protected override raised(price: number): number {
    return roundMoney(game.mgrBuff.calcBuffValue(price, [E_BUFF_TYPE.BUSINESSMAN]));
  }
  protected sell(itemId: number, amount: number): void {
    const { mgrBag, mgrSound, mgrTask } = game;
    // Counts one sale, however many dishes go at once.
    mgrTask.commitData('MSG_I_COOK_SELL_FOOD', 1);
    mgrBag.addItemAmount(itemId, -amount, '');
    // The bonus is applied to the total, so rounding happens once: 3 dishes at 15 are raised as
    // 45.
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, this.raised(amount * this.getPrice(itemId)), PAID_FOR.cooking);
    mgrSound.play(SOUND.coins);
    this.keeper.say(amount > 1 ? '全要了！三号桌刚好六个人。' : '香！二号桌刚点完。', 'happy');
  }
}
