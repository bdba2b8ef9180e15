import { windowDialog } from '@/kit/screens';
import { column, inset, mainButton, row, rule, say, text } from '@/kit/words';

const line = <const F extends string>(says: string, field: F) => row([say(says, 'label'), text(field, 'number')], { width: 320, spread: true });

export default windowDialog(
  { title: '巡逻结束', width: 520, closable: false, gap: 14, keeper: { who: 'GuardChief', says: '街还在，人也还在。不错。' } },
  [
    inset(
      [
        column(
          [
            line('巡逻工资', 'labelBaseTaskReward'),
            line('路上挣的', 'labelTaskReard'),
            line('扣掉的', 'labelTaskPunish'),
            rule(320),
            line('到手', 'labelMoney'),
          ],
          {
            gap: 10,
          },
        ),
      ],
      { padding: 16 },
    ),
    text('labeltip', 'note'),
    mainButton('buttonSure', '收下', { width: 180, height: 58, label: 'labelBtn2' }),
  ],
);
