import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDebugDouyinItem.prefab';

export type DebugEntry = readonly [label: string, action: () => void];

export class vDebugDouyinItem extends view<typeof prefab, { fOnClick: (entry: DebugEntry) => void }>() {
  private entry: DebugEntry | null = null;

  @requireResourceLoaded
  fillData(entry: DebugEntry): void {
    this.entry = entry;
    this.labelDesc.string = entry[0];
  }
  onTouchButtonItem(): void {
    if (this.entry) this.context.fOnClick(this.entry);
  }
}
