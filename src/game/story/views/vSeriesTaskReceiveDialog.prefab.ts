import { windowDialog } from '@/kit/screens';
import { blueButton, mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '有人找你', width: 460, gap: 16, closable: false, keeper: { who: 'role', says: '', face: 'wow' } }, [
  text('labelName', 'name', { width: 400, textAlign: 'center' }),
  text('labelDesc', 'body', { width: 400 }),
  text('labelWhere', 'note', { width: 400, textAlign: 'center' }),
  row(
    [
      plainButton('buttonLater', '改天吧', { width: 116, height: 58 }),
      blueButton('buttonNote', '先记下', { width: 116, height: 58 }),
      mainButton('buttonAccept', '现在就去', { width: 160, height: 58 }),
    ],
    { gap: 12 },
  ),
]);
