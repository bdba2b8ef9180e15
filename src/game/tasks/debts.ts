import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Somebody calls in the evening about money. */
const [EVENING, CHAT] = [2, 1] as const;

/** A sum that somebody will ask for. */
export interface Owed {
  title: string;
  amount: number;
  /** First evening on which he calls. */
  day: number;
}

/** What the family's story still asks for, the next one first. A debt that has been put off may have grown. */
export function getDebts(): Owed[] {
  const { mgrTask } = game;
  const titles = new Map(Object.values(cfg.get_plot_main_task_db_map()).map((row) => [row.baseTaskId, row.title]));
  const debts = new Map<number, Owed>();
  for (const { type, chatType, storyId = 0, baseTaskId, condition = '' } of Object.values(cfg.get_force_task_db_map())) {
    const amount = (type === EVENING && chatType === CHAT && cfg.get_chat_db(storyId)?.repaymentNum) || 0;
    const [due, day] = /DAY>=(\d+)&&/.exec(condition) ?? [];
    if (!amount || !due || mgrTask.isBaseTaskFinised(baseTaskId) || !Condition.holds(condition.replace(due, ''), `debt ${baseTaskId}`)) continue;
    debts.set(baseTaskId, { title: titles.get(baseTaskId) ?? '', amount, day: Number(day) });
  }
  const [next, ...later] = [...debts.values()].sort((a, b) => a.day - b.day);
  return next ? [{ ...next, day: mgrTask.eveningOfCall(next.day) }, ...later] : [];
}

/** What comes next, and what is missing for it; all of it; and the next instalment of a house. */
export function tellDebts(): string {
  const gold = Math.floor(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD));
  const debts = getDebts();
  const [next] = debts;
  const lines: string[] = [];
  if (gold < 0) lines.push(`口袋里倒欠${-gold}块`);
  if (next) {
    const missing = next.amount - Math.max(0, gold);
    lines.push(`第${next.day}天晚上要${next.amount}块，${missing > 0 ? `还差${missing}块` : '已经够了'}`);
    lines.push(`${next.title}。一共还欠${debts.reduce((sum, { amount }) => sum + amount, 0)}块`);
  }
  const loan = game.mgrHouseBuy.getInInstallmentHouseInfo();
  if (loan) lines.push(`第${loan.nextRepayDayIndex}天晚上交房贷${loan.periodPrice}块，还有${loan.restRepaymentPeriods}期`);
  return lines.join('\n');
}
