import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { column, icon, inset, mainButton, noteLine, plainButton, price, row, say, text } from '@/kit/words';

const ARROW = { width: 54, height: 48, size: 26, numeric: true } as const;

export default windowDialog(
  { title: '采购钢材', width: 520, keeper: { who: 'FactoryHead', says: '厂里掏钱！四吨半天烧完，十吨够一天。' }, gap: 14 },
  [
    row(
      [
        inset([icon('steel-bars', 92)], { padding: 14 }),
        column(
          [
            noteLine('今日价', 'labelPrice'),
            noteLine('最多', 'labelMax'),
            row([say('总预算：', 'title'), price('labelBudget', { big: true }), say('厂里付', 'title', { color: color.leaf })], { gap: 8 }),
          ],
          {
            gap: 9,
            items: 'start',
          },
        ),
      ],
      { gap: 16 },
    ),
    row(
      [
        say('购买吨数：', 'title'),
        plainButton('buttonLeft', '−', ARROW),
        text('labelTons', 'bigNumber', { width: 66, textAlign: 'center' }),
        plainButton('buttonRight', '+', ARROW),
        plainButton('buttonMax', '最多', { width: 84 }),
      ],
      { gap: 10 },
    ),
    row([plainButton('buttonLeave', '离 开', { width: 150, height: 56 }), mainButton('buttonBuy', '购 买', { width: 190, height: 56 })], { gap: 14 }),
  ],
);
