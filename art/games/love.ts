/*
 * Puts together SVG strings for a phone held sideways, the thumb over its glass, six cards with
 * women and a sheet for two people. `card` paints sky and art inside a rounded clip, and `her`
 * turns a name from `cast` into a figure for that art. The pictures are built once, when the
 * module loads, and the cards share a counter that gives each clip path its own id.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Feeling, type Holding, who } from '../people/closeUp';
import { type Drawing, drawn } from '../picture';
import { emoji } from '../things/emoji';
import { loupe, pot, umbrella } from '../things/keepsakes';

const SKIN = '#ffd2a6';

// ——— the phone, held sideways

const [W, H] = [892, 466];
/**
 * A `flip` of -1 mirrors the fingers for the right edge. They span -30 to 30 around the left edge
 * of the phone and are drawn first, so the body hides their inner half.
 */
const knuckles = (x: number, flip: 1 | -1): string =>
  g(
    x,
    0,
    [138, 188, 238, 286].map((y, i) => rect(-26, y, 60, 44, dark(SKIN, 0.1 + i * 0.015), 22) + rect(-24, y, 52, 38, SKIN, 19)).join(''),
    0,
    `${flip} 1`,
  );
/**
 * The top of a band lies 240 to the right of its foot, so the bands have to start far left of the
 * screen to fill its lower left corner. Band 1 runs from -210 at the foot to 30 at the top.
 */
const stripes = Array.from({ length: 20 }, (_, i) =>
  path(`M${i * 90 - 300} ${H}L${i * 90 - 60} 0H${i * 90 - 20}L${i * 90 - 260} ${H}Z`, '#fff4f6'),
).join('');
const phone = drawn(
  W,
  H,
  knuckles(-4, 1) +
    knuckles(W + 4, -1) +
    rect(0, 10, W, H, C.shade, 50, 'opacity=".45"') +
    rect(0, 0, W, H, '#35305a', 50) +
    rect(3, 3, W - 6, H - 6, 'none', 47, `stroke="${light('#35305a', 0.25)}" stroke-width="2.5"`) +
    `<clipPath id="glass">${rect(13, 13, W - 26, H - 26, '#000', 38)}</clipPath><g clip-path="url(#glass)">${rect(0, 0, W, H, '#ffe6ec')}${stripes}` +
    `${rect(0, 0, W, 68, '#f2879f')}${rect(0, 66, W, 5, '#d8627c')}</g>`,
  [40, 0, 40, 14],
);
/** The thumb that holds the phone, drawn over the phone's glass. */
const thumb = drawn(
  200,
  240,
  g(
    164,
    60,
    path('M-150 96C-120 20-74-16-26-34C6-46 30-30 24-6C18 12-16 26-34 50C-52 78-60 120-64 190H-170Z', dark(SKIN, 0.14)) +
      path('M-154 90C-124 14-78-22-30-38C0-48 22-34 16-12C10 6-20 20-40 44C-60 72-66 116-70 190H-174Z', SKIN) +
      path('M-8-40C8-42 18-32 14-18C6-16-10-24-8-40Z', '#ffe8d4'),
    6,
  ),
);

// ——— cards with the girlfriends

const CARD = { width: 240, height: 140 } as const;
const figure = (x: number, y: number, size: number, svg: string): string => g(x, y, svg, 0, size);
/**
 * Takes the middle of the flower, while `g` places its corner. A tulip at 37, 83 with size 46
 * moves to 14, 60 and is scaled by 46 / 32 = 1.4375.
 */
const flower = (name: string, x: number, y: number, size: number): string => g(x - size / 2, y - size / 2, emoji(name) ?? '', 0, size / 32);
/**
 * Pictures can share one page, where a repeated id would make a card use the clip path of another.
 */
let cards = 0;
/**
 * The art is shifted by 11 to the left and up. A figure at y 240 therefore stands at 229, far
 * below the edge at 140, and the clip leaves only its upper part.
 */
const card = (sky: string, art: string): Drawing => {
  const id = `card${cards++}`;
  const { width, height } = CARD;
  return drawn(
    width,
    height,
    `<clipPath id="${id}">${rect(0, 0, width, height, '#000', 12)}</clipPath>` +
      `<g clip-path="url(#${id})">${rect(0, 0, width, height, sky)}${oval(120, 160, 130, 70, light(sky, 0.4))}${g(-11, -11, art)}</g>`,
  );
};
const her = (name: string, pose: Parameters<typeof who>[1], face: Feeling, more?: Holding): string => who(cast[name]!, pose, face, more);
/**
 * The matrix ignores the incoming colours and keeps alpha, so whatever is painted turns into one
 * flat mauve, about 167, 159, 187. Without sRGB the filter would reckon in linear light and the
 * mauve would come out paler.
 */
const shadowOf = (name: string): Drawing =>
  card(
    '#cfc8dc',
    '<filter id="shadow" color-interpolation-filters="sRGB"><feColorMatrix values="0 0 0 0 .655 0 0 0 0 .624 0 0 0 0 .733 0 0 0 1 0"/></filter>' +
      `<g filter="url(#shadow)">${figure(130, 240, 0.88, her(name, {}, 'quiet'))}</g>`,
  );
const eyeBehindGlass = oval(0, 0, 11, 13.5, '#43261f') + oval(-1, 5, 7, 5, '#8a5138') + oval(4, -6, 4, 4.2, '#fff');

export default {
  phone,
  thumb,
  card4: card(
    '#cbbdf0',
    rect(0, 96, 270, 8, '#8a6ac0') +
      pot(38, 98, '#6fb6e8', 0.7) +
      pot(232, 98, '#e8f0fb', 0.74) +
      figure(
        140,
        236,
        0.88,
        her('NPCqiaoqiyue', { armF: [150, 22], armB: [50, 50], head: 4 }, 'appraising', { head: g(-10, -45, loupe(eyeBehindGlass), 28) }),
      ),
  ),
  card11: card(
    '#bfe8c0',
    flower('tulip', 37, 83, 46) +
      flower('sunflower', 75, 95, 46) +
      flower('hibiscus', 227, 83, 46) +
      flower('blossom', 195, 97, 46) +
      figure(130, 247, 0.78, her('NPCTingEr', { armF: [60, 84], armB: [70, 70], head: -3 }, 'laughing')),
  ),
  card18: card(
    '#a8dce4',
    Array.from({ length: 16 }, (_, i) => line(`M${(i * 61) % 256} ${(i * 37) % 130}l-4 13`, '#e4f6fa', 3)).join('') +
      g(172, 128, umbrella(), 9, 0.86) +
      figure(122, 240, 0.88, her('NPCGuDaVuz', { armF: [-8, 14], armB: [96, 60], head: 2 }, 'wink')),
  ),
  // Shadows of the three women, for the time before the player knows them. Only their hair differs.
  stranger4: shadowOf('NPCqiaoqiyue'),
  stranger11: shadowOf('NPCTingEr'),
  stranger18: shadowOf('NPCGuDaVuz'),
  /** A sheet with room for two people. */
  sheet: drawn(
    500,
    300,
    rect(0, 6, 500, 300, C.shade, 26, 'opacity=".22"') +
      rect(0, 0, 500, 300, '#fffaf0', 26) +
      rect(8, 8, 484, 284, 'none', 20, 'stroke="#ffb3c4" stroke-width="3" stroke-dasharray="2 9" stroke-linecap="round"') +
      oval(250, 252, 190, 22, '#ffdbe2') +
      g(250, 70, path('M0 12C-22-4-13-18 0-8C13-18 22-4 0 12Z', C.mood), 0, 1.8),
    [0, 0, 0, 8],
  ),
} satisfies Record<string, Drawing>;
