/*
 * Lays out the choice of food and markup as three parts side by side: tabs, food lists, and a
 * panel for price and materials. The four lists lie on top of each other in one area, and only the
 * first starts visible. The view shows list 1 to 4 by the position of the chosen tab, so tabs and
 * lists must keep the same order.
 */
import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, column, group, inset, mainButton, okButton, plainButton, row, say, text } from '@/kit/words';
import { buyLevels } from '../stall/buyLevels';

/**
 * Both price buttons share these options, so they stay the same size.
 */
const arrow = { width: 48, height: 46, size: 26, numeric: true } as const;
/**
 * Three columns take 3 × 176 + 2 × 6 = 540 of the width, and three rows 3 × 110 + 2 × 6 = 342 of
 * the height.
 */
const [WIDTH, HEIGHT] = [552, 350];
/** Nine cards fit without scrolling. */
const foods = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(`nodeListFood${n}`, list(`listFood${n}`, { width: WIDTH, height: HEIGHT, cell: [176, 110], columns: 3, gap: 6 }), {
    x: 0,
    y: 0,
    hidden: n !== 1,
  });

export default windowDialog(
  {
    title: '今天卖什么',
    width: 930,
    height: 424,
    row: true,
    money: true,
    gap: 14,
    keeper: { who: 'SoyMilkShop', says: '每样挑几个，挑完就开张。', face: 'smile' },
    padding: { left: 16, right: 18, top: 40, bottom: 20 },
  },
  [
    tabs('tabsFood', {
      upright: true,
      tabs: [
        { says: '喝的', icon: 'soy-milk', button: 'buttonType1' },
        { says: '笼里', icon: 'baozi', button: 'buttonType2' },
        { says: '煎饼', icon: 'burrito', button: 'buttonType3' },
        { says: '烤的', icon: 'lamb-skewer', button: 'buttonType4' },
      ],
    }),
    area({ width: WIDTH, height: HEIGHT }, [foods(1), foods(2), foods(3), foods(4)]),
    inset(
      [
        row([say('比市场价', 'label'), text('labelPriceDesc', 'number')], { gap: 4 }),
        row(
          [
            plainButton('buttonReducePrice', '−', arrow),
            text('labelPriceValue', 'bigNumber', { width: 78, textAlign: 'center', size: 24 }),
            plainButton('buttonAddPrice', '+', arrow),
          ],
          {
            gap: 4,
          },
        ),
        column([say('愿意停下的人', 'note'), buyLevels()], { gap: 4 }),
        column(
          [okButton('buttonStock', '进货', { width: 176, height: 48, icon: 'package', label: 'labelStock', size: 18 }), say('一早上的料', 'note')],
          { gap: 3 },
        ),
        mainButton('buttonOk', '开张', { width: 176, height: 62 }),
      ],
      { width: 208, height: HEIGHT, gap: 12, padding: 14 },
    ),
  ],
);
