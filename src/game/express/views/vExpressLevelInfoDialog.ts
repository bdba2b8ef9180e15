import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { dialog } from '@/zvframework/view/view';
import { showLevelGifts } from './levelGifts';
import type prefab from './vExpressLevelInfoDialog.prefab';

const EARLY = AD_EVENT_DB_ID.kvideo_express_unlock_lv;
/** The part of the experience from which the next level can be had for a video. */
const MIN_PART_FOR_VIDEO = 0.8;

/** The station's reputation, and what its next level brings. */
export class vExpressLevelInfoDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrExpress } = game;
    const [lv, exp, need] = [mgrExpress.getCurLv(), mgrExpress.getCurExp(), mgrExpress.getExpMax()];
    const next = cfg.get_express_title_db(lv + 1);
    this.nodeMaxLvNotice.active = !next;
    for (const node of [this.nodeUpgrade, this.nodeNextLevel, this.nodeLayout]) node.active = next !== undefined;
    this.labelCurExp.string = String(exp);
    this.labelNeedExp.string = String(need);
    this.progressBarExp.progress = Math.max(0.01, Math.min(1, exp / need));
    this.spriteCurLevel.loadSpriteFrame(cfg.get_express_title_db(lv)!.icon);
    if (next) {
      this.spriteNextLevel.loadSpriteFrame(next.icon);
      showLevelGifts(this, lv + 1, '+');
      this.offer(exp / need > MIN_PART_FOR_VIDEO && game.mgrAd.preCheckAdNoCd(EARLY));
    }
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
  }
  private offer(offered: boolean): void {
    this.nodeUpgrade.active = offered;
    if (offered) game.mgrSdk.statisVideoPointEvent(EARLY, 1);
  }

  onTouchButtonAdvancedUnlock(): void {
    game.mgrAd.triggerAdEvent(EARLY, {}, true);
  }
  private onVideo({ adEventId }: VideoSeen): void {
    if (adEventId !== EARLY || this.bClosing) return;
    this.nodeUpgrade.active = false;
    game.mgrTip.showMsgTip('提前解锁成功');
    this.closeDialog(true);
    game.mgrExpress.addLevel();
  }
}
