import type { Point } from '@/engine/geometry';
import { isDark } from '@/kit/windowSky';
import { game } from '@/zvframework/game';
import { hoursTo, isInReachToday, leadTo, wanderers } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { HOUR } from '@/zvframework/tools/time';
import { noticeOf } from './hourOf';
import type { OptionRow } from './rows';
import type { Work } from './workByPlace';

/** Where work is found that has no door of its own, and where logs become money. */
export const AGENCY = 'BuildingTalentMarket';
const YARD = 'BuildingWoodYard';

export const nameOf = (tag: string): string => game.mgrGame.getNpcFeedbackConfig(tag)?.npcName ?? '';

/** Work at its place. */
export interface FoundWork {
  place: Point;
  tag: string;
  row: Work;
}
/** Where somebody is led for work, and what for. */
interface WayToWork {
  tag: string;
  place: Point | undefined;
  /** The work itself, where it is one of the town's. */
  row?: Work;
  /** Whether this is the answer there for which he comes. */
  isMeant(row: OptionRow): boolean;
  /** The last hour at which it begins. */
  until?: number;
  tells(): string;
  /** What he does there in place of a talk. */
  deed?(): (() => void) | undefined;
  /** Begins wherever he is, or first leads whoever is too weak for it to what helps. */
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
      // It may bring less than the work that he knows.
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
/** Whoever can lead others does that; the terms are read to him there, unless somebody waits for him who speaks first. */
const orLead = (find: () => FoundWork | undefined): WayToWork | undefined =>
  game.mgrOptions.isBestToLead()
    ? { ...toLead('带队'), deed: () => (game.mgrPlot.getTaskOptions(AGENCY).length === 0 ? game.mgrContracter.openShift : undefined) }
    : toDoor(find());

/** Whether it hangs on the agency's board, and can still begin when he has read it there. */
function isOnBoard(row: Work): boolean {
  const notice = noticeOf(row);
  const { leadsTo } = notice ?? {};
  return notice !== undefined && game.mgrOptions.isPosted(notice) && isInReachToday(AGENCY, 0, row.work.to, leadsTo ? hoursTo(leadsTo, AGENCY) : 0);
}
/** The board lists the best-paid work first, and all that a beginner can do. Where something else pays best when he arrives, that has its own door. */
function toBoard(): WayToWork | undefined {
  const LOOK = '，看看招工栏';
  if (game.mgrOptions.isBestToLead()) return toLead(LOOK);
  const best = game.mgrOptions.workToDo(() => false, false, true);
  return best && isOnBoard(best.row) ? toAgency(LOOK, best.row) : toDoor(best);
}
/** Logs are paid at another door than where they are cut, and a rider begins wherever he is. */
function toOwnTrade(): WayToWork | undefined {
  const isMeant = () => false;
  if (game.mgrFelling.worthToday() > 0) return { tag: YARD, place: game.mgrGame.getWayTo(YARD), isMeant, tells: () => `去${nameOf(YARD)}卖木头` };
  if (game.mgrOptions.hourAsRider() <= 0) return undefined;
  return { tag: '', place: game.mgrGame.getRolePos(), isMeant, tells: () => '', atHand: () => wanderers.riderApp?.atHand?.() ?? false };
}

/** What somebody goes to work for, by the names that steps call it. */
export type WorkGoal = 'work' | 'wellPaidWork' | 'workForToday' | 'bestPaidWork';
const choose: Record<WorkGoal, () => WayToWork | undefined> = {
  work: () => orLead(game.mgrOptions.workToDo),
  /** For a large sum. */
  wellPaidWork: toBoard,
  /** Whoever follows a sum that today lacks means the money, however new other work may be. */
  workForToday: () => toOwnTrade() ?? orLead(game.mgrOptions.bestPaid),
  /** Whoever has read what else there is goes to its door. */
  bestPaidWork: () => {
    if (game.mgrOptions.countsPay()) return choose.workForToday();
    return toOwnTrade() ?? (game.mgrOptions.tellFirstWork() ? choose.work() : toBoard());
  },
};
const isWorkGoal = (goal: string): goal is WorkGoal => goal in choose;

/** Hours that somebody has there to read and to wait. */
const THERE = 0.5;
/** The work for which he has set out: it stays the same until he is there, whatever opens or closes on his way. */
const sent = slot.memory(() => ({ goal: '', way: undefined as WayToWork | undefined, since: 0, hours: 0 }));
function isOnHisWay(goal: string): boolean {
  const { way, since, hours } = sent;
  const bThere = !way?.row || (game.GameProxy.isOffered(way.row) && !game.mgrOptions.isOverToday(way.row));
  return way !== undefined && goal === sent.goal && bThere && game.mgrGameTimer.elapsed(since) < hours * HOUR;
}

/** Where the way to such work leads: chosen as he sets out, and then the same until he has begun it. Undefined when nobody has any, or for another goal. */
export function wayToWork(goal: string): WayToWork | undefined {
  if (isOnHisWay(goal)) return sent.way;
  return isWorkGoal(goal) ? choose[goal]() : undefined;
}
function keepTo(goal: string, way?: WayToWork): void {
  Object.assign(sent, { goal, way, since: game.mgrGameTimer.getCurTime(), hours: way?.tag ? hoursTo(way.tag) + THERE : 0 });
}
/** He sets out for that, be it work or not. */
export function setOut(goal: string): void {
  sent.goal = '';
  keepTo(goal, wayToWork(goal));
}
/** Leads him to what somebody offers there, such as a meal: it is marked when he arrives, like work for which he has come. */
export function leadToOffer(tag: string, isMeant: WayToWork['isMeant']): void {
  keepTo('offer', { tag, place: game.mgrGame.getWayTo(tag), isMeant, tells: () => '' });
  leadTo(tag);
}
/** Of these offers the one for which he has set out. */
export const findSought = (offered: readonly OptionRow[]): OptionRow | undefined =>
  isOnHisWay(sent.goal) ? offered.find((row) => sent.way!.isMeant(row)) : undefined;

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
