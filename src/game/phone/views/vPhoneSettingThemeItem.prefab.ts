import { area, bubble, group, image, touchable } from '@/kit/words';

const size = { width: 86, height: 136 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], size),
    group('nodeCur', bubble('cardOn', [], size)),
    image('spriteIcon', { width: 70, height: 121 }, { x: 0, y: 0 }),
  ]),
);
