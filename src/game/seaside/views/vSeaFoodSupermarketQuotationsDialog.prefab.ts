/*
 * Lays out the price board: a scrolling grid, four cards to a row.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';

export default windowDialog({ title: '今日行情', keeper: { who: 'NPCFishMan', says: '鱼没变，是价钱游走了。' }, width: 690, height: 440 }, [
  list('nodeList', { width: 640, height: 366, cell: [150, 100], columns: 4 }),
]);
