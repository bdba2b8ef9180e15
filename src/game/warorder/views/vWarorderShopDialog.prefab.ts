import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { blueButton, column, icon, panel, plainButton, row, say, text } from '@/kit/words';

const tab = { width: 130, height: 50, size: 19 } as const;

/** The trolley that comes through the train. */
export default fullScreenDialog({ title: '车上小卖部' }, [
  column(
    [
      blueButton('buttonTagItemActive', '东西', tab),
      plainButton('buttonTagItemUnactive', '东西', tab),
      blueButton('buttonTagSkinActive', '穿戴', tab),
      plainButton('buttonTagSkinUnactive', '穿戴', tab),
      row([icon('piece-star', 30), text('labelItemCoin', 'number')]),
      row([icon('piece-t-shirt', 30), text('labelSkinCoin', 'number')]),
      say('碎片在列车上拿', 'note'),
    ],
    { width: 150, gap: 10 },
  ),
  panel([list('nodeList', { width: 724, height: 440, cell: [162, 126], columns: 4, gap: 16, padding: 8 })], { width: 770 }),
]);
