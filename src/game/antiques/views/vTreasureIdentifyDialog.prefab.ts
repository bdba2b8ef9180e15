import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { emptyPage, standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, column, group, image, mainButton, panel, picture, price, row, say, text } from '@/kit/words';
import { ROUND, stars, treasureList } from '../treasureList';

const level = <const N extends string>(field: N) => group(field, picture(`game/antiques/level${field.at(-1)}`), { ...here, hidden: true });

/** 七月's table, at which she identifies treasures. */
export default fullScreenDialog({ title: '鉴宝阁', money: true, ground: 'game/antiques/pavilion' }, [
  treasureList(),
  area({ width: 500, height: 488 }, [
    standing('keeper', { who: 'NPCqiaoqiyue', says: '' }, { width: 190, widest: 190, x: 148, y: 62 }),
    group(
      'nodeThing',
      area({ width: 290, height: 290 }, [
        picture('game/antiques/lamplight', here),
        image('spriteIcon', 168, here),
        stars('nodeStar', ROUND, { hidden: true }),
        group(
          'nodeIdentifyLevels',
          area({ width: 0, height: 0 }, [
            level('nodeIdentifyLevel1'),
            level('nodeIdentifyLevel2'),
            level('nodeIdentifyLevel3'),
            level('nodeIdentifyLevel4'),
            level('nodeIdentifyLevel5'),
            level('nodeIdentifyLevel6'),
          ]),
          { x: -92, y: -82 },
        ),
        group('spriteNone', picture('game/antiques/unknown'), { x: -92, y: -82 }),
        group('nodeMagnifier', picture('game/antiques/glass'), { ...here, hidden: true }),
        group('spriteIdentify', picture('game/antiques/stamp-known'), { ...here, hidden: true }),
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
              row([say('估价', 'note'), price('labelSellPrice', { big: true })], { gap: 10 }),
              bar('progressBarIdentify', { width: 236 }),
            ],
            { gap: 8, items: 'start', width: 260 },
          ),
          group(
            'nodeBtns',
            column(
              [
                row([say('看一次', 'note'), price('labelCost')], { gap: 8 }),
                mainButton('buttonIdentify', '鉴 定', { width: 170, height: 54 }),
                say('看准了，价会涨，也会跌', 'note'),
              ],
              { gap: 4 },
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
        { who: 'role', face: 'shy', says: '我带来的最老的东西，是昨天。', missing: 'amphora', leads: '去江滨捞捞', to: 'SalvagePos' },
        { width: 496, height: 190 },
      ),
      { x: 0, y: -146, hidden: true },
    ),
  ]),
]);
