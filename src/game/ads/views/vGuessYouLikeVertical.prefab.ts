/*
 * Lays out a vertical strip of game cells, hidden at first.
 */
import { list } from '@/kit/list';
import { group, inset, say } from '@/kit/words';

export default group(
  'nodeStrip',
  inset([say('猜你喜欢', 'label'), list('nodeList', { width: 104, height: 324, cell: [96, 104] })], { padding: 8, gap: 8 }),
  { hidden: true },
);
