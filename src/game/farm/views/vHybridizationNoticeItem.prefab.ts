import { color } from '@/kit/style';
import { area, icon, image, row, say, text } from '@/kit/words';

/** A line of the hybrid book: crop, gene and hybrid. */
export default area({ width: 354, height: 55 }, [
  row(
    [
      text('labelIndex', 'number', { width: 24, textAlign: 'center', color: color.ink2 }),
      image('spriteLeft', 42),
      say('+', 'title'),
      image('spriteRight', 42),
      icon('right-arrow', 20),
      image('spriteProduct', 44),
      text('labelName', 'label', { width: 92, overflow: 'shrink' }),
    ],
    { gap: 7, x: 0, y: 2 },
  ),
]);
