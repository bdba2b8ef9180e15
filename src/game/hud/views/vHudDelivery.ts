import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { leadToPoint } from '@/zvframework/leadTo';
import type prefab from './vHudDelivery.prefab';
import { vHudDeliveryCard } from './vHudDeliveryCard';
import { CARD } from './vHudDeliveryCard.prefab';

const CARDS = 3;

/** A rider's orders. One without a free card waits. */
export class vHudDelivery extends hudPart<typeof prefab>() {
  private readonly cards: vHudDeliveryCard[] = [];

  override onResourceLoaded(): void {
    for (let i = 0; i < CARDS; i++) this.cards.push(this.nodeDeliveryNode.addChild(new vHudDeliveryCard().setContentSize(CARD.width, CARD.height)));
  }

  protected override refresh(): void {
    const shown = new Set(this.cards.map(({ order }) => order?.orderId));
    const waiting = game.mgrDelivery.getAllOrders().filter(({ orderId }) => !shown.has(orderId));
    for (const card of this.cards) {
      if (!card.isResourceLoaded()) continue;
      if (!card.order && waiting.length > 0) card.setOrder(waiting.shift()!);
      card.refresh();
    }
    this.tellWait();
  }
  /** The next shift begins with empty cards. */
  protected override leave(): void {
    for (const card of this.cards) if (card.isResourceLoaded()) card.clear();
  }
  /** What a rider without orders can do meanwhile: where the pots are, the next one is near. */
  private tellWait(): void {
    const wait = this.cards.some(({ order }) => order) ? null : game.mgrDelivery.tellWait();
    this.nodeWaiting.active = wait !== null;
    if (!wait) return;
    const { says, pot } = wait;
    this.labelWait.string = says;
    this.labelPot.string = pot ? `去${game.mgrGame.getNpcFeedbackConfig(pot)!.npcName}边上等，下一单归你` : '就在锅边等，下一单在这儿现做';
    this.nodeFeet.active = pot !== undefined;
  }
  onTouchButtonToPot(): void {
    const pot = game.mgrDelivery.tellWait()?.pot;
    if (pot) leadToPoint(game.mgrGame.getWayTo(pot)!);
  }
}
