import { area, bubble, image, text } from '@/kit/words';

const size = { width: 88, height: 133 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 64, { x: 0, y: 18 }),
  text('labelName', 'note', { size: 14, width: 82, textAlign: 'center', overflow: 'shrink', x: 0, y: -46 }),
]);
