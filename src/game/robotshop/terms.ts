import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Kinds of second-hand things in the bag that can be taken apart. */
  TAKEAPART: () => game.mgrDisassemblyRegroup.getHeldKinds().length,
  /** 1 once the player has been in 小光's shop. */
  ROBOTSHOP: () => Number(game.mgrDisassemblyRegroup.isOpenExplain()),
  /** 1 while the player rides a vehicle of their own. */
  VEHICLE: () => Number(game.mgrGame.getCurVehicleId() > 0),
  /** Number of modules on the vehicle that the player rides: of one kind, or of all. */
  FITTED: (moduleId = '') => {
    const { mgrDisassemblyRegroup, mgrGame } = game;
    return mgrDisassemblyRegroup.getFitted(mgrGame.getCurVehicleId()).filter((one) => !moduleId || one.moduleId === Number(moduleId)).length;
  },
};
