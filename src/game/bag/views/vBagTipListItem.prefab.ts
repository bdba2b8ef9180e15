import { area, bubble, column, group, image, text, touchable } from '@/kit/words';

const size = { width: 84, height: 64, x: 0, y: 0 };

export default touchable(
  'nodeTouch',
  area({ width: 84, height: 64 }, [
    bubble('tab', [], size),
    group('nodeActive', bubble('tabOn', [], size), { hidden: true }),
    column([image('spriteIcon', 30), text('labelName', 'title', { size: 17 })], { gap: 0, x: 0, y: 1 }),
  ]),
);
