/*
 * Lowers the opacity at a fixed rate of 255 per `duration`: with 0.5 seconds, a tick of 0.1 takes
 * away 51. An actor that is already half faded is done in half the time.
 */
import type { Node } from '@/engine/node';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Fades an actor out, from its present opacity. */
export class FadeOutAction extends BTAction {
  constructor(
    private readonly actor: Pick<Node, 'opacity'>,
    private readonly duration = 0.5,
  ) {
    super();
  }
  override execute(dt: number): BTResult {
    this.actor.opacity -= (255 / this.duration) * dt;
    return this.actor.opacity > 0 ? BTResult.Running : BTResult.Ended;
  }
}
