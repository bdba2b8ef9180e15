import * as city from '../gen/city';
import { dark, g, halo, lightDefs, line, oval, path, rect, rng, text, tint } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing } from '../picture';
import { minibus } from '../vehicles/minibus';

const WIDTH = 1280;
/** `ROAD`: y of the road's upper edge. `GRASS`: y of the grass in front of the road, under the text panel of talks. */
const ROAD = 276;
const GRASS = 392;
/** y of the road in the coordinates of `fields`. */
const FAR_SIDE = 404;

/** Draws the fields between the village and the town. Left and right end fit together, so that pieces can follow each other. */
function fields(): string {
  const random = rng(21);
  let s =
    path(`M0 300Q160 236 330 288T700 270T1010 292T1280 300V420H0Z`, '#a9cf7a') + path('M0 330Q220 300 420 336T860 322T1280 330V420H0Z', '#bfdc74');
  for (let x = 30; x < WIDTH - 40; x += 62) s += line(`M${x} 402Q${x + 18} 370 ${x + 26} 340`, x % 4 ? '#a4cb5c' : '#dccf66', 8);
  for (let x = 60; x < WIDTH - 60; x += 150 + random() * 90) s += g(x, 398, city.tree(Math.ceil(x)), 0, 0.5 + random() * 0.25);
  for (const x of [200, 720, 1120]) s += line(`M${x} 400V250M${x - 22} 268H${x + 22}M${x - 16} 284H${x + 16}`, dark('#a8845c', 0.2), 5);
  return s + line('M0 262Q100 280 200 268T720 268T1120 268T1280 262', '#6b5a6b', 1.6);
}

const road =
  rect(0, ROAD - 8, WIDTH, 14, '#e6d3ae') +
  rect(0, ROAD + 4, WIDTH, GRASS - ROAD, '#8a84a0') +
  rect(0, ROAD + 4, WIDTH, 5, '#9c96b0') +
  Array.from({ length: 10 }, (_, i) => rect(20 + i * 128, ROAD + 56, 70, 7, '#fff3d6', 4)).join('');

/** Draws the plants beside the road, close to the viewer. They move past fastest. */
function growth(): string {
  const random = rng(8);
  const somewhere = () => [20 + random() * (WIDTH - 40), GRASS + 34 + random() * 140] as const;
  const tufts = Array.from({ length: 46 }, somewhere).map(([x, y]) => line(`M${x} ${y}l-6-12m6 12l1-16m-1 16l8-11`, '#7fb94e', 3));
  const flowers = Array.from({ length: 26 }, somewhere).map(([x, y], i) => oval(x, y, 5, 5, ['#fff6d8', '#ffc53a', '#ff9fb4'][i % 3]!));
  return [...tufts, ...flowers].join('');
}
const grass = rect(0, GRASS - 4, WIDTH, 12, '#e6d3ae') + rect(0, GRASS + 8, WIDTH, 576 - GRASS, '#a4d86e') + growth();

const skyOf = (top: string, bottom: string): string =>
  `<linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
  rect(0, 0, WIDTH, ROAD, 'url(#sky)');
const sky = skyOf('#8fd2f0', '#ffe9c4');

const land: Drawing = {
  width: WIDTH,
  height: 576,
  svg: sky + city.cloud(180, 60) + city.cloud(560, 96, 0.8) + city.cloud(980, 44, 1.2) + g(0, ROAD - FAR_SIDE, fields()) + road + grass,
};

const litTowers = (width: number, seed: number, top: number) => city.skyline(width, seed, '#38346f', '#ffe08a', top, '#4d4488');
/** Scale of the distant town. It is seen over the hills long before the van arrives. */
const FAR = 0.5;
const farTown = g(0, ROAD, litTowers(WIDTH / FAR - 60, 8, 380), 0, FAR) + [160, 480, 800, 1120].map((x) => halo(x, 180, 240, 70, 0.5)).join('');
function stars(): string {
  const random = rng(11);
  return Array.from({ length: 60 }, () => oval(random() * WIDTH, random() * 150, 1.3, 1.3, '#fff6d8', 'opacity=".7"')).join('');
}
const lateSky = skyOf('#1f2258', '#a0609a');
const landNight: Drawing = {
  width: WIDTH,
  height: 576,
  svg:
    lightDefs('night') +
    lateSky +
    stars() +
    farTown +
    tint(g(0, ROAD - FAR_SIDE, fields())) +
    tint(road + grass) +
    [330, 970].map((x) => halo(x + 21, ROAD + 6, 130, 30, 0.8) + g(x, ROAD, city.lamp(true), 0, 0.8)).join(''),
};

/** The road without anything beside it. This picture is very narrow, because the game stretches it to the width of the screen. */
const plainLand =
  rect(0, 196, 8, ROAD - 196, '#a9cf7a') +
  rect(0, 228, 8, ROAD - 228, '#bfdc74') +
  g(-100, 0, road) +
  rect(0, GRASS - 4, 8, 12, '#e6d3ae') +
  rect(0, GRASS + 8, 8, 176, '#a4d86e');
const strip: Drawing = { width: 8, height: 576, svg: sky + plainLand };
const stripNight: Drawing = { width: 8, height: 576, svg: lightDefs('night') + lateSky + tint(plainLand) };

/**
 * Draws a row of houses. `sign`: name over a house's door, if it isn't the usual one. No house is cut off at an end, because pieces follow each
 * other.
 */
const houses = (lit: boolean, seed: number, ...row: readonly (readonly [kind: string, sign?: string])[]): Drawing => {
  const shade = lit ? tint : (svg: string) => svg;
  return {
    width: WIDTH,
    height: 420,
    svg:
      (lit ? lightDefs('evening') : '') +
      g(0, 380, lit ? litTowers(WIDTH, 5, 225) : city.skyline(WIDTH, 5, '#ffc49c', '#fff0cf', 225)) +
      shade(rect(0, 380, WIDTH, 22, '#efdcb8')) +
      row.map(([kind, sign], i) => g(46 + i * 206, 396, city.building(kind, i + seed, lit, sign), 0, 0.72)).join('') +
      shade([222, 634, 1046, 1242].map((x, i) => g(x, 400, city.tree(i + seed + 2), 0, 0.7)).join('')) +
      (lit ? row.map((_, i) => halo(112 + i * 206, 372, 96, 44, 0.8) + g(32 + i * 206, 402, city.lamp(true), 0, 0.8)).join('') : ''),
  };
};
/** The first houses of the town, which stand in front of the fields. */
const firstHouses = [['noodles'], ['store'], ['express'], ['phones'], ['flats'], ['bank']] as const;
const town = houses(false, 3, ...firstHouses);
const townNight = houses(true, 3, ...firstHouses);
const street = houses(
  false,
  9,
  ['store', '奶茶铺'],
  ['phones', '书店'],
  ['noodles', '糕点铺'],
  ['flats', '打印店'],
  ['express', '药铺'],
  ['noodles', '茶楼'],
);

/** The plants beside the road in the town, drawn over the plain grass of `strip`. */
const verge: Drawing = { width: WIDTH, height: 576 - GRASS, svg: g(0, -GRASS, growth()) };

const posts = rect(30, 60, 8, 90, '#9a8fae', 3) + rect(152, 60, 8, 90, '#9a8fae', 3);
const sign: Drawing = {
  width: 190,
  height: 150,
  svg:
    posts +
    rect(0, 0, 190, 84, C.plateDark, 14) +
    rect(0, 0, 190, 78, C.plate, 14) +
    rect(5, 5, 180, 68, 'none', 10, 'stroke="#fff" stroke-width="3"') +
    text(95, 40, '永兴', 40, '#fff') +
    text(95, 66, '欢迎来打工', 14, '#fff'),
};

const wheel = (x: number) => oval(x, -16, 17, 17, '#45405f') + oval(x, -16, 8.5, 8.5, '#dcdbe6') + oval(x, -16, 3, 3, '#8f8da6');
const vanBody = g(10, 166, oval(118, 0, 122, 10, C.shade, 'opacity=".2"') + minibus + wheel(52) + wheel(186));
const van: Drawing = { width: 250, height: 176, svg: vanBody };
/** The van's windows by lamplight. A large and a small passenger sit in the last row. */
const litWindows =
  [18, 64, 110].map((x) => rect(x, -114, 38, 40, '#ffdf7e', 6)).join('') +
  path('M158-114H172C184-114 194-98 202-76H158Z', '#ffdf7e') +
  [
    [30, -92, 9],
    [46, -85, 7],
    [84, -90, 9],
    [128, -92, 9],
    [178, -90, 9],
  ]
    .map(
      ([x = 0, y = 0, r = 0]) => path(`M${x - r} -74Q${x - r} ${y + r} ${x} ${y + r}T${x + r} -74Z`, '#6a4a70') + oval(x, y, r * 0.9, r, '#6a4a70'),
    )
    .join('');
const vanNight: Drawing = {
  width: 250,
  height: 176,
  bleed: [0, 0, 190, 0],
  svg:
    lightDefs('evening') +
    tint(vanBody) +
    g(
      10,
      166,
      litWindows +
        halo(86, -94, 110, 44, 0.4) +
        path('M230-54L420-74V2L230-42Z', 'url(#beam)') +
        halo(228, -48, 30) +
        oval(228, -48, 5, 7, '#fff3b0') +
        halo(5, -40, 14),
    ),
};
/** The van for the town's streets. It has no darkened picture for the night, because the game darkens the streets as a whole. */
const vanInTown: Drawing = { width: 250, height: 176, svg: vanBody + g(10, 166, litWindows) };

/** The tunnel of the underground. Left and right end fit together, so that pieces can follow each other. */
const tunnel: Drawing = {
  width: WIDTH,
  height: 576,
  svg:
    rect(0, 0, WIDTH, 576, '#3b3560') +
    rect(0, 0, WIDTH, 70, '#2c2749') +
    rect(0, 128, WIDTH, 236, '#4a4374') +
    [0, 320, 640, 960]
      .map((x) =>
        g(
          x,
          0,
          rect(0, 70, 26, 330, '#332d57') +
            rect(100, 92, 150, 14, '#fff0c2', 7) +
            path('M100 106H250L290 364H60Z', '#fff0c2', 'opacity=".1"') +
            line('M26 150H320M26 166H320', '#2c2749', 5),
        ),
      )
      .join('') +
    rect(0, 400, WIDTH, 176, '#2c2749') +
    Array.from({ length: 20 }, (_, i) => rect(8 + i * 64, 452, 34, 18, '#5b5280', 4)).join('') +
    rect(0, 444, WIDTH, 9, '#a49cc4', 3),
};

const passengers = ['#f4664e', '#ffc53a', '#4fae7a', '#e88aa8', '#5bb0e0', '#c9824e'];
/** One carriage of an underground train. */
const train: Drawing = {
  width: 900,
  height: 250,
  svg:
    rect(60, 214, 780, 18, '#45405f', 8) +
    [110, 190, 680, 760].map((x) => oval(x, 228, 20, 20, '#45405f') + oval(x, 228, 9, 9, '#dcdbe6')).join('') +
    path('M30 214V70C30 34 50 20 84 20H790C842 20 866 90 874 150V214Z', '#f7f3ea') +
    rect(30, 142, 844, 26, '#5bb0e0') +
    path('M30 196H874V214H30Z', '#d9d0e0') +
    [70, 210, 440, 580]
      .map((x, i) =>
        g(
          x,
          48,
          rect(0, 0, 120, 84, '#fff0c2', 10) +
            [30, 84].map((at, k) => path(`M${at - 24} 84C${at - 24} 58 ${at + 24} 58 ${at + 24} 84Z`, passengers[(i * 2 + k) % 6]!)).join('') +
            [30, 84]
              .map(
                (at, k) =>
                  oval(at, 46, 15, 16, '#ffd2a6') +
                  oval(at - 2, 49, 1.8, 2.2, '#4a3346') +
                  oval(at + 8, 49, 1.8, 2.2, '#4a3346') +
                  path(
                    `M${at - 17} 46C${at - 18} 24 ${at + 18} 24 ${at + 17} 46C${at + 6} 34 ${at - 6} 34 ${at - 17} 46Z`,
                    k ? '#4a3a36' : '#2f2a3d',
                  ),
              )
              .join('') +
            line('M0 12H120', '#a49cc4', 4),
        ),
      )
      .join('') +
    rect(350, 44, 70, 164, '#dcdbe6', 8) +
    line('M385 48V206', '#a49cc4', 4) +
    [358, 392].map((x) => rect(x, 56, 20, 62, '#c5ecf6', 5)).join('') +
    path('M740 48H784C816 48 834 92 842 132H740Z', '#c5ecf6') +
    oval(862, 184, 8, 10, '#fff3b0') +
    text(265, 162, '永兴地铁', 20, '#fff') +
    text(635, 162, '小心脚下的缝', 16, '#fff'),
};

export const rideDrawings: Record<string, Drawing> = { land, sign, tunnel, train };
/** Pictures of the van's arrival after dark. */
export const lateRideDrawings: Record<string, Drawing> = { landNight, stripNight, townNight, vanInTown, vanNight };
/** Pictures of the van and the road. The van also drives over the curtain when the scene changes. */
export const drivingDrawings: Record<string, Drawing> = { van, strip };
export const passingDrawings: Record<string, Drawing> = { town, street, verge };
