/*
 * Holds the table of animals and turns an entry into SVG fragments, one per body part and one per
 * face. The measures in `builds` drive both the places of the joints and the drawings, so that a
 * part drawn around its own origin fits once it is put at its joint. Colours and things worn come
 * from the entry. Heads are left to `drawHead`, which runs once for each entry of `beastFaces`.
 * The animals look to the right: tails lie at negative x and heads at positive x.
 */
import { dark, light, line, oval, path, rect } from '../gen/svg';
import { type BeastFace, beastFaces, drawHead } from './faces';

/**
 * A new kind also needs a build, a hoof colour and a tail here, and a skull and a head size in
 * `faces`. The mapped types and the indexing by kind make the compiler ask for them.
 */
type Kind = 'cat' | 'dog' | 'cow' | 'sheep' | 'pig' | 'lion' | 'horse';
export interface Beast {
  kind: Kind;
  color: string;
  /** Colour of feet, muzzle or mane. */
  other?: string;
  /**
   * Colour of patches, which become stripes on a cat. A trunk with wool ignores it.
   */
  spots?: string;
  /** 1 for a grown animal. */
  size?: number;
  /**
   * `collar` and `bell` go around the neck of any kind. The others act on single kinds: `bolts` on
   * the trunk and on a dog's head, `rage` on a cow's face, `tusks` on a pig's. On a sheep, `bell`
   * also means a smooth trunk without wool.
   */
  wears?: 'collar' | 'bolts' | 'bell' | 'rage' | 'tusks';
  /** Whether the coat is so dark that the eyes are drawn on white. */
  dark?: boolean;
}

/** Measures of each kind: `long` is half the length of the trunk, `high` its height, `leg` and `thick` length and thickness of a leg. */
const builds: Record<Kind, { long: number; high: number; leg: number; thick: number }> = {
  cat: { long: 42, high: 26, leg: 26, thick: 15 },
  dog: { long: 48, high: 28, leg: 36, thick: 17 },
  cow: { long: 86, high: 48, leg: 52, thick: 26 },
  sheep: { long: 62, high: 44, leg: 34, thick: 16 },
  pig: { long: 70, high: 44, leg: 28, thick: 22 },
  lion: { long: 64, high: 34, leg: 42, thick: 22 },
  horse: { long: 82, high: 42, leg: 74, thick: 22 },
};

/**
 * `size` has no effect on joints or drawings here: `calf` gets the same measures as `cow`, and its
 * 0.62 is left for whoever places the animal.
 */
export const beasts: Record<string, Beast> = {
  cat: { kind: 'cat', color: '#ff9f4a', other: '#fff0dc', spots: '#e07a24' },
  catGrey: { kind: 'cat', color: '#a9a6bc', other: '#f4f0f8', spots: '#827e9c' },
  catBlack: { kind: 'cat', color: '#4a4560', other: '#f4f0f8' },
  catWhite: { kind: 'cat', color: '#fff4e6', other: '#ffd9c2', spots: '#ffb070' },
  dog: { kind: 'dog', color: '#d99a58', other: '#fff0dc', wears: 'collar' },
  dogBlack: { kind: 'dog', color: '#4f4a64', other: '#f4f0f8' },
  dogWhite: { kind: 'dog', color: '#f8f0e6', other: '#d99a58', spots: '#d99a58' },
  dogMachine: { kind: 'dog', color: '#a9b8d0', other: '#5b6c9c', wears: 'bolts' },
  cow: { kind: 'cow', color: '#fff8ee', other: '#ffb9b0', spots: '#5a5068', wears: 'bell' },
  cowBrown: { kind: 'cow', color: '#b8744a', other: '#f0c8a8', spots: '#f4e0c8' },
  cowPied: { kind: 'cow', color: '#fff4e2', other: '#ffc4a8', spots: '#c07a48', wears: 'bell' },
  calf: { kind: 'cow', color: '#fff8ee', other: '#ffb9b0', spots: '#6b6078', size: 0.62 },
  bull: { kind: 'cow', color: '#6b4a4a', other: '#d8a8a0', wears: 'rage' },
  sheep: { kind: 'sheep', color: '#fff8ee', other: '#6b5a68' },
  sheepShorn: { kind: 'sheep', color: '#f4dcc8', other: '#6b5a68', wears: 'bell' },
  sheepBrown: { kind: 'sheep', color: '#c49a74', other: '#6b5a68' },
  sheepPied: { kind: 'sheep', color: '#f0d8b8', other: '#f0c8b8' },
  lamb: { kind: 'sheep', color: '#fff8ee', other: '#f0c8b8', size: 0.62 },
  pig: { kind: 'pig', color: '#ffb9c0', other: '#ff8fa0' },
  pigYoung: { kind: 'pig', color: '#ffc4c8', other: '#ff9aa8', size: 0.76 },
  piglet: { kind: 'pig', color: '#ffd0d0', other: '#ffa4b0', size: 0.5 },
  pigOld: { kind: 'pig', color: '#d8a8a8', other: '#b87a80', spots: '#b88a90' },
  pigSpotted: { kind: 'pig', color: '#fff0e4', other: '#ffa4b0', spots: '#6b6078' },
  pigBlack: { kind: 'pig', color: '#6a6078', other: '#c08a9c', dark: true },
  pigWild: { kind: 'pig', color: '#8a6a5a', other: '#c89a88', wears: 'tusks' },
  lion: { kind: 'lion', color: '#f4b85a', other: '#c8703a' },
  horse: { kind: 'horse', color: '#b8744a', other: '#5a3a3a' },
};

/**
 * Far legs stand before the trunk, near legs and head after it, which is the order of drawing from
 * back to front. `as const` keeps the literal names from which `BeastPart` is derived.
 */
export const beastParts = ['tail', 'legBackB', 'legFrontB', 'trunk', 'legBackF', 'legFrontF', 'head'] as const;
export type BeastPart = (typeof beastParts)[number];

/** Places of the joints, counted from the middle of the trunk. y grows downward. */
export function joints({ kind }: Beast): Record<BeastPart, readonly [x: number, y: number]> {
  const { long, high } = builds[kind];
  // The hip lies half a trunk below the middle, and `standing` adds that same half to the leg, so
  // feet meet the ground. For a cow the middle is at 52 + 24 = 76 and the hip 24 lower, which
  // leaves 52, the length of its leg.
  const [rear, front, hip] = [-long * 0.62, long * 0.62, high * 0.5];
  // The far legs are moved forward and the near ones back by 6, so that both of a pair can be
  // seen: a cow's rear legs are at about -41 and -59. `measure` in the mood motions adds the 6
  // back to `legFrontF`, so the two must change together.
  return {
    tail: [-long * 0.92, -high * 0.3],
    legBackB: [rear + 12, hip],
    legFrontB: [front + 10, hip],
    trunk: [0, 0],
    legBackF: [rear - 6, hip],
    legFrontF: [front - 6, hip],
    head: [long * (kind === 'horse' ? 1.02 : 0.8), -high * (kind === 'horse' ? 1.5 : 0.55)],
  };
}
/** Height of the trunk's middle above the ground. */
export const standing = ({ kind }: Beast): number => builds[kind].leg + builds[kind].high * 0.5;

/** Draws each part around its own joint. */
export function drawBeast(beast: Beast): Record<BeastPart | BeastFace, string> {
  const { kind, color, other = light(color), spots, wears } = beast;
  const { long, high, leg, thick } = builds[kind];
  const hoof = { cat: other, dog: other, cow: '#6b5a60', sheep: '#5a4a58', pig: dark(other, 0.2), lion: color, horse: '#4a3838' }[kind];
  // Draws a leg downward from the joint at 0. The foot's lower edge comes out at exactly `leg`,
  // because the 0.2 and 0.34 of `thick` taken away equal the 0.54 of its height. For a cow the
  // foot runs from 37.96 to 52.
  const limb = (far: boolean) => {
    // A sheep's legs match its face, not its wool: dark for this one value of `other`, pale for
    // any other. The sheep's head makes the same choice through `isDark`, so the value must stay
    // the same in both.
    const c = kind === 'sheep' ? (other === '#6b5a68' ? other : '#ffe4d4') : color;
    const tone = far ? dark(c, 0.2) : c;
    const reach = leg - thick * 0.2;
    return (
      line(`M0 0V${reach - thick * 0.3}`, tone, thick) +
      rect(-thick * 0.55, reach - thick * 0.34, thick * 1.24, thick * 0.54, far ? dark(hoof, 0.2) : hoof, thick * 0.2)
    );
  };
  const wool = kind === 'sheep' && wears !== 'bell';
  // Fourteen angles about 26 degrees apart. The last stops short of a full turn, so no tuft is
  // drawn twice.
  const ring = Array.from({ length: 14 }, (_, i) => (i / 14) * 2 * Math.PI);
  // Later shapes cover earlier ones. In both variants a darker shape sits slightly lower than the
  // coat and shows beneath it as shade. With wool, two rings of tufts make the edge and one oval
  // fills the middle; otherwise patches go on top of the coat and the highlight over them.
  const trunk = wool
    ? ring.map((a) => oval(Math.round(Math.cos(a) * long * 0.84), Math.round(Math.sin(a) * high * 0.78) + 3, 18, 17, dark(color, 0.12))).join('') +
      ring.map((a) => oval(Math.round(Math.cos(a) * long * 0.8), Math.round(Math.sin(a) * high * 0.72) - 2, 17, 16, color)).join('') +
      oval(0, 0, long * 0.86, high * 0.8, color) +
      line('M-30-8q6 7 12 0M0-18q6 7 12 0M-8 10q6 7 12 0M24 2q6 7 12 0', dark(color, 0.14), 3)
    : oval(0, 2, long, high * 0.92, dark(color, 0.16)) +
      oval(0, -2, long, high * 0.88, color) +
      (spots
        ? kind === 'cat'
          ? line(`M${-long * 0.4}-${high * 0.8}v12M${-long * 0.1}-${high * 0.84}v13M${long * 0.2}-${high * 0.8}v12`, spots, 4.5)
          : oval(-long * 0.4, -high * 0.24, long * 0.28, high * 0.42, spots) +
            oval(long * 0.24, high * 0.1, long * 0.2, high * 0.32, spots) +
            oval(long * 0.1, -high * 0.62, long * 0.16, high * 0.16, spots)
        : '') +
      oval(-long * 0.2, -high * 0.56, long * 0.34, high * 0.13, light(color, 0.5), 'opacity=".6"') +
      (wears === 'bolts'
        ? [-0.6, 0, 0.6].map((q) => oval(long * q, 4, 3.5, 3.5, '#5b6c9c')).join('') + line(`M${-long * 0.7}-6H${long * 0.7}`, dark(color, 0.25), 2.5)
        : '') +
      (kind === 'cow' ? oval(-long * 0.26, high * 0.82, 15, 9, other) : '');
  // Each tail starts near 0, its joint, so it swings from its root when the bone turns.
  const tails: Record<Kind, string> = {
    cat: line('M0 0C-22-6-16-34-30-40', color, 10) + line('M-27-37L-30-40', other, 10),
    dog: line('M0 0C-12-8-18-18-16-30', color, 10),
    cow: line('M0 0C-14 4-14 22-12 36', color, 6) + oval(-12, 42, 7, 11, spots ?? dark(color, 0.3)),
    sheep: oval(-6, 2, 12, 11, color),
    pig: line('M0 0C-10-4-16 4-10 8C-4 10-4 0-12-4', other, 5),
    lion: line('M0 0C-22 0-22-22-34-24', color, 8) + oval(-36, -26, 9, 10, other),
    horse: path('M4-6C-26-6-30 30-22 60C-10 50-4 20 6 8Z', other),
  };
  // Every key of `beastFaces` becomes a picture of the same name, and the motions choose heads by
  // these names. The cast is needed because `Object.fromEntries` loses the keys.
  return {
    tail: tails[kind],
    legBackB: limb(true),
    legFrontB: limb(true),
    trunk,
    legBackF: limb(false),
    legFrontF: limb(false),
    ...(Object.fromEntries(Object.entries(beastFaces).map(([name, face]) => [name, drawHead(beast, face)])) as Record<BeastFace, string>),
  };
}
