import { area, bubble, group, text, touchable } from '@/kit/words';

const size = { width: 136, height: 48 };
export default touchable(
  'buttonItem',
  area(size, [group('nodeSelect', bubble('cardOn', [], size), { x: 0, y: 0, hidden: true }), text('labelName', 'title', { x: 0, y: 0 })]),
);
