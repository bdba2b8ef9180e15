import { windowDialog } from '@/kit/screens';
import { icon, inset, mainButton, price, row, say, text } from '@/kit/words';
import { billLine } from '@/world/work/billLine';

const castings = <const N extends string>(stars: number, field: N) =>
  row(
    [
      row(
        Array.from({ length: stars }, () => icon('star', 24)),
        { gap: 2, width: 84 },
      ),
      say('模具', 'label'),
      text(field, 'number'),
    ],
    { width: 300, spread: true },
  );

export default windowDialog(
  { title: '钢材装车', width: 480, closable: false, keeper: { who: 'FactoryHead', says: '数数，车上有多少是你的。' }, gap: 14 },
  [
    inset([castings(1, 'labelAmount1'), castings(2, 'labelAmount2'), castings(3, 'labelAmount3')], { width: 340, gap: 9, padding: 16 }),
    row([say('今天浇出', 'title'), price('labelTotal', { big: true })], { gap: 10 }),
    billLine('nodeAdded', '另有加成', 'labelAdded'),
    text('labelHour', 'note'),
    mainButton('buttonOk', '收工', { width: 190, height: 58 }),
  ],
);
