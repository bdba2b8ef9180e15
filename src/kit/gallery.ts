import { badge, bar, tabs, toggle } from './controls';
import { windowDialog } from './screens';
import { color } from './style';
import {
  area,
  blueButton,
  card,
  column,
  dangerButton,
  icon,
  mainButton,
  okButton,
  pill,
  plainButton,
  price,
  roundButton,
  row,
  say,
  text,
} from './words';

/** All parts of the kit on one screen, to check how they look. The page shows it with `?kit`. */
export const kitGallery = area({ width: 1024, height: 576 }, [
  windowDialog({ title: '还款计划', money: true, width: 924, height: 488, items: 'start' }, [
    row(
      [
        mainButton('a', '主要'),
        okButton('b', '确认'),
        blueButton('c', '切换'),
        dangerButton('d', '放弃'),
        plainButton('e', '普通'),
        mainButton('f', '领取工资', { height: 58, width: 164 }),
      ],
      { gap: 10 },
    ),
    row(
      [
        column(
          ['送快递', '面馆洗碗'].map((title) =>
            card(
              [
                icon('delivery-truck', 52),
                column([say(title, 'title'), say('每趟 8 元，体力 −6', 'note')], { items: 'start', gap: 2, grow: 1 }),
                okButton('go', '去做'),
              ],
              { row: true, width: 470, height: 72, gap: 14 },
            ),
          ),
        ),
        column(
          [
            row([say('心情'), bar('g', { width: 170, fill: color.mood })]),
            row([say('饱食'), bar('h', { width: 170, fill: color.food })]),
            pill('i', 'coin', { first: '12,680' }),
            tabs('j', { tabs: [{ says: '待办' }, { says: '已完成' }, { says: '成就' }] }),
            row([toggle('k'), toggle('l', { box: true }), badge('m')]),
          ],
          { items: 'start' },
        ),
      ],
      { gap: 24 },
    ),
    row(
      [
        text('n', 'body', { width: 300, first: '现在走，今天的工钱只能拿一半。王工头会不太高兴。' }),
        price('o'),
        price('p', { big: true }),
        roundButton('q', 'backpack', '背包'),
        roundButton('r', 'door', '进店', { size: 104, kind: 'main' }),
      ],
      { gap: 20 },
    ),
  ]),
]);
