/*
 * Lays out the result of a song as a window without a close button: both verdicts, three lines of
 * numbers and three buttons are all built here, and the dialog class hides those that don't fit
 * the result.
 */
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, group, mainButton, plainButton, row, say, spot, text } from '@/kit/words';

/**
 * The const type parameter keeps the field's name as a literal type, so labelScore and the others
 * can reach the dialog as typed fields.
 */
const line = <const N extends string>(says: string, field: N) =>
  row([say(says, 'title', { width: 130 }), text(field, 'bigNumber', { width: 70, color: color.leafDark })], { gap: 8 });

export default windowDialog({ title: '唱完了', width: 600, closable: false, gap: 14, keeper: { who: 'NPCSinger', says: '唱得好！', at: 'street' } }, [
  row(
    [
      area({ width: 170, height: 200 }, [spot('nodeRoleSuc', { x: 0, y: -96 })]),
      column(
        [
          group('nodeSuc', say('窗户都开了，有人鼓掌。', 'name')),
          group('nodeFail', say('鸟都转过头，看着你。', 'name')),
          group(
            'nodeLabels',
            column([line('这首得分', 'labelScore'), line('永兴节券', 'labelReward'), line('先前赢的', 'labelRewardAll')], { gap: 6 }),
          ),
        ],
        { gap: 12 },
      ),
    ],
    { gap: 14 },
  ),
  group(
    'nodeBtns',
    row(
      [
        plainButton('buttonSure', '不唱了', { width: 140, height: 54 }),
        mainButton('buttonGoOn', '下一首', { width: 180, height: 54 }),
        mainButton('buttonReStart', '再来一遍', { width: 180, height: 54 }),
      ],
      { gap: 16 },
    ),
  ),
]);
