import { ease } from './easing';

/**
 * How a value gets from one key to the next. `curve`, the default: smoothly through all keys, turning only at the highest and lowest. `step`: the
 * value stays until the next key.
 */
export type Pace = 'curve' | 'step' | Exclude<keyof typeof ease, 'in' | 'out'>;

/** A time in seconds, the value at that time, and the way to the next key. */
export type Key = [time: number, value: number, pace?: Pace];

/** A value over time, which can be read between its keys. */
export class Curve {
  private readonly times: number[];
  private readonly values: number[];
  private readonly paces: Pace[];
  /** Slope at each key, in units per second. */
  private readonly slopes: number[];

  constructor(keys: Key[], duration: number) {
    this.times = keys.map(([time]) => time);
    this.values = keys.map(([, value]) => value);
    this.paces = keys.map(([, , pace]) => pace ?? 'curve');
    const { times, values } = this;
    const last = keys.length - 1;
    const rise = keys.map((_, i) => (i < last ? (values[i + 1]! - values[i]!) / Math.max(1e-6, times[i + 1]! - times[i]!) : 0));
    // A curve that ends with its first value is a loop: its end passes into its start without a halt.
    const round = last > 0 && values[0] === values[last] && times[0] === 0 && times[last]! >= duration - 1e-6;
    this.slopes = keys.map((_, i) => {
      const before = i > 0 ? rise[i - 1]! : round ? rise[last - 1]! : 0;
      const after = i < last ? rise[i]! : round ? rise[0]! : 0;
      // With the harmonic mean the curve never goes beyond a key.
      return before * after > 0 ? (2 * before * after) / (before + after) : 0;
    });
  }

  at(time: number): number {
    const { times, values, slopes } = this;
    let i = times.length - 1;
    while (i > 0 && times[i]! > time) i--;
    const from = values[i]!;
    if (i === times.length - 1 || time <= times[i]!) return from;
    const to = values[i + 1]!;
    const span = times[i + 1]! - times[i]!;
    const t = (time - times[i]!) / span;
    const pace = this.paces[i]!;
    if (pace === 'step') return from;
    if (pace !== 'curve') return from + (to - from) * ease[pace](t);
    const u = t * t * (3 - 2 * t);
    const away = t * (1 - t);
    return from + (to - from) * u + span * away * ((1 - t) * slopes[i]! - t * slopes[i + 1]!);
  }
}

/** Returns the value that is valid at a time: the last in the list that has begun. The list is sorted by time. */
export function holding<T>(list: readonly (readonly [time: number, value: T])[] | undefined, time: number): T | undefined {
  if (!list) return undefined;
  let i = list.length - 1;
  while (i >= 0 && list[i]![0] > time) i--;
  return list[i]?.[1];
}
