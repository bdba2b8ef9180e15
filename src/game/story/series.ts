import { cfg } from '@/cfg';
import { onceForAll } from '@/engine/platform/onceForAll';

type Starts = ReadonlyMap<number, number>;
/** First steps of series and stories, for each table of steps. */
const starts = onceForAll('starts of series', [], () => new WeakMap<object, readonly [series: Starts, stories: Starts]>());
function findStarts(): Starts {
  const steps = Object.values(cfg.get_plot_main_task_db_map());
  const followers = new Set(steps.map(({ nextId }) => nextId));
  const found = new Map<number, number>();
  for (const { id } of steps) if (!followers.has(id)) for (const step of Series.chain(id)) found.set(step, id);
  return found;
}

/** To the player, a series belongs to the story whose last step has opened it, if that has opened no other. */
function findStories(series: Starts): Starts {
  const opened = new Map<number, number>();
  for (const { id, nextId, brachStartIds = [] } of Object.values(cfg.get_plot_main_task_db_map()))
    if (!nextId && brachStartIds.length === 1) opened.set(brachStartIds[0]!, series.get(id)!);
  const begins = (start: number): number => (opened.has(start) ? begins(opened.get(start)!) : start);
  return new Map([...series].map(([step, start]) => [step, begins(start)]));
}

/** The steps of all stories, linked as their rows say. */
export class Series {
  /** Step → first step of its series. */
  readonly map2Start: Starts;
  /** Step → first step of its story, which may have several series. */
  readonly map2Story: Starts;

  constructor() {
    const table = cfg.get_plot_main_task_db_map();
    const known = starts.get(table);
    this.map2Start = known?.[0] ?? findStarts();
    this.map2Story = known?.[1] ?? findStories(this.map2Start);
    starts.set(table, [this.map2Start, this.map2Story]);
  }

  /** Yields a step and all that follow it. */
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
