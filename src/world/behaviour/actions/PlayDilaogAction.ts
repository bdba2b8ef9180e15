/*
 * Opens the bubble on entering and then only reports `state`, which `onEnd` switches to Ended.
 */
import type { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Says something, and goes on when the words are over. */
export class PlayDilaogAction extends BTAction {
  private state: BTResult = BTResult.Running;

  constructor(
    private readonly actor: Actor,
    private readonly desc: string,
  ) {
    super();
  }
  override enter(): void {
    // The same action can be entered again, and would otherwise end at once with the old state.
    this.state = BTResult.Running;
    const onEnd = () => {
      this.state = BTResult.Ended;
    };
    this.actor.playBubble(this.desc, 'normal', { onEnd });
  }
  override execute(): BTResult {
    return this.state;
  }
}
