import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';

/** A place on a stage, for whatever comes to stand there. */
export const at = (parent: Node, x: number, y: number, zIndex = 0): Node => parent.addChild(new Node(), zIndex).setPosition(x, y);

const THICK = 40;

/**
 * Walls round the floor of a stage: feet go so far and no further.
 * @piece stage
 */
export function wallIn(ground: Node, { left, right, top, bottom }: { left: number; right: number; top: number; bottom: number }): void {
  const wall = (x: number, y: number, width: number, height: number) =>
    Object.assign(at(ground, x, y).addComponent(BoxCollider), { solid: true, friction: 0, size: { width, height } });
  const [x, y, width, height] = [(left + right) / 2, (top + bottom) / 2, right - left + 2 * THICK, top - bottom + 2 * THICK];
  wall(x, top + THICK / 2, width, THICK);
  wall(x, bottom - THICK / 2, width, THICK);
  wall(left - THICK / 2, y, THICK, height);
  wall(right + THICK / 2, y, THICK, height);
}
