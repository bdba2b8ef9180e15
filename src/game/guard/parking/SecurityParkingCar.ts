import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Point, Rect } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { BoxCollider, type Collider } from '@/engine/physics/collider';
import { tween } from '@/engine/tween';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { SecurityCarRow } from '../parkingRows';
import type { vSecurityParkingDialog } from '../views/vSecurityParkingDialog';
import { EDGE, LOT, NO_EXIT, type PathPoint, SIDES } from './layout';

export const SECURITY_CAR_STATE = { Running: 1, Parking: 2, ExitingTiping: 3, Exiting: 4, Accident: 5, Disappear: 6 } as const;
type State = (typeof SECURITY_CAR_STATE)[keyof typeof SECURITY_CAR_STATE];
type Turn = 'none' | 'left' | 'right';

export const CAR = { width: 42, height: 84 } as const;
/** Distance between the axles. */
const WHEEL_BASE = 48;
/** Greatest distance between lane and lot for a turn into it. */
const REACH = 120;
/** A swipe changes between forward and back if the cosine of its angle to the car is at least this. */
const MIN_GEAR_COSINE = 0.9;
/** Seconds for which a car shows that it wants to leave. */
const LEAVING_SIGN_SECONDS = 3;
const [FADE, SHOW] = [0.5, 0.3] as const;
const QUARTER = Math.PI / 2;

const dot = (a: Point, b: Point): number => a.x * b.x + a.y * b.y;
/** Positive when `b` lies to the left of `a`. */
const cross = (a: Point, b: Point): number => a.x * b.y - a.y * b.x;
const leftOf = ({ x, y }: Point): Point => ({ x: -y, y: x });
const beyond = (from: Point, way: Point, far: number): Point => ({ x: from.x + way.x * far, y: from.y + way.y * far });

/** A parking lot with the number of its car. */
export interface ParkingLot {
  pos: Point;
  /** ID of the car for this lot; 0 while it is free. */
  usingCarUUID: number;
  tip: Node;
  label: Label;
}
interface Parts {
  leftLight: Node;
  rightLight: Node;
  backLight: Node;
  labelNumber: Label;
  nodeOut: Node;
}

/**
 * A car in the car park. It drives on, forward or back, until a swipe makes it turn: then it goes straight to where the arc begins, and turns a
 * quarter of a circle round its rear axle.
 */
export class SecurityParkingCar extends Component {
  ID = 0;
  carId = 0;
  state: State = SECURITY_CAR_STATE.Running;
  parkingLotIndex = 0;
  curSpeed = 0;
  /** 1 forward, −1 back. */
  forward: 1 | -1 = 1;
  turn: Turn = 'none';
  dir: Point = { x: -1, y: 0 };
  readonly wheelBase = WHEEL_BASE;
  targetPos: Point | null = null;
  centerPos: Point | null = null;
  bAccidented = false;
  bParkingSuccessed = false;
  bTurning = false;
  bParkingTurning = false;
  /** Seconds of the shift at which the car was parked. */
  parkedAt = 0;
  parts!: Parts;
  private angle = 0;
  private targetAngle = 0;
  private sense = 1;
  private manager!: vSecurityParkingDialog;
  private row!: SecurityCarRow;

  tryStart(ID: number, carId: number, manager: vSecurityParkingDialog, parkingLotIndex: number, state: State): void {
    Object.assign(this, { ID, carId, manager, parkingLotIndex, state });
    this.row = cfg.get_security_car_db(carId)!;
    this.curSpeed = 50;
    this.face(state === SECURITY_CAR_STATE.Parking ? { x: 0, y: 1 } : { x: -1, y: 0 });
    const { leftLight, rightLight, backLight, nodeOut, labelNumber } = this.parts;
    labelNumber.string = String(ID);
    nodeOut.active = false;
    backLight.active = false;
    for (const light of [leftLight, rightLight])
      tween(light).to(0.25, { opacity: 0 }).delay(0.1).to(0.25, { opacity: 255 }).delay(0.25).repeat().start();
    Object.assign(this.node.addComponent(BoxCollider), { size: { ...CAR } });
    if (state === SECURITY_CAR_STATE.Parking) {
      this.bParkingSuccessed = true;
      this.rest();
    } else {
      const lot = this.lot;
      lot.label.string = String(ID);
      for (const node of [lot.tip, lot.label.node]) {
        Object.assign(node, { active: true, opacity: 0 });
        tween(node).to(SHOW, { opacity: 255 }).start();
      }
    }
  }
  private get lot(): ParkingLot {
    return this.manager.getParkingLot(this.parkingLotIndex);
  }
  /** The area in which a finger touches the car, in world coordinates. */
  get rect(): Rect {
    return this.node.worldBounds;
  }
  get badge(): Node {
    return this.parts.labelNumber.node.parent!;
  }
  /** Shows the number of a car at the edge of the picture before the car itself is in sight. `seen` is the edge's distance from the middle. */
  runAhead(seen: number): void {
    this.badge.y = this.dir.x === -1 ? Math.max(0, this.node.x - seen) : 0;
  }
  isParking(): boolean {
    return this.state === SECURITY_CAR_STATE.Parking;
  }
  private get bDriving(): boolean {
    return this.state === SECURITY_CAR_STATE.Running || this.state === SECURITY_CAR_STATE.Exiting;
  }
  /** The rear axle, from which all distances are measured. */
  private get axle(): Point {
    return beyond(this.node, this.dir, -WHEEL_BASE / 2);
  }

  // ——— on the road

  tryUpdate(dt: number): void {
    if (this.bDriving) {
      this.updateSpeed(dt);
      this.drive(dt);
    } else if (this.isParking()) this.brake(dt);
    this.checkState();
    const { leftLight, rightLight, backLight } = this.parts;
    leftLight.active = this.turn === 'left';
    rightLight.active = this.turn === 'right';
    backLight.active = this.forward === -1 && this.bDriving;
  }
  /** Changes speed. For a new gear the car brakes to a stop first. */
  private updateSpeed(dt: number): void {
    const { upAcceleration, downAcceleration, maxForwardSpeed, maxBackwardSpeed } = this.row;
    const bBrakes = this.curSpeed >= 0 !== (this.forward === 1);
    const speed = this.curSpeed + this.forward * (bBrakes ? downAcceleration : upAcceleration) * dt;
    this.curSpeed = Math.max(-maxBackwardSpeed, Math.min(maxForwardSpeed, speed));
  }
  private drive(dt: number): void {
    if (this.bTurning) this.moveWithCircleCenterPos(dt);
    else this.moveStraight(dt);
  }
  private moveStraight(dt: number): void {
    const { targetPos } = this;
    if (!targetPos) {
      this.roll(dt);
      return;
    }
    if (Math.abs(this.curSpeed) < 1e-5) this.curSpeed = 0.1 * this.forward;
    // A car that still rolls the other way comes no nearer.
    const left = dot({ x: targetPos.x - this.axle.x, y: targetPos.y - this.axle.y }, this.dir) / this.curSpeed;
    if (left > dt || Math.sign(this.curSpeed) !== this.forward) {
      this.roll(dt);
      return;
    }
    const first = Math.max(0, left);
    this.roll(first);
    this.beginArc();
    this.moveWithCircleCenterPos(dt - first);
  }
  private roll(dt: number): void {
    const { x, y } = beyond(this.node, this.dir, this.curSpeed * dt);
    this.node.setPosition(x, y);
  }
  private beginArc(): void {
    const { axle, centerPos, forward, dir } = this;
    const out = { x: axle.x - centerPos!.x, y: axle.y - centerPos!.y };
    const bLeft = cross(dir, out) < 0;
    this.bTurning = true;
    this.sense = bLeft === (forward === 1) ? 1 : -1;
    this.angle = Math.atan2(out.y, out.x);
    this.targetAngle = this.angle + this.sense * QUARTER;
  }
  private moveWithCircleCenterPos(dt: number): void {
    const left = Math.abs(this.targetAngle - this.angle);
    this.angle += this.sense * Math.min(left, Math.abs((this.curSpeed * dt) / WHEEL_BASE));
    const [cos, sin] = [Math.cos(this.angle), Math.sin(this.angle)];
    const axle = beyond(this.centerPos!, { x: cos, y: sin }, WHEEL_BASE);
    const heading = this.turn === 'left' ? { x: -sin, y: cos } : { x: sin, y: -cos };
    const bDone = this.angle * this.sense >= this.targetAngle * this.sense - 1e-9;
    // Rounds away the errors of the sines: lots are narrow.
    this.face(bDone ? { x: Math.round(heading.x), y: Math.round(heading.y) } : heading);
    const { x, y } = beyond(axle, this.dir, WHEEL_BASE / 2);
    this.node.setPosition(x, y);
    if (bDone) this.clearturnFlag();
  }
  private clearturnFlag(): void {
    Object.assign(this, { turn: 'none', targetPos: null, centerPos: null, bTurning: false, bParkingTurning: false });
  }
  private face(dir: Point): void {
    this.dir = dir;
    this.node.angle = (Math.atan2(dir.y, dir.x) * 180) / Math.PI - 90;
    // The number stays upright, whichever way the car points.
    this.badge.angle = -this.node.angle;
  }
  /** Brakes. A parked car still rolls a little. */
  private brake(dt: number): void {
    if (this.curSpeed === 0) return;
    const slower = this.curSpeed - Math.sign(this.curSpeed) * this.row.parkAcceleration * dt;
    this.curSpeed = Math.sign(slower) === Math.sign(this.curSpeed) ? slower : 0;
    this.roll(dt);
  }

  private checkState(): void {
    if (this.state === SECURITY_CAR_STATE.Running && !this.bTurning && this.isInLot()) {
      this.rest();
      this.bParkingSuccessed = true;
      this.manager.finishOneParking(this);
    }
    if (this.state !== SECURITY_CAR_STATE.Disappear && Math.abs(this.node.x) > EDGE) this.disappear();
  }
  private isInLot(): boolean {
    const { pos } = this.lot;
    const [wide, long] = [Math.abs(this.dir.x), Math.abs(this.dir.y)];
    const half = { x: (wide * CAR.height + long * CAR.width) / 2, y: (wide * CAR.width + long * CAR.height) / 2 };
    return Math.abs(this.node.x - pos.x) + half.x <= LOT.width / 2 && Math.abs(this.node.y - pos.y) + half.y <= LOT.height / 2;
  }
  private rest(): void {
    this.state = SECURITY_CAR_STATE.Parking;
    this.parkedAt = this.manager.playedTime;
    this.clearturnFlag();
    this.badge.active = false;
    this.hideLot();
  }
  private hideLot(): void {
    const { tip, label } = this.lot;
    // A hidden mark must not fade again: the next car may be using it.
    if (!tip.active) return;
    for (const node of [tip, label.node])
      tween(node)
        .to(SHOW, { opacity: 0 })
        .call(() => {
          // The next car may have shown it again.
          if (node.opacity === 0) node.active = false;
        })
        .start();
  }

  // ——— touches

  /**
   * Carries out a swipe. Along the car, it changes between forward and back. Across it, the car takes the next turn on that side, into its lot or
   * into a way.
   */
  operate(way: Point): void {
    if (!this.bDriving || this.bTurning || this.bParkingTurning) return;
    const along = dot(way, this.dir);
    if (Math.abs(along) >= MIN_GEAR_COSINE) {
      this.clearturnFlag();
      this.forward = along > 0 ? 1 : -1;
      return;
    }
    const side = cross(this.dir, way) > 0 ? 'left' : 'right';
    const distances = [this.distanceToLot(side), this.distanceToWay(side)].filter((distance) => distance !== null);
    if (distances.length > 0) this.plan(side, Math.min(...distances));
  }
  private isOn(side: Turn, what: Point): boolean {
    return side === 'left' ? cross(this.dir, what) > 0 : cross(this.dir, what) < 0;
  }
  private distanceToLot(side: Turn): number | null {
    const { axle, dir, forward } = this;
    if (Math.abs(dir.y) > 0.5 || this.state !== SECURITY_CAR_STATE.Running) return null;
    const { pos } = this.lot;
    const to = { x: pos.x - axle.x, y: pos.y - axle.y };
    const along = dot(dir, to);
    const bReachable = this.isOn(side, to) && along * forward > 0 && Math.abs(cross(dir, to)) < REACH && Math.abs(along) >= WHEEL_BASE;
    return bReachable ? Math.abs(along) : null;
  }
  private distanceToWay(side: Turn): number | null {
    const { axle, dir, forward, manager } = this;
    const next = (from: Point): PathPoint | null =>
      forward === 1 ? manager.getForwardPathPoint(from, dir) : manager.getBackWardPathPoint(from, dir);
    const far = ({ x, y }: Point): number => Math.max(Math.abs(x - axle.x), Math.abs(y - axle.y));
    let point = next(axle);
    if (point && far(point) < WHEEL_BASE) point = next(point);
    return point?.links.some((link) => this.isOn(side, SIDES[link])) ? far(point) : null;
  }
  /** Plans a turn into the lot or way at this distance. */
  private plan(turn: 'left' | 'right', distance: number): void {
    const { axle, dir, forward } = this;
    const side = leftOf(dir);
    this.turn = turn;
    this.targetPos = beyond(axle, dir, (distance - WHEEL_BASE) * forward);
    this.centerPos = beyond(this.targetPos, side, turn === 'left' ? WHEEL_BASE : -WHEEL_BASE);
  }

  // ——— leaving

  outParking(): void {
    if (!this.isParking()) return;
    this.state = SECURITY_CAR_STATE.ExitingTiping;
    const { nodeOut } = this.parts;
    Object.assign(nodeOut, { active: true, opacity: 0, angle: -this.node.angle });
    tween(nodeOut).to(0.3, { opacity: 255 }).delay(0.5).to(0.3, { opacity: 0 }).delay(0.1).repeat().start();
    this.lot.usingCarUUID = 0;
    this.manager.later(LEAVING_SIGN_SECONDS, () => this.leave());
  }
  private leave(): void {
    if (this.state !== SECURITY_CAR_STATE.ExitingTiping) return;
    this.parts.nodeOut.active = false;
    this.state = SECURITY_CAR_STATE.Exiting;
    this.clearturnFlag();
    const ahead = this.manager.getForwardExitY(this);
    const y = ahead === NO_EXIT ? this.manager.getBackwardExitY(this) : ahead;
    this.forward = ahead === NO_EXIT ? -1 : 1;
    this.curSpeed = 0;
    this.plan(this.dir.y > 0 ? 'left' : 'right', Math.abs(y - this.axle.y));
    this.bParkingTurning = true;
  }
  disappear(): void {
    if (this.state === SECURITY_CAR_STATE.Disappear) return;
    this.state = SECURITY_CAR_STATE.Disappear;
    const { manager, node } = this;
    node.getComponent(BoxCollider)!.enabled = false;
    if (!this.bParkingSuccessed && this.lot.usingCarUUID === this.ID) this.hideLot();
    if (!this.bAccidented) {
      if (this.bParkingSuccessed) manager.finishOneExiting(this);
      else manager.failedParking(this);
    }
    tween(node)
      .to(FADE, { opacity: 0 })
      .call(() => {
        manager.removeCar(this);
        node.destroy();
      })
      .start();
  }

  // ——— collisions

  onCollisionEnter(other: Collider): void {
    this.onBeginContact(other);
  }
  onBeginContact(other: Collider): void {
    if (this.state === SECURITY_CAR_STATE.Accident || this.state === SECURITY_CAR_STATE.Disappear) return;
    const car2 = other.node.getComponent(SecurityParkingCar);
    const { x, y } = car2 ? car2.node : this.node;
    this.state = SECURITY_CAR_STATE.Accident;
    this.bAccidented = true;
    if (!this.bParkingSuccessed) this.hideLot();
    MsgHandler.sendMsg('SECURITY_CAR_COLLISION', { car1: this, car2, pos: { x: (this.node.x + x) / 2, y: (this.node.y + y) / 2 } });
  }
}
