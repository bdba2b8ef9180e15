/*
 * Draws one picture, a shop front on a street with a newspaper board beside it. The layers are
 * strings made while the module loads, and the export joins them from back to front: wall, bricks,
 * board, shop, pavement. The shop's parts are placed from `SHOP` and `GROUND`, so it can be moved
 * as a whole.
 */
import { dark, light, line, many, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

const [WIDTH, HEIGHT, GROUND] = [692, 150, 120] as const;
const [WALL, WOOD, TRIM] = ['#ffdcae', '#b9824f', '#e8705a'] as const;
/** Place of the shop, in the right half of the picture. The day's newspaper hangs to its left. */
const SHOP = { x: 356, width: 324 } as const;

/**
 * Remainders scatter the strokes without a random generator. Stroke 3 starts at x = 20 + 291 = 311
 * and y = 14 + 123 % 100 = 37, and is 12 + 21 % 12 = 21 long.
 */
const bricks = many(26, (i) => line(`M${20 + ((i * 97) % 640)} ${14 + ((i * 41) % 100)}h${12 + ((i * 7) % 12)}`, dark(WALL, 0.1), 2, 'opacity=".6"'));
const paper =
  rect(10, 12, 330, 102, dark(WOOD, 0.3), 9) + rect(10, 8, 330, 102, WOOD, 9) + rect(17, 15, 316, 88, C.paper, 4) + line('M26 37H324', C.line, 2);
/**
 * Heights run from 10 to 24, and subtracting them from 106 makes the goods stand on the shelf,
 * whose top is at 106.
 */
const goods = many(17, (i) => {
  const tall = 10 + ((i * 11) % 15);
  return rect(SHOP.x + 20 + i * 13.5, 106 - tall, 11, tall, ['#ff8f6b', '#ffc53a', '#7ccf8e', '#6fb6e8', '#f48fb1'][i % 5]!, 2.5);
});
/**
 * Dividing the width by the number of stripes makes the awning span the shop exactly: 324 / 18 =
 * 18.
 */
const stripe = SHOP.width / 18;
const awning = many(18, (i) => path(`M${SHOP.x + i * stripe} 38h${stripe}v15a${stripe / 2} 8 0 0 1-${stripe} 0Z`, i % 2 ? '#fff8e9' : TRIM));
/**
 * The gleam comes before the goods and lies behind them. The awning comes after the window and the
 * door, because it hangs over their tops, and the name board covers part of the awning.
 */
const shop =
  rect(SHOP.x, 34, SHOP.width, GROUND - 34, dark(WALL, 0.16)) +
  rect(SHOP.x + 12, 52, 244, 56, '#cdeef5', 4) +
  path(`M${SHOP.x + 36} 108L${SHOP.x + 84} 52H${SHOP.x + 108}L${SHOP.x + 60} 108Z`, '#fff', 'opacity=".4"') +
  goods +
  rect(SHOP.x + 10, 106, 248, 6, light(WALL, 0.4), 2) +
  rect(SHOP.x + 266, 50, 50, GROUND - 50, TRIM, 4) +
  rect(SHOP.x + 271, 55, 40, GROUND - 55, '#e9fafb', 2) +
  rect(SHOP.x + 302, 86, 3, 13, TRIM, 1.5) +
  awning +
  rect(SHOP.x + 52, 5, 220, 35, dark(C.plate, 0.35), 9) +
  rect(SHOP.x + 52, 2, 220, 35, C.plate, 9) +
  rect(SHOP.x + 55.5, 5.5, 213, 28, 'none', 6, 'stroke="#fff6d8" stroke-width="1.6" opacity=".75"');
const pavement =
  rect(0, GROUND, WIDTH, HEIGHT - GROUND, '#f1e1c6') +
  many(12, (i) => line(`M${30 + i * 58} ${GROUND}L${18 + i * 58} ${HEIGHT}`, '#e2cdaa', 2)) +
  rect(0, GROUND, WIDTH, 4, dark('#f1e1c6', 0.2));

/**
 * The clip path rounds the corners of the whole scene, so the layers themselves may be plain
 * rectangles.
 */
export default {
  /** A shop seen from the street. The screen adds the words on its board and the people in front. */
  front: drawn(
    WIDTH,
    HEIGHT,
    `<clipPath id="front"><rect width="${WIDTH}" height="${HEIGHT}" rx="14"/></clipPath><g clip-path="url(#front)">${rect(0, 0, WIDTH, GROUND, WALL)}${bricks}${paper}${shop}${pavement}</g>`,
  ),
} satisfies Record<string, Drawing>;
