import type { Node } from '@/engine/node';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Fades somebody out until nothing can be seen of him. */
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
