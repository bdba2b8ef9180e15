import { color } from '@/kit/style';
import { area, bubble, group, image, text } from '@/kit/words';

const size = { width: 90, height: 90 } as const;

export default group(
  'nodeItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 60, { x: 0, y: 6 }),
    text('labelAmount', 'number', { x: 24, y: -30, outline: { color: color.white, width: 4 } }),
  ]),
);
