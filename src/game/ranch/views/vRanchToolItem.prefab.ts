/*
 * Lays out a slot for a tool, with a frame for the chosen one, an icon, the amount and a
 * durability bar at the lower edge.
 */
import { bar } from '@/kit/controls';
import { area, bubble, group, image, text, touchable } from '@/kit/words';

const size = { width: 76, height: 74 };
export default touchable(
  'buttonItem',
  area(size, [
    bubble('slot', [], { ...size, x: 0, y: 0 }),
    group('nodeSelect', bubble('slotOn', [], size), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 44, { x: 0, y: 6 }),
    text('labelAmount', 'note', { x: 20, y: -14 }),
    group('nodeDurability', bar('barDurability', { width: 58, height: 9 }), { x: 0, y: -28 }),
  ]),
);
