/*
 * Draws one relic's icon, marks it when it is the one being shown, and hands its id to the owner's
 * callback on a click.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMuseumCollect1.prefab';

/** A donated relic in the list of its collection. */
export class vMuseumCollect1 extends view<typeof prefab, { fOnClick?(relicId: number): void }>() {
  private relicId = 0;

  @requireResourceLoaded
  fillData(relicId: number, shownId: number): void {
    // Kept because the touch handler receives no id.
    this.relicId = relicId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_museum_relic_db(relicId)!.icon);
    this.nodeSelect.active = relicId === shownId;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.relicId);
  }
}
