/*
 * Starts the animation on entering and then reports `state` each tick, which the end callback
 * changes.
 */
import type { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Plays an animation once, or in a loop until another branch takes over. */
export class PlayAnimationAction extends BTAction {
  private state: BTResult = BTResult.Running;

  constructor(
    private readonly actor: Actor,
    private readonly anim: string,
    private readonly bLoop = true,
  ) {
    super();
  }
  override enter(): void {
    this.state = BTResult.Running;
    const ended = () => {
      this.state = BTResult.Ended;
    };
    // A loop gets no end callback, so `state` stays Running until the action is cleared from
    // outside.
    this.actor.playAnim(this.anim, 0, this.bLoop, this.bLoop ? undefined : ended);
  }
  override execute(): BTResult {
    return this.state;
  }
}
