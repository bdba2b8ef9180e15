/*
 * Lays out the result of a guard shift: commission and fines in two rows, a rule, the income, and
 * the buttons. The video button sits in its own group, nodeAd, so that the dialog can hide it and
 * leave the confirm button in place.
 */
import { windowDialog } from '@/kit/screens';
import { column, group, inset, mainButton, okButton, row, rule, say, text } from '@/kit/words';

export default windowDialog(
  { title: '保安亭工作结算', width: 560, closable: false, gap: 16, keeper: { who: 'GuardChief', says: '帽子放桌上，钱揣兜里。' } },
  [
    inset(
      [
        column(
          [
            row([say('工作提成:', 'label'), text('labelTotalPriceUp', 'bigNumber')], { width: 340, spread: true }),
            row([say('今日罚款:', 'label'), text('labelTotalPriceDown', 'bigNumber')], { width: 340, spread: true }),
            rule(340),
            text('labelIncome', 'title'),
          ],
          { gap: 10 },
        ),
      ],
      { padding: 18 },
    ),
    row(
      [group('nodeAd', okButton('buttonAd', '追回罚款', { icon: 'video', height: 56 })), mainButton('buttonOk', '确定', { width: 170, height: 58 })],
      { gap: 14 },
    ),
  ],
);
