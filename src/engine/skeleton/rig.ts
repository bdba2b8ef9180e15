import { ease } from '../easing';
import type { BoneTrack, Key, Pace, SkeletonAnimation, SkeletonData } from '../skeletonData';

/** Numbers that place a bone in its parent: degrees, x, y and the two scales. */
export const PLACE = 5;
const channels: (keyof BoneTrack)[] = ['rotate', 'x', 'y', 'scaleX', 'scaleY'];

/** A track of keys, ready to be read at any time. */
export class Curve {
  private readonly times: number[];
  private readonly values: number[];
  private readonly paces: Pace[];
  /** How steep it is at each key, in units a second. */
  private readonly slopes: number[];

  constructor(keys: Key[], duration: number) {
    this.times = keys.map(([time]) => time);
    this.values = keys.map(([, value]) => value);
    this.paces = keys.map(([, , pace]) => pace ?? 'curve');
    const { times, values } = this;
    const last = keys.length - 1;
    const rise = keys.map((_, i) => (i < last ? (values[i + 1]! - values[i]!) / Math.max(1e-6, times[i + 1]! - times[i]!) : 0));
    // A round that ends as it began goes on without a halt.
    const round = last > 0 && values[0] === values[last] && times[0] === 0 && times[last]! >= duration - 1e-6;
    this.slopes = keys.map((_, i) => {
      const before = i > 0 ? rise[i - 1]! : round ? rise[last - 1]! : 0;
      const after = i < last ? rise[i]! : round ? rise[0]! : 0;
      // The harmonic mean never shoots beyond a key.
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

/** The entry that holds at a time, of a list by time. */
export function holding<T>(list: readonly (readonly [time: number, value: T])[] | undefined, time: number): T | undefined {
  if (!list) return undefined;
  let i = list.length - 1;
  while (i >= 0 && list[i]![0] > time) i--;
  return list[i]?.[1];
}

/** An animation, with its tracks by number in place of names. */
export interface Motion {
  duration: number;
  tracks: { place: number; scales: boolean; curve: Curve }[];
  alpha: Map<string, Curve>;
  slots: SkeletonAnimation['slots'];
  order: SkeletonAnimation['order'];
  events: [time: number, name: string][];
}

/** A figure's bones and animations as lists of numbers: worked out once for all who are built alike. */
export class Rig {
  readonly parents: number[];
  /** Where the bones stand at rest, `PLACE` numbers each. */
  readonly rest: Float64Array;
  private readonly byName = new Map<string, number>();
  private readonly motions = new WeakMap<SkeletonAnimation, Motion>();

  private constructor(private readonly data: SkeletonData) {
    for (const [i, { name }] of data.bones.entries()) this.byName.set(name, i);
    this.parents = data.bones.map(({ name, parent }, i) => {
      const at = parent ? this.byName.get(parent) : -1;
      if (at === undefined || at >= i) throw new Error(`bone "${name}" stands before its parent "${parent}"`);
      return at;
    });
    this.rest = Float64Array.from(data.bones.flatMap(({ rotation = 0, x, y, scaleX = 1, scaleY = 1 }) => [rotation, x, y, scaleX, scaleY]));
  }

  private static readonly known = new WeakMap<SkeletonData['bones'], Rig>();
  static of(data: SkeletonData): Rig {
    let rig = Rig.known.get(data.bones);
    if (!rig) Rig.known.set(data.bones, (rig = new Rig(data)));
    return rig;
  }

  /** Its number, −1 for one that is not there. */
  bone(name: string): number {
    return this.byName.get(name) ?? this.byName.get(this.data.aliases?.[name] ?? '') ?? -1;
  }

  motion(animation: SkeletonAnimation): Motion {
    let motion = this.motions.get(animation);
    if (!motion) this.motions.set(animation, (motion = this.read(animation)));
    return motion;
  }

  private read(animation: SkeletonAnimation): Motion {
    const { duration } = animation;
    const tracks: Motion['tracks'] = [];
    for (const [name, track] of Object.entries(animation.bones)) {
      const bone = this.bone(name);
      if (bone < 0) continue;
      for (const [i, channel] of channels.entries()) {
        const keys = track[channel];
        if (keys?.length) tracks.push({ place: bone * PLACE + i, scales: i > 2, curve: new Curve(keys, duration) });
      }
    }
    return {
      duration,
      tracks,
      alpha: new Map(Object.entries(animation.alpha ?? {}).map(([slot, keys]) => [slot, new Curve(keys, duration)])),
      slots: animation.slots,
      order: animation.order,
      events: animation.events ?? [],
    };
  }
}
