import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { scene } from '@/world/scene';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { isTooNew } from '@/zvframework/view/lateTap';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE } from '../mgrDelivery';

const { RECEIVED } = E_DELIVERY_ORDER_STATE;
/** Seconds: whoever touches the stick for less has not meant to steer. */
const BRUSHES = 0.3;
/** Whoever has steered and stands for so many seconds is shown the button that leads him on: a ring closes round it so often, in a second each. */
const STANDS = { after: 0.8, rings: 3 } as const;
/** Whoever was not led there, or has waited for it, stands for so many seconds until a meal changes hands: he may only ride past. */
const SERVED = 0.4;

const tellWay = ({ orderState }: DeliveryOrder): string => (orderState === RECEIVED ? '去取餐' : '去送餐');

/**
 * A rider's large button names the next pot or door and leads there, and lets the minutes pass before a pot that takes its time; before a puddle it holds
 * his meal steady. Whenever his orders change he sets off by himself, unless he is under way, and where he stands before a pot or a door the meal changes
 * hands as soon as it is ready.
 */
class NextStop {
  private said = '';
  /** The pot or the door of which his button speaks, and since when. */
  private next = { stop: '', since: 0 };
  /** When he has pressed it to wait for a meal. */
  private waited = Number.NEGATIVE_INFINITY;
  /** His orders, and where each of them wants him. */
  private had: string | undefined;
  private bGoesOn = false;
  /** Seconds for which he has stood where a meal is ready or awaited. */
  private stood = 0;
  /** Where he was led when a hand came to the stick, and for how many seconds it has steered. */
  private led: DeliveryOrder | undefined;
  private steered = 0;
  /** Seconds since he has let go of the stick; null when he is led again, or does something else. */
  private letGo: number | null = null;
  private bTold = false;

  constructor(private readonly world: GameController) {
    world.addStep('late', 'where the rider goes next', (dt) => this.update(dt));
  }

  private update(dt: number): void {
    const order = game.mgrDelivery.isWorking() ? game.mgrDelivery.getNext() : undefined;
    const here = order ? game.mgrDelivery.getReceivedOrders().filter(game.mgrDelivery.isAtStop) : [];
    this.offer(order);
    this.setOff(order, here);
    this.goOnAfterSteering(order, here, dt);
    this.serve(dt);
  }
  private serve(dt: number): void {
    const ready = this.bStands ? game.mgrDelivery.getReceivedOrders().find(game.mgrDelivery.canChangeHands) : undefined;
    const before = this.stood;
    this.stood = ready ? before + dt : 0;
    // Once: where nobody answers he is not sent again and again.
    if (ready && before < SERVED && this.stood >= SERVED) game.mgrDelivery.goOn(ready);
  }
  private get bStands(): boolean {
    const { role, bGreeting } = this.world;
    if (!role || role.isSteered || role.target || bGreeting) return false;
    return !DialogBase.hasDialogExists() && scene.cast === null && game.mgrDelivery.holdSteady === null;
  }
  private goOnAfterSteering(order: DeliveryOrder | undefined, here: readonly DeliveryOrder[], dt: number): void {
    const { role } = this.world;
    if (!role) return;
    if (role.isSteered) {
      this.steered += dt;
      this.letGo = null;
    } else if (!order || role.target || DialogBase.hasDialogExists() || (here.length > 0 && this.steered === 0)) {
      this.led = role.isLed ? game.mgrDelivery.getWanted() : undefined;
      this.steered = 0;
      this.letGo = null;
    } else if (this.steered > 0) {
      const bBrushed = this.led && this.steered < BRUSHES;
      this.steered = 0;
      if (bBrushed) game.mgrDelivery.goOn(this.led);
      else this.letGo = 0;
    } else if (this.letGo !== null) {
      this.letGo += dt;
      if (this.letGo < STANDS.after || this.bTold) return;
      this.bTold = true;
      game.mgrTip.showMsgTip(`点“${tellWay(order)}”，接着走`);
    }
  }
  /** How far the ring is open that shows him the button. */
  private get calls(): number | null {
    const since = (this.letGo ?? 0) - STANDS.after;
    return since > 0 && since < STANDS.rings ? 1 - (since % 1) : null;
  }
  private offer(order: DeliveryOrder | undefined): void {
    const { role } = this.world;
    if (!role) return;
    const { holdSteady, bCarries } = game.mgrDelivery;
    const steady = holdSteady?.bOver ? null : holdSteady;
    const { startNpcId, endNpcId } = (order && cfg.get_delivery_db(order.orderId)) ?? {};
    const bFetches = order?.orderState === RECEIVED;
    const stop = cfg.get_fix_NPC_feedback_db((bFetches ? startNpcId : endNpcId) ?? 0)?.npcName ?? '';
    const near = order ? game.mgrDelivery.getReceivedOrders().filter(game.mgrDelivery.isBeforeStop) : [];
    // The cook has nothing for him yet: his own button comes first, and whoever wants to talk taps the cook.
    const bGoal = near.length > 0 && near.every((one) => game.mgrDelivery.getMinutesInPot(one) > 0);
    const bWaits = bGoal && near.includes(order!);
    const name = steady ? '前面有水坑' : bWaits ? `还要${game.mgrDelivery.getMinutesInPot(order!)}分钟` : stop;
    const says = !order ? '' : steady ? (steady.open === 0 ? '跳！' : bCarries ? '端稳' : '准备') : bWaits ? '等餐' : tellWay(order);
    const next = order ? `${order.orderId} ${order.orderState}` : '';
    if (next !== this.next.stop) this.next = { stop: next, since: platform.ticks() };
    const said = [says, name, bGoal, next].join();
    if (said === this.said) return;
    this.said = said;
    if (says)
      game.mgrHud.offerAction(role, {
        icon: steady ? (steady.open === 0 || !bCarries ? 'running-shoe' : 'steaming-bowl') : bWaits ? 'alarm-clock' : 'footprints',
        says,
        name,
        bTask: true,
        // Before a puddle it presses on nothing else, if there is a meal to spill.
        bGoal: bGoal || (steady !== null && bCarries),
        bOnce: true,
        bAtOnce: steady !== null,
        open: () => (game.mgrDelivery.holdSteady ? game.mgrDelivery.holdSteady.open : this.calls),
        run: () => {
          // Whoever taps twice means the meal that he has just got, and not what comes next.
          if (isTooNew(this.waited)) return;
          // Only what he sees as he presses counts, or has just seen.
          if (steady || game.mgrDelivery.holdSteady) game.mgrDelivery.holdSteady?.run();
          else if (!bWaits) game.mgrDelivery.goOn();
          else if (!isTooNew(this.next.since)) {
            this.waited = platform.ticks();
            game.mgrDelivery.waitFor(order!);
          }
        },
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
    if (!this.bGoesOn) return;
    this.bGoesOn = false;
    const bUnderWay = mgrDelivery.getWanted() !== undefined && this.world.role?.target;
    const waitsFor = here.find((one) => mgrDelivery.getMinutesInPot(one) > 0);
    if (!bUnderWay && order !== waitsFor) mgrDelivery.goOn(order);
  }
}
populate('game', (world) => void new NextStop(world));
