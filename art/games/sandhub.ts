/*
 * Builds the scenery of a town of sand: a dark room, the table with its streets and river, five
 * houses in two states, and small marks such as a lock and clouds. The parts are strings made once
 * when the module loads, and the export at the end wraps them with their sizes. Trees and houses
 * are first drawn in full colour and then tinted by the `sandy` filter, so a picture that uses it
 * must also contain `filters`.
 */
import * as city from '../gen/city';
import { mug } from '../gen/mug';
import { outlineText } from '../gen/outline';
import { dark, g, light, line, many, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

const [WIDE, HIGH] = [1440, 576];
const SAND = '#ecd09a';
/** A filter that gives a drawing the colours of sand. */
const filters =
  '<filter id="sandy" color-interpolation-filters="sRGB"><feColorMatrix values=".3 .36 .1 0 .28  .25 .32 .09 0 .22  .16 .22 .07 0 .12  0 0 0 1 0"/></filter>';

/**
 * The grains on the table take five numbers each from this one sequence: x, y, two radii and the
 * tone. An extra call in between would shift the grains that follow.
 */
const chance = rng(3);
/**
 * Positions count from the table's group, which starts at (1440 - 1024) / 2 = 208, so the tree at
 * x 180 stands at 388 in the picture. The third number is the scale.
 */
const trees = (
  [
    [180, 306, 0.42],
    [600, 300, 0.36],
    [436, 540, 0.42],
    [742, 470, 0.36],
    [930, 330, 0.34],
  ] as const
)
  .map(([x, y, k]) => g(x, y, outlineText(city.tree(x, '#6fbf4f')), 0, k))
  .join('');
/** The arcade in the dark, behind the sand table. */
const room =
  rect(0, 0, WIDE, HIGH, '#4b3f86') + oval(240, 40, 210, 120, '#ff7fa0', 'opacity=".22"') + oval(1220, 80, 210, 120, '#47bfe6', 'opacity=".22"');
/** The sand table, on which the town is built: a street, a part of the river, and room for five houses, a tent and a well. */
const table =
  filters +
  g(
    (WIDE - 1024) / 2,
    0,
    path('M-36 600L56 148H968L1060 600Z', '#8a5a3c') +
      path('M-26 600L64 156H960L1050 600Z', '#b07a4c') +
      `<clipPath id="bed">${path('M-6 590L78 168H946L1030 590Z', '#000')}</clipPath><g clip-path="url(#bed)">` +
      rect(-20, 150, 1064, 440, SAND) +
      many(420, () =>
        oval(-20 + chance() * 1064, 160 + chance() * 420, 1.4 + chance() * 2, 1.1 + chance(), chance() < 0.5 ? dark(SAND, 0.14) : light(SAND, 0.5)),
      ) +
      line('M-60 330C180 304 300 362 520 330S860 306 1090 342', '#dcbc82', 44) +
      line('M470 330C500 420 470 500 500 600', '#dcbc82', 40) +
      line('M-60 330C180 304 300 362 520 330S860 306 1090 342', '#f4dfb2', 3, 'stroke-dasharray="16 14"') +
      path('M760 600C780 540 900 520 1060 490V600Z', '#7cc4e0') +
      path('M760 600C780 540 900 520 1060 490', 'none', 'stroke="#d8f2fa" stroke-width="7"') +
      `<g filter="url(#sandy)">${trees}</g></g>`,
  );

/** Draws a house twice: `sand` until the player has won its battle, `won` in colour. Its foot is 14 above the lower edge. */
const house = (kind: string, seed: number, width: number, height: number, k: number): { sand: Drawing; won: Drawing } => {
  const art = g(10, height - 14, outlineText(city.building(kind, seed)), 0, k);
  // The crests of the heap reach `height - 15`, one unit above the foot of the house, so it has to
  // be painted after the house to cover the line where the walls end.
  const heap = path(
    `M0 ${height - 6}Q18 ${height - 22} 40 ${height - 10}Q${width * 0.5} ${height - 20} ${width - 36} ${height - 10}Q${width - 16} ${height - 22} ${width} ${height - 6}Z`,
    '#e8c98a',
  );
  // The heap stays outside the filtered group and keeps the same colour in both pictures, so the
  // ground does not change when a house is won.
  return { sand: drawn(width, height, `${filters}<g filter="url(#sandy)">${art}</g>${heap}`), won: drawn(width, height, art + heap) };
};
/**
 * The order sets the names: the first entry becomes `sand1` and `house1`. Moving an entry gives
 * its number to another house.
 */
const houses = [
  house('noodles', 6, 132, 186, 0.56),
  house('flats', 4, 116, 196, 0.44),
  house('hospital', 2, 158, 186, 0.48),
  house('store', 3, 150, 196, 0.6),
  house('bank', 5, 130, 180, 0.46),
];

const camp =
  oval(6, 12, 90, 13, C.shade, 'opacity=".2"') +
  path('M-76 10L-30-74L16 10Z', '#f4efe0') +
  path('M-30-74L16 10H-8Z', '#dccfb8') +
  path('M-30-74L-56 10H-42ZM-30-74L-20 10H-4Z', C.plate) +
  path('M-40 10L-30-22L-20 10Z', '#4a2f3a') +
  path('M10 10L50-52L90 10Z', '#fff3dc') +
  path('M50-52L90 10H70Z', '#e0cdb0') +
  path('M50-52L30 10H44ZM50-52L58 10H72Z', C.tomato) +
  line('M-30-72V-100', '#8a5a3c', 4) +
  path('M-28-100L6-91L-28-80Z', C.tomato);
/**
 * The rope is painted last and ends at y -38, where the star of size 34 around y -22 begins, so
 * the star seems to hang from it.
 */
const well =
  oval(0, 24, 58, 11, C.shade, 'opacity=".2"') +
  path('M-46 0C-46-30 46-30 46 0V18C46 34-46 34-46 18Z', '#d9b87c') +
  oval(0, 0, 46, 15, '#b9935a') +
  oval(0, 2, 36, 10, '#6ac0e6') +
  line('M-38 0V-62M38 0V-62', '#a8844a', 8) +
  path('M-56-56L0-92L56-56Z', '#e0be84') +
  thing('star', 0, -22, 34) +
  line('M0-62V-38', '#a8844a', 3);
/**
 * `k` scales offsets and radii alike. The widest reach is 56 + 58 = 114, which is 136.8 at `k` 1.2
 * and still fits the half width of 150 in `fog`.
 */
const cloud = (k: number): string =>
  [
    [0, 0, 70, 34],
    [-58, 10, 50, 26],
    [56, 8, 58, 28],
    [-24, -20, 46, 28],
    [30, -22, 44, 26],
    [6, 20, 84, 22],
  ]
    .map(([x, y, rx, ry], i) => oval(x! * k, y! * k, rx! * k, ry! * k, i % 2 ? '#f2ecff' : '#fff'))
    .join('');

/** The town made of sand, as `game/sandhub/<name>`. */
export default {
  room: { width: WIDE, height: HIGH, svg: room },
  table: { width: WIDE, height: HIGH, svg: table },
  ...Object.fromEntries(
    houses.flatMap(({ sand, won }, i) => [
      [`sand${i + 1}`, sand],
      [`house${i + 1}`, won],
    ]),
  ),
  tent: drawn(190, 136, g(86, 112, camp)),
  well: drawn(130, 142, g(65, 102, well)),
  chosen: centred(196, 52, oval(0, 0, 92, 20, 'none', `stroke="${C.sun}" stroke-width="5" stroke-dasharray="14 9"`)),
  lock: centred(56, 58, oval(0, 3, 25, 25, C.shade, 'opacity=".3"') + oval(0, 0, 25, 25, '#fff6dc') + thing('locked', 0, -1, 31)),
  fog: centred(300, 150, cloud(1.2) + mug(6, 2, 1.6, 'sleep')),
  mist: centred(250, 110, cloud(1)),
} satisfies Record<string, Drawing>;
