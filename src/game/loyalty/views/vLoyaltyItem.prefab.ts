/*
 * Draws one cell of the shop's list: card, icon, name, price, a badge for the number left and a
 * ribbon for a sold-out offer. The ribbon starts hidden, and the item class switches it and the ∞
 * sign.
 */
import { color } from '@/kit/style';
import { area, bubble, group, image, row, say, text, touchable } from '@/kit/words';

/**
 * The same measures as the list's cell; a change here needs one there.
 */
const size = { width: 158, height: 162, x: 0, y: 0 } as const;

/** An offer in the shop for points. */
export default touchable(
  'buttonItem',
  area({ width: 158, height: 162 }, [
    bubble('card', [], size),
    image('spriteIcon', 72, { x: 0, y: 28 }),
    text('labelName', 'label', { width: 144, textAlign: 'center', overflow: 'shrink', x: 0, y: -26 }),
    row([image('spriteCoin', 24, { path: 'icon/star' }), text('labelAmount', 'number')], { gap: 5, x: 0, y: -56 }),
    bubble('badgeSun', [text('labelLeftCount', 'note'), group('nodeNoLimit', say('∞', 'title'))], {
      row: true,
      gap: 0,
      height: 26,
      padding: { left: 9, right: 9 },
      x: 46,
      y: 66,
    }),
    group('nodeOver', bubble('ribbon', [say('换完了', 'label', { color: color.white })], { height: 30, padding: { left: 14, right: 14 } }), {
      x: 0,
      y: 28,
      hidden: true,
    }),
  ]),
);
