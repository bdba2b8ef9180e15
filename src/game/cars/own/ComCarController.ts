import type { Point } from '@/engine/geometry';
import { aheadAt } from '@/world/driving/pose';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { approximationZero, clamp } from '@/zvframework/tools/data';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { car_add_prop_type } from '../parts/fitted';
import type { CarBase } from '../world/CarBase';

/** Longest time step in seconds, so that a slow frame doesn't make the car jump. */
const MAX_STEP_SECONDS = 0.032;
const DEGREE = Math.PI / 180;
/** Share of the old throttle that remains after a sixtieth of a second. */
const THROTTLE_LAG = 0.9;

/** The stick of a car: where to, and how far it is pushed, 0 to 1. */
export interface CarMove {
  dir: Point;
  progress: number;
}

const lengthOf = ({ x, y }: Point): number => Math.hypot(x, y);

/** Drives a car of the map by hand: it pulls towards the stick, never turns on the spot, and rolls out when it is let go. */
export class ComCarController {
  /** Map units a second. */
  readonly curSpeed: Point = { x: 0, y: 0 };
  curTargetDir: Point | null = null;
  curTargetProgress = 0;
  /** The throttle, 0 to 1: follows the stick with a short delay. */
  curProgress = 0;
  /** Seconds since the car set off, at most 1. */
  progressDt = 0;
  /** Largest angle in degrees between the car's movement and its pull, so that it can't turn on the spot. */
  readonly maxTurnAngle = 89;
  bActiveBrake = false;
  readonly brakeSpeed = 5;
  bTipedNoTank = false;

  constructor(private readonly car: CarBase) {
    MsgHandler.registerListeners(this, {
      MSG_CAR_MOVE: this.onMsgCarMove,
      MSG_CAR_END: () => this.isDriven() && this.brake(),
      [MESSAGE.MSG_CAR_ADD_TANK]: () => {
        this.bTipedNoTank = false;
      },
      [MESSAGE.MSG_CAR_NO_TANK]: () => this.isDriven() && this.stop(),
    });
  }
  dispose(): void {
    MsgHandler.removeListeners(this);
  }
  private isDriven(): boolean {
    return this.car.isCarRuning();
  }

  get speedMax(): number {
    const { maxSpeed } = this.car.carConfig;
    return game.mgrBuff.calcBuffValue(game.mgrCar.calcAddSpeed(maxSpeed, car_add_prop_type.maxSpeed), [E_BUFF_TYPE.GLOBAL_SPEED_BUFF]);
  }
  get addSpeedScale(): number {
    return game.mgrCar.calcAddSpeed(this.car.carConfig.addSpeed, car_add_prop_type.addSpeed);
  }
  /** Kilometres an hour for the sound of the engine: about 60 at top speed. */
  get speedPerHour(): number {
    return lengthOf(this.curSpeed) / 6;
  }
  get bActiveAccelerate(): boolean {
    return this.curTargetDir !== null && !this.bActiveBrake;
  }

  // ——— stick and brake

  onMsgCarMove({ dir, progress }: CarMove): void {
    if (!this.isDriven() || game.mgrCar.curAutoDriveTarget !== null || DialogBase.isDialogExist()) return;
    if (!game.mgrCar.checkCurCarTank(!this.bTipedNoTank)) {
      this.bTipedNoTank = true;
      this.stop();
      return;
    }
    this.curTargetDir = { ...dir };
    this.curTargetProgress = progress;
    this.bActiveBrake = false;
    if (lengthOf(this.curSpeed) >= this.speedMax / 2) return;
    // Below half of the top speed, moving the stick brings the car there at once.
    const ahead = aheadAt(this.car.angle);
    this.curSpeed.x = (ahead.x * this.speedMax) / 2;
    this.curSpeed.y = (ahead.y * this.speedMax) / 2;
    this.progressDt = 0;
    this.curProgress = 0.5;
  }
  brake(): void {
    this.bActiveBrake = true;
  }
  /** Stops the car at once and lets go of the stick. */
  stop(): void {
    this.brake();
    this.curTargetDir = null;
    this.curTargetProgress = 0;
    this.curProgress = 0;
    this.curSpeed.x = 0;
    this.curSpeed.y = 0;
  }

  // ——— movement in each frame

  doUpdate(seconds: number): void {
    const dt = clamp(seconds, 0, MAX_STEP_SECONDS);
    if (DialogBase.isDialogExist()) this.brake();
    this.progressDt = Math.min(1, this.progressDt + dt);
    const left = THROTTLE_LAG ** (60 * dt);
    this.curProgress = clamp(this.curProgress * left + this.curTargetProgress * this.progressDt * (1 - left), 0, 1);
    if (this.bActiveBrake) {
      if (approximationZero(lengthOf(this.curSpeed)) || lengthOf(this.curSpeed) < 1) this.stop();
      else this.push({ x: -this.curSpeed.x * this.brakeSpeed, y: -this.curSpeed.y * this.brakeSpeed }, dt);
    } else if (this.curTargetDir) {
      game.mgrCar.tryRecover(dt);
      const pull = (this.speedMax * this.addSpeedScale * this.curProgress) / 3;
      const { x, y } = this.pullTowards(this.curTargetDir);
      this.push({ x: x * pull, y: y * pull }, dt);
    } else return;
    this.car.roll(this.curSpeed, dt);
  }
  /** Returns the direction of the stick, or the closest one that the car can turn to: it drives a curve to the nearer side. */
  private pullTowards(wanted: Point): Point {
    const speed = lengthOf(this.curSpeed);
    if (speed === 0) return wanted;
    const [x, y] = [this.curSpeed.x / speed, this.curSpeed.y / speed];
    const turn = Math.atan2(x * wanted.y - y * wanted.x, x * wanted.x + y * wanted.y) / DEGREE;
    if (Math.abs(turn) <= this.maxTurnAngle) return wanted;
    const most = Math.sign(turn) * this.maxTurnAngle * DEGREE;
    const [cos, sin] = [Math.cos(most), Math.sin(most)];
    return { x: x * cos - y * sin, y: x * sin + y * cos };
  }
  private push(change: Point, dt: number): void {
    const { curSpeed, speedMax } = this;
    curSpeed.x += change.x * dt;
    curSpeed.y += change.y * dt;
    const speed = lengthOf(curSpeed);
    if (speed > speedMax) {
      curSpeed.x *= speedMax / speed;
      curSpeed.y *= speedMax / speed;
    }
    game.mgrCar.doMoveDis(Math.min(speed, speedMax) * dt);
  }
}
