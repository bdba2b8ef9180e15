import { area, column, group } from '@/kit/words';

/** Cards for a rider's three orders. */
export default area({ width: 1024, height: 576 }, [
  group('nodeDeliveryNode', column([], { gap: 6, width: 248, height: 300 }), { x: -368, y: 50, anchor: 'LLT' }),
]);
