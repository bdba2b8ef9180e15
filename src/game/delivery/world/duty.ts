import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

trips.add({
  name: 'delivery',
  isOn: () => game.mgrDelivery.isWorking(),
  tip: '你正在送外卖!',
  hud: 'bDelivery',
  end: (reason) => {
    if (reason === 'night') game.mgrDelivery.endTakingOrder();
  },
});
