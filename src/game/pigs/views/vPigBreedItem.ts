import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { nameOf } from '../names';
import { DAY } from '../record';
import type { BreedEntry, BreedSlot } from './vPigBreedDialog';
import type prefab from './vPigBreedItem.prefab';

/** Somebody who would not mind. */
export class vPigBreedItem extends view<typeof prefab, { fOnClick?(entry: BreedEntry, slot: BreedSlot): void }>() {
  private entry: BreedEntry | null = null;
  private slot: BreedSlot = 0;

  @requireResourceLoaded
  fillData(entry: BreedEntry, slot: BreedSlot, chosen: BreedEntry | null): void {
    this.entry = entry;
    this.slot = slot;
    const { mgrPig } = game;
    const [row, info] = [mgrPig.getPigDbData(entry.id)!, mgrPig.getPigByUid(entry.uid)];
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.headIcon);
    this.labelName.string = `${row.name} ${nameOf(entry.uid)}`;
    this.nodeSelect.active = chosen?.uid === entry.uid && chosen.id === entry.id;
    const { stage = 0, stagePassTime = 0, weight = 0 } = info ?? {};
    const left = (row.stageTime[stage] ?? 0) + (row.stageTime[stage + 1] ?? 0) - Math.ceil(stagePassTime / DAY);
    // For him it costs days.
    this.labelHaveAmount.string = slot === 0 ? `剩余寿命:${left}天` : `${Math.round(weight)}斤，叼着花`;
  }
  onTouchButtonItem(touch: Touch): void {
    if (touch.isClick() && this.entry) this.context.fOnClick?.(this.entry, this.slot);
  }
}
