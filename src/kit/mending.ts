import { Component } from '@/engine/component';
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { name, type Place, picture, settle } from './build';
import { type Piece, piece } from './piece';

export interface MendingLook {
  /** The same place in both pictures. */
  good: string;
  bad: string;
  width: number;
  height: number;
  /** Houses grow from below; streets are washed from the left. */
  way?: 'up' | 'right';
}

/** A place that is good up to an edge, and bad beyond it. */
export class Mending extends Component {
  private part = 0;
  private window!: Node;
  private bad!: Node;
  private look!: MendingLook;

  use(window: Node, look: MendingLook): void {
    Object.assign(this, { window, look, bad: this.node.find('bad') });
    this.share = 0;
  }
  /** How much of it is good: 0–1. It can be tweened. */
  get share(): number {
    return this.part;
  }
  set share(part: number) {
    this.part = Math.max(0, Math.min(1, part));
    const { width, height, way = 'up' } = this.look;
    this.window.setContentSize(way === 'up' ? width : width * this.part, way === 'up' ? height * this.part : height);
    this.window.active = this.part > 0;
    // Nothing of it sticks out beside what is done.
    this.bad.active = this.part < 1;
  }
}

/** The same for the map, where no prefab stands. */
export function mendingNode(look: MendingLook): Node {
  const { good, bad, width, height } = look;
  const node = new Node().setContentSize(width, height);
  node.addChild(picture(bad, { width, height })).name = 'bad';
  const window = new Node('good').setContentSize(width, height);
  window.setAnchorPoint(0, 0);
  window.setPosition(-width / 2, -height / 2);
  window.addComponent(Mask);
  window.addChild(picture(good, { width, height })).setPosition(width / 2, height / 2);
  node.addChild(window);
  node.addComponent(Mending).use(window, look);
  return node;
}
/**
 * Something that is good up to an edge and bad beyond it: `this.houseView.share = 0.4`. `mendingNode` is for the map.
 * @piece screens
 */
export const mending = <const N extends string>(field: N, look: MendingLook & Place): Piece<{ [K in N]: Mending }> =>
  piece(() => {
    const node = settle(mendingNode(look), look);
    return name(node, field, node.getComponent(Mending)!, look);
  });
