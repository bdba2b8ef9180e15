/*
 * Lays out one 82 by 82 cell of the bag, which takes taps as a whole. The badges for days left,
 * damage and newness start hidden, and the view turns them on per item.
 */
import { area, bubble, group, icon, text, touchable } from '@/kit/words';
import { newRibbon, slotParts } from '../slotParts';

export default touchable(
  'buttonItem',
  area({ width: 82, height: 82 }, [
    ...slotParts(82, 54, 16),
    group('nodeLeftDay', bubble('chip', [text('labelLeftDay', 'note', { size: 14 })], { height: 22, padding: { left: 7, right: 7 } }), {
      x: -20,
      y: 33,
      hidden: true,
    }),
    group('nodeBad', icon('wrench', 28), { x: -24, y: -25, hidden: true }),
    group('nodeNew', newRibbon(), { x: 30, y: 32, hidden: true }),
  ]),
);
