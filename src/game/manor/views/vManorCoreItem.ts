/*
 * Fills one cell of the core list from the core table, not the item table; the id must have a row
 * there, or reading it throws.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vManorCoreItem.prefab';

/** A core, and its name. */
export class vManorCoreItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(coreId: number): void {
    const { name, icon } = cfg.get_manor_core_db(coreId)!;
    this.spriteIcon.loadSpriteFrameAndKeepSize(icon);
    this.labelName.string = name;
  }
}
