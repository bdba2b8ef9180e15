/*
 * Lays out the scrapyard: four equal rows, one for each kind of scrap, above the total and the
 * sale button. The numbered names tie a row's picture, labels and picker together, and the dialog
 * class builds the same names to fill them.
 */
import { amountPicker } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { bubble, card, column, group, image, mainButton, price, row, say, text } from '@/kit/words';

/**
 * `N` keeps the digit in the type, so that names like `labelHeld3` are checked. The parts take 60
 * + 110 + 56 + 330 and three gaps of 14, 598 in all; with 24 of padding that is 622 of the 640.
 */
const line = <const N extends '1' | '2' | '3' | '4'>(n: N) =>
  card(
    [
      bubble('insetLight', [image(`spriteItem${n}`, 44)], { width: 60, height: 60, padding: 8 }),
      column([text(`labelSaleName${n}`, 'title', { width: 110 }), text(`labelSalePrice${n}`, 'note', { width: 110 })], { gap: 0, items: 'start' }),
      text(`labelHeld${n}`, 'number', { width: 56, textAlign: 'right' }),
      amountPicker(`nodeSaleOperation${n}`, { width: 330 }),
    ],
    { row: true, gap: 14, width: 640, height: 74, padding: { left: 10, right: 14 } },
  );

export default windowDialog(
  {
    title: '老柴废品站',
    money: true,
    width: 720,
    gap: 8,
    padding: { left: 24, right: 24, top: 40, bottom: 16 },
    keeper: { who: 'NPCRecycle', says: '踩扁了没有？放上来。' },
  },
  [
    line('1'),
    line('2'),
    line('3'),
    line('4'),
    row(
      [
        group(
          'nodeHadGbg',
          row(
            [
              say('一共'),
              price('labelSellRewardAmount', { big: true }),
              say('柴婶估的：', 'note'),
              text('labelSellRewardAmount2', 'title'),
              say('块上下', 'note'),
            ],
            { gap: 8 },
          ),
        ),
        mainButton('buttonSale', '卖给柴叔', { width: 190, height: 56 }),
      ],
      { gap: 24, height: 60 },
    ),
  ],
);
