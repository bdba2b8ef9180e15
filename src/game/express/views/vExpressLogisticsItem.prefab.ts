/*
 * Lays out one shelf place as a card with a row on top: place number, state icon, customer's head
 * and a line for the signature.
 */
import { area, image, row, text } from '@/kit/words';

export default area({ width: 276, height: 44 }, [
  image('spriteBg', { width: 276, height: 42 }, { path: '2d/ui/kit/card', x: 0, y: 0 }),
  row(
    [
      text('labelShelfNum', 'number', { width: 44 }),
      image('spriteState', 34),
      image('spriteHead', 34),
      text('labelSignee', 'label', { width: 144, overflow: 'shrink' }),
    ],
    {
      gap: 6,
      x: 0,
      y: 0,
    },
  ),
]);
