import { game } from '@/zvframework/game';
import { DAY } from '@/zvframework/tools/time';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { nameOf } from '../names';
import type { BreedSlot } from './vPigBreedDialog';
import type prefab from './vPigBreedItem.prefab';

/** A pig to choose for the pair. */
export class vPigBreedItem extends view<typeof prefab, { fOnClick?(uid: number, slot: BreedSlot): void }>() {
  private uid = 0;
  private slot: BreedSlot = 0;

  @requireResourceLoaded
  fillData(uid: number, slot: BreedSlot, chosenUid: number): void {
    this.uid = uid;
    this.slot = slot;
    const { stage, stagePassTime, weight, pigId } = game.mgrPig.getPigByUid(uid)!;
    const row = game.mgrPig.getPigDbData(pigId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.headIcon);
    this.labelName.string = `${row.name} ${nameOf(uid)}`;
    this.nodeSelect.active = uid === chosenUid;
    const left = (row.stageTime[stage] ?? 0) + (row.stageTime[stage + 1] ?? 0) - Math.ceil(stagePassTime / DAY);
    // A boar shows the days of life left, because mating takes some.
    this.labelHaveAmount.string = slot === 0 ? `剩余寿命:${left}天` : `${Math.round(weight)}斤，叼着花`;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.uid, this.slot);
  }
}
