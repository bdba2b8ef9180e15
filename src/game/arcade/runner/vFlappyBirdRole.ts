/*
 * Flies, protects, hurts and scores the player's figure during a run. updateRole() does nothing
 * until touchActiveRole() marks the first flap; from then on it moves and clamps the player,
 * checks the hearts, advances pauses, door tweens, bullets and the blink, and then lets the talent
 * work. Collisions arrive separately through meet(), which either costs a heart or adds score, and
 * score in turn opens the route choice or a level-up. The talent object receives this instance
 * when it is created. Protection is spread over state, blinkTime, bReviving and ring.enabled, so a
 * change to one has to keep the others consistent.
 */
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { BoxCollider, CircleCollider, type Collider } from '@/engine/physics/collider';
import { stopTweens, type Tween, tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import { SOUND, tone } from '@/zvframework/sounds';
import { ViewBase } from '@/zvframework/view/ViewBase';
import { createBullet } from './bullet';
import { BAND, PART, STATE, type State, TALENT, type TalentId } from './states';
import { Invincible, Separation, type Talent, talents } from './talents';

/** A flap: its speed, how quickly it slows down, and the seconds after which the player falls. */
const LIFT = { speedY: 260, accY: -700, upTime: 0.25 } as const;
/**
 * Positive although it pulls down, because speedY is a size and directY holds the sign: after 0.2
 * seconds of falling speedY is 180 and the player moves by 180 × −1 per second.
 */
const FALL = 900;
/**
 * Speed with the stick pushed fully; half a push gives 125.
 */
const STEER = 250;
/** Seconds from the first flap until the talent works. */
const READY = 3;
/** Seconds of each pause. */
const PAUSE_SECONDS = 3;
/** Seconds for which the player can't be hurt: 20 flashes. */
const BLINK_SECONDS = 4;
const BODY = { width: 46, height: 44 } as const;
const SIZE = 0.46;
const WAIST = 52;
const RING = 48;
const LANES = 54;
const BULLET_SPEED = 520;
const YELLOW = 0xffff00;

/** The part of the game that the player's figure needs. */
export interface Sky {
  speedLv: number;
  pipSpeedX: number;
  checkPipings(): void;
  refreshRoleInfo(total: number, left: number, score: number): void;
  refreshInvincibleNum(charges: number): void;
  chooseRoute(): void;
  showLevelUp(level: number, bMost: boolean): void;
}

/** The player in 云中飞: rises with each flap, and has hearts, a score and a talent. Each run has a new one. */
export class vFlappyBirdRole extends ViewBase {
  panel!: Sky;
  nodeBullet!: Node;
  nodeRocker!: Node;
  nodeTransfer!: Node;

  state: State = STATE.NORMAL;
  preState: State = STATE.NORMAL;
  talent: TalentId | 0 = 0;
  /**
   * −1 until the talent time is reached, 0 from activeTalent() on, then the chosen 1 or 2. Tests
   * such as `route < 1` rely on this order.
   */
  route = -1;
  talentLv = 0;
  bTalentEffect = false;
  bActiveRole = false;
  bRevived = false;
  bTouchControl = true;
  /** False during a pause: after the choice of a route, after a door, and after the second chance. */
  bActiveRoleRoute: boolean | undefined;
  bActiveRoleTransfer: boolean | undefined;
  bActiveRevive: boolean | undefined;

  private totalHeartNum = 0;
  private heartNum = 0;
  private score = 0;
  private addScoreNum = 0;
  /**
   * Stays null before activeTalent() and in a run without a talent, which is why callers use `?.`.
   */
  private work: Talent | null = null;
  private bActivingTalent = false;
  private activingTalentTime = 0;
  private bActiveTalent = false;
  /**
   * True while holdSpeed() imposes its own pipe speed; stepSpeed() then keeps its message back.
   */
  private bChangePipingSpeedX = false;
  /**
   * True from the second chance until blinkTime runs out; hit() ignores every crash meanwhile,
   * whatever the state is.
   */
  private bReviving = false;
  private speedY = 0;
  private accY = 0;
  private directY = 0;
  private upTime = 0;
  private blinkTime = 0;
  private bulletRouteNum = 1;
  private inRow = 0;
  /**
   * `end` must run exactly once, so both places that finish a pause clear this field before they
   * call it.
   */
  private pause: { left: number; end(): void } | null = null;
  /** Tweens that `passTime` moves on, so that they stop while the game is paused. */
  private acts: Tween<object>[] = [];

  private readonly nodeRole = new Node(PART.role);
  private readonly nodeBulletRing = new Node(PART.ring);
  private readonly nodeSeparation = new Node();
  private readonly body = new Node();
  private readonly labelAddScore: Label;
  private readonly nodeAddScore: Node;
  private readonly ring: Collider;
  private readonly figure: Spine;

  constructor() {
    super();
    this.addChild(this.nodeSeparation);
    this.addChild(this.nodeRole);
    this.addChild(this.nodeBulletRing);
    this.nodeRole.addChild(this.body);
    this.body.scaleX = -1;
    this.figure = addPlayer(this.body, SIZE);
    this.figure.y = -WAIST;
    this.figure.play('fly');
    for (const hand of ['shou_you', 'shou_zuo']) {
      const fan = picture('game/runner/fan');
      fan.setPosition(0, -82);
      fan.angle = 180;
      fan.scale = 1.4;
      this.figure.link(fan, hand);
    }
    // The box sits on nodeRole, so it shakes together with the figure in playHurtedAction(). The
    // ring has its own node and stays still.
    const box = this.nodeRole.addComponent(BoxCollider);
    box.size = BODY;
    box.onCollisionEnter = (other) => this.meet(other);
    const ring = this.nodeBulletRing.addComponent(CircleCollider);
    ring.radius = RING;
    // isShielded() takes an enabled ring as a sign of protection, so it has to start switched off.
    ring.enabled = false;
    this.ring = ring;
    const { node, label } = words('', 'heading', { size: 36, color: color.sun, outline: { color: color.ink, width: 7 } });
    this.nodeAddScore = this.addChild(node, 2).setPosition(52, 66);
    this.nodeAddScore.scale = 0;
    this.labelAddScore = label;
  }

  /** Sets hearts and score for a new run. */
  init(): void {
    // Needs `panel` to be set already, because the hearts are shown at once.
    const { heartNum, addScoreNum } = game.mgrFlappyBird.config;
    this.totalHeartNum = this.heartNum = heartNum;
    this.addScoreNum = addScoreNum;
    this.panel.refreshRoleInfo(this.totalHeartNum, this.heartNum, this.score);
    MsgHandler.registerListeners(this, {
      MSG_FLAPPYBIRD_ROLE_MOVE: (direction) => this.steer(direction.y),
      MSG_FLAPPYBIRD_ROLE_END: () => this.judgeTalentEffect(TALENT.CONTROL) && this.stop(),
      MSG_FLAPPYBIRD_REFRESH_BULLETRING: () => this.useRingBullet(),
    });
  }
  getCurState(): State {
    return this.state;
  }
  getScore(): number {
    return this.score;
  }
  /**
   * Having the talent is not enough: its effect must also be switched on at the moment.
   */
  judgeTalentEffect(talent: TalentId): boolean {
    return this.talent === talent && this.bTalentEffect;
  }
  /** How full the talent's bar is, 0 to 1; null without a bar. */
  get talentLeft(): number | null {
    // While the talent gets ready the bar fills: with 3 seconds left it is 0, with 1.5 left it is
    // 0.5. Afterwards the talent itself reports what remains.
    if (this.bActivingTalent) return 1 - this.activingTalentTime / READY;
    return this.bActiveTalent ? (this.work?.left ?? null) : null;
  }

  // ——— steering and flying

  moveUp(): void {
    // The keys of LIFT are field names of this class, so this overwrites speedY, accY and upTime
    // together. A flap restarts the rise instead of adding to it: speed drops from 260 to 85 in
    // 0.25 seconds, which lifts the player by about 43 units.
    Object.assign(this, LIFT, { directY: 1 });
    if (this.figure.getCurAnimation() !== 'flap') this.figure.play('flap');
    game.mgrSound.play(SOUND.cardRise);
    this.puff();
  }
  moveDown(): void {
    Object.assign(this, { speedY: 0, accY: FALL, directY: -1 });
    this.figure.play('fly');
  }
  stop(): void {
    // accY has to be cleared too, or updateRole() would go on building up speed during a pause.
    Object.assign(this, { speedY: 0, accY: 0, directY: 0, upTime: 0 });
  }
  /** `y`: of the stick, −1 to 1. */
  steer(y: number): void {
    // Without the control talent in effect the stick is ignored, since flaps and falling own
    // speedY and directY.
    if (!this.judgeTalentEffect(TALENT.CONTROL)) return;
    this.speedY = Math.abs(y) * STEER;
    this.directY = Math.sign(y);
  }
  private puff(): void {
    const parent = this.parent;
    // Puffs belong to the parent, so they stay behind when the player moves. The limit counts all
    // children of the parent, not just puffs, and keeps quick flapping from piling them up.
    if (!parent || parent.children.length > 12) return;
    const puff = parent.addChild(picture('game/runner/puff'), -1).setPosition(this.x - 14, this.y - 40);
    puff.opacity = 200;
    tween(puff)
      .to(0.45, { x: puff.x - 60, y: puff.y - 22, scale: 0.4, opacity: 0 }, ease.quadOut)
      .removeSelf()
      .start();
  }

  /** Called at the first flap of a run. */
  touchActiveRole(): void {
    this.bActiveRole = true;
    this.bActivingTalent = true;
    // The countdown in updateRole() starts from here and calls activeTalent() when it reaches 0.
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
  /** Ends the pause, also when the player flaps before its end. */
  private endPause(): void {
    const { pause } = this;
    // Cleared first, so that a new pause begun inside end() is not wiped out. The flap comes last
    // because the end functions call moveDown(), which would otherwise cancel it.
    this.pause = null;
    pause?.end();
    this.moveUp();
  }
  /** Stops the player for some seconds. An earlier pause that isn't over ends together with the new one, because the game may wait for its end. */
  private hold(end: () => void): void {
    const before = this.pause;
    this.stop();
    this.pause = {
      left: PAUSE_SECONDS,
      end: () => {
        before?.end();
        end();
      },
    };
  }

  updateRole(dt: number): void {
    if (!this.bActiveRole || this.state === STATE.DIE) return;
    // Pipes are checked before the player moves in this step.
    this.panel.checkPipings();
    // Behind the doors the height is fixed, so only the other talents let speedY act.
    if (!this.judgeTalentEffect(TALENT.TRANSFER)) this.y += dt * this.speedY * this.directY;
    this.y = Math.min(BAND.high, Math.max(BAND.low, this.y));
    // reduceHeartNum() only counts down; the death itself happens here, in the next update after
    // the last heart is lost. The early return leaves pauses, door tweens and bullets where they
    // are.
    if (this.heartNum <= 0) {
      this.die();
      return;
    }
    // With the control talent in effect there is no gravity, and the speed set by steer() holds
    // until the stick changes it or stop() clears it.
    if (!this.judgeTalentEffect(TALENT.CONTROL)) {
      this.speedY += dt * this.accY;
      if (this.directY > 0) {
        this.upTime -= dt;
        if (this.upTime <= 0) this.moveDown();
      }
    }
    this.passTime(dt);
    if (this.bActivingTalent) {
      this.activingTalentTime -= dt;
      if (this.activingTalentTime <= 0) this.activeTalent();
    }
    // After a route is chosen the talent and the pipe speed wait until that pause is over. Before
    // the choice route is below 1, so they run freely.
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
        // Cleared before the call, so that a pause started by end() survives.
        this.pause = null;
        pause.end();
      }
    }
    // A tween is kept as long as advance() returns a negative number. The filtered list replaces
    // `acts` afterwards, so a tween callback must not call play(): its new tween would be lost.
    this.acts = this.acts.filter((act) => act.advance(dt) < 0);
    // Walks over a copy, because destroying a bullet can change the list of children.
    for (const bullet of [...this.nodeBullet.children]) {
      bullet.x += BULLET_SPEED * dt;
      if (bullet.x > engine.width / 2 - this.parent!.x) bullet.destroy();
    }
    // A blinkTime of 0 means that no countdown runs. A state set by harden() or by the ring
    // therefore isn't taken back here.
    if (this.blinkTime <= 0) return;
    this.blinkTime -= dt;
    if (this.blinkTime > 0) return;
    this.bReviving = false;
    // The end of a blink must not remove protection that a talent or the ring still gives.
    if (this.state === STATE.INVINCIBLE && !this.isShielded()) this.state = STATE.NORMAL;
  }
  private isShielded(): boolean {
    return this.judgeTalentEffect(TALENT.INVINCIBLE) || this.judgeTalentEffect(TALENT.TRANSFER) || this.ring.enabled;
  }
  private stepSpeed(): void {
    const { panel } = this;
    const { pipingSpeedX } = game.mgrFlappyBird.config;
    // Each entry pairs a score with the speed that starts there. At most one entry is taken per
    // update, so a large jump in score catches up over several updates.
    const [from, speed] = pipingSpeedX[panel.speedLv]!;
    if (this.score < from || panel.speedLv >= pipingSpeedX.length - 1) return;
    // The new speed is stored even while holdSpeed() is in force, but announced only when it
    // isn't, so the imposed speed isn't overridden.
    panel.pipSpeedX = speed;
    panel.speedLv++;
    if (!this.bChangePipingSpeedX) MsgHandler.sendMsg('MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_START', { speedX: speed });
  }
  private show(dt: number): void {
    // Rising tilts by 10 degrees, falling by more as speed grows: 160 gives −10, and from 416 on
    // it stays at −26.
    const lean = this.directY > 0 ? 10 : this.directY < 0 ? -Math.min(26, this.speedY / 16) : 0;
    // The factor is capped at 1, so a long frame lands on the target angle instead of swinging
    // past it.
    this.body.angle += (lean - this.body.angle) * Math.min(1, dt * 12);
    this.nodeBulletRing.angle -= 360 * dt;
    const bBlinks = this.blinkTime > 0 || this.state === STATE.INVINCIBLE;
    // Swings between 0 and 1 five times a second. Opacity moves between 255 and 155, and the
    // figure is yellow in the fainter half of each flash.
    const part = bBlinks ? (1 - Math.cos((this.clock += dt) * 10 * Math.PI)) / 2 : 0;
    this.body.opacity = 255 - 100 * part;
    this.figure.color = part > 0.5 ? YELLOW : 0xffffff;
  }
  private clock = 0;

  // ——— collisions, damage and score

  private meet(other: Collider): void {
    const { name } = other.node;
    if (this.state === STATE.DIE) return;
    // The ground is fatal under any protection; only pipes go through hit().
    if (name === PART.ground) this.die();
    else if (name === PART.gate) {
      // Switched off at once, so a gate can score only one time.
      other.enabled = false;
      this.addScore(this.addScoreNum + (this.judgeTalentEffect(TALENT.SEPARATION) && this.work instanceof Separation ? this.work.points : 0));
      // Each gate in a row raises the tone; any contact with a pipe resets the row in hit().
      game.mgrSound.play(tone(SOUND.trolley, this.inRow++));
    } else if (name === PART.top || name === PART.bottom) this.hit();
  }
  private hit(): void {
    this.inRow = 0;
    if (this.bReviving) return;
    if (this.state === STATE.INVINCIBLE) {
      // A blink, the ring or the doors simply swallow the hit. Only the invincible talent in
      // effect passes it on to its object, which keeps its own count.
      if (!this.judgeTalentEffect(TALENT.INVINCIBLE) || !(this.work instanceof Invincible)) return;
      if (this.route < 2) this.playHurtedAction();
      this.work.hit();
      return;
    }
    this.playHurtedAction();
    this.reduceHeartNum();
  }
  private die(): void {
    // reviveRole() restores this state. Callers leave early when the state is already DIE, so DIE
    // itself is never stored.
    this.preState = this.state;
    this.state = STATE.DIE;
    this.stopRoleAllAction();
    this.figure.play('hurt');
  }
  private playHurtedAction(): void {
    game.mgrSound.play(SOUND.crash);
    // Put back first, because a second crash may interrupt a shake halfway and leave the figure
    // off centre.
    this.nodeRole.x = 0;
    stopTweens(this.nodeRole);
    tween(this.nodeRole).to(0.05, { x: -14 }).to(0.06, { x: 9 }).to(0.06, { x: 0 }).start();
  }
  private stopRoleAllAction(): void {
    // Dropping the door tweens also drops their pending callbacks; reviveRole() has to repair what
    // those would have done.
    this.acts = [];
    this.blinkTime = 0;
    this.body.opacity = 255;
    this.figure.color = 0xffffff;
  }
  private refresh(): void {
    this.panel.refreshRoleInfo(this.totalHeartNum, this.heartNum, this.score);
  }
  private reduceHeartNum(): void {
    this.heartNum--;
    this.refresh();
  }
  /** Adds hearts, and as many to the largest number that the player can have. */
  addHeart(n: number): void {
    this.totalHeartNum += n;
    this.heartNum += n;
    this.refresh();
  }
  /** Gives back lost hearts. */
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
    // The threshold is that of the next level: at level 0 the score is compared with scorelv[1].
    // Reaching it opens the route choice, and the level itself comes later through takeRoute().
    if (!this.bActiveTalent || this.score < game.mgrFlappyBird.config.scorelv[this.talentLv + 1]!) return;
    if (this.route < 1) this.panel.chooseRoute();
    else this.levelUp();
  }

  // ——— talents, routes and bullets

  private activeTalent(): void {
    this.bActivingTalent = false;
    this.bActiveTalent = true;
    this.route = 0;
    // Without a talent the route is still 0 and bActiveTalent true, so pipe speeds go on rising
    // with the score.
    if (!this.talent) return;
    this.work = new talents[this.talent](this);
    this.work.start();
  }
  /** Called with the chosen route, which brings the first level. */
  takeRoute(route: 1 | 2): void {
    this.route = route;
    // The level comes before the pause, so the talent already knows its route when protection is
    // decided in activeRoleRoute().
    this.levelUp();
    this.activeRoleRoute();
  }
  levelUp(): void {
    const last = game.mgrFlappyBird.config.scorelv.length - 1;
    // At the last level the number stays put, but the talent and the panel are still told.
    if (this.talentLv < last) this.talentLv++;
    this.work?.levelUp(this.route, this.talentLv);
    this.panel.showLevelUp(this.talentLv, this.talentLv === last);
  }
  private activeRoleRoute(): void {
    this.bActiveRoleRoute = false;
    const bInvincibleRoute = this.talent === TALENT.INVINCIBLE && this.route === 1;
    // Route 1 of the invincible talent skips the blink, so the state and blinkTime left by the
    // level-up stand.
    if (!bInvincibleRoute) this.blink();
    this.hold(() => {
      this.bActiveRoleRoute = true;
      this.moveDown();
      MsgHandler.sendMsg('MSG_FLAPPYBIRD_CONTINUE');
    });
  }
  /** Protects the player from hits for some seconds. */
  blink(seconds = BLINK_SECONDS): void {
    this.state = STATE.INVINCIBLE;
    this.blinkTime = seconds;
  }
  /** Protects the player from hits until the next pause is over. */
  harden(): void {
    this.state = STATE.INVINCIBLE;
    // With no countdown running, passTime() can't end this protection; a later blink() starts one
    // that can.
    this.blinkTime = 0;
  }
  holdSpeed(speedX: number): void {
    this.bChangePipingSpeedX = true;
    MsgHandler.sendMsg('MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_START', { speedX });
  }
  freeSpeed(): void {
    // Can be called without a held speed, in which case no end message goes out.
    if (!this.bChangePipingSpeedX) return;
    this.bChangePipingSpeedX = false;
    MsgHandler.sendMsg('MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_END');
  }

  // Dumplings
  refreshBulletRoute(lanes: number): void {
    this.bulletRouteNum = lanes;
  }
  createBullet(): void {
    // Lanes are spread evenly around the player's height: 3 lanes lie at −54, 0 and 54, 2 lanes at
    // −27 and 27.
    for (let lane = 0; lane < this.bulletRouteNum; lane++)
      this.nodeBullet.addChild(createBullet()).setPosition(this.x + 40, this.y + (lane - (this.bulletRouteNum - 1) / 2) * LANES);
    game.mgrSound.play(SOUND.steamerLid);
  }
  createBulletRing(size: number): void {
    // Only fills up what is missing: with 2 left and a size of 4, two are added.
    while (this.nodeBulletRing.children.length < size) this.nodeBulletRing.addChild(picture('icon/baozi', { width: 26, height: 26 }));
    this.spaceRing();
    this.ring.enabled = true;
    this.state = STATE.INVINCIBLE;
  }
  private spaceRing(): void {
    const { children } = this.nodeBulletRing;
    for (const [i, bullet] of children.entries()) {
      // Even spacing over the circle; 4 dumplings stand at 0, 90, 180 and 270 degrees. It must be
      // redone whenever their number changes.
      const turn = (2 * Math.PI * i) / children.length;
      bullet.setPosition(RING * Math.cos(turn), RING * Math.sin(turn));
    }
  }
  private useRingBullet(): void {
    this.nodeBulletRing.children.at(-1)?.destroy();
    this.spaceRing();
  }
  /** Ends the ring once all its dumplings are used. */
  checkBulletRing(): void {
    if (this.nodeBulletRing.children.length > 0) return;
    this.ring.enabled = false;
    // If a blink is still running, passTime() sets the state back when it ends, now that the ring
    // no longer counts.
    if (this.blinkTime <= 0) this.state = STATE.NORMAL;
  }

  // Shadows
  refreshSeparation(shadows: number): void {
    const { nodeSeparation } = this;
    // Adds only the missing shadows. Each one trails 34 units further back, alternately higher and
    // lower, and fainter: opacity 152 for the first, 134 for the second.
    while (nodeSeparation.children.length < shadows) {
      const n = nodeSeparation.children.length + 1;
      const shadow = new Node();
      shadow.scaleX = -1;
      nodeSeparation.addChild(shadow, -n).setPosition(-34 * n, n % 2 ? 12 : -10);
      const figure = addPlayer(shadow, SIZE * 0.9);
      figure.y = -WAIST;
      figure.color = 0x8f7ad8;
      figure.play('flap');
      shadow.opacity = 170 - 18 * n;
    }
    stopTweens(nodeSeparation);
    tween(nodeSeparation).to(0.2, { opacity: 125 }).delay(0.5).to(0.2, { opacity: 255 }).repeat().start();
  }

  // Doors
  private door(at: Point): Node {
    const door = this.nodeTransfer;
    door.active = true;
    // One node serves for both entering and leaving, so its place and scale are set afresh each
    // time.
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
    // The player vanishes when the door is fully open, after 0.5 seconds, and the special speed
    // starts when it has closed, after 1 second. The tween goes through play(), so a pause of the
    // game also stops it.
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
    // The player is hidden and may have fallen after the choice of a route.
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
          // A pause that was still running may have ended during the tween and called moveDown(),
          // so height and speed are reset again before the player appears.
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
    // Unlike the pauses for a route and a revival, this one ends without sending
    // MSG_FLAPPYBIRD_CONTINUE.
    this.hold(() => {
      this.bActiveRoleTransfer = true;
      this.moveDown();
    });
  }

  // ——— revival

  reviveRole(): void {
    // The state is `DIE` only after a crash, not if the close button ended the run.
    if (this.state === STATE.DIE) this.state = this.preState;
    this.bActiveRevive = false;
    this.bRevived = true;
    // Sets blinkTime to 0, so it has to run before the revival time is set below.
    this.stopRoleAllAction();
    this.opacity = 255;
    this.nodeTransfer.active = false;
    // If the run ended while the player was coming out of a door, that ends here.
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
