/*
 * Builds the pictures of a phone's home screen as SVG strings when the module loads. Two tables
 * drive the icons: one holds an emoji and a colour for each app, the other turns that colour into
 * a face and a rim for each theme. The export crosses the two, so 17 apps in 3 themes give 51
 * tiles, with keys such as game/phone/GPT1. The wallpapers come from one shared landscape, apart
 * from the old one, which is drawn by hand.
 */
import { dark, g, mix, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing } from '../picture';
import { emoji } from '../things/emoji';

/** Apps by their id: the emoji and the colour of the tile. */
const apps: Record<string, [emoji: string, color: string]> = {
  GPT: ['bell', '#ffd65a'],
  wechat: ['speech-balloon', '#7fd08a'],
  zeLian: ['heart-with-arrow', '#f7b3c6'],
  setting: ['gear', '#d5d9e6'],
  news: ['newspaper', '#f3e3c2'],
  meituan: ['takeout-box', '#ffb04d'],
  delivery: ['motor-scooter', '#ffe08a'],
  taobao: ['shopping-bags', '#ff8f7a'],
  worker: ['rescue-workers-helmet', '#8fd4f5'],
  DiDi: ['taxi', '#c5e59a'],
  fund: ['chart-increasing', '#ffffff'],
  houseMoving: ['package', '#a8d8ee'],
  security: ['shield', '#b9cdf0'],
  invest: ['handshake', '#c9b6f2'],
  qiandu: ['magnifying-glass-tilted-left', '#9ad8c2'],
  mapEvent: ['building-construction', '#ffd9a0'],
  tiaole: ['clapper-board', '#ff9fb4'],
};

/**
 * The second colour shows only as a thin edge around the first, because the tile paints the face
 * on top of the rim.
 */
type Style = (color: string) => [tile: string, rim: string];
/** Colours of the tiles in each theme: 1 in colour, 2 on paper, 3 at night. */
const styles: Record<string, Style> = {
  // Face and rim are equal here, so no edge shows. Theme 2 gives every app the same paper face and
  // leaves its colour to the rim. Theme 3 darkens the face by 0.72 but the rim by only 0.4, so the
  // edge stands out.
  1: (color) => [color, color],
  2: (color) => [C.paper, mix(color, '#ffffff', 0.1)],
  3: (color) => [dark(color, 0.72), dark(color, 0.4)],
};

function tile(name: string, theme: string): Drawing {
  // Both lookups rely on the export, which takes name and theme from the keys of these same
  // tables. The exclamation marks only quiet the compiler.
  const [picture, color] = apps[name]!;
  const [face, rim] = styles[theme]!(color);
  // The shadow lies 3 lower than the tile and ends at y 59, outside the height of 56, hence the
  // bleed. The face is inset by 2.5 and its corner radius is 16 - 2.5 = 13.5, which keeps the rim
  // evenly wide round the corners. The emoji, 32 units scaled by 1.125, is 36 wide and has a
  // margin of 10.
  return {
    width: 56,
    height: 56,
    bleed: [1, 1, 1, 4],
    svg:
      rect(0, 3, 56, 56, C.shade, 16, 'opacity=".25"') +
      rect(0, 0, 56, 56, rim, 16) +
      rect(2.5, 2.5, 51, 51, face, 13.5) +
      g(10, 10, emoji(picture)!, 0, 1.125),
  };
}

/**
 * The hills run past the edges, from -11 to 329, so the clip with its round corners is needed.
 * What is passed as more lies above the sun and behind the hills; the night wallpaper uses this to
 * cover part of the sun with a disc in the colour of the sky, which leaves a crescent.
 */
const wallpaper = (sky: string, sun: string, near: string, far: string, more = ''): Drawing => ({
  width: 308,
  height: 534,
  svg:
    `<clipPath id="glass">${rect(0, 0, 308, 534, '#000', 20)}</clipPath><g clip-path="url(#glass)">` +
    rect(0, 0, 308, 534, sky) +
    oval(251, 71, 32, 32, sun, 'opacity=".35"') +
    oval(251, 71, 22, 22, sun) +
    more +
    path('M-11 319Q79 239 179 309T329 289V549H-11Z', far) +
    path('M-11 389Q109 319 219 389T329 369V549H-11Z', near) +
    '</g>',
});
const cloud = (x: number, y: number) => oval(x, y, 30, 9, '#ffffff', 'opacity=".75"');
/**
 * The stars stay at y 190 or higher, clear of the hills that are painted after them.
 */
const stars = [
  [40, 40],
  [90, 84],
  [150, 30],
  [196, 110],
  [60, 150],
  [280, 140],
  [120, 190],
]
  .map(([x, y]) => oval(x!, y!, 2.2, 2.2, '#ffffff'))
  .join('');

/** Pictures of the phone's home screen. They have a sheet of their own, because those of a phone call are needed much earlier in a life. */
export default {
  ...Object.fromEntries(
    Object.keys(styles).flatMap((theme) => Object.keys(apps).map((name): [string, Drawing] => [`game/phone/${name}${theme}`, tile(name, theme)])),
  ),
  'game/phone/wallpaper1': wallpaper('#6fc3ea', '#ffe08a', '#4aa187', '#57b3b0', cloud(221, 87)),
  'game/phone/wallpaper2': wallpaper('#ffc9a0', '#fff3c4', '#d9806a', '#f0a080', cloud(90, 130) + cloud(221, 87)),
  'game/phone/wallpaper3': wallpaper('#3f4a8a', '#fff3c4', '#2a3060', '#35407a', stars + oval(260, 64, 18, 18, '#3f4a8a')),
  // The wallpaper of the cheap phone: four shades of one colour, with the minibus that brings newcomers to the town
  'game/phone/wallpaperOld': {
    width: 308,
    height: 490,
    svg:
      rect(0, 0, 308, 490, '#dff0d0') +
      oval(238, 70, 40, 40, '#eef8e2') +
      path('M0 330Q80 250 170 320T308 300V490H0Z', '#cfe6ba') +
      path('M0 396Q110 340 220 384T308 380V490H0Z', '#bcdaa2') +
      path('M0 452Q150 420 308 444V490H0Z', '#a9cc8c') +
      g(
        176,
        398,
        rect(0, 0, 84, 40, '#8fb873', 10) +
          rect(8, 8, 18, 14, '#dff0d0', 3) +
          rect(31, 8, 18, 14, '#dff0d0', 3) +
          rect(54, 8, 22, 14, '#dff0d0', 3) +
          oval(20, 41, 9, 9, '#7aa560') +
          oval(64, 41, 9, 9, '#7aa560'),
      ),
  },
} satisfies Record<string, Drawing>;
