import { windowDialog } from '@/kit/screens';
import { bubble, column, image, mainButton, picture, price, row, say, text } from '@/kit/words';

export default windowDialog({ title: '收钱', width: 460, gap: 14, keeper: { who: 'xiaolan', says: '倒轻点，它怕响。' } }, [
  row(
    [
      bubble('insetLight', [image('spriteIcon', 72)], { width: 96, height: 96, padding: 12 }),
      column([text('labelName', 'name', { width: 230 }), text('labelLv', 'title', { width: 230 }), text('labelIncomTime', 'note', { width: 230 })], {
        gap: 4,
        items: 'start',
      }),
    ],
    { gap: 16 },
  ),
  bubble(
    'inset',
    [picture('icon/money-bag', { width: 52, height: 52 }), column([say('钱匣子里有', 'note'), price('labelAllIncome', { big: true })], { gap: 2 })],
    {
      row: true,
      gap: 20,
      width: 360,
      height: 84,
    },
  ),
  mainButton('buttonSure', '倒出来', { width: 220, height: 56, size: 24 }),
]);
