import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when that workshop of the factory is open: 1 steel, 2 wood, 3 tiles. */
  WORKSHOP: (n = '1') => Number(game.mgrMaterialsFactory.isUnlockMaterialCompany(Number(n))),
};
