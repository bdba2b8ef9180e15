import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, group, say } from '@/kit/words';

export default windowDialog({ title: '卸货', width: 760, money: true, keeper: { who: 'StationMaster', says: '小心空隙。小心价钱。' } }, [
  area({ width: 710, height: 270 }, [
    list('nodeList', { width: 706, height: 262, cell: [164, 254], rows: 1, middle: true, gap: 13, x: 0, y: 0 }),
    group('nodeEmpty', say('都卖完了。空车回永兴不要钱。', 'body', { width: 400, textAlign: 'center' }), { x: 0, y: 0, hidden: true }),
  ]),
]);
