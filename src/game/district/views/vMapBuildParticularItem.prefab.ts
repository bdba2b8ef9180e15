/*
 * Lays out a row with icon, two lines of text and effect; nodeHeld starts hidden and covers the
 * plain card but stays below the content, so showing it changes just the background.
 */
import { area, bubble, column, group, image, text } from '@/kit/words';

const size = { width: 414, height: 58 };

export default area(size, [
  bubble('card', [], { ...size, padding: 0, x: 0, y: 0 }),
  group('nodeHeld', bubble('cardDone', [], { ...size, padding: 0 }), { x: 0, y: 0, hidden: true }),
  image('spriteIcon', 36, { x: -178, y: 2 }),
  column([text('labelName', 'title', { width: 210 }), text('labelDesc', 'note', { width: 210, overflow: 'shrink' })], {
    gap: 0,
    items: 'start',
    x: -42,
    y: 1,
  }),
  text('labelEffect', 'number', { width: 128, textAlign: 'right', overflow: 'shrink', x: 132, y: 1 }),
]);
