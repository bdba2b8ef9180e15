/*
 * Lays out the notice of a fine, with the figure on the left and the text, the sum and a single
 * button on the right.
 */
import { windowDialog } from '@/kit/screens';
import { column, inset, mainButton, price, row, say, spot, text } from '@/kit/words';

/**
 * The text in `first` stays in `labelTip` unless the dialog gets its own `desc`.
 */
export default windowDialog(
  { title: '丢件罚单', red: true, width: 560, closable: false, row: true, gap: 20, padding: { left: 24, right: 24, top: 44, bottom: 26 } },
  [
    inset([spot('nodeSpine', { width: 180, height: 240 })], { padding: 8 }),
    column(
      [
        text('labelTip', 'body', { width: 270, first: '他抱着包裹出了门，头也没回。丢了件，站里得赔。' }),
        row([say('罚款', 'title'), price('labelFine', { big: true })], { gap: 12 }),
        mainButton('buttonOk', '下回盯紧点', { width: 190, height: 56 }),
      ],
      { gap: 16 },
    ),
  ],
);
