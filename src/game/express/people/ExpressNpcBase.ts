import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { RichText } from '@/engine/richText';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { icon } from '@/kit/words';
import { BTTree } from '@/world/behaviour/BTTree';
import { keepPlace } from '@/world/stage/keepPlace';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { random, randomOne } from '@/zvframework/tools/random';
import type { ExpressGameCtl } from '../floor/ExpressGameCtl';
import { ring, sign } from '../floor/parts';
import type { ExpressNpcType } from '../kinds';
import type { ExpressNpcRow, ExpressReactionRow } from '../rows';
import type { vExpressBubble } from '../views/vExpressBubble';
import type { vExpressCircle } from '../views/vExpressCircle';
import type { Walker } from './actions';

export interface ExpressNpcContext {
  npcId: number;
  typeId: ExpressNpcType;
  gameCtl: ExpressGameCtl;
  parent: Node;
  /** Skips `childInit`, because the caller sets what this person wants. */
  bNotInit: boolean;
}

/** Scale of the figures. */
const FIGURE_SCALE = 0.5;
const DOOR_X = 370;
const WALK = 90;
/** Factor on the walking speed while a video makes the station popular. */
const RUSH_SPEED_FACTOR = 1.5;
/** Place of a held parcel on the figure. `more`: how much higher each further parcel lies. */
const HANDS = { x: -48, y: 104, more: 40 };
const HELD = 1.4;
/** Percent chance that a person says something after each stroll. */
const MUTTER_PERCENT = 22;
/** Design units between the head and what is said, while the ring of patience is shown. */
const ABOVE_RING = 50;
const CARRIES = { idle: 'banyun_idle02', move: 'banyun_walk02' };

/** A person in the station: moved by a behaviour tree, carries parcels, and shows signs over the head. */
export class ExpressNpcBase extends Node implements Walker {
  npcId = 0;
  typeId!: ExpressNpcType;
  gameCtl!: ExpressGameCtl;
  npcData!: ExpressNpcRow;
  spine!: Spine;
  readonly ai = new BTTree();

  /** `goodsNeeds`: the places whose parcels this customer wants. `goodsTakedArr`: those already handed over. */
  goodsNeeds: number[] = [];
  goodsTakedArr: number[] = [];
  nodeGoodses: Node[] = [];
  moveSpeed = WALK;
  bLeaveing = false;
  /** Id of the employee who serves this customer; 0 for none. */
  serviceStaffId = 0;
  /** Seconds of work since the last wage, for employees. */
  workTime = 0;

  viewCircle: vExpressCircle | null = null;
  bubble1: Node | null = null;
  dialog: vExpressBubble | null = null;
  title: Node | null = null;
  nodeAnger: Node | null = null;
  nodeScare: Node | null = null;
  private bWalks = false;

  init({ npcId, typeId, gameCtl, parent, bNotInit }: ExpressNpcContext): void {
    Object.assign(this, { npcId, typeId, gameCtl });
    this.setContentSize(72, 115).setAnchorPoint(0.5, 0);
    this.npcData = cfg.get_express_npc_db(npcId)!;
    parent.addChild(this);
    this.setPosition(DOOR_X, -random(90, 260));
    this.refreshZIndex();
    this.wear(this.npcData.spineId);
    if (gameCtl.panel.isCrazyIng()) this.enterCrazy();
    if (!bNotInit) this.childInit();
    this.createAiTree();
    this.ai.initDatabase();
  }
  /** Changes the figure. The new one looks in the same direction. */
  protected wear(spineId: string): void {
    const side = this.spine ? this.spine.scaleX : FIGURE_SCALE;
    if (this.spine) game.mgrPool.put(this.spine);
    this.spine = game.mgrPool.get('spine', spineId)!;
    this.addChild(this.spine, -1);
    this.spine.scaleX = side;
    this.spine.scaleY = FIGURE_SCALE;
    this.playIdleAnim();
  }

  // ——— for subclasses

  protected childInit(): void {}
  protected createAiTree(): void {}
  clickNpcCircle(): void {}
  isNeedService(_staffId: number): boolean {
    return false;
  }
  /** Called when the player taps a parcel. Returns whether this customer takes it. */
  clickShelves(_grid: number): boolean {
    return false;
  }
  takeGridGoodsOver(): void {}
  doUpgradeShelves(): void {}
  /**
   * An employee begins to serve this customer (`staffBeginHandle0`), has finished (`staffEndHandle0`), or has to leave before that (`staffCancel`).
   */
  staffBeginHandle0(): void {}
  staffEndHandle0(): void {}
  staffCancel(): void {
    this.serviceStaffId = 0;
  }
  /** Removes a dismissed employee. */
  doFire(): void {
    this.destroy();
  }
  /** Hides the signs of a customer who is done. */
  outGoods(): void {
    this.hideCircle();
    this.hideNpcBubble1();
  }

  // ——— walking

  tryUpate(dt: number): void {
    this.ai.update(dt);
  }
  getAIData<T>(key: string): T | undefined {
    return this.ai.database?.getData<T>(key);
  }
  setMoveTarget(point: Point): void {
    this.ai.database?.setData('target', point);
  }
  refreshZIndex(): void {
    this.zIndex = Math.round(-this.y);
  }
  getMoveSpeed(): number {
    return this.moveSpeed;
  }
  enterCrazy(): void {
    this.moveSpeed *= RUSH_SPEED_FACTOR;
  }
  setLeft(bLeft: boolean): void {
    this.spine.scaleX = (bLeft ? 1 : -1) * Math.abs(this.spine.scaleX);
  }
  playAnim(name: string): void {
    if (this.spine.skeleton.animation !== name) this.spine.play(name);
  }
  playIdleAnim(): void {
    this.bWalks = false;
    this.playAnim(this.nodeGoodses.length > 0 ? CARRIES.idle : this.npcData.idleAnim);
  }
  playMoveAnim(): void {
    this.bWalks = true;
    this.playAnim(this.nodeGoodses.length > 0 ? CARRIES.move : this.npcData.moveAnim);
  }
  toLeave(): void {
    this.bLeaveing = true;
    this.hideCircle();
    this.hideNpcBubble1();
  }

  // ——— parcels

  getGoodsNeedsStr(): string {
    return this.goodsNeeds.map((grid) => game.mgrExpress.getGoodsRowColStr(grid)).join(' ');
  }
  getCurGoodsNeed(): number | undefined {
    return this.goodsNeeds.find((grid) => !this.goodsTakedArr.includes(grid));
  }
  isTakeAllGoods(): boolean {
    return this.getCurGoodsNeed() === undefined;
  }
  /** Keeps the wanted parcels for this customer. */
  addAllGoodsConnect(): void {
    for (const grid of this.goodsNeeds) this.gameCtl.shelves.connect(grid, this.npcId);
  }
  takeGridGoods(grid: number): void {
    const goods = this.gameCtl.shelves.takeGoods(grid, this.npcId);
    if (goods) this.takeGoodsByNodeAndIdx(goods, grid);
    else {
      // Counts a missing parcel as taken, because the customer would wait for it for ever.
      this.goodsTakedArr.push(grid);
      this.takeGridGoodsOver();
    }
  }
  takeGoodsByNodeAndIdx(node: Node, grid: number): void {
    this.goodsTakedArr.push(grid);
    this.takeGoodsByNode(node);
  }
  /** Throws a parcel into this person's hands. It turns in the air, and some parcels have a sound. */
  takeGoodsByNode(node: Node): void {
    stopTweens(node);
    this.gather(node);
    ring(node);
    const scale = this.getTakedGoodsScale();
    const flight = tween(node).jump(0.5, this.getTakedGoodsEndP(this.nodeGoodses.length - 1), 50 / FIGURE_SCALE);
    tween(node)
      .parallel(tween(node).to(0.5, { scale }), tween(node).to(0.5, { angle: -360 }), flight)
      .set({ angle: 0 })
      .call(() => this.takeGridGoodsOver())
      .start();
  }
  /** Fixes a parcel to the figure. It counts as held while it is still in the air. */
  protected gather(node: Node): void {
    keepPlace(node, this.spine);
    node.scale = 1 / FIGURE_SCALE;
    node.zIndex = this.nodeGoodses.length;
    this.nodeGoodses.push(node);
    this.refreshGoodsHand();
  }
  getTakedGoodsEndP(n: number): Point {
    return { x: HANDS.x, y: HANDS.y + HANDS.more * n };
  }
  getTakedGoodsScale(): number {
    return HELD;
  }
  /** Plays the animation for full or for empty hands. */
  refreshGoodsHand(): void {
    if (this.bWalks) this.playMoveAnim();
    else this.playIdleAnim();
  }
  protected dropAll(): void {
    for (const node of this.nodeGoodses) this.gameCtl.putPoolNode('goods', node);
    this.nodeGoodses = [];
  }
  /** Some customers unpack at once, and leave the wrapping on the floor. */
  tryThrowRubbish(): void {
    if (this.nodeGoodses.length === 0 || !game.mgrExpress.isOpenRecycle() || random(100) > this.npcData.radioThrowRubbish) return;
    for (const node of this.nodeGoodses) this.gameCtl.recycle.throwRubbish(node.toWorld());
    this.dropAll();
    this.refreshGoodsHand();
  }

  // ——— signs and speech above the head

  private overHead(x = 0, y = 0): Point {
    return { x, y: this.npcData.height + y };
  }
  showCircle(): void {
    this.viewCircle ??= this.addChild(game.mgrDirector.createView('vExpressCircle', { npc: this }) as vExpressCircle, 2);
    this.viewCircle.position = this.overHead(0, -4);
    this.viewCircle.active = true;
  }
  hideCircle(): void {
    if (this.viewCircle) this.viewCircle.active = false;
  }
  isCircleShowIng(): boolean {
    return this.viewCircle?.active ?? false;
  }
  showGoodsNeed(): void {
    const wanted = this.goodsNeeds.filter((grid) => !this.goodsTakedArr.includes(grid));
    this.showNpcBubble1(`帮我拿一下快递${wanted.map((grid) => `<color=#c22490>${game.mgrExpress.getGoodsRowColStr(grid)}</c>`).join(' ')}`);
  }
  showNpcBubble1(text: string): void {
    const bubble = this.bubble1 ?? this.gameCtl.getPoolNode('bubble1');
    bubble.getComponentInChildren(RichText)!.string = text;
    if (!this.bubble1) this.gameCtl.speech.say(bubble, this, this.npcData.height + 6);
    this.bubble1 = bubble;
  }
  hideNpcBubble1(): void {
    if (this.bubble1) this.gameCtl.putPoolNode('bubble1', this.bubble1);
    this.bubble1 = null;
  }
  hideAllExceptScare(): void {
    this.hideCircle();
    this.hideNpcBubble1();
    this.destoryDialogue();
    if (this.title) this.title.active = false;
    if (this.nodeAnger) this.nodeAnger.active = false;
  }
  addScare(): void {
    this.nodeScare ??= this.addChild(sign(icon('face-screaming-in-fear', 34)), 4);
    this.nodeScare.position = this.overHead(0, 24);
    this.nodeScare.active = true;
  }
  hideScare(): void {
    if (this.nodeScare) this.nodeScare.active = false;
  }
  addAnger(): void {
    this.nodeAnger ??= this.addChild(sign(icon('anger-symbol', 36)), 4);
    const { nodeAnger } = this;
    nodeAnger.position = this.overHead(-15, -20);
    nodeAnger.active = true;
    nodeAnger.scale = 0;
    stopTweens(nodeAnger);
    tween(nodeAnger)
      .to(0.2, { scale: 1 }, ease.backOut)
      .call(() => this.pulse(nodeAnger))
      .start();
  }
  private pulse(mark: Node): void {
    tween(mark)
      .parallel(tween(mark).to(0.2, { scale: 0.8 }).to(0.2, { scale: 1 }).repeat(4))
      .to(0.2, { scale: 0 }, ease.backIn)
      .set({ scale: 1, active: false })
      .start();
  }

  /** Design units above the head at which speech begins. */
  protected get wordsAt(): number {
    return this.isCircleShowIng() ? ABOVE_RING : 4;
  }
  showDialogue(text: string, seconds = 2): void {
    this.destoryDialogue();
    const dialog = game.mgrDirector.createView('vExpressBubble') as vExpressBubble;
    dialog.setStr(text || '没有找到对话!');
    this.gameCtl.speech.say(dialog, this, this.npcData.height + this.wordsAt);
    dialog.scale = 0;
    this.dialog = dialog;
    tween(dialog as Node)
      .to(0.3, { scale: 1 }, ease.backOut)
      .delay(Math.max(0, seconds - 0.3))
      .to(0.3, { scale: 0 }, ease.backIn)
      .call(() => this.destoryDialogue())
      .start();
  }
  /** Says a line now and then, if no customer is saying anything important. */
  mutter(): void {
    const { mutters } = this.npcData;
    if (!this.dialog && mutters.length > 0 && random(100) < MUTTER_PERCENT && this.gameCtl.isQuiet()) this.showDialogue(randomOne(mutters)!);
  }
  destoryDialogue(): void {
    this.dialog?.destroy();
    this.dialog = null;
  }
  protected react(occasion: ExpressReactionRow['id']): void {
    this.showDialogue(randomOne(cfg.get_express_reaction_db(occasion)?.lines) ?? '');
  }
  cry(): void {
    this.react('scared');
  }
  playBubbleSuc(): void {
    this.react('served');
  }
  playBubbleFail(): void {
    this.react('failed');
  }
  playBubbleCircleRunEnd(): void {
    this.react('waited');
  }
  /** `bMay`: whether the customer's parcel may be sent. */
  playBubbleSendRight(bMay: boolean): void {
    this.react(bMay ? 'sendRight' : 'keepRight');
  }
  playBubbleSendWrong(bMay: boolean): void {
    this.react(bMay ? 'keepWrong' : 'sendWrong');
  }

  showNpcTitle(text: string): void {
    this.title ??= this.addChild(this.gameCtl.generateTitleNode(), 200);
    this.title.position = this.overHead();
    this.title.active = true;
    this.gameCtl.setTitle(this.title, text);
  }

  // ——— touches

  checkClick(touch: Touch): boolean {
    return this.checkSigns(touch) || this.checkBody(touch);
  }
  /** Handles a touch on the signs over the head, which come before anything behind them. */
  checkSigns(touch: Touch): boolean {
    const at = touch.getLocation();
    if (this.nodeScare?.active && !this.dialog && this.nodeScare.hitTest(at)) this.gameCtl.clickNpcScare(this);
    else if (this.title?.active && this.title.children[0]!.hitTest(at)) this.gameCtl.clickNpcTitle(this);
    else if (this.isCircleShowIng() && this.viewCircle!.checkClick(at)) this.gameCtl.clickNpcCircle(this);
    else return false;
    return true;
  }
  /** Handles a touch on the body. It serves a waiting customer, and passes through all others. */
  checkBody(touch: Touch): boolean {
    if (!this.isCircleShowIng() || !this.hitTest(touch.getLocation())) return false;
    this.gameCtl.clickNpcCircle(this);
    return true;
  }

  protected override onDestroy(): void {
    this.dropAll();
    this.hideNpcBubble1();
    this.destoryDialogue();
    this.ai.reset();
    game.mgrPool.put(this.spine);
    this.gameCtl.removeNpc(this);
  }
}
