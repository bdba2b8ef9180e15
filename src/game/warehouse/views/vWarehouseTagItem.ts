/*
 * Shows a shelf as a tab and reports its type id when touched. fillData stores the id that the
 * touch handler later passes on.
 */
import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWarehouseTagItem.prefab';

/**
 * An id without a row gets a general text that offers to switch shelves.
 */
export const shelfName = (typeId: number): string => cfg.get_item_type_db(typeId)?.name ?? '切换货架';

/** A shelf in the list of shelves. */
export class vWarehouseTagItem extends view<typeof prefab, { fOnClick?(typeId: number): void }>() {
  private typeId = 0;

  @requireResourceLoaded
  fillData(typeId: number, bEnable: boolean): void {
    this.typeId = typeId;
    this.labelName.string = shelfName(typeId);
    this.labelName.node.color = bEnable ? color.white : color.ink;
    this.nodeTouch.active = bEnable;
  }

  onTouchButtonTag(): void {
    this.context.fOnClick?.(this.typeId);
  }
}
