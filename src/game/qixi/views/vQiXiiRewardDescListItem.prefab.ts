import { area, bubble, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonNode',
  area({ width: 74, height: 74 }, [
    bubble('slot', [], { width: 74, height: 74, x: 0, y: 0 }),
    image('spriteIcon', 48, { x: 0, y: 4 }),
    text('labelAmount', 'number', { size: 15, x: 20, y: -22 }),
  ]),
);
