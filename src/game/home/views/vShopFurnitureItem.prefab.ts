import { color } from '@/kit/style';
import { area, bubble, image, price, text, touchable } from '@/kit/words';

const size = { width: 200, height: 220 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 104, { x: 0, y: 42 }),
    text('labelName', 'title', { width: 180, textAlign: 'center', overflow: 'shrink', x: 0, y: -26 }),
    text('labelDesc', 'note', { width: 176, textAlign: 'center', x: 0, y: -58 }),
    price('labelPrice', { color: color.ink, x: 0, y: -94 }),
  ]),
);
