import { madeOf } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { sum } from '@/zvframework/tools/data';
import { BaseTasks } from './BaseTasks';
import { getDebts, graceOf } from './debts/sums';
import type { ForceTaskRow } from './rows';

/** Days from the announcement of a bill to the evening on which it is due. */
const DAYS_OF_NOTICE = 3;
/**
 * Shares of the latest income that a bill may take. `SAVED`: while the player saves for a house. `BY_HAND`: at other times, when the player's savings
 * count as well.
 */
const [SAVED, BY_HAND] = [0.4, 0.6] as const;
/** Income of a single day counts for at most this many times that of a usual day. */
const MAX_OF_USUAL_DAY = 1.5;
/** Days from the evening on which a trip is paid to the first day of the trip. */
const DAYS_UNTIL_TRIP = 2;
/** Least days from a paid bill to the next yearly one. */
const DAYS_BETWEEN_BILLS = 12;
/** Stands for the days until a bill that isn't due. */
const NEVER = 999;

type Bill = ForceTaskRow & { bill: NonNullable<ForceTaskRow['bill']> };
const isBill = (row: ForceTaskRow): row is Bill => row.bill !== undefined;
/** Ids of the phone calls that announce bills, by the base task of the bill. */
const newsOf = madeOf('force_task_db', (rows) => new Map(rows.filter(isBill).map(({ baseTaskId, bill }) => [baseTaskId, bill.newsId])));
/** All bills, the smallest sums first. */
const bills = madeOf('force_task_db', (rows) => rows.filter(isBill).sort((a, b) => a.bill.least - b.bill.least));
const trips = madeOf('force_task_db', (rows) => new Map(rows.flatMap(({ baseTaskId, bill }) => (bill?.trip ? [[baseTaskId, bill.trip]] : []))));
/** Returns the base tasks of one bill in all its sizes. Rows with the same `day` are the same bill. */
const sizesOf = ({ bill }: Bill): number[] => bills().flatMap((other) => (other.bill.day === bill.day ? [other.baseTaskId] : []));
const holds = ({ id, condition }: Bill): boolean => Condition.holds(condition, `force_task_db ${id}`);
/** Whether a bill still applies. The flood ends some of them, such as a desk for a flat that is full of mud. */
const isOwed = (baseTaskId: number): boolean => bills().some((row) => row.baseTaskId === baseTaskId && holds(row));

/**
 * Bills that come beside the family's story, such as a school trip: each is announced some days ahead, and due on one evening. A player who is
 * already past the day of a bill never gets it. Players who pay off a house get no bills.
 */
export class Bills extends BaseTasks {
  private static get today(): number {
    return game.mgrGameTimer.getCurDayIndex();
  }
  /**
   * 元 that the player will probably earn until the evening of a bill announced now, judged by the last days. Unusually good days count less, because
   * the sale of jade or a house won't come again by then.
   */
  private static get cameIn(): number {
    const days = Array.from({ length: DAYS_OF_NOTICE + 1 }, (_, i) => game.mgrHouseBuy.moneyOf(this.today - 1 - i).earned).sort((a, b) => a - b);
    const usual = days[Math.floor(days.length / 2)]!;
    return sum(days.map((earned) => Math.min(earned, MAX_OF_USUAL_DAY * usual)));
  }
  /** Announces at most one bill in the morning, and none while another payment is due. */
  protected static announceBills(): void {
    const { record, today } = this;
    // If the game was closed during a call about a bill, the call comes again.
    for (const id of this.calling()) this.resetBaseTaskId(id);
    const open = this.announced().filter((id) => !this.isBaseTaskFinised(id));
    let bAsked = game.mgrHouseBuy.getLoanDue() !== undefined;
    for (const id of open) {
      const bOwed = isOwed(id);
      // A bill is put off day by day while another bill is due or its condition doesn't hold. An instalment of a house cancels it.
      if (game.mgrHouseBuy.getLoanDue()) delete record.bills[id];
      else if (bAsked || !bOwed) record.bills[id] = today + DAYS_OF_NOTICE;
      else bAsked = true;
    }
    const { cameIn } = this;
    const canPay = ({ least, bSaving }: Bill['bill']) =>
      !least || (bSaving ? SAVED * cameIn : BY_HAND * cameIn + game.mgrGameTimer.getTotalAssets()) >= least;
    // Days of all bills that were announced, in any size, so that no bill is asked for twice.
    const known = new Set(bills().flatMap(({ baseTaskId, bill }) => (record.bills[baseTaskId] === undefined ? [] : bill.day)));
    const isNew = ({ bill }: Bill) => !bill.bAgain && !known.has(bill.day) && today < bill.day && today >= bill.day - DAYS_OF_NOTICE && canPay(bill);
    // `bills` begins with the smallest sums, so the last match is the largest one that the player will be able to pay.
    const next = bAsked ? undefined : (bills().findLast((row) => isNew(row) && holds(row)) ?? this.nextAgain(canPay));
    if (next?.bill.bAgain) this.forget(next);
    if (next) record.bills[next.baseTaskId] = today + DAYS_OF_NOTICE;
    if (next || open.length > 0) this.save(record);
  }
  /**
   * Returns the next of the bills that come every year: the one that hasn't been asked for longest. Undefined while another bill is due, or the
   * family still has debts.
   */
  private static nextAgain(canPay: (bill: Bill['bill']) => boolean): Bill | undefined {
    const evening = this.today + DAYS_OF_NOTICE;
    // Only paid bills count, because open bills wait for something, and perhaps for ever.
    const evenings = this.announced().flatMap((id) => (this.isBaseTaskFinised(id) ? [this.record.bills[id]!] : []));
    const bOwesFamily = getDebts().some(({ title }) => title === undefined);
    if (bOwesFamily || evenings.some((day) => evening < day + DAYS_BETWEEN_BILLS)) return undefined;
    const lastOf = (row: Bill) => Math.max(0, ...sizesOf(row).map((id) => this.record.bills[id] ?? 0));
    const wanted = bills().filter((row) => row.bill.bAgain && evening >= row.bill.day && canPay(row.bill) && holds(row));
    const longest = Math.min(...wanted.map(lastOf));
    return wanted.findLast((row) => lastOf(row) === longest);
  }
  /** Resets a bill as if it had never been announced or put off. */
  private static forget(row: Bill): void {
    for (const id of sizesOf(row)) {
      delete this.record.bills[id];
      this.resetBaseTaskId(id);
      this.resetBaseTaskId(graceOf(id));
    }
  }
  private static calling(): number[] {
    return this.announced().filter((id) => this.getBaseTaskState(id) === E_TASK_STATE.Executing);
  }
  /** Returns the base tasks of all bills that were ever announced. */
  static announced(): number[] {
    return Object.keys(this.record.bills).map(Number);
  }

  /** Whether the player knows of a bill. On the day of its announcement that is only so after the call, or when the day is over. */
  static hasHeardOf(baseTaskId: number): boolean {
    const bFirstDay = this.record.bills[baseTaskId] === this.today + DAYS_OF_NOTICE && !game.mgrGameTimer.isDayOver();
    return !bFirstDay || this.isBaseTaskFinised(graceOf(baseTaskId)) || game.mgrSpecialEvent.hasCome(newsOf().get(baseTaskId) ?? 0);
  }

  /** Returns the day on whose evening a bill is due; undefined if it hasn't been announced. */
  static eveningOfBill(baseTaskId: number): number | undefined {
    return this.record.bills[baseTaskId];
  }
  static daysUntilBill(baseTaskId: number): number {
    // Most bills have never been announced, so this is checked first.
    const day = this.eveningOfBill(baseTaskId);
    return day === undefined || this.isBaseTaskFinised(baseTaskId) || !isOwed(baseTaskId) ? NEVER : Math.max(0, day - this.today);
  }
  /**
   * Returns the paid school trip of 小满, the sister's little brother, from the day before it (`day` 0) to the day after its last night, on which he
   * comes back.
   */
  static tripNow(): { baseTaskId: number; day: number; nights: number; leaves: string } | undefined {
    for (const [baseTaskId, trip] of trips()) {
      const day = this.today - (this.record.bills[baseTaskId] ?? Number.POSITIVE_INFINITY) - DAYS_UNTIL_TRIP + 1;
      if (day >= 0 && day <= trip.nights + 1 && this.isBaseTaskFinised(baseTaskId)) return { ...trip, baseTaskId, day };
    }
    return undefined;
  }
  /** Returns the bill that is asked for tonight. If there are several, the others wait. */
  static getBillTonight(): ForceTaskRow | undefined {
    const due = this.announced().filter((id) => this.daysUntilBill(id) === 0);
    return due.length > 0 ? bills().find((row) => due.includes(row.baseTaskId) && holds(row)) : undefined;
  }
  /** Puts off the bill that is being asked for. Returns false if it is a debt of the family's story. */
  protected static postponeBill(days: number): boolean {
    const [asked] = this.calling();
    if (asked === undefined) return false;
    this.resetBaseTaskId(asked);
    this.record.bills[asked] = this.today + days;
    this.save(this.record);
    return true;
  }
}
