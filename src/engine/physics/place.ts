import { identity, type Matrix, multiply } from '../geometry';
import type { Node } from '../node';

/** Returns the ground of a node: the nearest node above it that a camera moves as a whole, or the scene. Things on different grounds never meet. */
export function groundOf(node: Node): Node {
  let at = node;
  while (at.parent && !(at !== node && at.isGround)) at = at.parent;
  return at;
}

/** The place of a node on its ground. Calling `look` again costs next to nothing while the node and all above it stand still. */
export class Place {
  /** Leads from the node's space into the ground's. */
  matrix: Matrix = identity();
  /** Leads from the space of the node's parent into the ground's. */
  parent: Matrix = identity();
  private seen: number[] = [];

  constructor(private readonly node: Node) {}

  /** Updates the place. Returns whether it has changed since the last call. */
  look(): boolean {
    const { node, seen } = this;
    let changed = false;
    let i = 0;
    for (let at: Node | null = node; at?.parent && (at === node || !at.isGround); at = at.parent) {
      const { x, y, angle, scaleX, scaleY, skewX } = at;
      if (seen[i] !== x || seen[i + 1] !== y || seen[i + 2] !== angle || seen[i + 3] !== scaleX || seen[i + 4] !== scaleY || seen[i + 5] !== skewX) {
        changed = true;
        seen[i] = x;
        seen[i + 1] = y;
        seen[i + 2] = angle;
        seen[i + 3] = scaleX;
        seen[i + 4] = scaleY;
        seen[i + 5] = skewX;
      }
      i += 6;
    }
    if (seen.length !== i) {
      seen.length = i;
      changed = true;
    }
    if (!changed) return false;
    this.parent = identity();
    for (let at = node.parent; at?.parent && !at.isGround; at = at.parent) this.parent = multiply(at.localMatrix, this.parent);
    this.matrix = multiply(this.parent, node.localMatrix);
    return true;
  }
}
