import { boundsOf, type Point, type Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { physics } from '@/engine/physics/physics';
import { RigidBody } from '@/engine/physics/rigidBody';
import { pDistance } from '@/zvframework/tools/geometry';
import { FloorWays } from '../nav/FloorWays';

/** Distance from a corner at which the walker turns, and from the goal at which they have arrived. */
const TURNS = 8;
const ARRIVED = 3;
/** Seconds without progress after which the walker gives up. */
const STUCK_TIME = 0.3;

/** Distance that ways keep from furniture, because a walker would get caught at its corners. */
const SHOULDER = 4;

const cornersOf = ({ x, y, width, height }: Rect): Point[] => [
  { x, y },
  { x: x + width, y: y + height },
];

/** Returns the way to a place round everything that is solid on the stage, or as near to it as the walker can stand. */
export function wayRound(walker: Node, to: Point): Point[] {
  const boxOf = (solid: Iterable<Collider>): Rect =>
    boundsOf([...solid].flatMap(({ worldBounds }) => cornersOf(worldBounds)).map((corner) => walker.parent!.toLocal(corner)));
  const feet = boxOf(walker.getComponent(RigidBody)!.colliders);
  const [left, below] = [feet.x + feet.width - walker.x + SHOULDER, feet.y + feet.height - walker.y + SHOULDER];
  const closed = physics.standing(walker).map((collider) => {
    const { x, y, width, height } = boxOf([collider]);
    return { x: x - left, y: y - below, width: width + feet.width + 2 * SHOULDER, height: height + feet.height + 2 * SHOULDER };
  });
  // If nothing is solid, the room is still being built, so there is no way yet.
  if (closed.length === 0) return [];
  return new FloorWays(boundsOf(closed.flatMap(cornersOf)), closed).wayTo(walker, to);
}

/** A walk to the place of a tap, from corner to corner. */
export class Errand {
  private nearest = Number.POSITIVE_INFINITY;
  private stuck = 0;

  constructor(
    private readonly walker: Node,
    private readonly way: Point[],
  ) {}

  get bArrived(): boolean {
    return this.way.length === 0;
  }
  /** Returns the direction for the next frame; null if the walker has arrived, or if something is in the way. `speed`: units per second. */
  next(dt: number, speed: number): Point | null {
    const { walker, way } = this;
    const step = speed * dt;
    // In a long frame a corner counts as reached earlier, or the walker would run past it.
    while (way[0] && pDistance(way[0], walker) < (way.length > 1 ? Math.max(TURNS, step) : ARRIVED)) {
      way.shift();
      this.nearest = Number.POSITIVE_INFINITY;
    }
    const [goal] = way;
    if (!goal) return null;
    const far = pDistance(goal, walker);
    this.stuck = far < this.nearest - 1 ? 0 : this.stuck + dt;
    this.nearest = Math.min(this.nearest, far);
    // The last step is only as long as the way that is left.
    const stride = Math.max(far, step);
    return this.stuck > STUCK_TIME ? null : { x: (goal.x - walker.x) / stride, y: (goal.y - walker.y) / stride };
  }
}
