/*
 * Turns poses of a whole person into the animations that the skeleton plays. A `Stance` describes
 * one moment. Helpers such as `round`, `steps`, `runs` and `still` spread stances over time as
 * frames, and `motion` reads the frames once for each bone, through `turns` and `track`, and adds
 * the pictures that a `Dress` asks for. All of this runs once, from top to bottom, when the module
 * loads, so a constant has to stand above the first motion that uses it. `motions` at the end
 * gathers the results by name, and several names may share one result.
 */
import type { Key } from '@/engine/curve';
import type { BoneTrack, SkeletonAnimation } from '@/engine/skeletonData';
import type { MoodName } from '../gen/face';
import { type Pair, type Pose, walk } from '../gen/person';
import type { HandTool } from './handTools';
import { PULL, plopAt, TUGS } from './pull';

/** A pose of a whole person. Here all people look to the right; the game mirrors them. */
export interface Stance extends Omit<Pose, 'hold'> {
  /** `x`: how far the figure has moved forward. `turn`: degrees by which it is turned round its feet, counter-clockwise. */
  x?: number;
  /**
   * Goes to the bone `body` together with `x` and `lift`, so it tips the whole figure and leaves
   * the angles between its limbs as they are.
   */
  turn?: number;
  /** Degrees by which the thing in the near hand (`toolF`) and in the far hand (`toolB`) leans: 0 is upright, below 0 forward. */
  toolF?: number;
  /**
   * Leaving a lean out is not the same as 0. Without it the thing keeps its place in the hand and
   * swings with the arm; with 0 it stays upright, whatever the arm does.
   */
  toolB?: number;
  /** Degrees by which the wind turns a cloak. */
  cloak?: number;
}
/**
 * The time is in seconds from the start of the motion. Frames have to be in rising order. A frame
 * takes nothing over from the one before: what its stance leaves out goes back to the relaxed
 * value, not to the last one.
 */
type Frame = readonly [time: number, stance: Stance];
/** One value for the whole motion, or a list of times, each with the value that is shown from then on. */
type Shown<T> = T | readonly (readonly [number, T])[];
/**
 * Says which pictures are shown during a motion, while the stances say how the bones move. The two
 * have separate times, so a face can change between two poses.
 */
interface Dress {
  /**
   * Without it the motion has no keys for the face, unless `back` sets some.
   */
  face?: Shown<MoodName>;
  /**
   * The picture in the near hand. Its lean comes from `toolF` of the stances, which has the same
   * name but holds degrees.
   */
  toolF?: Shown<HandTool>;
  /**
   * The picture in the far hand, shown behind the body, unlike `over`. Both can be used at once:
   * an umbrella has its stick here and its canopy in `over`.
   */
  toolB?: Shown<HandTool>;
  /** A thing in the far hand that is drawn in front of the body. */
  over?: HandTool;
  /** A thing on the back, with straps in front of the chest. */
  pack?: HandTool;
  /**
   * Shows the figure from behind: head and torso get their back pictures, and the face and hair
   * slots are emptied. It is applied after `face`, so a face given as well has no effect.
   */
  back?: boolean;
  /** Leaves out the legs, for people who sit in something that hides their legs. */
  noLegs?: boolean;
  /** Leaves out the shadow under the feet. */
  off?: boolean;
}

/**
 * The usual angles of limbs that a stance doesn't name. Thanks to them `{}` is a person who stands
 * with loosely hanging arms, and a stance can list just what differs. `REST` in `closeUp.ts` has
 * the same pairs for arms and legs.
 */
const relaxed: { armF: Pair; armB: Pair; none: Pair } = { armF: [-12, 14], armB: [14, 6], none: [0, 0] };
/**
 * For each bone, the way to read its turn from a stance. Bones turn counter-clockwise for positive
 * values. For a figure that looks to the right this swings a hanging arm or leg forward, so the
 * limbs are passed on as they are. The keys are the names under which `motion` stores the tracks.
 */
const turns: Record<string, (stance: Stance) => number> = {
  // Torso and head point upward, so a counter-clockwise turn would lean them back. The sign is
  // changed to let positive values mean forward in a stance: 10 becomes -10.
  torso: ({ torso = 0 }) => -torso,
  head: ({ head = 0 }) => -head,
  // The first number of a pair turns the upper arm against the torso, the second the forearm
  // against the upper arm. In [36, 84] the forearm therefore ends up 120 degrees from hanging,
  // before the lean of the torso.
  upperArmF: ({ armF = relaxed.armF }) => armF[0],
  foreArmF: ({ armF = relaxed.armF }) => armF[1],
  upperArmB: ({ armB = relaxed.armB }) => armB[0],
  foreArmB: ({ armB = relaxed.armB }) => armB[1],
  // Legs work like arms, but a knee bends the other way, so the second number is usually negative:
  // [80, -78] is a level thigh with a shin that hangs almost straight down.
  thighF: ({ legF = relaxed.none }) => legF[0],
  shinF: ({ legF = relaxed.none }) => legF[1],
  thighB: ({ legB = relaxed.none }) => legB[0],
  shinB: ({ legB = relaxed.none }) => legB[1],
  cloak: ({ cloak = 0 }) => cloak,
  // The hand inherits the turns of torso, upper arm and forearm. They are taken off here, so that
  // `toolF` is the lean of the tool as seen on the screen. The torso is added because its bone
  // turns by the negative value. `turn` of the whole body isn't taken off, so a tool tips over
  // with a person who falls.
  handF: ({ toolF, torso = 0, armF: [upper, lower] = relaxed.armF }) => (toolF === undefined ? 0 : toolF - upper - lower + torso),
  // An example from `stroke`: at the blow the arm is [58, 8], the torso 31 and `toolB` -118. The
  // hand gets -118 - 58 - 8 + 31 = -153, and -31 + 58 + 8 - 153 gives -118 again.
  handB: ({ toolB, torso = 0, armB: [upper, lower] = relaxed.armB }) => (toolB === undefined ? 0 : toolB - upper - lower + torso),
};

/** Returns the keys of a bone's movement, or undefined if the bone never leaves its usual place. */
function track(frames: readonly Frame[], read: (stance: Stance) => number): Key[] | undefined {
  // Rounds to tenths before the comparisons below, so that tiny remainders of sine and cosine
  // don't make a resting bone look like a moving one.
  const values = frames.map(([, stance]) => Math.round(read(stance) * 10) / 10);
  // A bone that stays at 0 gets no track at all. Negative zero, which `-torso` gives for an
  // upright torso, also equals 0 here.
  if (values.every((value) => value === 0)) return undefined;
  // A bone that is held still away from its usual place needs one key. In `sadIdle` the near upper
  // arm is 4 in both stances, so its track is just [[0, 4]].
  if (values.every((value) => value === values[0])) return [[0, values[0]!]];
  // Otherwise each frame gives a key, even where the value repeats, because a pause needs a key at
  // both its ends. Times are rounded to milliseconds.
  return frames.map(([time], i) => [Math.round(time * 1000) / 1000, values[i]!]);
}

/** Turns poses at certain times into movements of the bones. If a motion repeats, its last frame has to equal the first one. */
function motion(duration: number, frames: readonly Frame[], { face, toolF, toolB, over, pack, back, noLegs, off }: Dress = {}): SkeletonAnimation {
  // Holds just the bones that this motion turns or moves.
  const bones: Record<string, BoneTrack> = {};
  for (const [bone, turn] of Object.entries(turns)) {
    // One pass over all frames for each bone: the frames are ordered by time, the result by bone.
    const rotate = track(frames, turn);
    // Skips the bones for which `track` found nothing to do.
    if (rotate) bones[bone] = { rotate };
  }
  // Position and turn of the whole figure. `lift` goes into `y` without a change of sign, so
  // positive is up. Nothing here works out where the feet end: a stance with bent knees has to
  // bring its own negative `lift`, or the person would hover.
  const [x, y, rotate] = [track(frames, ({ x = 0 }) => x), track(frames, ({ lift = 0 }) => lift), track(frames, ({ turn = 0 }) => turn)];
  // Adds just the tracks that exist, so that no key with the value undefined gets into the data.
  // If there is none, the body has no entry.
  if (x || y || rotate) bones.body = { ...(x && { x }), ...(y && { y }), ...(rotate && { rotate }) };
  // Each slot gets a list of times and pictures. Later lines win over earlier ones: `back`
  // replaces the face set at the top. A pack uses both slots of the cloak, behind and in front, so
  // during such a motion it takes the cloak's place.
  const slots: NonNullable<SkeletonAnimation['slots']> = {
    ...(face && { face: shown(face) }),
    ...(toolF && { toolF: shown(toolF) }),
    ...(toolB && { toolB: shown(toolB) }),
    ...(over && { over: [[0, over]] }),
    ...(pack && { cloakBack: [[0, pack]], cloakFront: [[0, 'straps']] }),
    ...(back && { head: [[0, 'back']], torso: [[0, 'back']], face: [[0, '']], hair: [[0, '']], hairBack: [[0, '']] }),
    ...(noLegs && Object.fromEntries(['thighF', 'shinF', 'thighB', 'shinB'].map((leg): [string, [number, string][]] => [leg, [[0, '']]]))),
    ...(off && { shadow: [[0, '']] }),
  };
  // A motion that changes no picture has no `slots` at all, not an empty object.
  return {
    duration,
    bones,
    ...(Object.keys(slots).length > 0 && { slots }),
  };
}
/**
 * Brings both forms of `Shown` to one: `'can'` becomes a single key at time 0, and a list is
 * copied into pairs that may be changed, as the animation's type wants them.
 */
const shown = <T extends string>(what: Shown<T>): [number, string][] =>
  typeof what === 'string' ? [[0, what]] : what.map(([time, name]): [number, string] => [time, name]);
/**
 * Makes a motion that can repeat without a jump: the stances are spread evenly, and the first is
 * added again at the end. The division uses the length without that extra one. Two stances in 2.8
 * seconds give frames at 0, 1.4 and 2.8; four in 0.7 seconds lie 0.175 apart. At least one stance
 * is needed.
 */
const round = (duration: number, stances: readonly Stance[], dress?: Dress): SkeletonAnimation =>
  motion(
    duration,
    [...stances, stances[0]!].map((stance, i): Frame => [(duration * i) / stances.length, stance]),
    dress,
  );
/**
 * Swings the cloak between -3 and 5 degrees from frame to frame. It needs an even number of steps
 * in a cycle: in `steps` and `runs` the frames 0 and 8 both give -3, so the cloak doesn't jump
 * when the motion repeats.
 */
const flutter = (i: number): number => (i % 2 ? 5 : -3);
/**
 * Builds one walking cycle, two steps, from nine frames: eight equal parts and the end, which is
 * the start again. `duration` is the time of the whole cycle, so a smaller one makes quicker
 * steps, and `stride` goes to `walk` as the size of the step. `change` lays a fixed posture over
 * the walk, for example arms that carry a crate.
 */
const steps = (duration: number, stride: number, change: Stance = {}, dress?: Dress): SkeletonAnimation =>
  motion(
    duration,
    Array.from({ length: 9 }, (_, i): Frame => {
      // `i / 8` is the part of the cycle that is over, from 0 to 1. `walk` has to give the same
      // pose for 0 and 1, or the motion would jerk when it repeats.
      const pose = walk(i / 8, stride);
      // The order of the spreads matters. `change` comes after the pose, so an arm given there
      // stops swinging while the other limbs go on walking. `lift` comes last and is a sum,
      // because a `lift` in `change` would otherwise wipe out the bounce of the walk.
      return [(duration * i) / 8, { ...pose, cloak: flutter(i), ...change, lift: (pose.lift ?? 0) + (change.lift ?? 0) }];
    }),
    dress,
  );
/** Returns a running motion: knees up, elbows bent, both feet off the ground for a moment. */
const runs = (duration: number, stride: number, change: Stance = {}, dress?: Dress): SkeletonAnimation =>
  motion(
    duration,
    Array.from({ length: 9 }, (_, i): Frame => {
      // Eight steps of a quarter of pi make a full circle. `s` says how far the near leg is
      // forward: 0 at the start, 1 at frame 2, -1 at frame 6. The far leg uses the opposite value.
      const s = Math.sin((i / 4) * Math.PI);
      // Runs a quarter of the cycle ahead of `s`, so it is positive while the near leg swings
      // forward. That is when the knee has to bend.
      const c = Math.cos((i / 4) * Math.PI);
      // With stride 42, frame 0 gives the near leg [12, -92], passing under the body with its knee
      // pulled up, and the far leg [12, -14], nearly straight on the ground. `Math.max` keeps the
      // knee at -14 on the way back, since a negative `up` would bend it the wrong way.
      const leg = (forward: number, up: number): Pair => [12 + forward * stride, -14 - Math.max(0, up) * 78];
      // The elbow stays bent at 68 to 100 degrees. Below, each arm gets the opposite sign of the
      // leg on its side, so arms and legs cross as in a real run.
      const arm = (forward: number): Pair => [-6 + forward * 46, 84 + forward * 16];
      // `lift` stands after `change`, so a run keeps its own bounce, from -3 to 7. It peaks at
      // frames 2 and 6, when the legs are furthest apart: that is the moment with both feet in the
      // air. The other values can be replaced by `change`, as `run2` does with the torso.
      return [
        (duration * i) / 8,
        { legF: leg(s, c), legB: leg(-s, -c), armF: arm(-s), armB: arm(s), torso: 10, head: -6, cloak: flutter(i), ...change, lift: s * s * 10 - 3 },
      ];
    }),
    dress,
  );
/** Returns a motion in which a person holds a pose and breathes. */
const still = (stance: Stance, dress?: Dress, seconds = 2.8): SkeletonAnimation =>
  round(seconds, [stance, { ...stance, lift: (stance.lift ?? 0) + 1.6, head: (stance.head ?? 0) + 1 }], dress);

/**
 * Times are in seconds, not parts of a motion. In a `still` of 2.8 seconds the eyes shut for the
 * last tenth and open when the motion starts again. The longer `idle` reaches the third entry and
 * opens them at 2.82. A motion shorter than 2.7 seconds doesn't blink.
 */
const blinking = [
  [0, 'smile'],
  [2.7, 'blink'],
  [2.82, 'smile'],
] as const;
// The near shoulder lies at the back of the figure. So it is the far arm that reaches forward; the near arm helps in front of the chest or moves
// behind the back.
const sitting: Stance = { legF: [80, -78], legB: [72, -74], lift: -36 };
/** Sitting on the floor with crossed legs. */
const crossed: Stance = { legF: [84, -146], legB: [70, -150], lift: -58 };
/**
 * Names arms, tool and head but no legs, so it can be spread over `sitting` for `sit_bid` and used
 * alone for `bid`.
 */
const bidding: Stance = { armF: [24, 60], armB: [112, 26], toolB: -14, head: 3 };
/**
 * The figure turns round its feet, so after 90 degrees it lies on its back with the head to the
 * left. A person is 262 high; moving it 131, half of that, to the right puts the middle of the
 * body over the origin. `lift` raises it because the back would otherwise lie below the ground.
 */
const lying: Stance = { turn: 90, x: 131, lift: 38, armF: [4, 8], armB: [-26, -8] };
/**
 * Both forearms end at nearly the same angle, 50 + 46 = 96 and 44 + 50 = 94 degrees from hanging,
 * so the hands hold a load level. The torso leans back a little. As `change` for `steps` it stops
 * both arms from swinging.
 */
const carrying: Stance = { armF: [50, 46], armB: [44, 50], torso: -5 };
/**
 * Arms stretched forward and down to a handle, with the torso leaning into it. The legs are left
 * out, so the same stance serves for standing and for `steps`.
 */
const pushing: Stance = { armF: [60, 24], armB: [58, 24], torso: 10, head: -6 };
/**
 * The far shin lies almost level behind the knee: -8 - 78 = -86 degrees. `lift` lowers the hips by
 * 30 to bring the knee to the ground, so legs and `lift` have to be changed together.
 */
const kneeling: Stance = { legF: [62, -120], legB: [-8, -78], lift: -30 };
/**
 * Lies like `lying`, turned and moved in the same way, but slightly lower and with the arms
 * further from the body, for people who have fallen and not gone to bed.
 */
const flat: Stance = { turn: 90, x: 131, lift: 34, armF: [30, 10], armB: [-20, 4] };
/**
 * The elbows stick out to both sides and the forearms come back to the body: the sums are 20 and
 * -16 degrees.
 */
const hips: Stance = { armF: [-44, 64], armB: [44, -60] };
/**
 * The arms have opposite signs, so the near one goes up behind the body and the far one in front,
 * 154 degrees each. Together they make a V above the head.
 */
const armsUp: Stance = { armF: [-138, -16], armB: [138, 16] };
/**
 * The head is turned back by 24, so the person doesn't look straight down between the feet. Both
 * knees are bent, and `lift` lowers the hips to match. `pickUp` and the digging motion raise the
 * lean of the torso for single frames.
 */
const bent: Stance = { torso: 54, head: -24, legF: [16, -24], legB: [4, -28], lift: -7 };

/** Returns a blow with a tool: the person lifts it high, waits for a moment, strikes, and pulls it out of the ground. */
const stroke = (held: HandTool, seconds = 0.9): SkeletonAnimation =>
  motion(
    seconds,
    [
      [0, { armF: [52, 60], armB: [70, 40], toolB: 8 }],
      [seconds * 0.26, { armF: [84, 74], armB: [118, 36], torso: -13, head: 3, toolB: 10, lift: 4, x: -3 }],
      [seconds * 0.38, { armF: [86, 76], armB: [122, 38], torso: -15, head: 4, toolB: 14, lift: 5, x: -4 }],
      [seconds * 0.52, { armF: [54, 26], armB: [58, 8], torso: 31, head: -15, toolB: -118, legF: [26, -34], legB: [-14, -16], lift: -9, x: 5 }],
      [seconds * 0.58, { armF: [55, 28], armB: [60, 10], torso: 27, head: -11, toolB: -112, legF: [22, -28], legB: [-14, -12], lift: -6, x: 4 }],
      [seconds * 0.74, { armF: [54, 28], armB: [60, 10], torso: 28, head: -12, toolB: -114, legF: [22, -28], legB: [-14, -12], lift: -6, x: 4 }],
      [seconds, { armF: [52, 60], armB: [70, 40], toolB: 8 }],
    ],
    { toolB: held },
  );
/**
 * The tool leans back by 14, toward the shoulder. `tool` uses this stance for standing and walking
 * unless it is given another. The stroke of the axe starts and ends with it, so there is no jump
 * between standing and working.
 */
const shouldered: Stance = { armB: [36, 84], toolB: 14 };
/** Returns the three motions that each tool has: standing, walking and working with it. */
const tool = (name: string, held: HandTool, work: SkeletonAnimation, stance = shouldered): Record<string, SkeletonAnimation> => ({
  [`${name}_idle`]: still(stance, { toolB: held, face: blinking }),
  [`${name}_walk`]: steps(0.56, 26, stance, { toolB: held }),
  [`${name}_atk`]: work,
});
/**
 * For things that hang from the hand, such as a bag or a can. `toolB: 0` keeps them upright while
 * the arm is bent by 84 degrees.
 */
const hanging: Stance = { armB: [34, 50], toolB: 0 };
/**
 * The near hand goes to the bag, at 0.3 seconds, and throws with an almost straight arm, at 0.55.
 * `hanging` is repeated in each frame, because a frame without `armB` would let the far arm drop
 * to its relaxed place. First and last frame are equal, so the motion can repeat.
 */
const scatter = motion(
  1,
  [
    [0, { ...hanging, torso: 8, armF: [10, 40] }],
    [0.3, { ...hanging, torso: 14, armF: [50, 90] }],
    [0.55, { ...hanging, torso: 18, armF: [104, 4] }],
    [1, { ...hanging, torso: 8, armF: [10, 40] }],
  ],
  { toolB: 'bag' },
);
/**
 * The base of `watering`, which tilts the can to -30 between a fifth and four fifths of the time.
 * `pouredBy` in `handTools.ts` turns the water by the same 30 degrees the other way, so that it
 * falls straight down. Whoever changes one of these angles has to change the other. Water is shown
 * from 0.15 to 0.85 of the time, so it starts and ends while the can is still tilting.
 */
const pouring: Stance = { armB: [66, 12], torso: 8 };
/** Returns frames that show two pictures in turn, each for `each` seconds. */
const flicker = <T>(one: T, other: T, seconds: number, each = 0.1): (readonly [number, T])[] =>
  Array.from({ length: Math.round(seconds / each) }, (_, i) => [i * each, i % 2 ? other : one] as const);
/** Returns the motion of watering plants, from one side to the other. */
const watering = (seconds: number): SkeletonAnimation =>
  motion(
    seconds,
    [
      [0, { ...pouring, toolB: -6 }],
      [seconds * 0.2, { ...pouring, torso: 12, head: -5, toolB: -30 }],
      [seconds * 0.5, { ...pouring, torso: 17, head: -8, armB: [84, 4], toolB: -30, x: 4, legF: [6, -8] }],
      [seconds * 0.8, { ...pouring, torso: 12, head: -5, toolB: -30 }],
      [seconds, { ...pouring, toolB: -6 }],
    ],
    {
      toolB: [
        [0, 'can'],
        ...flicker<HandTool>('canPours', 'canDrips', seconds * 0.7).map(([time, name]) => [time + seconds * 0.15, name] as const),
        [seconds * 0.85, 'can'],
      ],
    },
  );

/** Returns the motion of pulling a plant out of the ground: the person grips its leaves and leans back, `tugs` times, until it comes out. */
const pull = (tugs: number): SkeletonAnimation => {
  // Bent over the plant with both hands at its leaves. Each tug starts from this pose and comes
  // back to it.
  const hold: Stance = { torso: 38, head: -18, legF: [22, -30], legB: [-8, -34], lift: -10, armF: [44, 8], armB: [58, 0] };
  // The torso goes from 38 degrees forward to 16 back, and the whole figure moves 12 backward. The
  // hands are raised at the same time, from 52 and 58 degrees to 88 and 94, because the arms turn
  // along with the torso.
  const lean: Stance = { torso: -16, head: 10, legF: [40, -8], legB: [34, -44], lift: -9, x: -12, armF: [84, 4], armB: [92, 2] };
  // The moment at which the plant comes out, in seconds. The poses and the change of face below
  // both use it, so they stay together when the number of tugs changes.
  const plop = plopAt(tugs);
  // Gives three frames for each tug: leaning back at 40 percent of its time, a little further at
  // 70, and the grip again at the end. The last frame of one tug is thus the start of the next.
  // `flat` joins the groups into one list below.
  const each = Array.from({ length: tugs }, (_, i): Frame[] => {
    // Tugs follow each other without a gap, after the time needed to bend down and grip: the first
    // starts at `PULL.grip`, the second at `PULL.grip + PULL.tug`.
    const from = PULL.grip + i * PULL.tug;
    return [
      [from + PULL.tug * 0.4, lean],
      [from + PULL.tug * 0.7, { ...lean, torso: -20, x: -14 }],
      [from + PULL.tug, hold],
    ];
  });
  // Plays once: it starts relaxed and ends with the arms raised. The grip is held until 0.02
  // seconds before the plant comes out, so the fall backward takes just 0.12 seconds and looks
  // sudden. Times have to rise, so `plopAt` must not give a moment less than 0.02 seconds after
  // the end of the last tug.
  return motion(
    plop + PULL.pride,
    [
      [0, {}],
      [PULL.grip, hold],
      ...each.flat(),
      [plop - 0.02, hold],
      [plop + 0.1, { torso: -26, head: -6, legF: [46, -6], legB: [20, -50], lift: 5, x: -16, armF: [118, 12], armB: [126, 10] }],
      [plop + PULL.pride, { torso: -6, head: -4, armF: [126, 20], armB: [134, 16], x: -6 }],
    ],
    {
      face: [
        [0, 'smile'],
        [PULL.grip, 'angry'],
        [plop, 'happy'],
      ],
    },
  );
};

/**
 * Returns two motions, `<name>` and `<name>Walk`. Both use the same far arm and the same lean, so
 * the umbrella stays where it is when the person starts to walk, while the near arm swings freely.
 * The hand turns by 16 - 14 - 112 = -110 to hold the stick nearly upright.
 */
const underUmbrella = (name: string, canopy: HandTool): Record<string, SkeletonAnimation> => ({
  [name]: still({ armB: [14, 112], toolB: 16 }, { toolB: 'umbrella', over: canopy, face: blinking }),
  [`${name}Walk`]: steps(0.6, 22, { armB: [14, 112], toolB: 16 }, { toolB: 'umbrella', over: canopy }),
});

/** Returns the motions of a person who carries bricks with a tool: standing and walking, each with an empty and a loaded tool. */
const withBrickTool = (tool: string, empty: Stance, loaded: Stance, dress: Dress): Record<string, SkeletonAnimation> => ({
  [`banyun_${tool}_idle`]: still(empty, dress),
  [`banyun_${tool}_idle02`]: still(loaded, dress),
  [`banyun_${tool}_run`]: steps(0.5, 34, empty, dress),
  [`banyun_${tool}_walk02`]: steps(0.6, 24, loaded, dress),
});

// Standing: breathes, looks about after a while, and shifts from one foot to the other.
const idle = motion(
  6.4,
  [
    [0, {}],
    [1.6, { lift: 2, armF: [-10, 16], armB: [12, 8] }],
    [3.2, {}],
    [4.1, { head: -4, torso: -1, lift: 2, armF: [-8, 18], armB: [11, 10] }],
    [4.9, { head: 3, torso: 1.5, x: 1, armF: [-15, 12], armB: [17, 5] }],
    [5.6, { head: 2, torso: 1, x: 1, lift: 1 }],
    [6.4, {}],
  ],
  { face: [...blinking, [5, 'blink'], [5.12, 'smile']] },
);
/**
 * Built once and used under several names: `walk`, `ty_walk` and `banyun_walk` are the same
 * object, so a change made to one of them later would show in all.
 */
const walking = steps(0.56, 26);
/**
 * Shared in the same way, for instance by `run` and `ty_run`. A cycle takes 0.44 seconds with a
 * stride of 42, against 0.56 and 26 for walking.
 */
const running = runs(0.44, 42);
/**
 * The arms hang down in front of the bent torso: at 22 degrees of lean they are turned 34 and 36
 * forward. The person rises by 4 degrees and sinks again, one heavy breath in two seconds.
 */
const tiredIdle = round(
  2,
  [
    { torso: 22, head: 8, armF: [34, 4], armB: [36, 2] },
    { torso: 18, head: 4, armF: [32, 6], armB: [34, 4], lift: 2 },
  ],
  { face: 'tired' },
);
/**
 * Slower and with smaller steps than `walking`: 0.9 seconds and stride 16. Both arms are given, so
 * they hang still and don't swing. The posture lies within the range of `tiredIdle`, so stopping
 * causes no large jump.
 */
const tiredWalk = steps(0.9, 16, { torso: 18, head: 8, armF: [24, 4], armB: [26, 2] }, { face: 'tired' });
/**
 * Just head and torso move. `armB` is left out and stays relaxed.
 */
const sadIdle = round(
  2.6,
  [
    { head: 12, torso: 5, armF: [4, 6] },
    { head: 15, torso: 6, armF: [4, 6] },
  ],
  { face: 'sad' },
);
/**
 * Plays once. The person sways back with arms thrown apart, then tips over between 0.25 and 0.6
 * seconds, when `turn` goes from 0 to 90. The figure comes down from a height of 50 to 34 and ends
 * at 35, which `fainted` takes up: its stances lie at 34 and 35.
 */
const faint = motion(
  0.9,
  [
    [0, { head: -8 }],
    [0.25, { torso: -8, head: -14, armF: [-40, 0], armB: [50, 10] }],
    [0.6, { ...flat, lift: 50 }],
    [0.72, flat],
    [0.9, { ...flat, lift: 35 }],
  ],
  { face: 'dizzy' },
);
/**
 * The state after `faint`, for as long as it lasts. The body rises by 1 and sinks again as it
 * breathes. The shadow is left out because it belongs under standing feet.
 */
const fainted = round(2, [flat, { ...flat, lift: 35 }], { face: 'dizzy', off: true });
/**
 * The near arm falls while the far one rises, and back, so the hands meet and part once in 0.44
 * seconds.
 */
const applause = round(
  0.44,
  [
    { armF: [66, 54], armB: [-4, 104] },
    { armF: [52, 50], armB: [26, 84] },
  ],
  { face: 'happy' },
);
/**
 * Starts and ends relaxed, so it fits between two moments of standing. At 0.5 seconds the torso
 * goes 3 degrees deeper than at 0.35, which makes a short pause at the ground instead of a turn in
 * mid-air. It is shared by `take`, `ty_laji` and `baoan_laji`.
 */
const pickUp = motion(0.9, [
  [0, {}],
  [0.35, { ...bent, armF: [40, 10], armB: [62, 4] }],
  [0.5, { ...bent, torso: 57, armF: [40, 10], armB: [66, 2] }],
  [0.9, {}],
]);
/**
 * `toolF` is the same in both stances although the arm moves. The hand makes up for the
 * difference, with -124 degrees in the first and -127 in the second, so the phone keeps its lean.
 */
const phone = round(
  2.6,
  [
    { armF: [-14, 126], head: 6, toolF: -12 },
    { armF: [-13, 128], head: 8, toolF: -12 },
  ],
  { toolF: 'phone' },
);
/**
 * The far hand holds the bowl before the face, and the near hand goes back and forth in front of
 * it. The bowl is in `over`, because a thing in `toolB` would be hidden behind the body. `toolB:
 * 0` keeps it level.
 */
const eat = round(
  0.9,
  [
    { armB: [0, 116], armF: [50, 84], toolB: 0 },
    { armB: [0, 118], armF: [72, 100], head: 4, toolB: 0 },
  ],
  { over: 'bowl', face: 'happy' },
);
/**
 * Four quarters of a turn of the pedals. The last two repeat the first two with the legs
 * exchanged, so the feet are always half a turn apart. Whoever changes one leg has to change its
 * partner two entries further on.
 */
const pedal: [Stance, Stance, Stance, Stance] = [
  { legF: [86, -74], legB: [42, -62] },
  { legF: [70, -48], legB: [66, -90] },
  { legF: [42, -62], legB: [86, -74] },
  { legF: [66, -90], legB: [70, -48] },
];
/**
 * The position on the saddle, without legs: `ride` adds those of `pedal`, and `rideIdle` adds a
 * pair of its own. `lift` and `x` put the rider in the right place over the bicycle, so both have
 * to use the same values.
 */
const rider: Stance = { armF: [64, 16], armB: [56, 14], torso: 14, head: -10, lift: 12, x: -14 };
/**
 * One turn of the pedals in 0.7 seconds. `flutter` works here too, because the number of stances
 * is even and the first one follows the last.
 */
const ride = round(
  0.7,
  pedal.map((legs, i) => ({ ...rider, ...legs, cloak: flutter(i) })),
  { off: true },
);
/**
 * The far leg, at [4, 0], is stretched down to the ground, while the near foot stays on its pedal.
 */
const rideIdle = still({ ...rider, legF: [52, -50], legB: [4, 0] }, { off: true, face: blinking });
/**
 * Both arms rest on the desk. The hands stay put relative to the body because each frame of
 * `nodding` repeats these pairs.
 */
const atDesk = { armF: [30, 30], armB: [20, 60] } as const satisfies Stance;
/**
 * Each row is a time, the lean of the torso and the lean of the head. The head sinks slowly and
 * jerks up within 0.2 to 0.5 seconds: to 14 and back to 4, then to 26 and back to 13, and so on.
 * In the last row it sinks further, to 44. The last frame differs from the first, so this plays
 * once.
 */
const nodding: readonly Frame[] = (
  [
    [0, 2, 0],
    [1.6, 5, 14],
    [2, 3, 4],
    [3.6, 10, 26],
    [4, 7, 13],
    [5.6, 15, 34],
    [6.1, 12, 22],
    [7.8, 20, 40],
    [8.2, 18, 32],
    [9.7, 24, 42],
    [10, 28, 44],
  ] as const
).map(([time, torso, head]) => [time, { ...atDesk, torso, head }]);

/**
 * Takes the legs of `sitting` but not its `lift`: the values after the spread win, so the person
 * sits 2 above the usual height instead of 36 below it, on the seat of a vehicle.
 */
const seated: Stance = { ...sitting, lift: 2, x: -10, armF: [60, 20], armB: [54, 20], torso: 4 };
/**
 * Stands on a board 17 above the ground with the legs apart and both arms out for balance.
 * `skateIdle` replaces the legs and arms but keeps the height, so the feet stay on the board.
 */
const onBoard: Stance = { lift: 17, legF: [-22, 12], legB: [26, -22], armF: [-44, 6], armB: [54, 10], torso: 4 };
/**
 * The last pose of `hug` and the base of the motions that hold the embrace, so one leads into the
 * other without a jump.
 */
const hugging: Stance = { armF: [80, 30], armB: [78, 40], torso: 8, head: 6 };
/**
 * Opens the arms wide first, at 0.35 seconds, and then closes them. It plays once and stops in the
 * embrace. Three names share it.
 */
const hug = motion(
  0.8,
  [
    [0, {}],
    [0.35, { armF: [-60, 0], armB: [86, 4], torso: 2 }],
    [0.8, hugging],
  ],
  { face: 'shy' },
);
/**
 * `strength` sets how far the torso swings: from 16 forward to 8 back for a value of 8, from 26 to
 * 18 for a value of 18. The rhythm stays the same. The blade of the paddle is drawn above the
 * hand, so leans round -180 point it down into the water, and the path from -150 to -206 is the
 * stroke.
 */
const paddling = (strength: number): SkeletonAnimation =>
  round(
    0.9,
    [
      { ...sitting, armF: [80, 50], armB: [84, 10], torso: 8 + strength, toolB: -150 },
      { ...sitting, armF: [70, 30], armB: [60, 10], torso: 4, toolB: -178 },
      { ...sitting, armF: [40, 60], armB: [40, 40], torso: -strength, toolB: -206 },
      { ...sitting, armF: [70, 70], armB: [70, 50], torso: 2, toolB: -170 },
    ],
    { toolB: 'paddle', off: true },
  );
/**
 * The rest position between throws: `diaoyu_pao` and the three ways to pull the hook in end here,
 * and some start here too. These motions set the lean of the far hand but name no picture for it.
 */
const fishing: Stance = { armF: [52, 50], armB: [50, 34], toolB: -36 };
/**
 * Feet apart, one behind and one in front, with the hips lowered by 5. It names no arms, so it can
 * be spread into a frame before those are added.
 */
const braced: Stance = { legF: [-22, -8], legB: [24, -18], lift: -5 };
/** Holding the rope or the rod with both arms, against a heavy weight at its end. */
const heaving: Stance = { ...braced, armF: [66, 62], armB: [82, 46], torso: -17, head: 7, toolB: -14 };
/**
 * Raises one arm for each thing that is carried. An arm without a thing isn't named, so it keeps
 * swinging when the waiter runs. `toolB: 0` and `toolF: 0` keep the things level; without them
 * they would tip with the forearm.
 */
const serve = (first: boolean, second: boolean): Stance => ({
  ...(first && { armB: [30, 86], toolB: 0 }),
  ...(second && { armF: [-62, -50], toolF: 0 }),
});
/**
 * Both arms reach back to the cart, and the torso leans 16 forward against its weight. Standing
 * and walking share it, so the hands stay at the handle.
 */
const cartPull: Stance = { armF: [-36, -4], armB: [-22, 0], torso: 16, head: -8 };
/**
 * The upper arms go back and the forearms come forward again, so both hands end close to the body:
 * the sums are 24 and 14 degrees.
 */
const guard: Stance = { armF: [-34, 58], armB: [-16, 30], torso: -3 };
/**
 * Names the arms alone. `baoan_sorry` adds a different lean of torso and head in each frame, so
 * the hands stay in front of the chest while the person bows.
 */
const sorry: Stance = { armF: [60, 80], armB: [0, 108] };
/**
 * The far arm is stretched level, at 90 degrees, and holds the slingshot upright. The shot in
 * `dangong_atk` starts with the rubber already pulled back and ends in this pose, so standing can
 * follow it directly.
 */
const aiming: Stance = { armB: [90, 0], armF: [84, 60], toolB: 0 };
/**
 * The blade of the spade is drawn above the hand, so a lean of -150 points it down and forward.
 */
const spade: Stance = { armB: [26, 54], toolB: -150 };
/**
 * Proposing starts from this pose, so a person can stand, walk and then kneel without a jump of
 * the flowers.
 */
const flowers: Stance = { armB: [32, 78], toolB: -14 };
/**
 * Both hands hold leaflets. The far arm reaches out to passers-by from here, and the near one
 * stays in front of the chest.
 */
const offering: Stance = { armB: [46, 50], armF: [30, 56], toolB: 0, toolF: 10 };
/**
 * The pairs after the spread win, so the near arm is raised and bent while everything else lies as
 * in sleep.
 */
const sleepless: Stance = { ...lying, armF: [50, 100] };
/**
 * Holds the gong upright and leaves the near arm out. Each motion that uses it has to say where
 * that arm is, or it would hang down instead of beating.
 */
const gong: Stance = { armB: [56, 54], toolB: 0 };
/**
 * A stance, not the function for colours with the same name in `gen/svg`. Both arms are spread up,
 * and the tools lean 30 degrees outward, away from the head.
 */
const light: Stance = { armF: [-104, -14], armB: [104, 14], toolF: 30, toolB: -30 };
/**
 * The two hands get the same pictures in opposite order, so they don't flash in step. At a tenth
 * of a second each, 1.6 seconds hold 16 pictures. The number is even, so the change goes on
 * without a break when the motion repeats.
 */
const sparkling = (one: HandTool, other: HandTool): SkeletonAnimation =>
  round(
    1.6,
    [
      light,
      { ...light, armF: [-124, -10], armB: [86, 20], torso: -4, lift: 3 },
      { ...light, armF: [-112, -12], armB: [112, 12] },
      { ...light, armF: [-86, -20], armB: [124, 10], torso: 4, lift: 3 },
    ],
    { toolF: flicker(one, other, 1.6), toolB: flicker(other, one, 1.6), face: 'happy' },
  );

/** The hairdresser's motion: cutting hair around the head of a seated customer. */
const snip: Stance = { armB: [120, 22], toolB: -58, armF: [40, 80], head: -4 };
/**
 * Arms and scissors have separate rhythms: a new pose every 0.4 seconds and a new picture every
 * 0.15. Eight pictures fit into 1.2 seconds, so the scissors shut last and open again as the
 * motion repeats. The lean of the scissors changes with each pose, which leads them round the
 * head.
 */
const cutting = round(1.2, [snip, { ...snip, armB: [134, 12], toolB: -42, torso: 3, head: 2 }, { ...snip, armB: [108, 30], toolB: -74, torso: -3 }], {
  toolB: flicker('scissorsOpen', 'scissors', 1.2, 0.15),
  face: 'happy',
});

/** The hairdresser's motion: mixing a dye in a shaker. */
const shakes: Stance = { armB: [92, 30], armF: [84, 50], toolB: -20, torso: -4 };
/**
 * Just two poses in 0.36 seconds, so the shaker goes up and down more than twice a second. Both
 * arms rise together, since the shaker is held with two hands, and its lean goes from -20 to 16.
 */
const mixing = round(0.36, [shakes, { ...shakes, armB: [116, 16], armF: [106, 34], toolB: 16, torso: 4, lift: 5 }], {
  toolB: 'shaker',
  face: 'happy',
});

/** All motions of people, by the names under which features ask for them. */
export const motions: Record<string, SkeletonAnimation> = {
  // ——— motions of all people
  idle,
  walk: walking,
  run: running,
  jianfa: cutting,
  tiaose: mixing,
  back: round(3.2, [{}, { lift: 2 }], { back: true }),
  backWalk: steps(0.56, 20, {}, { back: true }),
  talk: round(1.4, [{ armB: [40, 60], head: -2 }, { armB: [24, 84], head: 2 }, { armB: [16, 20] }], {
    face: [
      [0, 'talk'],
      [0.22, 'smile'],
      [0.4, 'talk'],
      [0.7, 'smile'],
      [0.85, 'talk'],
      [1.15, 'smile'],
    ],
  }),
  wave: round(0.7, [{ armF: [-108, -50] }, { armF: [-116, -8] }], { face: 'happy' }),
  happy: round(0.6, [armsUp, { ...armsUp, lift: 14 }], { face: 'happy' }),
  sad: sadIdle,
  sadWalk: steps(0.8, 18, { head: 12, torso: 8, armF: [6, 6], armB: [10, 4] }, { face: 'sad' }),
  cry: round(
    0.5,
    [
      { armF: [60, 100], armB: [-6, 140], head: 12 },
      { armF: [60, 102], armB: [-6, 142], head: 14, lift: 2 },
    ],
    { face: 'cry' },
  ),
  angry: round(
    0.5,
    [
      { ...hips, torso: 4 },
      { ...hips, torso: 6, lift: 4 },
    ],
    { face: 'angry' },
  ),
  agree: motion(
    2.16,
    [
      [0, {}],
      [0.3, { head: 14 }],
      [0.6, { head: -2 }],
      [0.9, { head: 14 }],
      [1.3, { armB: [64, 40] }],
      [1.8, { armB: [64, 40], head: 8 }],
      [2.16, {}],
    ],
    { face: 'happy' },
  ),
  refuse: motion(
    1.4,
    [
      [0, {}],
      [0.2, { armB: [56, 80], head: -8 }],
      [0.5, { armB: [56, 40], head: 6 }],
      [0.8, { armB: [56, 80], head: -8 }],
      [1.1, { armB: [56, 40], head: 4 }],
      [1.4, {}],
    ],
    { face: 'angry' },
  ),
  think: still({ armB: [6, 140], armF: [44, 60], head: -5 }),
  point: still({ armB: [92, 0] }, { face: 'talk' }),
  bow: motion(1.2, [
    [0, {}],
    [0.4, { torso: 40, head: 8, armF: [20, 10], armB: [24, 10] }],
    [0.8, { torso: 40, head: 8, armF: [20, 10], armB: [24, 10] }],
    [1.2, {}],
  ]),
  dance: round(
    0.96,
    [
      { armF: [-120, -20], armB: [30, 60], torso: -6, x: -6 },
      { lift: 10, armF: [-50, -20], armB: [60, 40] },
      { armF: [-30, -40], armB: [130, 20], torso: 6, x: 6 },
      { lift: 10, armF: [-50, -20], armB: [60, 40] },
    ],
    { face: 'happy' },
  ),
  guzhang: applause,
  sit: still(sitting, { face: blinking }),
  sit_idle: still({ ...sitting, armF: [16, 30], armB: [20, 28] }, { face: blinking }),
  // Sitting at a table and laughing
  sit_happy: round(
    0.6,
    [
      { ...sitting, armF: [50, 70], armB: [46, 64], head: -3 },
      { ...sitting, lift: sitting.lift! + 5, armF: [56, 78], armB: [52, 72], head: 3 },
    ],
    { face: 'happy' },
  ),
  sit_shy: still({ ...sitting, armF: [20, 100], armB: [26, 96], head: 8 }, { face: 'shy' }),
  sit_sad: still({ ...sitting, torso: 5, head: 13, armF: [14, 24], armB: [18, 22] }, { face: 'sad' }),
  sit_wow: still({ ...sitting, torso: -5, head: -4, armF: [60, 90], armB: [56, 84] }, { face: 'wow' }),
  // Raises the bidding paddle by mistake
  sit_bid: round(
    1.2,
    [
      { ...sitting, ...bidding },
      { ...sitting, ...bidding, lift: sitting.lift! + 3, toolB: -20 },
    ],
    { toolB: 'bidPaddle', face: 'wow' },
  ),
  sit_clap: round(
    0.4,
    [
      { ...sitting, armF: [40, 60], armB: [34, 66] },
      { ...sitting, armF: [52, 84], armB: [46, 88] },
    ],
    { face: 'happy' },
  ),
  bid: round(1.2, [bidding, { ...bidding, lift: 3, toolB: -20 }], { toolB: 'bidPaddle', face: 'wow' }),
  gavel_idle: still({ armF: [20, 40], armB: [40, 74], toolB: 12 }, { toolB: 'gavel', face: blinking }),
  gavel_up: still({ armF: [24, 30], armB: [100, 40], toolB: -8, head: 2 }, { toolB: 'gavel', face: 'talk' }),
  gavel_hit: motion(
    0.5,
    [
      [0, { armF: [24, 30], armB: [104, 44], toolB: 6, torso: -4, lift: 3 }],
      [0.16, { armF: [30, 40], armB: [62, 10], toolB: -74, torso: 12, lift: -3 }],
      [0.5, { armF: [30, 40], armB: [60, 14], toolB: -70, torso: 10, lift: -2 }],
    ],
    { toolB: 'gavel', face: 'happy' },
  ),
  type: round(0.5, [
    { ...sitting, armF: [50, 36], armB: [40, 46] },
    { ...sitting, armF: [56, 26], armB: [34, 56] },
  ]),
  // Falls asleep behind a desk: the head nods lower each time and comes up less. After ten seconds it lies on the desk.
  doze: motion(10, nodding, {
    face: [
      [0, 'smile'],
      [1.8, 'sleep'],
    ],
  }),
  sleep: round(3.6, [lying, { ...lying, lift: 40 }], { face: 'sleep', off: true }),
  eat,
  // Grabs goods with both hands, one after the other
  qiang: round(
    0.56,
    [
      { torso: 12, head: -8, armF: [112, 12], armB: [46, 78], legF: [14, -18], legB: [-12, -8] },
      { torso: 2, head: -2, armF: [52, 84], armB: [60, 66], lift: 3 },
      { torso: 12, head: -8, armF: [44, 80], armB: [116, 10], legF: [14, -18], legB: [-12, -8] },
      { torso: 2, head: -2, armF: [58, 70], armB: [50, 84], lift: 3 },
    ],
    { face: 'wow' },
  ),
  he: round(
    1.6,
    [
      { armB: [0, 128], head: -8, toolB: 20 },
      { armB: [0, 134], head: -12, toolB: 40 },
    ],
    { over: 'cup' },
  ),
  phone,
  ...underUmbrella('umbrella', 'canopy'),
  ...underUmbrella('umbrellaTinger', 'canopyTinger'),
  ...underUmbrella('umbrellaRain', 'canopyRain'),
  faint,
  die: faint,
  die_idle: fainted,
  hurt: round(
    0.4,
    [
      { torso: -10, head: -8, armF: [-60, -20], armB: [70, 30] },
      { torso: -6, head: -6, armF: [-66, -20], armB: [76, 30], lift: 4 },
    ],
    { face: 'hurt' },
  ),

  // ——— other ways to stand and walk
  idle01: idle,
  idle02: still(hips, { face: blinking }),
  idle2: still({ armF: [52, 50], armB: [10, 84] }, { face: blinking }),
  idle3: phone,
  walk2: steps(0.7, 20, { torso: 4 }),
  walk3: steps(1.1, 26, { torso: 14, armF: [40, 90], armB: [50, 80], head: -4 }),
  run2: runs(0.36, 48, { torso: 16 }, { face: 'wow' }),
  clean: round(
    0.8,
    [
      { torso: 8, armF: [60, 40], armB: [40, 20], toolB: 150 },
      { torso: 14, armF: [66, 30], armB: [66, 20], toolB: 200 },
    ],
    { toolB: 'broom' },
  ),
  bz: round(
    0.9,
    [
      { torso: 20, armF: [64, 20], armB: [66, 20], toolB: 0 },
      { torso: 22, armF: [70, 14], armB: [74, 14], toolB: 0 },
    ],
    { toolB: 'stethoscope', face: 'talk' },
  ),
  zhifu: motion(
    1.2,
    [
      [0, { armF: [40, 60] }],
      [0.25, { ...armsUp, lift: 10 }],
      [0.6, { ...kneeling, ...armsUp, lift: -30, head: 12 }],
      [1.2, { ...kneeling, ...armsUp, lift: -30, head: 14 }],
    ],
    { face: 'cry' },
  ),
  in: motion(1, [
    [0, { x: -60, torso: 30 }],
    [0.6, { torso: 24, head: -8, x: -10 }],
    [1, { torso: 22, head: 8, x: 0 }],
  ]),
  toudongxi1: round(1.6, [
    { torso: 30, armB: [70, 10] },
    { torso: 36, armB: [84, 0] },
    { torso: 16, armB: [20, 110] },
  ]),
  toudongxi2: round(1.6, [
    { torso: 30, armB: [70, 10] },
    { torso: 36, armB: [84, 0] },
    { torso: 16, armB: [20, 110] },
  ]),

  // ——— the player
  ty_idle: idle,
  ty_walk: walking,
  ty_run: running,
  ty_idle02: still({}, { face: 'happy' }),
  ty_walk02: steps(0.6, 24, {}, { face: 'happy' }),
  ty_tf_idle: tiredIdle,
  ty_tf_walk: tiredWalk,
  ty_bk_idle: round(
    0.7,
    [
      { armF: [60, 100], armB: [-6, 140], head: 10 },
      { armF: [60, 102], armB: [-6, 142], head: 12, lift: 2 },
    ],
    { face: 'cry' },
  ),
  ty_bk_walk: steps(0.8, 18, { armB: [-6, 140], head: 10 }, { face: 'cry' }),
  bed_sleep: round(3.6, [lying, { ...lying, lift: 40 }], { face: 'sleep', off: true, noLegs: true }),
  ty_sleep: round(3.6, [lying, { ...lying, lift: 40 }], { face: 'sleep', off: true }),
  ty_shimian: round(4, [sleepless, { ...sleepless, lift: 40, head: -4 }], { face: 'smile', off: true }),
  ty_laji: pickUp,
  take: pickUp,
  // Works with both hands: for any work without a motion of its own
  use: round(
    1.3,
    [
      { torso: 8, head: -5, armF: [44, 74], armB: [70, 44], lift: -2, legF: [8, -10] },
      { torso: 15, head: -9, armF: [62, 50], armB: [46, 66], lift: -5, legF: [14, -20], legB: [-6, -10] },
      { torso: 7, head: -3, armF: [40, 84], armB: [82, 34], lift: 1, legF: [6, -8] },
      { torso: 15, head: -9, armF: [64, 46], armB: [42, 70], lift: -5, legF: [14, -20], legB: [-6, -10] },
    ],
    { face: 'smile' },
  ),
  ty_qiche01: still({ lift: 44, armF: [60, 20], armB: [54, 20], torso: 4 }, { off: true, noLegs: true }),
  hungry: round(
    1.8,
    [
      { torso: 14, armF: [56, 30], armB: [10, 70], head: 8 },
      { torso: 18, armF: [58, 30], armB: [10, 72], head: 10 },
    ],
    { face: 'tired' },
  ),
  ill: round(
    1.1,
    [
      { torso: 10, armB: [-4, 140], head: 6 },
      { torso: 20, armB: [-4, 138], head: 12 },
    ],
    { face: 'hurt' },
  ),

  // ——— vehicles
  ride,
  rideIdle,
  scoot: still({ lift: 20, armF: [62, 30], armB: [46, 30], torso: 6 }, { off: true }, 1.4),
  scootIdle: still({ lift: 20, armF: [56, 34], armB: [42, 34] }, { off: true, face: blinking }),
  skate: round(1.2, [onBoard, { ...onBoard, torso: 10, armF: [-30, 6], armB: [40, 10], lift: 18 }], { off: true }),
  skateIdle: still({ ...onBoard, legF: [6, -4], legB: [-6, -2], armF: [-12, 14], armB: [14, 6] }, { off: true, face: blinking }),
  drive: still(seated, { off: true }, 1.2),
  /** Flies with a fan in each hand. */
  fly: still({ torso: 16, armF: [-96, -8], armB: [100, 8], legF: [-34, -46], legB: [-52, -34] }, { off: true, face: 'happy' }),
  flap: round(
    0.3,
    [
      { torso: 16, armF: [-128, -8], armB: [132, 8], legF: [-24, -30], legB: [-40, -20] },
      { torso: 16, armF: [-62, -8], armB: [66, 8], legF: [-40, -60], legB: [-58, -44] },
    ],
    { off: true, face: 'wow' },
  ),

  // ——— bricks, crates, carts
  banyun_idle: idle,
  banyun_idle02: still(carrying),
  banyun_run: running,
  banyun_walk: walking,
  banyun_walk02: steps(0.6, 24, carrying),
  ...withBrickTool('cart', { ...pushing, toolB: 0 }, { ...pushing, toolB: 0 }, { over: 'barrow' }),
  ...withBrickTool('pannier', {}, carrying, { pack: 'pannier' }),
  bandongxi_idle: still(carrying),
  bandongxi_walk: steps(0.6, 24, carrying),
  banjia_idle: idle,
  banjia_run: running,
  banjia_bandongxi_idle: still(carrying),
  banjia_bandongxi_walk: steps(0.6, 24, carrying),
  banjia_banche_idle_01: still(cartPull),
  banjia_banche_idle_02: still(cartPull),
  banjia_banche_walk_01: steps(0.6, 26, cartPull),
  banjia_banche_walk_02: steps(0.6, 26, cartPull),
  gouwuche_idle: still(pushing),
  gouwuche_run: steps(0.44, 36, pushing),
  skill_qiaoluo: round(
    0.5,
    [
      { ...gong, armF: [60, 50] },
      { ...gong, armF: [82, 16] },
    ],
    { toolB: 'gong', face: 'happy' },
  ),
  skill_qiaoluo_run: steps(0.44, 36, { ...gong, armF: [74, 26] }, { toolB: 'gong', face: 'happy' }),
  // Lies on the floor and beats it with arms and legs, like an angry child
  skill_daodi: round(
    0.72,
    [
      { ...flat, armF: [150, 20], armB: [84, 24], legF: [64, -30], legB: [20, -52], head: -8 },
      { ...flat, armF: [96, 50], armB: [140, 10], legF: [14, -64], legB: [70, -24], head: 8, lift: 40 },
    ],
    { face: 'cry', off: true },
  ),
  // Blocks the way with a baton
  skill_jingshi: round(
    1.1,
    [
      { armF: [-86, 10], armB: [96, 8], legF: [-16, -4], legB: [16, -4], toolB: -20, head: -3 },
      { armF: [-96, 4], armB: [84, 20], legF: [-16, -4], legB: [16, -4], toolB: 20, head: 3, lift: 2 },
    ],
    { toolB: 'baton', face: 'angry' },
  ),
  slc_idle: rideIdle,
  slc_walk: ride,
  pick: motion(0.6, [
    [0, {}],
    [0.25, { ...bent, armF: [50, 10], armB: [50, 10] }],
    [0.6, carrying],
  ]),
  carry: steps(0.62, 22, carrying),
  carryIdle: still(carrying),

  // ——— at the stove: waits, tosses, stirs
  chaocai_idle01: still({ armB: [52, 74], armF: [-40, 60], toolB: 8 }, { toolB: 'spatula', face: blinking }),
  chaocai_idle02: round(
    0.5,
    [
      { armF: [62, 52], armB: [70, 40], torso: 6, lift: -3, toolB: -60 },
      { armF: [84, 46], armB: [92, 40], torso: -5, head: 6, lift: 5, toolB: -30 },
    ],
    { toolB: 'spatula', face: 'happy' },
  ),
  chaocai_idle03: round(
    1.1,
    [
      { armF: [-40, 60], armB: [58, 26], torso: 8, head: -4, toolB: -150 },
      { armF: [-42, 62], armB: [72, 10], torso: 11, head: -6, toolB: -164 },
      { armF: [-40, 60], armB: [62, 34], torso: 6, head: -2, toolB: -140 },
    ],
    { toolB: 'spatula', face: blinking },
  ),

  // ——— guards, woodcutters
  baoan_idle: still(guard, { face: blinking }),
  baoan__run: runs(0.46, 40),
  baoan_laji: pickUp,
  baoan_sorry: motion(
    1.6,
    [
      [0, {}],
      [0.3, { ...sorry, torso: 22, head: 8 }],
      [0.8, { ...sorry, torso: 30, head: 10 }],
      [1.2, { ...sorry, torso: 22, head: 8 }],
      [1.6, {}],
    ],
    { face: 'sad' },
  ),
  baoan_zulan: motion(
    1.4,
    [
      [0, {}],
      [0.2, { armB: [88, 6], armF: [-70, -10], torso: -4 }],
      [0.7, { armB: [94, 0], armF: [-78, -10], torso: -5 }],
      [1.1, { armB: [88, 6], armF: [-70, -10], torso: -4 }],
      [1.4, {}],
    ],
    { face: 'angry' },
  ),
  baoan_tf_idle: tiredIdle,
  baoan_tf_walk: tiredWalk,
  baoan_faint_01: faint,
  baoan_faint_02: fainted,
  ...tool(
    'futou',
    'axe',
    motion(
      0.7,
      [
        [0, shouldered],
        [0.25, { armF: [70, 70], armB: [130, 40], torso: -12, toolB: 18 }],
        [0.42, { armF: [66, 20], armB: [86, 6], torso: 14, toolB: -88 }],
        [0.52, { armF: [66, 20], armB: [84, 6], torso: 13, toolB: -86 }],
        [0.7, shouldered],
      ],
      { toolB: 'axe' },
    ),
  ),
  cuizi_atk: stroke('hammer', 0.8),

  // ——— leaflets, burdens
  // Bows and holds out one leaflet to passers-by. The other leaflets are in front of the chest.
  fachuandan_idle: motion(
    2.4,
    [
      [0, offering],
      [0.5, { ...offering, armB: [80, 8], torso: 9, head: -3 }],
      [1.1, { ...offering, armB: [84, 6], torso: 10, head: 2 }],
      [1.6, offering],
      [2.4, offering],
    ],
    { toolF: 'leaflets', toolB: 'leaflets', face: 'happy' },
  ),
  fachuandan_walk: steps(0.56, 24, offering, { toolF: 'leaflets', toolB: 'leaflets' }),
  fachuandan_beiju: still({ armB: [20, 14], head: 12, torso: 6, toolB: -160 }, { toolB: 'leaflets', face: 'sad' }),
  beilou_idle_02: tiredIdle,
  beilou_walk_02: tiredWalk,

  // ——— fields
  ...tool('zhongzi', 'bag', scatter, hanging),
  ...tool('fei', 'bag', scatter, hanging),
  ...tool('zhongdi', 'hoe', stroke('hoe', 1)),
  ...tool('chachong', 'net', stroke('net', 1)),
  ...tool('shuihu', 'can', watering(1), hanging),
  ...Object.fromEntries(Object.entries(TUGS).map(([name, tugs]) => [name, pull(tugs)])),
  ...tool(
    'ny',
    'sprayer',
    round(
      0.8,
      [
        { armB: [70, 14], torso: 4, toolB: -66 },
        { armB: [84, 12], torso: 10, head: -5, toolB: -100 },
      ],
      { toolB: flicker<HandTool>('sprayerOn', 'sprayerOn2', 0.8) },
    ),
    { armB: [46, 40], toolB: -56 },
  ),
  // Hoe, shovel and pick, for digging things out of the ground
  ...tool('chutou', 'hoe', stroke('hoe', 1)),
  ...tool('chanzi', 'shovel', stroke('shovel', 1)),
  ...tool('gao', 'pick', stroke('pick', 1)),
  dig: stroke('shovel'),
  water: watering(1.6),

  // ——— river and sea
  citie_idle: still({ armF: [54, 46], armB: [64, 14], torso: -3, toolB: 0 }, { toolB: 'rope', face: blinking }),
  // Pulls a rope out of the river, leaning back against the weight at its end
  citie_walk: steps(0.9, 20, { armF: [62, 40], armB: [74, 8], torso: -15, head: 7, toolB: 0 }, { toolB: 'rope', face: 'tired' }),
  // Throws a magnet into the river: swings it twice, takes a step, and lets go.
  citie_pao: motion(
    1,
    [
      [0, { armB: [20, 10] }],
      [0.14, { armF: [-30, 0], armB: [-34, 4], torso: -6, toolB: 40 }],
      [0.26, { armF: [-10, 10], armB: [52, 6], torso: 6, head: -3 }],
      [0.42, { ...braced, armF: [-60, -10], armB: [-58, 0], torso: -21, head: 8, x: -7 }],
      [0.55, { armF: [-50, 0], armB: [126, 4], torso: 21, head: -12, x: 8, legF: [32, -16], legB: [-26, -8], lift: -5 }],
      [0.7, { armF: [-34, 6], armB: [96, 10], torso: 15, head: -10, x: 7, legF: [26, -14], legB: [-20, -8], lift: -4 }],
      [1, { armB: [60, 20], torso: 4 }],
    ],
    {
      face: [
        [0, 'smile'],
        [0.36, 'angry'],
        [0.6, 'happy'],
      ],
    },
  ),
  diaoyu_idle: still(fishing, { face: blinking }),
  // Throws the fishing line. The hook flies when the rod comes down.
  diaoyu_pao: motion(1, [
    [0, fishing],
    [0.3, { ...braced, armF: [64, 84], armB: [134, 48], torso: -15, head: 4, toolB: 40, x: -5 }],
    [0.4, { ...braced, armF: [66, 86], armB: [138, 50], torso: -17, head: 5, toolB: 48, x: -6 }],
    [0.53, { armF: [62, 26], armB: [74, 8], torso: 15, head: -8, toolB: -82, x: 6, legF: [20, -14], legB: [-12, -4], lift: -3 }],
    [0.68, { armF: [60, 30], armB: [70, 10], torso: 12, head: -6, toolB: -70, x: 5 }],
    [1, fishing],
  ]),
  diaoyu_la: round(
    0.46,
    [
      heaving,
      { ...heaving, torso: -12, toolB: -26, armB: [74, 42], x: 4 },
      { ...heaving, torso: -19, toolB: -8, x: -2 },
      { ...heaving, torso: -13, toolB: -22, armB: [76, 44], x: 3 },
    ],
    { face: 'angry' },
  ),
  // The fishing hook comes up empty, and the player looks at it for a while.
  diaoyu_shou01: motion(
    1.4,
    [
      [0, fishing],
      [0.25, { armF: [62, 60], armB: [88, 46], torso: -9, toolB: 8 }],
      [0.5, { armF: [62, 62], armB: [84, 48], torso: -4, head: -11, toolB: 4 }],
      [1.05, { armF: [62, 62], armB: [84, 48], torso: -3, head: -9, toolB: 2 }],
      [1.4, fishing],
    ],
    {
      face: [
        [0, 'smile'],
        [0.4, 'sad'],
      ],
    },
  ),
  // The fish escapes: the weight is suddenly gone, and the player nearly falls over.
  diaoyu_shou02: motion(
    1.5,
    [
      [0, heaving],
      [0.16, { ...heaving, torso: -27, head: -6, toolB: 26, x: -14, armB: [118, 30], legF: [36, -10], legB: [-6, -12] }],
      [0.34, { torso: -20, head: 8, toolB: 34, x: -18, armF: [-40, 10], armB: [126, 24], legF: [24, -20], legB: [-16, -2] }],
      [0.6, { torso: 10, head: 10, toolB: -30, x: -10, armF: [20, 20], armB: [36, 20] }],
      [1.1, { torso: 12, head: 13, toolB: -34, x: -8, armF: [18, 18], armB: [34, 20] }],
      [1.5, fishing],
    ],
    {
      face: [
        [0, 'wow'],
        [0.5, 'sad'],
      ],
    },
  ),
  // A heavy catch: the player bends the knees, lifts it with the whole back, and shows it.
  diaoyu_shou03: motion(
    2,
    [
      [0, heaving],
      [0.22, { ...heaving, torso: 12, head: -8, toolB: -58, lift: -10, legF: [34, -42], legB: [-4, -36] }],
      [0.5, { ...heaving, torso: -22, toolB: 6, armB: [108, 44], lift: 3, x: -6 }],
      [0.66, { armF: [60, 70], armB: [96, 50], torso: -10, toolB: -4, lift: 8 }],
      [0.78, { armF: [58, 70], armB: [92, 50], torso: -7, toolB: -8 }],
      [1.7, { armF: [58, 72], armB: [94, 50], torso: -8, head: -4, toolB: -6, lift: 2 }],
      [2, fishing],
    ],
    {
      face: [
        [0, 'angry'],
        [0.5, 'wow'],
        [0.8, 'happy'],
      ],
    },
  ),
  ganhai_idle: still(spade, { toolB: 'spade', face: blinking }),
  ganhai_walk: steps(0.6, 24, spade, { toolB: 'spade' }),
  ganhai_wa: motion(
    0.66,
    [
      [0, spade],
      [0.2, { ...bent, torso: 44, armB: [50, 4], toolB: -170 }],
      [0.42, { ...bent, torso: 48, armB: [70, 10], toolB: -110 }],
      [0.66, spade],
    ],
    { toolB: 'spade' },
  ),
  ganhai_zhongdu: round(
    1.4,
    [
      { torso: -6, head: -10, armF: [-20, 10], armB: [30, 10], x: -5 },
      { torso: 10, head: 12, armF: [10, 20], armB: [20, 20], x: 5 },
    ],
    {
      face: 'dizzy',
    },
  ),
  ganhai_beijia: round(
    0.3,
    [
      { ...armsUp, lift: 14, legF: [30, -50] },
      { ...armsUp, lift: 4, legF: [36, -44] },
    ],
    { face: 'hurt' },
  ),
  ganhai_buff01: motion(0.6, [
    [0, {}],
    [0.3, { ...kneeling, torso: 10 }],
    [0.6, { ...kneeling, torso: 34, head: 16, armF: [70, 90], armB: [10, 130] }],
  ]),
  ganhai_buff02: still({ ...kneeling, torso: 34, head: 16, armF: [70, 90], armB: [10, 130] }, { face: 'sleep' }),
  longzhou_walk1: paddling(8),
  longzhou_walk2: paddling(18),

  // ——— service, love and fun
  canting_idle01: still(hips, { face: blinking }),
  canting_idle02: still(serve(true, true), { face: blinking }),
  canting_idle04: still(serve(true, false), { face: blinking }),
  canting_walk01: runs(0.46, 40),
  canting_walk02: runs(0.48, 38, serve(true, true)),
  canting_walk04: runs(0.48, 38, serve(true, false)),
  // Guests at the table: one eats, another has waited for too long
  sit_eat: round(
    0.5,
    [
      { ...sitting, armB: [10, 116], armF: [50, 80], head: 4, toolB: 0 },
      { ...sitting, armB: [10, 118], armF: [70, 100], head: 8, toolB: 0 },
    ],
    { over: 'bowl', face: 'happy' },
  ),
  ground_sit: still({ ...crossed, armF: [24, 40], armB: [28, 36] }, { face: blinking }),
  ground_eat: round(
    0.5,
    [
      { ...crossed, armB: [10, 116], armF: [50, 80], head: 4, toolB: 0 },
      { ...crossed, armB: [10, 118], armF: [70, 100], head: 8, toolB: 0 },
    ],
    { over: 'bowl', face: 'happy' },
  ),
  sit_call: round(
    0.7,
    [
      { ...sitting, armB: [150, 8], armF: [30, 40] },
      { ...sitting, armB: [128, 30], armF: [34, 44], head: 3 },
    ],
    { face: 'angry' },
  ),
  wipe: round(
    0.5,
    [
      { torso: 20, head: -6, armB: [50, 30], toolB: 0 },
      { torso: 22, head: -6, armB: [72, 14], toolB: 0 },
    ],
    { toolB: 'rag' },
  ),
  dangong_idle: still(aiming, { toolB: 'slingshot', face: 'angry' }),
  // Aims the slingshot with one eye shut, its rubber pulled back to the ear, and shoots. The hand jumps.
  dangong_atk: motion(
    0.4,
    [
      [0, { ...aiming, armF: [40, 120], torso: -11, head: 5, toolB: -6, x: -3 }],
      [0.14, { ...aiming, armF: [28, 132], torso: -14, head: 6, toolB: -8, x: -5 }],
      [0.19, { ...aiming, armB: [98, -4], armF: [64, 24], torso: 8, head: -6, toolB: 20, x: 5 }],
      [0.27, { ...aiming, armB: [86, 4], armF: [74, 44], torso: 3, toolB: -6, x: 2 }],
      [0.4, aiming],
    ],
    { toolB: 'slingshot', face: 'angry' },
  ),
  // On a swing: the legs are stretched on the way forward and bent on the way back. The swing moves the rest of the body.
  qiuqian2: round(
    2,
    [
      { ...sitting, legF: [88, -56], legB: [80, -52], armF: [-150, -10], armB: [150, 10], torso: -2 },
      { ...sitting, legF: [104, -16], legB: [98, -14], armF: [-142, -16], armB: [142, 16], torso: -13, head: 6 },
      { ...sitting, legF: [88, -60], legB: [80, -56], armF: [-150, -10], armB: [150, 10], torso: -2 },
      { ...sitting, legF: [72, -104], legB: [66, -100], armF: [-156, -6], armB: [156, 6], torso: 12, head: -6 },
    ],
    { face: 'happy', off: true },
  ),
  qiuhun_idle01: still(flowers, { toolB: 'bouquet', face: 'shy' }),
  qiuhun_walk: steps(0.64, 22, flowers, { toolB: 'bouquet' }),
  qiuhun_guixia: motion(
    0.8,
    [
      [0, flowers],
      [0.8, { ...kneeling, armB: [76, 26], toolB: -20 }],
    ],
    { toolB: 'bouquet', face: 'shy' },
  ),
  jiehun_idle: still({ armB: [60, 20] }, { face: 'happy' }),
  yongbao01: hug,
  yongbao02: hug,
  yongbao03: hug,
  yongbao_idle01: still(hugging, { face: 'sleep' }),
  yongbao_idle02: still(hugging, { face: 'sleep' }),
  yongbao_idle03: still(hugging, { face: 'sleep' }),
  sing: round(
    1,
    [
      { armF: [-40, 20], armB: [-6, 142], toolB: 20, torso: -4 },
      { armF: [-90, 0], armB: [-6, 142], toolB: 20, torso: 4 },
    ],
    { over: 'mic', face: 'talk' },
  ),
  xiannvbang: sparkling('sparkler', 'sparkler2'),
  xiannvbang2: sparkling('sparklerBlue', 'sparklerBlue2'),
  spell: round(
    1,
    [
      { armF: [-110, -10], armB: [110, 10] },
      { armF: [-126, -10], armB: [126, 10], lift: 4 },
    ],
    { face: 'talk' },
  ),
  tui: round(
    0.6,
    [
      { armF: [84, 10], armB: [80, 8], torso: 16, legF: [20, -10], legB: [-26, -4] },
      { armF: [90, 4], armB: [86, 4], torso: 20, legF: [22, -12], legB: [-28, -4] },
    ],
    {
      face: 'angry',
    },
  ),
  victory: round(0.6, [armsUp, { ...armsUp, lift: 18 }], { face: 'happy' }),
  defeat: still({ ...kneeling, torso: 26, head: 14, armF: [30, 6], armB: [34, 6] }, { face: 'cry' }),
  // ——— morning exercises in 永兴公园: the figures
  lian_flamingo: still({ legF: [74, -132], legB: [-2, 2], armF: [-104, -12], armB: [106, 12], torso: -3, head: 3 }, { face: 'blink' }),
  lian_panda: still({ ...sitting, armF: [34, 76], armB: [44, 78], torso: -6 }, { face: 'happy' }),
  lian_moai: motion(3, [[0, { armF: [-4, 4], armB: [4, 4], head: -7, torso: -3 }]], { face: 'angry' }),
  lian_sauropod: round(
    2.4,
    [
      { armB: [150, 34], armF: [-62, -18], torso: 16, head: -16, legF: [8, -10], legB: [-8, -6] },
      { armB: [134, 52], armF: [-74, -8], torso: 20, head: -20, legF: [8, -10], legB: [-8, -6] },
    ],
    { face: 'wow' },
  ),
  lian_balloon: round(
    2,
    [
      { armF: [-158, -10], armB: [158, 10], lift: 6 },
      { armF: [-166, -6], armB: [166, 6], lift: 22, head: -6 },
    ],
    { face: 'happy' },
  ),
  lian_snowman: still({ armF: [-92, 4], armB: [92, 4], legF: [4, -2], legB: [-4, 2] }, { face: 'smile' }),
  lian_kangaroo: round(
    0.8,
    [
      { armF: [34, 100], armB: [44, 96], legF: [30, -50], legB: [26, -48], lift: -12 },
      { armF: [50, 90], armB: [60, 86], legF: [6, -12], legB: [2, -12], lift: 30 },
    ],
    { face: 'wow' },
  ),
  lian_turtle: round(
    6,
    [
      { ...bent, torso: 38, armF: [30, 50], armB: [86, 20] },
      { ...bent, torso: 44, armF: [86, 20], armB: [30, 50] },
    ],
    { face: 'sleep' },
  ),
};
