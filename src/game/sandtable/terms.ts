import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many arguments of a house on the sand table are won. */
  SANDWON: (buildingId) => game.mgrSandTable.countBattles(Number(buildingId)).won,
};
