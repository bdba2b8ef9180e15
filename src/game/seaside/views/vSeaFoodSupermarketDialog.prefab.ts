/*
 * Lays out the fish market: the player's fish in a grid on the left, and the counter with its sum
 * and buttons on the right. The dialog class fills the named parts while it runs. It scales the
 * row of fish to at most 216, which keeps it inside the 220 of `nodeCounter`, and shows `nodeHint`
 * only while the counter is empty.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { blueButton, bubble, group, inset, mainButton, price, row, say, space, spot, text } from '@/kit/words';

/**
 * The greeting is empty here because the dialog picks one by the day when it loads.
 */
export default windowDialog(
  { title: '潮汐海鲜市场', keeper: { who: 'NPCFishMan', says: '' }, money: true, width: 760, height: 464, row: true, items: 'start', gap: 16 },
  [
    list('nodeList', { width: 440, height: 390, cell: [103, 112], columns: 4 }),
    inset(
      [
        row([say('案板', 'title'), text('labelAmount', 'note')], { spread: true, width: 236 }),
        bubble('insetLight', [spot('nodeCounter', { width: 220, height: 112 }), group('nodeHint', say('点一条鱼，放上来', 'note'), { x: 0, y: 0 })], {
          width: 240,
          height: 128,
          padding: 8,
        }),
        space(),
        row([say('一共', 'label'), price('labelTotalPrice', { big: true })], { spread: true, width: 236 }),
        row(
          [
            blueButton('buttonPrices', '行情', { width: 92, height: 56 }),
            mainButton('buttonRent', '卖掉', { width: 136, height: 56, label: 'labelRent' }),
          ],
          {
            gap: 10,
          },
        ),
      ],
      { width: 268, height: 390, gap: 12 },
    ),
  ],
);
