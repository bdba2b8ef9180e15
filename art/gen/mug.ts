import { g, line, many, oval, path } from './svg';

const ink = '#4a2f3a';
const lip = '#8e2f3a';
const shut = (x: number): string => line(`M${x - 4} 1Q${x} 5 ${x + 4} 1`, ink, 2.4);
const open = (x: number): string => oval(x, 0, 3.4, 4.2, ink) + oval(x - 1, -1.6, 1.3, 1.3, '#fff');
const wide = (x: number): string => oval(x, -0.5, 5, 5.6, '#fff') + oval(x, 0, 2.4, 2.8, ink);
const smile = line('M-3 8Q0 11 3 8', ink, 2.2);

const mugs = {
  open: open(-7) + open(7) + smile,
  joy: line('M-11 1Q-7-5-3 1M3 1Q7-5 11 1', ink, 2.6) + path('M-5 6H5C5 14-5 14-5 6Z', lip) + oval(0, 11, 2.6, 1.8, '#ff8d80'),
  sleep: shut(-7) + shut(7) + oval(0, 9, 2, 2.4, lip),
  scared: wide(-7) + wide(7) + oval(0, 10, 2.6, 3.4, lip),
  cross: open(-7) + open(7) + line('M-12-7L-4-4M12-7L4-4', ink, 2.6) + line('M-4 10Q0 6 4 10', ink, 2.2),
  worried: open(-7) + open(7) + line('M-12-4L-4-8M12-4L4-8', ink, 2.4) + line('M-5 10Q-2 6 0 9T5 9', ink, 2.2),
  wink: open(-7) + shut(7) + line('M-3 8Q1 12 5 7', ink, 2.2),
} as const;
export type Mug = keyof typeof mugs;

/**
 * Draws a face for a thing, such as a fruit: two eyes and a mouth, about 24 wide, the eyes at 0. @piece drawing
 * @piece drawing
 */
export const mug = (x: number, y: number, size = 1, mood: Mug = 'open'): string =>
  g(x, y, many(2, (i) => oval(i ? 13 : -13, 6, 3.6, 2.4, '#ff7f8a', 'opacity=".55"')) + mugs[mood], 0, size);
/** Draws the letters z above a sleeper. */
export const snore = (x: number, y: number, size = 1, color = '#8a78b0'): string => g(x, y, line('M0 0h7l-7 8h7M11-12h9l-9 10h9', color, 3), 0, size);
