// Ornaments between the shops of the new district. Foot line y = 0, left edge x = 0; a cell is 60 wide.
import { icon } from '../things/emoji';
import { bench, lamp, tree } from './city';
import { dark, g, light, line, many, oval, path, rect } from './svg';

const shade = (width: number): string => oval(width / 2 + 6, -5, width * 0.46, 8, '#3b2a6b', 'opacity=".17"');
const bloom = (x: number, y: number, color: string, size = 6): string =>
  many(5, (i) =>
    oval(x + Math.cos((i * Math.PI) / 2.5) * size * 0.75, y + Math.sin((i * Math.PI) / 2.5) * size * 0.75, size * 0.6, size * 0.6, color),
  ) + oval(x, y, size * 0.45, size * 0.45, '#ffe06a');

const planter =
  shade(56) +
  [14, 30, 46].map((x, i) => line(`M${x} -26q${i * 3 - 3}-14 0-26`, '#5fb04e', 3)).join('') +
  oval(14, -32, 13, 11, '#79c25c') +
  oval(46, -32, 13, 11, '#79c25c') +
  oval(30, -36, 15, 12, '#5fb04e') +
  bloom(14, -50, '#ff8fa8', 8) +
  bloom(30, -57, '#ffffff', 8) +
  bloom(46, -50, '#ffb03a', 8) +
  rect(4, -28, 52, 25, '#c9824a', 5) +
  rect(4, -28, 52, 7, light('#c9824a', 0.35), 4) +
  rect(10, -14, 40, 3, dark('#c9824a', 0.2), 1);
const sunflower = (x: number, height: number): string =>
  line(`M${x} -6V${-height}`, '#4f9a42', 5) +
  path(`M${x} ${-height * 0.45}q18-12 22 2q-12 8-22-2Z`, '#6fbf4f') +
  path(`M${x} ${-height * 0.6}q-18-12-22 2q12 8 22-2Z`, '#6fbf4f') +
  many(10, (i) => g(x, -height, oval(0, -16, 5, 9, '#ffc53a'), i * 36)) +
  oval(x, -height, 11, 11, '#8a5530') +
  oval(x - 4, -height - 2, 1.8, 2.4, '#3b2a2a') +
  oval(x + 4, -height - 2, 1.8, 2.4, '#3b2a2a') +
  line(`M${x - 4} ${-height + 4}q4 4 8 0`, '#3b2a2a', 1.8);
const sunflowers = shade(112) + sunflower(24, 72) + sunflower(92, 66) + sunflower(58, 92) + oval(60, -8, 50, 9, '#79c25c');
const cherryTree =
  g(60, -6, tree(4, '#ff9fbd', 1.35)) +
  [
    [20, -2],
    [96, 0],
    [74, -12],
    [38, -10],
    [106, -14],
  ]
    .map(([x = 0, y = 0]) => oval(x, y - 4, 4, 2.4, '#ffd0de'))
    .join('');
const parasol =
  shade(112) +
  rect(57, -118, 5, 112, '#f4ead4', 2) +
  path('M-2-92C14-128 40-138 60-138S106-128 122-92Q108-100 92-92Q76-100 60-92Q44-100 28-92Q12-100-2-92Z', '#e8604a') +
  path('M28-92C34-122 50-136 60-138C70-136 86-122 92-92Q76-100 60-92Q44-100 28-92Z', '#fff6dc') +
  rect(26, -42, 68, 8, '#d99a5b', 4) +
  rect(55, -36, 10, 30, '#b5743f') +
  icon('teacup-without-handle', 34, -60, 20) +
  icon('teapot', 58, -68, 28) +
  [2, 94].map((x) => rect(x, -28, 24, 6, '#7cc0e8', 3) + rect(x + 3, -22, 4, 16, '#5b8fb0') + rect(x + 17, -22, 4, 16, '#5b8fb0')).join('');
const lanterns =
  shade(112) +
  rect(8, -106, 6, 102, '#a8452f', 3) +
  rect(106, -106, 6, 102, '#a8452f', 3) +
  path('M-2-104Q60-122 122-104V-96Q60-112-2-96Z', '#b5532f') +
  [30, 60, 90]
    .map(
      (x, i) =>
        line(`M${x} -102v14`, '#8a5a3c', 2) +
        oval(x, -74 - (i % 2) * 3, 14, 13, '#e8492f') +
        oval(x, -74 - (i % 2) * 3, 6, 13, '#ff7a5c') +
        rect(x - 6, -89, 12, 4, '#ffd257', 1) +
        line(`M${x} -60v12`, '#ffd257', 3),
    )
    .join('');
const fountain =
  shade(116) +
  oval(60, -20, 58, 19, '#b9b3c8') +
  oval(60, -25, 58, 19, '#dcd8e6') +
  oval(60, -26, 48, 14, '#7fcbe8') +
  rect(53, -74, 14, 48, '#cfcadb', 4) +
  oval(60, -74, 28, 9, '#b9b3c8') +
  oval(60, -77, 28, 9, '#e8e4f0') +
  oval(60, -78, 22, 6, '#9fdcf2') +
  line('M60-80C60-112 44-116 36-86M60-80C60-112 76-116 84-86M60-82V-116', '#c9eefa', 4) +
  line('M34-74Q26-60 24-34M86-74Q94-60 96-34', '#c9eefa', 4) +
  [
    [30, -30],
    [78, -24],
    [62, -32],
  ]
    .map(([x = 0, y = 0]) => oval(x, y, 4, 2.6, '#ffc53a'))
    .join('');
const lion =
  shade(54) +
  rect(6, -18, 48, 14, '#a9a3b8', 3) +
  rect(6, -20, 48, 6, '#c9c4d6', 3) +
  path('M12-20Q8-52 26-56H38Q54-50 48-20Z', '#d6d1e0') +
  many(9, (i) => oval(31 + Math.cos(i * 0.698) * 19, -60 + Math.sin(i * 0.698) * 17, 7.5, 7.5, '#b9b3c8')) +
  oval(31, -60, 19, 17, '#e6e2ee') +
  oval(24, -63, 3, 3.6, '#4a3346') +
  oval(38, -63, 3, 3.6, '#4a3346') +
  oval(31, -56, 4.5, 3, '#8f88a0') +
  line('M24-50q7 6 14 0', '#4a3346', 2.4) +
  oval(31, -77, 8, 4, '#ffffff', 'opacity=".7"') +
  oval(20, -24, 7, 6, '#e6e2ee') +
  oval(41, -24, 7, 6, '#e6e2ee');
const pinwheel =
  shade(40) +
  rect(27, -84, 5, 80, '#f4ead4', 2) +
  ['#e8492f', '#ffc53a', '#48a338', '#2f86c4']
    .map((color, i) =>
      g(29.5, -88, path('M0 0C6-14 22-18 28-8Q18-2 0 0Z', color) + path('M0 0C6-14 22-18 28-8Q14-12 0 0Z', dark(color, 0.2)), i * 90),
    )
    .join('') +
  oval(29.5, -88, 4.5, 4.5, '#fff6dc');
const bigDuck =
  shade(116) +
  oval(60, -12, 56, 11, '#8fd6ee') +
  path('M12-30Q2-62 34-60Q64-62 92-56Q120-66 112-36Q104-10 60-10Q20-10 12-30Z', '#ffd23f') +
  path('M46-44Q78-58 96-40Q84-22 58-26Q46-32 46-44Z', '#f2b52c') +
  oval(38, -82, 31, 29, '#ffd23f') +
  path('M-6-78Q6-88 20-80Q22-70 12-66Q-6-66-6-78Z', '#ff8a2b') +
  line('M-3-75Q8-72 18-75', '#d0641c', 2) +
  oval(28, -90, 4.5, 6, '#3b2a2a') +
  oval(26.5, -92, 1.6, 2, '#fff') +
  oval(44, -74, 7, 4.5, '#ff9f6b', 'opacity=".7"');
const postbox =
  shade(50) +
  rect(12, -82, 36, 78, '#3f9a5c', 8) +
  rect(12, -82, 9, 78, light('#3f9a5c', 0.3), 6) +
  path('M8-80Q8-98 30-98T52-80Z', '#2f7d48') +
  rect(18, -68, 24, 5, '#1f5a33', 2) +
  rect(20, -56, 20, 16, '#fffbe8', 2) +
  line('M20-56L30-47L40-56', '#3f9a5c', 2) +
  rect(9, -10, 42, 7, '#2f7d48', 2);

/** Ornaments by the name of their look: cells across, height, drawing. */
export const ornaments: Record<string, readonly [cells: number, height: number, svg: string]> = {
  planter: [1, 72, planter],
  sunflowers: [2, 118, sunflowers],
  cherryTree: [2, 170, cherryTree],
  bench: [2, 70, shade(112) + g(6, -8, bench(), 0, 1.5)],
  parasol: [2, 146, parasol],
  streetLamp: [1, 150, g(24, -4, lamp(), 0, 1.12)],
  lanterns: [2, 124, lanterns],
  fountain: [2, 124, fountain],
  lion: [1, 90, lion],
  pinwheel: [1, 122, pinwheel],
  bigDuck: [2, 116, bigDuck],
  postbox: [1, 102, postbox],
};
/** The same ornaments as icons for the bag, on a grid of 32 × 32. */
export const ornamentIcons: Record<string, string> = Object.fromEntries(
  Object.entries(ornaments).map(([name, [cells, height, svg]]) => {
    const scale = 30 / Math.max(cells * 60 + 8, height);
    return [`ornament-${name}`, g(16 - cells * 30 * scale, 16 + (height * scale) / 2, svg, 0, scale)];
  }),
);
