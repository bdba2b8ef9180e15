import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { stopTweens, type Tween, tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { ViewBase } from '@/zvframework/view/ViewBase';
import { Dumplings } from './Dumplings';
import { Flight } from './Flight';
import { puff, RunnerFigure, Shadows } from './RunnerFigure';
import { BAND, PART, STATE, type State, TALENT, type TalentId } from './states';
import { Invincible, Separation, type Talent, talents } from './talents';

/** Seconds from the first flap until the talent works, and of each pause. */
const [READY, PAUSE] = [3, 3] as const;
/** 20 times. */
const BLINK = 4;
/** In `sound_db`. */
const SOUNDS = { flap: 717_013_001, hurt: 214, gate: 716_108_001, tones: 8 } as const;

/** What the runner asks of the sky that he flies in. */
export interface Sky {
  speedLv: number;
  pipSpeedX: number;
  checkPipings(): void;
  refreshRoleInfo(total: number, left: number, score: number): void;
  refreshInvincibleNum(charges: number): void;
  chooseRoute(): void;
  showLevelUp(level: number, bMost: boolean): void;
}

/** Whoever flies home: up with each flap, with hearts, a score, and what he has taken along. One for each run. */
export class vFlappyBirdRole extends ViewBase {
  panel!: Sky;
  nodeBullet!: Node;
  nodeRocker!: Node;
  nodeTransfer!: Node;

  state: State = STATE.NORMAL;
  preState: State = STATE.NORMAL;
  talent: TalentId | 0 = 0;
  route = -1;
  talentLv = 0;
  bTalentEffect = false;
  bActiveRole = false;
  bRevived = false;
  bTouchControl = true;
  /** False while he holds still after a choice, after a door, after his second chance. */
  bActiveRoleRoute: boolean | undefined;
  bActiveRoleTransfer: boolean | undefined;
  bActiveRevive: boolean | undefined;

  private totalHeartNum = 0;
  private heartNum = 0;
  private score = 0;
  private addScoreNum = 0;
  private work: Talent | null = null;
  private bActivingTalent = false;
  private activingTalentTime = 0;
  private bActiveTalent = false;
  private bChangePipingSpeedX = false;
  private bReviving = false;
  private blinkTime = 0;
  private inRow = 0;
  private pause: { left: number; end(): void } | null = null;
  /** What goes on in the game's own time. */
  private acts: Tween<object>[] = [];

  private readonly flight = new Flight();
  readonly shadows = new Shadows();
  private readonly figure = new RunnerFigure((other) => this.meet(other));
  readonly dumplings = new Dumplings(this);
  private readonly labelAddScore: Label;
  private readonly nodeAddScore: Node;

  constructor() {
    super();
    for (const part of [this.shadows, this.figure, this.dumplings]) this.addChild(part as Node);
    const { node, label } = words('', 'heading', { size: 36, color: color.sun, outline: { color: color.ink, width: 7 } });
    this.nodeAddScore = this.addChild(node, 2).setPosition(52, 66);
    this.nodeAddScore.scale = 0;
    this.labelAddScore = label;
  }

  /** As new, before the first flap. */
  init(): void {
    const { heartNum, addScoreNum } = game.mgrFlappyBird.config;
    this.totalHeartNum = this.heartNum = heartNum;
    this.addScoreNum = addScoreNum;
    this.panel.refreshRoleInfo(this.totalHeartNum, this.heartNum, this.score);
    MsgHandler.registerListeners(this, {
      MSG_FLAPPYBIRD_ROLE_MOVE: (direction: Point) => this.steer(direction.y),
      MSG_FLAPPYBIRD_ROLE_END: () => this.judgeTalentEffect(TALENT.CONTROL) && this.stop(),
      MSG_FLAPPYBIRD_REFRESH_BULLETRING: () => this.dumplings.useOne(),
    });
  }
  getCurState(): State {
    return this.state;
  }
  getScore(): number {
    return this.score;
  }
  judgeTalentEffect(talent: TalentId): boolean {
    return this.talent === talent && this.bTalentEffect;
  }
  /** How far its talent is with its turn, 0–1. */
  get talentLeft(): number | null {
    if (this.bActivingTalent) return 1 - this.activingTalentTime / READY;
    return this.bActiveTalent ? (this.work?.left ?? null) : null;
  }

  // ——— up and down

  moveUp(): void {
    this.flight.flap();
    this.figure.play('flap');
    game.mgrSound.play(SOUNDS.flap);
    if (this.parent) puff(this.parent, this.x, this.y);
  }
  moveDown(): void {
    this.flight.fall();
    this.figure.play('fly');
  }
  stop(): void {
    this.flight.stop();
  }
  /** By the stick, −1 to 1. */
  steer(y: number): void {
    if (this.judgeTalentEffect(TALENT.CONTROL)) this.flight.steer(y);
  }

  /** The first flap of a run. */
  touchActiveRole(): void {
    this.bActiveRole = true;
    this.bActivingTalent = true;
    this.activingTalentTime = READY;
    MsgHandler.sendMsg('MSG_FLAPPYBIRD_CONTINUE');
    this.moveUp();
  }
  touchActiveRoleRoute(): void {
    this.endPause();
  }
  touchActiveRoleRevive(): void {
    this.endPause();
  }
  touchActiveRoleTransfer(): void {
    this.endPause();
  }
  /** Whoever is ready sooner flaps. */
  private endPause(): void {
    const { pause } = this;
    this.pause = null;
    pause?.end();
    this.moveUp();
  }
  /** Whatever still waited for the end of another pause comes with the end of this one: the sky itself may wait for it. */
  private hold(end: () => void): void {
    const before = this.pause;
    this.stop();
    this.pause = {
      left: PAUSE,
      end: () => {
        before?.end();
        end();
      },
    };
  }

  updateRole(dt: number): void {
    if (!this.bActiveRole || this.state === STATE.DIE) return;
    this.panel.checkPipings();
    if (!this.judgeTalentEffect(TALENT.TRANSFER)) this.y += dt * this.flight.speed;
    this.y = Math.min(BAND.high, Math.max(BAND.low, this.y));
    if (this.heartNum <= 0) {
      this.die();
      return;
    }
    if (!this.judgeTalentEffect(TALENT.CONTROL) && this.flight.step(dt)) this.moveDown();
    this.passTime(dt);
    if (this.bActivingTalent) {
      this.activingTalentTime -= dt;
      if (this.activingTalentTime <= 0) this.activeTalent();
    }
    if (this.bActiveTalent && (this.route < 1 || this.bActiveRoleRoute)) {
      this.work?.step(dt);
      this.stepSpeed();
    }
    this.show(dt);
  }
  private passTime(dt: number): void {
    const { pause } = this;
    if (pause) {
      pause.left -= dt;
      if (pause.left <= 0) {
        this.pause = null;
        pause.end();
      }
    }
    this.acts = this.acts.filter((act) => act.advance(dt) < 0);
    this.dumplings.step(dt);
    if (this.blinkTime <= 0) return;
    this.blinkTime -= dt;
    if (this.blinkTime > 0) return;
    this.bReviving = false;
    if (this.state === STATE.INVINCIBLE && !this.isShielded()) this.state = STATE.NORMAL;
  }
  private isShielded(): boolean {
    return this.judgeTalentEffect(TALENT.INVINCIBLE) || this.judgeTalentEffect(TALENT.TRANSFER) || this.dumplings.bGuards;
  }
  private stepSpeed(): void {
    const { panel } = this;
    const { pipingSpeedX } = game.mgrFlappyBird.config;
    const [from, speed] = pipingSpeedX[panel.speedLv]!;
    if (this.score < from || panel.speedLv >= pipingSpeedX.length - 1) return;
    panel.pipSpeedX = speed;
    panel.speedLv++;
    if (!this.bChangePipingSpeedX) MsgHandler.sendMsg('MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_START', { speedX: speed });
  }
  private show(dt: number): void {
    this.figure.show(dt, this.flight.lean, this.blinkTime > 0 || this.state === STATE.INVINCIBLE);
    this.dumplings.angle -= 360 * dt;
  }

  // ——— what he meets

  private meet(other: Collider): void {
    const { name } = other.node;
    if (this.state === STATE.DIE) return;
    if (name === PART.ground) this.die();
    else if (name === PART.gate) {
      other.enabled = false;
      this.addScore(this.addScoreNum + (this.judgeTalentEffect(TALENT.SEPARATION) && this.work instanceof Separation ? this.work.points : 0));
      game.mgrSound.play(SOUNDS.gate + Math.min(SOUNDS.tones - 1, this.inRow++));
    } else if (name === PART.top || name === PART.bottom) this.hit();
  }
  private hit(): void {
    this.inRow = 0;
    if (this.bReviving) return;
    if (this.state === STATE.INVINCIBLE) {
      if (!this.judgeTalentEffect(TALENT.INVINCIBLE) || !(this.work instanceof Invincible)) return;
      if (this.route < 2) this.playHurtedAction();
      this.work.hit();
      return;
    }
    this.playHurtedAction();
    this.reduceHeartNum();
  }
  private die(): void {
    this.preState = this.state;
    this.state = STATE.DIE;
    this.stopRoleAllAction();
    this.figure.play('hurt');
  }
  private playHurtedAction(): void {
    game.mgrSound.play(SOUNDS.hurt);
    this.figure.shake();
  }
  private stopRoleAllAction(): void {
    this.acts = [];
    this.blinkTime = 0;
    this.figure.show(0, 0, false);
  }
  private refresh(): void {
    this.panel.refreshRoleInfo(this.totalHeartNum, this.heartNum, this.score);
  }
  private reduceHeartNum(): void {
    this.heartNum--;
    this.refresh();
  }
  /** Room for more of them, and they are there. */
  addHeart(n: number): void {
    this.totalHeartNum += n;
    this.heartNum += n;
    this.refresh();
  }
  /** What was lost comes back. */
  addHeartNum(n: number): void {
    this.heartNum = Math.min(this.totalHeartNum, this.heartNum + n);
    this.refresh();
  }

  addScore(n: number): void {
    this.score += n;
    this.labelAddScore.string = `+${n}`;
    if (this.talentLv !== 4) this.judgeScore();
    stopTweens(this.nodeAddScore);
    this.nodeAddScore.scale = 0;
    tween(this.nodeAddScore).to(0.3, { scale: 1 }, ease.backOut).delay(0.2).to(0.1, { scale: 0 }, ease.backIn).start();
    this.refresh();
  }
  private judgeScore(): void {
    if (!this.bActiveTalent || this.score < game.mgrFlappyBird.config.scorelv[this.talentLv + 1]!) return;
    if (this.route < 1) this.panel.chooseRoute();
    else this.levelUp();
  }

  // ——— what he has taken along

  private activeTalent(): void {
    this.bActivingTalent = false;
    this.bActiveTalent = true;
    this.route = 0;
    if (!this.talent) return;
    this.work = new talents[this.talent](this);
    this.work.start();
  }
  /** The first level comes with the choice between two ways. */
  takeRoute(route: 1 | 2): void {
    this.route = route;
    this.levelUp();
    this.activeRoleRoute();
  }
  levelUp(): void {
    const last = game.mgrFlappyBird.config.scorelv.length - 1;
    if (this.talentLv < last) this.talentLv++;
    this.work?.levelUp(this.route, this.talentLv);
    this.panel.showLevelUp(this.talentLv, this.talentLv === last);
  }
  private activeRoleRoute(): void {
    this.bActiveRoleRoute = false;
    const bInvincibleRoute = this.talent === TALENT.INVINCIBLE && this.route === 1;
    if (!bInvincibleRoute) this.blink();
    this.hold(() => {
      this.bActiveRoleRoute = true;
      this.moveDown();
      MsgHandler.sendMsg('MSG_FLAPPYBIRD_CONTINUE');
    });
  }
  /** Nothing hurts for some seconds. */
  blink(seconds = BLINK): void {
    this.state = STATE.INVINCIBLE;
    this.blinkTime = seconds;
  }
  /** Nothing hurts until the next pause is over. */
  harden(): void {
    this.state = STATE.INVINCIBLE;
    this.blinkTime = 0;
  }
  holdSpeed(speedX: number): void {
    this.bChangePipingSpeedX = true;
    MsgHandler.sendMsg('MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_START', { speedX });
  }
  freeSpeed(): void {
    if (!this.bChangePipingSpeedX) return;
    this.bChangePipingSpeedX = false;
    MsgHandler.sendMsg('MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_END');
  }

  createBulletRing(size: number): void {
    this.dumplings.createBulletRing(size);
    this.state = STATE.INVINCIBLE;
  }
  /** Nobody is left who would take a hit for him. */
  checkBulletRing(): void {
    if (this.dumplings.checkBulletRing() && this.blinkTime <= 0) this.state = STATE.NORMAL;
  }

  // ——— through doors

  private door(at: Point): Node {
    const door = this.nodeTransfer;
    door.active = true;
    door.setPosition(this.parent!.x + at.x, at.y);
    door.scale = 0;
    return door;
  }
  private play(act: Tween<object>): void {
    this.acts.push(act);
  }
  transferRouteStart(speedX: number): void {
    this.bTalentEffect = true;
    this.bActiveRoleTransfer = undefined;
    this.state = STATE.INVINCIBLE;
    this.stop();
    this.bTouchControl = false;
    const door = this.door(this.position);
    this.play(
      tween(door)
        .to(0.5, { scale: 1 }, ease.backOut)
        .call(() => (this.opacity = 0))
        .to(0.5, { scale: 0 })
        .call(() => this.holdSpeed(speedX)) as unknown as Tween<object>,
    );
  }
  transferRouteEnd(): void {
    this.bTalentEffect = false;
    // A choice may have set him falling behind the door.
    this.stop();
    this.y = 0;
    this.opacity = 0;
    const door = this.door(this.position);
    this.play(
      tween(door)
        .to(0.5, { scale: 1 }, ease.backOut)
        .to(0.1, { scale: 0.8 })
        .call(() => {
          this.opacity = 255;
          this.y = 0;
          this.stop();
        })
        .to(0.25, { scale: 0 })
        .call(() => {
          door.active = false;
          this.freeSpeed();
          this.activeRoleTransfer();
        }) as unknown as Tween<object>,
    );
  }
  private activeRoleTransfer(): void {
    this.bActiveRoleTransfer = false;
    this.bTouchControl = true;
    this.blink();
    this.hold(() => {
      this.bActiveRoleTransfer = true;
      this.moveDown();
    });
  }

  // ——— his second chance

  reviveRole(): void {
    // Whoever was brought down by the close button has not died.
    if (this.state === STATE.DIE) this.state = this.preState;
    this.bActiveRevive = false;
    this.bRevived = true;
    this.stopRoleAllAction();
    this.opacity = 255;
    this.nodeTransfer.active = false;
    // On his way out of a door: he is out of it.
    if (!this.bTalentEffect) {
      this.bTouchControl = true;
      this.freeSpeed();
    }
    this.y = 0;
    this.heartNum = this.totalHeartNum;
    this.refresh();
    this.figure.play('fly');
    this.bReviving = true;
    this.blinkTime = game.mgrFlappyBird.config.reviveInvincibleTime;
    this.hold(() => {
      this.bActiveRevive = true;
      this.moveDown();
      MsgHandler.sendMsg('MSG_FLAPPYBIRD_CONTINUE');
    });
  }
}
