import type { Collider } from '@/engine/physics/collider';
import { CourseItem, send, type Verdict } from '../course/CourseItem';

/** A stretch with a speed limit: the brake has to be tapped before it. */
export abstract class SpeedItem extends CourseItem {
  static readonly ST_SPEED_DECELERATION = 2;
  static readonly ST_FINISHED = 3;
  colliderDeceleration!: Collider;
  colliderEnd!: Collider;
  /** km/h */
  limitSpeed = 30;
  hitTheBrakesState: Verdict = 'none';
  speedDecelerationState: Verdict = 'none';
  protected readonly crimping = 'MSG_DRIVING_TEST3_CRIMPING';

  /**
   * `speedCounts`: whether the limit holds now. `tapCounts`: whether a missing tap on the brake is a fault even if the car didn't pass the start of
   * the stretch.
   */
  protected get speedCounts(): boolean {
    return this.is(SpeedItem.ST_IN) || this.is(SpeedItem.ST_SPEED_DECELERATION);
  }
  protected get tapCounts(): boolean {
    return true;
  }
  /** Whether the end of the stretch counts for a car that didn't drive through the rest. */
  protected get endCounts(): boolean {
    return true;
  }
  protected slowsDown(): void {}
  protected override clear(): void {
    super.clear();
    this.hitTheBrakesState = 'none';
    this.speedDecelerationState = 'none';
  }
  protected close(): void {
    if (this.hitTheBrakesState !== 'success') this.hitTheBrakesState = 'fail';
    if (this.speedDecelerationState !== 'success') this.speedDecelerationState = 'fail';
    if (this.notCrimping !== 'success') this.notCrimping = 'fail';
  }

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_SPEED_DECELERATION, ST_FINISHED } = SpeedItem;
    this.FSM.rgState(ST_IN, null, null, null);
    this.FSM.rgState(ST_SPEED_DECELERATION, null, null, null);
    this.FSM.rgState(ST_FINISHED, () => this.close(), null, null);
    this.when('front', this.colliderDeceleration, () => {
      const bIn = this.is(ST_IN);
      if (bIn) {
        this.FSM.setNextState(ST_SPEED_DECELERATION);
        this.slowsDown();
      }
      if (this.hitTheBrakesState !== 'none' || !(bIn || this.tapCounts)) return;
      this.hitTheBrakesState = 'fail';
      send('MSG_HIT_THE_BRAKES_FAIL');
    });
    this.when('back', this.colliderEnd, () => {
      const bSlow = this.is(ST_SPEED_DECELERATION);
      if (!bSlow && !this.endCounts) return;
      this.passLines();
      if (this.speedDecelerationState === 'none') this.speedDecelerationState = 'success';
      if (!bSlow) return;
      this.FSM.setNextState(ST_FINISHED);
      send(`${this.message}_FINISHED` as const);
    });
  }

  /** Called when the brake is pressed. */
  hitTheBrakes(): void {
    if (this.is(SpeedItem.ST_IN) && this.hitTheBrakesState === 'none') this.hitTheBrakesState = 'success';
  }
  /** `speed`: in km/h. */
  checkSpeedOver(speed: number): void {
    if (!this.speedCounts || speed <= this.limitSpeed || this.speedDecelerationState !== 'none') return;
    this.speedDecelerationState = 'fail';
    send('MSG_SPEED_OVER');
  }
}

export class DrivingTest3BusStop extends SpeedItem {
  protected readonly message = 'MSG_BUS_STOP_DECELERATION';
}
export class DrivingTest3SchoolDeceleration extends SpeedItem {
  protected readonly message = 'MSG_SCHOOL_DECELERATION';
}

/** A stretch that the car passes more than once. Only the pass with the number `triggerWhenColliderCount` is judged. */
abstract class CountedItem extends SpeedItem {
  triggerWhenColliderCount = 1;
  private curColliderCount = 0;

  protected override get tapCounts(): boolean {
    return false;
  }
  protected override comes(): boolean {
    return ++this.curColliderCount === this.triggerWhenColliderCount;
  }
  protected override clear(): void {
    super.clear();
    this.curColliderCount = 0;
  }
}

export class DrivingTest3Sidewalk extends CountedItem {
  protected readonly message = 'MSG_SIDEWALK_DECELERATION';
  protected override get speedCounts(): boolean {
    return this.is(SpeedItem.ST_SPEED_DECELERATION);
  }
  protected override get endCounts(): boolean {
    return false;
  }
}

/** A junction: the turn signal is judged as well. */
export class DrivingTest3CrossRoad extends CountedItem {
  turnLight: 'left' | 'right' | 'none' = 'left';
  turnLightState: Verdict = 'none';
  protected readonly message = 'MSG_CROSS_ROAD';

  protected override slowsDown(): void {
    const bRight = this.car.turnSingleState === this.turnLight;
    this.turnLightState = bRight ? 'success' : 'fail';
    send('MSG_RIGHT_ANGLE_TURN_LIGHT', { bRight });
  }
  protected override clear(): void {
    super.clear();
    this.turnLightState = 'none';
  }
  protected override close(): void {
    super.close();
    if (this.turnLightState !== 'success') this.turnLightState = 'fail';
  }
}
