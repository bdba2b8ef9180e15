import { type Easing, ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Tweens the numbers of the object that `caller` holds under `key`. The tween goes on even if another branch takes over. */
export class TweenAction extends BTAction {
  private state: BTResult = BTResult.Running;

  constructor(
    private readonly caller: object,
    private readonly key: string,
    private readonly duration: number,
    private readonly props: Record<string, number>,
    private readonly easing: Easing = ease.linear,
  ) {
    super();
  }
  override enter(): void {
    const target: unknown = Reflect.get(this.caller, this.key);
    this.state = target instanceof Object ? BTResult.Running : BTResult.Ended;
    if (!(target instanceof Object)) return;
    const ended = () => {
      this.state = BTResult.Ended;
    };
    tween(target as Record<string, number>)
      .to(this.duration, this.props, this.easing)
      .call(ended)
      .start();
  }
  override execute(): BTResult {
    return this.state;
  }
}
