/*
 * Lays out a card with an icon above its centre and an amount below.
 */
import { area, bubble, image, text } from '@/kit/words';

const size = { width: 81, height: 92 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 50, { x: 0, y: 12 }),
  text('labelAmount', 'number', { x: 0, y: -30 }),
]);
