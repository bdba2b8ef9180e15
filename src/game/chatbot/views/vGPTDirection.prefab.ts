import { area, bubble, deco, image, text, touchable } from '@/kit/words';

const size = { width: 286, height: 58 } as const;

export default touchable(
  'buttonDirection',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 38, { x: -112, y: 0 }),
    text('labelTitle', 'title', { width: 180, x: 6, y: 10 }),
    text('labelDesc', 'note', { width: 180, x: 6, y: -12 }),
    deco('arrowRight', { width: 20, height: 20, x: 122, y: 0 }),
  ]),
);
