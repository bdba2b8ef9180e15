/*
 * Lays out one feed card as a single touch area of 170 by 70. The highlight covers the whole card
 * and starts hidden until the view marks the card as current.
 */
import { area, bubble, group, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  area({ width: 170, height: 70 }, [
    bubble('card', [], { width: 170, height: 70, x: 0, y: 0 }),
    group('nodeBgSelect', bubble('cardOn', [], { width: 170, height: 70 }), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 46, { x: -52, y: 1 }),
    text('labelName', 'title', { x: 28, y: 12, width: 100, overflow: 'shrink' }),
    text('labelCount', 'note', { x: 28, y: -14, width: 100, overflow: 'shrink' }),
  ]),
);
