import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { Figure } from '@/kit/figure';
import { lean, roomOf, spoken } from '@/kit/speech';
import { SFSM } from '@/zvframework/SFSM';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { type Greed, wouldBid } from './bidding';

/** How a neighbour bids for one kind of lot. */
export interface BidderRow extends Greed {
  npcId: number;
  npcName: string;
  /** Ids of what they may say when another bids, by the number of bids so far. */
  notAddWordIds: readonly (readonly number[])[];
}
/** Words of a bidder who doesn't bid, by the `notAddWordIds` of their row. */
export interface AuctionWordRow {
  id: number;
  /** '' for silence. */
  content: string;
}
/** What a bidder needs from the auction. */
export interface AuctionPanel {
  getBidCount(): number;
  getPrice(): number;
  /** Price of the next bid. */
  getNextPrice(): number;
  /** Adds a bid at that price: the player's, or that of the neighbour who was chosen. */
  addBid(bMyself: boolean): void;
}

const [ST_ENTER, ST_BID, ST_NO_BID] = [1, 2, 3] as const;
const SIZE = { width: 72, height: 115 } as const;
const HEAD = 226;
/**
 * Left edge for speech bubbles, from the middle of the hall. Farther left they would cover the card of the lot, whose lower edge is at `CARD_ENDS`.
 */
export const CARD = -276;
const CARD_ENDS = 0;
/** How far from the middle a bubble may reach without leaving the screen. */
const EDGE = 500;
/** Least distance from the end of a bubble to its tail. */
const TAIL = 26;
const PADDLE = 4;
/** Width of a chair. */
const CHAIR = 90;

/** A neighbour in a chair who may bid for the lot, as far as purse and greed allow. */
export abstract class AuctionNpc<R extends BidderRow = BidderRow> extends Node {
  readonly moveSpeed = 200;
  readonly FSM = new SFSM();
  private readonly figure: Figure;
  private readonly spineId: string;
  private dialog: Node | null = null;
  private dialogTimer: Timer | null = null;
  private plateTimer: Timer | null = null;
  private bSeated = false;
  /** Whether they have said that they give up this lot. */
  private bOut = false;

  constructor(
    readonly row: R,
    protected readonly panel: AuctionPanel,
    parent: Node,
    start: Point,
    readonly targetPos: Point,
    /** Scale at their place. */
    private readonly size: number,
    private readonly bInAuction = false,
  ) {
    super('bidder');
    this.setContentSize(SIZE.width, SIZE.height).setAnchorPoint(0.5, 0);
    this.position = start;
    this.spineId = cfg.get_fix_NPC_feedback_db(row.npcId)?.npcTag ?? '';
    this.figure = this.addChild(new Node()).addComponent(Figure);
    this.figure.node.scale = size;
    this.figure.show(this.spineId, 'walk');
    this.FSM.rgState(ST_ENTER, () => this.takeSeat(), null, null);
    this.FSM.rgState(ST_BID, () => this.showDialogue('加价', 4), null, null);
    this.FSM.rgState(ST_NO_BID, () => this.showDialogue('不加！', 2), null, null);
    this.figure.whenThere(() => {
      if (!parent.isValid) return;
      parent.addChild(this);
      this.FSM.setNextState(ST_ENTER);
    });
  }
  /** Number that tells this bidder from the others. */
  abstract get bidderId(): number;
  protected abstract wordOf(wordId: number): string | undefined;

  tryUpate(dt: number): void {
    this.FSM.update(dt);
    // Near their chair people are drawn in front of it, and not behind its back.
    const bAtChair = Math.abs(this.x - this.targetPos.x) < CHAIR;
    this.zIndex = Math.round(-(bAtChair ? this.targetPos.y : this.y));
  }
  private enter(state: number): void {
    this.FSM.reset();
    this.FSM.setNextState(state);
  }

  // ——— seat

  private takeSeat(): void {
    const sit = () => {
      this.bSeated = true;
      // Everybody looks at the lot in the middle.
      this.face(-this.targetPos.x);
      this.setAnimation('sit_idle');
    };
    if (!this.bInAuction) {
      this.goTo(this.targetPos.x, this.targetPos.y, sit, false);
      return;
    }
    this.position = this.targetPos;
    sit();
  }
  goTo(x: number, y: number, completion?: () => void, bIdle = true, bWalk = true): void {
    stopTweens(this);
    this.face(x - this.x);
    if (bWalk) this.setAnimation('walk');
    tween(this as Node)
      .to(Math.hypot(x - this.x, y - this.y) / this.moveSpeed, { x, y })
      .call(() => {
        if (bIdle) this.setAnimation('idle');
        completion?.();
      })
      .start();
  }
  private face(toTheRight: number): void {
    this.figure.node.scaleX = toTheRight > 0 ? -this.size : this.size;
  }
  setAnimation(name: string): void {
    this.figure.show(this.spineId, name);
  }

  // ——— speech and gestures

  /** `seconds`: 0 keeps the bubble. */
  showDialogue(text: string, seconds: number): void {
    this.destoryDialogue();
    const bubble = spoken(text || '没有找到对话!');
    const half = roomOf(bubble).width / 2;
    const over = HEAD * this.size;
    const left = this.y + over > CARD_ENDS ? CARD : -EDGE;
    const aside = Math.max(left + half, Math.min(EDGE - half, this.x)) - this.x;
    lean(bubble, Math.max(TAIL - half, Math.min(half - TAIL, aside)), 0);
    this.dialog = this.addChild(bubble, 1).setPosition(0, over);
    bubble.scale = 0;
    tween(bubble).to(0.3, { scale: 1 }, ease.backOut).start();
    if (seconds > 0) this.dialogTimer = Timer.callLater(seconds, () => this.destoryDialogue(), this);
  }
  destoryDialogue(): void {
    this.dialogTimer?.stop();
    this.dialogTimer = null;
    this.dialog?.destroy();
    this.dialog = null;
  }
  showPlate(): void {
    this.plateTimer?.stop();
    this.setAnimation('sit_bid');
    this.plateTimer = Timer.callLater(PADDLE, () => this.setAnimation('sit_idle'), this);
  }
  /** Raises the hand, shortly before the bid. */
  stir(): void {
    if (this.bSeated) this.enter(ST_BID);
  }
  /** Called when another lot comes. */
  forget(): void {
    this.bOut = false;
    if (this.bSeated) this.setAnimation('sit_idle');
  }
  /** Lets the bidder run out of the hall. */
  rushOut(x: number): void {
    this.bSeated = false;
    this.plateTimer?.stop();
    this.destoryDialogue();
    this.setAnimation('run');
    this.goTo(x, this.y, undefined, false, false);
  }
  /** Claps for the winner. */
  applaud(): void {
    if (this.bSeated) this.setAnimation('sit_clap');
  }

  // ——— bidding

  checkIfBid(): boolean {
    return wouldBid(this.row, this.panel.getBidCount(), this.panel.getNextPrice());
  }
  /** Called at each bid. The chosen bidder makes it; the others may say something, or give up. */
  tryBid(bidderId: number): void {
    const bidCount = this.panel.getBidCount();
    const wordId = randomOne(this.row.notAddWordIds[bidCount]);
    if (this.bidderId === bidderId) {
      this.panel.addBid(false);
      this.showDialogue(`我出${this.panel.getPrice()}`, 4);
      this.showPlate();
      return;
    }
    const bEnough = bidCount >= this.row.ratios.length || this.panel.getPrice() > this.row.purse;
    const word = wordId === undefined ? '' : this.wordOf(wordId);
    if (word) this.showDialogue(word, 2);
    else if (bEnough && !this.bOut) this.enter(ST_NO_BID);
    this.bOut ||= bEnough;
  }
}
