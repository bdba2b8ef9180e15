/*
 * Lays out a small card with the prize's picture above its amount.
 */
import { area, bubble, image, text } from '@/kit/words';

export default area({ width: 92, height: 112 }, [
  bubble('panel', [], { width: 92, height: 108, x: 0, y: 0 }),
  image('spriteIcon', 54, { x: 0, y: 14 }),
  text('labelAmount', 'number', { x: 0, y: -32 }),
]);
