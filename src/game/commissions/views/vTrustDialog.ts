/*
 * Runs the board: a fixed row of places is built once and then filled again from mgrTrust after
 * changes. A loop keeps the countdown and the automatic refresh going, and MSG_TRUST_REFRESH_ALL
 * redraws the board through fill. Touches on a notice come back as callbacks, which change the
 * state in mgrTrust first and draw afterwards. A refresh by video passes from the button to the ad
 * event, and only its success message leads to doAdRefresh.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type { TrustInfo } from '../mgrTrust';
import type prefab from './vTrustDialog.prefab';
import { vTrustItem } from './vTrustItem';

const REFRESH = AD_EVENT_DB_ID.kvideo_trust_refresh;
const CELL = 186;

/** The board on which the neighbours ask for favours. */
export class vTrustDialog extends dialog<typeof prefab>() {
  /**
   * While true, a card is spent without asking. The choice belongs to this dialog object and
   * starts as true in each new one.
   */
  private bUseTrustCard = true;
  private items: vTrustItem[] = [];

  override onResourceLoaded(): void {
    const { mgrTrust } = game;
    // Comes before the first fill, so that an automatic refresh that is due now is already done
    // when the notices are read; the listener for refreshes is registered only further down.
    this.refreshTime();
    const count = mgrTrust.config.taskMaxCount;
    this.items = Array.from({ length: count }, (_, i) => {
      const item = new vTrustItem({ fOnClickAccept: (info) => this.accept(info), fOnClickGiveUp: (info) => this.giveUp(info) });
      // Centres the row around 0: five places stand at -372, -186, 0, 186 and 372.
      item.setPosition((i - (count - 1) / 2) * CELL, 0);
      this.nodeList.addChild(item);
      return item;
    });
    this.fill();
    Timer.callLoop(1, () => this.refreshTime(), this);
    CustomTween.rotateForever(this.spriteLight.node, 5);
    MsgHandler.registerListeners(this, {
      // vTrustAssignDialog listens to the same message for its own video, so the id decides who
      // acts.
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === REFRESH && mgrTrust.doAdRefresh(),
      MSG_TRUST_REFRESH_ALL: () => this.fill(),
    });
  }
  override onOpenDialogCompleted(): void {
    this.bFullScreen = true;
    const { buttonUseCard, buttonFreeRefresh } = this;
    // The property names become part of the guide's keys, such as vTrustDialog.buttonUseCard, so
    // renaming a button changes its key.
    for (const [name, { node }] of Object.entries({ buttonUseCard, buttonFreeRefresh }))
      game.mgrGuide.registerGuideNode(`vTrustDialog.${name}`, node);
  }

  private refreshTime(): void {
    // Tried before the text is read, so the countdown shown is the one that holds after a refresh.
    game.mgrTrust.tryAutoRefresh();
    this.labelRefreshTime.string = game.mgrTrust.getNextAutoRefreshTimeStr();
  }

  private fill(): void {
    this.fillNotices();
    const canWatch = game.mgrAd.preCheckAdNoCd(REFRESH);
    this.buttonFreeRefresh.node.active = canWatch;
    if (canWatch) game.mgrSdk.statisVideoPointEvent(REFRESH, 1);
    this.labelAdCount.string = `今日免费刷新剩余${game.mgrTrust.getTodayAdLeftCount()}次`;
    this.showCards();
    this.nodeUse.active = this.bUseTrustCard;
  }
  private fillNotices(): void {
    const { mgrTrust } = game;
    const infos = mgrTrust.getAllTrustInfos();
    // Places beyond the last notice get undefined and show themselves as empty.
    for (const [i, item] of this.items.entries()) item.fillData(infos[i]);
    const { oneDayMaxFinishTask } = mgrTrust.config;
    // Shows what is left, not what is used: with a limit of 5 and 2 accepted it reads 3, followed
    // by /5.
    this.labelTodayAcceptCount.string = String(oneDayMaxFinishTask - mgrTrust.getTodayAcceptTrustCount());
    this.labelTodayAcceptMaxCount.string = `/${oneDayMaxFinishTask}`;
  }
  private showCards(): void {
    this.labelTrustCardAmount.string = String(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_TRUST_CARD));
  }

  // ——— taking a notice down

  private accept({ id }: TrustInfo): void {
    const { mgrTrust, mgrTip, mgrBag } = game;
    // The free accepts of the day go first; a card comes into play only when canAcceptTrust
    // refuses.
    if (mgrTrust.canAcceptTrust()) {
      mgrTrust.doAcceptTrust(id, false);
      this.fillNotices();
    } else if (mgrBag.getItemAmount(ItemConst.ITEM_ID_TRUST_CARD) < 1) mgrTip.showMsgTip('今日已达接受上限');
    else if (this.bUseTrustCard) this.acceptByCard(id);
    else mgrTip.alertPrompt2('提示', '是否消耗1张委托券接取委托？', '不了', '好的', null, () => this.acceptByCard(id));
  }
  private acceptByCard(id: number): void {
    game.mgrTrust.doAcceptTrust(id, true);
    // Accepting by card can change the number of cards too, so both displays are drawn again.
    this.showCards();
    this.fillNotices();
  }
  private giveUp(info: TrustInfo): void {
    // The notices are redrawn only through the callback, so backing out of the dialog changes
    // nothing here.
    game.mgrDirector.openDialog('vTrustGiveUpDialog', { info, fOnGiveUp: () => this.fillNotices() });
  }

  onTouchButtonUseCard(): void {
    this.bUseTrustCard = !this.bUseTrustCard;
    this.nodeUse.active = this.bUseTrustCard;
  }
  onTouchButtonFreeRefresh(): void {
    if (this.bClosing) return;
    const { mgrTrust, mgrTip, mgrAd } = game;
    // Both refusals come before the video, so the player does not watch one for nothing.
    if (mgrTrust.getTodayAdLeftCount() <= 0) mgrTip.showMsgTip('今日免费刷新次数已用完');
    else if (mgrTrust.getCanRefreshTrustCount() <= 0) mgrTip.showMsgTip('所有委托都在进行中，暂不能刷新');
    else {
      // Shared by the direct way and the confirmed one; it starts the video and leaves the refresh
      // to the success listener.
      const watch = () => mgrAd.triggerAdEvent(REFRESH, {}, true);
      // With 2 stories waiting the player is asked first, with 0 the video starts at once.
      const stories = mgrTrust.getWaitingStories().length;
      const asks = `板上有${stories}件带故事的委托还没接。换下来，要等他们再贴。`;
      if (stories) mgrTip.alertLoss('免费刷新', asks, '先留着', '换一批', watch);
      else watch();
    }
  }
  onTouchButtonAssignTrust(): void {
    if (game.mgrTrust.isCanAssignTrust()) game.mgrDirector.openDialog('vTrustAssignDialog');
  }
}
