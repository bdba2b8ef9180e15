import { windowDialog } from '@/kit/screens';
import { area, column, group, image, mainButton, row, rule, say, text } from '@/kit/words';

const LINE = { width: 400, height: 68 } as const;
/** A mover with the weight carried and the wage. */
const mover = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    `node${n}`,
    area(LINE, [
      image(`frameBg${n}`, LINE, { x: 0, y: 0 }),
      row(
        [
          image(`headIcon${n}`, 52),
          text(`labeName${n}`, 'name', { width: 90 }),
          text(`labelWeight${n}`, 'number', { width: 90 }),
          text(`labelReward${n}`, 'number', { width: 100 }),
        ],
        { gap: 12, x: 0, y: 2 },
      ),
    ]),
  );

export default windowDialog({ title: '搬完了', width: 600, closable: false, gap: 12, keeper: { who: 'MoverChief', says: '一斤一两，都记着呢。' } }, [
  row(
    [
      say('这一趟', 'label'),
      text('labelTotalReward', 'bigNumber'),
      say('元，一共搬了', 'label'),
      text('labelTotalWeight', 'bigNumber'),
      say('kg', 'label'),
    ],
    { gap: 8 },
  ),
  column([mover(1), mover(2), mover(3)], { gap: 8 }),
  rule(440),
  text('labelEnding', 'body', { width: 460, textAlign: 'center' }),
  row(
    [column([text('labelPay', 'bigNumber'), text('labelRaised', 'note')], { gap: 2 }), mainButton('buttonOk', '收下', { width: 170, height: 58 })],
    { gap: 22 },
  ),
]);
