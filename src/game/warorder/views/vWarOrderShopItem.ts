/*
 * Shows one shop offer and passes a tap on to the manager, which decides about the purchase.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWarOrderShopItem.prefab';

export class vWarOrderShopItem extends view<typeof prefab>() {
  private shopId = 0;

  @requireResourceLoaded
  fillData(shopId: number): void {
    this.shopId = shopId;
    const row = cfg.get_the_war_order_shop_db(shopId);
    if (!row) return;
    // The row needs at least one reward, since an empty list would throw here.
    const [[itemId, amount]] = row.rewardItemIds as [[number, number, number]];
    const item = cfg.get_item_template_db(itemId);
    // With several possible rewards the card shows a wrapped gift and hides what is inside.
    const bSack = row.rewardItemIds.length > 1;
    this.spriteIcon.loadSpriteFrameAdaptDouble(bSack ? 'icon/wrapped-gift' : (item?.icon ?? ''));
    // An amount of 3 adds " x3" to the name, while 1 adds nothing.
    this.labelName.string = bSack ? '不知道是什么' : `${item?.name ?? ''}${amount > 1 ? ` x${amount}` : ''}`;
    this.spriteCoin.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(row.price[0])?.icon ?? '');
    this.labelPrice.string = String(row.price[1]);
    this.labelLimit.string = game.mgrWarOrder.isLevelUnlocked(row.levelLimit) ? '' : `${row.levelLimit}级`;
    this.nodeBought.active = game.mgrWarOrder.isShopItemBuyed(shopId);
  }
  onTouchButtonBuy(): void {
    game.mgrWarOrder.buyShop(this.shopId);
    // Redraws at once, without waiting for the dialog's next refresh.
    this.fillData(this.shopId);
  }
}
