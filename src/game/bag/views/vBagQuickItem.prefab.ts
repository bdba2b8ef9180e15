import { area, bubble, group, icon, image, text, touchable } from '@/kit/words';

const size = { width: 82, height: 82, x: 0, y: 0 };

export default touchable(
  'buttonItem',
  area({ width: 82, height: 82 }, [
    bubble('slot', [], size),
    group('nodeSelect', bubble('slotOn', [], size), { hidden: true }),
    image('spriteIcon', 54, { x: 0, y: 6 }),
    text('labelAmount', 'number', {
      size: 16,
      width: 74,
      textAlign: 'right',
      overflow: 'shrink',
      outline: { color: 0xffffff, width: 4 },
      x: 0,
      y: -29,
    }),
    group('nodeLock', icon('locked', 36), { x: 0, y: 0, hidden: true }),
    group('nodeAd', icon('video', 40), { x: 0, y: 0, hidden: true }),
  ]),
);
