import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { E_TASK_STATE, TASK_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { hoursTo, ridesTo, rideTo } from '@/zvframework/leadTo';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { commitTask } from './commitTask';
import type { badges } from './pieces/taskPanel';

const { locked, Executing, Finished, GetedReward } = E_TASK_STATE;

/** What a tap does, or as a row leaves, on which page of the list it is now. */
export type Sign = 'goGet' | 'goSleep' | 'showDetail' | 'goFinish' | 'finish' | 'goOn' | 'over' | 'later';
/** What a row says of a task. */
export interface CardRow {
  badge: keyof typeof badges;
  preTitle: string;
  title: string;
  /** What there is to do, or why not yet. */
  says: string;
  /** What it is that waits or is over, where `says` does not tell. */
  about?: string;
  /** What the player lacks for the price of the step: said below `says` where that had to be shortened. '' at bedtime. */
  hitch?: () => string;
  sign?: Sign;
  /** How long a long way is: "走45分钟". */
  far?: string;
  /** How much of it is done. */
  progress: string;
  /** Why it waits: a row below that waits for the same says only what it is about. At bedtime all wait for the morning. */
  why?: string;
}

const badgeByType = { [TASK_TYPE.branch]: 'spriteBranch', [TASK_TYPE.commission]: 'spriteTrust', [TASK_TYPE.deed]: 'spriteDeed' } as const;
export const badgeOf = (taskId: number): keyof typeof badges =>
  badgeByType[cfg.get_plot_main_task_db(taskId)?.taskType as keyof typeof badgeByType] ?? 'taskTip';

/** Where an evening is spent, before what there is: "去老街夜市，听烤串唱歌". The street goes on without it. */
const PLACE = /^去[^，]*，/;
/** Behind the name of a place or person in the reason for which a step waits: "一锅永兴: 今天10点开工". */
const NAMED = ': ';
/** Said by whatever is still to be done as it leaves. */
const MAKES_ROOM = '先收进“任务”列表了';
/** Beside what is done of a step, while it leads to bed. */
const MORE_TOMORROW = '\n明天接着';

/** Minutes of a way from which on one reads them before one sets out. */
const FAR = 20;
/** How long a long way is, or that it is too long for today without the subway. */
export function tellWay(place: string, taskId?: number): string | undefined {
  const minutes = 5 * Math.round(12 * hoursTo(place));
  if (minutes > 0 && rideTo(place, ...(taskId ? game.mgrPlot.limitsOf(taskId) : []))) return '坐地铁';
  return minutes > FAR ? `${ridesTo(place) ? '骑' : '走'}${minutes}分钟` : undefined;
}

/** The last step that his own story had for today says as it leaves in the evening when it goes on: "明天：到白马村班车站". */
export const tellNextDay = (taskId: number): string =>
  game.mgrPlot.isLine(taskId) && game.mgrPlot.getTaskState(taskId) === GetedReward ? game.mgrTask.tellTomorrowTonight() : '';
/** It is done, or its time is over. What comes again on another day is free for that as soon as he has his reward: he has missed nothing. */
export function isOver(taskId: number): boolean {
  const { mgrPlot } = game;
  const state = mgrPlot.getTaskState(taskId);
  return state === GetedReward || (state === locked && !mgrPlot.doneToday().includes(taskId) && mgrPlot.tellEnd(taskId) !== '');
}
export const isExecuting = (taskId: number): boolean => game.mgrPlot.isTaskExecuting(taskId);
export const isSameStory = (a: number, b: number): boolean => {
  const storyOf = (taskId: number) => game.mgrPlot.map2Start.get(taskId) ?? taskId;
  return storyOf(a) === storyOf(b);
};

type Outlook = ReturnType<typeof game.mgrPlot.outlookOf>;
const isWaiting = (one: Outlook): boolean => (one.waits ?? one.lacks) !== undefined;
/** None for a step that waits: its words say until when, unless there is something to do meanwhile. */
function signOf(one: Outlook): Sign | undefined {
  const { mgrPlot } = game;
  const { taskId, leads } = one;
  if (leads === 'bed') return 'goSleep';
  if (leads === 'claim') return mgrPlot.hasReward(taskId) ? 'finish' : 'goOn';
  if (leads !== 'work' && leads !== 'bank' && isWaiting(one)) return undefined;
  if (mgrPlot.getTaskState(taskId) !== Executing) return 'goFinish';
  return leads === 'list' ? 'showDetail' : 'goGet';
}
/** On which page of the list it is as soon as it has left. */
function signOfLeaving(one: Outlook): Sign | undefined {
  const { mgrPlot } = game;
  const { taskId } = one;
  if (mgrPlot.isTaskExecuting(taskId)) return isWaiting(one) ? 'later' : undefined;
  return mgrPlot.getTaskState(taskId) === locked || tellNextDay(taskId) ? undefined : 'over';
}
type Named = Pick<CardRow, 'preTitle' | 'title'>;
/** Over what comes tomorrow stands its own name, and not that of what is done. */
function nameNextDay(): Named | undefined {
  const { next } = game.mgrTask.nextOnAnotherDay() ?? {};
  return next && { preTitle: next.preTitle ?? '', title: next.title! };
}
function tellGoodbye(taskId: number): string {
  const state = game.mgrPlot.getTaskState(taskId);
  return state === Executing ? MAKES_ROOM : state === locked ? game.mgrPlot.tellEnd(taskId) : tellNextDay(taskId);
}
/** What stands between him and what he would pay there is no word to leave out: he reads it before he walks to the shop. */
function tellHitch(taskId: number): string {
  const { mgrBag, mgrPlot, mgrTask } = game;
  const first = mgrTask.beforeHouse(taskId);
  if (first) return first.says;
  const { shortDesc = '' } = cfg.get_plot_main_task_db(taskId) ?? {};
  // A step of a story may be about days, and not about its price.
  const price = shortDesc.includes('%m') || !mgrPlot.isTaskExecuting(taskId) ? 0 : mgrPlot.spentOn(taskId);
  // A small fee takes from no debt what is worth a line.
  const bTold = cfg.get_small_wish_db(taskId)?.price !== undefined || mgrTask.isDear(price) || !mgrBag.affords(price);
  return price > 0 && bTold ? mgrTask.tellHitch(price) : '';
}

function tellRow(one: Outlook, bFirst: boolean, bLeaves: boolean, above: readonly string[]): CardRow {
  const { mgrPlot, mgrTask } = game;
  const { taskId } = one;
  const sign = bLeaves ? signOfLeaving(one) : signOf(one);
  const [place] = bFirst && (sign === 'goGet' || sign === 'goFinish') ? mgrPlot.wayOf(taskId) : [];
  // Whoever has promised a neighbour something reads here what it is, unless that has a row of its own.
  const meant = mgrPlot.meantBy(taskId);
  const step = mgrPlot.isOnCard(meant) ? taskId : meant;
  const progress = mgrTask.tellStep(step);
  const row: CardRow = {
    badge: badgeOf(taskId),
    preTitle: mgrPlot.preTitleOf(taskId),
    title: cfg.get_plot_main_task_db(taskId)!.title,
    ...(bLeaves && tellNextDay(taskId) && nameNextDay()),
    sign,
    far: place && tellWay(place, taskId),
    progress,
    says: progress,
  };
  const withoutPlace = (words: string) => (cfg.get_small_wish_db(taskId)?.bEvening ? words.replace(PLACE, '') : words);
  const state = mgrPlot.getTaskState(taskId);
  const bAsks = state !== locked && !mgrPlot.isToClaim(taskId);
  const waits = bAsks ? one.waits : undefined;
  const why = waits ?? (bAsks ? one.lacks : undefined);
  const reason = one.leads === 'bed' ? one.leads : why;
  const { shortDesc = '', baseTaskId = 0 } = cfg.get_plot_main_task_db(step) ?? {};
  // A part of it is done: that is told as well as when it goes on.
  const bBegun = state === Executing && shortDesc.includes('%m') && mgrTask.getBaseTaskProgress(baseTaskId)[0] > 0;
  if (bBegun && sign === 'goSleep' && !mgrPlot.isTooLate(taskId)) return { ...row, says: `${progress}${why ? MORE_TOMORROW : ''}` };
  if (!why || above.includes(reason!)) {
    const says = (bLeaves && tellGoodbye(taskId)) || progress;
    const bUnnamed = !bFirst && state === locked && says !== progress;
    return { ...row, says, ...(bUnnamed && { about: withoutPlace(progress) }), hitch: () => (one.leads === 'bed' ? '' : tellHitch(taskId)) };
  }
  const meanwhile = mgrPlot.tellMeanwhile(taskId);
  // Where there is one line for both, the way that it leads counts.
  const says = meanwhile ? `${bFirst ? `${why.replace(': 今天', '')}，` : ''}${meanwhile}` : why;
  // Below the first row only the step tells what it is that waits; and a price has to be that of something.
  const bUnnamed = !waits || bBegun || (!bFirst && !meanwhile && !why.includes(NAMED));
  const what = waits ? progress : mgrTask.tellStep(step, false);
  return { ...row, says, why: reason, ...(bUnnamed && { about: withoutPlace(what) }) };
}

/** What the card asks at one moment: what a task has answered for its row is not asked again for its words. */
export function look() {
  const { mgrBag, mgrGameTimer, mgrPlot } = game;
  const ask = mgrPlot.outlooks();
  return {
    day: mgrGameTimer.getCurDayIndex(),
    bNight: mgrGameTimer.isDayOver(),
    gold: mgrBag.gold,
    /** The task of each row, 0 for none. */
    tasks: (bUnseen: boolean, bCloseUp: boolean): readonly number[] => mgrPlot.getCard(bUnseen, bCloseUp, ask),
    /** `above`: why the rows above it wait. */
    tell: (taskId: number, bFirst: boolean, bLeaves: boolean, above: readonly string[]): CardRow => tellRow(ask(taskId), bFirst, bLeaves, above),
  };
}

/** What the step has to say as one more of what it counts is done. */
export function tellOnTheWay(taskId: number): void {
  const { onTheWay = [], baseTaskId = 0 } = cfg.get_plot_main_task_db(taskId)!;
  const said = onTheWay[game.mgrTask.getBaseTaskProgress(baseTaskId)[0] - 1];
  if (said) game.mgrTip.showMsgTip(said);
}
/** The first guide points at the row of the main story, also below what is pinned. */
export function guideTo(shown: readonly number[], rows: readonly Node[]): void {
  const line = shown.findIndex((id) => id > 0 && game.mgrPlot.isLine(id));
  if (line >= 0) game.mgrGuide.registerGuideNode('vGameScene.nodeTaskMain1', rows[line]!);
}

/** Nothing lies over a call: whoever went from there to a task would never hear it. */
export function openList(context: object): void {
  if (!DialogBase.CUR_VIEWS.vMobileDialog) game.mgrDirector.openDialog('vTaskDialog', context);
}
/** `claims`: what is done where he only has to take what it brings. */
export function touchTask(taskId: number, claims: () => void): void {
  const { mgrGuide, mgrPlot, mgrTip } = game;
  const state = mgrPlot.getTaskState(taskId);
  // It still shows what he has got.
  if (state === GetedReward) return;
  const { leads } = mgrPlot.outlookOf(taskId);
  if (state !== Executing && state !== Finished) mgrTip.showMsgTip('error!!!');
  else if (leads === 'claim') claims();
  else if (leads === 'list') openList({ curTaskId: taskId });
  else mgrPlot.leadToTask(taskId);
  mgrGuide.trySendMsg('vGameScene.clickTaskExplore');
}
/**
 * Claims what a step has brought. Answers what is told where he has just tapped: a small reward, "烤红薯+1", or after the last step of today when his own
 * story goes on, if he doesn't read that already (`bTold`).
 */
export function claim(taskId: number, bTold: boolean): { says: string; next?: Named } | undefined {
  const { mgrBag, mgrPlot, mgrTip } = game;
  mgrPlot.obtainTaskReward(taskId);
  // Reports the player's state to the new task, which may be fulfilled already.
  commitTask();
  // Nor is he asked, even for a moment, for what nobody can do any more.
  mgrPlot.settle();
  const { rewardItems = [] } = cfg.get_plot_main_task_db(taskId)!;
  const gain = mgrPlot.needsNoWindow(taskId) ? rewardItems.map(([itemId, amount]) => mgrBag.tellGain(itemId, amount)).join('，') : '';
  const says = bTold ? '' : tellNextDay(taskId);
  if (!says) return gain ? { says: gain } : undefined;
  if (gain) mgrTip.showMsgTip(gain);
  return { says, next: nameNextDay() };
}
