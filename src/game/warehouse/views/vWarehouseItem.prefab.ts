/*
 * Lays out one 80 by 80 cell of an item grid, with slot, highlight, icon, amount, a chip for the
 * days left and a tick box. The highlight, chip, tick box and tick start hidden, and the view
 * switches them on as it fills the cell.
 */
import { area, bubble, deco, group, image, text, touchable } from '@/kit/words';

/**
 * Shared by the slot and its highlight, so that one covers the other exactly.
 */
const size = { width: 80, height: 80, x: 0, y: 0 };

export default touchable(
  'nodeItem',
  area({ width: 80, height: 80 }, [
    group('nodeBox', bubble('slot', [], size)),
    group('nodeChange', bubble('slotOn', [], size), { hidden: true }),
    image('spriteIcon', 52, { x: 0, y: 6 }),
    text('labelAmount', 'number', {
      size: 16,
      width: 70,
      textAlign: 'right',
      overflow: 'shrink',
      outline: { color: 0xffffff, width: 4 },
      x: 0,
      y: -28,
    }),
    group('nodeLeftDay', bubble('chip', [text('labelLeftDay', 'note', { size: 14 })], { height: 22, padding: { left: 7, right: 7 } }), {
      x: -18,
      y: 32,
      hidden: true,
    }),
    touchable(
      'nodeSelectBox',
      area({ width: 44, height: 44 }, [
        deco('checkOff', { width: 32, height: 29, x: 0, y: 0 }),
        group('nodeMultipleGou', deco('checkOn', { width: 32, height: 29, x: 0, y: 0 }), { hidden: true }),
      ]),
      { x: 20, y: 22, hidden: true },
    ),
  ]),
);
