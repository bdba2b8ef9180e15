import { dark, light } from '../gen/svg';

// Rules for icons: a grid of 32 × 32, three tones, no outline, and two units of free space at each edge.
export { dark, g, light, line, oval, path, rect } from '../gen/svg';

/** Returns the three tones in which a thing of this colour is drawn. */
export const tones = (color: string): { face: string; shade: string; shine: string } => ({
  face: color,
  shade: dark(color, 0.24),
  shine: light(color, 0.5),
});
