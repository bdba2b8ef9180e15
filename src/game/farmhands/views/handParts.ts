import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Place } from '@/kit/build';
import { purseText } from '@/kit/purse';
import { color } from '@/kit/style';
import { area, bubble, group, icon, image, row, say, text, touchable } from '@/kit/words';

/** Five places for stars, in `nodeStars`. */
export const stars = (size: number, place: Place = {}) =>
  group(
    'nodeStars',
    row([icon('star', size), icon('star', size), icon('star', size), icon('star', size), icon('star', size)], { gap: -1, ...place }),
  );
/** Shows `most` stars, of which the first `lit` are bright. */
export function showStars(of: Node, lit: number, most: number): void {
  for (const [i, star] of of.children.entries()) {
    star.active = i < most;
    star.opacity = i < lit ? 255 : 70;
  }
}

/** A worker's face and stars, on a card that can be chosen. */
export const headCard = touchable(
  'buttonHead',
  area({ width: 96, height: 112 }, [
    bubble('card', [], { width: 94, height: 110, x: 0, y: 0 }),
    group('nodeTouch', bubble('cardOn', [], { width: 94, height: 110 }), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 76, { x: 0, y: 8 }),
    stars(17, { x: 0, y: -44 }),
    group(
      'nodeField',
      bubble('plate', [text('labelWorkFiled', 'note', { color: color.white })], {
        height: 24,
        padding: { left: 6, right: 6, bottom: 3 },
        justify: 'center',
      }),
      { x: -14, y: 46, hidden: true },
    ),
  ]),
);

/** A line with a label at its left end and a value at its right end. */
export const fact = <const N extends string>(which: string, says: string, value: N, width = 250) =>
  row([row([icon(which, 24), say(says, 'label')], { gap: 6 }), text(value, 'number')], { width, spread: true, height: 28 });

/** Shows the 元 in the purse. */
export function showGold(label: Label): void {
  label.string = purseText();
}
