/*
 * Draws the heads of all kinds with every expression, and small things that an animal can wear.
 * `drawHead` prepares what the kinds have in common, such as eyes, cheeks and a plain skull, and
 * hands it to the function for the kind, which adds its own features and decides what covers what.
 * Ears work the other way round: the kind supplies shapes and places, and `drawHead` supplies the
 * angle. Everything is drawn in one set of head coordinates with y downward and scaled at the end.
 * `moodThings` is independent of this and holds finished fragments, built once when the module
 * loads.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import type { Beast } from './beasts';

type Eyes = 'open' | 'shut' | 'arc' | 'beg' | 'low' | 'heart';
type Mouth = 'smile' | 'open' | 'tongue' | 'down' | 'flower';
interface Face {
  eyes: Eyes;
  mouth: Mouth;
  /** Degrees by which the ears rise. */
  ears: number;
}
/** Faces of an animal: calm, with shut eyes, and one for each mood. The body shows the mood too, see `moodMotions`. */
export const beastFaces = {
  head: { eyes: 'open', mouth: 'smile', ears: 0 },
  headShut: { eyes: 'shut', mouth: 'smile', ears: 0 },
  headHappy: { eyes: 'arc', mouth: 'open', ears: 34 },
  headHungry: { eyes: 'beg', mouth: 'tongue', ears: -8 },
  headSad: { eyes: 'low', mouth: 'down', ears: -56 },
  headLove: { eyes: 'heart', mouth: 'flower', ears: 16 },
} as const satisfies Record<string, Face>;
/**
 * Adding a face above is enough to have it drawn for every animal, since `drawBeast` goes through
 * all entries.
 */
export type BeastFace = keyof typeof beastFaces;

const ink = '#43261f';
/**
 * Drawn around 0, so that it can be scaled and turned on the spot for eyes as well as for floating
 * hearts.
 */
const heart = 'M0 8C-12 0-10-9-4-9C-1-9 0-6 0-5C0-6 1-9 4-9C10-9 12 0 0 8Z';
/** Scale at which the head of each kind is drawn. */
export const headSize: Record<Beast['kind'], number> = { cat: 1.12, dog: 1.18, cow: 1.62, sheep: 1.22, pig: 1.45, lion: 1.36, horse: 1.4 };

/** Draws an eye, on white in a dark face. `outer`: the side towards which the brow falls. */
function eye(x: number, kind: Eyes, bDark: boolean, outer: -1 | 1): string {
  const y = -16;
  // Colour for eyes and brows that are mere lines. On a dark face they must be pale themselves,
  // because `arc` and `shut` get no white behind them.
  const ball = bDark ? '#fff8ee' : ink;
  const white = bDark ? oval(x, y, 9, 9.6, '#fff8ee') : '';
  switch (kind) {
    case 'arc':
      return line(`M${x - 7} ${y + 3}Q${x} ${y - 9} ${x + 7} ${y + 3}`, ball, 4.2);
    case 'shut':
      return line(`M${x - 7} ${y - 1}Q${x} ${y + 6} ${x + 7} ${y - 1}`, ball, 3.8);
    case 'heart':
      return white + path(heart, '#ff3f6a', `transform="translate(${x} ${y}) scale(1.12)"`) + oval(x - 4, y - 5, 2, 1.8, '#ffd0dc');
    case 'beg':
      return white + oval(x, y, 7.6, 9, ink) + oval(x + 2.4, y - 3.6, 3, 3.2, '#fff') + oval(x - 2.6, y + 3.4, 1.8, 1.8, '#fff');
    // The brow's outer end is 6 lower than its inner end, which looks sad. For `outer` -1 the left
    // end is at -21 and the right one at -27; for 1 it is the reverse.
    case 'low':
      return (
        white +
        oval(x, y + 1, 5.6, 6.4, ink) +
        oval(x + 1.6, y - 0.6, 1.8, 1.8, '#fff') +
        line(`M${x - 7} ${y - 9 + (outer < 0 ? 4 : -2)}L${x + 7} ${y - 9 + (outer < 0 ? -2 : 4)}`, ball, 3.4)
      );
    // Handles `open`, the one kind without a case of its own.
    default:
      return white + oval(x, y, 5.4, 7, ink) + oval(x + 1.8, y - 2.8, 2, 2.2, '#fff');
  }
}

/**
 * The stalk starts at the given point, the corner of the mouth, and rises to the right. Five
 * petals, 72 degrees apart, turn around the blossom's middle at x + 36, y - 10.
 */
const flower = (x: number, y: number): string =>
  line(`M${x} ${y}Q${x + 16} ${y + 8} ${x + 32} ${y - 6}`, '#4a9a48', 4) +
  path('M0 0Q2 12 14 10Q10 0 0 0Z', '#6fbf4f', `transform="translate(${x + 14} ${y + 4})"`) +
  [0, 72, 144, 216, 288].map((turn) => oval(0, -8.5, 6.4, 8, '#ff5f8a', `transform="translate(${x + 36} ${y - 10}) rotate(${turn})"`)).join('') +
  oval(x + 36, y - 10, 5, 5, '#ffd45e');

/**
 * Draws a mouth around its middle. `c` colours the lines so that they suit the muzzle; the open
 * mouth has fixed colours and ignores it.
 */
function mouth(x: number, y: number, kind: Mouth, c = ink): string {
  if (kind === 'open')
    return (
      path(`M${x - 11} ${y - 3}Q${x} ${y + 1} ${x + 11} ${y - 3}C${x + 10} ${y + 13} ${x - 10} ${y + 13} ${x - 11} ${y - 3}Z`, '#8e2f2f') +
      oval(x, y + 6, 6, 3.4, '#ff8d80')
    );
  if (kind === 'tongue')
    return (
      line(`M${x - 9} ${y - 1}Q${x} ${y + 4} ${x + 9} ${y - 1}`, c, 2.8) +
      path(`M${x - 1} ${y + 1}H${x + 10}V${y + 12}C${x + 10} ${y + 21} ${x - 1} ${y + 21} ${x - 1} ${y + 12}Z`, '#ff7a8a') +
      line(`M${x + 4.5} ${y + 4}V${y + 13}`, '#e0506a', 1.8)
    );
  if (kind === 'down') return line(`M${x - 8} ${y + 5}Q${x} ${y - 4} ${x + 8} ${y + 5}`, c, 3.2);
  // Serves both `smile` and `flower`: the flower is held in a smiling mouth.
  return line(`M${x - 8} ${y - 1}Q${x} ${y + 6} ${x + 8} ${y - 1}`, c, 2.8) + (kind === 'flower' ? flower(x + 6, y + 1) : '');
}

type Place = readonly [x: number, y: number];
/**
 * Returns the head of one kind. `parts` are finished fragments except `ears`, and a kind may leave
 * out what doesn't suit it, as the sheep does with `skull` and the horse with all of them.
 */
type Skull = (beast: Beast, face: Face, parts: { skull: string; eyes: string; cheeks: string; ears: Ears }) => string;
/**
 * Puts the first ear at the first place and the second at the other, and turns them in opposite
 * directions. Shapes must be drawn around the point where the ear is attached, or they would come
 * off the head when they turn.
 */
type Ears = (near: string, far: string, at: readonly [Place, Place]) => string;

const cow: Skull = ({ color, other = light(color), spots, wears }, face, { skull, eyes, cheeks, ears }) => {
  // `side` is -1 or 1 and mirrors the shape; the ear on the right is a little darker.
  const ear = (side: number) => oval(12 * side, 0, 15, 7.5, side > 0 ? dark(color, 0.1) : color) + oval(13 * side, 1, 8, 3.6, other);
  // Ears and horns come before the skull, which hides their roots. The muzzle comes after patch
  // and eyes, so that neither shows over it. With `rage`, slanting brows and white lines take the
  // place of the cheeks.
  return (
    ears(ear(-1), ear(1), [
      [-16, -24],
      [32, -24],
    ]) +
    path('M-14-34C-24-44-20-56-13-58C-14-48-8-42-4-38ZM28-36C40-44 38-56 31-59C31-48 24-42 18-38Z', '#e8d8b8') +
    skull +
    (spots ? path('M16-40C34-40 42-24 36-8C24-6 12-20 16-40Z', spots) : '') +
    eyes +
    oval(13, 3, 25, 14, other) +
    oval(4, 0, 3, 2.6, dark(other, 0.4)) +
    oval(23, 0, 3, 2.6, dark(other, 0.4)) +
    (wears === 'rage' ? line('M-10-29L4-24M30-29L17-24', ink, 4) + line('M34 2Q44-4 48 2M34 7Q42 8 46 12', '#ffffff', 3) : cheeks) +
    mouth(13, 8, face.mouth, dark(other, 0.5))
  );
};
const sheep: Skull = ({ color, other = light(color) }, face, { eyes, cheeks, ears }) => {
  // `isDark` is declared further down. That works because this function runs only when a head is
  // drawn, after the module has been evaluated.
  const bDark = isDark({ kind: 'sheep', color, other });
  const ear = (side: number) => oval(12 * side, 0, 15, 7.5, side > 0 ? dark(other, 0.1) : other) + oval(13 * side, 1, 8, 3.6, light(other, 0.25));
  // The plain skull is replaced by a smaller face in its own colour, under five tufts of wool. The
  // tufts form an arch, with heights of -29, -32, -35, -32 and -29. Cheeks appear only with the
  // eyes that make them red.
  return (
    ears(ear(-1), ear(1), [
      [-14, -22],
      [31, -22],
    ]) +
    oval(9, -12, 26, 26, bDark ? other : '#ffe4d4') +
    [-13, -2, 11, 24, 32].map((x, i) => oval(x, -35 + Math.abs(i - 2) * 3, 12.5, 11.5, color)).join('') +
    eyes +
    (face.eyes === 'heart' || face.eyes === 'arc' ? cheeks : '') +
    mouth(13, -1, face.mouth, bDark ? '#fff8ee' : ink)
  );
};
const skulls: Record<Beast['kind'], Skull> = {
  cow,
  sheep,
  cat: ({ color, other = light(color), spots }, face, { skull, eyes, cheeks, ears }) => {
    // `lean` is the ear's own slant, to which the angle of the face is added. Outer and inner
    // shape need the same turn, or the pink would leave the ear.
    const ear = (lean: number) =>
      path('M-11 6L-6-21L12 1Z', color, `transform="rotate(${lean})"`) + path('M-5 3L-3-11L7 1Z', '#ffb0b0', `transform="rotate(${lean})"`);
    // Whiskers come last, so that they lie over muzzle and cheeks.
    return (
      ears(ear(-12), ear(14), [
        [-10, -34],
        [24, -34],
      ]) +
      skull +
      (spots ? line('M3-38V-31M10-39V-31M17-38V-31M-22-14H-15M38-14H32', spots, 3.4) : '') +
      oval(13, -3, 13, 9, other) +
      cheeks +
      eyes +
      oval(13, -8, 3.4, 2.6, '#ff7a8a') +
      mouth(13, -3, face.mouth) +
      line('M-14-2L-28-5M-13 3L-26 6M37-2L50-5M36 3L48 6', light(color, 0.6), 1.8)
    );
  },
  dog: ({ color, other = light(color), spots, wears }, face, { skull, eyes, cheeks, ears }) => {
    // A hanging ear, mirrored by `side`. It runs from its root at -4 down to 30, and is therefore
    // drawn after the skull, over its sides.
    const flap = (c: string, side: number) =>
      path(`M${-4 * side}-4C${16 * side}-6 ${20 * side} 16 ${12 * side} 30C${0} 30 ${-8 * side} 14 ${-4 * side}-4Z`, c);
    // A dog with bolts gets ears in the second colour, a muzzle in a lighter coat colour and an
    // antenna.
    const bMachine = wears === 'bolts';
    const c = bMachine ? other : dark(color, 0.2);
    return (
      skull +
      ears(flap(c, -1), flap(dark(c, 0.1), 1), [
        [-19, -32],
        [34, -32],
      ]) +
      (spots ? oval(-4, -22, 13, 14, spots) : '') +
      oval(15, -2, 16, 12, bMachine ? light(color, 0.4) : other) +
      cheeks +
      eyes +
      oval(15, -7, 5, 3.8, '#4a3038') +
      mouth(15, 0, face.mouth) +
      (bMachine ? line('M8-40V-54', '#5b6c9c', 3.4) + oval(8, -56, 6, 6, '#e8492f') : '')
    );
  },
  pig: ({ color, other = light(color), spots, wears }, face, { skull, eyes, cheeks, ears }) => {
    const ear = (side: number) => path(`M${10 * side} 6C${14 * side}-14 ${4 * side}-20 ${-10 * side}-8L${-6 * side} 8Z`, other);
    const bWild = wears === 'tusks';
    return (
      ears(ear(-1), ear(1), [
        [-11, -36],
        [27, -36],
      ]) +
      skull +
      (bWild ? line('M-8-40L-4-50L2-41L8-53L13-41L20-50L23-40', dark(color, 0.35), 6) : '') +
      (spots ? oval(-10, -26, 9, 8, spots) : '') +
      cheeks +
      eyes +
      mouth(14, 8, face.mouth, dark(other, 0.45)) +
      oval(14, -3, 14, 10, other) +
      oval(9.5, -3, 2.8, 3.8, dark(other, 0.4)) +
      oval(18.5, -3, 2.8, 3.8, dark(other, 0.4)) +
      (bWild ? path('M-3 8C-8 4-8-4-4-8L2 6ZM31 8C36 4 36-4 32-8L26 6Z', '#fff6e0') : '')
    );
  },
  lion: ({ color, other = light(color) }, face, { skull, eyes, cheeks, ears }) => {
    // The mane shows the mood along with the ears. For raised ears each tuft grows by 4 in radius
    // and moves out by 4, so its inner end stays at -20 while the outer one goes from -48 to -56.
    // Below -20 degrees the mane sinks by 14 and is flattened: `headSad` with -56 does this,
    // `headHungry` with -8 doesn't.
    const [rise, hang] = [face.ears > 0 ? 4 : 0, face.ears < -20 ? 14 : 0];
    // Twelve tufts in two alternating colours, 30 degrees apart, form the mane. It must come
    // first, because it lies behind ears and skull.
    return (
      Array.from({ length: 12 }, (_, i) =>
        oval(
          0,
          -34 - rise,
          13,
          14 + rise,
          i % 2 ? other : dark(other, 0.12),
          `transform="translate(8 ${-14 + hang}) rotate(${i * 30}) scale(1 ${hang ? 0.86 : 1})"`,
        ),
      ).join('') +
      ears(oval(0, -2, 9, 9, color), oval(0, -2, 9, 9, color), [
        [-13, -34],
        [29, -34],
      ]) +
      skull +
      oval(14, -2, 15, 10, light(color, 0.5)) +
      cheeks +
      eyes +
      oval(14, -7, 5, 3.6, '#7a3a30') +
      mouth(14, 0, face.mouth)
    );
  },
  /** The horse is drawn from the side, so it has one eye. */
  horse: ({ color, other = light(color) }, face) =>
    path('M-40 30C-34-10-20-40 0-46L8-20C-4-6-10 14-14 36Z', dark(color, 0.16)) +
    path('M-46 24C-42-14-26-46 2-54L4-42C-20-34-32-6-34 28Z', other) +
    path('M-6-44L0-62L8-44Z', color) +
    path('M-12-42C8-52 22-40 34-14C44 4 30 14 20 8C6 0-10-12-12-42Z', color) +
    path('M24-4C34-14 42 2 34 8C28 12 22 10 18 6Z', light(color, 0.5)) +
    g(0, -12, eye(12, face.eyes, false, 1), 0, 0.9) +
    oval(33, -1, 2, 1.6, '#5a3a40') +
    (face.mouth === 'flower' ? flower(30, 4) : '') +
    path('M-4-50C10-48 14-38 10-30C4-36-4-40-8-42Z', other),
};
/**
 * A sheep counts as dark by this exact string, so another dark shade in `other` would need the
 * `dark` flag to get eyes on white.
 */
const isDark = ({ kind, other, dark: bDark = false }: Beast): boolean => bDark || (kind === 'sheep' && other === '#6b5a68');

/**
 * Draws one head around its joint, with the neck band included. The kind's function receives the
 * prepared parts and returns them in its own order.
 */
export function drawHead(beast: Beast, face: Face): string {
  const { kind, color, wears } = beast;
  const bDark = isDark(beast);
  // Loving and happy faces share larger, redder cheeks.
  const bRed = face.eyes === 'heart' || face.eyes === 'arc';
  // A dog's ears hang already, so turning them further down would push them into the face. Any
  // negative angle becomes a slight 6 instead: -8 and -56 look the same.
  const rise = kind === 'dog' && face.ears < 0 ? 6 : face.ears;
  const collar =
    wears === 'collar'
      ? line('M-16 8Q4 22 28 10', '#e8492f', 6) + oval(10, 19, 5, 5, '#ffc53a')
      : wears === 'bell'
        ? line('M-14 14Q6 26 30 14', '#e8492f', 5) + oval(10, 25, 7, 7, '#ffc53a') + oval(10, 28, 2, 2, '#b8741a')
        : '';
  const skull = skulls[kind](beast, face, {
    skull: oval(8, -14, 31, 27, color),
    eyes: eye(-3, face.eyes, bDark, -1) + eye(22, face.eyes, bDark, 1),
    cheeks: bRed
      ? oval(-12, -5, 7, 5, '#ff5f5f', 'opacity=".45"') + oval(32, -5, 6, 5, '#ff5f5f', 'opacity=".45"')
      : oval(-11, -5, 5, 3.5, '#ff7a5c', 'opacity=".35"') + oval(31, -5, 4.5, 3.5, '#ff7a5c', 'opacity=".35"'),
    // Opposite angles move both ears up or down together. With 34, the middle of a cow's left ear
    // goes from (-12, 0) to about (-10, -7), which is upward, and the right one mirrors it.
    ears: (near, far, [at, farAt]) => g(...at, near, rise) + g(...farAt, far, -rise),
  });
  // The neck band precedes the skull, so the chin covers its upper edge. Scaling happens around 0,
  // the joint, so the head stays attached. The `mark` bone uses the same `headSize`, which keeps
  // bows and freckles in place.
  return `<g transform="scale(${headSize[kind]})">${collar}${skull}</g>`;
}

/** Things that an animal of any kind wears, or that show its mood. */
export const moodThings = {
  /** An empty bowl upside down on the head: the animal is hungry. */
  bowl:
    rect(-12, -37, 24, 8, '#1d5293', 3) +
    path('M-33 0C-33-24-20-33 0-33S33-24 33 0Z', '#f4f8ff') +
    path('M10-32C26-28 33-18 33 0H20C20-14 18-26 10-32Z', '#cfdcf0') +
    path('M-32-10H32L33 0H-33Z', '#2f74c0') +
    rect(-37, -3, 74, 7, '#1d5293', 3.5) +
    oval(-13, -21, 4.6, 6.4, '#fff'),
  /** A small rain cloud over the head of a sad animal. */
  cloud:
    line('M-22 16l-4 14M2 18l-4 16M24 16l-4 14', '#5f9fe0', 5) +
    oval(-22, 2, 20, 15, '#8a86a8') +
    oval(22, 2, 20, 15, '#7c789c') +
    oval(0, -8, 24, 20, '#9a96b6') +
    rect(-34, 0, 68, 17, '#7c789c', 8) +
    oval(-8, -14, 10, 6, '#c4c0d8'),
  hearts:
    path(heart, '#ff5f8a', 'transform="scale(2.6)"') +
    oval(-9, -12, 4, 4.6, '#ffd0dc') +
    path(heart, '#ff8fa8', 'transform="translate(-34 16) rotate(-16) scale(1.4)"'),
  /** Stars over the head of an animal that is proud. One that is in love has hearts. */
  stars: [
    [-30, 8, 0.9],
    [-12, -12, 1.3],
    [14, -14, 1.4],
    [32, 6, 1],
  ]
    .map(([x, y, size]) =>
      g(x!, y!, path('M0-11L3.300-4L11-3L5.300 2.400L6.800 10L0 6.200L-6.800 10L-5.300 2.400L-11-3L-3.300-4Z', '#ffc53a'), 0, size),
    )
    .join(''),
  // Small marks on the head, by which the player recognises an animal among thirty. Their coordinates are those of the head.
  bow: path('M27-42L13-51V-33ZM27-42L41-51V-33Z', '#e8492f') + oval(27, -42, 5, 5.4, '#b53321') + line('M17-46v8M37-46v8', '#ff8a70', 2),
  /** The horns of a ram. */
  horns: [1, -1]
    .map((side) => {
      // One curl serves both horns: the second is mirrored, and the shifts of 4 and 14 put the
      // pair evenly around x = 9. The curl is stroked twice, 12 wide in dark and 8 wide in light,
      // which leaves an outline of 2 on either side.
      const curl = 'M-20-21C-38-27-45-3-31 4C-20 9-14-5-23-7';
      return `<g transform="translate(${9 - 5 * side} -8) scale(${side} 1)">${line(curl, '#b98a58', 12)}${line(curl, '#e6c08a', 8)}${line('M-31-20l-3 6M-38-9l7 1M-33 2l3-6', '#b98a58', 2)}</g>`;
    })
    .join(''),
  plaster: g(-9, -33, rect(-12, -4.5, 24, 9, '#f6d0a4', 4) + rect(-4, -4.5, 8, 9, '#e2b07c', 1), -24),
  straw: line('M22 7Q36 10 50 2', '#d9a63a', 3.4) + line('M44 5L53 0M46 5L54 7', '#f0c860', 3),
  freckles: [
    [-13, -9],
    [-8, -3],
    [-16, -2],
    [31, -9],
    [35, -3],
    [29, -2],
  ]
    .map(([x, y]) => oval(x!, y!, 1.9, 1.9, '#b8663a'))
    .join(''),
  daisy:
    [0, 60, 120, 180, 240, 300].map((turn) => oval(0, -7, 4, 6, '#ffffff', `transform="translate(-13 -42) rotate(${turn})"`)).join('') +
    oval(-13, -42, 4.6, 4.6, '#ffc53a'),
  leaf: path('M8-40C4-56 20-64 30-60C30-48 20-40 8-40Z', '#6fbf4f') + line('M8-40Q16-50 26-56', '#3f8a3a', 2.4),
  /** Squinting eyes and a hanging tongue, for an animal of poor quality. */
  silly:
    [-11, 14]
      .map((x) => oval(x, 20, 10.5, 11, '#fff') + oval(x + (x < 0 ? 4.5 : -4.5), 21, 4.4, 5, ink) + oval(x + (x < 0 ? 6 : -3), 19, 1.6, 1.6, '#fff'))
      .join('') +
    path('M4 44H14V54C14 62 4 62 4 54Z', '#ff7a8a') +
    line('M9 45V54', '#e0506a', 1.8),
  /** Signs of good breeds: rosette, wreath and, for the best, crown. */
  rosette:
    path('M-4 0L-10 18L-2 14L2 22L8 2Z', '#e8492f') +
    [0, 60, 120, 180, 240, 300].map((turn) => g(2, -4, oval(0, -8, 6, 6, '#ff7a5c'), turn)).join('') +
    oval(2, -4, 8, 8, '#fff3cf'),
  wreath:
    path('M-30 0Q0 14 30 0Q0-10-30 0Z', '#4a9a48') +
    [-26, -13, 0, 13, 26]
      .map((x, i) =>
        g(
          x,
          3 - Math.abs(i - 2) * 1.6,
          [0, 72, 144, 216, 288].map((turn) => g(0, 0, oval(0, -5, 4, 5, i % 2 ? '#ffd45e' : '#ff8fb0'), turn)).join('') + oval(0, 0, 3, 3, '#fff'),
        ),
      )
      .join(''),
  crown:
    path('M-26 2L-30-26L-14-12L0-34L14-12L30-26L26 2Z', '#ffc53a') +
    path('M6 2L0-34L14-12L30-26L26 2Z', '#f0a92e') +
    rect(-27, -3, 54, 8, '#ffe08a', 3) +
    oval(0, -10, 4.5, 5, '#e8492f') +
    [-30, 0, 30].map((x) => oval(x, x ? -27 : -36, 4, 4, '#fff3cf')).join(''),
  /** A helmet, for animals on building sites. */
  helmet:
    path('M-30 0C-30-24-16-34 0-34S30-24 30 0Z', '#ffc53a') +
    path('M8-33C22-30 30-20 30 0H18C18-14 16-26 8-33Z', '#dd9322') +
    rect(-5, -38, 10, 30, '#ffe08a', 4) +
    rect(-36, -4, 72, 8, '#dd9322', 4),
};
