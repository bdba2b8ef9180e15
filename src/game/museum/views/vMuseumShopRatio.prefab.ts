/*
 * Lays out one cell of the blind box's contents: a card, an icon and a star, hidden at first.
 */
import { here } from '@/kit/here';
import { area, bubble, group, image, picture } from '@/kit/words';

export default area({ width: 80, height: 80 }, [
  bubble('card', [], { width: 78, height: 78, ...here }),
  image('spriteIcon', 54, here),
  group('nodeSpecial', picture('icon/glowing-star', { width: 26, height: 26 }), { x: 26, y: 26, hidden: true }),
]);
