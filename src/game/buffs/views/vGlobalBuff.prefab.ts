/*
 * Puts the icon of a buff above a thin bar, on a panel slightly smaller than its area.
 */
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, image } from '@/kit/words';

export default area({ width: 48, height: 48 }, [
  bubble('panelSmall', [], { width: 42, height: 42, x: 0, y: 2 }),
  image('spriteBuff', 26, { x: 0, y: 5 }),
  bar('progressBarBuff', { width: 32, height: 6, x: 0, y: -14, fill: color.energy }),
]);
