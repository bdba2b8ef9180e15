import { area, column, group } from '@/kit/words';

/** Three orders are as many as a rider may have. */
export default area({ width: 1024, height: 576 }, [
  group('nodeDeliveryNode', column([], { gap: 4, width: 262, height: 250 }), { x: -361, y: 63, anchor: 'LLT' }),
]);
