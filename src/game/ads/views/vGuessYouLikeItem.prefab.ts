/*
 * Lays out one cell, 96 by 104, with icon and name.
 */
import { card, image, text } from '@/kit/words';

export default card([image('spriteIcon', 64), text('labelName', 'note', { width: 84, textAlign: 'center', overflow: 'shrink' })], {
  width: 96,
  height: 104,
  gap: 4,
  padding: 6,
});
