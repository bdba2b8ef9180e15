import type { Touch } from '@/engine/touch';
import { view } from '@/zvframework/view/view';
import type prefab from './vRanchBookAchItem.prefab';

/** A place for something to be proud of. */
export class vRanchBookAchItem extends view<typeof prefab, { fOnClick?(id: number): void }>() {
  private id = 0;

  fillData(id: number, _chosenId: number): void {
    this.id = id;
  }
  onTouchButtonItem(touch: Touch): void {
    if (touch.isClick()) this.context.fOnClick?.(this.id);
  }
}
