/*
 * Lays out the result of a subway shift as rows of a fixed caption and a named amount, with the
 * wage set apart below a rule. Found money has its own row, whose caption says that it is in the
 * bag already.
 */
import { windowDialog } from '@/kit/screens';
import { column, inset, mainButton, row, rule, say, text } from '@/kit/words';

/**
 * Shared by the rows and the rule, so that captions and amounts line up at both edges.
 */
const WIDTH = 350;

export default windowDialog(
  { title: '地铁安检结算', width: 540, closable: false, gap: 16, keeper: { who: 'StationMaster', says: '缝还在。你也在。好。' } },
  [
    inset(
      [
        column(
          [
            row([say('处理乘客', 'label'), text('labelDealt', 'number')], { width: WIDTH, spread: true }),
            row([say('奖励', 'label'), text('labelReward', 'number')], { width: WIDTH, spread: true }),
            row([say('罚款', 'label'), text('labelFine', 'number')], { width: WIDTH, spread: true }),
            row([say('捡到的(已入袋)', 'label'), text('labelWinning', 'number')], { width: WIDTH, spread: true }),
            rule(WIDTH),
            row([say('工资', 'title'), text('labelPay', 'bigNumber')], { width: WIDTH, spread: true }),
          ],
          { gap: 9 },
        ),
      ],
      { padding: 18 },
    ),
    mainButton('buttonOk', '下班', { width: 170, height: 58 }),
  ],
);
