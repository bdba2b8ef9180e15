import { color } from '@/kit/style';
import { area, bubble, image, text } from '@/kit/words';

/** A page of a book: a picture, with title and text beside it. */
export default area({ width: 740, height: 400 }, [
  bubble('inset', [], { width: 300, height: 330, x: -186, y: 6 }),
  image('spriteIcon', 240, { x: -186, y: 8 }),
  text('labelTitle', 'name', { width: 300, size: 27, x: 194, y: 136 }),
  text('labelText', 'body', { width: 300, size: 21, lineHeight: 34, color: color.ink, x: 194, y: -30 }),
]);
