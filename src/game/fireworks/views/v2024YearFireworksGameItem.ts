/*
 * Shows one card of the panel and hands its item's id to the panel when tapped.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './v2024YearFireworksGameItem.prefab';

export class v2024YearFireworksGameItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number): void {
    this.itemId = itemId;
    const { icon, name } = cfg.get_item_template_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    // Read from the bag at each fill, so the panel only has to refresh its cells after a launch.
    this.labelCount.string = `x${game.mgrBag.getItemAmount(itemId)}`;
    this.labelName.string = name;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.itemId);
  }
}
