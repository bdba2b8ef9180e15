/*
 * Lays out the window of collections: the list to choose from on the left, and on the right the
 * chosen collection with its relics, one relic in detail, and its rewards. Several parts lie on
 * top of each other in the same area, and vMuseumCollectDialog decides which of them is visible.
 */
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, image, inset, mainButton, okButton, picture, row, say, text } from '@/kit/words';

/**
 * The list and the column take 96 + 16 + 730 = 842 of the 900 width. nodeTypeHave and nodeTypeNo
 * share one area, and so do buttonReceive, buttonToCollect and nodeTaked. Only nodeTypeNo and
 * nodeTaked of these start hidden, so the class has to set the others before the window makes
 * sense.
 */
export default windowDialog({ title: '馆藏', width: 900, height: 476, row: true, items: 'start', gap: 16 }, [
  list('nodeListChoose', { width: 96, height: 400, cell: [90, 50], gap: 15, padding: 3 }),
  column(
    [
      row([text('labelCollect', 'name'), row([text('labelNum', 'bigNumber'), text('labelNumMax', 'number')], { gap: 2 })], {
        width: 730,
        spread: true,
      }),
      text('labelDesc', 'label', { width: 730 }),
      list('nodeListRelic', { width: 730, height: 84, cell: [76, 76], rows: 1, gap: 10, padding: 5 }),
      area({ width: 730, height: 146 }, [
        group(
          'nodeRelic',
          inset(
            [
              bubble('insetLight', [image('spriteRelic', 92)], { width: 116, height: 116, padding: 12 }),
              column([text('labelNameRelic', 'name'), text('labelDescRelic', 'label', { width: 560 })], { gap: 4, items: 'start', width: 568 }),
            ],
            { row: true, gap: 16, width: 730, height: 146, padding: 14 },
          ),
          here,
        ),
      ]),
      area({ width: 730, height: 84 }, [
        group(
          'nodeTypeHave',
          row(
            [
              row([say('收齐有', 'note'), list('nodeListReward', { width: 400, height: 78, cell: [70, 70], rows: 1, gap: 10, padding: 5 })], {
                gap: 10,
              }),
              area({ width: 200, height: 60 }, [
                okButton('buttonReceive', '领取', { width: 190, height: 56, ...here }),
                mainButton('buttonToCollect', '去收集', { width: 190, height: 56, ...here }),
                group('nodeTaked', row([picture('icon/check-mark-button', { width: 30, height: 30 }), say('已领取', 'title')], { gap: 8 }), {
                  ...here,
                  hidden: true,
                }),
              ]),
            ],
            { width: 730, spread: true },
          ),
          here,
        ),
        group('nodeTypeNo', say('这一类还没有编目。', 'label'), { ...here, hidden: true }),
      ]),
      group('nodeDetail', text('labelDetail', 'label'), { hidden: true }),
    ],
    { gap: 8, items: 'start' },
  ),
]);
