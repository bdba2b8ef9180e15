import { bar } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { row, say, text } from '@/kit/words';

export default windowDialog(
  { title: '提交物资', keeper: { who: 'Director', says: '菜放左边，毛放右边。', face: 'smile' }, width: 840, height: 470, gap: 12 },
  [
    row([say('全镇温饱', 'title'), bar('progressBarTotal', { width: 430, height: 18 }), text('labelTotal', 'number')], { gap: 14 }),
    list('nodeList', { width: 790, height: 340, cell: [380, 104], columns: 2, gap: 10 }),
  ],
);
