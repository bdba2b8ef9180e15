/*
 * Lays out one cell of the encyclopedia's grid, an icon above a name that shrinks to fit, in the
 * 68 by 70 that the list reserves for it.
 */
import { area, bubble, chosen, image, text, touchable } from '@/kit/words';

const size = { width: 68, height: 70 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', 36, { x: 0, y: 9 }),
    text('labelName', 'note', { width: 62, textAlign: 'center', overflow: 'shrink', x: 0, y: -22 }),
  ]),
);
