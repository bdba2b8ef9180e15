import { area, bubble, group, icon, text, touchable } from '@/kit/words';
import { CARD } from './vHudDeliveryCard.prefab';

const size = { width: 248, height: 70 } as const;

/**
 * Cards for a delivery rider's orders: at the left those in progress, at the right new offers. Before the first order, how long the rider waits for
 * it, and where.
 */
export default area({ width: 1024, height: 576 }, [
  group('nodeDeliveryNode', area({ width: CARD.width, height: 324 }, []), { x: -327, y: 28, anchor: 'LLT' }),
  group('nodeOffered', area({ width: CARD.width, height: 324 }, []), { x: 339, y: 16, anchor: 'LRT' }),
  group(
    'nodeWaiting',
    touchable(
      'buttonToPot',
      area(size, [
        bubble('panelSmall', [], { ...size, x: 0, y: 0 }),
        icon('alarm-clock', 30, { x: -98, y: 16 }),
        text('labelWait', 'title', { width: 190, overflow: 'shrink', x: 18, y: 16 }),
        group('nodeFeet', icon('footprints', 28), { x: -98, y: -14 }),
        text('labelPot', 'title', { width: 190, overflow: 'shrink', x: 18, y: -14 }),
      ]),
      { x: 0, y: 0 },
    ),
    { x: -368, y: 165, anchor: 'LLT' },
  ),
]);
