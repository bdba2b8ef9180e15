import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import type { Companion } from '@/world/role/roleWays';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** The trail behind a skateboard, by its item. */
const trails: Record<number, string> = { [VEHICLE_ID.HUABAN]: 'idle2', [VEHICLE_ID.XIGUA_HUABAN]: 'idle2', [VEHICLE_ID.WUSHI_HUABAN]: 'ribbons' };
const bTricycle = (): boolean => game.mgrGame.getCurVehicleId() === VEHICLE_ID.YGBC;

/** On a vehicle: how the player moves, how fast, and which parts of it lie behind and in front of them. */
roleWays.add({
  name: 'vehicle',
  isOn: () => game.mgrGame.getCurVehicleId() !== VEHICLE_ID.NONE,
  move: () => game.mgrGame.getCurVehicelData()?.roleMoveAnim,
  idle: () => game.mgrGame.getCurVehicelData()?.roleIdleAnim,
  speed: () => (bTricycle() ? game.mgrGame.getYGBCSpeed() : (game.mgrGame.getCurVehicelData()?.speed ?? 160)),
  companions: (which, role): Companion[] => {
    const row = game.mgrGame.getCurVehicelData();
    if (!row || !roleWays.rides(role, which)) return [];
    const bMoves = which === 'move';
    const pace = bMoves ? row.playMoveAnimRatio : 1;
    const back = bMoves ? (bTricycle() ? game.mgrGame.getYGBCMoveAnim() : row.backMoveAnim) : row.backIdleAnim;
    return [
      { figure: 'vehicleBack', animation: back, zIndex: -1, pace },
      { figure: 'vehicleFront', animation: bMoves ? row.frontMoveAnim : row.frontIdleAnim, zIndex: 1, pace },
      { figure: 'cj_feng', animation: (bMoves && trails[row.itemId]) || '', zIndex: -1 },
    ];
  },
});

/** Counts what the player rides, and lets a tricycle get faster the longer it rolls. */
class RoleOnWheels extends RolePart {
  override moves(dt: number): void {
    game.mgrQiuQian.endQiuqian();
    if (game.mgrGame.getCurVehicleId()) game.mgrGame.addVehicleDis(this.role.moveSpeed * dt);
    game.mgrGame.addYGBCMoveLevel(dt);
  }
  override stands(): void {
    game.mgrGame.resetYGBCSpeedLevel();
  }
}
addRolePart('wheels', RoleOnWheels);

declare module '@/world/role/roleParts' {
  interface RoleParts {
    wheels: RoleOnWheels;
  }
}
