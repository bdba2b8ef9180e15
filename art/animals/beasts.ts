import { dark, light, line, oval, path, rect } from '../gen/svg';

type Kind = 'cat' | 'dog' | 'cow' | 'sheep' | 'pig' | 'lion' | 'horse';
export interface Beast {
  kind: Kind;
  color: string;
  /** Feet, muzzle, mane: what has another colour. */
  other?: string;
  spots?: string;
  /** 1 is a grown one. */
  size?: number;
  wears?: 'collar' | 'bolts' | 'bell' | 'rage';
}

/** Half the length and the height of the trunk, the legs, and how large the head is beside a cat's. */
const builds: Record<Kind, { long: number; high: number; leg: number; thick: number; head: number }> = {
  cat: { long: 42, high: 26, leg: 26, thick: 15, head: 1 },
  dog: { long: 48, high: 28, leg: 36, thick: 17, head: 1.1 },
  cow: { long: 86, high: 48, leg: 52, thick: 26, head: 1.6 },
  sheep: { long: 62, high: 44, leg: 34, thick: 16, head: 1.15 },
  pig: { long: 70, high: 44, leg: 28, thick: 22, head: 1.45 },
  lion: { long: 64, high: 34, leg: 42, thick: 22, head: 1.4 },
  horse: { long: 82, high: 42, leg: 74, thick: 22, head: 1.4 },
};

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
  calf: { kind: 'cow', color: '#fff8ee', other: '#ffb9b0', spots: '#6b6078', size: 0.62 },
  bull: { kind: 'cow', color: '#6b4a4a', other: '#d8a8a0', wears: 'rage' },
  sheep: { kind: 'sheep', color: '#fff8ee', other: '#6b5a68' },
  sheepShorn: { kind: 'sheep', color: '#f4dcc8', other: '#6b5a68', wears: 'bell' },
  lamb: { kind: 'sheep', color: '#fff8ee', other: '#f0c8b8', size: 0.62 },
  pig: { kind: 'pig', color: '#ffb9c0', other: '#ff8fa0' },
  pigYoung: { kind: 'pig', color: '#ffc4c8', other: '#ff9aa8', size: 0.76 },
  piglet: { kind: 'pig', color: '#ffd0d0', other: '#ffa4b0', size: 0.5 },
  pigOld: { kind: 'pig', color: '#d8a8a8', other: '#b87a80', spots: '#b88a90' },
  lion: { kind: 'lion', color: '#f4b85a', other: '#c8703a' },
  horse: { kind: 'horse', color: '#b8744a', other: '#5a3a3a' },
};

export const beastParts = ['tail', 'legBackB', 'legFrontB', 'trunk', 'legBackF', 'legFrontF', 'head'] as const;
export type BeastPart = (typeof beastParts)[number];

/** Where the parts hang, in the space of the trunk's middle. y grows downward. */
export function joints({ kind }: Beast): Record<BeastPart, readonly [x: number, y: number]> {
  const { long, high } = builds[kind];
  const [rear, front, hip] = [-long * 0.62, long * 0.62, high * 0.5];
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
/** How high the trunk's middle stands. */
export const standing = ({ kind }: Beast): number => builds[kind].leg + builds[kind].high * 0.5;

const eyes = (shut: boolean) =>
  [-2, 21]
    .map((x) =>
      shut ? line(`M${x - 5}-15Q${x}-10 ${x + 5}-15`, '#43261f', 3) : oval(x, -16, 4.6, 6, '#43261f') + oval(x + 1.6, -18.5, 1.7, 1.9, '#ffffff'),
    )
    .join('');

function head({ kind, color, other = light(color), spots, wears }: Beast, shut: boolean): string {
  const shade = dark(color, 0.16);
  const face = oval(8, -14, 31, 27, color);
  const nose = oval(15, -6, 4, 3, '#5a3a40');
  const mouth = line('M8-1Q12 3 15-2Q19 3 23-1', '#5a3a40', 2.4);
  const cheeks = oval(-11, -6, 5, 3.5, '#ff7a5c', 'opacity=".35"') + oval(31, -6, 4.5, 3.5, '#ff7a5c', 'opacity=".35"');
  const ear = (x: number, lean: number, inside: string) =>
    path('M-10 6L-5-20L11 0Z', color, `transform="translate(${x} -34) rotate(${lean})"`) +
    path('M-5 3L-3-11L6 0Z', inside, `transform="translate(${x} -34) rotate(${lean})"`);
  const floppy = (c: string) =>
    path('M-20-34C-34-34-38-14-30-2C-20-4-14-20-14-30Z', c) + path('M32-36C44-32 46-16 40-6C32-10 28-22 26-32Z', dark(c, 0.1));
  const sideways = (c: string) =>
    oval(-26, -24, 14, 7, c, 'transform="rotate(-14 -26 -24)"') + oval(42, -24, 12, 6, dark(c, 0.1), 'transform="rotate(16 42 -24)"');
  switch (kind) {
    case 'cat':
      return (
        ear(-10, -12, '#ffb0b0') +
        ear(24, 14, '#ffb0b0') +
        face +
        (spots ? line('M3-38V-31M10-39V-31M17-38V-31M-22-14H-15M38-14H32', spots, 3.4) : '') +
        oval(13, -4, 12, 8, other) +
        cheeks +
        eyes(shut) +
        oval(13, -8, 3, 2.2, '#ff7a8a') +
        line('M8-3Q11 0 13-4Q16 0 19-3', '#5a3a40', 2.2) +
        line('M-14-2L-26-4M-13 3L-24 5M36-2L46-4M35 3L44 5', light(color, 0.6), 1.6)
      );
    case 'dog':
      return (
        face +
        floppy(wears === 'bolts' ? other : shade) +
        (spots ? oval(-4, -22, 13, 14, spots) : '') +
        oval(15, -3, 15, 11, wears === 'bolts' ? light(color, 0.4) : other) +
        cheeks +
        eyes(shut) +
        nose +
        mouth +
        (wears === 'bolts' ? oval(8, -46, 5, 5, '#e8492f') + line('M8-42V-36', '#5b6c9c', 3) : '')
      );
    case 'cow':
      return (
        sideways(color) +
        path('M-14-34C-24-44-20-54-13-56C-14-48-8-42-4-38ZM28-36C40-44 38-54 31-57C31-48 24-42 18-38Z', '#e8d8b8') +
        face +
        (spots ? oval(24, -22, 12, 13, spots) : '') +
        eyes(shut) +
        oval(13, 2, 24, 14, other) +
        oval(5, 1, 3, 2.4, dark(other, 0.35)) +
        oval(22, 1, 3, 2.4, dark(other, 0.35)) +
        (wears === 'rage'
          ? line('M-10-28L4-22M30-28L17-22', '#43261f', 4) + line('M34 2Q44-4 48 2M34 7Q42 8 46 12', '#ffffff', 3)
          : line('M8 9Q13 12 19 9', dark(other, 0.3), 2.4))
      );
    case 'sheep':
      return (
        sideways(other) +
        oval(9, -12, 25, 25, other === '#f0c8b8' ? '#ffe4d4' : other) +
        [-13, -2, 11, 24, 32].map((x, i) => oval(x, -34 + Math.abs(i - 2) * 3, 12, 11, color)).join('') +
        (other === '#6b5a68' ? [-2, 21].map((x) => oval(x, -15, 7, 7.5, '#fff8ee')).join('') : '') +
        eyes(shut) +
        line('M9-3Q13 0 17-3', other === '#6b5a68' ? '#fff8ee' : '#5a3a40', 2.4)
      );
    case 'pig':
      return (
        path('M-20-30C-30-46-20-50-6-40ZM36-30C44-46 34-50 22-40Z', other) +
        face +
        (spots ? oval(-8, -26, 9, 8, spots) : '') +
        cheeks +
        eyes(shut) +
        oval(14, -3, 13, 9.5, other) +
        oval(9.5, -3, 2.6, 3.4, dark(other, 0.35)) +
        oval(18.5, -3, 2.6, 3.4, dark(other, 0.35)) +
        line('M8 9Q13 12 19 9', dark(other, 0.3), 2.4)
      );
    case 'lion':
      return (
        Array.from({ length: 12 }, (_, i) =>
          oval(0, -34, 13, 14, i % 2 ? other : dark(other, 0.12), `transform="translate(8 -14) rotate(${i * 30})"`),
        ).join('') +
        oval(-13, -36, 9, 9, color) +
        oval(29, -36, 9, 9, color) +
        face +
        oval(14, -3, 14, 9, light(color, 0.5)) +
        cheeks +
        eyes(shut) +
        nose +
        mouth
      );
    default:
      return (
        path('M-40 30C-34-10-20-40 0-46L8-20C-4-6-10 14-14 36Z', shade) +
        path('M-46 24C-42-14-26-46 2-54L4-42C-20-34-32-6-34 28Z', other) +
        path('M-6-44L0-62L8-44Z', color) +
        path('M-12-42C8-52 22-40 34-14C44 4 30 14 20 8C6 0-10-12-12-42Z', color) +
        path('M24-4C34-14 42 2 34 8C28 12 22 10 18 6Z', light(color, 0.5)) +
        (shut ? line('M8-28Q12-23 17-27', '#43261f', 3) : oval(12, -28, 4, 5, '#43261f') + oval(13.4, -30, 1.5, 1.6, '#ffffff')) +
        oval(33, -1, 2, 1.6, '#5a3a40') +
        path('M-4-50C10-48 14-38 10-30C4-36-4-40-8-42Z', other)
      );
  }
}

/** Every part round its own joint. */
export function drawBeast(beast: Beast): Record<BeastPart | 'headShut', string> {
  const { kind, color, other = light(color), spots, wears } = beast;
  const { long, high, leg, thick, head: headSize } = builds[kind];
  const hoof = { cat: other, dog: other, cow: '#6b5a60', sheep: '#5a4a58', pig: dark(other, 0.2), lion: color, horse: '#4a3838' }[kind];
  const limb = (far: boolean) => {
    const c = kind === 'sheep' ? (other === '#6b5a68' ? other : '#ffe4d4') : color;
    const tone = far ? dark(c, 0.2) : c;
    const reach = leg - thick * 0.2;
    return (
      line(`M0 0V${reach - thick * 0.3}`, tone, thick) +
      rect(-thick * 0.55, reach - thick * 0.34, thick * 1.24, thick * 0.54, far ? dark(hoof, 0.2) : hoof, thick * 0.2)
    );
  };
  const wool = kind === 'sheep' && wears !== 'bell';
  const ring = Array.from({ length: 14 }, (_, i) => (i / 14) * 2 * Math.PI);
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
  const tails: Record<Kind, string> = {
    cat: line('M0 0C-22-6-16-34-30-40', color, 10) + line('M-27-37L-30-40', other, 10),
    dog: line('M0 0C-12-8-18-18-16-30', color, 10),
    cow: line('M0 0C-14 4-14 22-12 36', color, 6) + oval(-12, 42, 7, 11, spots ?? dark(color, 0.3)),
    sheep: oval(-6, 2, 12, 11, color),
    pig: line('M0 0C-10-4-16 4-10 8C-4 10-4 0-12-4', other, 5),
    lion: line('M0 0C-22 0-22-22-34-24', color, 8) + oval(-36, -26, 9, 10, other),
    horse: path('M4-6C-26-6-30 30-22 60C-10 50-4 20 6 8Z', other),
  };
  const scaled = (svg: string) => `<g transform="scale(${headSize})">${svg}</g>`;
  const collar =
    wears === 'collar'
      ? line('M-16 6Q4 20 28 8', '#e8492f', 6) + oval(10, 17, 5, 5, '#ffc53a')
      : wears === 'bell'
        ? line('M-14 12Q6 24 30 12', '#e8492f', 5) + oval(10, 23, 7, 7, '#ffc53a') + oval(10, 26, 2, 2, '#b8741a')
        : '';
  return {
    tail: tails[kind],
    legBackB: limb(true),
    legFrontB: limb(true),
    trunk,
    legBackF: limb(false),
    legFrontF: limb(false),
    head: scaled(collar + head(beast, false)),
    headShut: scaled(collar + head(beast, true)),
  };
}
