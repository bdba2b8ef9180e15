/*
 * Lays out a card with the icon at the left and the name above the result.
 */
import { area, card, column, image, text } from '@/kit/words';

const size = { width: 410, height: 84 };
export default area(size, [
  card([], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 56, { x: -160, y: 0 }),
  column([text('labelName', 'title'), text('labelResult', 'note', { width: 290 })], { gap: 4, items: 'start', x: 30, y: 0 }),
]);
