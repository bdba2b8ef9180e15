/*
 * Runs the stall: it lists the goods, sells them and offers a video for more red packets. A tap in
 * a cell reaches `buy` through the context of the cell, and after a sale `refresh` and the visible
 * cells read the managers again. The video has its own cycle: `update` shows the button or the
 * waiting time, a tap hides both and starts the video, and the message about the finished video
 * leads to payment.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { formatTime } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { vNewYear2023 } from './vNewYear2023';
import type prefab from './vNewYear2023Dialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_new_year_2023_red_bag;
const COUPLET = ['旧红包换新年味', '老街坊添小欢喜'] as const;
const lines = {
  greets: '红包留下，福气拿走。',
  sold: '这个归你了，我改个横批。',
  poor: '红包不够？龙灯吐的礼物里就有。',
  gone: '这个你有了，别贪。',
};

/** Puts each character on a line of its own. */
const downwards = (words: string): string => [...words].join('\n');

/** The couplet stall, which sells things for red packets. The sign over the door names something that is sold out. */
export class vNewYear2023Dialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    game.mgrNewYear2024.leaveWithStreet(this);
    this.bFullScreen = true;
    const { mgrNewYear2023: shop } = game;
    shop.handleOpenNewYearDialog();
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
    // The first line of a couplet traditionally hangs on the right, so the right label comes
    // first.
    [this.labelRight.string, this.labelLeft.string] = COUPLET.map(downwards) as [string, string];
    this.keeper.say(lines.greets);
    this.nodeList.setCells('vNewYear2023', (item: vNewYear2023, goodId: number) => {
      // Set each time a cell is filled, so its taps lead to this dialog.
      item.context.fOnClick = (id) => this.buy(id);
      item.fillData(goodId);
    });
    this.nodeList.setDatas(Object.values(cfg.get_new_year_2023_reward_db_map()).map(({ id }) => id));
    this.labelLimit.string = `（每日红包获取上限：${cfg.get_new_year_2023_config_db(1)!.commonAddCount}）`;
    this.refresh();
  }
  private refresh(): void {
    this.labelCount.string = String(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_NEW_YEAR_RED_BAG));
    // If several things are sold out, the last one in table order gives its name to the sign.
    const gone = Object.values(cfg.get_new_year_2023_reward_db_map()).findLast(({ id }) => game.mgrNewYear2023.isSoldOut(id));
    this.labelAcross.string = gone ? `${cfg.get_item_template_db(gone.rewardItemId)!.name}卖光了` : '样样都有';
  }

  private buy(goodId: number): void {
    // Read before the purchase, so that the keeper's answer fits the state that the purchase met.
    const bGone = game.mgrNewYear2023.isSoldOut(goodId);
    const refused = game.mgrNewYear2023.buy(goodId);
    // A refusal comes back as the text to show. The keeper blames too few red packets for any
    // refusal of a thing that wasn't sold out.
    if (refused) {
      game.mgrTip.showMsgTip(refused);
      this.keeper.say(bGone ? lines.gone : lines.poor);
      return;
    }
    this.keeper.say(lines.sold);
    this.refresh();
    this.nodeList.refreshActiveCells();
  }

  // ——— video

  override update(): void {
    const { mgrAd, mgrSdk } = game;
    // Once the button is shown, nothing more happens here until `hideVideo`. This also keeps the
    // point event from being sent again on each update.
    if (!this.isResourceLoaded() || this.buttonAd.node.active || mgrAd.bInVideo) return;
    const bPossible = mgrAd.preCheckAdNoCd(VIDEO) && game.mgrNewYear2023.canLookAd();
    // A video that isn't possible counts as no wait, so neither the time nor the button appears.
    const wait = bPossible ? mgrAd.getAdEventRemainCd(VIDEO) : 0;
    this.nodeBtnAdCd.active = wait > 0;
    if (wait > 0) this.labelAdCd.string = formatTime(wait, '%H:%M:%S');
    else if (bPossible) {
      this.buttonAd.node.active = true;
      mgrSdk.statisVideoPointEvent(VIDEO, 1);
    }
  }
  onTouchButtonAd(): void {
    this.hideVideo();
    game.mgrAd.triggerAdEvent(VIDEO);
  }
  private hideVideo(): void {
    this.buttonAd.node.active = false;
    this.nodeBtnAdCd.active = false;
  }
  private onVideo({ adEventId }: VideoSeen): void {
    // The message also arrives for videos of other features, which must not pay here.
    if (adEventId !== VIDEO) return;
    game.mgrNewYear2023.payForAd();
    this.refresh();
    this.hideVideo();
  }
}
