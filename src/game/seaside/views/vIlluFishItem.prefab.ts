/*
 * Lays out one cell of the fish book, with the selection frame and the lock hidden until the class
 * fills the cell with a fish.
 */
import { area, bubble, group, icon, image, text, touchable } from '@/kit/words';

const size = { width: 96, height: 88, x: 0, y: 0 };

export default touchable(
  'buttonFish',
  area({ width: 96, height: 88 }, [
    bubble('slot', [], size),
    group('nodeSelect', bubble('slotOn', [], size), { hidden: true }),
    image('spriteIcon', 48, { x: 0, y: 10 }),
    text('labelName', 'note', { width: 88, textAlign: 'center', overflow: 'shrink', x: 0, y: -26 }),
    group('nodeLock', icon('locked', 34), { x: 0, y: 2, hidden: true }),
  ]),
);
