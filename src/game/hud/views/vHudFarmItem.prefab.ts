/*
 * Stacks the layers of one list cell inside a touch area: the slot and a hidden selection frame at
 * the back, then the icon, the season picture at the upper left, the amount and a progress bar.
 */
import { bar } from '@/kit/controls';
import { area, bubble, group, image, text, touchable } from '@/kit/words';

/**
 * Both bubbles take this size, so the selection frame covers the slot exactly. It equals the cell
 * size of the lists in the farm bar.
 */
const size = { width: 66, height: 66 } as const;

/** A tool, a seed or a gene in the farm bar. */
export default touchable(
  'buttonCell',
  area(size, [
    bubble('slot', [], { ...size, x: 0, y: 0 }),
    group('nodeSelect', bubble('slotOn', [], { ...size, x: 0, y: 0 }), { hidden: true }),
    image('spriteIcon', 44, { x: 0, y: 6 }),
    image('spriteSeason', 22, { x: -19, y: 19 }),
    text('labelAmount', 'number', {
      size: 14,
      width: 58,
      textAlign: 'right',
      overflow: 'shrink',
      outline: { color: 0xffffff, width: 4 },
      x: 0,
      y: -15,
    }),
    group('nodeBar', bar('progressBar', { width: 50, height: 9 }), { x: 0, y: -27 }),
  ]),
);
