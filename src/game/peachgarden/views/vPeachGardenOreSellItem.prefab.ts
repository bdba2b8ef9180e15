/*
 * Lays out one line of the bill: icon, purity above remaining weight, price per kilogram, and the
 * amount for the type at the right.
 */
import { bubble, column, image, row, say, text } from '@/kit/words';

export default bubble(
  'inset',
  [
    image('spriteIcon', 46),
    column(
      [
        row([say('纯度：', 'note'), text('labelPureness', 'number')], { gap: 2 }),
        row([say('剩余重量：', 'note'), text('labelWeight', 'number')], { gap: 2 }),
      ],
      {
        gap: 2,
        items: 'start',
        width: 170,
      },
    ),
    text('labelPrice', 'note', { width: 80 }),
    text('labelTotal', 'number', { width: 80, textAlign: 'right' }),
  ],
  { row: true, gap: 8, width: 436, height: 66, padding: 8 },
);
