/*
 * Draws one collection's name, marks it when it is the one being shown, and reports a click to the
 * owner with the collection's id.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMuseumCollect3.prefab';

/** A collection in the list of all collections. */
export class vMuseumCollect3 extends view<typeof prefab, { fOnClick?(collectId: number): void }>() {
  private collectId = 0;

  @requireResourceLoaded
  fillData(collectId: number, shownId: number): void {
    // Kept because the touch handler receives no id.
    this.collectId = collectId;
    this.labelName.string = cfg.get_museum_relic_collect_db(collectId)!.name;
    this.nodeSelect.active = collectId === shownId;
  }
  onTouchButtonType(): void {
    this.context.fOnClick?.(this.collectId);
  }
}
