/*
 * Runs the ticket with balls, whose two fields are scratched in either order. Both results are
 * drawn at loading. Finishing the balls pays the money at once, finishing the medal field books
 * the medal, and the way out opens only when both flags are set. Another ticket, bought or earned
 * by an advert, goes through `again`, which closes this dialog and opens a new one.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import { platform } from '@/engine/platform/platform';
import { tween } from '@/engine/tween';
import { pop } from '@/kit/bite';
import { picture } from '@/kit/build';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { medals } from '../draws';
import { pulse } from '../pulse';
import { ticketDialog } from '../TicketDialog';
import type prefab from './vLottery3Dialog.prefab';

/**
 * Compared with the id in the success message, so that other adverts don't open a new ticket.
 */
const VIDEO = AD_EVENT_DB_ID.kvideo_lottery_again;
const { scratchedBalls } = ITEM_REASON_DB_ID;
/**
 * A ticket that wins this much or more gets no golden ball.
 */
const JACKPOT = 88_888;

/** The ticket with eight balls, a winning number, and a field that may hide a medal. */
export class vLottery3Dialog extends ticketDialog<typeof prefab>() {
  /**
   * What each ball adds to the running count when it is opened, in the order of `cells`.
   */
  private bonuses: number[] = [];
  /**
   * 0 means that the field hides no medal.
   */
  private rewardMedalId = 0;
  private bRightFinish = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    game.mgrTask.commitData('MSG_OPEN_LOTTERY', 1);
    MsgHandler.registerListeners(this, {
      MSG_SCRAPE_OPEN: (i) => this.countUp(this.cells[i]!.node, this.bonuses[i]!),
      MSG_LOTTEY_EVENT_FINISH: () => this.finishBalls(),
      MSG_LOTTEY_EVENT_FINISH_RIGHT: () => this.finishMedal(),
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.again(),
    });
    // Comes before `fill`, so that the pool and the medal counts shown on the ticket are those
    // after last week's medals have been cashed.
    this.cashLastWeek();
    this.fill();
    this.keep(scratchedBalls);
    const { areaLeft, areaRight } = this;
    Object.assign(areaLeft, { nodePatterns: this.cells.map(({ node }) => node), nodeMultiple: this.labelMultiple.node });
    for (const area of [areaLeft, areaRight]) {
      area.begin();
      this.watch(area);
    }
  }
  private get cells() {
    return [this.node01, this.node02, this.node03, this.node04, this.node05, this.node06, this.node07, this.node08];
  }
  private cashLastWeek(): void {
    const reward = game.mgrLottery.cashMedals();
    if (reward > 0) game.mgrTip.showMsgTip(`上周的奖章分到了奖池里的${formatNumToStr(reward)}元`);
  }
  private fill(): void {
    const { mgrLottery, mgrTask } = game;
    const { winNum, showInfos, allReward } = mgrLottery.startLottery3();
    const { goldRatio, goldMoney } = cfg.get_lottery3_base_config_db(1)!;
    if (allReward === JACKPOT) mgrTask.commitData('MSG_LOTTERY_GOLD_BE_88888', 1);
    this.totalIncome = allReward;
    this.labelMultiple.string = String(winNum);
    this.labelRewardPool.string = formatNumToStr(mgrLottery.getLottery3RewardPool());
    let goldIndex = -1;
    for (const [i, { num, reward }] of showInfos.entries()) {
      const bWin = num === winNum;
      // After the first golden ball no more are drawn, so a ticket has at most one. With a ratio
      // of 0.1, about 57% of the tickets below the jackpot get one: 1 - 0.9^8.
      const bGold = goldIndex < 0 && allReward < JACKPOT && platform.random() < goldRatio;
      const one = this.cells[i]!;
      // The pictures count from 1: the third ball is 'b03', or 'c03' if golden.
      one.spriteIcon.loadSpriteFrame(`2d/ui/lottery3/${bGold ? 'c' : 'b'}0${i + 1}`);
      one.labelBall.string = String(num);
      one.spriteWin.active = bWin;
      one.spriteThank.active = false;
      one.spriteMoney.active = !bGold;
      one.spriteGoldMoney.active = bGold;
      one.labelMoney.string = `${formatNumToStr(reward)}元`;
      // Golden money is paid even on a ball that doesn't win. With a reward of 20 and golden money
      // of 50, the plate shows 70 on a winning ball and 50 on another.
      one.labelGoldMoney.string = `${formatNumToStr(bWin ? reward + goldMoney : goldMoney)}元`;
      // A losing ball without gold adds 0, although its reward is printed on it.
      this.bonuses.push((bWin ? reward : 0) + (bGold ? goldMoney : 0));
      if (!bGold) continue;
      goldIndex = i;
      // The draw knows nothing of the golden ball, so its money is added to the total here.
      this.totalIncome += goldMoney;
      mgrTask.commitData('MSG_LOTTERY_GOLD_PATTERN', 1);
      this.putOn(this.nodeStar, one.node);
      pulse(this.nodeStar);
    }
    this.showMedals();
    // The medal is drawn now but booked only in `finishMedal`, so the counts shown above don't
    // give it away.
    this.rewardMedalId = mgrLottery.startLottery3Medal();
    this.spriteWinImage.loadSpriteFrame(`2d/ui/lottery3/${this.rewardMedalId ? `medalBig${this.rewardMedalId}` : 'medalThanks'}`);
  }
  private showMedals(): void {
    for (const [i, label] of [this.labelMedal1, this.labelMedal2, this.labelMedal3].entries())
      label.string = String(game.mgrLottery.getLottery3MedalNum(i + 1));
  }

  /**
   * The medal still under the silver, or 0 once it has been uncovered and handled.
   */
  protected override get hiddenMedalId(): number {
    return this.bRightFinish ? 0 : this.rewardMedalId;
  }
  private finishBalls(): void {
    this.bFinish = true;
    this.showTotal();
    this.tell(game.mgrLottery.perAddScore);
    this.pay(scratchedBalls);
    this.tryFinish();
  }
  private finishMedal(): void {
    // A second message would otherwise book the medal twice.
    if (this.bRightFinish) return;
    // Set before `keep`, so that `hiddenMedalId` is 0 from here on and the medal isn't both hidden
    // and booked.
    this.bRightFinish = true;
    this.keep(scratchedBalls);
    const { mgrLottery, mgrTip } = game;
    const medalId = this.rewardMedalId;
    if (medalId > 0) {
      // Booked before the flight, which is only for show. The label changes when the copy arrives.
      mgrLottery.addLottery3MedalNum(medalId);
      mgrTip.showMsgTip(`恭喜获得${medals[medalId]}奖章`);
      this.hangUp(medalId);
    } else mgrTip.showMsgTip('可惜,没中到奖章');
    this.tryFinish();
  }
  /** Lets the medal fly to the player's other medals of this kind. */
  private hangUp(medalId: number): void {
    // Medal ids begin at 1, the array at 0.
    const small = [this.nodeMedalSmall1, this.nodeMedalSmall2, this.nodeMedalSmall3][medalId - 1]!;
    const place = this.nodeCrumbs;
    const copy = place.addChild(picture(`2d/ui/lottery3/medalBig${medalId}`));
    // The big picture, the small one and the flying copy have different parents, so both ends of
    // the flight are converted to the copy's parent.
    const from = place.toLocal(this.spriteWinImage.node.toWorld({ x: 0, y: 0 }));
    copy.setPosition(from.x, from.y);
    tween(copy)
      .to(0.3, { ...place.toLocal(small.toWorld({ x: 0, y: 0 })), scale: 0.5 })
      .call(() => {
        this.showMedals();
        pop(small);
        copy.destroy();
      })
      .start();
  }
  private tryFinish(): void {
    // Called by both finishing methods. The first call only tells the player which field is left,
    // and the second opens the way out.
    if (this.bFinish && this.bRightFinish) {
      this.showWayOut();
      this.offerAnother(VIDEO);
    } else this.labelSays.string = this.bFinish ? '奖章那块也刮开。' : '球也刮开。';
  }

  onTouchButtonProbability(): void {
    game.mgrDirector.openDialog('vLottery3ProbabilityDialog');
  }
  onTouchButtonBuy(): void {
    if (!this.bClosing) game.mgrLottery.buyAnother(3, () => this.again());
  }
  onTouchButtonAd(): void {
    // The minutes are spent before the advert starts. The new ticket opens later, on the success
    // message.
    takeTime({ minutes: game.mgrLottery.minutesOf(3), price: 0 }, () => game.mgrAd.triggerAdEvent(VIDEO, undefined, true));
  }
  private again(): void {
    this.closeDialog(true);
    game.mgrLottery.open(3);
  }
}
