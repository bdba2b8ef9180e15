import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Number of battles won in a building of the sand table. */
  SANDWON: (buildingId) => game.mgrSandTable.countBattles(Number(buildingId)).won,
};
