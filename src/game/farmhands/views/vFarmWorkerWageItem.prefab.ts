import { area, bubble, image, price, text } from '@/kit/words';

export default area({ width: 180, height: 88 }, [
  bubble('card', [], { width: 178, height: 86, x: 0, y: 0 }),
  image('spriteIcon', 66, { x: -48, y: 0 }),
  text('labelName', 'label', { width: 92, textAlign: 'center', overflow: 'shrink', x: 36, y: 16 }),
  price('labelWages', { x: 36, y: -16 }),
]);
