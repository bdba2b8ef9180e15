/*
 * Lays out a title as one large button with picture, name, the ranks that earn it and a box for
 * the choice.
 */
import { card, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonTitle',
  card(
    [
      image('spriteIcon', 64),
      text('labelName', 'title', { width: 138, textAlign: 'center', overflow: 'shrink' }),
      text('labelHow', 'note'),
      image('spriteChosen', { width: 40, height: 36 }),
    ],
    { width: 154, height: 190, gap: 6, padding: 8, justify: 'center' },
  ),
);
