/*
 * Lays out the bucket. The list and the words for an empty bucket share one centre inside
 * `nodeCatch`, which the dialog resizes with the list.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, group, say } from '@/kit/words';

export default windowDialog({ title: '海鲜袋', width: 560, keeper: { who: 'NPCFishMan', says: '我看看……八斤！' } }, [
  group(
    'nodeCatch',
    area({ width: 520, height: 280 }, [
      list('nodeList', { width: 516, height: 280, cell: [122, 132], columns: 4, x: 0, y: 0 }),
      group('nodeEmpty', say('桶里只有桶。浪边上多走走。', 'label'), { x: 0, y: 0 }),
    ]),
  ),
]);
