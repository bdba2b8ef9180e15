import { Node } from '@/engine/node';
import { picture } from '@/kit/build';

/** A shop that isn't paid yet: transparent, with its new owner inside. */
export class MovingIn extends Node {
  readonly shell: Node;
  private readonly calm: Node;
  private readonly frightened: Node;

  constructor(look: string) {
    super('movingIn');
    const part = (name: string): Node => this.addChild(picture(`${look}${name}`)).setAnchorPoint(0, 0);
    this.shell = part('Shell');
    this.calm = part('In');
    this.frightened = part('Shut');
    this.showFit(true);
  }
  /** Shows the owner calm where the shop can stand, and frightened where it can't. */
  showFit(bFits: boolean): void {
    this.calm.active = bFits;
    this.frightened.active = !bFits;
  }
}
