import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import type prefab from './vHudDelivery.prefab';
import { CARD, vHudDeliveryCard } from './vHudDeliveryCard';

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
  }
}
