/*
 * Builds one wide street picture as a single SVG string when the module loads. The list of plants
 * and wall colours is first turned into finished houses, each drawn around a point on the ground
 * line and moved into place. The street then stacks its layers from back to front, so the order of
 * the joined strings decides what covers what. The houses come after the grass strip and before
 * the pavement, which hides the lower half of their doorsteps.
 */
import * as city from '../gen/city';
import { dark, g, light, line, many, oval, path, rect } from '../gen/svg';
import type { Drawing } from '../picture';
import { icon } from '../things/emoji';

/**
 * FLOOR is the y of the ground line. The pavement starts there and is 210 high, and 366 + 210 =
 * 576 fills the picture to its lower edge, so these numbers must change together.
 */
const [WIDTH, HEIGHT, FLOOR] = [2400, 576, 366] as const;

/** The plant beside each door of the street, and the colour of the wall there. */
const doors = (
  [
    ['sunflower', '#ffd98a'],
    ['potted-plant', '#f0b08a'],
    ['lotus', '#e8e0f4'],
    ['cactus', '#b9cdf0'],
    ['rose', '#f4c7a0'],
    ['blossom', '#fff0d4'],
    ['hibiscus', '#c8e4c0'],
    ['seedling', '#d8ccb8'],
    ['hyacinth', '#d0c4ec'],
    ['blossom', '#f7d47a'],
    ['herb', '#a9dccf'],
    ['cherry-blossom', '#bfe0f4'],
    ['tulip', '#f8c4d0'],
    ['sheaf-of-rice', '#d8c49a'],
  ] as const
).map(([flower, wall], i) => {
  // The height repeats every three houses: 180, 206, 232. In the paths below, the minus before the
  // height is both sign and separator, so the height must stay above 98 for the window lines to
  // remain valid. The last house stands at 160 + 13 * 160 = 2240 and its roof ends at 2326, inside
  // the width of 2400.
  const [high, roof] = [180 + (i % 3) * 26, dark(wall, 0.45)];
  return g(
    160 + i * 160,
    FLOOR,
    rect(-74, -high, 148, high, wall) +
      rect(52, -high, 22, high, dark(wall, 0.1)) +
      path(`M-86-${high - 4}L-64-${high + 46}H64L86-${high - 4}Z`, roof) +
      line(`M-76-${high + 18}H76`, light(roof, 0.2), 4) +
      rect(-58, -high + 24, 50, 50, '#fff6d8', 4) +
      line(`M-33-${high - 24}V-${high - 74}M-58-${high - 49}H-8`, roof, 4) +
      rect(2, -104, 50, 104, roof, 6) +
      rect(8, -98, 38, 40, light(roof, 0.25), 4) +
      oval(42, -46, 4, 4, '#ffc53a') +
      rect(-4, -4, 62, 8, '#e6d3ae', 3) +
      path('M-56-26H-16L-22 0H-50Z', '#c8744a') +
      icon(flower, -60, -72, 48),
  );
});
/** Fourteen doors, each with a plant beside it. */
const street: Drawing = {
  width: WIDTH,
  height: HEIGHT,
  svg:
    '<linearGradient id="morning" x2="0" y2="1"><stop offset="0" stop-color="#8fd2f0"/><stop offset="1" stop-color="#fff0d0"/></linearGradient>' +
    rect(0, 0, WIDTH, FLOOR, 'url(#morning)') +
    g(0, FLOOR - 10, city.skyline(WIDTH, 12, '#b8d4e8', '#d4e8f4', 250)) +
    many(6, (i) =>
      g(200 + i * 420, 60 + (i % 2) * 26, oval(0, 0, 60, 18, '#ffffff', 'opacity=".8"') + oval(26, -12, 34, 18, '#ffffff', 'opacity=".8"')),
    ) +
    rect(0, FLOOR - 30, WIDTH, 40, '#a4d86e') +
    doors.join('') +
    rect(0, FLOOR, WIDTH, 210, '#f0dcb8') +
    rect(0, FLOOR, WIDTH, 8, '#d8bc90') +
    many(110, (i) => rect(((i * 131) % WIDTH) - 10, FLOOR + 24 + Math.floor(i / 22) * 40, 84, 7, '#e2caa0', 3)) +
    many(26, (i) => icon(['cherry-blossom', 'blossom', 'seedling'][i % 3]!, 40 + i * 94, FLOOR + 184 - (i % 2) * 8, 24)),
};

export default { street } satisfies Record<string, Drawing>;
