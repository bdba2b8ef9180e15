import * as city from '../gen/city';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { emoji } from '../things/emoji';
import bricks from './bricks';

const steel = '#5b6c9c';
const sand = '#ecca94';
const yellow = '#f2b13a';
/** Draws a brick with its middle at x | y. */
const brick = (x: number, y: number, size = 1, turn = 0): string => g(x, y, g(-17, -9, bricks.brick1.svg), turn, size);

// ——— the site; the fence is 34 above the middle of the stage

const WIDTH = 1440;
const HEIGHT = 640;
const FENCE = HEIGHT / 2 - 34;

/** Draws a way of boards on the ground, for a row of belts and baskets. */
const boards = (y: number): string => {
  const plank = '#dca05f';
  let s = rect(330, y - 12, 960, 36, dark(plank, 0.22), 5) + rect(330, y - 16, 960, 34, plank, 5);
  for (let x = 448; x < 1270; x += 118) s += line(`M${x} ${y - 14}l-6 30`, dark(plank, 0.2), 2.5);
  return s + rect(336, y - 13, 948, 3, light(plank, 0.4), 1.5, 'opacity=".7"');
};
const ground = drawn(
  WIDTH,
  HEIGHT,
  '<linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="#7fd0f4"/><stop offset="1" stop-color="#dff3f0"/></linearGradient>' +
    rect(0, 0, WIDTH, FENCE + 10, 'url(#sky)') +
    city.cloud(300, 130) +
    city.cloud(660, 70, 1.2) +
    city.cloud(1010, 120, 1.1) +
    city.cloud(1330, 80, 0.9) +
    g(-20, FENCE, city.skyline(WIDTH + 40, 21, '#a2d3e8', '#e6f6f8', 210)) +
    rect(0, FENCE, WIDTH, HEIGHT, sand) +
    rect(0, FENCE, WIDTH, 12, dark(sand, 0.14)) +
    g(0, FENCE + 6, city.fence(300, '')) +
    g(306, FENCE + 6, city.fence(370, '安全第一')) +
    g(1220, FENCE + 6, city.fence(240, '')) +
    Array.from({ length: 30 }, (_, i) => oval((i * 173) % 1430, FENCE + 40 + ((i * 67) % 270), 26 + (i % 4) * 9, 4 + (i % 3), dark(sand, 0.08))).join(
      '',
    ) +
    boards(HEIGHT / 2 + 8) +
    boards(HEIGHT / 2 + 124) +
    // The pit for bricks that are thrown away
    rect(0, HEIGHT - 104, WIDTH, 104, '#b98a5c') +
    rect(0, HEIGHT - 100, WIDTH, 22, '#8f6547') +
    Array.from({ length: 34 }, (_, i) => path(`M${i * 44 - 10} ${HEIGHT - 98}l12-12h20l-12 12Z`, '#ffc53a')).join(''),
);

/** A house that other workers are building, in the background. */
const works = drawn(560, 250, g(210, 246, city.site(268, 3, 0.9)) + g(120, 246, city.crane(196, 190)));

// ——— the house of the long project: storeys done, half done, planned

const WALL = 500;
const STOREY = 78;
const windows = Array.from({ length: 7 }, (_, i) => 24 + (i * (WALL - 40)) / 7);
const roof = (color: string): string => rect(-6, -5, WALL + 12, 11, color, 3);
const storeyDone = drawn(
  WALL,
  STOREY,
  rect(0, 0, WALL, STOREY, '#f2c9a4') +
    rect(0, STOREY - 13, WALL, 13, '#b98a72') +
    roof('#fff3dc') +
    windows.map((x) => rect(x - 4, 14, 42, 42, '#fff3dc', 3) + rect(x, 18, 34, 34, '#8fb0d0', 2) + rect(x + 15.5, 18, 3, 34, '#fff3dc')).join(''),
  [8, 8, 8, 2],
);
/** Lit windows of a storey. Two stay dark, and in the fourth a plant is watered. */
const storeyLit = drawn(
  WALL,
  STOREY,
  windows
    .filter((_, i) => i !== 2 && i !== 5)
    .map(
      (x, i) =>
        rect(x, 18, 34, 34, '#ffdf7e', 2) +
        rect(x + 15.5, 18, 3, 34, '#fff3dc') +
        (i === 2
          ? oval(x + 10, 36, 6, 7, '#a87a5a') +
            rect(x + 4, 42, 12, 10, '#a87a5a', 3) +
            oval(x + 25, 40, 6, 6, '#57a34a') +
            rect(x + 21, 45, 8, 7, '#d9694f', 1)
          : path(`M${x} 18h12v20h-12Z`, '#ff9f6a', 'opacity=".7"')),
    )
    .join(''),
);
const storeyBare = drawn(WALL, STOREY, rect(0, 0, WALL, STOREY, '#8d84a6'));
const ROW = 12;
/** One row of bricks over the whole length of the house. The game shows a part of it, as far as the row has been built. */
const row = drawn(
  WALL,
  ROW,
  Array.from({ length: 20 }, (_, i) => rect(i * 25 + 1, 0.5, 22.5, 10.5, ['#d9694f', '#e08066', '#c95f48'][(i * 7) % 3]!, 2)).join(''),
);
const pillars = drawn(
  WALL,
  STOREY,
  [0, 1, 2, 3, 4]
    .map((i) => rect((i * (WALL - 14)) / 4, 0, 14, STOREY, '#cfc8cf') + rect((i * (WALL - 14)) / 4 + 10, 0, 4, STOREY, '#aaa0b4'))
    .join('') + roof('#e4dee0'),
  [8, 8, 8, 2],
);
const scaffold = drawn(
  WALL,
  STOREY,
  Array.from({ length: 10 }, (_, i) => rect((i * (WALL - 5)) / 9, 0, 5, STOREY, yellow, 2)).join('') +
    rect(-8, 24, WALL + 16, 5, yellow, 2) +
    path(`M${WALL * 0.67} 8H${WALL + 4}V${STOREY}H${WALL * 0.67}Z`, '#57b98a', 'opacity=".6"'),
  [10, 2, 10, 2],
);

/** A lamp on a pole, and its light on the building site at night. */
const lamp = drawn(60, 190, rect(26, 20, 8, 170, steel, 3) + rect(6, 2, 48, 26, '#45507c', 5));
const shine = drawn(
  360,
  330,
  '<linearGradient id="cone" x2="0" y2="1"><stop offset="0" stop-color="#fff3b0" stop-opacity=".66"/><stop offset="1" stop-color="#ffdf8a" stop-opacity=".05"/></linearGradient>' +
    '<radialGradient id="bulb"><stop offset="0" stop-color="#fff0a8" stop-opacity=".9"/><stop offset="1" stop-color="#fff0a8" stop-opacity="0"/></radialGradient>' +
    path('M162 40H198L330 300H30Z', 'url(#cone)') +
    oval(180, 300, 150, 28, '#fff0b8', 'opacity=".3"') +
    [-12, 0, 12].map((dx) => rect(175 + dx, 22, 10, 18, '#fff8d0', 3)).join('') +
    oval(180, 34, 60, 34, 'url(#bulb)'),
);

// ——— signs and tools around the workers

const flame = (size: number, color: string): string =>
  g(
    0,
    0,
    path(
      'M0 6C-64 6-92-50-78-104C-74-84-62-78-56-86C-70-130-40-176-44-214C-22-200-14-176-12-158C-2-186 4-216-2-246C32-222 36-186 34-162C46-172 50-188 50-202C76-170 66-134 70-106C80-112 84-122 86-132C104-66 72 6 0 6Z',
      color,
    ),
    0,
    size,
  );
const umbrella =
  line('M0 0V-176', '#a87a4a', 6) +
  path(
    'M-112-150C-96-204-40-216 0-218C40-216 96-204 112-150C92-160 74-160 56-150C38-160 18-160 0-150C-18-160-38-160-56-150C-74-160-92-160-112-150Z',
    '#f0563f',
  ) +
  path('M-56-150C-50-196-18-214 0-218C18-214 50-196 56-150C38-160 18-160 0-150C-18-160-38-160-56-150Z', '#fff3dc') +
  line('M0-218V-228', '#a87a4a', 6);
const sack =
  path('M-44-4C-50-22-44-34-34-34H34C46-34 48-20 44-4C30 2-30 2-44-4Z', '#c9c2d0') +
  path('M-34-34H34C42-34 46-28 46-22C20-28-20-28-46-22C-45-30-40-34-34-34Z', '#e4deea') +
  rect(-18, -22, 36, 13, steel, 3) +
  line('M-11-15.500H11', '#fff', 2.4);

/** A wheelbarrow from the side, with its wheel in front. */
const barrow =
  line('M-46-34L-20-22M-14-6L-26-22', steel, 5) +
  path('M-24-34H32L20-12H-14Z', '#e8492f') +
  path('M-24-34H32L30-30H-22Z', '#ff8a6b') +
  brick(-6, -40, 0.62) +
  brick(15, -40, 0.62) +
  brick(4, -50, 0.62) +
  oval(20, -6, 10, 10, '#45405f') +
  oval(20, -6, 4, 4, '#dcdbe6');

/** Pictures of the contractor's sites, as `game/crew/<name>`. */
export default {
  ground,
  works,
  storeyDone,
  storeyLit,
  storeyBare,
  row,
  pillars,
  scaffold,
  lamp,
  shine,
  umbrella: drawn(190, 190, g(95, 186, oval(0, 0, 74, 9, C.shade, 'opacity=".18"') + g(0, 0, umbrella, 0, 0.82))),
  sack: drawn(80, 34, g(40, 32, sack, 0, 0.8)),
  flame: drawn(160, 214, g(80, 208, flame(0.84, '#ff7a2b') + flame(0.68, '#ffb03a') + flame(0.5, '#ffe27a'))),
  barrow: drawn(50, 36, g(26, 36, barrow, 0, 0.58)),
  rays: drawn(
    220,
    220,
    Array.from({ length: 14 }, (_, i) => `<path d="M0 0L-10-108H10Z" transform="translate(110 110) rotate(${(i * 360) / 14})" fill="#fff3b0"/>`).join(
      '',
    ),
  ),
  ring: drawn(
    132,
    40,
    '<ellipse cx="66" cy="20" rx="60" ry="15" fill="#fff3b0" opacity=".7"/><ellipse cx="66" cy="20" rx="60" ry="15" fill="none" stroke="#fff" stroke-width="4" stroke-dasharray="13 8"/>',
  ),
  megaphone: drawn(48, 48, emoji('loudspeaker') ? g(0, 0, emoji('loudspeaker')!, 0, 1.5) : ''),
} satisfies Record<string, Drawing>;
