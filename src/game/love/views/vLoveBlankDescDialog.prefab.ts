/*
 * Lays a thought and a tip on black. The black is 3200 wide against a page of 1024, so wider
 * screens show no edge.
 */
import { area, flat, group, text } from '@/kit/words';

export default group(
  'nodeSplash',
  area({ width: 1024, height: 576 }, [
    flat(0x000000, { width: 3200, height: 1200, x: 0, y: 0 }),
    text('labelBlankDesc', 'story', { width: 760, textAlign: 'center', color: 0xfff6d8, x: 0, y: 20 }),
    text('labelTip', 'note', { first: '点一下，继续', color: 0xbfb4d8, x: 0, y: -200 }),
  ]),
);
