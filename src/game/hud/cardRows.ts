import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { E_TASK_STATE, TASK_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { hoursTo, ridesTo, rideTo } from '@/zvframework/leadTo';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { commitTask } from './commitTask';
import type { badges } from './pieces/taskPanel';

const { locked, Executing, Finished, GetedReward } = E_TASK_STATE;

/** The word at the end of a row: what a tap does, or for a row that leaves, on which page of the list the task is now. */
export type Sign = 'goGet' | 'goSleep' | 'showDetail' | 'goFinish' | 'finish' | 'goOn' | 'over' | 'later';
/** The texts of a task's row. */
export interface CardRow {
  badge: keyof typeof badges;
  preTitle: string;
  title: string;
  /** The next thing to do, or why it has to wait. */
  says: string;
  /** Names the thing that waits or is over, if `says` doesn't. */
  about?: string;
  /** Returns what stands between the player and the price of the step. Shown below `says` if that was shortened; '' at bedtime. */
  hitch?: () => string;
  sign?: Sign;
  /** Time of a long way: "走45分钟". */
  far?: string;
  /** Progress of the step. */
  progress: string;
  /** Why the step waits. Lower rows with the same reason don't repeat it. At bedtime all have the same. */
  why?: string;
}

const badgeByType = { [TASK_TYPE.branch]: 'spriteBranch', [TASK_TYPE.commission]: 'spriteTrust', [TASK_TYPE.deed]: 'spriteDeed' } as const;
export const badgeOf = (taskId: number): keyof typeof badges =>
  badgeByType[cfg.get_plot_main_task_db(taskId)?.taskType as keyof typeof badgeByType] ?? 'taskTip';

/** The place of an evening event, as in "去老街夜市，听烤串唱歌". Left out in texts about the event itself, because the place stays open. */
const PLACE = /^去[^，]*，/;
/** Follows the name of a place or person in a reason to wait: "一锅永兴: 今天10点开工". */
const NAMED = ': ';
/** Last text of an unfinished task that leaves the card. */
const MAKES_ROOM = '先收进“任务”列表了';
/** Added to the progress of a step that continues tomorrow. */
const MORE_TOMORROW = '\n明天接着';

/** Ways longer than this many minutes are shown with their time. */
const LONG_WAY_MINUTES = 20;
/** Returns the time of a long way, or that only the subway gets there today. Undefined for a short way. */
export function tellWay(place: string, taskId?: number): string | undefined {
  const minutes = 5 * Math.round(12 * hoursTo(place));
  if (minutes > 0 && rideTo(place, ...(taskId ? game.mgrPlot.limitsOf(taskId) : []))) return '坐地铁';
  return minutes > LONG_WAY_MINUTES ? `${ridesTo(place) ? '骑' : '走'}${minutes}分钟` : undefined;
}

/** When the main story goes on, for its last step of today: "明天：到白马村班车站". '' for other steps. */
export const tellNextDay = (taskId: number): string =>
  game.mgrPlot.isLine(taskId) && game.mgrPlot.getTaskState(taskId) === GetedReward ? game.mgrTask.tellTomorrowTonight() : '';
/** Whether the step is done or its time has passed. A repeating step is locked again once its reward is taken: that doesn't count. */
export function isOver(taskId: number): boolean {
  const { mgrPlot } = game;
  const state = mgrPlot.getTaskState(taskId);
  return state === GetedReward || (state === locked && !mgrPlot.doneToday().includes(taskId) && mgrPlot.tellEnd(taskId) !== '');
}
export const isExecuting = (taskId: number): boolean => game.mgrPlot.isTaskExecuting(taskId);
export const isSameSeries = (a: number, b: number): boolean => {
  const seriesOf = (taskId: number) => game.mgrPlot.map2Start.get(taskId) ?? taskId;
  return seriesOf(a) === seriesOf(b);
};

type Outlook = ReturnType<typeof game.mgrPlot.outlookOf>;
const saysWhyNot = (one: Outlook): boolean => (one.waits ?? one.lacks) !== undefined;
/** The word for what a tap does. None for a step that waits, unless there is something to do meanwhile. */
function signOf(one: Outlook): Sign | undefined {
  const { mgrPlot } = game;
  const { taskId, leads } = one;
  if (leads === 'bed') return 'goSleep';
  if (leads === 'claim') return mgrPlot.hasReward(taskId) ? 'finish' : 'goOn';
  if (leads !== 'work' && leads !== 'bank' && saysWhyNot(one)) return undefined;
  if (mgrPlot.getTaskState(taskId) !== Executing) return 'goFinish';
  return leads === 'list' ? 'showDetail' : 'goGet';
}
/** The page of the list on which the task can be found after it has left the card. */
function signOfLeaving(one: Outlook): Sign | undefined {
  const { mgrPlot } = game;
  const { taskId } = one;
  if (mgrPlot.isTaskExecuting(taskId)) return saysWhyNot(one) ? 'later' : undefined;
  return mgrPlot.getTaskState(taskId) === locked || tellNextDay(taskId) ? undefined : 'over';
}
type Named = Pick<CardRow, 'preTitle' | 'title'>;
/** The title of the main story's next step, for a row that tells how it goes on tomorrow. */
function nameNextDay(): Named | undefined {
  const { next } = game.mgrTask.nextOnAnotherDay() ?? {};
  return next && { preTitle: next.preTitle ?? '', title: next.title! };
}
function tellGoodbye(taskId: number): string {
  const state = game.mgrPlot.getTaskState(taskId);
  return state === Executing ? MAKES_ROOM : state === locked ? game.mgrPlot.tellEnd(taskId) : tellNextDay(taskId);
}
/** Names the thing that stands between the player and the price of a step, so that they read it before they go to the shop. '' for nothing. */
function tellHitch(taskId: number): string {
  const { mgrBag, mgrPlot, mgrTask } = game;
  const first = mgrTask.beforeHouse(taskId);
  if (first) return first.says;
  const { shortDesc = '' } = cfg.get_plot_main_task_db(taskId) ?? {};
  // Steps that count something, such as days, have no price.
  const price = shortDesc.includes('%m') || !mgrPlot.isTaskExecuting(taskId) ? 0 : mgrPlot.spentOn(taskId);
  // A small fee that the player can pay isn't worth a line.
  const bTold = cfg.get_small_wish_db(taskId)?.price !== undefined || mgrTask.isDear(price) || !mgrBag.affords(price);
  return price > 0 && bTold ? mgrTask.tellHitch(price) : '';
}

function tellRow(one: Outlook, bFirst: boolean, bLeaves: boolean, above: readonly string[]): CardRow {
  const { mgrPlot, mgrTask } = game;
  const { taskId } = one;
  const sign = bLeaves ? signOfLeaving(one) : signOf(one);
  const [place] = bFirst && (sign === 'goGet' || sign === 'goFinish') ? mgrPlot.wayOf(taskId) : [];
  // If the step is a favour that has no row of its own, the row names the favour.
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
  // A step that is partly done names its progress as well as when it goes on.
  const bBegun = state === Executing && shortDesc.includes('%m') && mgrTask.getBaseTaskProgress(baseTaskId)[0] > 0;
  if (bBegun && sign === 'goSleep' && !mgrPlot.isTooLate(taskId)) return { ...row, says: `${progress}${why ? MORE_TOMORROW : ''}` };
  if (!why || above.includes(reason!)) {
    const says = (bLeaves && tellGoodbye(taskId)) || progress;
    const bUnnamed = !bFirst && state === locked && says !== progress;
    return { ...row, says, ...(bUnnamed && { about: withoutPlace(progress) }), hitch: () => (one.leads === 'bed' ? '' : tellHitch(taskId)) };
  }
  const meanwhile = mgrPlot.tellMeanwhile(taskId);
  // The lower rows have one line, so there only the way that a tap leads is named.
  const says = meanwhile ? `${bFirst ? `${why.replace(': 今天', '')}，` : ''}${meanwhile}` : why;
  // Lower rows only show this line, so they also need the name of the thing that waits or costs money.
  const bUnnamed = !waits || bBegun || (!bFirst && !meanwhile && !why.includes(NAMED));
  const what = waits ? progress : mgrTask.tellStep(step, false);
  return { ...row, says, why: reason, ...(bUnnamed && { about: withoutPlace(what) }) };
}

/** Collects the state of the tasks for one refresh of the card, so that each task is asked only once. */
export function look() {
  const { mgrBag, mgrGameTimer, mgrPlot } = game;
  const ask = mgrPlot.outlooks();
  return {
    day: mgrGameTimer.getCurDayIndex(),
    bNight: mgrGameTimer.isDayOver(),
    gold: mgrBag.gold,
    /** Task ids by row; 0 for none. */
    tasks: (bUnseen: boolean, bCloseUp: boolean): readonly number[] => mgrPlot.getCard(bUnseen, bCloseUp, ask),
    /** `above`: the reasons to wait in the rows above. */
    tell: (taskId: number, bFirst: boolean, bLeaves: boolean, above: readonly string[]): CardRow => tellRow(ask(taskId), bFirst, bLeaves, above),
  };
}

/** Shows the step's tip for the number of things that are done so far. */
export function tellOnTheWay(taskId: number): void {
  const { onTheWay = [], baseTaskId = 0 } = cfg.get_plot_main_task_db(taskId)!;
  const said = onTheWay[game.mgrTask.getBaseTaskProgress(baseTaskId)[0] - 1];
  if (said) game.mgrTip.showMsgTip(said);
}
/** The first lesson points at the main story's row, even below a pinned task. */
export function guideTo(shown: readonly number[], rows: readonly Node[]): void {
  const line = shown.findIndex((id) => id > 0 && game.mgrPlot.isLine(id));
  if (line >= 0) game.mgrGuide.registerGuideNode('vGameScene.nodeTaskMain1', rows[line]!);
}

/** Opens the task list, but not over a phone call, which the player would miss. */
export function openList(context: object): void {
  if (!DialogBase.CUR_VIEWS.vMobileDialog) game.mgrDirector.openDialog('vTaskDialog', context);
}
/** Called for a tap on a task. `claims` is called if only its reward is left to take. */
export function touchTask(taskId: number, claims: () => void): void {
  const { mgrGuide, mgrPlot, mgrTip } = game;
  const state = mgrPlot.getTaskState(taskId);
  // The row still shows the reward that was just taken.
  if (state === GetedReward) return;
  const { leads } = mgrPlot.outlookOf(taskId);
  if (state !== Executing && state !== Finished) mgrTip.showMsgTip('error!!!');
  else if (leads === 'claim') claims();
  else if (leads === 'list') openList({ curTaskId: taskId });
  else mgrPlot.leadToTask(taskId);
  mgrGuide.trySendMsg('vGameScene.clickTaskExplore');
}
/**
 * Takes the reward of a step. Returns the text for its row: a small reward such as "烤红薯+1", or after the main story's last step of today, when it
 * goes on. `bTold`: the player already reads that elsewhere.
 */
export function claim(taskId: number, bTold: boolean): { says: string; next?: Named } | undefined {
  const { mgrBag, mgrPlot, mgrTip } = game;
  mgrPlot.obtainTaskReward(taskId);
  // Reports the player's state to the new task, which may be fulfilled already.
  commitTask();
  // Tasks that have become impossible are removed at once, before the card shows them.
  mgrPlot.settle();
  const { rewardItems = [] } = cfg.get_plot_main_task_db(taskId)!;
  const gain = mgrPlot.needsNoWindow(taskId) ? rewardItems.map(([itemId, amount]) => mgrBag.tellGain(itemId, amount)).join('，') : '';
  const says = bTold ? '' : tellNextDay(taskId);
  if (!says) return gain ? { says: gain } : undefined;
  if (gain) mgrTip.showMsgTip(gain);
  return { says, next: nameNextDay() };
}
