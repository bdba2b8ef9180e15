import type { Matrix } from '../geometry';
import { Node } from '../node';

const PREFIX = 'ATTACHED_NODE:';

/** Returns the node of a bone, and makes it at the first call. */
type Find = (bone: string) => Node;

/** Holds the nodes that move with a figure's bones. They are also found by a path from bone to bone, even if that leaves bones out. */
export class BoneTree extends Node {
  constructor(private readonly bone: Find) {
    super('ATTACHED_NODE_TREE');
  }
  override getChildByName(name: string): Node | null {
    return name.startsWith(PREFIX) ? this.bone(name.slice(PREFIX.length)) : null;
  }
}

/** A node that moves with a bone: everything on it moves, turns and mirrors with the figure. */
export class BoneNode extends Node {
  constructor(
    readonly bone: string,
    private readonly other: Find,
  ) {
    super(PREFIX + bone);
  }
  override getChildByName(name: string): Node | null {
    return name.startsWith(PREFIX) ? this.other(name.slice(PREFIX.length)) : super.getChildByName(name);
  }

  follow({ a, b, c, d, e, f }: Matrix): void {
    const stretch = Math.hypot(a, b) || 1e-6;
    this.setPosition(e, f);
    this.angle = (Math.atan2(b, a) * 180) / Math.PI;
    this.scaleX = stretch;
    this.scaleY = (a * d - b * c) / stretch;
    this.skewX = (Math.atan((a * c + b * d) / (stretch * stretch)) * 180) / Math.PI;
  }
}
