import { madeOf } from '@/cfg';
import { isAboutToTap, isAfterSomething } from '@/world/busy';
import { game } from '@/zvframework/game';
import { isOnErrand } from '@/zvframework/leadTo';
import { catchEarlyTap } from '@/zvframework/view/lateTap';
import { isAtHand } from '@/zvframework/view/registry';
import { type TaskTriggerConditionRow, TRIGGER } from './rows';

const QUESTION = 'vSeriesTaskReceiveDialog';
/** By this hour all daytime guests are out. */
const LATE_MORNING = 11;
const EVENING = 17;
/** Days after which a postponed guest comes again, and after which one who never had a turn comes in the evening, too. */
const RESTS = 3;

/** The first day on which a series can begin. */
const dayOf = ({ Condition = '' }: TaskTriggerConditionRow): number => Number(/DAY>=?(\d+)/.exec(Condition)?.[1] ?? 0);

/** He is never there by day. */
const comesLate = ({ Condition = '' }: TaskTriggerConditionRow): boolean => Number(/HOUR>=(\d+)/.exec(Condition)?.[1] ?? 0) > LATE_MORNING;

/** Series that begin with a guest's question. */
const guests = madeOf('task_trigger_condition_db', (rows) => rows.filter(({ type }) => type === TRIGGER.question));

/** In `askedOn`, the last turn that somebody has had. */
const ANYBODY = 0;
const turnNow = (): number => game.mgrGameTimer.getCurDayIndex() + (game.mgrGameTimer.getHour() >= EVENING ? 0.5 : 0);
export function noteAnswer(askedOn: Record<number, number>, taskId: number): void {
  askedOn[taskId] = turnNow();
}
export const wasAsked = (askedOn: Record<number, number>): boolean => Object.values(askedOn).includes(turnNow());

/**
 * Lets a guest ask whether the player joins in. Each day has a turn for it, and another half a day later for guests who come only in the
 * evening. A turn belongs to a festival that is on, then to the one who has not asked yet and whose first day is nearest, else to the guest postponed
 * longest ago, and waits until he is there. Whom the newer ones have kept waiting comes in the evening, the oldest first. `askedOn` notes by guest when he
 * was answered: whose question went unanswered comes again on the next day.
 */
export function invite(askedOn: Record<number, number>): boolean {
  const { mgrDirector, mgrGameTimer, mgrPlot } = game;
  const hour = mgrGameTimer.getHour();
  const bEvening = hour >= EVENING;
  const turn = turnNow();
  // On the day of the water nobody asks for a favour, and nobody stops whoever is on his way, also while that lets him stand about.
  if (wasAsked(askedOn) || isOnErrand() || isAfterSomething() || isAboutToTap() || game.mgrCataclysm2.isDayOfWater()) return false;

  const isThere = (id: number, at: number): boolean => mgrPlot.isSeriesTaskCanStart(id, false, at);
  const hasWaited = (row: TaskTriggerConditionRow): boolean => !(row.id in askedOn) && turn - dayOf(row) >= RESTS;
  const isHisTurn = (row: TaskTriggerConditionRow): boolean =>
    (!bEvening || comesLate(row) || hasWaited(row)) && isThere(row.id, Math.max(hour, LATE_MORNING));
  const lastTurn = ({ id }: TaskTriggerConditionRow): number => askedOn[id] ?? -RESTS;
  /** Below zero: he comes before the other one. */
  const order = (a: TaskTriggerConditionRow, b: TaskTriggerConditionRow): number =>
    Number(b.bFestival ?? false) - Number(a.bFestival ?? false) ||
    lastTurn(a) - lastTurn(b) ||
    (bEvening ? Number(comesLate(b)) - Number(comesLate(a)) || dayOf(a) - dayOf(b) : dayOf(b) - dayOf(a));
  let guest: TaskTriggerConditionRow | undefined;
  for (const row of guests()) if (Math.abs(turn - lastTurn(row)) >= RESTS && (!guest || order(row, guest) < 0) && isHisTurn(row)) guest = row;
  if (!guest || !isThere(guest.id, hour)) return false;
  // While the question is still on its way, he may turn to something else, and his tap would be lost on it.
  if (!isAtHand(QUESTION)) return false;
  askedOn[ANYBODY] = turn;
  mgrDirector.openDialog(QUESTION, { taskId: guest.id });
  catchEarlyTap();
  return true;
}
