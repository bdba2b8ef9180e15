/*
 * Lays out the vehicle on the left and its levels on the right. `reading` and `material` build the
 * repeated pieces, and the names given to them become the fields that the dialog fills. The groups
 * `nodeNext`, `nodeUpgrade` and `nodeMax` are switched by the dialog, depending on whether there
 * is a further level.
 */
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, image, inset, mainButton, plainButton, row, say, space, text, touchable } from '@/kit/words';

/**
 * `const N` keeps the exact field name in the type, so that the dialog can reach, say,
 * `this.labelCurLv`; with a plain `string` that name would be lost.
 */
const reading = <const N extends string>(label: string, field: N) => row([say(label, 'note'), text(field, 'number')], { gap: 2 });

/**
 * The number goes into three names: `material(2)` gives `nodeNeed2`, `spriteNeed2` and
 * `labelNeed2`. The dialog builds the same names in its loop over 1, 2 and 3, so both have to
 * change together.
 */
const material = <const I extends 1 | 2 | 3>(i: I) =>
  group(
    `nodeNeed${i}`,
    column([bubble('insetLight', [image(`spriteNeed${i}`, 44)], { width: 64, height: 64, padding: 10 }), text(`labelNeed${i}`, 'note')], { gap: 4 }),
  );

/**
 * The two columns take 222 + 16 + 330 = 568 of the width of 620. `buttonExplain` has a position of
 * its own and starts hidden, until `buttonTip` shows it.
 */
export default windowDialog(
  { title: '载具升级', keeper: { who: 'role', says: '再快一点，包子就还是热的。', face: 'happy' }, width: 620, row: true, gap: 16, items: 'start' },
  [
    inset(
      [
        area({ width: 190, height: 130 }, [
          group('nodeRotate', image('spriteGlow', 170, { path: '2d/ui/kit/rays' })),
          image('spriteIcon', 104, { x: 0, y: 0 }),
        ]),
        text('labelName', 'name'),
        reading('行驶距离：', 'labelCurDis'),
      ],
      { width: 222, height: 288, gap: 6 },
    ),
    column(
      [
        row(
          [
            column([reading('等级：', 'labelCurLv'), reading('最高速度：', 'labelCurSpeed')], { gap: 4, items: 'start' }),
            group(
              'nodeNext',
              row(
                [
                  say('→', 'bigNumber', { color: color.leafDark }),
                  column([reading('等级：', 'labelNextLv'), reading('最高速度：', 'labelNextSpeed')], { gap: 4, items: 'start' }),
                ],
                {
                  gap: 12,
                },
              ),
            ),
          ],
          { gap: 12, height: 50 },
        ),
        group(
          'nodeUpgrade',
          column(
            [
              row([say('需要骑行：', 'label'), text('labelNeedDis', 'number')], { gap: 2 }),
              row([say('需要材料：', 'label'), plainButton('buttonTip', '哪儿有', { width: 92, height: 44 })], { gap: 10 }),
              row([material(1), material(2), material(3)], { gap: 12 }),
              mainButton('buttonUpgrade', '升 级', { width: 322, height: 54, label: 'labelUpgrade' }),
            ],
            { gap: 5, items: 'start' },
          ),
        ),
        touchable(
          'buttonExplain',
          bubble('inset', [say('老板来修有现成的。', 'body'), say('6月4日神秘人商店开启后，可在宝箱中抽取获得', 'body', { width: 290 })], {
            width: 330,
            height: 100,
            padding: 12,
            items: 'start',
            gap: 2,
          }),
          { x: 0, y: -44, hidden: true },
        ),
        group('nodeMax', say('已经是最好的样子了', 'title', { color: color.leafDark })),
        space(),
      ],
      { gap: 10, items: 'start', width: 330, height: 288 },
    ),
  ],
);
