import { list } from '@/kit/list';
import { meeting } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { column, group, image, mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '获得物品', width: 452, closable: false, gap: 14, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
  // The giver's words, if there is one.
  group('nodeThanks', meeting('giver', { who: 'role', says: '' }, { width: 404, height: 150 }, [])),
  group(
    'nodeOne',
    column(
      [
        image('spriteIcon', 96),
        row([text('labelName', 'name'), text('labelAmount', 'bigNumber')], { gap: 8 }),
        text('labelDesc', 'body', { width: 372, textAlign: 'center' }),
      ],
      { gap: 8 },
    ),
  ),
  list('nodeList', { width: 344, height: 270, cell: [104, 128], columns: 3, hidden: true }),
  text('labelBuyer', 'note'),
  row([plainButton('buttonSell', '去卖', { width: 130 }), mainButton('buttonSure', '收下', { width: 180, label: 'labelSure' })], { gap: 12 }),
]);
