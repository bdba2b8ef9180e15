import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, blueButton, column, group, inset, mainButton, row, say, text } from '@/kit/words';

const line = <const N extends string>(says: string, name: N) => row([say(says, 'label'), text(name, 'number')], { width: 268, spread: true });
const side = { width: 310, height: 272, padding: 16, gap: 10 } as const;

export default windowDialog(
  { title: '怎么付', width: 720, gap: 14, money: true, keeper: { who: 'NPCEstateAgency', face: 'talk', says: '一次付清是豪爽，慢慢付是细水长流。' } },
  [
    row(
      [
        inset(
          [
            say('一次付清', 'name'),
            line('总价', 'labelTotalPrice'),
            area({ width: 268, height: 98 }, []),
            mainButton('buttonPay1', '全款', { width: 220, height: 56 }),
          ],
          side,
        ),
        group(
          'nodeInstalments',
          inset(
            [
              say('分期慢慢来', 'name'),
              column(
                [
                  line('首付', 'labelDownPayments'),
                  row([text('labelPeriod', 'label'), text('labelPeriodPrice', 'number')], { width: 268, spread: true }),
                  line('期数', 'labelTotalPeriod'),
                  line('利率', 'labelInterestRate'),
                ],
                { gap: 4 },
              ),
              area({ width: 268, height: 20 }, [group('nodeBan', text('labelBan', 'note', { color: color.tomatoDark }), { x: 0, y: 0 })]),
              blueButton('buttonPay2', '分期', { width: 220, height: 56 }),
            ],
            side,
          ),
        ),
      ],
      { gap: 18 },
    ),
  ],
);
