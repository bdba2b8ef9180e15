import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point, Rect } from '@/engine/geometry';
import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { ProgressBar } from '@/engine/progressBar';
import { Sprite } from '@/engine/sprite';
import { stopTweens, type Tween, tween } from '@/engine/tween';
import type { MoveBrickBasketRow } from '@/game/bricks/rows';
import { tellDeed } from '@/world/deeds';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { random } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { keepPlace } from '../stage/keepPlace';
import type { Brick } from './Brick';
import type { BrickSite } from './BrickSite';
import { SIGN } from './basketNode';

export const ST_INIT = 1;
export const ST_RUNING = 2;
export const ST_FAILED = 3;
export const ST_SUCCESS = 4;
export const ST_OUT = 5;
export const ST_FULL_LOAD = 6;

interface OrderItem {
  brickId: number;
  needAmount: number;
  haveAmount: number;
}

/** Distance from which a basket comes, and to which it goes. */
const SWING = 1000;
/** Order of drawing for signs at sites with a crew: before all people, who stand one behind the other. */
const IN_FRONT = 1000;

/**
 * The part of a carrier that signs must not cover, measured from the feet: from the belt, over which the load is held, up to the helmet. `side`: half
 * its width.
 */
const BODY = { belt: 26, helmet: 146, side: 54 };
/** Lowest height of a sign that leaves the bricks in the basket free. */
const LOWEST = 44;
/** From the middle of a sign to the upper end of the clock on it. */
const CLOCK = 38;
/** How quickly a sign moves aside and grows. `NEXT`: its scale if the basket gets the next brick. */
const RISES = 10;
const NEXT = 1.25;
/** Opacity of a sign while its basket swings in and takes nothing yet. */
const SWINGING_OPACITY = 190;
/** Half the width of the planks, and how far a tap may miss them above or below. */
const [PLANKS, MISSES] = [76, 16];
/** Room for the button of a full basket, which grows and shrinks. */
const BUTTON = { width: 104, height: 54 };

/** A basket on the crane with an order: it swings in, takes the bricks that it wants, pays, and swings out. */
export class HangingBasket {
  readonly basketData: MoveBrickBasketRow;
  /** The wanted bricks, by brick id, the smallest id first. */
  readonly orderItems = new Map<number, OrderItem>();
  rewardAmount = 0;
  timeDuration = 0;
  timeLeft = 0;
  nodeRes!: Node;
  posNode!: Node;
  brickRoot!: Node;
  moneyNode!: Node;
  private sign!: Node;
  /** Sign and button at a site with a crew, where they are drawn before all people; null elsewhere. */
  private signs: Node | null = null;
  moneyLabel!: Label;
  private readonly brickLines = new Map<number, Node>();
  private progressBar!: ProgressBar;
  private nodeFullLoad!: Node | null;
  private rigibodyNode!: Node;
  /** The movement with which the basket swings in or out. It runs by the time of the site, and stops when the site does. */
  private way: Tween<Node> | null = null;
  private readonly FSM = new SFSM();

  constructor(
    readonly basketId: number,
    readonly controller: BrickSite,
    readonly bAddFullLoadState = false,
  ) {
    this.basketData = cfg.get_move_brick_basket_db(basketId)!;
    this.FSM.rgState(ST_INIT, this.inInit, this.move, null, this);
    this.FSM.rgState(ST_RUNING, null, this.exeRuning, null, this);
    this.FSM.rgState(ST_FAILED, this.inFailed, null, null, this);
    this.FSM.rgState(ST_SUCCESS, this.inSuccess, null, null, this);
    this.FSM.rgState(ST_OUT, this.inOut, this.move, null, this);
    this.FSM.rgState(ST_FULL_LOAD, this.inFullLoad, null, this.outFullLoad, this);
    this.FSM.setNextState(ST_INIT);
    this.FSM.update(0);
  }

  tryUpdate(dt: number): void {
    this.FSM.update(dt);
    if (this.signs) this.signs.position = this.nodeRes.position;
    const { bar, progress } = this.progressBar;
    if (bar?.isValid) bar.color = (Math.round(255 * (1 - progress)) << 16) | (Math.round(255 * progress) << 8);
  }

  // ——— needed bricks, position and taps

  isNeedBrick({ brickId }: Pick<Brick, 'brickId'>): boolean {
    const item = this.orderItems.get(brickId);
    return item !== undefined && item.haveAmount < item.needAmount;
  }
  /** Takes a brick if the basket wants it, also while it swings. Callers that mustn't fill a swinging basket ask `isRuning` first. */
  tryGetBrick(brick: Brick): boolean {
    if (!this.isNeedBrick(brick)) return false;
    const item = this.orderItems.get(brick.brickId)!;
    item.haveAmount++;
    stopTweens(brick);
    keepPlace(brick, this.brickRoot);
    const kinds = [...this.orderItems.keys()];
    const x = (kinds.indexOf(brick.brickId) - (kinds.length - 1) / 2) * brick.brickData.width;
    const y = brick.pileUpHeight * (item.haveAmount - 1);
    brick.zIndex = y;
    brick.skewX = 0;
    tween(brick)
      .jump(0.3, { x, y }, 50)
      .call(() => this.giveUnder(brick.brickId))
      .start();
    this.refreshBrickLine();
    return true;
  }
  /** Called when a brick has landed: the rope gives way, and the number on the sign jumps. */
  private giveUnder(brickId: number): void {
    const hook = this.nodeRes.find('hook')!;
    const line = this.brickLines.get(brickId)!;
    stopTweens(hook);
    stopTweens(line);
    tween(hook).to(0.06, { y: -6 }, ease.quadOut).to(0.3, { y: 0 }, ease.backOut).start();
    tween(line).to(0.07, { scaleX: 1.3, scaleY: 1.3 }).to(0.14, { scaleX: 1, scaleY: 1 }).start();
  }
  isNear({ x, y }: Point, margin = 0): boolean {
    const { nodeRes } = this;
    return Math.abs(x - nodeRes.x) <= nodeRes.width / 2 + margin && Math.abs(y - nodeRes.y) <= nodeRes.height / 2 + 10;
  }
  /** Whether a tap means this basket: its planks or its sign, also when it has just been sent off. */
  isAt({ x, y }: Point): boolean {
    const up = y - this.posNode.y;
    return Math.abs(x - this.posNode.x) <= PLANKS && up >= -MISSES && up <= SIGN + 2 * MISSES;
  }
  /** Returns where a carrier stands to unload. */
  getNearPos(): Point {
    return { x: this.nodeRes.x - 50, y: this.nodeRes.y };
  }
  isRuning(): boolean {
    this.FSM.update(0);
    return this.FSM.getCurState() === ST_RUNING;
  }
  /** Whether the basket still swings in. */
  isComing(): boolean {
    return this.FSM.getCurState() === ST_INIT;
  }
  isFullLoad(): boolean {
    return this.FSM.getCurState() === ST_FULL_LOAD;
  }
  /** Place of the basket's sign on the screen, or of its button when it is full. Undefined at sites without a crew. */
  get face(): Rect | undefined {
    if (!this.signs || !this.sign.parent!.active) return undefined;
    if (!this.isFullLoad()) return this.sign.worldBounds;
    return { ...this.signs.toWorld({ x: -BUTTON.width / 2, y: SIGN - BUTTON.height / 2 }), ...BUTTON };
  }
  /** Places on the screen that show what the basket wants and how long it waits. */
  get readings(): Rect[] {
    return [this.sign, this.progressBar.node].filter((node) => node.activeInHierarchy).map((node) => node.worldBounds);
  }
  clickFullLoad(): void {
    this.FSM.setNextState(ST_SUCCESS);
  }
  hideMoney(): void {
    this.moneyNode.active = false;
  }
  /**
   * Moves the sign away from a person behind it, down to their feet or up over their head. `bNext`: the basket gets the next brick, so its sign is
   * larger.
   */
  showFace({ x, y }: Point, bNext: boolean, dt: number): void {
    const { x: left, y: foot } = this.nodeRes;
    const size = bNext ? NEXT : 1;
    const half = (size * this.sign.height) / 2;
    const behind = y - foot;
    const below = behind + BODY.belt - (this.progressBar.node.active ? size * CLOCK : half);
    const bHides = behind >= 0 && Math.abs(x - left) < (size * this.sign.width) / 2 + BODY.side && below < SIGN;
    const aside = below - half > LOWEST ? below : behind + BODY.helmet + half;
    const bubble = this.sign.parent!;
    const part = Math.min(1, RISES * dt);
    bubble.y += ((bHides ? aside : SIGN) - bubble.y) * part;
    bubble.scale = bubble.scaleX + (size - bubble.scaleX) * part;
  }
  refreshBrickLine(): void {
    // With an `x`, because a plain number beside the money looked like the price of a brick.
    for (const [brickId, { needAmount, haveAmount }] of this.orderItems)
      this.brickLines.get(brickId)!.find('label')!.getComponent(Label)!.string = haveAmount < needAmount ? `x${needAmount - haveAmount}` : '满';
  }
  destroy(): void {
    this.controller.removeBasket(this);
    this.nodeRes.destroy();
    this.signs?.destroy();
    this.signs = null;
  }

  // ——— states

  private inInit(): void {
    this.drawOrder();
    const node = this.controller.getBasketResource(this.basketData.type);
    this.nodeRes = node;
    this.controller.getNodeRoot().addChild(node);
    this.posNode = this.controller.getBasketPosition(this);
    const { x, y } = this.posNode;
    node.zIndex = -y;
    this.brickRoot = node.find('root')!;
    this.moneyNode = node.find('moneyNode')!;
    this.sign = node.find('layout')!;
    this.sign.parent!.opacity = SWINGING_OPACITY;
    this.moneyLabel = this.moneyNode.find('labelMoney')!.getComponent(Label)!;
    this.rigibodyNode = node.find('rigibodyNode')!;
    this.nodeFullLoad = node.find('nodeFullLoad');
    this.progressBar = node.find('progressBar')!.getComponent(ProgressBar)!;
    this.showOrder();
    // After the flood a crane lets the baskets down; before it they come along a rail.
    node.position = this.fromAbove ? { x, y: y + SWING } : { x: x + SWING, y };
    if (this.nodeFullLoad) {
      this.signs = this.controller.getNodeRoot().addChild(new Node('signs'), IN_FRONT - y);
      this.signs.position = node.position;
      for (const part of [this.sign.parent!, this.nodeFullLoad]) this.signs.addChild(part);
    }
    this.way = tween(node)
      .to(2, { x, y }, ease.sineOut)
      .call(() => {
        this.rigibodyNode.active = true;
        this.sign.parent!.opacity = 255;
        this.FSM.setNextState(ST_RUNING);
      });
  }
  private get fromAbove(): boolean {
    return game.mgrCataclysm.getCataclysmStage() >= 3;
  }
  private drawOrder(): void {
    const { demand, type, timeRange } = this.basketData;
    let reward = 0;
    for (const [brickId, min, max] of [...demand].sort(([a], [b]) => a - b)) {
      const needAmount = Math.min(random(min, max), this.controller.largestOrder);
      this.orderItems.set(brickId, { brickId, needAmount, haveAmount: 0 });
      const { price1, price2 } = cfg.get_move_brick_brick_db(brickId)!;
      reward += needAmount * (type === 0 ? price1 : price2);
    }
    this.rewardAmount = this.controller.payFor(Math.floor(reward));
    this.timeDuration = random(...timeRange);
    this.timeLeft = this.timeDuration;
  }
  private showOrder(): void {
    const lines = this.sign.find('lines')!.children;
    for (const [i, brickId] of [...this.orderItems.keys()].entries()) {
      const line = lines[i]!;
      line.active = true;
      line.find('icon')!.getComponent(Sprite)!.loadSpriteFrame(cfg.get_move_brick_brick_db(brickId)!.icon);
      this.brickLines.set(brickId, line);
    }
    this.refreshBrickLine();
    this.progressBar.progress = 1;
    this.progressBar.node.active = false;
    this.glow(false);
    this.moneyLabel.string = formatNumToStr(this.rewardAmount);
  }

  private exeRuning(dt: number): void {
    this.refreshBrickLine();
    if (this.basketData.type === 1) {
      this.progressBar.node.active = true;
      this.timeLeft = Math.max(0, Math.min(this.timeDuration, this.timeLeft - dt));
      this.progressBar.progress = this.timeLeft / this.timeDuration;
    }
    const full = [...this.orderItems.values()].every(({ haveAmount, needAmount }) => haveAmount >= needAmount);
    if (full) this.FSM.setNextState(this.bAddFullLoadState ? ST_FULL_LOAD : ST_SUCCESS);
    else if (this.timeLeft <= 0) this.FSM.setNextState(ST_FAILED);
  }
  private inSuccess(): void {
    this.controller.finishOrder(this);
    tellDeed('MSG_MOVE_BRICK_A_CAR', 1);
    this.FSM.setNextState(ST_OUT);
  }
  private inFailed(): void {
    this.controller.faildOrder(this);
    this.FSM.setNextState(ST_OUT);
  }
  /** Swings out, behind the baskets that stay. */
  private inOut(): void {
    this.rigibodyNode.active = false;
    this.sign.parent!.active = false;
    this.nodeRes.zIndex--;
    this.way = tween(this.nodeRes)
      .by(1, this.fromAbove ? { y: SWING } : { x: SWING }, ease.quadIn)
      .call(() => this.destroy());
  }
  private move(dt: number): void {
    this.way?.advance(dt);
  }
  private inFullLoad(): void {
    if (!this.nodeFullLoad) return;
    this.glow(true);
    const button = this.nodeFullLoad.find('btn')!;
    button.scale = 0.9;
    tween(button).to(1.2, { scaleX: 1.15, scaleY: 1.15 }).to(1.2, { scaleX: 0.9, scaleY: 0.9 }).repeat().start();
  }
  private outFullLoad(): void {
    this.glow(false);
  }
  private glow(on: boolean): void {
    for (const part of [this.nodeFullLoad, this.nodeRes.find('rays')]) if (part) part.active = on;
  }
}
