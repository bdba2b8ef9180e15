import { card, column, group, image, price, text } from '@/kit/words';

export default card(
  [
    column([image('spriteIcon', { width: 138, height: 180 })], { width: 140, height: 184, justify: 'end' }),
    text('labelName', 'title'),
    text('labelWorth', 'note'),
    group('nodeCost', price('labelCost')),
  ],
  { width: 154, height: 276, gap: 3, padding: 7 },
);
