import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vRanchBookAnimType.prefab';

export class vRanchBookAnimType extends view<typeof prefab, { fOnClick?(id: number): void }>() {
  private id = 0;

  @requireResourceLoaded
  fillData(id: number, chosenId: number): void {
    this.id = id;
    this.nodeSelect.active = id === chosenId;
    this.labelName.string = game.mgrRanch.getAnimTypeName(id);
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.id);
  }
}
