/*
 * A window with one list, whose 424 width is a 414 cell plus 5 padding on each side.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';

export default windowDialog({ title: '特色', width: 470, gap: 10, keeper: { who: 'xiaosheng', says: '店跟人一样，得看旁边坐着谁。' } }, [
  list('nodeList', { width: 424, height: 330, cell: [414, 58], gap: 8, padding: 5 }),
]);
