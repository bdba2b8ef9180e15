/*
 * Lays out a card with an icon on the left and words that shrink to fit.
 */
import { area, bubble, image, text } from '@/kit/words';

export default area({ width: 414, height: 56 }, [
  bubble('card', [], { width: 414, height: 56, x: 0, y: 0 }),
  image('spriteIcon', 40, { x: -178, y: 1 }),
  text('labelWords', 'label', { x: 22, y: 0, width: 340, overflow: 'shrink' }),
]);
