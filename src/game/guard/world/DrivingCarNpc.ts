/*
 * Runs the timetable of one driver and steers the `DrivingCar` that belongs to him. He rests
 * beside the parked car, `driveOn` hides him and gives the car its next stop, and `getOut` shows
 * him again when the car's `target` is gone. After the last stop the car fades out, is moved to
 * the first stop and fades in. On patrol he answers the guard with excuses and complaints;
 * otherwise he excuses himself once at each stop.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { ACTOR_TYPE } from '@/world/actors/Actor';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import type { DrivingCar } from './DrivingCar';

/**
 * REST: he stands beside the parked car. DRIVE: he is invisible and the car has a target. TURN: he
 * is invisible and the car fades out at the end of the street.
 */
const DRIVING_CAR_NPC_STATE = { REST: 0, DRIVE: 1, TURN: 2 } as const;
type State = (typeof DRIVING_CAR_NPC_STATE)[keyof typeof DRIVING_CAR_NPC_STATE];

/** Shortest and longest stop in seconds while the player is on patrol. Otherwise the time of a stop runs `UNWATCHED_SPEEDUP` times as fast. */
const STOPS = [30, 75] as const;
const UNWATCHED_SPEEDUP = 3;
const EARSHOT = 260;
const SAVE_INTERVAL = 1;
/** Place of the driver beside the car. */
const BESIDE: Point = { x: 20, y: -34 };
const excuses = [
  '就停一分钟！',
  '我在等人，等我自己。',
  '这儿平时没人管的。',
  '发动机还热着呢！',
  '车自己停的，我劝过。',
  '我妈在里头砍价，你懂的。',
  '前面那辆也停，我陪陪它。',
  '我倒车入库，库没来。',
  '就取个快递，一双拖鞋。',
  '停这儿背风。',
  '双闪开着呢，在我心里。',
];
const complaints = [
  '哎！我这不刚下车吗！',
  '罚单？能开发票吗？',
  '我就去买了根葱……',
  '行，这一分钟真贵。',
  '字写得真好，能少写点吗？',
  '贴正一点，歪的我难受。',
  '上回那张，也是你写的吧？',
  '回家我就说是停车费。',
  '别贴那儿，那儿刚擦过。',
  '能画个笑脸吗？',
  '邢队瞪人比你凶，你还得练。',
];

/** A driver who goes along a street, parks where it is forbidden, and has an excuse. */
export class DrivingCarNpc extends NPCBase {
  private state: State = DRIVING_CAR_NPC_STATE.REST;
  /**
   * The stop where the car stands or, during a drive, the one it is heading for.
   */
  private index = 0;
  private rest = randomFloat(...STOPS);
  private sinceRecord = 0;
  private bAnnoyed = false;
  private bExcused = false;

  constructor(
    name: string,
    id: number,
    parent: Node,
    private readonly car: DrivingCar,
  ) {
    super(name, id, parent);
  }
  private get row() {
    return cfg.get_driven_car_npc_db(this.id)!;
  }
  protected override get figure(): string {
    return this.row.spineId;
  }
  override loadBaseData(): void {
    this.type = ACTOR_TYPE.DYNAMIC;
    this.bGlobalUpdate = true;
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(50, 100);
    const saved = game.mgrGame.getDrivingCarNpcInfo(this.id);
    const last = this.row.pathPoints.length - 1;
    // The saved index is forced into the current list, in case the path has become shorter. Only
    // the index is restored: a car saved during a drive therefore starts parked at its
    // destination.
    this.index = Math.min(last, Math.max(0, saved?.index ?? 0));
    const { x, y } = this.stop;
    this.car.setPosition(x, y);
    this.car.forward(1);
    this.getOut();
  }
  private get stop(): Point {
    // An unknown path point puts the stop far out at x -100,000 instead of failing.
    return game.mgrGame.getPathPointData(this.row.pathPoints[this.index]![0]) ?? { x: -100_000, y: 0 };
  }

  private getOut(): void {
    this.state = DRIVING_CAR_NPC_STATE.REST;
    this.rest = randomFloat(...STOPS);
    this.bAnnoyed = this.bExcused = false;
    this.opacity = 255;
    // The driver's place is derived from the car's, so the car must be set down before `getOut` is
    // called.
    this.setPosition(this.car.x + BESIDE.x, this.car.y + BESIDE.y);
    this.car.checkIsInNoParkingArena();
  }
  private driveOn(): void {
    this.opacity = 0;
    // The stop's offence and ticket are cleared before the car leaves, so neither travels on to
    // the next stop.
    this.car.cancleInNoParkingArena();
    this.car.takeTicketOff();
    // With 3 stops the index goes 0, 1, 2; the next step gives 3, which is past the end and starts
    // the turn.
    this.index++;
    if (this.index < this.row.pathPoints.length) {
      this.state = DRIVING_CAR_NPC_STATE.DRIVE;
      this.car.database!.setData('target', this.stop);
      return;
    }
    // At the end of the street the driver starts again from the beginning, out of sight.
    this.index = 0;
    this.state = DRIVING_CAR_NPC_STATE.TURN;
    this.car.database!.setData('bFadeOut', true);
  }

  override update(dt: number): void {
    const { car } = this;
    if (this.state === DRIVING_CAR_NPC_STATE.REST) {
      // Without a patrol, a stop of 60 seconds is over after 20.
      this.rest -= game.mgrSecurityGuard.isWorking() ? dt : UNWATCHED_SPEEDUP * dt;
      if (this.rest <= 0) this.driveOn();
    } else if (this.state === DRIVING_CAR_NPC_STATE.TURN) {
      // The car's behaviour tree clears `bFadeOut` when it has faded. Moving the car earlier would
      // show it jump to the start of the street.
      if (car.database!.getData('bFadeOut') !== true) {
        const { x, y } = this.stop;
        car.setPosition(x, y);
        car.database!.setData('bFadeIn', true);
        this.getOut();
      }
    } else if (!car.database!.getData('target')) this.getOut();
    this.sinceRecord += dt;
    if (this.sinceRecord <= SAVE_INTERVAL) return;
    this.sinceRecord = 0;
    game.mgrGame.setDrivingCarNpcInfo(this.id, this.x, this.y, this.state, this.index);
  }

  override updateLazy(): void {
    if (this.state !== DRIVING_CAR_NPC_STATE.REST) return;
    if (game.mgrSecurityGuard.isWorking()) this.answerGuard();
    else this.excuseOnce();
  }
  private answerGuard(): void {
    const { bTicket, database } = this.car;
    if (bTicket && !this.bAnnoyed) {
      this.bAnnoyed = true;
      // The flag allows one complaint for each stop, however long the ticket stays on.
      this.playBubble(randomOne(complaints)!);
    } else if (!bTicket && database!.getData('bInNoParkingRect') === true && random() < 0.03) this.playBubble(randomOne(excuses)!);
  }
  /** Says an excuse when the player comes near, once at each stop. */
  private excuseOnce(): void {
    // Without a player in the world the excuse is not used up and can still be said later.
    const role = GameController.ins?.role;
    if (this.bExcused || !role || pDistance(role, this) > EARSHOT) return;
    this.bExcused = true;
    this.playBubble(randomOne(excuses)!);
  }
}
