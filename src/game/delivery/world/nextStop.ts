import { cfg } from '@/cfg';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE } from '../mgrDelivery';

const { RECEIVED, GO_TARGET } = E_DELIVERY_ORDER_STATE;

/**
 * A rider's large button names the next pot or door, leads there, and speaks to the cook or the customer. With a meal in his box, or out of it, he sets
 * off by himself when there is one order left; before the pot he gets it as soon as it is ready. Before a puddle the button holds the meal steady.
 */
class NextStop {
  private said = '';
  /** The meals in his box. */
  private carried: string | undefined;
  private bGoesOn = false;
  /** The order for which he stands before a pot. */
  private waitsFor = 0;

  constructor(private readonly world: GameController) {
    world.addStep('late', 'where the rider goes next', () => this.update());
  }

  private update(): void {
    const order = game.mgrDelivery.isWorking() ? game.mgrDelivery.getNext() : undefined;
    this.offer(order);
    this.setOff(order);
  }
  private offer(order: DeliveryOrder | undefined): void {
    const { role } = this.world;
    if (!role) return;
    const steady = game.mgrDelivery.holdSteady;
    const { startNpcId, endNpcId } = (order && cfg.get_delivery_db(order.orderId)) ?? {};
    const bFetches = order?.orderState === RECEIVED;
    const stop = cfg.get_fix_NPC_feedback_db((bFetches ? startNpcId : endNpcId) ?? 0)?.npcName ?? '';
    const name = steady ? '前面有水坑' : stop;
    const says = !order ? '' : steady ? '端稳' : bFetches ? '去取餐' : '去送餐';
    if (says + name === this.said) return;
    this.said = says + name;
    if (says)
      game.mgrHud.offerAction(role, {
        icon: steady ? 'steaming-bowl' : 'footprints',
        says,
        name,
        bTask: true,
        run: steady ?? (() => game.mgrDelivery.goOn()),
      });
    else game.mgrHud.withdrawAction(role);
  }
  private setOff(order: DeliveryOrder | undefined): void {
    const { mgrDelivery } = game;
    const inBox = mgrDelivery.getAllOrders().filter(({ orderState }) => orderState === GO_TARGET);
    const carried = inBox.map(({ orderId }) => orderId).join();
    // Whoever has just opened the page looks round first.
    if (this.carried !== undefined && carried !== this.carried) this.bGoesOn = true;
    this.carried = carried;
    if (!order) this.bGoesOn = false;
    if (!order || DialogBase.hasDialogExists()) return;
    const orders = mgrDelivery.getReceivedOrders();
    const waited = this.waitsFor;
    const here = orders.filter(mgrDelivery.isAtStop);
    const ready = here.find((one) => one.orderId === waited && mgrDelivery.getMinutesInPot(one) === 0);
    this.waitsFor = here.find((one) => mgrDelivery.getMinutesInPot(one) > 0)?.orderId ?? 0;
    if (ready) mgrDelivery.goOn(ready);
    if (ready || !this.bGoesOn) return;
    this.bGoesOn = false;
    // Between several he chooses: one may be in the next pot, or on the way.
    if (orders.length === 1) mgrDelivery.goOn();
    else if (mgrDelivery.isNew()) game.mgrTip.showMsgTip('先去哪儿？点单子上的脚印');
  }
}
populate('game', (world) => void new NextStop(world));
