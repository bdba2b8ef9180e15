import { bar } from '@/kit/controls';
import { area, bubble, group, image, text, touchable } from '@/kit/words';

const size = { width: 172, height: 58 } as const;

/** An axe in the list: its name, how many the player has, and how worn the first one is. */
export default touchable(
  'buttonCell',
  area(size, [
    bubble('slot', [], { ...size, x: 0, y: 0 }),
    group('nodeSelect', bubble('slotOn', [], { ...size, x: 0, y: 0 }), { hidden: true }),
    image('spriteIcon', 40, { x: -60, y: 0 }),
    text('labelName', 'label', { width: 76, overflow: 'shrink', x: 2, y: 10 }),
    text('labelAmount', 'number', { size: 15, width: 32, textAlign: 'right', overflow: 'shrink', x: 60, y: 10 }),
    group('nodeBar', bar('progressBar', { width: 108, height: 9 }), { x: 20, y: -14 }),
  ]),
);
