/*
 * Lists those who have applied to the group and lets the player accept or refuse each one after a
 * confirmation. The list holds only uids; the full record is looked up when a button is pressed.
 * It is redrawn when the applicants change and again once a decision is done.
 */
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type { Applicant } from '../postRecord';
import type { vPostBoxHelpMsgTipItem } from './vPostBoxHelpMsgTipItem';
import type prefab from './vPostboxHelpMsgTipDialog.prefab';

/** Applications for the player's group. */
export class vPostboxHelpMsgTipDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrPostbox } = game;
    // Comes before the list is built, so opening the window is enough to mark the applications as
    // looked at.
    mgrPostbox.lookAllApplicantInfos();
    MsgHandler.registerListeners(this, { MSG_GUILD_APPLICANTS_CHANGED: this.refresh });
    this.nodeList.setCells('vPostBoxHelpMsgTipItem', (item: vPostBoxHelpMsgTipItem, uid: number) => {
      item.context.fOnClickAgree = (one) =>
        this.ask(one, '确认要同意TA的入组申请,成为互助组的一员吗?', (applicant, done) => mgrPostbox.agreeApplication(applicant, done));
      item.context.fOnClickRefuse = (one) =>
        this.ask(one, '确认要拒绝TA的入组申请吗?', (applicant, done) => mgrPostbox.refuseApplication(applicant, done));
      item.fillData(uid);
    });
    this.refresh();
  }
  private refresh(): void {
    const uids = game.mgrPostbox.getAllApplicantInfoIdsBySort();
    // List and empty picture lie in the same place, so exactly one of them is active.
    this.nodeList.active = uids.length > 0;
    this.nodeEmpty.active = uids.length === 0;
    this.nodeList.setDatas(uids);
  }
  private ask(uid: number, says: string, decide: (applicant: Applicant, done: () => void) => void): void {
    const applicant = game.mgrPostbox.getAllApplicantInfos()[uid];
    // The application may have vanished since the row was drawn; then no question is asked.
    if (!applicant) return;
    // The decision may finish after the window has closed, so it refreshes only while the dialog
    // is still valid.
    game.mgrTip.alertPrompt2('提示', says, '再想想', '确定', null, () => decide(applicant, () => this.isValid && this.refresh()));
  }
}
