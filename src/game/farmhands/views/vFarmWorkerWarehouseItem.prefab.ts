/*
 * Lays out one touchable card of a store: an icon, its amount to the right, and a centred name
 * below that shrinks when too long.
 */
import { area, bubble, group, image, text, touchable } from '@/kit/words';

export default touchable(
  'nodeTouch',
  area({ width: 144, height: 98 }, [
    bubble('card', [], { width: 142, height: 96, x: 0, y: 0 }),
    image('spriteItemIcon', 58, { x: 0, y: 14 }),
    text('labelItemAmount', 'number', { width: 60, textAlign: 'right', x: 34, y: 32 }),
    group('nodeName', text('labelItemName', 'note', { width: 126, textAlign: 'center', overflow: 'shrink' }), { x: 0, y: -32 }),
  ]),
);
