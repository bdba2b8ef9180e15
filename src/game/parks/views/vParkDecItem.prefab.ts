/*
 * Builds a 70 by 70 touchable cell whose selection mark covers the slot exactly and starts hidden.
 */
import { area, bubble, group, image, touchable } from '@/kit/words';

const size = { width: 70, height: 70 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('slot', [], { ...size, x: 0, y: 0 }),
    group('nodeSelect', bubble('slotOn', [], { ...size, x: 0, y: 0 }), { hidden: true }),
    image('spriteIcon', 50, { x: 0, y: 1 }),
  ]),
);
