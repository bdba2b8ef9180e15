/*
 * Lays out a small square reward cell with an icon and its amount.
 */
import { area, bubble, image, text } from '@/kit/words';

export default area({ width: 60, height: 60 }, [
  bubble('insetLight', [], { width: 60, height: 60, x: 0, y: 0 }),
  image('spriteIcon', 44, { x: 0, y: 4 }),
  text('labelAmount', 'note', { x: 12, y: -21 }),
]);
