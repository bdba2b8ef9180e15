/*
 * Lays out a horizontal strip with one row of cells, hidden at first.
 */
import { list } from '@/kit/list';
import { group, inset, say } from '@/kit/words';

export default group(
  'nodeStrip',
  inset([say('猜你喜欢', 'label'), list('nodeList', { width: 640, height: 110, cell: [96, 104], rows: 1 })], { row: true, padding: 8, gap: 12 }),
  { hidden: true },
);
