import { site } from '../gen/city';
import { ornaments } from '../gen/ornaments';
import { person } from '../gen/person';
import { heightOf, inhabitants, LEVELS, type ShopLook, shell, shop, shops } from '../gen/shops';
import { dark, g, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn, type Sides } from '../picture';
import { thing } from '../things/thing';

/** `COVERED`: width of a shop, five cells of 60. `BESIDE`: empty space at the left of the picture. */
const [COVERED, BESIDE] = [300, 6];
const bleed: Sides = [16, 0, 44, 8];
const onGround = (height: number, svg: string): Drawing => drawn(COVERED, height, g(BESIDE, height, svg), bleed);

const looks = Object.keys(shops) as ShopLook[];
const levels = Array.from({ length: LEVELS }, (_, i) => i + 1);

/**
 * Pictures of shops, `game/district/<look><level>`. Each kind has a sheet of its own, because the player seldom sees all of them. A shop that is
 * being dragged is drawn as `…Shell`, with `…In` over it, or with `…Shut` where it doesn't fit.
 */
export const apart: Record<string, Record<string, Drawing>> = {
  ...Object.fromEntries(
    looks.map((look) => [look, Object.fromEntries(levels.map((lv) => [`${look}${lv}`, onGround(heightOf(lv), shop(look, lv))]))]),
  ),
  hand: Object.fromEntries(
    looks.flatMap((look) => [
      [`${look}Shell`, onGround(heightOf(1), shell(look))],
      [`${look}In`, onGround(heightOf(1), inhabitants(look, false))],
      [`${look}Shut`, onGround(heightOf(1), inhabitants(look, true))],
    ]),
  ),
};

/** Scale of the shops in drawers and lists. */
const SMALL = 0.46;
const small = (look: ShopLook): Drawing =>
  drawn(COVERED * SMALL, heightOf(1) * SMALL, g(BESIDE * SMALL, heightOf(1) * SMALL, shop(look, 1), 0, SMALL), [8, 0, 20, 4]);

// ——— states of a shop, drawn over any ground floor

const shutter = (x: number, width: number, height: number): string =>
  rect(x, -height, width, height - 4, '#a9b4cc', 3) + many(Math.floor(height / 9), (i) => rect(x, -height + 5 + i * 9, width, 2, '#8794b4'));
const closed =
  shutter(10, 202, 60) +
  shutter(224, 54, 74) +
  g(110, -46, rect(-42, -17, 84, 34, '#b5732f', 6) + rect(-39, -14, 78, 28, '#fff6dc', 4) + text(0, 8, '休息', 21, '#a0452a'), -5) +
  line('M84-44L110-58L136-46', '#8a5a3c', 2);
const bare =
  rect(12, -58, 198, 34, '#e4e0ea', 2) +
  [-46, -33].map((y) => rect(86, y, 118, 3.5, '#c9a06a', 1)).join('') +
  line('M209-57q-18 2-22 18M209-47q-10-2-14-10M209-57l-18 16', '#ffffff', 1.6) +
  `<clipPath id="bare">${rect(0, -90, 288, 68, '#000')}</clipPath><g clip-path="url(#bare)">${g(46, 42, person(cast.xiaosheng!, { head: 10 }, 'tired'), 0, 0.4)}</g>` +
  thing('spider', 178, -30, 13) +
  rect(5, -27, 212, 8, '#f2e6d0', 3);
const rich =
  many(26, (i) => {
    const [x, y] = [18 + ((i * 37) % 188), -30 - ((i * 13) % 17)];
    return oval(x, y + 2, 9, 5, C.sunDark) + oval(x, y, 9, 5, C.sun) + oval(x, y, 5.5, 2.8, '#ffe48a');
  }) +
  many(9, (i) => oval(216 + i * 8, -4 - (i % 3) * 4, 8, 4.5, i % 2 ? C.sun : '#ffdc6a')) +
  thing('money-bag', 110, -52, 40);
const trouble =
  g(120, -6, person(cast.p9!, { armF: [120, 30] }, 'angry'), 0, 0.34) +
  g(178, -6, `<g transform="scale(-1 1)">${person(cast.p13!, { armF: [130, 20] }, 'angry')}</g>`, 0, 0.34) +
  g(150, -104, path('M0-26L8-10L26-12L14 2L24 18L6 14L0 30L-6 14L-24 18L-14 2L-26-12L-8-10Z', '#ffe06a') + text(0, 11, '!', 30, C.tomato));
const fronts = { closed, bare, rich, trouble };

/** Draws a sign over a shop's roof. There are five: money to collect, empty shelves, room for another storey, harmful neighbours, all is well. */
const sign = (color: string, inner: string): Drawing =>
  drawn(
    76,
    92,
    rect(35, 66, 6, 26, '#a8683a', 2) +
      oval(38, 40, 37, 36, dark(color, 0.3)) +
      oval(38, 37, 37, 36, color) +
      oval(38, 37, 30, 29, '#fffaf0') +
      inner,
  );
const cloud =
  oval(28, 38, 13, 11, '#8f9ab8') +
  oval(42, 33, 15, 14, '#a9b4cc') +
  oval(53, 41, 11, 9, '#8f9ab8') +
  rect(22, 38, 38, 11, '#9aa6c2', 5) +
  line('M30 54l-3 8M41 54l-3 8M52 54l-3 8', '#5aa0dc', 3);
const shelf =
  rect(17, 24, 42, 4, '#b5743f', 1) +
  rect(17, 42, 42, 4, '#b5743f', 1) +
  rect(17, 20, 4, 34, '#8a5530', 1) +
  rect(55, 20, 4, 34, '#8a5530', 1) +
  line('M55 28q-8 2-10 10', '#b9b3c8', 1.6);
const smile =
  oval(27, 33, 4, 5.5, '#4a3346') +
  oval(49, 33, 4, 5.5, '#4a3346') +
  line('M24 45q14 13 28 0', '#4a3346', 4) +
  oval(20, 43, 5, 3, '#ffb0a0') +
  oval(56, 43, 5, 3, '#ffb0a0');
const signs = [
  sign(C.sun, thing('money-bag', 38, 36, 44)),
  sign(C.tomato, shelf),
  sign(C.leaf, path('M38 14L58 36H46V58H30V36H18Z', C.leaf)),
  sign('#8f9ab8', cloud),
  sign('#7cc0e8', smile),
];

/** A shop that is being built, with two workers. */
const building =
  g(4, 0, site(284, 2, 0.6)) +
  g(66, 0, person({ ...cast.xiaosheng, hat: 'helmet', hatColor: '#ffc53a' }, { armF: [150, 20], armB: [20, 40] }, 'happy'), 0, 0.34) +
  g(226, 0, `<g transform="scale(-1 1)">${person(cast.NPCBrickWorker3!, { armF: [60, 40], armB: [54, 46] }, 'tired')}</g>`, 0, 0.34) +
  thing('brick', 196, -46, 22);

/** Draws little flags from one roof to the next, between shops that bring each other customers. */
const bunting = (width: number, count: number): Drawing => {
  const sag = (x: number) => 6 + Math.sin((x / width) * Math.PI) * width * 0.1;
  const colors = ['#e8492f', '#ffc53a', '#48a338', '#2f74c0', '#ff8fa8'];
  return drawn(
    width,
    44 + width * 0.1,
    line(`M0 6Q${width / 2} ${6 + width * 0.2} ${width} 6`, '#fff8e0', 4) +
      many(count, (i) => {
        const x = ((i + 0.5) * width) / count;
        return path(`M${x - 10} ${sag(x)}h20l-10 25Z`, colors[i % 5]!);
      }),
  );
};

/** The background of a person who reports from the street. */
const corner = drawn(
  256,
  106,
  `<clipPath id="corner">${rect(0, 0, 256, 106, '#000', 12)}</clipPath><g clip-path="url(#corner)">` +
    rect(0, 0, 256, 106, '#a9dcf4') +
    g(-34, 92, shop('dessert', 1), 0, 0.62) +
    g(146, 92, shop('kite', 1), 0, 0.62) +
    rect(0, 90, 256, 20, '#f1e1c6') +
    rect(0, 0, 256, 106, '#fff6e4', 0, 'opacity=".35"') +
    oval(192, 62, 42, 38, '#ffffff', 'opacity=".85"') +
    '</g>',
);

/** Some names are whole paths, because the code asks for these pictures by path. */
export default {
  ...Object.fromEntries(looks.map((look) => [look, small(look)])),
  ...Object.fromEntries(
    Object.entries(ornaments).map(([name, [cells, height, svg]]) => [
      `MapBuildDecorate_${name}`,
      drawn(cells * 60, height, g(0, height, svg), [10, 6, 16, 6]),
    ]),
  ),
  ...Object.fromEntries(Object.entries(fronts).map(([name, svg]) => [`front-${name}`, drawn(COVERED, 130, g(BESIDE, 130, svg), [0, 10, 0, 4])])),
  ...Object.fromEntries(signs.map((drawing, i) => [`game/mapBuild/sign/sign1_${i + 1}`, drawing])),
  'game/mapBuild/build1/building': drawn(COVERED, 180, g(BESIDE, 180, building), [12, 0, 44, 8]),
  progress: drawn(108, 12, rect(0, 0, 108, 12, C.sun, 6) + rect(8, 3, 92, 2.5, '#ffe9a0', 1)),
  corner,
  bunting1: bunting(200, 7),
  bunting2: bunting(400, 14),
  bunting3: bunting(640, 22),
} satisfies Record<string, Drawing>;
