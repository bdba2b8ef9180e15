import type { Node } from '@/engine/node';
import { CircleCollider, PolygonCollider } from '@/engine/physics/collider';
import { RigidBody } from '@/engine/physics/rigidBody';

const PIECES = 28;
const THICK = 40;

/**
 * Walls and balls for a round glass in which balls roll. `addDrum(box, 130)` builds the wall round the middle of a node, `addBall(ball, 21)` returns
 * the body that can be pushed.
 * @piece screens
 */
export function addDrum(node: Node, reachX: number, reachY = reachX, restitution = 0.5): void {
  const at = (piece: number, more: number) => {
    const angle = (2 * Math.PI * piece) / PIECES;
    return { x: (reachX + more) * Math.cos(angle), y: (reachY + more) * Math.sin(angle) };
  };
  for (let i = 0; i < PIECES; i++) {
    const points = [at(i, 0), at(i, THICK), at(i + 1, THICK), at(i + 1, 0)];
    Object.assign(node.addComponent(PolygonCollider), { points, solid: true, restitution });
  }
}
/** Lets a node roll like a ball of this radius. Returns its body, which has the speed. */
export function addBall(node: Node, radius: number, restitution = 0.6): RigidBody {
  const body = Object.assign(node.addComponent(RigidBody), { fixedRotation: false, bullet: true });
  Object.assign(node.addComponent(CircleCollider), { radius, solid: true, restitution, friction: 0.3 });
  return body;
}
