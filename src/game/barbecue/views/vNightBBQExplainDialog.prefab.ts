/*
 * Builds the three rule pages of the grill dialog, each a picture beside a title and narrow lines
 * of text, and hands them to `workPages` with the frame, the keeper's words and the closing call.
 */
import { column, picture, row, say } from '@/kit/words';
import { workPages } from '@/world/work/workPages';

const PAGE = { width: 560, height: 240 };

/**
 * The number only picks the picture, so `page(2, …)` shows game/barbecue/page2; the order on
 * screen comes from the array below.
 */
const page = (n: number, title: string, ...lines: string[]) =>
  row(
    [
      picture(`game/barbecue/page${n}`),
      column([say(title, 'name'), ...lines.map((line) => say(line, 'body', { width: 290 }))], { gap: 12, items: 'start' }),
    ],
    { ...PAGE, gap: 22 },
  );

export default workPages(
  { title: '怎么烤串', keeper: { who: 'Maimaiti', says: '三句话，剩下的听肉的。' }, padding: { left: 20, right: 20, top: 40, bottom: 20 } },
  PAGE,
  [
    page(1, '铺满，再刷油', '点一下盘子里的串，它就躺到火上。', '拿起刷子点烤架，一笔刷一整排。'),
    page(2, '看烟，别看肉', '亮一圈就是熟了，撒上客人要的料。', '冒黑烟，就是只剩一半时间。'),
    page(3, '拖给客人', '给错了也要不回来，先看清牌子。', '谁扔鸡蛋，拿锤子请他冷静。', '大胃王不用喂，熟了他自己拿。'),
  ],
  '点火！',
);
