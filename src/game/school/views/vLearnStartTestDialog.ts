import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLearnStartTestDialog.prefab';

/** Tells the player how many skill points a course needs. */
export class vLearnStartTestDialog extends dialog<typeof prefab, { lessonId: number }>() {
  override onResourceLoaded(): void {
    const { testConditionType, testConditionParam } = cfg.get_learn_db(this.context.lessonId)!;
    const { getAttri, PLAYER_ATTRI } = game.mgrPlayerAttribute;
    this.nodeNeedSkill.active = testConditionType === 1;
    this.labelCurSkill.string = String(getAttri(PLAYER_ATTRI.skill));
    this.labelNeedSkill.string = String(testConditionParam);
    this.nodeDetail.active = false;
  }
  onTouchButtonDetail(): void {
    this.nodeDetail.active = !this.nodeDetail.active;
  }
  onTouchButtonExit(): void {
    this.closeDialog();
  }
}
