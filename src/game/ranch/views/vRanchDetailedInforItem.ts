import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { RANCH_ANIM_TYPE, RANCH_STATE } from '../codes';
import { partOf, pictureOf, rowOf, stateOfLiving } from '../looks';
import type prefab from './vRanchDetailedInforItem.prefab';

export class vRanchDetailedInforItem extends view<typeof prefab, { fOnClick?(uid: number): void }>() {
  private uid = 0;

  @requireResourceLoaded
  fillData(uid: number, chosenUid: number): void {
    this.uid = uid;
    const cattle = game.mgrRanch.getCattleByUid(uid);
    const row = rowOf(cattle);
    if (!cattle || !row) return;
    const { cattle: ofCattle, sheep } = RANCH_ANIM_TYPE;
    const { growthStage: stage, bDead, bWaitMilk, bWaitTouch } = cattle;
    this.nodeTouch.active = uid === chosenUid;
    this.nodeDie.active = bDead;
    this.nodeNoDie.active = !bDead;
    const bTried = (game.mgrRanch.getCattleExperimentInfo(uid)?.experimentAmount ?? 0) > 0;
    this.nodeExperimentCattle.active = bTried && row.animType === ofCattle;
    this.nodeExperimentSheep.active = bTried && row.animType === sheep;
    this.labelDiePlace.string = cattle.state === RANCH_STATE.pregnant ? '培育房' : '牧场';
    this.barFull.progress = partOf(cattle.full, row.baseFulls[stage]!);
    this.barFell.progress = partOf(cattle.fell, row.baseFells[stage]!);
    this.nodeFell.active = !bDead && bWaitTouch;
    this.nodeMool.active = !bDead && !bWaitTouch && bWaitMilk && row.animType === sheep;
    this.nodeMike.active = !bDead && !bWaitTouch && bWaitMilk && row.animType !== sheep;
    this.labelName.string = cattle.name;
    this.labelState.string = stateOfLiving(uid);
    this.spriteIcon.loadSpriteFrameAdaptDouble(pictureOf(row, stage));
  }
  onTouchButtonItem(): void {
    if (this.uid) this.context.fOnClick?.(this.uid);
  }
}
