/*
 * Turns short tables of poses into skeleton animations, held in one record under the names by
 * which they are requested. Each entry is a function that takes the leg's length, because shares
 * such as `lift` and `dip` become distances only then. The poses list just what moves, and
 * `motion` splits them into one track per bone. Poses that several motions share stand as
 * constants, so standing, lying and falling agree where they meet.
 */
import type { Key } from '@/engine/curve';
import type { BoneTrack, SkeletonAnimation } from '@/engine/skeletonData';

/**
 * A pose of an animal. Angles are in degrees, positive forward for legs and upward for head and tail. `lift` and `dip` are shares of the leg's
 * length, because legs differ in length.
 */
interface Pose {
  legs?: readonly [backB: number, frontB: number, backF: number, frontF: number];
  head?: number;
  /** How far the head comes down, as a share of the leg's length. */
  dip?: number;
  tail?: number;
  trunk?: number;
  lift?: number;
  /**
   * Turns the `body` bone, while `trunk` turns just the bone of that name. The 180 in `onSide`
   * puts the animal upside down.
   */
  turn?: number;
}
type Frame = readonly [time: number, pose: Pose];

/**
 * Builds one track per bone by reading the same field from every frame. A field missing from a
 * pose counts as 0, so a pose must repeat a value that is to be held.
 */
function motion(duration: number, frames: readonly Frame[], head?: readonly (readonly [number, string])[]): (leg: number) => SkeletonAnimation {
  return (leg) => {
    const track = (read: (pose: Pose) => number): Key[] | undefined => {
      // Rounding to tenths also clears floating-point remains: sin(π) * 22 is about 3e-15 and
      // becomes 0, so it can't keep an idle track alive.
      const values = frames.map(([, pose]) => Math.round(read(pose) * 10) / 10);
      // A channel that is zero throughout gives no track at all. One value other than zero keeps
      // the keys of all frames, zeros included, since these bring the bone back.
      return values.some((value) => value !== 0) ? frames.map(([time], i) => [time, values[i]!]) : undefined;
    };
    const bones: Record<string, BoneTrack> = {};
    // The names must stand in the order of the `legs` tuple, which is read by index.
    for (const [i, name] of ['legBackB', 'legFrontB', 'legBackF', 'legFrontF'].entries()) {
      const rotate = track(({ legs }) => legs?.[i] ?? 0);
      if (rotate) bones[name] = { rotate };
    }
    for (const name of ['head', 'tail', 'trunk'] as const) {
      const rotate = track((pose) => pose[name] ?? 0);
      if (rotate) bones[name] = { rotate };
    }
    const dip = track((pose) => -(pose.dip ?? 0) * leg);
    // Runs after the loop above, which assigns `bones.head` anew; the spread keeps the rotation
    // found there.
    if (dip) bones.head = { ...bones.head, y: dip };
    const [y, turn] = [track(({ lift = 0 }) => lift * leg), track(({ turn: value = 0 }) => value)];
    if (y || turn) bones.body = { ...(y && { y }), ...(turn && { rotate: turn }) };
    return { duration, bones, ...(head && { slots: { head: head.map(([time, name]): [number, string] => [time, name]) } }) };
  };
}

const lying: Pose = { lift: -0.74, legs: [82, 84, 84, 86], head: -6 };
const onSide: Pose = { turn: 180, lift: 1.6, legs: [14, -10, -12, 12] };
/**
 * Samples one stride at five points. `legBackB` and `legFrontF` swing together against the other
 * two, and the body is highest at 0, 0.5 and 1, when the legs pass the middle. With swing 22, the
 * quarter point gives legs of 22 and -22 and a tail of 7.3.
 */
const gait = (duration: number, swing: number, bob: number) =>
  motion(
    duration,
    [0, 0.25, 0.5, 0.75, 1].map((t): Frame => {
      const s = Math.sin(t * 2 * Math.PI) * swing;
      return [
        t * duration,
        { legs: [s, -s, -s, s], lift: Math.abs(Math.cos(t * 2 * Math.PI)) * bob, head: Math.cos(t * 4 * Math.PI) * 3, tail: s / 3 },
      ];
    }),
  );
/**
 * First and last pose are equal, so the motion can repeat without a jump.
 */
const gallop = motion(0.42, [
  [0, { legs: [-40, 46, -32, 54], trunk: 4, lift: 0.1, tail: 14 }],
  [0.1, { legs: [-20, 20, -8, 28], trunk: 0, lift: 0.3, tail: 20 }],
  [0.21, { legs: [36, -36, 44, -28], trunk: -5, lift: 0.1, tail: 10 }],
  [0.32, { legs: [10, -10, 18, 0], trunk: 0, lift: 0, tail: 6 }],
  [0.42, { legs: [-40, 46, -32, 54], trunk: 4, lift: 0.1, tail: 14 }],
]);
const idle = motion(
  3,
  [
    [0, {}],
    [0.8, { tail: 16, head: 3 }],
    [1.6, { tail: -8 }],
    [2.2, { tail: 14, head: 2 }],
    [3, {}],
  ],
  [
    [0, 'head'],
    [2.3, 'headShut'],
    [2.45, 'head'],
  ],
);
const rest = motion(3, [
  [0, lying],
  [1.5, { ...lying, head: -2, tail: 10 }],
  [3, lying],
]);
const graze = motion(1.2, [
  [0, { head: -14, dip: 0.62, trunk: -4 }],
  [0.4, { head: -20, dip: 0.7, trunk: -4 }],
  [0.8, { head: -12, dip: 0.6, trunk: -4, tail: 12 }],
  [1.2, { head: -14, dip: 0.62, trunk: -4 }],
]);

/** Motions, by the names under which farm, ranch and pets ask for them. */
export const beastMotions: Record<string, (leg: number) => SkeletonAnimation> = {
  idle,
  idle2: idle,
  walk: gait(0.7, 22, 0.04),
  run: gallop,
  wo: rest,
  rest,
  sleep: motion(
    3.4,
    [
      [0, { ...lying, head: -24 }],
      [1.7, { ...lying, head: -20 }],
      [3.4, { ...lying, head: -24 }],
    ],
    [[0, 'headShut']],
  ),
  eat: graze,
  chicao: graze,
  angry: motion(0.5, [
    [0, { head: -20, legs: [0, 24, 0, 0] }],
    [0.25, { head: -24, legs: [0, -14, 0, 0] }],
    [0.5, { head: -20, legs: [0, 24, 0, 0] }],
  ]),
  die: motion(
    0.8,
    [
      [0, {}],
      [0.3, { lift: 0.8, turn: 60 }],
      [0.7, onSide],
      [0.8, onSide],
    ],
    [[0, 'headShut']],
  ),
  die_idle: motion(
    1,
    [
      [0, onSide],
      [1, onSide],
    ],
    [[0, 'headShut']],
  ),
};
