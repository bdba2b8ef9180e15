import { area, column, group } from '@/kit/words';

/** Three orders are as many as a rider may have. */
export default area({ width: 1024, height: 576 }, [
  group('nodeDeliveryNode', column([], { gap: 6, width: 248, height: 300 }), { x: -368, y: 50, anchor: 'LLT' }),
]);
