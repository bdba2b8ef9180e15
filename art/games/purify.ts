/*
 * Builds the pictures of an ore-washing workshop as SVG strings: a tiled room, a notice board, a
 * foaming tub, a crusher, soap, and six ores with faces in a dirty and a clean state. Everything
 * is computed once, when the module loads. Parts are joined in painting order, so a later part
 * covers an earlier one. One function draws all the ores from pairs of colours.
 */
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

// ——— the workshop, around the middle of the screen
const [WIDTH, HEIGHT, FLOOR] = [1640, 672, 400] as const;
/**
 * Tile i stands in column i % 23 and row floor(i / 23), with odd rows half a step to the right:
 * tile 24 starts at x 76, y 58. A tile of 73 by 55 on a step of 76 by 58 leaves a joint of 3. The
 * seventh row reaches y 403, so the floor has to be painted after the tiles.
 */
const house = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, FLOOR, '#d8ecec') +
    Array.from({ length: 23 * 7 }, (_, i) =>
      rect((i % 23) * 76 + (Math.floor(i / 23) % 2) * 38 - 38, Math.floor(i / 23) * 58, 73, 55, i % 5 === 2 ? '#c4e2e4' : '#cde8e8', 5),
    ).join('') +
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, '#b9a08c') +
    Array.from({ length: 7 }, (_, i) => rect(0, FLOOR + i * 42, WIDTH, 38, i % 2 ? '#c4ac98' : '#bda590')).join('') +
    rect(0, FLOOR - 8, WIDTH, 10, '#8fb8ba'),
);
const board = drawn(
  236,
  176,
  line('M32 0V92M204 0V92', '#8a5a3c', 4) +
    rect(2, 88, 232, 86, '#a8683a', 10) +
    rect(8, 94, 220, 74, '#c98d5c', 7) +
    text(118, 128, '洗矿 搓泥 上光', 25, '#fff6d8') +
    text(118, 156, '掉下来的不赔', 17, '#5c3510'),
);

// ——— the tub
const outline = 'M4 20C14 66 486 66 496 20L470 120Q250 162 30 120Z';
/**
 * A hoop runs from x -10 to 510, wider than the tub, and needs the clip path there to cut its ends
 * at the sloping sides. Its control points lie 46 below its ends, as on the rim, so both sag by
 * 34.5 in the middle.
 */
const hoop = (y: number): string =>
  line(`M-10 ${y}C30 ${y + 46} 470 ${y + 46} 510 ${y}`, '#5b6c9c', 11) + line(`M-10 ${y - 4}C30 ${y + 42} 470 ${y + 42} 510 ${y - 4}`, '#9ab0d8', 3);
/**
 * Centre and radius of the bubbles. They follow the rim, which is at y 20 at its ends and about 54
 * in the middle, so a change of the outline means moving them too.
 */
const foam: readonly (readonly [number, number, number])[] = [
  [22, 30, 16],
  [52, 42, 22],
  [126, 46, 18],
  [152, 52, 24],
  [266, 54, 20],
  [296, 54, 27],
  [332, 58, 18],
  [432, 42, 26],
  [466, 28, 17],
  [398, 54, 20],
  [218, 58, 16],
];
const tub = drawn(
  500,
  166,
  oval(256, 146, 226, 18, C.shade, 'opacity=".25"') +
    path(outline, '#c98d5c') +
    `<clipPath id="t">${path(outline, '#000')}</clipPath><g clip-path="url(#t)">` +
    rect(0, 10, 60, 150, '#dfa878') +
    rect(400, 10, 100, 150, '#b97c4e') +
    Array.from({ length: 12 }, (_, i) => line(`M${30 + i * 40} 16L${52 + i * 36} 156`, '#a8683a', 4)).join('') +
    hoop(42) +
    hoop(94) +
    '</g>' +
    line('M4 20C14 66 486 66 496 20', '#e8b888', 9) +
    foam.map(([x, y, r]) => oval(x, y, r, r * 0.84, '#fff') + oval(x - r * 0.3, y - r * 0.3, r * 0.28, r * 0.2, '#e4f6ff')).join(''),
  [6, 8, 6, 6],
);

// ——— ores, dirty and clean
const metals = [
  ['#8f8aa0', '#c8603a'],
  ['#8a8496', '#e8904a'],
  ['#4a465c', '#6b6684'],
  ['#7a7890', '#dfe6f2'],
  ['#7a7498', '#8fe0f0'],
  ['#8a7e8c', '#ffc53a'],
] as const;
/**
 * Centre and half diagonal of the diamonds, measured from the middle of the ore: [-56, 20, 15]
 * spans x -71 to -41 and y 5 to 35.
 */
const veins: readonly (readonly [number, number, number])[] = [
  [-56, 20, 15],
  [-6, -56, 13],
  [60, 24, 14],
  [-44, -26, 10],
  [40, -42, 10],
  [8, 36, 12],
];
const guest = (rock: string, vein: string, bClean: boolean): Drawing => {
  // Washing changes the skin, eyes and mouth; the veins keep their colour and place, so both
  // states are recognisably the same ore.
  const skin = light(rock, bClean ? 0.45 : 0.08);
  const eye = (x: number): string =>
    bClean ? line(`M${x - 9}-4Q${x}-16 ${x + 9}-4`, '#33261f', 4.5) : oval(x, -8, 9, 12, '#33261f') + oval(x + 3, -13, 3.4, 4, '#fff');
  return drawn(
    176,
    166,
    g(
      88,
      100,
      path('M-76 60L-82-10L-58-58L-10-78L44-66L78-24L82 60Z', skin) +
        path('M44-66L78-24L82 60H40L52-6Z', dark(skin, 0.16)) +
        path('M-58-58L-10-78L10-50L-40-34Z', light(skin, 0.3)) +
        veins
          .map(
            ([x, y, r]) =>
              path(`M${x - r} ${y}L${x} ${y - r}L${x + r} ${y}L${x} ${y + r}Z`, vein) +
              path(`M${x - r / 2} ${y - 1}L${x} ${y - r}L${x + r * 0.4} ${y - 2}L${x} ${y + 3}Z`, light(vein, 0.7)),
          )
          .join('') +
        eye(-20) +
        eye(22) +
        [-38, 42].map((x) => oval(x, 8, 9, 6, '#ff7a5c', 'opacity=".4"')).join('') +
        (bClean ? path('M-12 8H16C16 26-12 26-12 8Z', '#8e2f2f') : oval(2, 14, 7, 9, '#8e2f2f')) +
        g(-6, -74, rect(-34, -14, 70, 20, '#fffaf0', 7) + rect(-34, -14, 70, 7, '#ffd0d8', 4) + line('M0-12V4', '#e2cdb2', 3)),
    ),
  );
};

// ——— the crusher
const teeth = (y: number, up: boolean): string =>
  Array.from({ length: 7 }, (_, i) => path(`M${52 + i * 38} ${y}h34l-17 ${up ? -22 : 22}Z`, '#e8eef8')).join('');
const crusher = drawn(
  360,
  330,
  oval(180, 318, 150, 12, C.shade, 'opacity=".25"') +
    path('M20 20H340L300 150H60Z', '#5b6c9c') +
    path('M40 20H320L290 132H70Z', '#33304a') +
    teeth(70, false) +
    rect(48, 146, 264, 96, '#7a8ab8', 16) +
    rect(48, 146, 264, 20, '#9ab0d8', 12) +
    [92, 180, 268].map((x) => oval(x, 204, 22, 22, '#5b6c9c') + oval(x, 204, 13, 13, '#ffc53a') + oval(x - 4, 200, 4, 3, '#fff6d8')).join('') +
    path('M84 242H276L316 306H44Z', '#5b6c9c') +
    rect(30, 300, 300, 18, '#46527c', 8),
);

/**
 * The place in metals gives the number in the name: the first pair makes guest1Clean and guest1.
 * Reordering metals therefore changes which ore a name shows.
 */
export default {
  house,
  board,
  tub,
  crusher,
  ...Object.fromEntries(
    metals.flatMap(([rock, vein], i) => [true, false].map((bClean) => [`guest${i + 1}${bClean ? 'Clean' : ''}`, guest(rock, vein, bClean)])),
  ),
  soap: drawn(54, 46, rect(0, 4, 54, 42, '#ff9fb8', 12) + rect(0, 0, 54, 38, '#ffc8d6', 12) + text(27, 27, '皂', 19, '#b8506a')),
} satisfies Record<string, Drawing>;
