/*
 * Lays out one reward row. The unfinished note, the stamp and the button take the same place at
 * the right, so they are meant to be seen one at a time.
 */
import { area, bubble, deco, group, image, okButton, richText, say, text } from '@/kit/words';

const size = { width: 464, height: 74 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 48, { x: -196, y: 4 }),
  text('labelAmount', 'note', { x: -196, y: -26 }),
  richText('richTextDesc', 'name', { width: 220, x: -40, y: 12 }),
  richText('richTextProgress', 'note', { width: 220, x: -40, y: -16 }),
  group('nodeNotFinish', say('还差几回', 'note'), { x: 170, y: 0 }),
  group('nodeReceived', deco('stamp'), { x: 176, y: 0 }),
  okButton('buttonReceive', '领取', { width: 96, x: 170, y: 0 }),
]);
