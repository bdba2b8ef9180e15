import * as city from '../gen/city';
import { g, line, oval, path, rect, rim, text } from '../gen/svg';
import type { Drawing } from '../picture';
import { blossoms, treeArt } from './trees';

/** Returns the picture of a thing that stands in many places of the map, such as a lamp. Its foot is the middle of the lower edge. */
const standing = (width: number, height: number, svg: string, bleed: Drawing['bleed'] = [30, 20, 40, 14]): Drawing => ({
  width,
  height,
  svg: g(width / 2, height, svg),
  bleed,
});

const trees = Object.fromEntries(
  Array.from({ length: 18 }, (_, i): [string, Drawing] => [`Tree${String(i + 1).padStart(2, '0')}`, standing(110, 120, treeArt(i + 1))]),
);
const flowers = ['#ff8fa8', '#ffd23f', '#ffffff'];
const bushes = Object.fromEntries(flowers.map((flower, i): [string, Drawing] => [`Bush${i + 1}`, standing(60, 36, city.bush('#7cc75a', flower))]));

/** The lamp's light on its head and on the pavement. It is laid over the dark street. */
const glow =
  '<radialGradient id="glow"><stop offset="0" stop-color="#fff2b8" stop-opacity=".75"/><stop offset=".35" stop-color="#ffe08a" stop-opacity=".3"/><stop offset="1" stop-color="#ffd27a" stop-opacity="0"/></radialGradient>' +
  oval(24, 4, 110, 34, 'url(#glow)') +
  oval(31, -128, 62, 62, 'url(#glow)') +
  rect(21, -132, 20, 6, '#fff7c4', 3);

/** Draws the light round the dragon lantern. `sparks`: few while the lantern is being filled, many when it is full. */
const dragonRing = (sparks: number, opacity: number): string =>
  `<radialGradient id="ring"><stop offset=".55" stop-color="#ffe08a" stop-opacity="0"/><stop offset=".8" stop-color="#ffe08a" stop-opacity="${opacity * 0.7}"/><stop offset="1" stop-color="#ffc46b" stop-opacity="0"/></radialGradient>` +
  oval(260, 235, 258, 232, 'url(#ring)') +
  Array.from({ length: sparks }, (_, i) => {
    const turn = (i / sparks) * 2 * Math.PI + 0.7;
    return path(
      `M${(260 + 212 * Math.cos(turn)).toFixed(0)} ${(235 + 190 * Math.sin(turn)).toFixed(0)}m0-15q2 13 12 15q-10 2-12 15q-2-13-12-15q10-2 12-15Z`,
      '#fff3b0',
    );
  }).join('');

/** Draws a wall of bricks, `height` high, from `top` downward. */
const bricklaying = (width: number, top: number, height: number): string =>
  rect(0, top, width, height, '#f1e1c6') +
  Array.from({ length: Math.floor(height / 9) }, (_, row) => {
    const y = top + height - 9 * (row + 1) + 1;
    const shift = row % 2 ? 10 : 0;
    return Array.from({ length: Math.ceil((width + shift) / 20) }, (_, i) => {
      const from = Math.max(0, 20 * i - shift);
      return rect(from, y, Math.min(width, 20 * (i + 1) - shift - 1.5) - from, 7.5, ['#d9745a', '#e58a6b', '#c9644f'][(2 * i + row) % 3]!, 1);
    }).join('');
  }).join('');

const torch =
  '<radialGradient id="torch"><stop offset="0" stop-color="#ffe9a8" stop-opacity=".34"/><stop offset=".5" stop-color="#ffdf8a" stop-opacity=".14"/><stop offset="1" stop-color="#ffd27a" stop-opacity="0"/></radialGradient>';
const beam =
  '<radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="0" cy="125" r="240"><stop offset="0" stop-color="#fff2c0" stop-opacity="0"/><stop offset=".14" stop-color="#fff2c0" stop-opacity=".11"/><stop offset=".55" stop-color="#ffe39a" stop-opacity=".07"/><stop offset="1" stop-color="#ffd27a" stop-opacity="0"/></radialGradient>' +
  // The beam is brightest in the middle and has no sharp edge: five shapes lie over each other
  [112, 100, 88, 74, 58]
    .map((half) =>
      path(
        `M0 125L${Math.round(Math.sqrt(240 ** 2 - half ** 2))} ${125 - half}A240 240 0 0 1 ${Math.round(Math.sqrt(240 ** 2 - half ** 2))} ${125 + half}Z`,
        'url(#beam)',
      ),
    )
    .join('');

/**
 * Returns a square of things in the air, such as snow. Squares fit together on all sides. The faint haze keeps the asset build from cutting off an
 * empty border.
 */
const air = (things: string, side = 256): Drawing => ({
  width: side,
  height: side,
  svg: rect(0, 0, side, side, '#e8f0fb', 0, 'fill-opacity=".03"') + things,
});
const spread = (count: number, draw: (x: number, y: number, i: number) => string): string =>
  Array.from({ length: count }, (_, i) => draw(((i * 97) % 232) + 12, ((i * 61) % 208) + 24, i)).join('');
const rain = air(
  spread(26, (x, y, i) => line(`M${x} ${y - 18}L${x - 5} ${y}`, '#dcecfb', i % 3 ? 1.6 : 2.4, `stroke-opacity="${i % 3 ? 0.5 : 0.75}"`)),
);
const snow = air(spread(22, (x, y, i) => oval(x, y, 2 + (i % 3), 2 + (i % 3), '#ffffff', `fill-opacity="${0.6 + (i % 3) * 0.15}"`)));
/** Returns a square with few things far apart, such as petals, so that the repetition isn't noticed. */
const adrift = (shape: string, colors: readonly string[]): Drawing =>
  air(
    [
      [70, 90, 20],
      [310, 60, -50],
      [450, 230, 80],
      [180, 300, -15],
      [360, 420, 130],
      [60, 450, 60],
    ]
      .map(([x = 0, y = 0, turn = 0], i) => g(x, y, path(shape, colors[i % colors.length]!), turn))
      .join(''),
    512,
  );
const petals = adrift('M0-6C5-7 7 0 0 7C-7 0-5-7 0-6Z', ['#ffc9d9', '#ffb3ca', '#ffe0ea']);
const leaves = adrift('M0-10C8-5 7 5 0 9C-7 5-8-5 0-10ZM0 7V13H-1.4V7Z', ['#e8913c', '#d9602f', '#e8b93c']);

export const street: Record<string, Drawing> = {
  ...trees,
  rain,
  snow,
  petals,
  leaves,
  WaterPuddle: {
    width: 130,
    height: 44,
    svg:
      oval(65, 22, 62, 19, '#7fa8cf', 'fill-opacity=".55"') +
      oval(52, 18, 34, 9, '#c9e4f5', 'fill-opacity=".6"') +
      oval(92, 28, 12, 3, '#fff', 'fill-opacity=".5"'),
  },
  // The edge of a puddle in front of a delivery rider, and the ring that closes on it until the rider has to jump.
  puddleRim: {
    width: 156,
    height: 60,
    svg: rim([78, 30, 72, 25], '#ffdf4d', 5),
  },
  closingRing: {
    width: 156,
    height: 60,
    svg: rim([78, 30, 72, 25], '#ff7a3d', 3, 5),
  },
  ...bushes,
  Lamp: standing(60, 190, g(0, 0, city.lamp(), 0, 1.1)),
  // The ring under the player's figure, so that the player finds it among other people.
  roleRing: {
    width: 60,
    height: 24,
    svg: oval(30, 12, 28, 10.5, '#ffffff', 'fill-opacity=".9"') + oval(30, 12, 25.5, 8.6, '#ffc53a') + oval(30, 12, 21, 6.4, '#ffdf7e'),
  },
  // An arrow on the road that shows the way. Arrows lie one behind the other. This one points to the right.
  wayMark: {
    width: 46,
    height: 52,
    svg:
      path('M8 7L22 7L40 26L22 45L8 45L24 26Z', 'none', 'stroke="#5b5078" stroke-width="8" stroke-linejoin="round" stroke-opacity=".75"') +
      path('M8 7L22 7L40 26L22 45L8 45L24 26Z', '#ffdf4d', 'stroke="#fff8d8" stroke-width="2.5" stroke-linejoin="round"'),
  },
  // The board 招租 (to let) over an empty shop, below rooms that are rented out.
  shopToLet: {
    width: 70,
    height: 34,
    svg: rect(0, 0, 70, 34, '#fffaf0', 4) + rect(2, 2, 66, 30, 'none', 3, 'stroke="#d8b078" stroke-width="2"') + text(35, 24, '招租', 20, '#7a6070'),
  },
  // The sign of a shop that sells scratch tickets.
  ticketPlate: {
    width: 26,
    height: 66,
    svg:
      rect(0, 2, 26, 64, '#9c2c1c', 5) +
      rect(0, 0, 26, 64, '#ffc53a', 5) +
      rect(2.5, 2.5, 21, 59, '#e8492f', 3) +
      [...'刮刮乐'].map((sign, i) => text(13, 20 + 18 * i, sign, 16, '#ffffff')).join(''),
  },
  shopOpen: {
    width: 104,
    height: 36,
    svg:
      rect(0, 3, 104, 33, '#8a2f4f', 9) +
      rect(0, 0, 104, 33, '#d0527a', 9) +
      text(52, 24, '妙妙屋', 23, '#ffffff') +
      oval(9, 8, 4, 4, '#ffc53a') +
      oval(95, 8, 4, 4, '#ffc53a'),
  },
  // A part of the house that the player builds at the building site: a wall with a window, and the first rows of bricks above it.
  ownWall: {
    width: 79,
    height: 98,
    svg:
      bricklaying(79, 41, 57) +
      rect(23, 52, 34, 27, '#fff4dc', 2) +
      rect(26, 55, 28, 21, '#a8d8ee') +
      line('M40 55V76', '#fff4dc', 3) +
      bricklaying(79, 0, 28),
  },
  // A block of flats: with scaffolding while it is being built, and later with people in it.
  scaffold: {
    width: 420,
    height: 250,
    svg:
      rect(10, 20, 400, 226, '#6fbf9a', 4, 'opacity=".45"') +
      [0, 1, 2, 3, 4, 5].map((i) => line(`M${10 + i * 80} 8V248`, '#8f90ad', 7)).join('') +
      [30, 104, 178].map((y) => line(`M2 ${y}H418`, '#b7b8cf', 6)).join('') +
      rect(96, 118, 228, 46, '#2f74c0', 6) +
      text(210, 151, '清水一方，敬请等待', 23, '#ffffff'),
  },
  movedIn: {
    width: 420,
    height: 120,
    svg:
      line('M10 14Q210 74 410 14', '#b06a5a', 3) +
      [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]
        .map((i) =>
          path(`M${24 + i * 40} ${24 + 30 * Math.sin(((i + 0.5) * Math.PI) / 10)}h24l-12 22Z`, ['#e8492f', '#ffc53a', '#48a338', '#47bfe6'][i % 4]!),
        )
        .join('') +
      rect(120, 74, 180, 40, '#e8492f', 8) +
      text(210, 102, '欢迎回家', 26, '#ffffff'),
  },
  schoolFlags: {
    width: 300,
    height: 60,
    svg:
      line('M6 8Q150 46 294 8', '#b06a5a', 3) +
      [0, 1, 2, 3, 4, 5, 6]
        .map((i) => path(`M${18 + i * 39} ${16 + 20 * Math.sin(((i + 0.5) * Math.PI) / 7)}h22l-11 20Z`, ['#47bfe6', '#ffc53a', '#ff7fa0'][i % 3]!))
        .join(''),
  },
  letterFlag: {
    width: 40,
    height: 52,
    svg: line('M7 50V5', '#7a3a2a', 4) + path('M9 5H38L30 16L38 27H9Z', '#e8492f') + oval(20, 16, 5, 5, '#ffffff'),
  },
  dragonEats: { width: 520, height: 470, svg: dragonRing(3, 0.5) },
  dragonFull: { width: 520, height: 470, svg: dragonRing(7, 1) },
  clockHand: { width: 6, height: 36, svg: rect(0, 0, 6, 36, '#4a3346', 3) },
  swingSeat: { width: 72, height: 124, svg: line('M10 2V116M62 2V116', '#5b6c9c', 3.5) + rect(2, 114, 68, 9, '#ffc53a', 4) },
  float: {
    width: 14,
    height: 22,
    svg:
      line('M7 1V7', '#4a3346', 1.6) +
      path('M1.500 12A5.500 5.500 0 0 1 12.500 12Z', '#e8492f') +
      path('M1.500 12A5.500 5.500 0 0 0 12.500 12Z', '#ffffff') +
      line('M7 17V21', '#4a3346', 1.6),
  },
  Bench: standing(76, 40, g(-30, 0, city.bench(), 0, 0.85)),
  ...Object.fromEntries(
    Object.keys(city.CARS).map((kind): [string, Drawing] => [
      `car/${kind}`,
      { width: kind === 'bus' ? 210 : 134, height: 90, svg: g(0, 90, city.car(kind)), bleed: [20, 30, 40, 14] },
    ]),
  ),
};

/** The parts of the things in the streets that shine at night. */
export const streetLights: Record<string, Drawing> = {
  'Lamp@lit': standing(60, 190, glow, [70, 20, 120, 44]),
  // Blossoms of the peach trees shine, because it is always dusk in their valley.
  ...Object.fromEntries([17, 18].map((kind): [string, Drawing] => [`Tree${kind}@shine`, standing(110, 120, blossoms(kind), [50, 20, 50, 30])])),
  // Light of the player's torch on the ground, to the right
  roleGlow: { width: 150, height: 150, svg: `${torch}${oval(75, 75, 74, 74, 'url(#torch)')}` },
  roleBeam: { width: 250, height: 250, svg: beam },
};
