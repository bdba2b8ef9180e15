/*
 * Builds the SVG text of a whole person for large pictures. Small helpers return strings for eyes,
 * cheeks and brows, and `feelings` joins them once, at load, into finished faces. `who` takes the
 * body parts from `parts`, swaps in such a face, adds the held things to the strings of single
 * parts, and places the parts along the chain of bones in `BONES`. In these strings y grows
 * downward, and what is added later lies on top of what came before.
 */
import { BONES, type Face, type Look, type Part, type Pose, parts } from '../gen/person';
import { g, line, oval, path, rect } from '../gen/svg';

const ink = '#43261f';
const lip = '#8e2f2f';
/**
 * `dx` shifts the brown spot and the highlight but not the dark oval, which turns the gaze:
 * `aside` passes 2. The test `x < 10` tells the two eyes apart, so that the lash points away from
 * the nose: at -10 it runs from x -17 to -23, at 31 from 38 to 44.
 */
const eye = (x: number, dx = 0, lash = true): string =>
  oval(x, -44, 7.4, 10, ink) +
  oval(x + dx, -39.5, 4.4, 3.8, '#8a5138') +
  oval(x + 2.4 + dx, -48.5, 2.9, 3.1, '#fff') +
  (lash ? line(x < 10 ? `M${x - 7}-50L${x - 13}-54` : `M${x + 7}-50L${x + 13}-54`, ink, 3) : '');
/**
 * The curve hangs down in the middle, from y -45 to -41, like a lowered lid.
 */
const closed = (x: number): string =>
  line(`M${x - 8}-45Q${x}-37 ${x + 8}-45`, ink, 4.2) + line(x < 10 ? `M${x - 7}-43L${x - 12}-40` : `M${x + 7}-43L${x + 12}-40`, ink, 3);
/**
 * The opposite bend of `closed`: the middle rises from y -41 to -47.5, so the eye is shut by a
 * smile.
 */
const laugh = (x: number): string => line(`M${x - 8}-41Q${x}-54 ${x + 8}-41`, ink, 4.5);
/**
 * The cheeks lie at -20 and 41, equally far from 10.5, the middle between the eyes at -10 and 31.
 * The face is not centred on 0, because the person looks to the right.
 */
const blush = (o = 0.5): string => oval(-20, -27, 11, 7, '#ff5f5f', `opacity="${o}"`) + oval(41, -27, 10, 7, '#ff5f5f', `opacity="${o}"`);
/**
 * Both values are added to y, so a positive one lowers that end of the brows. `furious` passes 9
 * and -5: the inner ends sink to -53 and the outer ends rise to -67. The control point of the
 * curve moves by the mean of the two, here 2, so the arch follows the slant.
 */
const brows = (inner: number, outer: number, c = '#5a3a30'): string => {
  const arch = (inner + outer) / 2;
  return line(`M-18 ${-62 + outer}Q-10 ${-67 + arch}-2 ${-62 + inner}M24 ${-62 + inner}Q32 ${-67 + arch} 39 ${-62 + outer}`, c, 4.2);
};
/** More faces than in `art/gen/face.ts`, for people who are shown large. */
export const feelings = {
  soft: blush(0.34) + eye(-10) + eye(31) + line('M4-20Q12-13 20-20', ink, 3.6) + brows(-2, 1),
  tender: blush() + closed(-10) + closed(31) + line('M3-20Q12-12 21-20', ink, 3.6) + brows(-4, 2),
  moved:
    blush() +
    eye(-10) +
    eye(31) +
    oval(-13, -35, 6, 3.2, '#bfe6ff') +
    oval(35, -35, 6, 3.2, '#bfe6ff') +
    path('M42-32C48-24 48-17 43-17C37-17 38-25 42-32Z', '#8fd4f5') +
    line('M3-20Q8-14 12-17T21-20', ink, 3.6) +
    brows(-7, 4),
  wink:
    blush(0.34) +
    eye(-10) +
    laugh(31) +
    path('M1-22C10-17 18-18 24-24C24-9 6-7 1-22Z', lip) +
    path('M7-13C11-9 17-11 19-14C15-16 10-16 7-13Z', '#ff8d80') +
    brows(-3, -2),
  aside: blush() + eye(-10, 2) + eye(31, 2) + line('M8-18Q13-21 18-18', ink, 3.6) + brows(-3, 1),
  laughing:
    blush(0.34) +
    laugh(-10) +
    laugh(31) +
    path('M-2-25H26C27-3-3-3-2-25Z', lip) +
    path('M3-12C8-6 17-6 21-12C16-16 8-16 3-12Z', '#ff8d80') +
    path('M0-25H24L22-20H2Z', '#fff') +
    brows(-4, -4),
  // Full cheeks: she would like to say something, and doesn't
  pout:
    oval(-22, -24, 14, 11, '#ff8f7a', 'opacity=".55"') +
    oval(42, -24, 13, 11, '#ff8f7a', 'opacity=".55"') +
    eye(-10) +
    eye(31) +
    line('M9-21Q16-19 11-17Q17-15 9-12', ink, 3.6) +
    brows(6, -4),
  // One eye half shut: she judges something
  appraising:
    eye(-10) +
    oval(31, -42, 7.4, 5.2, ink) +
    oval(31, -40.5, 4, 2.6, '#8a5138') +
    line('M21-47Q31-50 43-46', ink, 3.8) +
    line('M4-17Q12-16 21-21', ink, 3.6) +
    brows(1, -5),
  furious: eye(-10) + eye(31) + path('M1-13C1-26 24-26 24-13Z', lip) + rect(4, -22.5, 17, 4, '#fff', 2) + brows(9, -5) + blush(0.6),
  shocked:
    oval(-10, -44, 9, 12, '#fff') +
    oval(31, -44, 9, 12, '#fff') +
    oval(-9, -43, 4.4, 5.6, ink) +
    oval(32, -43, 4.4, 5.6, ink) +
    oval(12, -15, 6, 8, lip) +
    brows(-9, -7),
  // Calls after a person who leaves
  calling:
    blush(0.4) +
    eye(-10, 0, false) +
    eye(31, 0, false) +
    oval(-12, -35.5, 5, 2.6, '#bfe6ff') +
    oval(34, -35.5, 5, 2.6, '#bfe6ff') +
    path('M2-20C6-27 20-27 23-20C25-4 1-4 2-20Z', lip) +
    path('M6-10C9-15 17-15 20-10C16-6 10-6 6-10Z', '#ff8d80') +
    brows(-9, 5),
  quiet: eye(-10) + eye(31) + line('M6-18H18', ink, 3.6) + brows(-4, 3),
} satisfies Record<string, string>;
/**
 * Taken from the keys, so a new face in `feelings` can be passed to `who` at once. This needs
 * `satisfies` above: a type annotation would widen the keys to `string`.
 */
export type Feeling = keyof typeof feelings;

/**
 * The strings are drawn inside the part to which `who` adds them, so they turn and move with it.
 */
export interface Holding {
  /** Drawings added to a person: behind the whole body, on the head, in the near hand, in the far hand. */
  behind?: string;
  /**
   * Lies over the hat of the look and doesn't replace it.
   */
  head?: string;
  /**
   * Drawn after the near forearm, so it covers the arm.
   */
  handF?: string;
  /**
   * Drawn before the far forearm, so the arm covers it.
   */
  handB?: string;
  /** Leaves out the legs, for a person who sits behind a table. */
  noLegs?: boolean;
}
/**
 * Fills in what a pose leaves out. A pair is replaced as a whole: a pose that gives `armF` has to
 * give both the upper arm and the forearm.
 */
const REST: Pose = { torso: 0, head: 0, armF: [-12, 14], armB: [14, 6], legF: [0, 0], legB: [0, 0], lift: 0 };
const isFeeling = (name: string): name is Feeling => name in feelings;
/**
 * Draws a person as `art/gen/person.ts` does, but with more faces and with things in both hands. The origin is between the feet, a person is 262 high
 * and looks to the right.
 */
export function who(look: Look, pose: Pose = {}, face: Face | Feeling = 'smile', extra: Holding = {}): string {
  const p = { ...REST, ...pose };
  // `parts` knows only its own faces, so for a feeling it draws a smile, which the next line
  // replaces.
  const art = parts(look, isFeeling(face) ? 'smile' : face);
  if (isFeeling(face)) art.face = feelings[face];
  // Overwrites the part even when the pose holds nothing.
  art.hold = p.hold ?? '';
  art.hat += extra.head ?? '';
  // The thing is moved 26 down the forearm, to the hand, and turns with the arm.
  art.foreArmF += extra.handF ? g(0, 26, extra.handF) : '';
  art.foreArmB = (extra.handB ? g(0, 26, extra.handB) : '') + art.foreArmB;
  art.hairBack = (extra.behind ?? '') + art.hairBack;
  // Limbs change their sign and the torso and head don't. A positive turn in SVG is clockwise,
  // which leans the upright torso forward but would swing a hanging arm backward. With the sign
  // changed, positive values in a pose mean forward for both.
  const turn: Partial<Record<Part, number>> = {
    torso: p.torso,
    head: p.head,
    upperArmF: -p.armF![0],
    foreArmF: -p.armF![1],
    upperArmB: -p.armB![0],
    foreArmB: -p.armB![1],
    thighF: -p.legF![0],
    shinF: -p.legF![1],
    thighB: -p.legB![0],
    shinB: -p.legB![1],
  };
  // Collects the transforms from the root down to the part by calling itself for the parent first.
  // The root adds the lift with its sign changed, because y grows downward: a lift of 5 gives
  // `translate(0 -5)`. A bone without a parent ends the chain.
  const place = (n: Part): string => {
    const [up, x, y] = BONES[n];
    return `${up ? place(up) : `translate(0 ${-(p.lift ?? 0)})`} translate(${x} ${y}) rotate(${turn[n] ?? 0})`;
  };
  // Each part gets its whole chain of transforms in a group of its own, not nested in its parent.
  // So the order of the keys in `BONES` alone decides what covers what, whichever bone hangs from
  // which.
  return (Object.keys(BONES) as Part[])
    .filter((n) => !extra.noLegs || !/thigh|shin/.test(n))
    .map((n) => `<g transform="${place(n)}">${art[n]}</g>`)
    .join('');
}
