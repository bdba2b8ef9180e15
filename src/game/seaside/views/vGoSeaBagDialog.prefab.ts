import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, group, say } from '@/kit/words';

export default windowDialog({ title: '海鲜袋', width: 560, height: 430, keeper: { who: 'NPCFishMan', says: '我看看……八斤！' } }, [
  area({ width: 520, height: 340 }, [
    list('nodeList', { width: 516, height: 340, cell: [122, 132], columns: 4, x: 0, y: 0 }),
    group('nodeEmpty', say('桶里只有桶。浪边上多走走。', 'label'), { x: 0, y: 0 }),
  ]),
]);
