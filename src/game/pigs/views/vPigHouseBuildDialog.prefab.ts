import { windowDialog } from '@/kit/screens';
import { area, column, inset, mainButton, picture, price, row, say, text } from '@/kit/words';

export default windowDialog(
  { title: '盖猪舍', keeper: { who: 'VillageHead', says: '六畜兴旺，先得有床！' }, money: true, width: 560, row: true, gap: 20 },
  [
    area({ width: 220, height: 210 }, [picture('game/pigs/plot', { x: 0, y: 0 })]),
    column(
      [
        text('labelName', 'name'),
        inset([text('labelBeds', 'label'), row([say('要花', 'label'), price('labelPrice', { big: true })], { gap: 10 })], {
          width: 250,
          gap: 8,
          items: 'start',
        }),
        mainButton('buttonBuild', '开工', { width: 190, height: 56 }),
      ],
      { gap: 14 },
    ),
  ],
);
