/*
 * Runs the festival's main window: tabs switch between the pages, which hold the day's tasks, the
 * great rewards, counts of dragon wood and red packets, and ways to other places. Loading wires
 * the tabs and task cards and then draws everything once; later taps redraw what they may have
 * changed. The festival's data stays in game.mgrNewYear2024 and the bag, so the refresh methods
 * read it afresh, while the dialog itself remembers just the open page and the tapped reward. Taps
 * that take the player to another place go through goTo or travel, and both close the dialog.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { trips } from '@/world/trips';
import { feastDay, feastWindow } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { leadTo } from '@/zvframework/leadTo';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { places, prizes } from '../hub';
import type prefab from './v2024YearActivityDialog.prefab';

/** `stays`: seconds that an explanation is shown. `left`: its distance to the left of the finger. */
const TIP = { stays: 3, left: 50 } as const;
/** The keeper's lines about the list of tasks, a different one each day. */
const plans = ['今天就三件事。我写下来了。', '做完打勾。勾要打圆一点，过年。', '不急，龙也没催。它还没有嘴。', '这三件做完，你就是骨干。龙骨的骨。'];
/** Loading screens for the way into the street and out of it. */
const [IN, OUT] = [1, 4];

/**
 * getMonth() counts from 0, hence the + 1: month 1 and day 9 give 2月9日. Both parts follow the
 * device's local time zone.
 */
const dayText = (time: number): string => {
  const date = new Date(time);
  return `${date.getMonth() + 1}月${date.getDate()}日`;
};

/** The festival's dialog, with six pages. */
export class v2024YearActivityDialog extends dialog<typeof prefab>() {
  curPageIndex = 0;
  /** Index of the great reward that was tapped last; −1 for none. */
  selectIdx = -1;

  /**
   * The order must match the tabs, since refreshPage compares the position in this list with the
   * index that the tabs hand over. As a getter it looks the nodes up when they are used, not while
   * the object is being built.
   */
  private get pages(): Node[] {
    return [this.nodePage1, this.nodePage2, this.nodePage3, this.nodePage4, this.nodePage5, this.nodePage6];
  }

  override onResourceLoaded(): void {
    game.mgrNewYear2024.leaveWithStreet(this);
    this.bFullScreen = true;
    this.tabsPages.fOnChosen = (page) => {
      this.curPageIndex = page;
      this.refreshPage();
    };
    const bHere = game.mgrNewYear2024.isInYear2024Area();
    this.buttonMoveInYear.node.active = !bHere;
    this.buttonMoveOutYear.node.active = bHere;
    // The remainder keeps the index inside the list of four lines: day 6 gives 6 % 4 = 2, the
    // third line.
    this.keeper.say(plans[feastDay() % plans.length]!);
    // Passing true attaches the callbacks to the cards. Later refreshes leave them in place and
    // only show new data.
    this.refreshTaskInfo(true);
    this.refreshPage();
    this.refreshTipSelect();
    this.refreshTip();
  }

  refreshPage(): void {
    for (const [i, page] of this.pages.entries()) page.active = i === this.curPageIndex;
    this.refreshFigures();
  }
  /**
   * Writes the labels without looking at curPageIndex, so the numbers are current whichever page
   * is shown next.
   */
  private refreshFigures(): void {
    const { mgrNewYear2024: feast, mgrBag } = game;
    const [start, end] = feastWindow('newYear');
    // The window's end is taken as the first moment after the festival. One millisecond less makes
    // an end at local midnight print as the day before.
    this.labelActivityTime.string = `${dayText(start)}到${dayText(end - 1)}`;
    this.labelCloudAmount.string = String(mgrBag.getItemAmount(ItemConst.ITEM_ID_DRAGON_WOOD));
    this.labelCurDayAmount.string = `今天捡到${feast.record.rebateDragonCloudNum}`;
    this.labelCurDayLimitAmount.string = `/${feast.baseConfig.dragonCloudSingleDayNum}`;
    const { sent, sentMoney, got, gotMoney } = feast.getPacketCount();
    this.labelSendRedPacketNum.string = String(sent);
    this.labelSendMoneyNum.string = `共${formatNumToStr(sentMoney)}元`;
    this.labelGetRedPacketNum.string = String(got);
    this.labelGetMoneyNum.string = `共${formatNumToStr(gotMoney)}元`;
    const greeted = feast.record.sendRedPacketIds.length;
    this.labelPackets.string = greeted > 0 ? `已经有${greeted}位街坊回过红包。头一回拜年，人人都有。` : '见了人先拜年。头一回拜，人人都有红包回你。';
  }

  // ——— tasks of the day

  refreshTaskInfo(bBind = false): void {
    const taskIds = game.mgrNewYear2024.getTaskIds();
    for (const [i, card] of [this.nodeTask1, this.nodeTask2, this.nodeTask3].entries()) {
      if (bBind) {
        // A claim that the manager turns down stops at the && and redraws nothing.
        card.fOnReceive = (taskId) => game.mgrNewYear2024.tryReceiveTaskReward(taskId) && this.refreshAll();
        card.fOnGo = (taskId) => this.goTo(cfg.get_year2024_task_db(taskId)?.pathPoint);
      }
      // With fewer than three tasks the index runs past the list, and the card gets undefined.
      card.show(taskIds[i]);
    }
  }
  private refreshAll(): void {
    this.refreshTaskInfo();
    this.refreshFigures();
  }
  /**
   * A task without a config row passes undefined, which the default turns into an empty path.
   */
  private goTo(pathPoint = ''): void {
    leadTo(pathPoint);
    this.closeDialog();
  }

  // ——— great prizes

  clickTip(index: number, { x, y }: { x: number; y: number }): void {
    this.selectIdx = index;
    this.refreshTipSelect();
    // The look has to be recorded before refreshTip reads the record, or the question mark would
    // stay on the reward just tapped.
    game.mgrNewYear2024.clickActivityTip(index);
    this.refreshTip();
    this.labelTip.string = prizes[index]!.how;
    const tip = this.nodeTip;
    // An earlier tap may still have its countdown running; left alone, it would hide the new
    // explanation too early.
    stopTweens(tip);
    // The finger's position is shifted left first and then converted into the parent's
    // coordinates, because setPosition works in those.
    const at = tip.parent!.toLocal({ x: x - TIP.left, y });
    // Keeps the explanation within 300 of the parent's middle: a local x of 420 becomes 300, and
    // −350 becomes −300. The height isn't limited.
    tip.setPosition(Math.max(-300, Math.min(300, at.x)), at.y);
    tip.active = true;
    // Only the explanation goes away after the delay; selectIdx and the frame around the reward
    // stay.
    tween(tip).delay(TIP.stays).set({ active: false }).start();
  }
  private refreshTipSelect(): void {
    for (const [i, node] of [this.nodeSelect1, this.nodeSelect2, this.nodeSelect3, this.nodeSelect4].entries()) node.active = i === this.selectIdx;
  }
  /** Shows question marks on great rewards that the player hasn't looked at yet. */
  private refreshTip(): void {
    const { activityRewardTipClickedIdxs: asked } = game.mgrNewYear2024.record;
    for (const [i, node] of [this.nodeTip1, this.nodeTip2, this.nodeTip3, this.nodeTip4].entries()) node.active = !asked.includes(i);
  }
  private askAbout(index: number, touch: Touch): void {
    // Indexes here count from 0 and serve for prizes, the frames and the record alike, so button 1
    // stands for index 0.
    if (touch.isClick()) this.clickTip(index, touch.getLocation());
  }
  onTouchButtonClick1(touch: Touch): void {
    this.askAbout(0, touch);
  }
  onTouchButtonClick2(touch: Touch): void {
    this.askAbout(1, touch);
  }
  onTouchButtonClick3(touch: Touch): void {
    this.askAbout(2, touch);
  }
  onTouchButtonClick4(touch: Touch): void {
    this.askAbout(3, touch);
  }

  // ——— visits to places

  onTouchButtonProgress(): void {
    // The task cards and figures are drawn again on closing, since they don't follow changes made
    // in the other dialog by themselves.
    game.mgrDirector.openDialog('v2024YearProgressRewardDialog', { fOnDialogClose: () => this.refreshAll() });
  }
  private travel(loadingId: number, touch: Touch): void {
    if (!touch.isClick()) return;
    // A non-empty busyTip is both the refusal and its text. The dialog then stays open, so the
    // player can try again.
    if (trips.busyTip) {
      game.mgrTip.showMsgTip(trips.busyTip);
      return;
    }
    this.closeDialog();
    game.mgrDirector.openDialog('vCurrency2LoadingDialog', { loadingId });
  }
  onTouchButtonMoveInYear(touch: Touch): void {
    this.travel(IN, touch);
  }
  onTouchButtonMoveOutYear(touch: Touch): void {
    this.travel(OUT, touch);
  }
  private visit(menu: number, touch: Touch): void {
    // Looks the place up by its menu number, not by its position in the list. The number has to
    // exist there, as nothing handles a miss.
    if (touch.isClick()) this.goTo(places.find((place) => place.menu === menu)!.at);
  }
  onTouchButtonPlace4(touch: Touch): void {
    this.visit(4, touch);
  }
  onTouchButtonPlace5(touch: Touch): void {
    this.visit(5, touch);
  }
  onTouchButtonPlace6(touch: Touch): void {
    this.visit(6, touch);
  }
}
