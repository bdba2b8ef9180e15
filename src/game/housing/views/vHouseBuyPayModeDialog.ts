import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { watchPurse } from '@/kit/purse';
import { lookLike } from '@/kit/words';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { askToBuy, NO_CHALLENGE, ONE_EACH } from '../estate';
import { statements } from '../mgrHouseBuy';
import type prefab from './vHouseBuyPayModeDialog.prefab';

const PAPER = { [house_type.small]: '五日流水', [house_type.medium]: '十日流水' } as const;
/** After the flood no instalment is collected, so the bank grants no new ones. */
const NO_LOANS = '大水以后，银行不放贷了';

/** Pays for a house at once, or in instalments every third day. */
export class vHouseBuyPayModeDialog extends dialog<typeof prefab, { houseId?: number }>() {
  bHaveQualifications = false;
  totalPrice = 0;
  downPayments = 0;
  periodPrice = 0;
  totalPeriod = 0;

  private get houseId(): number {
    return this.context.houseId ?? 1;
  }
  private get type(): number {
    return cfg.get_house_db(this.houseId)!.type;
  }

  private get noLoans(): boolean {
    return game.mgrCataclysm2.isAterCataclysm();
  }

  override onResourceLoaded(): void {
    const { type } = this;
    watchPurse(this.labelMoney);
    const { totalPrice, downPayments, periodPrice, totalPeriod } = game.mgrHouseBuy.getHouseBuyInfo(type);
    Object.assign(this, { totalPrice, downPayments, periodPrice, totalPeriod });
    this.bHaveQualifications = game.mgrHouseBuy.isHaveLoanQualifications(type);
    this.labelTotalPrice.string = formatNumToStr(totalPrice);
    this.labelDownPayments.string = formatNumToStr(downPayments);
    this.labelPeriod.string = `每期（${cfg.get_house_buy_base_config_db(1)!.housingLoanDuration}天）`;
    this.labelPeriodPrice.string = formatNumToStr(periodPrice);
    this.labelTotalPeriod.string = String(totalPeriod);
    // Rounded down, so that an interest of 20 % can show as 19 %.
    this.labelInterestRate.string = `${Math.floor(100 * ((totalPeriod * periodPrice) / (totalPrice - downPayments) - 1))}%`;
    this.nodeInstalments.active = type !== house_type.villa;
    this.labelBan.string = this.noLoans ? NO_LOANS : '流水还没达标';
    this.nodeBan.active = this.noLoans || !this.bHaveQualifications;
    if (this.refusal(true)) lookLike(this.buttonPay1, 'off');
    if (this.refusal(false)) lookLike(this.buttonPay2, 'off');
  }

  /** Why the house can't be bought this way; null when it can. */
  private refusal(bFull: boolean): string | null {
    const { mgrGameTimer, mgrHouseBuy, mgrBag } = game;
    const { type } = this;
    if (mgrGameTimer.isInChallenge()) return NO_CHALLENGE;
    if (!bFull && this.noLoans) return NO_LOANS;
    if (!bFull && mgrHouseBuy.isBreakPromise()) return '当前正处于失信状态，无法分期购房！';
    if (mgrHouseBuy.isHaveHouseType1(type)) return ONE_EACH;
    if (bFull) return game.mgrBag.gold < this.totalPrice ? '余额不足！不足以支付全款！' : null;
    if (mgrHouseBuy.getInInstallmentHouseInfo()) return '已有房子正在分期中,最多只能同时分期购买一套房!';
    if (game.mgrBag.gold < this.downPayments) return '余额不足！不足以支付首付！';
    if (type !== house_type.small && type !== house_type.medium) return null;
    if (mgrBag.getItemAmount(statements[type].itemId) === 0) return `您还未开具${PAPER[type]}证明哦`;
    return this.bHaveQualifications ? null : `你的${PAPER[type]}还未达标哦,可以在背包中查看详情!`;
  }
  private ask(bFull: boolean): void {
    const refusal = this.refusal(bFull);
    const [price, reason] = bFull ? [this.totalPrice, ITEM_REASON_DB_ID.housePaid] : [this.downPayments, ITEM_REASON_DB_ID.houseDownPayment];
    if (refusal) game.mgrTip.showMsgTip(refusal);
    else askToBuy(this.houseId, this.type, price, reason, bFull);
  }
  onTouchButtonPay1(): void {
    if (!this.bClosing) this.ask(true);
  }
  onTouchButtonPay2(): void {
    if (!this.bClosing) this.ask(false);
  }
}
