/*
 * Draws a night street, a charcoal grill, the food and tools for it, and three pages that explain
 * the job. Small functions return SVG strings, which can be nested and reused; `drawn` turns them
 * into finished pictures. The coals and the hammer stay strings for that reason, as the pages use
 * them again. Scattered details are placed by remainders of the index instead of random numbers,
 * so the pictures come out the same each time.
 */
import { building, pavement, skyline } from '../gen/city';
import { type Face, type Look, type Pose, person } from '../gen/person';
import { dark, g, halo, lightDefs, line, oval, path, rect, text, tint } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { type Grilling, grilled, type Skewer, seasoning, skewers } from '../things/grilled';
import { thing } from '../things/thing';
import { MUD } from './flood';

/** Draws a person with the feet at x, y. */
const somebody = (look: Look, x: number, y: number, scale: number, pose: Pose = {}, face: Face = 'smile', left = false): string =>
  oval(x, y, 46 * scale, 12 * scale, C.shade, 'opacity=".2"') + g(x, y, person(look, pose, face), 0, `${left ? -scale : scale} ${scale}`);

// ——— the old street at night, wider than the screen of 1024 × 576

const [WIDTH, HEIGHT] = [1640, 900];
/**
 * The street's upper left corner in screen coordinates: (1640 - 1024) / 2 = 308 and (900 - 576) /
 * 2 = 162 beyond the screen. Everything in the street is placed with 0, 0 at the screen's corner,
 * and one group moves it all by -LEFT, -TOP.
 */
const [LEFT, TOP] = [-308, -162];
/**
 * The ground line of the houses. The pavement starts 4 higher, at 182, and is painted later, so no
 * gap shows at their feet.
 */
const HOUSES = 186;

/** Draws bulbs on a slack rope. `sag`: how far it hangs down in the middle. */
const bulbs = (x1: number, y1: number, x2: number, y2: number, n: number, sag: number): string =>
  line(`M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + sag * 2} ${x2} ${y2}`, '#4a4268', 2.5) +
  Array.from({ length: n }, (_, i) => {
    // Each bulb sits in the middle of its share of the rope. None is at an end, so ropes that meet
    // at a point don't put two bulbs there.
    const t = (i + 0.5) / n;
    const x = x1 + (x2 - x1) * t;
    // This is the rope's own curve, so the two formulas must change together. The control point
    // lies 2 × sag below the middle, which gives 4 × sag × t × (1 - t). From y 76 to 60 with a sag
    // of 22, the middle is at 68 + 22 = 90.
    const y = y1 + (y2 - y1) * t + sag * 4 * t * (1 - t);
    return halo(x, y + 6, 22) + oval(x, y + 7, 5, 6.5, ['#ffe9a8', '#ffc46b', '#ff9f8a'][i % 3]!);
  }).join('');
/**
 * `x` is the middle of the stall. Goods stand 27 apart from -40, so four end at 41; a fifth would
 * be at 68, past the counter's edge at 66. Seven awning stripes of 20 span -70 to 70, and the odd
 * number gives both ends the stall's colour.
 */
const stand = (x: number, color: string, words: string, goods: readonly string[]): string =>
  g(
    x,
    206,
    halo(0, -40, 130, 70, 0.5) +
      rect(-62, -40, 124, 40, dark(color, 0.4), 5) +
      rect(-66, -46, 132, 10, '#ffe9bd', 4) +
      goods.map((one, i) => thing(one, -40 + i * 27, -58, 24)).join('') +
      [-60, 56].map((post) => rect(post, -104, 5, 62, '#6b5a7a')).join('') +
      [0, 1, 2, 3, 4, 5, 6].map((i) => path(`M${-70 + i * 20}-116h20v16a10 7 0 0 1-20 0Z`, i % 2 ? '#fff3dc' : color)).join('') +
      text(0, -14, words, 20, '#ffe9bd'),
  );
/**
 * Kind, seed and x of each house, in screen coordinates. `as const` keeps the kinds as literal
 * types instead of plain strings.
 */
const houses = [
  ['store', 3, -300],
  ['flats', 6, -170],
  ['noodles', 4, -40],
  ['store', 8, 136],
  ['flats', 2, 330],
  ['phones', 5, 480],
  ['noodles', 9, 640],
  ['express', 3, 806],
  ['flats', 7, 962],
  ['phones', 8, 1110],
  ['store', 5, 1270],
] as const;
/**
 * The order matters for the light: the dark veil goes over sky and houses only, so stalls,
 * passers-by and bulbs, painted after it, keep their brightness. Star 8 lands at 1688 % 1640 = 48
 * and 376 % 150 = 76 from the corner.
 */
const street = drawn(
  WIDTH,
  HEIGHT,
  `<defs>${lightDefs('night')}</defs>` +
    g(
      -LEFT,
      -TOP,
      rect(LEFT, TOP, WIDTH, HEIGHT, '#2f2a60') +
        Array.from({ length: 40 }, (_, i) => oval(LEFT + ((i * 211) % WIDTH), TOP + ((i * 47) % 150), 1.4, 1.4, '#ffe9bd', 'opacity=".7"')).join('') +
        g(LEFT, 150, tint(skyline(WIDTH, 12, '#5f5a98', '#ffdf7e', 150))) +
        houses.map(([kind, seed, x]) => g(x, HOUSES, building(kind, seed, true), 0, 0.84)).join('') +
        rect(LEFT, TOP, WIDTH, HOUSES - TOP, '#2a2560', 0, 'opacity=".3"') +
        tint(pavement(LEFT, 182, WIDTH, 580, 't', 4)) +
        halo(512, 330, 620, 150, 0.55) +
        stand(-170, '#e8a03a', '烤红薯', ['roasted-sweet-potato', 'roasted-sweet-potato', 'roasted-sweet-potato', 'roasted-sweet-potato']) +
        stand(86, '#38a8a0', '奶茶', ['bubble-tea', 'tropical-drink', 'bubble-tea', 'tropical-drink']) +
        stand(944, '#e0668c', '糖葫芦', ['tanghulu', 'candy', 'tanghulu', 'tanghulu']) +
        stand(1196, '#57a34a', '炒面', ['steaming-bowl', 'steaming-bowl', 'steaming-bowl', 'steaming-bowl']) +
        tint(
          somebody(cast.p13!, 288, 222, 0.32, {}, 'smile', true) + somebody(cast.p21!, 322, 224, 0.32) + somebody(cast.p19!, 706, 222, 0.32),
          true,
        ) +
        bulbs(-320, 70, -20, 76, 7, 20) +
        bulbs(-20, 76, 360, 60, 9, 22) +
        bulbs(360, 60, 700, 62, 8, 22) +
        bulbs(700, 62, 1050, 76, 8, 22) +
        bulbs(1050, 76, 1340, 66, 7, 20),
    ),
);

/**
 * Twenty waves of 82 make 1640, the width of the street; a wider street needs more of them. Even
 * waves bend by `down` and odd ones by `up`, and each ends at the height where it began, so the
 * edge does not drift.
 */
const wavy = (up: number, down: number): string => Array.from({ length: 20 }, (_, i) => `q41 ${i % 2 ? up : down} 82 0`).join('');
/** The street after the flood: mud from wall to wall, and planks that lead to the grill. */
const planks = drawn(
  WIDTH,
  120,
  path(`M0 14${wavy(-9, 6)}V112H0Z`, dark(MUD, 0.42)) +
    Array.from({ length: 25 }, (_, i) => oval(40 + i * 64, 14 + ((i * 41) % 90), 26, 4, i % 3 ? dark(MUD, 0.54) : dark(MUD, 0.3))).join('') +
    Array.from({ length: 16 }, (_, i) =>
      [34, 56, 78]
        .map((y, row) =>
          g(
            i * 98 + ((i * 7 + row * 31) % 24),
            y,
            rect(0, 0, 90, 16, dark(['#d9a06c', '#c98d5c', '#e0ad7c'][(i + row) % 3]!, 0.3), 2) + rect(0, 13, 90, 4, dark('#8a5a3c', 0.4), 1),
            ((i + row) % 3) - 1,
          ),
        )
        .join(''),
    ).join(''),
);

// ——— the fire: 744 wide, three rows

const GRILL = { width: 744, height: 190 };
/** Dark stones with the fire showing between them. */
const coals = Array.from({ length: 9 * 23 }, (_, i) => {
  // 23 stones to a row: stone 50 is in row 2, column 4.
  const [row, column] = [Math.floor(i / 23), i % 23];
  // Odd rows are shifted by about half a space, like bricks, and each stone strays by up to 4
  // sideways and 2 up or down. Stone 50 gets x = 14 + 132 + 5 - 4 = 147 and y = 22 + 37 + 0 - 2 =
  // 57.
  const [x, y] = [14 + column * 33 + (row % 2) * 16 + ((i * 37) % 9) - 4, 22 + row * 18.5 + ((i * 23) % 5) - 2];
  const stone = ['#6f4558', '#784a58', '#663f56', '#7d5059'][(i * 7 + row) % 4]!;
  // The fiery oval is slightly larger and 1 lower than the stone over it, so it shows mainly as a
  // glowing lower rim.
  return oval(x, y + 1, 17, 10, '#f2692c') + oval(x, y, 16, 9, stone) + oval(x - 4, y - 3.5, 7, 2.6, '#94636a');
}).join('');
/**
 * The clip is needed because the last coals reach beyond the opening of 712 × 154. `glow` has
 * exactly that size, so the two must change together. The shadow goes 28 past each side and 20
 * below the picture, which the 30 and 24 at the end leave room for.
 */
const grill = drawn(
  GRILL.width,
  GRILL.height,
  oval(372, 188, 400, 22, '#1c1840', 'opacity=".5"') +
    rect(0, 6, 744, 184, '#3a3560', 16) +
    rect(0, 0, 744, 180, '#6d6890', 16) +
    rect(0, 0, 744, 8, '#a9a6c6', 4) +
    `<clipPath id="fire">${rect(16, 16, 712, 154, '#000', 8)}</clipPath><g clip-path="url(#fire)">` +
    rect(16, 16, 712, 154, '#e8502a') +
    coals +
    rect(16, 16, 712, 12, '#2a1830', 0, 'opacity=".35"') +
    '</g>' +
    [74.5, 127.5].map((y) => rect(8, y - 2.5, 728, 6, '#b9b6d6', 3)).join('') +
    Array.from({ length: 36 }, (_, i) => rect(28 + i * 19.6, 16, 3, 154, '#4a4268', 1, 'opacity=".55"')).join(''),
  [30, 4, 30, 24],
);
/** Light over the coals. The game makes it brighter and darker in turn. */
const glow = drawn(
  712,
  154,
  '<radialGradient id="breath"><stop offset="0" stop-color="#ffb03a" stop-opacity=".55"/><stop offset="1" stop-color="#ff6a2b" stop-opacity="0"/></radialGradient>' +
    [90, 270, 450, 620].map((x, i) => oval(x, 60 + (i % 2) * 40, 130, 76, 'url(#breath)')).join(''),
);

// ——— food on the grill

const states: readonly Grilling[] = ['raw', 'oiled', 'done', 'burnt'];
/**
 * Shared by food and seasoning, which also use the same origin at 20, 30, so that one picture can
 * be laid exactly over the other.
 */
const FOOD = { width: 40, height: 58 };
/** Draws a skewer on the grill. It is wider than on a customer's sign and has a dark rim, because everything around it glows. */
const food = (name: Skewer, state: Grilling): Drawing => {
  const one = grilled(name, state);
  // The same skewer is drawn twice. The lower copy has a thick stroke, of which only the outer
  // half shows around the upper one; shapes that set their own stroke keep it.
  const rim = `<g stroke="#3b1c30" stroke-width="3.2" stroke-linejoin="round" opacity=".6">${one}</g>`;
  // Sideways and upright scale differ. The oyster is widened less than the other skewers.
  return drawn(FOOD.width, FOOD.height, g(20, 30, rim + one, 0, `${name === 'oyster' ? 1.26 : 1.56} 1.2`));
};
/** Food by name and state, as in the tables: `lamb3` is lamb that is done. */
const foods = Object.fromEntries(skewers.flatMap((name) => states.map((state, i) => [`${name}${i + 1}`, food(name, state)])));
const sprinkled = (what: string, turn: number): Drawing => drawn(FOOD.width, FOOD.height, g(20, 30, seasoning(what, turn), 0, '1.56 1.2'));

/**
 * Five sparkles, 72 degrees apart, lie on the ring. The one at 0 degrees is at x = 76 and reaches
 * 8 further, just to the picture's edge at 84.
 */
const ring = drawn(
  84,
  84,
  '<circle cx="42" cy="42" r="32" fill="none" stroke="#ffe08a" stroke-width="4"/>' +
    [0, 72, 144, 216, 288]
      .map((a) =>
        g(
          42 + Math.cos((a * Math.PI) / 180) * 34,
          42 + Math.sin((a * Math.PI) / 180) * 32,
          path('M0-10C1.6-3 3-1.6 10 0C3 1.6 1.6 3 0 10C-1.6 3-3 1.6-10 0C-3-1.6-1.6-3 0-10Z', '#fff6d8'),
          0,
          0.8,
        ),
      )
      .join(''),
  [4, 4, 4, 4],
);
/**
 * `k` scales the height, swing and thickness of a wisp together. The `t` command mirrors the first
 * bend, which makes an S. With k = 1 the wisp rises 34, from y = 36 to 2.
 */
const smoke = drawn(
  40,
  44,
  [
    [8, 40, 0.8],
    [20, 36, 1],
    [32, 40, 0.7],
  ]
    .map(([x, y, k]) => line(`M${x} ${y}q${7 * k!} ${-9 * k!} 0 ${-18 * k!}t0 ${-16 * k!}`, '#ffffff', 4 * k!, 'opacity=".5"'))
    .join(''),
);
/**
 * The puffs go from bottom to top, and each is larger and fainter than the one below, so the smoke
 * seems to spread as it rises.
 */
const badSmoke = drawn(
  52,
  60,
  [
    [26, 48, 13, 10, 0.8],
    [36, 32, 16, 12, 0.62],
    [18, 16, 19, 14, 0.45],
  ]
    .map(([x, y, rx, ry, strength]) => oval(x!, y!, rx!, ry!, '#3a2c48', `opacity="${strength}"`))
    .join(''),
  [4, 4, 4, 4],
);

// ——— tools

const jar = (color: string): Drawing =>
  drawn(
    30,
    40,
    rect(2, 11, 26, 27, dark(color, 0.2), 6) +
      rect(2, 10, 26, 25, color, 6) +
      rect(5, 2, 20, 10, '#8a98b8', 3) +
      [0, 1, 2].map((k) => oval(10 + k * 5, 6, 1.4, 1.4, '#fff')).join('') +
      rect(5, 15, 4, 15, '#fff', 2, 'opacity=".35"'),
  );
/**
 * The metal band is turned about 19, 24, its own middle, so it stays in place on the slanting
 * handle.
 */
const brush = drawn(
  46,
  46,
  line('M42 4L21 25', dark('#a86a3a', 0.15), 8) +
    line('M41 4L21 24', '#a86a3a', 6) +
    rect(12, 20, 14, 8, '#8a98b8', 2, 'transform="rotate(45 19 24)"') +
    line('M19 27L8 38M14 24L5 33M22 31L12 41', '#ffc53a', 6),
);
/**
 * Holds the handle as well as the head. The handle comes first so that the head hides its upper
 * end.
 */
const hammerHead =
  line('M0 96V-6', '#a86a3a', 15) +
  line('M-3 90V0', '#d99a5b', 5) +
  rect(-62, -48, 124, 58, dark('#e8492f', 0.3), 14) +
  rect(-62, -52, 124, 54, '#e8492f', 14) +
  rect(-62, -52, 22, 54, '#ffc53a', 10) +
  rect(40, -52, 22, 54, '#ffc53a', 10) +
  rect(-36, -46, 72, 9, '#ff8a72', 4) +
  text(0, -12, '冷静', 24, '#fff3dc');
const hammer = drawn(128, 160, g(64, 56, hammerHead));
/**
 * Makes 12 spikes from 24 points, 15 degrees apart, that alternate between r and 0.62 × r. For r =
 * 88 the first two are 88.0 0.0 and 52.7 14.1. The two stars of `burst` are turned by 8 and 20
 * degrees, so their spikes don't coincide.
 */
const star = (x: number, y: number, r: number, color: string, turn = 0): string =>
  g(
    x,
    y,
    path(
      `M${Array.from({ length: 24 }, (_, i) => `${(Math.cos((i * Math.PI) / 12) * (i % 2 ? r * 0.62 : r)).toFixed(1)} ${(Math.sin((i * Math.PI) / 12) * (i % 2 ? r * 0.62 : r)).toFixed(1)}`).join('L')}Z`,
      color,
    ),
    turn,
  );
/** Shown where the player's hammer hits a customer who misbehaves. */
const burst = drawn(
  180,
  180,
  star(90, 90, 88, '#ffc53a', 8) +
    star(90, 90, 66, '#fff6d8', 20) +
    `<g stroke="${C.ink}" stroke-width="9" stroke-linejoin="round">${text(126, 56, '咚！', 44, C.ink)}</g>` +
    text(126, 56, '咚！', 44, C.sun),
  [4, 4, 4, 4],
);
const crown = drawn(
  34,
  26,
  path('M3 24L0 6L10 14L17 2L24 14L34 6L31 24Z', C.sun) + oval(17, 3, 2.6, 2.6, C.tomato) + rect(4, 20, 26, 5, '#ff9f3d', 2),
);

// ——— helpers beside the grill

const fan = path('M0 12L-34-34Q0-58 34-34Z', '#f2cc74') + line('M0 10L-22-38M0 10L0-44M0 10L22-38', '#d99a3a', 3) + line('M0 8V30', '#a86a3a', 7);
/**
 * The `true` mirrors the figure through a negative sideways scale. Its shadow reaches about 4
 * below the picture, within the 8 given last.
 */
const singer = drawn(120, 196, somebody(cast.Maimaiti!, 60, 192, 0.7, { armB: [120, 30], armF: [-20, 40] }, 'talk', true), [14, 10, 14, 8]);

// ——— the job explained in three pictures

const coalBed = rect(0, 130, 240, 114, '#e8502a') + g(0, 122, coals, 0, 0.9) + rect(0, 124, 240, 8, '#b9b6d6');
const evening = rect(0, 0, 240, 300, '#3a3470') + halo(120, 60, 150, 70, 0.7);
/**
 * Lays a skewer at a slight slant, much larger than on the grill. Any further names are passed on
 * to `grilled` as seasoning.
 */
const lying = (x: number, y: number, name: Skewer, state: Grilling, ...seasoned: string[]): string =>
  g(x, y, grilled(name, state, ...seasoned), 8, 1.7);
const explain1 =
  evening +
  coalBed +
  [54, 120, 186].map((x, i) => lying(x, 176, (['lamb', 'pepper', 'corn'] as const)[i]!, 'raw')).join('') +
  g(120, 70, line('M60-40L10 10', '#a86a3a', 13) + line('M10 8L-22 36M-2-2L-30 24M20 20L-8 46', '#ffc53a', 13)) +
  line('M30 140H212', '#fff6d8', 4, 'stroke-dasharray="2 12"');
/**
 * Contrasts two results: on the left a done, seasoned skewer with a ring and pale steam, on the
 * right a burnt one. Its puffs rise by 26 each while their opacity falls from 0.8 to 0.4.
 */
const explain2 =
  evening +
  coalBed +
  lying(66, 176, 'lamb', 'done', 'cumin', 'chili') +
  `<circle cx="66" cy="172" r="46" fill="none" stroke="#ffe08a" stroke-width="6"/>` +
  lying(176, 176, 'wing', 'burnt') +
  [0, 10, -8].map((dx, i) => oval(176 + dx, 112 - i * 26, 18 + i * 5, 14 + i * 4, '#1f1838', `opacity="${0.8 - i * 0.2}"`)).join('') +
  g(66, 108, line('M-14 0q10-14 0-26t0-24M10 0q10-14 0-26t0-24', '#ffffff', 6, 'opacity=".8"'));
/**
 * The hammer is drawn last, so it lies over the dizzy customer it strikes.
 */
const explain3 =
  evening +
  rect(0, 200, 240, 60, '#6b64a0') +
  somebody(cast.p9!, 66, 236, 0.6, { armF: [40, 70], armB: [96, 20] }, 'happy') +
  g(128, 150, grilled('lamb', 'done', 'cumin'), 40, 1.5) +
  somebody(cast.p18!, 196, 240, 0.5, { armF: [-110, -20], armB: [120, 20], head: 10 }, 'dizzy', true) +
  g(168, 74, hammerHead, 40, 0.62);
/**
 * Each page is a picture of its own and so carries its own light definitions. The clip rounds the
 * corners and cuts off what the scenes draw too far: the evening is 300 high and the coals are
 * wider than the page.
 */
const page = (scene: string): Drawing =>
  drawn(
    240,
    236,
    `<defs>${lightDefs('night')}</defs><clipPath id="page"><rect width="240" height="236" rx="20"/></clipPath><g clip-path="url(#page)">${scene}</g>`,
  );

/**
 * The food names are built from the skewer's name and the place of its state in `states`, counted
 * from 1, so reordering that list would silently give the names other pictures. An entry below the
 * spread with the same name would replace a food.
 */
export default {
  street,
  planks,
  grill,
  glow,
  ...foods,
  scallion: sprinkled('scallion', 0),
  cumin: sprinkled('cumin', 1),
  chili: sprinkled('chili', 2),
  ring,
  smoke,
  badSmoke,
  jar1: jar('#57a34a'),
  jar2: jar('#c98d42'),
  jar3: jar('#e8321f'),
  brush,
  hammer,
  burst,
  crown,
  singer,
  fan: drawn(76, 84, g(38, 52, fan), [2, 6, 2, 2]),
  page1: page(explain1),
  page2: page(explain2),
  page3: page(explain3),
} satisfies Record<string, Drawing>;
