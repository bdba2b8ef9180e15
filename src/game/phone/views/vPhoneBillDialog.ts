/*
 * Adds up the family's day, shows it line by line and settles it once. On loading, `buildUI` calls
 * the line methods, which fill the labels and also add to `needPayPrice` and `income`; the buttons
 * are chosen last, from those sums. Paying, a watched video or unpaid rent lead to `settle`, which
 * books the income and then closes the dialog. With an unpaid loan, `confiscateHouse` calls
 * `finish` when it is done.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID as AD, ITEM_REASON_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { purseText } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { formatNumToStr, getNumberStr } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPhoneBillDialog.prefab';

/**
 * Start height of the page, from which it slides up to 0.
 */
const BELOW = -700;
const RENT = 1;
const LOAN = 2;
const FIELDS = '地里';

interface BillContext {
  fOnFinished?(): void;
}

/** The evening bill of the family: rent or loan, wages and food. */
export class vPhoneBillDialog extends dialog<typeof prefab, BillContext>() {
  /**
   * Sum of the rent and the loan payment due today. Food is not in it, because it is taken off
   * `income`.
   */
  needPayPrice = 0;
  /** Wages of the family without the cost of its food; may be negative. */
  income = 0;
  /**
   * Decides what paying and refusing do. It becomes LOAN as soon as a loan payment is due, even if
   * rent was added before.
   */
  liveType: typeof RENT | typeof LOAN = RENT;
  /**
   * Set when the income is booked, so that a second call can't book it again.
   */
  bGetParents = false;
  bFinished = false;

  /**
   * `Object.assign` changes and returns the caller's own context object, so `fOnFinished` stays on
   * it.
   */
  constructor(context: BillContext & DialogContext = {}) {
    super(Object.assign(context, { bImmediately: true }));
  }

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuc });
    // The bill can't be closed without settling it.
    this.buttonBack.node.active = false;
    // Must come before `buildUI`, which reads today's salaries.
    game.mgrHouseBuy.generateTodaySalary();
    this.nodeRoot.y = BELOW;
    tween(this.nodeRoot).to(0.3, { y: 0 }, ease.backOut).start();
    this.buildUI();
  }

  // ——— lines

  private show(line: string, bShown: boolean, texts: Record<string, string> = {}): void {
    // The names are looked up at run time, so the compiler doesn't catch a misspelt one. Labels
    // are written even when their line is hidden.
    (Reflect.get(this, line) as Node).active = bShown;
    for (const [label, text] of Object.entries(texts)) (Reflect.get(this, label) as Label).string = text;
  }
  /**
   * Run this once per dialog: the line methods add to `needPayPrice` and `income` without
   * resetting them, so a second run would count everything twice.
   */
  buildUI(): void {
    const { mgrHouseBuy, mgrBag, mgrGameTimer } = game;
    const gold = mgrBag.gold;
    const { earned, spent } = mgrHouseBuy.moneyOf(mgrGameTimer.getCurDayIndex());
    this.labelRestMoney.string = purseText();
    this.labelTodayIncome.string = `${formatNumToStr(earned)}块`;
    this.labelTodayExpend.string = `${formatNumToStr(spent)}块`;
    const bRent = this.showRent();
    const bLoan = this.showLoan();
    this.showWork('Ma', '妈妈', mgrHouseBuy.getFieldPay('ma'));
    this.showWork('Fa', '爸爸', mgrHouseBuy.getFieldPay('fa'));
    // No meal is counted while `getParentsEnterPassDay` gives 0, even with the family in town.
    const bHere = mgrHouseBuy.isFamilyInTown() && mgrHouseBuy.getParentsEnterPassDay() > 0;
    this.showFood('Ma', bHere, mgrHouseBuy.getMaFoodPay());
    this.showFood('Fa', bHere, mgrHouseBuy.getFaFoodPay());
    this.showFood('Sister', bHere && mgrHouseBuy.isSisterComed(), mgrHouseBuy.getSisterFoodPay());
    this.show('nodeFamily', this.income !== 0, {
      labelFamily: this.income > 0 ? '家里一共添了' : '家里一共用了',
      labelFamilyIncome: getNumberStr(this.income),
    });
    // The income counts towards the payment before it is booked. With 100 gold, 150 due and an
    // income of 60, 100 >= 90 holds and the bill can be paid; with an income of -20 the limit is
    // 170 and it can't.
    this.showButtons(bRent || bLoan, gold >= this.needPayPrice - this.income);
  }
  private showRent(): boolean {
    const bDue = !game.mgrHouseBuy.isHaveCanUseHouse();
    const price = bDue ? game.mgrHouseBuy.getRentHousePrice() : 0;
    this.needPayPrice += price;
    this.show('nodeRent', bDue, { labelPrice1: String(price) });
    return bDue;
  }
  private showLoan(): boolean {
    const loan = game.mgrHouseBuy.getInInstallmentHouseInfo();
    const bOpen = loan !== undefined && !loan.sellDayIndex;
    // With the next payment on day 12, day 10 gives 2 and shows '2天后'; day 12 gives 0 and the
    // payment is due. An overdue payment gives a negative number and is due as well.
    const days = loan ? loan.nextRepayDayIndex - game.mgrGameTimer.getCurDayIndex() : 0;
    const bDue = bOpen && days <= 0;
    this.show('nodeHousingLoan', bDue, { labelRestPeriod: `房贷(剩余${loan?.restRepaymentPeriods}期)`, labelPrice2: String(loan?.periodPrice) });
    this.show('nodeRepayLoan', bOpen && !bDue, { labelRepayLoan: `${days}天后` });
    // Past this check TypeScript knows that `loan` is defined.
    if (!bDue) return false;
    this.needPayPrice += loan.periodPrice;
    this.liveType = LOAN;
    return true;
  }
  /** `fieldPay`: 元 that this parent earned in the player's own fields today; 0 for none. */
  private showWork(who: 'Ma' | 'Fa', name: string, fieldPay: number): void {
    const { mgrHouseBuy } = game;
    const bWorks = fieldPay > 0 || mgrHouseBuy[`is${who}WorkToday`]();
    const work = fieldPay > 0 ? FIELDS : (cfg.get_parents_work_db(mgrHouseBuy[`get${who}WorkInfo`]().workId)?.name ?? '');
    // Pay from the fields replaces the salary and has no overtime: a `fieldPay` of 30 shows +30
    // and hides the overtime line.
    const { salary, extra } = fieldPay > 0 ? { salary: fieldPay, extra: 0 } : mgrHouseBuy[`get${who}TodaySalary`]();
    const texts = { [`labelWorkDesc${who}`]: `${work}收入（${name}）`, [`labelPrice${who}`]: String(salary), [`labelPrice${who}2`]: `+${salary}` };
    this.show(`nodeTransfer${who}`, bWorks, texts);
    this.show(`nodeOverTime${who}`, bWorks && extra !== 0, { [`labelPrice${who}Extra`]: String(extra), [`labelPrice${who}Extra2`]: `+${extra}` });
    if (bWorks) this.income += salary + extra;
  }
  private showFood(who: 'Ma' | 'Fa' | 'Sister', bEats: boolean, price: number): void {
    this.show(`nodeFoodPay${who}`, bEats, { [`labelFoodPay${who}`]: String(price), [`labelFoodPay${who}2`]: `-${price}` });
    // Food lowers the income instead of raising the sum due, so it never makes the pay button
    // appear by itself.
    if (bEats) this.income -= price;
  }
  /**
   * Shows one of three: the plain button if nothing is due, the pay button if the money suffices,
   * otherwise the choice between refusing and the video.
   */
  private showButtons(bDue: boolean, bAffordable: boolean): void {
    this.buttonOk.node.active = !bDue;
    this.buttonRepayment.node.active = bDue && bAffordable;
    this.nodeNoPay.active = bDue && !bAffordable;
    if (!this.nodeNoPay.active) return;
    const bOffered = game.mgrAd.preCheckCanTriggerAdEvent(AD.kvideo_free_repay_housingloan);
    this.buttonAd.node.active = bOffered;
    // Counted when the offer is shown, not when it is tapped.
    if (bOffered) game.mgrSdk.statisVideoPointEvent(AD.kvideo_free_repay_housingloan, 1);
  }

  // ——— settling

  private getParentsIncome(): void {
    if (this.bGetParents) return;
    this.bGetParents = true;
    const { mgrHouseBuy, mgrBag } = game;
    if (this.income !== 0) {
      // A negative income is booked here too, which is how food that costs more than the wages is
      // paid.
      mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, this.income, ITEM_REASON_DB_ID.familyIncome);
      mgrHouseBuy.addFamilyIncome(this.income);
    }
    // Depends on the job alone; pay from the fields doesn't lead here.
    if (mgrHouseBuy.isMaWorkToday()) mgrHouseBuy.useMaPower();
    if (mgrHouseBuy.isFaWorkToday()) mgrHouseBuy.useFaPower();
  }
  private finish(): void {
    if (this.bFinished) return;
    this.bFinished = true;
    this.context.fOnFinished?.();
    this.closeDialog();
  }
  private settle(): void {
    this.getParentsIncome();
    this.finish();
  }

  onTouchButtonOk(): void {
    this.settle();
  }
  /**
   * The check on `bFinished` keeps a second tap from charging again.
   */
  onTouchButtonRepayment(): void {
    if (this.bFinished) return;
    game.mgrBag.charge(this.needPayPrice, ITEM_REASON_DB_ID.houseInstalment);
    if (this.liveType === LOAN) game.mgrHouseBuy.repayLoan();
    this.settle();
  }
  /**
   * Settles nothing yet; that waits for the message handled by `onMsgAdvSuc`.
   */
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(AD.kvideo_free_repay_housingloan, {}, true);
  }
  /**
   * Settles without charging `needPayPrice`. Other videos send the same message, hence the
   * comparison of ids.
   */
  private onMsgAdvSuc({ adEventId }: VideoSeen): void {
    if (adEventId === AD.kvideo_free_repay_housingloan) this.settle();
  }
  onTouchButtonNoRepay(): void {
    if (this.bFinished) return;
    // Hidden first, so that neither button can be tapped again while the house is being taken.
    this.nodeNoPay.active = false;
    if (this.liveType === LOAN) game.mgrHouseBuy.confiscateHouse(() => this.finish());
    else {
      game.mgrHouseBuy.noAffordRent();
      this.settle();
    }
  }
}
