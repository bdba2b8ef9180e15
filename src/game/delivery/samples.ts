/*
 * Supplies sample content for the shift dialog and four scenes of a rider at work. Each scene
 * prepares the town, fixes the time and the player's progress, begins a shift and then puts its
 * orders into the list by hand, so that it looks the same every time.
 */
import { GUIDE } from '@/cfgIds';
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { E_DELIVERY_ORDER_STATE } from './order';

const { NOT_RECEIVE, RECEIVED, GO_TARGET, FINISHED } = E_DELIVERY_ORDER_STATE;
/**
 * Spread first into each order, so that fields written after it, such as leftDuration: 9 below,
 * win.
 */
const fresh = { evaluateId: 0, spilt: 0, leftDuration: 100_000_000, coolsAt: 0 } as const;

/** A rider on duty who has delivered this many meals, with an order in each of these states and one more on offer. */
const onDuty =
  (meals: number, states: readonly (typeof RECEIVED | typeof GO_TARGET)[], vehicle = 0) =>
  async (): Promise<void> => {
    await prepareScene('town');
    const { mgrDelivery, mgrGameTimer, mgrGuide, mgrPlot, mgrJob, mgrBag, mgrGame } = game;
    mgrGameTimer.setDayAndTime(9, 12 * 3600);
    mgrPlot.isSeriesTaskCanStart = () => false;
    // No random orders may join those that are added below.
    mgrDelivery.randomDelivery = () => false;
    mgrGuide.forceFinishGuide(GUIDE.rider);
    mgrJob.unlockJob(E_JOB_ID.delivery);
    // Past meals are settled one by one through the manager, as finished orders with time left.
    for (let i = 0; i < meals; i++) mgrDelivery.settleOrder({ ...fresh, orderId: 101, orderState: FINISHED, leftDuration: 9, serialNumber: 1 });
    if (vehicle) mgrBag.addItemAmount(vehicle, 1, '');
    mgrGame.setVehicleId(vehicle);
    mgrDelivery.startTakingOrder();
    // The offer comes last. With GO_TARGET and RECEIVED the ids are 101 and 102, and 103 is on
    // offer.
    for (const [i, state] of [...states, NOT_RECEIVE].entries()) {
      const order = { ...fresh, orderId: 101 + i, orderState: NOT_RECEIVE, serialNumber: i + 1 };
      // The order has to be in the list before receiveOrder, which is given nothing but its id.
      mgrDelivery.getAllOrders().push(order);
      if (state === NOT_RECEIVE) continue;
      mgrDelivery.receiveOrder(order.orderId);
      // This comes after receiveOrder, because coolsAt is reckoned from the leftDuration that the
      // order has by then: the meal cools when 15 less is left.
      if (state === GO_TARGET) Object.assign(order, { orderState: GO_TARGET, coolsAt: order.leftDuration - 15 });
    }
  };

export default {
  views: {
    vDeliveryOverDialog: () => ({
      earned: 133,
      also: '跑了9单\n升为热汤信使！\n连着4单趁热送到，连跳12个水坑\n每小时62元\n洒了2回。见水坑先端稳，有赏钱',
    }),
  },
  scenes: {
    firstMeal: onDuty(0, [GO_TARGET]),
    secondMeal: onDuty(1, [GO_TARGET]),
    meals: onDuty(20, [GO_TARGET, RECEIVED], ItemConst.ITEM_ID_BICYCLE),
    beforePot: onDuty(1, [RECEIVED]),
  },
} satisfies Samples;
