import { building, lamp, pavement, road } from '../gen/city';
import { dark, g, halo, light, lightDefs, line, oval, path, rect, tint } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

// ——— 江南路 from behind the stall, wider than the screen of 1024 × 576

const [WIDTH, HEIGHT] = [1640, 900];
const [LEFT, TOP] = [-308, -162];
const HOUSES = 246;
const KERB = 446;
const wide = (svg: string): Drawing => drawn(WIDTH, HEIGHT, g(-LEFT, -TOP, svg));

const houses = [
  ['phones', 5, -380],
  ['flats', 6, -60],
  ['noodles', 3, 196],
  ['store', 8, 506],
  ['express', 4, 846],
  ['flats', 9, 1166],
] as const;
const row = (lit: boolean): string => houses.map(([kind, seed, x]) => g(x, HOUSES, building(kind, seed, lit), 0, 1.62)).join('');
const ground = pavement(LEFT, HOUSES, WIDTH, KERB - HOUSES, 'b', 5) + road(LEFT, KERB, WIDTH, 300, 4);

const street = wide(rect(LEFT, TOP, WIDTH, 420, '#bfe6f7') + row(false) + ground + g(1002, 356, lamp(), 0, '-2 2'));
/** The same street when the lamps are on. */
const evening = wide(
  `<defs>${lightDefs('evening')}</defs>` +
    rect(LEFT, TOP, WIDTH, 420, '#45509c') +
    row(true) +
    tint(ground) +
    [-240, 60, 340, 640, 930, 1200].map((x) => halo(x, HOUSES + 26, 170, 44, 0.75)).join('') +
    g(1002, 356, lamp(true), 0, '-2 2') +
    halo(330, 250, 330, 170, 0.8),
);

// ——— the stall: five boxes on a slanted board, with cloth and roof

const PLACE = 108;
const wood = '#b9794a';
const cloth = '#3f8f94';
const BOARD = { width: 5 * PLACE + 40, height: 160 };
const places = [-2, -1, 0, 1, 2].map((i) => i * PLACE);
/** Draws a box on the stall's table. `x` counts from the middle of the stall. The back edge of the box is a little shorter. */
const box = (x: number, fill: string, more = ''): string => path(`M${x - 47}-80L${x * 0.94 - 42}-138H${x * 0.94 + 42}L${x + 47}-80Z`, fill, more);

const board = drawn(
  BOARD.width,
  BOARD.height,
  g(
    BOARD.width / 2,
    BOARD.height - 8,
    (() => {
      const w = 5 * PLACE + 16;
      return (
        oval(10, 2, w * 0.53, 12, C.shade, 'opacity=".28"') +
        rect(-w / 2, -76, w, 76, cloth, 5) +
        Array.from({ length: 9 }, (_, i) => line(`M${-w / 2 + 30 + i * (w / 9)}-70q${i % 2 ? 5 : -5} 36 0 66`, dark(cloth, 0.14), 4)).join('') +
        rect(-w / 2, -10, w, 6, '#ffd98a') +
        path(`M${-w / 2 - 4}-72L${-w / 2 + 20}-146H${w / 2 - 20}L${w / 2 + 4}-72Z`, dark(wood, 0.12)) +
        rect(-w / 2 - 8, -78, w + 16, 12, light(wood, 0.22), 4) +
        places.map((x) => box(x, '#f6e2bd', `stroke="${dark(wood, 0.05)}" stroke-width="3"`)).join('')
      );
    })(),
  ),
  [20, 4, 20, 12],
);
/** Marks the box with the goods that a customer wants to buy. */
const wanted = (x: number): Drawing =>
  drawn(104, 70, g(52 - x * 0.97, 144, box(x, '#ffe08a', 'stroke="#ffc53a" stroke-width="5" stroke-linejoin="round"')), [4, 4, 4, 4]);

const stripes = ['#f0563f', '#fff6e4'] as const;
/** The roof of the stall's online shop, which has no walls. */
const roof = drawn(
  728,
  44,
  Array.from({ length: 14 }, (_, i) => path(`M${i * 52} 0h52v30a26 13 0 0 1-52 0Z`, ['#4fae9c', '#fff6e4'][i % 2]!)).join('') +
    rect(0, 0, 728, 5, dark('#4fae9c', 0.25), 2),
  [2, 2, 2, 4],
);
const awning = drawn(
  592,
  356,
  g(
    296,
    356,
    rect(-282, -306, 10, 306, dark(wood, 0.12), 4) +
      rect(272, -306, 10, 306, dark(wood, 0.3), 4) +
      Array.from({ length: 14 }, (_, i) => {
        const step = 592 / 14;
        const x = -296 + i * step;
        const color = stripes[i % 2]!;
        return (
          path(`M${x * 0.94}-352H${(x + step) * 0.94}L${x + step}-312H${x}Z`, color) +
          path(`M${x}-313h${step}v12a${step / 2} 12 0 0 1${-step} 0Z`, dark(color, 0.13))
        );
      }).join('') +
      rect(-278, -356, 556, 7, dark(stripes[0], 0.25), 3),
  ),
);

/** Draws a piece of cardboard for a price. */
const cardboard = (color: string): Drawing =>
  drawn(94, 50, rect(0, 3, 94, 50, C.shade, 6, 'opacity=".2"') + rect(0, 0, 94, 50, color, 6), [2, 2, 2, 6]);

const plus = drawn(52, 42, oval(26, 21, 25, 20, '#fffaf0') + line('M15 21h22M26 11v20', C.leaf, 6));

/** A slack wire, and bulbs in four colours. */
const wire = drawn(280, 40, line('M0 2Q140 46 280 16', '#4a4268', 2.5), [4, 4, 4, 4]);
const bulb = (color: string): Drawing =>
  drawn(44, 44, `<defs>${lightDefs('evening')}</defs>` + halo(22, 22, 22, 22, 0.8) + rect(19, 10, 6, 6, '#4a4268', 2) + oval(22, 21, 6, 7.5, color));
const bulbs = Object.fromEntries(['#ffe08a', '#ff9f8a', '#9fe0c0', '#a8d8ff'].map((color, i) => [`bulb${i + 1}`, bulb(color)]));

/** Rays behind a customer who has just bought something. */
const glory = drawn(
  380,
  380,
  Array.from({ length: 13 }, (_, i) => {
    const [a, b] = [(i / 13) * Math.PI * 2, ((i + 0.48) / 13) * Math.PI * 2];
    const at = (turn: number) => `${190 + Math.cos(turn) * 190} ${190 + Math.sin(turn) * 190}`;
    return path(`M190 190L${at(a)}L${at(b)}Z`, '#ffe9a0', 'opacity=".5"');
  }).join('') + oval(190, 190, 118, 118, '#ffe9a0', 'opacity=".3"'),
);

/** The player's own stall in the street, as `game/streetstall/<name>`. */
export default {
  street,
  evening,
  board,
  awning,
  roof,
  ...Object.fromEntries(places.map((x, i) => [`wanted${i + 1}`, wanted(x)])),
  card: cardboard('#fff3d6'),
  cardOn: cardboard(C.sun),
  plus,
  wire,
  ...bulbs,
  glory,
} satisfies Record<string, Drawing>;
