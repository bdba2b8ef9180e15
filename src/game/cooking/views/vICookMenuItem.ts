/*
 * Fills one card of the cookery book and passes taps on to its owner. The list calls fillData with
 * a dish and the current choice; the card keeps the dish's id and ingredients, and the touch
 * handlers read them later through the callbacks in the context.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { ItemAmount } from '@/game/bag/rows';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vICookMenuItem.prefab';

interface Taps {
  fOnClick?(foodId: number): void;
  /** Called with the tapped ingredient and its position on the screen. */
  fOnClickItem?(itemId: number, at: Point): void;
}

/** A dish in the list of the cookery book. */
export class vICookMenuItem extends view<typeof prefab, Taps>() {
  private foodId = 0;
  private materials: ItemAmount[] = [];

  override onResourceLoaded(): void {
    for (const [i, place] of this.places.entries())
      place.registerOnTouchCallback(() => {
        const material = this.materials[i];
        // A place without an ingredient does nothing.
        if (material) this.context.fOnClickItem?.(material[0], place.node.toWorld());
      });
  }

  @requireResourceLoaded
  fillData(foodId: number, selectFoodId: number): void {
    const { name, icon, desc, materials, proficiency, sellPrice } = cfg.get_i_cook_cookbook_db(foodId)!;
    this.foodId = foodId;
    this.materials = materials;
    this.nodeSelect.active = foodId === selectFoodId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    this.labelPrice.string = formatNumToStr(sellPrice);
    this.richTextDesc.string = desc;
    this.labelProficiency.string = game.mgrICook.isProficiencyFull(foodId)
      ? '闭着眼会'
      : `熟练${game.mgrICook.getProficiency(foodId)}/${proficiency}`;
    const { spriteMaterial1, spriteMaterial2, spriteMaterial3, spriteMaterial4, labelMaterial1, labelMaterial2, labelMaterial3, labelMaterial4 } =
      this;
    const sprites = [spriteMaterial1, spriteMaterial2, spriteMaterial3, spriteMaterial4];
    const labels = [labelMaterial1, labelMaterial2, labelMaterial3, labelMaterial4];
    for (const [i, { node }] of this.places.entries()) {
      const material = materials[i];
      // Dishes with fewer than four ingredients leave the last places hidden.
      node.active = material !== undefined;
      if (!material) continue;
      const [itemId, needed] = material;
      const held = Math.floor(game.mgrBag.getItemAmount(itemId));
      sprites[i]!.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
      // The number shown stops at 99 to fit the narrow label: 150 held with 3 needed reads 99/3.
      // The colour below compares the real amount.
      labels[i]!.string = `${Math.min(held, 99)}/${needed}`;
      labels[i]!.node.color = held < needed ? color.tomatoDark : color.leafDark;
    }
  }
  private get places() {
    return [this.nodeMaterial1, this.nodeMaterial2, this.nodeMaterial3, this.nodeMaterial4];
  }

  onTouchButtonItem(): void {
    // The id is 0 until the card has been filled, and a tap before that is ignored.
    if (this.foodId) this.context.fOnClick?.(this.foodId);
  }
}
