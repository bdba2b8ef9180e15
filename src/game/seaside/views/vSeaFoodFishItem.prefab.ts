/*
 * Lays out one touchable fish cell of 103 by 112: the slot lies behind, the icon above, name and
 * weight below it.
 */
import { area, bubble, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonFish',
  area({ width: 103, height: 112 }, [
    bubble('slot', [], { width: 103, height: 112, x: 0, y: 0 }),
    image('spriteIcon', 54, { x: 0, y: 20 }),
    text('labelName', 'label', { size: 15, width: 94, textAlign: 'center', overflow: 'shrink', x: 0, y: -18 }),
    text('labelWeight', 'number', { size: 14, width: 94, textAlign: 'center', overflow: 'shrink', x: 0, y: -38 }),
  ]),
);
