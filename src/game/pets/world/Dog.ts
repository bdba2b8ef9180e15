/*
 * Runs the dog in two modes, chosen anew on each update by whether the player owns it. As a stray
 * it waits around a home point, strolls, shelters from play in the rain and, after a meal, escorts
 * the player a short way before walking back. Once owned it leaves movement to FollowPet and adds
 * one job through `work`: fetching nearby litter. Both modes share `curPetState`, which the
 * feeding code in FollowPet also sets, and the same path walker.
 */
import { cfg } from '@/cfg';
import { ANIM_NODE_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { MAX_Z } from '@/engine/node';
import type { EffectLifeTime } from '@/world/actors/EffectLifeTime';
import { farFromRole } from '@/world/actors/Following';
import { NPCBase } from '@/world/actors/NPCBase';
import { PathWalk } from '@/world/actors/PathWalk';
import { GameController } from '@/world/control/GameController';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { SOUND } from '@/zvframework/sounds';
import { pDistance } from '@/zvframework/tools/geometry';
import { randomFloat } from '@/zvframework/tools/random';
import { FollowPet, PET_STATE } from './FollowPet';

const { st_stay, st_move, st_feed_wait, st_feeding, st_stay_rain, st_guard, st_collect } = PET_STATE;
const BARK_SECONDS = 2;
/** Greatest distance from the dog's waiting place at which it still accompanies the player as a stray. */
const CORNER = 420;
/** `STROLL`: how far the dog strolls from its waiting place. `STROLL_EVERY`: seconds between two strolls. */
const STROLL = 110;
const STROLL_EVERY = [14, 30] as const;
/** Distance at which the dog notices litter, and game seconds of rest after it has brought some. */
const SMELLS = 600;
const REST = 2 * 3600;
const REASONS = [ITEM_REASON_DB_ID.dogFoundOwed, ITEM_REASON_DB_ID.dogFoundFresh, ITEM_REASON_DB_ID.dogFoundOther] as const;
/** Story told when the dog joins the player. */
const JOINS = 325_001_090;

/** The stray dog. After some meals it joins the player, and then brings things from the street. */
export class Dog extends FollowPet {
  private readonly way = new PathWalk();
  private goal: Point | null = null;
  private strollIn = randomFloat(...STROLL_EVERY);
  /**
   * Set by a meal as a stray; the escort starts only when the thanks are over, because feeding
   * states are handled first.
   */
  private bSeesOff = false;
  private bark: EffectLifeTime | null = null;
  /** Litter that the dog fetches, and whether it carries it already. */
  private targetGarbage = 0;
  private bCarries = false;

  override loadBaseData(): void {
    super.loadBaseData();
    const home = game.mgrPet.getDogInitPos();
    // Must follow the call to super, which sets `extraActive` to `isOut`, and that is false for a
    // stray.
    if (!this.isOwned && home) Object.assign(this, { x: home.x, y: home.y, extraActive: true });
    wanderers.dog = { where: () => (this.destroyed ? undefined : this.position) };
  }
  protected override get isApproachable(): boolean {
    return !this.isOwned || this.isOut;
  }
  protected override mayEat(): boolean {
    return game.mgrPet.isShowFeedBtn();
  }
  protected override feed(itemId: number): void {
    // Read before feedDog(), since that meal may make the dog the player's. Comparing before and
    // after tells the joining meal from all others.
    const bStray = !this.isOwned;
    game.mgrPet.feedDog(itemId);
    this.bSeesOff = bStray;
    if (!this.isOwned) game.mgrTip.showMsgTip('它啃完了，记住了你的脚步');
    if (bStray && this.isOwned) void game.GameProxy.playStory(JOINS, null, null, null, this.interactiveName);
  }

  override update(dt: number): void {
    if (this.isOwned) super.update(dt);
    else {
      this.opacity = game.mgrPerform.isPerforming() ? 0 : 255;
      this.waitForSomebody(dt);
    }
    this.updateBark();
  }

  // ——— stray

  private waitForSomebody(dt: number): void {
    // FollowPet's accompany() plays the thanks and counts them down, then sets `st_stay`, which
    // lets the steps below run again.
    if (this.curPetState === st_feeding || this.curPetState === st_feed_wait) {
      this.accompany(dt);
      return;
    }
    if (this.bSeesOff) {
      this.seeOff(dt);
      return;
    }
    if (this.goal) {
      this.curPetState = st_move;
      // Arriving and losing the path both end the walk, so an unreachable goal can't hold the dog
      // in this branch.
      if (this.way.step(this, this.goal, dt, true) === 'walking') return;
      this.goal = null;
    }
    this.changePlace();
    this.curPetState = game.mgrWeather.isRain() ? st_stay_rain : st_stay;
    // Returning here also halts the stroll countdown until the rain ends.
    if (this.curPetState === st_stay_rain) {
      this.act('sad');
      return;
    }
    this.rest(dt);
    this.strollIn -= dt;
    // While the player is within 110 the dog stays put. The countdown remains at or below zero, so
    // it sets off as soon as the player is farther away.
    if (this.strollIn > 0 || farFromRole(this) < STROLL) return;
    this.strollIn = randomFloat(...STROLL_EVERY);
    this.goal = this.nearHome(STROLL);
  }
  /** Moves the dog to its waiting place when that is far away. */
  private changePlace(): void {
    const home = game.mgrPet.getDogInitPos();
    // The limit is 840, twice the 420 at which an escort ends, so a dog whose way back was lost
    // just past the corner isn't moved abruptly.
    if (home && pDistance(home, this) > 2 * CORNER) this.setPosition(home.x, home.y);
  }
  private seeOff(dt: number): void {
    const home = game.mgrPet.getDogInitPos();
    this.curPetState = st_guard;
    // Rests only when there is no step to take towards the player.
    if (!this.following.step(dt)) this.rest(dt);
    if (home && pDistance(home, this) < CORNER) return;
    this.bSeesOff = false;
    // A reach of 0 gives the home point itself.
    this.goal = this.nearHome(0);
  }
  private nearHome(reach: number): Point | null {
    const home = game.mgrPet.getDogInitPos();
    if (!home) return null;
    // The spread is half as high as it is wide: a reach of 110 gives up to 110 sideways and 55 up
    // or down.
    const point = { x: home.x + randomFloat(-reach, reach), y: home.y + randomFloat(-reach, reach) / 2 };
    return game.mgrGame.isWalkable(point) ? point : home;
  }

  // ——— barking

  /** Barks while lying down. */
  private updateBark(): void {
    const barks = this.acts === 'wo' && !this.bShowFeed && this.active && this.opacity > 0;
    // Forgetting an effect that has ended lets the branch below start the next one at once, so
    // barking repeats for as long as the dog lies.
    if (this.bark?.destroyed) this.bark = null;
    if (!barks) {
      this.bark?.destory();
      this.bark = null;
    } else if (!this.bark) {
      const toTheLeft = (this.resNode?.spine?.scaleX ?? 1) > 0;
      const { kbark, kbarkRvert } = ANIM_NODE_DB_ID;
      this.bark = this.showEffect(toTheLeft ? kbarkRvert : kbark, BARK_SECONDS, { x: 0, y: 0 }, MAX_Z) ?? null;
      this.cry(SOUND.bark);
    }
  }

  // ——— fetching things

  override updateLazy(): void {
    super.updateLazy();
    // Finding no litter leaves the rest time untouched, so the dog looks again on the next lazy
    // update.
    if (this.isOut && this.curPetState === st_guard && game.mgrPet.sinceGarbage() >= REST) this.smell();
  }
  protected override work(dt: number): boolean {
    if (this.curPetState === st_collect) this.fetch(dt);
    // Read after fetch(), which may have ended the job; then accompany() takes over in the same
    // update.
    return this.curPetState === st_collect;
  }
  private smell(): void {
    const far = ({ x, y }: Point) => Math.hypot(x - this.x, y - this.y);
    // filter() returns a new array, so the sort below doesn't reorder the garbage record.
    const near = Object.values(game.mgrGarbage.garbages).filter((one) => one.type === GARBAGE_TYPE.simple && !one.bTemp && far(one) < SMELLS);
    const [nearest] = near.sort((a, b) => far(a) - far(b));
    if (!nearest) return;
    this.targetGarbage = nearest.uuid;
    this.bCarries = false;
    this.curPetState = st_collect;
  }
  private fetch(dt: number): void {
    const garbage = game.mgrGarbage.getGarbageInfo(this.targetGarbage);
    // Somebody else has picked up the litter.
    if (!garbage) this.dropIt();
    else if (this.bCarries) {
      // Follows the player with the litter and hands it over once there is no step left to take.
      if (!this.following.step(dt)) this.deliver();
    } else {
      const state = this.way.step(this, garbage, dt, true);
      if (state === 'lost') this.dropIt();
      else if (state === 'arrived') {
        this.bCarries = true;
        // The litter stays in the record until it is handed over, so that it can't get lost.
        const lies = GameController.ins?.actorsIn(
          { x: garbage.x, y: garbage.y, width: 1, height: 1 },
          ({ name }) => name === `garbage_${garbage.uuid}`,
        )[0];
        if (lies) GameController.ins?.removeActor(lies);
        this.carry(cfg.get_item_template_db(garbage.itemId)?.icon ?? '');
      }
    }
  }
  private dropIt(): void {
    this.carry('');
    this.curPetState = st_guard;
    // Starts the rest after failed trips too, so the dog doesn't set off for the same unreachable
    // litter again at once.
    game.mgrPet.setCollectGarbageTime();
  }
  private deliver(): void {
    // Present for certain, as fetch() has just looked up the same id.
    const garbage = game.mgrGarbage.getGarbageInfo(this.targetGarbage)!;
    const { name } = cfg.get_item_template_db(garbage.itemId) ?? {};
    if (game.mgrGarbage.take(garbage, REASONS)) game.mgrTip.showMsgTip(`狗狗为你拾取了 [${name}]x${garbage.amount}`);
    this.dropIt();
  }
}
NPCBase.registerNpcLogicEntity('dog', Dog);
