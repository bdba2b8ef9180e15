import { area, bubble, text, touchable } from '@/kit/words';

const size = { width: 280, height: 56 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    text('labelName', 'title', { width: 150, overflow: 'shrink', x: -54, y: 0 }),
    text('labelProfit', 'number', { width: 90, textAlign: 'right', overflow: 'shrink', x: 82, y: 0 }),
  ]),
);
