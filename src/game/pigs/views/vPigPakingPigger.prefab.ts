import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { area, bubble, color, group, icon, spot, touchable } from '@/kit/words';

/** The node is at the pig's feet. */
export default area({ width: 10, height: 10 }, [
  figure('nodeSpine', 0.7, { x: 0, y: 0 }),
  touchable('buttonClick', area({ width: 150, height: 110 }, []), { x: 0, y: 42 }),
  group('nodeCatch', bubble('pill', [bar('progressBar', { width: 104, fill: color.sun })], { width: 116, height: 26, padding: 0 }), {
    x: 0,
    y: 116,
    hidden: true,
  }),
  group('nodeDust', icon('dashing-away', 44), { x: 92, y: 16, hidden: true }),
  group('nodeFinger', icon('backhand-index-pointing-down', 44), { x: 0, y: 152, hidden: true }),
  spot('nodeStar', { x: 0, y: 60 }),
]);
