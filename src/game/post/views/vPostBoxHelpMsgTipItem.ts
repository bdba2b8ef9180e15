import { lookOfList } from '@/kit/look';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { POST_BOX_GROUP_APLICATION_STATE as STATE } from '../postRecord';
import type prefab from './vPostBoxHelpMsgTipItem.prefab';

interface Answers {
  fOnClickAgree?(uid: number): void;
  fOnClickRefuse?(uid: number): void;
}

/** An application for the player's help group. */
export class vPostBoxHelpMsgTipItem extends view<typeof prefab, Answers>() {
  private uid = 0;

  @requireResourceLoaded
  fillData(uid: number): void {
    this.uid = uid;
    const applicant = game.mgrPostbox.getAllApplicantInfos()[uid];
    if (!applicant) return;
    const { base, state } = applicant;
    this.figureApplicant.showPlayer(lookOfList(JSON.stringify(base.equipIds)));
    const code = game.mgrAccount.changeAccountToZeroByFull(base.applicantPostId);
    this.richTextDesc.string = `邮箱id<color=#284726>${code}</c>的玩家<color=#284726>申请加入</c>互助组`;
    this.nodeRecepted.active = state === STATE.AGGRE;
    this.nodeRefused.active = state === STATE.REFUSE;
    this.nodeButtons.active = !this.nodeRecepted.active && !this.nodeRefused.active;
  }
  onTouchButtonRecept(): void {
    this.context.fOnClickAgree?.(this.uid);
  }
  onTouchButtonRefuse(): void {
    this.context.fOnClickRefuse?.(this.uid);
  }
}
