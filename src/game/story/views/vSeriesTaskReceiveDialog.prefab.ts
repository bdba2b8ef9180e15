import { windowDialog } from '@/kit/screens';
import { mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '有人找你', width: 460, gap: 16, keeper: { who: 'role', says: '', face: 'wow' } }, [
  text('labelName', 'name', { width: 400, textAlign: 'center' }),
  text('labelDesc', 'body', { width: 400 }),
  text('labelWhere', 'note', { width: 400, textAlign: 'center' }),
  row([plainButton('buttonLater', '改天吧', { width: 150, height: 58 }), mainButton('buttonAccept', '我去看看', { width: 190, height: 58 })], {
    gap: 16,
  }),
]);
