import { list } from '@/kit/list';
import { phonePage } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { area, bubble, group, icon, image, mainButton, row, say, text } from '@/kit/words';

const star = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  area({ width: 30, height: 30 }, [icon('white-circle', 12, { x: 0, y: 0 }), group(`nodeDeliveryStar${n}`, icon('star', 28), { x: 0, y: 0 })]);

export default phonePage({ title: '骑手台', tint: 0xffe08a }, [
  area({ width: 288, height: 388 }, [
    bubble('inset', [], { width: 288, height: 138, x: 0, y: 122 }),
    image('spriteHeader', { width: 92, height: 92 }, { x: -92, y: 132 }),
    text('labelTitle1', 'name', { width: 160, overflow: 'shrink', x: 50, y: 166 }),
    row([star(1), star(2), star(3), star(4), star(5), star(6)], { gap: 0, x: 46, y: 134 }),
    row(
      [
        text('labelDeliveryLevelUpTip1', 'note', { first: '三星好评' }),
        text('labelDeliveryLevelUpTip2', 'number'),
        text('labelDeliveryLevelUpTip3', 'note'),
      ],
      {
        gap: 4,
        x: 46,
        y: 104,
      },
    ),
    text('labelDeliveryStartTime', 'note', { first: '每天 8 点到 20 点，热的先送', color: color.ink2, x: 0, y: 70 }),
    list('reuseListOrders', { width: 288, height: 176, cell: [280, 84], gap: 6, x: 0, y: -42 }),
    group('nodeNoOrders', say('还没有单子。锅都还没热呢。', 'note'), { x: 0, y: -30 }),
    mainButton('buttonStartDeliveryOrder', '开始接单', { width: 230, height: 56, label: 'labelStartDeliveryOrder', x: 0, y: -164 }),
  ]),
]);
