import { tabs } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, image, row, text } from '@/kit/words';

const shelf = { width: 540, height: 344, cell: [264, 126], columns: 2, gap: 8 } as const;

export default windowDialog(
  { title: '买猪买料', keeper: { who: 'VillageHead', says: '都是我喊来的！不好不要钱！……要一点！' }, width: 860, money: true, row: true, gap: 16 },
  [
    column(
      [
        tabs('tabs', {
          tabs: [
            { says: '猪', button: 'buttonPig' },
            { says: '饲料', button: 'buttonFoods' },
          ],
          tabWidth: 116,
        }),
        bubble(
          'insetLight',
          [
            group(
              'nodePigPanel',
              column([text('labelPigName', 'name'), area({ width: 220, height: 210 }, [figure('nodeSpine', 1.05, { x: 6, y: -76 })])], { gap: 4 }),
            ),
            group('nodeFoodsPanel', column([text('labelFoodName', 'name'), image('spriteFoods', 150)], { gap: 24 }), { hidden: true }),
          ],
          { width: 240, height: 290 },
        ),
      ],
      { gap: 10 },
    ),
    row([list('nodePigList', shelf), list('nodeFoodsList', { ...shelf, hidden: true })], { gap: 0 }),
  ],
);
