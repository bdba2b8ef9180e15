/*
 * Books the money and experience of each order and shows them on the floor and the panel. serve
 * and disappoint lead through profitPerOrder to earn or fine, which change a running total here
 * and the purse in game.mgrExpress by the same amount. Wages take their own way through payWages.
 * A subclass supplies the people, and role, nodeRoot and panel must be set before the first order.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { floatUp } from '@/world/stage/floatUp';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { sum } from '@/zvframework/tools/data';
import { random } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { ExpressNpcKind, ExpressNpcType } from '../kinds';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import type { ExpressCustomerTypeRow } from '../rows';
import type { vExpressGameDialog } from '../views/vExpressGameDialog';
import type { ExpressRoleCtl } from './ExpressRoleCtl';

/** How an order ends. */
type ExpressEarnings = 'succeed' | 'fail';
/** Counts what a shift at the station earns and costs: orders, fines and the employees' wages. */
export abstract class ExpressTill extends Component {
  role!: ExpressRoleCtl;
  nodeRoot!: Node;
  panel!: vExpressGameDialog;
  abstract getNpc(npcId: number): ExpressNpcBase | undefined;
  abstract getNpcs(): ReadonlyMap<number, ExpressNpcBase>;

  /**
   * Counts failed orders as well as paid ones.
   */
  dealNpcCount = 0;
  penalty = 0;
  earnings = 0;
  staffWagesUse = 0;
  dealExpNumber = 0;
  /**
   * What the latest call of earn brought in, after its raises. showAddCoin prints it, so it has to
   * run after earn and before the next one.
   */
  private lastEarned = 0;

  typeOf({ typeId }: ExpressNpcBase): ExpressCustomerTypeRow {
    return cfg.get_express_customer_type_db(typeId)!;
  }

  /** Pays for a customer who was served, and adds a good review. */
  serve(npc: ExpressNpcBase): void {
    game.mgrExpress.addCommentList(npc.npcId, true);
    this.profitPerOrder('succeed', npc);
    this.showAddCoin(npc.npcId);
  }
  disappoint(npc: ExpressNpcBase): void {
    game.mgrExpress.addCommentList(npc.npcId, false);
    this.profitPerOrder('fail', npc);
  }
  profitPerOrder(outcome: ExpressEarnings, npc: ExpressNpcBase): void {
    const { finishRewardMin, finishRewardMax, failPunish } = this.typeOf(npc);
    this.dealNpcCount++;
    if (outcome === 'fail') {
      this.fine(failPunish);
      this.showReduceCoin(failPunish, npc.toWorld());
      return;
    }
    const amount = random(finishRewardMin, finishRewardMax);
    const { areaId, type } = npc.npcData;
    // Customers of other kinds pay the drawn amount without the raises of calcIncomeAddition. What
    // earn itself adds applies to both.
    this.earn(type === ExpressNpcKind.simple ? this.calcIncomeAddition(amount, areaId, npc.serviceStaffId) : amount);
    this.expPerOrder(npc);
    if (npc.serviceStaffId) game.mgrExpress.doStaffExpAddByService(npc.serviceStaffId);
    else game.mgrExpress.doStaffExpAddByPlayer();
  }
  /**
   * Books money outside an order: no customer is counted, no experience is given and no coins are
   * shown.
   */
  addEarnings(outcome: ExpressEarnings, amount: number): void {
    if (outcome === 'succeed') this.earn(amount);
    else this.fine(amount);
  }
  private earn(amount: number): void {
    const raised = game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_DIVERSION, amount);
    this.lastEarned = game.mgrGameVip.settlement('INCOME', raised);
    this.earnings += this.lastEarned;
    game.mgrExpress.changeCurGoldNum(this.lastEarned);
  }
  private fine(amount: number): void {
    // Fines add up as a positive number, while the purse gets the negative one.
    this.penalty += amount;
    game.mgrExpress.changeCurGoldNum(-amount);
  }
  /** Returns what an order pays: `base`, raised by the shelves, the scanner, the employee and the street. */
  calcIncomeAddition(base: number, areaId: number, staffId: number): number {
    const staff = staffId ? game.mgrExpress.getStaffInfo(staffId) : undefined;
    const percents = [
      game.mgrExpress.getShelvesDbData().addIncome,
      game.mgrExpress.getMachineData()?.addIncome ?? 0,
      staff ? cfg.get_express_staff_level_db(staff.lv)!.effect : 0,
    ];
    // The raises multiply each other. A base of 100 with baseIncome 1.5 and percents of 10, 20 and
    // 0 gives 100 * 1.5 * 1.1 * 1.2 = 198, or 396 while the panel's doubling runs. An area without
    // a row counts as 1.
    const factor = percents.reduce((all, percent) => all * (1 + percent / 100), cfg.get_express_area_db(areaId)?.baseIncome ?? 1);
    return base * factor * (this.panel.isIncomeAddIng() ? 2 : 1);
  }
  private expPerOrder(npc: ExpressNpcBase): void {
    // An orderExp of 10 raised by 25 percent is 12.5, which is booked as 13.
    const exp = Math.round(game.mgrExpress.config.orderExp * (1 + game.mgrExpress.getSkillExpAdd() / 100));
    this.dealExpNumber += exp;
    this.panel.playAddExp(exp, npc.toWorld({ x: 0, y: npc.npcData.height }));
  }

  showAddCoin(npcId: number, at?: Point): void {
    const npc = this.getNpc(npcId);
    // `at` goes before the customer's own place. With neither, nothing is shown, though the money
    // is booked already.
    const from = at ?? npc?.toWorld({ x: 0, y: npc.npcData.height / 2 });
    if (!from) return;
    const { panel } = this;
    floatUp(this.nodeRoot, this.overPlace(from), `+${formatNumToStr(this.lastEarned)}`, color.sun);
    // The gold on the panel is refreshed from this callback, and the panel may have closed by
    // then.
    game.mgrTip.showItemBoomTo('icon/coin', 26, 26, from, panel.getNodeGold().toWorld(), 6, () => panel.isValid && panel.refreshGold());
  }
  showReduceCoin(amount: number, at: Point = this.role.node.toWorld()): void {
    floatUp(this.nodeRoot, this.overPlace(at), `-${amount}`, 0xff9a8a);
    // No coins fly here, so the gold is refreshed at once.
    this.panel.refreshGold();
  }
  private overPlace({ x, y }: Point): Point {
    return this.nodeRoot.toLocal({ x, y: y + 20 });
  }

  /** Pays an employee for one hour. */
  giveStaffWages(staffId: number): void {
    this.payWages(game.mgrExpress.getStaffInfo(staffId)?.wages ?? 0);
  }
  /** 元 that the employees have earned since their last full hour. */
  get owedWages(): number {
    const staff = [...this.getNpcs().values()].filter(({ typeId }) => typeId === ExpressNpcType.staff);
    // workTime counts minutes: 30 of them at wages of 100 make 50. An employee without staff info
    // adds 0.
    return sum(staff.map(({ npcId, workTime }) => ((game.mgrExpress.getStaffInfo(npcId)?.wages ?? 0) * workTime) / 60));
  }
  giveAllStaffWages(): void {
    // workTime isn't reset here, so a second call would pay the same minutes again.
    this.payWages(this.owedWages);
  }
  private payWages(wages: number): void {
    this.staffWagesUse += wages;
    if (wages > 0) game.mgrExpress.changeCurGoldNum(-wages);
  }

  getdealNpcCount(): number {
    return this.dealNpcCount;
  }
  getFine(): number {
    return this.penalty;
  }
  getNormalIncome(): number {
    return this.earnings;
  }
  getStaffWagesUse(): number {
    return this.staffWagesUse;
  }
  getDealExpNumber(): number {
    return this.dealExpNumber;
  }
  /** Returns the 元 that go into the purse at the end: what came in, less what was spent. */
  getGoldNumber(): number {
    // The manager keeps this sum; it isn't worked out from the counters above.
    return game.mgrExpress.getUnbooked();
  }
}
