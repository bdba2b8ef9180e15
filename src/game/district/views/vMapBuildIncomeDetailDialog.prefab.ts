import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, blueButton, bubble, column, group, image, mainButton, picture, price, richText, row, say, text } from '@/kit/words';

const [LEFT, RIGHT] = [300, 400];

/** A bonus of the shop: a percentage with an arrow, and what it comes from. */
const reason = <const N extends 1 | 2 | 3>(n: N) =>
  bubble(
    'inset',
    [
      row(
        [
          text(`richTextType${n}`, 'title'),
          richText(`richtext${n}`, 'title', { width: 80 }),
          area({ width: 22, height: 22 }, [
            group(`up${n}`, picture('icon/up-arrow', { width: 20, height: 20 }), { x: 0, y: 0, hidden: true }),
            group(`down${n}`, picture('icon/down-arrow', { width: 20, height: 20 }), { x: 0, y: 0, hidden: true }),
          ]),
        ],
        { gap: 6 },
      ),
      richText(`richTextLink${n}`, 'note', { width: RIGHT - 32 }),
    ],
    { width: RIGHT, padding: { left: 16, right: 16, top: 8, bottom: 9 }, gap: 2, items: 'start' },
  );

/** The dialog with the income of one shop and its bonuses. */
export default windowDialog(
  { title: '账本', width: LEFT + RIGHT + 60, gap: 16, row: true, keeper: { who: 'xiaolan', says: '三个箭头，三个原因。' } },
  [
    column(
      [
        row(
          [
            bubble('insetLight', [image('spriteIcon', 64)], { width: 86, height: 86, padding: 11 }),
            column(
              [text('labelName', 'label', { width: 196, overflow: 'shrink' }), text('labelType', 'label', { width: 196 }), text('labelLv', 'title')],
              {
                gap: 3,
                items: 'start',
              },
            ),
          ],
          { gap: 12 },
        ),
        row([image('spriteRate', 26, { path: 'icon/busts-in-silhouette' }), say('客流', 'label'), text('labelProsperity', 'number')], { gap: 7 }),
        price('labelEarningsAmount', { big: true }),
        text('labelTime', 'note', { width: LEFT }),
        group('nodeContent', list('nodeList', { width: 240, height: 156, cell: [69, 68], columns: 3, gap: 10, padding: 5 })),
      ],
      { gap: 8, items: 'start', width: LEFT },
    ),
    column(
      [
        reason(1),
        reason(2),
        reason(3),
        row(
          [
            blueButton('buttonChange', '换营销', { width: 130, height: 50 }),
            mainButton('buttonObitan', '收钱', { width: 190, height: 56, size: 24 }),
          ],
          {
            gap: 16,
          },
        ),
      ],
      { gap: 10 },
    ),
  ],
);
