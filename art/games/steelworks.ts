/*
 * Builds the pictures of a steelworks as SVG markup, once, while the module loads. Shapes are
 * painted in the order their strings are joined, so that order decides what hides what. Pipes are
 * put together from letters for their sides, and a picture with a hot and a cold form gets both
 * from one function, which keeps size and centre equal. Hot metal is mostly a drawing of its own,
 * cut to fit a cold one: fire runs along a pipe, mouth fills the top of the furnace, and melt is
 * large enough for its window. The default export gives them their names.
 */
import { beasts, drawBeast } from '../animals/beasts';
import { dark, g, light, line, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

/**
 * RED, HOT and GLOW are stacked from the outside in: the widest shape is red, a narrower one
 * orange and the thinnest yellow, as in fire, mouth and pour.
 */
const HOT = '#ff8a2e';
const RED = '#e8552b';
const GLOW = '#ffd65c';
const IRON = '#6a7399';

/**
 * The opacity falls from strength to 0.4 of it and then to nothing at the rim, so a shape filled
 * with it shows no edge. A strength of 0.85 gives 0.34 at the middle stop. The id has to match the
 * url(#…) in the shape that uses it.
 */
const glowing = (id: string, color: string, strength: number): string =>
  `<radialGradient id="${id}"><stop offset="0" stop-color="${color}" stop-opacity="${strength}"/><stop offset=".45" stop-color="${color}" stop-opacity="${strength * 0.4}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`;

// ——— the hall, 1640 wide around the middle of the screen

const [WIDTH, HEIGHT, BEYOND, ABOVE] = [1640, 672, 308, 48] as const;
/**
 * Draws a window whose glass starts at x and is 100 wide, with a frame 5 wider on each side. Two
 * beams of light in the hall start at the lower edge of the glass, y 191, from 58 to 158 and from
 * 866 to 966, so they have to move together with those panes.
 */
const pane = (x: number): string =>
  rect(x - 5, 78, 110, 118, '#6a5c8c', 6) +
  rect(x, 83, 100, 108, '#ffd9a0', 3) +
  rect(x, 140, 100, 51, '#ffc48a', 3) +
  path(`M${x + 12} 191L${x + 52} 83H${x + 74}L${x + 34} 191Z`, '#fff', 'opacity=".35"') +
  line(`M${x + 33} 83V191M${x + 67} 83V191M${x} 137H${x + 100}`, '#6a5c8c', 4);
/**
 * Everything in the hall is shifted by BEYOND and ABOVE, so its coordinates are those of the
 * screen: x runs from -308 to 1332, which leaves 1024 in the middle, and y from -48 to 624.
 */
const hall = (() => {
  const next = rng(8);
  // A band from edge to edge of the picture. It has to start at -BEYOND because of the shift.
  const wide = (y: number, height: number, color: string) => rect(-BEYOND, y, WIDTH, height, color);
  // Each brick takes two numbers, first for x and then for its row, so one more call in between
  // would move the bricks that follow. Rows are 22 apart from 76 to 428, and the floor, painted
  // later from 420, hides the last one.
  const bricks = Array.from({ length: 150 }, () =>
    rect(next() * WIDTH - BEYOND, Math.floor(next() * 17) * 22 + 76, 34, 10, '#8a7aa8', 2, 'opacity=".5"'),
  );
  // The 26 slanted stripes start 20 apart, the last at 752, and end at 768, inside the deck that
  // ends at 774. Even stripes have the colour of the deck, so only the odd ones stand out.
  const gangway =
    rect(250, 196, 524, 10, '#5d5080', 3) +
    Array.from({ length: 26 }, (_, i) => path(`M${252 + i * 20} 206l8-10h8l-8 10Z`, i % 2 ? C.sun : '#5d5080')).join('') +
    rect(250, 204, 524, 5, dark('#5d5080', 0.3), 2);
  // The wall comes first, then panes and light, then roof and floor, which cover the ends of what
  // lies below them: the beams run to 430 but vanish at 420. The marks on the floor are spread by
  // remainders instead of random numbers, so the seventh, with i = 6, lies at x 18 - 280 = -262
  // and y 436 + 92 = 528.
  return drawn(
    WIDTH,
    HEIGHT,
    g(
      BEYOND,
      ABOVE,
      wide(-ABOVE, 470 + ABOVE, '#9a8ab6') +
        bricks.join('') +
        [-190, 58, 866, 1112].map(pane).join('') +
        path('M58 191H158L330 430H170Z', '#ffe9b0', 'opacity=".18"') +
        path('M866 191H966L850 430H690Z', '#ffe9b0', 'opacity=".12"') +
        wide(-ABOVE, 70 + ABOVE, '#7a6a9c') +
        Array.from({ length: 21 }, (_, i) => line(`M${i * 84 - 330} 70L${i * 84 - 288} 12L${i * 84 - 246} 70`, '#665888', 6)).join('') +
        wide(66, 9, '#5d5080') +
        wide(420, 210, '#c4a08a') +
        wide(420, 7, '#dcbca4') +
        [450, 484, 522, 566].map((y) => wide(y, 2, '#b08c78')).join('') +
        Array.from({ length: 26 }, (_, i) => rect(((i * 263) % 1560) - 280, 436 + ((i * 37) % 130), 40, 4, '#b5917c', 2)).join('') +
        gangway,
    ),
  );
})();

// ——— pipes: arms to some of four sides, and the wheel in the middle that the finger turns

const [ACROSS, DOWN] = [120, 50] as const;
type Side = 't' | 'r' | 'b' | 'l';
/**
 * The arms end exactly on the edges of a picture of 240 by 100, so two pipes laid edge to edge
 * meet.
 */
const ends: Record<Side, readonly [number, number]> = { t: [0, -DOWN], r: [ACROSS, 0], b: [0, DOWN], l: [-ACROSS, 0] };
/**
 * Turns 'tr' into 'M0 0L0 -50M0 0L120 0'. Each arm starts again from the middle. A letter outside
 * Side gets past the cast and throws at join.
 */
const arms = (sides: string): string => [...sides].map((side) => `M0 0L${ends[side as Side].join(' ')}`).join('');
const stroke = (d: string, color: string, width: number, more = ''): string =>
  `<path d="${d}" stroke="${color}" stroke-width="${width}" fill="none" ${more}/>`;
/**
 * Draws the ring at the end of an arm, pulled in from the edge so that it stays inside the
 * picture. For 'r' the middle is x 113 and the ring covers 107 to 119; for 't' it covers y -50 to
 * -38. It is passed straight to map, so a second parameter would receive the index.
 */
const collar = (side: string): string => {
  const [ex, ey] = ends[side as Side];
  const flat = ey === 0;
  const [x, y] = [ex - Math.sign(ex) * 7, ey - Math.sign(ey) * 6];
  return (
    rect(x - (flat ? 6 : 20), y - (flat ? 20 : 6), flat ? 12 : 40, flat ? 40 : 12, light(IRON, 0.3), 4) +
    rect(x - (flat ? 6 : 20), y + (flat ? 12 : 1), flat ? 12 : 40, flat ? 8 : 5, dark(IRON, 0.2), 3)
  );
};
const pipe = (sides: string): Drawing =>
  drawn(
    2 * ACROSS,
    2 * DOWN,
    g(
      ACROSS,
      DOWN,
      stroke(arms(sides), '#3b2a6b', 32, 'transform="translate(3 6)" opacity=".25"') +
        stroke(arms(sides), dark(IRON, 0.25), 32) +
        stroke(arms(sides), IRON, 25) +
        stroke(arms(sides), dark(IRON, 0.45), 14) +
        [...sides].map(collar).join(''),
    ),
    [4, 20, 6, 24],
  );
/**
 * Has the same size and origin as pipe, so it lies exactly over the pipe with the same sides. Its
 * red stroke of 17 covers the dark bore of 14 and leaves the rim of the pipe, 25 wide, visible.
 * The collars are painted again because the fire would otherwise run over them.
 */
const fire = (sides: string): Drawing =>
  drawn(
    2 * ACROSS,
    2 * DOWN,
    g(
      ACROSS,
      DOWN,
      stroke(arms(sides), RED, 17) +
        stroke(arms(sides), HOT, 12) +
        stroke(arms(sides), GLOW, 4.5, 'stroke-dasharray="16 9"') +
        [...sides].map(collar).join(''),
    ),
    [4, 20, 6, 24],
  );
/**
 * The bolts sit at radius 23 on the diagonals, between the inner disc of 18 and the outer one of
 * 28. The face is centred at y 34 - 2 = 32, the middle of the box, where turn has its centre too.
 */
const wheel = (bHot: boolean): Drawing =>
  drawn(
    64,
    64,
    g(
      32,
      34,
      oval(2, 4, 30, 30, '#3b2a6b', 'opacity=".28"') +
        oval(0, 0, 29, 29, bHot ? '#dd9322' : dark(IRON, 0.3)) +
        oval(0, -2, 28, 27, bHot ? C.sun : light(IRON, 0.25)) +
        oval(0, -2, 18, 17, bHot ? '#7a3520' : dark(IRON, 0.35)) +
        (bHot ? oval(0, -2, 14, 13, HOT) + oval(-3, -5, 7, 6, GLOW) : rect(-3, -18, 6, 32, light(IRON, 0.1), 3)) +
        [45, 135, 225, 315].map((turn) => g(0, -2, oval(23, 0, 3.4, 3.4, bHot ? '#8a4a18' : dark(IRON, 0.4)), turn)).join(''),
    ),
    [2, 2, 2, 6],
  );
/** An arrow on a wheel, which shows the direction in which the player has to turn it. It hides no end of a pipe. */
const turnArrow =
  line('M-39.9 -18.6A44 44 0 0 1 28.3 -33.7', '#5c3510', 15) +
  path('M36.6 -43.7L40.2 -17.9L19.9 -23.7Z', '#5c3510', 'stroke="#5c3510" stroke-width="7" stroke-linejoin="round"');
const turnArrowFace = line('M-39.9 -18.6A44 44 0 0 1 28.3 -33.7', '#fffaf0', 8) + path('M36.6 -43.7L40.2 -17.9L19.9 -23.7Z', '#fffaf0');
/**
 * Both dark shapes come before both pale ones, so the outline of one arrow can't cover the face of
 * the other. Scaled by 0.54, the arc of radius 44 gets a radius of about 23.8 and runs along the
 * ring of the wheel.
 */
const turn = drawn(64, 64, g(32, 32, turnArrow + g(0, 0, turnArrow, 180) + turnArrowFace + g(0, 0, turnArrowFace, 180), 0, 0.54));
const outlet = (bHot: boolean): Drawing =>
  drawn(
    44,
    44,
    rect(0, 0, 44, 44, dark(IRON, 0.2), 4) +
      (bHot ? rect(13, 0, 18, 44, HOT, 3) + rect(19, 0, 6, 44, GLOW, 2) : rect(13, 0, 18, 44, dark(IRON, 0.5), 3)),
  );

// ——— the furnace, with a window for the steel

const BELLY = '#d0573f';
/**
 * An ellipse that is added to the body as a second outline. With the even-odd rule it becomes a
 * hole, so both body paths need that rule, or one would close the window. In this module the name
 * hides the browser's global window.
 */
const window = 'M0-29A31 29 0 1 1 0 29A31 29 0 1 1 0-29Z';
const furnace = drawn(
  168,
  114,
  g(
    84,
    56,
    path(`M-74-38C-78 14-56 54 0 54C56 54 78 14 74-38Z${window}`, dark(BELLY, 0.25), 'fill-rule="evenodd"') +
      path(`M-74-38C-78 14-56 46 0 46C56 46 78 14 74-38Z${window}`, BELLY, 'fill-rule="evenodd"') +
      path('M-60-30C-62 4-50 26-36 32C-46 14-50-10-48-30Z', light(BELLY, 0.35)) +
      `<ellipse cx="0" cy="0" rx="32" ry="30" fill="none" stroke="${light(IRON, 0.1)}" stroke-width="7"/>` +
      rect(-82, -50, 164, 20, dark(IRON, 0.1), 7) +
      rect(-82, -54, 164, 18, light(IRON, 0.25), 7) +
      oval(0, -48, 66, 9, '#45405f') +
      [-58, 58].map((x) => oval(x, -8, 3.6, 3.6, dark(BELLY, 0.35))).join(''),
  ),
);
/**
 * The red oval has the same radii, 66 and 9, as the dark opening on top of the furnace, so it
 * fills that opening exactly.
 */
const mouth = drawn(134, 20, oval(67, 10, 66, 9, RED) + oval(67, 9, 56, 6.5, HOT) + oval(57, 8, 32, 3.6, GLOW));
/**
 * Larger than the window of 62 by 58, so it can fill the whole hole from behind.
 */
const melt = drawn(72, 74, path('M0 6q18-9 36 0t36 0V74H0Z', RED) + path('M0 6q18-9 36 0t36 0v10H0Z', HOT));

// ——— things on the floor

const steelLying = (color: string, top: string): string => path('M12-47H104L100-36H16Z', color) + path('M12-47H104L103-43H13Z', top);
/**
 * The opening is 96 wide at the top and 88 at the bottom, and the bar in hotMetal and blackMetal
 * is 92 and 84, so it fits with 2 to spare on each side.
 */
const mould = drawn(
  124,
  56,
  g(
    62,
    50,
    path('M-58-40H58L52 0H-52Z', '#8a6a5c') +
      path('M-58-40H58L56-28H-56Z', '#a9826c') +
      rect(-62, -46, 124, 10, '#c79a7c', 4) +
      path('M-48-42H48L44-36H-44Z', '#5a3f48') +
      rect(-44, -21, 88, 9, dark('#8a6a5c', 0.35), 4.5),
  ),
);
const place = drawn(
  108,
  16,
  path('M4 2H104L100 14H8Z', '#b08c78') + path('M4 2H104L100 14H8Z', 'none', 'stroke="#e8cdb4" stroke-width="2.5" stroke-dasharray="8 6"'),
);
const spout = drawn(44, 26, path('M2 4H42L35 25H9Z', dark(IRON, 0.2)) + rect(1, 0, 42, 9, light(IRON, 0.3), 4));
const pour = drawn(16, 60, rect(0, 0, 16, 60, RED, 6) + rect(3, 0, 10, 60, HOT, 5) + rect(6, 0, 4, 60, GLOW, 2));

/**
 * The bars fan out from -14 to 14 degrees in steps of 7, and i % 3 varies their height. Their
 * lower ends stop behind the front of the basket.
 */
const bars = [-40, -22, -4, 14, 32]
  .map((x, i) =>
    g(
      x,
      -40,
      rect(-6, -34 - (i % 3) * 8, 12, 60, i % 2 ? '#8a98b0' : '#a9b6cc', 4) + rect(-4, -32 - (i % 3) * 8, 3, 50, '#e0e8f4', 1.5),
      (i - 2) * 7,
    ),
  )
  .join('');
/**
 * The steel is painted between the shadow and the front, so the basket hides its lower ends. An
 * empty string gives the empty basket with the same size and place.
 */
const basket = (steel: string): Drawing =>
  drawn(
    132,
    104,
    g(
      66,
      96,
      oval(4, 2, 70, 11, '#3b2a6b', 'opacity=".28"') +
        steel +
        path('M-60-42H60L50 0H-50Z', '#3f74b8') +
        path('M-60-42H60L58-32H-58Z', '#6fa0dc') +
        rect(-64, -48, 128, 10, '#5a8cd0', 5) +
        rect(-38, -27, 76, 22, C.paper, 5),
    ),
    [4, 4, 8, 6],
  );
/**
 * The shadow reaches y 46 + 4 + 12 = 62, which is 8 below the box, as the last number of the bleed
 * allows.
 */
const lorry = drawn(
  214,
  54,
  g(
    104,
    46,
    oval(0, 4, 104, 12, '#3b2a6b', 'opacity=".28"') +
      [-62, 58].map((x) => oval(x, -10, 16, 16, '#45405f') + oval(x, -10, 8, 8, '#dcdbe6')).join('') +
      rect(-100, -34, 210, 16, '#2f9c80', 5) +
      rect(-100, -36, 210, 7, '#6fcfb4', 3.5),
  ),
  [0, 0, 0, 8],
);
const ingot = drawn(44, 18, path('M2 3H42L44 18H0Z', '#8a98b0') + path('M2 3H42L43 9H1Z', '#dfe7f4') + rect(0, 15, 44, 3, '#667391'));

const sleeper = (() => {
  // The exclamation marks check nothing at run time: without a cat in beasts, the module would
  // fail while loading.
  const cat = beasts.cat!;
  return drawn(
    130,
    66,
    g(
      62,
      58,
      oval(4, 0, 62, 10, C.shade, 'opacity=".2"') +
        oval(0, -24, 56, 26, dark(cat.color, 0.16)) +
        oval(0, -27, 55, 25, cat.color) +
        line('M-26-48q-4 10 0 18M-8-51q-4 10 0 18M10-51q-3 10 0 18', cat.spots!, 5) +
        g(30, -18, drawBeast(cat).headShut, 10, 0.82) +
        line('M-46-12C-30 4 4 4 24-4', cat.color, 13) +
        line('M12-1L24-4', cat.other!, 12),
    ),
    [4, 13, 10, 12],
  );
})();

/**
 * The letters have to be in the order used here: there is a pipe-tr but no pipe-rt. The list holds
 * four pipes with three arms and four bends, and none that is straight or has four arms.
 */
export default {
  hall,
  ...Object.fromEntries(
    ['trb', 'rbl', 'tbl', 'trl', 'tr', 'rb', 'bl', 'tl'].flatMap((sides) => [
      [`pipe-${sides}`, pipe(sides)],
      [`fire-${sides}`, fire(sides)],
    ]),
  ),
  wheel: wheel(false),
  wheelHot: wheel(true),
  turn,
  outlet: outlet(false),
  outletHot: outlet(true),
  furnace,
  mouth,
  melt,
  mould,
  hotMetal: drawn(116, 58, g(0, 50, steelLying(RED, GLOW))),
  blackMetal: drawn(116, 58, g(0, 50, steelLying('#8a98b0', '#e0e8f4') + rect(38, -45, 22, 3, '#fff', 1.5))),
  place,
  spout,
  pour,
  basket: basket(bars),
  basketEmpty: basket(''),
  lorry,
  ingot,
  sleeper,
  faster: drawn(34, 40, path('M17 1L34 20H24V37H10V20H0Z', '#2f7d28') + path('M17 0L34 18H24V34H10V18H0Z', '#6fd05c')),
  slower: drawn(34, 40, path('M17 39L0 20H10V3H24V20H34Z', '#b53321') + path('M17 36L0 18H10V0H24V18H34Z', '#f0765c')),
  here: drawn(
    48,
    54,
    path('M24 54L0 26H14V2H34V26H48Z', C.sunDark) + path('M24 49L4 25H16V2H32V25H44Z', C.sun) + rect(18, 4, 4, 22, '#fff', 2, 'opacity=".5"'),
  ),
  halo: drawn(240, 200, glowing('halo', '#ffc46b', 0.85) + oval(120, 100, 120, 100, 'url(#halo)')),
  spark: drawn(8, 8, oval(4, 4, 4, 4, GLOW)),
  smoke: drawn(40, 34, oval(20, 20, 15, 12, '#fff') + oval(10, 12, 9, 8, '#fff') + oval(29, 11, 10, 9, '#fff')),
} satisfies Record<string, Drawing>;
