/*
 * Lays out one price card: the icon on the left, and name, price and trend stacked from the left
 * edge beside it.
 */
import { bubble, column, image, row, text } from '@/kit/words';

export default bubble(
  'card',
  [
    row(
      [
        image('spriteIcon', 48),
        column(
          [text('labelName', 'label', { width: 76, overflow: 'shrink' }), text('labelPrice', 'number', { size: 16 }), text('labelTrend', 'note')],
          {
            gap: 0,
            items: 'start',
          },
        ),
      ],
      { gap: 6 },
    ),
  ],
  { width: 150, height: 100, padding: 8, justify: 'center' },
);
