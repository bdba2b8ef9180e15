/*
 * Keeps an actor in its idle animation: each `execute` advances it by `dt` and returns `Running`,
 * never `Ended`.
 */
import type { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Stands about until another branch takes over. */
export class PlayIdleAction extends BTAction {
  constructor(private readonly actor: Actor) {
    super();
  }
  override execute(dt: number): BTResult {
    this.actor.playIdleAnim(dt);
    return BTResult.Running;
  }
}
