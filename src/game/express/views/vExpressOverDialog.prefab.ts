/*
 * Lays out the bill of a shift: a portrait on the left, and the level, the sums and the buttons on
 * the right. The rule separates the three amounts that go into the result from the result itself.
 */
import { inPlace } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { column, group, image, inset, mainButton, noteLine, okButton, row, rule, text } from '@/kit/words';

/**
 * The keeper's line here is the one that stays when the dialog finds nothing special to say.
 * `nodeAd` wraps the video button so that the dialog can hide it as a whole.
 */
export default windowDialog(
  {
    title: '收工结账',
    keeper: { who: 'ExpressChief', says: '听，一个包裹都没剩，多安静。' },
    width: 620,
    closable: false,
    row: true,
    gap: 22,
    padding: { left: 24, right: 24, top: 46, bottom: 26 },
  },
  [
    inPlace('warehouse', image('spriteRole', { width: 180, height: 207 }), { width: 190, height: 236 }),
    column(
      [
        row([image('spriteLv', 48), text('labelSummary', 'title')], { gap: 8 }),
        inset(
          [
            noteLine('客人付的', 'labelTotalReward'),
            noteLine('赔出去的', 'labelFine'),
            noteLine('员工工资', 'labelStaffWages'),
            rule(),
            noteLine('今天赚了', 'labelIncome'),
            text('labelHour', 'note', { width: 300 }),
          ],
          {
            gap: 8,
            padding: 14,
          },
        ),
        row(
          [
            group('nodeAd', okButton('buttonAd', '追回罚款', { icon: 'video', height: 56 })),
            mainButton('buttonOk', '收下', { width: 150, height: 58 }),
          ],
          {
            gap: 14,
          },
        ),
      ],
      { gap: 14 },
    ),
  ],
);
