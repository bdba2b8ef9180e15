import { cfg } from '@/cfg';

/** The steps of all stories, linked as their rows say. */
export class Series {
  /** Step → first step of its series. */
  readonly map2Start = new Map<number, number>();

  constructor() {
    const steps = Object.values(cfg.get_plot_main_task_db_map());
    const followers = new Set(steps.map(({ nextId }) => nextId));
    for (const { id } of steps) if (!followers.has(id)) for (const step of Series.chain(id)) this.map2Start.set(step, id);
  }

  /** A step and all that follow it. */
  static *chain(from: number): Generator<number> {
    const seen = new Set<number>();
    for (let row = cfg.get_plot_main_task_db(from); row && !seen.has(row.id); row = cfg.get_plot_main_task_db(row.nextId ?? 0)) {
      seen.add(row.id);
      yield row.id;
    }
  }
  isStart(taskId: number): boolean {
    return this.map2Start.get(taskId) === taskId;
  }
}
