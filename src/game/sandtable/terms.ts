import { cfg } from '@/cfg';
import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many arguments of a house on the sand table are won. */
  SANDWON: (buildingId) =>
    Object.values(cfg.get_sand_table_battle_db_map()).filter(
      (row) => row.buildingId === Number(buildingId) && game.mgrSandTable.checkIfRubClass(row.id),
    ).length,
};
