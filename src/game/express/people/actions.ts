import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { BTAction } from '@/world/behaviour/BTAction';
import { BTResult } from '@/world/behaviour/BTNode';
import { random } from '@/zvframework/tools/random';

/** Height of the lower edge of the floor. */
const BOTTOM = -288;
/** A walker may stop this many seconds of walking before the goal: two frames, because they can't stop more exactly. */
const STEPS = 2 / 60;
/** Distance between two people who talk. */
const BESIDE = 46;
const NEAR = 4;

/** A person moved by a behaviour tree. The goal is stored as `target` in the tree's data. */
export interface Walker extends Node {
  getMoveSpeed(): number;
  playIdleAnim(): void;
  playMoveAnim(): void;
  setLeft(bLeft: boolean): void;
  refreshZIndex(): void;
}

/** Moves a walker towards a point. Returns true once they are as near as `near`. */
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

/** Sets a goal straight below the edge of the floor, where the whole figure is hidden. */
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

/** Follows a person, who may be walking. */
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
    const bRight = this.role.x > target.x;
    this.role.setLeft(bRight);
    const way = this.role.getMoveSpeed() * this.factor * dt;
    // Stands beside the other person, so that both people can be seen.
    const side = { x: target.x + (bRight ? BESIDE : -BESIDE), y: target.y };
    return step(this.role, side, way, Math.max(way, NEAR)) ? BTResult.Ended : BTResult.Running;
  }
}

/**
 * `ROOM`: distance that people keep. `BEHIND`: factor on the vertical part of a distance, because people behind each other need more. `TRIES`: places
 * that are tried. `CROWD`: number of people from which a room counts as crowded.
 */
const ROOM = 62;
const BEHIND = 0.62;
const TRIES = 14;
const CROWD = 6;

/** Finds a visible place in an area. In a crowd, a person with enough room stays. */
export class ExpressActRandomAreaPos extends BTAction {
  constructor(
    private readonly area: Node,
    /** Returns where the others stand or go to. */
    private readonly others: () => readonly Point[] = () => [],
  ) {
    super();
  }
  override execute(): BTResult {
    const { x, y, width, height } = this.area;
    const others = this.others();
    const room = (at: Point) => Math.min(...others.map((other) => Math.hypot(other.x - at.x, (other.y - at.y) * BEHIND)));
    const now = this.database!.getData<Point>('target');
    if (now && others.length >= CROWD && room(now) >= ROOM) return BTResult.Ended;
    let best = { x: 0, y: 0, room: -1 };
    for (let i = 0; i < TRIES && best.room < ROOM; i++) {
      const at = { x: x + random(-width / 2, width / 2), y: y + random(-height / 2, height / 2) };
      if (room(at) > best.room) best = { ...at, room: room(at) };
    }
    this.database!.setData('target', { x: best.x, y: best.y });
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

/** Counts down in the tree's data, where a view over the head reads it. */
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

/** The patience of a customer, in seconds. It is never refilled, not even after an interruption. */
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
