/*
 * Builds the SVG pictures of a game about streamers: a phone frame with a hole for the screen,
 * five rooms that fit that hole, a hand, and small loose pieces. Helpers such as a shelf or a sign
 * return plain SVG strings, and drawn or centred turns the finished string into a Drawing with a
 * size. Every room goes through one function that fixes the order of painting, so rooms differ
 * only in colours and in what hangs or stands behind the table. All pictures are made once, when
 * the module loads, so a constant has to stand above the pictures that use it.
 */
import { dark, g, halo, light, lightDefs, line, many, oval, path, pick, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { emoji } from '../things/emoji';
import { frames } from '../things/frames';
import { thing } from '../things/thing';

// ——— a phone held sideways: 904 × 528, with a bed around it
const [WIDTH, HEIGHT, LEFT] = [1440, 576, 208];
/**
 * Traces a closed rectangle with corners of radius r as path data, without an element around it.
 * That lets callers append it to another outline in the same path. r must not exceed half of w or
 * h, or the straight sides run backwards.
 */
const box = (x: number, y: number, w: number, h: number, r: number): string =>
  `M${x + r} ${y}H${x + w - r}Q${x + w} ${y} ${x + w} ${y + r}V${y + h - r}Q${x + w} ${y + h} ${x + w - r} ${y + h}H${x + r}Q${x} ${y + h} ${x} ${y + h - r}V${y + r}Q${x} ${y} ${x + r} ${y}Z`;
/**
 * Fills outer except for the screen: under the even-odd rule the second outline cuts a hole. The
 * outline must enclose the hole, x 60 to 964 and y 24 to 552, or the part outside would be filled.
 */
const around = (outer: string, color: string): string => path(`${outer}${box(60, 24, 904, 528, 34)}`, color, 'fill-rule="evenodd"');
/**
 * Paints 18 slanting stripes, 96 apart, each leaning 120 to the right from bottom to top. The clip
 * path has the same hole as the frame, so no stripe crosses the screen. With x 300 the first
 * starts at -300 and the last at 1332, which covers the bed from -208 to 1232.
 */
const blanket = (color: string, x: number, width: number): string =>
  `<clipPath id="bed"><path d="M${-LEFT} 0H${WIDTH - LEFT}V${HEIGHT}H${-LEFT}Z${box(60, 24, 904, 528, 34)}" clip-rule="evenodd"/></clipPath><g clip-path="url(#bed)">${many(
    18,
    (i) => path(`M${i * 96 - x} 576L${i * 96 - x + 120} 0h${width}L${i * 96 - x + width} 576Z`, color),
  )}</g>`;
/**
 * Layers go from back to front: bed, stripes, shadow, then three shells of the phone. The shadow
 * has the size of the first shell, moved 4 right and 8 down. With LEFT added the hole begins at x
 * 268, which leaves 268 on both sides of the 1440.
 */
const phone = drawn(
  WIDTH,
  HEIGHT,
  g(
    LEFT,
    0,
    around(`M${-LEFT} 0H${WIDTH - LEFT}V${HEIGHT}H${-LEFT}Z`, '#3d3a6b') +
      blanket('#45427a', 300, 40) +
      around(box(38, 18, 956, 556, 54), '#1d1a38') +
      around(box(34, 10, 956, 556, 54), '#2b2748') +
      around(box(38, 14, 948, 548, 50), '#4a4478') +
      around(box(43, 19, 938, 538, 46), '#2b2748'),
  ),
);
/**
 * The origin lies near the tip of the thumb, at 92, 36. The sleeve reaches x -28 and y 216 of the
 * picture, past the left and bottom edges, so the arm has no visible end inside the frame. The
 * darker skin comes first and shows as a rim.
 */
const thumb = drawn(
  140,
  200,
  g(
    92,
    36,
    path('M-90 170C-84 90-50 40-8-4C14-26 44-16 42 12C38 46 10 80 4 170Z', '#f2bd8e') +
      path('M-90 170C-84 90-50 40-8-4C14-26 40-18 40 10C34 40 2 74-6 170Z', '#ffd2a6') +
      path('M8-6C20-16 36-12 34 4C30 16 14 16 4 8Z', '#ffe9d4') +
      path('M-120 176C-116 140-100 128-90 128L6 140V180Z', '#f0563f'),
  ),
);

// ——— streamers' rooms; the streamer is at x 500, the floor at y 460
const [W, H, FLOOR] = [904, 528, 348];
/**
 * What sets one room apart from another. The three colours are also lightened or darkened for
 * stripes, joints and edges, so each must be a colour that light and dark can work on.
 */
interface Room {
  wall: string;
  floor: string;
  /** Things on the wall behind the streamer. */
  behind: string;
  table: string;
}
/** Draws a lamp on a stand, with its light full on. */
const ring = (x: number, y: number, k = 1): string =>
  g(
    x,
    y,
    line('M0 222V40M-22 226L0 180L22 226', '#45405f', 6) +
      '<circle cx="0" cy="0" r="40" fill="none" stroke="#fff" stroke-width="15"/><circle cx="0" cy="0" r="40" fill="none" stroke="#ffe9a0" stroke-width="5"/>' +
      halo(0, 0, 120, 100, 0.8),
    0,
    k,
  );
/** Draws a thing as if it were carved in wood. */
const carved = (name: string, x: number, y: number, size: number): string => g(x, y, g(-16, -16, frames.brown!(emoji(name)!)), 0, size / 32);
/**
 * Takes x and y as the left end of the plank's upper edge and centres each thing in an equal slot.
 * Two things on a shelf at x 330 with width 150 get slots of 75, so their centres are 367.5 and
 * 442.5. An empty list draws the bare plank.
 */
const shelf = (x: number, y: number, width: number, things: readonly string[], size = 52, wood = '#b9794a'): string =>
  rect(x, y, width, 10, wood, 3) +
  rect(x, y + 7, width, 3, dark(wood), 2) +
  things.map((name, i) => thing(name, x + ((i + 0.5) * width) / things.length, y - size / 2 + 1, size)).join('');
/**
 * Here x is the middle and y the upper edge, unlike on a shelf. The paper is always 156 wide and
 * the text isn't fitted to it, so both lines have to be short.
 */
const board = (x: number, y: number, head: string, below: string, paper = '#fffaf0', ink: string = C.tomatoDark): string =>
  g(
    x,
    y,
    rect(-78, 3, 156, 64, C.shade, 8, 'opacity=".18"') +
      rect(-78, 0, 156, 62, paper, 8) +
      text(0, 30, head, 25, ink) +
      text(0, 51, below, 14, C.ink2),
  );
/**
 * Stands at the same spot in every room, left of the streamer's shadow. If no foot colour is
 * given, it is derived from the top.
 */
const table = (top: string, foot = dark(top)): string =>
  g(
    368,
    430,
    oval(0, 62, 66, 10, C.shade, 'opacity=".2"') +
      rect(-44, 6, 10, 56, foot, 4) +
      rect(34, 6, 10, 56, foot, 4) +
      rect(-62, 0, 124, 14, dark(top, 0.1), 7) +
      rect(-62, -4, 124, 12, top, 6),
  );
/**
 * The order matters: behind covers wall and floor, so it may hold things that stand on the floor,
 * but the table covers behind. The pale beam comes last and falls over everything. Floor joints
 * spread towards the viewer: the first runs from x 50 to -20, the last from 882 to 956.
 */
const room = ({ wall, floor, behind, table: top }: Room): Drawing =>
  drawn(
    W,
    H,
    lightDefs('day') +
      rect(0, 0, W, H, wall) +
      many(12, (i) => rect(i * 80, 0, 40, FLOOR, light(wall, 0.22))) +
      rect(0, FLOOR, W, H - FLOOR, floor) +
      rect(0, FLOOR - 6, W, 9, light(floor)) +
      many(9, (i) => line(`M${50 + i * 104} ${FLOOR + 4}L${i * 122 - 20} ${H}`, dark(floor, 0.12), 4)) +
      behind +
      table(top) +
      oval(500, 460, 96, 13, C.shade, 'opacity=".16"') +
      path('M0 0H270L110 528H0Z', '#fff', 'opacity=".07"'),
  );

const sitting = room({
  wall: '#ffd9a8',
  floor: '#d98f66',
  table: '#e2ab76',
  behind:
    shelf(330, 136, 150, ['home-stool', 'home-chair']) +
    board(690, 70, '坐不坏', '已试坐1286次') +
    ring(830, 128) +
    // Holes in the wall from earlier accidents of the streamer.
    many(2, (i) =>
      g(
        176 + i * 74,
        250 + i * 22,
        path('M-20-4L-8-18L6-12L20-20L22 4L10 18L-6 12L-18 18Z', '#e0b080') + path('M-10-2L-2-9L9-4L11 5L0 9Z', '#b98a5c'),
      ),
    ),
});
/**
 * The red cloth is one path with twelve scallops. Cream stripes then cover every second one with
 * the same curve: for i 0 from x 75 to 150, with the lowest pull at 113. Change both shapes
 * together.
 */
const fruit = room({
  wall: '#cfeec2',
  floor: '#c99a68',
  table: '#f0b44a',
  behind:
    path(
      'M0 0H904V52Q867 84 829 52Q791 84 753 52Q715 84 678 52Q640 84 602 52Q565 84 527 52Q490 84 452 52Q414 84 377 52Q339 84 301 52Q264 84 226 52Q188 84 150 52Q113 84 75 52Q37 84 0 52Z',
      '#d8457a',
    ) +
    many(6, (i) => path(`M${i * 150 + 75} 0H${i * 150 + 150}V52Q${i * 150 + 113} 84 ${i * 150 + 75} 52Z`, '#fff0d2')) +
    shelf(622, 210, 250, ['grapes', 'melon', 'pineapple', 'peach'], 54, '#a8683a') +
    shelf(622, 300, 250, ['red-apple', 'tangerine', 'banana', 'strawberry'], 54, '#a8683a') +
    board(700, 86, '老王，不卖', '别的都卖', '#fffaf0', C.leafDark) +
    // 老王, a melon with a scarf. It isn't for sale
    g(
      806,
      366,
      oval(0, 34, 62, 9, C.shade, 'opacity=".2"') +
        oval(0, 0, 52, 44, '#4f9a4a') +
        line('M-30-32Q-44 0-30 32M-11-41Q-18 0-11 42M11-41Q18 0 11 42M30-32Q44 0 30 32', '#2f6f3a', 8) +
        line('M0-42Q-2-54 8-58', '#6b4a3a', 5) +
        oval(-22, -22, 11, 6, '#fff', 'opacity=".35"') +
        path('M-51 8Q0 34 51 8L49 24Q0 50-49 24Z', '#e8492f') +
        path('M18 24L44 18L48 52L30 48Z', '#c93a26'),
    ),
});
/**
 * One sequence serves the whole heap of shavings. A further call before or inside the heap shifts
 * the values that all later shavings get.
 */
const r = rng(21);
/**
 * The shelf is drawn empty because carved figures aren't made by thing. They are placed by hand at
 * y 103, so that a figure of 48 ends just above the plank at 128. Bodies alternate by two and
 * heads by three, so the nine viewers repeat only after six.
 */
const carving = room({
  wall: '#e6dcc0',
  floor: '#b58a5c',
  table: '#a8744c',
  behind:
    // A lit window, with carved figures of the most loyal viewers on its sill.
    rect(612, 66, 240, 150, '#a8744c', 8) +
    rect(622, 76, 106, 130, '#c4e8f6', 4) +
    rect(736, 76, 106, 130, '#c4e8f6', 4) +
    path('M622 206V176Q660 150 700 178T842 168V206Z', '#a4d86e') +
    rect(600, 214, 264, 12, '#8a5a3c', 5) +
    many(9, (i) =>
      g(
        624 + i * 27,
        214,
        rect(-7, -20, 14, 20, i % 2 ? '#d9a66c' : '#c98d5c', 6) +
          oval(0, -27, 8, 8, i % 3 ? '#e8c08c' : '#f0d0a0') +
          oval(2, -28, 1.3, 1.6, '#5a3a28'),
      ),
    ) +
    shelf(300, 128, 170, [], 50, '#8a5a3c') +
    ['turtle', 'cat', 'whale'].map((animal, i) => carved(animal, 330 + i * 55, 103, 48)).join('') +
    // A heap of shavings
    many(46, () => {
      // Takes its value before the height and the colour are drawn, so this order is part of how
      // the heap looks. A value of 0.5 gives x 785, and another 0.5 gives y 475.
      const x = 690 + r() * 190;
      return path(
        `M${x} ${510 - r() * 70}q10-12 20 0t18 2`,
        'none',
        `stroke="${pick(r, ['#f0d0a0', '#e2b47c', '#d9a66c'])}" stroke-width="5" stroke-linecap="round"`,
      );
    }),
});
/**
 * Flames stand at y 344 and the grate is painted after them from 340, which hides their feet.
 * Their sizes run 0.7, 0.9, 1.1, 0.7, 0.9. The tools are pairs of mixed type, hence the String and
 * Number calls.
 */
const forge = room({
  wall: '#8d7f8e',
  floor: '#5f5468',
  table: '#7d7a92',
  behind:
    // The hearth
    path('M640 348V170Q640 110 720 110H800Q872 110 872 170V348Z', '#57475a') +
    path('M676 348V226Q676 186 756 186T836 226V348Z', '#2f2438') +
    halo(756, 300, 150, 120, 0.9) +
    many(5, (i) =>
      g(
        702 + i * 27,
        344,
        path('M-20 0C-26-34-6-40 0-78C8-44 26-34 20 0Z', ['#ff8a2b', '#ffc53a', '#ff6f3a', '#ffc53a', '#ff8a2b'][i]!),
        0,
        0.7 + (i % 3) * 0.2,
      ),
    ) +
    rect(664, 340, 184, 16, '#433a4c', 6) +
    [
      [300, 'hammer'],
      [350, 'wok'],
      [404, 'wrench'],
      [456, 'kitchen-knife'],
    ]
      .map(([x, name]) => line(`M${x} 96V118`, '#433a4c', 4) + thing(String(name), Number(x), 142, 50))
      .join('') +
    rect(276, 90, 206, 8, '#433a4c', 4) +
    board(756, 76, '铁不骗人', '也不骗手机', '#e8dccb', '#5a3a30') +
    // The anvil
    g(
      586,
      440,
      oval(0, 40, 58, 9, C.shade, 'opacity=".3"') +
        rect(-24, 6, 48, 34, '#7a5638', 5) +
        path('M-50-18H56Q50-4 26-2L20 10H-20L-26-2Q-44-4-50-18Z', '#a5a3b8') +
        rect(-50, -20, 106, 7, '#d2d0e0', 3),
    ),
});
/**
 * The cord is scaled with the lamp: 400 long at k 1, but 320 at 0.8. It must still reach above y
 * 0, so a small lamp can't hang very low.
 */
const lampAt = (x: number, y: number, shade: string, k = 1): string =>
  g(
    x,
    y,
    halo(0, 6, 110, 90, 0.9) + line('M0-400V-22', '#2c2848', 3) + path('M-30 8C-28-18-14-24 0-24S28-18 30 8Z', shade) + oval(0, 9, 24, 6, '#fff6c8'),
    0,
    k,
  );
/**
 * All lamps come before shelf, sign and moth, so their glow lies behind these and doesn't wash
 * them out.
 */
const lamps = room({
  wall: '#464680',
  floor: '#383662',
  table: '#6a5f8a',
  behind:
    lampAt(320, 120, '#ffc53a') +
    lampAt(620, 104, '#e8694a', 0.9) +
    lampAt(740, 150, '#7fc4a0', 1.1) +
    lampAt(838, 112, '#ff9fb4', 0.8) +
    shelf(610, 300, 260, ['rock', 'potato', 'raw-stone', 'rock'], 56, '#5c5590') +
    board(664, 196, '看看就好', '我不知道，它知道', '#ffe9a0', '#5a4a7a') +
    // 阿飞, a moth that comes to every stream
    g(690, 96, oval(0, 0, 3, 8, '#c9b48a') + path('M0-4C-18-18-24-2-4 4ZM0-4C18-18 24-2 4 4Z', '#efe0bc')),
});

/** Splinters and drops that fly when something in a stream breaks. */
const splinter = centred(48, 26, path('M-20 2L-6-8L18-5L22 1L4 8Z', '#e2ab76') + path('M-6-8L18-5L22 1Z', '#f2d2a8'));
const juice = centred(30, 34, path('M0-14Q13 3 0 12Q-13 3 0-14Z', '#ff6f8a') + oval(-3, 3, 2.4, 3.4, '#ffd6de'));
const shaving = centred(
  44,
  30,
  path('M-18 4C-14-14 6-12 4 0S-10 8-4-2S14-10 18 4', 'none', 'stroke="#f0d0a0" stroke-width="6" stroke-linecap="round"'),
);
const spark = centred(40, 40, path('M0-18L4-4L18 0L4 4L0 18L-4 4L-18 0L-4-4Z', '#ffc53a') + oval(0, 0, 5, 5, '#fff6d8'));
/**
 * Three discs of radius 19, 10 and 5, each more solid than the one before, make a glow without a
 * gradient.
 */
const glint = centred(
  44,
  44,
  oval(0, 0, 19, 19, '#ffe9a0', 'opacity=".35"') + oval(0, 0, 10, 10, '#fff6c8', 'opacity=".8"') + oval(0, 0, 5, 5, '#fff'),
);
const leg = centred(
  44,
  120,
  path('M-9-52H10L7 48L-5 52Z', '#c98d5c') +
    path('M3-52H10L7 48L3 50Z', '#a8744c') +
    path('M-5 52l4-12l4 9l4-11', 'none', 'stroke="#f2d2a8" stroke-width="4"'),
);

const heart = centred(
  44,
  44,
  g(0, 2, path('M0 12C-20-2-14-16-6-15Q-1-14 0-8Q1-14 6-15C14-16 20-2 0 12Z', '#fff') + oval(-6, -8, 3, 3, '#fff'), 0, 1.3),
);
/** Rays that turn behind the thing that was just bought. */
const rays = centred(
  300,
  300,
  many(12, (i) => g(0, 0, path('M-16-146H16L4 0H-4Z', '#ffe9a0', 'opacity=".55"'), i * 30)) + oval(0, 0, 84, 84, '#fff6d8', 'opacity=".7"'),
);
/**
 * The gold band covers y -18 to -12 and so hides the seam where the neck, ending at -14, meets the
 * body.
 */
const lucky = centred(
  64,
  70,
  path('M-24 0C-30 26-18 32 0 32S30 26 24 0C18-12 10-16 0-16S-18-12-24 0Z', '#e8492f') +
    path('M10-14C20-10 28 8 20 29C30 22 28 8 24 0C20-9 16-12 10-14Z', '#b53321') +
    path('M-14-28Q0-18 14-28L9-14H-9Z', '#e8492f') +
    rect(-13, -18, 26, 6, '#ffc53a', 3) +
    text(0, 17, '福', 26, '#ffe6a0'),
);

/**
 * The keys are the picture names, so renaming a constant that is listed in short form renames its
 * picture. Each room key has a partner with bits- in front, and both must change together.
 */
export default {
  phone,
  thumb,
  dazhuang: sitting,
  shiliu: fruit,
  mumu: carving,
  tiejiang: forge,
  dengdeng: lamps,
  'bits-dazhuang': splinter,
  'bits-shiliu': juice,
  'bits-mumu': shaving,
  'bits-tiejiang': spark,
  'bits-dengdeng': glint,
  leg,
  heart,
  rays,
  lucky,
} satisfies Record<string, Drawing>;
