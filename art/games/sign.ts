/*
 * Draws a bamboo steamer in three states from one shared basket, with the lid placed or left out,
 * in a box of 104 × 56. What lies inside is painted before the basket, so the front wall hides its
 * lower part.
 */
import { mug, snore } from '../gen/mug';
import { dark, g, light, line, many, oval, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

const [WIDTH, HEIGHT] = [104, 56];
const bamboo = '#e6b878';
const basket =
  oval(52, 50, 46, 6, C.shade, 'opacity=".18"') +
  rect(8, 34, 88, 18, dark(bamboo, 0.16), 6) +
  rect(8, 34, 88, 15, bamboo, 6) +
  many(7, (i) => rect(14 + i * 12, 36, 3, 12, dark(bamboo, 0.12), 1)) +
  rect(8, 34, 88, 4, light(bamboo, 0.4), 2);
/**
 * `y` is the height of the rim: 33 rests on the basket, whose top is at 34, and 10 lifts the lid
 * by 23. The five ribs all end under the knob.
 */
const lid = (y: number, turn = 0): string =>
  g(
    52,
    y,
    oval(0, 0, 44, 13, dark(bamboo, 0.18)) +
      oval(0, -3, 44, 13, bamboo) +
      many(5, (i) => line(`M${-32 + i * 16}-3Q${-16 + i * 8}-14 0-15`, dark(bamboo, 0.12), 2)) +
      oval(0, -15, 8, 4, dark(bamboo, 0.3)),
    turn,
  );
const steam = (x: number): string => line(`M${x} 16q-7-6 0-12t0-12`, '#ffffff', 4, 'opacity=".9"');

/** A steamer for each day of the sign-in gifts: closed, with its lid in the air, and emptied. */
export default {
  lidShut: drawn(WIDTH, HEIGHT, basket + lid(33) + snore(76, 14, 0.5), [0, 6, 0, 0]),
  lidUp: drawn(
    WIDTH,
    HEIGHT,
    steam(30) + steam(52) + steam(74) + oval(52, 34, 36, 9, '#fff8e4') + mug(52, 28, 0.8, 'joy') + basket + lid(10, -12),
    [0, 20, 0, 0],
  ),
  lidAway: drawn(WIDTH, HEIGHT, oval(52, 35, 42, 8, dark(bamboo, 0.4)) + basket, [0, 0, 0, 0]),
} satisfies Record<string, Drawing>;
