import { hats } from '../gen/hats';
import { outlineText } from '../gen/outline';
import { type Face, type Look, type Pose, person } from '../gen/person';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { cast } from '../people/cast';
import type { Drawing } from '../picture';
import { furniture } from '../scenes/furniture';
import { emoji } from '../things/emoji';

let count = 0;
const clip = (inside: string, svg: string): string => {
  const id = `w${count++}`;
  return `<clipPath id="${id}">${inside}</clipPath><g clip-path="url(#${id})">${svg}</g>`;
};
/** Gives a picture the colours of an evening under a lamp. */
const evening = (svg: string): string =>
  '<filter id="evening" x="0" y="0" width="100%" height="100%" color-interpolation-filters="sRGB">' +
  '<feColorMatrix values=".86 0 0 0 0 0 .74 0 0 0 0 0 .86 0 0 0 0 0 1 0"/></filter>' +
  `<g filter="url(#evening)">${svg}</g>`;
const glow = (x: number, y: number, rx: number, ry: number, color: string, strength: number): string => {
  const id = `w${count++}`;
  return (
    `<radialGradient id="${id}"><stop offset="0" stop-color="${color}" stop-opacity="${strength}"/>` +
    `<stop offset=".45" stop-color="${color}" stop-opacity="${strength * 0.42}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
    oval(x, y, rx, ry, `url(#${id})`)
  );
};

/** Width of the two rooms. They are wider than any phone's screen, so their edges may be cut off. */
const WIDE = 1360;
const BESIDE = (WIDE - 1024) / 2;

const wall = (x: number, width: number, color: string, floor: string): string =>
  rect(x, 0, width, 576, color) +
  Array.from({ length: Math.ceil(width / 42) }, (_, i) => rect(x + i * 42, 0, 14, 440, light(color, 0.3), 0, 'opacity=".4"')).join('') +
  rect(x, 440, width, 140, floor) +
  rect(x, 430, width, 14, light(color, 0.55)) +
  [472, 512, 552].map((y) => line(`M${x} ${y}H${x + width}`, dark(floor, 0.12), 3)).join('');
const onHook = (x: number, y: number, hat: 'helmet' | 'straw', color: string): string =>
  line(`M${x} ${y}v10`, '#4a5a80', 5) + g(x, y + 60, hats[hat](color, dark(color, 0.22)), 0, 0.42);
const shirt = (x: number, y: number, color: string): string =>
  g(x, y, path('M-18 0L-8-4Q0 4 8-4L18 0L22 16L14 18V44H-14V18L-22 16Z', color) + line('M-8-6v7M8-6v7', '#c98d52', 4));

/** The player's room at the left, and the dormitory of the workers who send messages at the right. The phone lies between them. */
const rooms: Drawing = {
  width: WIDE,
  height: 576,
  svg: g(
    BESIDE,
    0,
    evening(
      wall(-BESIDE, 512 + BESIDE, '#ffd9a8', '#c98a58') +
        g(104, 470, furniture.window!('#e8604a', '')) +
        g(282, 468, outlineText(furniture.calendar!('', ''))) +
        rect(-BESIDE, 428, 364 + BESIDE, 70, '#a8683a', 10) +
        rect(-BESIDE, 396, 352 + BESIDE, 46, '#6fb6e8', 16) +
        rect(-BESIDE, 396, 352 + BESIDE, 14, '#a8d4f4', 7) +
        wall(512, 512 + BESIDE, '#cfe0c8', '#a8907c') +
        [690, 1008].map((x) => rect(x, 190, 12, 390, '#6f8fc0', 4)).join('') +
        rect(690, 232, 330, 16, '#6f8fc0', 5) +
        rect(690, 430, 330, 16, '#6f8fc0', 5) +
        rect(698, 402, 316, 32, '#7ab08a', 12) +
        path('M704 214C760 200 960 202 1008 212V236H704Z', '#e8a05a') +
        path('M704 214C760 200 960 202 1008 212V220C960 210 760 210 704 222Z', '#ffc98a') +
        // The workers' washing on a line
        line(`M512 60Q760 108 ${1024 + BESIDE} 34`, '#8a98a8', 3) +
        shirt(706, 84, '#ff8a2b') +
        shirt(758, 86, '#8fb4d8'),
    ) +
      onHook(718, 250, 'helmet', '#e05a48') +
      onHook(990, 250, 'straw', '#f2cc74') +
      onHook(302, 360, 'helmet', '#f6f2ea') +
      glow(300, 90, 260, 220, '#ffdf9a', 0.5) +
      line('M312 0V44', '#6b5a68', 3) +
      path('M286 66C288 38 336 38 338 66Z', '#e8604a') +
      oval(312, 67, 14, 8, '#fff6c8') +
      glow(838, 150, 240, 190, '#ffe6a8', 0.5),
  ),
};

/** Clothes of the workers at home, without helmet and vest. */
const atHome: Record<number, Partial<Look>> = {
  1: { top: '#f4e4c4' },
  2: { top: '#5fb4c8' },
  3: { top: '#8fa6bf', hairStyle: 'brush' },
  4: { top: '#d8c8a8' },
};
function home(worker: number): Look {
  const look: Look = { hairStyle: 'short', ...cast[`NPCBrickWorker${worker}`]!, ...atHome[worker], topStyle: 'tee' };
  delete look.hat;
  return look;
}

const phone = (x: number, y: number, turn: number): string =>
  g(
    x,
    y,
    rect(-22, -36, 44, 72, '#35305a', 8) +
      rect(-18, -31, 36, 60, '#bfe6ff', 4) +
      rect(-13, -22, 22, 7, '#fff', 3) +
      rect(-8, -10, 22, 7, '#7fd08a', 3),
    turn,
  );
const typing: Pose = { armF: [24, 84], armB: [38, 92], head: 5, torso: 2 };
/** Draws a worker who writes a message: from the belt up, in the light of the phone. */
const writes = (worker: number, face: Face): Drawing => ({
  width: 300,
  height: 270,
  svg: clip(
    rect(0, -20, 300, 290, '#000'),
    glow(150, 150, 150, 140, '#d8f0ff', 0.5) + g(150, 386, person(home(worker), typing, face), 0, '-1.3 1.3') + phone(100, 230, 12),
  ),
  bleed: [0, 20, 0, 0],
});
const faces: Record<string, Face> = { talk: 'talk', happy: 'happy', smile: 'smile', sad: 'sad' };

/** Draws a photograph sent in a chat: 122 × 74, in a white frame. */
const photo = (ground: string, svg: string): Drawing => ({
  width: 132,
  height: 84,
  svg: rect(0, 0, 132, 84, '#fff', 8) + clip(rect(5, 5, 122, 74, '#000', 5), rect(5, 5, 122, 74, ground) + svg),
});
const thing = (name: string, x: number, y: number, size: number, turn = 0): string => g(x, y, emoji(name)!, turn, size);
const courses = (rows: number, bend: number): string =>
  Array.from({ length: rows * 5 }, (_, i) => {
    const row = Math.floor(i / 5);
    return g(8 + (i % 5) * 25 - (row % 2) * 12 + bend * row * row, 64 - row * 11, rect(0, 0, 23, 9, row % 2 ? '#c9644f' : '#d97a5f', 2));
  }).join('');

const photos: Record<string, Drawing> = {
  // Noodles with two eggs, which look a little like a heart
  bowl: photo(
    '#d8a06a',
    g(
      66,
      42,
      oval(0, 4, 46, 30, '#e8492f') +
        oval(0, 0, 42, 26, '#fff3dc') +
        oval(0, 0, 37, 22, '#e8a04a') +
        line('M-28 4C-18-6-8 12 2 2S20-8 30 4M-24 10C-12 2 2 16 14 8S24 4 28 9', '#ffe9a8', 4.5) +
        [-13, 14].map((x, i) => oval(x, -5 + i * 3, 13, 9.5, '#ffffff') + oval(x + 1, -6 + i * 3, 6, 5, '#ffb52e')).join('') +
        path('M-30-6l9-5l3 7ZM26-14l8 3l-5 6Z', '#57a34a'),
    ),
  ),
  // A wall that leans a little
  wall: photo('#bfe6f7', courses(5, 1.3)),
  cloud: photo('#8fc4e4', thing('cloud', 40, 10, 1.5) + rect(5, 62, 122, 20, '#9aa4b8')),
  rain: photo('#8f9ab8', thing('cloud-with-rain', 38, 8, 1.7)),
  teapot: photo('#e8cfa0', rect(5, 56, 122, 24, '#a8683a') + thing('teapot', 38, 8, 1.6)),
  // Drawn by a child: a house, a sun, and a man as high as the house
  drawing: photo(
    '#fffaf0',
    line('M20 66V40L36 26L52 40V66Z', '#e8492f', 3) +
      oval(106, 22, 9, 9, '#ffc53a') +
      oval(80, 26, 7, 7, '#f7c9a0') +
      line('M80 33V54M80 40L68 34M80 40L92 34M80 54L72 70M80 54L88 70', '#2f74c0', 3.5) +
      path('M71 22Q80 10 89 22Z', '#e8492f'),
  ),
  tree: photo('#a8d8ee', rect(5, 60, 122, 20, '#a4d86e') + thing('deciduous-tree', 44, 8, 1.7)),
  flowers: photo('#f7dcc0', thing('bouquet', 42, 10, 1.6)),
  chicken: photo('#f1e1c6', thing('poultry-leg', 20, 16, 1.4) + thing('umbrella', 74, 18, 1.3)),
};

const drawings: Record<string, Drawing> = {
  ...photos,
  rooms,
  /** 石大勇, a worker, who reads along from the upper bed. */
  above: {
    width: 180,
    height: 150,
    svg: clip(
      rect(0, 0, 180, 150, '#000'),
      g(90, 254, person(home(1), { armF: [50, 60], armB: [60, 40], torso: 8, head: 6 }, 'happy'), 0, '-0.86 0.86'),
    ),
  },
  /** 高老三, a worker, who sleeps. */
  asleep: {
    width: 330,
    height: 70,
    svg:
      rect(254, 12, 66, 30, '#ffffff', 13) +
      clip(rect(0, -20, 330, 90, '#000'), g(166, 32, person(home(3), {}, 'sleep'), 90, '-0.5 0.5')) +
      path('M8 26C70-2 190-4 240 10V60H8Z', '#7ab08a') +
      path('M8 26C70-2 190-4 240 10V19C190 6 70 8 8 36Z', '#b0dcb8') +
      rect(0, 56, 330, 14, '#6480ae', 5),
    bleed: [0, 20, 0, 0],
  },
};
for (const worker of [1, 2, 3, 4]) for (const [name, face] of Object.entries(faces)) drawings[`writes${worker}${name}`] = writes(worker, face);

export default drawings;
