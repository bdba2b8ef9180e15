import { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { workWay } from '@/world/role/errands';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { push } from './RoughRoad';

// Only a meal has to be held steady.
const isIdle = () => !game.mgrDelivery.bCarries;
/** Once his day is over nobody can save a meal any more, also while his bill waits. */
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
  // Messages stand below the road, between the stick and the buttons.
  bLooksAhead: true,
  tipsAt: -225,
  end: (reason) => {
    if (reason === 'night') game.mgrDelivery.endTakingOrder();
  },
});
/** On his land a rider has his tools at hand, until he has said yes to an order. */
function isAtHisTools(): boolean {
  const { mgrDelivery, mgrFarm, mgrPig, mgrRanch } = game;
  const bFree = mgrDelivery.getAllOrders().every(({ orderState }) => orderState === mgrDelivery.E_DELIVERY_ORDER_STATE.NOT_RECEIVE);
  return bFree && (mgrFarm.isStayInFarm() || mgrRanch.isStayInRanch() || mgrPig.isInVillage());
}
trips.add({ name: 'orders', isOn: () => game.mgrDelivery.isWorking() && !isAtHisTools(), hud: 'bDelivery', isIdle });
// What he thinks aloud would cover the road, and news would break in.
trips.add({ name: 'a meal', isOn: () => game.mgrDelivery.isWorking() && game.mgrDelivery.bCarries, bWantsQuiet: true });
// He is new to puddles: while he reads what to do, nothing gets cold. Where he stands he may be waiting for something.
trips.add({
  name: 'the first puddles',
  isOn: () => game.mgrDelivery.holdSteady !== null && game.mgrDelivery.isTaught() && GameController.ins?.role?.isWalking === true,
  bHoldsClock: true,
});
roleWays.add({
  ...workWay('delivery', () => game.mgrDelivery.isWorking(), 'roleMoveAnimDelivery', 'ty_run', 'ty_idle'),
  companions: (which) => (push.bBlows && which === 'move' ? [{ figure: 'cj_feng', animation: 'behind', zIndex: -1 }] : []),
});
