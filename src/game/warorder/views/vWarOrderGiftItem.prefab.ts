/*
 * A square slot with the item's icon and its amount near the lower right corner.
 */
import { area, bubble, image, text } from '@/kit/words';

export default area({ width: 74, height: 86 }, [
  bubble('slot', [], { width: 74, height: 74, x: 0, y: 0 }),
  image('spriteIcon', 50, { x: 0, y: 2 }),
  text('labelCount', 'number', { x: 18, y: -26 }),
]);
