import { color } from '@/kit/style';
import { area, bubble, group, icon, image, say, text, touchable } from '@/kit/words';

const size = { width: 82, height: 82, x: 0, y: 0 };
const rim = { color: 0xffffff, width: 4 };

export default touchable(
  'buttonItem',
  area({ width: 82, height: 82 }, [
    bubble('slot', [], size),
    group('nodeSelect', bubble('slotOn', [], size), { hidden: true }),
    image('spriteIcon', 54, { x: 0, y: 6 }),
    text('labelAmount', 'number', { size: 16, width: 74, textAlign: 'right', overflow: 'shrink', outline: rim, x: 0, y: -29 }),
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
