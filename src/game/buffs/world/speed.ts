import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';
import { E_BUFF_TYPE } from '../E_BUFF_TYPE';

const { GLOBAL_SPEED_BUFF, UMBRELLA_BUFF, TINGER_UMBRELLA_BUFF, GUYUYAN_UMBRELLA_BUFF, DELIVERY_BUFF, VEHICLE_COMPANION } = E_BUFF_TYPE;
const always = [GLOBAL_SPEED_BUFF, UMBRELLA_BUFF, TINGER_UMBRELLA_BUFF, GUYUYAN_UMBRELLA_BUFF];

roleWays.addSpeedEffect('buffs', (speed) => {
  const types = [...always, ...(game.mgrDelivery.isWorking() ? [DELIVERY_BUFF] : []), ...(game.mgrGame.getCurVehicleId() ? [VEHICLE_COMPANION] : [])];
  return game.mgrGameVip.calcValue(game.mgrGame.getCurVehicleId() ? 'VEHICLE_SPEED' : 'MOVE_SPEED', game.mgrBuff.calcBuffValue(speed, types));
});
