import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { RANCH_ANIM_TYPE } from '../codes';
import type prefab from './vRanchBookItem.prefab';

/** A kind of animal, shown as an empty place until the player has had one. */
export class vRanchBookItem extends view<typeof prefab, { fOnClick?(id: number): void }>() {
  private id = 0;

  @requireResourceLoaded
  fillData(id: number, chosenId: number): void {
    this.id = id;
    const row = game.mgrRanch.getCattleDbData(id);
    const bKnown = game.mgrRanch.isCattleUnlocked(id);
    this.nodeSelect.active = id === chosenId;
    this.nodeLockCattle.active = !bKnown && row?.animType === RANCH_ANIM_TYPE.cattle;
    this.nodeLockSheep.active = !bKnown && row?.animType === RANCH_ANIM_TYPE.sheep;
    this.spriteIcon.node.active = bKnown;
    this.labelName.string = bKnown ? (row?.name ?? '') : '';
    if (bKnown && row?.iconAdult) this.spriteIcon.loadSpriteFrameAdaptDouble(row.iconAdult);
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.id);
  }
}
