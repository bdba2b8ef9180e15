import { C } from '../gen/tokens';
import { emoji } from './emoji';
import { dark, g, light, oval } from './shapes';

/** Returns the path of the white sign on an emoji's blue square. */
const signOf = (name: string): string => emoji(name)!.match(/fill="#f[^"]*" d="([^"]+)"/)![1]!;

/** Draws a sign without its square but with a white rim, for use between two things or on a button. */
function bare(name: string, color: string, size = 1.28): string {
  const sign = signOf(name);
  const drawn = (fill: string, more = '') => `<path d="${sign}" fill="${fill}" ${more}/>`;
  const rim = `stroke="#ffffff" stroke-width="3.4" stroke-linejoin="round"`;
  const body = g(0, 1, drawn('#ffffff', rim)) + drawn('#ffffff', rim) + g(0, 1, drawn(dark(color, 0.36))) + drawn(color);
  return g(16, 15.6, g(-16, -16, body), 0, size);
}

/** Draws a round badge with a sign, for something that is done or chosen. */
const stamp = (name: string, color: string): string =>
  oval(16, 17, 14, 14, dark(color, 0.34)) +
  oval(16, 15.4, 14, 14, color) +
  `<path d="M7 9.500A12 12 0 0 1 25 9.500" fill="none" stroke="${light(color, 0.4)}" stroke-width="1.6" stroke-linecap="round"/>` +
  g(16, 15.8, g(-16, -16, `<path d="${signOf(name)}" fill="#ffffff" stroke="#ffffff" stroke-width="1"/>`), 0, 0.92);

/** Icons of arrows, ticks and similar signs, in the colours of the game's screens. */
export const signs: Record<string, string> = {
  'right-arrow': bare('right-arrow', C.plate),
  'left-arrow': bare('left-arrow', C.plate),
  'left-right-arrow': bare('left-right-arrow', C.plate),
  'up-right-arrow': bare('up-right-arrow', C.leaf),
  'right-arrow-curving-up': bare('right-arrow-curving-up', C.leaf),
  'up-arrow': bare('up-arrow', C.leaf),
  'down-arrow': bare('down-arrow', C.tomato),
  'counterclockwise-arrows-button': bare('counterclockwise-arrows-button', C.plate, 1.16),
  'fast-forward-button': bare('fast-forward-button', C.plate),
  'play-button': bare('play-button', C.plate),
  'check-mark-button': stamp('check-mark-button', C.leaf),
};
