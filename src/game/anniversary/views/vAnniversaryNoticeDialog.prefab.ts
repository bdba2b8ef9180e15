import { windowDialog } from '@/kit/screens';
import { column, icon, mainButton, row, text } from '@/kit/words';

const line = <const N extends 1 | 2 | 3>(n: N, which: string) =>
  row([icon(which, 44), text(`label${n}`, 'body', { width: 400 })], { gap: 14, width: 470, justify: 'start' });

export default windowDialog(
  {
    title: '永兴节',
    keeper: { who: 'Director', says: '板凳都搬出来了，就差你。', face: 'happy', at: 'park' },
    width: 540,
    gap: 16,
    red: true,
    closable: false,
  },
  [
    text('labelWhat', 'name'),
    column([line(1, 'ticket-flexed-biceps'), line(2, 'game-die'), line(3, 'admission-tickets')], { gap: 10 }),
    mainButton('buttonSure', '去看看', { width: 220, height: 58 }),
  ],
);
