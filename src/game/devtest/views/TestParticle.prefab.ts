/*
 * Lays out the page for particle effects: the list over the whole page, then a black cover that is
 * hidden at first, then the stage and the title.
 */
import { color } from '@/kit/style';
import { area, flat, group, spot, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  flat(color.ink, { width: 1248, height: 576 }),
  spot('nodeContent', { x: 0, y: 0, width: 1024, height: 576 }),
  group('nodeFrontBalck', flat(0x000000, { width: 1248, height: 576 }), { hidden: true }),
  spot('nodeStage', { x: 0, y: 0 }),
  text('labelTitle', 'title', { x: 0, y: 262, color: color.white }),
]);
