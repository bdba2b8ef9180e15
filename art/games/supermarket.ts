/*
 * Draws a supermarket as SVG: a wide room with shelves and customers, and separately the pieces
 * that lie on top of it, such as the till, price tags, a cat, shoppers with a trolley, and a
 * receipt. The shelf and the tasting table are strings painted into the room, while the counter
 * becomes a picture of its own. Sizes depend on each other across pictures, since tags and cartons
 * have to fit the places of the shelf. Everything is built once at load.
 */
import { type Face, type Pose, person } from '../gen/person';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { emoji } from '../things/emoji';

/**
 * Base colour of all shelves. Frames and edges are shades computed from it.
 */
const steel = '#8fa0c4';
const wire = '#6f7fa8';

/**
 * Places a person with the feet at x, y. A negative horizontal scale turns the figure to the left,
 * but the shadow is drawn outside that group and stays 4 × size to the right either way. Spreading
 * the cast entry copies it, and gives an empty object for an unknown name instead of failing here.
 */
const somebody = (name: string, x: number, y: number, size: number, face: Face, pose: Pose = {}, left = false): string =>
  oval(x + 4 * size, y, 46 * size, 10 * size, C.shade, 'opacity=".2"') +
  g(x, y, person({ ...cast[name] }, pose, face), 0, `${left ? -size : size} ${size}`);

// ——— the room below the bar, wide enough for every screen

/** Size of one place on a shelf. */
const [PLACE, BOARD] = [160, 144] as const;
/**
 * Two rows of four places, each 160 wide, with the second row 144 lower. Below each recess is a
 * steel front 50 high, which has room for a tag of 144 × 45 with 8 free on both sides. The origin
 * is the left end of the first row, and the room puts it at 24, 112.
 */
const shelf =
  rect(-10, -6, 4 * PLACE + 20, 306, dark(steel, 0.3), 10) +
  rect(-10, -12, 4 * PLACE + 20, 16, light(steel, 0.4), 7) +
  [0, 1]
    .map(
      (row) =>
        rect(0, row * BOARD + 4, 4 * PLACE, 96, row ? '#cdd6ea' : '#d9e0f0') +
        rect(0, row * BOARD + 4, 4 * PLACE, 15, C.shade, 0, 'opacity=".14"') +
        [1, 2, 3].map((i) => rect(i * PLACE - 2, row * BOARD + 4, 4, 92, dark('#d9e0f0', 0.12))).join('') +
        rect(-4, row * BOARD + 96, 4 * PLACE + 8, 50, steel, 4) +
        rect(-4, row * BOARD + 94, 4 * PLACE + 8, 7, light(steel, 0.55), 3),
    )
    .join('');
/** A table for tasting food. Its plate is empty, so that no player expects to tap it. */
const tasting =
  oval(0, 0, 54, 8, C.shade, 'opacity=".2"') +
  line('M-34-40L-40-2M34-40L40-2', '#a8683a', 7) +
  rect(-48, -48, 96, 13, '#d99a5b', 5) +
  oval(0, -50, 36, 8, '#fff') +
  [-24, -8, 8].map((x, i) => line(`M${x}${-52 + (i % 2) * 4}l15-3`, '#8a5a3c', 2.5)).join('') +
  rect(-34, -36, 68, 26, C.leaf, 6) +
  text(0, -17, '吃完了', 18, '#fff');
/** The counter of 阮姐, the cashier: the till, the scanner, and a bowl of sweets for waiting customers. */
const counter =
  rect(0, 0, 320, 310, '#c9824a', 8) +
  rect(0, 0, 320, 26, '#e8b078', 8) +
  rect(0, 26, 320, 6, C.shade, 0, 'opacity=".16"') +
  [18, 118, 218].map((x) => rect(x, 50, 84, 240, '#b9743e', 8)).join('') +
  rect(18, -46, 78, 48, '#5b6c9c', 7) +
  rect(24, -40, 66, 22, '#bfe6f7', 4) +
  rect(30, -12, 54, 6, '#8fa0c4', 3) +
  path('M220-18H278L270 4H228Z', '#ffffff') +
  oval(249, -18, 29, 6, '#e8eef8') +
  [232, 246, 262].map((x, i) => oval(x, -22 - (i % 2) * 3, 8, 6, ['#e8492f', '#ffc53a', '#57b34a'][i]!)).join('');

/**
 * The room surrounds a screen 1024 wide, with 308 more on each side. TOP is how much of the
 * screen's height the picture leaves out above, so y 404 in the room lies at 338 in the picture.
 */
const [WIDTH, HEIGHT, TOP] = [1640, 672, 66] as const;
/**
 * A colour, not a height. The joints between the tiles are lighter shades of it.
 */
const FLOOR = '#e6cfae';
/**
 * Inside the group, x and y count from the corner of the 1024 screen, which is why walls and floor
 * start at -308. Customers come after the shelf and stand in front of it. The extra racks end at x
 * -20 and begin at 1060, so they only appear where more than the middle 1024 is shown.
 */
const room = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, HEIGHT, '#ffeccc') +
    g(
      (WIDTH - 1024) / 2,
      -TOP,
      Array.from({ length: 20 }, (_, i) => rect(i * 92 - 368, 0, 42, 410, '#fff6e2', 0, 'opacity=".7"')).join('') +
        rect(-308, 404, WIDTH, 400, FLOOR) +
        [424, 462, 516, 590].map((y) => rect(-308, y, WIDTH, 3, light(FLOOR, 0.5))).join('') +
        Array.from({ length: 21 }, (_, i) => line(`M${512 + (i - 10) * 92} 404L${512 + (i - 10) * 200} 740`, light(FLOOR, 0.5), 3)).join('') +
        rect(-308, 404, WIDTH, 12, C.shade, 0, 'opacity=".1"') +
        oval(344, 410, 350, 16, C.shade, 'opacity=".2"') +
        g(24, 112, shelf) +
        // The signs of the shelves hang from the ceiling
        [0, 1, 2, 3].map((i) => line(`M${56 + i * 150} 40V76M${142 + i * 150} 40V76`, '#8a7a98', 3)).join('') +
        somebody('p19', 70, 562, 0.57, 'wow', { armF: [30, 96], armB: [50, 60], head: 6 }) +
        g(486, 566, tasting) +
        somebody('p16', 606, 574, 0.6, 'talk', { armF: [140, 10], head: -8 }, true) +
        // More goods behind the counter
        rect(1060, 112, 300, 306, dark(steel, 0.25), 10) +
        rect(-300, 112, 280, 306, dark(steel, 0.25), 10) +
        [0, 1, 2].map((row) => rect(1070, 122 + row * 98, 280, 84, '#cdd6ea') + rect(-290, 122 + row * 98, 270, 84, '#cdd6ea')).join('') +
        ['cookie', 'canned-food', 'beverage-box']
          .map((name, row) =>
            [0, 1, 2, 3]
              .map((i) => g(1080 + i * 66, 150 + row * 98, emoji(name)!, 0, 1.7) + g(-280 + i * 66, 150 + row * 98, emoji(name)!, 0, 1.7))
              .join(''),
          )
          .join(''),
    ),
);
/**
 * The till rises to y -46 above the counter, so the second margin leaves 50 at the top. A taller
 * till needs a larger margin.
 */
const till = drawn(320, 310, counter, [0, 50, 0, 0]);

// ——— on the shelf

const tag = (color: string): Drawing => drawn(144, 45, rect(0, 3, 144, 42, dark(color, 0.4), 7) + rect(0, 0, 144, 42, color, 7));
/**
 * The tilted sign is painted last, so it lies over the open flaps and the edge of the box.
 */
const carton = drawn(
  130,
  84,
  oval(65, 80, 58, 6, C.shade, 'opacity=".18"') +
    path('M15 74L21 46H109L115 74V80H15Z', '#c99a66') +
    path('M21 46L7 30M109 46L123 30', 'none', 'stroke="#d9b078" stroke-width="8" stroke-linecap="round"') +
    g(65, 26, rect(-40, -17, 80, 34, 'none', 8, `stroke="${C.tomato}" stroke-width="4"`) + text(0, 9, '售罄', 25, C.tomato), -12),
);
const sleeper = '#ff9f4a';
/**
 * Painting order builds the shape: the body, then the tail across it, then ears, and the head over
 * the ears' lower edges. The tail is a pale stroke with an orange one slightly above, which leaves
 * a light underside.
 */
const cat = drawn(
  170,
  72,
  g(
    84,
    68,
    oval(0, 0, 76, 6, C.shade, 'opacity=".2"') +
      path('M-66 0C-74-44-30-66 14-60C56-56 76-34 70 0Z', sleeper) +
      path('M-6-60q10 14 4 26M20-60q10 14 3 26M44-52q8 12 2 24', 'none', `stroke="${dark(sleeper, 0.2)}" stroke-width="6" stroke-linecap="round"`) +
      line('M68-8C82-2 44 4 6-3', '#fff0dc', 14) +
      line('M70-14C84-4 60 0 34-2', sleeper, 14) +
      path('M-76-34L-74-58L-56-46ZM-30-46L-16-58L-12-34Z', sleeper) +
      oval(-44, -25, 35, 28, sleeper) +
      oval(-44, -15, 18, 12, '#fff0dc') +
      line('M-64-26q6 6 12 0M-36-26q6 6 12 0', '#43261f', 3.4) +
      path('M-47-18h6l-3 4Z', '#ff8fa0') +
      line('M-44-13q-4 5-8 1M-44-13q4 5 8 1', '#43261f', 2.4),
  ),
);
/**
 * As high as a price tag but 4 narrower, so it fits on the same steel front.
 */
const notForSale = drawn(140, 45, rect(0, 3, 140, 42, '#8a6a3a', 7) + rect(0, 0, 140, 42, '#ffe9b0', 7) + text(70, 29, '非卖品', 23, '#8a4a1a'));

// ——— shoppers

const shopper = (player: 'role' | 'role2'): Drawing =>
  drawn(140, 170, g(64, 164, person(cast[player]!, { armF: [66, 8], armB: [66, 8], legF: [20, -6], legB: [-20, -22], torso: 6 }, 'happy'), 0, 0.58));
/**
 * The origin is on the ground: wheels of radius 9 sit at y -9 and just touch it. The basket's side
 * is translucent, so whatever is placed behind it shows through.
 */
const trolley = drawn(
  166,
  112,
  g(
    20,
    108,
    oval(64, 0, 76, 7, C.shade, 'opacity=".22"') +
      line('M-8-98H6L30-24H112', wire, 6) +
      path('M4-82H132L118-34H20Z', '#c9d4ea', 'opacity=".6"') +
      line('M4-82H132L118-34H20ZM12-58H125M34-82L42-34M62-82L66-34M92-82L90-34', wire, 4) +
      rect(-16, -104, 26, 9, C.tomato, 4) +
      [36, 106].map((x) => oval(x, -9, 9, 9, '#45405f') + oval(x, -9, 3.5, 3.5, '#dcdbe6')).join(''),
  ),
);

// ——— the receipt

const torn = (width: number, height: number): string =>
  `M0 0H${width}V${height - 10}${Array.from({ length: 15 }, () => `l${-width / 30} 10l${-width / 30}-10`).join('')}Z`;
/**
 * Fifteen teeth, each 292 / 15 wide and 10 deep, lead back exactly to x 0, where the outline
 * closes. The shadow is the same outline 7 lower, ending at 297, so the margin of 8 below 292
 * keeps it in the frame. Dashed lines at 98 and 176 part the paper into three fields.
 */
const receipt = drawn(
  292,
  292,
  g(0, 7, path(torn(292, 290), C.shade, 'opacity=".26"')) +
    path(torn(292, 290), C.paper) +
    [98, 176].map((y) => line(`M14 ${y}H278`, C.line, 2.5, 'stroke-dasharray="2 8"')).join(''),
  [0, 0, 0, 8],
);

/** The supermarket, as `game/supermarket/<name>`. */
export default {
  room,
  till,
  tag: tag('#2f74c0'),
  tagSale: tag(C.tomato),
  tagEmpty: tag('#a89aa8'),
  carton,
  cat,
  notForSale,
  shopper: shopper('role'),
  shopper2: shopper('role2'),
  trolley,
  receipt,
} satisfies Record<string, Drawing>;
