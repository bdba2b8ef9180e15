import { badge } from '@/kit/controls';
import { area, bubble, chosen, group, image, text, touchable } from '@/kit/words';

const size = { width: 168, height: 104 } as const;

export default touchable(
  'buttonItem',
  area({ width: 176, height: 110 }, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', { width: 128, height: 75 }, { x: 0, y: 12 }),
    text('labelName', 'name', { size: 17, x: 0, y: -36 }),
    group('nodeWaiting', badge('labelWaiting'), { x: 76, y: 42, hidden: true }),
  ]),
);
