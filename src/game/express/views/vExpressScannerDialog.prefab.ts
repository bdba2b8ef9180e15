/*
 * Lays out the scanner with two tabs over two lists on the left and their figures on the right.
 * The pages lie on the same spot, and so do not exclude each other by themselves: the dialog shows
 * one page with its sums and hides the other.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, column, group, image, inset, mainButton, picture, plainButton, row, say, text, touchable } from '@/kit/words';

/**
 * Size of both lists. Four reviews of 74 with gaps of 5 take 311 of the 318, so the three that
 * show at first (232) fit without scrolling.
 */
const [WIDTH, HEIGHT] = [300, 318];
const sheet = { width: WIDTH, height: HEIGHT };

/**
 * Button, picture and label get separate names, because the dialog repaints the picture and the
 * label of a tab when it is chosen. Two tabs and their gap take 290 of the 300.
 */
const tab = <const B extends string, const S extends string, const N extends string>(button: B, sprite: S, label: N, says: string) =>
  touchable(
    button,
    area({ width: 140, height: 44 }, [
      image(sprite, { width: 140, height: 44 }, { path: '2d/ui/kit/tab', x: 0, y: 0 }),
      text(label, 'title', { first: says, x: 0, y: 0 }),
    ]),
  );
/**
 * A caption above a big figure. The narrower width of 110 lets two of them stand side by side in
 * an inset of 260.
 */
const number = <const N extends string>(says: string, field: N, width = 190) =>
  column([say(says, 'note'), text(field, 'bigNumber')], { gap: 2, width });

/** The hand scanner: shows the shelves with their signatures, or the customers' reviews. */
export default windowDialog(
  {
    title: '扫码枪',
    width: 660,
    closable: false,
    keeper: { who: 'ExpressChief', says: '谁拿走的，它都记着。' },
    row: true,
    gap: 20,
    padding: { left: 24, right: 24, top: 44, bottom: 24 },
  },
  [
    column(
      [
        row([tab('buttonLogistics', 'spriteLogistics', 'labelLogistics', '物流'), tab('buttonComment', 'spriteComment', 'labelComment', '评价')], {
          gap: 10,
        }),
        area(sheet, [
          group('nodeLogisticsPage', area(sheet, [list('nodeContent', { x: 0, y: 0, width: WIDTH, height: HEIGHT, cell: [290, 44], gap: 5 })]), {
            x: 0,
            y: 0,
          }),
          group('nodeCommentPage', area(sheet, [list('nodeComments', { x: 0, y: 0, width: WIDTH, height: HEIGHT, cell: [290, 74], gap: 5 })]), {
            x: 0,
            y: 0,
          }),
        ]),
      ],
      { gap: 8 },
    ),
    column(
      [
        group('nodeLogisticsSum', inset([number('已取走', 'labelOutNumber'), number('今天进账', 'labelTotalAmounts')], { width: 260, gap: 14 })),
        group(
          'nodeCommentSum',
          inset([number('全部评价', 'labelAllNum'), row([number('好评', 'labelGoodNum', 110), number('差评', 'labelBadNum', 110)], { gap: 0 })], {
            width: 260,
            gap: 14,
          }),
        ),
        group('nodeLook', column([say('他问的是这一格', 'label'), text('labelHint', 'bigNumber'), picture('game/express/carton')], { gap: 6 })),
        group('nodeFold', plainButton('buttonFoldComment', '已为你折叠', { width: 240, label: 'labelFold', size: 17 })),
        mainButton('buttonScannerBack', '收起来', { width: 180, height: 56 }),
      ],
      { gap: 18, width: 260 },
    ),
  ],
);
