/*
 * Lays out one cell of the bucket: a card with picture, name and amount, placed from its centre.
 */
import { area, bubble, image, text } from '@/kit/words';

const size = { width: 122, height: 132 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 64, { x: 0, y: 20 }),
  text('labelName', 'note', { width: 110, textAlign: 'center', overflow: 'shrink', x: 0, y: -32 }),
  text('labelAmount', 'number', { x: 0, y: -51 }),
]);
