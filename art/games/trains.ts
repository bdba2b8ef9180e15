/*
 * Draws a toy railway: a model of the country on a wooden table, the towns, track pieces, engine,
 * wagons and small signs around it. Scenery is built as strings in the model's own coordinates and
 * joined into one map, while towns and trains become separate pictures. Lists of towns and loads
 * are numbered into names such as place1 or wagon1, so their order is part of the result. Within
 * each string the later shapes cover the earlier ones: a wagon's load comes before its side wall,
 * which hides the lower part of the goods.
 */
import { type BeastPart, beastParts, beasts, drawBeast, joints, standing } from '../animals/beasts';
import { tree } from '../gen/city';
import { dark, g, line, oval, rect, path as shape, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

// ——— the model of the country, around the middle of the screen

const [WIDTH, HEIGHT] = [1440, 640] as const;
/**
 * Boards are 63 high and start 66 apart, so 3 of the darker base shows as a joint. Ten of them
 * reach 657, past the height of 640. The grain is spread by remainders of the index, which gives
 * the same table in each build.
 */
const table =
  rect(0, 0, WIDTH, HEIGHT, '#8a5a3c') +
  Array.from({ length: 10 }, (_, i) => rect(0, i * 66, WIDTH, 63, ['#a8714a', '#b07a50', '#a46c46'][i % 3]!)).join('') +
  Array.from({ length: 30 }, (_, i) =>
    line(`M${(i * 157) % WIDTH} ${14 + ((i * 66) % 620)}q60 ${i % 2 ? 8 : -8} 130 0`, '#945f3d', 3, 'opacity=".7"'),
  ).join('');
/**
 * One closed outline serves as the surface, as the sides and shadow beneath it, and as the edge at
 * which sawn cuts the landscape. Keeping it in one place makes these layers match. It uses the
 * model's coordinates, not those of the whole table.
 */
const land =
  'M70 96C150 62 300 78 420 66C560 52 700 70 742 116C780 166 760 250 772 330C782 420 752 492 660 506C520 524 330 520 190 510C90 502 52 450 46 360C40 260 30 130 70 96Z';
/** Cuts a drawing to the outline of the country on the model railway. */
const sawn = (inner: string): string =>
  `<clipPath id="modelOfTheCountry"><path d="${land}"/></clipPath><g clip-path="url(#modelOfTheCountry)">${inner}</g>`;
/**
 * The thickness of the board comes from copies of the outline, 13 and 7 lower, painted before the
 * green surface. Water, fields and hills pass through sawn, so they may run over the coast and are
 * cut there. The trees come after it and keep their whole crowns even at the edge. A hill of
 * radius r peaks at 0.75 r, and its snow cap ends at the same height: for r = 66 at y = 150 both
 * tops lie at 100.5.
 */
const model =
  shape(land, C.shade, 'opacity=".35" transform="translate(6 20)"') +
  shape(land, '#8a6a48', 'transform="translate(0 13)"') +
  shape(land, '#c9a06c', 'transform="translate(0 7)"') +
  shape(land, '#a4d86e') +
  sawn(
    // sea, river, fields, hills
    shape('M560 540C570 470 640 450 700 420S800 380 820 330V580H540Z', '#5fb8de') +
      shape('M590 540C600 486 660 466 716 436S800 400 820 356V580H570Z', '#7ccbe9') +
      line('M330 40C300 130 380 170 372 240S440 330 470 370S560 430 700 520', '#5fb8de', 32) +
      line('M330 40C300 130 380 170 372 240S440 330 470 370S560 430 700 520', '#84d0ec', 22) +
      line(
        'M334 90l12 4M352 140l12 5M366 200l12 3M376 262l10 8M408 322l12 7M458 376l12 6M540 420l13 5M594 452l10 5M690 476l30-10M640 530l40-12',
        '#e4f6fd',
        3.4,
      ) +
      g(371, 218, rect(-31, -14, 62, 30, '#a9a2c4', 4) + rect(-31, -14, 62, 24, '#d8d2e6', 4), 27) +
      [
        [100, 396, -6],
        [150, 424, -6],
        [586, 232, 5],
        [448, 404, 8],
      ]
        .map(([x, y, a]) => g(x!, y!, Array.from({ length: 5 }, (_, i) => rect(0, i * 11, 78, 7, i % 2 ? '#f2cc74' : '#e0b454', 3)).join(''), a!))
        .join('') +
      [
        [470, 150, 66, '#7cc08a'],
        [424, 158, 44, '#6fb47e'],
        [506, 164, 40, '#8fcf9a'],
      ]
        .map(
          ([x, y, r, c]) =>
            shape(`M${Number(x) - Number(r)} ${y}Q${x} ${Number(y) - Number(r) * 1.5} ${Number(x) + Number(r)} ${y}Z`, String(c)) +
            shape(
              `M${Number(x) - Number(r) * 0.24} ${Number(y) - Number(r) * 0.68}Q${x} ${Number(y) - Number(r) * 0.82} ${Number(x) + Number(r) * 0.24} ${Number(y) - Number(r) * 0.68}L${Number(x) + Number(r) * 0.08} ${Number(y) - Number(r) * 0.56}L${x} ${Number(y) - Number(r) * 0.64}L${Number(x) - Number(r) * 0.1} ${Number(y) - Number(r) * 0.54}Z`,
              '#fff',
            ),
        )
        .join('') +
      Array.from({ length: 30 }, (_, i) => line(`M${60 + ((i * 131) % 690)} ${110 + ((i * 83) % 380)}l-3-6m3 6l1-8m-1 8l5-5`, '#84c156', 2)).join(''),
  ) +
  [
    [86, 180, 1],
    [118, 170, 2],
    [238, 470, 3],
    [286, 120, 4],
    [624, 250, 5],
    [708, 208, 6],
    [738, 226, 7],
    [446, 470, 8],
    [64, 330, 9],
    [560, 452, 10],
    [398, 400, 11],
    [520, 470, 12],
  ]
    .map(([x, y, i]) => g(x!, y!, tree(i!, i! % 2 ? '#6fbf4f' : '#8fcf5a'), 0, 0.34))
    .join('');

// ——— houses, places and rails on the model

const house = (x: number, y: number, wall: string, roof: string, s = 1) =>
  g(
    x,
    y,
    rect(-15, -20, 30, 20, wall, 2) +
      rect(8, -20, 7, 20, dark(wall, 0.16)) +
      shape('M-20-18L-10-34H10L20-18Z', roof) +
      rect(-5, -12, 9, 12, dark(roof, 0.2), 2),
    0,
    s,
  );
/** Towns on the model railway, in the order of their rows in the table: small houses on a round base, with a name plate. */
const places: { name: string; color: string; art: string }[] = [
  {
    name: '永兴',
    color: C.tomato,
    art: g(
      0,
      0,
      rect(-38, -34, 76, 34, '#f3cfae', 3) +
        shape('M-46-32L-34-50H34L46-32Z', '#5b6c9c') +
        rect(-13, -68, 26, 40, '#e9a48c', 3) +
        shape('M-18-66L0-84L18-66Z', '#c8422f') +
        oval(0, -54, 7, 7, '#fff') +
        line('M0-54V-58M0-54H3', '#4a3346', 2) +
        rect(-8, -16, 16, 16, '#8a5a3c', 2),
    ),
  },
  { name: '白马乡', color: '#57a34a', art: house(-14, 0, '#f0d8b0', '#a8683a') + house(18, 4, '#e8c8a8', '#8a5a4a', 0.85) },
  {
    name: '青瓦镇',
    color: '#3f8f86',
    art: house(-22, 0, '#dcecfb', '#3f7f94') + house(6, -4, '#fff3dc', '#3f7f94', 1.15) + house(32, 2, '#cfe6c4', '#3f7f94', 0.85),
  },
  {
    name: '石桥镇',
    color: '#8a5ac0',
    art:
      rect(-30, -8, 60, 9, '#c9c3dc', 3) +
      shape('M-22 1A10 10 0 0 1-2 1ZM2 1A10 10 0 0 1 22 1Z', '#7d74a0') +
      house(-16, -8, '#f4dcea', '#7a4ab0', 0.85) +
      house(16, -8, '#fff3dc', '#8a5ac0', 0.95),
  },
  {
    name: '云岭乡',
    color: '#5a86c0',
    art: house(0, 0, '#e8eef8', '#5a74c4') + shape('M-30 0L-22-22L-14 0ZM20 2L28-20L36 2Z', '#3f8a5a'),
  },
  {
    name: '麦垛乡',
    color: '#c98a2a',
    art: house(-12, 0, '#ffe2a8', '#c8703a') + shape('M12 2C12-20 36-20 36 2Z', '#f2cc74') + line('M18-6l4-6M26-4l3-8', '#d99a3a', 2.4),
  },
  {
    name: '灯塔镇',
    color: '#d2571f',
    art:
      shape('M-9 0L-6-52H6L9 0Z', '#fff') +
      rect(-8, -18, 16, 8, C.tomato) +
      rect(-7, -38, 14, 8, C.tomato) +
      rect(-8, -60, 16, 10, '#ffe27a', 3) +
      shape('M-10-60L0-70L10-60Z', C.tomato) +
      house(-26, 2, '#ffd9c2', '#2f74c0', 0.8),
  },
];
/**
 * The art has to stand on y = 0 with x = 0 in its middle. It is enlarged by 1.08 and there is 92
 * of room above and 50 at each side. The tower of the first town just fits: 84 * 1.08 = 90.7 high,
 * and its roof 46 * 1.08 = 49.7 to each side. The name plate is painted last, so it covers
 * whatever hangs below y = 11.
 */
const place = ({ name, color, art }: (typeof places)[number]): Drawing =>
  drawn(
    100,
    140,
    g(
      50,
      92,
      oval(0, 6, 42, 14, C.shade, 'opacity=".18"') +
        oval(0, 3, 40, 13, '#fff4dc') +
        oval(0, 2, 35, 10.5, '#e8dcc0') +
        g(0, 0, art, 0, 1.08) +
        rect(-36, 13, 72, 25, dark(color, 0.35), 9) +
        rect(-36, 11, 72, 25, color, 9) +
        text(0, 30, name, 17, '#ffffff'),
    ),
  );
/** Draws a short piece of railway track. Pieces are laid end to end. */
const rail = (bed: string, steel: string, inner: string): Drawing =>
  drawn(
    24,
    20,
    (bed && rect(0, 2, 24, 16, bed)) +
      rect(4, 1, 4, 18, '#a5785a', 1) +
      rect(16, 1, 4, 18, '#a5785a', 1) +
      rect(0, 5, 24, 10, steel) +
      rect(0, 7, 24, 6, inner),
  );

// ——— the train

const wagon = (c: string, load: string) =>
  rect(-25, -9, 50, 7, '#45405f', 3) +
  oval(-14, -2, 6.5, 6.5, '#45405f') +
  oval(14, -2, 6.5, 6.5, '#45405f') +
  oval(-14, -2, 2.6, 2.6, '#dcdbe6') +
  oval(14, -2, 2.6, 2.6, '#dcdbe6') +
  load +
  rect(-24, -26, 48, 19, dark(c, 0.2), 4) +
  rect(-24, -26, 48, 16, c, 4) +
  rect(-21, -24, 42, 3, '#fff', 1.5, 'opacity=".5"');
/**
 * The engine faces right, with the cab at the back and the lamp and the pointed guard in front.
 * Its wheels reach 5 below the origin. The export puts the origin at 40, 66 on a canvas of 90 by
 * 74, which leaves 4 free at the left and at the right.
 */
const engine =
  rect(-32, -10, 68, 8, '#45405f', 3) +
  rect(-4, -36, 34, 28, '#d8433a', 7) +
  rect(-4, -36, 34, 8, '#ff8a70', 5) +
  rect(-32, -52, 32, 44, '#b53321', 5) +
  rect(-36, -58, 40, 9, '#45405f', 4) +
  rect(-26, -44, 19, 17, '#ffe9a8', 4) +
  rect(14, -54, 10, 20, '#45405f', 3) +
  rect(11, -58, 16, 7, '#5b5278', 3) +
  oval(31, -24, 5, 6, '#fff3b0') +
  [-20, 2, 22].map((x) => oval(x, -3, 8, 8, '#45405f') + oval(x, -3, 3.4, 3.4, '#ffc53a')).join('') +
  shape('M34-8L46 4H30Z', '#5b6c9c');

/** Draws a sleeping cat that blocks the track. About 46 wide at scale 1. */
const nap = (x: number, y: number, scale: number): string =>
  g(
    x,
    y,
    oval(2, 5, 25, 8, C.shade, 'opacity=".24"') +
      oval(2, -3, 22, 12, dark('#ff9f4a', 0.14)) +
      oval(2, -4.5, 21.5, 11, '#ff9f4a') +
      line('M18 2C30 4 26 10 4 7', '#ff9f4a', 6) +
      line('M10 7.5L4 7', '#fff0dc', 6) +
      line('M2-14.5v6M8-14.5v6M14-12v5', '#e07a24', 2.6) +
      shape('M-24-12l1-11l9 6ZM-11-17l8-6l2 10Z', '#ff9f4a') +
      shape('M-22.5-13l.6-6l5 3.400ZM-9.500-16l5-3.600l1 6Z', '#ffb0b0') +
      oval(-13, -8, 12, 10.5, '#ffb25e') +
      oval(-13, -4.5, 5.5, 3.8, '#fff0dc') +
      line('M-20-9q2.500 2.500 5 0M-11-9q2.500 2.500 5 0', '#5a3326', 1.7) +
      oval(-13, -6.5, 1.5, 1.1, '#ff7a8a') +
      line('M-13-18v4M-17-17.500v3M-9-17.500v3', '#e07a24', 1.8) +
      line('M-6 6h7', '#fff0dc', 5) +
      text(8, -22, 'z', 15, C.ink) +
      text(19, -32, 'z', 20, C.ink),
    0,
    scale,
  );
/**
 * Four puffs, each with its offset and radius, drift to the left, behind an engine that faces
 * right. They grow from 10 to 22 while their opacity falls by 0.16 a step, from 0.95 to 0.47. Each
 * has a fainter grey patch at its lower left for shade. A fifth puff needs more room: the last one
 * already reaches 96 to the left of an origin at 112.
 */
const smoke = [
  [0, 0, 10],
  [-18, -16, 14],
  [-42, -27, 18],
  [-74, -34, 22],
]
  .map(
    ([x, y, r], i) =>
      oval(x!, y!, r!, r! * 0.86, '#fff', `opacity="${0.95 - i * 0.16}"`) +
      oval(x! - r! * 0.3, y! + r! * 0.25, r! * 0.5, r! * 0.4, '#e6dff0', `opacity="${0.8 - i * 0.16}"`),
  )
  .join('');
/**
 * Assembles a sheep from the parts of the shared animal drawings and shrinks it to 0.15 of its
 * size.
 */
const sheep = (x: number, y: number, left: boolean): string => {
  const beast = beasts.sheep!;
  const [art, at] = [drawBeast(beast), joints(beast)];
  // Each part is moved to its own joint, and the order of beastParts decides which part covers
  // which.
  const body = beastParts.map((part: BeastPart) => g(at[part][0], at[part][1], art[part])).join('');
  // The body is moved up by standing(beast) inside the scaled group, so that shift is measured at
  // the animal's full size. The scale is passed as text with two factors, because a negative first
  // one mirrors the sheep without turning it upside down.
  return g(x, y, g(0, -standing(beast), body), 0, left ? '-0.15 0.15' : '0.15 0.15');
};
/** Loads of a wagon, by the kind of goods. */
const loads: readonly (readonly [color: string, goods: string])[] = [
  ['#57a34a', thing('leafy-green', -11, -32, 25) + thing('ear-of-corn', 9, -33, 24)],
  ['#a8683a', thing('wood', -9, -32, 26) + thing('wood', 10, -34, 24, 20)],
  ['#e0a03a', thing('mushroom', -10, -32, 24) + thing('chestnut', 9, -33, 24)],
  ['#8a5ac0', thing('gem-stone', -10, -32, 24) + thing('oyster', 9, -33, 25)],
  ['#2f74c0', thing('mirror', -10, -34, 26) + thing('chair', 10, -34, 26)],
  ['#7a7488', thing('trumpet', -10, -32, 25) + thing('teapot', 9, -33, 24)],
];
/**
 * The pole's foot is at 8, 60, near the lower left corner and not in the middle, so the flag has
 * to be placed by that point.
 */
const flag = drawn(48, 64, g(8, 56, line('M0 4V-46', '#8a5a3c', 4) + shape('M2-46L36-36L2-24Z', C.sun) + shape('M2-46L36-36L2-40Z', '#ffe9a8')));
/** A folded printed sheet, with a ring that a soup bowl has left on it. */
const paper = drawn(
  230,
  386,
  rect(7, 8, 220, 374, C.shade, 6, 'opacity=".3"') +
    rect(2, 2, 220, 374, '#fdf6e2', 6) +
    shape('M222 2V376H215V2Z', '#e6dabc') +
    oval(182, 214, 32, 31, 'none', 'stroke="#e0b070" stroke-width="5" opacity=".3"') +
    rect(18, 46, 190, 3, C.ink, 1, 'opacity=".6"') +
    rect(18, 51, 190, 1.5, C.ink, 0, 'opacity=".6"'),
);
/**
 * Points upward only; up and upFar share this shape and differ just in colour.
 */
const arrow = (color: string): Drawing => drawn(14, 18, shape('M7 1l6 8h-3.500v8h-5v-8H1Z', color));
/**
 * The border and the words share one colour, and the slant of -6 degrees makes it look stamped by
 * hand. The width is fixed at 50, which suits words of two characters.
 */
const stamp = (words: string, color: string): Drawing =>
  drawn(56, 30, g(28, 15, rect(-25, -12, 50, 24, '#fffaf0', 5, `stroke="${color}" stroke-width="2.5"`) + text(0, 6, words, 15, color), -6));

/**
 * The model is laid out for 1024 by 576, so it moves by (1440 - 1024) / 2 = 208 and (640 - 576) /
 * 2 = 32 to sit in the middle of the table. The sheep join the same group and use its coordinates.
 * Each load yields a pair, wagon1 and empty1 and so on. The empty picture is 36 high instead of
 * 62, but both have their origin 6 above the lower edge, so aligning the lower edges keeps the
 * wheels on the rail.
 */
export default {
  map: drawn(
    WIDTH,
    HEIGHT,
    table + g((WIDTH - 1024) / 2, (HEIGHT - 576) / 2, model + sheep(318, 268, false) + sheep(344, 284, true) + sheep(306, 290, false)),
  ),
  ...Object.fromEntries(places.map((one, i) => [`place${i + 1}`, place(one)])),
  rail: rail('', '#6d6890', '#c9b8a0'),
  railAhead: rail(C.sun, '#fff6d8', C.sunDark),
  engine: drawn(90, 74, g(40, 66, engine), [2, 2, 2, 2]),
  ...Object.fromEntries(
    loads.flatMap(([color, goods], i) => [
      [`wagon${i + 1}`, drawn(60, 62, g(30, 56, wagon(color, goods)), [2, 2, 2, 2])],
      [`empty${i + 1}`, drawn(60, 36, g(30, 30, wagon(color, '')), [2, 2, 2, 2])],
    ]),
  ),
  smoke: drawn(130, 64, g(112, 46, smoke)),
  flag,
  cat: drawn(120, 136, g(58, 108, nap(0, 0, 2.1)), [4, 4, 4, 4]),
  paper,
  up: arrow(C.leaf),
  upFar: arrow(C.tomato),
  true: stamp('真的', C.leaf),
  fake: stamp('假的', C.tomato),
} satisfies Record<string, Drawing>;
