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
/** The kind that everybody wants. */
const PRIZED = 3;
/** Seconds between two pulses of the sonar. */
const LIGHT_INTERVAL = 5;
/** How a fight begins, what a tap adds to it and a second takes away, and when it is won. */
const FIGHT = { begins: 50, addValue: 10, subSpeed: 25, won: 100 } as const;
const HOOK = { swing: 30, range: 36, elongateSpeed: 100, shortenSpeed: 100 } as const;
const MOVE_SPEED = 100;
const SCHOOL = 10;
const JERK = 41;

/** An evening on the water: a hook that swings, a sonar that switches the light on, and the fish. */
export class FishingTrip extends Component {
  // Set where the sea is built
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
  /** Seconds of it that he has not stayed for. */
  private spared = 0;
  readonly cata3Fishes: ShadowFish[] = [];
  private readonly shadowFishPool = new Map<number, ShadowFish[]>();
  /** Item → how many entries of it have been landed. */
  catchedFishs: Record<number, number> = {};
  addExp = 0;
  catchedItem: ShadowFish | null = null;
  tempCatchItem: ShadowFish | null = null;
  /** 0 to 100 */
  qcProgress = 0;
  curHookAngle = 0;
  moveDir = 0;
  /** No fish moves, and none comes, from the shot on until the ice has gone. */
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
    // The evening is spent once he has sailed out, whatever comes of it.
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
  /** Nobody sails away from his own line. */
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
  /** Where its point is, in the sea. */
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
  /** Enough waited: up with it. */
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
      // A hooked fish is seen, also where it is dark.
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
  /** At once into the bag: nobody loses a fish that he has held. */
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

  // ——— one that fights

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
  /** Each tap tugs the whole boat. */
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
      if (type === FISH) this.fishWeightArr.push({ shadowId: id, weight: id === PRIZED ? calcValueByMedalBuff('fishing_buff2', weight) : weight });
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
  /** A whole school, and one of them is the one that everybody wants. */
  school(): void {
    const kinds = Array.from({ length: SCHOOL }, () => this.drawKind());
    if (!kinds.includes(PRIZED)) kinds[0] = PRIZED;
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
    // A fish that is suddenly in the light has something to say.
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
  /** A shot into the water, a bang, and everything holds its breath. */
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

  /** The line comes in first, with whatever hangs on it. */
  private tryCountdown(dt: number): void {
    const { state, FSM } = this;
    if (state < ST_WAIT_HOOK || state === ST_OVER) return;
    this.restGameTime -= dt;
    if (this.restGameTime > 0) return;
    this.restGameTime = 0;
    if (state === ST_SHOOT_HOOK && FSM.nextState === ST_SHOOT_HOOK) FSM.setNextState(ST_BACK_HOOK);
    else if (state === ST_WAIT_HOOK) FSM.setNextState(ST_OVER);
  }
  /** The part of the trip for which he was out, from 0 to 1. */
  get worked(): number {
    return 1 - clamp((this.spared + this.restGameTime) / this.baseConfig.roundTime, 0, 1);
  }
  /** Sails home, as if it were late. */
  goHome(): void {
    if (this.state < ST_WAIT_HOOK) return;
    this.spared += this.restGameTime;
    this.restGameTime = 0;
  }
  /** What it comes to if it ends now. */
  get totals() {
    return {
      addExp: game.mgrCataclysm2.calcValueByMedalBuff('fishing_buff1', this.addExp),
      fishAmount: this.fishAmount,
      worked: this.worked,
      rewards: Object.entries(this.catchedFishs).map(([itemId, amount]) => ({ itemId: Number(itemId), amount })),
    };
  }
}
