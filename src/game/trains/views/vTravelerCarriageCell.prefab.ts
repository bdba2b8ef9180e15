import { area, bubble, image, text } from '@/kit/words';

const size = { width: 73, height: 90 } as const;

export default area(size, [
  bubble('insetLight', [], { ...size, x: 0, y: 0 }),
  image('spriteWagon', { width: 60, height: 62 }, { x: 0, y: 14 }),
  text('labelValue', 'note', { width: 68, textAlign: 'center', overflow: 'shrink', x: 0, y: -32 }),
]);
