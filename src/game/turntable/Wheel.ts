import { random } from '@/zvframework/tools/random';

/** Degrees a second without any force, and what full force adds. */
const [BASE_SPEED, FORCE_SPEED] = [360, 720] as const;
/** Degrees on each side of the middle that the pointer's tip touches. */
const TIP = 1.2;

/** Parts of equal width, the first of them under the pointer. Nothing is drawn in advance: where it comes to rest, that is it. */
export class Wheel {
  /** Counter-clockwise. */
  angle = 0;
  turnSpeed: number = BASE_SPEED;
  /** The wheel has come to rest on a border, and creeps on. */
  private bStopDecay = false;

  constructor(private readonly rewardIds: readonly number[]) {}

  /** `force` 0–1, and a little luck. */
  start(force: number, luck = random(90, 110) / 100): void {
    this.angle = 0;
    this.turnSpeed = (BASE_SPEED + FORCE_SPEED * force) * luck;
    this.bStopDecay = false;
  }

  /** Different rewards under the tip of the pointer. */
  get curRewardIds(): number[] {
    const { length } = this.rewardIds;
    const at = (angle: number) => this.rewardIds[((Math.round((angle * length) / 360) % length) + length) % length]!;
    return [...new Set([at(this.angle - TIP), at(this.angle + TIP)])];
  }

  /** What it has stopped at, or nothing while it turns. */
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
