/*
 * Shows the totals of one underground shift and, while doing so, closes the shift and pays the
 * guard. Loading the dialog fills the labels from its context and calls `pay` once, which works
 * out the gold, adds it to the bag and books the hours. The button merely closes the dialog, so
 * the payment does not wait for it.
 */
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Const } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { bookShift } from '../bookShift';
import type prefab from './vSubwayOverDialog.prefab';

export interface SubwayTotals {
  dealNpcCount: number;
  totalReward: number;
  totalFine: number;
  totalWinningAmount: number;
  /** Game hours of the shift. */
  hours?: number;
}

/** The result of a shift in the underground. It is paid when it is shown. */
export class vSubwayOverDialog extends dialog<typeof prefab, SubwayTotals>() {
  override onResourceLoaded(): void {
    const { dealNpcCount, totalReward, totalFine, totalWinningAmount } = this.context;
    // Before `pay`, which counts this shift: after it, a passenger may be worth more.
    this.labelDealt.string = `${dealNpcCount}位 +${formatNumToStr(game.mgrSubway.baseConfig.dealtReward * dealNpcCount)}`;
    const pay = this.pay();
    this.labelReward.string = `+${formatNumToStr(totalReward)}`;
    this.labelFine.string = `-${formatNumToStr(totalFine)}`;
    this.labelWinning.string = formatNumToStr(totalWinningAmount);
    this.labelPay.string = formatNumToStr(pay);
    if (dealNpcCount === 0) this.keeper.say('一位都没查。鹅今天很高兴。', 'sad');
    else if (totalFine > totalReward) this.keeper.say('投诉信我看了。字写得不错。', 'talk');
  }
  private pay(): number {
    const { dealNpcCount, totalReward, totalFine, totalWinningAmount, hours = 0 } = this.context;
    const { mgrSubway, mgrBuff, mgrGameVip, mgrBag } = game;
    game.mgrShift.close('mgrSubway');
    // Fines can use up the earnings but not take gold from the player. With a rate of 5, 4
    // passengers, 30 in rewards and 60 in fines, 20 + 30 - 60 = -10 becomes 0. Winnings are no
    // part of this sum.
    const earned = Math.max(0, mgrSubway.baseConfig.dealtReward * dealNpcCount + totalReward - totalFine);
    // The buff is applied before the VIP settlement, and rounding comes last so that the bag gets
    // whole gold.
    const pay = Math.round(mgrGameVip.settlement('INCOME', mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_SUBWAY, earned)));
    if (pay > 0) mgrBag.addItemAmount(Const.ITEM_ID_GOLD, pay, ITEM_REASON_DB_ID.subwayGuard);
    // An idle shift is still booked with its hours, but is not reported to `mgrSubway` as
    // finished.
    const bIdle = dealNpcCount + totalReward + totalFine + totalWinningAmount === 0;
    bookShift(hours, bIdle);
    if (!bIdle) mgrSubway.finishShift();
    return pay;
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
