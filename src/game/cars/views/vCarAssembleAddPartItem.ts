import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showPart } from '../parts/partSlot';
import type prefab from './vCarAssembleAddPartItem.prefab';

/** A part, how many there are, and how many of them are chosen. */
export class vCarAssembleAddPartItem extends view<typeof prefab, { fOnClick?(partId: number): void }>() {
  private partId = 0;

  @requireResourceLoaded
  fillData(partId: number, current: number, selected: ReadonlyMap<number, number>): void {
    this.partId = partId;
    showPart(this.paperPart, this.iconPart, partId);
    this.labelAmount.string = `x${game.mgrBag.getItemAmount(partId)}`;
    const count = selected.get(partId) ?? 0;
    this.nodeSelectCount.active = count > 0;
    this.labelSelectCount.string = String(count);
    this.nodeSelect.active = partId === current;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.partId);
  }
}
