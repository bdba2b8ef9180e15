/*
 * Shrinks each piece of furniture for the home to a shop icon of 32 × 32, keeping its proportions.
 */
import { CELL, heightOf, homePieces } from '../scenes/homePieces';
import { g } from './shapes';

/** Furniture as icons for the shop: `home-<name>`. */
export const furniture: Record<string, string> = Object.fromEntries(
  Object.entries(homePieces).map(([name, { front, draw }]) => {
    const height = heightOf(name);
    // The longer side becomes 29. If that is the height, the base lands at 16 + 14.5 = 30.5.
    const scale = 29 / Math.max(front[0] * CELL + 2, height);
    return [`home-${name}`, g(16, 16 + (height * scale) / 2, draw, 0, scale)];
  }),
);
