/*
 * Takes the player's choice between a plain farewell and one with a video, and asks mgrRanch to
 * carry it out. The first button acts at once. The second only requests the video, and the success
 * message then leads to the same take method.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { RANCH_ANIM_TYPE } from '../codes';
import { rowOf, showAnimal } from '../looks';
import type prefab from './vRanchFlySkyDeadCattleDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_add_fly_sky_anim_money;

/** Lets the player choose the farewell of an animal that has died of age. */
export class vRanchFlySkyDeadCattleDialog extends dialog<typeof prefab, { UUId: number; fCallBack?(): void }>() {
  override onResourceLoaded(): void {
    const cattle = game.mgrRanch.getCattleByUid(this.context.UUId);
    const row = rowOf(cattle);
    if (!cattle || !row) {
      this.closeDialog(true);
      return;
    }
    this.labelDesc.string = `一只${row.name}寿终正寝了，虽然你更宁愿相信它只是睡着了，但是还是要在此时选择它的后事....`;
    showAnimal(this.figureCattle, row, cattle.growthStage, row.animType === RANCH_ANIM_TYPE.chicken ? 'wo' : 'sleep');
    const bVideo = game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    this.button2.node.active = bVideo;
    if (bVideo) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.take(true) });
  }
  private take(bByVideo: boolean): void {
    // The bClosing check keeps a second touch or a late message from doing it twice. If mgrRanch
    // refuses, the dialog stays open.
    if (this.bClosing || !game.mgrRanch.tryDoFlySkyDeadCattle(this.context.UUId, bByVideo)) return;
    this.closeDialog();
    this.context.fCallBack?.();
  }
  onTouchButton1(): void {
    this.take(false);
  }
  onTouchButton2(): void {
    // No video is requested for an animal that is gone or not dead.
    if (game.mgrRanch.getCattleByUid(this.context.UUId)?.bDead) game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
}
