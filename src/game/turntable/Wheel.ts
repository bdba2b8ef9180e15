import { random } from '@/zvframework/tools/random';

/** Degrees per second of a turn without any force, and what full force adds. */
const [BASE_SPEED, FORCE_SPEED] = [360, 720] as const;
/** Half the width of the pointer's tip, in degrees of the wheel. */
const TIP = 1.2;

/**
 * The wheel of fortune. Its parts are equally wide, and the first is under the pointer. The prize isn't drawn in advance: it is the part at which the
 * wheel stops.
 */
export class Wheel {
  /** Degrees, counter-clockwise. */
  angle = 0;
  turnSpeed: number = BASE_SPEED;
  /** Whether the wheel has stopped on a border and slowly goes on to the next part. */
  private bStopDecay = false;

  constructor(private readonly rewardIds: readonly number[]) {}

  /** `force`: 0–1. `luck`: a random factor on the speed. */
  start(force: number, luck = random(90, 110) / 100): void {
    this.angle = 0;
    this.turnSpeed = (BASE_SPEED + FORCE_SPEED * force) * luck;
    this.bStopDecay = false;
  }

  /** Ids of the rewards under the pointer's tip: two on a border. */
  get curRewardIds(): number[] {
    const { length } = this.rewardIds;
    const at = (angle: number) => this.rewardIds[((Math.round((angle * length) / 360) % length) + length) % length]!;
    return [...new Set([at(this.angle - TIP), at(this.angle + TIP)])];
  }

  /** Turns the wheel for `dt` seconds. Returns the reward at which it has stopped, or undefined while it turns. */
  turn(dt: number): number | undefined {
    const decaySpeed = this.turnSpeed ** 2 * 0.0001 + 100;
    this.angle += this.turnSpeed * dt;
    if (!this.bStopDecay) this.turnSpeed = Math.max(0, this.turnSpeed - decaySpeed * dt);
    if (this.turnSpeed > 0 && !this.bStopDecay) return undefined;
    const [rewardId, other] = this.curRewardIds;
    if (other === undefined) return rewardId;
    if (!this.bStopDecay) this.turnSpeed = decaySpeed * dt * 10;
    this.bStopDecay = true;
    return undefined;
  }
}
