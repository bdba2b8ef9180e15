import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { color } from '@/kit/style';
import { area, bubble, flat, say } from '@/kit/words';

const [PAST, NOW] = [56, 84];

/** Shows the earlier prices struck through, and the last one large. */
export function showOffers(strip: Node, prices: readonly number[]): void {
  strip.removeAllChildren();
  let left = -strip.width / 2;
  for (const [i, price] of prices.entries()) {
    const bLast = i === prices.length - 1;
    const width = bLast ? NOW : PAST;
    const tag = bubble('insetLight', [say(String(price), bLast ? 'bigNumber' : 'number', { color: bLast ? color.white : color.ink2 })], {
      width,
      height: bLast ? 40 : 30,
      padding: 0,
      justify: 'center',
    }).build();
    tag.color = bLast ? color.leaf : color.paper2;
    strip.addChild(tag).setPosition(left + width / 2, 0);
    if (bLast) tween(tag).set({ scaleX: 1.5, scaleY: 1.5, angle: -8 }).to(0.18, { scaleX: 1, scaleY: 1, angle: 0 }, ease.backOut).start();
    else
      strip
        .addChild(area({ width: 0, height: 0 }, [flat(color.tomato, { x: 0, y: 0, width: 36, height: 3 })]).build())
        .setPosition(left + width / 2, 0);
    left += width + 8;
  }
}
