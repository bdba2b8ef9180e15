/*
 * Lays out the strip along the top of the hall's HUD: the exit, the share of relics collected, and
 * the income with its button. The button and the note that replaces it are separate groups in one
 * row. The note starts hidden, and refresh in vGameMuseumShowUi then shows one group or the other,
 * so both names must stay in step with that class.
 */
import { bar } from '@/kit/controls';
import { area, bubble, group, mainButton, plainButton, say, text, touchable } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group(
    'nodeTop',
    area({ width: 1024, height: 70 }, [
      plainButton('buttonExit', '← 展厅', { width: 132, height: 50, x: -432, y: 0, anchor: 'LL' }),
      touchable(
        'buttonProgress',
        bubble('panelSmall', [say('收集', 'label'), bar('barProgress', { width: 66, height: 14 }), text('labelProgress', 'number')], {
          row: true,
          gap: 8,
          width: 190,
          height: 50,
          padding: { left: 14, right: 14, top: 4, bottom: 8 },
        }),
        { x: -258, y: 0, anchor: 'LL' },
      ),
      bubble(
        'panelSmall',
        [
          say('当前收益:', 'label'),
          text('labelIncome', 'bigNumber'),
          group('nodeCanTakeIncome', mainButton('buttonTakeIncome', '领取', { width: 106, height: 46 })),
          group('nodeTakedIncome', say('已领取', 'title', { width: 106, textAlign: 'center' }), { hidden: true }),
        ],
        { row: true, gap: 10, height: 64, padding: { left: 16, right: 10, top: 6, bottom: 10 }, x: 366, y: -4 },
      ),
    ]),
    { x: 0, y: 248, anchor: 'LT' },
  ),
]);
