import { area, bubble, group, image, price, text, touchable } from '@/kit/words';

const size = { width: 144, height: 62 } as const;

export default touchable(
  'buttonCarriage',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    group('nodeTouch', bubble('cardOn', [], { ...size, x: 0, y: 0 }), { hidden: true }),
    image('spriteWagon', { width: 44, height: 44 }, { x: -46, y: 0 }),
    text('labelName', 'title', { x: 24, y: 0 }),
    group('nodeAd', price('labelPrice'), { x: 26, y: -16 }),
  ]),
);
