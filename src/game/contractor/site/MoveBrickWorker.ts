import { cfg } from '@/cfg';
import { GUIDE } from '@/cfgIds';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { added } from '@/world/carrying/addition';
import type { Brick } from '@/world/carrying/Brick';
import { BrickStack, type StackedBrick } from '@/world/carrying/BrickStack';
import type { HangingBasket } from '@/world/carrying/HangingBasket';
import type { ProductionLine } from '@/world/carrying/ProductionLine';
import { showLayer } from '@/world/carrying/showLayer';
import { flyMarks, hideMarks } from '@/world/carrying/toolMarks';
import { keepPlace } from '@/world/stage/keepPlace';
import { keepInSight } from '@/world/stage/thought';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { approximationZero, clamp } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';
import type { WorkerRates, WorkerRow } from '../rows';
import type { ComContracterMoveBrick } from './ComContracterMoveBrick';
import { ENUM_WORKER_STATE, isTired, moods, type WorkerState } from './moods';

const ST_SEEK_BASKET = 1;
const ST_SEEK_PRODUCTION = 2;
const ST_TAKE_BRICK = 3;
const ST_GOTO_BASKET = 4;
const ST_DOWN_BRICK = 5;
const ST_GOTO_DISCARD = 6;
const ST_IDLE = 7;

const { WORK_NORMAL1, WORK_TIRED3, BOREDOM, REST } = ENUM_WORKER_STATE;

/** Seconds between two bricks, taken up or put down. */
const PACE = 0.15;
const FULL = 100;
/** Seconds for which a worker's speech bubble is shown. */
const WORD = 1.8;
/** Speed factor of a worker who hurries. */
const HURRIES = 1.5;
/**
 * `WORN`: energy, of 100, below which a worker needs a rest. `TEA`: energy that the rest gives such a worker at once. `GLAD`: seconds for which the
 * worker hurries afterwards.
 */
export const WORN = 20;
const TEA = 80;
const GLAD = 12;
/** Seconds after a rest or a new tool in which no load is too heavy for a worker. */
const FRESH = 20;
/** Seconds for which a rest still counts as needed after a worker's card has stopped being red, because the player may react a little late. */
const STILL = 6;
const tooHeavy = ['这块砖有脾气……压过我了', '这一摞，是两摞吧……', '砖没动，我的腰动了……'];

/**
 * One of the three workers on a contractor's site. They find bricks and baskets by themselves, but how well they work depends on how the player
 * treats them.
 */
export class MoveBrickWorker extends Component {
  // Set by `crewSite`, which builds the worker.
  backSpineRoot!: Node;
  frontSpineRoot!: Node;
  brickRoot!: Node;
  nodeButtonRest!: Node;
  buttonRest!: ScleableButton;
  nodeResting!: Node;
  /** Light round the feet while a tool is held over the worker. */
  nodeRing!: Node;
  speedAddTip!: Node;
  speedSubstractTip!: Node;
  weightAddTip!: Node;
  weightSubstractTip!: Node;
  fullWeightTip!: Node;
  nodeSpriteStateIcon!: Sprite;
  nodeWorkerWord!: Node;
  /** Height of the bubble above the feet. */
  wordsAt = 0;
  labelWorkerWord!: Label;

  controller!: ComContracterMoveBrick;
  workerId = '';
  frontSpine!: Spine;
  backSpine!: Spine;
  boredomSpine!: Spine;
  readonly FSM = new SFSM();
  boredomTime = 0;
  /** Goal of the worker's way. `targetCallback`: called on arrival. */
  targetPos: Point | null = null;
  private targetCallback: (() => void) | null = null;
  readonly showButtonRestDuration = 1.8;
  private curshowButtonRestTime = 0;
  private stack!: BrickStack;
  private brickUsedTime = 0;
  private putDowUsedTime = 0;
  private discardUsedTime = 0;
  private readonly discardDuration = 0.1;
  /** Whether the worker has reached the place for unwanted bricks, or carries none. */
  bCanPutdownBrick = false;
  /** Bricks that the worker has put down: the wage depends on them. */
  movedBrickAmount = 0;
  buffId = 0;
  buffUsedDuration = 0;
  /** Seconds for which the worker still hurries. */
  private hurriesFor = 0;
  /** State before a rest that wasn't needed. The worker sleeps, and returns to this state when woken. */
  private before: { energy: number; workerState: WorkerState } | null = null;
  private freshFor = 0;
  private restsStill = 0;
  seekedBasket: HangingBasket | null = null;
  curSelectProductionLine: ProductionLine | null = null;
  /** Animations without a tool: standing and walking, empty and with bricks. */
  private readonly idleEmptyAnim = 'banyun_idle';
  private readonly idleWeightAnim = 'banyun_idle02';
  private readonly runEmptyAnim = 'banyun_run';
  private readonly runWeightAnim = 'banyun_walk02';
  private _energy = FULL;
  private _workerState: WorkerState = WORK_NORMAL1;

  // ——— the beginning

  tryStart(workerId: string, controller: ComContracterMoveBrick): void {
    this.controller = controller;
    this.workerId = workerId;
    this.stack = new BrickStack(this.brickRoot);
    const { spineId } = this.row;
    this.frontSpine = game.mgrPool.get('spine', spineId)!;
    this.backSpine = game.mgrPool.get('spine', spineId)!;
    this.boredomSpine = this.node.addChild(game.mgrPool.get('spine', 'bq_xinqing')!, 4);
    this.boredomSpine.play('ty_tf_idle');
    this.boredomSpine.setPosition(34, 128);
    this.boredomSpine.scale = 0.5;
    this.nodeWorkerWord.scale = 0;
    for (const sign of [this.boredomSpine, this.stateIconFrame, this.nodeResting, this.fullWeightTip, this.nodeButtonRest]) sign.active = false;
    this.dress(this.backSpine, this.backSpineRoot);
    this.dress(this.frontSpine, this.frontSpineRoot);
    this.energy = FULL;
    this.workerState = WORK_NORMAL1;
    this.rgStates();
    this.FSM.setNextState(ST_SEEK_BASKET);
    hideMarks(this);
    this.buttonRest.registerOnTouchCallback((touch) => {
      if (touch.isClick()) this.controller.panel.onTapRest(this, touch.getLocation());
    });
  }
  private dress(spine: Spine, root: Node): void {
    root.addChild(spine);
    spine.scale = 0.9;
    spine.play('idle');
    spine.waitLoadingFinished(() => showLayer(spine.skeleton, spine === this.frontSpine));
  }
  override onDestroy(): void {
    for (const spine of [this.frontSpine, this.backSpine, this.boredomSpine]) if (spine?.isValid) game.mgrPool.put(spine);
  }

  // ——— energy and mood

  protected get row(): WorkerRow {
    return cfg.get_worker_db(this.workerId)!;
  }
  getConfig(): WorkerRates {
    return this.row;
  }
  get energy(): number {
    return this._energy;
  }
  set energy(energy: number) {
    this._energy = clamp(energy, 0, FULL);
  }
  get workerState(): WorkerState {
    return this._workerState;
  }
  set workerState(mood: WorkerState) {
    this._workerState = mood;
    this.nodeSpriteStateIcon.loadSpriteFrame(`2d/ui/engineeringMoveBrick/stateWord${moods[mood].icon}`);
    this.backSpine.trySetAttachment('face', moods[mood].face);
    this.showWorkerWord(this.wordOf(mood), WORD);
  }
  protected wordOf(mood: WorkerState): string {
    return this.row.workerChangeStateWord[mood] ?? '';
  }
  isStateRest(): boolean {
    return this.workerState === REST;
  }
  isBored(): boolean {
    return this.workerState === BOREDOM;
  }
  get baseSpeed(): number {
    return moods[this.workerState].speed(this.getConfig());
  }
  get baseAmount(): number {
    return moods[this.workerState].amount(this.getConfig());
  }

  /** Energy and mood change only after the guide has shown how to treat workers. */
  protected updateMood(dt: number): void {
    if (game.mgrGuide.isGuideCompleted(GUIDE.crew)) this.tire(dt);
  }
  protected tire(dt: number): void {
    const { workerState: mood } = this;
    const { consumeRatio, resumeRatioBadState, restResumeRatio, boredomDuration } = this.getConfig();
    const { whenEmpty, whenFull } = moods[mood];
    if (whenEmpty !== undefined) {
      this.energy -= consumeRatio * dt;
      if (this.energy <= 0) this.workerState = whenEmpty;
    } else if (whenFull !== undefined) {
      this.energy += (mood === REST ? restResumeRatio : resumeRatioBadState) * dt;
      if (this.energy >= FULL) {
        if (mood === REST) this.freshFor = FRESH;
        if (mood === REST && !this.before) this.hurriesFor = Math.max(this.hurriesFor, GLAD);
        this.workerState = whenFull;
      }
      if (mood === REST || (mood === WORK_TIRED3 && this.workerState !== mood)) this.FSM.setNextState(ST_IDLE);
    } else {
      this.FSM.setNextState(ST_IDLE);
      if (mood !== BOREDOM) return;
      this.boredomTime += dt;
      if (this.boredomTime >= boredomDuration) this.wakeUp();
    }
  }
  private wakeUp(): void {
    this.boredomTime = 0;
    this.workerState = WORK_TIRED3;
  }

  // ——— rest, horn and tools

  showButtonRest(): void {
    this.nodeButtonRest.active = true;
    this.curshowButtonRestTime = 0;
  }
  onTouchButtonRest(): void {
    this.rest();
    game.mgrGuide.trySendMsg('vEngineeringMoveBrickDialog.workerRest.click');
  }
  /** Whether the worker needs a rest. Their card is red then, and only then. */
  get bNeedsRest(): boolean {
    return isTired(this.workerState) || this.isBored() || (moods[this.workerState].whenEmpty !== undefined && this.energy < WORN);
  }
  /** Whether a rest counts as needed, also a moment after the card was red. */
  get bTakesRest(): boolean {
    return this.bNeedsRest || (this.restsStill > 0 && !this.isStateRest());
  }
  /** Sends the worker to rest. A worker who needs the rest is soon up again and hurries; any other worker falls asleep for a long time. */
  rest(): void {
    const { energy, workerState } = this;
    const bNeedsIt = this.bTakesRest || !game.mgrGuide.isGuideCompleted(GUIDE.crew);
    this.nodeButtonRest.active = false;
    this.boredomTime = 0;
    this.restsStill = 0;
    this.workerState = REST;
    this.before = bNeedsIt ? null : { energy, workerState };
    this.energy = bNeedsIt ? Math.max(energy, TEA) : 0;
    if (!bNeedsIt) this.showWorkerWord('我不累啊……那睡会儿，有事点我。', WORD);
    this.FSM.setNextState(ST_IDLE);
  }
  get bSleeps(): boolean {
    return this.isStateRest() && this.before !== null;
  }
  /** Wakes a worker who was sent to rest by mistake, with the energy from before. */
  wake(): void {
    if (!this.bSleeps) return;
    const { energy, workerState } = this.before!;
    this.energy = Math.max(this.energy, energy);
    this.workerState = workerState;
  }

  /** Whether a heavy load can take all energy: only that of a lively worker who hasn't just rested or got a tool. */
  get canWearOut(): boolean {
    return this.baseSpeed > 0 && this.freshFor <= 0 && moods[this.workerState].whenEmpty !== undefined;
  }
  /** Takes all energy. The worker says what has happened. */
  wearOut(): void {
    this.energy = 0;
    this.workerState = moods[this.workerState].whenEmpty!;
    this.FSM.setNextState(ST_IDLE);
    this.showWorkerWord(randomOne(tooHeavy)!, WORD);
  }

  /** Whether the worker hears the horn: not while having tea or lying ill. */
  get bHears(): boolean {
    return this.isBored() || this.bSleeps || this.baseSpeed > 0;
  }
  /** Lively workers hurry, sleeping and bored ones wake up, and tired ones squat down. */
  hearHorn(seconds: number, strength: number): void {
    this.wake();
    if (isTired(this.workerState)) this.workerState = BOREDOM;
    else this.hurry(seconds, strength);
  }
  /** Makes the worker walk faster for a while, which costs energy. */
  hurry(seconds: number, strength: number): void {
    if (this.isBored()) this.wakeUp();
    this.energy -= strength;
    this.hurriesFor = seconds;
    this.flyBuff(HURRIES, 0, () => {});
  }
  /** Makes the worker as fresh as in the morning, whatever they were doing. */
  refresh(): void {
    this.nodeButtonRest.active = false;
    this.boredomTime = 0;
    this.energy = FULL;
    this.workerState = WORK_NORMAL1;
  }

  addbuff(toolId: number): void {
    const { addEnergyValue, bPurify, speedValue, amountValue } = cfg.get_contracter_move_brick_buff_db(toolId)!;
    game.mgrTask.commitData('MSG_USE_PROP_FOR_WORKER', 1);
    this.takeTool(toolId);
    this.freshFor = FRESH;
    if (addEnergyValue > 0) this.energy += addEnergyValue;
    if (bPurify && this.isBored()) this.wakeUp();
    this.flyBuff(speedValue, amountValue, () => {});
  }
  /** Replaces the last tool. */
  protected takeTool(toolId: number): void {
    this.buffId = toolId;
    this.buffUsedDuration = 0;
  }
  flyBuff(speedValue: number, amountValue: number, callback: () => void): void {
    flyMarks(this, speedValue, amountValue, callback);
  }
  /** The tool that still helps the worker. */
  private get tool() {
    const tool = cfg.get_move_brick_buff_db(this.buffId);
    return tool && this.buffUsedDuration < tool.buffDuration ? tool : undefined;
  }
  isHaveBuff(): boolean {
    return this.tool !== undefined;
  }
  /** Speed with the help of the tool. */
  protected get toolSpeed(): number {
    const { tool } = this;
    return tool ? added(this.baseSpeed, tool.speedAdditionType, tool.speedValue) : this.baseSpeed;
  }
  get moveSpeed(): number {
    return this.toolSpeed * (this.hurriesFor > 0 ? HURRIES : 1);
  }
  /** A word for what helps the worker now; '' for nothing. */
  get helped(): string {
    if (this.baseSpeed === 0) return '';
    if (this.hurriesFor > 0) return '赶工';
    const { speedValue = 0, amountValue = 0 } = this.tool ?? {};
    return amountValue > 0 ? '能扛' : speedValue > 0 ? '腿快' : '';
  }
  get maxAmount(): number {
    const { tool } = this;
    return tool ? Math.floor(added(this.baseAmount, tool.amountAdditionType, tool.amountValue)) : this.baseAmount;
  }

  // ——— each frame

  tryUpdate(dt: number): void {
    this.node.zIndex = -this.node.y;
    if (this.controller.panel.bStartWorking) {
      this.updateMood(dt);
      this.showMood();
    }
    this.buffUsedDuration += dt;
    this.hurriesFor -= dt;
    this.freshFor -= dt;
    this.restsStill = this.bNeedsRest ? STILL : this.restsStill - dt;
    this.curshowButtonRestTime += dt;
    if (this.curshowButtonRestTime >= this.showButtonRestDuration) this.nodeButtonRest.active = false;
    if (!this.bMeant) {
      this.FSM.update(dt);
      this.walk(dt);
    }
    this.setAnimation();
    this.updateBrickRoot();
  }
  /** Whether the worker stands still for the player: asked about a rest, or with a tool held over them. */
  private get bMeant(): boolean {
    return this.nodeButtonRest.active || this.nodeRing.active;
  }
  /** Stops the animations while a dialog lies over the site. */
  halt(): void {
    for (const spine of [this.backSpine, this.frontSpine]) spine.setTimeScale(0);
  }
  protected get stateIconFrame(): Node {
    return this.nodeSpriteStateIcon.node.parent!;
  }
  private get bSpeaks(): boolean {
    return this.nodeWorkerWord.active && this.nodeWorkerWord.scaleX > 0;
  }
  protected showMood(): void {
    const { workerState: mood } = this;
    if (this.bSpeaks) keepInSight(this.nodeWorkerWord, { home: { x: 0, y: this.wordsAt }, ...this.controller.panel.roomToSpeak });
    // Signs of mood would hide what another worker says.
    this.stateIconFrame.active = mood !== REST && !this.nodeButtonRest.active && !this.controller.workers.some(({ bSpeaks }) => bSpeaks);
    this.boredomSpine.active = isTired(mood) || mood === BOREDOM;
    this.nodeResting.active = mood === REST;
    const top = this.brickAmount >= this.maxAmount ? this.searchTopBrick() : undefined;
    this.fullWeightTip.active = top !== undefined;
    if (top) this.fullWeightTip.y = (top.index + 1) * top.brick.pileUpHeight + 8;
  }
  showWorkerWord(word: string, seconds: number): void {
    if (!word) return;
    const { nodeWorkerWord: bubble } = this;
    // Only one worker speaks at a time, because bubbles on top of each other can't be read.
    for (const other of this.controller.workers) if (other !== this) other.fallSilent();
    this.labelWorkerWord.string = word;
    stopTweens(bubble);
    bubble.active = true;
    tween(bubble).to(0.2, { scaleX: 1, scaleY: 1 }, ease.backOut).delay(seconds).to(0.15, { scaleX: 0, scaleY: 0 }).start();
  }

  greet(seconds: number): void {
    this.showWorkerWord(this.row.beginWord, seconds);
  }
  private fallSilent(): void {
    stopTweens(this.nodeWorkerWord);
    this.nodeWorkerWord.scale = 0;
  }

  setTarget(target: Point, arrived: () => void): void {
    this.targetPos = { ...target };
    this.targetCallback = arrived;
  }
  private stop(): void {
    this.targetPos = null;
    this.targetCallback = null;
  }
  private walk(dt: number): void {
    const { targetPos: target, node } = this;
    if (!target) return;
    const [dx, dy] = [target.x - node.x, target.y - node.y];
    const way = Math.hypot(dx, dy);
    const part = way > 0 ? Math.min(1, (this.moveSpeed * dt) / way) : 1;
    node.setPosition(node.x + dx * part, node.y + dy * part);
    for (const spine of [this.backSpine, this.frontSpine]) spine.scaleX = (dx > 0 ? -1 : 1) * Math.abs(spine.scaleX);
    if (!approximationZero(target.x - node.x) || !approximationZero(target.y - node.y)) return;
    const arrived = this.targetCallback;
    this.stop();
    arrived?.();
  }

  private setAnimation(): void {
    const load = this.brickAmount > 0 ? 'Weight' : 'Empty';
    const bWalks = this.targetPos !== null && !this.bMeant;
    const motion = `${bWalks ? 'Run' : 'Idle'}${load}` as const;
    const usual = bWalks ? this[`run${load}Anim`] : this[`idle${load}Anim`];
    const { tool } = this;
    this.backSpine.play(tool?.[`back${motion}Anim`] || usual);
    this.frontSpine.play(tool?.[`front${motion}Anim`] || usual);
    const step = cfg.get_role_move_anim_db(this.backSpine.getCurAnimation());
    const rate = step ? (this.moveSpeed / 100) * (step[this.row.animPlayRatioName] || 1) : 1;
    for (const spine of [this.backSpine, this.frontSpine]) spine.setTimeScale(rate);
  }

  /** Keeps the pile on the worker's hands. */
  private updateBrickRoot(): void {
    const { bone, offset } = this.getBrickRootBindBone();
    const { scaleX, scaleY } = this.backSpine;
    const size = this.backSpineRoot.scaleX;
    const { e, f } = this.backSpine.skeleton.boneMatrix(bone);
    this.brickRoot.setPosition(e * scaleX * size + (offset.x + this.row.brickOffsetX) * Math.sign(scaleX), f * scaleY * size + offset.y);
  }
  private getBrickRootBindBone(): { bone: string; offset: Point } {
    return { bone: 'handB', offset: { x: -4, y: 6 } };
  }

  // ——— carried bricks

  get bricks(): Brick[][][] {
    return this.stack.bricks;
  }
  get brickAmount(): number {
    return this.stack.brickAmount;
  }
  takeBrick(brick: Brick): void {
    this.stack.takeBrick(brick);
  }
  downBrick(brick: Brick, row: number, col: number, index: number): void {
    this.movedBrickAmount++;
    this.stack.downBrick(brick, row, col, index);
  }
  private searchTopBrick(): StackedBrick | undefined {
    return this.stack.searchTopBrick();
  }
  getHavedBricks(): Map<number, number> {
    const haved = new Map<number, number>();
    for (const { brickId } of this.bricks.flat(2)) haved.set(brickId, (haved.get(brickId) ?? 0) + 1);
    return haved;
  }
  /** Bricks that the worker's basket still lacks, without those that the worker already carries. */
  getNeedBricks(): Map<number, number> {
    const need = new Map<number, number>();
    if (!this.isHasBasket()) return need;
    const haved = this.getHavedBricks();
    for (const { brickId, needAmount, haveAmount } of this.seekedBasket!.orderItems.values()) {
      need.set(brickId, Math.max(0, needAmount - haveAmount - (haved.get(brickId) ?? 0)));
    }
    return need;
  }
  private get missing(): number {
    return [...this.getNeedBricks().values()].reduce((sum, count) => sum + count, 0);
  }
  private isHasBasket(): boolean {
    return this.seekedBasket?.isRuning() ?? false;
  }

  // ——— states of the work

  private rgStates(): void {
    const { FSM } = this;
    FSM.rgState(ST_SEEK_BASKET, this.stop, this.exeSeekBasket, null, this);
    FSM.rgState(ST_SEEK_PRODUCTION, this.inSeekProduction, this.exeSeekProduction, null, this);
    FSM.rgState(ST_TAKE_BRICK, null, this.exeTakeBrick, null, this);
    FSM.rgState(ST_GOTO_BASKET, this.stop, this.exeGotoBasket, null, this);
    FSM.rgState(ST_DOWN_BRICK, null, this.exeDownBrick, null, this);
    FSM.rgState(ST_GOTO_DISCARD, this.inGotoDiscard, this.exeGotoDiscard, null, this);
    FSM.rgState(ST_IDLE, this.stop, this.exeIdle, null, this);
  }
  private exeSeekBasket(): void {
    const basket = this.controller.seekOpenBasket(this);
    if (!basket) return;
    this.seekedBasket = basket;
    this.FSM.setNextState(ST_SEEK_PRODUCTION);
  }

  private inSeekProduction(): void {
    this.stop();
    this.curSelectProductionLine = null;
  }
  private exeSeekProduction(): void {
    if (this.missing <= 0) {
      this.FSM.setNextState(ST_GOTO_BASKET);
      return;
    }
    const line = this.controller.seekProductionLine(this);
    if (!line || line === this.curSelectProductionLine) return;
    this.curSelectProductionLine = line;
    this.setTarget(this.beside(line.getNearPos()), () => this.FSM.setNextState(ST_TAKE_BRICK));
  }
  /** Workers at the same place stand beside each other. */
  private beside({ x, y }: Point): Point {
    const side = this.controller.workers.indexOf(this) - 1;
    return { x: x + 10 * side, y: y - 13 * side };
  }

  private exeTakeBrick(dt: number): void {
    const line = this.curSelectProductionLine!;
    this.tryTakeBrick(line, dt);
    if (this.brickAmount >= this.maxAmount) this.FSM.setNextState(ST_GOTO_BASKET);
    else if (!line.isHasBrick()) this.FSM.setNextState(this.missing <= 0 ? ST_GOTO_BASKET : ST_SEEK_PRODUCTION);
  }
  private tryTakeBrick(line: ProductionLine, dt: number): void {
    this.brickUsedTime += dt;
    if (this.brickUsedTime < PACE || this.brickAmount >= this.maxAmount) return;
    const brick = line.pickUp(this.node);
    if (!brick) return;
    this.brickUsedTime = 0;
    this.takeBrick(brick);
  }

  private exeGotoBasket(): void {
    if (this.targetPos && this.isHasBasket()) return;
    if (!this.isHasBasket()) {
      this.seekedBasket = this.controller.seekOneNeedBasket(this) ?? null;
      if (!this.seekedBasket) {
        this.FSM.setNextState(ST_GOTO_DISCARD);
        return;
      }
    }
    this.setTarget(this.beside(this.seekedBasket!.getNearPos()), () => this.FSM.setNextState(ST_DOWN_BRICK));
  }
  private exeDownBrick(dt: number): void {
    this.putDowUsedTime += dt;
    if (this.putDowUsedTime < PACE) return;
    const found = this.isHasBasket() ? this.stack.searchBrick(this.seekedBasket!) : undefined;
    if (found) {
      this.putDowUsedTime = 0;
      this.downBrick(found.brick, found.row, found.col, found.index);
    } else if (this.brickAmount > 0) {
      // Another basket may need the bricks that this basket doesn't.
      this.seekedBasket = null;
      this.FSM.setNextState(ST_GOTO_BASKET);
    } else this.FSM.setNextState(ST_SEEK_BASKET);
  }

  private inGotoDiscard(): void {
    const { x, y, width } = this.controller.discardArena;
    this.bCanPutdownBrick = this.brickAmount === 0;
    if (this.bCanPutdownBrick) return;
    const bFull = this.controller.getCurHangingBaskets().some((basket) => basket.isFullLoad());
    this.showWorkerWord(bFull ? '满篮子还没送走，先撂下' : '没篮子要这种砖，先撂下', WORD);
    this.setTarget({ x: clamp(this.node.x, x - width / 2, x + width / 2), y }, () => {
      this.bCanPutdownBrick = true;
    });
  }
  private exeGotoDiscard(dt: number): void {
    if (!this.bCanPutdownBrick) return;
    this.discardUsedTime += dt;
    if (this.discardUsedTime < this.discardDuration) return;
    this.discardUsedTime = 0;
    const top = this.searchTopBrick();
    if (!top) {
      this.FSM.setNextState(ST_SEEK_BASKET);
      return;
    }
    const { brick, row, col, index } = top;
    this.downBrick(brick, row, col, index);
    stopTweens(brick);
    keepPlace(brick, this.controller.getNodeRoot());
    brick.zIndex = -this.node.y + 1;
    tween(brick)
      .jump(0.3, { x: brick.x - 50 * Math.sign(this.backSpine.scaleX), y: brick.y - 100 }, 50)
      .removeSelf()
      .start();
  }

  /** Whether the worker stands still until their state changes. */
  protected isStanding(): boolean {
    return this.isStateRest() || this.isBored();
  }
  private exeIdle(): void {
    if (this.isStanding()) return;
    const before = this.FSM.getLastState();
    this.FSM.setNextState(before > 0 && this.isHasBasket() ? before : ST_SEEK_BASKET);
  }
}
