import { here } from '@/kit/here';
import { emptyPage, standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, column, group, image, mainButton, panel, picture, row, say, text } from '@/kit/words';
import { stars, treasureList } from '../treasureList';

const fact = <const N extends string>(says: string, field: N) => row([say(says, 'note'), text(field, 'number')], { gap: 4 });

/** The player chooses a treasure for auction. The auctioneer takes each thing only once. */
export default fullScreenDialog({ title: '拍卖宝物', money: true, ground: 'game/auction/foyer' }, [
  treasureList(),
  area({ width: 500, height: 488 }, [
    standing('keeper', { who: 'Auctioneer', says: '拍哪件？一次……', face: 'smile' }, { width: 190, widest: 190, x: 148, y: 62 }),
    // The chosen thing on the auctioneer's desk
    group(
      'nodeThing',
      area({ width: 200, height: 160 }, [
        picture('game/auction/glow', { width: 260, height: 210, ...here }),
        image('spriteIcon', 140, here),
        stars(
          'nodeStar',
          [
            [-88, 30],
            [-70, 62],
            [74, 56],
            [90, 18],
          ],
          { hidden: true },
        ),
      ]),
      { x: -26, y: 29, hidden: true },
    ),
    group(
      'nodeItemInfo',
      panel(
        [
          column(
            [
              text('labelName', 'name', { width: 270, overflow: 'shrink' }),
              fact('鉴定后估算价：', 'labelPrice'),
              fact('品质：', 'labelLevel'),
              fact('成交保证金：', 'labelDeposit'),
            ],
            { gap: 5, items: 'start', width: 274 },
          ),
          group('nodeBtns', column([mainButton('buttonJoin', '参加拍卖', { width: 176, height: 60 })])),
          group('nodeNoTip', column([say('它已经上过台了。', 'label'), say('每件只拍一次。', 'note')], { gap: 4, width: 176 })),
        ],
        { row: true, width: 496, height: 152, gap: 14 },
      ),
      { x: 0, y: -166, hidden: true },
    ),
    group(
      'nodeNothing',
      emptyPage(
        { who: 'role', face: 'shy', says: '鉴定过的，才能上台。我先去鉴一件。', missing: 'amphora', leads: '去鉴宝阁', to: 'Buildingjianbaoge' },
        { width: 496, height: 190 },
      ),
      { x: 0, y: -146, hidden: true },
    ),
  ]),
]);
