/*
 * Runs the balloons over the town, from rising to bursting and what follows. The state of each
 * balloon lives in `mgrAnniversary2024`; the flags `bShowing` and `bBoom` only say that a timed
 * motion is running here. `update` reacts to state changes, starts a motion and, when its time is
 * over, writes the next state back. Marbles come from the shared list `bullets`, and a balloon can
 * also be burst by another one, which merely changes its state. `move` draws the result and never
 * changes that state.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { spoken } from '@/kit/speech';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { thingOnGround } from '@/world/items/thingOnGround';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomOne } from '@/zvframework/tools/random';
import type { BalloonMotion, BalloonPosRow, BalloonTypeRow } from '../balloons/rows';
import { balloon_state } from '../mgrAnniversary2024';

const TOWN = 1;
/**
 * Ids in the balloon type table whose bursting has a special effect instead of a gift.
 */
const [BAD, FUSE] = [6, 7];
/** Health and fullness that a bad balloon takes. */
const BAD_BALLOON_DAMAGE = 50;
/** Half the width and height in which a marble hits a balloon. */
const [HALF_WIDE, HALF_HIGH] = [46, 56];
/** Seconds of each motion that ends. The others go on. */
const LASTS: Partial<Record<BalloonMotion, number>> = { rise: 1, burst: 0.4, bang: 0.6 };
/** Map units from the middle of the balloon down to the middle of its picture. */
const HANGS = -44;
/** Map units from the line of aim within which a balloon leans away and says something. */
const FEAR_RANGE = 80;
const FEAR_LASTS = 4;

/** A balloon over a place in the street, until a marble bursts it. */
class Balloon extends NPCBase {
  private balloonPos: Node | null = null;
  private balloon: Node | null = null;
  private shadow: Node | null = null;
  bShowing = false;
  bBoom = false;
  /**
   * Seconds since the last motion began. It goes on counting while the balloon is idle and then
   * drives the swaying.
   */
  private passed = 0;
  /**
   * Seconds until the balloon may speak again.
   */
  private fear = 0;

  private get row(): BalloonPosRow {
    return cfg.get_balloon_pos_db(this.id)!;
  }
  /**
   * Without an entry, or with an unknown type, the balloon looks like type 1, so that row must
   * exist.
   */
  private get look(): BalloonTypeRow {
    return cfg.get_balloon_type_db(game.mgrAnniversary2024.getBalloonInfo(this.id)?.type ?? 1) ?? cfg.get_balloon_type_db(1)!;
  }
  override loadBaseData(): void {
    const { x, y } = game.mgrGame.getPathPointData(this.row.pathPoint) ?? { x: 0, y: 0 };
    Object.assign(this, { x, y });
    this.bGlobalUpdate = true;
    // The anchor is at the foot, so `y` is the ground and the height of the balloon is added
    // wherever its middle is needed.
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(160, 600);
  }
  override createAITree(): void {}
  override updateInSight(): void {}
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.shadow = node.addChild(picture('game/balloons/shadow'));
    // The raised node carries both the balloon and its speech, while the shadow stays on the
    // ground.
    this.balloonPos = node.addChild(new Node('balloonPos').setContentSize(2 * HALF_WIDE, 2 * HALF_HIGH)).setPosition(0, this.row.balloonHeight);
    this.balloon = this.balloonPos.addChild(picture('', { width: 112, height: 240 }));
    this.shadow.name = 'shadow';
    this.balloon.name = 'balloon';
    this.shadow.active = this.balloon.active = false;
    this.setResNode(node);
  }

  override update(dt: number): void {
    const { mgrAnniversary2024: feast } = game;
    // After the festival balloons disappear without a bang.
    if (!feast.isInAnniversary()) {
      GameController.ins?.removeActor(this);
      return;
    }
    this.passed += dt;
    this.fear = Math.max(0, this.fear - dt);
    // While a motion runs, no marble can hit and no new state is read, so a motion starts once and
    // not in every frame. Otherwise hits are checked before `refreshState`, so a hit starts the
    // burst in the same frame.
    if (this.bShowing || this.bBoom) this.endMotion();
    else {
      feast.tryUpdateBalloonInfo(this.id);
      this.checkBoom();
      this.refreshState();
    }
    this.move();
  }
  /** Ends the running motion after its time, even if nobody sees the balloon. */
  private endMotion(): void {
    const { animShow, animBoom, animBigBoom, id } = this.look;
    const motion = this.bShowing ? animShow : id === FUSE ? animBigBoom : animBoom;
    // A motion that is not in `LASTS` counts as 0 seconds and ends at the next update.
    if (this.passed < (LASTS[motion] ?? 0)) return;
    if (this.bShowing) {
      this.bShowing = false;
      game.mgrAnniversary2024.changeBalloonState(this.id, balloon_state.idle);
    } else this.burst();
  }
  refreshState(): void {
    const state = game.mgrAnniversary2024.getBalloonInfo(this.id)?.state;
    if (state === balloon_state.showing) this.doShowing();
    else if (state === balloon_state.boom) this.doBoom();
    const bThere = state === balloon_state.idle || state === balloon_state.showing;
    if (this.shadow) this.shadow.active = bThere;
    // A bursting balloon keeps its picture for the shreds, but its shadow goes at once.
    if (this.balloon) this.balloon.active = bThere || this.bBoom;
  }
  doShowing(): void {
    this.bShowing = true;
    this.passed = 0;
    this.draw(`balloon${this.look.id}`);
  }
  doBoom(): void {
    // Counts for tasks however the balloon was burst, also when a neighbour set it off.
    game.mgrTask.commitData('MSG_FINISH_BOOM_BALLOON', 1);
    this.bBoom = true;
    this.passed = 0;
    this.draw(`shreds${this.look.id}`, 190, 190);
    if (this.isActiveInView) game.mgrSound.play(SOUND.cardBomb);
  }
  private get isActiveInView(): boolean {
    return this.resNode?.parent != null;
  }
  private draw(which: string, width = 112, height = 240): void {
    if (!this.balloon) return;
    show(this.balloon.getComponent(Sprite)!, `game/balloons/${which}`);
    this.balloon.setContentSize(width, height);
  }

  /** Bursts the balloon if a marble hits it. The marble flies on and may burst another one. */
  checkBoom(): void {
    const { mgrAnniversary2024: feast } = game;
    // A balloon that is still rising cannot be hit.
    if (feast.getBalloonInfo(this.id)?.state !== balloon_state.idle) return;
    const { x, y } = this.middle;
    for (const { bullet } of feast.bullets)
      if (bullet.isValid && Math.abs(bullet.x - x) < HALF_WIDE && Math.abs(bullet.y - y) < HALF_HIGH)
        feast.changeBalloonState(this.id, balloon_state.boom);
  }
  private get middle(): Point {
    return { x: this.x, y: this.y + this.row.balloonHeight };
  }

  private burst(): void {
    const { mgrAnniversary2024: feast, mgrPlayerState, mgrTip } = game;
    const { id, tip } = this.look;
    // Cleared before `refreshState`, which would otherwise keep the shreds visible.
    this.bBoom = false;
    feast.changeBalloonState(this.id, balloon_state.hide);
    this.refreshState();
    if (id === BAD) {
      if (tip) mgrTip.showMsgTip(tip);
      mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, -BAD_BALLOON_DAMAGE);
      mgrPlayerState.addStateByType(E_PLAYER_STATE.full, -BAD_BALLOON_DAMAGE);
    } else if (id === FUSE) this.boomOther();
    else this.dropGift();
  }
  /** Bursts all balloons within the reach of this one. */
  boomOther(): void {
    const { mgrAnniversary2024: feast, mgrGame } = game;
    for (const [spotId, { state }] of Object.entries(feast.getAllBalloonInfos())) {
      const row = cfg.get_balloon_pos_db(spotId);
      const at = row && mgrGame.getPathPointData(row.pathPoint);
      // Only idle balloons are set off, so none bursts twice. If one of them is a fuse balloon
      // too, it calls this method at the end of its own burst, and the explosion spreads.
      if (!at || Number(spotId) === this.id || state !== balloon_state.idle) continue;
      if ((at.x - this.x) ** 2 + (at.y + row.balloonHeight - this.y) ** 2 < feast.baseConfig.boomOtherRadius ** 2)
        feast.changeBalloonState(Number(spotId), balloon_state.boom);
    }
  }
  /** Drops the gift, which lies on the pavement until the next morning. */
  private dropGift(): void {
    const { giftItemId } = this.look;
    if (!giftItemId) return;
    const { x, y } = this;
    const lies = (): void => void game.mgrGarbage.addGarbage(x, y, giftItemId, 1, -1, game.mgrGameTimer.getCurDayIndex() + 1);
    // Out of view there is nothing to animate, so the gift is put on the ground at once.
    if (!this.isActiveInView) {
      lies();
      return;
    }
    const flying = this.parent.addChild(thingOnGround(giftItemId), this.zIndex + 1);
    flying.setPosition(x, y + this.row.balloonHeight);
    tween(flying)
      .jump(0.3, { x, y }, 50)
      .call(() => {
        // The flying picture is only for show; the real gift appears when it lands.
        flying.destroy();
        lies();
      })
      .start();
  }

  // ——— movement and speech

  private move(): void {
    const { balloon } = this;
    if (!balloon?.active || !this.isActiveInView) return;
    if (this.bBoom) {
      // After 0.2 seconds `part` is 0.5: the scale is 0.9, or about 1.4 for a fuse balloon, and
      // the opacity about 223. The cap keeps the shreds invisible if the motion lasts longer than
      // 0.4 seconds.
      const part = Math.min(1, this.passed / LASTS.burst!);
      balloon.setPosition(0, 0);
      balloon.angle = 0;
      balloon.scale = (this.look.id === FUSE ? 1.5 : 0.8) * ease.quadOut(part) + 0.3;
      balloon.opacity = 255 * (1 - part ** 3);
      return;
    }
    // A rising balloon starts lower by 70% of its height and overshoots a little before it
    // settles.
    const part = this.bShowing ? ease.backOut(Math.min(1, this.passed / LASTS.rise!)) : 1;
    // The id shifts the phase, so that neighbours do not sway in step.
    const sway = Math.sin(this.passed * 1.3 + this.id);
    const away = this.leansAway();
    balloon.opacity = 255;
    balloon.scale = 0.86 * Math.max(0.05, part);
    balloon.setPosition(5 * sway + 14 * away, HANGS + 4 * Math.sin(this.passed * 2 + this.id) - (1 - part) * this.row.balloonHeight * 0.7);
    balloon.angle = 4 * sway - 12 * away;
  }
  /** How far the balloon leans away from a player who aims at it, −1 to 1. */
  private leansAway(): number {
    const { mgrAnniversary2024: feast } = game;
    const role = GameController.ins?.role;
    if (!role || !feast.isInShoot() || this.bShowing) return 0;
    const angle = (feast.getShootAngle() * Math.PI) / 180;
    // Direction of aim as a unit vector: angle 0 points straight up, and larger angles tilt
    // towards the side the player faces or away from it, by the sign of `getForward`.
    const [dx, dy] = [-role.getForward() * Math.sin(angle), Math.cos(angle)];
    // 46 matches the height of the hand in `SLINGSHOT`.
    const [x, y] = [this.x - role.x, this.middle.y - role.y - 46];
    // Signed distance from the line of aim. Aiming straight up at a balloon 20 units to the right
    // gives 20, so the result is 0.75: it moves 10.5 units right and tilts by 9 degrees. Balloons
    // behind the aim or more than 80 units beside it stay calm.
    const beside = x * dy - y * dx;
    if (x * dx + y * dy < 0 || Math.abs(beside) > FEAR_RANGE) return 0;
    if (this.fear === 0) this.speak();
    return (beside < 0 ? -1 : 1) * (1 - Math.abs(beside) / FEAR_RANGE);
  }
  private speak(): void {
    this.fear = FEAR_LASTS;
    // `balloonPos` exists here, because `move` goes no further without a loaded balloon. The words
    // last under 2 seconds, less than `FEAR_LASTS`, so two remarks of one balloon do not overlap.
    const words = this.balloonPos!.addChild(spoken(randomOne(this.look.says) ?? ''), 2);
    words.setPosition(0, HALF_HIGH + 12);
    words.scale = 0;
    tween(words).to(0.15, { scale: 0.9 }, ease.backOut).delay(1.6).to(0.12, { scale: 0 }).removeSelf().start();
  }
}

// Every place gets its actor at once, even if its balloon is hidden for now; `refreshState` shows
// it when its state changes.
populate('game', (world) => {
  if (game.mgrGame.mapId !== TOWN || !game.mgrAnniversary2024.isInAnniversary()) return;
  for (const { id } of Object.values(cfg.get_balloon_pos_db_map())) world.addActor(new Balloon('Balloon', id, world.node));
});
