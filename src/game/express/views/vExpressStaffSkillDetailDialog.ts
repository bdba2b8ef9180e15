import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vExpressStaffSkillDetailDialog.prefab';

const SWAP = AD_EVENT_DB_ID.kvideo_express_staff_re_train;
/** The kind of training that is paid with a video. */
const BY_VIDEO = 2;

/** A skill that an employee has learnt. For a video they forget it, and learn another one. */
export class vExpressStaffSkillDetailDialog extends dialog<typeof prefab, { staffId: number; skillIdx: 1 | 2 }>() {
  override onResourceLoaded(): void {
    const { staffId, skillIdx } = this.context;
    const { skill1Id, skill2Id, bTrainIng } = game.mgrExpress.getStaffInfo(staffId)!;
    const skill = cfg.get_express_staff_skill_db(skillIdx === 1 ? skill1Id : skill2Id)!;
    this.spriteSkill.loadSpriteFrameAdaptDouble(skill.icon);
    this.labelName.string = skill.desc;
    this.labelDesc.string = skill.descLong;
    // The skill is lost first, so the player must be able to pay for the new training.
    const affordable = game.mgrExpress.config.staffTrainParams[BY_VIDEO]![0] <= game.mgrExpress.getCurGoldNum();
    this.nodeAd.active = !bTrainIng && affordable && game.mgrAd.preCheckAdNoCd(SWAP);
    if (this.nodeAd.active) game.mgrSdk.statisVideoPointEvent(SWAP, 1);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(SWAP, {}, true);
  }
  private onVideo({ adEventId }: VideoSeen): void {
    const { staffId, skillIdx } = this.context;
    if (adEventId !== SWAP || this.bClosing || !this.nodeAd.active) return;
    this.nodeAd.active = false;
    game.mgrExpress.forgetStaffSkill(staffId, skillIdx);
    game.mgrExpress.tryTrainStaff(staffId, BY_VIDEO);
    this.closeDialog();
  }
}
