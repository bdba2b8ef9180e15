import { area, bubble, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  area({ width: 60, height: 60 }, [
    bubble('card', [], { width: 60, height: 60, x: 0, y: 0 }),
    image('spriteIcon', 38, { x: 0, y: 5 }),
    text('labelAmount', 'note', { x: 0, y: -19, width: 56, textAlign: 'right', size: 14 }),
  ]),
);
