import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showPart } from '../parts/partSlot';
import type prefab from './vCarAssembleHandbookItem.prefab';

/** A part in the handbook: dim until the player has had one. */
export class vCarAssembleHandbookItem extends view<typeof prefab, { fOnClick?(partId: number): void }>() {
  private partId = 0;

  @requireResourceLoaded
  fillData(partId: number, selected: number): void {
    this.partId = partId;
    const bKnown = game.mgrCarModification.isPartUnlock(partId);
    showPart(this.paperPart, this.iconPart, partId);
    this.nodePart.opacity = bKnown ? 255 : 110;
    this.labelName.string = cfg.get_car_part_db(partId)!.name;
    this.nodeLock.active = !bKnown;
    this.nodeNew.active = game.mgrCarModification.isPartNew(partId);
    this.nodeActive.active = partId === selected;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.partId);
  }
}
