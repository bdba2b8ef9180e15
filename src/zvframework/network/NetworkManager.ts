import type { NetworkAdapterBase } from './NetworkAdapterBase';
import type { NetworkTask } from './NetworkTask';

const NETWORK_STATE = { standby: 1, request: 2, response: 3, failed: 4 } as const;

/** Sends waiting tasks one after the other. */
export class NetworkManager {
  tasks: NetworkTask[] = [];
  currTask: NetworkTask | null = null;
  bAutoDoNextTask = true;
  state: number = NETWORK_STATE.standby;

  constructor(
    private readonly adapter: NetworkAdapterBase,
    private readonly onRequest: (task: NetworkTask) => void = () => {},
  ) {}

  setAutoDoNextTaskEnabled(on: boolean): void {
    this.bAutoDoNextTask = on;
  }
  getCurrentTask(): NetworkTask | null {
    return this.currTask;
  }
  getTasks(): NetworkTask[] {
    return this.tasks;
  }
  /** Adds a task at the end of the queue: a new one, or one that is tried again. */
  retryTask(task: NetworkTask): void {
    this.tasks.push(task);
    if (this.state === NETWORK_STATE.standby) this.doNextTask();
  }
  /** Sends the next task. Answers that still come for the last task are ignored. */
  doNextTask(): void {
    this.state = NETWORK_STATE.standby;
    const task = this.tasks.shift() ?? null;
    this.currTask = task;
    if (!task) return;
    this.state = NETWORK_STATE.request;
    this.onRequest(task);
    const unless = (end: () => void) => {
      if (this.currTask === task && this.state === NETWORK_STATE.request) end();
    };
    this.adapter.request(
      task,
      (response) =>
        unless(() => {
          task.response = response;
          this.end(NETWORK_STATE.response);
        }),
      () => unless(() => this.end(NETWORK_STATE.failed)),
    );
  }
  private end(state: number): void {
    this.state = state;
    if (state === NETWORK_STATE.response) this.currTask!.triggerResponseCallback();
    if (this.bAutoDoNextTask) this.doNextTask();
  }
  stopAllTasks(): void {
    this.tasks = [];
    this.currTask = null;
    this.state = NETWORK_STATE.standby;
  }
}
