/*
 * Builds the stall scenery, the open and shut mussels, five coloured glows and a pearl bust as SVG
 * pictures. Helpers return SVG strings drawn around an origin, and drawn gives each finished
 * picture its size. A mussel takes one colour and derives its shell shades from it. Everything is
 * put together when the module loads, and later strings paint over earlier ones, so the order of
 * the additions is the stacking order.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { emoji } from '../things/emoji';
import { water as things } from '../things/water';

/**
 * Centres an icon on x, y. Dividing by 32 treats the source art as a 32-unit square, so size 42
 * gives a scale of 1.3125. The sea things win over an emoji of the same name, and a name has to
 * exist in one of the two.
 */
const thing = (icon: string, x: number, y: number, size: number): string =>
  g(x - size / 2, y - size / 2, things[icon as keyof typeof things] ?? emoji(icon)!, 0, size / 32);

// ——— the stall, around the middle of the screen

const [WIDE, HIGH] = [1640, 672] as const;
/**
 * Spreads the icons evenly from x + 34 to x + w - 26: for w = 190 and four icons the step is 130 /
 * 3, about 43. Math.max keeps a single icon from dividing zero by zero, which would put NaN into
 * the drawing.
 */
const shelf = (x: number, y: number, w: number, icons: readonly string[]): string =>
  rect(x, y, w, 11, '#c98d5c', 4) +
  rect(x + 14, y + 10, 9, 18, '#a8744c') +
  rect(x + w - 23, y + 10, 9, 18, '#a8744c') +
  icons.map((icon, i) => thing(icon, x + 34 + (i * (w - 60)) / Math.max(1, icons.length - 1), y - 20, 42)).join('');
const shop = drawn(
  WIDE,
  HIGH,
  rect(0, 0, WIDE, HIGH, '#bfe4ea') +
    Array.from({ length: 21 }, (_, i) => rect(i * 80, 0, 78, HIGH, i % 2 ? '#b6dee6' : '#c4e8ee')).join('') +
    rect(0, 0, WIDE, 60, '#8fc4d0') +
    shelf(330, 210, 190, ['spiral-shell', 'scallop', 'starfish', 'coral']) +
    shelf(1130, 190, 190, ['clam', 'sea-urchin', 'scallop']) +
    shelf(60, 250, 190, ['scallop', 'coral', 'clam']) +
    shelf(1400, 240, 180, ['starfish', 'spiral-shell']),
);
const counter = drawn(
  WIDE,
  210,
  rect(0, 12, WIDE, 200, '#b9825a') +
    rect(0, 0, WIDE, 24, '#e2b47a', 5) +
    rect(0, 0, WIDE, 8, '#f0cf9c', 3) +
    Array.from({ length: 15 }, (_, i) => rect(8 + i * 116, 38, 104, 190, '#a8714c', 8) + rect(14 + i * 116, 44, 92, 180, '#b17a54', 6)).join(''),
);
/** The crate, filled with ice. */
const crate = drawn(
  150,
  74,
  path('M6 22H144L132 70H18Z', '#8a5a3c') +
    path('M10 16Q30 2 48 12Q70-2 92 10Q118 0 140 18L136 32H14Z', '#e4f6fb') +
    path('M30 20L42 10L52 22ZM74 18L88 8L98 22ZM112 22L122 12L132 24Z', '#ffffff') +
    rect(4, 26, 142, 13, '#c98d5c', 4) +
    rect(10, 46, 130, 12, '#b9825a', 4),
);

// ——— patients

const fan = (w: number, h: number, n: number): string => {
  // Gives a point on the upper half of an ellipse: i = 0 is the left end, n / 2 the top and i = n
  // the right end. k above 1 pushes the point outward.
  const at = (i: number, k = 1) => {
    const angle = Math.PI + (i / n) * Math.PI;
    return `${(Math.cos(angle) * w * k).toFixed(1)} ${(Math.sin(angle) * h * k).toFixed(1)}`;
  };
  // Each rib is a curve whose control point sits half a step on and 10% further out, which
  // scallops the edge. With h = 224 and n = 9 the middle control is at y -246.4. The path stays
  // open, so the caller adds the lower edge and the closing Z.
  return `M${at(0)}${Array.from({ length: n }, (_, i) => `Q${at(i + 0.5, 1.1)} ${at(i + 1)}`).join('')}`;
};
/**
 * Has to come last in an open mussel, because its wavy upper edge covers the lower part of the
 * mouth.
 */
const lower = (c: string): string =>
  path(
    'M-206 22C-196 96-110 132 0 132S196 96 206 22C176 60 150 40 126 62C104 82 78 62 52 78C30 92 8 78-10 84C-36 92-56 72-82 78C-110 82-122 52-150 58C-176 60-186 42-206 22Z',
    c,
  ) +
  path('M-206 22C-196 96-110 132 0 132C-90 122-160 90-182 44C-190 38-198 32-206 22Z', light(c, 0.25)) +
  line('M-130 74Q-110 110-70 122M-62 92Q-50 114-28 126M12 96V128M70 90Q62 114 44 124M132 72Q118 104 88 116', dark(c, 0.25), 5);
const shadow = oval(0, 128, 206, 18, C.shade, 'opacity=".26"');

/** Draws an open mussel. */
const open = (c: string): string =>
  shadow +
  path(`${fan(204, 224, 9)}L150 44H-150Z`, dark(c, 0.25)) +
  path(`${fan(186, 204, 9)}L140 40H-140Z`, '#f6e6f4') +
  path(`${fan(160, 172, 9)}L120 36H-120Z`, '#dff0fa') +
  path(`${fan(124, 126, 9)}L100 34H-100Z`, '#fbe4ee') +
  oval(-52, -70, 31, 34, '#fff') +
  oval(50, -70, 31, 34, '#fff') +
  oval(-44, -58, 15, 18, '#33304a') +
  oval(44, -58, 15, 18, '#33304a') +
  oval(-39, -65, 5.5, 6, '#fff') +
  oval(49, -65, 5.5, 6, '#fff') +
  line('M-92-112Q-58-140-22-118M92-112Q58-140 22-118', dark(c, 0.25), 10) +
  oval(-100, -30, 24, 14, '#ff9fb4', 'opacity=".6"') +
  oval(100, -30, 24, 14, '#ff9fb4', 'opacity=".6"') +
  path('M-170 26C-120-14 120-14 170 26C150 92 70 112 0 112S-150 92-170 26Z', '#a8485e') +
  path('M-110 70C-70 36 70 36 110 70C70 104-70 104-110 70Z', '#e8788c') +
  line('M0 60V92', '#d0607a', 5) +
  lower(c);
/** Draws a closed mussel. */
const shut = (c: string): string =>
  shadow +
  path(`${fan(204, 150, 9)}C196 96 110 132 0 132S-196 96-204 0Z`, c) +
  path('M-204 0C-206-40-150-130-60-146C-140-96-168-30-170 20C-190 16-200 10-204 0Z', light(c, 0.25)) +
  [-0.9, -0.55, -0.2, 0.2, 0.55, 0.9]
    .map((k) => line(`M${k * 186} ${-70 + 66 * Math.abs(k)}Q${k * 150} 20 ${k * 60} 112`, dark(c, 0.14), 5))
    .join('') +
  line('M-190 34Q-120 70-60 56T60 58T190 34', dark(c, 0.35), 9) +
  line('M-84-18Q-58-2-32-18M32-18Q58-2 84-18', '#33304a', 8) +
  line('M-96-52L-34-36M96-52L34-36', dark(c, 0.35), 10) +
  oval(-110, 10, 24, 13, '#ff9fb4', 'opacity=".5"') +
  oval(110, 10, 24, 13, '#ff9fb4', 'opacity=".5"');

const colors = { river: '#5a6ca8', fan: '#d8806a', black: '#5a4a80', old: '#b8843a', moon: '#7aa4d8' } as const;
/**
 * Both states share one size and origin, so one can replace the other without a jump. Names such
 * as open-river are made at run time, so the type of the export does not list them.
 */
const patients = Object.fromEntries(
  Object.entries(colors).flatMap(([name, c]) => [
    [`open-${name}`, drawn(440, 400, g(220, 252, open(c)), [4, 4, 4, 4])],
    [`shut-${name}`, drawn(440, 400, g(220, 252, shut(c)), [4, 4, 4, 4])],
  ]),
);

/** Draws the light from inside a mussel, brighter at each stage. */
const glow = (color: string, rays: number): Drawing =>
  drawn(
    520,
    520,
    `<radialGradient id="glow"><stop offset="0" stop-color="${color}" stop-opacity=".95"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
      oval(260, 260, 258, 258, 'url(#glow)') +
      Array.from({ length: rays }, (_, i) => g(260, 260, path('M-8 0L-24-256H24L8 0Z', color, 'opacity=".4"'), (i * 360) / rays)).join(''),
  );

/** A velvet bust that wears the string of pearls. */
const bust =
  path('M-82 92C-88 44-62 30-30 22C-16 18-17 0-16-20H16C17 0 16 18 30 22C62 30 88 44 82 92Z', '#5a4a80') +
  path('M30 22C62 30 88 44 82 92H46C52 60 40 34 20 16Z', '#483a6b') +
  oval(0, -20, 16, 5, '#7a6aa0') +
  Array.from({ length: 15 }, (_, i) => {
    const turn = (Math.PI * (i + 0.5)) / 15;
    // The pearls hang along half an ellipse and grow toward the bottom: i = 7 gives x 0, y 62 and
    // size 6.5, while the two end pearls have a size of about 4.3.
    const [x, y, size] = [-34 * Math.cos(turn), 20 + 42 * Math.sin(turn), 4 + 2.5 * Math.sin(turn)];
    return oval(x, y, size, size, '#fff6ea') + oval(x - size * 0.3, y - size * 0.3, size * 0.35, size * 0.35, '#ffffff');
  }).join('') +
  rect(-86, 88, 172, 12, '#c98d5c', 5);

export default {
  bust: drawn(260, 200, g(130, 52, bust, 0, 1.4)),
  shop,
  counter,
  crate,
  ...patients,
  light1: glow('#ffffff', 8),
  light2: glow('#ffd2e0', 10),
  light3: glow('#d8b8ff', 12),
  light4: glow('#8fd8ff', 14),
  light5: glow('#ffd04a', 18),
} satisfies Record<string, Drawing>;
