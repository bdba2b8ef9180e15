/*
 * Creates the first pigs and presents one of them as soon as the window is loaded. The button only
 * closes the window; the pigs and the task progress are already settled by then.
 */
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPigOpenBoxRewardDialog.prefab';

/** The pig from the blind box. */
export class vPigOpenBoxRewardDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrPig, mgrTask, mgrSound } = game;
    // Must come first, as the uid read on the next line belongs to a pig made here.
    mgrPig.generateInitPig();
    const sow = mgrPig.getPigByUid(mgrPig.getInitPigUid())!;
    const { spineId, name, stagePrice, weightMax, desc } = mgrPig.getPigDbData(sow.pigId)!;
    this.nodeSpine.show(spineId, mgrPig.getPigAnim('idle', sow.stage));
    tween(this.spriteLight).by(8, { angle: 360 }).repeat().start();
    mgrSound.play(SOUND.squeal);
    mgrTask.commitData('MSG_PIG_OPEN_BOX', 1);
    this.labelName.string = name;
    // Prices are listed by stage, so the entry for the pig's present stage is taken.
    this.labelPrice.string = `${stagePrice[sow.stage]}/kg`;
    this.labelWeight.string = `${weightMax}kg`;
    this.labelDesc.string = desc;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
