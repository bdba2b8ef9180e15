import type { Point } from '@/engine/geometry';
import { MIN_Z, Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { icon, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** How high its sign stands over it. */
const SIGN = 8;
/** Over all names and all that people say. */
export const ABOVE_ALL = 5;
/** One puddle in a rider's way. Its sign lies over trees and roofs, with the ring that closes round it. */
export class Puddle {
  readonly node: Node;
  /** By its rim it is told from those that do no harm. */
  private readonly rim: Node;
  private readonly sign: Node;
  readonly ring: Node;

  /** `closes`: seconds for which its ring does. */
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
    // It is as good as the large button.
    world.tips.answerAt(this.node, () => game.mgrDelivery.holdSteady?.run());
    this.sign = world.overlay.addChild(new Node('puddle sign'), ABOVE_ALL);
    this.sign.setPosition(x, y);
    // A bicycle or a bush that stands before the water hides none of it.
    for (const part of ['map/WaterPuddle', 'map/puddleRim'] as const) this.sign.addChild(picture(part));
    this.ring = this.sign.addChild(new Node('ring'));
    this.ring.addChild(picture('map/closingRing'));
    // Without a meal it does no harm: it is there to be leapt over.
    const says = icon(game.mgrDelivery.bCarries ? 'warning' : 'running-shoe', 40).build();
    this.sign.addChild(says).setPosition(0, SIGN);
    shine(this.sign);
    this.sign.active = this.ring.active = false;
  }
  warn(on: boolean): void {
    this.sign.active = on;
    this.rim.active = !on;
  }
  /** It does no harm any more, and dries up after so many seconds. */
  dry(seconds: number): void {
    this.rim.destroy();
    this.sign.destroy();
    tween(this.node).delay(seconds).to(0.4, { opacity: 0 }).removeSelf().start();
  }
}
