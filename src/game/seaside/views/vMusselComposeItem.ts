/*
 * Shows one piece of jewellery in the list and passes its id on when pressed. The owner supplies
 * the callback through the context and the chosen id through fillData, so the cell itself decides
 * nothing.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMusselComposeItem.prefab';

/** A piece of jewellery that can be made; 0 for an empty place. */
export class vMusselComposeItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, chosenId: number): void {
    this.itemId = itemId;
    const item = cfg.get_item_template_db(itemId);
    this.spriteIcon.node.active = item !== undefined;
    if (item) this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item?.name ?? '';
    // An empty place has id 0, and so has the choice before the first press; without the first
    // test every empty place would look chosen.
    this.nodeSelect.active = chosenId !== 0 && itemId === chosenId;
  }
  onTouchButtonPiece(): void {
    if (this.itemId) this.context.fOnClick?.(this.itemId);
  }
}
