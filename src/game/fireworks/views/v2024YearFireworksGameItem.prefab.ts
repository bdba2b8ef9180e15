/*
 * Lays out a card for the panel's list: one large button with icon, count and a name that shrinks
 * to fit.
 */
import { area, bubble, image, text, touchable } from '@/kit/words';

const size = { width: 97, height: 115 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 56, { x: 0, y: 16 }),
    text('labelCount', 'number', { x: 28, y: -10 }),
    text('labelName', 'note', { width: 90, textAlign: 'center', overflow: 'shrink', x: 0, y: -40 }),
  ]),
);
