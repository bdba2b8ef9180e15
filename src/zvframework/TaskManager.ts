type Task = (done: () => void) => void;

/** Runs tasks at the same time and calls `done` when the last has ended. */
export class TaskManager {
  private readonly tasks: Task[] = [];

  constructor(private readonly progress?: (finished: number, total: number) => void) {}

  push(tasks: readonly Task[]): void {
    this.tasks.push(...tasks);
  }

  start(done: () => void): void {
    const total = this.tasks.length;
    let finished = 0;
    if (total === 0) done();
    for (const task of this.tasks) {
      let open = true;
      task(() => {
        if (!open) return;
        open = false;
        this.progress?.(++finished, total);
        if (finished === total) done();
      });
    }
  }
}
