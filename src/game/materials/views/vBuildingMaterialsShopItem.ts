import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vBuildingMaterialsShopItem.prefab';

interface Context {
  fOnClick?(shopItemId: number): void;
  isChoose?(shopItemId: number): boolean;
}

/** Id of the cell with all that a damaged house lacks, if the player came for one. */
export const ERRAND = 0;

/** A thing in the shop for building materials. */
export class vBuildingMaterialsShopItem extends view<typeof prefab, Context>() {
  private shopItemId = 0;

  @requireResourceLoaded
  fillData(shopItemId: number): void {
    const { mgrBuildingMaterialsShop: shop } = game;
    this.shopItemId = shopItemId;
    this.nodeCheck.active = this.context.isChoose?.(shopItemId) ?? false;
    const errand = shopItemId === ERRAND && game.mgrCataclysm2.getErrand();
    if (errand) {
      this.labelName.string = errand.house.name;
      this.spriteItemIcon.loadSpriteFrameAdaptDouble(errand.house.icon);
      this.spriteItemIcon.node.opacity = 255;
      this.nodeOver.active = false;
      this.nodeLock.active = false;
      return;
    }
    const { itemId, limitAmount } = cfg.get_building_materials_shop_db(shopItemId)!;
    const { name, icon } = cfg.get_item_template_db(itemId[0])!;
    const bOpen = shop.isUnlocked(shopItemId);
    this.labelName.string = name;
    this.spriteItemIcon.loadSpriteFrameAdaptDouble(icon);
    this.spriteItemIcon.node.opacity = bOpen ? 255 : 110;
    this.nodeOver.active = shop.getShopItemBuyAmount(shopItemId) >= limitAmount;
    this.nodeLock.active = !bOpen;
  }
  onTouchNodeBg(): void {
    this.context.fOnClick?.(this.shopItemId);
  }
}
