import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Somebody calls in the evening about money. */
const [EVENING, CHAT] = [2, 1] as const;
/** Days before a call: from then on a wish has to make room for it, and the card speaks of it. */
const [A_WEEK, NEAR] = [7, 3] as const;

/** A sum that somebody will ask for. */
export interface Owed {
  /** The step that waits for it. */
  baseTaskId: number;
  amount: number;
  /** First evening on which he calls. */
  day: number;
}

/** What the family's story still asks for, the next one first. A debt that has been put off may have grown. */
export function getDebts(): Owed[] {
  const { mgrTask } = game;
  const debts = new Map<number, Owed>();
  for (const { type, chatType, storyId = 0, baseTaskId, condition = '' } of Object.values(cfg.get_force_task_db_map())) {
    const amount = (type === EVENING && chatType === CHAT && cfg.get_chat_db(storyId)?.repaymentNum) || 0;
    const [due, day] = /DAY>=(\d+)&&/.exec(condition) ?? [];
    if (!amount || !due || mgrTask.isBaseTaskFinised(baseTaskId) || !Condition.holds(condition.replace(due, ''), `debt ${baseTaskId}`)) continue;
    debts.set(baseTaskId, { baseTaskId, amount, day: Number(day) });
  }
  const [next, ...later] = [...debts.values()].sort((a, b) => a.day - b.day);
  return next ? [{ ...next, day: mgrTask.eveningOfCall(next.day) }, ...later] : [];
}

const goldHeld = (): number => Math.floor(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD));

/** Whoever will ask within so many days. */
const askedWithin = (days: number): Owed | undefined => getDebts().find(({ day }) => day - game.mgrGameTimer.getCurDayIndex() <= days);

/** What the next call would find missing if so much were spent now; 0 while it is far. */
export function missedByDebt(price: number): number {
  const next = askedWithin(A_WEEK);
  return next ? Math.max(0, next.amount - goldHeld() + price) : 0;
}

const tellSum = ({ amount }: Owed): string => {
  const missing = amount - Math.max(0, goldHeld());
  return `要${amount}块，${missing > 0 ? `还差${missing}块` : '已经够了'}`;
};

/** For the card, once it is near: "明晚要300块，还差180块". */
export function tellNearDebt(): string {
  const next = askedWithin(NEAR);
  if (!next) return '';
  const when = ['今晚', '明晚'][next.day - game.mgrGameTimer.getCurDayIndex()] ?? `第${next.day}天晚上`;
  return when + tellSum(next);
}

/** What comes next, and what is missing for it; all of it; and the next instalment of a house. */
export function tellDebts(): string {
  const gold = goldHeld();
  const debts = getDebts();
  const [next] = debts;
  const lines: string[] = [];
  if (gold < 0) lines.push(`口袋里倒欠${-gold}块`);
  if (next) {
    lines.push(`第${next.day}天晚上${tellSum(next)}`);
    const { title = '' } = Object.values(cfg.get_plot_main_task_db_map()).find(({ baseTaskId }) => baseTaskId === next.baseTaskId) ?? {};
    lines.push(`${title}。一共还欠${debts.reduce((sum, { amount }) => sum + amount, 0)}块`);
  }
  const loan = game.mgrHouseBuy.getInInstallmentHouseInfo();
  if (loan) lines.push(`第${loan.nextRepayDayIndex}天晚上交房贷${loan.periodPrice}块，还有${loan.restRepaymentPeriods}期`);
  return lines.join('\n');
}
