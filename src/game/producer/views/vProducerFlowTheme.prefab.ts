/*
 * Builds the theme window: a single-row list of theme cells with a description line below.
 */
import { list } from '@/kit/list';
import { text } from '@/kit/words';
import { planWindow } from '../planWindow';

export default planWindow({ title: '讲什么？', says: '要感人，还要能卖。', height: 334 }, [
  list('nodeList', { width: 650, height: 182, cell: [200, 176], rows: 1, gap: 14 }),
  text('labelDesc', 'title'),
]);
