import { badge } from '@/kit/controls';
import type { AnyPiece } from '@/kit/piece';
import { area, bubble, group, icon, row, text } from '@/kit/words';

const tip = <const N extends string, const L extends string>(field: N, count: L, sign: AnyPiece) =>
  group(field, area({ width: 44, height: 44 }, [bubble('pill', [], { width: 42, height: 42, x: 0, y: 0 }), sign, badge(count, { x: 15, y: 14 })]));

/** Signs for beds that need care, visible everywhere in town. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeFarmTips',
    row(
      [
        tip('nodeFarmTipDry', 'labelDry', icon('droplet', 28, { x: 0, y: 0 })),
        tip('nodeFarmTipPest', 'labelPest', icon('bug', 28, { x: 0, y: 0 })),
        tip('nodeFarmTipHarvest', 'labelHarvest', icon('basket', 28, { x: 0, y: 0 })),
      ],
      {
        width: 148,
        gap: 8,
      },
    ),
    { x: -180, y: 206, anchor: 'LLT' },
  ),
  group('nodeFarmTipDetail', bubble('panelSmall', [text('labelFarmTip', 'label')], { padding: { left: 12, right: 12, top: 7, bottom: 10 } }), {
    x: -120,
    y: 158,
    anchor: 'LLT',
    hidden: true,
  }),
]);
