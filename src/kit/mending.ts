import { assets } from '@/engine/assets';
import { Component } from '@/engine/component';
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { name, type Place, picture, settle, show } from './build';
import { type Piece, piece } from './piece';

export interface MendingLook {
  /** Pictures of the same place, whole and damaged. */
  good: string;
  bad: string;
  width: number;
  height: number;
  /** Direction in which the repair proceeds: `up` for houses, `right` for streets that are washed. */
  way?: 'up' | 'right';
}

/** Opacity and colour of a thing that is only planned. */
const [PALE, PLANNED] = [110, 0x9aa7b8];

/** A place that is whole up to an edge, and damaged beyond it. */
export class Mending extends Component {
  private part = 0;
  private window!: Node;
  private bad!: Node;
  private look!: MendingLook;
  /** Height of the thing that is shown now, which may be lower than its place. */
  private height = 0;

  use(window: Node, look: MendingLook): void {
    Object.assign(this, { window, look, height: look.height, bad: this.node.find('bad') });
    this.share = 0;
  }
  /** Part of the place that is whole, 0–1. It can be tweened. */
  get share(): number {
    return this.part;
  }
  set share(part: number) {
    this.part = Math.max(0, Math.min(1, part));
    const { width, way = 'up' } = this.look;
    this.window.setContentSize(way === 'up' ? width : width * this.part, way === 'up' ? this.height * this.part : this.height);
    this.window.active = this.part > 0;
    // Hidden when all is whole, so that nothing damaged sticks out beside it.
    this.bad.active = this.part < 1;
  }
  /**
   * Shows another building in the same place. The part that isn't built yet is a pale preview. The picture is scaled to fit, and stands on the same
   * ground.
   */
  plan(path: string): void {
    const { width, height } = this.look;
    const own = assets.pictureSize(path) ?? this.look;
    const scale = Math.min(width / own.width, height / own.height);
    this.height = own.height * scale;
    const good = this.window.children[0]!.setPosition(width / 2, this.height / 2);
    this.bad.setPosition(0, (this.height - height) / 2);
    Object.assign(this.bad, { opacity: PALE, color: PLANNED });
    for (const node of [good, this.bad]) show(node.setContentSize(own.width * scale, this.height).getComponent(Sprite)!, path);
    this.share = this.part;
  }
}

function draw(look: MendingLook): Node {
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
 * A place that is repaired bit by bit: whole up to an edge, and damaged beyond it. `this.houseView.share = 0.4` sets the edge.
 * @piece screens
 */
export const mending = <const N extends string>(field: N, look: MendingLook & Place): Piece<{ [K in N]: Mending }> =>
  piece(() => {
    const node = settle(draw(look), look);
    return name(node, field, node.getComponent(Mending)!, look);
  });
