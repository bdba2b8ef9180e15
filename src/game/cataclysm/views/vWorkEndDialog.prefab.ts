import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { blueButton, column, group, image, mainButton, price, row, say, text } from '@/kit/words';

const keeper = { who: 'Director', says: '收工。手伸出来我看看，都在。', face: 'happy' } as const;

/** The result of a shift for the town. */
export default windowDialog({ title: '收工', keeper, width: 580, gap: 13, closable: false, padding: { left: 28, right: 28, top: 48, bottom: 24 } }, [
  row(
    [
      image('spriteIcon', 72),
      column([text('labelName', 'title', { size: 24 }), text('labelDone', 'body'), text('labelExp', 'label')], {
        gap: 6,
        items: 'start',
        width: 240,
      }),
      group(
        'nodeWage',
        column([say('工钱，当场结清', 'label'), price('labelWage', { big: true }), text('labelDoubled', 'note', { hidden: true })], { gap: 6 }),
        {},
      ),
    ],
    { gap: 18 },
  ),
  list('nodeRewards', { width: 500, height: 96, cell: [92, 92], gap: 8, columns: 5 }),
  group('nodeMoved', row([say('各家修到', 'label'), text('labelMoved', 'body')], { gap: 16 }), { hidden: true }),
  text('labelLacks', 'body', { width: 520, textAlign: 'center', hidden: true }),
  row(
    [
      blueButton('buttonHandIn', '交料', { width: 336, label: 'labelHandIn' }),
      blueButton('buttonToYard', '去买齐', { width: 150 }),
      blueButton('buttonClaim', '领取', { width: 210, label: 'labelClaim' }),
      mainButton('buttonOk', '收下', { width: 150 }),
    ],
    { gap: 14 },
  ),
]);
