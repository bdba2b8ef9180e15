import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import type { vCataclysm3FishingDialog } from '../views/vCataclysm3FishingDialog';
import type { Lights } from './Lights';
import { BOAT, DEEPEST, LINE, WINDOW } from './places';
import { ShadowFish } from './ShadowFish';

export const ST_SHIP_ENTER = 1;
export const ST_SHOW_UI = 2;
export const ST_WAIT_HOOK = 3;
export const ST_SHOOT_HOOK = 4;
export const ST_BACK_HOOK = 5;
export const ST_QUICK_CLICK = 6;
export const ST_OVER = 7;

const FISH = 1;
/** Row of the most wanted fish. A medal makes it more frequent, and each school of fish contains at least one. */
const WANTED_FISH_ID = 3;
/** Seconds between two pulses of the sonar. */
const LIGHT_INTERVAL = 5;
/** Progress of a fight with a fish: at its start, for each tap, lost each second, and needed to win. */
const FIGHT = { begins: 50, addValue: 10, subSpeed: 25, won: 100 } as const;
const HOOK = { swing: 30, range: 36, elongateSpeed: 100, shortenSpeed: 100 } as const;
const MOVE_SPEED = 100;
const SCHOOL_SIZE = 10;
const JERK = 41;

/** A fishing trip at night: the hook that swings, the sonar that lights parts of the sea, and the fish. */
export class FishingTrip extends Component {
  // Set by `nightSea`, which builds the scene.
  ship!: Node;
  nodeHook!: Node;
  nodeHookHead!: Node;
  nodeFishRoot!: Node;
  nodeEyes!: Node;
  nodeRings!: Node;
  lights!: Lights;

  panel!: vCataclysm3FishingDialog;
  readonly FSM = new SFSM();
  restGameTime = 200;
  /** Seconds of the trip that the player gave up by sailing home early. */
  private spared = 0;
  readonly cata3Fishes: ShadowFish[] = [];
  private readonly shadowFishPool = new Map<number, ShadowFish[]>();
  /** Item id → number of fish landed. */
  catchedFishs: Record<number, number> = {};
  addExp = 0;
  catchedItem: ShadowFish | null = null;
  tempCatchItem: ShadowFish | null = null;
  /** Progress of the fight, 0 to 100. */
  qcProgress = 0;
  curHookAngle = 0;
  moveDir = 0;
  /** True from the throw of an ice bomb until the thaw. No new fish come meanwhile. */
  bInBingDongAnim = false;
  restBingDongTime = 0;
  private hookLength = 0;
  private bAngleNegative = false;
  private passLightTime = LIGHT_INTERVAL;
  private passGenerateFishTime = 0;
  private passGenerateBoxTime = 0;
  private fishWeightArr: { shadowId: number; weight: number }[] = [];
  private boxShadowId = 0;
  private generateBoxDuration = 0;

  get baseConfig() {
    return game.mgrCataclysm3.baseConfig;
  }
  get state(): number {
    return this.FSM.curState;
  }
  get fishAmount(): number {
    return Object.values(this.catchedFishs).reduce((sum, amount) => sum + amount, 0);
  }

  tryStart(): void {
    const { FSM } = this;
    this.lights.build();
    FSM.rgState(ST_SHIP_ENTER, () => this.inShipEnter(), null, null);
    FSM.rgState(ST_SHOW_UI, () => this.inShowUi(), null, null);
    FSM.rgState(ST_WAIT_HOOK, null, (dt) => this.exeWaitHook(dt), null);
    FSM.rgState(ST_SHOOT_HOOK, null, (dt) => this.exeShootHook(dt), null);
    FSM.rgState(ST_BACK_HOOK, null, (dt) => this.exeBackHook(dt), null);
    FSM.rgState(
      ST_QUICK_CLICK,
      () => this.inQuickClick(),
      (dt) => this.exeQuickClick(dt),
      () => this.panel.showFight(false),
    );
    FSM.rgState(ST_OVER, () => this.panel.settle(), null, null);
    FSM.setNextState(ST_SHIP_ENTER);
  }

  tryUpdate(dt: number): void {
    this.moveShip(dt);
    this.FSM.update(dt);
    this.placeHook();
    this.lights.tryUpdate(dt);
    this.generateLight(dt);
    this.stepFish(dt);
    this.tryGenerateBox(dt);
    this.tryGenerateFish(dt);
    this.tryOverBingDong(dt);
    this.tryCountdown(dt);
  }

  // ——— the boat

  private inShipEnter(): void {
    this.restGameTime = this.baseConfig.roundTime;
    // Saved from the start, so that the trip is settled even if the page is closed.
    game.mgrShift.keep('mgrCataclysm3', this.totals);
    this.initFish();
    this.ship.x = BOAT.from;
    this.setLine(0);
    tween(this.ship)
      .to(2, { x: 0 }, ease.quadOut)
      .call(() => this.FSM.setNextState(ST_SHOW_UI))
      .start();
  }
  private inShowUi(): void {
    this.panel.showControls();
    tween(this.nodeHook)
      .over(0.3, (part) => this.setLine(part * LINE.rest))
      .call(() => this.FSM.setNextState(ST_WAIT_HOOK))
      .start();
  }
  /** The boat moves only while the hook swings, so that it doesn't sail away from its line. */
  private moveShip(dt: number): void {
    if (this.moveDir === 0 || this.state !== ST_WAIT_HOOK) return;
    this.ship.x = clamp(this.ship.x + this.moveDir * MOVE_SPEED * dt, BOAT.range[0], BOAT.range[1]);
  }

  // ——— the hook

  private setLine(length: number): void {
    this.hookLength = length;
    this.nodeHook.height = length;
    this.placeHook();
  }
  private placeHook(): void {
    this.nodeHook.setPosition(this.ship.x, LINE.y);
    this.nodeHook.angle = this.curHookAngle;
    const { x, y } = this.hookPoint;
    this.nodeHookHead.setPosition(x, y);
    this.nodeHookHead.angle = this.curHookAngle;
    const hanging = this.catchedItem ?? this.tempCatchItem;
    if (hanging?.bHooked) hanging.setPosition(x - hanging.mouth, y - 14);
  }
  /** Position of the hook's point in the sea. */
  get hookPoint(): Point {
    const turn = (this.curHookAngle * Math.PI) / 180;
    return { x: this.ship.x + this.hookLength * Math.sin(turn), y: LINE.y - this.hookLength * Math.cos(turn) };
  }

  private exeWaitHook(dt: number): void {
    const limit = this.bAngleNegative ? -HOOK.range : HOOK.range;
    const step = HOOK.swing * dt;
    if (Math.abs(limit - this.curHookAngle) <= step) {
      this.curHookAngle = limit;
      this.bAngleNegative = !this.bAngleNegative;
    } else this.curHookAngle += Math.sign(limit) * step;
  }
  shoot(): void {
    if (this.state === ST_WAIT_HOOK && this.FSM.nextState === ST_WAIT_HOOK) this.FSM.setNextState(ST_SHOOT_HOOK);
  }
  /** Calls the line back while it sinks. */
  pullBack(): void {
    if (this.state === ST_SHOOT_HOOK && this.FSM.nextState === ST_SHOOT_HOOK) this.FSM.setNextState(ST_BACK_HOOK);
  }

  private exeShootHook(dt: number): void {
    this.setLine(this.hookLength + HOOK.elongateSpeed * dt);
    const point = this.hookPoint;
    for (const one of this.cata3Fishes) {
      const hooked = one.checkCatch(point);
      if (!hooked) continue;
      game.mgrSound.play(SOUND.seaBite);
      // Drawn above the dark, so that a hooked fish is always seen.
      this.nodeEyes.addChild(hooked);
      if (random() < hooked.shadowConfig.struggleRatio) {
        this.tempCatchItem = hooked;
        hooked.enterStruggle();
        this.FSM.setNextState(ST_QUICK_CLICK);
      } else {
        this.catchedItem = hooked;
        hooked.hang();
        this.FSM.setNextState(ST_BACK_HOOK);
      }
      return;
    }
    if (point.y >= DEEPEST) return;
    game.mgrTip.showMsgTip('啥也没勾到！');
    this.FSM.setNextState(ST_BACK_HOOK);
  }

  private exeBackHook(dt: number): void {
    this.setLine(Math.max(LINE.rest, this.hookLength - HOOK.shortenSpeed * dt));
    if (this.hookLength > LINE.rest) return;
    if (this.catchedItem) this.land(this.catchedItem);
    this.catchedItem = null;
    this.FSM.setNextState(ST_WAIT_HOOK);
  }
  /** Puts the catch into the bag at once, so that the player can't lose it any more. */
  private land(caught: ShadowFish): void {
    const { mgrDrop, mgrItems, mgrSound, mgrTask } = game;
    caught.catchOver();
    mgrSound.play(SOUND.seaLanded);
    this.addExp += caught.shadowConfig.exp;
    const landed = mgrDrop.drop(caught.shadowConfig.drop).map(({ itemId, amount }) => {
      const fish = mgrItems.freshFish(itemId);
      mgrItems.addItemAmount(itemId, amount, '', false, fish);
      if (fish) mgrTask.commitData('MSG_FISHING', 1);
      if (cfg.get_fish_db(itemId)) this.catchedFishs[itemId] = (this.catchedFishs[itemId] ?? 0) + 1;
      return { itemId, amount, weight: fish?.weight };
    });
    game.mgrShift.keep('mgrCataclysm3', this.totals);
    this.panel.showCatch(caught.shadowConfig.picture, landed);
  }

  // ——— struggle with a fish

  private inQuickClick(): void {
    this.qcProgress = FIGHT.begins;
    this.panel.showFight(true);
  }
  private exeQuickClick(dt: number): void {
    this.qcProgress -= FIGHT.subSpeed * dt;
    this.panel.placeFight(this.hookPoint, this.qcProgress / FIGHT.won);
    if (this.qcProgress > 0) return;
    const { tempCatchItem: away } = this;
    if (away) this.nodeFishRoot.addChild(away).stopStruggle(false);
    this.tempCatchItem = null;
    game.mgrSound.play(SOUND.seaAway);
    game.mgrTip.showMsgTip('鱼儿溜走了！');
    this.FSM.setNextState(ST_BACK_HOOK);
  }
  /** Counts a tap in the fight, and tilts the boat for a moment. */
  tug(): void {
    if (this.state !== ST_QUICK_CLICK || !this.tempCatchItem) return;
    this.qcProgress += FIGHT.addValue;
    stopTweens(this.ship, JERK);
    this.ship.angle = 0;
    tween(this.ship).withTag(JERK).to(0.05, { angle: -3 }).to(0.12, { angle: 0 }).start();
    if (this.qcProgress < FIGHT.won) return;
    this.catchedItem = this.tempCatchItem;
    this.tempCatchItem = null;
    this.catchedItem.stopStruggle(true);
    this.FSM.setNextState(ST_BACK_HOOK);
  }

  // ——— the fish

  private initFish(): void {
    const { originalFishNumRange, originalBoxNumRange, addBoxDuration } = this.baseConfig;
    const { calcValueByMedalBuff } = game.mgrCataclysm2;
    cfg.forDb_fish_shadow_db((_, { id, type, weight }) => {
      if (type === FISH)
        this.fishWeightArr.push({ shadowId: id, weight: id === WANTED_FISH_ID ? calcValueByMedalBuff('fishing_buff2', weight) : weight });
      else this.boxShadowId = id;
    });
    this.generateBoxDuration = calcValueByMedalBuff('fishing_buff3', addBoxDuration);
    for (let i = random(...originalFishNumRange); i > 0; i--) this.generateFish(this.drawKind());
    if (this.boxShadowId) for (let i = random(...originalBoxNumRange); i > 0; i--) this.generateFish(this.boxShadowId);
  }
  private drawKind(): number {
    return RoundTableProbability(this.fishWeightArr, 'weight')!.shadowId;
  }
  generateFish(shadowId: number, bFromSide = false): void {
    const one = this.shadowFishPool.get(shadowId)?.pop() ?? new ShadowFish(shadowId);
    this.nodeFishRoot.addChild(one);
    this.nodeEyes.addChild(one.eyes);
    one.active = true;
    one.enter(bFromSide);
    this.cata3Fishes.push(one);
  }
  private putShadowFishInPool(one: ShadowFish): void {
    this.shadowFishPool.set(one.shadowId, [...(this.shadowFishPool.get(one.shadowId) ?? []), one]);
  }
  private stepFish(dt: number): void {
    const bFrozen = this.isInBongDong();
    for (let i = this.cata3Fishes.length - 1; i >= 0; i--) {
      const one = this.cata3Fishes[i]!;
      if (one.bOver) {
        this.cata3Fishes.splice(i, 1);
        this.putShadowFishInPool(one);
      } else one.tryUpate(dt, bFrozen, this.lights.isSeen);
    }
  }
  private count(type: number): number {
    return this.cata3Fishes.reduce((sum, one) => sum + (one.type === type ? 1 : 0), 0);
  }
  private tryGenerateFish(dt: number): void {
    if (this.bInBingDongAnim || this.count(FISH) >= this.baseConfig.maxFishAmount) return;
    this.passGenerateFishTime += dt;
    if (this.passGenerateFishTime < this.baseConfig.generateFishDuration) return;
    this.passGenerateFishTime = 0;
    this.generateFish(this.drawKind(), true);
  }
  private tryGenerateBox(dt: number): void {
    if (this.bInBingDongAnim || !this.boxShadowId || this.count(2) >= this.baseConfig.maxBoxNum) return;
    this.passGenerateBoxTime += dt;
    if (this.passGenerateBoxTime < this.generateBoxDuration) return;
    this.passGenerateBoxTime = 0;
    this.generateFish(this.boxShadowId);
  }
  /** Adds many fish at once, among them at least one of the most wanted kind. */
  school(): void {
    const kinds = Array.from({ length: SCHOOL_SIZE }, () => this.drawKind());
    if (!kinds.includes(WANTED_FISH_ID)) kinds[0] = WANTED_FISH_ID;
    for (const kind of kinds) this.generateFish(kind);
  }

  // ——— light

  private generateLight(dt: number): void {
    const { lights } = this;
    if (lights.restSuperUitrasoundTime > 0 || lights.bFull || [ST_SHIP_ENTER, ST_SHOW_UI, ST_OVER, -1].includes(this.state)) return;
    this.passLightTime += dt;
    if (this.passLightTime < LIGHT_INTERVAL) return;
    this.passLightTime = 0;
    const { x } = this.ship;
    this.ring(x, 1);
    lights.open(x);
    game.mgrSound.play(SOUND.seaPing);
    // Up to two fish that are suddenly in the light say something.
    const surprised = this.cata3Fishes.filter((one) => !one.bHooked && one.complaint && Math.hypot(one.x - x, one.y - WINDOW.y) < WINDOW.radius);
    for (const one of surprised.slice(0, 2)) this.panel.letSpeak(one);
  }
  private ring(x: number, size: number): void {
    const ring = this.nodeRings.addChild(picture('game/boat/ring')).setPosition(x, 0);
    ring.scale = 0.3 * size;
    ring.opacity = 230;
    tween(ring)
      .parallel(tween(ring).to(2, { scale: 1.5 * size }, ease.quadOut), tween(ring).to(2, { opacity: 0 }))
      .removeSelf()
      .start();
  }
  superUltrasound(): void {
    this.ring(this.ship.x, 3);
    this.lights.hideAllMask(game.mgrCataclysm2.calcValueByMedalBuff('fishing_buff4', this.baseConfig.ultrasoundDuration));
  }

  // ——— ice

  isInBongDong(): boolean {
    return this.restBingDongTime > 0;
  }
  /** Throws an ice bomb. When it has exploded, the fish stand still for a while. */
  playBingDong(): void {
    this.bInBingDongAnim = true;
    this.panel.showFreeze(this.ship.x, () => {
      this.restBingDongTime = game.mgrCataclysm2.calcValueByMedalBuff('fishing_buff4', this.baseConfig.frozenDration);
    });
  }
  private tryOverBingDong(dt: number): void {
    if (this.restBingDongTime <= 0) return;
    this.restBingDongTime -= dt;
    if (this.restBingDongTime > 0) return;
    this.bInBingDongAnim = false;
    this.panel.thaw();
  }

  // ——— the end

  /** Counts down. When time is up, the line comes in first, with its catch. */
  private tryCountdown(dt: number): void {
    const { state, FSM } = this;
    if (state < ST_WAIT_HOOK || state === ST_OVER) return;
    this.restGameTime -= dt;
    if (this.restGameTime > 0) return;
    this.restGameTime = 0;
    if (state === ST_SHOOT_HOOK && FSM.nextState === ST_SHOOT_HOOK) FSM.setNextState(ST_BACK_HOOK);
    else if (state === ST_WAIT_HOOK) FSM.setNextState(ST_OVER);
  }
  /** Part of the trip that the player has stayed for, from 0 to 1. */
  get worked(): number {
    return 1 - clamp((this.spared + this.restGameTime) / this.baseConfig.roundTime, 0, 1);
  }
  /** Ends the trip as if its time were up. */
  goHome(): void {
    if (this.state < ST_WAIT_HOOK) return;
    this.spared += this.restGameTime;
    this.restGameTime = 0;
  }
  /** Results of the trip if it ended now. */
  get totals() {
    return {
      addExp: game.mgrCataclysm2.calcValueByMedalBuff('fishing_buff1', this.addExp),
      fishAmount: this.fishAmount,
      worked: this.worked,
      rewards: Object.entries(this.catchedFishs).map(([itemId, amount]) => ({ itemId: Number(itemId), amount })),
    };
  }
}
