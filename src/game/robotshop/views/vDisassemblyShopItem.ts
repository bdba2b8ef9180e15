import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDisassemblyShopItem.prefab';

/** A good on 小光's counter. */
export class vDisassemblyShopItem extends view<typeof prefab, { fOnClick?(shopId: number): void }>() {
  private shopId = 0;

  @requireResourceLoaded
  fillData(shopId: number): void {
    const row = cfg.get_second_hand_disassembly_shop_db(shopId);
    this.shopId = row ? shopId : 0;
    this.active = row !== undefined;
    if (!row) return;
    this.labelShopName.string = cfg.get_item_template_db(row.shopItem[0])!.name;
    this.labelNeedMoney.string = String(row.price[1]);
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.spritePriceIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(row.price[0])!.icon);
    this.nodeOver.active = game.mgrDisassemblyRegroup.isReachShoplimit(shopId, 1);
  }
  onTouchNodeBg(): void {
    if (this.shopId) this.context.fOnClick?.(this.shopId);
  }
}
