/*
 * Lays out the app as three pages in one phone screen: the shops, the menu of a shop, and the
 * bill. The last two start hidden, and the view shows one page at a time. The bill offers two
 * videos above the ordered dishes, and then adds up food and delivery to the sum to pay.
 */
import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { phonePage } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { bubble, column, group, icon, mainButton, okButton, row, rule, say, text } from '@/kit/words';

/**
 * All pages share this size, so switching them doesn't move the frame. On the first one the list
 * of 338 and the gap of 6 leave 44 for the tabs.
 */
const page = { width: 288, height: 388, gap: 6 } as const;
const sum = { width: 278, spread: true } as const;

/**
 * One privilege that a video unlocks. The outer group carries the name by which the view hides the
 * whole offer.
 */
const offer = <const G extends string, const B extends string>(node: G, button: B, sign: string, name: string, gives: string) =>
  group(
    node,
    bubble(
      'inset',
      [
        icon(sign, 32),
        column([say(name, 'label', { width: 126 }), say(gives, 'note', { size: 14, width: 126 })], { items: 'start', gap: 0 }),
        okButton(button, '领取', { icon: 'clapper-board', width: 88, height: 44, size: 17 }),
      ],
      { row: true, width: 282, height: 56, gap: 8, padding: { left: 10, right: 8, top: 4, bottom: 4 } },
    ),
  );

/**
 * The order of the tabs matters: the view takes the index of the chosen tab as the shop type, 0
 * for food and 1 for first aid. The cell sizes repeat those of the row prefabs. The offer's text
 * 六折 states the 0.6 that mgrTakeaway charges, so both have to change together.
 */
export default phonePage({ title: '饭点到', gap: 0 }, [
  group(
    'nodePageMeituanMain',
    column(
      [
        tabs('tabsKind', {
          tabs: [
            { says: '外卖', button: 'buttonMeituanDilivery' },
            { says: '急救', button: 'buttonMeituanFirstAid' },
          ],
        }),
        list('reuseListMeituanShop', { width: 288, height: 338, cell: [282, 64], gap: 6 }),
      ],
      page,
    ),
  ),
  group(
    'nodePageMeituanShop',
    column(
      [
        list('reuseListMeituanMenu', { width: 288, height: 332, cell: [282, 76], gap: 6 }),
        row(
          [
            row([text('labelTotalName', 'label'), text('labelTotal1', 'bigNumber', { size: 22 })]),
            okButton('buttonMeituanSummit1', '去结算', { width: 112 }),
          ],
          sum,
        ),
      ],
      page,
    ),
    { hidden: true },
  ),
  group(
    'nodePageMeituanSummit',
    column(
      [
        group(
          'layoutVips',
          column(
            [
              offer('nodeMeituanVip', 'buttonMeituanVip', 'crown', '外卖会员', '一天内菜价六折'),
              offer('nodePaotuiVip', 'buttonPaotuiVip', 'motor-scooter', '跑腿会员', '一天内免配送费'),
            ],
            { gap: 6 },
          ),
        ),
        list('reuseListMeituanSummit', { width: 288, height: 132, cell: [282, 76], gap: 6, grow: 1 }),
        rule(276),
        row([say('菜价', 'label', { color: color.ink2 }), text('labelFoodPrice', 'number')], sum),
        row([say('配送费', 'label', { color: color.ink2 }), text('labelDiliveryPrice', 'number')], sum),
        row(
          [row([say('应付', 'label'), text('labelTotal2', 'bigNumber', { size: 22 })]), mainButton('buttonMeituanSummit2', '下单', { width: 112 })],
          sum,
        ),
      ],
      page,
    ),
    { hidden: true },
  ),
]);
