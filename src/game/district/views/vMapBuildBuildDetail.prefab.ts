import { list } from '@/kit/list';
import { area, blueButton, bubble, closeButton, column, group, image, panel, pill, richText, row, say, text } from '@/kit/words';

export default area({ width: 360, height: 352 }, [
  panel(
    [
      row(
        [
          image('spriteIcon', { width: 128, height: 104 }),
          column([text('labelName', 'name'), text('labelTheme', 'note'), pill('labelProsperity', 'cityscape', { width: 104 })], {
            items: 'start',
            gap: 5,
          }),
        ],
        { gap: 12 },
      ),
      text('labelDesc', 'label', { width: 316, textAlign: 'center' }),
      row(
        [
          column(
            [
              say('需要材料：', 'note'),
              group('nodeList', list('listNeed', { width: 216, height: 76, cell: [60, 60], columns: 3, gap: 10, padding: 5 })),
            ],
            {
              items: 'start',
              gap: 2,
            },
          ),
          blueButton('buttonDetail', '详情', { width: 90 }),
        ],
        { gap: 10 },
      ),
    ],
    { width: 360, padding: { left: 16, right: 16, top: 16, bottom: 14 }, gap: 9, x: 0, y: 0 },
  ),
  closeButton('buttonClose', { x: 172, y: 134 }),
  group(
    'nodeDesc',
    bubble(
      'card',
      [
        row([image('spriteItemIcon', 40), text('labelItemName', 'name')], { gap: 8 }),
        richText('richTextDesc', 'label', { width: 290 }),
        richText('richTextAccess', 'label', { width: 290 }),
      ],
      { width: 330, padding: 12, gap: 6 },
    ),
    { x: 0, y: 54, hidden: true },
  ),
]);
