/*
 * Lays out one dish as a card: its picture, its name and effects, and its price above the amount
 * with a button on either side. The card is 282 by 76, the cell size that both dish lists of the
 * app use, so the two have to change together.
 */
import { area, bubble, column, deco, image, row, text, touchable } from '@/kit/words';

/**
 * The touch area is 44 by 44 whatever the size of the sign inside it.
 */
const step = <const N extends string>(field: N, sign: string) => touchable(field, area({ width: 44, height: 44 }, [deco(sign, { x: 0, y: 0 })]));

export default bubble(
  'card',
  [
    image('spriteIcon', 42),
    column([text('labelName', 'label', { width: 100, overflow: 'shrink' }), text('labelEffects', 'note', { size: 14, width: 100, lineHeight: 17 })], {
      items: 'start',
      gap: 0,
    }),
    column(
      [
        text('labelPrice', 'number', { size: 16 }),
        row([step('buttonLess', 'minus'), text('labelAmount', 'number', { width: 24, textAlign: 'center' }), step('buttonMore', 'plus')], { gap: 0 }),
      ],
      { gap: 0 },
    ),
  ],
  { row: true, width: 282, height: 76, gap: 6, padding: { left: 8, right: 2, top: 4, bottom: 4 } },
);
