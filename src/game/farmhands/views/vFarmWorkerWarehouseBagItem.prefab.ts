import { area, bubble, image, text, touchable } from '@/kit/words';

export default touchable(
  'nodeTouch',
  area({ width: 96, height: 100 }, [
    bubble('slot', [], { width: 92, height: 92, x: 0, y: 0 }),
    image('spriteIcon', 60, { x: 0, y: 6 }),
    text('labelBagHaveAmount', 'number', { width: 76, textAlign: 'right', x: 0, y: -32 }),
  ]),
);
