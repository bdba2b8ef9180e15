import { cfg, madeOf } from '@/cfg';
import type { PlotMainTaskRow } from '@/game/story/rows';
import { Condition } from '@/world/condition/Condition';
import { EVENING } from '@/world/home/household';
import { E_PLAYER_STATE, E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { slot } from '@/zvframework/slot';
import { Bills } from './Bills';
import * as dayByDay from './debts/dayByDay';
import * as overview from './debts/overview';
import * as purchases from './debts/purchases';
import { bedTonight, countPaidDebts, getDebts, owesTonight, placeOf } from './debts/sums';
import * as tonight from './debts/tonight';
import { tellGrown, tellMissing, tellNearBill, tellNearDebt } from './debts/words';
import type { ForceTaskRow, MainTaskRow, PlotMainTaskTriggerRow } from './rows';
import { MAIN_TASK_STATE } from './taskRecord';
import { beforeHouse, priceOf, tellAhead, tellDream, tellProgress, tellRest, tellStep, wantsFood } from './tellProgress';
import { lacksApp } from './whatToBuy';

const { locked, Executing, Finished } = E_TASK_STATE;
const { EXECUTING, DELAY } = MAIN_TASK_STATE;
/** Whether the step asks for a room that the player has rented already: such a step is done as soon as it begins. */
function hasRented({ baseTaskId }: PlotMainTaskRow): boolean {
  const { exeMsg, exeValue = 0 } = cfg.get_base_task_db(baseTaskId ?? 0) ?? {};
  return exeMsg === 'MSG_RENT_HOUSE' && game.mgrRentHouse.getRentHoseId() >= exeValue;
}
export const MAIN_TASK_TYPE = { GUIDE: 0, CONDITION: 1, NIGHT: 2, NIGHT_DELAY: 3 } as const;
/** The rows of each step of the later lines, by line and step. Sorted once, because the clock asks several times a second. */
const steps = madeOf('force_task_db', (rows) => {
  const found = new Map<string, ForceTaskRow[]>();
  for (const row of rows) {
    const step = `${row.taskLine} ${row.taskProgress}`;
    found.set(step, [...(found.get(step) ?? []), row]);
  }
  return found;
});
/** The first step of each story, by the last one of the story before it. */
const followers = madeOf(
  'plot_main_task_trigger_db',
  (rows) => new Map(rows.map(({ startCondition, startTaskId }) => [Number(/^PLOTTASK\((\d+)\)/.exec(startCondition)?.[1]), startTaskId])),
);
/** Highest step of the earlier line at which a life can begin, however many days it has lasted. */
const LATEST_START = 21;

/**
 * What is still to come: a bill of these days, something later today, or the day on which the main story goes on. `short`: returns the text without
 * the sum.
 */
export interface Coming {
  of: 'bill' | 'today' | 'nextDay';
  says: string;
  short?: () => string;
}
/**
 * Counts what the player has done, and leads the main line through the days. There are two main lines: the earlier one goes on with the days, the
 * later one with the stories of the town. A life that has changed to the later one stays there.
 */
export class mgrTask extends Bills {
  /** The number of invited friends, as the host last said. */
  static inviteAmount = 0;
  /** The day on which each force task was last started, because once a day is enough. */
  private static broughtUp = new Map<number, number>();

  static override onLoad(): void {
    mgrTask.loadDefaultBaseTaskInfo();
    mgrTask.broughtUp = new Map();
    game.mgrPlayerState.owesTonight = owesTonight;
    slot.on(mgrTask, {
      MSG_DEED: ({ event, value, param }) => mgrTask.commitData(event, value, param),
      MSG_BASE_TASK_FINISHED: mgrTask.onMsgBaseTaskFinished,
      // A step may already be done when it begins, so the line moves on at once.
      PLOT_TASK_UNLOCK: () => mgrTask.isSpikOldMainTask() && mgrTask.followStory(),
      MSG_AD_EVENT_SUCCESSD: mgrTask.onMsgAdEventSuccessd,
      SDK_QUERY_SHARE_RESULT: mgrTask.onMsgQueryShareResult,
    });
  }
  private static onMsgAdEventSuccessd(): void {
    mgrTask.commitData('MSG_WATCH_VIDEO', 1);
  }
  private static onMsgQueryShareResult({ code, count }: { code: number; count?: number }): void {
    if (code !== 1) return;
    mgrTask.inviteAmount = Number(count) || 0;
    mgrTask.commitData('MSG_INVITE_PLAYER', mgrTask.inviteAmount);
  }
  static override onStart(): void {
    const { record } = mgrTask;
    if (record.taskProgress === 0) {
      if (mgrTask.isCopOpenNewMainTask()) {
        record.bSpikOldMainTask = true;
        mgrTask.matchingNewTaskToOld(false);
        record.taskProgress = 1;
      } else record.taskProgress = Math.min(game.mgrGameTimer.getCurDayIndex(), LATEST_START);
      mgrTask.save(record);
    }
    mgrTask.checkDelayState();
    for (const { id } of mgrTask.mainTasks()) record.mainTaskInfos[id] ??= { state: Executing, taskId: id, dayIndex: -1 };
    mgrTask.openStep();
    mgrTask.announceBills();
  }

  // ——— both main lines

  /** Whether new lives use the later main line. It is the only line if the earlier one has no steps. */
  static isCopOpenNewMainTask(): boolean {
    return mgrTask.mainTasks().length === 0 || game.mgrSdk.getCopNumberValueByKey('b_open_new_main_task') === 1;
  }
  static isSpikOldMainTask(): boolean {
    return mgrTask.record.bSpikOldMainTask;
  }
  static spikOldMainTask(): void {
    mgrTask.record.bSpikOldMainTask = true;
    mgrTask.matchingNewTaskToOld();
  }
  static onMsgBaseTaskFinished(baseTaskId: number): void {
    for (const row of Object.values(cfg.get_force_task_db_map())) {
      if (row.baseTaskId === baseTaskId && row.statisId) game.mgrSdk.statisCommonEvent(row.statisId);
    }
    if (mgrTask.isSpikOldMainTask()) mgrTask.followStory();
    else mgrTask.finishMainTasksOf(baseTaskId);
  }

  // ——— postponed debts

  static getMainTaskRuningState(): number {
    return mgrTask.record.mainTaskState;
  }
  static delayReplayment(): void {
    if (mgrTask.postponeBill(mgrTask.record.delayDayNum)) return;
    Object.assign(mgrTask.record, { mainTaskState: DELAY, delayStartDay: game.mgrGameTimer.getCurDayIndex() });
    mgrTask.save(mgrTask.record);
  }
  /** Id of the story that follows a payment; 0 for none. Saved until the story has been shown, however the call ends. */
  static get untold(): number {
    return mgrTask.record.untold;
  }
  static set untold(storyId: number) {
    if (mgrTask.record.untold === storyId) return;
    mgrTask.record.untold = storyId;
    mgrTask.save(mgrTask.record);
  }
  private static get repaymentDay(): number {
    return mgrTask.record.delayStartDay + mgrTask.record.delayDayNum;
  }
  /**
   * Returns the day of the call about a debt that is due on `day`. The call is later if the debt was put off or not settled. A player whose story
   * reaches the debt late, or who first reads of it on `day`, is called on the next day.
   */
  static eveningOfCall(day: number): number {
    const { mainTaskState, mainTaskPoltId, lineSince } = mgrTask.record;
    if (mainTaskState === DELAY) return mgrTask.repaymentDay;
    const debt = mgrTask.debtAt(mainTaskPoltId);
    const bLate = debt !== undefined && (lineSince > day || (lineSince === day && debt.bNew === true));
    return Math.max(day, bLate ? lineSince + 1 : 0, game.mgrGameTimer.getCurDayIndex());
  }
  static isTodayReplayment(): boolean {
    return game.mgrGameTimer.getCurDayIndex() === mgrTask.repaymentDay;
  }
  /** A postponed debt that was not asked for on its evening is asked for on the next evening. */
  static checkDelayState(): void {
    if (mgrTask.record.mainTaskState === DELAY && game.mgrGameTimer.getCurDayIndex() > mgrTask.repaymentDay) mgrTask.endDelay();
  }
  static tryResetRunningState(): void {
    mgrTask.checkDelayState();
    mgrTask.announceBills();
  }
  private static endDelay(): void {
    mgrTask.record.mainTaskState = EXECUTING;
    mgrTask.save(mgrTask.record);
  }

  // ——— the older main line

  private static mainTasks(step?: number): MainTaskRow[] {
    const rows = Object.values(cfg.get_main_task_db_map());
    return step === undefined ? rows : rows.filter(({ taskProgress }) => taskProgress === step);
  }
  /** Begins the base tasks of the present step of the earlier line. */
  private static openStep(): void {
    for (const { baseTaskId } of mgrTask.mainTasks(mgrTask.record.taskProgress)) mgrTask.openBaseTask(baseTaskId);
  }
  private static openBaseTask(taskId: number): void {
    if (mgrTask.getBaseTaskState(taskId) === locked) mgrTask.unlockBaskTaskId(taskId);
  }

  static getMainTaskProgress(): number {
    return mgrTask.record.taskProgress;
  }
  static getMainTaskState(taskId: number): number {
    return mgrTask.record.mainTaskInfos[taskId]?.state ?? locked;
  }
  static isMainTaskFinished(taskId: number): boolean {
    return mgrTask.getMainTaskState(taskId) === Finished;
  }
  static unlockMainTaskId(taskId: number): void {
    mgrTask.openBaseTask(cfg.get_main_task_db(taskId)?.baseTaskId ?? 0);
  }

  private static finishMainTasksOf(baseTaskId: number): void {
    for (const { taskId, state } of Object.values(mgrTask.record.mainTaskInfos)) {
      if (state !== Executing) continue;
      const row = cfg.get_main_task_db(taskId);
      if (!row) {
        console.warn(`主线任务: ${taskId} 已被删除`);
        delete mgrTask.record.mainTaskInfos[taskId];
      } else if (row.baseTaskId === baseTaskId) mgrTask.finishMainTask(taskId);
    }
  }
  static finishMainTask(taskId: number): void {
    const row = cfg.get_main_task_db(taskId);
    if (!row) return;
    mgrTask.record.mainTaskInfos[taskId] = { state: Finished, taskId, dayIndex: game.mgrGameTimer.getCurDayIndex() };
    if (row.type === MAIN_TASK_TYPE.NIGHT_DELAY) mgrTask.record.mainTaskState = EXECUTING;
    const { feelNum = 0, fullNum = 0, healthNum = 0, addCoin = 0, itemStatisId = '' } = cfg.get_base_task_db(row.baseTaskId) ?? {};
    game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feelNum);
    game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, fullNum);
    game.mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, healthNum);
    if (addCoin) game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, addCoin, itemStatisId);
    mgrTask.save(mgrTask.record);
  }

  /** Called on a new day. The earlier line goes on, unless the talk of last night hasn't taken place yet. */
  static tryAddMainTaskProgress(): void {
    const { record } = mgrTask;
    if (record.bSpikOldMainTask || record.mainTaskState === DELAY) return;
    const step = mgrTask.mainTasks(record.taskProgress);
    const night = step.find(({ type }) => type === MAIN_TASK_TYPE.NIGHT);
    if (night && !mgrTask.isMainTaskFinished(night.id)) return;
    if (mgrTask.isCopOpenNewMainTask() && step.some(({ needSpikOldTask }) => needSpikOldTask)) {
      mgrTask.spikOldMainTask();
      return;
    }
    const last = Math.max(0, ...mgrTask.mainTasks().map(({ taskProgress }) => taskProgress));
    record.taskProgress = Math.min(record.taskProgress + 1, last + 1);
    mgrTask.openStep();
    mgrTask.save(record);
  }

  // ——— the newer main line

  static getMainTaskPoltTaskId(): number {
    return mgrTask.record.mainTaskPoltId;
  }
  /** Returns the ids of a step's force tasks that can still be started today. */
  static getForceTasks(line: number, step: number): number[] {
    const today = game.mgrGameTimer.getCurDayIndex();
    return mgrTask
      .stepTasks(line, step)
      .filter(({ id, baseTaskId }) => !mgrTask.isBaseTaskFinised(baseTaskId) && mgrTask.broughtUp.get(id) !== today)
      .map(({ id }) => id);
  }
  static unlockNewMainTask(taskId: number): void {
    mgrTask.broughtUp.set(taskId, game.mgrGameTimer.getCurDayIndex());
    mgrTask.openBaseTask(cfg.get_force_task_db(taskId)?.baseTaskId ?? 0);
  }

  /** Moves the later main line to the next step, once the present one is finished. */
  private static followStory(): void {
    const { record } = mgrTask;
    const task = cfg.get_plot_main_task_db(record.mainTaskPoltId);
    if (!task || !game.mgrPlot.isTaskFinished(task.id)) return;
    if (task.nextId) Object.assign(record, { mainTaskPoltId: task.nextId, lineSince: game.mgrGameTimer.getCurDayIndex() });
    // The old debt is paid, and the next one hasn't been put off yet.
    if ([task.id, record.mainTaskPoltId].some(mgrTask.debtAt)) record.mainTaskState = EXECUTING;
    mgrTask.save(record);
  }
  private static debtAt(plotTaskId: number): ForceTaskRow | undefined {
    const at = cfg.get_plot_main_to_task_progress_db(plotTaskId);
    return at && mgrTask.stepTasks(at.taskLine, at.taskProgress).find(({ type }) => type === MAIN_TASK_TYPE.NIGHT_DELAY);
  }
  private static stepTasks(line: number, step: number): readonly ForceTaskRow[] {
    return steps().get(`${line} ${step}`) ?? [];
  }
  /** On a new day the next story begins, if the present one has been told to its end. */
  static tryAddNewMainTaskProgress(): void {
    const { bSpikOldMainTask, mainTaskState, mainTaskPoltId } = mgrTask.record;
    if (!bSpikOldMainTask || mainTaskState === DELAY) return;
    const at = cfg.get_plot_main_to_task_progress_db(mainTaskPoltId);
    if (!at || !game.mgrPlot.isTaskFinished(mainTaskPoltId)) return;
    const steps = Object.values(cfg.get_plot_main_to_task_progress_db_map()).filter(({ taskLine }) => taskLine === at.taskLine);
    if (at.taskProgress >= Math.max(...steps.map(({ taskProgress }) => taskProgress))) mgrTask.matchingNewTaskToOld();
  }
  /** Returns the first story that may begin on that day and hasn't been told. */
  private static nextStory(day: number): PlotMainTaskTriggerRow | undefined {
    const at = (name: string) => (name === 'DAY' ? day : null);
    const holds = (row: PlotMainTaskTriggerRow, condition: string) => Condition.holds(condition, `plot_main_task_trigger_db ${row.id}`, at);
    return Object.values(cfg.get_plot_main_task_trigger_db_map()).find(
      (row) => !holds(row, row.banCondition) && holds(row, row.startCondition) && !game.mgrPlot.isPast(row.startTaskId),
    );
  }
  /** Returns the first step of the story that follows on the story with this last step; 0 for none. */
  static lineAfter(taskId: number): number {
    return followers().get(taskId) ?? 0;
  }
  static matchingNewTaskToOld(bUnlock = true): void {
    const row = mgrTask.nextStory(game.mgrGameTimer.getCurDayIndex());
    if (!row) return;
    mgrTask.record.mainTaskPoltId = row.startTaskId;
    if (bUnlock) game.mgrPlot.unlockNewTaskId(row.startTaskId);
    mgrTask.save(mgrTask.record);
  }
  /**
   * Returns what comes next: a bill, until it is paid, because no step of the story speaks of it; then what is possible later today; then when the
   * main story goes on ("明天：到邮筒寄一封信回家"). Debts have a line of their own. `bRoom`: false on a full task card, where only money counts.
   */
  static coming(shown: readonly number[] = [], bRoom = true): Coming {
    const bill = tellNearBill();
    if (bill) return { of: 'bill', says: bill, short: () => tellNearBill(true) };
    const later = bRoom ? game.mgrPlot.tellLaterToday() : '';
    if (later) return { of: 'today', says: later };
    if (shown.length === 0) return { of: 'nextDay', says: mgrTask.tellNextDay() };
    // If the main story has no step left today, the player reads when it goes on, however much else there is to do.
    return { of: 'nextDay', says: bRoom || !shown.some(game.mgrPlot.isLine) ? mgrTask.tellTomorrowTonight() : '' };
  }
  static tellDream(): string {
    return tellDream(purchases.spokenFor());
  }
  /**
   * Returns the text of the evening account about tomorrow. First comes the next step of the main story. If that step only counts something, the text
   * names an unfinished task ("明天：接着修好 8 栋房子，还差1栋") and tomorrow's small story ("明天：去钟楼下看看那两个小孩"). Last comes an invitation for the evening:
   * "明晚：去老街夜市，听烤串唱歌".
   */
  static tellTomorrow(): string {
    const evening = cfg.get_plot_main_task_db(game.mgrPlot.eveningOfTomorrow());
    return [mgrTask.tellMorning(), evening && `明晚：${tellAhead(evening)}`].filter(Boolean).join('\n');
  }
  private static tellMorning(): string {
    const line = mgrTask.tellNextDay();
    if (line) return line;
    const { mgrPlot } = game;
    const [page, left] = [mgrPlot.pageOfTomorrow(), mgrPlot.leftForTomorrow()].map((id) => cfg.get_plot_main_task_db(id));
    if (!page && !left) return '';
    const own = mgrPlot.getAllNeedShowTaskIds().find(({ curTaskId: id }) => mgrPlot.isLine(id) && mgrPlot.isTaskExecuting(id));
    const { shortDesc = '', baseTaskId = 0, receiveTaskPathPointId } = cfg.get_plot_main_task_db(own?.curTaskId ?? 0) ?? {};
    const [done] = mgrTask.getBaseTaskProgress(baseTaskId);
    const bGoesOn = done > 0 && mgrPlot.isThereTomorrow(own!.curTaskId) && receiveTaskPathPointId !== undefined && shortDesc.includes('%m');
    const rest = bGoesOn && tellRest(tellProgress(shortDesc, baseTaskId));
    // "接着" ("go on with") doesn't fit a sum of money in the purse, so it is left out there.
    const first = rest ? `${rest.startsWith('手里') ? '' : '接着'}${rest}` : left && tellAhead(left);
    const others = page && tellAhead(page);
    return first && others ? `明天：${first}\n还有：${others}` : `明天：${first ?? others}`;
  }
  /** Returns when the main story goes on, but only in the evening: before that the player has other things to do. */
  static tellTomorrowTonight(): string {
    return game.mgrGameTimer.getHour() >= EVENING ? mgrTask.tellNextDay() : '';
  }
  /** Returns when the main story goes on, if it has nothing left for today. */
  static tellNextDay(): string {
    const { next, day } = mgrTask.nextOnAnotherDay() ?? {};
    return next ? `${day === game.mgrGameTimer.getCurDayIndex() + 1 ? '明天' : `第${day}天`}：${tellAhead(next)}` : '';
  }
  static nextOnAnotherDay(): { next: PlotMainTaskRow; day: number } | undefined {
    const { bSpikOldMainTask, mainTaskPoltId } = mgrTask.record;
    const today = game.mgrGameTimer.getCurDayIndex();
    const present = cfg.get_plot_main_task_db(mainTaskPoltId);
    if (!bSpikOldMainTask || !present) return undefined;
    const bOver = game.mgrPlot.isTaskFinished(present.id);
    const next = bOver ? cfg.get_plot_main_task_db(mgrTask.nextStory(today + 1)?.startTaskId ?? 0) : present;
    const day = Math.max(Number(/DAY>=(\d+)/.exec(next?.condition ?? '')?.[1] ?? 0), bOver ? today + 1 : 0);
    return next && day > today && !hasRented(next) ? { next, day } : undefined;
  }
}

const sums = { bedTonight, countPaidDebts, getDebts, placeOf, tellGrown, tellMissing, tellNearBill, tellNearDebt };
const parts = { ...sums, ...dayByDay, ...overview, ...purchases, ...tonight, beforeHouse, lacksApp, priceOf, tellProgress, tellStep, wantsFood };
Object.assign(mgrTask, parts);

declare module '@/zvframework/game' {
  interface Game {
    mgrTask: typeof mgrTask & typeof parts;
  }
}
