/*
 * Lays out the box that is hammered open: rays, a line of text, the bar, the box in its two
 * states, the hammer and two buttons. nodeBefore and nodeAfter stand for the closed and the open
 * box, and the dialog swaps them when a blow opens it. The cracks start hidden and are shown as
 * the bar fills.
 */
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, closeButton, group, image, picture, roundButton, say } from '@/kit/words';

/**
 * Every still is centred on its parent, so the cracks lie right over the box without offsets of
 * their own.
 */
const still = <const N extends string>(name: N) => picture(`game/surprises/${name}`, { x: 0, y: 0 });

export default area({ width: 1024, height: 576 }, [
  group('nodeLight', image('spriteLight', 460, { path: '2d/ui/kit/rays' }), { x: 0, y: 10 }),
  bubble('plate', [say('底下还压着个箱子，砸开看看！', 'heading')], { padding: { left: 26, right: 26, top: 6, bottom: 11 }, x: 0, y: 226 }),
  bar('progressBarBox', { x: 0, y: 176, width: 340, height: 17, fill: color.sun }),
  group(
    'nodeBefore',
    area({ width: 240, height: 190 }, [
      still('box'),
      group('nodeCracks1', still('cracks1'), { x: 0, y: 0, hidden: true }),
      group('nodeCracks2', still('cracks2'), { x: 0, y: 0, hidden: true }),
    ]),
    { x: 0, y: -20 },
  ),
  group('nodeAfter', still('opened'), { x: 0, y: 4, hidden: true }),
  // The hammer swings about the end of its handle.
  group('nodeHammer', area({ width: 10, height: 10 }, [picture('game/surprises/hammer', { x: -65, y: 65 })]), { x: 240, y: 24 }),
  roundButton('buttonOpen', 'hammer', '砸', { size: 104, kind: 'main', x: -408, y: -196, anchor: 'LLB' }),
  closeButton('buttonClose', { x: 466, y: 246, anchor: 'LRT' }),
]);
