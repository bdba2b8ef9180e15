import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { color } from '@/kit/style';
import { floatUp } from '@/world/stage/floatUp';
import { Const } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import type { vBreakfastCustomerNode } from '../views/vBreakfastCustomerNode';
import type { vBreakfastStandDialog } from '../views/vBreakfastStandDialog';

const toTenth = (yuan: number): number => Math.round(yuan * 10) / 10;

/** The customers' money: shown as flying coins, and paid when they land or when the stall closes. */
export class Takings {
  /** 元 that are still flying to the purse, by the function that pays them. */
  private readonly owed = new Map<() => void, number>();
  /** 元 lost by rounding so far (below 0: gained). They are added to the next payment, so that small bonuses aren't lost. */
  private kept = 0;

  constructor(private readonly stall: vBreakfastStandDialog) {}

  finishCustomerGetMoney(customer: vBreakfastCustomerNode, amount: number, paid: () => void): void {
    const { stall } = this;
    const raised = game.mgrGameVip.settlement('SALE_GOODS', game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_BREAKFAST, amount));
    const yuan = toTenth(raised + this.kept);
    this.kept += raised - yuan;
    game.mgrBreakfast.addSalesVolume(yuan);
    game.mgrBreakfast.addBonus(raised - amount);
    const pay = () => {
      if (!this.owed.delete(pay)) return;
      game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, yuan, ITEM_REASON_DB_ID.breakfast);
      game.mgrTask.commitData('MSG_EARN_MONEY_BY_BRAKFAST_STAND', raised);
      paid();
    };
    this.owed.set(pay, yuan);
    const from = customer.getFoodPos();
    floatUp(stall, stall.toLocal({ x: from.x, y: from.y + 30 }), `+${yuan}`, color.sun);
    game.mgrTip.showGoldBoomTo(from, stall.nodeGold.toWorld(), 10, pay);
  }
  get inTheAir(): number {
    return [...this.owed.values()].reduce((sum, yuan) => sum + yuan, 0);
  }
  /** Pays all flying coins at once. */
  payAll(): void {
    for (const pay of [...this.owed.keys()]) pay();
  }
}
