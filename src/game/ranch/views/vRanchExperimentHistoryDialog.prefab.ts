/*
 * Lays out the window as a row: the animal in its stall with a name and a remark, and beside it
 * the list, whose cells have the size of the history item.
 */
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, column, picture, text } from '@/kit/words';

export default windowDialog({ title: '以前的菜', width: 760, row: true, gap: 16 }, [
  column(
    [
      area({ width: 264, height: 220 }, [picture('game/ranch/stall', { x: 0, y: 0 }), figure('figureCattle', 0.82, { x: 8, y: -92, right: true })]),
      text('labelName', 'title'),
      text('labelSays', 'note', { width: 250, textAlign: 'center' }),
    ],
    { gap: 8 },
  ),
  list('nodeList', { width: 420, height: 330, cell: [410, 84], gap: 6 }),
]);
