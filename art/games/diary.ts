import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing } from '../picture';
import { pot, umbrella } from '../things/keepsakes';

const [WIDTH, HEIGHT] = [850, 470];

/** Draws an open book: its cover, two pages with lines, and marks on the paper. */
const book = (cover: string, paper: string, ink: string, marks: string): Drawing => {
  const pageWidth = WIDTH / 2 - 22;
  const page = (x: number, flip: 1 | -1) =>
    g(
      x,
      0,
      path(`M0 20Q${pageWidth / 2} 4 ${pageWidth} 22V${HEIGHT - 26}Q${pageWidth / 2} ${HEIGHT - 44} 0 ${HEIGHT - 22}Z`, paper) +
        path(`M0 20Q6 18 14 17V${HEIGHT - 29}Q6 ${HEIGHT - 26} 0 ${HEIGHT - 22}Z`, dark(paper, 0.08)) +
        Array.from({ length: 11 }, (_, i) => line(`M44 ${112 + i * 28}H${pageWidth - 34}`, ink, 1.6, 'opacity=".35"')).join(''),
      0,
      `${flip} 1`,
    );
  return {
    width: WIDTH,
    height: HEIGHT,
    svg:
      rect(0, 10, WIDTH, HEIGHT, C.shade, 24, 'opacity=".35"') +
      rect(0, 0, WIDTH, HEIGHT, dark(cover, 0.2), 22) +
      rect(0, 0, WIDTH, HEIGHT - 6, cover, 22) +
      page(WIDTH / 2, 1) +
      page(WIDTH / 2, -1) +
      marks,
    bleed: [0, 0, 0, 14],
  };
};
const drop = (x: number, y: number, size: number) => oval(x, y, size, size * 0.82, '#8fc6dc', 'opacity=".28"');
const staple = (x: number, y: number, turn: number) =>
  g(x, y, rect(-11, -3, 22, 6, '#ffc53a', 2.5) + rect(-11, -3, 22, 2, light('#ffc53a', 0.6), 1), turn);

export default {
  /** The diary of 雨烟, a girlfriend: it has been out in the rain. */
  yuyan: book(
    '#38a8a0',
    '#fffaf0',
    '#38a8a0',
    [drop(120, 330, 30), drop(160, 372, 16), drop(690, 120, 24), drop(560, 390, 34), drop(612, 360, 12)].join(''),
  ),
  /** The diary of 七月, another girlfriend: it was torn once, and three staples hold it. */
  qiyue: book(
    '#8a6ac0',
    '#fbf3e2',
    '#a0405a',
    line('M640 40L612 96L648 142L616 190', dark('#fbf3e2', 0.35), 2.6) + staple(628, 66, 62) + staple(630, 118, -50) + staple(632, 166, 58),
  ),
  umbrella: { width: 130, height: 150, svg: g(60, 138, umbrella('#38a8a0', false), 14, 1.15) },
  pot: { width: 110, height: 120, svg: g(52, 108, pot(0, 0, '#6fb6e8', 1.15)) },
} satisfies Record<string, Drawing>;
