import { firstRide, type RideWord } from '#content/goods/firstRide';
import type { Point } from '@/engine/geometry';
import { dressed } from '@/kit/SpeakingPortrait';
import type { Actor } from '@/world/actors/Actor';
import { farFromRole, keepsUp, LEFT_BEHIND } from '@/world/actors/Following';
import { figureOf, NPCBase } from '@/world/actors/NPCBase';
import { PathWalk } from '@/world/actors/PathWalk';
import { isUnderWay } from '@/world/busy';
import { isTree } from '@/world/control/ClearSight';
import { GameController } from '@/world/control/GameController';
import type { Role } from '@/world/role/Role';
import { isSistersLife } from '@/world/role/whoseLife';
import { trips } from '@/world/trips';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';
import { randomFloat } from '@/zvframework/tools/random';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { brother_state as STATE } from '../mgrBrother';

const FOOD = 104_001_001;
const STORY = { [STATE.wait_talk_follow]: 30_000_400, [STATE.wait_talk_gift]: 30_000_410 } as const;
const title = { interactiveDisX: 100, interactiveDisY: 100, titleOffsetX: 0, titleOffsetY: 120 };
/**
 * Map units. `NEAR`: from the player to the brother while he comes along. `AWAY`: how far the player gets before he follows. `FAR`: how far he strays
 * while playing.
 */
const NEAR = 62;
const AWAY = 1.6 * NEAR;
const FAR = 260;
/** Map units within which the brother hears the player without a shout. */
const EARSHOT = 160;
/** Map units a second. */
const SPEED = { playing: 100, following: 150, runningAfter: 300 } as const;
const ALONG: ReadonlySet<number> = new Set([STATE.follow, STATE.walk_around, STATE.near_to_sister, STATE.wait_talk_follow, STATE.newDay]);
/** Map units that the player may go while the brother waits for an answer, or plays. Then he comes along. */
const LEASH: Partial<Record<number, number>> = {
  [STATE.wait_talk_follow]: AWAY,
  [STATE.wait_talk_gift]: AWAY,
  [STATE.walk_around]: LEFT_BEHIND,
};
/** States in which the brother walks alone: slowly, and along the pavements. */
const BY_HIMSELF: ReadonlySet<number> = new Set([STATE.walk_around, STATE.go_to_school, STATE.wait_there]);
/** Map units within which the player sees the brother. */
const OUT_OF_SIGHT = 900;
const PASSER = /^p\d/;
/** Seconds between two decisions where to go. */
const THINK = 0.4;
const THINK_WHILE_SHE_WALKS = 0.15;
/** The brother's words when the player eats without sharing: `WATCHES` on the first evening, then one of `fed` a day. */
const WATCHES = '你吃。我看着，看也管一半饱。';
const fed = ['我吃过了，袁嫂给的破包子。', '汤婶让我尝咸淡，尝了一碗。', '我饱着呢，宋姐又多煮了一碗。', '柴婶塞了个红薯，热到现在。'];
/** The brother's words when the player has enough money for tonight's debt to the aunt. */
const COUNTED = '够了！我数了两遍，真的够了。';
/** Seconds that the brother waits for the player's answer. */
const MAX_WAIT_SECONDS = 25;

/** The sister's little brother, ten years old. He follows her, plays about, goes to school, and brings her his bun when she is starving. */
export class NPCBrother extends NPCBase {
  private readonly way = new PathWalk();
  private goal: Point | null = null;
  private thinkIn = 0;
  private pause = 0;
  /** Whether the player has just eaten, and the brother hasn't said yet that he has eaten, too. */
  private bSheAte = false;
  private toldFedOn = 0;
  /** Whether the money for the aunt has just become enough, and the brother hasn't said so yet. */
  private bHasCounted = false;
  /** Seconds since the brother last arrived somewhere. */
  private waited = 0;
  /** Whether the brother sits on the player's vehicle. */
  private bAboard = false;
  /** Words that the brother still has to say on his first ride on this vehicle, each with the distance at which he says it. */
  private rideWords: readonly RideWord[] = [];
  /** The player's place and the day when the brother last looked. */
  private readonly sister: Point = { x: 0, y: 0 };
  private today = 0;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.setContentSize(40, 80);
    const start = game.mgrGame.getPathPointData('role');
    if (start) this.setPosition(start.x - 40, start.y);
    this.extraActive = isSistersLife();
    MsgHandler.registerListeners(this, {
      MSG_STATE_CHANGED: ({ type, amount }) => {
        this.bSheAte ||= type === E_PLAYER_STATE.full && amount > 0 && !game.mgrDay.bInLight;
      },
      MSG_ITEM_AMOUNT_CHANGED: ({ itemId, amount }) => {
        this.bHasCounted ||= itemId === ItemConst.ITEM_ID_GOLD && amount > 0 && game.mgrTask.completesFirstDebt(amount);
      },
    });
  }
  protected override get figure(): string {
    return game.mgrBrother.look;
  }
  override get moveSpeed(): number {
    const { playing, following, runningAfter } = SPEED;
    if (this.acting?.moveSpeed) return this.acting.moveSpeed;
    if (BY_HIMSELF.has(game.mgrBrother.getBrotherState())) return playing;
    return keepsUp(this, farFromRole(this) > EARSHOT ? runningAfter : following);
  }
  /** The brother's seat behind the player, if the vehicle has one. There is none while the player has got off. */
  private get rearSeat(): readonly [behind: number, above: number] | undefined {
    return GameController.ins?.role?.companion('vehicleBack') && game.mgrGame.getCurVehicelData()?.rearSeat;
  }

  /** Whether the brother sits in the car with the player, out of sight. */
  private get bInCar(): boolean {
    return game.mgrCar.isDriving() && ALONG.has(game.mgrBrother.getBrotherState());
  }

  override updateLazy(): void {
    if (!this.extraActive) return;
    // Clothes that the brother has just put on are seen at once.
    if (this.isResLoaded() && this.actorResData.path !== this.figure) this.dropResNode();
    if (game.mgrPerform.isPerforming()) {
      super.updateLazy();
      return;
    }
    const state = game.mgrBrother.getBrotherState();
    // In this state the brother stays as visible as he was.
    if (state === STATE.stop) return;
    const there = state !== STATE.hide && !(state === STATE.go_to_school && this.isAtSchool()) && !this.bInCar;
    this.opacity = there ? 255 : 0;
    this.offerTalk(there);
    if (!there || game.mgrGameTimer.getCurDayIndex() <= 1) return;
    if (state === STATE.wait_talk_follow || state === STATE.wait_talk_gift) {
      const onClick = () => void game.GameProxy.playStory(STORY[state], null, null, null, this.interactiveName);
      this.showSpecialInteractiveTitle({ label: '小满', kind: 'talk', place: title, bGoesAlong: true, onClick });
    } else this.hideInteractiveTitle();
  }

  override update(dt: number): void {
    const role = GameController.ins?.role;
    if (!this.extraActive || !role) return;
    this.arriveWithHer(role);
    this.thinkIn -= dt;
    this.waited += dt;
    if (this.thinkIn <= 0) {
      this.thinkIn = role.isWalking ? THINK_WHILE_SHE_WALKS : THINK;
      this.think(role);
    }
    if (this.ridesAlong(role)) return;
    this.way.bCivil = BY_HIMSELF.has(game.mgrBrother.getBrotherState());
    const step = this.goal ? this.way.step(this, this.goal, dt, true) : 'arrived';
    if (step === 'walking') return;
    if (step === 'lost' && this.goal) this.setPosition(this.goal.x, this.goal.y);
    if (this.goal) this.arrive();
    this.playIdleAnim(dt);
  }

  /** Whether the brother rides along behind the player. He gets on when the player is near, and off where they do. */
  private ridesAlong(role: Role): boolean {
    if (this.bInCar) {
      this.bAboard = true;
      this.goal = null;
      this.setPosition(role.x, role.y);
      return true;
    }
    const seat = this.rearSeat;
    const bComes = ALONG.has(game.mgrBrother.getBrotherState()) && this.opacity > 0 && !game.mgrPerform.isPerforming();
    if (!seat || !bComes || (!this.bAboard && pDistance(role, this) > EARSHOT)) {
      if (this.bAboard) {
        const { x, y } = this.placeBeside(role);
        this.setPosition(x, y);
        this.rise(0);
      }
      this.bAboard = false;
      return false;
    }
    const [behind, above] = seat;
    if (!this.bAboard) this.getOn();
    this.bAboard = true;
    this.goal = null;
    game.mgrBrother.setBrotherState(STATE.follow);
    this.setPosition(role.x + role.getForward() * behind, role.y + above);
    this.forward(-role.getForward());
    this.resNode?.spine?.play('sit');
    // When the player leaps, the brother does, too.
    this.rise(role.spine?.y ?? 0);
    return true;
  }
  private rise(y: number): void {
    if (this.resNode?.spine) this.resNode.spine.y = y;
  }
  /** Offers a talk with the brother without a sign over his head: by a tap on him, or on the large button when nobody else is near. */
  private offerTalk(bThere: boolean): void {
    const role = GameController.ins?.role;
    const { mgrHud, mgrBrother } = game;
    const says = mgrBrother.wantsABite() ? '分一口' : '说话';
    if (!bThere || !role || pDistance(role, this) > EARSHOT) mgrHud.withdrawAction(this);
    else if (mgrHud.actionOf(this)?.says !== says)
      mgrHud.offerAction(this, { icon: 'speech-balloon', says, name: '小满', bYields: true, bGoesAlong: true, run: () => this.talk() });
  }
  private talk(): void {
    if (DialogBase.hasDialogExists()) return;
    if (game.mgrBrother.wantsABite()) game.mgrBrother.askWhatToShare();
    else GameController.ins?.startInteractive({ interactiveName: 'BrotherOutdoors', uuid: this.uuid });
  }

  private think(role: Role): void {
    const { mgrBrother } = game;
    this.sayHeHasEaten(role);
    this.sayHeHasCounted(role);
    this.sayHowItRides();
    if (pDistance(role, this) > (LEASH[mgrBrother.getBrotherState()] ?? Number.POSITIVE_INFINITY)) mgrBrother.setBrotherState(STATE.follow);
    const beside = this.placeBeside(role);
    switch (mgrBrother.getBrotherState()) {
      case STATE.follow:
        if (mgrBrother.isCanGiveFood()) mgrBrother.setBrotherState(STATE.give_food);
        else if (this.bAboard) break;
        else if (pDistance(role, this) > AWAY || this.hides(this)) this.goal = beside;
        break;
      case STATE.near_to_sister:
      case STATE.give_food:
        this.goal = beside;
        break;
      case STATE.wait_there:
        this.waitThere(role.position);
        break;
      case STATE.go_to_school:
        if (!this.isAtSchool()) this.goal ??= game.mgrGame.getPathPointData('school') ?? null;
        break;
      case STATE.wait_talk_follow:
      case STATE.wait_talk_gift:
        if (this.waited > MAX_WAIT_SECONDS) mgrBrother.setBrotherState(STATE.follow);
        else if (this.hides(this)) this.goal = beside;
        break;
      case STATE.walk_around:
        if (mgrBrother.isCanGiveFood()) mgrBrother.setBrotherState(STATE.give_food);
        else if (mgrBrother.isCanNearRole(this.position)) mgrBrother.setBrotherState(STATE.near_to_sister);
        else this.stroll(role.position);
    }
  }
  /** Puts the brother beside the player in the morning, and wherever the player is set down. On a school day he has gone before they wake up. */
  private arriveWithHer(sister: Readonly<Point>): void {
    const { mgrBrother, mgrGame, mgrGameTimer } = game;
    const state = mgrBrother.getBrotherState();
    const today = mgrGameTimer.getCurDayIndex();
    const bMorning = today !== this.today;
    const bCarried = bMorning || pDistance(this.sister, sister) > OUT_OF_SIGHT;
    this.today = today;
    this.sister.x = sister.x;
    this.sister.y = sister.y;
    const school = bMorning && mgrBrother.isInClass() ? mgrGame.getPathPointData('school') : undefined;
    if (!school && state !== STATE.newDay && !(bCarried && ALONG.has(state))) return;
    const { x, y } = school ?? this.placeBeside(sister);
    this.setPosition(x, y);
    this.goal = null;
    if (school) mgrBrother.setBrotherState(STATE.go_to_school);
    else if (state === STATE.newDay) mgrBrother.setBrotherState(STATE.follow);
  }
  private getOn(): void {
    const id = game.mgrGame.getCurVehicleId();
    const { dis } = game.mgrGame.getVehicleInfo(id);
    this.rideWords = game.mgrBrother.ridesFirst(id) ? (firstRide[id] ?? []).map(([after, says]) => [dis + after, says]) : [];
  }
  private sayHowItRides(): void {
    const [next, ...rest] = this.rideWords;
    if (!next || !this.bAboard || game.mgrGame.getVehicleInfo(game.mgrGame.getCurVehicleId()).dis < next[0]) return;
    this.rideWords = rest;
    this.playBubble(next[1], 'normal', { seconds: 4, bUpdate: true });
  }
  private sayHeHasEaten(sister: Readonly<Point>): void {
    const day = game.mgrGameTimer.getCurDayIndex();
    if (!this.bSheAte || DialogBase.hasDialogExists()) return;
    this.bSheAte = false;
    if (day === this.toldFedOn || game.mgrBrother.isFed() || this.opacity === 0 || pDistance(sister, this) > FAR) return;
    this.toldFedOn = day;
    this.playBubble(day === 1 ? WATCHES : fed[day % fed.length]!, 'normal', { seconds: 4, bUpdate: true });
  }
  private sayHeHasCounted(sister: Readonly<Point>): void {
    if (!this.bHasCounted || DialogBase.hasDialogExists()) return;
    this.bHasCounted = false;
    if (this.opacity > 0 && pDistance(sister, this) < FAR) this.playBubble(COUNTED, 'normal', { seconds: 4, bUpdate: true });
  }
  /**
   * Returns a place for the brother beside the player: on the side from which he comes, unless he would stand in the river or in front of somebody.
   */
  private placeBeside(sister: Readonly<Point>): Point {
    const side = Math.sign(this.x - sister.x || -1);
    const places = [1, -1, 2, -2].map((steps) => ({ x: sister.x + side * steps * NEAR, y: sister.y + 4 })).filter(game.mgrGame.isWalkable);
    return places.find((place) => !this.hides(place)) ?? places[0] ?? { x: sister.x, y: sister.y + 4 };
  }
  /** Whether the brother would cover a face from there, or vanish behind a tree or a person. Passers-by don't count. */
  private hides({ x, y }: Readonly<Point>): boolean {
    const room = { x: x - this.width / 2, y, width: this.width, height: this.height };
    const stands = ({ name }: Actor) => figureOf(name) !== undefined && !PASSER.test(name);
    const isInTheWay = (one: Actor) =>
      one !== this && (one.y < y ? isTree(one) || stands(one) : stands(one) && game.mgrHud.actionOf(one) !== undefined);
    return (GameController.ins?.actorsIn(room, isInTheWay).length ?? 0) > 0;
  }
  /** Sends the brother to the place where the player has to look for him, at once if the player is far away. */
  private waitThere(sister: Readonly<Point>): void {
    const door = game.mgrGame.getWayTo(game.mgrBrother.soughtBy()?.executeTaskNpcTag ?? '');
    if (!door) return;
    const place = { x: door.x + NEAR, y: door.y };
    const isFar = pDistance(sister, this) > OUT_OF_SIGHT;
    if (isFar) this.setPosition(place.x, place.y);
    else if (pDistance(place, this) > 5) this.goal = place;
  }
  private isAtSchool(): boolean {
    const school = game.mgrGame.getPathPointData('school');
    return !school || pDistance(school, this) < 5;
  }
  private stroll(round: Readonly<Point>): void {
    this.pause -= THINK;
    if (this.goal || this.pause > 0) return;
    const point = { x: round.x + randomFloat(-FAR, FAR), y: round.y + randomFloat(-FAR / 2, FAR / 2) };
    if (game.mgrGame.isWalkable(point)) this.goal = point;
  }

  private arrive(): void {
    const { mgrBrother } = game;
    const state = mgrBrother.getBrotherState();
    this.goal = null;
    this.way.begin();
    this.pause = randomFloat(2, 6);
    this.waited = 0;
    if (state === STATE.near_to_sister) {
      mgrBrother.setLastNearSisterTime();
      mgrBrother.setBrotherState(STATE.wait_talk_follow);
    } else if (state === STATE.give_food) {
      // While a dialog is open, or while the player rides to somebody who waits, the brother tries again a moment later.
      if (DialogBase.hasDialogExists() || (trips.busy && isUnderWay())) return;
      mgrBrother.setLastGiveFoodTime();
      game.mgrBag.giveAndShow([[FOOD, 2]]);
      mgrBrother.setBrotherState(STATE.wait_talk_gift);
    }
  }
}
NPCBase.registerNpcLogicEntity('NPCBrother', NPCBrother);
dressed.set('NPCBrother', () => game.mgrBrother.look);
