import { game } from '@/zvframework/game';
import { hudPart } from '../HudPart';
import type prefab from './vHudDelivery.prefab';
import { vHudDeliveryCard } from './vHudDeliveryCard';

const CARDS = 3;

/** The rider's orders. One that finds no free card waits. */
export class vHudDelivery extends hudPart<typeof prefab>() {
  private readonly cards: vHudDeliveryCard[] = [];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (let i = 0; i < CARDS; i++) this.cards.push(this.nodeDeliveryNode.addChild(new vHudDeliveryCard().setContentSize(262, 80)));
  }

  protected override refresh(): void {
    const shown = new Set(this.cards.map(({ orderId }) => orderId));
    const waiting = game.mgrDelivery.getAllOrders().filter(({ id }) => !shown.has(id));
    for (const card of this.cards) {
      if (!card.isResourceLoaded()) continue;
      if (!card.orderId && waiting.length > 0) card.take(waiting.shift()!.id);
      card.refresh();
    }
  }
}
