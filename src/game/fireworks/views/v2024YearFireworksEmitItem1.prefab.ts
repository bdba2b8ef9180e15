/*
 * Lays out a card for the rack's list: the whole card is one button, and a long name shrinks to
 * fit its width.
 */
import { area, bubble, image, text, touchable } from '@/kit/words';

const size = { width: 104, height: 116 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 58, { x: 0, y: 15 }),
    text('labelAmount', 'number', { x: 32, y: -12 }),
    text('labelName', 'note', { width: 96, textAlign: 'center', overflow: 'shrink', x: 0, y: -40 }),
  ]),
);
