import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, group, image, mainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '获得物品', width: 420, closable: false, gap: 14, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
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
  mainButton('buttonSure', '收下', { width: 180 }),
]);
