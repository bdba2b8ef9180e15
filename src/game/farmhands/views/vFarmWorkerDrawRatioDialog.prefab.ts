import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, say } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '机会', keeper: { who: 'Agronomist', says: '谁都一样大，抓阄抓的。' }, width: 540, gap: 10 }, [
    say('每找一次，遇见他们的机会', 'label'),
    list('nodeList', { width: 486, height: 216, cell: [92, 102], columns: 5, gap: 4, padding: 3 }),
    say('其余是人情、农具和种子。', 'note'),
  ]),
]);
