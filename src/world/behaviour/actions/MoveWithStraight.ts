/*
 * Moves the actor by its speed each tick toward the blackboard's "target", which is read anew
 * every time, so it may change on the way.
 */
import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Goes straight to "target", whatever stands in between. */
export class MoveWithStraight extends BTAction {
  constructor(private readonly actor: Actor) {
    super();
  }
  override execute(dt: number): BTResult {
    const { actor } = this;
    const target = this.database!.getData<Point>('target');
    if (!target) return BTResult.Ended;
    actor.playMoveAnim(dt);
    const step = actor.moveSpeed * dt;
    const [dx, dy] = [target.x - actor.x, target.y - actor.y];
    const far = Math.hypot(dx, dy);
    // Landing exactly on the target avoids overshooting: with a step of 10 and 8 left, it jumps
    // there. The test for 0 prevents a division by zero when the step is 0 too.
    if (far < step || far === 0) {
      actor.x = target.x;
      actor.y = target.y;
      return BTResult.Ended;
    }
    actor.x += (dx / far) * step;
    actor.y += (dy / far) * step;
    actor.forward(dx);
    return BTResult.Running;
  }
  /**
   * Also runs when another branch takes over, so an old target isn't walked to later.
   */
  override exit(): void {
    this.database!.setData('pathFindCallback', null);
    this.database!.setData('target', null);
  }
}
