/*
 * Shows what a shift earned and lets a video win back its fines. The totals in the context are the
 * shared state: `showMoney` writes the sums from them, and `onVideo` changes them and calls it
 * again. The button only asks for the video; the refund comes later, with the message that the
 * video was seen.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, GAME_ROLE_DIF_RES_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import { OwnPortrait } from '@/world/role/OwnPortrait';
import { tellHour } from '@/world/work/tellHour';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { dialog } from '@/zvframework/view/view';
import { ExpressGoodsState } from '../kinds';
import type prefab from './vExpressOverDialog.prefab';

export interface ExpressTotals {
  /** Customers who were served, or who left disappointed. */
  count: number;
  normalIncome: number;
  /**
   * Set to 0 in this same object once a video has paid it back.
   */
  fine: number;
  staffWagesUse: number;
  expNumber: number;
  hours: number;
}

const RECOVERY = AD_EVENT_DB_ID.kvideo_experss_recovery_fines;

/** The bill of a shift. Its money is in the purse already. */
export class vExpressOverDialog extends dialog<typeof prefab, ExpressTotals>() {
  override onResourceLoaded(): void {
    const { count, expNumber } = this.context;
    new OwnPortrait(this.spriteRole).showFor(GAME_ROLE_DIF_RES_DB_ID.kvExpressOverDialog_role);
    this.spriteLv.loadSpriteFrame(cfg.get_express_title_db(game.mgrExpress.getCurLv())!.icon);
    this.labelSummary.string = `接待 ${count} 位，经验 +${expNumber}`;
    this.showMoney();
    this.comment();
    // The offer needs a fine to pay back and a video that passes the check.
    this.nodeAd.active = this.context.fine > 0 && game.mgrAd.preCheckAdNoCd(RECOVERY);
    if (this.nodeAd.active) game.mgrSdk.statisVideoPointEvent(RECOVERY, 1);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
  }
  /** Lets 冯站长 comment on the shift. */
  private comment(): void {
    const { count, normalIncome, fine, staffWagesUse } = this.context;
    const left = game.mgrExpress.getGoodsStock().some((stock) => stock !== ExpressGoodsState.empty);
    // The first case that fits wins: no customers, then a loss, then parcels left over. With an
    // income of 30, a fine of 10 and wages of 25, 30 < 35 counts as a loss.
    if (count === 0) this.keeper.say('一个都没来？包裹们等得好失望。', 'sad');
    else if (normalIncome < fine + staffWagesUse) this.keeper.say('今天倒贴了。包裹不怪你，我也不。', 'sad');
    else if (left) this.keeper.say('剩下的包裹，我哄它们睡。', 'happy');
  }
  private showMoney(): void {
    const { normalIncome, fine, staffWagesUse, hours } = this.context;
    // With 30 earned, 10 in fines and 25 in wages this is -5; after the refund it is 5.
    const income = normalIncome - fine - staffWagesUse;
    this.labelTotalReward.string = normalIncome.toFixed(1);
    this.labelFine.string = fine.toFixed(1);
    this.labelStaffWages.string = staffWagesUse.toFixed(1);
    this.labelIncome.string = income.toFixed(1);
    this.labelHour.string = tellHour(income, hours, fine > 0 ? '头上的圈快空了，就先招呼谁' : '货架别空着，来一个挣一个');
  }

  /** A video pays back the fines of this shift. */
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(RECOVERY, {}, true);
  }
  private onVideo({ adEventId }: VideoSeen): void {
    // The message comes for other videos too, and must not pay while the dialog closes or once the
    // fine is 0.
    if (adEventId !== RECOVERY || this.bClosing || this.context.fine === 0) return;
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, this.context.fine, ITEM_REASON_DB_ID.expressFinesBack);
    // Keeps a repeated message from paying twice, and lets `showMoney` count the shift without
    // fines.
    this.context.fine = 0;
    this.nodeAd.active = false;
    this.showMoney();
    game.mgrTip.showMsgTip('已追回罚款');
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
