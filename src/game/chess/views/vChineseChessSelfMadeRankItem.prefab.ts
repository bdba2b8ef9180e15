/*
 * Adds a pin and the 已破 badge to the common board cell; the item shows `nodePass` for boards that
 * the player has won.
 */
import { bubble, color, group, icon, say } from '@/kit/words';
import { boardCell } from './boardCell';

export default boardCell({ width: 216, height: 250 }, [
  icon('round-pushpin', 34, { x: 0, y: 104 }),
  group('nodePass', bubble('plateRed', [say('已破', 'title', { color: color.white })], { width: 76, height: 38, padding: { top: 5 } }), {
    x: 58,
    y: 88,
  }),
]);
