/*
 * Paints a town map from the signs of the first stage, together with the markers, the lorry and
 * the instruction pages that go with it. The map is read once when the module loads: open cells
 * become road tiles, and the corners of built areas become garden blocks that are painted last.
 * One table of looks feeds the large points, their switched-on versions and the small dots, so a
 * new kind needs only one new entry there. The instruction pages reuse the finished lorry and
 * points through their svg strings, so those have to be defined first.
 */
import { isBuilt, mapRows, stages } from '#content/goods/sweeping';
import { bush, grass, tree } from '../gen/city';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

// ——— the map of the town, around the middle of the screen

const [WIDTH, HEIGHT, CELL] = [1640, 672, 47] as const;
const [COLUMNS, ROWS] = [13, 10] as const;
/**
 * The grid is 611 by 470, so its corner at 514, 120 centres it across the picture but leaves it 19
 * below the middle.
 */
const [X0, Y0] = [WIDTH / 2 - 306, HEIGHT / 2 - 216] as const;

/**
 * The origin is the middle of the foot of the wall. Windows sit 15 apart and their number follows
 * from the width: 48 gives floor(40 / 15) = 2. The height only stretches the wall below that
 * single row.
 */
const house = (x: number, y: number, w: number, h: number, wall: string, roof: string): string =>
  g(
    x,
    y,
    path(`M${-w / 2} 2H${w / 2 + 10}V${-h * 0.4}H${w / 2}Z`, '#3b2a6b', 'opacity=".18"') +
      rect(-w / 2, -h, w, h, wall, 2) +
      rect(w / 2 - 6, -h, 6, h, dark(wall, 0.16)) +
      Array.from({ length: Math.floor((w - 8) / 15) }, (_, i) => rect(-w / 2 + 6 + i * 15, -h + 9, 9, 10, '#a8d8ee', 2)).join('') +
      rect(-5, -15, 11, 15, dark(roof, 0.2), 2) +
      path(`M${-w / 2 - 5} ${-h + 3}L${-w / 2 + 6} ${-h - 20}H${w / 2 - 4}L${w / 2 + 6} ${-h + 3}Z`, roof) +
      path(`M${-w / 2 + 2} ${-h - 6}L${-w / 2 + 6} ${-h - 20}H${w / 2 - 4}L${w / 2 + 1} ${-h - 6}Z`, light(roof, 0.22)),
  );
const walls = ['#ffd98a', '#f7b49a', '#b9cdf0', '#a9dccf', '#e6c8f0', '#f4c7a0'] as const;
const roofs = ['#e8604a', '#5b6c9c', '#3f9a8f', '#c8703a', '#7a5ac0', '#d9825b'] as const;
/**
 * An index into the list of blocks, not a cell: the fourth block found on the map becomes the
 * pond, so a changed map can move it.
 */
const POND = 3;
/**
 * Paints a fixed area of 3 by 2 cells from its upper left cell. The offsets 2 and 3 into lists of
 * six keep the two houses of a block different: for i = 5 the walls are 5 and 1, the roofs 5 and
 * 2.
 */
const block = (column: number, row: number, i: number): string => {
  const [x, y] = [X0 + column * CELL, Y0 + row * CELL];
  const small = (n: number, dx: number, dy: number, k = 0.36): string => g(x + dx, y + dy, tree(n), 0, k);
  const lawn = rect(x + 3, y + 3, 3 * CELL - 6, 2 * CELL - 6, '#fff4dc', 12) + rect(x + 6, y + 6, 3 * CELL - 12, 2 * CELL - 12, '#a4d86e', 10);
  if (i === POND)
    return (
      lawn +
      oval(x + 70, y + 50, 46, 25, '#8fcf5a') +
      oval(x + 70, y + 50, 41, 21, '#68b8dc') +
      oval(x + 60, y + 44, 16, 5, '#a8e0f0') +
      thing('duck', x + 80, y + 46, 22) +
      thing('duck', x + 58, y + 54, 14) +
      small(2, 20, 46) +
      small(5, 122, 74)
    );
  return (
    lawn +
    small(i + 1, 18, 50) +
    house(x + 52, y + 74, 48, 38, walls[i % 6]!, roofs[i % 6]!) +
    house(x + 104, y + 78, 44, i % 2 ? 52 : 34, walls[(i + 2) % 6]!, roofs[(i + 3) % 6]!) +
    small(i + 4, 130, 88, 0.26) +
    g(x + 22, y + 84, bush(), 0, 0.5)
  );
};
/** Upper left corners of the houses. The houses stand in the same places in all levels. */
const plan = mapRows(stages[0]!.map);
/**
 * Keeps a built cell only if neither its left nor its upper neighbour is built; neighbours off the
 * map read as '.'. For an area over columns 2 to 4 and rows 1 to 2, only column 2, row 1 remains.
 * Areas that touch along an edge would therefore lose a corner, and block expects 3 by 2 cells.
 * The double brackets keep each pair whole, because flatMap removes one level.
 */
const blocks = plan.flatMap((signs, row) =>
  [...signs].flatMap((sign, column) =>
    isBuilt(sign) && !isBuilt(signs[column - 1] ?? '.') && !isBuilt(plan[row - 1]?.[column] ?? '.') ? [[column, row] as const] : [],
  ),
);
const litter = ['banana', 'newspaper', 'bubble-tea', 'socks'] as const;
const ground = drawn(
  WIDTH,
  HEIGHT,
  grass(0, 0, WIDTH, HEIGHT, 3) +
    rect(X0 - 8, Y0 - 8, COLUMNS * CELL + 16, ROWS * CELL + 16, '#3b2a6b', 20, 'opacity=".16"') +
    rect(X0 - 8, Y0 - 12, COLUMNS * CELL + 16, ROWS * CELL + 16, '#fff4dc', 18) +
    rect(X0, Y0 - 4, COLUMNS * CELL, ROWS * CELL, '#9c9db9', 10) +
    plan
      .flatMap((signs, row) =>
        [...signs].map((sign, column) => {
          // Built cells stay empty here because the blocks are painted over them at the end.
          if (isBuilt(sign)) return '';
          const [x, y] = [X0 + column * CELL, Y0 + row * CELL];
          // A fixed formula instead of chance, so the litter is the same each time the picture is
          // built. Column 1, row 3 gives 22, and 22 % 9 is 4: an open cell there gets litter[2],
          // the bubble tea, 23 from its left edge.
          const i = column * 7 + row * 5;
          return (
            rect(x + 2, y + 2, CELL - 4, CELL - 4, (column + row) % 2 ? '#a8a9c4' : '#a1a2be', 8) +
            (i % 9 === 4 ? thing(litter[i % litter.length]!, x + 16 + (i % 3) * 7, y + 28, 17, i * 37) : '')
          );
        }),
      )
      .join('') +
    rect(X0 + 5 * CELL + 1, Y0 + 4 * CELL + 1, 3 * CELL - 2, 2 * CELL - 2, '#f1e1c6', 8) +
    Array.from({ length: 6 }, (_, i) =>
      rect(X0 + (5 + (i % 3)) * CELL + 4, Y0 + (4 + Math.floor(i / 3)) * CELL + 4, CELL - 8, CELL - 8, '#f8ecd6', 8),
    ).join('') +
    blocks.map(([column, row], i) => block(column, row, i)).join(''),
);

// ——— points

const looks = { reward: [C.sun, 'money-bag'], event: [C.tomato, ''], supply: [C.gem, 'high-voltage'], task: [C.leaf, 'star'] } as const;
/**
 * A look without an icon gets an exclamation mark made of a path and a dot. The switched-on
 * version has a white rim, the full colour and a green tick.
 */
const point = ([color, icon]: readonly [string, string], bOn: boolean): Drawing =>
  drawn(
    46,
    52,
    g(
      23,
      22,
      path('M-9 13L0 27L9 13Z', bOn ? '#ffffff' : dark(color, 0.25)) +
        oval(0, 2, 20, 20, C.shade, 'opacity=".25"') +
        oval(0, 0, 20, 20, bOn ? '#ffffff' : dark(color, 0.25)) +
        oval(0, -0.5, 16.5, 16.5, bOn ? color : light(color, 0.3)) +
        (icon ? thing(icon, 0, 0, 24) : path('M-3.500-11H3.500L2.500 3H-2.500Z', '#ffffff') + oval(0, 8, 3.2, 3.2, '#ffffff')) +
        (bOn ? g(14, -13, oval(0, 0, 8.5, 8.5, '#ffffff') + oval(0, 0, 6.8, 6.8, C.leaf) + line('M-3 0L-1 2.500L3.500-2.500', '#ffffff', 2.4)) : ''),
    ),
  );
const points = Object.fromEntries(
  Object.entries(looks).flatMap(([kind, look]) => [
    [kind, point(look, false)],
    [`${kind}On`, point(look, true)],
  ]),
);
/** Small pictures of the things on the map, for lists. */
const dots = Object.fromEntries(
  Object.entries(looks).map(([kind, [color, icon]]) => [
    `${kind}Dot`,
    drawn(
      28,
      28,
      oval(14, 14, 13, 13, color) + (icon ? thing(icon, 14, 14, 19) : path('M11 5H17L16 17H12Z', '#ffffff') + oval(14, 21, 2.8, 2.8, '#ffffff')),
    ),
  ]),
);

/** The road sweeper from above, driving upward: brushes in front, a container for litter behind. */
const lorry = drawn(
  40,
  56,
  rect(8, 8, 28, 48, '#3b2a6b', 8, 'opacity=".25"') +
    [10, 30].map((x) => oval(x, 7, 8, 6, '#ffc53a') + line(`M${x - 6} 4L${x + 6} 10M${x - 6} 10L${x + 6} 4M${x} 1V13`, '#dd9322', 2)).join('') +
    [7, 33].flatMap((x) => [16, 40].map((y) => rect(x - 3, y, 6, 11, '#45405f', 2))).join('') +
    rect(7, 10, 26, 44, '#2f7d28', 7) +
    rect(7, 10, 26, 41, '#57b34a', 7) +
    path('M10 24Q20 16 30 24L28 30H12Z', '#bfe6f2') +
    rect(11, 33, 18, 15, '#3f8a38', 4) +
    oval(16, 39, 4, 4, '#c8e8f4') +
    oval(23, 42, 4, 4, '#e0b070') +
    oval(24, 37, 3, 3, '#f4f1fa') +
    rect(16, 12, 8, 3, '#ffb02e', 1.5),
);
const start = drawn(
  58,
  38,
  rect(1, 3, 56, 26, C.shade, 10, 'opacity=".25"') +
    path('M22 26L29 37L36 26Z', C.plate) +
    rect(1, 1, 56, 26, C.plate, 10) +
    text(29, 21, '起点', 17, '#ffffff'),
);
/** Marks the end of the way that the player has drawn so far. The finger goes on from there. */
const end = drawn(44, 44, oval(22, 22, 21, 21, '#ffffff') + oval(22, 22, 15, 15, C.leaf));
const blueprint = drawn(
  56,
  56,
  rect(0, 0, 56, 56, '#2f74c0', 8) + rect(4, 4, 48, 48, 'none', 5, 'stroke="#8fc4f4" stroke-width="2"') + thing('gear', 28, 28, 34),
);

// ——— instructions

const PAGE = { width: 420, height: 150 } as const;
const cell = (x: number, y: number, i = 0): string => rect(x + 2, y + 2, 43, 43, i % 2 ? '#a8a9c4' : '#a1a2be', 8);
const road = (d: string, color: string): string =>
  line(d, '#ffffff', 27) + line(d, color, 20) + `<path d="${d}" fill="none" stroke="#ffffff" stroke-width="3" stroke-dasharray="8 11" opacity=".9"/>`;
/**
 * Cell centres lie near x = 46 + 47k and y = 52 or 98. The roads and pins of the pages use these
 * numbers, so a new origin or cell size means new paths.
 */
const streets = (more: string): Drawing =>
  drawn(
    PAGE.width,
    PAGE.height,
    rect(0, 0, PAGE.width, PAGE.height, '#a4d86e', 14) +
      rect(20, 24, 380, 102, '#9c9db9', 10) +
      Array.from({ length: 16 }, (_, i) => cell(23 + (i % 8) * 47, 28 + Math.floor(i / 8) * 47, (i % 8) + Math.floor(i / 8))).join('') +
      more,
  );
/**
 * Puts the centre of the disc 6 above the given point, and the tip 21 below it.
 */
const pin = (kind: keyof typeof looks, x: number, y: number, bOn = true): string => g(x - 23, y - 28, point(looks[kind], bOn).svg);
const finger = (x: number, y: number): string => thing('backhand-index-pointing-up', x, y, 46, -14);
/**
 * The lorry is drawn driving upward, so page5 turns it by 90 to drive right. It turns around its
 * corner, which is why its x lies at the front end.
 */
const pages = {
  page1: streets(road('M46 98H234', C.leaf) + g(28, 72, lorry.svg, 0, 0.9) + finger(248, 116)),
  page2: streets(road('M46 98H140V52H328', C.leaf) + pin('reward', 140, 98) + pin('event', 234, 52) + pin('task', 328, 52)),
  page3: streets(road('M46 52H187', C.leaf) + pin('supply', 187, 52) + thing('battery', 270, 76, 44) + text(330, 86, '+25', 30, '#ffffff')),
  page4: streets(road('M46 98H281V52H140', C.tomato) + finger(150, 70)),
  page5: streets(road('M46 98H140V52H375', C.plate) + g(256, 32, lorry.svg, 90, 0.9) + pin('task', 375, 52)),
};

/** The map on which the player plans the way of a road sweeper: `game/sweeping/<name>`. */
export default { ground, lorry, start, end, blueprint, ...points, ...dots, ...pages } as Record<string, Drawing>;
