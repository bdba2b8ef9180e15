import { game } from '@/zvframework/game';
import { wayTo } from '@/zvframework/leadTo';
import { openList, tellNextDay } from './cardRows';

/**
 * Where the player's company wants to eat, what this evening brings, what comes next, how the main story goes on, what the player saves for, and
 * which job pays best.
 */
export type LineKind = 'guest' | 'tonight' | 'coming' | 'tomorrow' | 'owed' | 'work';
/** A line below the tasks on the card. */
export interface CardLine {
  kind: LineKind;
  says: string;
  /** Returns a shorter text for when there isn't enough room. */
  short?: () => string;
  /** Lines with a higher rank stay on the card when there isn't room for all. */
  rank: number;
  /** Leads the player there after a tap. Without it a tap opens the task list. */
  leads?: () => void;
  /** Place whose distance is shown beside the line. */
  place?: string;
  /** Returns what a tap shows as a tip, in place of the task list. */
  tells?: () => string;
  /** Whether the line says how the main story goes on. */
  bNextDay?: boolean;
  /** Whether the line is the day's main goal, with the badge of the main story. */
  bAim?: boolean;
}

/** Ranks of the lines. Change a number here to keep another line when there is little room. */
const ranks = {
  usually: { tomorrow: 1, coming: 2, work: 3, owed: 5, tonight: 7, guest: 9 },
  /** With an event this evening or a bill soon: the line about it counts for more. */
  ahead: { tomorrow: 1, coming: 4, work: 3, owed: 5, tonight: 7, guest: 9 },
  /** The player lacks money for a sum that is due soon: the way to a job stays. */
  lacks: { tomorrow: 1, coming: 2, work: 8, owed: 5, tonight: 3, guest: 9 },
  lacksForBill: { tomorrow: 1, coming: 4, work: 8, owed: 5, tonight: 3, guest: 9 },
} as const satisfies Record<string, Record<LineKind, number>>;
/** Rank of the day's main goal. */
const AIM_RANK = 9;

/**
 * Whether the line about today's sum leads to a job: some of the sum is missing, and a job can be reached. The first job is left to the main story
 * while that leads there.
 */
function leadsToWork(): boolean {
  const { mgrTask, mgrGameTimer, mgrJob, mgrPlot } = game;
  const isLed = () => mgrPlot.getAllNeedShowTaskIds().some(({ curTaskId }) => mgrPlot.isLine(curTaskId) && mgrPlot.wayOf(curTaskId)[0]);
  return mgrTask.lacksToday() && !mgrGameTimer.isDayOver() && (mgrJob.hasWorked() || !isLed()) && wayTo('workForToday') !== undefined;
}
const leadToBank = (): void => game.mgrTask.leadToBank();
const leadToWork = (): void => game.mgrPlot.leadToWork('workForToday');

const firstLine = (words: string): string => words.split('\n')[0]!;

/** Returns the lines below these tasks. */
export function linesBelow(tasks: readonly number[]): readonly CardLine[] {
  const { mgrGameTimer, mgrLove, mgrOptions, mgrPlot, mgrTask } = game;
  const bLine = tasks.some(mgrPlot.isLine);
  // In a new life no sum is shown before the first task, which comes with the call about the debt.
  const saved = mgrTask.tellSavedToday();
  const saves = saved && mgrPlot.getAllTaskIds().length > 0 ? saved : '';
  // While the player saves day by day the card stays short. The rest is in the task list.
  const most = mgrPlot.roomOnCard() + 1;
  const isFull = (entries: number) => saves !== '' && entries >= most;
  const guest = mgrLove.tellWish();
  const tonight = isFull(tasks.length + 1) ? '' : mgrPlot.tellEveningAhead();
  // No work is offered to a player who has company, on the day of the flood, or after nine.
  const bRests = guest !== '' || game.mgrCataclysm2.isInCountDown() || mgrGameTimer.isDayOver();
  const work = bRests ? '' : mgrOptions.tellBestPaid() || (isFull(tasks.length + 1) ? '' : mgrOptions.tellFirstWork());
  // Sums that are far away are named without the missing money, which is in the task list.
  const aim = saves || mgrTask.tellNextAim();
  const owed = aim || firstLine(mgrTask.tellSumAhead());
  const entries = tasks.length + [owed, guest, work].filter(Boolean).length;
  const bFull = isFull(entries);
  const coming = bFull ? undefined : mgrTask.coming(tasks, entries < most);
  // While the main story rests until tomorrow, the sum is the goal of the day, unless the player has company.
  const bAim = saves !== '' && !guest && !bLine;
  const bBill = coming?.of === 'bill';
  // A task that leaves the card already says itself how the story goes on.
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
    // Only says what is missing today.
    {
      kind: 'owed',
      says: owed,
      short: () => aim.split('\n').at(-1) || firstLine(mgrTask.tellSumAhead(true)),
      leads: !owed ? undefined : !aim && mgrTask.needsBank() ? leadToBank : !work && leadsToWork() ? leadToWork : undefined,
      bAim,
    },
    { kind: 'work', says: work, short: () => mgrOptions.nameBestPaid(), place: 'bestPaidWork', leads: () => mgrPlot.leadToWork('bestPaidWork') },
  ];
  return lines.flatMap((line) => (line.says ? { ...line, rank: line.bAim ? AIM_RANK : rank[line.kind] } : []));
}

export function touchLine({ kind, leads, tells }: CardLine): void {
  if (leads) leads();
  else if (tells) game.mgrTip.showMsgTip(tells());
  // A guest whom the player can't treat has only this line, so a tap opens nothing.
  else if (kind !== 'guest') openList({ bMoney: true });
}
