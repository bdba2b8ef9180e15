/*
 * Lays out one cost: a slot with the picture, and the two amounts joined without a gap.
 */
import { area, bubble, image, row, text } from '@/kit/words';

export default area({ width: 96, height: 26 }, [
  bubble('slot', [], { width: 96, height: 26, x: 0, y: 0 }),
  image('spriteIcon', 21, { x: -34, y: 0 }),
  row([text('labelHave', 'number', { size: 14 }), text('labelNeed', 'number', { size: 14 })], { gap: 0, x: 12, y: 0 }),
]);
