/*
 * Draws scenes from memories: a wet street, two versions of its last morning, a plane cabin, a lit
 * door, raindrops and things left behind. What is half forgotten passes through a filter that
 * reduces it to violet shades, while important things keep their colours and get a warm glow.
 * Filters and gradients live in the string `dream`, and a picture has to contain it before
 * `remembered` or `glow` has an effect there. `wet` brings it along for the street scenes.
 */
import * as city from '../gen/city';
import { dark, g, light, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { who } from '../people/closeUp';
import { type Drawing, drawn } from '../picture';
import { umbrella } from '../things/keepsakes';

const [WIDTH, LONG, HEIGHT, HORIZON] = [1440, 1640, 576, 316] as const;
/** Filters and lights for pictures of memories. `dream` gives a whole picture shades of one colour. */
const dream =
  '<filter id="dream" color-interpolation-filters="sRGB"><feColorMatrix values=".16 .2 .08 0 .1 .14 .18 .08 0 .08 .2 .26 .14 0 .26 0 0 0 1 0"/></filter>' +
  '<filter id="far" x="-5%" y="-5%" width="110%" height="110%"><feGaussianBlur stdDeviation="2.4"/></filter>' +
  '<linearGradient id="skyDream" x2="0" y2="1"><stop offset="0" stop-color="#2f2a6a"/><stop offset="1" stop-color="#8a80cc"/></linearGradient>' +
  '<radialGradient id="warm"><stop offset="0" stop-color="#ffe9a8" stop-opacity=".95"/><stop offset=".35" stop-color="#ffc46b" stop-opacity=".45"/>' +
  '<stop offset="1" stop-color="#ff9a6b" stop-opacity="0"/></radialGradient>';
/**
 * The filter squeezes colours into a narrow range: black becomes a dark blue of about 0.10, 0.08,
 * 0.26 and white a violet of 0.54, 0.48, 0.86. Differences in brightness survive, so shapes stay
 * readable.
 */
const remembered = (svg: string): string => `<g filter="url(#dream)">${svg}</g>`;
/**
 * The gradient stretches with the oval and fades to nothing at its rim, so flat ovals work as
 * light on the ground. Leaving out `ry` gives a circle.
 */
const glow = (x: number, y: number, rx: number, ry = rx, opacity = 1): string => oval(x, y, rx, ry, 'url(#warm)', `opacity="${opacity}"`);

/** Passers-by in a memory. They have no faces, because nobody remembers them. */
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
/**
 * Heights follow from the width: a puddle with radius 90 is 12.6 high, and its highlight sits 18
 * to the left of the middle.
 */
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
/**
 * Houses are tinted first and then blurred together, which sets them behind the sharp foreground.
 * They stand 196 apart, so the seventh begins at 1216. On the long street that leaves the right
 * end free for the building at 1420. The ground starts at the horizon and is painted after the
 * houses, so it covers their feet.
 */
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
/**
 * Passers-by are tinted and slightly transparent but not blurred, so they stand out from the
 * houses without looking fully present.
 */
const street = drawn(
  WIDTH,
  HEIGHT,
  wet(WIDTH, ['noodles', 'store', 'flats', 'express', 'phones', 'store', 'noodles', 'flats']) + `<g opacity=".8">${remembered(passers)}</g>`,
);
/**
 * Each step is 16 narrower and 15 higher than the one before, from 162 wide down to 82, which
 * makes the stairs seem to lead away. The origin is the lower left corner of the entrance.
 */
const stairsDown =
  rect(0, -150, 190, 152, '#4a5c98', 10) +
  rect(14, -104, 162, 106, '#2b2456', 4) +
  many(6, (i) => rect(14 + i * 8, -16 - i * 15, 162 - i * 16, 18, ['#fff0b8', '#f0d898'][i % 2]!)) +
  rect(-14, -190, 218, 50, '#2f7d78', 10) +
  text(95, -155, '地铁永兴口', 30, '#fffdf4');
/** Draws the same street on the last morning. `end`: the building with a light on, at the right end. */
const lastMorning = (end: string): Drawing =>
  drawn(
    LONG,
    HEIGHT,
    wet(LONG, ['store', 'noodles', 'flats', 'phones', 'noodles', 'store', 'flats']) +
      glow(LONG - 130, 250, 330, 250, 0.6) +
      g(LONG - 220, HORIZON + 22, end) +
      glow(LONG - 130, 372, 240, 40, 0.55),
  );
/** Raindrops that stand still in the air. */
const drops = drawn(
  WIDTH,
  HEIGHT,
  many(104, (i) => line(`M${(i * 173 + 40) % WIDTH} ${(i * 97 + 13) % 520}l-3 ${12 + (i % 4) * 4}`, '#b8b4ec', 2.6, 'opacity=".5"')),
);
/** A door in a memory. Only this door has light behind it. */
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
/**
 * The fixed seed gives the same drops on every load.
 */
const random = rng(7);
/** Drops that rise where a remembered person has vanished. */
const rises = drawn(
  200,
  280,
  many(38, (i) => {
    // Each drop takes two numbers from the shared sequence, x before y, so one more call would
    // move all the drops after it. The radius does not come from chance: it repeats as 3, 4, 5, 6
    // after rounding.
    const [x, y, r] = [18 + random() * 164, 20 + random() * 246, 2.6 + (i % 4) * 1.2].map(Math.round) as [number, number, number];
    // The tip lies 2.2 radii above the middle and the round end 1.4 below, so a radius of 5
    // reaches 11 up and 7 down. Colour and opacity both follow `i % 3`, which ties each colour to
    // one opacity: 0.6, 0.78 or 0.96.
    return path(
      `M${x} ${y - r * 2.2}C${x + r * 1.5} ${y} ${x + r} ${y + r * 1.4} ${x} ${y + r * 1.4}C${x - r} ${y + r * 1.4} ${x - r * 1.5} ${y} ${x} ${y - r * 2.2}Z`,
      ['#5fd0c6', '#fff6d8', '#9fe8e0'][i % 3]!,
      `opacity="${0.6 + (i % 3) * 0.18}"`,
    );
  }),
);
/** An umbrella left on the ground. It was only lent, so it has to be brought back. */
const lent = drawn(
  220,
  200,
  dream + glow(110, 110, 108, 84, 0.45) + oval(120, 160, 84, 12, '#3b3580', 'opacity=".5"') + g(56, 156, umbrella(), 52, 0.8),
);

/** Receipts left on the ground, with a light on the empty page. */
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
/** Sun, wing and clouds. One picture lies behind all windows of the plane. */
const above =
  '<linearGradient id="high" x2="0" y2="1"><stop offset="0" stop-color="#5f8fd8"/><stop offset="1" stop-color="#ffd8c0"/></linearGradient>' +
  rect(0, 90, WIDTH, 210, 'url(#high)') +
  glow(860, 168, 120, 100, 0.9) +
  oval(860, 168, 26, 26, '#fff3c0') +
  many(16, (i) => oval(i * 100 - 20, 262 + (i % 3) * 12, 96, 34 + (i % 4) * 6, i % 2 ? '#ffffff' : '#fff0e8')) +
  path('M1500 262L1130 196Q1108 190 1112 206L1500 316Z', '#c8d0e4') +
  path('M1500 262L1130 196Q1118 192 1114 198L1500 284Z', '#eef2fa') +
  path('M1112 204L1098 158L1122 160L1140 198Z', C.tomato);
const WINDOWS = 8;
/**
 * Gives the middle of a window, from 92 for the first to 1352 for the last. Clip, frames and
 * blinds all use it, so they stay in line when the spacing changes.
 */
const windowAt = (i: number): number => 92 + i * 180;
/**
 * The passenger goes in after the backrest and before the cushion and armrests, and so appears to
 * sit in the seat and not in front of it.
 */
const seat = (svg: string) =>
  oval(0, 50, 92, 10, C.shade, 'opacity=".18"') +
  rect(-56, 0, 14, 48, '#3a4878', 4) +
  rect(42, 0, 14, 48, '#3a4878', 4) +
  rect(-64, -186, 128, 186, '#4a5c98', 28) +
  rect(-64, -186, 122, 182, '#5a6fb0', 28) +
  rect(-44, -174, 84, 44, '#f4f0fa', 14) +
  svg +
  rect(-74, -30, 148, 42, '#4a5c98', 15) +
  rect(-74, -30, 148, 35, '#5f76ba', 15) +
  rect(-84, -78, 18, 66, '#6f84c4', 9) +
  rect(66, -78, 18, 66, '#6f84c4', 9);
/** Draws a passenger who sleeps under a blanket. */
const asleep = (name: string, blanket: string): string =>
  g(0, -4, who(cast[name]!, { head: 12 }, 'tired'), 0, 0.62) +
  path('M-58-62Q0-78 58-62L66 2H-66Z', dark(blanket, 0.16)) +
  path('M-58-62Q0-78 58-62L62-10H-64Z', blanket) +
  line('M-60-46Q0-60 60-46', light(blanket, 0.5), 4);
/**
 * The index decides the seat: entry 1 sits at 120 + 240 = 360. Six seats fill the cabin, as a
 * seventh would start beyond its right edge.
 */
const passengers = ['', asleep('p7', '#e8a0a8'), '', asleep('p3', '#f0c878'), asleep('p19', '#8fc4b4'), asleep('p12', '#a8b8e8')];

/** The cabin of the plane. */
const cabin = drawn(
  WIDTH,
  HEIGHT,
  dream +
    `<clipPath id="panes">${many(WINDOWS, (i) => rect(windowAt(i) - 50, 112, 100, 146, '#fff', 46))}</clipPath>` +
    rect(0, 0, WIDTH, HEIGHT, '#e6e2f2') +
    rect(0, 0, WIDTH, 58, '#cfc8e4') +
    many(6, (i) => rect(i * 244 + 6, 8, 232, 44, '#dcd6ec', 12) + rect(i * 244 + 100, 40, 44, 6, '#a8a0cc', 3)) +
    rect(0, 56, WIDTH, 8, '#b8b0d4') +
    many(WINDOWS, (i) => rect(windowAt(i) - 64, 98, 128, 174, '#f8f6fc', 58)) +
    `<g clip-path="url(#panes)">${above}</g>` +
    many(WINDOWS, (i) => (i % 3 === 1 ? rect(windowAt(i) - 50, 112, 100, 46, '#ece8f6', 30) : '')) +
    rect(0, 380, WIDTH, 200, '#8a82b4') +
    rect(0, 376, WIDTH, 8, '#a8a0cc') +
    rect(0, 476, WIDTH, 100, '#766ea4') +
    many(passengers.length, (i) => g(120 + i * 240, 420, seat(passengers[i]!))),
);

/**
 * The two last mornings are 1640 wide, and the street and cabin 1440. `drops` has the size of the
 * street and no background, so it can lie over that picture at the same scale.
 */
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
