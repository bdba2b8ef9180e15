import { area, bubble, image, text } from '@/kit/words';

export default area({ width: 92, height: 92 }, [
  bubble('slot', [], { width: 88, height: 88, x: 0, y: 0 }),
  image('spriteIcon', 52, { x: 0, y: 8 }),
  text('labelAmount', 'number', { size: 16, x: 16, y: -30 }),
]);
