import { area, bubble, group, image, text, touchable } from '@/kit/words';

const CELL = { width: 80, height: 80 } as const;

export default touchable(
  'buttonItem',
  area({ width: 84, height: 84 }, [
    bubble('card', [], { ...CELL, x: 0, y: 0 }),
    group('nodeActive', bubble('cardOn', [], { ...CELL, x: 0, y: 0 }), { x: 0, y: 0 }),
    image('spriteIcon', 46, { x: 0, y: 8 }),
    text('labelAmount', 'number', { x: 0, y: -26 }),
  ]),
);
