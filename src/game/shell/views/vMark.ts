import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { view } from '@/zvframework/view/view';
import type prefab from './vMark.prefab';

/** A red disc on the corner of a button, with or without a number. */
export class vMark extends view<typeof prefab, { count: number }>() {
  override onResourceLoaded(): void {
    tween(this.nodeResource!).to(0.5, { scale: 1.1 }, ease.sineInOut).to(0.5, { scale: 1 }, ease.sineInOut).repeat().start();
    this.refresh();
  }
  setCount(count: number): void {
    this.context.count = count;
    if (this.isResourceLoaded()) this.refresh();
  }
  private refresh(): void {
    this.labelCount.string = this.context.count > 0 ? String(Math.min(99, this.context.count)) : '';
  }
}
