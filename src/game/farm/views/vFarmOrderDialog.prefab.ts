import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, inset, mainButton, okButton, picture, price, row, rule, say, space, text } from '@/kit/words';
import { AGRONOMIST } from './agronomist';

const need = <const N extends 1 | 2 | 3>(n: N) =>
  group(`nodeNeed${n}`, column([image(`spriteNeed${n}`, 54), text(`labelNeed${n}`, 'number')], { gap: 2 }));

/** The chosen order: the customer's text, and the pay. */
const order = group(
  'nodeOrderInfo',
  column(
    [
      row(
        [
          image('spriteNpc', 72),
          column(
            [text('labelNpcName', 'name'), row([icon('hourglass-not-done', 20), say('还等', 'note'), text('labelRestTime', 'number')], { gap: 4 })],
            {
              gap: 2,
              items: 'start',
            },
          ),
        ],
        { width: 264, gap: 12 },
      ),
      bubble('speech', [text('labelReason', 'label', { width: 236 })], { width: 264, height: 88, justify: 'center' }),
      group('nodeNeedItems', row([need(1), need(2), need(3)], { gap: 20, height: 82 })),
      rule(264),
      row(
        [
          row([icon('seedling', 22), say('经验', 'note'), text('labelAddExp', 'number', { color: color.leafDark })], { gap: 4 }),
          price('labelPrice', { big: true }),
        ],
        {
          width: 264,
          spread: true,
        },
      ),
    ],
    { gap: 9 },
  ),
);
/** Shown while no order is chosen. */
const nothing = group(
  'nodeNothing',
  column([icon('clipboard', 72), say('点一张订单看看', 'title'), say('每一张都有人等着吃饭', 'note')], { gap: 10 }),
);

export default area({ width: 1024, height: 576 }, [
  windowDialog(
    {
      title: '订菜板',
      keeper: { who: AGRONOMIST, says: '', face: 'smile' },
      money: true,
      width: 924,
      height: 470,
      row: true,
      items: 'start',
      gap: 14,
      padding: { left: 18, right: 18, top: 40, bottom: 18 },
    },
    [
      area({ width: 568, height: 408 }, [
        picture('game/farm/board', { x: 0, y: 12 }),
        list('nodeList', { width: 552, height: 368, cell: [180, 180], columns: 3, gap: 0, padding: 6, x: 0, y: 14 }),
        row([say('今天还能换', 'note'), text('labelRefreshCount', 'number'), say('张', 'note')], { gap: 4, x: -200, y: -192 }),
        okButton('buttonAdRefresh', '再换几张', { width: 150, height: 44, icon: 'video', size: 17, x: 150, y: -192 }),
        text('labelAdCount', 'number', { x: 250, y: -192 }),
      ]),
      inset([space(), nothing, order, space(), mainButton('buttonSubmit', '交 货', { width: 264, height: 56, label: 'labelSubmit' })], {
        width: 300,
        height: 408,
        gap: 9,
        padding: 14,
      }),
    ],
  ),
]);
