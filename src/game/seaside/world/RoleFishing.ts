import { cfg } from '@/cfg';
import { ANIM_NODE_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { MAX_Z, Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { EFFECT_TYPE } from '@/world/actors/EffectLifeTime';
import type { Database } from '@/world/behaviour/Database';
import { GameController } from '@/world/control/GameController';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { clamp, exact } from '@/zvframework/tools/data';
import { FishingLine } from './FishingLine';

const ROD = 'fishRod';
/** Where the hook falls into the water, counted from the player. */
const HOOK: Point = { x: 92, y: -14 };
/** Size of a fish of average weight, in map units. */
const FISH_SIZE = 44;
/** Seconds in which a caught fish comes into sight. */
const APPEAR = 0.3;
/** Seconds for which an ordinary fish pulls before it comes out. */
const PLAY = 0.6;
/** `TIRED_AT_FIRST`: how tired a big fish is when it bites. `TIRED_OUT`: how tired when it gives up. */
const TIRED_AT_FIRST = 40;
const TIRED_OUT = 100;

/** `ready`: the player stands at the water. `out`: the hook lies in it. `struck`: a fish hangs on the hook. `pulling`: the rod comes up. */
type Phase = 'none' | 'ready' | 'out' | 'struck' | 'pulling';

/**
 * The player with a rod: casts, reacts to bites, tires big fish out by quick taps, and takes the catch home. The fish in the water (`Fish`) is told
 * of each pull by a message, and answers by another.
 */
export class RoleFishing extends RolePart {
  private phase: Phase = 'none';
  private watersId = 0;
  private rodId = 0;
  private readonly line = new FishingLine();
  private fishRoot: Node | null = null;
  /** The catch that is out of the water, but not yet in the bag. */
  private landing: { fishId: number; weight: number } | null = null;
  /**
   * Whether the player is tiring out a big fish. `tired`: how tired the fish is. It recovers by `subSpeed` a second, and each tap adds `addValue`.
   */
  private bQuicklyClicking = false;
  private tired = 0;
  private readonly subSpeed = 25;
  private readonly addValue = 10;

  private bFishChallenge = false;
  private restChallengeTime = 0;
  private fishChallengeScore = 0;
  private readonly fishChallengeDuration = 300;

  override begin(): void {
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_START_FISH]: this.onMsgStartFish,
      [MESSAGE.MSG_BROAD_CAST_FISH_REAL_EAT]: this.onMsgFishReadEat,
      [MESSAGE.MSG_BROAD_CAST_FISH_SUCCESS]: this.onMsgFishSuccess,
      [MESSAGE.MSG_BROAD_CAST_FISH_FAIL]: this.onMsgFishFail,
      [MESSAGE.MSG_BROAD_CAST_FISH_ESCAPE]: this.onMsgFishEscape,
    });
  }

  // ——— state of the fishing

  canOperateFish(): boolean {
    return this.phase !== 'none';
  }
  isFishing(): boolean {
    return this.phase !== 'none';
  }
  canTossRod(): boolean {
    return this.phase === 'ready';
  }
  canRetractRod(): boolean {
    return this.phase === 'out' || this.bQuicklyClicking;
  }
  isUseBait(): boolean {
    return this.database.getData('bUseBait') === true;
  }
  canRetractRodQuickly(): boolean {
    return this.bQuicklyClicking;
  }
  /** How near the big fish is to giving up, 0 to 1. */
  getFishProgress(): number {
    return this.tired / TIRED_OUT;
  }
  /** Node at the rod's tip. */
  getTossNode(): Node {
    return this.line.tip;
  }
  isInFishChallenge(): boolean {
    return this.bFishChallenge;
  }
  getFishChallengeRestTime(): number {
    return this.restChallengeTime;
  }
  getFishChallengeScore(): number {
    return this.fishChallengeScore;
  }

  override get bBusy(): boolean {
    return this.database.getData('playFishAnimEnd') === false;
  }
  private get database(): Database {
    return this.role.database;
  }
  /** The player's animation between two casts. */
  get fishingMotion(): string {
    return this.phase === 'struck' ? 'diaoyu_la' : 'diaoyu_idle';
  }

  // ——— start and end of fishing

  onMsgStartFish({ id, pos }: { id: number; pos: Readonly<Point> }): void {
    this.endFishing();
    this.role.move2Pos(pos, (bArrived) => {
      this.rodId = game.mgrFishing.getFishRodId();
      if (!bArrived || !this.rodId) return;
      this.watersId = id;
      this.phase = 'ready';
      // Bait in the bag is used from the first cast. A button takes the bait off the hook.
      this.database.setData('bUseBait', this.findBait() > 0);
      game.mgrGame.setVehicleNoneTag('fishing', true);
      this.role.forward(game.mgrFishing.sideOfWater(id));
    });
  }
  /** Packs up, because the player goes or the day is over. A fish that is still in the water is lost. */
  endFishing(bShowCatch = true): void {
    const { phase } = this;
    if (phase === 'none') return;
    // Set before the messages below, so that they don't count as a missed fish, at which a crow laughs.
    this.phase = 'none';
    if (phase === 'out') MsgHandler.sendMsg(MESSAGE.MSG_BROAD_CAST_RETRACT_ROD);
    if (phase === 'struck') MsgHandler.sendMsg(MESSAGE.MSG_BROAD_CAST_FISH_OPERATE_RESULT, false);
    this.bQuicklyClicking = false;
    this.database.setData('playFishAnimEnd', true);
    this.takeOffFish();
    this.takeHome(bShowCatch);
    this.line.hide();
    game.mgrGame.setVehicleNoneTag('fishing', false);
  }
  override leave(): void {
    this.endFishing();
  }

  // ——— casting

  setUseBait(use: boolean): void {
    this.database.setData('bUseBait', use);
    if (use && !this.findBait()) this.tellNoBait();
    else game.mgrTip.showMsgTip(use ? '挂上鱼饵了，一竿一份。' : '鱼饵取下来了。');
  }
  private findBait(): number {
    return Object.values(cfg.get_fish_bait_db_map()).find(({ id }) => game.mgrBag.getItemAmount(id) > 0)?.id ?? 0;
  }
  private tellNoBait(): void {
    game.mgrTip.showMsgTip('鱼饵用完了!');
    this.database.setData('bUseBait', false);
  }
  /** Takes the first kind of bait out of the bag, for one cast. Returns 0 if no bait is used. */
  private takeBait(): number {
    if (!this.isUseBait()) return 0;
    const baitItemId = this.findBait();
    if (!baitItemId) {
      this.tellNoBait();
      return 0;
    }
    game.mgrBag.addItemAmount(baitItemId, -1, ITEM_REASON_DB_ID.bait);
    game.mgrTip.showMsgTip(`${cfg.get_item_template_db(baitItemId)?.name}-1`);
    if (game.mgrBag.getItemAmount(baitItemId) <= 0) {
      this.database.setData('bUseBait', false);
      game.mgrTip.showMsgTip(this.findBait() ? '这种用完了，换一种要再点“鱼饵”。' : '鱼饵用完了，下一竿是空钩。');
    }
    return baitItemId;
  }

  /** Throws the hook. The float then stands where the hook has fallen into the water. */
  tossRod(): void {
    if (!this.canTossRod() || this.role.bBusyFigure) return;
    if (game.mgrFishing.bNovice) game.mgrTip.showMsgTip('浮漂一沉，马上收竿！');
    this.phase = 'pulling';
    this.playWithRod('diaoyu_pao', () => {
      this.phase = 'out';
    });
    this.line.toss(this.getTossPos(), () => this.phase !== 'none' && this.broadcastTossRod());
  }
  private broadcastTossRod(): void {
    MsgHandler.sendMsg(MESSAGE.MSG_BROAD_CAST_TOSS_ROD, {
      rodId: this.rodId,
      pos: this.getTossPos(),
      baitItemId: this.takeBait(),
      watersId: this.watersId,
    });
  }
  private getTossPos(): Point {
    return { x: this.role.x - this.role.getForward() * HOOK.x, y: this.role.y + HOOK.y };
  }

  // ——— pulling in

  retractRod(): void {
    if (this.bQuicklyClicking) {
      this.tired = clamp(this.tired + this.addValue, 0, TIRED_OUT);
      if (this.tired >= TIRED_OUT) this.answerFish(true);
    } else if (this.phase === 'out') MsgHandler.sendMsg(MESSAGE.MSG_BROAD_CAST_RETRACT_ROD);
  }
  /** Called at a real bite. A big fish has to be tired out; others come out after a moment. */
  onMsgFishReadEat(bBig: boolean): void {
    this.phase = 'struck';
    if (bBig) {
      this.bQuicklyClicking = true;
      this.tired = TIRED_AT_FIRST;
    } else GameController.ins?.after(PLAY, () => this.phase === 'struck' && this.answerFish(true));
  }
  private answerFish(bLanded: boolean): void {
    this.bQuicklyClicking = false;
    MsgHandler.sendMsg(MESSAGE.MSG_BROAD_CAST_FISH_OPERATE_RESULT, bLanded);
  }

  onMsgFishSuccess({ fishId, weight }: { fishId: number; weight: number }): void {
    this.landing = { fishId, weight };
    this.createFishAndLinked(fishId, weight);
    this.pull('diaoyu_shou03', cfg.get_fish_db(fishId)?.consumeDurability ?? 1);
  }
  /** Called when nothing has bitten, or when a fish got away from the hook. */
  onMsgFishFail(): void {
    if (this.phase === 'none') return;
    this.playCrow();
    this.pull(this.phase === 'struck' ? 'diaoyu_shou02' : 'diaoyu_shou01', 1);
  }
  /** Called when the player has missed a bite: the hook is bare. */
  onMsgFishEscape(): void {
    if (this.phase !== 'none') this.pull('diaoyu_shou02', 1);
  }

  /** Pulls the rod up with what is on it, which wears the rod. */
  private pull(motion: string, wear: number): void {
    this.phase = 'pulling';
    if (motion !== 'diaoyu_shou01') game.mgrSound.play(SOUND.splash);
    this.line.reel();
    this.playWithRod(motion, () => {
      this.takeOffFish();
      game.mgrFishing.subDurability(wear);
      this.rodId = game.mgrFishing.getFishRodId();
      this.phase = 'ready';
      this.takeHome();
      if (this.rodId) return;
      game.mgrTip.showMsgTip('鱼竿坏了！');
      this.endFishing();
    });
  }
  private playCrow(): void {
    game.mgrSound.play(SOUND.crow);
    GameController.ins?.addEffect(EFFECT_TYPE.ANIM_NODE, ANIM_NODE_DB_ID.kcrow, 5, { x: this.role.x, y: this.role.y + 150 }, MAX_Z);
  }
  /** Plays a motion with the player and the rod. `done` isn't called once the player has packed up. */
  private playWithRod(motion: string, done: () => void): void {
    this.database.setData('playFishAnimEnd', false);
    this.role.call({ figure: ROD, animation: motion, zIndex: 1 })?.play(motion, false);
    this.role.playAnim(motion, 0, false, () => {
      this.database.setData('playFishAnimEnd', true);
      if (this.phase !== 'none') done();
    });
  }

  // ——— the catch

  /** Hangs the catch from the line, in its own size. */
  private createFishAndLinked(fishId: number, weight: number): void {
    this.takeOffFish();
    const root = this.line.hook.addChild(new Node('fishRoot'));
    this.fishRoot = root;
    root.scale = game.mgrFishing.getFishScale(fishId, weight);
    root.opacity = 0;
    tween(root).to(APPEAR, { opacity: 255 }).start();
    const fish = root.addChild(new Node('fish'));
    const sprite = fish.addComponent(Sprite);
    sprite.sizeMode = 'custom';
    sprite.loadSpriteFrame(cfg.get_fish_db(fishId)?.fishPrefab ?? '');
    // The picture looks to the left, so it is turned to hang by the mouth.
    fish.setContentSize(FISH_SIZE, FISH_SIZE).setPosition(0, -FISH_SIZE * 0.4);
    fish.angle = -90;
  }
  private takeOffFish(): void {
    this.fishRoot?.destroy();
    this.fishRoot = null;
  }

  /** Gives the player what hangs on the line, also when they walk away with it. */
  private takeHome(bShow = true): void {
    const { landing } = this;
    this.landing = null;
    if (landing) this.harvestFish(landing.fishId, landing.weight, bShow);
  }
  private harvestFish(fishId: number, weight: number, bShow: boolean): void {
    game.mgrTask.commitData('MSG_FINISH_FUN_ANY', 1);
    if (this.bFishChallenge) {
      this.fishChallengeScore += Math.ceil(exact(100 * weight));
      game.mgrShift.keep('mgrFishing', { score: this.fishChallengeScore });
    } else this.putIntoBag(fishId, weight);
    if (bShow) game.mgrDirector.openDialog('vFishSuccessfulDialog', { fishId, weight, bchallenge: this.bFishChallenge });
    MsgHandler.sendMsg(MESSAGE.MSG_CATCH_FISH, { fishId, watersId: this.watersId });
    game.mgrTask.commitData('MSG_FISHING', 1);
    game.mgrTask.commitData('MSG_FISHING_WEIGHT', weight);
  }
  private putIntoBag(fishId: number, weight: number): void {
    let amount = game.mgrRadioStation.settlement('FISHING_AMOUNT', 1);
    if (amount > 1) game.mgrTip.showMsgTip('后面还跟着一条！');
    if (platform.random() < game.mgrBuff.calcBuffValue(1, [E_BUFF_TYPE.LOVE_EAT_FISH]) - 1) {
      amount *= 2;
      game.mgrTip.showMsgTip('宠物基因！双倍产出！');
    }
    if (!cfg.get_fish_db(fishId)?.bFish) game.mgrBag.addItemAmount(fishId, amount, ITEM_REASON_DB_ID.thingFished);
    else {
      const param = { dateOfManufacture: game.mgrGameTimer.getCurDayIndex(), quatilyGuaranteeDuration: 7, weight };
      game.mgrItems.addItemAmount(fishId, amount, ITEM_REASON_DB_ID.fishCaught, false, param);
    }
  }

  // ——— the timed contest

  /** Starts some minutes in which every catch counts as points, and none goes into the bag. */
  startFishChallenge(): void {
    // Starting again resets neither the time nor the points.
    if (this.bFishChallenge) return;
    this.bFishChallenge = true;
    this.restChallengeTime = this.fishChallengeDuration;
    this.fishChallengeScore = 0;
    game.mgrShift.keep('mgrFishing', { score: 0 });
  }
  overFishChallenge(): void {
    if (!this.bFishChallenge) return;
    this.bFishChallenge = false;
    const score = this.fishChallengeScore;
    const ticketNum = game.mgrFishing.payChallenge(score);
    game.mgrDirector.openDialog('vFishChanllengeOverDialog', { score, ticketNum });
  }

  /** Ends the challenge early, because of the night or because the player changes to another life. */
  breakOffFishChallenge(): void {
    this.bFishChallenge = false;
    game.mgrFishing.breakOff(this.fishChallengeScore);
  }

  override update(dt: number): void {
    this.updateFishChallenge(dt);
    if (this.phase === 'none') return;
    this.line.follow(this.role, this.role.companion(ROD), dt);
    if (this.bQuicklyClicking) {
      this.tired -= this.subSpeed * dt;
      if (this.tired <= 0) this.answerFish(false);
    }
  }
  private updateFishChallenge(dt: number): void {
    if (!this.bFishChallenge) return;
    this.restChallengeTime = Math.max(0, this.restChallengeTime - dt);
    if (this.restChallengeTime === 0) this.overFishChallenge();
  }
}

addRolePart('fishing', RoleFishing);
roleWays.add({
  name: 'fishing',
  isOn: ({ parts }) => parts.fishing.isFishing(),
  idle: ({ parts }) => parts.fishing.fishingMotion,
  companions: (_which, { parts }) => [{ figure: ROD, animation: parts.fishing.fishingMotion, zIndex: 1 }],
});

declare module '@/world/role/roleParts' {
  interface RoleParts {
    fishing: RoleFishing;
  }
}
