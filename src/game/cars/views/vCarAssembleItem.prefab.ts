import { area, bubble, chosen, image, text, touchable } from '@/kit/words';

const size = { width: 168, height: 104 } as const;

export default touchable(
  'buttonItem',
  area({ width: 176, height: 107 }, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', { width: 128, height: 75 }, { x: 0, y: 12 }),
    text('labelName', 'name', { size: 17, width: 108, overflow: 'shrink', x: -22, y: -36 }),
    text('labelAmount', 'number', { size: 15, x: 60, y: -36 }),
  ]),
);
