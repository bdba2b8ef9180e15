import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { BoxCollider } from '@/engine/physics/collider';
import { physics, type RayHit } from '@/engine/physics/physics';
import { approximationZero, clamp } from '@/zvframework/tools/data';
import { pDistance } from '@/zvframework/tools/geometry';
import { aheadAt, type Pose, partAt } from './pose';

export type Gear = 'P' | 'D' | 'R';
export type TurnSignal = 'none' | 'left' | 'right';

/** Seconds that a longer frame counts, because it was a hiccup. */
const HICCUP_TIME = 0.032;
/**
 * Seconds of the longest normal frame: 30 frames a second. A frame is driven in at least two steps, so that slow and fast phones drive the same way.
 */
const SLOWEST_FRAME = 0.034;
/** km/h */
const FASTEST_BACKWARDS = 15;
const STRAIGHT = 0.1;
/** Units between bumper and wall. */
const GAP = 1;
/**
 * `turns`: degrees a second by which a wall turns the car. `along`: if less than this share of the car's way goes along the wall, it hits head-on.
 */
const GRAZE = { turns: 140, along: 0.4 } as const;
const RADIAN = Math.PI / 180;

/**
 * A car with steering wheel, pedals and gears. It turns round a point beside its back axle and stops at walls. The driver's view sets pedals, gear,
 * signal, belt and steering angle. There is one in a scene.
 */
export class DrivingTest2Car extends Component {
  static instance: DrivingTest2Car;

  // Set by `buildCar`. All parts are children of the car's root.
  body!: Node;
  frontWheelLeft!: Node;
  frontWheelRight!: Node;
  backWheelLeft!: Node;
  backWheelRight!: Node;
  /** Outlines of the front and back half of the car. Their nodes stand at the bumpers. */
  front!: BoxCollider;
  back!: BoxCollider;
  /** Shadow and lower edge. They always lie below the body on the screen, however the car is turned. */
  below: readonly { node: Node; x: number; y: number }[] = [];
  /** Distances from the middle of the body to the axles, and from there to the wheels. */
  axle = { front: 35, back: -34.5, side: 24 };
  initAngle = 0;
  /** Degrees of the steering wheel for one degree of the road wheels. */
  steeringRatio = 14;
  /** km/h */
  speedMax = 30;

  /** Units a second; negative backwards. */
  curSpeed = 0;
  /** Degrees of the road wheels; positive to the left. */
  curSteeringWheelAngle = 0;
  gearState: Gear = 'P';
  turnSingleState: TurnSignal = 'none';
  bSafetyBeltActive = false;
  bActiveAccelerate = false;
  bActiveBrake = false;
  /** Whether a wall stops the car. */
  bCollisionSomething = false;
  /** 1 while the car is slowed down hard: by a kerb, the end of a test or an empty tank. */
  extraSpeedDamp = 0;
  /** km/h that the car loses in a second without gas or brake. */
  speedDamp = 0;
  /** Whether walls turn the car along them, so that it drives on. Not used in driving tests. */
  bGrazes = false;
  /** Whether long frames count fully. Needed where the clock runs meanwhile, or a slow phone would make the player late. */
  bKeepsPace = false;
  /** Whether the car brakes by itself. */
  bStopsItself = false;
  /** Returns degrees that the road wheels turn by themselves, in addition to the steering wheel. Asked in each step. */
  fLead: (() => number) | null = null;
  lead = 0;
  /** Whether the car is paused, with its speed kept. */
  bStopUpdate = false;
  /** Metres. */
  carBodyLen = 4.419;
  /** Seconds from 0 to 100 km/h. */
  hundredAccelerate = 12.39;
  /** Metres of braking from 100 km/h. */
  hundredBrake = 42.79;
  private originPosition: Point = { x: 0, y: 0 };
  /** Degrees by which a wall still has to turn the car. */
  private toTurn = 0;

  private get metres(): number {
    return this.carBodyLen / this.body.height;
  }
  /** km/h */
  get speedPerHour(): number {
    return 3.6 * this.metres * this.curSpeed;
  }
  set speedPerHour(speed: number) {
    this.curSpeed = clamp(speed, -FASTEST_BACKWARDS, this.speedMax) / 3.6 / this.metres;
  }
  convertPixelsToKilometers(units: number): number {
    return (units * this.metres) / 1000;
  }

  override onLoad(): void {
    this.originPosition = this.body.position;
  }
  override start(): void {
    DrivingTest2Car.instance = this;
    this.body.angle = this.initAngle;
    this.updateWheels();
  }

  /** Puts the car back to its first place, with everything switched off. */
  reset(): void {
    this.body.position = this.originPosition;
    this.body.angle = this.initAngle;
    this.bActiveAccelerate = false;
    this.bActiveBrake = false;
    this.bSafetyBeltActive = false;
    this.turnSingleState = 'none';
    this.gearState = 'P';
    this.curSpeed = 0;
    this.updateWheels();
  }

  /** Whether the whole car is within the box of a node that isn't turned. */
  isColliderContainBody(area: Node): boolean {
    const { x, y, width, height } = area.worldBounds;
    return [this.front, this.back].every(({ worldShapes }) =>
      worldShapes.every(
        (shape) => 'points' in shape && shape.points.every((point) => point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height),
      ),
    );
  }

  override update(dt: number): void {
    if (this.bStopUpdate) return;
    const time = this.timeOf(dt);
    if (time < dt) {
      this.drive(time);
      return;
    }
    const steps = Math.max(2, Math.ceil((2 * dt) / SLOWEST_FRAME));
    for (let step = 0; step < steps; step++) this.drive(time / steps);
  }
  /** Seconds of a frame that are driven. */
  timeOf(dt: number): number {
    return dt > SLOWEST_FRAME && !this.bKeepsPace ? HICCUP_TIME : Math.max(0, dt);
  }
  /** Degrees of the road wheels, from the driver and `fLead` together. */
  private get steering(): number {
    return this.curSteeringWheelAngle + this.lead;
  }
  private drive(dt: number): void {
    this.changeSpeed(dt);
    this.lead = this.fLead?.() ?? 0;
    const way = this.curSpeed * dt;
    if (way === 0) {
      this.toTurn = 0;
      return;
    }
    if (this.bGrazes) {
      this.graze(this.poseAfter(way), Math.sign(way), dt);
      return;
    }
    const { body } = this;
    const from = body.position;
    const ahead = aheadAt(body.angle);
    Object.assign(body, this.poseAfter(way));
    this.stopAtWall(from, ahead, Math.sign(way));
  }
  /** Returns where the car is after `way` units, with the steering as it is now. `way` is negative backwards. */
  poseAfter(way: number): Pose {
    const { body, axle, steering } = this;
    const { x, y, angle } = body;
    const ahead = aheadAt(angle);
    if (Math.abs(steering) < STRAIGHT) return { x: x + ahead.x * way, y: y + ahead.y * way, angle };
    // Both axles turn round a point beside the back axle. `way` is the path of the front axle.
    const base = axle.front - axle.back;
    const turn = (way * Math.sin(steering * RADIAN)) / base;
    const side = base / Math.tan(steering * RADIAN);
    const centre = { x: x + ahead.x * axle.back - ahead.y * side, y: y + ahead.y * axle.back + ahead.x * side };
    const [dx, dy] = [x - centre.x, y - centre.y];
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    return { x: centre.x + dx * cos - dy * sin, y: centre.y + dx * sin + dy * cos, angle: angle + turn / RADIAN };
  }

  /** Units a second that the brake takes off the speed in a second. */
  get brakesBy(): number {
    return 5000 / (3.6 * this.hundredBrake) / (3.6 * this.metres);
  }
  get bBrakes(): boolean {
    return this.bActiveBrake || this.bStopsItself;
  }
  private changeSpeed(dt: number): void {
    if (this.bCollisionSomething) this.slow((5000 / this.hundredBrake) * dt);
    if (this.bBrakes) this.slow((5000 / (3.6 * this.hundredBrake)) * dt);
    else if (this.bActiveAccelerate) {
      if (this.gearState !== 'P') this.speedPerHour += ((this.gearState === 'D' ? 100 : -100) / this.hundredAccelerate) * dt;
    } else this.slow(this.speedDamp * dt);
    if (this.extraSpeedDamp && !approximationZero(this.curSpeed)) this.speedPerHour -= 2 * this.speedPerHour * dt;
  }
  /** Reduces the speed by km/h, down to 0. */
  private slow(by: number): void {
    const speed = this.speedPerHour;
    if (approximationZero(speed) || Math.abs(speed) <= by) this.speedPerHour = by > 0 ? 0 : speed;
    else this.speedPerHour = speed - Math.sign(speed) * by;
  }

  /** Stops the leading bumper at a wall. */
  private stopAtWall(from: Point, ahead: Point, direction: number): void {
    const { body } = this;
    const ground = body.parent!;
    const reach = (direction * body.height) / 2;
    const bumper = { x: from.x + ahead.x * reach, y: from.y + ahead.y * reach };
    const beyond = reach + direction * GAP;
    const next = { x: body.x + ahead.x * beyond, y: body.y + ahead.y * beyond };
    const hit = physics.rayCast(ground.toWorld(bumper), ground.toWorld(next), body);
    this.bCollisionSomething = hit !== null;
    if (!hit) return;
    const at = ground.toLocal(hit.point);
    body.setPosition(at.x - ahead.x * beyond, at.y - ahead.y * beyond);
  }

  /** Stops the leading bumper at a wall, and turns the car until it can drive on along the wall. */
  private graze(to: Pose, direction: number, dt: number): void {
    const { body } = this;
    const hit = this.wallOnTheWay(to, direction);
    this.bCollisionSomething = hit !== null;
    if (!hit) Object.assign(body, to);
    else this.toTurn ||= this.turnAlong(hit.normal, direction);
    const turn = clamp(this.toTurn, -GRAZE.turns * dt, GRAZE.turns * dt);
    if (turn === 0) return;
    const angle = body.angle + turn;
    const reach = (direction * body.height) / 2;
    const round = (end: number): Pose => ({ ...partAt({ ...partAt(body, end, 0), angle }, -end, 0), angle });
    // In a narrow corner the leading bumper can't turn to either side. Then the other end swings round.
    const [swings, backs] = [round(-reach), round(reach)];
    const turned = !this.wallOnTheWay(swings, direction) ? swings : !this.wallOnTheWay(backs, -direction) ? backs : null;
    if (!turned) {
      // No room on this side, so the car turns the other way.
      this.toTurn -= 180 * Math.sign(turn);
      return;
    }
    this.toTurn -= turn;
    Object.assign(body, turned);
  }
  private wallOnTheWay(to: Pose, direction: number): RayHit | null {
    const { body } = this;
    const ground = body.parent!;
    const reach = (direction * body.height) / 2;
    const [before, after] = [partAt(body, reach, 0), partAt(to, reach, 0)];
    const beyond = 1 + GAP / Math.max(GAP / 100, pDistance(before, after));
    const end = { x: before.x + (after.x - before.x) * beyond, y: before.y + (after.y - before.y) * beyond };
    return physics.rayCast(ground.toWorld(before), ground.toWorld(end), body);
  }
  /** Degrees that turn the car along the wall. If it hits head-on, the steering decides the side. */
  private turnAlong(normal: Point, direction: number): number {
    const ahead = aheadAt(this.body.angle);
    const along = direction * (normal.x * ahead.y - normal.y * ahead.x);
    const steering = Math.abs(this.steering) < STRAIGHT ? 0 : Math.sign(this.steering);
    const side = Math.abs(along) > GRAZE.along ? -Math.sign(along) : steering * direction || 1;
    return (side * Math.acos(Math.min(1, -side * along))) / RADIAN;
  }

  override lateUpdate(): void {
    this.updateWheels();
  }
  /** Places wheels, shadow and lower edge around the body. */
  updateWheels(): void {
    const { body, axle, steering } = this;
    const place = (wheel: Node, along: number, side: number, turned: number) =>
      Object.assign(wheel, partAt(body, along, side), { angle: body.angle + turned });
    place(this.frontWheelLeft, axle.front, -axle.side, steering);
    place(this.frontWheelRight, axle.front, axle.side, steering);
    place(this.backWheelLeft, axle.back, -axle.side, 0);
    place(this.backWheelRight, axle.back, axle.side, 0);
    for (const { node, x, y } of this.below) {
      node.setPosition(body.x + x, body.y + y);
      node.angle = body.angle;
    }
  }
}
