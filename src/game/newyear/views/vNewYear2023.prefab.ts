/*
 * Lays out one cell of the stall: icon, name and price in red packets, all inside a single
 * touchable button. The limit tag and the ribbon for sold-out things start hidden, and the view
 * shows them when it fills the cell.
 */
import { color } from '@/kit/style';
import { area, bubble, group, image, row, say, text, touchable } from '@/kit/words';

/**
 * The list of the stall uses cells of 150 by 150 too, so change both together.
 */
const size = { width: 150, height: 150 } as const;

/** A thing on the counter of the stall. */
export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 64, { x: 0, y: 24 }),
    text('labelName', 'label', { width: 138, textAlign: 'center', overflow: 'shrink', x: 0, y: -25 }),
    row([image('spriteRedBag', 24, { path: 'icon/red-envelope' }), text('labelCount', 'number')], { gap: 5, x: 0, y: -53 }),
    group('nodeTagLimit', bubble('badgeSun', [say('只一件', 'note')], { height: 26, padding: { left: 9, right: 9 } }), {
      x: 38,
      y: 60,
      hidden: true,
    }),
    group('nodeSellOver', bubble('ribbon', [say('已售罄', 'label', { color: color.white })], { height: 30, padding: { left: 14, right: 14 } }), {
      x: 0,
      y: 24,
      hidden: true,
    }),
  ]),
);
