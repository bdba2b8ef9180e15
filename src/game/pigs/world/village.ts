/*
 * Registers the farm trip, active while `isInVillage` returns true.
 */
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

trips.add({ name: 'pigFarm', isOn: () => game.mgrPig.isInVillage(), hud: 'bRaisePig' });
