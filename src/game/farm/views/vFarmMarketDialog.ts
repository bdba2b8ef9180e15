import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import { remark } from './agronomist';

/** The player sells crops without an order here. */
export class vFarmMarketDialog extends SellGrid {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    if (this.getItemIds().length === 0) this.keeper.say('筐还空着。等谁睁眼了，你再来。', 'shy');
  }
  protected getItemIds(): number[] {
    return game.mgrFarm.getHeldCrops();
  }
  protected getPrice(itemId: number): number {
    return game.mgrFarm.getMarketPrice(itemId);
  }
  protected override raised(price: number): number {
    return game.mgrFarm.raisedAtMarket(price);
  }
  protected sell(itemId: number, amount: number): void {
    if (game.mgrFarm.sellCrops(itemId, amount)) remark(this.keeper, 'market');
  }
}
