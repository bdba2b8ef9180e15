import { area, bubble, image, spot } from '@/kit/words';

const size = { width: 62, height: 88 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 36, { x: 0, y: 14 }),
  spot('nodeLevel', { x: 0, y: -24 }),
]);
