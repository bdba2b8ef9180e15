import { color } from '@/kit/style';
import { area, bubble, group, icon, text, touchable } from '@/kit/words';
import { CARD } from './vHudDeliveryCard.prefab';

const size = { width: 248, height: 70 } as const;

/** Cards for a rider's three orders: at the left those in hand, at the right what he is offered. Before the first, how long he waits for it, and where. */
export default area({ width: 1024, height: 576 }, [
  group('nodeDeliveryNode', area({ width: CARD.width, height: 324 }, []), { x: -327, y: 38, anchor: 'LLT' }),
  group('nodeOffered', area({ width: CARD.width, height: 324 }, []), { x: 339, y: 16, anchor: 'LRT' }),
  group(
    'nodeWaiting',
    touchable(
      'buttonToPot',
      area(size, [
        bubble('panelSmall', [], { ...size, x: 0, y: 0 }),
        icon('alarm-clock', 30, { x: -98, y: 14 }),
        text('labelWait', 'label', { width: 184, overflow: 'shrink', x: 16, y: 14 }),
        text('labelPot', 'note', { width: 186, overflow: 'shrink', color: color.ink2, x: -14, y: -15 }),
        group('nodeFeet', icon('footprints', 26), { x: 98, y: -14 }),
      ]),
      { x: 0, y: 0 },
    ),
    { x: -368, y: 165, anchor: 'LLT' },
  ),
]);
