import { area, group, picture, text, touchable } from '@/kit/words';

const size = { width: 101, height: 43 };

export default touchable(
  'buttonType',
  area(size, [
    group('nodeOff', picture('2d/ui/kit/tab', size), { x: 0, y: 0 }),
    group('nodeOn', picture('2d/ui/kit/tabOn', size), { x: 0, y: 0 }),
    text('labelType', 'title', { x: 0, y: 2 }),
  ]),
);
