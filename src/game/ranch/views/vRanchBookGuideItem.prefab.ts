import { area, card, chosen, group, text, touchable } from '@/kit/words';

const size = { width: 240, height: 54 };
export default touchable(
  'buttonItem',
  area(size, [
    group('nodeUnSelect', card([], size), { x: 0, y: 0 }),
    chosen(size),
    text('labelName', 'title', { x: 0, y: 0, width: 216, textAlign: 'center', overflow: 'shrink' }),
  ]),
);
