import { area, bubble, image, price, text, touchable } from '@/kit/words';

const size = { width: 146, height: 202 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 84, { x: 0, y: 34 }),
    text('labelName', 'title', { width: 134, textAlign: 'center', overflow: 'shrink', x: 0, y: -34 }),
    price('labelPriceOther', { coin: 'red-knot', big: true, x: 0, y: -72 }),
  ]),
);
