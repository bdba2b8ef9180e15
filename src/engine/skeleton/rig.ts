import { Curve } from '../curve';
import type { BoneTrack, SkeletonAnimation, SkeletonData } from '../skeletonData';

/** Numbers that place a bone in its parent: degrees, x, y and the two scales. */
export const PLACE = 5;
const channels: (keyof BoneTrack)[] = ['rotate', 'x', 'y', 'scaleX', 'scaleY'];

/** An animation whose tracks are found by number instead of by name. */
export interface Motion {
  duration: number;
  tracks: { place: number; scales: boolean; curve: Curve }[];
  alpha: Map<string, Curve>;
  slots: SkeletonAnimation['slots'];
  order: SkeletonAnimation['order'];
  /** Seconds at which pictures or their order change. */
  changes: readonly number[];
}
/** Returns how often the pictures have changed by this time. Between two changes only bones move. */
export const sceneAt = ({ changes }: Motion, time: number): number => {
  let scene = 0;
  while (scene < changes.length && changes[scene]! <= time) scene++;
  return scene;
};

/** A figure's bones and animations as lists of numbers, computed once for all figures that are built alike. */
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

  /** Number of a bone; −1 if it doesn't exist. */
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
    const keys = [...Object.values(animation.slots ?? {}), animation.order ?? []].flat();
    return {
      duration,
      tracks,
      alpha: new Map(Object.entries(animation.alpha ?? {}).map(([slot, keys]) => [slot, new Curve(keys, duration)])),
      slots: animation.slots,
      order: animation.order,
      changes: [...new Set(keys.map(([time]) => time))].sort((a, b) => a - b),
    };
  }
}
