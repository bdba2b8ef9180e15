/*
 * Lays out one 256 by 56 coupon row that is a button as a whole, with the mark of the chosen
 * coupon between card and content.
 */
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, chosen, image, row, text, touchable } from '@/kit/words';

const size = { width: 256, height: 56 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    chosen(size),
    row([image('spriteIcon', 38), text('labelName', 'label', { width: 112 }), text('labelOff', 'number', { color: color.tomatoDark })], {
      gap: 8,
      ...here,
    }),
  ]),
);
