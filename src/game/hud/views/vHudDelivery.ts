import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { leadToPoint } from '@/zvframework/leadTo';
import { coverBehind } from '@/zvframework/view/lateTap';
import type prefab from './vHudDelivery.prefab';
import { vHudDeliveryCard } from './vHudDeliveryCard';
import { LINE, OFFER, OFFER_LINE } from './vHudDeliveryCard.prefab';

const CARDS = 3;
/** Design units between two cards. */
const GAP = 6;
/** Milliseconds that the player must stand before the orders unfold again, so that they don't at every short stop. */
const STANDS_MS = 4000;
/** Seconds in which a tap may still mean a card that has just moved away. */
const MOVED_AWAY_TIME = 0.4;

const rimOf = ({ y, height }: Node): number => y + height / 2;

/** The orders of a delivery rider. An order without a free card waits. */
export class vHudDelivery extends hudPart<typeof prefab>() {
  private readonly cards: vHudDeliveryCard[] = [];
  /** The place of each offer, counted from above. */
  private readonly places = new Map<vHudDeliveryCard, number>();
  /** Cards of orders in progress, from above. */
  private inHand: readonly vHudDeliveryCard[] = [];
  private rode = Number.NEGATIVE_INFINITY;

  override onResourceLoaded(): void {
    for (let i = 0; i < CARDS; i++) {
      const card = new vHudDeliveryCard({ fOnChange: () => this.fold() });
      // Even while it slides away, a tap on it doesn't reach the street.
      card.blocksTouch = true;
      this.cards.push(this.nodeDeliveryNode.addChild(card));
    }
  }

  protected override refresh(): void {
    const shown = new Set(this.cards.map(({ order }) => order?.orderId));
    const { mgrDelivery } = game;
    // No new offer appears just before a puddle.
    const waiting = mgrDelivery
      .getAllOrders()
      .filter((order) => !shown.has(order.orderId) && (mgrDelivery.isOrderExecuting(order) || !mgrDelivery.bNearsPuddle));
    const bBeside = this.cards.some(({ order }) => order);
    for (const card of this.cards) {
      if (!card.isResourceLoaded()) continue;
      if (!card.order && waiting.length > 0) card.setOrder(waiting.shift()!, bBeside);
      card.refresh();
    }
    this.letRead();
    this.fold();
    this.tellWait();
  }
  /** Customers' reviews are shown one after the other, and not before a puddle. */
  private letRead(): void {
    const { bNearsPuddle } = game.mgrDelivery;
    const ended = this.cards.filter((card) => card.isResourceLoaded() && card.bEnds);
    const read = ended.find(({ bIsRead }) => bIsRead);
    if (!read && !bNearsPuddle) ended[0]?.letRead();
    else if (bNearsPuddle || ended.length > 1) read?.makeRoom();
  }
  override get signs(): readonly Node[] {
    return this.cards.filter(({ order, height }) => order && height > 0);
  }
  /** Folds the cards while the player rides, so that they see the road. For a moment a tap where a card has been still means it. */
  private fold(): void {
    if (GameController.ins?.role?.isWalking) this.rode = platform.ticks();
    const bRides = platform.ticks() - this.rode < STANDS_MS;
    const loaded = this.cards.filter((card) => card.isResourceLoaded());
    const before = loaded.map((card) => ({ y: card.y, rim: rimOf(card), worldBounds: card.worldBounds }));
    // All offers are folded or none, so that each keeps its place.
    const bShort = bRides && !loaded.some(({ bOpen }) => bOpen);
    // Only one review fits above the stick.
    const bReview = loaded.some(({ bIsRead }) => bIsRead);
    for (const card of loaded) card.fold(card.bOffered ? bShort : bRides || bReview);
    this.place(loaded, (bShort ? OFFER_LINE : OFFER).height + GAP);
    for (const [i, card] of loaded.entries()) {
      const { y, rim, worldBounds } = before[i]!;
      if (worldBounds.height === 0) continue;
      if (card.y !== y) coverBehind(this.nodeDeliveryNode, worldBounds, MOVED_AWAY_TIME);
      if (rimOf(card) !== rim) card.shut();
    }
  }
  /**
   * Places the cards. A new offer takes the uppermost free place and stays there until it is answered, so that the player doesn't tap another one by
   * mistake. Orders in progress hang at the left, new ones lowest. Below them is the review, and the others close up when it has gone.
   */
  private place(cards: readonly vHudDeliveryCard[], step: number): void {
    const { places } = this;
    for (const card of cards) if (!card.bOffered) places.delete(card);
    for (const card of cards) {
      if (!card.bOffered || (places.has(card) && !card.bComes)) continue;
      const others = cards.filter((one) => one !== card).map((one) => places.get(one));
      places.set(
        card,
        cards.findIndex((_, place) => !others.includes(place)),
      );
    }
    const upper = this.nodeDeliveryNode.height / 2;
    const { x, y } = this.nodeDeliveryNode.toLocal(this.nodeOffered.toWorld());
    for (const [card, place] of places) card.setPosition(x, y + upper - place * step - card.height / 2);
    const isInHand = (card: vHudDeliveryCard) => card.order !== null && !card.bOffered;
    this.inHand = [...this.inHand.filter(isInHand), ...cards.filter((card) => isInHand(card) && !this.inHand.includes(card))];
    let top = upper;
    const hang = (card: vHudDeliveryCard, height: number) => {
      card.setPosition(0, top - card.height / 2);
      top -= height + GAP;
    };
    const last = this.inHand.findLastIndex(({ bEnds }) => !bEnds);
    for (const card of this.inHand.slice(0, last + 1)) hang(card, card.bEnds ? LINE.height : card.height);
    for (const card of this.inHand) if (card.bIsRead) hang(card, card.height);
  }
  /** Empties the cards for the next shift. */
  protected override leave(): void {
    for (const card of this.cards) {
      if (card.isResourceLoaded()) card.clear();
      card.height = 0;
    }
  }
  /** Shows how long the player waits for an order, and the nearest restaurant to wait at. */
  private tellWait(): void {
    const wait = this.cards.some(({ order }) => order) ? null : game.mgrDelivery.tellWait();
    this.nodeWaiting.active = wait !== null;
    if (!wait) return;
    const { says, pot, bOver } = wait;
    this.labelWait.string = says;
    const waits = pot ? `去${game.mgrGame.getNpcFeedbackConfig(pot)!.npcName}边上等` : '就在锅边等';
    this.labelPot.string = bOver ? '点这儿收工' : waits;
    this.nodeFeet.active = pot !== undefined;
  }
  onTouchButtonToPot(): void {
    const { pot, bOver } = game.mgrDelivery.tellWait() ?? {};
    if (bOver) game.mgrDelivery.closeShift();
    else if (pot) leadToPoint(game.mgrGame.getWayTo(pot)!);
  }
}
