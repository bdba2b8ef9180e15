import { area, column, group } from '@/kit/words';

/** Three orders are as many as a rider may have. */
export default area({ width: 1024, height: 576 }, [
  group('nodeDeliveryNode', column([], { gap: 12, width: 236, height: 270 }), { x: -374, y: 55, anchor: 'LLT' }),
]);
