import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { Spine } from '@/zvframework/Spine';
import { pDistance } from '@/zvframework/tools/geometry';
import { random, randomOne, Turns } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DEPTH } from './depth';
import type { Furniture } from './Furniture';
import type { HomeScene } from './HomeScene';
import { type Pose, poseIn, poseOn, poseOnFloor } from './poses';
import type { ParentsDialogueRow } from './rows';

const SCALE = 0.45;
const FADE = 0.3;
/** Distance from the player up to which a person shows their name, and can be spoken to. */
const TALK_RANGE = 50;
/** Height of words and names above a person's feet. */
const HEAD = 115;
const WORDS_SECONDS = 5;
/** Distance from the player up to which a person's words would cover the player's own button. */
const BESIDE = 170;
/** Height of the player's button. Names and words near the player move up by it. */
const BUTTON_HEIGHT = 52;
const BETWEEN_WORDS = [15, 20] as const;

const saidLately = new Turns<ParentsDialogueRow>();

/** The hours at which a person goes out and comes home. If they come home after nine, the player doesn't see them again that day. */
export interface Hours {
  leaveTime: number;
  backTime: number;
  /** Whether the person comes home at the same moment as the player, whatever the hours say. */
  bJustComing?: boolean;
}
export function isOut({ leaveTime, backTime, bJustComing }: Hours): boolean {
  const hour = game.mgrGameTimer.getHour();
  return !bJustComing && hour >= leaveTime && hour < backTime;
}
/** A member of the family, in any of the family's homes. */
export interface FamilyMember {
  roleType: number;
  /** The person's name on the map, such as `NPCFather`. */
  npcName: string;
  /** What the player calls the person, such as 爸爸. */
  called: string;
  hours(): Hours;
  /** The reason why the person is out, as text. */
  out(): string;
}
interface Walk {
  /** The corners of the way. */
  points: Point[];
  done(): void;
  bPoses: boolean;
}

/**
 * A member of the family at home. They walk about, sweep, sit down, change rooms, go out and come back, and say a word now and then. Everything moves
 * in `tryUpate`, so that all of them stop while the player talks with one.
 */
export abstract class HouseBrowsingRole extends Node {
  readonly ST_INIT = 1;
  readonly ST_WALK = 2;
  readonly ST_CLEAN = 3;
  readonly ST_SIT = 4;
  readonly ST_CHANGE_ROOM = 5;
  readonly ST_LEAVE = 6;
  readonly ST_ALREADY_LEAVE = 7;
  readonly ST_BACK = 8;
  /** States in which no new activity begins. */
  readonly stopChangeStates: readonly number[] = [this.ST_CHANGE_ROOM, this.ST_ALREADY_LEAVE, this.ST_BACK];

  protected abstract readonly member: FamilyMember;
  /** Activities from which the game draws the person's next one. */
  protected readonly whims: readonly number[] = [this.ST_WALK, this.ST_CLEAN, this.ST_SIT, this.ST_CHANGE_ROOM];

  moveSpeed = 100;
  /** Whether the figure has loaded. */
  bLoaded = false;
  dialogDuration = 20;
  curDialogTime = 10;
  changeStateDuration = 20;
  curStateTime = 0;
  leaveTime = 7.5;
  backTime = 17;
  initTime = 0;
  bPlayedLeave = false;
  bPlayedBack = false;
  readonly walkChangePosDuration = 5;
  curWalkChangePosTime = 0;
  readonly cleanChangePosDuration = 5;
  curCleanChangePosTime = 0;
  sitNodeFurniture: Furniture | null = null;
  readonly FSM = new SFSM();
  spine!: Spine;
  private bDines = false;
  private way: Walk | null = null;
  private title: Node | null = null;
  private dialog: Node | null = null;
  private dialogLeft = 0;

  constructor(
    spineId: string,
    readonly panel: HomeScene,
    parent: Node,
    public roomId: number,
  ) {
    super('family');
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(72, HEAD);
    new Spine(spineId, (_, spine) => this.moveIn(spine, parent));
  }
  private moveIn(spine: Spine, parent: Node): void {
    if (!parent.isValid) return;
    this.spine = spine;
    spine.scale = SCALE;
    this.addChild(spine);
    parent.addChild(this);
    this.position = this.panel.getRandomRoomPos(this.roomId);
    const { FSM } = this;
    const nothing = null;
    FSM.rgState(this.ST_INIT, this.begin, nothing, nothing, this);
    FSM.rgState(this.ST_WALK, () => (this.curWalkChangePosTime = this.walkChangePosDuration), this.stroll, nothing, this);
    FSM.rgState(this.ST_CLEAN, nothing, this.clean, nothing, this);
    FSM.rgState(this.ST_SIT, this.lookForSeat, nothing, this.getUp, this);
    FSM.rgState(this.ST_CHANGE_ROOM, this.changeRoom, nothing, nothing, this);
    FSM.rgState(this.ST_LEAVE, this.leave, nothing, nothing, this);
    FSM.rgState(this.ST_ALREADY_LEAVE, this.beAway, nothing, nothing, this);
    FSM.rgState(this.ST_BACK, this.comeBack, nothing, nothing, this);
    this.bLoaded = true;
    if (!this.panel.bChangeDay) FSM.setNextState(this.ST_INIT);
  }

  tryUpate(dt: number): void {
    if (!this.bLoaded || this.panel.bChangeDay || this.bDines) return;
    this.zIndex = DEPTH.of(this.y);
    this.FSM.update(dt);
    this.tryChangeState(dt);
    this.tryPlayDialog(dt);
    const hour = game.mgrGameTimer.getHour();
    if (!this.bPlayedLeave && hour > this.leaveTime) {
      this.bPlayedLeave = true;
      this.FSM.setNextState(this.ST_LEAVE);
    }
    if (!this.bPlayedBack && hour > this.backTime) {
      this.bPlayedBack = true;
      this.FSM.setNextState(this.ST_BACK);
    }
    this.step(dt);
    if (this.getDistance() < TALK_RANGE && this.FSM.curState !== this.ST_ALREADY_LEAVE) this.showNpcTitle(() => {});
    else this.hideNpcTitle();
    this.hangSigns();
  }
  /** Keeps the person's name and words above their head. Both are on a layer above all people and the joystick. */
  private hangSigns(): void {
    // Names and words move up if the player's own button is near.
    const above = this.panel.bOffersDeed && this.getDistance() < BESIDE ? BUTTON_HEIGHT : 0;
    this.dialog?.setPosition(this.x, this.y + HEAD + above);
    this.title?.setPosition(this.x, this.y + HEAD + above + (this.dialog ? 78 : 26));
  }

  get roleType(): number {
    return this.member.roleType;
  }
  get npcName(): string {
    return this.member.npcName;
  }

  /** Why the person is out, and when they come back; undefined if they are at home. */
  get errand(): { says: string; backTime: number } | undefined {
    const hours = this.hours();
    return isOut(hours) ? { says: `${this.member.called}${this.member.out()}`, backTime: hours.backTime } : undefined;
  }

  // ——— behaviour

  protected hours(): Hours {
    return this.member.hours();
  }
  private begin(): void {
    const { leaveTime, backTime, bJustComing } = this.hours();
    Object.assign(this, { leaveTime, backTime, initTime: game.mgrGameTimer.getHour() });
    this.setAnimation('idle');
    if (bJustComing) {
      this.bPlayedLeave = true;
      this.bPlayedBack = true;
      this.beAway();
      this.FSM.setNextState(this.ST_BACK);
      return;
    }
    this.bPlayedLeave = this.initTime >= leaveTime;
    this.bPlayedBack = this.initTime >= backTime;
    if (this.bPlayedLeave && !this.bPlayedBack) this.FSM.setNextState(this.ST_ALREADY_LEAVE);
    // An activity begins at once, so that nobody just stands there.
    else this.curStateTime = this.changeStateDuration;
  }

  private tryChangeState(dt: number): void {
    if (this.stopChangeStates.includes(this.FSM.curState)) return;
    this.curStateTime += dt;
    if (this.curStateTime < this.changeStateDuration || this.bInMove) return;
    this.curStateTime = 0;
    this.FSM.setNextState(randomOne(this.whims)!);
  }

  private stroll(dt: number): void {
    if (this.bInMove) return;
    this.curWalkChangePosTime += dt;
    if (this.curWalkChangePosTime < this.walkChangePosDuration) return;
    this.curWalkChangePosTime = 0;
    const { x, y } = this.panel.getRandomRoomPos(this.roomId, this);
    this.goTo(x, y);
  }
  private clean(dt: number): void {
    if (this.bInMove) return;
    this.curCleanChangePosTime += dt;
    if (this.curCleanChangePosTime < this.cleanChangePosDuration) return;
    this.curCleanChangePosTime = 0;
    const { x, y } = this.panel.getRandomRoomPos(this.roomId, this);
    this.goTo(x, y);
  }

  protected lookForSeat(): void {
    const seat = this.panel.getOneSitFurniture(this.roomId);
    if (seat) this.sit(seat);
    else this.FSM.setNextState(this.ST_WALK);
  }
  sit(seat: Furniture): void {
    this.sitNodeFurniture = seat;
    seat.bSit = true;
    this.goTo(
      seat.x + seat.width / 2,
      seat.y,
      () => this.strike(poseOn(seat, this.panel.checkFurnitureInRight(seat), this.panel.hasMeal(seat))),
      false,
    );
  }
  private getUp(): void {
    if (this.sitNodeFurniture) this.sitNodeFurniture.bSit = false;
    this.sitNodeFurniture = null;
  }

  private changeRoom(): void {
    const door = randomOne(this.panel.getRoomDoors(this.roomId));
    if (!door) {
      this.FSM.setNextState(this.ST_WALK);
      return;
    }
    this.roomId = door.getAnotherRoomId(this.roomId);
    this.goTo(door.node.x, door.node.y, () => this.FSM.setNextState(this.ST_WALK));
  }

  private get exit() {
    return this.panel.houseBrowsingController?.comHouseBrowsingOutDoor ?? null;
  }
  private leave(): void {
    const doors = this.exit?.getTargetDoors(this.roomId) ?? [];
    const way = [...doors.map(({ node }) => node), ...(this.exit ? [this.exit.node] : [])];
    const next = (): void => {
      const node = way.shift();
      if (node) this.goTo(node.x, node.y, next, false);
      else
        tween(this as Node)
          .to(FADE, { opacity: 0 })
          .call(() => this.FSM.setNextState(this.ST_ALREADY_LEAVE))
          .start();
    };
    next();
  }
  private beAway(): void {
    this.way = null;
    this.opacity = 0;
    if (this.exit) this.position = this.exit.node.position;
  }
  private comeBack(): void {
    this.way = null;
    stopTweens(this as Node);
    if (this.exit) {
      this.roomId = this.exit.roomId || this.roomId;
      this.position = this.exit.node.position;
    }
    this.setAnimation('idle');
    tween(this as Node)
      .to(FADE, { opacity: 255 })
      .call(() => this.FSM.setNextState(this.ST_CHANGE_ROOM))
      .start();
  }

  // ——— walking

  /** The place where the person stands, or to which they are walking. */
  get place(): Point {
    return this.way?.points.at(-1) ?? this.position;
  }
  get bInMove(): boolean {
    return this.way !== null;
  }
  private get bCleaning(): boolean {
    return this.FSM.curState === this.ST_CLEAN;
  }
  setAnimation(name: string): void {
    if (this.spine.getCurAnimation() !== name) this.spine.play(name);
  }
  /** Walks round furniture to a place. This replaces an earlier walk. */
  goTo(x: number, y: number, done: () => void = () => {}, bPoses = true): void {
    const points = this.panel.wayOf(this, { x, y });
    this.spine.angle = 0;
    this.turnTo(points[0]!);
    this.setAnimation(this.bCleaning ? 'walk2' : 'walk');
    this.way = { points, done, bPoses };
  }
  private turnTo({ x }: Point): void {
    this.spine.scaleX = x > this.x ? -SCALE : SCALE;
  }
  private step(dt: number): void {
    const { way: goal } = this;
    if (!goal) return;
    const { points, done, bPoses } = goal;
    const to = points[0]!;
    const [dx, dy] = [to.x - this.x, to.y - this.y];
    const left = Math.hypot(dx, dy);
    const step = this.moveSpeed * dt;
    if (left > step) {
      this.setPosition(this.x + (dx / left) * step, this.y + (dy / left) * step);
      return;
    }
    this.position = to;
    if (points.length > 1) {
      points.shift();
      this.turnTo(points[0]!);
      return;
    }
    if (bPoses) this.setAnimation(this.bCleaning ? 'clean' : 'idle');
    this.way = null;
    done();
  }
  /** Ends the walk at its goal, so that nobody walks on the spot after the house has closed. */
  arrive(): void {
    while (this.way) this.step(Number.POSITIVE_INFINITY);
  }
  getDistance(): number {
    const role = this.panel.houseBrowsingController?.roleNode;
    return role ? pDistance(role, this) : Number.POSITIVE_INFINITY;
  }

  /** Whether the person is at home, and not about to leave. */
  get bAtHome(): boolean {
    return this.bLoaded && this.opacity > 0 && ![this.ST_LEAVE, this.ST_ALREADY_LEAVE].includes(this.FSM.curState);
  }
  /** Sits at the table until everybody gets up, and drops any other activity. */
  dine(pose: Pose): void {
    this.bDines = true;
    this.getUp();
    this.way = null;
    this.hideNpcTitle();
    this.destoryDialogue();
    this.strike(pose);
  }
  riseFromTable(): void {
    if (!this.bDines) return;
    this.bDines = false;
    // The person may have sat down in another room than the one where they were before.
    this.roomId = this.panel.isInRoom(this.position) || this.roomId;
    this.setAnimation('idle');
    this.FSM.setNextState(this.ST_WALK);
  }

  // ——— asleep

  private strike(pose: Pose): void {
    pose.strike(this, this.spine, SCALE);
  }
  sleep(bed: Furniture): void {
    this.opacity = 255;
    this.strike(poseIn(bed));
    bed.tuckIn(this.parent!);
  }
  sleepNoBed(x: number, y: number): void {
    this.opacity = 255;
    this.strike(poseOnFloor({ x, y }));
  }

  // ——— talking

  tryPlayDialog(dt: number): void {
    this.dialogLeft -= dt;
    if (this.dialog && this.dialogLeft <= 0) this.destoryDialogue();
    this.curDialogTime += dt;
    if (this.curDialogTime < this.dialogDuration) return;
    this.curDialogTime = 0;
    this.dialogDuration = random(...BETWEEN_WORDS);
    const says = this.FSM.curState === this.ST_ALREADY_LEAVE ? undefined : this.getDialogue();
    if (says) this.showDialogue(says, WORDS_SECONDS);
  }
  getDialogue(): string | undefined {
    const lines = Object.values(cfg.get_parents_dialogue_db_map()).filter(
      ({ id, type, Condition: when }) => type === this.roleType && Condition.holds(when, `parents_dialogue_db ${id}`),
    );
    return saidLately.draw(lines)?.content;
  }
  showDialogue(text: string, seconds = 0): void {
    this.destoryDialogue();
    this.dialog = this.panel.signs.addChild(this.panel.getBubbleSource(text || '没有找到对话!'), 3);
    this.hangSigns();
    this.dialogLeft = seconds || Number.POSITIVE_INFINITY;
    const { scale } = this.dialog;
    this.dialog.scale = 0;
    tween(this.dialog).to(0.3, { scale }, ease.backOut).start();
  }
  destoryDialogue(): void {
    this.dialog?.destroy();
    this.dialog = null;
  }

  showNpcTitle(callback: () => void): void {
    if (!this.title) {
      this.title = this.panel.signs.addChild(this.panel.getTitleSource(this.member.called), 2);
      registerTouchHandler(this.title, () => {
        callback();
        GameController.ins?.startInteractive(this);
      });
    }
    this.title.active = true;
  }
  hideNpcTitle(): void {
    if (this.title) this.title.active = false;
  }
  /** The person's name on the map, by which their talks are found. */
  get interactiveName(): string {
    return this.npcName;
  }
}
