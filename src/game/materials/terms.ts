import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when a workshop of the factory is open. n: 1 steel, 2 wood, 3 tiles. */
  WORKSHOP: (n = '1') => Number(game.mgrMaterialsFactory.isUnlockMaterialCompany(Number(n))),
};
