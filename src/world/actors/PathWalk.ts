import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';
import { theWorld } from './theWorld';

/** A person or thing that can be led along a way. */
export interface Walker extends Point {
  readonly position: Readonly<Point>;
  readonly moveSpeed: number;
  playMoveAnim(dt: number): void;
  forward(dx: number): void;
}

/** Map units from the goal beyond which people may hurry unseen. */
const FAR = 500;
/** Most ways that are remembered: a round through the town has fewer. */
const MAX_KNOWN_WAYS = 30;

/** Leads a person to a point, round everything that stands in the way. If the point moves, a new way is found. */
export class PathWalk {
  private goal: Point | null = null;
  private path: readonly Point[] = [];
  /** Length of the whole way in map units. */
  length = 0;
  private index = 1;
  /** Known ways, by their start and end, so that each way of a daily round is searched only once. */
  private readonly known = new Map<string, readonly Point[]>();

  /** `bCivil`: along the pavements, and over the roads only at crossings. */
  constructor(public bCivil = false) {}

  /** Forgets the way. */
  begin(): void {
    this.goal = null;
    this.path = [];
  }
  /** Returns the part of the way that is still ahead. */
  ahead({ x, y }: Readonly<Point>): readonly Point[] {
    return [{ x, y }, ...this.path.slice(this.index)];
  }

  private wayTo(to: Point, from: Readonly<Point>): readonly Point[] {
    const ends = `${from.x} ${from.y} ${to.x} ${to.y}`;
    const known = this.known.get(ends);
    if (known) return known;
    if (this.known.size === MAX_KNOWN_WAYS) this.known.clear();
    const way = MapData.findPath(from, to, this.bCivil);
    this.known.set(ends, way);
    return way;
  }

  /** Moves the person by one frame. `lost`: no way leads there. */
  step(walker: Walker, target: Point, dt: number, bFastMoveOutScreen = false): 'walking' | 'arrived' | 'lost' {
    const { x, y } = target;
    if (!this.goal || Math.abs(x - this.goal.x) > 1 || Math.abs(y - this.goal.y) > 1) {
      this.goal = { x, y };
      const path = this.wayTo(this.goal, walker.position);
      this.path = theWorld.current?.wayRound(path) ?? path;
      this.index = 1;
      this.length = lengthOf(this.path);
    }
    if (this.path.length === 0) return 'lost';
    walker.playMoveAnim(dt);
    const startX = walker.x;
    let left = dt;
    while (left > 0) {
      const next = this.path[this.index];
      if (!next) return 'arrived';
      const far = bFastMoveOutScreen ? Math.hypot(x - walker.x, y - walker.y) : 0;
      const speed = walker.moveSpeed * (far > FAR ? (far / FAR) * 2 : 1);
      if (speed <= 0) break;
      const way = pDistance(next, walker);
      const reach = speed * left;
      if (way >= reach) {
        walker.x += ((next.x - walker.x) / way) * reach;
        walker.y += ((next.y - walker.y) / way) * reach;
        break;
      }
      walker.x = next.x;
      walker.y = next.y;
      left -= way / speed;
      this.index++;
    }
    walker.forward(walker.x - startX);
    return 'walking';
  }
}
