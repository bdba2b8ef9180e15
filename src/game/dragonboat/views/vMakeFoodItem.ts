/*
 * Fills a card from the cookbook row of a food and compares each material with what the bag holds.
 * The card does not keep the selection: the caller passes it to fillData, and a tap only reports
 * the food id.
 */
import { cfg } from '@/cfg';
import { hex } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMakeFoodItem.prefab';

const [ENOUGH, MISSING] = [hex('#67fc6a'), hex('#ff8a70')];

/** x at which the description begins. */
const LEFT = -95;

/** A kind of zongzi in the list, with its materials. */
export class vMakeFoodItem extends view<typeof prefab, { fOnClick?(foodId: number): void }>() {
  private foodId = 0;

  override onResourceLoaded(): void {
    // With the anchor at the left end, short and long descriptions begin at the same x.
    this.richTextDesc.node.setAnchorPoint(0, 0.5).x = LEFT;
  }
  @requireResourceLoaded
  fillData(foodId: number, selectedId: number): void {
    this.foodId = foodId;
    const row = cfg.get_cookbook_db(foodId);
    this.spriteIcon.node.active = row !== undefined;
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.richTextDesc.string = row.effctDesc;
    this.nodeSelect.active = foodId === selectedId;
    for (const n of [1, 2, 3] as const) {
      // A food may have fewer than three materials. An absent entry falls back to id 0, and a slot
      // is hidden when no item is found for its id.
      const [itemId = 0, need = 0] = row.materials[n - 1] ?? [];
      const item = cfg.get_item_template_db(itemId);
      this[`nodeMaterial${n}`].active = item !== undefined;
      if (!item) continue;
      const held = game.mgrBag.getItemAmount(itemId);
      this[`spriteMaterial${n}`].loadSpriteFrameAdaptDouble(item.icon);
      this[`labelCur${n}`].string = String(held);
      // Exactly enough counts as enough: 2 held of 2 needed gets the colour ENOUGH, 1 of 2 gets
      // MISSING.
      this[`labelCur${n}`].node.color = held >= need ? ENOUGH : MISSING;
      this[`labelNeed${n}`].string = `/${need}`;
    }
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.foodId);
  }
}
