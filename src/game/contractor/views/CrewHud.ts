import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';
import { contains, type Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import type { All, Piece } from '@/kit/piece';
import { color, textStyles } from '@/kit/style';
import type { HangingBasket } from '@/world/carrying/HangingBasket';
import { Overseer } from '@/world/stage/overseer';
import type { Room } from '@/world/stage/thought';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { SOUND } from '@/zvframework/sounds';
import { clamp, sortArrayByField, sum } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type { ContracterMoveBrickBuffRow } from '../rows';
import { BRICK, fairWageOf } from '../SplitOfWages';
import { ComContracterMoveBrick } from '../site/ComContracterMoveBrick';
import type { beginning, crewHudParts, finish, inHand, slot, way } from '../site/crewHudParts';
import { type MoveBrickWorker, WORN } from '../site/MoveBrickWorker';
import { moods, type WorkerState } from '../site/moods';
import { toolDoes } from '../toolDoes';
import { LEAST } from '../wageSplit';

export const AUTO = 'video_auto_out_basket';
/** Seconds for which all baskets are full before 雷叔, the foreman, reminds the player. */
const REMINDER_DELAY = 4;
/** The horn: seconds for which workers hurry, energy that it takes (of 100), and seconds until it can be used again. */
const HORN = { hurries: 8, takes: 15, rests: 25 } as const;
/** `PICKED`: scale of the slot whose tool is in hand. `OVER_SLOT`: height of the tool's text above the middle of the slot. */
const PICKED = 1.14;
const OVER_SLOT = 74;
/** Seconds after a tap on a used-up tool in which a tap on a worker's card counts as an attempt to give that tool. */
const REACHES = 3;
/** Size of a tool under the finger. */
const DRAGGED = { width: 84, height: 54 };

/** Distance beside a worker at which a tap still means them, because workers walk about. */
const TAP_MARGIN = 44;

/** Whether a point of the screen lies on a node whose feet are in the middle of its lower edge. */
const standsAt = (node: Node, screen: Point, headroom = 0): boolean => {
  const { x, y } = node.toLocal(screen);
  return Math.abs(x) <= node.width / 2 && y >= -12 && y <= node.height + headroom;
};
/** Distance of a point of the screen from the middle of a standing figure, between feet and hat. */
const awayFrom = (node: Node, screen: Point): number => {
  const { x, y } = node.toLocal(screen);
  return Math.hypot(x, y - clamp(y, 0, node.height));
};

/** Sends off all full baskets. Returns whether there were any. */
function sendOff(baskets: readonly HangingBasket[]): boolean {
  const full = baskets.filter((basket) => basket.isFullLoad());
  for (const basket of full) basket.clickFullLoad();
  return full.length > 0;
}

type Parts = All<ReturnType<typeof crewHudParts>> &
  All<
    [
      ReturnType<typeof beginning>,
      ReturnType<typeof way>,
      ReturnType<typeof finish>,
      ReturnType<typeof inHand>,
      ReturnType<typeof slot<1>>,
      ReturnType<typeof slot<2>>,
      ReturnType<typeof slot<3>>,
    ]
  >;

/**
 * The screen of a contractor's site, with the workers' cards, tools and buttons. The player carries no bricks, but sends off baskets and gives the
 * workers tools and rests.
 */
export abstract class CrewHud extends dialog<Piece<Parts>, object>() {
  controller!: ComContracterMoveBrick;
  bStartWorking = false;
  bStopWorking = false;
  bAutoHangingBasket = false;
  readonly video_auto_out_basket = AUTO;
  /** Mood → picture of a face on a worker's card. */
  readonly state2icon = Object.fromEntries(
    Object.entries(moods).map(([mood, { icon }]) => [mood, `2d/ui/engineeringMoveBrick/state${icon}`]),
  ) as Record<WorkerState, string>;
  /** Moods that the cards show. */
  private readonly faces: WorkerState[] = [];
  /** Seconds left in which a tap on a card counts as an attempt to give a used-up tool. */
  private reaches = 0;
  private bTouch = false;
  private curDragBuffNode: Node | null = null;
  private curDragBuffIndex = -1;
  /** Slot that was tapped: its tool goes to the worker who is tapped next. −1 for none. */
  private pickedIndex = -1;
  private overseer!: Overseer;
  /** Seconds until the horn can be used again. */
  protected hornRests = 0;
  private bShouts = false;
  private stuckTime = 0;
  /** Whether the job was settled: that happens once, however it ends. */
  protected bSettled = false;

  /** Name of the online setting that keeps the foreman away. */
  protected abstract readonly noOverseer: string;
  /** The tool in a slot; undefined for an empty one, and for an index without a slot. */
  protected abstract toolAt(index: number): ContracterMoveBrickBuffRow | undefined;
  abstract useTool(index: number): void;
  protected abstract readonly remarks: readonly string[];

  override _isFullscreenDialog(): boolean {
    return true;
  }
  /** One picture is enough to load its whole sheet. Figures are loaded before the site asks for their bones. */
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const pictures = ['game/bricks/belt', 'game/crew/ground', 'game/crew/barrow', 'portrait/NPCGongtou/talk', '2d/ui/engineeringMoveBrick/state1'];
    const figures = [...game.mgrContracter.getCanUseWorders().map((id) => cfg.get_worker_db(id)!.spineId), 'bq_xinqing', ...this.visitors];
    return [
      ...pictures.map((path) => ({ path, assetType: ASSET.spriteFrame })),
      ...figures.map((id) => ({ path: cfg.get_spine_db(id)!.jsonFileName, assetType: ASSET.skeleton })),
    ];
  }
  protected get visitors(): readonly string[] {
    return [];
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    game.mgrSound.play(SOUND.workBegins);
    this.overseer = new Overseer(this, this.noOverseer);
    this.showHorn();
    this.controller = this.nodeRoot.getComponent(ComContracterMoveBrick)!;
    this.controller.tryStart(this);
    for (const [i, { card }] of this.seats.entries()) {
      card.active = i < this.controller.workers.length;
      if (card.active) this.fillHead(i);
    }
    registerTouchHandler(this.nodeRoot, (touch) => this.onTouchRoot(touch));
    // No worker can be sent to rest before the work begins.
    registerTouchHandler(this.nodeBlock, () => {});
    this.offer(this.buttonAutoHangingBasket.node, AUTO);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuc });
  }
  protected offer(node: Node, adEventId: string): void {
    node.active = game.mgrAd.preCheckCanTriggerAdEvent(adEventId);
    if (node.active) game.mgrSdk.statisVideoPointEvent(adEventId, 1);
  }
  protected onMsgAdvSuc({ adEventId }: VideoSeen): void {
    if (adEventId !== AUTO) return;
    this.bAutoHangingBasket = true;
    game.mgrTip.showMsgTip('有人帮你看着篮子，装满一个送走一个');
    this.buttonAutoHangingBasket.node.active = false;
  }
  onTouchButtonAutoHangingBasket(): void {
    game.mgrAd.triggerAdEvent(AUTO, {}, true);
  }

  onTouchButtonStart(): void {
    if (!this.bStartWorking) this.begin();
  }
  begin(): void {
    this.nodeBlock.active = false;
    this.bStartWorking = true;
  }
  stopWorking(): void {
    this.bStopWorking = true;
  }
  playWorking(): void {
    this.bStopWorking = false;
  }

  // ——— readings

  override update(dt: number): void {
    if (!this.controller) return;
    this.remind(dt);
    this.hornRests -= dt;
    this.reaches -= dt;
    this.showHorn();
    for (const i of this.controller.workers.keys()) this.fillOneWorker(i);
    this.updateProgress();
  }
  /** Reminds the player of full baskets: while all of them are full, no worker can go on. */
  private remind(dt: number): void {
    const baskets = this.controller.getCurHangingBaskets();
    const stuck = this.bStartWorking && !this.bStopWorking && baskets.length > 0 && baskets.every((basket) => basket.isFullLoad());
    this.stuckTime = stuck ? this.stuckTime + dt : 0;
    if (this.stuckTime < REMINDER_DELAY || !this.canShout) return;
    this.stuckTime = 0;
    this.showOverseerDialogue('篮子全满了，点“走你”！');
  }
  /** Room for the workers' bubbles: beside their cards, below the progress of the work, and above what hangs on the baskets. */
  get roomToSpeak(): Room {
    const { x, width } = this.nodeWorkers.worldBounds;
    const words = this.controller.getCurHangingBaskets().flatMap(({ face }) => face ?? []);
    return { left: x + width, top: this.nodeProgressText.worldBounds.y, words };
  }
  private get seats() {
    return [
      {
        card: this.nodeState1,
        head: this.spriteIcon1,
        name: this.labelWorkerName1,
        mood: this.labelMood1,
        bar: this.progressBarWorker1,
        face: this.spriteStateIcon1,
      },
      {
        card: this.nodeState2,
        head: this.spriteIcon2,
        name: this.labelWorkerName2,
        mood: this.labelMood2,
        bar: this.progressBarWorker2,
        face: this.spriteStateIcon2,
      },
      {
        card: this.nodeState3,
        head: this.spriteIcon3,
        name: this.labelWorkerName3,
        mood: this.labelMood3,
        bar: this.progressBarWorker3,
        face: this.spriteStateIcon3,
      },
    ];
  }
  private fillHead(index: number): void {
    const { headIcon, name } = cfg.get_worker_db(this.controller.workers[index]!.workerId)!;
    const { head, name: label } = this.seats[index]!;
    head.loadSpriteFrame(headIcon);
    label.string = name;
  }
  fillOneWorker(index: number): void {
    const { energy, workerState, helped, bNeedsRest, bSleeps } = this.controller.workers[index]!;
    const { card, bar, mood, face } = this.seats[index]!;
    // A tired worker regains energy too, but can't use it before they are lively again. So their bar is short and red.
    bar.progress = (bNeedsRest ? Math.min(energy, WORN) : energy) / 100;
    bar.bar!.color = bNeedsRest ? color.tomato : energy > 55 ? color.leaf : color.food;
    const says = bNeedsRest ? '该歇' : bSleeps ? '睡着' : helped || moods[workerState].says;
    if (this.faces[index] !== workerState) {
      this.faces[index] = workerState;
      face.loadSpriteFrame(this.state2icon[workerState]);
    }
    if (mood.string === says) return;
    mood.string = says;
    mood.node.color = bNeedsRest ? color.tomatoDark : helped ? color.leafDark : textStyles.note.color;
    if (bNeedsRest) CustomTween.callOut(card);
  }
  /** Called with the seconds left. Only shifts show them. */
  showTime(_seconds: number): void {}
  updateProgress(): void {
    const { curProgress: progress } = this.controller;
    const words = `${progress}%`;
    if (this.labelProgress.string === words) return;
    this.labelProgress.string = words;
    const { x, width } = this.nodeProgressStandard;
    const part = Math.min(100, progress) / 100;
    this.progressBarWay.progress = part;
    this.nodeProgressPoint.x = x - width / 2 + width * part;
    this.nodeProgressText.x = this.nodeProgressPoint.x;
  }
  /** Lets the bricks of a full basket fly to the barrow that shows the progress. */
  onBasketSent({ nodeRes, orderItems }: HangingBasket): void {
    this.keepIncome();
    const [brickId] = orderItems.keys();
    const { icon } = cfg.get_move_brick_brick_db(brickId!)!;
    const arrived = () => this.isValid && game.mgrTip.playNodeGhost(this.nodeProgressPoint);
    game.mgrTip.showItemBoomTo(icon, 24, 13, nodeRes.toWorld({ x: 0, y: 30 }), this.nodeProgressPoint.toWorld({ x: 0, y: 14 }), 8, arrived, true);
  }

  // ——— the foreman

  /** The foreman shouts, and workers with energy hurry. */
  onTouchButtonHorn(): void {
    if (!this.bStartWorking) return;
    this.hornRests = HORN.rests;
    this.showOverseerDialogue(randomOne(this.remarks)!);
    for (const worker of this.controller.workers) if (worker.bHears) worker.hearHorn(HORN.hurries, HORN.takes);
  }
  showOverseerDialogue(text: string): void {
    this.bShouts = true;
    this.showHorn();
    this.overseer.says(text, () => {
      this.bShouts = false;
    });
  }
  /** Called when a heavy load has taken all energy of a worker. */
  onWornOut(): void {}
  /** Called when the shift gets some extra seconds because so little is missing. */
  onStays(_seconds: number): void {}
  protected get canShout(): boolean {
    return this.overseer.isThere && !this.bShouts;
  }
  /** The horn needs the foreman, and a pause after each use. */
  private showHorn(): void {
    this.buttonHorn.node.active = this.canShout && this.hornRests <= 0;
  }

  // ——— touches

  private onTouchRoot(touch: Touch): void {
    const at = touch.getLocation();
    if (touch.bBegin) this.onTouchBegin(at);
    else if (touch.bMove) this.onTouchMove(touch);
    else {
      if (this.curDragBuffNode && !touch.isClick()) this.drop(at);
      this.dropIcon();
      if (touch.isClick()) this.onTap(at);
    }
  }
  /**
   * Takes the tool of a slot in hand and says what it does. The tool stays in hand until a worker gets it, or until a tap on the ground puts it back.
   */
  protected pick(index: number): void {
    this.reaches = 0;
    this.pickedIndex = index;
    for (const [i, slot] of this.slots.entries()) slot.scale = i === this.pickedIndex ? PICKED : 1;
    const tool = this.toolAt(this.pickedIndex);
    this.nodeInHand.active = tool !== undefined;
    if (!tool) return;
    this.nodeInHand.position = this.nodeInHand.parent!.toLocal(this.slots[this.pickedIndex]!.toWorld({ x: 0, y: OVER_SLOT - this.sunk }));
    this.labelInHand.string = `${toolDoes(tool)}，点个人给他`;
  }
  protected onTap(at: Point): void {
    const seat = this.workerOfCard(at);
    if (seat) {
      if (this.give(seat, this.pickedIndex)) return;
      if (this.reaches > 0 && !seat.bNeedsRest) this.missTool(seat);
      else this.onTapCard(seat);
      return;
    }
    const baskets = this.controller.getCurHangingBaskets();
    // The tap was for the basket, and not for a worker in front of it.
    if (sendOff(baskets.filter(({ nodeRes }) => standsAt(nodeRes, at, 20)))) return;
    const index = this.slotAt(at);
    if (this.toolAt(index)) this.pick(index);
    else if (index >= 0) this.reaches = REACHES;
    const worker = this.workerNear(at);
    if (!worker) {
      if (!this.isOverTools(at)) this.pick(-1);
      return;
    }
    const onGround = this.controller.nodeRoot.toLocal(at);
    const bForBasket = baskets.some((basket) => basket.isAt(onGround));
    const meant = this.basketsMeant(at);
    if (this.give(worker, this.pickedIndex)) this.onToolGiven();
    else if (meant.length > 0) sendOff(meant);
    else if (!bForBasket || standsAt(worker.node, at)) this.onTapWorker(worker, !bForBasket);
  }
  /** Baskets meant by a tap: on the sign, or anywhere on a basket that is full or leaving, because players often tap twice. */
  private basketsMeant(at: Point): HangingBasket[] {
    const onGround = this.controller.nodeRoot.toLocal(at);
    const bAround = (basket: HangingBasket) => !basket.isRuning() && basket.isAt(onGround);
    return this.controller.getCurHangingBaskets().filter((basket) => (basket.face && contains(basket.face, at)) || bAround(basket));
  }
  /** Called when the player taps a used-up tool and then a worker's card. The worker asks for another tool, and isn't sent to rest. */
  private missTool(worker: MoveBrickWorker): void {
    this.reaches = 0;
    worker.showWorkerWord('这样用完了，换一样？', 1.8);
  }
  /** Called for the button over a worker's head. If a basket's sign hangs in front of it, the basket is meant. */
  onTapRest(worker: MoveBrickWorker, at: Point): void {
    const meant = this.basketsMeant(at);
    if (meant.length === 0) worker.onTouchButtonRest();
    else sendOff(meant);
  }
  /**
   * A tap on a red card sends its worker to rest, and one on the card of a sleeper wakes them. Other workers don't rest, because the tap may have
   * been for a tool.
   */
  protected onTapCard(worker: MoveBrickWorker): void {
    if (!this.bStartWorking) return;
    if (worker.bSleeps) worker.wake();
    else if (worker.isStateRest()) worker.showWorkerWord('茶还烫，就来', 1.8);
    else if (worker.bTakesRest) worker.rest();
    else worker.showWorkerWord('我还有劲，先不歇', 1.8);
  }
  /** The first tap on a worker asks about a rest, and the second one sends them. `bSure`: the tap can't have been meant for a basket. */
  protected onTapWorker(worker: MoveBrickWorker, bSure: boolean): void {
    if (bSure && worker.nodeButtonRest.active) worker.onTouchButtonRest();
    else if (!worker.isStateRest()) worker.showButtonRest();
  }

  private get slots(): Node[] {
    return [this.nodeIItem1, this.nodeIItem2, this.nodeIItem3];
  }
  /** Height by which the slots have slid down while new tools come. Taps are compared with the usual place of the slots. */
  protected get sunk(): number {
    return 0;
  }
  /** Whether a finger is on the slots for tools, even on an empty one. A finger that begins there doesn't move the view. */
  private isOverTools({ x, y }: Point): boolean {
    return this.slots.some(({ parent }) => parent?.activeInHierarchy && parent.hitTest({ x, y: y + this.sunk }));
  }
  private slotAt({ x, y }: Point): number {
    return this.slots.findIndex((node) => node.activeInHierarchy && node.hitTest({ x, y: y + this.sunk }));
  }
  private onTouchBegin(at: Point): void {
    this.bTouch = !this.isOverTools(at);
    const index = this.slotAt(at);
    const tool = this.toolAt(index);
    if (!tool) return;
    this.curDragBuffIndex = index;
    this.curDragBuffNode = this.addChild(picture(tool.icon, { width: DRAGGED.height, height: DRAGGED.height }), 1000);
    this.curDragBuffNode.position = this.toLocal(at);
    // The tool swings under the finger.
    tween(this.curDragBuffNode).to(0.25, { angle: 12 }).to(0.5, { angle: -12 }).to(0.25, { angle: 0 }).repeat().start();
  }
  private onTouchMove(touch: Touch): void {
    const at = touch.getLocation();
    if (this.curDragBuffNode) {
      this.curDragBuffNode.position = this.toLocal(at);
      const under = this.workerUnder(at);
      for (const worker of this.controller.workers) worker.nodeRing.active = worker === under;
    } else if (this.bTouch) this.pan(touch.getDeltaX(), touch.getDeltaY());
  }
  /** Moves the view over the site, as far as there is something to see. */
  pan(dx: number, dy: number): void {
    const { nodeCamera, nodeBg, camera } = this.controller;
    const { fullWidth, fullHeight } = game.mgrDirector;
    const reach = (size: number, screen: number) => Math.max(0, size - screen) / 2;
    const [x, y] = [reach(nodeBg.width, fullWidth), reach(nodeBg.height, fullHeight)];
    camera.lookAt(clamp(nodeCamera.x - dx, -x, x), clamp(nodeCamera.y - dy, -y, y));
  }
  /** The nearest worker within reach of a finger; none if the finger is on the slots. */
  private workerNear(at: Point): MoveBrickWorker | undefined {
    if (this.isOverTools(at)) return undefined;
    const away = this.controller.workers.map((worker) => ({ worker, far: awayFrom(worker.node, at) - worker.node.width / 2 }));
    return sortArrayByField(away, 'far').find(({ far }) => far <= TAP_MARGIN)?.worker;
  }
  private workerOfCard(at: Point): MoveBrickWorker | undefined {
    return this.controller.workers[this.seats.findIndex(({ card }) => card.active && card.hitTest(at))];
  }
  /** The worker under a finger, or the worker whose card is under the finger. */
  private workerUnder(at: Point): MoveBrickWorker | undefined {
    return this.workerOfCard(at) ?? this.workerNear(at);
  }
  private drop(at: Point): void {
    const worker = this.workerUnder(at);
    if (worker && this.give(worker, this.curDragBuffIndex) && !this.workerOfCard(at)) this.onToolGiven();
  }
  /** Gives a worker the tool of a slot. Returns whether the slot had a tool. */
  private give(worker: MoveBrickWorker, index: number): boolean {
    const tool = this.toolAt(index);
    if (!tool) return false;
    this.pick(-1);
    this.useTool(index);
    worker.addbuff(tool.id);
    return true;
  }
  protected onToolGiven(): void {}
  private dropIcon(): void {
    for (const worker of this.controller.workers) worker.nodeRing.active = false;
    this.bTouch = false;
    if (!this.curDragBuffNode) return;
    stopTweens(this.curDragBuffNode);
    this.curDragBuffNode.destroy();
    this.curDragBuffNode = null;
  }

  protected fillSlot(index: number, tool: ContracterMoveBrickBuffRow | undefined, tag: string, bUsed: boolean): void {
    const slots = [
      {
        picture: this.spriteItem1,
        name: this.labelItemName1,
        does: this.labelDoes1,
        label: this.labelItem1,
        tag: this.nodeTag1,
        used: this.nodeUsed1,
      },
      {
        picture: this.spriteItem2,
        name: this.labelItemName2,
        does: this.labelDoes2,
        label: this.labelItem2,
        tag: this.nodeTag2,
        used: this.nodeUsed2,
      },
      {
        picture: this.spriteItem3,
        name: this.labelItemName3,
        does: this.labelDoes3,
        label: this.labelItem3,
        tag: this.nodeTag3,
        used: this.nodeUsed3,
      },
    ];
    const one = slots[index]!;
    one.picture.node.active = tool !== undefined;
    if (tool) one.picture.loadSpriteFrame(tool.icon);
    one.name.string = tool?.name ?? '';
    one.does.string = tool ? (toolDoes(tool).split('，')[0] ?? '') : '';
    one.label.string = tag;
    one.tag.active = tool !== undefined && !bUsed;
    one.used.active = bUsed;
  }

  // ——— the end

  /** Worker → bricks moved, in the order of the site. */
  get movedByWorkers(): Map<string, number> {
    return new Map(this.controller.workers.map(({ workerId, movedBrickAmount }) => [workerId, movedBrickAmount]));
  }
  /** 元 to pay beside the wages. */
  protected abstract get deduction(): number;
  protected abstract readonly bLongTerm: boolean;
  /** Game seconds of this job by which the clock must still move on. */
  protected get workedSeconds(): number {
    return 0;
  }
  /** 元 left for the player if each worker gets the lowest wage. */
  protected get income(): number {
    const moved = [...this.movedByWorkers.values()];
    return BRICK * sum(moved) - LEAST * moved.length - this.deduction;
  }
  /** The income without the money that the player put in. */
  protected get profit(): number {
    return Math.round(this.income - game.mgrContracter.getOpenBond());
  }
  /** Saves the earnings so far, so that closing the game costs no money. Fair wages are already taken off, so that it costs no loyalty either. */
  private keepIncome(bBilled = false): void {
    const { bLongTerm, workedSeconds: worked } = this;
    const income = this.income - sum([...this.movedByWorkers.values()].map((bricks) => fairWageOf(bricks) - LEAST));
    // Tasks count a shift when its bill opens, and a day of the long project when its bill is closed.
    game.mgrContracter.noteIncome({ income, bLongTerm, worked, bTold: bBilled && !bLongTerm });
  }
  /** Called when the game closes the site. */
  override onForcedClose(): void {
    if (this.bSettled) return;
    this.bSettled = true;
    this.keepIncome();
    game.mgrContracter.closeOpenWork();
  }
  /** Called when the time of the site is over. */
  endShift(): void {
    this.settlement();
  }
  settlement(): void {
    if (this.bSettled) return;
    this.bSettled = true;
    this.bStopWorking = true;
    this.keepIncome(true);
    this.openResult();
  }
  protected abstract openResult(): void;
}
