import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { bubble, color, icon, say, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { liesFree, signsOver } from './freeSight';

/** `ROOM`: map units from the player's middle to the sign, so that it doesn't cover their face. `MIDDLE`: height of that middle above the feet. */
const ROOM = 150;
const MIDDLE = 60;
/** Map units from the middle of the sign to its arrow. */
const ARROW = 42;
/**
 * `OVERHEAD`: degrees that the sign keeps from the point above the player, because of the meal and the name there. `TURN`: degrees from one tried
 * place to the next.
 */
const OVERHEAD = 60;
const TURN = 3;
/** Half the size of the sign with its number. */
const HALF = { x: 36, y: 36 } as const;

/** Name of the nodes with cheers for the player. */
export const CHEER = 'cheer';
/** Z-index above all speech bubbles. */
const ABOVE_TALK = 4;
/** Distance from the sign's middle to the order number, which hangs on the side away from the arrow. */
const NUMBER = { x: 32, y: 28 } as const;

type Stop = ReturnType<typeof game.mgrDelivery.getStops>[number];
const keyOf = ({ tag, icon, orders }: Stop): string => `${tag} ${icon} ${orders.join()}`;

const between = (a: number, b: number): number => Math.abs(((((a - b) % 360) + 540) % 360) - 180);
/** Returns the place at this angle, from the player's feet. */
const placeAt = (angle: number): Point => ({
  x: ROOM * Math.cos((angle * Math.PI) / 180),
  y: MIDDLE + ROOM * Math.sin((angle * Math.PI) / 180),
});
/** Returns the free place nearest to the wanted angle. `feet`: position of the player's feet on the screen. */
function beside(wanted: number, feet: Readonly<Point>): Point {
  const over = signsOver();
  const isFree = (angle: number) => {
    const { x, y } = placeAt(angle);
    return between(angle, 90) >= OVERHEAD && liesFree({ x: feet.x + x, y: feet.y + y }, over, HALF);
  };
  for (let turn = 0; turn < 180; turn += TURN) for (const angle of [wanted + turn, wanted - turn]) if (isFree(angle)) return placeAt(angle);
  return placeAt(wanted);
}

/** The sign of the next stop, beside the player on the side where the stop lies. Later stops have no sign; the order cards lead to them. */
class StopSign {
  private sign: { key: string; node: Node; arrow: Node; number: Node } | null = null;

  constructor(private readonly world: GameController) {
    world.addStep('overlay', "a rider's next stop", () => this.update());
  }

  private update(): void {
    const { role } = this.world;
    const { mgrDelivery } = game;
    // Nothing else is shown before a puddle, nor while the cheer behind it can be read.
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
    // At a smaller distance the player sees the cook or customer, so the sign isn't needed.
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
    // Order numbers, as on the cards.
    const says = say(stop.orders.join('·'), 'label', { color: color.white, size: 22 });
    const number = node.addChild(bubble('plate', [says], { padding: { left: 8, right: 8, top: 2, bottom: 2 } }).build());
    shine(node);
    // A tap on the sign leads the player to the stop, as a tap on the order cards does.
    const [first] = stop.orders;
    this.world.tips.answerAt(node, () =>
      game.mgrDelivery.goOn(game.mgrDelivery.getReceivedOrders().find(({ serialNumber }) => serialNumber === first)),
    );
    return { key: keyOf(stop), node, arrow, number };
  }
}
populate('game', (world) => void new StopSign(world));
