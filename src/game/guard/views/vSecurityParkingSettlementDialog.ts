/*
 * Shows the totals of a parking shift, pays for it and then lets its time pass. Loading fills the
 * labels and, on the way, closes the shift, records its hours as owed and adds the gold; the
 * button later runs the caller's callback, closes the dialog and goes on to the passing of hours,
 * directly or by way of a story. Paying belongs to loading, so it must happen once per dialog.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Const } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { bookShift } from '../bookShift';
import { GUARD_JOB } from '../mgrSecurityGuard';
import { type ParkingTotals, parkingReward } from '../parking/reward';
import type prefab from './vSecurityParkingSettlementDialog.prefab';

/** Cars that have to be parked, without any accident, for 邢队's story. */
const CARS_FOR_STORY = 6;

/** The result of a shift at the car park. The shift is paid when this is shown, and its hours pass when it is closed. */
export class vSecurityParkingSettlementDialog extends dialog<typeof prefab, ParkingTotals & { fOnSettlement?: () => void }>() {
  override onResourceLoaded(): void {
    const { context } = this;
    this.labelParked.string = String(context.parkingFinishCount);
    this.labelExited.string = String(context.exitingFinishCount);
    this.labelFailed.string = String(context.parkingFailedCount);
    this.labelNotDeal.string = String(context.accidentNotDealCount);
    this.labelGood.string = String(context.accidentDealGoodCount);
    this.labelBad.string = String(context.accidentDealBadCount);
    this.labelComplaint.string = String(context.accidentComplaintCount);
    // Filling this label is also what pays the shift: a second call would add the gold and book
    // the hours again.
    this.labelPay.string = formatNumToStr(this.pay());
    // The first match wins, so a shift with no parked car gets this remark even if it had no
    // bumps. With none matching, such as 5 parked and one settled bump, the layout's own words
    // stay.
    if (context.parkingFinishCount === 0) this.keeper.say('一辆都没停进去。场子倒是干净。', 'sad');
    else if (this.bumps === 0) this.keeper.say('一道印子都没有？……我再看一遍。', 'wow');
    else if (context.accidentComplaintCount > 0) this.keeper.say('投诉信我收着。规矩第一条：别拱火。', 'angry');
  }
  private get bumps(): number {
    const { accidentNotDealCount, accidentDealGoodCount, accidentDealBadCount, accidentComplaintCount } = this.context;
    return accidentNotDealCount + accidentDealGoodCount + accidentDealBadCount + accidentComplaintCount;
  }
  private pay(): number {
    const { mgrShift, mgrBuff, mgrGameVip, mgrBag } = game;
    // With a duration of 8 and 0.5 worked, this gives 4 hours, owed below as 14400 seconds.
    const hours = cfg.get_security_guard_job_db(GUARD_JOB.parking)!.duration * this.context.worked;
    mgrShift.close('mgrSecurityGuard');
    mgrShift.owe(3600 * hours);
    // A negative reward counts as 0 before the bonuses, so a bad shift costs no gold here.
    const earned = mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_SECURITY_GUARD, Math.max(0, parkingReward(this.context)));
    // Rounded before it is both added to the bag and returned, so the label shows the amount paid.
    const pay = Math.round(mgrGameVip.settlement('INCOME', earned));
    if (pay > 0) mgrBag.addItemAmount(Const.ITEM_ID_GOLD, pay, ITEM_REASON_DB_ID.carPark);
    const { parkingFinishCount, exitingFinishCount } = this.context;
    bookShift(hours, parkingFinishCount + exitingFinishCount === 0);
    return pay;
  }
  onTouchButtonSure(): void {
    // A second tap during closing would run the callback and pass the hours again.
    if (this.bClosing) return;
    this.context.fOnSettlement?.();
    this.closeDialog();
    // Last, because the hours that pass may end the day.
    const goHome = () => game.mgrShift.passHours();
    if (this.bumps === 0 && this.context.parkingFinishCount >= CARS_FOR_STORY) game.mgrSecurityGuard.tellNoScratch(goHome);
    else goHome();
  }
}
