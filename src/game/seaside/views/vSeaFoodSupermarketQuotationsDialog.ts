/*
 * Lists the fish that one shop buys, a card for each, and leaves it to the card to look up the
 * price. The cards follow the order of the fish table, not of the shop's list.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type { FishRow } from '../rows';
import type prefab from './vSeaFoodSupermarketQuotationsDialog.prefab';
import type { vSuperMarketQuatationsItem } from './vSuperMarketQuatationsItem';

/** Today's prices of the fish that the market wants. */
export class vSeaFoodSupermarketQuotationsDialog extends dialog<typeof prefab, { shopId: number }>() {
  override onResourceLoaded(): void {
    const { shopId } = this.context;
    // A shop without a row in the table gives an empty board.
    const wanted = cfg.get_sea_food_market(shopId)?.willBuyFishIds ?? [];
    this.nodeList
      .setCells<FishRow, vSuperMarketQuatationsItem>('vSuperMarketQuatationsItem', (item, { id }) => item.fillData(shopId, id))
      .setDatas(Object.values(cfg.get_fish_db_map()).filter(({ id }) => wanted.includes(id)));
  }
}
