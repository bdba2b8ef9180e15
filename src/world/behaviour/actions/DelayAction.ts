import { randomFloat } from '@/zvframework/tools/random';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Waits for a random time between `min` and `max` seconds, and no longer than `mayStay` is true. */
export class DelayAction extends BTAction {
  private readonly max: number;
  private left = 0;

  constructor(
    private readonly min = 0.5,
    max = 0.5,
    private readonly mayStay = (): boolean => true,
  ) {
    super();
    this.max = Math.max(min, max);
  }
  override enter(): void {
    this.left = randomFloat(this.min, this.max);
  }
  override execute(dt: number): BTResult {
    this.left -= dt;
    return this.left > 0 && this.mayStay() ? BTResult.Running : BTResult.Ended;
  }
}
