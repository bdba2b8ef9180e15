/*
 * Lays out the reward for a range of ranks: the title's picture and the range on the left, six
 * slots for items on the right.
 */
import { area, card, column, deco, group, image, row, text, touchable } from '@/kit/words';

/**
 * Each part carries the slot's number, as in `nodeItem3`, so that the code can go through the
 * slots by index.
 */
const slot = <const I extends 1 | 2 | 3 | 4 | 5 | 6>(i: I) =>
  group(
    `nodeItem${i}`,
    column(
      [
        touchable(
          `buttonItem${i}`,
          area({ width: 56, height: 48 }, [
            group(`spriteLight${i}`, deco('rays', { width: 60, height: 60 }), { x: 0, y: 0 }),
            image(`spriteIcon${i}`, 42, { x: 0, y: 0 }),
          ]),
        ),
        text(`labelAmount${i}`, 'note'),
      ],
      { gap: 0 },
    ),
  );

/**
 * Six slots of 56 with gaps of 8 take 376, which fits beside the column of 110.
 */
export default card(
  [
    column([image('spriteTitle', 40), text('labelRankRange', 'label')], { width: 110, gap: 2 }),
    group('nodeItems', row([slot(1), slot(2), slot(3), slot(4), slot(5), slot(6)], { gap: 8 })),
  ],
  { row: true, width: 540, height: 92, gap: 12, padding: 8 },
);
