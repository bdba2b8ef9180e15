import { cfg, madeOf } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE, type TaskState } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { ANY, type BaseTaskInfo, countsAnew, isCounted, isMeant, isReached, tests } from './baseTask';
import type { E_TASK_MESSEGE } from './E_TASK_MESSEGE';
import type { BaseTaskRow } from './rows';
import { freshTasks, type TaskRecord } from './taskRecord';

const { locked, Executing, Finished, GetedReward } = E_TASK_STATE;

/**
 * All base tasks by event, and then by the event's `param`, for a quick search: the whole bag is reported every second. Tasks that accept any `param`
 * are also listed under each single one.
 */
const registeredExecutingTask = madeOf('base_task_db', (rows) => {
  const events = new Map<string, Map<string, BaseTaskRow[]>>();
  for (const row of rows) {
    const thing = String(row.param || '');
    const things = events.get(row.exeMsg) ?? new Map<string, BaseTaskRow[]>();
    const ofThing = things.get(thing) ?? [];
    ofThing.push(row);
    events.set(row.exeMsg, things.set(thing, ofThing));
  }
  for (const things of events.values()) {
    const ofAny = things.get(ANY) ?? [];
    for (const [thing, ofThing] of things) if (thing !== ANY) ofThing.push(...ofAny);
  }
  return events;
});

/** Counts what the player does. Each task of a feature has a base task here, which holds its progress. */
export class BaseTasks extends GameManager {
  static override readonly RECORD_KEY = 'mgrTask';
  /** The record as it is saved. It is changed in place, so that no copy of it is ever out of date. */
  protected static record: TaskRecord = freshTasks();
  private static baseTaskInfos = new Map<number, BaseTaskInfo>();

  protected static loadDefaultBaseTaskInfo(): void {
    this.record = this.read(freshTasks());
    const { baseTaskInfos, finishedBaseTaskIds, rewardedBaseTaskIds } = this.record;
    this.baseTaskInfos = new Map();
    for (const [id, info] of Object.entries(baseTaskInfos)) this.remember(Number(id), Executing, info);
    for (const id of finishedBaseTaskIds) this.remember(id, Finished, baseTaskInfos[id]);
    for (const id of rewardedBaseTaskIds) this.remember(id, GetedReward);
    cfg.forDb_base_task_db((_id, { id, bDefaultUnlcok }) => {
      if (!this.baseTaskInfos.has(id)) this.remember(id, bDefaultUnlcok ? Executing : locked);
    });
  }
  private static remember(taskId: number, state: TaskState, { curProgress = 0, lastDayIndex = 0, seen = [] }: Partial<BaseTaskInfo> = {}): void {
    this.baseTaskInfos.set(taskId, { taskId, state, curProgress, lastDayIndex, seen: [...seen] });
  }

  // ——— events that count for tasks

  static hasHappenedToday(event: E_TASK_MESSEGE): boolean {
    const { lastRecordEventDayIndex, todayOccurEvents } = this.record;
    return lastRecordEventDayIndex === game.mgrGameTimer.getCurDayIndex() && todayOccurEvents[event] === true;
  }
  /**
   * Reports an event to all tasks. `value`: the amount. `param`: what the event is about, such as an item. `thing`: the single thing, for tasks that
   * count each thing once. Cheap enough to call for everything that happens.
   */
  static commitData(event: E_TASK_MESSEGE, value: number, param = '', thing = param): void {
    if (game.mgrGameTimer.isInChallenge()) return;
    const { record } = this;
    const today = game.mgrGameTimer.getCurDayIndex();
    if (record.lastRecordEventDayIndex !== today) {
      record.lastRecordEventDayIndex = today;
      record.todayOccurEvents = {};
    }
    record.todayOccurEvents[event] = true;
    let bChanged = false;
    const things = registeredExecutingTask().get(event);
    for (const row of things?.get(param) ?? things?.get(ANY) ?? []) {
      const task = this.baseTaskInfos.get(row.id);
      if (task?.state !== Executing || !isMeant(row, thing) || !Condition.holds(row.when, `base_task_db ${row.id}`)) continue;
      if (!countsAnew(row, task, thing, today)) continue;
      const before = task.curProgress;
      if (tests[row.symbol](task, row.exeValue, value, today)) this.finishBaseTask(row.id);
      else if (isCounted(row.symbol) || (isReached(row) && task.curProgress > before)) {
        task.lastDayIndex = today;
        this.note(task);
        bChanged = true;
      }
    }
    if (bChanged) this.save(record);
  }

  // ——— progress and state

  /** Returns how much has been done, and how much is wanted. */
  static getBaseTaskProgress(taskId: number): [done: number, wanted: number] {
    if (!taskId) return [0, 1];
    const row = cfg.get_base_task_db(taskId);
    if (!row) {
      console.error('不存在基础任务', taskId);
      return [0, 1];
    }
    const { state, curProgress } = this.baseTaskInfos.get(taskId)!;
    const hasNumber = isCounted(row.symbol) || row.symbol === 'GREATOREQUAL';
    const wanted = hasNumber ? row.exeValue : 1;
    if (state === Finished) return [wanted, wanted];
    if (row.exeMsg === 'MSG_PLOT_NPC_FAVORABILITY') return [game.mgrPlot.getFavorite(Number(row.param)), wanted];
    // An older save may hold a larger number, which was counted in other units.
    return [hasNumber ? Math.min(curProgress, wanted) : 0, wanted];
  }
  /** Whether the task has some progress, but isn't done. */
  static isHalfDone(taskId: number): boolean {
    const row = cfg.get_base_task_db(taskId);
    const [done, wanted] = this.getBaseTaskProgress(taskId);
    return row !== undefined && (isCounted(row.symbol) || isReached(row)) && done > 0 && done < wanted;
  }
  /** Whether `thing` would still count for this task. Only for tasks that count each thing once. */
  static isStillMissing(taskId: number, thing: string): boolean {
    const each = cfg.get_base_task_db(taskId)?.each;
    const task = this.baseTaskInfos.get(taskId);
    if (!each || task?.state !== Executing) return false;
    return !task.seen.includes(thing) && (each === 'any' || each.includes(thing));
  }
  /** Whether `thing` has already counted for a task that still needs other things. */
  static hasHadItsTurn(event: E_TASK_MESSEGE, thing: string): boolean {
    const rows = [...(registeredExecutingTask().get(event)?.values() ?? [])].flat();
    return rows.some(({ id }) => this.getBaseTaskState(id) === Executing && this.hasCounted(id, thing));
  }
  /** Whether the task counts only once a day, and has already counted today. */
  static hasCountedToday(taskId: number): boolean {
    const task = this.baseTaskInfos.get(taskId);
    return task?.state === Executing && cfg.get_base_task_db(taskId)?.bDaily === 1 && task.lastDayIndex === game.mgrGameTimer.getCurDayIndex();
  }
  /** Returns the days since something last counted for the task. */
  static daysIdle(taskId: number): number {
    return game.mgrGameTimer.getCurDayIndex() - (this.baseTaskInfos.get(taskId)?.lastDayIndex ?? 0);
  }
  static hasCounted(taskId: number, thing: string): boolean {
    return this.baseTaskInfos.get(taskId)?.seen.includes(thing) ?? false;
  }
  /** Returns the names of the neighbours with whom the player has talked for this task. */
  static getTalkedWith(taskId: number): readonly string[] {
    const row = cfg.get_base_task_db(taskId);
    return (row?.exeMsg === 'MSG_TALK_WITH_NEIGHBOUR' && row.each && this.baseTaskInfos.get(taskId)?.seen) || [];
  }
  static getBaseTaskState(taskId: number): TaskState {
    return this.baseTaskInfos.get(taskId)?.state ?? locked;
  }
  /** Whether the task is done, even if its reward has been taken. */
  static isBaseTaskFinised(taskId: number): boolean {
    return this.getBaseTaskState(taskId) >= Finished;
  }

  /**
   * Returns the place of a finished task among those with a reward to claim: near 0 for the task finished first, near 1 for the latest. 0 without
   * such a reward.
   */
  static getFreshness(taskId: number): number {
    const { finishedBaseTaskIds: ids } = this.record;
    return (ids.indexOf(taskId) + 1) / (ids.length + 1);
  }

  // ——— changes of state

  static setBaseTaskState(taskId: number, state: TaskState): void {
    const task = this.baseTaskInfos.get(taskId);
    if (!task || task.state === state) return;
    task.state = state;
    const { record } = this;
    const others = (ids: number[]) => ids.filter((id) => id !== taskId);
    record.finishedBaseTaskIds = others(record.finishedBaseTaskIds);
    record.rewardedBaseTaskIds = others(record.rewardedBaseTaskIds);
    if (state === Finished) record.finishedBaseTaskIds.push(taskId);
    if (state === GetedReward) record.rewardedBaseTaskIds.push(taskId);
    this.note(task);
    this.save(record);
  }
  /** Marks a task as done. Called directly for tasks that no event can finish, such as a talk. */
  static finishBaseTask(taskId: number): void {
    if (!this.baseTaskInfos.has(taskId) || this.isBaseTaskFinised(taskId)) return;
    this.setBaseTaskState(taskId, Finished);
    MsgHandler.sendMsg('MSG_BASE_TASK_FINISHED', taskId);
  }
  /** Begins a task. A task that was done before begins again at 0. */
  static unlockBaskTaskId(taskId: number): void {
    if (this.getBaseTaskState(taskId) !== Executing) this.resetBaseTaskId(taskId);
    this.setBaseTaskState(taskId, Executing);
  }
  /** Begins the base task of a step. Tasks that count from the first day on may be done already; all other counts begin at 0. */
  static beginBaseTask(taskId: number): void {
    const row = cfg.get_base_task_db(taskId);
    const bAnew = row !== undefined && isCounted(row.symbol) && !row.bDefaultUnlcok;
    if (bAnew || this.getBaseTaskState(taskId) === locked) this.unlockBaskTaskId(taskId);
  }
  /** Resets a task as if it had never begun. Daily tasks are reset, then unlocked. */
  static resetBaseTaskId(taskId: number): void {
    const task = this.baseTaskInfos.get(taskId);
    if (!task) return;
    Object.assign(task, { curProgress: 0, lastDayIndex: 0, seen: [] });
    this.setBaseTaskState(taskId, locked);
  }

  private static note({ taskId, state, curProgress, lastDayIndex, seen }: BaseTaskInfo): void {
    const { baseTaskInfos } = this.record;
    const kept = { ...(curProgress && { curProgress }), ...(lastDayIndex && { lastDayIndex }), ...(seen.length > 0 && { seen: [...seen] }) };
    // A finished task keeps what has counted for it until its reward is taken.
    if (state === Executing || (state === Finished && seen.length > 0)) baseTaskInfos[taskId] = kept;
    else delete baseTaskInfos[taskId];
  }

  /** For testers: the states of all tasks between two ids. */
  static _debugShowTasksState(first: number, last: number): void {
    if (first > last) console.warn('起始id大于结束id 已自动切换两者的位置 结果可能不准确');
    const [from, to] = [Math.min(first, last), Math.max(first, last)];
    const found = [...this.baseTaskInfos.values()].filter(({ taskId }) => taskId >= from && taskId <= to);
    console.warn(found.map(({ taskId, state }) => ({ id: taskId, state })));
  }
}
