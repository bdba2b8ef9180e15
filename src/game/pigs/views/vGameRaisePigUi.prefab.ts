/*
 * Lays out the large gong button with the smaller broom to its left, near the lower right corner.
 */
import { area, group, roundButton } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group(
    'nodePig',
    area({ width: 10, height: 10 }, [
      roundButton('buttonAggregate', 'pot-of-food', '开饭', { size: 104, kind: 'main', x: 0, y: 0 }),
      roundButton('buttonDrive', 'broom', '赶开', { size: 76, x: -104, y: -20 }),
    ]),
    { x: 436, y: -212, anchor: 'LRB' },
  ),
]);
