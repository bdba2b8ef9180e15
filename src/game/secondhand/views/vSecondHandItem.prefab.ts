import { area, bubble, chosen, image, text, touchable } from '@/kit/words';

const size = { width: 81, height: 81 } as const;
const here = { x: 0, y: 0 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    chosen(size),
    image('spriteIcon', 56, here),
    text('labelAmount', 'number', { x: 24, y: -26 }),
  ]),
);
