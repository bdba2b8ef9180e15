import type { Key } from '@/engine/curve';
import type { BoneTrack, SkeletonAnimation } from '@/engine/skeletonData';
import type { RobotMood, RobotName } from './bodies';

type Arm = readonly [upper: number, lower: number];
/** Robots are drawn looking to the right. Angles are degrees: an arm hangs at 0, points forward at 90 and up at 180. */
interface Pose {
  /** `f`: the front arm, with which the robot hits and throws. `b`: the other arm. */
  f?: Arm;
  b?: Arm;
  legs?: readonly [back: number, front: number];
  /** `lean`: degrees of the body over the legs. `turn`: degrees of the whole robot around its feet. Below 0: forward. */
  lean?: number;
  turn?: number;
  lift?: number;
  go?: number;
  /** Factor of the height. A taller robot is narrower too. */
  tall?: number;
  face?: RobotMood;
}
type Frame = readonly [time: number, pose: Pose];

const REST: { f: Arm; b: Arm } = { f: [24, 18], b: [-24, -18] };
/** Angles of the front arm while it holds something. */
const HOLD: Arm = [42, 62];

/** Turns poses at certain times into a motion of the robot. `more`: movements of further bones, and pictures that change. */
export function act(duration: number, frames: readonly Frame[], more: Partial<SkeletonAnimation> = {}): SkeletonAnimation {
  const track = (read: (pose: Pose) => number): Key[] => frames.map(([time, pose]) => [time, Math.round(read(pose) * 100) / 100]);
  const bones: Record<string, BoneTrack> = {
    armF: { rotate: track(({ f = REST.f }) => f[0]) },
    foreF: { rotate: track(({ f = REST.f }) => f[1]) },
    armB: { rotate: track(({ b = REST.b }) => b[0]) },
    foreB: { rotate: track(({ b = REST.b }) => b[1]) },
  };
  const some = (read: (pose: Pose) => number | undefined): boolean => frames.some(([, pose]) => (read(pose) ?? 0) !== 0);
  if (some(({ legs }) => legs && Math.abs(legs[0]) + Math.abs(legs[1]))) {
    bones.legB = { rotate: track(({ legs = [0, 0] }) => legs[0]) };
    bones.legF = { rotate: track(({ legs = [0, 0] }) => legs[1]) };
  }
  const body: BoneTrack = {
    ...(some(({ turn }) => turn) && { rotate: track(({ turn = 0 }) => turn) }),
    ...(some(({ lift }) => lift) && { y: track(({ lift = 0 }) => lift) }),
    ...(some(({ go }) => go) && { x: track(({ go = 0 }) => go) }),
  };
  const trunk: BoneTrack = {
    ...(some(({ lean }) => lean) && { rotate: track(({ lean = 0 }) => lean) }),
    ...(frames.some(([, { tall }]) => tall !== undefined) && {
      scaleY: track(({ tall = 1 }) => tall),
      scaleX: track(({ tall = 1 }) => 1 / Math.sqrt(tall)),
    }),
  };
  if (Object.keys(body).length > 0) bones.body = body;
  if (Object.keys(trunk).length > 0) bones.trunk = trunk;
  const faces: [number, string][] = frames.flatMap(([time, { face }]): [number, string][] => (face ? [[time, face]] : []));
  return {
    duration,
    bones: { ...bones, ...more.bones },
    slots: { face: faces[0]?.[0] === 0 ? faces : [[0, 'smile'], ...faces], ...more.slots },
    ...(more.alpha && { alpha: more.alpha }),
  };
}

const breathe = (f: Arm, face: RobotMood = 'smile') =>
  act(2, [
    [0, { f, face }],
    [0.9, { f: [f[0] + 5, f[1]], b: [-28, -20], tall: 1.025 }],
    [1.5, { f: [f[0] + 2, f[1]], face: 'blink' }],
    [1.62, { f, face }],
    [2, { f }],
  ]);
const hit = (f: Arm) =>
  act(0.6, [
    [0, { f, face: 'hurt' }],
    [0.08, { f: [f[0] + 50, f[1] + 20], b: [-70, -40], lean: 16, go: -16, tall: 0.92 }],
    [0.25, { f: [f[0] + 20, f[1]], b: [-50, -10], lean: 8, go: -10, tall: 1.05 }],
    [0.48, { f, lean: -3, face: 'unsure' }],
    [0.6, { f }],
  ]);
const avoid = (f: Arm) =>
  act(0.65, [
    [0, { f, face: 'wow' }],
    [0.14, { f: [f[0] - 30, f[1]], b: [-90, -30], lean: 34, go: -12, tall: 0.86 }],
    [0.4, { f: [f[0] - 30, f[1]], b: [-100, -40], lean: 38, go: -14, tall: 0.86, face: 'proud' }],
    [0.65, { f }],
  ]);

// ——— walks

const steps = (seconds: number, swing: number, pose: (s: number, c: number) => Pose, f: Arm) =>
  act(
    seconds,
    [0, 0.125, 0.25, 0.375, 0.5, 0.625, 0.75, 0.875, 1].map((t): Frame => {
      const [s, c] = [Math.sin(t * 2 * Math.PI), Math.cos(t * 2 * Math.PI)];
      return [t * seconds, { f, legs: [s * swing, -s * swing], b: [-24 - 34 * s, -30], ...(t === 0 && { face: 'angry' }), ...pose(s, c) }];
    }),
  );
const walks: Record<RobotName, (f: Arm) => SkeletonAnimation> = {
  // Walks stiffly from one foot to the other, like a fridge that people move
  fridge: (f) => steps(0.56, 30, (s) => ({ turn: 8 * s, lift: Math.abs(s) * 5 }), f),
  // Hops like a ball
  cooker: (f) => steps(0.44, 34, (s) => ({ lift: Math.abs(s) * 20, tall: 0.92 + Math.abs(s) * 0.14 }), f),
  // Dances forward to the music
  speaker: (f) => steps(0.6, 36, (s, c) => ({ lean: -10 - 10 * c, lift: Math.abs(c) * 9, b: [-120 - 30 * s, -40] }), f),
  // Lifts its knees high, and holds its screen upright
  set: (f) => steps(0.5, 52, (s) => ({ lift: Math.abs(s) * 7, lean: -6 }), f),
  // Takes quick little steps, so that its coins don't rattle
  till: (f) => steps(0.3, 24, (s) => ({ lean: -8, turn: 2 * s }), f),
  mattress: (f) => steps(0.5, 0, (s) => ({ lift: Math.abs(s) * 26, tall: 0.94 + Math.abs(s) * 0.1 }), f),
};

// ——— defeats; `last` is the part that falls off

const last = (from: number, track: BoneTrack, duration: number): Partial<SkeletonAnimation> => ({
  bones: { last: track },
  slots: {
    last: [
      [0, ''],
      [from, 'last'],
    ],
  },
  alpha: {
    last: [
      [0, 1],
      [duration, 1],
    ],
  },
});
const ends: Record<RobotName, SkeletonAnimation> = {
  // Tips over backwards in one piece, and an egg rolls out
  fridge: act(
    1.6,
    [
      [0, { face: 'wow' }],
      [0.3, { turn: -7, b: [-80, -20], f: [90, 20] }],
      [0.6, { turn: 5, b: [-110, -20], f: [120, 20], face: 'unsure' }],
      [1, { turn: 86, lift: 34, f: [160, 10], b: [-160, -10], legs: [10, -14], face: 'sleep' }],
      [1.12, { turn: 80, lift: 40, f: [150, 10], b: [-150, -10], legs: [26, -24] }],
      [1.25, { turn: 86, lift: 34, f: [160, 10], b: [-160, -10], legs: [4, -4] }],
      [1.6, { turn: 86, lift: 34, f: [165, 10], b: [-165, -10] }],
    ],
    last(
      1.05,
      {
        x: [
          [1.05, 0],
          [1.6, -34],
        ],
        y: [
          [1.05, 0],
          [1.3, 30],
          [1.6, 80],
        ],
        rotate: [
          [1.05, 0],
          [1.6, 300],
        ],
      },
      1.6,
    ),
  ),
  // Lets off steam, and sits down
  cooker: act(
    1.5,
    [
      [0, { face: 'angry' }],
      [0.2, { tall: 1.08, f: [60, 30], b: [-60, -30] }],
      [0.35, { tall: 1.14, f: [80, 30], b: [-80, -30], face: 'full' }],
      [0.5, { tall: 1.18, f: [100, 40], b: [-100, -40] }],
      [0.75, { tall: 0.8, lift: -14, f: [10, 4], b: [-10, -4], legs: [70, 74], face: 'happy' }],
      [1, { tall: 0.86, lift: -18, f: [12, 4], b: [-12, -4], legs: [78, 84], face: 'sleep' }],
      [1.5, { tall: 0.84, lift: -18, f: [12, 4], b: [-12, -4], legs: [78, 84] }],
    ],
    last(
      0.5,
      {
        y: [
          [0.5, 0],
          [1.5, 90],
        ],
        scaleX: [
          [0.5, 0.4],
          [1.5, 1.5],
        ],
        scaleY: [
          [0.5, 0.4],
          [1.5, 1.5],
        ],
      },
      1.5,
    ),
  ),
  // The batteries run down: each movement is slower
  speaker: act(
    1.9,
    [
      [0, { face: 'happy', b: [-150, -20] }],
      [0.25, { lean: -14, f: [150, 20] }],
      [0.6, { lean: 12, b: [-140, -20], face: 'unsure' }],
      [1.05, { lean: -9, f: [90, 20], tall: 0.96 }],
      [1.5, { lean: -24, tall: 0.9, f: [6, 0], b: [-2, 0], face: 'sleep' }],
      [1.9, { lean: -28, tall: 0.88, f: [16, 0], b: [10, 0] }],
    ],
    last(
      0.2,
      {
        x: [
          [0.2, 20],
          [1.9, 70],
        ],
        y: [
          [0.2, 60],
          [1, 110],
          [1.9, -70],
        ],
        rotate: [
          [0.2, 0],
          [1.9, 130],
        ],
      },
      1.9,
    ),
  ),
  // The picture shrinks to a white dot
  set: act(
    1.5,
    [
      [0, { face: 'wow' }],
      [0.15, { lean: 9, face: 'hurt' }],
      [0.3, { lean: -9 }],
      [0.45, { lean: 7, face: 'off' }],
      [0.8, { lean: -5, f: [10, 0], b: [-10, 0] }],
      [1.5, { lean: -15, tall: 0.94, f: [14, 0], b: [6, 0] }],
    ],
    last(
      0.45,
      {
        scaleX: [
          [0.45, 1],
          [1.5, 1],
        ],
      },
      1.5,
    ),
  ),
  // Prints its last receipt
  till: act(
    1.6,
    [
      [0, { face: 'full' }],
      [0.2, { tall: 0.9, f: [60, 10], b: [-60, -10] }],
      [0.35, { tall: 1.08, lift: 12, f: [120, 10], b: [-120, -10], face: 'wow' }],
      [0.6, { tall: 0.94, face: 'unsure' }],
      [1.1, { lean: -8, f: [70, 90], b: [-10, 0], legs: [40, 44], lift: -10, face: 'sleep' }],
      [1.6, { lean: -10, f: [70, 92], b: [-10, 0], legs: [62, 66], lift: -16 }],
    ],
    last(
      0.4,
      {
        y: [
          [0.4, -20],
          [0.8, 12],
          [1.2, 30],
          [1.6, 52],
        ],
        rotate: [
          [0.4, 0],
          [1.6, -16],
        ],
      },
      1.6,
    ),
  ),
  mattress: act(1, [
    [0, { face: 'wow' }],
    [0.5, { turn: 80, lift: 30, face: 'sleep' }],
    [1, { turn: 84, lift: 30 }],
  ]),
};

/** Motions of all robots. Each thing that a robot uses in a fight has a motion of its own, so that the player recognises the thing before it hits. */
const moves: Record<string, SkeletonAnimation> = {
  // ——— fighting without props
  atk: act(0.7, [
    [0, { face: 'angry' }],
    [0.22, { f: [-70, 90], lean: 12 }],
    [0.32, { f: [96, 0], lean: -20, go: 22 }],
    [0.45, { f: [92, 4], lean: -16, go: 18 }],
    [0.7, {}],
  ]),
  /** Takes something out of its own belly without looking. */
  take: act(0.6, [
    [0, { face: 'unsure' }],
    [0.18, { f: [-30, 110], b: [24, 90], tall: 0.96 }],
    [0.26, { f: [-24, 120], b: [30, 100], lean: 4 }],
    [0.34, { f: [-32, 108], b: [22, 90], lean: -4, face: 'proud' }],
    [0.48, { f: [150, 24], b: [-60, -30], tall: 1.06 }],
    [0.6, { f: HOLD }],
  ]),
  // ——— props used in the hand
  /** Frying pan: swings it from behind its back over the head, and down. */
  smash: act(0.9, [
    [0, { f: HOLD, face: 'angry' }],
    [0.3, { f: [215, 20], lean: 20, tall: 1.08 }],
    [0.4, { f: [220, 22], lean: 22, tall: 1.1 }],
    [0.47, { f: [70, 10], lean: -26, tall: 0.88, go: 20 }],
    [0.62, { f: [66, 10], lean: -24, tall: 0.92, go: 18, face: 'happy' }],
    [0.9, { f: HOLD }],
  ]),
  /** Plunger: sets it on the opponent, pulls twice, and takes it off. */
  plunge: act(1.3, [
    [0, { f: HOLD, face: 'angry' }],
    [0.18, { f: [-10, 110], lean: 8 }],
    [0.28, { f: [92, -4], b: [70, 20], lean: -18, go: 24 }],
    [0.5, { f: [88, 6], b: [78, 20], lean: 14, go: 4, face: 'full' }],
    [0.64, { f: [94, -4], b: [80, 10], lean: -8, go: 16 }],
    [0.86, { f: [84, 10], b: [78, 20], lean: 22, go: -2 }],
    [0.94, { f: [150, 10], b: [-90, -20], lean: 34, go: -26, face: 'wow' }],
    [1.3, { f: HOLD, face: 'happy' }],
  ]),
  /** Fish: slaps the opponent from each side, and looks at the fish. */
  slap: act(1, [
    [0, { f: HOLD, face: 'smile' }],
    [0.18, { f: [-60, 40], lean: 14 }],
    [0.28, { f: [120, 20], lean: -14, go: 12 }],
    [0.42, { f: [150, 60], lean: -6, face: 'happy' }],
    [0.52, { f: [20, -10], lean: -18, go: 14 }],
    [0.66, { f: [20, -10], lean: -10, face: 'unsure' }],
    [0.8, { f: [80, 90], face: 'proud' }],
    [1, { f: HOLD }],
  ]),
  /** Umbrella: pokes politely with it, then opens it. */
  unfold: act(1, [
    [0, { f: HOLD, face: 'proud' }],
    [0.2, { f: [20, 60], lean: 6 }],
    [0.3, { f: [92, -2], lean: -10, go: 16 }],
    [0.44, { f: [86, 0], lean: -8, go: 12 }],
    [0.5, { f: [96, -6], lean: 18, go: -8, tall: 1.08, face: 'wow' }],
    [0.74, { f: [110, 0], lean: 10, face: 'happy' }],
    [1, { f: HOLD }],
  ]),
  /** Broom: turns round once and sweeps low at the opponent's feet. */
  sweep: act(1, [
    [0, { f: HOLD, face: 'angry' }],
    [0.28, { f: [-80, 10], lean: 10, tall: 0.86 }],
    [0.44, { f: [20, 6], lean: -14, tall: 0.82, go: 10 }],
    [0.54, { f: [100, 0], lean: -18, tall: 0.86, go: 20, face: 'happy' }],
    [0.72, { f: [140, 20], lean: 4, tall: 1.06 }],
    [1, { f: HOLD }],
  ]),
  /** Old bread: hits three times with it, then eats the crumbs. */
  knock: act(1.3, [
    [0, { f: HOLD, face: 'smile' }],
    [0.12, { f: [140, 40] }],
    [0.22, { f: [90, 4], lean: -8, go: 8 }],
    [0.34, { f: [145, 40] }],
    [0.44, { f: [88, 4], lean: -12, go: 10, face: 'angry' }],
    [0.58, { f: [170, 40], lean: 12 }],
    [0.66, { f: [78, 4], lean: -24, go: 18, tall: 0.92 }],
    [0.86, { f: [110, 110], face: 'wow' }],
    [1.02, { f: [116, 124], face: 'full' }],
    [1.14, { f: [110, 118], tall: 0.96 }],
    [1.3, { f: HOLD, face: 'happy' }],
  ]),

  // ——— thrown props; they leave the hand after a third of the time
  /** Paper ball: looks at the paper for long, and tosses it. */
  toss: act(1.05, [
    [0, { f: HOLD, face: 'unsure' }],
    [0.22, { f: [80, 104], b: [30, 110], face: 'sleep' }],
    [0.35, { f: [130, 10], lean: -10, face: 'hurt' }],
    [0.6, { f: [120, 20], lean: -6, face: 'unsure' }],
    [1.05, {}],
  ]),
  /** Banana: rolls it along the floor, then looks away and whistles. */
  bowl: act(1.05, [
    [0, { f: HOLD, face: 'smile' }],
    [0.2, { f: [-90, -10], lean: -8, tall: 0.86, legs: [-30, 20] }],
    [0.35, { f: [64, 0], lean: -24, tall: 0.84, go: 14, legs: [-40, 30] }],
    [0.62, { f: [-20, -10], b: [-30, -120], lean: 6, face: 'proud' }],
    [1.05, {}],
  ]),
  /** Water balloon: throws it carefully over the head with both hands. */
  lob: act(0.95, [
    [0, { f: HOLD, face: 'full' }],
    [0.2, { f: [165, 10], b: [-170, -6], lean: 12, tall: 1.06 }],
    [0.32, { f: [110, 0], b: [110, 0], lean: -18, go: 10, face: 'happy' }],
    [0.55, { f: [80, 0], b: [70, 0], lean: -10 }],
    [0.95, {}],
  ]),
  /** Alarm clock: winds it up, throws it, and covers its ears. */
  windUp: act(1.2, [
    [0, { f: HOLD, face: 'smile' }],
    [0.12, { f: [60, 80], b: [50, 90] }],
    [0.2, { f: [60, 84], b: [60, 70] }],
    [0.28, { f: [60, 80], b: [50, 90], face: 'full' }],
    [0.4, { f: [120, 0], b: [-110, -80], lean: -14 }],
    [0.75, { f: [120, 90], b: [-115, -90], tall: 0.94 }],
    [1.2, {}],
  ]),
  /** Melon: spins round with it three times, and can't stop. */
  whirl: act(1.5, [
    [0, { f: HOLD, face: 'angry' }],
    [0.12, { f: [90, 0], b: [90, 0], lean: 10, go: 8 }],
    [0.25, { f: [-90, 0], b: [-90, 0], lean: -10, go: -8 }],
    [0.37, { f: [90, 0], b: [90, 0], lean: 12, go: 8 }],
    [0.5, { f: [100, 0], b: [60, 0], lean: -16, go: 18, face: 'wow' }],
    [0.72, { f: [-80, 0], b: [-80, 0], lean: 12, go: 0, legs: [-20, 30] }],
    [0.95, { f: [80, 0], b: [80, 0], lean: -12, legs: [30, -20], face: 'hurt' }],
    [1.2, { lean: 8, face: 'unsure' }],
    [1.5, {}],
  ]),
  /** Fire extinguisher: sprays, and is pushed back by it. */
  spray: act(1.2, [
    [0, { b: [70, 30], face: 'angry' }],
    [0.3, { b: [84, 8], f: [60, 60], lean: -6 }],
    [0.4, { b: [90, 0], f: [64, 60], lean: 16, go: -14, face: 'wow' }],
    [0.55, { b: [84, 0], f: [60, 60], lean: 10, go: -22 }],
    [0.7, { b: [92, 0], f: [64, 60], lean: 18, go: -30 }],
    [0.85, { b: [84, 0], f: [60, 60], lean: 10, go: -34 }],
    [1.2, { b: [40, 60], face: 'proud' }],
  ]),
  /** Racket: throws the ball up, and smashes it. */
  serve: act(1, [
    [0, { b: [40, 60], face: 'smile' }],
    [0.18, { b: [-30, -20], f: [150, 0], tall: 1.04 }],
    [0.3, { b: [-190, -30], f: [170, 0], lean: 12, lift: 20, tall: 1.06, face: 'angry' }],
    [0.4, { b: [110, 0], f: [20, 0], lean: -20, lift: 14 }],
    [0.6, { b: [30, 0], lean: -8, face: 'proud' }],
    [1, { b: [40, 60] }],
  ]),
  /** Plug: pulls with both hands until it comes out. */
  pullPlug: act(1.2, [
    [0, { f: HOLD, face: 'unsure' }],
    [0.15, { f: [80, 10], b: [80, 10], lean: -8, go: 6 }],
    [0.3, { f: [70, 20], b: [70, 20], lean: 18, go: -8, face: 'full' }],
    [0.4, { f: [120, 0], b: [-70, 0], lean: 30, go: -22, legs: [30, 40], face: 'wow' }],
    [0.8, { lean: 6, face: 'unsure' }],
    [1.2, {}],
  ]),
  /** Bottle: shakes it several times, then holds it away from itself. */
  shake: act(1.35, [
    [0, { f: HOLD, face: 'happy' }],
    [0.08, { f: [130, 40], lift: 6 }],
    [0.16, { f: [70, 60], tall: 0.94 }],
    [0.24, { f: [130, 40], lift: 6 }],
    [0.32, { f: [70, 60], tall: 0.94 }],
    [0.4, { f: [130, 40], lift: 6, face: 'full' }],
    [0.48, { f: [100, 0], b: [-110, -80], lean: 14 }],
    [0.9, { f: [90, 0], b: [-110, -80], lean: 10 }],
    [1.35, {}],
  ]),

  // ——— other props
  /** Talks without end, with one finger raised. */
  mutter: act(1.8, [
    [0, { face: 'unsure' }],
    [0.25, { f: [130, 30], lean: -10, face: 'hurt' }],
    [0.45, { f: [118, 44], lean: -12, face: 'sleep' }],
    [0.65, { f: [134, 26], lean: -10, face: 'hurt' }],
    [0.85, { f: [118, 44], b: [-40, -100], lean: -12, face: 'angry' }],
    [1.05, { f: [134, 26], b: [-40, -100], lean: -9, face: 'hurt' }],
    [1.25, { f: [118, 44], b: [-40, -100], lean: -12, face: 'sleep' }],
    [1.45, { f: [134, 26], b: [-40, -100], lean: -9, face: 'hurt' }],
    [1.8, { face: 'proud' }],
  ]),
  /** Waits for very long, then hits once. */
  punch: act(1.4, [
    [0, { f: [-60, 100], lean: 20, face: 'sleep' }],
    [0.6, { f: [-80, 110], b: [60, 60], lean: 26, tall: 0.94 }],
    [0.85, { f: [-84, 112], b: [60, 60], lean: 28, tall: 0.92, face: 'angry' }],
    [0.92, { f: [92, 0], b: [-70, -40], lean: -30, go: 40, tall: 1.04 }],
    [1.2, { f: [92, 0], b: [-70, -40], lean: -28, go: 38 }],
    [1.4, { lean: -6, face: 'full' }],
  ]),
  /** Bell: rings it with one finger. */
  ring: act(1.1, [
    [0, { b: [60, 60], face: 'smile' }],
    [0.25, { b: [60, 60], f: [120, 60] }],
    [0.35, { b: [56, 60], f: [80, 70], tall: 0.96, face: 'happy' }],
    [0.5, { b: [60, 60], f: [120, 60] }],
    [0.6, { b: [56, 60], f: [80, 70], tall: 0.96 }],
    [0.8, { f: [150, 40], b: [-110, -40], tall: 1.04, face: 'proud' }],
    [1.1, {}],
  ]),
  /** Kicks so fast that they can't be counted. */
  kicks: act(1.1, [
    [0, { legs: [0, 70], lean: 16, face: 'angry' }],
    ...[0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8].map(
      (t, i): Frame => [t, { legs: i % 2 ? [20, 96] : [84, 30], lean: 20, lift: 16 + 8 * (i % 2), f: [-40, 40], b: [-80, 20] }],
    ),
    [0.95, { legs: [0, 120], lean: 28, lift: 20, f: [-40, 40], b: [-80, 20], face: 'happy' }],
    [1.1, {}],
  ]),
  /** Shakes something upside down until its content falls out. */
  empty: act(1.1, [
    [0, { face: 'unsure' }],
    [0.2, { f: [60, 90], b: [50, 100], lean: -10 }],
    [0.35, { f: [170, 0], b: [-170, 0], lean: 8, lift: 22, tall: 1.1, face: 'angry' }],
    [0.5, { f: [110, 0], b: [100, 0], lean: -26, tall: 0.86 }],
    [0.62, { f: [120, 0], b: [110, 0], lean: -16, lift: 10 }],
    [0.74, { f: [110, 0], b: [100, 0], lean: -26, tall: 0.88, face: 'happy' }],
    [1.1, {}],
  ]),
  dance: act(1.2, [
    [0, { face: 'happy', f: [150, 20], b: [-30, -100] }],
    [0.15, { lean: -9, go: 6, lift: 9, f: [170, 0], b: [-30, -100], legs: [0, 26] }],
    [0.3, { lean: 0, f: [150, 20], b: [-30, -100] }],
    [0.45, { lean: 9, go: -6, lift: 9, f: [130, 20], b: [-30, -100], legs: [-26, 0] }],
    [0.6, { lean: 0, b: [-150, -20], f: [30, 100] }],
    [0.75, { lean: 9, go: -6, lift: 9, b: [-170, 0], f: [30, 100], legs: [-26, 0] }],
    [0.9, { lean: 0, b: [-150, -20], f: [30, 100] }],
    [1.05, { lean: -9, go: 6, lift: 9, b: [-130, -20], f: [30, 100], legs: [0, 26] }],
    [1.2, { f: [150, 20], b: [-30, -100] }],
  ]),
  /** Telephone: dials a number, and holds out the receiver. */
  dial: act(1.2, [
    [0, { b: [60, 60], face: 'smile' }],
    [0.14, { b: [60, 60], f: [92, 70] }],
    [0.24, { b: [60, 60], f: [80, 80], face: 'happy' }],
    [0.34, { b: [60, 60], f: [92, 70] }],
    [0.44, { b: [60, 60], f: [80, 80] }],
    [0.62, { b: [96, 0], lean: -14, face: 'proud' }],
    [0.95, { b: [96, 0], lean: -12 }],
    [1.2, {}],
  ]),
  /** Hot drink: blows on it, sips, and burns its tongue. */
  drink: act(1.7, [
    [0, { b: [70, 80], face: 'smile' }],
    [0.25, { b: [84, 90], lean: -8, face: 'wow' }],
    [0.45, { b: [80, 90], lean: -4 }],
    [0.65, { b: [84, 90], lean: -8 }],
    [0.9, { b: [100, 110], lean: 16, face: 'sleep' }],
    [1.15, { b: [100, 110], lean: 18 }],
    [1.25, { b: [60, 60], f: [100, 90], lift: 16, tall: 1.08, face: 'hurt' }],
    [1.45, { b: [60, 60], f: [110, 90] }],
    [1.7, { b: [40, 60], face: 'proud' }],
  ]),
  /** Magnet: pulls the opponent, and is pulled towards the opponent itself. */
  haul: act(1.3, [
    [0, { b: [70, 20], f: [70, 20], face: 'smile' }],
    [0.2, { b: [92, 0], f: [92, 0], lean: -16, go: 16, face: 'full' }],
    [0.45, { b: [88, 4], f: [88, 4], lean: 16, go: -4 }],
    [0.6, { b: [92, 0], f: [92, 0], lean: -20, go: 22, legs: [20, 30] }],
    [0.85, { b: [84, 10], f: [84, 10], lean: 24, go: -12, legs: [-20, 30] }],
    [1.05, { b: [60, 40], f: [60, 40], lean: 8, face: 'happy' }],
    [1.3, {}],
  ]),
  /** Plays stone, scissors, paper. */
  guess: act(1.4, [
    [0, { face: 'angry' }],
    [0.2, { f: [100, 30], tall: 1.04 }],
    [0.35, { f: [60, 30], tall: 0.95 }],
    [0.55, { f: [100, 30], tall: 1.04 }],
    [0.7, { f: [60, 30], tall: 0.95 }],
    [0.9, { f: [150, 10], tall: 1.08 }],
    [1, { f: [88, 0], lean: -18, go: 14, face: 'wow' }],
    [1.4, { f: [88, 0], lean: -12, go: 10 }],
  ]),
  /** Microphone: sings too close to it. */
  sing: act(1.5, [
    [0, { b: [70, 110], face: 'sleep' }],
    [0.3, { b: [80, 116], f: [50, 20], lean: -8 }],
    [0.55, { b: [84, 116], f: [110, 10], lean: 10, tall: 1.06, face: 'hurt' }],
    [0.8, { b: [84, 118], f: [130, 10], lean: 20, tall: 1.12 }],
    [0.9, { b: [82, 116], f: [134, 10], lean: 22, tall: 1.08 }],
    [1, { b: [84, 118], f: [130, 10], lean: 20, tall: 1.12 }],
    [1.2, { b: [60, 110], f: [30, 10], lean: -14, face: 'proud' }],
    [1.5, {}],
  ]),
  beat: act(1.3, [
    [0, { b: [50, 70], face: 'smile' }],
    ...[0.15, 0.35, 0.55, 0.7, 0.8, 0.9, 1].map(
      (t, i): Frame => [
        t,
        i % 2 ? { b: [50, 70], f: [70, 60], tall: 0.95 } : { b: [50, 70], f: [140, 50], tall: 1.03, ...(i === 4 && { face: 'angry' }) },
      ],
    ),
    [1.15, { b: [50, 70], f: [160, 40], face: 'proud' }],
    [1.3, {}],
  ]),

  // ——— skills
  /** Has an idea. */
  skill01: act(1, [
    [0, { face: 'sleep' }],
    [0.3, { f: [60, 120], lean: 6 }],
    [0.5, { f: [60, 120], lean: 8 }],
    [0.6, { f: [172, 6], tall: 1.08, lift: 8, face: 'wow' }],
    [0.8, { f: [168, 8], face: 'proud' }],
    [1, {}],
  ]),
  /** Lies down in a bed that stands on the floor of the ring. */
  skill02: act(1, [
    [0, { face: 'sleep' }],
    [0.3, { f: [172, 20], b: [-172, -20], tall: 1.08, face: 'hurt' }],
    [0.55, { lift: 60, turn: 30, go: 40, f: [150, 10], b: [-150, -10], face: 'sleep' }],
    [0.85, { turn: 84, lift: 88, go: 92, f: [10, 4], b: [-10, -4] }],
    [1, { turn: 78, lift: 92, go: 92, f: [10, 4], b: [-10, -4] }],
  ]),
  skill02_sleep: act(2, [
    [0, { turn: 78, lift: 92, go: 92, f: [10, 4], b: [-10, -4], face: 'sleep' }],
    [1, { turn: 78, lift: 92, go: 92, f: [14, 4], b: [-14, -4], tall: 1.04 }],
    [2, { turn: 78, lift: 92, go: 92, f: [10, 4], b: [-10, -4] }],
  ]),
  /** Gathers all its strength. */
  skill03: act(1.2, [
    [0, { face: 'angry' }],
    [0.25, { tall: 0.88, f: [40, 90], b: [-40, -90] }],
    ...[0.35, 0.45, 0.55, 0.65, 0.75, 0.85, 0.95].map(
      (t, i): Frame => [t, { tall: 0.86, f: [40, 94], b: [-40, -94], go: i % 2 ? 2.5 : -2.5, ...(i === 3 && { face: 'full' }) }],
    ),
    [1.1, { tall: 1.1, f: [-60, 60], b: [-90, 20], lean: 14, face: 'angry' }],
    [1.2, { f: [-60, 60], b: [-90, 20], lean: 14 }],
  ]),
  /** Begs so sweetly that the opponent can't refuse. */
  spell: act(1.2, [
    [0, { f: [60, 130], b: [-60, -130], face: 'unsure' }],
    [0.3, { f: [60, 130], b: [-60, -130], lean: -9, tall: 0.94, face: 'happy' }],
    [0.6, { f: [60, 130], b: [-60, -130], lean: 9, tall: 0.94 }],
    [0.9, { f: [60, 130], b: [-60, -130], lean: -9, tall: 0.94, face: 'blink' }],
    [1.2, {}],
  ]),
  /** Cheers with both arms up. */
  cheer: act(1, [
    [0, { face: 'happy' }],
    [0.25, { f: [165, 6], b: [-165, -6], lift: 18, tall: 1.06 }],
    [0.5, { f: [150, 16], b: [-150, -16], tall: 0.94 }],
    [0.75, { f: [165, 6], b: [-165, -6], lift: 18, tall: 1.06 }],
    [1, { f: [150, 16], b: [-150, -16] }],
  ]),
};

export const robotMotions = (robot: RobotName): Record<string, SkeletonAnimation> => ({
  idle: breathe(REST.f),
  idle_wq: breathe(HOLD),
  run: walks[robot](REST.f),
  run_wq: walks[robot](HOLD),
  hit: hit(REST.f),
  hit_wq: hit(HOLD),
  avoid: avoid(REST.f),
  avoid_wq: avoid(HOLD),
  over: ends[robot],
  ...moves,
});
