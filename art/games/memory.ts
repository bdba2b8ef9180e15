import * as city from '../gen/city';
import { g, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { cast } from '../people/cast';
import { who } from '../people/closeUp';
import { type Drawing, drawn } from '../picture';
import { umbrella } from '../things/keepsakes';

const [WIDTH, LONG, HEIGHT, HORIZON] = [1440, 1640, 576, 316] as const;
/** Everything in one colour, as one remembers it. */
const dream =
  '<filter id="dream" color-interpolation-filters="sRGB"><feColorMatrix values=".16 .2 .08 0 .1 .14 .18 .08 0 .08 .2 .26 .14 0 .26 0 0 0 1 0"/></filter>' +
  '<filter id="far" x="-5%" y="-5%" width="110%" height="110%"><feGaussianBlur stdDeviation="2.4"/></filter>' +
  '<linearGradient id="skyDream" x2="0" y2="1"><stop offset="0" stop-color="#2f2a6a"/><stop offset="1" stop-color="#8a80cc"/></linearGradient>' +
  '<radialGradient id="warm"><stop offset="0" stop-color="#ffe9a8" stop-opacity=".95"/><stop offset=".35" stop-color="#ffc46b" stop-opacity=".45"/>' +
  '<stop offset="1" stop-color="#ff9a6b" stop-opacity="0"/></radialGradient>';
const remembered = (svg: string): string => `<g filter="url(#dream)">${svg}</g>`;
const glow = (x: number, y: number, rx: number, ry = rx, opacity = 1): string => oval(x, y, rx, ry, 'url(#warm)', `opacity="${opacity}"`);

/** Who else was there that evening: nobody remembers their faces. */
const passers = (
  [
    [130, 392, 'p1', '#c8bce0'],
    [330, 374, 'p19', '#ffffff'],
    [760, 372, 'p7', '#a0d0d0'],
    [1010, 380, 'p3', '#d0c8e8'],
    [1330, 384, 'p12', '#e0b0c0'],
  ] as const
)
  .map(([x, y, name, color]) => g(x, y, g(-22, -92, umbrella(color), -6, 0.98) + who(cast[name]!, {}, 'back'), 0, 0.5))
  .join('');
const puddles = (
  [
    [180, 420, 90],
    [580, 520, 120],
    [860, 402, 60],
    [1300, 500, 100],
    [350, 552, 70],
    [1040, 540, 80],
  ] as const
)
  .map(
    ([x, y, wide]) =>
      oval(x, y, wide, wide * 0.14, '#8f8ad0', 'opacity=".5"') + oval(x - wide * 0.2, y - 2, wide * 0.4, wide * 0.05, '#c4c0f0', 'opacity=".6"'),
  )
  .join('');
const wet = (width: number, houses: readonly string[]): string =>
  dream +
  rect(0, 0, width, HORIZON + 4, 'url(#skyDream)') +
  g(0, HORIZON, city.skyline(width, 9, '#6a64ac', '#8a84cc', 190)) +
  `<g filter="url(#far)">${remembered(houses.map((kind, i) => g(40 + i * 196, HORIZON + 8, city.building(kind, 3 + i * 2), 0, 0.9)).join(''))}</g>` +
  rect(0, HORIZON, width, 270, '#5a539c') +
  rect(0, HORIZON, width, 56, '#6f68b0') +
  rect(0, HORIZON + 54, width, 6, '#8a84c4') +
  many(Math.floor(width / 180), (i) => rect(40 + i * 190, 470, 96, 7, '#8a84c4', 3, 'opacity=".5"')) +
  puddles;
const street = drawn(
  WIDTH,
  HEIGHT,
  wet(WIDTH, ['noodles', 'store', 'flats', 'express', 'phones', 'store', 'noodles', 'flats']) + `<g opacity=".8">${remembered(passers)}</g>`,
);
const stairsDown =
  rect(0, -150, 190, 152, '#4a5c98', 10) +
  rect(14, -104, 162, 106, '#2b2456', 4) +
  many(6, (i) => rect(14 + i * 8, -16 - i * 15, 162 - i * 16, 18, ['#fff0b8', '#f0d898'][i % 2]!)) +
  rect(-14, -190, 218, 50, '#2f7d78', 10) +
  text(95, -155, '地铁永兴口', 30, '#fffdf4');
/** The same street on the last morning. It ends where somebody has a light on already. */
const lastMorning = (end: string): Drawing =>
  drawn(
    LONG,
    HEIGHT,
    wet(LONG, ['store', 'noodles', 'flats', 'phones', 'noodles', 'store', 'flats']) +
      glow(LONG - 130, 250, 330, 250, 0.6) +
      g(LONG - 220, HORIZON + 22, end) +
      glow(LONG - 130, 372, 240, 40, 0.55),
  );
/** Rain that has stopped in the air. */
const drops = drawn(
  WIDTH,
  HEIGHT,
  many(104, (i) => line(`M${(i * 173 + 40) % WIDTH} ${(i * 97 + 13) % 520}l-3 ${12 + (i % 4) * 4}`, '#b8b4ec', 2.6, 'opacity=".5"')),
);
/** The one thing with a light behind it. */
const door = drawn(
  420,
  420,
  dream +
    g(
      210,
      300,
      glow(0, -120, 200, 200) +
        path('M-62 0H62L150 110H-210Z', '#ffe6a6', 'opacity=".5"') +
        path('M-62 0H62L110 110H-160Z', '#fff3cc', 'opacity=".55"') +
        rect(-78, -256, 156, 258, '#8a5a3c', 10) +
        rect(-70, -248, 140, 250, '#a8683a', 7) +
        rect(-58, -236, 116, 238, '#fff6d8', 4) +
        path('M-58-236L-112-214V26L-58 2Z', '#7a4a34') +
        path('M-64-212L-104-196V-116L-64-124ZM-64-106L-104-98V-6L-64-18Z', '#5f3828') +
        oval(-102, -104, 4.5, 7, '#ffc53a') +
        rect(-84, -2, 168, 10, '#c98d5c', 4),
    ),
);
const random = rng(7);
/** What is left of somebody rises like rain that has changed its mind. */
const rises = drawn(
  200,
  280,
  many(38, (i) => {
    const [x, y, r] = [18 + random() * 164, 20 + random() * 246, 2.6 + (i % 4) * 1.2].map(Math.round) as [number, number, number];
    return path(
      `M${x} ${y - r * 2.2}C${x + r * 1.5} ${y} ${x + r} ${y + r * 1.4} ${x} ${y + r * 1.4}C${x - r} ${y + r * 1.4} ${x - r * 1.5} ${y} ${x} ${y - r * 2.2}Z`,
      ['#5fd0c6', '#fff6d8', '#9fe8e0'][i % 3]!,
      `opacity="${0.6 + (i % 3) * 0.18}"`,
    );
  }),
);
/** Left standing there: lent, so it has to be brought back. */
const lent = drawn(
  220,
  200,
  dream + glow(110, 110, 108, 84, 0.45) + oval(120, 160, 84, 12, '#3b3580', 'opacity=".5"') + g(56, 156, umbrella(), 52, 0.8),
);

/** Left lying there, with a light on the page that is empty. */
const receipts = drawn(
  220,
  200,
  dream +
    glow(110, 110, 108, 84, 0.45) +
    oval(110, 160, 84, 12, '#3b3580', 'opacity=".5"') +
    g(
      110,
      150,
      path('M-66-6L-58-62L0-54L58-62L66-6L0 4Z', '#c8422f') +
        path('M-60-12L-53-64L0-56V-2Z', '#fff6d8') +
        path('M60-12L53-64L0-56V-2Z', '#fffdf4') +
        line('M-48-50L-8-44M-49-38L-8-32M-51-26L-8-20', '#b8a88c', 3) +
        line('M0-56V-2', '#d8c8a4', 3) +
        line('M14-22L48-27', '#e8dcc0', 3),
    ),
);
/** High above everything that she could put a price on. */
const cabin = drawn(
  WIDTH,
  HEIGHT,
  dream +
    rect(0, 0, WIDTH, HEIGHT, '#e6e2f2') +
    rect(0, 0, WIDTH, 70, '#cfc8e4') +
    rect(0, 66, WIDTH, 8, '#b8b0d4') +
    many(6, (i) =>
      g(
        130 + i * 236,
        116,
        rect(-76, -16, 152, 206, '#f8f6fc', 62) +
          rect(-60, 0, 120, 174, '#7fa8e0', 52) +
          path('M-60 96Q-30 74 0 92T60 88V122Q60 174 8 174H-8Q-60 174-60 122Z', '#ffd8c0') +
          path('M-60 122Q-24 108 6 124T60 118V122Q60 174 8 174H-8Q-60 174-60 122Z', '#ffffff') +
          oval(28, 44, 13, 13, '#fff0b0'),
      ),
    ) +
    rect(0, 400, WIDTH, 180, '#8a82b4') +
    rect(0, 396, WIDTH, 8, '#a8a0cc') +
    many(5, (i) =>
      g(
        60 + i * 330,
        470,
        rect(-66, -170, 118, 150, '#5a6fb0', 26) +
          rect(-54, -158, 94, 40, '#f4f0fa', 14) +
          rect(-78, -40, 142, 46, '#4a5c98', 14) +
          rect(-60, 4, 14, 40, '#3a4878') +
          rect(36, 4, 14, 40, '#3a4878'),
      ),
    ),
);

export default {
  street,
  cabin,
  receipts,
  toTheParcels: lastMorning(city.building('express', 4, true)),
  toTheTrain: lastMorning(stairsDown),
  drops,
  door,
  rises,
  lent,
} satisfies Record<string, Drawing>;
