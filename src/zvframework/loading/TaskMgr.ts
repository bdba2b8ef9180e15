/*
 * Queues loading tasks and runs them to the end, reporting progress after each one and the total
 * time at the close. Tasks are added while the queue is pending; `start` then sets a timer that
 * calls `schedule` again and again, and a task that ends calls it too, so that quick tasks follow
 * one another without waiting for the next tick. The counts of running and completed tasks link
 * the two: they decide what may start and when the queue is finished.
 */
import { ASSET, type AssetKind, assets } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { Timer } from '../Timer';
import { time } from '../tools/texts';
import { type LoadFunction, type TaskBase, TaskCall, TaskLoadResource } from './TaskBase';

export enum TaskManagerState {
  pending = 0,
  running = 1,
  completed = 2,
  destroyed = 3,
}

/**
 * Serves both as the interval of the timer and as the time after a tick within which ended tasks
 * may start others.
 */
const FRAME = 1 / 60;

/** Runs loading tasks in order. Up to ten parallel tasks overlap; a serial one runs alone, and all later ones wait for it. */
export class TaskMgr {
  static readonly MAX_TASK_COUNT = 10;
  tasks: TaskBase[] = [];
  state = TaskManagerState.pending;
  /**
   * Looks up `assets.load` at each call, so a replacement that notes the loaded paths takes effect
   * here too.
   */
  defaultResourceLoadFun: LoadFunction = (url, type, done) => assets.load(url, type, done);
  fOnProgressCallback: ((completed: number, total: number) => void) | null = null;
  fOnCompltedCallback: ((seconds: number) => void) | null = null;
  private _completedTaskCount = 0;
  private _runningTaskCount = 0;
  private loadBeginTime = 0;
  private frameBeginTime = 0;
  private timer: Timer | null = null;

  constructor(
    readonly name = '',
    private readonly bLog = false,
  ) {}

  get taskCount(): number {
    return this.tasks.length;
  }
  get completedTaskCount(): number {
    return this._completedTaskCount;
  }
  isPending(): boolean {
    return this.state === TaskManagerState.pending;
  }
  isRunning(): boolean {
    return this.state === TaskManagerState.running;
  }
  isCompleted(): boolean {
    return this.state === TaskManagerState.completed;
  }
  isDestroyed(): boolean {
    return this.state === TaskManagerState.destroyed;
  }
  getStateName(): string {
    return TaskManagerState[this.state];
  }

  addCall(call: (finish: () => void, task: TaskBase) => void, name = `TaskCallback[${this.taskCount + 1}]`, parallel = false): void {
    if (this.isPending()) this.add(new TaskCall(name, call), parallel);
    else console.warn(`TaskManagerState.addCall 只有pending状态可添加任务，当前状态：${this.getStateName()}`);
  }
  addResource(url: string, type: AssetKind, name?: string, parallel = false, loadFun = this.defaultResourceLoadFun): void {
    if (url && this.isPending())
      this.add(new TaskLoadResource(name ?? `TaskFguiPackage[${this.taskCount + 1}-${url}]`, url, type, loadFun), parallel);
  }
  addPrefab(url: string, parallel = true): void {
    this.addResource(url, ASSET.prefab, undefined, parallel);
  }
  addSprite(url: string, parallel = true): void {
    this.addResource(url, ASSET.spriteFrame, undefined, parallel);
  }
  addSpine(url: string, parallel = true): void {
    this.addResource(url, ASSET.skeleton, undefined, parallel);
  }

  /**
   * Applies to resources added afterwards; those already in the queue keep the function they were
   * given.
   */
  setResourceLoadFun(load: LoadFunction): void {
    this.defaultResourceLoadFun = load;
  }
  setProgressCallback(callback: (completed: number, total: number) => void): void {
    this.fOnProgressCallback = callback;
  }
  setCompletedCallback(callback: (seconds: number) => void): void {
    if (this.fOnCompltedCallback) console.warn(`TaskManager.setCompletedCallback 完成回调已存在，重新设置会覆盖之前的回调方法! name=[${this.name}]`);
    this.fOnCompltedCallback = callback;
  }

  /** `node`: if it is destroyed, the queue ends without calling `callback`. */
  start(callback?: (seconds: number) => void, node?: Node): void {
    if (!this.isPending()) return;
    if (callback) this.setCompletedCallback(callback);
    node?.once('destroyed', () => this.destroy());
    this.state = TaskManagerState.running;
    this.loadBeginTime = time();
    // The timer has to exist before the first tick: an empty queue ends within that tick, and
    // `stop` could not halt a timer created later.
    this.timer = Timer.callLoop(FRAME, () => this.tick(), true);
    this.tick();
  }

  /**
   * Ends the queue even if tasks are left. Those still running finish unheeded, because
   * `onTaskCompleted` returns early once the state has changed.
   */
  stop(): void {
    if (!this.isRunning()) return;
    this.timer?.stop();
    this.state = TaskManagerState.completed;
    const callback = this.fOnCompltedCallback;
    this.fOnCompltedCallback = null;
    const seconds = time() - this.loadBeginTime;
    if (this.bLog) console.log(`${this.name} ${seconds.toFixed(2)} s`);
    callback?.(seconds);
  }

  destroy(): void {
    if (this.isDestroyed()) return;
    this.state = TaskManagerState.destroyed;
    this.tasks = [];
    this.timer?.stop();
  }

  private add(task: TaskBase, parallel: boolean): void {
    if (parallel) task.enableMultithreading();
    task.index = this.tasks.length;
    task.setCompletedCallback(() => this.onTaskCompleted());
    this.tasks.push(task);
  }

  private tick(): void {
    this.frameBeginTime = time();
    this.schedule();
  }

  private schedule(): void {
    if (!this.isRunning()) return;
    if (this._completedTaskCount >= this.tasks.length) {
      this.stop();
      return;
    }
    let serial = false;
    for (const task of this.tasks) {
      // A task that ends at once calls `schedule` again, which may already have finished the whole queue.
      if (!this.isRunning()) return;
      if (task.isRunning() && !task.bMultithreading) serial = true;
      if (!task.isPending()) continue;
      const mayStart = task.bMultithreading ? !serial && this._runningTaskCount < TaskMgr.MAX_TASK_COUNT : this._runningTaskCount === 0;
      // Returns instead of looking further, so that no later task overtakes a blocked one. With a
      // and b parallel, c serial and d parallel, a and b start, c finds two running, and d is not
      // even looked at. Once c runs, `serial` holds d back.
      if (!mayStart) return;
      // Counted before `run`, because a task that ends at once lowers the count from within it.
      this._runningTaskCount++;
      serial = !task.bMultithreading;
      task.run();
    }
  }

  private onTaskCompleted(): void {
    if (!this.isRunning()) return;
    this._completedTaskCount++;
    this._runningTaskCount--;
    this.fOnProgressCallback?.(this._completedTaskCount, this.tasks.length);
    // Later than that, the next tick goes on, so a long row of instant tasks is spread over
    // several frames.
    if (time() - this.frameBeginTime < FRAME) this.schedule();
  }
}
