import type { Point } from '@/engine/geometry';
import { MIN_Z, Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { icon, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** Height of the warning sign above the middle of the puddle. */
const SIGN = 8;
/** Z-index above all names and speech bubbles. */
export const ABOVE_ALL = 5;
/** A puddle on a rider's way. Its sign lies over trees and roofs, with the ring that closes round it. */
export class Puddle {
  readonly node: Node;
  /** The bright rim that distinguishes this puddle from harmless ones. */
  private readonly rim: Node;
  private readonly sign: Node;
  readonly ring: Node;

  /** `closes`: seconds that the ring takes to close. */
  constructor(
    world: GameController,
    { x, y }: Readonly<Point>,
    readonly closes: number,
  ) {
    this.node = world.node.addChild(new Node('puddle'), MIN_Z + 1);
    this.node.setPosition(x, y);
    this.node.addChild(picture('map/WaterPuddle'));
    this.rim = this.node.addChild(picture('map/puddleRim'));
    shine(this.rim);
    // A tap on the puddle acts like the large button.
    world.tips.answerAt(this.node, () => game.mgrDelivery.holdSteady?.run());
    this.sign = world.overlay.addChild(new Node('puddle sign'), ABOVE_ALL);
    this.sign.setPosition(x, y);
    // The water is drawn once more above the street, so that no bicycle or bush hides it.
    for (const part of ['map/WaterPuddle', 'map/puddleRim'] as const) this.sign.addChild(picture(part));
    this.ring = this.sign.addChild(new Node('ring'));
    this.ring.addChild(picture('map/closingRing'));
    // Without a meal the puddle does no harm, and is there only to be leapt over.
    const says = icon(game.mgrDelivery.bCarries ? 'warning' : 'running-shoe', 40).build();
    this.sign.addChild(says).setPosition(0, SIGN);
    shine(this.sign);
    this.sign.active = this.ring.active = false;
  }
  warn(on: boolean): void {
    this.sign.active = on;
    this.rim.active = !on;
  }
  /** Makes the puddle harmless, and lets it dry up after this many seconds. */
  dry(seconds: number): void {
    this.rim.destroy();
    this.sign.destroy();
    tween(this.node).delay(seconds).to(0.4, { opacity: 0 }).removeSelf().start();
  }
}
