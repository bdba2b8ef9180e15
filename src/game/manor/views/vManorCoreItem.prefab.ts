/*
 * Lays out one core as a slot with its picture and its name below, shrunk to fit.
 */
import { area, bubble, image, text } from '@/kit/words';

export default area({ width: 82, height: 82 }, [
  bubble('slot', [], { width: 78, height: 78, x: 0, y: 0 }),
  image('spriteIcon', 42, { x: 0, y: 9 }),
  text('labelName', 'note', { x: 0, y: -26, width: 74, textAlign: 'center', overflow: 'shrink' }),
]);
