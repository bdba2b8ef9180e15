import type { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import type { Order } from '../mgrTakeaway';
import { DeliveryPerson } from './DeliveryPerson';

let sent = 0;
const send = (world: GameController, menuIds: Order) =>
  world.addActor(new DeliveryPerson('DeliveryPerson', ++sent, world.node, menuIds, () => game.mgrTip.showMsgTip('外卖到了，趁热吃!')));

spawnOn('MSG_BUY_SOMETHING_AT_MEITUAN', (world, { menuIds }) => send(world, menuIds));
// A courier who was on his way when the game was closed sets out again.
populate('game', (world) => {
  for (const order of game.mgrTakeaway.orders) send(world, order);
});

/** Orders that are still on their way in the evening are handed over before bedtime. */
trips.add({
  name: 'takeaway',
  isOn: () => game.mgrTakeaway.orders.length > 0,
  end: (reason) => {
    if (reason !== 'night') return;
    for (const order of [...game.mgrTakeaway.orders]) game.mgrTakeaway.handOver(order);
    game.mgrTip.showMsgTip('外卖赶在天黑前到了!');
  },
});
