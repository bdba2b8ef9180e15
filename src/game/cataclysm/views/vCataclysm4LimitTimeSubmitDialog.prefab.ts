import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { pill, row, say, space, text } from '@/kit/words';

const keeper = { who: 'Director', says: '谁缺什么，我都记着。谁给的，大家记着。', face: 'talk' } as const;

export default windowDialog({ title: '限时提交', keeper, width: 760, gap: 10, padding: { left: 22, right: 22, top: 42, bottom: 22 } }, [
  row(
    [
      say('这几天镇上缺的', 'title'),
      text('labelRest', 'note'),
      space(),
      say('已经记下', 'label'),
      pill('labelAllLimitInfluence', 'glowing-star', { width: 110 }),
    ],
    {
      width: 700,
      height: 38,
      gap: 12,
    },
  ),
  list('nodeList', { width: 702, height: 250, cell: [224, 114], columns: 3, gap: 10 }),
]);
