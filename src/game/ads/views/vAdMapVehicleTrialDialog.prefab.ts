/*
 * Lays out the offer of a shared vehicle: picture, name, description and speed above two answers.
 * The named picture and labels start without content and are filled by the dialog class. The names
 * are also the link to its code, so renaming one here means changing the field or touch method
 * there.
 */
import { windowDialog } from '@/kit/screens';
import { column, image, inset, mainButton, plainButton, row, say, text } from '@/kit/words';

export default windowDialog(
  { title: '共享交通', keeper: { who: 'role', says: '它看了我一眼。', face: 'wow' }, width: 500, closable: false, gap: 18 },
  [
    inset(
      [
        image('spriteIcon', 92),
        column(
          [
            text('labelName', 'name'),
            text('labelDesc', 'body', { width: 280 }),
            row([say('移速：', 'label'), text('labelSpeed', 'number')], { gap: 2 }),
          ],
          {
            gap: 6,
            items: 'start',
          },
        ),
      ],
      { row: true, width: 440, gap: 20, padding: 16, justify: 'center' },
    ),
    row(
      [
        column([plainButton('button1', '放 弃', { width: 170 }), say('(放弃后当日不再弹出)', 'note')], { gap: 6 }),
        mainButton('button2', '使用1天', { width: 190, icon: 'video' }),
      ],
      { gap: 16, items: 'start' },
    ),
  ],
);
