/*
 * Lays out the page of prizes, with the opponent and the level on the left and the list beside
 * them. Its cells match the item's own area, and eight fit in the width: 8 × 85 + 7 × 6 = 722 of
 * 728.
 */
import { bar } from '@/kit/controls';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, card, column, text } from '@/kit/words';

export default fullScreenDialog({ title: '闯关奖励', ground: 'game/doudizhu/yard' }, [
  area({ width: 984, height: 492 }, [
    standing('opponent', { who: 'NPCGodizhulaotou', says: '' }, { x: -376, y: -124, width: 230, widest: 200 }),
    card([text('labelLevel', 'name'), column([bar('progressBarExp', { width: 190, height: 15 }), text('labelExp', 'number')], { gap: 3 })], {
      x: -344,
      y: 196,
      row: true,
      gap: 14,
      padding: { left: 18, right: 18, top: 8, bottom: 10 },
    }),
    list('nodeList', { width: 728, height: 300, cell: [85, 290], rows: 1, gap: 6, x: 120, y: -6 }),
  ]),
]);
