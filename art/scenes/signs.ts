import { dark, oval, rect, text } from '../gen/svg';

/** Draws a board with words on it. `y`: lower edge of the words. */
export const board = (x: number, y: number, words: string, ground: string, size = 22): string => {
  const w = words.length * size * 1.12 + 22;
  return (
    rect(x - w / 2, y - size * 1.4, w, size * 1.5, dark(ground, 0.35), 7) +
    rect(x - w / 2, y - size * 1.4 - 4, w, size * 1.5, ground, 7) +
    text(x, y - size * 0.28 - 3, words, size, '#fff')
  );
};

/** Draws the shadow of a thing on the ground. It falls to the right. */
export const shadow = (w: number): string => oval(w * 0.08, 0, w * 0.56, w * 0.09, '#3b2a6b', 'opacity=".18"');
