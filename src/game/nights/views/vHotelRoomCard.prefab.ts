import { bubble, image, okButton, price, space, text } from '@/kit/words';

export default bubble(
  'card',
  [
    image('spriteRoom', { width: 160, height: 96 }),
    text('labelName', 'name'),
    text('labelDesc', 'note', { width: 160 }),
    space(),
    price('labelPrice'),
    okButton('buttonBook', '订房', { width: 140, label: 'labelBook' }),
  ],
  { width: 184, height: 326, gap: 8, padding: 12 },
);
