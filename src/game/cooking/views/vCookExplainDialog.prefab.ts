/*
 * Lays out the two rule pages of the cooking game, each with a picture beside a title and two
 * lines of text.
 */
import { column, picture, row, say } from '@/kit/words';
import { workPages } from '@/world/work/workPages';

const PAGE = { width: 560, height: 240 };

/**
 * The number selects the picture, so page 1 shows page1. Both lines wrap at 280 units to leave
 * room beside it.
 */
const page = (n: number, title: string, first: string, second: string) =>
  row(
    [
      picture(`game/cooking/page${n}`),
      column([say(title, 'name'), say(first, 'body', { width: 280 }), say(second, 'body', { width: 280 })], { gap: 12, items: 'start' }),
    ],
    {
      ...PAGE,
      gap: 22,
    },
  );

export default workPages(
  { title: '怎么炒菜', keeper: { who: 'NPCHotel', says: '两句话，剩下的锅会说。' }, padding: { left: 20, right: 20, top: 40, bottom: 20 } },
  PAGE,
  [
    page(1, '火到了，再下锅', '火苗自己来回走，走进绿格就按“下锅”。', '下完一样，看下一样。越靠中间越香。'),
    page(2, '一共五朵火', '火苗走到头、按早了、按晚了，都灭一朵。', '火灭光了也不亏，材料还是你的。'),
  ],
  '开火！',
);
