/*
 * Draws the pictures for a game about a small game studio: the loft by day and by night, desks and
 * a server rack, what the screen on the wall shows, and a window view for each result. Everything
 * becomes SVG text while the module loads. One function draws both lofts from a set of colours,
 * and others wrap desks and views around content passed in as strings. Small objects come through
 * a helper that fails at once if a picture is missing, so a wrong name shows up on import and not
 * in play. Scattered details come from arithmetic or a seed, which keeps the pictures the same on
 * every run.
 */
import { skyline } from '../gen/city';
import { dark, g, light, line, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { drawnThings } from '../things/drawn';
import { emoji } from '../things/emoji';

/**
 * x and y are the centre of the thing, and size is its width in the picture.
 */
const thing = (name: string, x: number, y: number, size: number, turn = 0): string => {
  // Own drawings win over an emoji of the same name.
  const art = drawnThings[name] ?? emoji(name);
  if (!art) throw new Error(`no picture ${name}`);
  // The art is 32 units wide. The inner shift puts its middle at the origin first, so that turning
  // and scaling happen about the centre: a size of 36 scales by 1.125.
  return g(x, y, g(-16, -16, art), turn, size / 32);
};

// ——— the studio, around the middle of the screen

const [WIDTH, HEIGHT, FLOOR] = [1640, 672, 428] as const;
/**
 * The colours of the loft at one time of day. The two of sky are the top and the foot of a
 * gradient.
 */
interface Hour {
  sky: readonly [string, string];
  houses: string;
  windows: string;
  wall: string;
  frames: string;
  floor: string;
}
/**
 * The id names both the gradient and the clip, so the two lofts need different ones to live in one
 * document. The moon is a crescent because a second disc in the upper colour of the sky covers
 * part of it. The window bars come after the clipped view and so stand in front of it. The floor
 * has two rows of 20 boards, the second 76 lower and shifted by half a step of 46: board 23 starts
 * at x 262, y 504.
 */
const loft = ({ sky, houses, windows, wall, frames, floor }: Hour, id: string, night: boolean): Drawing =>
  drawn(
    WIDTH,
    HEIGHT,
    `<linearGradient id="${id}" x2="0" y2="1"><stop offset="0" stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/></linearGradient>` +
      rect(0, 0, WIDTH, FLOOR, wall) +
      rect(20, 96, WIDTH - 40, 308, frames, 8) +
      `<clipPath id="${id}view">${rect(28, 102, WIDTH - 56, 296, '#000', 5)}</clipPath><g clip-path="url(#${id}view)">` +
      rect(28, 102, WIDTH - 56, 296, `url(#${id})`) +
      (night
        ? oval(1228, 152, 24, 24, '#fff3c4') + oval(1238, 145, 20, 20, sky[0])
        : [200, 620, 1180, 1460]
            .map(
              (x, i) =>
                oval(x, 150 + (i % 2) * 30, 52, 13, '#fff', 'opacity=".8"') + oval(x + 24, 141 + (i % 2) * 30, 30, 14, '#fff', 'opacity=".8"'),
            )
            .join('')) +
      g(20, 398, skyline(WIDTH - 30, 6, houses, windows, 190)) +
      '</g>' +
      Array.from({ length: 8 }, (_, i) => rect(56 + i * 218, 96, 9, 308, frames)).join('') +
      rect(0, 398, WIDTH, 32, dark(wall, 0.12)) +
      rect(0, 394, WIDTH, 7, light(frames, 0.3)) +
      rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, floor) +
      Array.from({ length: 40 }, (_, i) =>
        path(`M${(i % 20) * 92 - 60 + (Math.floor(i / 20) % 2) * 46} ${FLOOR + Math.floor(i / 20) * 76}h46l-18 76h-50Z`, light(floor, 0.1)),
      ).join('') +
      oval(WIDTH / 2, 534, 500, 58, light(floor, 0.4), 'opacity=".35"'),
  );
const day: Hour = {
  sky: ['#7fd0f4', '#dff3f0'],
  houses: '#a2d3e8',
  windows: '#e6f6f8',
  wall: '#f0dcc4',
  frames: '#c8a484',
  floor: '#d8b48c',
};
/**
 * The upper colour of the sky also cuts the moon, so the sky must not change much near the top, or
 * the cut would show as a disc.
 */
const night: Hour = {
  sky: ['#2f3770', '#7a70b8'],
  houses: '#4a4a8c',
  windows: '#ffd98a',
  wall: '#4f4a86',
  frames: '#6b66a8',
  floor: '#8a7ab0',
};

// ——— desks and office things

/** Draws a desk. The things on it show whose desk it is. Its feet are at 0 | 0, in the middle of the lower edge. */
const desk = (color: string, clutter: string): Drawing =>
  drawn(
    200,
    140,
    g(
      100,
      134,
      oval(4, 0, 96, 9, C.shade, 'opacity=".25"') +
        rect(-86, -54, 10, 54, dark(color, 0.3)) +
        rect(76, -54, 10, 54, dark(color, 0.3)) +
        rect(-94, -64, 188, 14, color, 6) +
        rect(-94, -64, 188, 5, light(color, 0.4), 3) +
        clutter,
    ),
  );
/**
 * x is the middle of the monitor. The stand ends at -62, a little below the desk top at -64, so no
 * gap shows.
 */
const screen = (x: number, glow: string): string =>
  rect(x - 37, -120, 74, 52, '#33304a', 6) + rect(x - 8, -70, 14, 8, '#33304a') + oval(x, -94, 8, 8, glow) + rect(x - 31, -115, 40, 4, '#5a5680', 2);
/**
 * A thing stands on the desk if its y is about -64 minus half its size: the bowl with size 36 is
 * at -82, the cup with 22 at -74. The papers on desk3 are moved sideways in turn by 4 to look like
 * a loose pile.
 */
const desks = {
  desk1: desk('#c98d5c', screen(-38, '#7dffa8') + thing('steaming-bowl', 46, -82, 36) + thing('hot-beverage', 78, -74, 22)),
  desk2: desk('#b5805a', screen(-38, '#ffd45e') + thing('artist-palette', 38, -80, 30) + thing('paintbrush', 68, -82, 28, -20)),
  desk3: desk(
    '#c98d5c',
    screen(-38, '#8fd4f5') + [0, 1, 2, 3].map((i) => rect(26 + (i % 2) * 4, -70 - i * 6, 44, 6, i % 2 ? '#fff' : '#ffe9bd', 1)).join(''),
  ),
  desk4: desk('#b5805a', screen(-38, '#ff9fb4') + thing('potted-plant', 40, -86, 40) + thing('hot-beverage', 74, -74, 22)),
};
/**
 * Five units, 29 apart, with four lights each. A light is yellow where i * 3 + k can be divided by
 * 4, which is one in each unit, and it moves one place to the right from unit to unit until it
 * starts again in the fifth.
 */
const rack = drawn(
  130,
  180,
  g(
    62,
    172,
    oval(4, 0, 62, 8, C.shade, 'opacity=".28"') +
      rect(-54, -161, 108, 161, '#33304a', 8) +
      rect(40, -161, 14, 161, '#26243a', 6) +
      Array.from(
        { length: 5 },
        (_, i) =>
          rect(-46, -151 + i * 29, 82, 23, '#4a4668', 4) +
          [0, 1, 2, 3].map((k) => oval(-36 + k * 12, -139 + i * 29, 3.6, 3.6, (i * 3 + k) % 4 ? '#7dffa8' : '#ffd45e')).join('') +
          line(`M16 ${-143 + i * 29}h14m-14 7h14`, '#6b6690', 2.5),
      ).join(''),
  ),
);
/**
 * The origin is near the middle of the flame and not at its foot, unlike the things that stand on
 * the floor.
 */
const flame = drawn(
  50,
  70,
  g(
    24,
    36,
    path('M0 32C-26 32-26 6-12-8C-10 2-4 2-2-4C-8-20 4-30 8-34C8-22 24-10 22 10C20 24 14 32 0 32Z', '#ff8a2b') +
      path('M0 30C-14 30-14 12-4 4C-2 10 4 8 6 2C14 12 14 30 0 30Z', '#ffd45e'),
  ),
);

// ——— the screen on the wall

const [SCREEN_W, SCREEN_H] = [458, 212] as const;
/**
 * The dark glass is 462 by 216, so a screen picture of 458 by 212 placed at 10 | 10 leaves an even
 * edge of 2.
 */
const frame = drawn(
  486,
  244,
  rect(8, 10, 478, 232, C.shade, 16, 'opacity=".3"') +
    rect(0, 0, 478, 232, '#2a2748', 16) +
    rect(8, 8, 462, 216, '#1c1a36', 9) +
    rect(179, 228, 120, 10, '#2a2748', 4),
);
const cloud = (x: number, y: number, k: number): string => g(x, y, rect(-28, -6, 56, 13, '#fff', 6) + rect(-14, -15, 32, 14, '#fff', 6), 0, k);
/**
 * Clouds and hills shared by the level and the empty land, so that the background stays the same
 * when one replaces the other.
 */
const sky =
  rect(0, 0, SCREEN_W, SCREEN_H, '#8fd4f5') +
  cloud(64, 40, 1) +
  cloud(204, 28, 0.8) +
  cloud(354, 44, 1) +
  path('M0 212V140L60 100L140 150L240 90L340 140L458 80V212Z', '#b5e2c0');
/**
 * The remainders scatter 26 bricks without chance: brick 1 lies at x 71, y 185. Their y starts at
 * 178, just below the grass, which ends at 176.
 */
const bricks = Array.from({ length: 26 }, (_, i) => rect(10 + ((i * 61) % 440), 178 + ((i * 37) % 30), 16, 8, '#b05f30', 2)).join('');
/** The board in the game studio on which ideas are collected: a plan, question marks, and notes. */
const board = drawn(
  SCREEN_W,
  SCREEN_H,
  rect(0, 0, SCREEN_W, SCREEN_H, '#fffdf6') +
    Array.from({ length: 16 }, (_, i) => line(`M${i * 30 + 4} 0V212`, '#e6eef4', 1.5)).join('') +
    Array.from({ length: 7 }, (_, i) => line(`M0 ${i * 30 + 14}H458`, '#e6eef4', 1.5)).join('') +
    line('M20 176C60 160 80 188 120 172S190 190 236 168S330 186 438 160', '#8a94b0', 3.5) +
    [
      [20, 18, '#ffe27a', 4],
      [82, 28, '#ffb6c4', -5],
      [372, 20, '#a8e6c0', 5],
      [386, 84, '#a9d8f4', -4],
    ]
      .map(([x, y, color, turn]) =>
        g(Number(x) + 24, Number(y) + 24, rect(-24, -24, 48, 48, String(color), 3) + line('M-15-8H12M-15 2H15M-15 12H4', '#6b6480', 3), Number(turn)),
      )
      .join('') +
    line('M152 40q10-14 20 0M160 60v2', '#c05a4a', 4.5) +
    line('M318 70C330 40 350 60 340 78', '#5a86c0', 3.5) +
    path('M346 70L338 86L330 72Z', '#5a86c0'),
);
/**
 * The soil is painted before the grass, which covers its upper edge; the light line goes on last
 * as a highlight.
 */
const level = drawn(
  SCREEN_W,
  SCREEN_H,
  sky + rect(0, 168, SCREEN_W, 44, '#c8703a') + rect(0, 162, SCREEN_W, 14, '#6fbf4f') + bricks + line('M0 166H458', '#8fd86a', 4),
);
/**
 * The same view without ground, so that pieces of a level can be laid on it one by one.
 */
const land = drawn(SCREEN_W, SCREEN_H, sky);
/**
 * The legs are painted first, so the body hides their inner ends.
 */
const bug = drawn(
  34,
  28,
  g(
    17,
    15,
    line('M-9-5L-15-10M-10 1H-16M-9 6L-15 11M9-5L15-10M10 1H16M9 6L15 11', '#4a3346', 2.5) +
      oval(0, 1, 10, 10, '#d8402f') +
      line('M0-8V11', '#4a3346', 2) +
      [-5, 5].map((x) => oval(x, 3, 2.4, 2.4, '#4a3346')).join('') +
      oval(0, -9, 6, 4.5, '#4a3346') +
      oval(-2.4, -10, 1.6, 1.8, '#fff') +
      oval(2.4, -10, 1.6, 1.8, '#fff'),
  ),
);

// ——— results, seen from the window

const view = (ground: string, inner: string, frameColor: string = C.plate): Drawing =>
  drawn(
    250,
    190,
    rect(0, 5, 250, 185, dark(frameColor, 0.25), 18) +
      rect(0, 0, 250, 184, frameColor, 18) +
      `<clipPath id="pane">${rect(9, 9, 232, 166, '#000', 10)}</clipPath><g clip-path="url(#pane)">${rect(9, 9, 232, 166, ground)}${inner}</g>`,
  );
/**
 * Scatters n pieces over the upper part of a view. The same seed gives the same pattern.
 */
const confetti = (seed: number, n: number): string => {
  // Each piece draws three numbers in a fixed order: x, y and turn. One more draw would change
  // every piece after it.
  const r = rng(seed);
  return Array.from({ length: n }, (_, i) =>
    g(14 + r() * 222, 14 + r() * 110, rect(-5, -3, 10, 6, ['#ff8fa8', '#ffd45e', '#8fe0b8', '#ffffff'][i % 4]!, 1.5), r() * 180),
  ).join('');
};
/**
 * Strokes from the same kind of remainders: stroke 5 starts at x 15, y 35 and falls 18 down and 6
 * to the left.
 */
const rain = Array.from({ length: 34 }, (_, i) => line(`M${(i * 53) % 250} ${(i * 37) % 150}l-6 18`, '#c8dcf0', 2.5, 'opacity=".7"')).join('');
/**
 * Reaches down to 192, past the pane, which ends at 175; the clip of the view cuts off the rest.
 */
const table = (color: string): string => rect(0, 142, 250, 50, color) + rect(0, 138, 250, 8, light(color, 0.4));
/**
 * Within a view, later strings lie in front. Confetti stands before the table or phone in the list
 * and so falls behind them, but comes last in the rocket view and flies in front. The lamp names
 * no frame colour and gets the default one.
 */
const grades = {
  gradeBox: view(
    '#8a94b8',
    `${table('#a8805c')}${thing('package', 118, 106, 104)}${thing('potted-plant', 120, 48, 56)}${thing('hot-beverage', 198, 124, 40)}`,
    '#6b6f94',
  ),
  gradeRain: view('#5a6b94', `${g(0, 176, skyline(250, 4, '#4a5680', '#6b7aa4', 90))}${rain}${thing('umbrella', 124, 94, 92, -12)}`, '#5a6b94'),
  gradeNoodles: view('#ffdfae', `${table('#c98d5c')}${thing('steaming-bowl', 124, 96, 112)}`, '#c8803a'),
  gradeLamp: view(
    '#4a4a7c',
    `${oval(124, 84, 92, 80, '#ffe08a', 'opacity=".35"')}${oval(124, 80, 54, 48, '#fff3b8', 'opacity=".5"')}${table('#8a6a8c')}${thing('light-bulb', 124, 82, 96)}`,
  ),
  gradeCake: view('#ffd9e2', `${confetti(5, 22)}${table('#d89a6c')}${thing('birthday-cake', 124, 94, 116)}`, '#d8506e'),
  gradeParade: view(
    '#8fd4f5',
    `${g(0, 176, skyline(250, 9, '#a2d3e8', '#e6f6f8', 80))}${confetti(8, 34)}${thing('mobile-phone', 122, 100, 110, 8)}${thing('sparkling-heart', 186, 54, 50)}${thing('clapping-hands', 58, 130, 56)}`,
    C.leaf,
  ),
  gradeRocket: view(
    '#33386e',
    `${Array.from({ length: 22 }, (_, i) => oval((i * 67) % 250, (i * 41) % 130, 2, 2, '#fff')).join('')}${g(0, 178, skyline(250, 3, '#4a4a8c', '#ffd98a', 60))}${thing('rocket', 130, 82, 120)}${confetti(3, 16)}`,
    '#e0a020',
  ),
};
/** The stamp 录用 (accepted) on a paper. */
const good = drawn(
  150,
  110,
  g(75, 55, rect(-66, -42, 132, 84, 'none', 14, `stroke="${C.tomato}" stroke-width="7"`) + text(0, 18, '录用', 50, C.tomato), -9),
);

/**
 * The colours, the id and the flag for the moon are passed separately, so they have to be kept in
 * step by hand: the night colours with false would put clouds in a dark sky.
 */
export default {
  loftDay: loft(day, 'day', false),
  loftNight: loft(night, 'night', true),
  ...desks,
  rack,
  flame,
  frame,
  board,
  level,
  land,
  bug,
  ...grades,
  good,
} satisfies Record<string, Drawing>;
