import { amountPicker } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, row, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '货物存储', keeper: { who: 'Agronomist', says: '拿多少都行，记个数。' }, width: 420, gap: 10 }, [
    image('spriteItemIcon', 84),
    amountPicker('amount', { width: 360 }),
    row([text('labelMin', 'note'), text('labelMax', 'note')], { width: 168, spread: true }),
    mainButton('buttonConfirm', '好', { width: 200, height: 58 }),
  ]),
]);
