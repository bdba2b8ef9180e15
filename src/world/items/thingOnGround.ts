import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';

/** As large as what lies about in town. */
const SIZE = 34;

/**
 * A thing as it lies or stands in the street, on its lower edge, for what falls, flies or stands there.
 * @piece street
 */
export function thingOnGround(itemId: number, anchorY = 0): Node {
  const { icon = '', mapIcon, scaleForGarbage = 1 } = cfg.get_item_template_db(itemId) ?? {};
  const node = picture(mapIcon ?? icon, { width: SIZE, height: SIZE }).setAnchorPoint(0.5, anchorY);
  node.scale = scaleForGarbage;
  return node;
}
