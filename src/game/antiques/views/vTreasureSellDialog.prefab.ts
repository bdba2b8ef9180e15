import { here } from '@/kit/here';
import { emptyPage, standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, column, group, image, mainButton, panel, picture, plainButton, price, row, say, text } from '@/kit/words';
import { ROUND, stars, treasureList } from '../treasureList';

/** The player sells treasures to 七月: one by one, or all poor ones at once. */
export default fullScreenDialog({ title: '出售宝物', money: true, ground: 'game/antiques/pavilion' }, [
  treasureList(),
  area({ width: 500, height: 488 }, [
    standing('keeper', { who: 'NPCqiaoqiyue', says: '' }, { width: 190, widest: 190, x: 148, y: 62 }),
    group(
      'nodeThing',
      area({ width: 290, height: 290 }, [
        picture('game/antiques/lamplight', here),
        image('spriteIcon', 168, here),
        group('nodeHeap', picture('game/antiques/heap'), { ...here, hidden: true }),
        stars('nodeStar', ROUND, { hidden: true }),
        image('spriteIdentify', 84, { x: -92, y: -82, hidden: true }),
        group('spriteNone', picture('game/antiques/unknown'), { x: -92, y: -82 }),
      ]),
      { x: -96, y: 62, hidden: true },
    ),
    group(
      'nodeItemInfo',
      panel(
        [
          column(
            [
              text('labelName', 'name', { width: 250, overflow: 'shrink' }),
              row([say('卖', 'note'), price('labelSellPrice', { big: true })], { gap: 10 }),
              text('labelRepair', 'note'),
            ],
            { gap: 6, items: 'start', width: 250 },
          ),
          group(
            'nodeBtns',
            column(
              [
                mainButton('buttonSell', '卖 掉', { width: 184, height: 54 }),
                mainButton('buttonSellAllDefective', '一起卖掉', { label: 'labelSellAll', width: 184, height: 54 }),
                plainButton('buttonSelectDefective', '挑出劣品', { width: 184, height: 46 }),
              ],
              { gap: 8 },
            ),
          ),
        ],
        { row: true, width: 496, height: 140, gap: 16 },
      ),
      { x: 0, y: -170, hidden: true },
    ),
    group(
      'nodeNothing',
      emptyPage(
        { who: 'role', face: 'shy', says: '我身上最老的，是这双鞋。', missing: 'amphora', leads: '去江滨捞捞', to: 'SalvagePos' },
        { width: 496, height: 190 },
      ),
      { x: 0, y: -146, hidden: true },
    ),
  ]),
]);
