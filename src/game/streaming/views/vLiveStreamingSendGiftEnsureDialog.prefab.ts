import { windowDialog } from '@/kit/screens';
import { image, mainButton, plainButton, price, row, text } from '@/kit/words';

export default windowDialog({ title: '送礼', width: 400, closable: false }, [
  image('spriteGift', 84),
  text('labelGift', 'body', { width: 340, textAlign: 'center' }),
  price('labelPrice', { big: true }),
  row([plainButton('buttonCancel', '再想想', { width: 150, height: 54 }), mainButton('buttonEnsure', '送 出', { width: 170, height: 54 })], {
    gap: 16,
  }),
]);
