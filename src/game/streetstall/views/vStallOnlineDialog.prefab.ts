import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, group, icon, mainButton, panel, picture, plainButton, row, say, text } from '@/kit/words';

const clock = (which: string) => icon(which, 26);

export default fullScreenDialog({ title: '我的网店', money: true }, [
  area({ width: 984, height: 492 }, [
    panel(
      [
        say('包里的货', 'title'),
        area({ width: 196, height: 428 }, [
          list('nodeBagList', { width: 196, height: 428, cell: [88, 133], columns: 2, gap: 10, padding: 4, x: 0, y: 0 }),
          group('nodeBagEmpty', text('labelBagEmpty', 'note', { width: 170, textAlign: 'center' }), { x: 0, y: 30, hidden: true }),
        ]),
      ],
      { width: 228, height: 488, gap: 4, x: -376, y: 0, padding: { left: 10, right: 10, top: 10, bottom: 12 } },
    ),
    panel(
      [
        list('nodeGridList', { width: 700, height: 340, cell: [168, 162], columns: 4, gap: 8 }),
        row(
          [
            bubble(
              'pill',
              [
                group('nodeTimeNormal', clock('alarm-clock')),
                group('nodeTimeWarning', clock('hourglass-not-done')),
                say('租约还剩', 'label'),
                text('labelRentTime', 'number'),
              ],
              { row: true, gap: 6, height: 36, padding: { left: 12, right: 16, top: 0, bottom: 3 } },
            ),
            text('labelSellCd', 'note'),
          ],
          { gap: 12 },
        ),
      ],
      { width: 728, height: 420, gap: 8, x: 124, y: 34, padding: { left: 12, right: 12, top: 32, bottom: 10 } },
    ),
    picture('game/streetstall/roof', { x: 124, y: 232 }),

    standing('keeper', { who: 'role', says: '' }, { width: 96, widest: 110, beside: true, x: -212, y: -222 }),
    plainButton('buttonDialog', '定价 持平', { label: 'labelAllPriceRatio', width: 156, height: 56, x: 58, y: -216 }),
    group(
      'nodeAd',
      area({ width: 150, height: 56 }, [
        plainButton('buttonAd', '一键卖光', { width: 150, height: 56, x: 0, y: 0 }),
        area({ width: 28, height: 28, x: 66, y: 24 }, [picture('2d/ui/kit/badgeSun', { x: 0, y: 0 }), icon('clapper-board', 18, { x: 0, y: 0 })]),
      ]),
      { x: 214, y: -216 },
    ),
    mainButton('buttonOneKeyOff', '全部下架', { label: 'labelOneKeyOff', width: 186, height: 60, x: 392, y: -216 }),

    // Without a lease nothing is sold
    group(
      'nodeNoRent',
      bubble('toast', [say('还没有租约，货摆着也没人看见。租约在积分商店换。', 'title', { color: color.white })], {
        padding: { left: 22, right: 22, top: 10, bottom: 14 },
      }),
      { x: 124, y: 40, hidden: true },
    ),
  ]),
]);
