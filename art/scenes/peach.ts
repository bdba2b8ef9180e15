import { dark, g, light, line, many, oval, path, rect, rng } from '../gen/svg';
import type { Prop } from './props';
import { treeArt } from './trees';

const ROCK = '#8f7fbe';
/** Draws a soft light without an edge around something that shines. */
const shine = (id: string, color: string, x: number, y: number, rx: number, ry: number, strength = 0.8): string =>
  `<radialGradient id="${id}"><stop offset="0" stop-color="${color}" stop-opacity="${strength}"/><stop offset=".45" stop-color="${color}" stop-opacity="${strength * 0.36}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
  oval(x, y, rx, ry, `url(#${id})`);

/** Openings in the rock, through which the evening sky is seen: x, width and height. */
const holes = [
  [-1130, 330, 196],
  [-420, 460, 224],
  [330, 380, 206],
  [1010, 440, 218],
] as const;
const FALL = { x: 660, width: 92 };

const arch = (w: number, h: number): string =>
  `M${-w / 2} -16C${-w * 0.56} ${-h * 0.6} ${-w * 0.34} ${-h} ${-w * 0.08} ${-h * 0.97}C${w * 0.2} ${-h * 1.04} ${w * 0.55} ${-h * 0.7} ${w / 2} -16Q0 2 ${-w / 2} -16Z`;

/** Draws the view through an opening: sky, mountains and more peach trees. */
const vista = (w: number, h: number, i: number): string => {
  const id = `hole${i}`;
  const hill = (from: number, top: number, c: string) =>
    path(`M${-w} 0L${-w * 0.3} ${-h * from}Q${-w * 0.1} ${-h * top} ${w * 0.1} ${-h * from}L${w} 0Z`, c);
  return (
    `<clipPath id="${id}"><path d="${arch(w, h)}"/></clipPath><linearGradient id="${id}sky" x2="0" y2="1"><stop offset="0" stop-color="#ffc9a8"/><stop offset="1" stop-color="#fff0cf"/></linearGradient>` +
    `<g clip-path="url(#${id})">` +
    rect(-w, -h * 1.1, 2 * w, h * 1.2, `url(#${id}sky)`) +
    oval(w * (i % 2 ? 0.16 : -0.14), -h * 0.66, 34, 34, '#fffbe6') +
    g(i % 2 ? -w * 0.2 : w * 0.2, 0, hill(0.42, 0.74, '#d3b2e2')) +
    g(i % 2 ? w * 0.22 : -w * 0.24, 0, hill(0.3, 0.56, '#bfa0d8')) +
    oval(0, -4, w * 0.7, h * 0.26, '#a9dfa0') +
    [-0.32, -0.02, 0.3].map((at, k) => g(w * at, -h * 0.1 - (k % 2) * 14, treeArt(17 + (k % 2)), 0, 0.62)).join('') +
    '</g>'
  );
};
const crystal = (x: number, y: number, color: string, k = 1): string =>
  g(
    x,
    y,
    path('M-11 4L-6-30L3-42L12 4Z', color) +
      path('M3-42L12 4H2Z', dark(color, 0.2)) +
      path('M-25 5L-21-12L-15-20L-7 5Z', light(color, 0.35)) +
      path('M10 5L15-16L21-10L24 5Z', light(color, 0.2)),
    0,
    k,
  );
const COLORS = ['#8fe6f5', '#ff9fd0', '#ffd45e'] as const;
/** Shining veins in the rock. */
const veins = [
  [-800, -150, 0, 24],
  [-700, -60, 1, -18],
  [-130, -190, 2, -12],
  [-80, -70, 0, 14],
  [560, -200, 1, -24],
  [820, -90, 2, 12],
  [1300, -130, 0, -20],
] as const;

/** Draws the rock at the end of the valley, with openings to the evening sky and a waterfall. */
const valleyWall: Prop = (w, h) => {
  const random = rng(7);
  const top = -h - 96;
  const steps = 28;
  const ridge = (lift: number) =>
    `M${-w / 2 - 40} 8V${top + lift}` +
    many(steps, (i) => `L${Math.round(-w / 2 + ((i + 0.5) * w) / steps)} ${Math.round(top + lift - 40 * random())}`) +
    `L${w / 2 + 40} ${top + lift}V8Z`;
  const { x, width } = FALL;
  return (
    path(ridge(-10), dark(ROCK, 0.2)) +
    path(ridge(22), ROCK) +
    many(34, (i) => {
      const [fx, fy] = [-w / 2 + 30 + (i * w) / 34, top + 60 + random() * 130];
      return path(`M${fx} ${fy}l${30 + 30 * random()} -12l26 22l-18 20l-44-4Z`, i % 2 ? light(ROCK, 0.14) : dark(ROCK, 0.12));
    }) +
    holes.map(([hx, hw, hh], i) => g(hx, 0, path(arch(hw + 34, hh + 20), dark(ROCK, 0.42)) + vista(hw, hh, i))).join('') +
    path(`M${x - width / 2} ${top + 26}Q${x} ${top + 8} ${x + width / 2} ${top + 26}L${x + width * 0.62} 8H${x - width * 0.62}Z`, '#a9dcf2') +
    many(5, (i) => line(`M${x - 32 + i * 16} ${top + 34 + (i % 2) * 26}L${x - 40 + i * 20} -6`, '#e8fbff', 5, 'opacity=".8"')) +
    // Boulders and ferns where the rock meets the grass
    many(46, (i) => {
      const [bx, size] = [-w / 2 + (i * w) / 45, 16 + 20 * random()];
      if (Math.abs(bx - x) < width) return '';
      return (
        oval(bx, 4, size * 1.1, size * 0.5, dark(ROCK, 0.3)) +
        oval(bx, 0, size, size * 0.56, light(ROCK, 0.08)) +
        (i % 3 ? '' : line(`M${bx} 8q-12-20-24-22M${bx} 8q0-26 4-32M${bx} 8q12-20 24-20`, '#7ed0a0', 5))
      );
    }) +
    veins.map(([vx, vy, color, turn]) => g(vx, vy, crystal(0, 0, COLORS[color], 0.9), turn)).join('')
  );
};
const valleyShine: Prop = (_w, h) =>
  holes
    .map(([hx, hw, hh], i) =>
      g(
        hx,
        0,
        vista(hw, hh, i) +
          // The evening light that falls through the opening onto the grass.
          shine(`spill${i}`, '#ffe3b0', 0, 30, hw * 0.72, 110, 0.55),
      ),
    )
    .join('') +
  path(`M${FALL.x - 34} ${-h - 66}H${FALL.x + 34}L${FALL.x + 46} 4H${FALL.x - 46}Z`, '#c9f0ff', 'opacity=".7"') +
  shine('spray', '#e8fbff', FALL.x, 8, 130, 44, 0.7) +
  veins
    .map(
      ([vx, vy, color, turn], i) => shine(`vein${i}`, COLORS[color], vx, vy - 14, 64, 58, 0.5) + g(vx, vy, crystal(0, 0, COLORS[color], 0.9), turn),
    )
    .join('');

const stoneLantern: Prop = (w, h) =>
  oval(3, 0, w * 0.5, 7, '#3b2a6b', 'opacity=".2"') +
  rect(-w * 0.36, -9, w * 0.72, 10, '#b5abcb', 3) +
  rect(-6, -h * 0.44, 12, h * 0.4, '#cdc5de', 3) +
  rect(-w * 0.34, -h * 0.5, w * 0.68, 8, '#b5abcb', 3) +
  rect(-w * 0.28, -h * 0.76, w * 0.56, h * 0.28, '#cdc5de', 3) +
  rect(-w * 0.18, -h * 0.72, w * 0.36, h * 0.2, '#8a5a3c', 3) +
  path(`M${-w * 0.5} ${-h * 0.74}Q${-w * 0.2} ${-h * 0.84} 0 ${-h}Q${w * 0.2} ${-h * 0.84} ${w * 0.5} ${-h * 0.74}Z`, '#9d90bc');
const lanternShine: Prop = (w, h) =>
  shine('pool', '#ffd98a', 0, 4, 150, 62, 0.6) +
  shine('flame', '#ffe9a8', 0, -h * 0.62, 58, 54, 0.8) +
  rect(-w * 0.18, -h * 0.72, w * 0.36, h * 0.2, '#fff3b8', 3);

const crystals =
  (color: string): Prop =>
  () =>
    oval(2, 3, 34, 8, '#3b2a6b', 'opacity=".2"') + crystal(0, 0, color);
const crystalShine =
  (color: string): Prop =>
  () =>
    shine('ring', color, 0, 0, 110, 56, 0.55) + crystal(0, 0, color);

/** Things in the valley of the peach garden. */
export const peach: Record<string, Prop> = {
  'valley wall': valleyWall,
  'stone lantern': stoneLantern,
  ...Object.fromEntries(COLORS.map((color, i) => [`crystals ${i + 1}`, crystals(color)])),
};
/** The parts of these things that shine at every hour, because it is always dusk in the valley. */
export const peachShine: Record<string, Prop> = {
  'valley wall': valleyShine,
  'stone lantern': lanternShine,
  ...Object.fromEntries(COLORS.map((color, i) => [`crystals ${i + 1}`, crystalShine(color)])),
};
