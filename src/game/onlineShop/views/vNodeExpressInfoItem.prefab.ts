/*
 * Lays out a parcel as a wide card: picture, name and expected time at the left, state in the
 * middle, button at the right.
 */
import { area, bubble, image, okButton, text } from '@/kit/words';

const size = { width: 588, height: 80 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 56, { x: -250, y: 0 }),
  text('labelName', 'title', { width: 240, x: -88, y: 16 }),
  text('labelExpected', 'note', { width: 240, x: -88, y: -14 }),
  text('labelState', 'label', { x: 100, y: 0 }),
  okButton('buttonTake', '取件', { width: 104, height: 46, label: 'labelTake', x: 224, y: 0 }),
]);
