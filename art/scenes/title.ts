import * as city from '../gen/city';
import { person } from '../gen/person';
import { dark, g, halo, lightDefs, line, oval, path, rect, rng, text, tint } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import type { Drawing } from '../picture';

/** Width of the picture, more than any screen has. Everything important lies in the middle 1024. */
const WIDTH = 1440;
const SIDE = (WIDTH - 1024) / 2;

const skyOf = (above: string, middle: string, below: string): string =>
  `<linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="${above}"/><stop offset=".55" stop-color="${middle}"/><stop offset="1" stop-color="${below}"/></linearGradient>` +
  rect(-SIDE, 0, WIDTH, 400, 'url(#sky)');
const rays = Array.from({ length: 14 }, (_, i) => path('M0 0L-34-900H34Z', '#fff', `opacity=".14" transform="rotate(${i * 25.7 + 6})"`)).join('');

function fields(): string {
  let s = path('M-210 400C40 350 300 372 420 400L300 576H-210Z', '#b9dc6c');
  for (let i = -5; i < 9; i++)
    s += line(`M${-60 + i * 52} 584Q${60 + i * 40} 470 ${150 + i * 26} ${388 + Math.abs(i) * 1.2}`, i % 2 ? '#9fca55' : '#d9cf62', 9);
  return s;
}
const road =
  path('M330 576C400 500 470 440 560 398H640C620 450 600 510 620 576Z', '#f3dcb0') +
  path('M330 576C400 500 470 440 560 398H568C490 444 424 506 360 576Z', '#fff0cf');

const shops = [
  [392, 'noodles', 9],
  [484, 'store', 3],
  [700, 'express', 5],
  [790, 'phones', 4],
] as const;

/** Draws the ground with everything on it. The day and the night picture share it. */
const land = (): string =>
  g(330, 376, city.skyline(940, 8, '#ffb48c', '#fff0cf', 290)) +
  rect(-SIDE, 372, WIDTH, 210, '#a4d86e') +
  shops.map(([x, kind, seed]) => g(x, 402, city.building(kind, seed), 0, 0.5)).join('') +
  [372, 602, 640, 684, 890, 1000, 1100].map((x, i) => g(x, 402, city.tree(i + 2), 0, 0.45)).join('') +
  road +
  fields() +
  g(20, 420, city.tree(3), 0, 0.9) +
  g(-130, 430, city.tree(8), 0, 1) +
  g(470, 520, city.bush(), 0, 1) +
  g(700, 470, city.bush(), 0, 0.8);

/** The road from the fields into the town. */
const ground: Drawing = {
  width: WIDTH,
  height: 576,
  svg: g(
    SIDE,
    0,
    skyOf('#7fd0f3', '#c9ecee', '#ffe3b0') +
      g(560, 372, rays) +
      oval(560, 372, 120, 120, '#fff3c4', 'opacity=".7"') +
      oval(560, 372, 84, 84, '#ffd45e') +
      city.cloud(110, 210) +
      city.cloud(-120, 120, 1.2) +
      city.cloud(890, 60) +
      city.cloud(1130, 150, 1.1) +
      land(),
  ),
};

const stars = (): string => {
  const random = rng(11);
  return Array.from({ length: 70 }, () => {
    const size = 0.8 + random() * 1.8;
    return oval(random() * WIDTH - SIDE, random() * 250, size, size, '#fff6d8', `opacity="${(0.35 + random() * 0.6).toFixed(2)}"`);
  }).join('');
};
/** The same road when the lamps are lit. */
const groundNight: Drawing = {
  width: WIDTH,
  height: 576,
  svg:
    lightDefs('night') +
    g(
      SIDE,
      0,
      skyOf('#1f2258', '#3d3a86', '#8a5aa0') +
        stars() +
        oval(840, 92, 42, 42, '#fff3c4') +
        oval(822, 82, 38, 38, '#2d2c6c') +
        tint(land()) +
        shops.map(([x]) => halo(x, 366, 78, 46) + halo(x, 404, 120, 26, 0.8)).join('') +
        [300, 620, 960].map((x) => g(x, 412, city.lamp(), 0, 0.6) + halo(x + 16, 330, 60)).join(''),
    ),
};

const bag = (x: number, y: number, stripe: string) =>
  g(
    x,
    y,
    path('M-34-50C-36-58 34-58 34-50L38 0H-38Z', '#e8f0fb') +
      [-24, -4, 16].map((at) => path(`M${at}-56H${at + 9}L${at + 10} 0H${at - 1}Z`, stripe)).join('') +
      rect(-38, -30, 76, 8, '#f0563f') +
      line('M-16-54C-14-76 14-76 16-54', '#f0563f', 5),
  );

/**
 * The two players on the title screen: the son waves from the fields, the sister shows the town to 小满, her little brother. Each is a picture of their
 * own, because a life that has begun is shown with the player's present look.
 */
const he: Drawing = {
  width: 260,
  height: 320,
  svg: g(118, 306, person(cast.role, { armF: [-112, -34], armB: [22, 8], head: -3 }, 'happy'), 0, 1.04),
};
const she: Drawing = {
  width: 200,
  height: 320,
  svg: g(100, 306, person(cast.role2, { armB: [110, 10], head: -2 }, 'smile'), 0, 0.94),
};
/** Bags and shadows of the two players, and 小满. */
const theirs: Drawing = {
  width: 420,
  height: 320,
  svg:
    g(118, 306, oval(20, 0, 92, 13, C.shade, 'opacity=".2"') + bag(64, -4, '#3f7fd0'), 0, 1.04) +
    g(302, 306, oval(0, 0, 80, 12, C.shade, 'opacity=".2"'), 0, 0.94) +
    g(378, 308, oval(0, 0, 50, 9, C.shade, 'opacity=".2"') + person(cast.NPCBrother, { armF: [120, 20] }, 'wow'), 0, 0.66),
};

/** Draws the town's name 永兴 as a logo, with each character at its own angle. */
function logo(): string {
  const signs: [string, number, number, number, string][] = [
    ['永', 92, 104, -5, '#ffb21f'],
    ['兴', 206, 98, 4, C.tomato],
  ];
  const layer = (style: string, own: string | null, down = 0) =>
    signs
      .map(([sign, x, y, turn, bright]) => {
        const color = own ?? bright;
        return g(x, y + down, text(0, 0, sign, 118, color, style), turn);
      })
      .join('');
  const rim = (color: string, width: number) => `stroke="${color}" stroke-width="${width}" stroke-linejoin="round"`;
  return layer(rim(C.plateDark, 34), C.plateDark, 6) + layer(rim(C.plate, 32), C.plate) + layer(rim('#ffffff', 10), '#ffffff') + layer('', null);
}

export const titleDrawings = {
  ground,
  groundNight,
  he,
  she,
  theirs,
  logo: { width: 300, height: 150, svg: logo(), bleed: [10, 10, 10, 20] },
  empty: {
    width: 100,
    height: 100,
    svg:
      rect(2, 2, 96, 96, C.paper2, 22, `stroke="${C.edge}" stroke-width="3" stroke-dasharray="9 8"`) +
      line('M50 32V68M32 50H68', dark(C.edge, 0.05), 8),
  },
} satisfies Record<string, Drawing>;
