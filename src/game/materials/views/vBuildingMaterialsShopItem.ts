import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vBuildingMaterialsShopItem.prefab';

interface Context {
  fOnClick?(shopItemId: number): void;
  isChoose?(shopItemId: number): boolean;
}

/** A thing in the shop for building materials. */
export class vBuildingMaterialsShopItem extends view<typeof prefab, Context>() {
  private shopItemId = 0;

  @requireResourceLoaded
  fillData(shopItemId: number): void {
    const { mgrBuildingMaterialsShop: shop } = game;
    const { itemId, limitAmount } = cfg.get_building_materials_shop_db(shopItemId)!;
    const { name, icon } = cfg.get_item_template_db(itemId[0])!;
    const bOpen = shop.isUnlocked(shopItemId);
    this.shopItemId = shopItemId;
    this.labelName.string = name;
    this.spriteItemIcon.loadSpriteFrameAdaptDouble(icon);
    this.spriteItemIcon.node.opacity = bOpen ? 255 : 110;
    this.nodeCheck.active = this.context.isChoose?.(shopItemId) ?? false;
    this.nodeOver.active = shop.getShopItemBuyAmount(shopItemId) >= limitAmount;
    this.nodeLock.active = !bOpen;
  }
  onTouchNodeBg(): void {
    if (this.shopItemId) this.context.fOnClick?.(this.shopItemId);
  }
}
