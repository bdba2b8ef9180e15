import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCata4FengyunShopItem.prefab';

const [GREY, NORMAL] = [0xa6a6a6, 0xffffff];

export class vCata4FengyunShopItem extends view<typeof prefab>() {
  fOnClick: (shopId: number) => void = () => {};
  private shopId = 0;

  @requireResourceLoaded
  fillData(shopId: number): void {
    this.shopId = shopId;
    const { price, rewardItemIds, maxBuyCount } = cfg.get_influential_man_shop_db(shopId)!;
    const [itemId, amount] = rewardItemIds[0]!;
    const { icon, name } = cfg.get_item_template_db(itemId)!;
    const bOver = maxBuyCount !== -1 && game.mgrCataclysm4.getShopItemBuyCount(shopId) >= maxBuyCount;
    show(this.spriteIcon, icon);
    show(this.spriteCoin, cfg.get_item_template_db(price[0])!.icon);
    this.labelName.string = name;
    this.labelAmount.string = amount > 1 ? `x${amount}` : '';
    this.labelPrice.string = String(price[1]);
    this.nodeOver.active = bOver;
    this.nodeBg.color = bOver ? GREY : NORMAL;
  }
  onTouchButtonItem(): void {
    this.fOnClick(this.shopId);
  }
}
