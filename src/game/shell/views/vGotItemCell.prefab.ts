import { card, image, text } from '@/kit/words';

export default card(
  [image('spriteIcon', 56), text('labelName', 'label', { width: 92, textAlign: 'center', overflow: 'shrink' }), text('labelAmount', 'number')],
  { width: 104, height: 128, gap: 2, padding: 8 },
);
