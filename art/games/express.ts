/*
 * Draws a parcel station: the room, five shelves, the scanners, the parcels and small things such
 * as the counter and the rings. The room is laid out in the coordinates of a 1024 × 576 screen and
 * then moved into a larger picture, so that wider or higher screens also see wall and floor.
 * Shelves are computed from their number of rows and columns. Scanners and parcels come from
 * shared drawings, and their names in the export follow from the order or the keys of those
 * collections.
 */
import * as city from '../gen/city';
import { outlineText } from '../gen/outline';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { parcels } from '../things/parcels';
import { scanGate, scanGates } from '../vehicles/scanGate';

// ——— the room: 1640 × 900 around the middle of the stage

const WIDTH = 1640;
const HEIGHT = 900;
/** Moves a drawing made for a screen of 1024 × 576 to the middle of this larger picture. */
const LEFT = (1024 - WIDTH) / 2;
/**
 * LEFT is (1024 - 1640) / 2 = -308 and TOP is (576 - 900) / 2 = -162, so both are negative: the
 * picture begins outside the screen.
 */
const TOP = (576 - HEIGHT) / 2;
/**
 * The height where wall and floor meet, in screen coordinates. Door, plants, tiles and the light
 * on the floor are measured from it.
 */
const FLOOR = 300;
/**
 * Shadows of the posters and the backs of the shelves are darker shades of this colour, so they
 * change along with it.
 */
const wall = '#ffe4bd';

/** Draws a flying bird, 飞鸟: the parcel station has its name. */
const bird = (x: number, y: number, s: number): string =>
  g(
    x,
    y,
    path('M-26 2C-18-14-4-16 4-8C10-22 26-26 38-22C30-18 26-12 24-6C20 8 2 14-12 8L-22 12Z', '#fff') +
      path('M4-8C-6-26-22-28-32-24C-22-18-12-8 0 0Z', '#dff3ff') +
      oval(25, -17, 2, 2, '#33304a') +
      path('M36-20l8 2l-9 3Z', '#ffc53a'),
    0,
    s,
  );
const sign =
  rect(652, 74, 190, 52, '#b8551a', 12) +
  rect(652, 70, 190, 50, '#ff8a2b', 12) +
  `<rect x="657" y="75" width="180" height="40" rx="9" fill="none" stroke="#fff" stroke-width="2" opacity=".85"/>` +
  bird(688, 98, 0.72) +
  outlineText(text(768, 105, '飞鸟驿站', 25, '#fff'));
/**
 * The view through the glass is clipped to the pane, since skyline and ground reach beyond it. The
 * bar in the middle comes after the clipped group and splits the 128 of glass into 60 + 8 + 60.
 * The slanted shine and the handles lie on top.
 */
const door =
  rect(866, 78, 146, FLOOR - 78, '#5b6c9c', 8) +
  `<clipPath id="pane">${rect(875, 87, 128, FLOOR - 87, '#000', 4)}</clipPath><g clip-path="url(#pane)">` +
  rect(875, 87, 128, 220, '#a8e0f8') +
  g(860, 250, city.skyline(170, 6, '#b8dcec', '#eef8fa', 110)) +
  rect(875, 244, 128, 60, '#c9c0d4') +
  g(900, 258, city.tree(3), 0, 0.72) +
  rect(875, 282, 128, 20, '#f1e1c6') +
  '</g>' +
  rect(935, 87, 8, FLOOR - 87, '#5b6c9c') +
  path(`M880 ${FLOOR - 4}L924 90H936L892 ${FLOOR - 4}Z`, '#fff', 'opacity=".3"') +
  rect(924, 190, 6, 40, '#ffe08a', 3) +
  rect(948, 190, 6, 40, '#ffe08a', 3);
/**
 * The stems start 14 below the rim of the pot. The pot is drawn after them and hides their lower
 * ends.
 */
const plant = (x: number): string =>
  line(
    `M${x} ${FLOOR - 20}Q${x - 30} ${FLOOR - 70} ${x - 34} ${FLOOR - 96}M${x} ${FLOOR - 20}V${FLOOR - 120}M${x} ${FLOOR - 20}Q${x + 30} ${FLOOR - 66} ${x + 38} ${FLOOR - 88}`,
    '#4fae62',
    11,
  ) + path(`M${x - 26} ${FLOOR - 34}H${x + 26}L${x + 20} ${FLOOR + 8}H${x - 20}Z`, '#d8743a');
const poster = (x: number, words: string, color: string): string =>
  rect(x, 96, 84, 104, dark(wall, 0.2), 6) + rect(x, 92, 84, 104, color, 6) + outlineText(text(x + 42, 150, words, 24, '#fff'));

/**
 * Just every second tile is drawn; the colour of the floor fills the others. Rows and columns run
 * past the right and lower edges of the room, so no gap shows there.
 */
const tiles = Array.from({ length: 14 }, (_, row) =>
  Array.from({ length: 24 }, (_, i) => ((i + row) % 2 ? rect(LEFT - 20 + i * 78, FLOOR + 2 + row * 48, 76, 46, '#f7e6c8', 3) : '')).join(''),
).join('');
/**
 * The shift by 308 and 162 turns screen coordinates into picture coordinates. The posters lie
 * outside 0 to 1024 and show up on wider screens alone. The beam of light comes after tiles and
 * door, because it has to fall on them.
 */
const room = g(
  -LEFT,
  -TOP,
  rect(LEFT, TOP, WIDTH, FLOOR - TOP, wall) +
    Array.from({ length: 27 }, (_, i) => rect(LEFT + i * 62, TOP, 20, FLOOR - TOP, light(wall, 0.5), 0, 'opacity=".55"')).join('') +
    rect(LEFT, 214, WIDTH, FLOOR - 214, '#8fd0c4') +
    rect(LEFT, 208, WIDTH, 8, '#fff8e9') +
    rect(LEFT, FLOOR - 10, WIDTH, 12, '#5fa89c') +
    rect(LEFT, FLOOR, WIDTH, HEIGHT, '#f0d9b4') +
    tiles +
    rect(LEFT, FLOOR, WIDTH, 14, C.shade, 0, 'opacity=".1"') +
    poster(-120, '轻拿', '#4a86d0') +
    poster(-220, '轻放', '#e8745a') +
    plant(-40) +
    plant(1064) +
    poster(1120, '慢走', '#48a338') +
    door +
    path(`M870 ${FLOOR}H1010L900 ${HEIGHT}H500Z`, '#fff6c8', 'opacity=".34"') +
    sign,
);

// ——— shelves: 424 × 246, the first row of places 36 below the top

const shelf = (columns: number, rows: number, dx: number, dy: number, steel: string): Drawing => {
  const [width, height, middle] = [424, 246, 212];
  // Lower end of the last row, where the cupboard may begin: 36 + 59 + 36 = 131 for two rows 59
  // apart, 190 for three, and 234 for four rows 54 apart. The last leaves 12 of 246, too little
  // for a cupboard.
  const low = 36 + dy * (rows - 1) + 36;
  // Spreads the columns evenly around the middle. Five columns 76 apart lie at 60, 136, 212, 288
  // and 364; six columns 64 apart run from 52 to 372.
  const place = (row: number, column: number) => [middle + dx * (column - (columns - 1) / 2), 36 + dy * row] as const;
  let s = rect(10, 232, 404, 14, C.shade, 6, 'opacity=".18"') + rect(12, 8, 400, low - 8, dark(wall, 0.34), 6);
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const [x, y] = place(row, column);
      s += rect(x - dx / 2 + 3, y - dy / 2 + 5, dx - 6, dy - 12, dark(wall, 0.2), 3) + oval(x, y + 21, 24, 4, C.shade, 'opacity=".2"');
    }
    // The board follows the places of its row, so it covers the bottom of each niche and the lower
    // half of the shadow.
    const y = 36 + dy * row;
    s += rect(8, y + 21, 408, 15, steel, 3) + rect(8, y + 21, 408, 4, light(steel, 0.4), 2);
  }
  // A cupboard below the last row
  if (height - low > 30)
    s +=
      rect(14, low, 396, 230 - low, dark(steel, 0.15), 3) +
      [0, 1, 2]
        .map((i) => rect(20 + i * 130, low + 5, 124, 220 - low, light(steel, 0.15), 4) + rect(76 + i * 130, low + 12, 14, 5, '#fff3dc', 2))
        .join('');
  // The posts come last to cover the ends of the boards, which run from 8 to 416.
  const post = dark(steel, 0.25);
  return drawn(width, height, s + rect(4, 4, 12, 236, post, 3) + rect(408, 4, 12, 236, post, 3) + rect(0, 0, 424, 12, post, 4));
};

// ——— things in the room

const coin = (x: number, y: number): string => oval(x, y, 8, 8, '#dd9322') + oval(x, y - 1, 6.5, 6.5, '#ffc53a');
const things: Record<string, Drawing> = {
  counter: drawn(
    210,
    84,
    rect(8, 16, 194, 66, '#d8743a', 8) +
      rect(20, 28, 170, 46, '#ef9a5a', 6) +
      rect(2, 4, 206, 15, '#fff3dc', 6) +
      rect(2, 15, 206, 5, '#c98d5c', 2) +
      outlineText(text(88, 60, '寄快递', 25, '#8a3f18')),
  ),
  jar: drawn(40, 48, rect(2, 7, 36, 40, '#dff4fb', 8, 'opacity=".9"') + coin(12, 38) + coin(27, 39) + coin(19, 30) + rect(5, 2, 30, 8, '#c98d5c', 3)),
  bin: drawn(
    76,
    56,
    oval(38, 52, 34, 4, C.shade, 'opacity=".2"') +
      path('M6 6H70L64 52H12Z', '#48a338') +
      rect(3, 2, 70, 9, '#7cc96a', 4) +
      g(38, 30, line('M-9 4L-2-9L6 1M9 5H-4', '#fff', 4)),
  ),
  heap: drawn(
    64,
    34,
    [18, 36, 50]
      .map((x, i) =>
        rect(x - 12, 6 + (i % 2) * 5, 24, 22, ['#dba468', '#e8c08a', '#c98d5c'][i]!, 3, `transform="rotate(${[-14, 6, 18][i]} ${x} 18)"`),
      )
      .join(''),
  ),
  // A ring that shows a customer's patience, in three colours on white
  ringBack: drawn(48, 48, oval(24, 26, 22, 22, C.shade, 'opacity=".25"') + oval(24, 24, 22.5, 22.5, '#fff') + ringOf('#eadcc4')),
  ring1: drawn(48, 48, ringOf(C.leaf)),
  ring2: drawn(48, 48, ringOf(C.sun)),
  ring3: drawn(48, 48, ringOf(C.tomato)),
  bird: drawn(80, 48, bird(38, 30, 1)),
};
/**
 * This must stay a function declaration: things above calls it while the module loads, and a const
 * would not be ready by then. The ring covers 14 to 20 from the middle, inside the white disc of
 * 22.5.
 */
function ringOf(color: string): string {
  return `<circle cx="24" cy="24" r="17" fill="none" stroke="${color}" stroke-width="6"/>`;
}

/** The scanners, as the shop shows them. */
const gates = Object.values(scanGates).map(([color, shade]) => {
  // The exported names gate1, gate2 and so on count the entries of scanGates, so a new entry in
  // the middle renames the ones after it.
  const { frame, ready, curtain } = scanGate(color, shade);
  return drawn(152, 168, g(76, 154, frame + ready + curtain));
});

/** The parcel station, as `game/express/<name>`. */
export default {
  room: drawn(WIDTH, HEIGHT, room),
  shelf1: shelf(5, 2, 76, 59, '#a88a6a'),
  shelf2: shelf(5, 3, 76, 59, '#5b7cb8'),
  shelf3: shelf(6, 3, 64, 59, '#4f9a94'),
  shelf4: shelf(6, 4, 64, 54, '#7a6ab0'),
  shelf5: shelf(6, 4, 64, 54, '#e0a030'),
  ...Object.fromEntries(gates.map((gate, i) => [`gate${i + 1}`, gate])),
  ...things,
  ...Object.fromEntries(Object.entries(parcels).map(([name, svg]) => [name, drawn(56, 48, g(28, 24, svg))])),
} satisfies Record<string, Drawing>;
