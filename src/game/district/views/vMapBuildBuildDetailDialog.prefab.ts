import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { text } from '@/kit/words';

export default windowDialog({ title: '详情', keeper: { who: 'xiaosheng', says: '一层一层长高，像我弟。' }, width: 860 }, [
  text('labelDesc', 'body', { width: 800, textAlign: 'center' }),
  list('listLevels', { width: 812, height: 290, cell: [154, 280], rows: 1, middle: true, gap: 8, padding: 4 }),
  text('labelLinks', 'note', { width: 800, textAlign: 'center' }),
]);
