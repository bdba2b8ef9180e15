import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vPetSkinItem.prefab';

const MISSING = 110;

/** A coat to choose, or something that gives the pet another shape; pale without its item. */
export class vPetSkinItem extends view<typeof prefab, { fOnClick?: (skinId: number) => void }>() {
  private skinId = 0;

  @requireResourceLoaded
  fillData(skinId: number, chosen: number): void {
    this.skinId = skinId;
    this.spriteSkin.loadSpriteFrameAdaptDouble((cfg.get_pet_skin_db(skinId) ?? cfg.get_item_template_db(skinId)!).icon);
    this.spriteSkin.node.opacity = game.mgrBag.getItemAmountIncludeWarehouse(skinId) > 0 ? 255 : MISSING;
    this.nodeSelect.active = skinId === chosen;
  }
  onTouchButtonSkin(): void {
    this.context.fOnClick?.(this.skinId);
  }
}
