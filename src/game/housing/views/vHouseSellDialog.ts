import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { NO_CHALLENGE } from '../estate';
import type prefab from './vHouseSellDialog.prefab';

const TYPES = Object.values(house_type);
type HouseType = (typeof TYPES)[number];

/** Sells the player's houses to 洪经理. */
export class vHouseSellDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    for (const type of TYPES) this[`labelName${type}`].string = cfg.get_house_type_db(type)!.propertyName;
    this.refresh();
    Timer.callLoop(1, () => this.refresh(), this);
  }
  private refresh(): void {
    const { mgrHouseBuy } = game;
    for (const type of TYPES) {
      this[`nodeType${type}`].active = mgrHouseBuy.isHaveHouseType(type);
      this[`labelPrice${type}`].string = formatNumToStr(mgrHouseBuy.getHouseBuyInfo(type).sellPrice);
    }
    this.emptyPage.node.active = !TYPES.some((type) => mgrHouseBuy.isHaveHouseType(type));
  }
  private sold(): void {
    this.refresh();
    game.mgrTip.showMsgTip('已成功出售!');
  }

  private sell(type: HouseType): void {
    const { mgrHouseBuy, mgrTip, mgrGameTimer, mgrBag } = game;
    const price = mgrHouseBuy.getHouseBuyInfo(type).sellPrice;
    const loan = mgrHouseBuy.getInInstallmentHouseInfo();
    const ask = (text: string, yes: () => void) => mgrTip.alertPrompt2('提示', text, '取消', '确定', null, yes);
    if (mgrGameTimer.isInChallenge()) mgrTip.showMsgTip(NO_CHALLENGE);
    else if (loan && cfg.get_house_db(loan.houseId)!.type === type) {
      const { periodPrice, restRepaymentPeriods } = loan;
      const proceeds = Math.max(0, price - periodPrice * restRepaymentPeriods);
      const text = `该房产当前售价为${price},您的该房产正处于分期还贷中,每期${periodPrice},还剩${restRepaymentPeriods}期未还,出售后将自动抵扣掉,最终你的所得金额为${proceeds},确定要出售吗?`;
      ask(text, () => {
        // The loan may have ended while the question was open.
        if (mgrHouseBuy.getInInstallmentHouseInfo()?.houseId !== loan.houseId || !mgrHouseBuy.isHaveHouseType(type, true)) return;
        mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, proceeds, ITEM_REASON_DB_ID.houseIncome);
        mgrHouseBuy.repayRestLoan(0);
        mgrHouseBuy.sellHouse(type, true);
        this.sold();
      });
    } else if (mgrHouseBuy.isHaveHouseType(type)) {
      ask(`该房产当前的售价为${price},您确定要出售吗?`, () => {
        if (!mgrHouseBuy.isHaveHouseType(type)) return;
        mgrHouseBuy.sellHouse(type);
        this.sold();
      });
    } else mgrTip.showMsgTip('名下没有该类型的房产或处于分期中不支持出售!');
  }
  onTouchButtonSell1(): void {
    this.sell(house_type.small);
  }
  onTouchButtonSell2(): void {
    this.sell(house_type.medium);
  }
  onTouchButtonSell3(): void {
    this.sell(house_type.villa);
  }
}
