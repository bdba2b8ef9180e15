import { area, bubble, chosen, image, text, touchable } from '@/kit/words';

const size = { width: 168, height: 130 } as const;

export default touchable(
  'buttonItem',
  area({ width: 176, height: 136 }, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', { width: 128, height: 75 }, { x: 0, y: 22 }),
    text('labelName', 'name', { size: 17, width: 154, textAlign: 'center', overflow: 'shrink', x: 0, y: -26 }),
    text('labelAmount', 'note', { x: 0, y: -48 }),
  ]),
);
