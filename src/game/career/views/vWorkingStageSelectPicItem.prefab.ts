import { area, bubble, deco, group, image, touchable } from '@/kit/words';

const size = { width: 90, height: 90, x: 0, y: 0 } as const;

export default touchable(
  'buttonSelect',
  area(size, [
    bubble('slot', [], size),
    group('nodeSelect', bubble('slotOn', [], size)),
    image('spriteIcon', 62, { x: 0, y: 2 }),
    group('nodeUsed', deco('checkOn', { width: 28, height: 28 }), { x: 28, y: -26 }),
  ]),
  { x: 0, y: 0 },
);
