import { area, bubble, image, row, text, touchable } from '@/kit/words';

const size = { width: 92, height: 86 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteItemIcon', 48, { x: 0, y: 12 }),
    row([text('labelHave', 'number'), text('labelCur', 'note')], { gap: 1, width: 84, justify: 'center', x: 0, y: -28 }),
  ]),
);
