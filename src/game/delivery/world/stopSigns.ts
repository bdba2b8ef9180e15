import type { Point, Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { bubble, color, icon, say, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { liesFree, signsOver } from './freeSight';

/** So far round the rider's middle signs stand free of all buttons, and of his face, and how high that middle is. */
const ROOM = 150;
const MIDDLE = 60;
/** From the middle of a sign to its arrow. */
const ARROW = 42;
/** Signs of other stops than the next one. */
const SMALL = 0.85;
/** Between two signs, and between one and what he has on his head or is called, in degrees of the ring on which they hang. */
const [APART, OVERHEAD] = [42, 60] as const;
const TURN = 3;
/** Half of a sign, with its number. */
const HALF = { x: 36, y: 36 } as const;

/** Name of the words that cheer him. */
export const CHEER = 'cheer';
/** Over all that people say. */
const ABOVE_TALK = 4;
/** From its middle to the number of its order. */
const NUMBER = { x: 22, y: 24 } as const;

type Stop = ReturnType<typeof game.mgrDelivery.getStops>[number];
const keyOf = ({ tag, icon, orders }: Stop): string => `${tag} ${icon} ${orders.join()}`;

interface Sign {
  node: Node;
  arrow: Node;
}

const between = (a: number, b: number): number => Math.abs(((((a - b) % 360) + 540) % 360) - 180);
/** From the rider's feet. */
const placeAt = (angle: number): Point => ({
  x: ROOM * Math.cos((angle * Math.PI) / 180),
  y: MIDDLE + ROOM * Math.sin((angle * Math.PI) / 180),
});
/** The nearest place on the ring that is free. `feet`: his, on the screen. */
function beside(wanted: number, taken: readonly number[], feet: Readonly<Point>, over: readonly Rect[]): number {
  const isFree = (angle: number) => {
    const { x, y } = placeAt(angle);
    return (
      between(angle, 90) >= OVERHEAD &&
      taken.every((other) => between(angle, other) >= APART) &&
      liesFree({ x: feet.x + x, y: feet.y + y }, over, HALF)
    );
  };
  for (let turn = 0; turn < 180; turn += TURN) for (const angle of [wanted + turn, wanted - turn]) if (isFree(angle)) return angle;
  return wanted;
}

/** Round a rider hang signs for all pots and doors to which he has to go, each on the side on which it lies. */
class StopSigns {
  private readonly signs = new Map<string, Sign>();

  constructor(private readonly world: GameController) {
    world.addStep('overlay', "a rider's pots and doors", () => this.update());
  }

  private update(): void {
    const { role } = this.world;
    const { mgrDelivery } = game;
    // Before a puddle he looks at nothing else, and behind it he reads how he has got through.
    const bLooksAway = mgrDelivery.holdSteady !== null || this.world.overlay.getChildByName(CHEER) !== null;
    const stops = role && mgrDelivery.isWorking() && !bLooksAway ? mgrDelivery.getStops() : [];
    const wanted = new Set(stops.map(keyOf));
    for (const [key, { node }] of this.signs) {
      if (wanted.has(key)) continue;
      node.destroy();
      this.signs.delete(key);
    }
    if (stops.length === 0) return;
    const taken: number[] = [];
    const feet = this.world.camera.toScreen(role!);
    const over = signsOver();
    for (const [i, stop] of stops.entries()) {
      const { at } = stop;
      const { node, arrow } = this.signOf(stop);
      const [x, y] = [at.x - role!.x, at.y - role!.y - MIDDLE];
      // Whoever is so near sees the cook or the customer himself.
      node.active = Math.hypot(x, y) > ROOM;
      if (!node.active) continue;
      const angle = Math.atan2(y, x);
      const hangs = beside((180 * angle) / Math.PI, taken, feet, over);
      taken.push(hangs);
      const place = placeAt(hangs);
      node.setPosition(role!.x + place.x, role!.y + place.y);
      node.scale = i === 0 ? 1 : SMALL;
      arrow.setPosition(ARROW * Math.cos(angle), ARROW * Math.sin(angle));
      arrow.angle = (180 * angle) / Math.PI;
    }
  }
  private signOf(stop: Stop): Sign {
    const key = keyOf(stop);
    let sign = this.signs.get(key);
    if (!sign) {
      const node = this.world.overlay.addChild(new Node('stop'), ABOVE_TALK);
      const arrow = node.addChild(picture('map/wayMark'));
      node.addChild(bubble('panelSmall', [icon(stop.icon, 34)], { width: 52, height: 52, padding: 6 }).build());
      // As on their cards.
      const number = say(stop.orders.join('·'), 'label', { color: color.white, size: 22 });
      node.addChild(bubble('plate', [number], { padding: { left: 8, right: 8, top: 2, bottom: 2 } }).build()).setPosition(-NUMBER.x, NUMBER.y);
      shine(node);
      // As their cards do.
      const [first] = stop.orders;
      this.world.tips.answerAt(node, () =>
        game.mgrDelivery.goOn(game.mgrDelivery.getReceivedOrders().find(({ serialNumber }) => serialNumber === first)),
      );
      sign = { node, arrow };
      this.signs.set(key, sign);
    }
    return sign;
  }
}
populate('game', (world) => void new StopSigns(world));
