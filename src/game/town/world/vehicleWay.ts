import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** How one sits or stands on it, and how quickly it goes. */
roleWays.add({
  name: 'vehicle',
  isOn: () => game.mgrGame.getCurVehicleId() !== 0,
  move: () => game.mgrGame.getCurVehicelData()?.roleMoveAnim,
  idle: () => game.mgrGame.getCurVehicelData()?.roleIdleAnim,
  speed: () => game.mgrGame.getCurVehicelData()?.speed,
});
