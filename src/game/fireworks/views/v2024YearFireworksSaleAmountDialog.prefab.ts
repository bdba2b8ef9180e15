import { countDialog } from '@/kit/countDialog';

export default countDialog(
  '买几支',
  { who: 'NPCFireworks', says: '一支一个愿，别贪。', at: 'streetAtNight' },
  '买 下',
  { count: '数量', total: '一共' },
  'red-knot',
);
