import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { picture } from '@/kit/build';

/** Belts run towards the middle of their site: 1 to the right, −1 to the left. */
export const beltSide = ({ x }: Point): 1 | -1 => (x > 0 ? -1 : 1);

/** Builds a press with its belt. Carriers have to walk around it. */
export function beltNode(place: Point): Node {
  const node = new Node('line').setPosition(place.x, place.y);
  node.addChild(picture(beltSide(place) === 1 ? 'game/bricks/belt' : 'game/bricks/beltLeft')).y = 48;
  const box = node.addComponent(BoxCollider);
  Object.assign(box, { solid: true, size: { width: 210, height: 8 }, offset: { x: 0, y: 6 } });
  return node;
}
