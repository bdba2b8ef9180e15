import { bubble, image, text } from '@/kit/words';

export default bubble(
  'card',
  [
    image('spriteIcon', 34),
    text('labelName', 'name', { width: 82, size: 18, overflow: 'shrink' }),
    text('labelWorth', 'number', { width: 54, textAlign: 'right', overflow: 'shrink' }),
  ],
  {
    row: true,
    width: 188,
    height: 54,
    padding: { left: 6, right: 8, top: 4, bottom: 4 },
    gap: 5,
  },
);
