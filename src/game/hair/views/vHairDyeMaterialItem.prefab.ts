/*
 * One cell in the list of ingredients, 80 wide around a slot of 74, which keeps neighbours 6
 * apart.
 */
import { area, bubble, image, text, touchable } from '@/kit/words';

const size = { width: 74, height: 74 } as const;

export default touchable(
  'buttonItem',
  area({ width: 80, height: 80 }, [
    bubble('slot', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 48, { x: 0, y: 6 }),
    text('labelAmount', 'number', { size: 15, x: 18, y: -25 }),
  ]),
);
