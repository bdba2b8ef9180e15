/*
 * Lays out one reward cell of 92 by 132. Both backgrounds share one place, and so do the button
 * and the two tags at the bottom, so the cell's code has to choose which of them is visible.
 */
import { area, bubble, group, image, okButton, say, text } from '@/kit/words';

export default area({ width: 92, height: 132 }, [
  group('nodeBgSimple', bubble('card', [], { width: 92, height: 132 }), { x: 0, y: 0 }),
  group('nodeBgCanTake', bubble('cardOn', [], { width: 92, height: 132 }), { x: 0, y: 0 }),
  text('labelLevel', 'note', { x: 0, y: 51 }),
  image('spriteIcon', 48, { x: 0, y: 12 }),
  text('labelCount', 'number', { size: 15, x: 24, y: -12, outline: { color: 0xffffff, width: 3 } }),
  okButton('buttonTake', '领', { width: 76, height: 44, x: 0, y: -41 }),
  group('nodeTagCannotTake', say('还早', 'note'), { x: 0, y: -42 }),
  group('nodeTagTaked', say('领过了', 'note', { color: 0x57a34a }), { x: 0, y: -42, hidden: true }),
]);
