/*
 * Builds the pictures of the robots as strings of SVG: faces by mood, the parts of an arm, and for
 * each robot a body, a leg and a part that falls off. Pieces are joined with `+`, and SVG paints
 * later ones over earlier ones, so the order of the terms decides what covers what. Faces are
 * centred on 0, 0 and limbs hang down from it, but bodies stand on y 0 and reach into negative y.
 * The names of moods and robots are the link to the motions, which refer to faces and walks by
 * them.
 */
import { dark, g, line, oval, path, rect } from '../gen/svg';

const INK = '#3a2a40';
const [TOMATO, SUN] = ['#e8492f', '#ffc53a'];

// ——— faces: 74 wide, centred on 0, 0

export const robotMoods = ['smile', 'blink', 'happy', 'sleep', 'wow', 'angry', 'unsure', 'full', 'proud', 'hurt', 'off'] as const;
/**
 * Derived from the list, so a new mood needs only one more string there; `mouths` then fails to
 * type-check until it has an entry too.
 */
export type RobotMood = (typeof robotMoods)[number];

/**
 * Draws one eye around `x`. Moods without a case of their own (smile, wow, angry, unsure) fall
 * through to the open eye, whose highlight sits 2.4 to the right on both sides, so it isn't
 * mirrored.
 */
const eyeOf = (mood: RobotMood, x: number): string => {
  // Mirrors the squeezed eye of `full` so that its tip points to the nose: at x -19 it runs from
  // -26 to -13 and back, at x 19 from 26 to 13 and back.
  const side = x < 0 ? 1 : -1;
  if (mood === 'off') return '';
  if (mood === 'sleep' || mood === 'blink') return line(`M${x - 8}-4Q${x} 4 ${x + 8}-4`, INK, 4);
  if (mood === 'happy' || mood === 'proud') return line(`M${x - 8}-2Q${x}-13 ${x + 8}-2`, INK, 4.4);
  if (mood === 'full') return line(`M${x - 7 * side}-11L${x + 6 * side}-5L${x - 7 * side} 1`, INK, 4);
  if (mood === 'hurt') return line(`M${x - 7}-12L${x + 7} 2M${x + 7}-12L${x - 7} 2`, INK, 4.4);
  return oval(x, -6, 7, mood === 'wow' ? 11 : 9, INK) + oval(x + 2.4, -10, 2.6, 2.8, '#fff');
};
const mouths: Record<RobotMood, string> = {
  smile: line('M-9 10Q0 18 9 10', INK, 3.8),
  blink: line('M-9 10Q0 18 9 10', INK, 3.8),
  happy: path('M-12 7H12C12 23-12 23-12 7Z', '#8e2f2f') + oval(0, 16, 6, 3, '#ff8d80'),
  sleep: oval(0, 13, 4.5, 3.6, '#8e2f2f'),
  wow: oval(0, 14, 6, 7.5, '#8e2f2f'),
  angry: line('M-9 14Q0 8 9 14', INK, 4),
  unsure: line('M-11 13Q-5 8 0 13T11 11', INK, 3.8),
  full: line('M-5 12Q0 9 5 12', INK, 4),
  proud: line('M-11 9Q2 20 12 6', INK, 3.8),
  hurt: path('M-12 19C-12 5 12 5 12 19Z', '#8e2f2f'),
  off: line('M-8 10H8', INK, 3.4),
};
/**
 * Bare path data, not finished SVG: `robotFace` draws the stroke. Moods that are missing here have
 * no brows.
 */
const brows: Partial<Record<RobotMood, string>> = {
  wow: 'M-27-24Q-19-29-12-25M12-25Q19-29 27-24',
  angry: 'M-28-25L-12-18M28-25L12-18',
  unsure: 'M-27-20Q-18-27-12-26M12-21Q20-24 27-19',
  full: 'M-26-18L-13-22M26-18L13-22',
};
/**
 * Cheeks come first because the big ones of `full` reach under the eyes: 32 - 14 = 18 from the
 * middle, while the eye spans 13 to 26. `off` keeps nothing but its flat mouth.
 */
export const robotFace = (mood: RobotMood): string => {
  const cheek = mood === 'full' ? 14 : 8;
  const cheeks = mood === 'off' ? '' : [-32, 32].map((x) => oval(x, 8, cheek, cheek * 0.66, '#ff9c94', 'opacity=".8"')).join('');
  return cheeks + eyeOf(mood, -19) + eyeOf(mood, 19) + mouths[mood] + (brows[mood] ? line(brows[mood], INK, 3.8) : '');
};

// ——— limbs, drawn from the joint

const spring = (length: number): string =>
  line(`M0 0V${length}`, '#56627c', 13) +
  line(`M0 0V${length}`, '#aab6ca', 8) +
  line(`M0 0V${length}`, '#56627c', 8, 'stroke-dasharray="1 9" opacity=".35"');
/**
 * Lengths of the two springs of an arm. Each is drawn from y 0 down to its length, so end to end
 * they measure 40 + 36 = 76, without the glove.
 */
export const UPPER = 40;
export const LOWER = 36;
export const limbs = {
  arm: spring(UPPER),
  fore: spring(LOWER),
  glove: oval(0, 5, 14.5, 14, dark('#fff6e4', 0.24)) + oval(0, 3.6, 14, 13.5, '#fff6e4') + line('M-6 9q6 4 12 0', dark('#fff6e4', 0.2), 2.6),
};
/**
 * The shoe reaches 20 to the right but only 15 to the left, since robots look to the right. The
 * sole ends 35 below the joint.
 */
const leg = (shoe: string): string =>
  rect(-7, 0, 14, 24, '#7d89a2', 4) + path('M-15 34C-15 17 8 15 12 25Q20 27 20 34Z', shoe) + rect(-15, 30, 35, 5, dark(shoe, 0.35), 2.5);

// ——— the five robots

export interface RobotBody {
  /**
   * Measures of the body, counted from the feet upward. `half`: half the width at the arms. `shoulder`: height of the arms. `face`: middle and size
   * of the face.
   */
  half: number;
  /**
   * Positive upward, unlike y in `art`: a shoulder of 116 lies at y -116 there.
   */
  shoulder: number;
  /**
   * Has to match the drawing. The glass of `set` is centred on x -11, y -98, and its face stands
   * at -10, 96.
   */
  face: readonly [x: number, y: number, size: number];
  /**
   * Roughly the height of the drawing; thin parts may go higher. `set` has 196, though the ball of
   * its left antenna reaches 205.
   */
  top: number;
  /**
   * The body without face, arms and legs. It ends 26 to 28 above the feet, which leaves the legs
   * visible. Most bodies are a darker shape under a slightly smaller one, so a shaded edge stays
   * at the right and bottom.
   */
  art: string;
  /**
   * One drawing, from its joint downward, although the motions turn a back and a front leg
   * separately.
   */
  leg: string;
  /** The part that comes off when the robot is beaten, and the place from which it comes. */
  last: { art: string; at: readonly [x: number, y: number] };
  /** Whether the robot has no arms to hit with. */
  armless?: true;
}
const MINT = '#86d3bd';
/**
 * `satisfies` checks each entry against `RobotBody` but keeps the exact keys, which `RobotName`
 * needs; a plain type annotation would widen them to `string`.
 */
export const robotBodies = {
  // An old fridge in mint green
  fridge: {
    half: 54,
    shoulder: 116,
    face: [0, 160, 0.98],
    top: 206,
    leg: leg('#e8705a'),
    art:
      rect(-58, -206, 116, 178, dark(MINT, 0.26), 24) +
      rect(-58, -206, 112, 174, MINT, 24) +
      rect(-46, -200, 70, 8, '#fff', 4, 'opacity=".5"') +
      rect(-58, -128, 112, 5, dark(MINT, 0.28)) +
      rect(36, -116, 9, 42, '#f4fbf6', 4.5) +
      rect(36, -78, 9, 5, dark('#f4fbf6', 0.2), 2) +
      rect(-38, -100, 30, 22, '#fff', 3) +
      line('M-33-92h18M-33-86h12', '#b8a8b8', 2.5),
    last: { art: oval(0, 1, 14, 17, '#e0cdb4') + oval(-1, 0, 13, 16, '#fff0dc') + oval(-5, -5, 4, 5, '#fff'), at: [20, 90] },
  },
  // A round rice cooker with a spoon as an antenna
  cooker: {
    half: 62,
    shoulder: 84,
    face: [0, 86, 1.04],
    top: 190,
    leg: leg('#5b6c9c'),
    art:
      line('M26-150L40-184', '#b8c2d4', 5) +
      oval(42, -190, 9, 12, '#d5dce8') +
      path('M-66-118C-66-40-50-28 0-28C50-28 66-40 66-118Z', dark('#fff0dc', 0.2)) +
      path('M-66-118C-66-46-52-33-2-33C46-33 60-46 62-118Z', '#fff0dc') +
      path('M-70-114C-66-166 66-166 70-114Q0-100-70-114Z', '#ef6a5a') +
      path('M-52-132C-40-152-6-154 4-153Q-30-148-44-128Z', '#fff', 'opacity=".45"') +
      oval(0, -156, 13, 8, dark('#ef6a5a', 0.25)) +
      rect(-70, -118, 140, 9, '#d5dce8', 4.5),
    last: {
      art: [
        [-20, 6, 17],
        [6, -8, 22],
        [26, 8, 14],
      ]
        .map(([x, y, r]) => oval(x!, y!, r!, r! * 0.86, '#fff', 'opacity=".86"'))
        .join(''),
      at: [0, 160],
    },
  },
  // A loudspeaker that leads the evening dance in the square
  speaker: {
    half: 48,
    shoulder: 120,
    face: [0, 168, 0.9],
    top: 226,
    leg: leg(SUN),
    art:
      line('M-30-206V-226H30V-206', '#8a94aa', 8) +
      rect(-52, -212, 104, 184, '#2f2a4c', 14) +
      rect(-52, -212, 100, 179, '#4a4374', 14) +
      rect(-44, -204, 84, 70, '#fff0dc', 12) +
      oval(-2, -82, 38, 38, '#2f2a4c') +
      oval(-2, -82, 31, 31, '#ff7fa0') +
      oval(-2, -82, 20, 20, '#ffb3c6') +
      oval(-2, -82, 9, 9, '#2f2a4c'),
    last: { art: line('M4 10V-22L20-17', '#2f2a4c', 5) + oval(-3, 12, 9, 7, '#2f2a4c'), at: [0, 90] },
  },
  // A television set
  set: {
    half: 66,
    shoulder: 82,
    face: [-10, 96, 1.02],
    top: 196,
    leg: leg('#4fae7a'),
    art:
      line('M-6-154L-34-196M6-154L40-190', '#8a94aa', 5) +
      oval(-36, -199, 6, 6, TOMATO) +
      oval(42, -193, 6, 6, TOMATO) +
      rect(-70, -158, 140, 130, dark('#c98a54', 0.3), 18) +
      rect(-70, -158, 136, 125, '#c98a54', 18) +
      rect(-60, -147, 98, 98, '#5a4a68', 20) +
      rect(-56, -143, 90, 90, '#cfeaf2', 17) +
      oval(52, -130, 8, 8, '#fff0dc') +
      oval(52, -106, 8, 8, '#fff0dc') +
      line('M46-84h12M46-76h12M46-68h12', dark('#c98a54', 0.4), 3),
    last: { art: rect(-45, -45, 90, 90, '#3f3654', 17) + rect(-26, -1.5, 52, 3, '#fff', 1.5) + oval(0, 0, 5, 5, '#fff'), at: [-11, 98] },
  },
  // A cash register
  till: {
    half: 64,
    shoulder: 80,
    face: [0, 98, 0.92],
    top: 170,
    leg: leg('#9a6a4c'),
    art:
      rect(-44, -170, 88, 34, '#33304a', 8) +
      rect(-38, -164, 76, 22, '#2f6b50', 4) +
      rect(-62, -138, 124, 110, dark('#b78ad8', 0.26), 16) +
      rect(-62, -138, 120, 105, '#b78ad8', 16) +
      rect(-66, -64, 132, 30, dark('#b78ad8', 0.18), 8) +
      rect(-18, -54, 36, 8, '#fff0dc', 4),
    last: {
      art:
        path('M-17-34H17V30L11 24L6 30L0 24L-6 30L-11 24L-17 30Z', '#fffaf0') +
        line('M-10-24H10M-10-14H10M-10-4H3', '#b8a8b8', 3) +
        line('M-10 8H10', TOMATO, 4),
      at: [0, 150],
    },
  },
  // An old mattress
  mattress: {
    half: 50,
    shoulder: 120,
    face: [0, 140, 0.95],
    top: 210,
    armless: true,
    leg: rect(-5, -4, 10, 30, '#7d89a2', 3) + rect(-20, 24, 40, 10, '#56627c', 5),
    art:
      rect(-52, -210, 104, 184, dark('#f3e6cf', 0.28), 26) +
      rect(-52, -210, 98, 178, '#f3e6cf', 26) +
      [-30, -3, 24].map((x) => line(`M${x}-204V-38`, '#a9c4e8', 9, 'opacity=".75"')).join('') +
      rect(-44, -178, 82, 66, '#fffaf0', 18) +
      [
        [-30, -92],
        [24, -92],
        [-3, -70],
        [-30, -50],
        [24, -50],
      ]
        .map(([x, y]) => oval(x!, y!, 4, 4, '#b8997a'))
        .join('') +
      g(34, -196, rect(-11, -8, 22, 16, '#fff', 3) + line('M-6-2h12M-6 3h8', TOMATO, 2)),
    last: { art: oval(0, 0, 5, 12, '#fff', 'opacity=".9"'), at: [20, 190] },
  },
} satisfies Record<string, RobotBody>;
/**
 * The motions keep a walk and a defeat for each of these names, so a new robot doesn't type-check
 * until it has both.
 */
export type RobotName = keyof typeof robotBodies;
