/*
 * Lays out one square, touchable item slot: the icon above, and below it a strip with the owned
 * and the needed amount side by side.
 */
import { area, bubble, image, strip, text, touchable } from '@/kit/words';

const SIZE = 70;

export default touchable(
  'buttonItem',
  area({ width: SIZE, height: SIZE }, [
    bubble('slot', [], { width: SIZE, height: SIZE, padding: 0, x: 0, y: 0 }),
    image('spriteIcon', 38, { x: 0, y: 9 }),
    strip([text('labelCur', 'number', { size: 13 }), text('labelNeed', 'number', { size: 13, color: 0xffffff })], {
      width: SIZE - 8,
      height: 18,
      x: 0,
      y: -23,
    }),
  ]),
);
