import { cfg } from '@/cfg';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';

const { GLOBAL_SPEED_BUFF, UMBRELLA_BUFF, TINGER_UMBRELLA_BUFF, GUYUYAN_UMBRELLA_BUFF, DELIVERY_BUFF, VEHICLE_COMPANION } = E_BUFF_TYPE;
const always = [GLOBAL_SPEED_BUFF, UMBRELLA_BUFF, TINGER_UMBRELLA_BUFF, GUYUYAN_UMBRELLA_BUFF];

/** Returns the speed that the player's mining level adds while they dig in the cave. */
function minersStep(): number {
  const row = cfg.getDb('peach_garden_mining_level_db')[game.mgrPeachGarden.getMiningLevel()] as { digMoveSpeed?: number } | undefined;
  return row?.digMoveSpeed ?? 0;
}

/** Applies everything that changes the player's speed. The order matters, because some effects add and others multiply. */
roleWays.addSpeedEffect('buffs', (speed) => {
  const { mgrBuff, mgrCataclysm2, mgrDelivery, mgrDisassemblyRegroup, mgrGame, mgrGameVip, mgrPeachGarden, mgrRadioStation } = game;
  const bRides = mgrGame.getCurVehicleId() !== 0;
  const bDelivers = mgrDelivery.isWorking();
  let quick = bRides ? speed : mgrGameVip.calcValue('MOVE_SPEED', speed);
  if (bDelivers) quick = mgrRadioStation.settlement('DELIVERY_WORK_SPEED', quick);
  if (bRides) quick += mgrDisassemblyRegroup.clcCurVehicleSpeedEffect();
  if (mgrPeachGarden.isInDig()) quick += minersStep();
  if (bRides) quick = mgrBuff.calcBuffValue(mgrGameVip.calcValue('VEHICLE_SPEED', quick), [VEHICLE_COMPANION]);
  if (mgrCataclysm2.isInClean()) quick = mgrCataclysm2.calcValueByMedalBuff('cleam_buff3', quick);
  return mgrBuff.calcBuffValue(quick, bDelivers ? [...always, DELIVERY_BUFF] : always);
});

/** Counts how far the player walks, for offers after a long walk. */
class RoleWithBuffs extends RolePart {
  override moves(dt: number): void {
    game.mgrBuff.addMoveDis(this.role.moveSpeed * dt);
  }
}
addRolePart('buffs', RoleWithBuffs);

declare module '@/world/role/roleParts' {
  interface RoleParts {
    buffs: RoleWithBuffs;
  }
}
