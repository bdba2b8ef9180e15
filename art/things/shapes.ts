import { dark, light } from '../gen/svg';

// Icons are drawn on a grid of 32 × 32, three tones, no outline, two units of air.
export { dark, g, light, line, oval, path, rect } from '../gen/svg';

/** Returns the three tones of a colour. */
export const tones = (color: string): { face: string; shade: string; shine: string } => ({
  face: color,
  shade: dark(color, 0.24),
  shine: light(color, 0.5),
});
