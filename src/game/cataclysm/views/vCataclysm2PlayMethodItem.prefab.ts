import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, group, icon, image, say, text, touchable } from '@/kit/words';

const size = { width: 158, height: 184 } as const;

export default touchable(
  'buttonItem',
  area({ width: 160, height: 186 }, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    group('nodeActive', bubble('cardOn', [], size), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 70, { x: 0, y: 38 }),
    text('labelLevel', 'number', { x: -46, y: 74 }),
    text('labelName', 'title', { width: 146, textAlign: 'center', overflow: 'shrink', x: 0, y: -18 }),
    bar('progressBarExp', { width: 128, height: 16, fill: color.leaf, x: 0, y: -46 }),
    text('labelExp', 'number', { size: 15, x: 0, y: -68 }),
    group('nodeLock', icon('locked', 34), { x: 48, y: 62, hidden: true }),
    group('nodeMaxLevel', bubble('badgeSun', [say('到顶了', 'label')], { height: 28, padding: { left: 12, right: 12 } }), {
      x: 0,
      y: -50,
      hidden: true,
    }),
  ]),
);
