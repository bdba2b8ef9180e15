import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, group, image, mainButton, panel, plainButton, price, row, say, text } from '@/kit/words';

export default fullScreenDialog({ title: '批发市场', money: true }, [
  panel([list('nodeList', { width: 596, height: 456, cell: [112, 120], columns: 5, gap: 8 })], { width: 632, height: 488 }),
  panel(
    [
      area({ width: 300, height: 440 }, [
        group('nodeHint', say('爱淘买多了，盲盒拆歪了，\n这里半价收。', 'body', { width: 250, textAlign: 'center', color: color.ink2 }), {
          x: 0,
          y: 0,
        }),
        group(
          'nodeItem',
          column(
            [
              image('spriteIcon', 110),
              text('labelItemName', 'name'),
              row([say('一件'), price('labelPrice', { big: true })], { gap: 10 }),
              column(
                [
                  mainButton('buttonSell', '卖一件', { width: 220, height: 58 }),
                  plainButton('buttonSellAll', '全部卖掉', { width: 220, height: 50 }),
                ],
                {
                  gap: 12,
                },
              ),
            ],
            { width: 300, height: 440, gap: 18, justify: 'center' },
          ),
          { x: 0, y: 0, hidden: true },
        ),
      ]),
    ],
    { width: 336, height: 488 },
  ),
]);
