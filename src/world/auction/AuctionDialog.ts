import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, Tween, tween } from '@/engine/tween';
import { isInterrupted } from '@/kit/isInterrupted';
import { watchPurse } from '@/kit/purse';
import { lean, roomOf, spoken } from '@/kit/speech';
import { color, hex } from '@/kit/style';
import { addPlayer } from '@/world/role/addPlayer';
import { countAloud } from '@/world/stage/countAloud';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { SOUND, tone } from '@/zvframework/sounds';
import { random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog, dialogOn } from '@/zvframework/view/view';
import { type AuctionNpc, type AuctionPanel, CARD } from './AuctionNpc';
import { type auctionHall, sizeOf } from './auctionHall';
import { priceAfter } from './bidding';

const [AUCTIONEER, CARRIER] = ['Auctioneer', 'MoverChief'] as const;
/** Scale of the player, who sits nearest. */
const PLAYER = 0.86;
/** How far beside their places people begin to walk in. */
const FROM = 600;
/** x from the middle of the hall: where the carrier stops at the plinth, and where he leaves. */
const [AT_PLINTH, OUT] = [60, 780] as const;
const WALK = 3;
/** `CALL`: seconds for which a call is shown. `SHOWN`: seconds for which a bid is. */
const [CALL, SHOWN] = [2.2, 2] as const;
/** Height above a person's feet at which the fly sits down, for a person of full size. */
const FLY_HEIGHT = 150;
const noseOf = ({ x, y }: AuctionNpc): Point => ({ x, y: y + FLY_HEIGHT * sizeOf(y) });
/** `zIndex` of the player, in front of the people behind them. */
const FRONT = 400;
/** Seconds between a raised hand and the spoken price. */
const HAND_UP_SECONDS = 0.9;
/** `SOONEST`: seconds after which a neighbour bids at the earliest. `SPARE`: seconds of the countdown that are left then at least. */
const [SOONEST, SPARE] = [3, 4] as const;
const [DEAR, FINE] = [hex('#d1633d'), hex('#10100f')];

/** Functions that are called one after the other, and the seconds between them. */
type Steps = readonly (number | (() => void))[];

/**
 * An auction in which up to seven neighbours bid against the player. The prefab is an `auctionHall(title, facts)`, the view extends
 * `auctionDialog<typeof prefab, …>()` and says who comes, what lies on the plinth and what happens after the last call. Each bidder is a line of
 * `content/goods/bidders`: their purse, how greedy they are, and what they say.
 * @piece stage
 */
export abstract class AuctionDialog extends dialog<ReturnType<typeof auctionHall>>() implements AuctionPanel {
  override bFullScreen = true;
  readonly st_entrance = 1;
  readonly st_countdown = 2;
  readonly st_call_three_time = 3;
  readonly st_bid = 4;
  readonly st_bid_my = 5;
  readonly st_deal = 6;
  readonly AUCTION_FSM = new SFSM();

  basePrice = 0;
  price = 0;
  /** Each bid adds `markupRatio / per` of the first price. */
  markupRatio = 0;
  bidCount = 0;
  bMySelfBid = false;
  bidNpcId = 0;
  lastBidNpcId = 0;
  /** Second of the countdown at which the chosen neighbour bids. */
  bidTime = 0;
  restWaitTime = 0;
  callCount = 0;
  auctionNpcs: AuctionNpc[] = [];
  protected spineRole!: Spine;
  /** The steps that are running. They follow the auction's own time, so that a question over it holds them up too. */
  private running: Tween<Node> | null = null;

  // ——— for subclasses

  protected readonly per: number = 1;
  /** Seconds of a countdown. */
  protected waitTime = 10;
  /** The bidders have been sitting here for a while. */
  bAttended = false;
  protected abstract getNpcIds(): readonly number[];
  protected abstract makeNpc(npcId: number, start: { x: number; y: number }, seat: Node): AuctionNpc;
  protected abstract get lotIcon(): string;
  /** Presents the lot on the plinth, and sets its first price. */
  protected abstract introduce(): void;
  /** Called after the last call, whether anybody has bid or not. */
  protected abstract settle(): void;

  override onResourceLoaded(): void {
    this.nodeSpineMiss.show(AUCTIONEER, 'gavel_idle');
    this.nodeSpineMove.show(CARRIER, 'banyun_idle');
    watchPurse(this.labelGold);
    CustomTween.rotateForever(this.nodeRays, 40);
    this.hidePanels();
    this.rgStateSFSM();
    this.buildUi();
    this.generateNpc();
    this.AUCTION_FSM.setNextState(this.st_entrance);
  }
  protected buildUi(): void {}
  protected rgStateSFSM(): void {
    this.AUCTION_FSM.rgState(this.st_entrance, this.inEntrance, null, this.hush, this);
    this.AUCTION_FSM.rgState(this.st_countdown, this.inCountDown, this.exeCountDown, this.outCountDown, this);
    this.AUCTION_FSM.rgState(this.st_call_three_time, this.inCallThreeTime, null, this.hush, this);
    this.AUCTION_FSM.rgState(this.st_bid, this.inBid, null, this.hush, this);
    this.AUCTION_FSM.rgState(this.st_bid_my, this.inBidMy, null, this.hush, this);
    this.AUCTION_FSM.rgState(this.st_deal, this.inDeal, null, this.hush, this);
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded() || this.bClosing) return;
    for (const npc of this.auctionNpcs) npc.tryUpate(dt);
    if (!isInterrupted(this)) {
      const seconds = Math.min(0.1, dt);
      this.AUCTION_FSM.update(seconds);
      this.running?.advance(seconds);
    }
    this.setRolePriceState(this.mayBid());
  }

  // ——— people in the hall

  protected generateNpc(): void {
    const seats = [this.nodePos1, this.nodePos2, this.nodePos3, this.nodePos4, this.nodePos5, this.nodePos6, this.nodePos7];
    const npcIds = this.getNpcIds().slice(0, seats.length);
    const taken = randomGotArrayDatas(seats, npcIds.length);
    this.auctionNpcs = npcIds.map((npcId, i) => {
      const seat = taken[i]!;
      return this.makeNpc(npcId, { x: seat.x + (seat.x < 0 ? -FROM : FROM), y: 0 }, seat);
    });
    this.spineRole = addPlayer(this.nodeRole, PLAYER);
    this.spineRole.scaleX = -PLAYER;
    this.spineRole.play('ty_walk');
    this.nodeRole.zIndex = FRONT;
    const { x } = this.nodeRole;
    this.nodeRole.x = x - FROM;
    tween(this.nodeRole)
      .to(WALK, { x })
      .call(() => this.spineRole.play('ty_idle'))
      .start();
  }
  protected bidder(id = this.bidNpcId): AuctionNpc | undefined {
    return this.auctionNpcs.find((npc) => npc.bidderId === id);
  }

  /** Lets all bidders run out of the hall. */
  protected emptyHall(): void {
    for (const npc of this.auctionNpcs) npc.rushOut(npc.x + (npc.x < 0 ? -FROM : FROM));
  }

  // ——— timed steps, and the entrance

  protected play(...steps: Steps): void {
    this.running = new Tween(this.nodeHall);
    for (const step of steps) {
      if (typeof step === 'number') this.running.delay(step);
      else this.running.call(step);
    }
  }
  private hush(): void {
    this.running = null;
  }
  private pop(bubble: Node, words: string): void {
    stopTweens(bubble);
    bubble.removeAllChildren();
    if (!words) return;
    const said = bubble.addChild(spoken(words));
    lean(said, Math.max(0, CARD + roomOf(said).width / 2 - bubble.x), 0);
    bubble.scale = 0;
    tween(bubble).to(0.3, { scale: 1 }, ease.backOut).start();
  }
  /** Lets the auctioneer say something; '' makes her silent. */
  protected say(words: string, motion = 'gavel_up'): void {
    this.pop(this.nodeMissPao, words);
    this.nodeSpineMiss.show(AUCTIONEER, words ? motion : 'gavel_idle');
  }
  protected hidePanels(): void {
    for (const panel of [this.nodeInfo, this.nodeCountDown, this.nodeDeal, this.nodeBid]) panel.active = false;
    this.labelPrice.string = '';
  }
  protected inEntrance(): void {
    const { x } = this.nodeMiss;
    this.nodeMiss.x = x - FROM;
    this.nodeSpineMiss.show(AUCTIONEER, 'walk');
    tween(this.nodeMiss).to(WALK, { x }).start();
    this.moveStoneToAuction();
    this.play(
      WALK,
      () => this.say('大家好，欢迎各位参加今天的拍卖会。'),
      2,
      () => this.introduce(),
      2,
      () => this.open(),
    );
  }
  /** Begins the bidding for a lot. */
  protected open(): void {
    this.beginAuction();
  }
  protected beginAuction(): void {
    this.AUCTION_FSM.setNextState(this.st_countdown);
  }
  /** Sets the values for another lot. */
  protected resetParameter(basePrice: number, markupRatio: number): void {
    Object.assign(this, { basePrice, markupRatio, price: basePrice, bidCount: 0, bMySelfBid: false, bidNpcId: 0, lastBidNpcId: 0, callCount: 0 });
    for (const npc of this.auctionNpcs) npc.forget();
    this.showPrice();
  }

  // ——— the carrier

  /** Shows the lot on the plinth. */
  protected showLot(): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(this.lotIcon);
  }
  private clearLot(): void {
    this.spriteIcon.spriteFrame = null;
    this.spriteIcon.node.removeAllChildren();
  }
  /** Lets the carrier bring the lot to the plinth. */
  protected moveStoneToAuction(arrived?: () => void): void {
    this.clearLot();
    this.spriteHandIcon.loadSpriteFrameAdaptDouble(this.lotIcon);
    this.carry(AT_PLINTH, 'banyun_walk02', () => {
      this.spriteHandIcon.spriteFrame = null;
      this.showLot();
      CustomTween.scaleElastic(this.spriteIcon.node);
      arrived?.();
      this.goOut('banyun_walk');
    });
  }
  /** The carrier takes the lot away. */
  protected moveToAuctionGetStone(icon: string, done: () => void): void {
    this.spriteHandIcon.spriteFrame = null;
    this.carry(AT_PLINTH, 'banyun_walk', () => {
      this.clearLot();
      this.spriteHandIcon.loadSpriteFrameAdaptDouble(icon);
      this.goOut('banyun_walk02', done);
    });
  }
  private goOut(motion: string, done?: () => void): void {
    tween(this.nodeCarrier)
      .delay(0.5)
      .call(() => this.carry(OUT, motion, () => done?.()))
      .start();
  }
  private carry(x: number, motion: string, there: () => void): void {
    stopTweens(this.nodeCarrier);
    // Figures look to the left.
    this.nodeCarrier.scaleX = x > this.nodeCarrier.x ? -1 : 1;
    this.nodeSpineMove.show(CARRIER, motion);
    tween(this.nodeCarrier)
      .to(WALK, { x })
      .call(() => {
        this.nodeSpineMove.show(CARRIER, 'banyun_idle');
        there();
      })
      .start();
  }

  // ——— prices

  getBidCount(): number {
    return this.bidCount;
  }
  getPrice(): number {
    return this.price;
  }
  /** The next price. Each bid adds at least 1 元, also for cheap things. */
  getNextPrice(): number {
    return Math.max(this.price + 1, priceAfter(this.bidCount + 1, this.basePrice, this.markupRatio / this.per));
  }
  addBid(bMyself: boolean): void {
    this.price = this.getNextPrice();
    this.bidCount++;
    this.bMySelfBid = bMyself;
    if (!bMyself) this.lastBidNpcId = this.bidNpcId;
    game.mgrSound.play(tone(SOUND.offers, this.bidCount - 1));
    this.showPrice();
  }
  /** Name of the highest bidder; '' before the first bid. */
  protected getCurBidderName(): string {
    return this.bMySelfBid ? '我' : (this.bidder(this.lastBidNpcId)?.row.npcName ?? '');
  }
  protected showPrice(): void {
    this.labelPrice.string = formatNumToStr(this.price);
    this.labelPrice.node.color = color.ink;
    this.labelCurBidder.string = this.getCurBidderName();
    CustomTween.scaleElastic(this.labelPrice.node);
    this.refresRolePrice();
  }
  private refresRolePrice(): void {
    this.labelRolePrice.string = formatNumToStr(this.getNextPrice());
    this.labelRolePrice.node.color = this.gold < this.price ? DEAR : FINE;
  }

  // ——— the player

  private get gold(): number {
    return game.mgrBag.gold;
  }
  protected mayBid(): boolean {
    const { AUCTION_FSM: fsm } = this;
    const state = fsm.getCurState();
    return !this.bMySelfBid && state === fsm.getNextState() && (state === this.st_countdown || state === this.st_call_three_time);
  }
  private setRolePriceState(bShow: boolean): void {
    if (this.nodeBid.active === bShow) return;
    this.nodeBid.active = bShow;
    stopTweens(this.nodeRolePrice);
    this.nodeRolePrice.scale = 1;
    if (!bShow) return;
    this.refresRolePrice();
    tween(this.nodeRolePrice).to(0.5, { scale: 1.05 }).to(0.5, { scale: 0.95 }).repeat().start();
  }
  onTouchButtonBid(): void {
    if (!this.mayBid()) return;
    if (this.gold < this.getNextPrice()) {
      game.mgrTip.showMsgTip('金钱不足!');
      return;
    }
    this.addBid(true);
    this.AUCTION_FSM.setNextState(this.st_bid_my);
  }

  // ——— bids

  protected inCountDown(): void {
    this.restWaitTime = this.waitTime;
    this.nodeCountDown.active = true;
    this.labelCountDown.node.color = color.ink;
    // The auctioneer's last words stay until they can have been read.
    this.play(CALL, () => this.say(''));
    this.tryNpcBid();
  }
  /** Chooses one of the neighbours who would bid now, and the moment for it. */
  protected tryNpcBid(): void {
    const candidates = this.auctionNpcs.filter((npc) => npc.bidderId !== this.lastBidNpcId && npc.checkIfBid());
    const chosen = randomOne(candidates);
    this.bidNpcId = chosen?.bidderId ?? 0;
    if (!chosen) {
      this.fly.leave();
      return;
    }
    this.bidTime = random(SOONEST, this.waitTime - SPARE);
    const second = randomOne(this.auctionNpcs.filter((npc) => npc !== chosen));
    this.fly.visit([...(second ? [second] : []), chosen].map(noseOf), this.bidTime);
  }
  protected exeCountDown(dt: number): void {
    const before = this.restWaitTime;
    this.restWaitTime -= dt;
    const seconds = Math.max(0, Math.ceil(this.restWaitTime));
    this.labelCountDown.string = String(seconds);
    if (seconds < Math.ceil(before) && seconds <= 3) countAloud(this.labelCountDown.node, seconds);
    if (this.bidNpcId) this.awaitBid(this.waitTime - before, this.waitTime - this.restWaitTime);
    else if (this.restWaitTime <= 0) this.AUCTION_FSM.setNextState(this.st_call_three_time);
  }
  private awaitBid(before: number, now: number): void {
    const stirs = this.bidTime - HAND_UP_SECONDS;
    if (before < stirs && now >= stirs) this.bidder()?.stir();
    if (now < this.bidTime) return;
    for (const npc of this.auctionNpcs) npc.tryBid(this.bidNpcId);
    this.AUCTION_FSM.setNextState(this.st_bid);
  }
  private outCountDown(): void {
    this.hush();
    this.nodeCountDown.active = false;
  }
  protected inBid(): void {
    this.say(`${this.price}，还有更高的吗？`);
    this.play(SHOWN, () => this.beginAuction());
  }
  protected inBidMy(): void {
    this.pop(this.nodePaopao, `我出${this.price}`);
    this.spineRole.play('bid');
    // Lowers the player's hand, and goes on with the countdown.
    this.play(SHOWN, () => {
      this.pop(this.nodePaopao, '');
      this.spineRole.play('ty_idle');
      this.beginAuction();
    });
  }

  // ——— last call and sale

  protected inCallThreeTime(): void {
    this.callCount = 0;
    const texts = ['一次，还有出价没？', '两次，抓住机会', '三次，即将成交！'].map((call) => this.price + call);
    const steps = texts.flatMap((words, i) => [
      () => {
        this.callCount++;
        this.say(words);
        countAloud(this.labelPrice.node, 1);
        // At the last call the fly comes back and passes one of the bidders.
        const near = i === texts.length - 1 && randomOne(this.auctionNpcs);
        if (near) this.fly.leave(CALL, noseOf(near));
      },
      CALL,
    ]);
    this.play(...steps, () => this.AUCTION_FSM.setNextState(this.st_deal));
  }
  protected inDeal(): void {
    this.say('');
    this.nodeSpineMiss.show(AUCTIONEER, 'gavel_hit');
    game.mgrSound.play(SOUND.hammer);
    this.settle();
  }
  /** Stamps the lot as sold, and lets the bidders clap. */
  protected showDeal(): void {
    CustomTween.stamp(this.nodeDeal);
    game.mgrTip.showMsgTip('成交！');
    if (this.bMySelfBid) this.spineRole.play('victory');
    // Nobody claps if nobody has bid.
    if (this.bidCount === 0) return;
    for (const npc of this.auctionNpcs) if (npc.bidderId !== this.lastBidNpcId || this.bMySelfBid) npc.applaud();
  }
}

/** Base class for the dialog of an auction, whose prefab is an `auctionHall`. */
export const auctionDialog = <P, C extends object = object>() => dialogOn<AuctionDialog, P, C>(AuctionDialog);
