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

/** A bidder, for one kind of lot. */
export interface BidderRow extends Greed {
  npcId: number;
  npcName: string;
  /** What he may say when somebody else bids, by the same. */
  notAddWordIds: readonly (readonly number[])[];
}
/** What he says when he does not bid, by the `notAddWordIds` of his row. */
export interface AuctionWordRow {
  id: number;
  /** Nothing: he keeps silent. */
  content: string;
}
/** What a bidder asks of the room in which he sits. */
export interface AuctionPanel {
  getBidCount(): number;
  getPrice(): number;
  /** What the next bid comes to. */
  getNextPrice(): number;
  /** One more bid at that price: the player's, or that of the neighbour who was chosen. */
  addBid(bMyself: boolean): void;
}

const [ST_ENTER, ST_BID, ST_NO_BID] = [1, 2, 3] as const;
const SIZE = { width: 72, height: 115 } as const;
const HEAD = 226;
/** The left edge for spoken words, from the middle of the room: beyond it they would lie over the card of the lot, which ends so low. */
export const CARD = -276;
const CARD_ENDS = 0;
/** How far out somebody may go without leaving the screen. */
const EDGE = 500;
/** Between the end of a bubble and its tail. */
const TAIL = 26;
const PADDLE = 4;
/** How wide a chair is. */
const CHAIR = 90;

/** A neighbour in a chair who would like to have the lot too: he has a taste, a purse and an end to his greed. */
export abstract class AuctionNpc<R extends BidderRow = BidderRow> extends Node {
  readonly moveSpeed = 200;
  readonly FSM = new SFSM();
  private readonly figure: Figure;
  private readonly spineId: string;
  private dialog: Node | null = null;
  private dialogTimer: Timer | null = null;
  private plateTimer: Timer | null = null;
  private bSeated = false;
  /** Of the lot for which he has said that he is out. */
  private bOut = false;

  constructor(
    readonly row: R,
    protected readonly panel: AuctionPanel,
    parent: Node,
    start: Point,
    readonly targetPos: Point,
    /** How large he is at his place. */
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
  /** By what he is told from the others. */
  abstract get bidderId(): number;
  protected abstract wordOf(wordId: number): string | undefined;

  tryUpate(dt: number): void {
    this.FSM.update(dt);
    // Near his chair he is drawn before it, and not behind its back.
    const bAtChair = Math.abs(this.x - this.targetPos.x) < CHAIR;
    this.zIndex = Math.round(-(bAtChair ? this.targetPos.y : this.y));
  }
  private enter(state: number): void {
    this.FSM.reset();
    this.FSM.setNextState(state);
  }

  // ——— his chair

  private takeSeat(): void {
    const sit = () => {
      this.bSeated = true;
      // Everybody looks at what lies in the middle.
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

  // ——— what he says and does

  /** With 0 seconds it stays. */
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
  /** The bidder's hand is on its way up. */
  stir(): void {
    if (this.bSeated) this.enter(ST_BID);
  }
  /** Another lot, another try. */
  forget(): void {
    this.bOut = false;
    if (this.bSeated) this.setAnimation('sit_idle');
  }
  /** The auction is over, and at home there is soup. */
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
  /** Somebody bids: it is he, or he says what he thinks of it. */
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
