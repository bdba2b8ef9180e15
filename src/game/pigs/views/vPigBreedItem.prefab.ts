import { area, bubble, chosen, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  area({ width: 174, height: 84 }, [
    bubble('card', [], { width: 174, height: 84, x: 0, y: 0 }),
    chosen({ width: 174, height: 84 }),
    image('spriteIcon', 52, { x: -54, y: 2 }),
    text('labelName', 'title', { x: 30, y: 13, width: 100, overflow: 'shrink' }),
    text('labelHaveAmount', 'note', { x: 30, y: -14, width: 104, overflow: 'shrink' }),
  ]),
);
