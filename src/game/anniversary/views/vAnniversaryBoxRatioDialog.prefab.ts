import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';

export default windowDialog(
  { title: '箱子里的概率', keeper: { who: 'Director', says: '我抄了两遍，一个小数点没丢。', face: 'smile' }, width: 760, red: true },
  [list('nodeList', { width: 700, height: 240, cell: [680, 40], gap: 6 })],
);
