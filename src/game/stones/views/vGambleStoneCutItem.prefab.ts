import { area, bubble, group, image, touchable } from '@/kit/words';

const size = { width: 80, height: 80 } as const;
const here = { x: 0, y: 0 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    group('nodeSelect', bubble('cardOn', [], size), { ...here, hidden: true }),
    image('spriteIcon', 62, here),
  ]),
);
