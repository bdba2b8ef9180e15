/*
 * Lays out the farm's board as a window with two columns: level, sales, readings and buttons on
 * the left, events on the right. `nodeQuiet` lies in the same place as the list and starts hidden,
 * so the dialog has to show it when there are no events.
 */
import { bar } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, group, icon, inset, mainButton, plainButton, row, say, text } from '@/kit/words';

/**
 * A row with an icon, a word, the present number and, close behind it, the limit. The field names
 * are type parameters, so they stay literal and the dialog can use them as typed fields.
 */
const reading = <const A extends string, const B extends string>(which: string, says: string, now: A, most: B) =>
  row([icon(which, 30), say(says, 'label'), row([text(now, 'number'), text(most, 'note')], { gap: 1 })], { gap: 8 });

export default windowDialog({ title: '白马猪场', keeper: { who: 'VillageHead', says: '喂！牌子上都写着！' }, width: 820, row: true, gap: 18 }, [
  column(
    [
      row([say('猪场', 'label'), text('labelTitle', 'name')], { gap: 8 }),
      inset(
        [
          row([icon('coin', 26), say('卖了', 'label'), text('labelSale1', 'number'), text('labelSale2', 'note')], { gap: 6 }),
          bar('progressBar', { width: 250, height: 16, fill: color.sun }),
          reading('house', '猪舍', 'labelHouse1', 'labelHouse2'),
          reading('pig-face', '猪和床', 'labelCount1', 'labelCount2'),
        ],
        { width: 292, gap: 10, padding: 14, items: 'start' },
      ),
      mainButton('buttonOrder', '看订单', { width: 292, height: 58, icon: 'delivery-truck' }),
      row([plainButton('buttonShop', '买猪买料', { width: 142 }), plainButton('buttonReturn', '回宾馆', { width: 142 })], { gap: 8 }),
    ],
    { gap: 12 },
  ),
  inset(
    [
      say('村里的事', 'title'),
      area({ width: 420, height: 300 }, [
        list('nodeList', { width: 420, height: 300, cell: [414, 56], gap: 6, x: 0, y: 0 }),
        group('nodeQuiet', say('今天村里没事。村长不太习惯。', 'label'), { x: 0, y: 0, hidden: true }),
      ]),
    ],
    { width: 450, gap: 8, padding: 12 },
  ),
]);
