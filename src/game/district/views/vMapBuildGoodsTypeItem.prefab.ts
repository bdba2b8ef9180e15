import { area, bubble, group, text, touchable } from '@/kit/words';

const size = { width: 101, height: 44 };

export default touchable(
  'buttonType',
  area(size, [
    group('nodeOff', bubble('tab', [], { ...size, padding: 0 }), { x: 0, y: 0 }),
    group('nodeOn', bubble('tabOn', [], { ...size, padding: 0 }), { x: 0, y: 0 }),
    text('labelType', 'title', { x: 0, y: 2 }),
  ]),
);
