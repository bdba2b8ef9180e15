import { cfg } from '@/cfg';
import { CountDialog, type Counted } from '@/kit/countDialog';
import { game } from '@/zvframework/game';
import type { DialogContext } from '@/zvframework/view/DialogBase';

interface Context {
  shopId: number;
  fOnExchange(): void;
}
/** Most pieces that can be bought at once. */
const MAX_COUNT = 99;

export class vCataclysm4FengyunConfirmDialog extends CountDialog {
  declare readonly context: Context & DialogContext;

  protected ask(): Counted {
    const { price, rewardItemIds, maxBuyCount } = cfg.get_influential_man_shop_db(this.context.shopId)!;
    const [itemId] = rewardItemIds[0]!;
    const left = maxBuyCount === -1 ? MAX_COUNT : maxBuyCount - game.mgrCataclysm4.getShopItemBuyCount(this.context.shopId);
    const affordable = Math.floor(game.mgrBag.getItemAmount(price[0]) / price[1]);
    const { desc = '' } = cfg.get_item_template_db(itemId)!;
    return { itemId, unit: desc, each: price[1], coin: price[0], range: [1, Math.max(1, Math.min(left, affordable, MAX_COUNT)), 1] };
  }
  protected decide(count: number): void {
    game.mgrCataclysm4.buyShopItem(this.context.shopId, count);
    this.context.fOnExchange();
  }
}
