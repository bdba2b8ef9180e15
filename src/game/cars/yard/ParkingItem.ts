import type { Collider } from '@/engine/physics/collider';
import { watch } from '@/world/driving/watch';
import { CourseItem, send, type Verdict } from '../course/CourseItem';

/**
 * Judges parking backwards in a box, and leaving it with the turn signal on. Parking along the kerb begins when the front of the car crosses the
 * start, parking in a bay when the back does.
 */
export abstract class ParkingItem extends CourseItem {
  static readonly ST_REVERSE = 2;
  static readonly ST_STAY = 3;
  static readonly ST_DRIVE = 4;
  static readonly ST_FINISHED = 5;
  colliderStay!: Collider;
  colliderEnd!: Collider;
  turnLightState: Verdict = 'none';
  wareHousingState: Verdict = 'none';
  protected readonly crimping = 'MSG_DRIVING_TEST2_CRIMPING';
  protected abstract readonly leavingSignal: 'left' | 'right';

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_REVERSE, ST_STAY, ST_DRIVE, ST_FINISHED } = ParkingItem;
    this.FSM.rgState(ST_IN, null, () => this.car.gearState === 'R' && this.FSM.setNextState(ST_REVERSE), null);
    this.FSM.rgState(ST_REVERSE, null, null, null);
    this.FSM.rgState(ST_STAY, null, () => this.leave(), null);
    this.FSM.rgState(ST_DRIVE, null, null, null);
    this.FSM.rgState(ST_FINISHED, null, null, null);
    watch(this.colliderStay, { enter: () => this.stand(), stay: () => this.stand() });
    this.when('back', this.colliderEnd, () => {
      this.passLines();
      this.FSM.setNextState(ST_FINISHED);
      send(`${this.message}_FINISHED` as const, { bRight: this.is(ST_DRIVE) });
    });
  }
  protected override clear(): void {
    super.clear();
    this.turnLightState = 'none';
    this.wareHousingState = 'none';
  }

  /** Judges where the car stands. If it is partly outside the box, the player may move it and stop again. */
  private stand(): void {
    if (!this.is(ParkingItem.ST_REVERSE) || this.FSM.getNextState() !== ParkingItem.ST_REVERSE || !this.bHalted) return;
    const bRight = this.car.isColliderContainBody(this.colliderStay.node);
    if (bRight) this.FSM.setNextState(ParkingItem.ST_STAY);
    this.wareHousingState = bRight ? 'success' : 'fail';
    send(`${this.message}_STAY` as const, { bRight });
  }
  private leave(): void {
    const { gearState, bActiveAccelerate, turnSingleState } = this.car;
    if (gearState !== 'D' || !bActiveAccelerate) return;
    const bRight = turnSingleState === this.leavingSignal;
    this.turnLightState = bRight ? 'success' : 'fail';
    send(`${this.message}_TURN_LIGHT` as const, { bRight });
    this.FSM.setNextState(ParkingItem.ST_DRIVE);
  }
}

/** Parking along the kerb, between other cars. */
export class DrivingTest2SideParking extends ParkingItem {
  protected readonly message = 'MSG_SIDE_PARKING';
  protected readonly leavingSignal = 'left';
}
/** Parking backwards in a bay. */
export class DrivingTest2ReverseWarehousing extends ParkingItem {
  protected readonly message = 'MSG_REVERSE_WAREHOUSING';
  protected override readonly begins = 'back';
  protected readonly leavingSignal = 'right';
}
