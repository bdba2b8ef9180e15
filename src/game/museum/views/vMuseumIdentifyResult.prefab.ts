/*
 * Builds a 100 by 100 card with an icon above a name that shrinks to fit.
 */
import { area, bubble, image, text } from '@/kit/words';

export default area({ width: 100, height: 100 }, [
  bubble('card', [], { width: 94, height: 94, x: 0, y: 0 }),
  image('spriteIcon', 60, { x: 0, y: 10 }),
  text('labelName', 'note', { size: 13, width: 88, overflow: 'shrink', textAlign: 'center', x: 0, y: -34 }),
]);
