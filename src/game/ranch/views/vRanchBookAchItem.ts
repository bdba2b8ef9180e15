import { view } from '@/zvframework/view/view';
import type prefab from './vRanchBookAchItem.prefab';

/** A place for an achievement. */
export class vRanchBookAchItem extends view<typeof prefab, { fOnClick?(id: number): void }>() {
  private id = 0;

  fillData(id: number, _chosenId: number): void {
    this.id = id;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.id);
  }
}
