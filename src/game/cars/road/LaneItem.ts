/*
 * Follows the car through a change of lanes as a chain of states: signal in the right lane, cross
 * over, drive on in the left lane, signal again, return. Each step writes a verdict, and the first
 * verdict of a step stays. The end line closes the item from whatever state it has reached, and
 * steps that weren't done then become faults. Subclasses add only the prefix of the messages.
 */
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { CourseItem, send, type Verdict } from '../course/CourseItem';

/** Seconds that a turn signal has to be on before the car changes lanes. */
const MIN_SIGNAL_SECONDS = 3;
/**
 * `clear`, `close` and `judge` all work from this list. A verdict that is missing here would
 * neither be reset nor be needed for a pass.
 */
const verdicts = ['turnLeftLightState', 'leftLaneMoveState', 'turnRightLightState', 'rightLaneMoveState', 'notCrimping'] as const;

/** Judges a change to the left lane and back: both times with the signal on long enough, and some way in between. */
export abstract class LaneItem extends CourseItem {
  /**
   * The first state is the one that `CourseItem` uses for a car that has entered, so judging the
   * left signal begins on entry.
   */
  static readonly ST_LEFT_LIGHT = CourseItem.ST_IN;
  static readonly ST_CHANGE_LEFT_LANE = 2;
  static readonly ST_RIGHT_LIGHT = 3;
  static readonly ST_FINISHED = 5;
  colliderEnd!: Collider;
  colloderLeftLoad!: Collider;
  colloderRightLoad!: Collider;
  /** Map units that the car has to drive in the left lane. */
  leftRequireMoveDis = 300;
  leftLightTime = 0;
  rightLightTime = 0;
  /**
   * Set once the car has been seen in the right lane; a crossing to the left counts only after
   * that.
   */
  bInRightLane = false;
  enterLeftLanePos: Point = { x: 0, y: 0 };
  bFinishedTest = false;
  turnLeftLightState: Verdict = 'none';
  leftLaneMoveState: Verdict = 'none';
  turnRightLightState: Verdict = 'none';
  rightLaneMoveState: Verdict = 'none';
  protected readonly crimping = 'MSG_DRIVING_TEST3_CRIMPING';

  override onLoad(): void {
    super.onLoad();
    const { ST_LEFT_LIGHT, ST_CHANGE_LEFT_LANE, ST_RIGHT_LIGHT, ST_FINISHED } = LaneItem;
    // The wait functions are named after the lane in which the car still is: `waitRight` judges
    // the left signal, `waitLeft` the right one.
    this.FSM.rgState(ST_LEFT_LIGHT, null, (dt) => this.waitRight(dt), null);
    this.FSM.rgState(
      ST_CHANGE_LEFT_LANE,
      () => this.enterLeft(),
      () => this.goOnLeft(),
      null,
    );
    this.FSM.rgState(ST_RIGHT_LIGHT, null, (dt) => this.waitLeft(dt), null);
    this.FSM.rgState(ST_FINISHED, () => this.close(), null, null);
    this.when('front', this.colliderEnd, () => {
      // Comes before the change of state because `close` also counts `notCrimping`.
      this.passLines();
      if (this.is(ST_FINISHED)) return;
      this.FSM.setNextState(ST_FINISHED);
      send(`${this.message}_FINISHED` as const);
    });
  }
  protected override clear(): void {
    for (const verdict of verdicts) this[verdict] = 'none';
    this.bFinishedTest = false;
  }
  private close(): void {
    // Decided before the loop below turns open verdicts into 'fail'. A car that never went left
    // still has 'none' for that step, so the item fails and its message is sent.
    this.bFinishedTest = verdicts.every((verdict) => this[verdict] === 'success');
    if (!this.bFinishedTest) send(`${this.message}_FAIL` as const);
    for (const verdict of verdicts) if (this[verdict] !== 'success') this[verdict] = 'fail';
  }
  /**
   * Keeps the first verdict. That is why the callers can report 'fail' at the moment of crossing
   * without spoiling an earlier 'success'.
   */
  private judge(verdict: (typeof verdicts)[number], state: Verdict): void {
    if (this[verdict] === 'none') this[verdict] = state;
  }
  private isIn({ node }: { node: Node }): boolean {
    return this.car.isColliderContainBody(node);
  }

  /**
   * The signal has to be on without a break: any other setting puts the time back to 0. With
   * updates of 0.5 seconds the sum is 3.0 after six, which isn't more than 3; the seventh makes it
   * 3.5 and the eighth gives the 'success'.
   */
  private waitRight(dt: number): void {
    if (this.isIn(this.colloderRightLoad)) {
      this.bInRightLane = true;
      if (this.car.turnSingleState !== 'left') this.leftLightTime = 0;
      else if (this.leftLightTime > MIN_SIGNAL_SECONDS) this.judge('turnLeftLightState', 'success');
      else this.leftLightTime += dt;
    }
    if (!this.bInRightLane || !this.isIn(this.colloderLeftLoad)) return;
    this.judge('turnLeftLightState', 'fail');
    this.FSM.setNextState(LaneItem.ST_CHANGE_LEFT_LANE);
  }
  private enterLeft(): void {
    this.enterLeftLanePos = this.car.body.position;
  }
  private goOnLeft(): void {
    const { x, y } = this.enterLeftLanePos;
    // Measured in a straight line from the point of crossing, and the distance must be exceeded:
    // 300 units are not enough, 301 are.
    if (Math.hypot(this.car.body.x - x, this.car.body.y - y) <= this.leftRequireMoveDis || this.leftLaneMoveState !== 'none') return;
    this.leftLaneMoveState = 'success';
    this.FSM.setNextState(LaneItem.ST_RIGHT_LIGHT);
  }
  private waitLeft(dt: number): void {
    if (this.isIn(this.colloderLeftLoad)) {
      if (this.car.turnSingleState !== 'right') this.rightLightTime = 0;
      else if (this.rightLightTime > MIN_SIGNAL_SECONDS) this.judge('turnRightLightState', 'success');
      else this.rightLightTime += dt;
    }
    // Back in the right lane the state doesn't change, so these lines run repeatedly without
    // effect until the end line is reached. A missing signal fails on its own; the return itself
    // still counts.
    if (!this.isIn(this.colloderRightLoad)) return;
    this.judge('turnRightLightState', 'fail');
    this.judge('rightLaneMoveState', 'success');
  }
}

/**
 * The base class appends `_FINISHED` and `_FAIL` to the prefix. Separate prefixes let the
 * controller name the fault differently for a lane change and for overtaking.
 */
export class DrivingTest3LaneChange extends LaneItem {
  protected readonly message = 'MSG_CHANGE_LANE';
}
export class DrivingTest3OverTake extends LaneItem {
  protected readonly message = 'MSG_OVER_TAKE';
}
