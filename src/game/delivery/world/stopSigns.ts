import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { bubble, color, icon, say, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

/** So far round the rider's middle signs stand free of all buttons, and how high that middle is. */
const ROOM = 150;
const MIDDLE = 60;
/** From the middle of a sign to its arrow. */
const ARROW = 42;
/** Signs of other stops than the next one. */
const SMALL = 0.72;
/** Whoever is so near sees the cook or the customer himself. */
const THERE = 110;
/** Least distance between two signs. */
const APART = 56;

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

/** Round a rider hang signs for all pots and doors to which he has to go, each on the side on which it lies. */
class StopSigns {
  private readonly signs = new Map<string, Sign>();

  constructor(private readonly world: GameController) {
    world.addStep('overlay', "a rider's pots and doors", () => this.update());
  }

  private update(): void {
    const { role } = this.world;
    const { mgrDelivery } = game;
    // Before a puddle he looks at nothing else.
    const stops = role && mgrDelivery.isWorking() && !mgrDelivery.holdSteady ? mgrDelivery.getStops() : [];
    const wanted = new Set(stops.map(keyOf));
    for (const [key, { node }] of this.signs) {
      if (wanted.has(key)) continue;
      node.destroy();
      this.signs.delete(key);
    }
    const taken: Point[] = [];
    for (const [i, stop] of stops.entries()) {
      const { at } = stop;
      const { node, arrow } = this.signOf(stop);
      const [x, y] = [at.x - role!.x, at.y - role!.y - MIDDLE];
      const far = Math.hypot(x, y);
      node.active = far > THERE;
      if (!node.active) continue;
      const angle = Math.atan2(y, x);
      const away = Math.min(far, ROOM);
      const place = { x: Math.cos(angle) * away, y: Math.sin(angle) * away };
      // Two on the same side hang one over the other.
      while (taken.some((other) => Math.hypot(other.x - place.x, other.y - place.y) < APART)) place.y += place.y < 0 ? -8 : 8;
      taken.push(place);
      node.setPosition(role!.x + place.x, role!.y + MIDDLE + place.y);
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
      const number = say(stop.orders.join('·'), 'label', { color: color.white, size: 18 });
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
