/*
 * Lays out one notebook cell, a card with the icon left and the title right.
 */
import { area, bubble, image, text } from '@/kit/words';

const size = { width: 186, height: 78 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 58, { x: -54, y: 0 }),
  text('labelTitle', 'title', { x: 34, y: 0, width: 108, textAlign: 'center', overflow: 'shrink' }),
]);
