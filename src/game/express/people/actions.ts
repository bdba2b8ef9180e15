import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { BTAction } from '@/world/behaviour/BTAction';
import { BTResult } from '@/world/behaviour/BTNode';
import { random } from '@/zvframework/tools/random';

/** The lower edge of the floor. */
const BOTTOM = -288;
/** Two frames of a walk: nobody can stop more exactly. */
const STEPS = 2 / 60;
/** So near stands who speaks with somebody. */
const BESIDE = 50;

/** Whoever walks the floor by a tree. Where he is going stands under "target" on its blackboard. */
export interface Walker extends Node {
  getMoveSpeed(): number;
  playIdleAnim(): void;
  playMoveAnim(): void;
  setLeft(bLeft: boolean): void;
  refreshZIndex(): void;
}

/** One step towards a point; true once the walker has come so near to it. */
function step(walker: Walker, target: Point, way: number, near: number): boolean {
  const [dx, dy] = [target.x - walker.x, target.y - walker.y];
  if (Math.abs(dx) <= near && Math.abs(dy) <= near) {
    walker.playIdleAnim();
    return true;
  }
  walker.playMoveAnim();
  const part = Math.min(1, way / Math.hypot(dx, dy));
  walker.setPosition(walker.x + dx * part, walker.y + dy * part);
  walker.refreshZIndex();
  return false;
}

/** Straight down, until the head is below the edge. */
export class ExpressActFindLeavePos extends BTAction {
  constructor(private readonly role: Walker & { npcData: { height: number } }) {
    super();
  }
  override execute(): BTResult {
    this.database!.setData('target', { x: this.role.x, y: BOTTOM - this.role.npcData.height });
    return BTResult.Ended;
  }
}

export class ExpressActIdle extends BTAction {
  constructor(private readonly role: Walker) {
    super();
  }
  override enter(): void {
    this.role.playIdleAnim();
  }
}

export class ExpressActPause extends BTAction {}

export class ExpressActMoveWithTarget extends BTAction {
  private near = 0;

  constructor(
    private readonly role: Walker,
    private readonly factor = 1,
  ) {
    super();
  }
  private get target(): Point {
    return this.database!.getData<Point>('target') ?? this.role.position;
  }
  override enter(): void {
    this.role.setLeft(this.role.x > this.target.x);
    this.near = this.role.getMoveSpeed() * this.factor * STEPS;
  }
  override execute(dt: number): BTResult {
    const way = this.role.getMoveSpeed() * this.factor * dt;
    return step(this.role, this.target, way, this.near) ? BTResult.Ended : BTResult.Running;
  }
}

/** After somebody who may be walking himself. */
export class ExpressActMoveFindNpc extends BTAction {
  constructor(
    private readonly role: Walker & { getTargetNode(): Node | null | undefined },
    private readonly factor = 1,
  ) {
    super();
  }
  override execute(dt: number): BTResult {
    const target = this.role.getTargetNode();
    if (!target) return BTResult.Ended;
    this.role.setLeft(this.role.x > target.x);
    const way = this.role.getMoveSpeed() * this.factor * dt;
    return step(this.role, target.position, way, BESIDE) ? BTResult.Ended : BTResult.Running;
  }
}

export class ExpressActRandomAreaPos extends BTAction {
  constructor(private readonly area: Node) {
    super();
  }
  override execute(): BTResult {
    const { x, y, width, height } = this.area;
    this.database!.setData('target', { x: x + random(-width / 2, width / 2), y: y + random(-height / 2, height / 2) });
    return BTResult.Ended;
  }
}

export class ExpressActWait extends BTAction {
  private left = 0;

  constructor(private readonly seconds: number) {
    super();
  }
  override enter(): void {
    this.left = this.seconds;
  }
  override execute(dt: number): BTResult {
    this.left -= dt;
    return this.left > 0 ? BTResult.Running : BTResult.Ended;
  }
}

/** Counts down on the blackboard, where a view over the head reads it. */
class CountDown extends BTAction {
  protected left = 0;

  constructor(private readonly name: 'waitTime' | 'serviceTime') {
    super();
  }
  protected begin(all: number): void {
    this.database!.setData(`${this.name}All`, all);
    this.database!.setData(`${this.name}Cur`, this.left);
  }
  override execute(dt: number): BTResult {
    this.left = Math.max(0, this.left - dt);
    this.database!.setData(`${this.name}Cur`, this.left);
    return this.left > 0 ? BTResult.Running : BTResult.Ended;
  }
}

/** Patience. It never grows back: whoever was interrupted waits on with what is left of it. */
export class ExpressActWaitCircle extends CountDown {
  constructor(private readonly seconds: number) {
    super('waitTime');
    this.left = seconds;
  }
  override enter(): void {
    this.begin(this.seconds);
  }
}

export class ExpressActWaitStaffService extends CountDown {
  constructor(private readonly npc: { getServiceTime(): number }) {
    super('serviceTime');
  }
  override enter(): void {
    this.left = this.npc.getServiceTime();
    this.begin(this.left);
  }
}

export class ExpressActNpcLeave extends BTAction {
  constructor(private readonly role: Node) {
    super();
  }
  override execute(): BTResult {
    this.role.destroy();
    return BTResult.Ended;
  }
}
