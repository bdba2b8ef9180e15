import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, icon, image, pill, row, text } from '@/kit/words';

const TABS = 107;
const GOODS = 584;

/** The goods that a shop can sell, with selling speed and stock. */
export default windowDialog({ title: '货架', width: TABS + GOODS + 68, gap: 10, padding: { left: 18, right: 18, top: 40, bottom: 20 } }, [
  row(
    [
      row([image('spriteName', 36), text('labelLv', 'name')], { gap: 8 }),
      row([icon('busts-in-silhouette', 24), text('labelFlow', 'number')], { gap: 6 }),
      text('labelCountCurAndMax', 'title', { width: 270, textAlign: 'right' }),
      pill('labelGold', 'coin', { width: 140 }),
    ],
    { width: TABS + GOODS + 14, spread: true },
  ),
  row(
    [
      column([list('nodeListType', { width: TABS, height: 384, cell: [101, 44], gap: 9, padding: 5 })]),
      list('nodeListGoods', { width: GOODS, height: 384, cell: [282, 184], columns: 2, gap: 10, padding: 5 }),
    ],
    { gap: 14, items: 'start' },
  ),
]);
