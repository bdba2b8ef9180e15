import { area, bubble, image, plainButton, text } from '@/kit/words';

export default area({ width: 540, height: 46 }, [
  bubble('card', [], { width: 540, height: 46, x: 0, y: 0 }),
  image('spriteIcon', 36, { x: -240, y: 0 }),
  text('labelName', 'title', { width: 340, x: -30, y: 0 }),
  plainButton('buttonDelete', '删', { width: 70, height: 44, size: 17, x: 228, y: 0 }),
]);
