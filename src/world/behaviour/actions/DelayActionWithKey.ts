/*
 * Copies the wait from the blackboard on entering, so a later change of the key doesn't alter a
 * running wait. A missing value counts as 0 and ends in the first tick.
 */
import type { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Waits for as many seconds as the actor's blackboard says. */
export class DelayActionWithKey extends BTAction {
  private left = 0;

  constructor(
    private readonly actor: Actor,
    private readonly key: string,
  ) {
    super();
  }
  override enter(): void {
    this.left = this.actor.database?.getData<number>(this.key) ?? 0;
  }
  override execute(dt: number): BTResult {
    this.left -= dt;
    return this.left > 0 ? BTResult.Running : BTResult.Ended;
  }
}
