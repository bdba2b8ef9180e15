import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vRanchBookGuideItem.prefab';

export class vRanchBookGuideItem extends view<typeof prefab, { fOnClick?(id: number): void }>() {
  private id = 0;

  @requireResourceLoaded
  fillData(id: number, chosenId: number): void {
    this.id = id;
    this.nodeSelect.active = id === chosenId;
    this.nodeUnSelect.active = id !== chosenId;
    this.labelName.string = cfg.get_ranch_tips_db(id)?.name ?? '';
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.id);
  }
}
