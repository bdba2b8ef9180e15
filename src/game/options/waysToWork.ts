import type { Point } from '@/engine/geometry';
import { isDark } from '@/kit/windowSky';
import { game } from '@/zvframework/game';
import { hoursTo, isInReachToday, leadTo, wanderers } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { HOUR } from '@/zvframework/tools/time';
import { noticeOf } from './hourOf';
import type { OptionRow } from './rows';
import type { Work } from './workByPlace';

/** `AGENCY`: where work without a door of its own is offered. `YARD`: where logs are sold. */
export const AGENCY = 'BuildingTalentMarket';
const YARD = 'BuildingWoodYard';

export const nameOf = (tag: string): string => game.mgrGame.getNpcFeedbackConfig(tag)?.npcName ?? '';

/** Paid work with the place where it is offered. */
export interface FoundWork {
  place: Point;
  tag: string;
  row: Work;
}
/** A way to work or to another source of money: the place, and what to do there. */
interface WayToWork {
  tag: string;
  place: Point | undefined;
  /** The option that begins the work; none for leading workers or selling logs. */
  row?: Work;
  /** Whether this is the option for which the player comes. */
  isMeant(row: OptionRow): boolean;
  /** The last hour at which the work begins. */
  until?: number;
  tells(): string;
  /** Action that begins on arrival in place of a talk. */
  deed?(): (() => void) | undefined;
  /**
   * Called before the player sets out. Begins work that needs no way, or leads a player who is too weak for work to food or rest. Returns whether it
   * did either.
   */
  atHand?(): boolean;
}

const toDoor = (found: FoundWork | undefined): WayToWork | undefined =>
  found && {
    ...found,
    isMeant: ({ id }) => id === found.row.id,
    until: found.row.work.to,
    atHand: () => !found.row.work.bSeated && game.mgrShop.strengthen(found.tag),
    tells: () => {
      const { mgrJob, mgrOptions } = game;
      const { tag, row } = found;
      mgrOptions.nameFirst(row.work.jobId);
      // Explains why the player is led to work that may pay less than what they know.
      const bTries = !mgrOptions.countsPay() && mgrJob.hasWorked() && mgrOptions.isNew(row);
      return `去${nameOf(tag)}：${row.name}${mgrOptions.tellOpening(found)}${bTries ? '，试试合不合适' : ''}`;
    },
  };
const toAgency = (what: string, row?: Work): WayToWork => ({
  tag: AGENCY,
  place: game.mgrGame.getWayTo(AGENCY),
  ...(row && { row }),
  isMeant: (one) => one.id === row?.id || game.mgrOptions.isBoard(one),
  tells: () => `去${nameOf(AGENCY)}${what}`,
  atHand: () => game.mgrShop.strengthen(AGENCY),
});
const toLead = (what: string): WayToWork => ({ ...toAgency(what), until: game.mgrContracter.shiftHours.to });
/**
 * The way to the agency if leading workers pays best, or else to the work that `find` returns. The terms open on arrival, unless somebody there waits
 * to talk about a step.
 */
const orLead = (find: () => FoundWork | undefined): WayToWork | undefined =>
  game.mgrOptions.isBestToLead()
    ? { ...toLead('带队'), deed: () => (game.mgrPlot.getTaskOptions(AGENCY).length === 0 ? game.mgrContracter.openShift : undefined) }
    : toDoor(find());

/** Whether this work hangs on the agency's board, with enough time to read it there and begin. */
function isOnBoard(row: Work): boolean {
  const notice = noticeOf(row);
  const { leadsTo } = notice ?? {};
  return notice !== undefined && game.mgrOptions.isPosted(notice) && isInReachToday(AGENCY, 0, row.work.to, leadsTo ? hoursTo(leadsTo, AGENCY) : 0);
}
/**
 * The way to the agency's board, which lists the best-paid work first, and all that a beginner can do. If something else pays best, the way to its
 * own door.
 */
function toBoard(): WayToWork | undefined {
  const LOOK = '，看看招工栏';
  if (game.mgrOptions.isBestToLead()) return toLead(LOOK);
  const best = game.mgrOptions.workToDo(() => false, false, true);
  return best && isOnBoard(best.row) ? toAgency(LOOK, best.row) : toDoor(best);
}
/** The way to a trade of the player's own, if it pays: selling logs at the yard, or delivering meals, which begins anywhere. */
function toOwnTrade(): WayToWork | undefined {
  const isMeant = () => false;
  if (game.mgrFelling.worthToday() > 0) return { tag: YARD, place: game.mgrGame.getWayTo(YARD), isMeant, tells: () => `去${nameOf(YARD)}卖木头` };
  if (game.mgrOptions.hourAsRider() <= 0) return undefined;
  return { tag: '', place: game.mgrGame.getRolePos(), isMeant, tells: () => '', atHand: () => wanderers.riderApp?.atHand?.() ?? false };
}

/** Goals of steps that lead the player to work. */
export type WorkGoal = 'work' | 'wellPaidWork' | 'workForToday' | 'bestPaidWork';
const choose: Record<WorkGoal, () => WayToWork | undefined> = {
  work: () => orLead(game.mgrOptions.workToDo),
  /** For a step that saves a large sum. */
  wellPaidWork: toBoard,
  /** For a sum that is missing today: only pay counts, not what is new. */
  workForToday: () => toOwnTrade() ?? orLead(game.mgrOptions.bestPaid),
  /** For a tap on the line about the best pay. If the line names other work for a newcomer, they are led to the door of that work. */
  bestPaidWork: () => {
    if (game.mgrOptions.countsPay()) return choose.workForToday();
    return toOwnTrade() ?? (game.mgrOptions.tellFirstWork() ? choose.work() : toBoard());
  },
};
const isWorkGoal = (goal: string): goal is WorkGoal => goal in choose;

/** Hours that the player has at the door, to read and to wait. */
const HOURS_AT_DOOR = 0.5;
/** The work for which the player has set out. It stays the same until they are there, whatever opens or closes meanwhile. */
const sent = slot.memory(() => ({ goal: '', way: undefined as WayToWork | undefined, since: 0, hours: 0 }));
function hasSetOutFor(goal: string): boolean {
  const { way, since, hours } = sent;
  const bThere = !way?.row || (game.GameProxy.isOffered(way.row) && !game.mgrOptions.isOverToday(way.row));
  return way !== undefined && goal === sent.goal && bThere && game.mgrGameTimer.elapsed(since) < hours * HOUR;
}

/**
 * Returns where the way to such work leads. It is chosen when the player sets out and stays the same until the work has begun. Undefined if there is
 * no work, or for another goal.
 */
export function wayToWork(goal: string): WayToWork | undefined {
  if (hasSetOutFor(goal)) return sent.way;
  return isWorkGoal(goal) ? choose[goal]() : undefined;
}
function keepTo(goal: string, way?: WayToWork): void {
  Object.assign(sent, { goal, way, since: game.mgrGameTimer.getCurTime(), hours: way?.tag ? hoursTo(way.tag) + HOURS_AT_DOOR : 0 });
}
/** Remembers what the player sets out for, be it work or not. */
export function setOut(goal: string): void {
  sent.goal = '';
  keepTo(goal, wayToWork(goal));
}
/** Leads the player to an offer, such as a meal. It is marked on arrival, like work for which the player has come. */
export function leadToOffer(tag: string, isMeant: WayToWork['isMeant']): void {
  keepTo('offer', { tag, place: game.mgrGame.getWayTo(tag), isMeant, tells: () => '' });
  leadTo(tag);
}
/** Returns which of these offers the player has set out for, if any. */
export const findSought = (offered: readonly OptionRow[]): OptionRow | undefined =>
  hasSetOutFor(sent.goal) ? offered.find((row) => sent.way!.isMeant(row)) : undefined;

export function openWaysToWork(): void {
  for (const goal of Object.keys(choose))
    wanderers[goal] = {
      bDoor: true,
      where: () => wayToWork(goal)?.place,
      gone: () => (isDark() ? '这会儿没有赶得上的活，天亮再来' : '今天的活都干完了。街心公园的长椅，坐到天黑也不收钱'),
      until: () => wayToWork(goal)?.until,
      tells: () => wayToWork(goal)?.tells() ?? '',
      deed: () => wayToWork(goal)?.deed?.(),
      atHand: () => wayToWork(goal)?.atHand?.() ?? false,
    };
}
