import { madeOf } from '@/cfg';
import { isAboutToTap, isAfterSomething } from '@/world/busy';
import { game } from '@/zvframework/game';
import { isOnErrand } from '@/zvframework/leadTo';
import { catchEarlyTap } from '@/zvframework/view/lateTap';
import { isAtHand } from '@/zvframework/view/registry';
import { type TaskTriggerConditionRow, TRIGGER } from './rows';

const QUESTION = 'vSeriesTaskReceiveDialog';
/** Hour at which all guests who come by day are in the street. */
const LATE_MORNING = 11;
const EVENING = 17;
/** Days after which a refused guest asks again, and after which a guest who hasn't asked yet may also come in the evening. */
const REST_DAYS = 3;

/** Returns the first day on which a series can begin. */
const dayOf = ({ Condition = '' }: TaskTriggerConditionRow): number => Number(/DAY>=?(\d+)/.exec(Condition)?.[1] ?? 0);

/** Whether this guest is never there by day. */
const comesLate = ({ Condition = '' }: TaskTriggerConditionRow): boolean => Number(/HOUR>=(\d+)/.exec(Condition)?.[1] ?? 0) > LATE_MORNING;

/** Series that begin with a question: a neighbour, here called a guest, comes up to the player and asks whether they join. */
const guests = madeOf('task_trigger_condition_db', (rows) => rows.filter(({ type }) => type === TRIGGER.question));

/** Key in `askedOn` for the last turn that any guest has had. */
const ANYBODY = 0;
const turnNow = (): number => game.mgrGameTimer.getCurDayIndex() + (game.mgrGameTimer.getHour() >= EVENING ? 0.5 : 0);
export function noteAnswer(askedOn: Record<number, number>, taskId: number): void {
  askedOn[taskId] = turnNow();
}
export const wasAsked = (askedOn: Record<number, number>): boolean => Object.values(askedOn).includes(turnNow());

/**
 * Lets a guest ask whether the player joins a story, at most once by day and once in the evening. Returns whether one did.
 * A festival comes first, then guests who haven't asked yet, then the one who was refused longest ago. While that guest isn't in the street, nobody
 * else asks. In the evening only those guests ask who never come by day, or who have waited for days.
 * `askedOn`: for each guest, when the player answered. An unanswered question comes again on the next day.
 */
export function invite(askedOn: Record<number, number>): boolean {
  const { mgrDirector, mgrGameTimer, mgrPlot } = game;
  const hour = mgrGameTimer.getHour();
  const bEvening = hour >= EVENING;
  const turn = turnNow();
  // Nobody asks on the day of the flood, nor while the player is on the way somewhere or about to tap.
  if (wasAsked(askedOn) || isOnErrand() || isAfterSomething() || isAboutToTap() || game.mgrCataclysm2.isDayOfWater()) return false;

  const isThere = (id: number, at: number): boolean => mgrPlot.isSeriesTaskCanStart(id, false, at);
  const hasWaited = (row: TaskTriggerConditionRow): boolean => !(row.id in askedOn) && turn - dayOf(row) >= REST_DAYS;
  const isHisTurn = (row: TaskTriggerConditionRow): boolean =>
    (!bEvening || comesLate(row) || hasWaited(row)) && isThere(row.id, Math.max(hour, LATE_MORNING));
  const lastTurn = ({ id }: TaskTriggerConditionRow): number => askedOn[id] ?? -REST_DAYS;
  /** Below zero: `a` comes before `b`. */
  const order = (a: TaskTriggerConditionRow, b: TaskTriggerConditionRow): number =>
    Number(b.bFestival ?? false) - Number(a.bFestival ?? false) ||
    lastTurn(a) - lastTurn(b) ||
    (bEvening ? Number(comesLate(b)) - Number(comesLate(a)) || dayOf(a) - dayOf(b) : dayOf(b) - dayOf(a));
  let guest: TaskTriggerConditionRow | undefined;
  for (const row of guests()) if (Math.abs(turn - lastTurn(row)) >= REST_DAYS && (!guest || order(row, guest) < 0) && isHisTurn(row)) guest = row;
  if (!guest || !isThere(guest.id, hour)) return false;
  // While the dialog is still loading the player may turn to something else, and their tap would be lost on it.
  if (!isAtHand(QUESTION)) return false;
  askedOn[ANYBODY] = turn;
  mgrDirector.openDialog(QUESTION, { taskId: guest.id });
  catchEarlyTap();
  return true;
}
