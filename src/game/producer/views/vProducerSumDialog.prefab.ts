import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { column, icon, image, inset, mainButton, row, say, text } from '@/kit/words';
import { billLine } from '@/world/work/billLine';

const reading = <const N extends string>(field: N, says: string) =>
  row([say(says, 'label'), text(field, 'number', { size: 20 })], { width: 300, spread: true });

/** The result of a project in numbers. */
export default windowDialog(
  { title: '项目总结', width: 680, closable: false, gap: 12, keeper: { who: 'GameBoss', says: '灯一盏一盏关，账一条一条算。', face: 'talk' } },
  [
    row(
      [
        column([image('spriteFinish', { width: 250, height: 190 })]),
        column(
          [
            inset([reading('labelCost', '预算成本'), reading('labelSpend', '总投入'), reading('labelProfit', '盈利')], { width: 340, gap: 10 }),
            row([say('你的分红', 'title'), icon('coin', 36), text('labelPersonalBenefit', 'bigNumber', { color: color.leafDark, size: 34 })], {
              gap: 10,
            }),
            billLine('nodeAdded', '另有加成', 'labelAdded'),
          ],
          { gap: 14 },
        ),
      ],
      { gap: 20 },
    ),
    text('labelComment', 'body', { width: 610, textAlign: 'center' }),
    mainButton('buttonSure', '下 班', { width: 200, height: 56 }),
  ],
);
