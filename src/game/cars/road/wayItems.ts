/*
 * Judges the U-turn, the straight stretch and the final stop of the road test, and watches solid
 * lines and obstacles meanwhile. The three judges build on CourseItem: onLoad registers states and
 * collider handlers, callbacks turn verdicts from 'none' into 'success' or 'fail' and send
 * messages, and clear resets them. In the turn and the straight, verdicts must be settled before
 * ST_FINISHED, because close turns whatever is not 'success' into 'fail'. The line watcher keeps
 * no verdict; it only reports touches.
 */
import { Component } from '@/engine/component';
import type { Collider } from '@/engine/physics/collider';
import { watch } from '@/world/driving/watch';
import { burn, CourseItem, send, type Verdict } from '../course/CourseItem';

/**
 * DrivingTest3SolidLine sends this message, and the three judges hand the same constant to
 * CourseItem as `crimping`, so neither side needs a reference to the other.
 */
const CRIMPING = 'MSG_DRIVING_TEST3_CRIMPING';
/** Returns a heading from 0 to 360 degrees, counter-clockwise from the top of the screen, however often the car has turned. */
const headingOf = (angle: number): number => ((angle % 360) + 360) % 360;

/** Judges a U-turn round the end of the solid line. */
export class DrivingTest3TurnAround extends CourseItem {
  static readonly ST_FINISHED = 3;
  colliderTurn!: Collider;
  colliderEnd!: Collider;
  buildingCollider!: Collider;
  /** Degrees: the car's heading after the turn. */
  turnAngle = 0;
  turnLightState: Verdict = 'none';
  turnAround: Verdict = 'none';
  bFinishedTest = false;
  protected readonly crimping = CRIMPING;
  protected readonly message = 'MSG_TURN_AROUND';

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_FINISHED } = DrivingTest3TurnAround;
    this.FSM.rgState(ST_IN, null, null, null);
    this.FSM.rgState(ST_FINISHED, () => this.close(), null, null);
    this.when('front', this.colliderTurn, () => {
      // Only the first crossing in ST_IN counts. Once turnLightState has left 'none', crossing
      // again with the right light changes nothing until clear.
      if (!this.is(ST_IN) || this.turnLightState !== 'none') return;
      const bRight = this.car.turnSingleState === 'left';
      this.turnLightState = bRight ? 'success' : 'fail';
      send('MSG_LEFT_ANGLE_TURN_LIGHT', { bRight });
    });
    watch(this.buildingCollider, { enter: () => this.is(ST_IN) && send('MSG_HIT_BUILDING') });
    this.when('front', this.colliderEnd, () => {
      if (!this.is(ST_IN)) return;
      this.passLines();
      // The difference does not wrap, which suits a turnAngle of 90: headings between 0 and 180,
      // both excluded, pass. A car at -280 has heading 80, is 10 off and succeeds; one still at
      // -90 has heading 270, is 180 off and fails.
      const off = Math.abs(headingOf(this.car.body.angle) - this.turnAngle);
      if (this.turnAround === 'none') this.turnAround = off < 90 ? 'success' : 'fail';
      this.FSM.setNextState(ST_FINISHED);
      send('MSG_TURN_AROUND_FINISHED');
    });
  }
  protected override clear(): void {
    super.clear();
    this.turnLightState = 'none';
    this.turnAround = 'none';
    this.bFinishedTest = false;
  }
  private close(): void {
    const verdicts = ['turnLightState', 'notCrimping', 'turnAround'] as const;
    // A verdict still at 'none' counts against the player: without a crossing of colliderTurn,
    // bFinishedTest is false and turnLightState ends as 'fail'.
    this.bFinishedTest = verdicts.every((verdict) => this[verdict] === 'success');
    for (const verdict of verdicts) if (this[verdict] !== 'success') this[verdict] = 'fail';
  }
}

/** Judges driving straight ahead. */
export class DrivingTest3Straight extends CourseItem {
  static readonly ST_STRAIGHT = 2;
  static readonly ST_FINISHED = 3;
  /** Degrees that the car may turn to either side. */
  static readonly BAND = 5;
  colliderStraight!: Collider;
  colliderEnd!: Collider;
  carRightAngle = 270;
  straightState: Verdict = 'none';
  protected readonly crimping = CRIMPING;
  protected readonly message = 'MSG_STRAIGHT';

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_STRAIGHT, ST_FINISHED } = DrivingTest3Straight;
    this.FSM.rgState(ST_IN, null, null, null);
    this.FSM.rgState(ST_STRAIGHT, null, () => this.watchHeading(), null);
    this.FSM.rgState(ST_FINISHED, () => this.close(), null, null);
    this.when('front', this.colliderStraight, () => this.is(ST_IN) && this.FSM.setNextState(ST_STRAIGHT));
    this.when('back', this.colliderEnd, () => {
      this.passLines();
      // Success means that watchHeading has recorded no 'fail' on the way; an earlier 'fail' is
      // kept.
      if (this.straightState === 'none') this.straightState = 'success';
      if (!this.is(ST_STRAIGHT)) return;
      this.FSM.setNextState(ST_FINISHED);
      send('MSG_STRAIGHT_FINISHED');
    });
  }
  protected override clear(): void {
    super.clear();
    this.straightState = 'none';
  }
  private watchHeading(): void {
    // Normalising makes negative angles comparable: -93 becomes 267, which is 3 off the default
    // 270 and within BAND; -96 becomes 264, 6 off, and fails. Exactly 5 off fails too.
    const off = Math.abs(headingOf(this.car.body.angle) - headingOf(this.carRightAngle));
    if (off < DrivingTest3Straight.BAND || this.straightState !== 'none') return;
    this.straightState = 'fail';
    send('MSG_STRAIGHT_FAIL');
  }
  private close(): void {
    if (this.straightState !== 'success') this.straightState = 'fail';
    if (this.notCrimping !== 'success') this.notCrimping = 'fail';
  }
}

/** Judges the stop in the box at the finish. */
export class DrivingTest3End extends CourseItem {
  static readonly ST_FINISHED = 3;
  /** Areas at the finish. The first is the box to stop in. */
  colliderStay: Collider[] = [];
  colliderEnd!: Collider;
  stopRightState: Verdict = 'none';
  protected readonly crimping = CRIMPING;
  protected readonly message = 'MSG_END';

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_FINISHED } = DrivingTest3End;
    // The first halt in ST_IN is judged wherever the car stands, so stopping short of the box
    // already ends the test with 'fail'.
    this.FSM.rgState(ST_IN, null, () => this.bHalted && this.stand(), null);
    this.FSM.rgState(ST_FINISHED, null, null, null);
    this.when('back', this.colliderEnd, () => {
      if (!this.is(ST_IN)) return;
      this.FSM.setNextState(ST_FINISHED);
      this.stopRightState = 'fail';
      send('MSG_END_OUT');
    });
  }
  protected override clear(): void {
    super.clear();
    this.stopRightState = 'none';
  }
  private stand(): void {
    // Leaving ST_IN gives one halt one verdict, and keeps the colliderEnd handler from replacing
    // it when the car drives on.
    this.FSM.setNextState(DrivingTest3End.ST_FINISHED);
    const bRight = this.car.isColliderContainBody(this.colliderStay[0]!.node);
    if (bRight) this.passLines();
    this.stopRightState = bRight ? 'success' : 'fail';
    send('MSG_END_STAY', { bRight });
  }
}

/** Watches the solid lines and the obstacles during the whole drive. */
export class DrivingTest3SolidLine extends Component {
  checkColliders: Collider[] = [];
  checkPolyColliders: Collider[] = [];
  obstacleColliders: Collider[] = [];

  override onLoad(): void {
    // The lists are read once, here. wayHome in buildTown.ts assigns obstacleColliders after the
    // component has been added, which must happen before onLoad runs; areas assigned later get no
    // watcher.
    for (const line of [...this.checkColliders, ...this.checkPolyColliders])
      watch(line, {
        enter: () => {
          burn(line.node);
          send(CRIMPING);
        },
      });
    for (const obstacle of this.obstacleColliders) watch(obstacle, { enter: () => send('MSG_HIT_OBSTACLE') });
  }
}
