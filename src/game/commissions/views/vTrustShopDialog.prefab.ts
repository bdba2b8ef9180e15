import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { pill, row, space, text } from '@/kit/words';

export default windowDialog({ title: '委托小铺', keeper: { who: 'TalentMarket', says: '街坊欠你的，都在这儿还。' }, width: 700, gap: 10 }, [
  row([text('labelChange', 'label'), space(), pill('labelCoins', 'coin-handshake', { width: 120 })], { width: 640, height: 40 }),
  list('nodeList', { width: 644, height: 344, cell: [150, 164], columns: 4, gap: 10 }),
]);
