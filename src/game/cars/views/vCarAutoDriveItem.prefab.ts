import { bubble, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  bubble('card', [image('spriteIcon', 36), text('labelName', 'name', { size: 18 })], { row: true, width: 184, height: 58, gap: 8, padding: 8 }),
);
