import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

trips.add({ name: 'delivery', isOn: () => game.mgrDelivery.isWorking(), hud: 'bDelivery' });
