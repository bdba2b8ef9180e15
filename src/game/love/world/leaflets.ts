import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

trips.add({ name: 'leaflets', isOn: () => game.mgrLove.isLeafleting(), hud: 'isLeafleting' });
