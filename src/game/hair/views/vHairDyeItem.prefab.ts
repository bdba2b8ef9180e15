/*
 * One cell in the list of dyes, with a highlight that starts hidden.
 */
import { area, bubble, group, image, text, touchable } from '@/kit/words';

/**
 * Leaves 3 free on each side of the 90 wide cell, since the list has no gap.
 */
const size = { width: 84, height: 84 } as const;

export default touchable(
  'buttonItem',
  area({ width: 90, height: 90 }, [
    bubble('slot', [], { ...size, x: 0, y: 0 }),
    group('nodeSelect', bubble('slotOn', [], size), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 54, { x: 0, y: 6 }),
    text('labelAmount', 'number', { size: 16, x: 22, y: -28 }),
  ]),
);
