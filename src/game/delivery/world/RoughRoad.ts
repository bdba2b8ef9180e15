import type { Point } from '@/engine/geometry';
import { MIN_Z, Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { bubble, icon, say } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import { farOn, pointOn } from '@/world/nav/alongWay';
import type { Role } from '@/world/role/Role';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';
import { randomFloat } from '@/zvframework/tools/random';

/** Seconds of riding to the first puddle, and from one to the next; on foot so many map units at least. */
const [FIRST, NEXT] = [
  { seconds: 2.2, least: 400 },
  { seconds: 3.5, least: 1300 },
] as const;
/** No trip has them where the last one had: so many times as far away. */
const FARTHER = [0.9, 1.7] as const;
const WHY = ['水坑！先走慢点', '按“端稳”就不洒'] as const;
/** So near the door there is none. */
const DRY = 100;
/** Half of its width. */
const WET = 50;
/** Whoever has gone so far away from it has taken another way. */
const OTHER_WAY = 300;
/** Pace of somebody who carries a full bowl through a puddle, from so near on: however early he has thought of it, it costs him no more. */
const [CAREFUL, CLOSE] = [0.45, 130] as const;
/** Seconds before it in which he can think of it; on foot from so far on. */
const SEES = { seconds: 2.2, least: 320 } as const;
/** Whoever is new to it meets the first one sooner, and shies before it: from so near on he does so many map units a second, with his first meal hardly any. */
const SHY = { sooner: 0.5, from: 220, speed: 70, first: 18 } as const;

/** Hangs where it covers neither him, who comes `from` there, nor what he carries, nor lies under the orders on the left of his screen. */
function hint(at: Readonly<Point>, from: Readonly<Point>): Node {
  const lines = WHY.map((line) => say(line, 'label'));
  const node = bubble('panelSmall', lines, { gap: 2 }).build();
  const side = Math.sign(from.x - at.x);
  return from.y < at.y - WET ? node.setPosition(-60 * side, 95) : node.setPosition(70 * side, -85);
}

/** Puddles on the way of a rider with a meal. Whoever presses the button before one goes carefully until he is through it. */
export class RoughRoad {
  private puddle: Node | null = null;
  private sign: Node | null = null;
  private hint: Node | null = null;
  private next: typeof FIRST | typeof NEXT = FIRST;
  private farther: number | null = null;
  private nearest = Number.POSITIVE_INFINITY;
  private before = { x: 0, y: 0 };
  private bCareful = false;

  constructor(
    private readonly world: GameController,
    /** He goes through a puddle. */
    private readonly jolt: (bCareful: boolean) => void,
  ) {
    roleWays.addSpeedEffect('a full bowl', (speed, role) => this.slow(speed, role));
  }
  private slow(speed: number, role: Role): number {
    if (!this.puddle) return speed;
    const { mgrDelivery } = game;
    const far = pDistance(role, this.puddle);
    if (this.bCareful) return far < CLOSE ? CAREFUL * speed : speed;
    const bShies = mgrDelivery.isNew() && far < SHY.from;
    return bShies ? Math.min(mgrDelivery.isFirstMeal() ? SHY.first : SHY.speed, speed) : speed;
  }

  /** Another meal, or none. */
  begin(): void {
    this.leave(0);
    this.next = FIRST;
    this.farther = null;
  }
  update(role: Role): void {
    const step = [this.before, { x: role.x, y: role.y }] as const;
    this.before = step[1];
    if (!this.puddle) {
      this.lay(role, step);
      return;
    }
    const { bCareful } = this;
    const far = pDistance(role, this.puddle);
    const bSees = far < Math.max(SEES.least, SEES.seconds * role.moveSpeed);
    game.mgrDelivery.holdSteady = bSees && !bCareful ? this.hold : null;
    // It speaks of the button, and so stands there as long as that.
    if (this.hint) this.hint.active = game.mgrDelivery.holdSteady !== null;
    if (pDistance(pointOn(step, farOn(step, this.puddle)).at, this.puddle) < WET) {
      this.leave(2);
      this.jolt(bCareful);
      return;
    }
    this.nearest = Math.min(this.nearest, far);
    if (far > this.nearest + OTHER_WAY) this.leave(0);
  }
  /** On the way along which he is led, or where he steers. */
  private lay(role: Role, [before, now]: readonly [Readonly<Point>, Readonly<Point>]): void {
    if (!role.isWalking) return;
    const { seconds, least } = this.next;
    this.farther ??= randomFloat(...FARTHER);
    const gap = this.farther * Math.max(least, (game.mgrDelivery.isNew() ? SHY.sooner : 1) * seconds * role.moveSpeed);
    const far = (gap + DRY) / (pDistance(before, now) || 1);
    const steered = [now, { x: now.x + (now.x - before.x) * far, y: now.y + (now.y - before.y) * far }];
    const way = role.target ? role.wayAhead : steered;
    if (lengthOf(way) < gap + DRY) return;
    const { at } = pointOn(way, gap);
    if (!MapData.isWalkable(at)) return;
    this.puddle = this.world.node.addChild(new Node('puddle'), MIN_Z + 1);
    this.puddle.setPosition(at.x, at.y);
    this.puddle.addChild(picture('map/WaterPuddle'));
    // Over trees and roofs, and beside whoever rides through it.
    this.sign = this.world.overlay.addChild(new Node('puddle sign'), 2);
    this.sign.setPosition(at.x, at.y);
    this.sign.addChild(icon('warning', 44).build()).setPosition(66, 16);
    // Whoever is slower here than elsewhere reads why.
    this.hint = game.mgrDelivery.isNew() ? this.sign.addChild(hint(at, pointOn(way, gap - SHY.from).at)) : null;
    this.nearest = Number.POSITIVE_INFINITY;
  }
  private readonly hold = (): void => {
    this.bCareful = true;
  };
  /** It dries up behind him. */
  private leave(seconds: number): void {
    const { puddle } = this;
    this.bCareful = false;
    game.mgrDelivery.holdSteady = null;
    if (!puddle) return;
    this.puddle = null;
    this.sign?.destroy();
    this.sign = this.hint = null;
    this.next = NEXT;
    this.farther = null;
    tween(puddle).delay(seconds).to(0.4, { opacity: 0 }).removeSelf().start();
  }
}
