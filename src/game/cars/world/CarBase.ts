import { cfg } from '@/cfg';
import type { Point, Rect } from '@/engine/geometry';
import { ACTOR_TYPE, Actor } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { swerve } from '@/world/driving/roundOthers';
import { followWay } from '@/world/nav/followWay';
import type { WayNode } from '@/world/nav/WayGraph';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { pDistance } from '@/zvframework/tools/geometry';
import { CAR_STATE, type CarState } from '../mgrCar';
import { CarLook } from '../own/CarLook';
import { ComCarController } from '../own/ComCarController';
import type { CarRow } from '../own/carRows';
import { rollBetweenWalls } from '../own/carWalls';
import { leanToRoad } from '../own/kerbs';
import { OWN_CARS } from '../own/ownCars';
import { isAtWork } from '../own/whyNoCar';
import { car_add_prop_type } from '../parts/fitted';

const SIZE = 150;
/** Map units that the car covers when it stands along a street. */
const LENGTH = 150;
const WIDTH = 76;
/** Map units that a car driving by itself keeps from others: half its width and a little more. */
const ROOM = 30;
/**
 * `BUILD_UP`: seconds in which a nanometre car builds itself up. The others: seconds in which a car appears, vanishes to get onto the road, and fades
 * after use.
 */
const BUILD_UP = 0.3;
const [FADE_IN, FADE_OUT, FADE_AWAY] = [0.2, 0.1, 0.35];
/** Share of the old heading that is left after a sixtieth of a second. */
const HEADING_LAG = 0.9;
/** Map units below the car where the player gets out. */
const BESIDE = 70;
/** Values of a car without a row: it stands still. */
const NO_CAR: Pick<CarRow, 'maxSpeed' | 'addSpeed' | 'useGas'> = { maxSpeed: 0, addSpeed: 0, useGas: 0 };

/** A car of the player in the street. There is one for each model, invisible until it is called. */
export class CarBase extends Actor {
  private state: CarState = CAR_STATE.default;
  private iEnterTime = 0;
  /** Points of the way ahead when the car drives by itself. */
  private way: Point[] = [];
  /** Whether the way to a new goal has still to be found. */
  private bAutoChange = false;
  /** Degrees: 0 points up the map, and angles grow counter-clockwise. */
  angle = 0;
  /** The car's movement, in map units a second. */
  readonly going: Point = { x: 0, y: 0 };

  get carId(): number {
    return Number(this.name.slice('Car'.length));
  }
  get carConfig(): Pick<CarRow, 'maxSpeed' | 'addSpeed' | 'useGas' | 'beNanometre' | 'bePhantom'> {
    return cfg.get_car_db(this.carId) ?? NO_CAR;
  }

  override loadBaseData(): void {
    this.type = ACTOR_TYPE.DYNAMIC;
    this.bGlobalUpdate = true;
    this.setContentSize(SIZE, SIZE);
    this.setAnchorPoint(0.5, 0.5);
    this.opacity = 0;
    const { x, y } = game.mgrGame.getNpcPos(this.name, this.id);
    this.setPosition(x, y);
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_CAR_CALL]: this.onMsgCarCall,
      [MESSAGE.MSG_CAR_INTO]: () => this.isCurrent() && this.getIn(),
      [MESSAGE.MSG_CAR_GETOFF]: () => this.setState(CAR_STATE.default),
      [MESSAGE.MSG_CAR_AUTO_GO]: () => {
        this.bAutoChange = this.isCurrent();
      },
      // When the game leads the player to a goal, they get out and walk.
      MSG_MOVE_TO_POS: () => this.isCurrent() && game.mgrCar.doGetOffCar(),
    });
  }
  override destory(): void {
    MsgHandler.removeListeners(this);
    this.comCar.dispose();
    super.destory();
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    const node = new ActorResNode(this);
    Object.assign(node.addComponent(CarLook), { car: this });
    this.setResNode(node);
  }

  // ——— state, getting in and out

  readonly comCar = new ComCarController(this);

  getState(): CarState {
    return this.state;
  }
  setState(state: CarState): void {
    if (state === this.state) return;
    if (this.isCarRuning()) this.letOut();
    this.state = state;
    this.comCar.stop();
    this.comCar.bTipedNoTank = false;
  }
  isCarRuning(): boolean {
    return this.state === CAR_STATE.runing;
  }
  isCarWaitOn(): boolean {
    return this.state === CAR_STATE.waitOn;
  }
  /** The ground that traffic drives round. Only while the car waits: a player who drives has to watch out. */
  override get onRoad(): Rect | null {
    return this.isCarWaitOn() ? { x: this.x - LENGTH / 2, y: this.y - WIDTH / 2, width: LENGTH, height: WIDTH } : null;
  }
  private isCurrent(): boolean {
    return game.mgrCar.curCarId === this.carId;
  }

  private onMsgCarCall({ carId }: { carId: number }): void {
    const role = GameController.ins?.role;
    if (!role) return;
    if (carId !== this.carId) {
      this.setState(CAR_STATE.default);
      return;
    }
    this.setState(CAR_STATE.enter);
    this.iEnterTime = 0;
    this.opacity = 0;
    const stop = game.mgrCar.findNearlyStopPoint(role.x, role.y)?.targetP ?? role.position;
    this.placeAt(stop);
    this.way = this.carConfig.beNanometre ? [] : pointsOf(game.mgrCar.findEnterPath(stop.x, stop.y).path);
    // If no road leads here, the car just appears.
    if (this.way.length > 1) this.placeAt(this.way.shift()!, this.way[0]);
  }
  private getIn(): void {
    const role = GameController.ins?.role;
    if (!role || this.isCarRuning()) return;
    this.setState(CAR_STATE.runing);
    this.way = [];
    this.opacity = 255;
    role.OnMsgMainRoleMoveEnd();
    role.stopWalk();
    role.extraActive = false;
    game.mgrSound.play(SOUND.carDoor);
  }
  private letOut(): void {
    const role = GameController.ins?.role;
    if (!role) return;
    const { x, y } = game.mgrGame.nearestFree({ x: this.x, y: this.y - BESIDE }) ?? this.position;
    role.extraActive = true;
    role.setPosition(x, y);
    role.savePlace();
    game.mgrSound.play(SOUND.carDoor);
  }

  // ——— each frame

  /** Speed of a car that drives by itself: as fast as when the player steers. Some companions make the car faster. */
  override get moveSpeed(): number {
    return game.mgrBuff.calcBuffValue(this.comCar.speedMax, [E_BUFF_TYPE.CAR_COMPANION]);
  }
  override update(dt: number): void {
    const before = { ...this.position };
    if (this.state === CAR_STATE.enter) this.arrive(dt);
    else if (this.state === CAR_STATE.runing) this.drive(dt);
    else if (this.state === CAR_STATE.default && this.opacity > 0) this.opacity -= (255 / FADE_AWAY) * dt;
    if (dt <= 0) return;
    this.going.x = (this.x - before.x) / dt;
    this.going.y = (this.y - before.y) / dt;
    if (this.isMoving) this.turnAfter(dt);
  }
  get isMoving(): boolean {
    return this.going.x !== 0 || this.going.y !== 0;
  }
  private arrive(dt: number): void {
    this.iEnterTime += dt;
    this.opacity += (255 / FADE_IN) * dt;
    if (this.way.length > 0) this.follow(dt);
    else if (!this.carConfig.beNanometre || this.iEnterTime >= BUILD_UP) {
      this.setState(CAR_STATE.waitOn);
      this.honk();
    }
  }
  honk(): void {
    game.mgrSound.play(SOUND.carHorn);
    this.playBubble('嘀嘀！');
  }

  private drive(dt: number): void {
    const { curAutoDriveTarget: target } = game.mgrCar;
    if (target === null) {
      this.way = [];
      this.opacity = 255;
      this.comCar.doUpdate(dt);
      return;
    }
    if (this.bAutoChange) this.setOut(target);
    if (this.way.length === 0) {
      game.mgrCar.doOutAutoDrive();
      return;
    }
    // A car beside the road fades out there and appears on the road.
    const start = this.start;
    if (start) {
      this.opacity -= (255 / FADE_OUT) * dt;
      if (this.opacity > 0) return;
      this.start = null;
      this.placeAt(start, this.way[0]);
      return;
    }
    this.opacity += (255 / FADE_IN) * dt;
    const before = { ...this.position };
    this.follow(dt);
    game.mgrCar.doMoveDis(pDistance(this, before));
  }
  /** Point where the car has to appear on the road; null when it is there. */
  private start: Point | null = null;
  private setOut(target: number): void {
    this.bAutoChange = false;
    this.comCar.stop();
    const goal = game.mgrGame.getPathPointData(cfg.get_car_auto_drive_target_db(target)?.pointName ?? '');
    if (goal && game.mgrCar.isHavePartByType(car_add_prop_type.xunHang)) {
      this.placeAt(goal);
      game.mgrTip.showMsgTip('发动巡航增幅效果！');
    }
    this.way = pointsOf(game.mgrCar.findPath(this.x, this.y, target).path);
    this.start = this.way.shift() ?? null;
    // The car is at its goal already, and only has to get onto the road.
    if (this.start && this.way.length === 0) this.way.push({ ...this.start });
  }
  private follow(dt: number): void {
    const at = { ...this.position };
    followWay(at, this.way, this.moveSpeed, dt);
    swerve(this, at, dt, ROOM);
    this.x = at.x;
    this.y = at.y;
  }

  /** Moves the car by one time step while the player steers. */
  roll(speed: Point, dt: number): void {
    const at = { ...this.position };
    leanToRoad(at, dt);
    rollBetweenWalls(this, at, speed, dt);
    this.x = at.x;
    this.y = at.y;
  }
  private placeAt({ x, y }: Point, towards?: Point): void {
    this.setPosition(x, y);
    if (towards) this.angle = headingOf(towards.x - x, towards.y - y);
  }
  /** Turns the car's body a moment after its movement. */
  private turnAfter(dt: number): void {
    const turn = ((((headingOf(this.going.x, this.going.y) - this.angle) % 360) + 540) % 360) - 180;
    this.angle += turn * (1 - HEADING_LAG ** (60 * dt));
  }

  /** Lets the player get out to begin a job or anything else that is done on foot. */
  override updateLazy(): void {
    if (this.state === CAR_STATE.default) return;
    game.mgrCarModification.tryUpdate();
    if (isAtWork()) game.mgrCar.doGetOffCar();
  }
}

const pointsOf = (path: readonly WayNode[]): Point[] => path.map(({ point }) => ({ ...point }));
const headingOf = (dx: number, dy: number): number => (Math.atan2(-dx, dy) * 180) / Math.PI;

for (const carId of OWN_CARS) NPCBase.registerNpcLogicEntity(`Car${carId}`, CarBase);
