import { dark, g, light, line, mix, oval, path, rect } from '../gen/svg';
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
  // What every phone has
  call: ['telephone-receiver', '#7fd08a'],
  mail: ['envelope', '#fff3dc'],
  photos: ['framed-picture', '#a8d8ee'],
  music: ['musical-notes', '#f7b3c6'],
  map: ['world-map', '#9ad8c2'],
  bank: ['bank', '#8fb4e8'],
};

type Style = (color: string) => [tile: string, rim: string];
/** Tiles of each theme: in colour, on paper, by night. */
const styles: Record<string, Style> = {
  1: (color) => [color, color],
  2: (color) => [C.paper, mix(color, '#ffffff', 0.1)],
  3: (color) => [dark(color, 0.72), dark(color, 0.4)],
};

function tile(name: string, theme: string): Drawing {
  const [picture, color] = apps[name]!;
  const [face, rim] = styles[theme]!(color);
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

const wallpaper = (sky: string, sun: string, near: string, far: string, more = ''): Drawing => ({
  width: 308,
  height: 534,
  svg:
    `<clipPath id="glass">${rect(0, 0, 308, 534, '#000', 34)}</clipPath><g clip-path="url(#glass)">` +
    rect(0, 0, 308, 534, sky) +
    oval(251, 71, 32, 32, sun, 'opacity=".35"') +
    oval(251, 71, 22, 22, sun) +
    more +
    path('M-11 319Q79 239 179 309T329 289V549H-11Z', far) +
    path('M-11 389Q109 319 219 389T329 369V549H-11Z', near) +
    '</g>',
});
const cloud = (x: number, y: number) => oval(x, y, 30, 9, '#ffffff', 'opacity=".75"');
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

/** A phone of 330 × 556 whose glass is a hole, so that whatever lies under it gets its corners. */
const body = (face: string, edge: string, radius: number, glass: string, more: string): Drawing => ({
  width: 330,
  height: 556,
  bleed: [1, 1, 1, 10],
  svg:
    `<mask id="hole">${rect(-2, -2, 340, 570, '#fff')}${path(glass, '#000')}</mask><g mask="url(#hole)">` +
    rect(0, 8, 330, 556, C.shade, radius, 'opacity=".4"') +
    rect(0, 0, 330, 556, face, radius) +
    rect(3, 3, 324, 550, 'none', radius - 3, `stroke="${edge}" stroke-width="2.5"`) +
    more +
    '</g>',
});

const phone: Record<string, Drawing> = {
  ...Object.fromEntries(
    Object.keys(styles).flatMap((theme) => Object.keys(apps).map((name): [string, Drawing] => [`${name}${theme}`, tile(name, theme)])),
  ),
  wallpaper1: wallpaper('#6fc3ea', '#ffe08a', '#4aa187', '#57b3b0', cloud(221, 87)),
  wallpaper2: wallpaper('#ffc9a0', '#fff3c4', '#d9806a', '#f0a080', cloud(90, 130) + cloud(221, 87)),
  wallpaper3: wallpaper('#3f4a8a', '#fff3c4', '#2a3060', '#35407a', stars + oval(260, 64, 18, 18, '#3f4a8a')),
  // What lies over the screen: the body, open where the glass is
  newBody: body('#35305a', '#6c66a0', 44, 'M45 11H285A34 34 0 0 1 319 45V511A34 34 0 0 1 285 545H45A34 34 0 0 1 11 511V45A34 34 0 0 1 45 11Z', ''),
  notch: { width: 76, height: 17, svg: rect(0, 0, 76, 17, '#35305a', 8.5) },
  oldBody: body(
    '#5b6c9c',
    light('#5b6c9c', 0.4),
    34,
    'M17 24H313A6 6 0 0 1 319 30V498A6 6 0 0 1 313 504H17A6 6 0 0 1 11 498V30A6 6 0 0 1 17 24Z',
    rect(125, 10, 80, 6, '#3d4a6b', 3) + oval(226, 13, 4, 4, '#3d4a6b') + oval(227, 12, 1.5, 1.5, '#a8d8ee'),
  ),
  keyOff: {
    width: 96,
    height: 34,
    bleed: [1, 1, 1, 3],
    svg:
      rect(0, 3, 96, 34, '#3d4a6b', 17) +
      rect(0, 0, 96, 34, '#e6e9f4', 17) +
      `<g transform="translate(48 17)">${line('M-6 -6A8.5 8.5 0 1 0 6 -6M0 -10V-1', C.tomato, 3.6)}</g>`,
  },
  closed: { width: 24, height: 24, svg: oval(12, 12, 12, 12, C.ink) + g(4, 4, emoji('locked')!, 0, 0.5) },
};
export default phone;
