import { g } from '../gen/svg';
import { drawnThings } from './drawn';
import { emoji } from './emoji';

/** Draws an icon as a thing in a picture, with its middle at x, y. `size`: its width. */
export const thing = (name: string, x: number, y: number, size: number, turn = 0): string =>
  g(x, y, g(-16, -16, drawnThings[name] ?? emoji(name)!), turn, size / 32);
