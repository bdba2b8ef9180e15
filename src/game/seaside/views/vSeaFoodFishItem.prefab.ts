import { area, bubble, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonFish',
  area({ width: 81, height: 81 }, [
    bubble('slot', [], { width: 81, height: 81, x: 0, y: 0 }),
    image('spriteIcon', 50, { x: 0, y: 8 }),
    text('labelWeight', 'number', { size: 14, width: 74, textAlign: 'center', overflow: 'shrink', x: 0, y: -27 }),
  ]),
);
