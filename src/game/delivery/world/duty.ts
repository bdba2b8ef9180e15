import { Actor } from '@/world/actors/Actor';
import { workWay } from '@/world/role/errands';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

trips.add({
  name: 'delivery',
  isOn: () => game.mgrDelivery.isWorking(),
  tip: '你正在送外卖!',
  tellLoss: () => game.mgrDelivery.tellLoss(),
  hud: 'bDelivery',
  seeks: (whom) => whom instanceof Actor && game.mgrDelivery.isAwaitedBy(whom.interactiveName),
  bAwaited: true,
  end: (reason) => {
    if (reason === 'night') game.mgrDelivery.endTakingOrder();
  },
});
roleWays.add(workWay('delivery', () => game.mgrDelivery.isWorking(), 'roleMoveAnimDelivery', 'ty_run', 'ty_idle'));
