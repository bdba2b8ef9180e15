import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';

/** Side of an item in the street, in map units: as large as litter. */
const SIZE = 34;

/**
 * The picture of an item that lies, stands, falls or flies in the street.
 * @piece street
 */
export function thingOnGround(itemId: number, anchorY = 0): Node {
  const { icon = '', mapIcon, scaleForGarbage = 1 } = cfg.get_item_template_db(itemId) ?? {};
  const node = picture(mapIcon ?? icon, { width: SIZE, height: SIZE }).setAnchorPoint(0.5, anchorY);
  node.scale = scaleForGarbage;
  return node;
}
