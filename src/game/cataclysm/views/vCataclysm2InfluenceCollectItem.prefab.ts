/*
 * One tile of the collection grid: a slot with an icon and the influence it gives.
 */
import { area, bubble, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  area({ width: 98, height: 108 }, [
    bubble('slot', [], { width: 96, height: 106, x: 0, y: 0 }),
    image('spriteIcon', 54, { x: 0, y: 14 }),
    text('labelValue', 'number', { size: 16, x: 0, y: -34 }),
  ]),
);
