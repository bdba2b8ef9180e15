/*
 * Runs the mussel stall: shows the five offers, lets the player choose one, buys it, and renews
 * the offers for a refresh or a video. The offers, prices and counts live in game.mgrMussel; the
 * dialog itself keeps just the chosen index, the last count shown and two timers. Whatever changes
 * the offers must call fillSlots afterwards, which redraws the places and applies the selection
 * again. The labels that run with time are renewed from update, ten times a second at most.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { show } from '@/kit/build';
import { purseText } from '@/kit/purse';
import { spendToEarn } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr, formatTime } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMusselBuyDialog.prefab';

/**
 * The same id starts the video, recognises its success message and counts its button as shown, so
 * the three must stay together.
 */
const MORE = AD_EVENT_DB_ID.kvideo_refresh_mussel;
/** Refreshes of the stall that a video gives. */
const REFRESHES_PER_VIDEO = 6;
/**
 * Seconds between two renewals of the gold, the refresh count and the countdown.
 */
const STEP = 0.1;
/** Seconds between two lines of the keeper. */
const SECONDS_BETWEEN_LINES = 10;

/** 贝婆婆's counter with five mussels on ice. */
export class vMusselBuyDialog extends dialog<typeof prefab>() {
  /**
   * Index into the list of offers, from 0 to 4, or -1 when nothing is chosen.
   */
  private selectIndex = -1;
  /**
   * The refresh count last handled; -1 differs from a count of 0 or more, so the first refresh
   * sets up the buttons.
   */
  private curCount = -1;
  /**
   * Starts full so that the keeper speaks on the first frame that takes time, not ten seconds
   * later.
   */
  private passTime = SECONDS_BETWEEN_LINES;
  /**
   * Starts full as well, so the labels are filled on the first update after loading.
   */
  private stepTime = STEP;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_AD_EVENT_SUCCESSD]: ({ adEventId }) => {
        // The message comes for other video events too, and those must not give refreshes here.
        if (adEventId !== MORE) return;
        game.mgrMussel.addRefreshCount(REFRESHES_PER_VIDEO);
        // Renews the stall at once, so the player need not press the refresh button after the
        // video.
        this.refreshStall();
      },
    });
    const news = game.mgrRadioStation.tellChange('MUSSEL_PRICE');
    if (news) {
      // Gives the news its full ten seconds before a random line takes its place.
      this.passTime = 0;
      this.keeper.say(`你听说了？这周付钱 ${news}。`, 'smile');
    }
    CustomTween.rotateForever(this.spriteLight, 5);
    for (const { glow } of this.musselNodes) CustomTween.rotateForever(glow, 5);
    this.fillSlots();
    this.showBlessing();
  }
  /**
   * Gathers the parts of each place in order, so that position i in this array matches index i of
   * the offers. It is built anew on each read but holds the same nodes.
   */
  private get musselNodes() {
    return ([1, 2, 3, 4, 5] as const).map((n) => ({
      button: this[`buttonPos${n}`],
      icon: this[`spriteMussel${n}`],
      name: this[`labelMussel${n}`],
      cost: this[`labelCost${n}`],
      glow: this[`nodeGlow${n}`],
      select: this[`nodeSelect${n}`],
    }));
  }

  /**
   * Redraws the five places from the current offers. A place without an offer, with none left of
   * it, or with an id that has no row is hidden, and its old labels stay unseen.
   */
  private fillSlots(): void {
    const stall = game.mgrMussel.getDailyMusselInfo();
    for (const [i, { button, icon, name, cost, glow }] of this.musselNodes.entries()) {
      const offer = stall[i];
      const row = offer && offer.num > 0 ? cfg.get_mussel_db(offer.itemId) : undefined;
      button.node.active = row !== undefined;
      if (!row) continue;
      show(icon, `game/mussel/shut-${row.look}`);
      name.string = row.name;
      cost.string = formatNumToStr(game.mgrMussel.priceOf(offer!));
      glow.active = row.id === game.mgrMussel.getBestMusselId();
    }
    // The place stays chosen, not the mussel: after a renewal the same index points to what now
    // lies there. With -1 this hides the pointers and both buying buttons.
    this.select(this.selectIndex);
  }
  private select(index: number): void {
    this.selectIndex = index;
    for (const [i, { select }] of this.musselNodes.entries()) select.active = i === index;
    this.buttonBuy.node.active = index >= 0;
    this.buttonOpen.node.active = index >= 0;
  }
  private choose(index: number, touch: Touch): void {
    // Ignores a touch that is not a click and a place the list of offers does not reach.
    if (!touch.isClick() || !game.mgrMussel.getDailyMusselInfo()[index]) return;
    this.select(index);
    CustomTween.shake(this.musselNodes[index]!.icon.node);
  }
  onTouchButtonPos1(touch: Touch): void {
    this.choose(0, touch);
  }
  onTouchButtonPos2(touch: Touch): void {
    this.choose(1, touch);
  }
  onTouchButtonPos3(touch: Touch): void {
    this.choose(2, touch);
  }
  onTouchButtonPos4(touch: Touch): void {
    this.choose(3, touch);
  }
  onTouchButtonPos5(touch: Touch): void {
    this.choose(4, touch);
  }

  /**
   * Drives two timers, one for the keeper's lines and one for the labels. Nothing runs before the
   * prefab is loaded, as the fields do not exist until then.
   */
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded()) return;
    this.passTime += dt;
    if (this.passTime > SECONDS_BETWEEN_LINES) {
      this.passTime = 0;
      // An empty list of words or an empty line falls back to the fixed text.
      this.keeper.say(randomOne(game.mgrMussel.baseConfig.npcWords) || '没有找到对话!', 'smile');
    }
    this.stepTime += dt;
    if (this.stepTime < STEP) return;
    this.stepTime = 0;
    this.refresh();
  }
  private refresh(): void {
    const { mgrMussel } = game;
    // Comes before the count is read, so a refresh earned by waiting shows in the same pass.
    mgrMussel.tryAutoAddRefreshCount();
    this.labelGold.string = purseText();
    const count = mgrMussel.getRefreshCount();
    // The buttons are worked out again only when the count changes, which spares the check for a
    // video ten times a second.
    if (count !== this.curCount) {
      this.curCount = count;
      this.offerRefresh();
    }
    this.labelRefreshCount.string = `剩余刷新次数:${count}`;
    const bCountsDown = !mgrMussel.isRefreshCountFull();
    this.labelCountDown.node.active = bCountsDown;
    this.nodeCountsDown.active = bCountsDown;
    this.labelCountDown.string = formatTime(mgrMussel.getNextRefreshTime(), '%H:%M:%S');
  }
  /**
   * Offers the video in place of the plain button when no refresh is left and a video can be
   * started. Without a video the plain button stays, even at 0.
   */
  private offerRefresh(): void {
    const bVideo = game.mgrMussel.getRefreshCount() <= 0 && game.mgrAd.preCheckCanTriggerAdEvent(MORE);
    // Must run before the next line: the old state of the button tells a new showing from a
    // repeated call, so one showing is counted once.
    if (bVideo && !this.buttonAdRefresh.node.active) game.mgrSdk.statisVideoPointEvent(MORE, 1);
    this.buttonAdRefresh.node.active = bVideo;
    this.buttonRefresh.node.active = !bVideo;
  }
  private showBlessing(): void {
    const { mgrMussel } = game;
    const top = cfg.get_mussel_db(mgrMussel.getBestMusselId() ?? 0);
    this.nodeBlessing.active = top !== undefined;
    // Without a best mussel the panel is hidden and the rest has nothing to show.
    if (!top) return;
    const count = mgrMussel.getBestRefreshedCount();
    const need = mgrMussel.baseConfig.bestNeedCount;
    show(this.spriteBestMussel, top.icon);
    // With 30 of 120 the bar stands at 0.25; the rays appear once the count reaches the need.
    this.progressBarBest.progress = count / need;
    this.spriteLight.active = count >= need;
    this.labelBlessing.string = `祝福值:${count}/${need}`;
    this.labelBestMussel.string = top.name;
    this.labelBlessingDesc.string = `每次刷新增加祝福值,祝福值满时下次刷新必出顶级蚌${top.name}`;
  }

  /**
   * Pays for and takes the chosen mussel; then gets its item id, and runs only if the purchase
   * went through. With index -1 the lookup gives undefined and nothing happens.
   */
  private buy(bTip: boolean, then?: (itemId: number) => void): void {
    const { mgrMussel } = game;
    const offer = mgrMussel.getDailyMusselInfo()[this.selectIndex];
    if (!offer) return;
    spendToEarn(mgrMussel.priceOf(offer), () => {
      const itemId = mgrMussel.buyMuseel(this.selectIndex, bTip);
      // No item id means no purchase: the selection and the stall stay as they were.
      if (!itemId) return;
      // Cleared before fillSlots, which would otherwise point at the place just bought from.
      this.selectIndex = -1;
      this.fillSlots();
      then?.(itemId);
    });
  }
  onTouchButtonBuy(): void {
    this.buy(true);
  }
  onTouchButtonOpen(touch: Touch): void {
    if (touch.isClick()) this.buy(false, (itemId) => game.mgrDirector.openDialog('vMusselOpenImmediatelyDialog', { itemId }));
  }
  onTouchButtonRefresh(): void {
    this.refreshStall();
  }
  /**
   * Uses up a refresh first and stops if there is none, so the offers change only when paid for.
   * The blessing and the buttons follow because both depend on what the refresh has changed.
   */
  private refreshStall(): void {
    if (!game.mgrMussel.tryUseRefreshCount()) return;
    game.mgrMussel.generateDailyMusselInfo();
    this.fillSlots();
    this.showBlessing();
    this.offerRefresh();
  }
  onTouchButtonAdRefresh(): void {
    // Gives nothing by itself; the reward arrives through the message handled in onResourceLoaded.
    game.mgrAd.triggerAdEvent(MORE, {}, true);
  }
}
