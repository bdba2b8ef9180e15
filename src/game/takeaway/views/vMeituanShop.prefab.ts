/*
 * Lays out one shop as a card that is a single button. Of the two signs at its right end, the
 * arrow shows at first and the clapper board is hidden, until the row is filled and picks one by
 * the shop's type.
 */
import { bubble, column, deco, group, icon, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonShop',
  bubble(
    'card',
    [
      image('spriteIcon', 44),
      column([text('labelName', 'title', { width: 170 }), text('labelDesc', 'note', { size: 14, width: 170, overflow: 'shrink' })], {
        items: 'start',
        gap: 0,
      }),
      group('nodeVideo', icon('clapper-board', 24), { hidden: true }),
      group('nodeEnter', deco('arrowRight', { width: 15, height: 20 })),
    ],
    { row: true, width: 282, height: 64, gap: 8, padding: { left: 10, right: 10, top: 4, bottom: 6 } },
  ),
);
