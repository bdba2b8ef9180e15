/*
 * Lays out the result of a sorting shift: a portrait on the left, and on the right the counted
 * groups with their sums, the experience bar, the total pay and two buttons. The texts that change
 * are empty nodes here, each known by a name through which the dialog's code fills it. Sums that
 * don't occur in each shift sit in groups, so that a whole line can be switched off.
 */
import { bar } from '@/kit/controls';
import { inPlace } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, column, group, image, inset, mainButton, okButton, picture, price, row, say, text } from '@/kit/words';

/**
 * The `const` type parameters keep the node names as literal types, so that the type of the prefab
 * still knows each label by name. The cells take 96 + 60 + 100 = 256 of the 300 units.
 */
const line = <const C extends string, const M extends string>(says: string, count: C, money: M) =>
  row(
    [
      say(says, 'label', { width: 96 }),
      text(count, 'number', { width: 60, textAlign: 'center' }),
      text(money, 'number', { width: 100, textAlign: 'right' }),
    ],
    {
      width: 300,
      spread: true,
    },
  );

/** A line that is only shown if there is such a sum. */
const extra = <const N extends string, const M extends string>(node: N, says: string, money: M) =>
  group(node, row([say(says, 'label'), text(money, 'number', { width: 100, textAlign: 'right' })], { width: 300, spread: true }));

export default windowDialog(
  { title: '分拣结账', width: 640, closable: false, row: true, gap: 20, padding: { left: 22, right: 24, top: 46, bottom: 26 } },
  [
    inPlace(
      'warehouse',
      area({ width: 180, height: 207 }, [
        group('nodeLight', picture('2d/ui/kit/rays', { width: 170, height: 170 }), { x: 0, y: 10 }),
        image('spriteRole', { width: 180, height: 207 }, { x: 0, y: 0 }),
      ]),
      { width: 190, height: 236 },
    ),
    column(
      [
        inset(
          [
            line('分对了', 'labelRightCount', 'labelRightReward'),
            line('分错了', 'labelErrorCount', 'labelErrorPunish'),
            line('撞坏了', 'labelDamageCount', 'labelDamagePunish'),
            extra('nodeBonus', '高薪班翻倍', 'labelBonus'),
            extra('nodeShare', '介绍费，省了走路', 'labelShare'),
            extra('nodeRaised', '加成', 'labelRaised'),
            row(
              [
                image('spriteTitle', 34),
                bar('progressBarLevel', { width: 130, height: 14 }),
                text('labelLevelExp', 'note'),
                text('labelAddedLevelExp', 'number'),
              ],
              { gap: 7 },
            ),
          ],
          { width: 340, gap: 7, padding: 14 },
        ),
        row([say('到手', 'title'), price('labelTotalReward', { big: true })], { gap: 12 }),
        text('labelHour', 'note'),
        row(
          [
            group('nodeAd', okButton('buttonRewardDouble', '翻倍', { icon: 'video', width: 180, height: 56 })),
            mainButton('buttonReward', '领工钱', { width: 170, height: 56, label: 'labelButtonReward' }),
          ],
          { gap: 14, height: 60 },
        ),
      ],
      { gap: 12 },
    ),
  ],
);
