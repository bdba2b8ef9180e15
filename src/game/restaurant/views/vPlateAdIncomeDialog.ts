import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPlateAdIncomeDialog.prefab';

const EVENT = AD_EVENT_DB_ID.kvideo_plate_income_add;

/** Offers a tool before the shift, for a video: guests pay more for a while. */
export class vPlateAdIncomeDialog extends dialog<typeof prefab, { buffId: number }>() {
  override onResourceLoaded(): void {
    const { icon, name, incomeRatio, buffDuration } = cfg.get_plate_buff_db(this.context.buffId)!;
    this.spriteIcon.loadSpriteFrame(icon);
    this.labelName.string = name;
    this.labelWhat.string = `${buffDuration}秒里，每桌多给${Math.round(100 * incomeRatio)}%。`;
    game.mgrSdk.statisVideoPointEvent(EVENT, 1);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === EVENT && this.closeDialog(),
    });
  }
  onTouchButton1(): void {
    this.closeDialog();
  }
  onTouchButton2(): void {
    game.mgrAd.triggerAdEvent(EVENT, { buffId: this.context.buffId }, true);
  }
}
