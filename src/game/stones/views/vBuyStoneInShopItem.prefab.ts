/*
 * Lays out one cell of the shop: a card with the stone's picture, its name, jade points and price,
 * and a ribbon for a sold stone that stays hidden until the view shows it.
 */
import { here } from '@/kit/here';
import { area, bubble, chosen, column, group, image, price, say, text, touchable } from '@/kit/words';

/**
 * The same size as the `cell` of `nodeStones` in the shop dialog; change both together.
 */
const size = { width: 156, height: 190 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    chosen(size),
    image('spriteIcon', { width: 116, height: 100 }, { x: 0, y: 34 }),
    group(
      'nodeFacts',
      column([text('labelName', 'title', { width: 140, textAlign: 'center', overflow: 'shrink' }), text('labelJade', 'note'), price('labelPrice')], {
        gap: 1,
      }),
      { x: 0, y: -54 },
    ),
    group('nodeBought', bubble('ribbon', [say('已买', 'title', { color: 0xffffff })], { padding: { left: 16, right: 16, top: 6, bottom: 6 } }), {
      x: 0,
      y: 34,
      hidden: true,
    }),
  ]),
);
