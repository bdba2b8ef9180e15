import * as city from '../gen/city';
import { type Look, person } from '../gen/person';
import { g, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import type { Drawing } from '../picture';

/** A piece of the way; the next one joins it without a seam. */
const WIDTH = 1440;
const HORIZON = 330;
const ROAD = 428;

const cloud = (x: number, y: number, s = 1) =>
  g(x, y, oval(0, 0, 60, 15, '#fff', 'opacity=".85"') + oval(36, -10, 36, 16, '#fff', 'opacity=".85"'), 0, s);
/** Waves that meet their own beginning at the next piece. */
const hills = (y: number, high: number, fill: string, shift = 0) => {
  const top = Array.from({ length: 61 }, (_, i) => {
    const turn = ((i - 1) / 59) * 2 * Math.PI;
    return `${(((i - 1) / 59) * WIDTH).toFixed(1)} ${(y - high * (0.5 + 0.35 * Math.sin(turn + shift) + 0.15 * Math.sin(3 * turn))).toFixed(1)}`;
  });
  return path(`M-30 576L${top.join('L')}L${WIDTH + 30} 576Z`, fill);
};

const sky =
  '<linearGradient id="morning" x2="0" y2="1"><stop offset="0" stop-color="#7fd0f3"/><stop offset="1" stop-color="#ffe9c4"/></linearGradient>' +
  rect(-4, 0, WIDTH + 8, HORIZON + 60, 'url(#morning)');
const rows = Array.from({ length: 24 }, (_, i) =>
  line(`M${i * 60} ${ROAD - 16}L${i * 60 + 34} ${HORIZON + 34}`, i % 2 ? '#9fca55' : '#d9cf62', 8),
).join('');
const way =
  rect(-4, ROAD - 14, WIDTH + 8, 14, '#f1e1c6') +
  rect(-4, ROAD, WIDTH + 8, 92, '#8f90ad') +
  Array.from({ length: 15 }, (_, i) => rect(i * 96 + 20, ROAD + 43, 52, 5, '#fff4dc', 2)).join('') +
  rect(-4, ROAD + 92, WIDTH + 8, 60, '#a4d86e');

const land: Drawing = {
  width: WIDTH,
  height: 576,
  svg:
    sky +
    [cloud(180, 120), cloud(620, 70, 1.3), cloud(1130, 150, 0.9)].join('') +
    hills(HORIZON + 30, 150, '#b7dcae') +
    hills(HORIZON + 34, 80, '#a9d98a', 2) +
    rect(-4, HORIZON + 22, WIDTH + 8, 120, '#b9dc6c') +
    rows +
    way +
    [70, 420, 505, 930, 1290].map((x, i) => g(x, ROAD - 8, city.tree(i + 2), 0, 1)).join('') +
    [260, 760, 1120].map((x, i) => g(x, ROAD + 138, city.bush('#7cc75a', ['#ff8fa8', '#ffd23f', '#ffffff'][i]))).join(''),
  // Pieces overlap by a little, or the sky shows between them.
  bleed: [2, 0, 2, 0],
};

const houses = ['noodles', 'store', 'express', 'phones', 'noodles']
  .map((kind, i) => g(90 + i * 268, ROAD - 10, city.building(kind, i + 3), 0, 0.92))
  .join('');
const sign =
  rect(-5, -150, 10, 150, '#5b6c9c', 3) +
  rect(105, -150, 10, 150, '#5b6c9c', 3) +
  rect(-34, -212, 178, 76, C.plateDark, 14) +
  rect(-34, -216, 178, 74, C.plate, 14) +
  rect(-28, -210, 166, 62, 'none', 10, 'stroke="#fff" stroke-width="3"') +
  text(55, -166, '永兴', 40, '#ffffff');

/** The first houses, and the board that says where one is. */
const town: Drawing = {
  width: WIDTH,
  height: 576,
  svg:
    g(0, HORIZON + 30, city.skyline(WIDTH, 8, '#ffc8a2', '#fff0cf', 240)) +
    rect(0, HORIZON + 20, WIDTH, ROAD - HORIZON - 20, '#f1e1c6') +
    houses +
    way +
    g(-40, ROAD + 2, sign),
  bleed: [120, 0, 0, 0],
};

const wheel = (x: number) => oval(x, -24, 25, 25, '#45405f') + oval(x, -24, 12, 12, '#dcdbe6') + oval(x, -24, 4.5, 4.5, '#8f8da6');
const pane = (x: number, width: number) => rect(x, -146, width, 50, '#c5ecf6', 9) + path(`M${x + 12}-96l22-50h14l-22 50Z`, '#fff', 'opacity=".4"');
/** A face at the window, and everybody's luggage on the roof. */
const minibus = (passenger: Look): string =>
  oval(145, 0, 158, 15, C.shade, 'opacity=".2"') +
  rect(50, -182, 70, 24, '#e8f0fb', 5) +
  [58, 78, 98].map((x) => rect(x, -182, 9, 24, '#3f7fd0')).join('') +
  rect(128, -178, 46, 20, '#9a6a4c', 5) +
  line('M36-156H196', '#5b6c9c', 5) +
  path('M6-26V-138C6-152 14-158 28-158H206C228-158 238-148 246-128L262-88C276-84 284-76 284-60V-26Z', '#fffaf0') +
  rect(6, -74, 278, 14, C.tomato) +
  rect(6, -38, 278, 12, '#d8c9a8', 4) +
  pane(22, 54) +
  pane(86, 54) +
  '<clipPath id="window"><rect x="150" y="-146" width="50" height="50" rx="9"/></clipPath>' +
  pane(150, 50) +
  `<g clip-path="url(#window)">${g(174, -34, person(passenger, {}, 'wow'), 0, 0.44)}</g>` +
  path('M210-96V-146H214C226-146 230-138 235-126L246-96Z', '#c5ecf6') +
  line('M144-150V-40M206-150V-40', '#e2d5b8', 3) +
  oval(278, -70, 6, 9, '#fff3b0') +
  rect(4, -70, 7, 18, '#e2483a', 3) +
  wheel(64) +
  wheel(228);

export const rideDrawings: Record<string, Drawing> = {
  land,
  town,
  bus: { width: 330, height: 200, svg: g(20, 190, minibus(cast.role!)), bleed: [30, 20, 60, 20] },
  bus2: { width: 330, height: 200, svg: g(20, 190, minibus(cast.role2!)), bleed: [30, 20, 60, 20] },
};
