/*
 * Lays two tunnel pictures end to end, 1280 apart, and a train that starts at x -1200.
 */
import { area, group, picture } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group('nodeTunnel', area({}, [picture('scene/ride/tunnel', { x: 0, y: 0 }), picture('scene/ride/tunnel', { x: 1280, y: 0 })]), { x: 0, y: 0 }),
  group('nodeTrain', picture('scene/ride/train'), { x: -1200, y: -46 }),
]);
