import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { bubble, color, icon, say, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { liesFree, signsOver } from './freeSight';

/** So far from the rider's middle his sign stands free of his face, and how high that middle is. */
const ROOM = 150;
const MIDDLE = 60;
/** From the middle of the sign to its arrow. */
const ARROW = 42;
/** Between it and what he has on his head or is called, in degrees of the ring on which it hangs. */
const OVERHEAD = 60;
const TURN = 3;
/** Half of it, with its number. */
const HALF = { x: 36, y: 36 } as const;

/** Name of the words that cheer him. */
export const CHEER = 'cheer';
/** Over all that people say. */
const ABOVE_TALK = 4;
/** From its middle to the number of its order, which hangs on the side away from the arrow. */
const NUMBER = { x: 32, y: 28 } as const;

type Stop = ReturnType<typeof game.mgrDelivery.getStops>[number];
const keyOf = ({ tag, icon, orders }: Stop): string => `${tag} ${icon} ${orders.join()}`;

const between = (a: number, b: number): number => Math.abs(((((a - b) % 360) + 540) % 360) - 180);
/** From the rider's feet. */
const placeAt = (angle: number): Point => ({
  x: ROOM * Math.cos((angle * Math.PI) / 180),
  y: MIDDLE + ROOM * Math.sin((angle * Math.PI) / 180),
});
/** The nearest place on the ring that is free. `feet`: his, on the screen. */
function beside(wanted: number, feet: Readonly<Point>): Point {
  const over = signsOver();
  const isFree = (angle: number) => {
    const { x, y } = placeAt(angle);
    return between(angle, 90) >= OVERHEAD && liesFree({ x: feet.x + x, y: feet.y + y }, over, HALF);
  };
  for (let turn = 0; turn < 180; turn += TURN) for (const angle of [wanted + turn, wanted - turn]) if (isFree(angle)) return placeAt(angle);
  return placeAt(wanted);
}

/** Beside a rider hangs the sign of the pot or the door to which he goes next, on the side on which it lies. His cards lead to the others. */
class StopSign {
  private sign: { key: string; node: Node; arrow: Node; number: Node } | null = null;

  constructor(private readonly world: GameController) {
    world.addStep('overlay', "a rider's next stop", () => this.update());
  }

  private update(): void {
    const { role } = this.world;
    const { mgrDelivery } = game;
    // Before a puddle he looks at nothing else, and behind it he reads how he has got through.
    const bLooksAway = mgrDelivery.holdSteady !== null || this.world.overlay.getChildByName(CHEER) !== null;
    const [stop] = role && mgrDelivery.isWorking() && !bLooksAway ? mgrDelivery.getStops() : [];
    if (this.sign && (!stop || this.sign.key !== keyOf(stop))) {
      this.sign.node.destroy();
      this.sign = null;
    }
    if (!stop) return;
    this.sign ??= this.hangUp(stop);
    const { node, arrow, number } = this.sign;
    const [x, y] = [stop.at.x - role!.x, stop.at.y - role!.y - MIDDLE];
    // Whoever is so near sees the cook or the customer himself.
    node.active = Math.hypot(x, y) > ROOM;
    if (!node.active) return;
    const angle = Math.atan2(y, x);
    const place = beside((180 * angle) / Math.PI, this.world.camera.toScreen(role!));
    node.setPosition(role!.x + place.x, role!.y + place.y);
    arrow.setPosition(ARROW * Math.cos(angle), ARROW * Math.sin(angle));
    number.setPosition(-NUMBER.x * Math.cos(angle), -NUMBER.y * Math.sin(angle));
    arrow.angle = (180 * angle) / Math.PI;
  }
  private hangUp(stop: Stop): NonNullable<typeof this.sign> {
    const node = this.world.overlay.addChild(new Node('stop'), ABOVE_TALK);
    const arrow = node.addChild(picture('map/wayMark'));
    node.addChild(bubble('panelSmall', [icon(stop.icon, 34)], { width: 52, height: 52, padding: 6 }).build());
    // As on their cards.
    const says = say(stop.orders.join('·'), 'label', { color: color.white, size: 22 });
    const number = node.addChild(bubble('plate', [says], { padding: { left: 8, right: 8, top: 2, bottom: 2 } }).build());
    shine(node);
    // As their cards do.
    const [first] = stop.orders;
    this.world.tips.answerAt(node, () =>
      game.mgrDelivery.goOn(game.mgrDelivery.getReceivedOrders().find(({ serialNumber }) => serialNumber === first)),
    );
    return { key: keyOf(stop), node, arrow, number };
  }
}
populate('game', (world) => void new StopSign(world));
