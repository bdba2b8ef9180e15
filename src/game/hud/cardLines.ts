import { game } from '@/zvframework/game';
import { wayTo } from '@/zvframework/leadTo';
import { openList, tellNextDay } from './cardRows';

/** Who would like to eat where, what this evening brings, what is to come, how his own story goes on, what he saves for, and what pays for that. */
export type LineKind = 'guest' | 'tonight' | 'coming' | 'tomorrow' | 'owed' | 'work';
/** What stands below the tasks. */
export interface CardLine {
  kind: LineKind;
  says: string;
  /** What is left of it where there is no room for all. */
  short?: () => string;
  /** From the highest on they stand on the card while there is room. */
  rank: number;
  /** Where a tap sends him; else it opens the list. */
  leads?: () => void;
  /** How far that is, is said beside it. */
  place?: string;
  /** What a tap tells of it in place of the list. */
  tells?: () => string;
  /** It tells how his own story goes on. */
  bNextDay?: boolean;
  /** It is what the day is about, and bears the sign of his own story. */
  bAim?: boolean;
}

/** Whoever wants another line to stay where there is little room changes a number here. */
const ranks = {
  usually: { tomorrow: 1, coming: 2, work: 3, owed: 5, tonight: 7, guest: 9 },
  /** In the afternoon before such an evening he knows what pays, and a bill of these days says what for. */
  ahead: { tomorrow: 1, coming: 4, work: 3, owed: 5, tonight: 7, guest: 9 },
  /** A sum of these days lacks money: the way to the work that brings it stays. */
  lacks: { tomorrow: 1, coming: 2, work: 8, owed: 5, tonight: 3, guest: 9 },
  lacksForBill: { tomorrow: 1, coming: 4, work: 8, owed: 5, tonight: 3, guest: 9 },
} as const satisfies Record<string, Record<LineKind, number>>;
/** Above all others. */
const AIM = 9;

/** Whether today still lacks some of what he saves, and there is work for it. To his first work his story leads him, unless it has gone on without him. */
function leadsToWork(): boolean {
  const { mgrTask, mgrGameTimer, mgrJob, mgrPlot } = game;
  const isLed = () => mgrPlot.getAllNeedShowTaskIds().some(({ curTaskId }) => mgrPlot.isLine(curTaskId) && mgrPlot.wayOf(curTaskId)[0]);
  return mgrTask.lacksToday() && !mgrGameTimer.isDayOver() && (mgrJob.hasWorked() || !isLed()) && wayTo('workForToday') !== undefined;
}
const leadToBank = (): void => game.mgrTask.leadToBank();
const leadToWork = (): void => game.mgrPlot.leadToWork('workForToday');

const firstLine = (words: string): string => words.split('\n')[0]!;

/** The lines below these tasks. */
export function linesBelow(tasks: readonly number[]): readonly CardLine[] {
  const { mgrGameTimer, mgrLove, mgrOptions, mgrPlot, mgrTask } = game;
  const bLine = tasks.some(mgrPlot.isLine);
  // The first task comes with the call that tells of the debt.
  const saved = mgrTask.tellSavedToday();
  const saves = saved && mgrPlot.getAllTaskIds().length > 0 ? saved : '';
  // Whoever saves day by day reads no more than that: the rest stands in the list.
  const most = mgrPlot.roomOnCard() + 1;
  const isFull = (entries: number) => saves !== '' && entries >= most;
  const guest = mgrLove.tellWish();
  const tonight = isFull(tasks.length + 1) ? '' : mgrPlot.tellEveningAhead();
  // No work is offered to a player who has company, on the day of the flood, or after nine.
  const bRests = guest !== '' || game.mgrCataclysm2.isInCountDown() || mgrGameTimer.isDayOver();
  const work = bRests ? '' : mgrOptions.tellBestPaid() || (isFull(tasks.length + 1) ? '' : mgrOptions.tellFirstWork());
  // What a sum that is far away lacks stands in the list.
  const aim = saves || mgrTask.tellNextAim();
  const owed = aim || firstLine(mgrTask.tellSumAhead());
  const entries = tasks.length + [owed, guest, work].filter(Boolean).length;
  const bFull = isFull(entries);
  const coming = bFull ? undefined : mgrTask.coming(tasks, entries < most);
  // While his own story rests until tomorrow, this sum is what the day is about, unless he is out with somebody.
  const bAim = saves !== '' && !guest && !bLine;
  const bBill = coming?.of === 'bill';
  // A step that takes its leave says itself how it goes on.
  const bTold = coming?.of === 'nextDay' && tasks.some((id) => tellNextDay(id) !== '');
  const next = bFull || bAim || bLine || coming?.of === 'nextDay' ? '' : mgrTask.tellTomorrowTonight();

  const bLacks = work !== '' && mgrTask.lacksSoon();
  const rank = ranks[bLacks ? (bBill ? 'lacksForBill' : 'lacks') : tonight || bBill ? 'ahead' : 'usually'];
  const lines: Omit<CardLine, 'rank'>[] = [
    { kind: 'guest', says: guest, leads: mgrLove.hasMeal() ? () => mgrLove.leadToMeal() : undefined },
    { kind: 'tonight', says: tonight, tells: () => mgrPlot.tellEveningAhead(true) },
    {
      kind: 'coming',
      says: (!bTold && coming?.says) || '',
      short: coming?.short,
      leads: bBill && mgrTask.needsBank() ? leadToBank : undefined,
      tells: coming?.of === 'today' ? () => mgrPlot.tellLaterToday(true) : undefined,
      bNextDay: coming?.of === 'nextDay',
    },
    { kind: 'tomorrow', says: next, bNextDay: true },
    // What today lacks is enough.
    {
      kind: 'owed',
      says: owed,
      short: () => aim.split('\n').at(-1) || firstLine(mgrTask.tellSumAhead(true)),
      leads: !owed ? undefined : !aim && mgrTask.needsBank() ? leadToBank : !work && leadsToWork() ? leadToWork : undefined,
      bAim,
    },
    { kind: 'work', says: work, short: () => mgrOptions.nameBestPaid(), place: 'bestPaidWork', leads: () => mgrPlot.leadToWork('bestPaidWork') },
  ];
  return lines.flatMap((line) => (line.says ? { ...line, rank: line.bAim ? AIM : rank[line.kind] } : []));
}

export function touchLine({ kind, leads, tells }: CardLine): void {
  if (leads) leads();
  else if (tells) game.mgrTip.showMsgTip(tells());
  // A guest whom he can't treat waits for his word, and for no list.
  else if (kind !== 'guest') openList({ bMoney: true });
}
