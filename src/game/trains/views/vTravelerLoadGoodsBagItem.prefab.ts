import { area, bubble, image, text, touchable } from '@/kit/words';

const size = { width: 96, height: 105 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 50, { x: 0, y: 14 }),
    text('labelBagHaveAmount', 'number', { x: 26, y: -12 }),
    text('labelValu', 'note', { width: 90, textAlign: 'center', overflow: 'shrink', x: 0, y: -36 }),
  ]),
);
