import type { Matrix } from '../geometry';
import { Node } from '../node';

const PREFIX = 'ATTACHED_NODE:';

/** Finds the node of a bone, made when it is first asked for. */
type Find = (bone: string) => Node;

/** Holds the nodes that ride on a figure's bones. They are also found by the way from bone to bone, whatever lies between. */
export class BoneTree extends Node {
  constructor(private readonly bone: Find) {
    super('ATTACHED_NODE_TREE');
  }
  override getChildByName(name: string): Node | null {
    return name.startsWith(PREFIX) ? this.bone(name.slice(PREFIX.length)) : null;
  }
}

/** Rides on a bone: what hangs on it moves, turns and mirrors with the figure. */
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
