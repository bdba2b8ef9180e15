/*
 * Draws a radio studio with a large window, and a set of scenes that can be shown in that window.
 * Positions are written in the coordinates of one 1024 by 576 screen, and an outer group shifts
 * them to the corner of the sheet they end up on. Wall, desk and headphones are exported together,
 * while the scenes are wrapped one by one into sheets of their own. A scene is a plain SVG string
 * until it is clipped to the glass and given its reflections.
 */
import * as city from '../gen/city';
import { mug } from '../gen/mug';
import { dark, g, light, line, many, mix, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { beast, curled, somebody } from '../scenes/company';
import { thing } from '../things/thing';

// The radio studio. All pictures have the coordinates of the same screen of 1024 × 576. The wall goes on to both sides for wide screens.
const WIDE = 1440;
/**
 * Comes to -208: the wall and desk start that far left of the screen and reach equally far past
 * its right edge.
 */
const LEFT = (1024 - WIDE) / 2;
/**
 * The glass ends at y 20 + 352 = 372, exactly where the desk begins. Both the street in the wall
 * and the separate scenes are clipped to this rectangle, so they line up when laid over each
 * other.
 */
const PANE = { x: 34, y: 20, width: 956, height: 352 } as const;
const [FLOOR, DESK] = [264, 372] as const;

// ——— the town outside the window
const pane = (inner: string): string =>
  `<clipPath id="pane">${rect(PANE.x, PANE.y, PANE.width, PANE.height, '#000', 18)}</clipPath><g clip-path="url(#pane)">${inner}</g>`;
/**
 * Twelve bands make the sky, from blue at i = 0 to cream at i = 11. They are 25 high on a step of
 * 24, and the overlap of 1 hides the seams. The ground comes after the buildings and covers
 * whatever reaches below FLOOR.
 */
const street =
  many(12, (i) => rect(PANE.x, i * 24, PANE.width, 25, mix('#8fd0f2', '#fdf0d0', i / 11))) +
  g(0, 250, city.skyline(1040, 5, '#a7d3e6', '#e8f6f8', 170)) +
  g(60, 268, city.building('store', 3), 0, 0.82) +
  g(390, 268, city.building('bank', 2), 0, 0.76) +
  g(620, 268, city.building('flats', 4), 0, 0.66) +
  g(770, 268, city.building('noodles', 6), 0, 0.84) +
  rect(PANE.x, FLOOR, PANE.width, 120, '#f1e1c6') +
  city.pavement(PANE.x, FLOOR, PANE.width, 30, '', 2);
/**
 * The shift by -LEFT turns screen x -208 into sheet x 0. The frame is 12 wider than the glass at
 * the left and right, and the darker rectangle behind it shows as a shadow 6 high along the
 * bottom. The street must follow the frame, which is a filled rectangle and would hide it.
 */
const wall = drawn(
  WIDE,
  400,
  g(
    -LEFT,
    0,
    rect(LEFT, 0, WIDE, 400, '#8a6fc0') +
      many(24, (i) => rect(LEFT + i * 60, 0, 28, 400, '#7f64b4')) +
      rect(PANE.x - 12, PANE.y - 10, PANE.width + 24, PANE.height + 24, '#543c86', 26) +
      rect(PANE.x - 12, PANE.y - 14, PANE.width + 24, PANE.height + 22, '#fff3dc', 26) +
      pane(street),
  ),
);

// ——— the studio
const mike = (x: number, y: number, flip = 1): string =>
  g(
    x,
    y,
    line('M0 96V40L34 4', '#5b6c9c', 6) +
      oval(0, 98, 26, 7, '#45507a') +
      g(
        40,
        -4,
        rect(-13, -22, 26, 42, '#45405f', 13) +
          rect(-13, -22, 26, 25, '#8a98b8', 12) +
          line('M-9-14H9M-10-6H10M-4-20V2M4-20V2', '#5b6c9c', 2) +
          rect(-14, 2, 28, 5, C.sun, 2),
        38,
      ),
    0,
    `${flip} 1`,
  );
/**
 * The levers lean a little less from left to right, by 3 at the first and 0 at the last. The
 * remainder (i * 7) % 12 gives 0, 7, 2, 9, 4, 11, so the knobs look set by hand. Three colours
 * repeat over six knobs.
 */
const mixer = g(
  430,
  366,
  path('M0 6L14-30H164L178 6Z', '#45507a') +
    path('M0 6H178V14H0Z', '#2f3860') +
    many(
      6,
      (i) =>
        line(`M${26 + i * 25}-2l${3 - i * 0.6}-22`, '#2f3860', 4) +
        rect(19 + i * 24.5, -10 - ((i * 7) % 12), 15, 7, ['#ff7fa0', '#ffc53a', '#4fc07a'][i % 3]!, 2),
    ),
);
const cup = g(676, 356, rect(-15, -16, 30, 30, '#fff', 6) + line('M15-8q13 7 0 16', '#fff', 5) + rect(-15, -10, 30, 7, C.leaf));
/** Height by which things on the desk stand out above it, in front of the window. */
const ABOVE = 120;
/**
 * The shift of ABOVE - DESK, or -252, puts the desk top at y 120 of a sheet 324 high. Objects on
 * the desk can therefore reach up to screen y 252. The microphones come close to that limit, so
 * taller things need a larger ABOVE.
 */
const desk = drawn(
  WIDE,
  576 - DESK + ABOVE,
  g(
    -LEFT,
    ABOVE - DESK,
    rect(LEFT, 384, WIDE, 200, '#6a4fa0') +
      rect(LEFT, 372, WIDE, 22, '#c98d5c') +
      rect(LEFT, 372, WIDE, 6, '#e8b47c') +
      rect(LEFT, 394, WIDE, 6, C.shade, 0, 'opacity=".25"') +
      many(30, (i) => rect(LEFT + i * 48 + 6, 404, 36, 180, '#7a5fb2', 4)) +
      mixer +
      curled('cat', 520, 358, 0.62) +
      mike(262, 276) +
      mike(762, 276, -1) +
      cup,
  ),
);
/** Headphones that fit every head. Their origin is the neck. */
const ears = drawn(
  130,
  110,
  g(65, 106, line('M-50-26C-52-104 56-104 54-26', '#45405f', 8) + rect(-62, -44, 20, 38, C.tomato, 9) + rect(46, -44, 20, 38, C.tomato, 9)),
);

// ——— scenes outside the window, by the week's news
const coin = (x: number, y: number, size = 22, turn = 0): string =>
  g(
    x,
    y,
    oval(0, 1.5, 11, 11, '#dd9322') + oval(0, 0, 11, 10.5, '#ffc53a') + oval(0, 0, 7.6, 7.2, '#ffdf7a') + rect(-2.6, -2.6, 5.2, 5.2, '#dd9322', 1),
    turn,
    `${(size / 22) * (0.55 + 0.45 * Math.abs(Math.cos((turn * Math.PI) / 90)))} ${size / 22}`,
  );
const bill = (x: number, y: number, turn: number, k = 1): string =>
  g(
    x,
    y,
    rect(-17, -9, 34, 18, '#e8877a', 3) + rect(-14, -6, 28, 12, 'none', 2, 'stroke="#fff0e0" stroke-width="1.6"') + oval(0, 0, 4.6, 4.6, '#fff0e0'),
    turn,
    k,
  );
/**
 * Used by the rain of money alone, so that the scatter there does not depend on other drawings.
 */
const r = rng(5);
/**
 * Position takes two numbers from r, and both branches below take two more. Turning a coin into a
 * bill thus leaves the places of the later pieces unchanged.
 */
const money = many(58, (i) => {
  const [x, y] = [60 + r() * 900, 34 + r() * 300];
  // Every third piece, starting with the first, is a bill, and the others are coins with a white
  // streak above them. The turn of a coin also narrows it, as if it were spinning: full width at 0
  // and 0.55 of it at 45 degrees.
  return i % 3
    ? line(`M${x} ${y - 26}v-16`, '#fff', 2.4, 'opacity=".6"') + coin(x, y, 17 + r() * 8, r() * 60)
    : bill(x, y, r() * 360, 0.7 + r() * 0.4);
});
/** Draws an umbrella that is held upside down. */
const brolly = (x: number, y: number, k: number, color: string, full = true): string =>
  g(
    x,
    y,
    line('M0 4V74', '#8a5a3c', 5) +
      path('M-52-14C-48 18-22 26 0 26C22 26 48 18 52-14Z', color) +
      path('M-18-14C-16 18-6 26 0 26C6 26 16 18 18-14Z', light(color, 0.4)) +
      oval(0, -14, 52, 10, dark(color, 0.3)) +
      many(full ? 7 : 0, (i) => coin([-32, -14, 4, 22, 36, -4, 14][i]!, [-16, -22, -25, -20, -15, -14, -13][i]!, 19, i * 17)),
    0,
    k,
  );
const heart = (x: number, y: number, k: number): string => g(x, y, path('M0 6C-14-4-8-16 0-8C8-16 14-4 0 6Z', '#ff7fa0'), 0, k);
/** Draws a visible gust of wind. */
const gust = (x: number, y: number, k = 1, flip = 1): string =>
  g(x, y, line('M0 0H120C144 0 144-26 126-24C116-22 118-10 126-12M20 18H96M-10-16H60', '#fff', 5, 'opacity=".85"'), 0, `${flip * k} ${k}`);
/**
 * Draws a plant with a face, half sunk in soil. The face grows with the plant, as size / 46, and
 * sits below its centre by drop times the size: for the radish 0.16 * 118, about 19. The clods
 * start at quarter steps of the size, so they spread along with it. The mood takes its type from
 * the fourth parameter of mug and follows any change there.
 */
const sprout = (name: string, x: number, y: number, size: number, mood: Parameters<typeof mug>[3], drop = 0.1): string =>
  oval(x, y + size * 0.4, size * 0.5, size * 0.13, '#b98a5a') +
  many(5, (i) => path(`M${x - size * 0.5 + i * size * 0.25} ${y + size * 0.42}l9-14l9 14Z`, '#a3774a')) +
  thing(name, x, y, size) +
  mug(x, y + size * drop, size / 46, mood);
/**
 * The origin is the foot of the post, so callers give the point on the ground. White bars of 30
 * and 64 in turn stand for lines of writing.
 */
const sign = (x: number, y: number): string =>
  g(
    x,
    y,
    rect(-4, -128, 8, 128, '#5b6c9c', 3) +
      rect(-46, -150, 92, 76, C.plate, 8) +
      many(4, (i) => rect(-34, -136 + i * 14, 30 + (i % 2) * 34, 6, '#fff', 3)),
  );
/**
 * The origin is the middle of the bottom edge. The base is 14 high, so goods that lie on it belong
 * about 14 above the given y.
 */
const scale = (x: number, y: number): string =>
  g(
    x,
    y,
    rect(-46, -14, 92, 14, '#5b6c9c', 4) +
      rect(-6, -70, 12, 58, '#8a98b8') +
      oval(0, -78, 24, 24, '#fff', 'stroke="#5b6c9c" stroke-width="5"') +
      line('M0-78L12-90', C.tomato, 4),
  );

/**
 * Moves the corner of the glass, 34, 20, to the corner of a sheet of 956 by 352, so scenes keep
 * their screen coordinates. The two slanted reflections are added after the scene to lie over it,
 * yet inside the clip path, which trims their ends at the edges of the glass.
 */
const before = (inner: string): Drawing =>
  drawn(
    PANE.width,
    PANE.height,
    g(
      -PANE.x,
      -PANE.y,
      pane(inner + path('M150 18L70 372H120L200 18Z', '#fff', 'opacity=".13"') + path('M850 18L770 372H836L916 18Z', '#fff', 'opacity=".13"')),
    ),
  );
/**
 * A key here becomes both the name of the sheet and the name of the drawing in it. The strings are
 * in screen coordinates, and people stand with y between 342 and 358, just above the desk line at
 * 372. Inside a scene the order is the depth: money and gusts come before the people, and things
 * they hold mostly after them. In the lists indexed by i, such as names and objects, the entries
 * at one position belong together, and a loop that runs longer needs longer lists.
 */
const scenes: Record<string, string> = {
  rain:
    money +
    somebody('NPCGongtou', 356, 346, 0.56, { face: 'happy', pose: { armF: [150, 10], armB: [160, 4] } }) +
    g(368, 196, path('M-28 0C-26 26 26 26 28 0Z', '#fff') + oval(0, 0, 30, 7, '#dfe6f0') + coin(-10, -3, 17) + coin(6, -5, 18, 20)) +
    somebody('Toilet', 450, 352, 0.56, { face: 'wow', pose: { armF: [130, 22], armB: [120, 20] } }) +
    brolly(484, 158, 0.86, '#ff8fa8') +
    somebody('NPCBrother', 546, 354, 0.64, { face: 'talk', pose: { armF: [40, 70], armB: [52, 74] } }) +
    somebody('NPCRecycle', 636, 350, 0.57, { left: true, face: 'happy', pose: { armF: [140, 12], armB: [150, 4] } }) +
    brolly(612, 150, 0.92, '#4a8fdc'),
  mussels:
    g(
      512,
      270,
      oval(0, 52, 150, 18, C.shade, 'opacity=".2"') +
        path('M-140 40C-130-70 130-70 140 40C70 60-70 60-140 40Z', '#7a6ba8') +
        many(7, (i) => line(`M${-96 + i * 32} 42Q${-60 + i * 20}-20 ${-30 + i * 10}-40`, '#9a8ac4', 5)) +
        path('M-132 30C-90 0 90 0 132 30C80 58-80 58-132 30Z', '#ffd9e2') +
        oval(0, 16, 32, 32, '#fffaf4') +
        oval(-10, 6, 9, 7, '#fff') +
        mug(0, 12, 1.3, 'joy'),
    ) +
    somebody('MusselKeeper', 364, 356, 0.6, { face: 'happy', pose: { armF: [70, 30], armB: [60, 40] } }) +
    somebody('NPCFishMan', 664, 358, 0.6, { left: true, face: 'wow', pose: { armF: [100, 30], armB: [96, 30] } }) +
    many(5, (i) => oval(404 + i * 54, 140 + (i % 2) * 26, 9, 9, '#fffaf4') + oval(401 + i * 54, 137 + (i % 2) * 26, 3, 3, '#fff')),
  growth:
    sprout('radish', 470, 272, 118, 'joy', 0.16) +
    sprout('carrot', 600, 300, 86, 'wink', 0.05) +
    sprout('pumpkin', 716, 308, 92, 'open') +
    somebody('Agronomist', 350, 356, 0.6, { face: 'wow', pose: { armF: [130, 20], armB: [126, 16] } }),
  harvest:
    many(6, (i) => {
      // The first three places form a row at y 318 with x 420, 512 and 604. The next row is 68
      // higher and moved by 46, half a step, so its piles rest between those below: x 466 and 558.
      const [x, y] = [420 + (i % 3) * 92 + (i > 2 ? 46 : 0), i > 2 ? 250 : 318];
      // The sixth place stays empty, which leaves a pile of three and two. A place holds two
      // melons, 37 apart, and the faces follow both so that neither melon covers one.
      return i < 5
        ? thing('melon', x - 17, y, 66) +
            thing('melon', x + 20, y + 4, 66) +
            mug(x - 16, y + 4, 0.9, 'joy') +
            mug(x + 21, y + 8, 0.9, i % 2 ? 'wink' : 'open')
        : '';
    }) +
    somebody('farmhand2', 350, 356, 0.6, { face: 'happy', pose: { armF: [150, 10], armB: [150, 10] } }) +
    somebody('Agronomist', 716, 356, 0.6, { left: true, face: 'wow', pose: { armF: [90, 50], armB: [80, 60] } }),
  blessing:
    many(5, (i) =>
      line(`M300 330A214 ${230 - i * 13} 0 0 1 724 330`, ['#ff7f6b', '#ffc53a', '#7fd06a', '#5fb8e8', '#b08ae0'][i]!, 13, 'opacity=".75"'),
    ) +
    beast('cowPied', 512, 352, 1.15, { head: -14 }) +
    thing('tulip', 594, 176, 34, 12) +
    somebody('RanchOwner', 366, 356, 0.6, { face: 'happy', pose: { armF: [60, 80], armB: [66, 80], torso: 12 } }) +
    beast('calf', 668, 354, 0.9, { left: true }),
  fish:
    path('M34 318C120 300 200 336 300 318S480 300 560 318S760 336 990 314V380H34Z', '#5fb8e0') +
    line('M80 340q9-7 18 0t18 0M400 346q9-7 18 0t18 0M700 342q9-7 18 0t18 0', '#d8f4ff', 4) +
    many(4, (i) => {
      // Two pairs at y 250 and two at y 150, the upper ones 60 further right: 440 and 600 below,
      // 500 and 660 above.
      const [x, y] = [440 + (i % 2) * 160 + (i > 1 ? 60 : 0), 250 - Math.floor(i / 2) * 100];
      // The second carp is mirrored and tilted the opposite way, so the two face each other, with
      // a heart 34 above the point between them.
      return thing('carp', x - 26, y, 50, -20) + g(x + 26, y, thing('carp', 0, 0, 50), 20, '-1 1') + heart(x, y - 34, 1.3);
    }) +
    somebody('NPCFishMan', 346, 356, 0.62, { face: 'wow', pose: { armF: [120, 10], armB: [110, 20] } }),
  chess:
    somebody('NPCChessCommunicationPart', 430, 350, 0.6, { face: 'happy', pose: { armF: [60, 50], armB: [40, 70] } }) +
    somebody('ChessOldMan', 604, 350, 0.6, { left: true, face: 'wow', pose: { armF: [80, 60], armB: [60, 80], head: 6 } }) +
    g(
      516,
      352,
      rect(-62, -58, 124, 58, '#b9784a', 6) +
        path('M-80-60L-60-92H60L80-60Z', '#f4d59a') +
        many(4, (i) => line(`M${-62 + i * 4}-${68 + i * 7}H${62 - i * 4}`, '#b9784a', 2)) +
        many(6, (i) => oval(-44 + i * 18, -70 - (i % 3) * 7, 8, 5, i % 2 ? '#e8492f' : '#45405f')),
    ) +
    many(4, (i) =>
      somebody(['NPCBrother', 'ParkUncle', 'ParkAunt', 'NPCGodizhulaotou'][i]!, 690 + i * 54, 344, 0.5, {
        left: true,
        face: i % 2 ? 'talk' : 'happy',
      }),
    ) +
    somebody('NPCGoBangGenius', 350, 346, 0.58, { face: 'talk' }),
  tailwind:
    gust(190, 150, 1.3) +
    gust(330, 214, 1) +
    gust(700, 130, 1.2) +
    g(390, 326, oval(0, 0, 66, 13, '#3b2a6b', 'opacity=".5"') + mug(20, -6, 1, 'scared')) +
    somebody('DeliveryPerson', 656, 342, 0.7, {
      face: 'happy',
      pose: { torso: 16, armF: [90, 60], armB: [-50, 70], legF: [48, -30], legB: [-40, -60], lift: 14 },
    }) +
    g(628, 236, rect(-42, -34, 56, 52, '#ffc53a', 8) + rect(-42, -34, 56, 12, '#dd9322', 6)) +
    many(9, (i) => g(180 + i * 88, 110 + ((i * 53) % 180), path('M-9 0Q0-9 9 0Q0 9-9 0Z', i % 2 ? '#7fc25a' : '#ffc53a'), i * 40)),
  headwind:
    gust(470, 140, 1.3, -1) +
    gust(800, 190, 1.2, -1) +
    gust(930, 120, 1, -1) +
    somebody('DeliveryPerson', 420, 348, 0.68, {
      face: 'angry',
      pose: { torso: 26, armF: [70, 40], armB: [60, 50], legF: [30, -10], legB: [-34, -14] },
    }) +
    g(378, 252, rect(-46, -34, 56, 52, '#ffc53a', 8) + rect(-46, -34, 56, 12, '#dd9322', 6), 14) +
    brolly(704, 170, 0.8, '#7fc25a', false) +
    somebody('Toilet', 690, 350, 0.58, { left: true, face: 'wow', pose: { armF: [130, 20], armB: [120, 24], torso: -8 } }) +
    many(6, (i) => bill(200 + i * 130, 90 + ((i * 71) % 150), i * 50, 0.9)),
  treasures:
    many(3, (i) => {
      // Three stands, at x 420, 524 and 628.
      const x = 420 + i * 104;
      // The object is 72 high around y 252, so its lower edge meets the top of the stand at 288.
      // The faces have heights of their own because the objects offer room for one at different
      // places.
      return (
        path(`M${x - 34} 350L${x - 28} 296H${x + 28}L${x + 34} 350Z`, '#fffaf0') +
        rect(x - 36, 288, 72, 12, C.sun, 4) +
        thing(['radio', 'telephone', 'television'][i]!, x, 252, 72) +
        mug(x, [262, 250, 252][i]!, 1, (['joy', 'wink', 'open'] as const)[i])
      );
    }) +
    somebody('NPCRepair', 340, 356, 0.6, { face: 'happy', pose: { armF: [90, 30], armB: [60, 60] } }) +
    somebody('NPCqiaoqiyue', 722, 356, 0.6, { left: true, face: 'wow', pose: { armF: [40, 110], armB: [46, 100] } }) +
    many(7, (i) => path(`M${360 + i * 56} ${150 + (i % 3) * 20}l4-12l4 12l12 4l-12 4l-4 12l-4-12l-12-4Z`, '#fff3b0')),
  scrap:
    scale(456, 356) +
    g(456, 338, many(3, (i) => thing('wine-glass', -26 + i * 26, -14, 34)) + thing('package', 0, -38, 44)) +
    somebody('NPCRecycle', 366, 356, 0.6, { face: 'wow', pose: { armF: [80, 40], armB: [20, 60] } }) +
    many(5, (i) => {
      // The queue starts at x 566 and moves 76 to the right per person, up to 870. All are
      // mirrored to look towards the scale.
      const x = 566 + i * 76;
      // The object comes after its owner, 26 to the left, so it appears in front of the
      // outstretched hands.
      return (
        somebody(['NPCRecycleWife', 'NPCBeggar', 'NPCBrother', 'NPCStore', 'ParkAunt'][i]!, x, 350, 0.54, {
          left: true,
          face: i % 2 ? 'happy' : 'talk',
          pose: { armF: [70, 60], armB: [64, 66] },
        }) + thing(['package', 'radio', 'baby-bottle', 'toolbox', 'newspaper'][i]!, x - 26, 284, 36)
      );
    }),
  hands:
    many(4, (i) => {
      // Four runners, from x 350 to 668 in steps of 106.
      const x = 350 + i * 106;
      // The white lines lie to the left of the runner, 36 to 70 behind, and suggest speed because
      // the body leans 30 degrees the other way. The head turns back by 14 to keep the face more
      // upright. The broom is last and stays in front of the arms.
      return (
        line(`M${x - 64} 330H${x - 36}M${x - 70} 312H${x - 40}M${x - 62} 294H${x - 38}`, '#fff', 5) +
        somebody(['NPCMother', 'Toilet', 'NPCGongtou', 'NPCHotel'][i]!, x, 354, 0.58, {
          face: i % 2 ? 'happy' : 'wow',
          pose: { torso: 30, head: -14, armF: [50, 30], armB: [44, 34], legF: [20, -20], legB: [-20, -10] },
        }) +
        thing('broom', x + 50, 316, 62, 20)
      );
    }) + many(12, (i) => path(`M${300 + i * 44} ${120 + ((i * 47) % 110)}l3-10l3 10l10 3l-10 3l-3 10l-3-10l-10-3Z`, '#fff')),
  cattle:
    g(510, 336, sign(0, 0), 0, 1.2) +
    beast('cow', 382, 350, 0.78, { head: -12 }) +
    beast('cowBrown', 640, 350, 0.8, { left: true, head: -12 }) +
    beast('calf', 740, 354, 0.8, { left: true }) +
    somebody('NPCRecycleWife', 810, 350, 0.54, { left: true, face: 'wow', pose: { armF: [60, 100], armB: [60, 90] } }),
  quiet:
    curled('catWhite', 640, 306, 0.9) +
    city.cloud(300, 80, 0.8) +
    city.cloud(700, 60, 0.6) +
    g(420, 300, path('M-9 0Q0-9 9 0Q0 9-9 0Z', '#ffc53a'), 20),
  vases:
    many(3, (i) => {
      // Same layout as the stands for the treasures, but 10 further left.
      const x = 410 + i * 104;
      // With a size of 76 around y 262, the vessel reaches y 300 and overlaps the stand's top edge
      // at 298 by 2, so no gap shows below it.
      return (
        path(`M${x - 34} 350L${x - 28} 306H${x + 28}L${x + 34} 350Z`, '#fffaf0') +
        rect(x - 36, 298, 72, 12, C.tomato, 4) +
        thing(['porcelain-vase', 'amphora', 'clay-teapot'][i]!, x, 262, 76) +
        mug(x, [270, 264, 266][i]!, 0.9, (['wink', 'joy', 'open'] as const)[i])
      );
    }) +
    somebody('NPCantiquerian', 330, 356, 0.6, { face: 'shy', pose: { armF: [70, 70], armB: [20, 50] } }) +
    many(
      3,
      (i) =>
        somebody(['NPCMother', 'NPCBeggar', 'NPCHotel'][i]!, 726 + i * 70, 352, 0.55, {
          left: true,
          face: i === 1 ? 'happy' : 'wow',
          pose: { armF: [70, 60], armB: [64, 66] },
        }) + thing(['pot-of-food', 'amphora', 'baby-bottle'][i]!, 698 + i * 70, 288, 36),
    ),
};

/**
 * These three are needed whatever the news is. The scenes stay out of this group and are exported
 * separately below.
 */
export default { wall, desk, ears } satisfies Record<string, Drawing>;
/** The scene outside the window depends on the week's news. Each has a sheet of its own, because a week shows only one. */
export const apart = Object.fromEntries(Object.entries(scenes).map(([name, inner]) => [name, { [name]: before(inner) }]));
