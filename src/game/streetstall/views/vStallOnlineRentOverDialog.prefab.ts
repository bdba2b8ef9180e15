import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, group, mainButton, price, row, say } from '@/kit/words';

export default windowDialog(
  {
    title: '到期通知',
    keeper: { who: 'role', says: '……网上的我下班了。', face: 'tired' },
    width: 620,
    closable: false,
    gap: 12,
    padding: { left: 28, right: 28, top: 50, bottom: 28 },
  },
  [
    say('网店租用资格已到期，请去积分商店继续兑换使用资格，所有的物品已退还到背包中', 'body', { width: 560 }),
    group(
      'nodeSold',
      column([say('本次售出物品：', 'label'), list('nodeList', { width: 560, height: 134, cell: [104, 128], rows: 1, middle: true })], {
        items: 'start',
      }),
    ),
    group('nodeNone', say('一件也没卖出去。下回定低点？', 'note'), { hidden: true }),
    row([say('网店收益:', 'title'), price('labelIncome', { big: true })], { gap: 10 }),
    mainButton('buttonOk', '确 定', { width: 180, height: 56 }),
  ],
);
