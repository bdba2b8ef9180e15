import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';

/** Adds an empty node to a stage, to which other things can be added. */
export const at = (parent: Node, x: number, y: number, zIndex = 0): Node => parent.addChild(new Node(), zIndex).setPosition(x, y);

const THICK = 40;

/**
 * Puts invisible walls round the floor of a stage, so that people can't walk off it.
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
