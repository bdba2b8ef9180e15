/*
 * Lays out the dialog that asks before an exchange. The names given to the parts are those by
 * which the dialog's class reaches them, and the texts and the price here are replaced when it
 * loads.
 */
import { windowDialog } from '@/kit/screens';
import { blueButton, bubble, column, image, row, text } from '@/kit/words';

export default windowDialog({ title: '换一个', keeper: { who: 'p12', says: '想好了？它已经在笑了。', at: 'store' }, width: 460, gap: 16 }, [
  row(
    [
      bubble('insetLight', [image('spriteIcon', 88)], { width: 116, height: 116, padding: 14 }),
      column([text('labelName', 'name', { width: 270 }), text('labelDesc', 'note', { width: 270 })], { gap: 5, items: 'start' }),
    ],
    { gap: 18 },
  ),
  blueButton('buttonExchange', '0', { width: 200, height: 56, icon: 'star', numeric: true, label: 'labelPrice' }),
]);
