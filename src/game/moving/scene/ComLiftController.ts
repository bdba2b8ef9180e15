import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { random, randomOne } from '@/zvframework/tools/random';
import type { ComLift } from './ComLift';
import { type HouseMovingRoleController, IN_LIFT } from './HouseMovingRoleController';
import { FLOORS } from './places';

const HIGHEST = FLOORS.length;
/** Chance in percent that a neighbour is using the lift when the player comes back up. */
const IN_USE_PERCENT = 45;
const REMARK_SECONDS = 3.4;

/** Moves the lift between the floors. There is none for a family on the first floor. */
export class ComLiftController extends Component {
  private readonly ST_READY = 0;
  private readonly ST_STAY = 1;
  private readonly ST_UP = 2;
  private readonly ST_DOWN = 3;
  /** Seconds from one floor to the next. */
  readonly changePerFloorTime = 2;
  /** Seconds of an ordinary stop, and of a stop after a call. */
  readonly stayTime1 = 5;
  readonly stayTime2 = 10;
  floor = 1;
  curComLift: ComLift | null = null;
  curFloor = 1;
  bTouchedDown = false;
  waitStayTime = 0;
  /** The player's controller, set when the scene begins. */
  role: HouseMovingRoleController | null = null;
  private curChangeFloorPassTime = 0;
  private sinceWords = 0;
  private readonly FSM = new SFSM();

  begin(floor: number, lift: ComLift | null): void {
    this.floor = floor;
    this.curFloor = floor;
    this.curComLift = lift;
    if (!lift) return;
    lift.comLiftController = this;
    this.FSM.rgState(this.ST_READY, null, null, null);
    this.FSM.rgState(this.ST_STAY, null, (dt) => this.stay(dt), null);
    for (const [state, way] of [
      [this.ST_UP, 1],
      [this.ST_DOWN, -1],
    ] as const)
      this.FSM.rgState(state, null, (dt) => this.travel(dt, way), null);
    this.FSM.setNextState(this.ST_READY);
  }
  private get state(): number {
    return this.FSM.getNextState();
  }

  tryUpdate(dt: number): void {
    const lift = this.curComLift;
    if (!lift) return;
    this.FSM.update(dt);
    lift.show(this.curFloor, this.state === this.ST_UP ? '▲' : this.state === this.ST_DOWN ? '▼' : '');
    if (this.role?.bInLift) this.chat(dt, lift);
  }
  /** Lets a neighbour in the lift make a remark now and then. */
  private chat(dt: number, lift: ComLift): void {
    this.sinceWords += dt;
    if (this.sinceWords < REMARK_SECONDS) return;
    this.sinceWords = 0;
    lift.panel.playDialogue(lift.voice, randomOne(cfg.get_house_moving_base_config_db(1)!.riders) ?? '', 0);
  }

  /** Whether the player can enter the lift now. */
  isHere(): boolean {
    return this.state === this.ST_READY || (this.curComLift?.bOpen ?? false);
  }
  touchDown(): void {
    const lift = this.curComLift;
    if (!lift || lift.bOpen || this.role?.bInLift) return;
    game.mgrTip.showMsgTip('按下电梯');
    lift.lightDown();
    this.bTouchedDown = true;
  }
  /** Opens the doors and lets the player into the lift. */
  forceOpenDoor(): void {
    const { curComLift: lift, role } = this;
    if (!lift || !role || role.bInLift) return;
    this.curFloor = this.floor;
    this.bTouchedDown = false;
    this.sinceWords = REMARK_SECONDS - 1;
    role.bInLift = true;
    role.node.setPosition(lift.node.x - IN_LIFT.aside, lift.node.y - 3);
    role.face(1);
    lift.bInLift = true;
    lift.bFirstInLift = true;
    lift.fill();
    lift.openDoorAnim();
    this.waitStayTime = this.stayTime1;
    this.FSM.setNextState(this.ST_STAY);
  }
  /** Sometimes sends the lift to another floor when the player comes back, so that they have to call it. */
  lend(): void {
    if (!this.curComLift || this.state !== this.ST_READY || random(1, 100) > IN_USE_PERCENT) return;
    this.curFloor = randomOne(FLOORS.filter((floor) => floor !== this.floor))!;
    this.waitStayTime = random(0, this.stayTime1);
    this.FSM.setNextState(this.ST_STAY);
  }
  resetState(): void {
    this.curFloor = this.floor;
    this.bTouchedDown = false;
    this.curComLift?.resetState();
    this.FSM.setNextState(this.ST_READY);
  }

  private stay(dt: number): void {
    const lift = this.curComLift!;
    const bRides = lift.bInLift && lift.bOpen;
    this.waitStayTime -= bRides ? 5 * dt : dt;
    if (this.bTouchedDown) {
      this.answer();
      return;
    }
    if (this.waitStayTime > 0 || lift.bFirstInLift) return;
    this.waitStayTime = 0;
    if (bRides && lift.isOverLoad()) {
      this.waitStayTime = 2;
      game.mgrTip.showMsgTip('超载，请最后一位乘客下电梯');
      lift.dropLast();
      return;
    }
    lift.closeDoorAnim();
    this.leave(this.curFloor === 1 ? this.ST_UP : this.ST_DOWN);
  }
  private leave(state: number): void {
    this.curChangeFloorPassTime = 0;
    this.FSM.setNextState(state);
  }
  /** Sends the lift to the floor from which it was called, or opens its doors if it is there already. */
  private answer(): void {
    if (this.curFloor !== this.floor) this.leave(this.curFloor > this.floor ? this.ST_DOWN : this.ST_UP);
    else this.open();
  }
  private open(): void {
    this.bTouchedDown = false;
    this.waitStayTime = this.stayTime2;
    this.curComLift!.openDoorAnim();
    this.FSM.setNextState(this.ST_STAY);
  }

  private travel(dt: number, way: 1 | -1): void {
    this.curChangeFloorPassTime += dt;
    if (this.curChangeFloorPassTime < this.changePerFloorTime) return;
    this.curChangeFloorPassTime = 0;
    this.curFloor = Math.max(1, Math.min(HIGHEST, this.curFloor + way));
    if (this.bTouchedDown) this.answer();
    else if (this.curFloor === 1 && this.role?.bInLift) {
      this.resetState();
      MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_OUT_FROM_LIFT');
    } else if (this.curFloor === (way === 1 ? HIGHEST : 1)) {
      this.waitStayTime = this.stayTime1;
      this.FSM.setNextState(this.ST_STAY);
    }
  }
}
