/*
 * Describes the window for buying and using the greenhouse: a picture on the left, and the name,
 * seasons and buttons on the right. It builds both the `nodeLock` part, with price and purchase,
 * and the `nodeUnlock` part, with opening and closing, and makes no choice between them. Strings
 * such as `buttonPurchase` name the parts, so renaming one also affects code that uses that name.
 */
import { windowDialog } from '@/kit/screens';
import { area, column, grid, group, icon, image, mainButton, okButton, picture, plainButton, price, row, rule, say, space, text } from '@/kit/words';
import { AGRONOMIST } from './agronomist';

/**
 * Just fits the purchase row: 112 for the first button, a gap of 12 and 192 for a wide one.
 */
const WIDTH = 316;
/**
 * The hidden video button has the same size as the purchase button, so either fits the row, but
 * not both at once.
 */
const wide = { width: 192, height: 58 } as const;

/**
 * Six of these in two columns with gaps of 5 take 129 by 172, which fits under the film of 172 by
 * 190.
 */
const bed = (crop: string) =>
  area({ width: 62, height: 54 }, [picture('game/farm/yellowTurned', { width: 62, height: 54, x: 0, y: 0 }), icon(crop, 42, { x: 0, y: 2 })]);
/** Summer crops under the greenhouse film, with snow around it. */
const house = area({ width: 236, height: 264 }, [
  picture('game/farm/snowyPlot', { x: 0, y: 0 }),
  grid(['tomato', 'watermelon', 'pumpkin', 'strawberry', 'cabbage', 'sunflower'].map(bed), { columns: 2, gap: 5, x: 0, y: -22 }),
  image('spriteHouse', { width: 172, height: 190 }, { x: 0, y: -18, path: 'map/noPathFarmGreenhouse_1' }),
]);
const seasons = row(
  [1, 2, 3, 4].map((season) =>
    area({ width: 60, height: 62 }, [icon(`season${season}`, 46, { x: -4, y: 4 }), icon('check-mark-button', 22, { x: 18, y: -16 })]),
  ),
  { gap: 6 },
);

/**
 * The house, the gap and the column take 236 + 26 + 316 = 578 of the 680. House and column are
 * both 264 high, so they line up.
 */
export default windowDialog(
  { title: '搭大棚', keeper: { who: AGRONOMIST, says: '', face: 'happy' }, money: true, width: 680, row: true, gap: 26, justify: 'center' },
  [
    house,
    column(
      [
        text('labelField', 'name'),
        say('一年四季，种什么都不枯。', 'body'),
        seasons,
        rule(WIDTH),
        group(
          'nodeLock',
          column(
            [
              row([say('价钱', 'title'), price('labelPriceField', { big: true })], { width: WIDTH, spread: true }),
              group(
                'nodeBtns',
                row(
                  [
                    plainButton('buttonClose2', '再想想', { width: 112, height: 58 }),
                    mainButton('buttonPurchase', '盖起来', wide),
                    mainButton('buttonAd', '有人帮着盖', { ...wide, icon: 'video', size: 20, hidden: true }),
                  ],
                  { gap: 12 },
                ),
              ),
            ],
            { gap: 14 },
          ),
        ),
        group(
          'nodeUnlock',
          column(
            [
              group(
                'nodeOpenGreenhouse',
                column([say('棚布收在墙角，叠得很整齐。', 'label'), mainButton('buttonOpenGreenhouse', '搭起来', wide)], { gap: 14 }),
              ),
              group(
                'nodeCloseGreenhouse',
                column([say('天好的时候，也可以让菜晒晒太阳。', 'label'), okButton('buttonCloseGreenhouse', '收起来', wide)], { gap: 14 }),
              ),
            ],
            { width: WIDTH },
          ),
        ),
        space(),
      ],
      { gap: 12, width: WIDTH, height: 264, items: 'start' },
    ),
  ],
);
