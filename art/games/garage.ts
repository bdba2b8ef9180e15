/*
 * Builds SVG markup as strings while the module loads and exports it as a map from names to
 * drawings. Small functions return pieces placed at a given point, and the big scenes join them
 * with `+`, so the order of the terms is the order of painting: what comes later covers what came
 * before. The cars come from `fromSide` and are made for each pair of a shape and a paint, so a
 * new entry in `SHAPES` or `PAINTS` adds its pictures without a change here.
 */
import { outlineText } from '../gen/outline';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing } from '../picture';
import { emoji } from '../things/emoji';
import { fromSide, PAINTS, type Paint, SHAPES } from '../vehicles/ownCars';

/**
 * Width of both rooms. The middle is written as 720 in the floor lines, and the counts of stripes,
 * windows and flags are chosen to fill 1440, so a new width needs those numbers changed too.
 */
const WIDE = 1440;
const each = (count: number, draw: (i: number) => string): string => Array.from({ length: count }, (_, i) => draw(i)).join('');
/**
 * Centres an emoji on (x, y). The offset of −16 and the division by 32 take its own square as 32
 * wide, so `size` is the width in the scene: 42 gives a scale of 1.3125. A name that `emoji`
 * doesn't know leaves an empty group instead of the word "undefined" in the markup.
 */
const thing = (name: string, x: number, y: number, size: number, turn = 0): string => g(x, y, g(-16, -16, emoji(name) ?? ''), turn, size / 32);

/**
 * The origin is on the ground between the wheels, at (150, 168). At a scale of 0.69 the shadow's
 * radius of 200 becomes 138, so it runs from 12 to 288 and stays inside the width of 300.
 */
const car = (svg: string): Drawing => ({ width: 300, height: 176, svg: g(150, 168, oval(0, 0, 200, 12, C.shade, 'opacity=".2"') + svg, 0, 0.69) });

// ——— the workshop; the lift is in the middle, a car's wheels 148 below

const WALL = '#cfe2e4';
const FLOOR = '#a9a6bc';
/**
 * The hole is painted in the colour of the wall, not cut out, so a tyre looks right only in front
 * of bare wall.
 */
const tyre = (x: number, y: number, r: number): string =>
  oval(x, y, r, r, '#45405f') + oval(x, y, r * 0.5, r * 0.5, WALL) + oval(x, y, r * 0.5, r * 0.5, 'none', 'stroke="#6d6890" stroke-width="3"');
/**
 * The 21 holes stand in 3 rows of 7: `i % 7` gives the column and `Math.floor(i / 7)` the row, so
 * hole 9 is at (66, 45). The tools come after the holes to cover them. All of it shrinks to 0.8,
 * about 141 by 74 in the room.
 */
const board = (x: number, y: number): string =>
  g(
    x,
    y,
    rect(0, 0, 176, 92, '#b98354', 8) +
      rect(6, 6, 164, 80, '#e0b47c', 5) +
      each(21, (i) => oval(20 + (i % 7) * 23, 18 + Math.floor(i / 7) * 27, 1.8, 1.8, '#b98354')) +
      thing('wrench', 32, 45, 42, 12) +
      thing('hammer', 76, 47, 42, -14) +
      thing('carpentry-saw', 122, 45, 40, 8) +
      thing('screwdriver', 154, 46, 34, 0),
    0,
    0.8,
  );
const sheet = (x: number, y: number): string =>
  g(
    x,
    y,
    rect(-2, -2, 46, 52, C.shade, 4, 'opacity=".18"') +
      rect(-5, -6, 46, 52, '#fffaf0', 4) +
      rect(-5, -6, 46, 16, C.tomato, 4) +
      outlineText(text(18, 36, '修', 26, C.tomato)),
    -3,
  );
/**
 * Without a group around it, each part adds x and y itself; y is the top of the plank, on which
 * cans and drum stand. The cans are 34 apart and the fourth ends at x + 142, just before the drum,
 * which starts at x + 146. Their colours come from `PAINTS`, so they follow the paints of the
 * cars.
 */
const shelf = (x: number, y: number): string =>
  rect(x, y, 190, 10, '#b98354', 3) +
  rect(x + 16, y + 10, 8, 18, '#9a6a4c') +
  rect(x + 166, y + 10, 8, 18, '#9a6a4c') +
  [PAINTS.custard, PAINTS.matcha, PAINTS.peach, PAINTS.sea]
    .map(
      (paint, i) =>
        rect(x + 12 + i * 34, y - 30, 28, 30, '#dcdbe6', 4) +
        rect(x + 12 + i * 34, y - 20, 28, 12, paint) +
        oval(x + 26 + i * 34, y - 30, 14, 4, paint),
    )
    .join('') +
  thing('oil-drum', x + 166, y - 20, 40);
const workshop =
  rect(0, 0, WIDE, 430, WALL) +
  rect(0, 60, WIDE, 24, dark(WALL, 0.14), 0, 'opacity=".5"') +
  each(16, (i) => line(`M${i * 96 + 20} 84V420`, dark(WALL, 0.07), 3)) +
  rect(0, 416, WIDE, 16, '#8a98b8') +
  rect(0, 430, WIDE, 146, FLOOR) +
  each(13, (i) => line(`M${720 + (i - 6) * 130} 430L${720 + (i - 6) * 210} 576`, '#9693ae', 3)) +
  line(`M0 478H${WIDE}M0 536H${WIDE}`, '#9693ae', 3) +
  [
    [460, 546, 44],
    [820, 560, 60],
    [1180, 512, 40],
    [200, 520, 36],
  ]
    .map(([x, y, r]) => oval(x!, y!, r!, r! * 0.22, '#8b88a6') + oval(x! - 8, y! - 1, r! * 0.3, r! * 0.07, '#c6d8ee', 'opacity=".7"'))
    .join('') +
  board(806, 92) +
  shelf(1190, 214) +
  shelf(60, 190) +
  tyre(1040, 396, 27) +
  tyre(1028, 362, 24) +
  tyre(356, 398, 26) +
  sheet(806, 214);
/**
 * The beam is painted after the posts and hides their upper ends, as the feet hide the lower ones.
 * Each slanted stripe is 16 high, exactly like the beam; the last begins at 380 and ends at 398,
 * inside the beam's end at 414.
 */
const lift =
  oval(210, 86, 240, 18, C.shade, 'opacity=".2"') +
  [74, 336].map((x) => rect(x, 8, 26, 74, '#dd9322', 5) + rect(x, 8, 11, 74, C.sun, 5) + rect(x - 28, 74, 84, 14, '#5b6c9c', 6)).join('') +
  rect(10, 4, 404, 18, dark('#5b6c9c', 0.2), 7) +
  rect(10, 0, 404, 16, '#7d8cb8', 7) +
  each(9, (i) => path(`M${20 + i * 45} 0h18l-10 16h-18Z`, C.sun, 'opacity=".85"'));

/** The stove of 谢师傅, the mechanic. The fire is seen through its door. */
const furnace =
  oval(100, 330, 96, 14, C.shade, 'opacity=".22"') +
  rect(78, 0, 44, 90, '#6d6890', 6) +
  rect(70, 0, 60, 16, '#5b6c9c', 6) +
  path('M20 150C20 96 60 76 100 76S180 96 180 150V318H20Z', '#8a7f9c') +
  path('M20 150C20 96 60 76 100 76C74 88 50 108 46 150V318H20Z', light('#8a7f9c', 0.35)) +
  each(4, (i) => line(`M24 ${150 + i * 44}H176`, dark('#8a7f9c', 0.2), 3)) +
  path('M54 236C54 190 76 178 100 178S146 190 146 236V276H54Z', '#45405f') +
  path('M64 236C64 200 80 190 100 190S136 200 136 236V268H64Z', '#ff8a2b') +
  path('M78 268C72 236 92 232 94 208C112 222 126 240 118 268Z', '#ffe27a') +
  oval(36, 176, 13, 13, '#fff8e9') +
  line('M36 176L43 169', '#e8492f', 3) +
  rect(28, 312, 30, 18, '#5b6c9c', 4) +
  rect(142, 312, 30, 18, '#5b6c9c', 4);

// ——— 星火汽车: glass, lamps, and a stage that turns

const GLASS = '#bfe3f2';
/**
 * Painted from far to near: sky, hills, buildings, window posts with their sheen, floor, lamps,
 * and the flags last. The posts must follow the buildings, or the town would stand inside the
 * room.
 */
const showroom =
  rect(0, 0, WIDE, 400, GLASS) +
  path(`M0 330C200 270 380 320 560 300C760 276 900 320 1100 296C1240 280 1360 306 ${WIDE} 290V400H0Z`, '#9fd08a') +
  each(9, (i) => {
    const x = 30 + i * 170;
    // Steps of 53 wrapped at 90 give uneven heights without chance, so the picture is the same
    // each time: 90, 143, 106, 159 and so on, with no height twice among the nine.
    const tall = 90 + ((i * 53) % 90);
    // A building starts at 330 − `tall` and is `tall` + 20 high, so its foot is at 350 whatever
    // its height. The windows hang from the roof, and their second row ends 60 below it, which
    // fits even the lowest building.
    return (
      rect(x, 330 - tall, 92, tall + 20, light('#8ea6d8', 0.28 + (i % 3) * 0.14), 4) +
      each(6, (k) => rect(x + 12 + (k % 3) * 26, 342 - tall + Math.floor(k / 3) * 30, 16, 18, '#eaf6ff', 2, 'opacity=".7"'))
    );
  }) +
  each(
    7,
    (i) =>
      rect(i * 240 - 7, 60, 14, 340, '#ffffff') +
      path(`M${i * 240 + 40} 400L${i * 240 + 150} 60H${i * 240 + 186}L${i * 240 + 76} 400Z`, '#ffffff', 'opacity=".2"'),
  ) +
  rect(0, 60, WIDE, 16, '#ffffff') +
  rect(0, 392, WIDE, 12, '#ffffff') +
  rect(0, 404, WIDE, 172, '#f4ead8') +
  each(15, (i) => line(`M${720 + (i - 7) * 110} 404L${720 + (i - 7) * 190} 576`, '#e4d4bc', 3)) +
  line(`M0 452H${WIDE}M0 512H${WIDE}`, '#e4d4bc', 3) +
  each(
    9,
    (i) =>
      line(`M${80 + i * 160} 60V${96 + (i % 2) * 18}`, '#5b6c9c', 3) +
      oval(80 + i * 160, 104 + (i % 2) * 18, 18, 11, i % 2 ? '#ffc53a' : '#f0563f') +
      oval(80 + i * 160, 110 + (i % 2) * 18, 13, 5, '#fff6d8'),
  ) +
  each(24, (i) => path(`M${i * 62} 62h50l-25 30Z`, ['#f0563f', '#ffc53a', '#3f8fd0', '#57a34a'][i % 4]!, 'opacity=".9"'));
/**
 * Two ovals of the same size, 10 apart, make the thick edge. The 18 bulbs sit 20 degrees apart on
 * an ellipse with a radius of 208, halfway between the red rim at 220 and the white ring at 196.
 */
const stage =
  oval(230, 58, 228, 46, C.shade, 'opacity=".2"') +
  oval(230, 48, 220, 44, '#c8402f') +
  oval(230, 38, 220, 44, '#f0563f') +
  oval(230, 36, 196, 37, '#ffffff') +
  oval(230, 36, 186, 34, '#fff0dc') +
  each(18, (i) => oval(230 + Math.cos((i / 18) * Math.PI * 2) * 208, 40 + Math.sin((i / 18) * Math.PI * 2) * 41, 5, 3.4, '#ffe27a'));

// ——— the launch of the new cars

const MODELS: [shape: (typeof SHAPES)[number], name: string, paint: Paint][] = [
  ['sedan', '星火小轿', 'pepper'],
  ['jeep', '星火越野', 'matcha'],
  ['racer', '星火跑车', 'sea'],
  ['legend', '星火零号', 'night'],
];
/**
 * The name is written twice, the dark copy 3 to the right and 3 below the light one, which gives
 * the letters depth. The light copy has to come second to stay on top.
 */
const painted = (name: string, color: string): Drawing => ({
  width: 250,
  height: 70,
  svg: g(
    125,
    35,
    line('M-118 24H104M-96 32H118', color, 4, 'opacity=".55"') +
      outlineText(text(3, 17, name, 50, dark(color, 0.45))) +
      outlineText(text(0, 14, name, 50, light(color, 0.12))),
    -3,
  ),
});
/**
 * `bEvening` changes the sky, the road and the lights, never the car. The stars end at x = 98,
 * just before the moon, whose edge is at 102. The car stands at x = 73, the middle of the
 * picture's 130 wide window.
 */
const photo = (shape: (typeof SHAPES)[number], paint: Paint, bEvening: boolean): Drawing => ({
  width: 150,
  height: 112,
  svg:
    rect(3, 5, 146, 106, C.shade, 6, 'opacity=".25"') +
    rect(0, 0, 146, 106, '#fffaf0', 6) +
    rect(8, 8, 130, 76, bEvening ? '#6a5aa8' : '#a8dcf4', 3) +
    oval(bEvening ? 112 : 34, 26, 10, 10, bEvening ? '#ffe9a8' : '#ffc53a') +
    (bEvening
      ? each(7, (i) => oval(20 + i * 13, 18 + ((i * 7) % 16), 1.4, 1.4, '#fff'))
      : oval(96, 24, 18, 7, '#fff') + oval(110, 28, 14, 6, '#fff')) +
    rect(8, 64, 130, 20, bEvening ? '#453a78' : '#8f90ad') +
    line('M16 75H36M58 75H78M100 75H120', '#fff4dc', 3, 'opacity=".7"') +
    g(73, 76, fromSide(shape, paint), 0, 0.25),
});
/** The cloth with which 程哥, the car seller, covers a new car. */
const cloth =
  oval(150, 168, 142, 9, C.shade, 'opacity=".25"') +
  path(
    'M14 166C8 120 30 96 62 90C80 50 112 36 156 36C204 36 224 56 240 92C276 98 292 122 286 166C266 158 256 170 236 164S206 170 186 164S150 172 130 164S92 170 72 164S34 172 14 166Z',
    C.tomato,
  ) +
  path('M62 90C80 50 112 36 156 36C176 36 190 40 202 46C160 44 108 56 92 100C60 112 34 130 26 164L14 166C8 120 30 96 62 90Z', light(C.tomato, 0.22)) +
  line('M112 62C96 96 92 130 96 162M166 46C170 90 168 130 162 162M222 76C230 104 232 136 228 160', dark(C.tomato, 0.18), 4);
/**
 * Gives four names, eight photos and the cloth. The keys are put together from the shape, so
 * renaming one in `MODELS` renames its pictures as well. `painted` needs the colour itself, but
 * `photo` takes the paint's name and hands it to `fromSide`. The cloth has the same size as a
 * car's drawing, so the two can lie at the same place.
 */
const launch = {
  ...Object.fromEntries(MODELS.map(([shape, name, paint]) => [`name-${shape}`, painted(name, PAINTS[paint])])),
  ...Object.fromEntries(
    MODELS.flatMap(([shape, , paint]) => [
      [`photo-${shape}-street`, photo(shape, paint, false)],
      [`photo-${shape}-evening`, photo(shape, paint, true)],
    ]),
  ),
  cloth: { width: 300, height: 176, svg: cloth },
};

/** The workshop, the showroom, and each of the player's cars from the side. */
export default {
  ...launch,
  ...Object.fromEntries(
    SHAPES.flatMap((shape) => (Object.keys(PAINTS) as Paint[]).map((paint) => [`${shape}-${paint}`, car(fromSide(shape, paint))])),
  ),
  workshop: { width: WIDE, height: 576, svg: workshop },
  lift: { width: 424, height: 104, svg: lift },
  furnace: { width: 200, height: 346, svg: furnace },
  showroom: { width: WIDE, height: 576, svg: showroom },
  stage: { width: 460, height: 106, svg: stage, bleed: [0, 7, 0, 0] },
} satisfies Record<string, Drawing>;
