import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';

/** A rider's large button leads him to the next pot or door, and there speaks to the cook or the customer. */
class NextStop {
  private said = '';

  constructor(private readonly world: GameController) {
    world.addStep('late', 'where the rider goes next', () => this.update());
  }

  private update(): void {
    const { role } = this.world;
    if (!role) return;
    const { mgrDelivery, mgrHud } = game;
    const order = mgrDelivery.isWorking() ? mgrDelivery.getMostUrgent() : undefined;
    const says = !order ? '' : order.orderState === mgrDelivery.E_DELIVERY_ORDER_STATE.RECEIVED ? '去取餐' : '去送餐';
    if (says === this.said) return;
    this.said = says;
    if (says) mgrHud.offerAction(role, { icon: 'footprints', says, bTask: true, run: () => this.goOn() });
    else mgrHud.withdrawAction(role);
  }
  private goOn(): void {
    const order = game.mgrDelivery.getMostUrgent();
    const stop = order && game.mgrDelivery.getStopOf(order);
    if (stop) leadTo(stop);
  }
}
populate('game', (world) => void new NextStop(world));
