import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { BTAction } from '@/world/behaviour/BTAction';
import { BTResult } from '@/world/behaviour/BTNode';
import { followWay } from '@/world/nav/followWay';

/** A person who can be led across the floor. */
export interface FloorWalker {
  readonly node: Node;
  getMoveSpeed(): number;
  setLeft(left: boolean): void;
  playMoveAnim(): void;
  playIdleAnim(): void;
}

/** Walks straight to the point stored as "target", and stops when it is at most two frames' steps away. */
export class PlateActMoveWithTarget extends BTAction {
  private target: Point = { x: 0, y: 0 };
  private tolerance = 0;

  constructor(
    private readonly walker: FloorWalker,
    private readonly speedScale = 1,
  ) {
    super();
  }
  private get speed(): number {
    return this.walker.getMoveSpeed() * this.speedScale;
  }
  override enter(): void {
    this.target = this.database!.getData<Point>('target')!;
    this.walker.setLeft(this.walker.node.x > this.target.x);
    this.tolerance = (this.speed * 2) / 60;
  }
  override execute(dt: number): BTResult {
    const { node } = this.walker;
    const [dx, dy] = [this.target.x - node.x, this.target.y - node.y];
    if (Math.abs(dx) <= this.tolerance && Math.abs(dy) <= this.tolerance) {
      this.walker.playIdleAnim();
      return BTResult.Ended;
    }
    this.walker.playMoveAnim();
    // The step never leads past the goal, however long the frame is.
    const way = Math.hypot(dx, dy);
    const step = Math.min(way, this.speed * dt);
    node.setPosition(node.x + (dx / way) * step, node.y + (dy / way) * step);
    return BTResult.Running;
  }
}

/** Walks along the points stored as "path". */
export class PlateActPathFinding extends BTAction {
  private path: Point[] = [];

  constructor(private readonly walker: FloorWalker) {
    super();
  }
  override enter(): void {
    this.path = [...(this.database!.getData<Point[]>('path') ?? [])];
  }
  override execute(dt: number): BTResult {
    const { walker, path } = this;
    const [next] = path;
    if (!next) return BTResult.Ended;
    if (next.x !== walker.node.x) walker.setLeft(walker.node.x > next.x);
    followWay(walker.node, path, walker.getMoveSpeed(), dt);
    if (path.length > 0) {
      walker.playMoveAnim();
      return BTResult.Running;
    }
    walker.playIdleAnim();
    return BTResult.Ended;
  }
}

/** Stands until something else is to be done. */
export class PlateActPause extends BTAction {}
