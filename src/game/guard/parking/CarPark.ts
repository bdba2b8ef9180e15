/*
 * Sets up the scenery on which the moving cars depend, then offers small effects on top of it. The
 * constructor creates the lots, whose marks and numbers the cars later switch on and off
 * themselves, and gives the unmoving things colliders, so that touching one counts as an accident.
 * After that, `drawWays` repaints the dotted routes from the cars' current plans, while the other
 * methods change the guard's pose, let the bench speak or show a puff of steam.
 */
import type { Point } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import type { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { color } from '@/kit/style';
import { at } from '@/world/stage/place';
import { Speaking } from '@/world/stage/Speaking';
import { ROLE_SKIN } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { randomOne } from '@/zvframework/tools/random';
import { BLOCKS, EDGE, ISLAND, KERBS, NEIGHBOURS } from './layout';
import { CAR, type ParkingLot, type SecurityParkingCar } from './SecurityParkingCar';

const watching = {
  parked: ['稳！这叫停车。', '我年轻时，也停过一回。', '正正好好。赏心悦目。'],
  crashed: ['左！左！左！……哎哟。', '我说什么来着？我说“哎哟”。', '三十年了，还是这根柱子。'],
  lost: ['怎么又开出去了？', '他是来看看的。'],
} as const;

/**
 * Starts the lot free, with mark and number hidden. A car that arrives to park writes its ID into
 * the label and fades both in.
 */
function buildLot(field: Node, pos: Point): ParkingLot {
  const node = at(field, pos.x, pos.y);
  const tip = node.addChild(picture('game/parking/tip1'));
  const { node: number, label } = words('', 'bigNumber', { size: 38, color: color.white, outline: { color: color.ink, width: 6 } });
  node.addChild(number);
  tip.active = number.active = false;
  return { pos, usingCarUUID: 0, tip, label };
}

/** The fixed parts of the car park: lots, cars that never move, the guard on a lawn, and two old men on a bench. */
export class CarPark {
  /**
   * Follows the order of `BLOCKS`. The list is fixed, but its entries are shared, and cars change
   * them.
   */
  readonly lots: readonly ParkingLot[];
  private readonly ways: Graphics;
  private readonly guard: Figure;
  private readonly watcher: Speaking;

  constructor(
    private readonly field: Node,
    bench: Node,
  ) {
    this.ways = at(field, 0, 0, 1).addComponent(Graphics);
    this.lots = BLOCKS.map((pos) => buildLot(field, pos));
    for (const [i, { x, y }] of NEIGHBOURS.entries()) {
      const still = at(field, x, y, 2);
      still.addChild(picture('game/parking/shadow')).setPosition(3, -4);
      still.addChild(picture(`game/parking/still${(i % 4) + 1}`));
      still.angle = i % 3 === 0 ? 180 : 0;
      // Copies `CAR`, so that no collider shares the constant's object. These nodes carry no
      // `SecurityParkingCar`, so a car that hits one reports an accident without a second car.
      still.addComponent(BoxCollider).size = { ...CAR };
    }
    // Twice `EDGE` makes 1400, the whole width a car can cross before it disappears.
    for (const y of KERBS) at(field, 0, y).addComponent(BoxCollider).size = { width: 2 * EDGE, height: 20 };
    const lawn = at(field, ISLAND.x, ISLAND.y);
    lawn.addComponent(BoxCollider).size = { width: ISLAND.width, height: ISLAND.height };
    const guard = at(field, ISLAND.x, ISLAND.y - 40, 3);
    guard.addChild(picture('map/roleRing'), -1).scale = 1.1;
    guard.scale = 0.5;
    this.guard = guard.addComponent(Figure);
    this.wave('baoan_idle');
    for (const [who, x, side] of [
      ['ChessOldMan', -24, -1],
      ['p4', 26, 1],
    ] as const) {
      const old = at(bench, x, -8);
      old.scaleX = side * 0.4;
      old.scaleY = 0.4;
      old.addComponent(Figure).show(who, 'sit_idle');
    }
    // The words appear beside the bench, because the picture ends above it.
    this.watcher = at(bench, 0, 12, 5).addComponent(Speaking);
    Object.assign(this.watcher, { head: 0, beside: -56 });
  }

  /** Shows the player as the guard who gives the orders. */
  wave(motion: 'baoan_idle' | 'baoan_zulan'): void {
    // Reads the player's figure at each call, so a changed figure shows from the next wave on.
    this.guard.show(game.mgrGameRole.figure, motion, ROLE_SKIN.SECURITY);
  }
  /** Shows a line of the two old men on the bench. */
  say(line: string, seconds: number): void {
    this.watcher.say(line, seconds);
  }
  remark(what: keyof typeof watching): void {
    this.say(randomOne(watching[what])!, 3);
  }
  steam({ x, y }: Point): void {
    // The outer node holds the place and the picture moves inside it, so the rise to 26 counts
    // from the accident. Destroying the parent at the end removes both.
    const steam = at(this.field, x, y, 6).addChild(picture('game/parking/steam'));
    steam.scale = 0.4;
    tween(steam)
      .to(0.3, { scaleX: 1, scaleY: 1 })
      .delay(0.6)
      .to(0.5, { opacity: 0, y: 26 })
      .call(() => steam.parent?.destroy())
      .start();
  }

  /** Draws the planned ways of the cars. */
  drawWays(cars: readonly SecurityParkingCar[]): void {
    const { ways } = this;
    ways.clear();
    Object.assign(ways, { fillColor: color.white, fillAlpha: 0.9 });
    for (const { turn, targetPos, dir, node, wheelBase, bTurning } of cars) {
      // Skips cars without a plan and those already on their arc.
      if (turn === 'none' || !targetPos || bTurning) continue;
      const side = turn === 'left' ? 1 : -1;
      const ahead = Math.sign((targetPos.x - node.x) * dir.x + (targetPos.y - node.y) * dir.y) || 1;
      // Dots the straight part, starting 50 from the car's middle to clear its half length of 42.
      // With 140 to go, they lie 90, 68, 46, 24 and 2 short of the target.
      for (let far = pDistance(targetPos, node); far > 50; far -= 22)
        ways.circle(targetPos.x - dir.x * ahead * (far - 50), targetPos.y - dir.y * ahead * (far - 50), 4);
      // Dots the quarter circle, with the wheel base of 48 as its radius. Halfway, a dot lies
      // about 34 along and 14 aside; the last, at 48 and 48, is larger to mark the end.
      for (const part of [0, 0.25, 0.5, 0.75, 1]) {
        const a = (part * Math.PI) / 2;
        const [along, aside] = [Math.sin(a) * wheelBase * ahead, (1 - Math.cos(a)) * wheelBase * side];
        ways.circle(targetPos.x + dir.x * along - dir.y * aside, targetPos.y + dir.y * along + dir.x * aside, part === 1 ? 8 : 4);
      }
    }
    ways.fill();
  }
}
