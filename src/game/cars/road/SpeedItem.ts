import type { Collider } from '@/engine/physics/collider';
import { CourseItem, send, type Verdict } from '../course/CourseItem';

/** Where one slows down: the brake is tapped before it, and the needle stays low until its end. */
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

  /** Where speed counts, and where a missing tap is noticed; elsewhere nobody looks. */
  protected get speedCounts(): boolean {
    return this.is(SpeedItem.ST_IN) || this.is(SpeedItem.ST_SPEED_DECELERATION);
  }
  protected get tapCounts(): boolean {
    return true;
  }
  /** Whether a car that comes from nowhere may pass the end. */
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

  /** A foot has come down on the brake. */
  hitTheBrakes(): void {
    if (this.is(SpeedItem.ST_IN) && this.hitTheBrakesState === 'none') this.hitTheBrakesState = 'success';
  }
  /** km/h */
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

/** What is passed more than once: it begins at so many entries of the car. */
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

/** A junction also wants to know where one is going. */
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
