/*
 * Draws a shop offer as a card that is one large button, so a tap anywhere on it buys. The level
 * limit sits in the upper left corner, and the ribbon for a bought offer lies across the icon.
 */
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, group, image, row, say, text, touchable } from '@/kit/words';

const SIZE = { width: 162, height: 126 } as const;

export default touchable(
  'buttonBuy',
  area(SIZE, [
    bubble('card', [], { ...SIZE, ...here }),
    image('spriteIcon', 52, { x: 0, y: 26 }),
    text('labelName', 'label', { width: 150, textAlign: 'center', overflow: 'shrink', x: 0, y: -16 }),
    row([image('spriteCoin', 24), text('labelPrice', 'number')], { gap: 5, x: 0, y: -44 }),
    text('labelLimit', 'note', { size: 14, x: -50, y: 48 }),
    group('nodeBought', bubble('ribbon', [say('买过了', 'label', { color: color.white })], { height: 30, padding: { left: 14, right: 14 } }), {
      x: 0,
      y: 24,
    }),
  ]),
);
