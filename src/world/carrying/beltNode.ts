import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { picture } from '@/kit/build';

/** A press with its belt. One has to walk round it. */
export function beltNode(): Node {
  const node = new Node('line');
  node.addChild(picture('game/bricks/belt')).y = 48;
  const box = node.addComponent(BoxCollider);
  Object.assign(box, { solid: true, size: { width: 210, height: 8 }, offset: { x: 0, y: 6 } });
  return node;
}
