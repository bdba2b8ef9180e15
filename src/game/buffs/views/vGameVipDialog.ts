/*
 * Shows the privileges as cards and raises one by a level after a video. A card's button leads to
 * `askForLevelUp`, which starts the video with the `vipId` attached. The message of success brings
 * that id back, and then the level rises and the whole window is filled again.
 */
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { formatMoney } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameVipDialog.prefab';
import { VIDEO, type vGameVipItem } from './vGameVipItem';

/** Sells permanent privileges: each video raises one by a level. */
export class vGameVipDialog extends dialog<typeof prefab>() {
  /**
   * Set in `onResourceLoaded` before the first `fill`, which needs it.
   */
  private kinds!: ReuseList<number, vGameVipItem>;

  override onResourceLoaded(): void {
    show(this.spriteHeader, game.mgrGameRole.getRoleRes(GAME_ROLE_DIF_RES_DB_ID.kvGameVipDialog_header) ?? '');
    this.richTextRule.string = '所有大会员的效果均会<color=#952b2e>永久生效</c>! 所有价格降低、收益增加会在货币增减时生效!';
    this.kinds = this.nodeList.setTouchScrollEnabled(false).setCells('vGameVipItem', (item: vGameVipItem, vipId: number) => {
      // Set before `fillData`, so a card has its way back to the dialog by the time it shows a
      // button.
      item.fOnLevelUp = (wanted) => this.askForLevelUp(wanted);
      item.fillData(vipId);
    });
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId, userData }: VideoSeen<{ vipId?: number }>) => {
        // The message also comes for other videos, so both the event and the id must fit. An id of
        // 0 counts as none.
        if (adEventId !== VIDEO || !userData?.vipId) return;
        game.mgrGameVip.levelUp(userData.vipId);
        this.fill();
      },
    });
    this.fill();
  }

  /**
   * Reads everything anew from `mgrGameVip`. Levels are summed over all kinds: 2 and 1 give VIP3.
   */
  private fill(): void {
    const { mgrGameVip } = game;
    this.labelVipLevel.string = `VIP${mgrGameVip.getTotalLevel()}`;
    this.labelAccumulateMakeMoney.string = formatMoney(Math.round(mgrGameVip.getTotalMakeMoney()));
    this.labelAccumulateConserve.string = formatMoney(Math.round(mgrGameVip.getTotalConverse()));
    this.kinds.setDatas(mgrGameVip.getVipIds());
  }
  /**
   * Asks for a next level first, so no video is started for a privilege that is already at its
   * top.
   */
  private askForLevelUp(vipId: number): void {
    if (game.mgrGameVip.hasNextLevel(vipId)) game.mgrAd.triggerAdEvent(VIDEO, { vipId }, true);
    else game.mgrTip.showMsgTip('已满级');
  }
}
