import { cfg } from '@/cfg';
import { onceForAll } from '@/engine/platform/onceForAll';

/** Step → first step of its series, by the table of steps. */
const starts = onceForAll('starts of series', [], () => new WeakMap<object, ReadonlyMap<number, number>>());
function findStarts(): ReadonlyMap<number, number> {
  const steps = Object.values(cfg.get_plot_main_task_db_map());
  const followers = new Set(steps.map(({ nextId }) => nextId));
  const found = new Map<number, number>();
  for (const { id } of steps) if (!followers.has(id)) for (const step of Series.chain(id)) found.set(step, id);
  return found;
}

/** The steps of all stories, linked as their rows say. */
export class Series {
  /** Step → first step of its series. */
  readonly map2Start: ReadonlyMap<number, number>;

  constructor() {
    const table = cfg.get_plot_main_task_db_map();
    this.map2Start = starts.get(table) ?? findStarts();
    starts.set(table, this.map2Start);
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
