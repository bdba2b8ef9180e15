/*
 * Defines the steps that a loading queue runs: a task goes from pending to running to completed
 * and then calls back with the seconds it took. `run` starts the clock and calls `load`, which a
 * subclass fills in; the work ends with `triggerCompleted`, at once or later. The callback has to
 * be set before `run`, or an immediate end goes unnoticed.
 */
import type { Asset, AssetKind } from '@/engine/assets';
import { time } from '../tools/texts';

export enum TaskState {
  pending = 0,
  running = 1,
  completed = 2,
}

export type LoadFunction = (url: string, type: AssetKind, done: (error: Error | null, asset: Asset | null) => void) => void;

/** A step of a loading queue. A failed step counts as done, so that the rest goes on. */
export abstract class TaskBase {
  /** Whether the task runs at the same time as others. */
  bMultithreading = false;
  fCompletedCallback: ((task: TaskBase, seconds: number) => void) | null = null;
  beginTime = 0;
  state = TaskState.pending;
  index = 0;

  constructor(readonly name = 'no name') {}

  /**
   * Has to lead to `triggerCompleted` or throw; otherwise the task stays running and its queue
   * never completes by itself.
   */
  protected abstract load(): void;

  run(): void {
    this.beginTime = time();
    this.state = TaskState.running;
    try {
      this.load();
    } catch (error) {
      console.error('TaskBase has error!', error);
      this.triggerCompleted();
    }
  }

  triggerCompleted(): void {
    // A function may report its end and then throw, which would otherwise count the task twice.
    if (this.isCompleted()) return;
    // Set before the callback, because the queue reads the states again from within it.
    this.state = TaskState.completed;
    this.fCompletedCallback?.(this, time() - this.beginTime);
  }
  enableMultithreading(): void {
    this.bMultithreading = true;
  }
  setCompletedCallback(callback: (task: TaskBase, seconds: number) => void): void {
    this.fCompletedCallback = callback;
  }
  isPending(): boolean {
    return this.state === TaskState.pending;
  }
  isRunning(): boolean {
    return this.state === TaskState.running;
  }
  isCompleted(): boolean {
    return this.state === TaskState.completed;
  }
  getStateName(): string {
    return TaskState[this.state];
  }
}

/** Calls a function, which reports when it has finished. */
export class TaskCall extends TaskBase {
  constructor(
    name: string,
    private readonly fLoadCallback: (finish: () => void, task: TaskBase) => void,
  ) {
    super(name);
  }
  protected override load(): void {
    this.fLoadCallback(() => this.triggerCompleted(), this);
  }
}

export class TaskLoadResource extends TaskBase {
  constructor(
    name: string,
    readonly url: string,
    readonly type: AssetKind,
    private readonly loadFun: LoadFunction,
  ) {
    super(name);
  }
  protected override load(): void {
    this.loadFun(this.url, this.type, (error) => {
      if (error) console.warn('TaskLoadResource load has some error:', error);
      this.triggerCompleted();
    });
  }
}
