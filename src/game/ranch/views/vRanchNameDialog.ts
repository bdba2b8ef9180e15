/*
 * Lets the player type a name or draw another, which lives only in the input until the confirming
 * button hands it to mgrRanch.
 */
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { RANCH_ANIM_TYPE } from '../codes';
import { rowOf, showAnimal } from '../looks';
import { freeName } from '../names';
import type prefab from './vRanchNameDialog.prefab';

/** Lets the player name an animal. */
export class vRanchNameDialog extends dialog<typeof prefab, { uid: number }>() {
  override onResourceLoaded(): void {
    const cattle = game.mgrRanch.getCattleByUid(this.context.uid);
    const row = rowOf(cattle);
    if (!cattle || !row) {
      this.closeDialog(true);
      return;
    }
    this.editboxName.string = cattle.name;
    this.labelDesc.string = '叫一声，看它回不回头。';
    showAnimal(this.figureCattle, row, cattle.growthStage, 'idle');
  }
  onTouchButtonOther(): void {
    this.editboxName.string = freeName(random(0, 999), this.editboxName.string);
    // Both are expected to exist, because the dialog closes at opening without them.
    const cattle = game.mgrRanch.getCattleByUid(this.context.uid)!;
    const row = rowOf(cattle)!;
    // A chicken keeps the idle motion it got at opening.
    if (row.animType !== RANCH_ANIM_TYPE.chicken) showAnimal(this.figureCattle, row, cattle.growthStage, 'happy');
    this.labelDesc.string = `“${this.editboxName.string}！”……它回头了。`;
  }
  onTouchButtonSure(): void {
    if (this.bClosing) return;
    // A refused name keeps the dialog open, so the player can try again.
    if (!game.mgrRanch.setCattleName(this.context.uid, this.editboxName.string)) {
      game.mgrTip.showMsgTip('总得有个名字');
      return;
    }
    // Sent only after the name is stored, so that listeners can read the new one.
    MsgHandler.sendMsg('MSG_RANCH_CATTLE_NAMED', this.context.uid);
    this.closeDialog();
  }
}
