import { amountPicker } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { mainButton, row, say, text } from '@/kit/words';

export default windowDialog(
  { title: '施舍', width: 520, gap: 14, keeper: { who: 'NPCBeggar', face: 'talk', says: '多少都行。不给也行，坐会儿。' } },
  [
    say('给他多少？', 'title'),
    amountPicker('picker', { width: 440 }),
    row([text('labelMin', 'note'), text('labelMax', 'note')], { width: 300, spread: true }),
    mainButton('buttonSure', '放进碗里', { width: 220, height: 58 }),
  ],
);
