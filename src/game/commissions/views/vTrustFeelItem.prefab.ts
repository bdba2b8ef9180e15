/*
 * Lays out a toast with the neighbour's face, a whole or a broken heart, and the change.
 */
import { bubble, group, icon, image, text } from '@/kit/words';

export default bubble(
  'toast',
  [
    image('spriteIconHead', 56),
    group('nodeUp', icon('red-heart', 30)),
    group('nodeDown', icon('broken-heart', 30)),
    text('labelFeelAmout', 'name', { lineHeight: 34 }),
  ],
  { row: true, gap: 8, height: 64, padding: { left: 14, right: 24, top: 0, bottom: 0 } },
);
