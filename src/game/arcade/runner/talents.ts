/*
 * Runs the chosen talent: start() sets it up, levelUp() takes new values from the config for the
 * route and level, and step() counts its timers down in each frame. The talents work through the
 * role and share its bTalentEffect flag, which says whether the talent is working or waiting. In
 * those with two phases, the timers with ActiveTime in their names count the wait, not the working
 * phase. Their `left` shrinks from 1 to 0 while the talent works and grows back to 1 during the
 * wait.
 */
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { STATE, TALENT, type TalentId } from './states';
import type { vFlappyBirdRole } from './vFlappyBirdRole';

/** Returns the value for a level, from 1 to 4. */
const at = <T>(list: readonly T[], level: number): T => list[Math.min(list.length, level) - 1]!;

/** The talent that the player has chosen: what it does at first, at each new level, and in each frame. */
export abstract class Talent {
  constructor(protected readonly role: vFlappyBirdRole) {}

  protected get config() {
    return game.mgrFlappyBird.config;
  }
  /** Called when the talent begins to work. */
  abstract start(): void;
  abstract levelUp(route: number, level: number): void;
  step(_dt: number): void {}
  /** Share of the talent's present phase that is left, 0 to 1; null for a talent without phases. */
  get left(): number | null {
    return null;
  }
}

/** The talent with a pot on the player's head, which keeps hits from costing a heart. */
class Invincible extends Talent {
  private charges = 0;
  private invincibleTime = 0;
  private invincibleFixedTime = 0;
  private invincibleActiveTime = 0;

  start(): void {
    this.hand(this.config.invincibleNum);
  }
  /**
   * Sets the number of free hits instead of adding to it: with 1 left and 3 handed out, the player
   * has 3.
   */
  private hand(charges: number): void {
    const { role } = this;
    this.charges = charges;
    role.bTalentEffect = true;
    role.state = STATE.INVINCIBLE;
    role.panel.refreshInvincibleNum(charges);
  }
  levelUp(route: number, level: number): void {
    const { config, role } = this;
    if (route === 1) {
      // at() stops at the end of the list, so with three entries level 4 gets the third one again.
      this.hand(at(config.invincibleRoute1Num, level));
      return;
    }
    this.invincibleFixedTime = at(config.invincibleRoute2Num, level);
    // Later levels change only the length of the protected phases that start from now on; a phase
    // or wait that is under way runs on. The first level drops the remaining charges and begins
    // with a wait, because route 2 goes by time.
    if (level > 1) return;
    this.charges = 0;
    role.panel.refreshInvincibleNum(0);
    this.rest();
  }
  private rest(): void {
    const { role } = this;
    role.bTalentEffect = false;
    role.state = STATE.NORMAL;
    this.invincibleActiveTime = this.config.invincibleActiveTime;
  }
  /** Called when a hit has cost no heart. */
  hit(): void {
    const { role, config } = this;
    // On route 2 the clock in step() ends the protection, so hits there use up nothing. Otherwise
    // two charges go to 1 with the first hit, which changes no state, and to 0 with the second,
    // which makes the player vulnerable again.
    if (role.route < 2) {
      this.charges--;
      if (this.charges <= 0) {
        role.bTalentEffect = false;
        role.state = STATE.NORMAL;
      }
      role.panel.refreshInvincibleNum(this.charges);
    }
    role.addScore(config.invincibleScore);
  }
  override step(dt: number): void {
    const { role } = this;
    // Without this, the timers, which are still 0 before route 2, would end the protection that
    // the charges give.
    if (role.route !== 2) return;
    if (role.bTalentEffect) {
      this.invincibleTime -= dt;
      if (this.invincibleTime <= 0) this.rest();
      return;
    }
    this.invincibleActiveTime -= dt;
    if (this.invincibleActiveTime > 0) return;
    role.bTalentEffect = true;
    role.state = STATE.INVINCIBLE;
    this.invincibleTime = this.invincibleFixedTime;
  }
  override get left(): number | null {
    if (this.role.route !== 2) return null;
    // With a wait of 10 seconds, of which 4 are left, this gives 1 - 0.4 = 0.6.
    return this.role.bTalentEffect
      ? this.invincibleTime / this.invincibleFixedTime
      : 1 - this.invincibleActiveTime / this.config.invincibleActiveTime;
  }
}

/** The talent with a kite string: for some seconds the player steers up and down with the stick. */
class Control extends Talent {
  private controlStayTime = 0;
  private controlFixedStayTime = 0;
  private controlActiveTime = 0;
  private controlPipingSpeedX = 0;

  start(): void {
    this.controlStayTime = this.controlFixedStayTime = this.config.controlStayTime;
    this.role.bTalentEffect = true;
    // The player shouldn't sink while the thumb looks for the stick.
    this.role.stop();
  }
  levelUp(route: number, level: number): void {
    // Each entry is a pair: the speed of the pipes, then the seconds of steering. The new length
    // counts from the next start, since controlStayTime isn't touched here.
    [this.controlPipingSpeedX, this.controlFixedStayTime] = at(route === 1 ? this.config.controlRoute1Array : this.config.controlRoute2Array, level);
  }
  override step(dt: number): void {
    const { role } = this;
    // Set in each frame, because start() turns the talent on without showing the stick.
    role.nodeRocker.active = role.bTalentEffect;
    if (role.bTalentEffect) {
      this.controlStayTime -= dt;
      if (this.controlStayTime <= 0) this.controlRouteEnd();
    } else {
      this.controlActiveTime -= dt;
      if (this.controlActiveTime <= 0) this.controlRouteStart();
    }
  }
  private controlRouteStart(): void {
    const { role } = this;
    role.nodeRocker.active = true;
    role.bTalentEffect = true;
    MsgHandler.sendMsg('MSG_FLAPPYBIRD_ROLE_END');
    this.controlStayTime = this.controlFixedStayTime;
    // Before the first level controlPipingSpeedX is still 0, and holding that speed would bring
    // the pipes to a halt.
    if (role.route > 0) role.holdSpeed(this.controlPipingSpeedX);
    role.blink();
  }
  private controlRouteEnd(): void {
    const { role } = this;
    role.nodeRocker.active = false;
    MsgHandler.sendMsg('MSG_FLAPPYBIRD_ROLE_END');
    role.moveDown();
    role.bTalentEffect = false;
    role.freeSpeed();
    this.controlActiveTime = this.config.controlActiveTime;
    role.blink();
  }
  override get left(): number {
    return this.role.bTalentEffect ? this.controlStayTime / this.controlFixedStayTime : 1 - this.controlActiveTime / this.config.controlActiveTime;
  }
}

class AddHeart extends Talent {
  private addHeartTime = 0;
  private addHeartFixedTime = 0;

  start(): void {
    this.role.addHeart(this.config.addHeartNum);
    this.role.bTalentEffect = true;
  }
  levelUp(route: number, level: number): void {
    if (route === 1) {
      this.role.addHeart(at(this.config.addHeartRoute1Num, level));
      return;
    }
    this.addHeartFixedTime = at(this.config.addHeartRoute2Num, level);
    // Only the first level starts the clock. If a later one shortens the interval from 20 to 15
    // with 5 seconds left, the next heart still comes in 5 and the one after it 15 later.
    if (level === 1) this.addHeartTime = this.addHeartFixedTime;
  }
  override step(dt: number): void {
    if (this.role.route !== 2) return;
    this.addHeartTime -= dt;
    if (this.addHeartTime > 0) return;
    this.role.addHeartNum(1);
    this.addHeartTime = this.addHeartFixedTime;
  }
  override get left(): number | null {
    return this.role.route === 2 ? 1 - this.addHeartTime / this.addHeartFixedTime : null;
  }
}

class Bullet extends Talent {
  private bulletTime = 0;
  private bulletActiveTime = 0;
  private bulletStayTime = 0;
  private bulletRingNum = 0;

  start(): void {
    ({ bulletTime: this.bulletTime, bulletActiveTime: this.bulletActiveTime, bulletStayTime: this.bulletStayTime } = this.config);
    this.role.refreshBulletRoute(1);
    // Begins with a wait, so the first dumpling comes only after bulletActiveTime and then
    // bulletTime have run down.
    this.role.bTalentEffect = false;
  }
  levelUp(route: number, level: number): void {
    if (route === 1) this.role.refreshBulletRoute(at(this.config.bulletRoute1Num, level));
    else this.bulletRingNum = at(this.config.bulletRoute2Num, level);
  }
  override step(dt: number): void {
    const { role, config } = this;
    if (role.bTalentEffect) {
      // Counts only while the talent works and keeps its rest through the wait: with 0.4 seconds
      // left at the end of a phase, the next throw comes 0.4 seconds into the following one.
      this.bulletTime -= dt;
      this.bulletStayTime -= dt;
      if (this.bulletTime <= 0) {
        this.bulletTime = config.bulletTime;
        if (role.route === 2) role.createBulletRing(this.bulletRingNum);
        else role.createBullet();
      }
      if (this.bulletStayTime <= 0) {
        role.bTalentEffect = false;
        this.bulletActiveTime = config.bulletActiveTime;
      }
    } else {
      this.bulletActiveTime -= dt;
      if (this.bulletActiveTime <= 0) {
        role.bTalentEffect = true;
        this.bulletStayTime = config.bulletStayTime;
      }
    }
    // Looked at in both phases, since the ring can outlast the phase that made it and lose its
    // last dumpling during the wait.
    if (role.route === 2) role.checkBulletRing();
  }
  override get left(): number {
    const { bulletStayTime, bulletActiveTime } = this.config;
    return this.role.bTalentEffect ? this.bulletStayTime / bulletStayTime : 1 - this.bulletActiveTime / bulletActiveTime;
  }
}

class Separation extends Talent {
  private separationScore = 1;
  private separationNum = 1;

  start(): void {
    this.role.bTalentEffect = true;
    this.role.refreshSeparation(this.separationNum);
  }
  levelUp(route: number, level: number): void {
    // Each route raises one factor of `points` and leaves the other at 1.
    if (route === 1) this.separationScore = at(this.config.separationRoute1Num, level);
    else this.separationNum = at(this.config.separationRoute2Num, level);
    this.role.refreshSeparation(this.separationNum);
  }
  /** Extra points that the shadows bring at each gap. */
  get points(): number {
    // One shadow worth 3 points and three shadows worth 1 each both bring 3.
    return this.separationNum * this.separationScore;
  }
}

/** The talent with doors: the player goes in at a door and comes out of another, while the town moves past faster. */
class Transfer extends Talent {
  private transferStayTime = 0;
  private transferFixedStayTime = 0;
  private transferActiveTime = 0;
  private transferFixedActiveTime = 0;

  start(): void {
    const { transferStayTime, transferActiveTime } = this.config;
    this.transferStayTime = this.transferFixedStayTime = transferStayTime;
    this.transferActiveTime = this.transferFixedActiveTime = transferActiveTime;
    this.role.bTalentEffect = false;
  }
  levelUp(route: number, level: number): void {
    const { config, role } = this;
    [this.transferFixedStayTime, this.transferFixedActiveTime] = at(route === 1 ? config.transferRoute1Array : config.transferRoute2Array, level);
    role.harden();
  }
  /**
   * Unlike the other talents with phases, this one leaves it to the role to change bTalentEffect.
   * The role has to do so before the next step, or the timer that has run out would make the same
   * call again in each frame.
   */
  override step(dt: number): void {
    const { role } = this;
    if (role.bTalentEffect) {
      // Repeated in each frame, so a state set by something else during the passage doesn't last.
      role.state = STATE.INVINCIBLE;
      this.transferStayTime -= dt;
      if (this.transferStayTime > 0) return;
      this.transferActiveTime = this.transferFixedActiveTime;
      role.transferRouteEnd();
      return;
    }
    this.transferActiveTime -= dt;
    if (this.transferActiveTime > 0) return;
    this.transferStayTime = this.transferFixedStayTime;
    role.transferRouteStart(this.config.transferSpeed);
  }
  override get left(): number {
    return this.role.bTalentEffect ? this.transferStayTime / this.transferFixedStayTime : 1 - this.transferActiveTime / this.transferFixedActiveTime;
  }
}

export { AddHeart, Bullet, Control, Invincible, Separation, Transfer };
/**
 * The Record type demands a class for each TalentId, so a new talent without an entry here doesn't
 * compile.
 */
export const talents: Record<TalentId, new (role: vFlappyBirdRole) => Talent> = {
  [TALENT.INVINCIBLE]: Invincible,
  [TALENT.CONTROL]: Control,
  [TALENT.ADD_HEART]: AddHeart,
  [TALENT.BULLET]: Bullet,
  [TALENT.SEPARATION]: Separation,
  [TALENT.TRANSFER]: Transfer,
};
