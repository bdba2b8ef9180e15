/*
 * Shows one sentence on a chosen or plain background. A press only goes to the owner, who keeps
 * the choice and fills the rows again.
 */
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vPostboxSendChooseItem.prefab';

export class vPostboxSendChooseItem extends view<typeof prefab, { fOnClick?(): void }>() {
  @requireResourceLoaded
  fillData(says: string, bChosen: boolean): void {
    this.labelDesc.string = says;
    this.nodeBgSelect.active = bChosen;
    this.nodeBgUnSelect.active = !bChosen;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.();
  }
}
