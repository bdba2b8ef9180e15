/*
 * Shows one entry of the list as a button and calls the function given with it on a touch; each
 * fill replaces both.
 */
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDevTestItem.prefab';

export class vDevTestItem extends view<typeof prefab>() {
  private open: (() => void) | null = null;

  @requireResourceLoaded
  fillData({ says }: { says: string }, open: () => void): void {
    this.labelDesc.string = says;
    this.open = open;
  }
  onTouchButtonItem(): void {
    this.open?.();
  }
}
