/*
 * Lays out the tile of one prop: card, selection mark, place for the picture, stars, count and
 * ribbon, with later parts over earlier ones. vHappyFightBag switches the five stars by their
 * index and shows the ribbon, hidden here, for a prop that is in the bag.
 */
import { area, bubble, chosen, group, icon, row, say, spot, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  area({ width: 94, height: 94 }, [
    bubble('card', [], { width: 94, height: 94, x: 0, y: 0 }),
    chosen({ width: 94, height: 94 }),
    spot('nodeRoot', { x: 0, y: 2 }),
    group(
      'nodeStars',
      row(
        [1, 2, 3, 4, 5].map(() => icon('star', 14)),
        { gap: 0 },
      ),
      { x: -10, y: 37 },
    ),
    text('labelCount', 'number', { size: 15, x: 28, y: -35, outline: { color: 0xffffff, width: 3 } }),
    group(
      'nodeTagBagIng',
      bubble('ribbon', [say('已放入', 'note', { size: 13, color: 0xffffff })], { padding: { left: 8, right: 8, top: 2, bottom: 3 } }),
      { x: -18, y: -36, hidden: true },
    ),
  ]),
);
