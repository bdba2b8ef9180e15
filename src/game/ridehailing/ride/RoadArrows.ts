import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { shine } from '@/kit/words';
import { LAYER } from '@/world/driving/ground';
import { aheadAt, lookTo, type Pose } from '@/world/driving/pose';
import { clamp } from '@/zvframework/tools/data';
import { angle, pDistance } from '@/zvframework/tools/geometry';
import { alongStreet, isAt, LANE, LEFT, leadsBack, turnTo, wayTo } from '../streets/lanes';
import { ALONG, UP } from '../streets/plan';

const COUNT = 12;
/** Map units. `APART`: between two arrows. `FIRST`: from the car to the first. `RUNS`: by which they run ahead in a second. */
const [APART, FIRST, RUNS] = [150, 130, 190] as const;
const SEEN = 235;
/** Map units ahead of the car at which it turns round. */
const ROUND = 200;

/**
 * Map units. `TURNS`: before a corner from which on an arrow beside the car shows the turn, because a key for it counts from there. `BESIDE`: from
 * the car to that arrow.
 */
const [TURNS, BESIDE] = [2000, 92] as const;

/** Goals of the arrows, each in its colour: blue to a waiting customer, red to a passenger's goal, yellow back to the rental. */
const colours = ['Start', 'End', 'Home'] as const;
export interface Goal {
  node: Node;
  which: (typeof colours)[number];
}

/** Adds the turn with which a way begins that leads back. */
function wayRound(way: readonly Point[], car: Pose): readonly Point[] {
  if (!leadsBack(way, car)) return way;
  const [from, ...rest] = way as [Point, ...Point[]];
  const { x, y } = aheadAt(alongStreet(car));
  const ahead = (point: Point) => ({
    x: clamp(point.x + x * ROUND, UP[0] - LANE, UP.at(-1)! + LANE),
    y: clamp(point.y + y * ROUND, ALONG[0] - LANE, ALONG.at(-1)! + LANE),
  });
  return [car, ahead(car), ahead(from), ...rest];
}

/** Returns the direction in which the car leaves its street at the next corner; null if that corner is far or the way leads straight on or back. */
export function nextTurn([from, corner, after]: readonly Point[], car: Pose): number | null {
  if (!from || !corner || !after || leadsBack([from, corner], car)) return null;
  const along = alongStreet(car);
  const ahead = aheadAt(along);
  const far = (corner.x - car.x) * ahead.x + (corner.y - car.y) * ahead.y;
  const to = lookTo(corner, after);
  return far > 0 && far < TURNS && Math.abs(Math.abs(turnTo(along, to)) - LEFT) < 1 ? to : null;
}

/** Arrows on the road that run ahead of the car to the next stop. One more stays beside the car, because the driver's panel may hide the others. */
export class RoadArrows {
  private readonly arrows: Record<Goal['which'], Node[]>;
  /** The arrow beside the car, which points into the next street. It turns around the middle of the car. */
  private readonly sign: Node;
  private run = 0;

  constructor(ground: Node) {
    const row = (which: Goal['which']) => Array.from({ length: COUNT }, () => ground.addChild(picture(`game/didi/road${which}`), LAYER.flat + 1));
    this.arrows = { Start: row('Start'), End: row('End'), Home: row('Home') };
    this.sign = ground.addChild(new Node('nextTurn'), LAYER.flat + 1);
    for (const which of colours) this.sign.addChild(picture(`game/didi/road${which}`)).angle = LEFT;
    for (const node of [...Object.values(this.arrows).flat(), this.sign]) shine(node);
    this.update(0, null, { x: 0, y: 0, angle: 0 });
  }

  /** `up`: the x of the cross street that the arrows have taken so far. */
  update(dt: number, goal: Goal | null, car: Pose, up?: number): void {
    this.run = (this.run + RUNS * dt) % APART;
    const there = goal && !isAt(goal.node, car) ? wayTo(car, goal.node, up) : [];
    const way = wayRound(there, car);
    const turn = nextTurn(there, car);
    this.sign.active = turn !== null;
    this.sign.setPosition(car.x, car.y).angle = turn ?? 0;
    for (const [i, which] of colours.entries()) {
      const beside = this.sign.children[i]!;
      beside.active = which === goal?.which;
      beside.y = BESIDE + (BESIDE / 4) * Math.sin((Math.PI * this.run) / APART);
      for (const [i, arrow] of this.arrows[which].entries()) {
        const far = FIRST + APART * i + this.run;
        arrow.active = which === goal?.which && this.lay(arrow, way, far);
        const gone = this.run / APART;
        arrow.opacity = SEEN * (i === 0 ? gone : i === COUNT - 1 ? 1 - gone : 1);
      }
    }
  }
  private lay(arrow: Node, way: readonly Point[], far: number): boolean {
    let rest = far;
    for (const [i, to] of way.slice(1).entries()) {
      const from = way[i]!;
      const length = pDistance(from, to);
      if (rest < length) {
        arrow.setPosition(from.x + ((to.x - from.x) * rest) / length, from.y + ((to.y - from.y) * rest) / length);
        arrow.angle = angle(from.x, from.y, to.x, to.y);
        return true;
      }
      rest -= length;
    }
    return false;
  }
}
