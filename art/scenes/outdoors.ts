/*
 * Builds SVG strings for outdoor pictures on a canvas of 1440 by 576 units, all of it while the
 * module loads. Small helpers return fragments, which are joined from back to front, since later
 * SVG elements cover earlier ones. `inTheOpen` keeps the sky apart from the land, and
 * `byDayAndNight` turns each such pair into a day and a night drawing; `outdoorDrawings` adds the
 * pictures composed by hand. Gradients, clips and filters are found by id, so a fragment that
 * refers to one must share a drawing with its definition. The entries `pot` and `beams` go into
 * `city.KINDS` before the `city.building` calls that name them.
 */
import * as city from '../gen/city';
import type { Pose } from '../gen/person';
import { dark, g, light, line, oval, path, rect, rng, text, tint } from '../gen/svg';
import type { Drawing } from '../picture';
import { somebody } from './company';
import { palm } from './props';
import { board } from './signs';

/**
 * Several paths end at a written 1440 instead of this constant, among them those in `hills`,
 * `beach`, `rooftop` and `mudslide`, and `wave` reaches it as 12 arcs of 120. Another width needs
 * those numbers changed too.
 */
const WIDTH = 1440;
/**
 * Leaves 576 - 388 = 188 units of ground below the horizon. `timber` depends on that number: once
 * moved up by `RAISED` it would leave a strip of 125 units open at the bottom, so it adds a
 * rectangle that starts at `HORIZON + 188`.
 */
const HEIGHT = 576;
/**
 * `at` and `glow` measure x from here, so -560 means 160 on the canvas. `puddle`, `beam`,
 * `fromSeat` and `seat` take canvas coordinates, which is why some callers add `MIDDLE`
 * themselves.
 */
const MIDDLE = WIDTH / 2;
/** y of the horizon, at which the ground begins. Houses and people stand there. */
const HORIZON = 388;
/** Design units by which a picture is moved up if its important things lie on the ground, because the text panel covers the lower part. */
const RAISED = 125;
/** y of the horizon for a view from a roof. It lies higher on the screen, because more land is seen from there. */
const ROOF = 262;

/**
 * The default height of 392 reaches four units below the horizon, so no gap shows where the land
 * begins. The gradient stretches over the height given, so the roof view passes `HEIGHT` to spread
 * its colours further. The id is fixed, so a drawing can hold only one sky.
 */
const skyOf = (top: string, bottom: string, height = HORIZON + 4): string =>
  `<linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
  rect(0, 0, WIDTH, height, 'url(#sky)');
/**
 * Covers nothing below y = 392. A scene that uses it must paint the rest with its land, or the
 * lower part stays transparent.
 */
const day = skyOf('#8fd6f5', '#e4f4ec');
/**
 * Multiplying the index and taking the remainder scatters the stars without randomness, so they
 * are the same on each load. Star 5 lies at 1655 % 1440 = 215 and 485 % 250 = 235, with radius 2.6
 * and opacity 0.64. The moon becomes a crescent because a second disc, 14 units to the right and
 * 10 higher, covers part of it. That disc has nearly the colour the gradient has at its height, so
 * a new night sky needs a new colour there.
 */
const night =
  skyOf('#2f3770', '#6a6ab0') +
  Array.from({ length: 46 }, (_, i) =>
    oval((i * 331) % WIDTH, (i * 97) % 250, 1.4 + (i % 3) * 0.6, 1.4 + (i % 3) * 0.6, '#ffffff', `opacity="${0.5 + (i % 4) * 0.14}"`),
  ).join('') +
  oval(1130, 92, 34, 34, '#fff3c4') +
  oval(1144, 82, 29, 29, '#3a4280');
/**
 * The wide disc comes first at 40% opacity and shows as a halo of 20 units around the solid one.
 */
const sun = (x: number, y: number, c = '#fff0b0') => oval(x, y, 62, 62, c, 'opacity=".4"') + oval(x, y, 42, 42, c);
/**
 * The arguments of `g` after the drawing are a turn and then a scale, so the turn of 0 has to be
 * written out to reach the scale. The ovals are slightly transparent and look denser where they
 * overlap.
 */
const cloud = (x: number, y: number, s = 1, c = '#ffffff') =>
  g(x, y, oval(0, 0, 62, 16, c, 'opacity=".85"') + oval(34, -11, 38, 17, c, 'opacity=".85"'), 0, s);
const storm = (x: number, y: number, s = 1) => cloud(x, y, s, '#7a7a9c');
/**
 * `height` sets the control points of the curves, not the crests, so the hills stay lower than it
 * says. With 90 the first hill passes about y = 327 at its middle, some 61 units above the
 * horizon. The dips between hills lie at a fixed 30 and 24 units whatever the height. The shape
 * closes at y = 392, under the land drawn next; `rooftop` shifts it by -166, so that it ends at
 * 226, below the top of its ground at 220.
 */
const hills = (c: string, height = 90) =>
  path(
    `M0 ${HORIZON}C160 ${HORIZON - height} 340 ${HORIZON - height * 0.7} 470 ${HORIZON - 30}C640 ${HORIZON - height * 1.3} 860 ${HORIZON - height} 1010 ${HORIZON - 24}C1160 ${HORIZON - height} 1330 ${HORIZON - height * 0.9} 1440 ${HORIZON - 40}V${HORIZON + 4}H0Z`,
    c,
  );

/**
 * Only x is measured from the middle; y is the canvas height at which the origin of the drawing
 * lands. Figures such as `fir` and `farmhouse` have their foot at y = 0 and grow upwards, so y
 * says where they stand, and scaling keeps them on the ground.
 */
const at = (x: number, y: number, svg: string, scale = 1) => g(MIDDLE + x, y, svg, 0, scale);
/**
 * With random values from 0 to 1 the tufts have their feet between y = 404 and 564. Their blades
 * are at most 11 units tall, so none rises above the horizon at 388.
 */
const grass = (c = '#a4d86e') => {
  // A new generator is made from the same seed on each call. One shared by the calls would make
  // the tufts of a scene depend on how many lawns were drawn before it.
  const random = rng(4);
  return (
    rect(0, HORIZON, WIDTH, HEIGHT - HORIZON, c) +
    Array.from({ length: 60 }, () => [random() * WIDTH, HORIZON + 16 + random() * 160])
      .map(([x, y]) => line(`M${Math.round(x!)} ${Math.round(y!)}l-4-8m4 8l1-11m-1 11l6-8`, dark(c, 0.16), 2.6))
      .join('')
  );
};
/**
 * The road starts at y = 486 and is 92 high, so it runs to 578, two units past the lower edge,
 * where the clip in `scene` cuts it.
 */
const pavement = city.pavement(0, HORIZON, WIDTH, 96, 'b', 3) + city.road(0, HORIZON + 98, WIDTH, 92, 5);
/**
 * The rows mix strings and numbers, so TypeScript gives each element the union type; `String` and
 * `Number` narrow it again and change no value. With `lit` set, `streetAtNight` leaves the
 * buildings outside `darker`, because the filter would dim the lit windows along with the walls.
 */
const street = (lit: boolean) =>
  [
    ['noodles', -560, 3],
    ['store', -330, 9],
    ['phones', -110, 4],
    ['express', 130, 5],
    ['flats', 400, 7],
    ['bank', 590, 12],
  ]
    .map(([kind, x, seed]) => at(Number(x), HORIZON + 8, city.building(String(kind), Number(seed), lit), 1.02))
    .join('');
/**
 * Needs `nightLight` in the same drawing, because the filter is defined there; the night scenes
 * therefore begin with it. Its matrix multiplies red by .52, green by .5 and blue by .82, so white
 * turns into about (133, 128, 209), and leaves the opacity alone.
 */
const darker = (svg: string) => tint(svg);
/** The filters behind `tint`, for a night outside. */
const nightLight =
  '<filter id="light" color-interpolation-filters="sRGB"><feColorMatrix values=".52 0 0 0 0 0 .5 0 0 0 0 0 .82 0 0 0 0 0 1 0"/></filter>';
/**
 * The id contains x, so lights at different places in one drawing don't share a gradient. The last
 * stop is fully transparent, so the oval has no visible rim. It has to stay outside `darker`, or
 * the light would be dimmed too.
 */
const glow = (x: number, y: number, r = 150) =>
  `<radialGradient id="halo${x}"><stop offset="0" stop-color="#ffe08a" stop-opacity=".75"/><stop offset=".4" stop-color="#ffc46b" stop-opacity=".3"/><stop offset="1" stop-color="#ff9a6b" stop-opacity="0"/></radialGradient>` +
  oval(MIDDLE + x, y, r, r * 0.9, `url(#halo${x})`);

/**
 * The furrows are 60 units apart at the top and 190 at the bottom, which makes the field seem to
 * run into the distance. Furrow 8 is vertical; furrow 0 goes from x = 240 to x = -800. They end 10
 * units below the picture, so that their cut ends don't show.
 */
const rows = (c: string, y = HORIZON + 10) =>
  Array.from({ length: 17 }, (_, i) => line(`M${MIDDLE + (i - 8) * 60} ${y}L${MIDDLE + (i - 8) * 190} ${HEIGHT + 10}`, c, 14)).join('');
/**
 * The origin is the middle of the wall's foot, so a turn tips the house about its base, as
 * `mudslide` does with -9. Only the wall colour varies.
 */
const farmhouse = (c: string) =>
  rect(-130, -120, 260, 120, c, 4) +
  path('M-156-116L-110-190H110L156-116Z', '#8a5a4a') +
  line('M-120-132H120M-104-152H104M-90-172H90', '#6b4238', 4) +
  rect(-30, -84, 60, 84, '#a8683a', 4) +
  rect(-104, -86, 50, 44, '#a8d8ee', 4) +
  rect(56, -86, 50, 44, '#a8d8ee', 4) +
  path('M-40-92h80v8h-80Z', '#e8492f');
/**
 * Twelve arcs of 120 units make up the full width. `i` decides whether the even or the odd arcs
 * bulge upwards, so bands with 0 and 1 in turn have their crests staggered. An arc reaches half
 * its control value: 8 units up or 6 down. The fill goes down to the bottom of the picture, so
 * farther bands must be drawn before nearer ones.
 */
const wave = (y: number, c: string, i: number) =>
  path(`M0 ${y}${Array.from({ length: 12 }, (_, n) => `q60 ${n % 2 === i % 2 ? -16 : 12} 120 0`).join('')}V${HEIGHT}H0Z`, c);
/**
 * Each tier lies 46 units higher than the one before and is 12 narrower on both sides. The first
 * spans y = -36 to -128, the second -82 to -174, so the upper one overlaps the lower and no trunk
 * shows between them.
 */
const fir = (s: number) =>
  g(
    0,
    0,
    oval(0, 0, 40, 8, '#3b2a6b', 'opacity=".18"') +
      rect(-7, -40, 14, 40, '#8a5a3c') +
      [0, 1, 2]
        .map((i) => path(`M${-58 + i * 12} ${-36 - i * 46}L0 ${-128 - i * 46}L${58 - i * 12} ${-36 - i * 46}Z`, i % 2 ? '#3f8a5a' : '#2f7a4e'))
        .join(''),
    0,
    s,
  );
/** Draws the player's house at night, with light in its windows. Its door is at x = 0. */
function ownHome(wall: string, trim: string, floors: number, wings: readonly number[]): string {
  // One floor gives 236 units, two give 386 and three 536. The step of 150 is also the distance
  // between the window rows below, so the two must change together.
  const high = 236 + (floors - 1) * 150;
  // `wings` holds the x of each column of windows. It must not be empty and must run from left to
  // right, because the first and last entries set the walls, 86 units beyond them: [-330, -190,
  // 190, 330] gives walls at -416 and 416.
  const [left, right] = [wings[0]! - 86, wings.at(-1)! + 86];
  // `x` is the middle of the glass and `y` its top edge. The frame is drawn first, 7 units larger
  // on each side, then the glass, and a lit window also gets a curtain on the left. Frame and sill
  // go through `darken` while lit glass keeps its full colour. `darken` cuts its argument at fixed
  // positions, so it needs the form #rrggbb, also from `light` and `dark`.
  const pane = (x: number, y: number, w: number, lit: boolean) =>
    rect(x - w / 2 - 7, y - 7, w + 14, 98, darken(light(wall, 0.5)), 6) +
    rect(x - w / 2, y, w, 84, lit ? '#ffdf7e' : '#5a62a8', 3) +
    (lit ? path(`M${x - w / 2} ${y}H${x - w / 2 + w * 0.3}Q${x - w * 0.3} ${y + 50} ${x - w / 2} ${y + 84}Z`, '#ff9f7a', 'opacity=".8"') : '') +
    rect(x - 2, y, 4, 84, darken(light(wall, 0.5))) +
    rect(x - w / 2 - 11, y + 90, w + 22, 8, darken(trim), 3);
  // The roof sticks out 34 units past the walls and reaches 8 units below their top. The bar added
  // after it covers that seam.
  const roof =
    path(`M${left - 34} ${-high + 8}L${left + 44} ${-high - 74}H${right - 44}L${right + 34} ${-high + 8}Z`, darken(trim)) +
    rect(left - 38, -high, right - left + 76, 14, darken(dark(trim)), 6);
  // Windows and door come after the wall and roof, which would hide them. A window is dark where
  // column plus floor leaves 2 when divided by 3, so with four columns the third is dark on the
  // ground floor and the second on the floor above. The middle windows start one floor up, above
  // the door, and a house with one floor has none. The door leaf covers the bright opening from
  // -50 to 20, and the 30 units left open throw the widening patch of light on the ground.
  return (
    rect(left, -high, right - left, high, darken(wall)) +
    rect(left, -16, right - left, 16, darken(dark(wall))) +
    roof +
    Array.from({ length: floors }, (_, floor) => wings.map((x, i) => pane(x, -196 - floor * 150, 92, (i + floor) % 3 !== 2)).join('')).join('') +
    Array.from({ length: floors - 1 }, (_, floor) => pane(0, -346 - floor * 150, 78, floor % 2 === 0)).join('') +
    rect(-62, -214, 124, 214, darken(trim), 8) +
    rect(-50, -202, 100, 202, '#ffe6a0', 4) +
    path('M-50-202H20V0H-50Z', darken('#c9824a')) +
    rect(-38, -186, 46, 70, darken('#a8683a'), 4) +
    rect(-38, -100, 46, 80, darken('#a8683a'), 4) +
    oval(10, -98, 5, 5, '#ffe08a') +
    path(`M20 0H50L150 60H-10Z`, '#ffe08a', 'opacity=".4"') +
    rect(-84, -6, 168, 12, darken('#e6dcc8'), 4)
  );
}
/** Darkens a colour as `nightLight` does, for things that can't lie under that filter because something beside them shines. */
const darken = (c: string): string =>
  `#${[0.56, 0.54, 0.84]
    .map((part, i) =>
      Math.round(Number.parseInt(c.slice(1 + 2 * i, 3 + 2 * i), 16) * part)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
/** Draws the street at night that leads to the player's door. */
const wayHome = (door: number, house: string, seed: number): string =>
  nightLight +
  night +
  darker(g(0, HORIZON, city.skyline(WIDTH, seed, '#6a70b4', '#ffe08a', 190))) +
  darker(grass('#9ad06a') + [-660, -520, 660].map((x, i) => at(x, HORIZON + 26, city.tree(i + seed), 1.7)).join('')) +
  at(door, HORIZON + 66, house) +
  path(`M0 ${HORIZON + 84}H${WIDTH}V${HEIGHT}H0Z`, darken('#f1e1c6')) +
  Array.from({ length: 18 }, (_, i) => line(`M${i * 84} ${HORIZON + 84}l-22 110`, darken('#d9c4a0'), 3)).join('') +
  glow(-330, 250, 170) +
  at(-336, HORIZON + 74, city.lamp(), 2.1) +
  [-560, -180, 560].map((x, i) => darker(at(x, HORIZON + 80, city.bush(), 1.5 + (i % 2) * 0.3))).join('') +
  glow(door, HORIZON - 60, 210);
/** The restaurant 一锅永兴 after the flood: mud up to its windows, and boards over its door. */
city.KINDS.pot = { sign: '一锅永兴', wall: '#f7b49a', trim: '#c8422f', signBg: '#a8352a', floors: 2, w: 300, win: 'flat', tile: true };
/**
 * The layers of mud take their darker and lighter shades from this colour, so changing it keeps
 * them matched.
 */
const MUD = '#a07c52';
/**
 * The board is centred on its origin, so `turn` swings it about its middle and x and y stay its
 * centre.
 */
const plank = (x: number, y: number, turn: number): string =>
  g(x, y, rect(-56, -8, 112, 16, '#c98d5c', 3) + rect(-56, -8, 112, 5, '#e0a875', 3), turn);
/** Draws a heap of mud in front of a shop, as high as its counter. */
const heap = (x: number, width: number): string =>
  at(
    x,
    HORIZON + 10,
    path('M-100-40q18-16 40-6t44-8t46 6t40-8t30 10V4H-100Z', MUD) + path('M-100-16q30-12 60-2t60-4t80 6V4H-100Z', dark(MUD, 0.14)),
    width / 200,
  );
/**
 * Must come after `city.KINDS.pot` is set. The building goes to -150, half its `w` of 300, while
 * the mud is centred on 0 and spans -158 to 158, so it spills past both walls. The
 * half-transparent stain is drawn first and shows above the solid mud as the mark of the higher
 * water; the boards come last and lie on top.
 */
const muddyPot =
  at(-150, HORIZON + 8, city.building('pot', 3)) +
  at(
    0,
    HORIZON + 8,
    path('M-150-84q25-14 50-4t50-4t50 6t50-8t50 4t50-2V4H-150Z', MUD, 'opacity=".5"') +
      path('M-158-46q34-18 66-4t64-10t70 8t56-10t60 12V6H-158Z', MUD) +
      path('M-158-20q40-14 80-2t80-4t80 4t76-4V6H-158Z', dark(MUD, 0.14)) +
      plank(-74, -66, -11) +
      plank(-66, -58, 13) +
      plank(82, -62, 8),
  );
/**
 * The oval at x = 92 is the pale cut face, so the right end looks nearer to the viewer. A turn
 * moves it along with the beam.
 */
const beam = (x: number, y: number, turn = 0): string =>
  g(x, y, rect(-92, -7, 184, 14, '#c98d5c', 4) + rect(-92, -7, 184, 5, '#e8b884', 3) + oval(92, 0, 5, 7, '#f0cfa0'), turn);
/** A truck that has sunk into the mud. A dozen people unload its wooden beams, from hand to hand. */
city.KINDS.beams = { sign: '建材店', wall: '#e8c79a', trim: '#b06a3a', signBg: '#8a4f2a', floors: 2, w: 300, win: 'glass' };
/**
 * The truck is tilted by -3 degrees, which lowers its back wheel and lifts the cab by about 6
 * units each, while the shadow stays level outside the turned group. The beams come first, so the
 * side of the truck bed hides the lower ones. `timber` draws a puddle over the finished truck, and
 * that makes the wheels look sunk.
 */
const stuckTruck =
  oval(10, 4, 210, 16, '#3b2a6b', 'opacity=".2"') +
  g(
    0,
    0,
    [0, 1, 2].map((i) => beam(-62 + i * 10, -92 - i * 15)).join('') +
      rect(-176, -84, 250, 26, '#2f9c80', 5) +
      rect(-176, -86, 250, 8, '#6fcfb4', 4) +
      line('M-168-86V-134M62-86V-150', '#2a7a66', 8) +
      path('M80-156H132Q150-156 158-138L178-98V-44H80Z', '#ffc53a') +
      path('M96-142H130Q140-142 146-130L162-98H96Z', '#a8d8ee') +
      rect(-180, -58, 362, 16, '#5b6c9c', 5) +
      oval(174, -66, 7, 9, '#fff3b0') +
      [-112, 122].map((x) => oval(x, -26, 32, 32, '#45405f') + oval(x, -26, 17, 17, '#dcdbe6')).join(''),
    -3,
  );
/** Draws a puddle of mud. */
const puddle = (x: number, y: number, half: number): string =>
  g(
    x,
    y,
    path('M-100 2C-96-16-66-10-52-18C-30-30-8-16 14-22C44-30 62-14 78-14C96-12 104 2 92 12C60 26-64 28-92 14Z', MUD) +
      path('M-84 8C-40-4 30 0 82 4C60 20-56 22-84 8Z', dark(MUD, 0.12)) +
      oval(-30, -8, 22, 4, light(MUD, 0.28)) +
      oval(40, -6, 14, 3, light(MUD, 0.28)),
    0,
    `${half / 100} ${Math.min(1.4, half / 130)}`,
  );
/**
 * The order is the order of the people from left to right, and the index also decides pose, face
 * and direction. Ten people end at x = 866; an eleventh would stand at 936, inside the back of the
 * truck, which begins near 908.
 */
const hands = ['Mover1', 'NPCGongtou', 'customer3', 'waiter', 'Mover2', 'NPCRecycle', 'farmhand2', 'customer6', 'Mover3', 'MoverChief'];
const passing = hands
  .map((name, i) => {
    // These are canvas coordinates, so `passing` is inserted without `at`. Odd places stand 12
    // units lower: the person at index 3 is at x = 446, y = 504. The puddle added after each
    // person covers the feet.
    const [x, y] = [236 + i * 70, HORIZON + 104 + (i % 2) * 12];
    // Odd places are turned to the left and lean the opposite way, so the people stand in pairs,
    // as if one gave a beam to the other.
    const pose: Pose = i % 2 ? { armF: [74, 20], armB: [66, 26], torso: -4 } : { armF: [66, 26], armB: [78, 16], torso: 4 };
    return somebody(name, x, y, 0.62, { pose, face: i % 3 ? 'happy' : 'smile', left: i % 2 === 1 }) + puddle(x, y + 2, 36);
  })
  .join('');
/**
 * Fixed steps with remainders spread the streaks over the whole picture. Streak 10 starts at x =
 * 1730 % 1440 = 290, y = 890 % 576 = 314 and ends 10 units to the left and 26 lower. It has to be
 * added last in a scene, so that it falls in front of everything.
 */
const rain = Array.from({ length: 70 }, (_, i) => line(`M${(i * 173) % WIDTH} ${(i * 89) % HEIGHT}l-10 26`, '#c8dcf4', 3, 'opacity=".7"')).join('');

/** An old house whose roof and wall were repaired. On the door frame the heights of two children are marked. */
const oldHouse =
  oval(0, 0, 300, 16, '#3b2a6b', 'opacity=".16"') +
  rect(-230, -170, 460, 170, '#e4c797', 3) +
  path('M20-170H230V0H60L44-44L62-92L34-130Z', '#faeed6') +
  path('M-268-164L-206-268H206L268-164Z', '#6f5a60') +
  path('M60-164L76-268H150L166-164Z', '#c8664a') +
  line('M-262-176H262M-246-202H246M-230-228H230M-216-250H216', '#5a474e', 4) +
  rect(-178, -126, 74, 60, '#8a5a3a', 4) +
  rect(-171, -119, 60, 46, '#a8d8ee', 2) +
  rect(110, -126, 74, 60, '#8a5a3a', 4) +
  rect(117, -119, 60, 46, '#a8d8ee', 2) +
  line('M-141-119V-73M147-119V-73', '#8a5a3a', 4) +
  rect(-50, -140, 100, 140, '#8a5a3a', 3) +
  rect(-40, -130, 80, 130, '#4a3a40') +
  path('M-40-130L-82-120V8L-40 0Z', '#c8583f') +
  line('M40-58H52M40-82H52', '#fff6d8', 4) +
  text(-61, -66, '福', 24, '#ffd45e') +
  rect(-62, 0, 124, 10, '#b8a08a', 3);
/** A jujube tree. It has no leaves yet when all other trees are green. */
const jujube =
  oval(6, 0, 46, 9, '#3b2a6b', 'opacity=".18"') +
  path('M-13 0C-4-60-8-110-6-150H9C8-110 8-60 17 0Z', '#7d5f50') +
  line('M0-120C-10-170-40-190-74-214M2-130C6-190 30-220 46-268M0-146C-6-200-18-240-30-286M6-110C40-150 70-160 104-176', '#7d5f50', 9) +
  line(
    'M-40-190C-60-190-84-186-104-192M-56-202C-66-226-70-240-90-256M-20-236C-38-250-52-270-56-292M-14-224C0-250 2-280-2-304M24-212C46-220 60-232 86-236M34-236C24-256 26-280 18-300M66-160C84-184 88-198 112-214M84-168C106-160 118-158 138-164',
    '#7d5f50',
    5,
  );
/**
 * The landscape is wider than the window, so a clip cuts it to the glass. The id of the clip
 * contains x, so windows in one drawing need different positions; x also goes to `city.tree`, as
 * the seed does elsewhere. The streak of light is drawn after the clipped group and fits exactly
 * between the upper and lower edges of the glass, y = 78 and 264.
 */
const fromSeat = (x: number): string =>
  rect(x - 130, 66, 260, 210, '#c9bfd4', 20) +
  `<clipPath id="pane${x}">${rect(x - 118, 78, 236, 186, '#000', 12)}</clipPath><g clip-path="url(#pane${x})">` +
  rect(x - 118, 78, 236, 186, '#a8def2') +
  oval(x - 50, 250, 150, 62, '#8fcf7a') +
  oval(x + 90, 262, 130, 50, '#b9dc6c') +
  g(x + 30, 262, city.tree(x), 0, 0.9) +
  '</g>' +
  path(`M${x - 90} 264l70-186h34l-70 186Z`, '#ffffff', 'opacity=".3"');
/**
 * The back runs to y = 596, below the picture, so no lower edge is seen. The headrest is drawn
 * last, over the top of the back.
 */
const seat = (x: number): string =>
  rect(x - 86, 356, 172, 240, '#4f74b8', 26) + rect(x - 70, 372, 140, 80, '#6f94d4', 16) + rect(x - 50, 330, 100, 44, '#f4ead4', 14);

/**
 * The clip is needed because many parts run past the edges on purpose: the floor of `platform`
 * starts at y = 416 and is as high as the whole picture.
 */
const scene = (svg: string): Drawing => ({
  width: WIDTH,
  height: HEIGHT,
  svg: `<clipPath id="frame">${rect(0, 0, WIDTH, HEIGHT, '#000')}</clipPath><g clip-path="url(#frame)">${svg}</g>`,
});

/** Places outdoors: the sky, and the things below it. By day the picture is `scene/<name>`, at night `scene/<name>AtNight`. */
const inTheOpen = {
  street: [day + cloud(220, 70) + cloud(1010, 50, 1.2), g(0, HORIZON, city.skyline(WIDTH, 6, '#a8d4e4', '#d8eef4', 250)) + street(false) + pavement],
  // People eat in front of the restaurant, which is still full of mud
  muddyPot: [
    day + cloud(220, 70) + cloud(1010, 50, 1.2),
    g(0, HORIZON, city.skyline(WIDTH, 6, '#a8d4e4', '#d8eef4', 250)) +
      at(-400, HORIZON + 8, city.building('store', 9), 1.02) +
      at(210, HORIZON + 8, city.building('phones', 4), 1.02) +
      at(-640, HORIZON + 8, city.building('express', 5), 1.02) +
      at(410, HORIZON + 8, city.building('flats', 7), 1.02) +
      muddyPot +
      pavement +
      [-540, -300, 310, 490].map((x) => heap(x, 210)).join('') +
      [-610, -330, 350, 560]
        .map((x, i) => at(x, HORIZON + 44 + (i % 2) * 16, oval(0, 0, 60, 9, MUD) + oval(-12, -2, 30, 4, light(MUD, 0.3))))
        .join(''),
  ],
  // Moved up by `RAISED`, because the text panel would cover the people.
  timber: [
    day + cloud(220, 70) + cloud(1010, 50, 1.2),
    g(
      0,
      -RAISED,
      g(0, HORIZON, city.skyline(WIDTH, 6, '#a8d4e4', '#d8eef4', 250)) +
        at(-640, HORIZON + 8, city.building('express', 5), 1.02) +
        at(-440, HORIZON + 8, city.building('store', 9), 1.02) +
        at(-190, HORIZON + 8, city.building('beams', 3), 1.02) +
        at(180, HORIZON + 8, city.building('phones', 4), 1.02) +
        at(400, HORIZON + 8, city.building('flats', 7), 1.02) +
        at(590, HORIZON + 8, city.building('bank', 12), 1.02) +
        pavement +
        rect(0, HORIZON + 188, WIDTH, RAISED, '#8d86ad') +
        [-560, -250, 40, 330, 600].map((x, i) => puddle(MIDDLE + x, HORIZON + 16 + (i % 2) * 8, 130)).join('') +
        puddle(MIDDLE - 140, HORIZON + 112, 520) +
        at(350, HORIZON + 106, stuckTruck, 0.9) +
        puddle(MIDDLE + 350, HORIZON + 110, 210) +
        passing +
        [0, 1, 2, 3].map((i) => beam(292 + i * 178, HORIZON + 38 + (i % 2) * 8, i % 2 ? 2 : -2)).join(''),
    ),
  ],
  park: [
    day + cloud(300, 80) + sun(1160, 90),
    g(0, HORIZON, city.skyline(WIDTH, 9, '#b4dce8', '#e0f2f6', 200)) +
      hills('#8fcf7a', 60) +
      grass() +
      [-600, -420, 330, 560].map((x, i) => at(x, HORIZON + 30, city.tree(i + 2), 1.7)).join('') +
      at(-200, HORIZON + 60, city.bench(), 2) +
      at(170, HORIZON + 70, city.bush(), 1.8) +
      path(
        `M${MIDDLE - 160} ${HEIGHT}C${MIDDLE - 40} 500 ${MIDDLE + 40} 450 ${MIDDLE + 30} ${HORIZON + 80}H${MIDDLE + 90}C${MIDDLE + 140} 460 ${MIDDLE + 120} 520 ${MIDDLE + 180} ${HEIGHT}Z`,
        '#f1e1c6',
      ),
  ],
  river: [
    day + cloud(240, 70) + sun(1080, 84),
    g(0, HORIZON - 40, city.skyline(WIDTH, 12, '#a8d4e4', '#d8eef4', 210)) +
      rect(0, HORIZON - 44, WIDTH, 12, '#8fcf7a') +
      wave(HORIZON - 26, '#79c6e6', 0) +
      wave(HORIZON + 26, '#68b8dc', 1) +
      wave(HORIZON + 76, '#58a8d0', 0) +
      rect(0, HORIZON + 120, WIDTH, 80, '#d9d5e0') +
      rect(0, HORIZON + 116, WIDTH, 14, '#f1e1c6'),
  ],
  beach: [
    day + sun(1120, 90) + cloud(300, 80, 1.2),
    wave(HORIZON - 70, '#58b4dc', 0) +
      wave(HORIZON - 20, '#79c6e6', 1) +
      path(`M0 ${HORIZON + 30}Q360 ${HORIZON - 6} 720 ${HORIZON + 26}T1440 ${HORIZON + 10}V${HEIGHT}H0Z`, '#ffffff', 'opacity=".8"') +
      path(`M0 ${HORIZON + 44}Q360 ${HORIZON + 8} 720 ${HORIZON + 40}T1440 ${HORIZON + 24}V${HEIGHT}H0Z`, '#f4dca4') +
      at(-560, HORIZON + 100, palm(), 2.4) +
      at(520, HORIZON + 90, palm(), 2),
  ],
  village: [
    day + cloud(330, 70) + sun(1130, 84),
    hills('#7cc08a', 150) +
      hills('#8fcf7a', 80) +
      rect(0, HORIZON, WIDTH, HEIGHT - HORIZON, '#b9dc6c') +
      rows('#a0c855') +
      at(-430, HORIZON + 26, farmhouse('#f0d8b0'), 1.15) +
      at(400, HORIZON + 22, farmhouse('#e8c8a8'), 1) +
      at(-170, HORIZON + 20, city.tree(4), 1.4) +
      at(620, HORIZON + 30, city.tree(7), 1.5),
  ],
  oldHouse: [
    day + cloud(1180, 60) + sun(330, 84),
    hills('#7cc08a', 170) +
      hills('#8fcf7a', 100) +
      grass('#b9dc6c') +
      at(330, HORIZON + 20, jujube, 1.25) +
      at(-560, HORIZON + 10, city.tree(4), 1.5) +
      path(`M${MIDDLE - 70} ${HORIZON + 40}H${MIDDLE + 70}L${MIDDLE + 170} ${HEIGHT}H${MIDDLE - 170}Z`, '#ecd9ae') +
      at(0, HORIZON + 40, oldHouse, 1.2),
  ],
  platform: [
    day + cloud(250, 70),
    g(0, HORIZON - 60, city.skyline(WIDTH, 14, '#a8d4e4', '#d8eef4', 200)) +
      rect(0, HORIZON - 230, WIDTH, 224, '#4f9a6a') +
      rect(0, HORIZON - 246, WIDTH, 20, '#3f7f58', 8) +
      rect(0, HORIZON - 84, WIDTH, 14, '#ffd45e') +
      [0, 1, 2, 3, 4, 5]
        .map((i) => rect(40 + i * 240, HORIZON - 196, 130, 84, '#fff0c2', 10) + line(`M${105 + i * 240} ${HORIZON - 196}v84`, '#3f7f58', 4))
        .join('') +
      [0, 1, 2].map((i) => rect(MIDDLE - 526 + i * 480, HORIZON - 206, 56, 190, '#dfe8dc', 5)).join('') +
      rect(0, HORIZON - 6, WIDTH, 34, '#4a4560') +
      rect(0, HORIZON + 28, WIDTH, HEIGHT, '#d9d5e0') +
      rect(0, HORIZON + 48, WIDTH, 12, '#ffc53a') +
      rect(0, 0, WIDTH, 40, '#8a84a0') +
      [-420, 420].map((x) => rect(MIDDLE + x - 9, 40, 18, HORIZON + 60, '#8a84a0')).join('') +
      at(0, 0, line('M-90 40V64M90 40V64', '#6b6184', 5) + board(0, 84, '永兴站', '#3f7f58', 34)),
  ],
  // The view from the roof of an unfinished house
  rooftop: [
    skyOf('#7cc8f0', '#f4f4e4', HEIGHT) + cloud(210, 90, 1.3) + cloud(880, 60) + cloud(1240, 150, 1.5),
    g(0, ROOF - HORIZON - 40, hills('#9ccfa0', 90)) +
      rect(0, ROOF - 42, WIDTH, HEIGHT, '#a4d86e') +
      path(
        `M0 ${ROOF - 20}Q400 ${ROOF - 44} 760 ${ROOF - 8}T1440 ${ROOF - 26}V${ROOF + 6}Q1060 ${ROOF - 6} 760 ${ROOF + 22}T0 ${ROOF + 10}Z`,
        '#68b8dc',
      ) +
      g(0, ROOF + 76, city.skyline(WIDTH, 6, '#e8a88a', '#fff0cf', 120)) +
      g(0, ROOF + 104, city.skyline(WIDTH, 15, '#c98a7a', '#ffe6b4', 90)) +
      rect(0, ROOF + 100, WIDTH, HEIGHT, '#b8b0bc') +
      rect(0, ROOF + 100, WIDTH, 12, '#d4ccd8') +
      line(`M0 ${ROOF + 20}H${WIDTH}M0 ${ROOF + 60}H${WIDTH}`, '#ff8a2b', 8) +
      Array.from({ length: 9 }, (_, i) => line(`M${40 + i * 170} ${ROOF + 12}V${ROOF + 104}`, '#e0701a', 10)).join(''),
  ],
  fields: [
    day + cloud(1040, 70) + sun(420, 90),
    hills('#c89a6a', 90) +
      rect(0, HORIZON, WIDTH, HEIGHT - HORIZON, '#c8b04f') +
      rows('#b0963c') +
      at(-520, HORIZON + 20, city.tree(3), 1.5) +
      at(560, HORIZON + 10, farmhouse('#f0d0a0'), 0.8),
  ],
  woods: [
    day,
    hills('#7cc08a', 120) +
      grass('#8fc45e') +
      [-640, -520, -380, -230, 220, 350, 490, 620].map((x, i) => at(x, HORIZON + 20 + (i % 3) * 18, fir(1.3 + (i % 3) * 0.25))).join(''),
  ],
  site: [
    day + cloud(200, 70) + cloud(900, 50, 1.2),
    g(0, HORIZON, city.skyline(WIDTH, 6, '#a8d4e4', '#d8eef4', 230)) +
      at(160, HORIZON + 6, city.site(330, 4, 0.6), 1) +
      at(60, HORIZON + 6, city.crane(360, 260)) +
      rect(0, HORIZON, WIDTH, HEIGHT - HORIZON, '#ecca94') +
      g(0, HORIZON + 4, city.fence(WIDTH, '安全第一  质量第一')) +
      [120, 420, 760, 1100].map((x, i) => oval(x, HORIZON + 60 + (i % 2) * 50, 70, 10, dark('#ecca94', 0.12))).join(''),
  ],
} satisfies Record<string, readonly [sky: string, land: string]>;
/**
 * Comes from the keys, so a new entry in `inTheOpen` gets its day and night names without another
 * edit here. `satisfies` checks the pairs and still keeps the exact keys, which a type annotation
 * would widen to `string`.
 */
export type OpenPlace = keyof typeof inTheOpen;
/**
 * At night the first part of a pair is dropped and `night` takes its place, so sun and day clouds
 * belong there and not in the land. The land is reused under the filter: `park` gives `park` and
 * `parkAtNight`. `Object.fromEntries` loses the exact names and the cast states them again
 * unchecked, so the suffix in the template must match the one in the type.
 */
const byDayAndNight = Object.fromEntries(
  Object.entries(inTheOpen).flatMap(([name, [sky, land]]) => [
    [name, scene(sky + land)],
    [`${name}AtNight`, scene(nightLight + night + darker(land))],
  ]),
) as Record<OpenPlace | `${OpenPlace}AtNight`, Drawing>;

/** Draws clouds over the whole width. They fade out at their lower edge. */
const bankOf = (c: string, puffs: readonly string[]): Drawing => ({
  width: WIDTH,
  height: 240,
  svg:
    `<linearGradient id="bank" x2="0" y2="1"><stop offset=".5" stop-color="${c}"/><stop offset=".86" stop-color="${c}" stop-opacity="0"/></linearGradient>` +
    rect(0, 0, WIDTH, 240, 'url(#bank)') +
    Array.from({ length: 12 }, (_, i) => cloud(40 + i * 124, 60 + ((i * 53) % 70), 1.5 + (i % 3) * 0.35, puffs[i % 3]!)).join(''),
});

/** Pictures of places outdoors, seen from the side: `scene/<name>`. */
export const outdoorDrawings = {
  ...byDayAndNight,
  streetAtNight: scene(
    nightLight +
      night +
      darker(g(0, HORIZON, city.skyline(WIDTH, 6, '#7a80c0', '#ffe08a', 250))) +
      street(true) +
      darker(pavement) +
      [-480, 0, 480].map((x) => glow(x, HORIZON + 10, 130) + at(x, HORIZON + 84, city.lamp(), 1.7)).join(''),
  ),
  // The park bench on which a player without a room sleeps
  parkNight: scene(
    nightLight +
      night +
      darker(g(0, HORIZON, city.skyline(WIDTH, 9, '#6a70b4', '#ffe08a', 200))) +
      darker(grass('#9ad06a') + [-620, -430, 420, 610].map((x, i) => at(x, HORIZON + 30, city.tree(i + 2), 1.8)).join('')) +
      glow(250, 190, 210) +
      at(240, HORIZON + 50, city.lamp(), 2.2) +
      at(-170, HORIZON + 84, city.bench(), 3.6),
  ),
  // Clouds laid over a clear night sky if the evening was cloudy
  nightClouds: bankOf('#3d4470', ['#4d5582', '#464d7a', '#535c8a']),
  // Clouds laid over a sunny sky when it rains or snows
  clouds: bankOf('#b4bfd2', ['#c6cfdf', '#bcc7d8', '#ced6e4']),
  homeSmall: scene(wayHome(190, ownHome('#fbe0b8', '#d9705a', 1, [-190, 190]), 5)),
  homeMedium: scene(wayHome(220, ownHome('#cfe8dc', '#3f8f86', 3, [-200, 200]), 8)),
  homeVilla: scene(wayHome(260, ownHome('#e6dcf4', '#6c5bb0', 2, [-330, -190, 190, 330]), 11)),
  homeFlat: scene(wayHome(220, ownHome('#ffd0b4', '#48a338', 3, [-330, -190, 190, 330]) + board(0, -226, '幸福公寓', darken('#48a338'), 34), 14)),
  flood: scene(
    skyOf('#5a6088', '#a8a8b8') +
      storm(240, 70, 1.6) +
      storm(700, 50, 2) +
      storm(1150, 80, 1.7) +
      g(0, HORIZON - 10, city.skyline(WIDTH, 12, '#8a8aa8', '#c4c4d0', 230)) +
      street(false) +
      wave(HORIZON - 70, '#c8a45c', 0) +
      wave(HORIZON - 10, '#b8924c', 1) +
      wave(HORIZON + 60, '#a8823f', 0) +
      at(-330, HORIZON + 30, rect(-60, -20, 120, 22, '#a87a4a', 5), 1) +
      at(260, HORIZON + 70, oval(0, 0, 46, 18, '#e8492f') + oval(0, -3, 26, 9, '#a8823f'), 1) +
      rain,
  ),
  // The country bus from inside
  bus: scene(
    rect(0, 0, WIDTH, HEIGHT, '#f7efe0') +
      rect(0, 0, WIDTH, 40, '#e4dccf') +
      rect(0, 296, WIDTH, 26, '#5bb0e0') +
      rect(0, 322, WIDTH, HEIGHT, '#d9d0e0') +
      [140, 430, 720, 1010, 1300].map(fromSeat).join('') +
      line(`M0 50H${WIDTH}`, '#a49cc4', 7) +
      [285, 575, 865, 1155].map((x) => line(`M${x} 50V84`, '#a49cc4', 4) + oval(x, 96, 13, 13, '#ffc53a') + oval(x, 96, 7, 7, '#f7efe0')).join('') +
      [100, 330, 610, 830, 1110, 1340].map(seat).join(''),
  ),
  // The mudslide that took the family's house and field
  mudslide: scene(
    skyOf('#2f3358', '#6a6a88') +
      storm(260, 70, 1.8) +
      storm(760, 54, 2.2) +
      storm(1190, 90, 1.7) +
      hills('#4a5a5a', 170) +
      rect(0, HORIZON, WIDTH, HEIGHT - HORIZON, '#56604e') +
      path(
        `M690 262C720 290 710 340 620 ${HORIZON}C420 430 200 470 0 480V${HEIGHT}H1440V470C1180 450 960 420 900 ${HORIZON}C860 340 820 290 770 258Z`,
        '#7a5a48',
      ) +
      path(
        `M712 264C730 300 710 350 660 ${HORIZON + 10}C560 450 400 500 240 ${HEIGHT}H1180C1000 500 880 450 850 ${HORIZON}C820 340 790 300 752 262Z`,
        '#8f6b54',
      ) +
      at(-360, HORIZON + 70, g(0, 0, farmhouse('#c8b090'), -9), 1.1) +
      [
        [-60, 120, 26],
        [70, 90, 18],
        [210, 140, 30],
        [-200, 150, 20],
      ]
        .map(([x, y, r]) => oval(MIDDLE + x!, HORIZON + y!, r!, r! * 0.7, '#6b6470'))
        .join('') +
      rain,
  ),
} satisfies Record<string, Drawing>;
/**
 * Includes the generated names. `streetAtNight` exists twice, and the version with lit windows and
 * lamps wins because it follows the spread; `parkNight` has a name of its own and stands beside
 * `parkAtNight`. `clouds` and `nightClouds` are strips 240 units high, so code that takes any of
 * these names should read the size from the drawing.
 */
export type Outdoors = keyof typeof outdoorDrawings;
