/*
 * Sets the shop in three parts: tabs and both currencies on the left, the offers in the middle and
 * the station master on the right. Three cells of 162 with two gaps of 16 and the padding take 534
 * of the list's 552.
 */
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, icon, panel, plainButton, row, say, text } from '@/kit/words';

/**
 * Both looks of each tab share this size, as only one of the two is shown at a time.
 */
const tab = { width: 130, height: 50, size: 19 } as const;

/** The shop on the train. */
export default fullScreenDialog({ title: '车上小卖部', ground: 'game/warorder/ground' }, [
  panel(
    [
      blueButton('buttonTagItemActive', '东西', tab),
      plainButton('buttonTagItemUnactive', '东西', tab),
      blueButton('buttonTagSkinActive', '穿戴', tab),
      plainButton('buttonTagSkinUnactive', '穿戴', tab),
      row([icon('piece-star', 30), text('labelItemCoin', 'number')]),
      row([icon('piece-t-shirt', 30), text('labelSkinCoin', 'number')]),
      say('碎片在列车上拿', 'note'),
    ],
    { width: 164, gap: 10 },
  ),
  panel([list('nodeList', { width: 552, height: 424, cell: [162, 126], columns: 3, gap: 16, padding: 8 })], { width: 586 }),
  // The station master stands behind the edge of the platform.
  area({ width: 196, height: 225 }, [
    standing('keeper', { who: 'StationMaster', says: '瓜子饮料——脚收一收！', face: 'talk' }, { width: 196, widest: 150, x: 0, y: -72 }),
  ]),
]);
