import { color } from '@/kit/style';
import { area, bubble, group, icon, say, text, touchable } from '@/kit/words';
import { slotParts } from '../slotParts';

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
    group('nodeNew', bubble('ribbon', [say('新', 'note', { size: 14, color: color.white })], { height: 22, padding: { left: 6, right: 6 } }), {
      x: 30,
      y: 32,
      hidden: true,
    }),
  ]),
);
