/*
 * Shows a tool with its amount and wear and passes a touch on through the context; an id without a
 * config row makes an empty slot, with frame, icon and bar hidden.
 */
import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vRanchToolItem.prefab';

/** A tool for the grass, with its amount and durability. */
export class vRanchToolItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, chosenId: number): void {
    this.itemId = itemId;
    const row = cfg.get_ranch_tool_db(itemId);
    this.nodeSelect.active = row !== undefined && itemId === chosenId;
    this.nodeDurability.active = row !== undefined;
    this.spriteIcon.node.active = row !== undefined;
    this.labelAmount.string = row ? `x${game.mgrItems.getItemAmount(itemId)}` : '';
    if (!row) return;
    const full = cfg.get_item_durability_db(itemId)?.durability;
    // 30 of 40 gives 0.75 and the leaf colour; from 0.5 down the bar is tomato. A tool without a
    // durability row counts as full, one without stored durability as 0.
    const part = full ? (game.mgrItems.getItemData(itemId)?.param?.durability ?? 0) / full : 1;
    this.barDurability.progress = part;
    this.barDurability.bar!.color = part > 0.5 ? color.leaf : color.tomato;
    if (row.icon) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
  }
  onTouchButtonItem(): void {
    if (this.itemId) this.context.fOnClick?.(this.itemId);
  }
}
