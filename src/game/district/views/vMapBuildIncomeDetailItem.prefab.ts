import { area, bubble, image, strip, text } from '@/kit/words';

export default area({ width: 69, height: 68 }, [
  bubble('slot', [], { width: 69, height: 68, padding: 0, x: 0, y: 0 }),
  image('spriteIcon', 38, { x: 0, y: 9 }),
  strip([text('labelAmount', 'number', { size: 13, color: 0xffffff })], { width: 61, height: 17, x: 0, y: -22 }),
]);
