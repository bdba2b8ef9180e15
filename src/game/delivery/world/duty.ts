import { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { workWay } from '@/world/role/errands';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { boost } from './RoughRoad';

// Without a meal to hold steady, the shift needs nothing of the player just now.
const isIdle = () => !game.mgrDelivery.bCarries;
/**
 * Returns `says` during the riders' hours, else '': after them no meal can be delivered any more, even if the summary of the shift hasn't opened yet.
 */
const whileOpen = (says: string): string => (game.mgrDelivery.isInHours() ? says : '');
trips.add({
  name: 'delivery',
  isOn: () => game.mgrDelivery.isWorking(),
  tip: '你正在送外卖!',
  tellLoss: () => whileOpen(game.mgrDelivery.tellLoss()),
  tellMissed: (minutes) => whileOpen(game.mgrDelivery.tellMissed(minutes)),
  seeks: (whom) => whom instanceof Actor && game.mgrDelivery.isAwaitedBy(whom.interactiveName),
  deedWith: (whom) => (whom instanceof Actor ? game.mgrDelivery.getDeedWith(whom.interactiveName) : undefined),
  isIdle,
  // Hints stand below the road, between the stick and the buttons.
  bLooksAhead: true,
  tipsAt: -225,
  end: (reason) => {
    if (reason === 'night') game.mgrDelivery.endTakingOrder();
  },
});
/** Whether the player is on their own land with no order accepted. Then the tools of the farm are shown. */
function isAtHisTools(): boolean {
  const { mgrDelivery, mgrFarm, mgrPig, mgrRanch } = game;
  const bFree = mgrDelivery.getAllOrders().every(({ orderState }) => orderState === mgrDelivery.E_DELIVERY_ORDER_STATE.NOT_RECEIVE);
  return bFree && (mgrFarm.isStayInFarm() || mgrRanch.isStayInRanch() || mgrPig.isInVillage());
}
trips.add({ name: 'orders', isOn: () => game.mgrDelivery.isWorking() && !isAtHisTools(), hud: 'bDelivery', isIdle });
// While the player carries a meal, their thoughts would cover the road, and news would interrupt the ride.
trips.add({ name: 'a meal', isOn: () => game.mgrDelivery.isWorking() && game.mgrDelivery.bCarries, bWantsQuiet: true });
// For beginners the clock stands still while they ride and read the hint at a puddle. It runs while they stand, because they may be waiting for
// something.
trips.add({
  name: 'the first puddles',
  isOn: () => game.mgrDelivery.holdSteady !== null && game.mgrDelivery.isTaught() && GameController.ins?.role?.isWalking === true,
  bHoldsClock: true,
});
roleWays.add({
  ...workWay('delivery', () => game.mgrDelivery.isWorking(), 'roleMoveAnimDelivery', 'ty_run', 'ty_idle'),
  companions: (which) => (boost.bOn && which === 'move' ? [{ figure: 'cj_feng', animation: 'behind', zIndex: -1 }] : []),
});
