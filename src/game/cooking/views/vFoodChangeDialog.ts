/*
 * Uses the selling grid for barter: the price is an amount of another item instead of money. The
 * exchange table says what each vegetable turns into and how much of it one piece brings.
 */
import { cfg } from '@/cfg';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';

const FLOUR = 1001;

/** Exchanges vegetables for flour, with 汤婶. */
export class vFoodChangeDialog extends SellGrid {
  protected override readonly purse = FLOUR;

  protected getItemIds(): number[] {
    return Object.values(cfg.get_food_change_map())
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmount(id) > 0);
  }
  protected getPrice(itemId: number): number {
    return cfg.get_food_change(itemId)!.changeCount;
  }
  protected override getCurrency(itemId: number): number {
    return cfg.get_food_change(itemId)!.changeItemId;
  }
  protected override takesAll(itemId: number): boolean {
    // Trading everything at once makes sense only from two pieces up.
    return game.mgrBag.getItemAmount(itemId) > 1;
  }
  protected sell(itemId: number, amount: number): void {
    const { mgrBag, mgrTip } = game;
    const { changeItemId, changeCount } = cfg.get_food_change(itemId)!;
    const nameOf = (id: number): string => cfg.get_item_template_db(id)!.name;
    mgrBag.addItemAmount(itemId, -amount, '');
    // The rate is per piece: 4 vegetables at a rate of 2 bring 8.
    mgrBag.addItemAmount(changeItemId, changeCount * amount, '');
    mgrTip.showMsgTip(`售出${nameOf(itemId)}x${amount}，获得${nameOf(changeItemId)}x${changeCount * amount}`);
    this.keeper.say('行。面别放潮了。', 'smile');
  }
}
