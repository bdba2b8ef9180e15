/*
 * Draws the pictures for a game about a pig farm: the sties and the trough, the big pot with its
 * feed, the loading yard with truck and gate, the road home, and the inside of a sty at night.
 * Small pieces are SVG strings drawn around their own origin, usually the middle of the foot with
 * y negative upwards, and a group then shifts them onto a canvas of fixed size. The same house is
 * reused on the map, in the kitchen yard and in the loading scene. Things that move, such as the
 * wheel or the gate bar, are separate pictures. Everything is built once, when the module loads,
 * and the order in which strings are joined decides what covers what.
 */
import { cloud, grass, tree } from '../gen/city';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { countryside } from '../scenes/countryside';

/**
 * Without ry the shadow is a fifth as high as it is wide, so a radius of 30 gives a height of 6.
 * Callers pass their own ry where the thing stands deeper or flatter.
 */
const shade = (x: number, y: number, rx: number, ry = rx * 0.2): string => oval(x, y, rx, ry, C.shade, 'opacity=".18"');
/**
 * From dark to pale, so that one plank can be built from a shaded side and a lit top without
 * mixing colours each time.
 */
const WOOD = { dark: '#8a5a3c', plain: '#a9764a', light: '#c98d52', pale: '#e3b681' } as const;

// ——— the village

/** Draws a pigsty like a small house, with a low round door, a curtain, and the lucky words that hang at every sty in the country. */
const house = (roof: string, wall: string, number: number): string => {
  // Walls and roof scale with this width, but door, banners, sign, chimney and number plate have
  // fixed coordinates. Whoever changes it has to move those by hand.
  const w = 132;
  // The origin is the middle of the foot. The roof comes after the walls and hides their upper
  // edge, and the sign and the number plate come last because they overlap the roof. In the tile
  // lines q runs from 0 at the ridge to 1 at the eaves: for 0.3 the line lies at y -95.8 and is
  // 59.1 wide to each side, exactly on the slope of the roof.
  return (
    shade(8, 0, 84, 13) +
    rect(-w * 0.43, -66, w * 0.86, 66, wall, 6) +
    rect(w * 0.31, -66, w * 0.12, 66, dark(wall, 0.16), 4) +
    rect(-w * 0.45, -8, w * 0.9, 8, '#b9a3a0', 3) +
    path('M-25 0V-30C-25-54 25-54 25-30V0Z', WOOD.dark) +
    path('M-19 0V-29C-19-47 19-47 19-29V0Z', '#4a3346') +
    path('M-19-34C-19-48 19-48 19-34V-24C12-30 7-22 0-27C-7-22-12-30-19-24Z', light(roof, 0.3)) +
    [-36, 36].map((x) => rect(x - 6, -50, 12, 44, '#e8492f', 2) + line(`M${x}-45V-12`, '#ffd45e', 2.4, 'stroke-dasharray="3 6"')).join('') +
    path(`M${-w * 0.56}-58L${-w * 0.4}-112H${w * 0.4}L${w * 0.56}-58Z`, roof) +
    [0.3, 0.6].map((q) => line(`M${-w * (0.4 + 0.16 * q)} ${-112 + 54 * q}H${w * (0.4 + 0.16 * q)}`, dark(roof, 0.14), 4)).join('') +
    rect(-w * 0.41, -117, w * 0.82, 10, light(roof, 0.3), 5) +
    rect(28, -134, 16, 26, '#b9746a', 3) +
    rect(25, -137, 22, 7, dark('#b9746a', 0.2), 3) +
    rect(-44, -76, 88, 22, '#e8492f', 4) +
    text(0, -59, '六畜兴旺', 17, '#ffe08a') +
    oval(-52, -96, 13, 13, '#fff') +
    oval(-52, -96, 10.5, 10.5, C.plate) +
    text(-52, -90.5, `${number}`, 16, '#fff')
  );
};
/**
 * Each pair is the colour of the roof and the colour of the wall. The position in the list gives
 * the number on the house, and the export makes one map picture for each entry, so a new pair at
 * the end adds house7 while a pair put in between renumbers the later ones.
 */
const roofs = [
  ['#c8583f', '#f6c3cf'],
  ['#5f86b5', '#fbeaa6'],
  ['#4f9a78', '#f7d3b4'],
  ['#b56a9a', '#dfe6f6'],
  ['#d9925b', '#d8efe4'],
  ['#7a6fb8', '#ffe0c8'],
] as const;
/**
 * An empty place for a house: a fence with two rails and two braces, and a small pile of bricks.
 * The lower row has three bricks; the upper one stops at i < 2 and is shifted by 7, half a brick,
 * so that it rests on the joints.
 */
const plot =
  shade(4, 0, 78, 12) +
  rect(-66, -8, 132, 10, '#b9a3a0', 3) +
  [-58, -20, 18, 56].map((x) => rect(x - 3, -78, 7, 72, '#c79a6c', 2)).join('') +
  line('M-60-76H60M-60-42H60M-60-76L-18-42M60-76L20-42', WOOD.plain, 5) +
  [0, 1, 2]
    .map(
      (i) => rect(-46 + i * 15, -20, 14, 11, ['#d9745a', '#e58a6b', '#c9644f'][i]!, 2) + (i < 2 ? rect(-39 + i * 15, -32, 14, 11, '#d9745a', 2) : ''),
    )
    .join('');
/** Draws something for the map of the pig farm, as large as a house. Its foot is 12 above the lower edge. */
const onMap = (svg: string) => drawn(240, 210, g(120, 198, svg, 0, 1.36));

/**
 * The grains take these colours in turn by their index.
 */
const feed = ['#ffd95e', '#8cc05a', '#c98d52'];
/** Draws the trough, which runs away from the viewer. `full`: quarters of it that are filled. */
const trough = (full: number): Drawing => {
  // The y of the far end of the feed: -8 for an empty trough, -80 for a half full one and -152 for
  // a full one, which is just short of the far board at -154.
  const top = -8 - full * 36;
  // The trough narrows with distance, so the feed must narrow too: for full = 2 its far edge
  // reaches 21.9 to each side instead of 26. Grains show only if they lie at least a little nearer
  // than that edge, which leaves four of the seven at half full. They are listed from near to far,
  // so the filter drops them from the end and a grain keeps its colour as the trough fills. With
  // full = 0 no feed is drawn at all.
  return drawn(
    96,
    196,
    g(
      48,
      178,
      path('M-36 6L-27-158H27L36 6Z', C.shade, 'opacity=".2" transform="translate(7 5)"') +
        path('M-35 2L-26-160H26L35 2Z', WOOD.dark) +
        path('M-27-4L-19-154H19L27-4Z', '#5f4030') +
        (full > 0
          ? path(`M-26-8L${-26 - top * 0.056 - 0.4} ${top}H${26 + top * 0.056 + 0.4}L26-8Z`, '#eab95e') +
            [
              [-4, -18],
              [12, -30],
              [-9, -48],
              [7, -70],
              [-12, -92],
              [9, -112],
              [-8, -130],
            ]
              .filter(([, y]) => y! > top + 4)
              .map(([x, y], i) => oval(x!, y!, 5.5, 3.6, feed[i % 3]!))
              .join('')
          : '') +
        path('M-35 2H35V14H-35Z', WOOD.plain) +
        path('M-35 2H35V6H-35Z', WOOD.light),
    ),
  );
};

// ——— the big pot, near enough to fall in

const greatPot =
  shade(10, 4, 214, 26) +
  path('M-150 4L-140-96H140L150 4Z', '#b9746a') +
  [0, 1, 2, 3, 4].map((r) => line(`M${-148 + r * 2} ${-14 - r * 19}H${148 - r * 2}`, '#9a5a54', 3)).join('') +
  [
    [-110, -23],
    [-60, -42],
    [90, -23],
    [118, -62],
    [-90, -62],
    [64, -80],
    [-128, -42],
  ]
    .map(([x, y]) => line(`M${x} ${y}v17`, '#9a5a54', 3))
    .join('') +
  path('M-52 4V-44C-52-82 52-82 52-44V4Z', '#4a3346') +
  path('M-184-132C-184-52 184-52 184-132Z', '#5b5a78') +
  path('M40-76C110-82 170-98 184-132H140C132-104 90-86 40-76Z', dark('#5b5a78', 0.25)) +
  line('M-168-112C-150-92-120-82-96-78', '#8583a8', 7) +
  oval(0, -132, 186, 44, '#77769a') +
  oval(0, -134, 186, 42, '#8f8eb4') +
  oval(0, -130, 166, 34, '#45405f') +
  oval(0, -126, 160, 29, '#eab95e') +
  oval(-8, -132, 138, 18, '#f6d080', 'opacity=".7"') +
  rect(-206, -146, 30, 14, '#45405f', 6) +
  rect(176, -146, 30, 14, '#45405f', 6);
/**
 * The yellow flame lies inside the orange one. Both rise from y 4, just below the origin, so the
 * picture stands on its foot.
 */
const fire =
  path('M-38 4C-46-28-22-34-20-62C-2-46 0-40 4-30C12-38 14-46 12-54C34-34 42-14 34 4Z', '#ff9a3d') +
  path('M-20 4C-26-16-8-20-8-38C6-26 10-22 12-12C18-16 18-20 18-24C28-10 26-2 22 4Z', '#ffe08a');
/** Bits of feed that float in the pot. */
const bits = {
  corn: oval(0, 3, 12, 6, '#dd9322') + oval(0, 0, 12, 7, '#ffc53a') + line('M-5-2h3M2-3h3M-1 2h3', '#fff3b0', 2),
  silage: path('M-13 0Q0-11 13 0Q0 9-13 0Z', '#8cc05a') + line('M-9 0H9', '#5f9a3c', 2),
  bran: oval(0, 2, 9, 6, '#a06a38') + oval(0, 0, 9, 5.5, '#c98d52'),
  root: oval(0, 3, 12, 7, '#b8562a') + oval(0, 0, 12, 7.5, '#ff9a4a') + oval(-3, -2, 4, 2, '#ffd0a0'),
} as const;
/**
 * Drawn straight in the coordinates of its canvas, from the upper left, and therefore exported
 * without a shift. The bowl is tilted by 14 degrees to sit more in line with the handle.
 */
const paddle =
  line('M8 8L150 62', WOOD.light, 11) +
  line('M10 6L128 50', WOOD.pale, 4) +
  g(156, 66, oval(0, 0, 30, 11, '#f6d080') + oval(-4, -2, 20, 6, '#ffe6a8'), 14);

/**
 * 1024 + 2 × 208. The scenes shift their content by 208, so that x 0 is the left edge of the
 * normal screen and the visible range runs from -208 to 1232.
 */
const WIDE = 1440;
/**
 * SVG gradients run from left to right unless told otherwise; x2 = 0 and y2 = 1 turn this one
 * downwards. The id has to be unique among pictures that share a document, or one sky would take
 * the colours of another. Only the upper 330 are filled, so the scene must cover the rest with
 * ground.
 */
const sky = (id: string, top: string, foot: string) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${foot}"/></linearGradient>` +
  rect(0, 0, WIDE, 330, `url(#${id})`);
/**
 * Takes the index from 0 and paints the number from 1: yard(0) shows a 1. An index outside the
 * list of roofs would fail when it is spread.
 */
const yard = (id: number) => house(...(roofs[id]! as [string, string]), id + 1);
/** Draws a picture for a screen of 1024 with 208 more on each side, for wide screens. */
const wide = (svg: string) => drawn(WIDE, 576, svg);
/**
 * Painted from back to front: sky, hills, grass, the trodden earth, houses, trees, and the fence
 * in front of them. The pot, the fire and the paddle are not part of it, so they can be laid over
 * the scene and moved. Houses 3 and 4 stand partly or wholly in the side strips, beyond x 0 or
 * near x 1024, and are seen in full only on wide screens.
 */
const kitchen = wide(
  sky('dusk', '#8fd2f0', '#ffe9c4') +
    g(
      208,
      0,
      path('M-208 262C60 180 300 190 430 246C560 176 740 170 860 236C960 200 1100 208 1232 232V310H-208Z', '#b4d68c') +
        grass(-208, 286, WIDE, 290, 9) +
        path('M150 400C300 356 720 356 830 410C890 460 850 576 790 576H200C120 520 110 440 150 400Z', '#e6c892') +
        g(284, 302, yard(0), 0, 1.08) +
        g(640, 298, yard(1), 0, 1.08) +
        g(-70, 300, yard(2), 0, 1.08) +
        g(1110, 300, yard(3), 0, 1.08) +
        [
          [388, 304, 4],
          [556, 300, 9],
          [120, 300, 6],
          [960, 302, 3],
        ]
          .map(([x, y, seed]) => g(x!, y!, tree(seed!, '#6fbf4f'), 0, 0.6))
          .join('') +
        g(448, 318, countryside.fence!(520, 36, {})),
    ),
);

// ——— loading

const loading = wide(
  sky('noon', '#8fd6f5', '#e9f6e4') +
    g(
      208,
      0,
      cloud(330, 60) +
        cloud(620, 96, 0.8) +
        cloud(80, 110, 0.7) +
        cloud(1120, 80, 0.9) +
        path('M-208 226C0 180 120 150 250 160S400 200 420 206C520 140 690 140 800 206C900 170 1080 168 1232 200V250H-208Z', '#9fd08a') +
        path('M-208 236C100 200 420 214 560 236S1000 214 1232 232V262H-208Z', '#8cc878') +
        rect(-208, 234, WIDE, 342, '#a4d86e') +
        grass(-208, 236, WIDE, 340, 7) +
        // Paths from the sties to the gate, back to the farm, and down to the ramp
        path(
          'M-208 326C0 316 200 326 330 342C420 300 470 280 560 270L590 300C520 312 470 330 430 360C520 400 640 420 760 424C880 430 1100 446 1232 470V530C950 486 700 484 600 470C470 450 380 410 320 394C200 396 0 392-208 398Z',
          '#dcb980',
        ) +
        path(
          'M-208 338C0 328 200 338 334 352C424 312 474 292 560 282L576 296C510 306 456 330 410 360C520 410 640 430 760 434C880 440 1100 456 1232 480V518C950 476 700 474 600 460C470 440 390 400 324 384C200 386 0 380-208 386Z',
          '#ecd2a0',
        ) +
        g(92, 300, yard(0), 0, 1.2) +
        g(244, 294, yard(1), 0, 1.06) +
        g(-90, 300, yard(2), 0, 1.16) +
        [
          [680, 236, 4],
          [1110, 240, 6],
          [1180, 236, 3],
        ]
          .map(([x, y, seed]) => g(x!, y!, tree(seed!, '#6fb65a'), 0, 0.5))
          .join('') +
        g(440, 282, countryside.fence!(150, 34, {})) +
        g(690, 280, countryside.fence!(170, 34, {})),
    ),
);
/**
 * A low door with a sign that says "go home". The board is painted twice, the darker one 3 lower,
 * and the strip that remains visible gives it thickness.
 */
const flap = drawn(
  100,
  112,
  g(
    50,
    108,
    rect(-44, -64, 88, 64, WOOD.dark, 8) +
      rect(-34, -54, 68, 54, '#4a3346', 6) +
      rect(-36, -96, 72, 36, '#b98a5c', 7) +
      rect(-36, -99, 72, 36, WOOD.pale, 7) +
      text(0, -73, '回家', 22, '#5b3a24'),
  ),
);
// The back half of the truck. The things on the truck are drawn between its two halves.
const truckBack = drawn(
  380,
  176,
  g(
    8,
    164,
    shade(170, 0, 186, 12) +
      rect(0, -62, 224, 16, '#7a5a48', 4) +
      [0, 44, 88, 132, 176, 214].map((x) => rect(x, -128, 8, 70, '#9a6a4c', 3)).join('') +
      rect(0, -126, 222, 9, '#b98a5c', 4),
  ),
);
/**
 * Has the same canvas and the same origin as the back half, so both go to the same position. The
 * planks are 10 high with gaps of 10, through which the load can be seen. The wheels are left out,
 * because they have a picture of their own.
 */
const truckFront = drawn(
  380,
  176,
  g(
    8,
    164,
    [0, 1, 2].map((i) => rect(0, -100 + i * 20, 222, 10, i % 2 ? '#c79a6c' : '#d9a86c', 4)).join('') +
      [6, 62, 118, 174, 208].map((x) => rect(x, -106, 10, 58, WOOD.plain, 3)).join('') +
      path('M230-30V-142C230-150 236-154 244-154H292C308-154 316-140 324-112L338-92C346-88 350-82 350-72V-30Z', '#e8593f') +
      path('M230-52H350V-30H230Z', '#c2452e') +
      path('M246-142H290C300-142 306-130 312-104H246Z', '#c5ecf6') +
      path('M256-104L272-142H284L268-104Z', '#fff', 'opacity=".45"') +
      rect(262, -94, 14, 5, '#8f2f20', 2) +
      oval(344, -64, 6, 9, '#fff3b0') +
      rect(-4, -50, 358, 20, '#5f5a78', 5),
  ),
);
/**
 * The hub is exactly in the middle of the square canvas, so the picture can turn about its centre
 * without wobbling. The five bolts, 72 degrees apart, make the turning visible.
 */
const wheel = drawn(
  46,
  46,
  g(
    23,
    23,
    oval(0, 0, 22, 22, '#45405f') +
      oval(0, 0, 11, 11, '#dcdbe6') +
      [0, 72, 144, 216, 288].map((turn) => oval(0, -7, 1.8, 1.8, '#8f8da6', `transform="rotate(${turn})"`)).join('') +
      oval(0, 0, 4, 4, '#8f8da6'),
  ),
);
/**
 * The shapes are written in the coordinates of a larger scene, and the shift by -570 and -380
 * brings them back to the corner of this canvas. The slats get shorter upwards, from 54 to 27
 * wide, which makes the ramp lead away from the viewer.
 */
const ramp = drawn(
  130,
  80,
  g(
    -570,
    -380,
    path('M578 446L664 386H690L640 452Z', WOOD.plain) +
      [0, 1, 2, 3].map((i) => line(`M${596 + i * 20} ${436 - i * 14}L${650 + i * 11} ${440 - i * 14}`, '#d9a86c', 5)).join(''),
  ),
);
/**
 * The origin is the foot of the post. The lighter strip on the left is its lit side.
 */
const gatePost = drawn(60, 92, g(30, 84, shade(0, 0, 26, 7) + rect(-9, -74, 18, 74, '#5b6c9c', 4) + rect(-9, -74, 7, 74, '#7f92c4', 4)));
/**
 * The yellow disc marks the pivot at 14 | 14 of the canvas. The bar reaches 112 to the right of
 * it, so anyone who turns the picture should turn it about that point and not about its middle.
 */
const gateBar = drawn(
  136,
  28,
  g(
    14,
    14,
    rect(-6, -8, 118, 16, '#fff8e9', 6) +
      [10, 44, 78].map((x) => path(`M${x}-8H${x + 18}L${x + 8} 8H${x - 10}Z`, '#e8492f')).join('') +
      oval(0, 0, 12, 12, '#ffc53a') +
      oval(0, 0, 5, 5, '#b8741a'),
  ),
);
/**
 * The body is painted white first; then its lower part is painted again in grey as shade. The
 * whole whistle is tilted by -8 degrees.
 */
const whistle = drawn(
  72,
  52,
  g(
    34,
    32,
    line('M8-12C10-26 28-26 32-12', '#e8492f', 4.5) +
      path('M-26-12H8C24-12 26 15 7 15C-6 15-10 8-10 1H-26Z', '#fffaf0') +
      path('M-10 1H-26V-4H24C26 8 18 15 7 15C-6 15-10 8-10 1Z', '#d8d0e0') +
      oval(7, 1, 6, 6, '#5b6c9c') +
      rect(-4, -12, 8, 6, '#5b6c9c', 1),
    -8,
  ),
);

// ——— on the way home, and at night

/** The road, one screen wide. Pieces follow each other without a seam: things cut off at the right edge go on at the left edge. */
const road = drawn(
  1280,
  576,
  `<linearGradient id="morning" x2="0" y2="1"><stop offset="0" stop-color="#8fd6f5"/><stop offset="1" stop-color="#fff1d0"/></linearGradient>` +
    rect(0, 0, 1280, 330, 'url(#morning)') +
    cloud(240, 90) +
    cloud(820, 60, 0.8) +
    path('M0 250C160 180 300 180 460 240S760 170 900 220S1160 230 1280 250V340H0Z', '#a5d6b0') +
    path('M0 290C200 250 420 268 640 290S1060 262 1280 290V360H0Z', '#86c58a') +
    rect(0, 318, 1280, 258, '#a4d86e') +
    grass(0, 320, 1280, 256, 3) +
    [70, 300, 520, 770, 1010, 1200].map((x, i) => g(x, 352 + (i % 2) * 12, tree(i + 2, i % 2 ? '#6fbf4f' : '#8fcf5a'), 0, 0.8)).join('') +
    rect(0, 420, 1280, 104, '#c9a673') +
    rect(0, 426, 1280, 92, '#dfc08f') +
    [446, 494].map((y) => rect(0, y, 1280, 7, '#d2b07c', 3)).join(''),
);
/**
 * The board is 152 wide and does not grow with the words, so the caller picks a size that fits. A
 * Chinese character is about as wide as its size: three at 34 take 102, and the longer text needs
 * 26.
 */
const roadSign = (words: string, size: number) =>
  drawn(
    170,
    150,
    g(
      85,
      144,
      shade(4, 0, 30, 5) +
        rect(-6, -70, 12, 70, WOOD.dark, 3) +
        rect(-76, -134, 152, 70, WOOD.dark, 9) +
        rect(-76, -138, 152, 70, WOOD.pale, 9) +
        text(0, -92, words, size, '#5b3a24'),
    ),
  );
/**
 * One bent stalk. Its shape comes from remainders of i and not from chance, so the picture is the
 * same each time: i = 7 gives a curve that ends 26 to the right and 1 higher, in the lighter
 * yellow. The sty spreads its 190 stalks in the same way, with the golden ratio for x: stalk 1
 * starts at x 890, y 359.
 */
const straw = (x: number, y: number, i: number) =>
  line(`M${x} ${y}q${8 + (i % 3) * 4}-${6 + (i % 4) * 2} ${20 + (i % 5) * 3} ${(i % 3) - 2}`, i % 2 ? '#f0c860' : '#d9a63a', 3);
/** The inside of a pigsty, behind its curtain. */
const sty = wide(
  rect(0, 0, WIDE, 576, '#d9a87c') +
    Array.from({ length: 13 }, (_, i) => rect(i * 112, 0, 108, 330, i % 2 ? '#cf9a6c' : '#d6a376')).join('') +
    rect(0, 0, WIDE, 34, WOOD.dark) +
    rect(0, 34, WIDE, 8, dark(WOOD.dark)) +
    g(
      720,
      150,
      rect(-92, -80, 184, 160, WOOD.dark, 14) +
        rect(-78, -66, 156, 132, '#3f4a86', 8) +
        oval(26, -20, 26, 26, '#fff3b0') +
        oval(38, -26, 22, 22, '#3f4a86') +
        [
          [-50, -40],
          [-26, 10],
          [-56, 30],
          [10, 40],
        ]
          .map(([x, y]) => oval(x!, y!, 2.6, 2.6, '#fff6d8'))
          .join('') +
        rect(-5, -66, 10, 132, WOOD.dark),
    ) +
    rect(0, 318, WIDE, 18, WOOD.dark) +
    rect(0, 330, WIDE, 246, '#e0b25c') +
    rect(0, 330, WIDE, 12, '#c9953f') +
    Array.from({ length: 190 }, (_, i) => straw(Math.round((i * 0.618034 * WIDE) % WIDE), Math.round(352 + ((i * i * 7.3) % 214)), i)).join(''),
);

/**
 * Some names are made from the data: house1 to house6 from the roofs, trough0 to trough4 from the
 * quarters, and the bits of feed under their own keys. Such a name must not equal one written
 * further down, because the later entry would replace it. Pieces drawn around an origin get their
 * canvas and shift here.
 */
export default {
  ...Object.fromEntries(roofs.map((_, i) => [`house${i + 1}`, onMap(yard(i))])),
  plot: onMap(plot),
  ...Object.fromEntries([0, 1, 2, 3, 4].map((full) => [`trough${full}`, trough(full)])),
  kitchen,
  greatPot: drawn(440, 210, g(216, 186, greatPot)),
  fire: drawn(90, 80, g(45, 72, fire)),
  ...Object.fromEntries(Object.entries(bits).map(([name, svg]) => [name, drawn(30, 22, g(15, 11, svg))])),
  paddle: drawn(200, 92, paddle),
  loading,
  flap,
  zzz: drawn(
    60,
    44,
    text(14, 40, 'Z', 26, '#ffffff', 'stroke="#2f74c0" stroke-width="6" paint-order="stroke"') +
      text(40, 22, 'z', 20, '#ffffff', 'stroke="#2f74c0" stroke-width="5" paint-order="stroke"'),
  ),
  puff: drawn(64, 44, g(30, 24, oval(-12, 0, 12, 9, '#fffaf0') + oval(4, -5, 14, 12, '#fffaf0') + oval(18, 1, 10, 8, '#fffaf0'))),
  truckBack,
  truckFront,
  wheel,
  ramp,
  gatePost,
  gateBar,
  whistle,
  road,
  roadSign1: roadSign('永兴 再见', 26),
  roadSign2: roadSign('白马村', 34),
  sty,
} satisfies Record<string, Drawing>;
