import { type DeliveryOrder, E_DELIVERY_ORDER_STATE } from '@/game/delivery/order';
import type { Play } from '@/headless';

const { NOT_RECEIVE, RECEIVED, FINISHED } = E_DELIVERY_ORDER_STATE;
/** Distance at which the rider can speak to a person. */
const REACH = 60;
/** Seconds between two looks at the phone. */
const SECONDS_BETWEEN_LOOKS = 0.5;

/** Returns an order of noodles that arrived in time, hot and whole. `what`: differences from that. */
export const meal = (what: Partial<DeliveryOrder> = {}): DeliveryOrder => {
  return { orderId: 101, orderState: FINISHED, evaluateId: 0, spilt: 0, leftDuration: 9, coolsAt: 0, serialNumber: 1, ...what };
};
/** Gives the rider the experience of `meals` deliveries. An experienced rider doesn't slow down before puddles. */
export function hasBrought({ game: { mgrDelivery } }: Play, meals: number): void {
  for (let i = 0; i < meals; i++) mgrDelivery.settleOrder(meal());
}

/** Works as a rider on foot for `hours` hours, one meal after the other, and returns the pay in 元. */
export async function deliverMeals(play: Play, hours: number): Promise<number> {
  const { mgrDelivery, mgrGame, mgrGameTimer } = play.game;
  const before = play.gold;
  const end = mgrGameTimer.getHour() + hours;
  mgrDelivery.startTakingOrder();
  while (mgrGameTimer.getHour() < end) {
    const offered = mgrDelivery.getAllOrders().find(({ orderState }) => orderState === NOT_RECEIVE);
    if (offered && !mgrDelivery.getNext()) mgrDelivery.receiveOrder(offered.orderId);
    const next = mgrDelivery.getNext();
    const stop = next && mgrDelivery.getStopOf(next);
    const place = stop && mgrGame.getWayTo(stop);
    const role = play.world.role!;
    if (place && Math.hypot(place.x - role.x, place.y - role.y) > REACH) {
      if (!role.target) role.move2Pos(place);
    } else if (next?.orderState === RECEIVED) {
      if (mgrDelivery.getCookingFinisedLeftDuration(next) <= 0) mgrDelivery.takeMeal(next.orderId);
    } else if (next) {
      mgrDelivery.finishMeal(next.orderId);
      mgrDelivery.settleOrder(next);
      mgrDelivery.deleteOrder(next.orderId);
    }
    await play.live({ seconds: SECONDS_BETWEEN_LOOKS });
    play.closeAll();
  }
  mgrDelivery.endTakingOrder();
  return play.gold - before;
}
