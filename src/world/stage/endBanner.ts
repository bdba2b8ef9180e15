import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import type { Place } from '@/kit/build';
import { color } from '@/kit/style';
import { bubble, group, say, text } from '@/kit/words';

const count = text('labelFinishCount', 'bigNumber', { color: color.white });

/**
 * A banner with the result of a shift, which unrolls over the stage at its end. `over`: a heading above the result, such as that the time is over.
 * @piece stage
 */
export const endBanner = (place: Place, over = '') =>
  group(
    'nodeEnd',
    bubble('plate', over ? [say(over, 'heading'), count] : [count], { gap: 4, padding: { left: 44, right: 44, top: 12, bottom: 16 } }),
    {
      x: 0,
      ...place,
      hidden: true,
    },
  );

export function showEnd({ nodeEnd, labelFinishCount }: { nodeEnd: Node; labelFinishCount: Label }, says: string, read: () => void): void {
  labelFinishCount.string = says;
  nodeEnd.active = true;
  nodeEnd.scaleX = 0;
  tween(nodeEnd).to(0.5, { scaleX: 1 }, ease.backOut).delay(1).to(0.3, { scaleX: 0, opacity: 0 }).call(read).start();
}
