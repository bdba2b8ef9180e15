import { area, bubble, image, text } from '@/kit/words';

const size = { width: 178, height: 60 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 42, { x: -58, y: 1 }),
  text('labelName', 'title', { x: 6, y: 1, width: 76, overflow: 'shrink' }),
  text('labelRatio', 'note', { x: 64, y: 0 }),
]);
