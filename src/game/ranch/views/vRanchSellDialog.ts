/*
 * Supplies the shared grid with the produce held in the bag, its prices and the act of selling.
 */
import { PAID_FOR } from '@/cfgIds';
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';

/** Sells what the animals give to 穆伯. */
export class vRanchSellDialog extends SellGrid {
  protected getItemIds(): number[] {
    return game.mgrRanch.getProduce().filter((id) => game.mgrBag.getItemAmount(id) >= 1);
  }
  protected getPrice(itemId: number): number {
    return game.mgrRanch.getProducePrice(itemId);
  }
  protected override raised(price: number): number {
    return game.mgrGameVip.proceedsOf(price);
  }
  protected sell(itemId: number, amount: number): void {
    game.mgrBag.addItemAmount(itemId, -amount, '');
    // Gets the plain price times the amount; raised isn't applied here.
    game.mgrGameVip.sell(this.getPrice(itemId) * amount, PAID_FOR.ranch);
  }
}
