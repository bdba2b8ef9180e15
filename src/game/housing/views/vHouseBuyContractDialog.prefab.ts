import { windowDialog } from '@/kit/screens';
import { inset, mainButton, plainButton, row, say, text } from '@/kit/words';

const line = <const N extends string>(says: string, name: N) => row([say(says, 'label'), text(name, 'number')], { width: 460, spread: true });

export default windowDialog(
  { title: '购房合同', width: 560, gap: 14, money: true, keeper: { who: 'BankClerk', face: 'smile', says: '小字我都给您念过了。' } },
  [
    inset(
      [
        text('labelDesc', 'body', { width: 460, evenly: true }),
        line('总价', 'labelTotalPrice'),
        line('每期', 'labelPeriodPrice'),
        line('还剩', 'labelRestPeriod'),
        line('一共还欠', 'labelRestPay'),
      ],
      { width: 510, padding: 18, gap: 10 },
    ),
    row([plainButton('button1', '收起来', { width: 140, height: 54 }), mainButton('button2', '一次还清', { width: 200, height: 54 })], { gap: 16 }),
  ],
);
