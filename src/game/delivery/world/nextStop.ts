import { cfg } from '@/cfg';
import { engine } from '@/engine/engine';
import { platform } from '@/engine/platform/platform';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import type { Role } from '@/world/role/Role';
import { scene } from '@/world/scene';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { isTooNew } from '@/zvframework/view/lateTap';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE } from '../order';
// The ring round a puddle has its turn in each frame before the word on the button, which speaks of it.
import './onHisHead';

const { RECEIVED } = E_DELIVERY_ORDER_STATE;
/** Seconds: whoever touches the stick for less has not meant to steer. */
const BRUSHES = 0.3;
/** Whoever has stood about for so many seconds, and touched nothing meanwhile, rides on: long enough to read a sign that has come up, and to mean it. */
const STANDS = 5;
/** The same for whoever has steered and lets go, and has only rested his thumb; and where there is something to use near by. */
const LETS_GO = [1, 2] as const;

/** Whether he stands by a sign, a tree, somebody to talk to, or something that lies there. His friend is always near. */
const hasSomethingToUse = (role: Role): boolean => game.mgrHud.isOffered((name, { bGoesAlong }) => name !== role.interactiveName && !bGoesAlong);
const tellWay = ({ orderState }: DeliveryOrder): string => (orderState === RECEIVED ? '去取餐' : '去送餐');
/** Whether he stands before a pot that takes its time. */
const cooksHere = (order: DeliveryOrder): boolean => game.mgrDelivery.getMinutesInPot(order) > 0 && game.mgrDelivery.isAtStop(order);

/**
 * A rider's large button names the next pot or door and leads there, and lets the minutes pass before a pot that takes its time; before a puddle it holds
 * his meal steady. Whenever his orders change he sets off by himself, unless he is under way, and whoever stands about with an order rides on. Each meal
 * changes hands as soon as he comes by where it is ready or awaited.
 */
class NextStop {
  private said = '';
  /** When a meal has changed hands last. */
  private served = Number.NEGATIVE_INFINITY;
  /** His orders, and where each of them wants him. */
  private had: string | undefined;
  private bGoesOn = false;
  private bWasLed = false;
  /** Seconds for which he has stood about, and for which a hand has steered him before; and whether he has been sent on since. */
  private stood = 0;
  private steered = 0;
  private bSent = false;
  /** Since the page was opened: whoever has touched nothing yet looks round. */
  private bLooksRound = true;
  private readonly since = platform.ticks();

  constructor(private readonly world: GameController) {
    world.addStep('late', 'where the rider goes next', (dt) => this.update(dt));
  }

  private update(dt: number): void {
    const { role } = this.world;
    if (!role) return;
    this.serve();
    const order = game.mgrDelivery.isWorking() ? game.mgrDelivery.getNext() : undefined;
    this.offer(order, role);
    this.setOff(order, role);
    this.rideOn(order, role, dt);
  }
  private serve(): void {
    const { mgrDelivery } = game;
    if (DialogBase.hasDialogExists() || scene.cast !== null || mgrDelivery.holdSteady) return;
    const ready = mgrDelivery.getReceivedOrders().find((order) => mgrDelivery.canChangeHands(order));
    const stop = ready && mgrDelivery.getStopOf(ready);
    // Whom he has tapped he goes up to.
    if (!stop || [...this.world.actorsMap.values()].some((actor) => actor.interactiveName === stop && this.world.isGoneUpTo(actor))) return;
    this.served = platform.ticks();
    mgrDelivery.getDeedWith(stop)!.run();
  }
  private rideOn(order: DeliveryOrder | undefined, role: Role, dt: number): void {
    const { idle } = engine.touches;
    if (role.isSteered || platform.ticks() - idle > this.since) this.bLooksRound = false;
    if (role.isSteered) {
      this.steered += dt;
      this.stood = 0;
      this.bSent = false;
    } else if (!order || role.target || cooksHere(order) || this.isAtSomething()) {
      this.steered = 0;
      this.stood = 0;
      this.bSent = false;
    } else {
      const bBrushed = this.steered > 0 && this.steered < BRUSHES;
      const patience = bBrushed ? 0 : this.steered > 0 ? LETS_GO[hasSomethingToUse(role) ? 1 : 0] : STANDS;
      const before = this.stood;
      this.stood = bBrushed ? before + dt : Math.min(before + dt, idle / 1000);
      if (this.stood < before) this.bSent = false;
      // Once: where no way leads he is not sent again and again.
      if (this.bSent || this.stood <= patience) return;
      this.bSent = true;
      game.mgrDelivery.goOn();
    }
  }
  private isAtSomething(): boolean {
    const { world, bLooksRound } = this;
    const bActs = world.role?.bBusyFigure || world.role?.database.getData('bUse');
    return bLooksRound || Boolean(bActs) || DialogBase.hasDialogExists() || scene.cast !== null || world.bGreeting || trips.hudState !== 'bDelivery';
  }
  private offer(order: DeliveryOrder | undefined, role: Role): void {
    const { holdSteady: steady, bCarries } = game.mgrDelivery;
    const { startNpcId, endNpcId } = (order && cfg.get_delivery_db(order.orderId)) ?? {};
    const bFetches = order?.orderState === RECEIVED;
    const stop = cfg.get_fix_NPC_feedback_db((bFetches ? startNpcId : endNpcId) ?? 0)?.npcName ?? '';
    const near = order ? game.mgrDelivery.getReceivedOrders().filter((one) => game.mgrDelivery.isBeforeStop(one)) : [];
    // The cook has nothing for him yet: his own button comes first, and whoever wants to talk taps the cook.
    const bGoal = near.length > 0 && near.every((one) => game.mgrDelivery.getMinutesInPot(one) > 0);
    const bWaits = bGoal && near.includes(order!);
    const name = steady ? '前面有水坑' : bWaits ? `还要${game.mgrDelivery.getMinutesInPot(order!)}分钟` : stop;
    const says = !order ? '' : steady ? (steady.open === 0 ? '跳！' : bCarries ? '端稳' : '准备') : bWaits ? '等餐' : tellWay(order);
    const said = [says, name, bGoal, order?.orderId].join();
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
        bAtOnce: steady !== null || !bWaits,
        open: () => game.mgrDelivery.holdSteady?.open ?? null,
        run: () => {
          // Whoever taps twice means the meal that he has just got: for the next one he sets off, or hears how long it takes, and does not wait yet.
          if (isTooNew(this.served)) game.mgrDelivery.goOn();
          // Only what he sees as he presses counts, or has just seen.
          else if (steady || game.mgrDelivery.holdSteady) {
            game.mgrDelivery.holdSteady?.run();
            if (!role.isWalking) game.mgrDelivery.goOn();
          } else if (bWaits) game.mgrDelivery.waitFor(order!);
          else game.mgrDelivery.goOn();
        },
      });
    else game.mgrHud.withdrawAction(role);
  }
  private setOff(order: DeliveryOrder | undefined, role: Role): void {
    const { mgrDelivery } = game;
    const orders = mgrDelivery.getReceivedOrders();
    const has = orders.map(({ orderId, orderState }) => `${orderId} ${orderState}`).join();
    // Whoever has just opened the page looks round first.
    if (this.had !== undefined && has !== this.had) this.bGoesOn = true;
    this.had = has;
    // Before a pot that takes its time another meal may come first.
    if (this.bWasLed && !role.target && !role.isSteered && orders.some(cooksHere)) this.bGoesOn = true;
    this.bWasLed = role.isLed;
    if (!order) this.bGoesOn = false;
    if (!order || !this.bGoesOn || DialogBase.hasDialogExists()) return;
    this.bGoesOn = false;
    const bUnderWay = mgrDelivery.getWanted() !== undefined && role.target;
    if (!bUnderWay && !cooksHere(order)) mgrDelivery.goOn();
  }
}
populate('game', (world) => void new NextStop(world));
