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
// Imported first, so that in each frame the ring round a puddle moves before the text on the button, which depends on it.
import './carriedMeal';

const { RECEIVED } = E_DELIVERY_ORDER_STATE;
/** A touch of the stick shorter than this many seconds isn't meant as steering. */
const BRUSH_SECONDS = 0.3;
/** Seconds without a touch after which a standing player is led on: long enough to read a sign and to press it. */
const STAND_SECONDS = 5;
/**
 * Seconds after which a player who has steered and let go is led on: without anything to use near by, and with something. The delay is there because
 * their thumb may only rest.
 */
const LET_GO_SECONDS = [1, 2] as const;

/** Whether the player stands beside a sign, a tree, a person or a thing. A companion doesn't count, because they are always near. */
const hasSomethingToUse = (role: Role): boolean => game.mgrHud.isOffered((name, { bGoesAlong }) => name !== role.interactiveName && !bGoesAlong);
const tellWay = ({ orderState }: DeliveryOrder): string => (orderState === RECEIVED ? '去取餐' : '去送餐');
/** Whether the player stands at a cook who isn't ready. */
const cooksHere = (order: DeliveryOrder): boolean => game.mgrDelivery.getMinutesInPot(order) > 0 && game.mgrDelivery.isAtStop(order);

/**
 * A rider's large button. It names the next stop and leads there, lets the minutes pass at a cook who isn't ready, and at a puddle holds the meal
 * steady or leaps. The player is led on whenever the orders change, or after standing about. Meals change hands as soon as the player passes.
 */
class NextStop {
  private said = '';
  /** Real time at which a meal last changed hands. */
  private served = Number.NEGATIVE_INFINITY;
  /** The orders in hand and how far each is, as one text. */
  private had: string | undefined;
  private bGoesOn = false;
  private bWasLed = false;
  /** `stood`: seconds for which the player has stood about. `steered`: seconds of steering before that. `bSent`: whether they were led on since. */
  private stood = 0;
  private steered = 0;
  private bSent = false;
  /** Whether nothing was touched since the page was opened: the player looks round first. */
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
    // If the player has tapped this person, a talk begins instead of the handover.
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
      const bBrushed = this.steered > 0 && this.steered < BRUSH_SECONDS;
      const patience = bBrushed ? 0 : this.steered > 0 ? LET_GO_SECONDS[hasSomethingToUse(role) ? 1 : 0] : STAND_SECONDS;
      const before = this.stood;
      this.stood = bBrushed ? before + dt : Math.min(before + dt, idle / 1000);
      if (this.stood < before) this.bSent = false;
      // Leads on only once, because a player who can't reach the stop would be sent there again and again.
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
    // While no meal here is ready, the button is for waiting. A tap on the cook begins a talk.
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
        // Before a puddle the button does nothing else, if there is a meal to spill.
        bGoal: bGoal || (steady !== null && bCarries),
        bOnce: true,
        bAtOnce: steady !== null || !bWaits,
        open: () => game.mgrDelivery.holdSteady?.open ?? null,
        run: () => {
          // A tap right after a handover was meant for that handover. So it leads on, or tells how long the next meal takes, but doesn't wait for
          // that meal yet.
          if (isTooNew(this.served)) game.mgrDelivery.goOn();
          // The press answers a puddle only if the player sees one while pressing, or has just seen it.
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
    // The first comparison doesn't count, because after opening the page the player looks round first.
    if (this.had !== undefined && has !== this.had) this.bGoesOn = true;
    this.had = has;
    // Another meal may come first while this one still cooks.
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
