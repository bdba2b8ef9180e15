import { cfg } from '@/cfg';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE } from '../mgrDelivery';

const { RECEIVED } = E_DELIVERY_ORDER_STATE;

/**
 * A rider's large button names the next pot or door and leads there; before a puddle it holds his meal steady. Whenever his orders change he sets off by
 * himself, unless he is under way, and before a pot he gets what he waits for as soon as it is ready.
 */
class NextStop {
  private said = '';
  /** His orders, and where each of them wants him. */
  private had: string | undefined;
  private bGoesOn = false;
  /** The order for which he stands before a pot. */
  private waitsFor = 0;

  constructor(private readonly world: GameController) {
    world.addStep('late', 'where the rider goes next', () => this.update());
  }

  private update(): void {
    const order = game.mgrDelivery.isWorking() ? game.mgrDelivery.getNext() : undefined;
    const here = order ? game.mgrDelivery.getReceivedOrders().filter(game.mgrDelivery.isAtStop) : [];
    this.offer(order, here);
    this.setOff(order, here);
  }
  private offer(order: DeliveryOrder | undefined, here: readonly DeliveryOrder[]): void {
    const { role } = this.world;
    if (!role) return;
    const { holdSteady } = game.mgrDelivery;
    const steady = holdSteady?.bOver ? null : holdSteady;
    const { startNpcId, endNpcId } = (order && cfg.get_delivery_db(order.orderId)) ?? {};
    const bFetches = order?.orderState === RECEIVED;
    const stop = cfg.get_fix_NPC_feedback_db((bFetches ? startNpcId : endNpcId) ?? 0)?.npcName ?? '';
    // The cook has nothing for him yet: his own button comes first.
    const bGoal = here.length > 0 && here.every((one) => game.mgrDelivery.getMinutesInPot(one) > 0);
    const bWaits = bGoal && here.includes(order!);
    const name = steady ? '前面有水坑' : bWaits ? `还要${game.mgrDelivery.getMinutesInPot(order!)}分钟` : stop;
    const says = !order ? '' : steady ? (steady.open === 0 ? '跳！' : '端稳') : bWaits ? '等餐' : bFetches ? '去取餐' : '去送餐';
    if (says + name + bGoal === this.said) return;
    this.said = says + name + bGoal;
    if (says)
      game.mgrHud.offerAction(role, {
        icon: steady ? (steady.open === 0 ? 'running-shoe' : 'steaming-bowl') : bWaits ? 'alarm-clock' : 'footprints',
        says,
        name,
        bTask: true,
        bGoal,
        bOnce: true,
        bAtOnce: steady !== null,
        open: () => game.mgrDelivery.holdSteady?.open ?? null,
        // Only what he sees as he presses counts, or has just seen.
        run: () => (steady || game.mgrDelivery.holdSteady ? game.mgrDelivery.holdSteady?.run() : game.mgrDelivery.goOn()),
      });
    else game.mgrHud.withdrawAction(role);
  }
  private setOff(order: DeliveryOrder | undefined, here: readonly DeliveryOrder[]): void {
    const { mgrDelivery } = game;
    const orders = mgrDelivery.getReceivedOrders();
    const has = orders.map(({ orderId, orderState }) => `${orderId} ${orderState}`).join();
    // Whoever has just opened the page looks round first.
    if (this.had !== undefined && has !== this.had) this.bGoesOn = true;
    this.had = has;
    if (!order) this.bGoesOn = false;
    // Whoever arrives with his phone in hand goes on when he puts it away.
    if (DialogBase.hasDialogExists() && here.length > 0) this.bGoesOn = true;
    if (!order || DialogBase.hasDialogExists()) return;
    const waited = this.waitsFor;
    const ready = here.find((one) => one.orderId === waited && mgrDelivery.getMinutesInPot(one) === 0);
    this.waitsFor = here.find((one) => mgrDelivery.getMinutesInPot(one) > 0)?.orderId ?? 0;
    if (ready) mgrDelivery.goOn(ready);
    if (ready || !this.bGoesOn) return;
    this.bGoesOn = false;
    const bUnderWay = mgrDelivery.getWanted() !== undefined && this.world.role?.target;
    if (!bUnderWay && order.orderId !== this.waitsFor) mgrDelivery.goOn(order);
  }
}
populate('game', (world) => void new NextStop(world));
