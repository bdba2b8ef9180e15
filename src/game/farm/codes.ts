import { E_SEASON } from '@/world/clock/mgrGameTimer';

// Saves and tables store these numbers.

export const grid_state = { unturned: 0, turned: 1, planted: 2, dry: 3, pest: 4 } as const;
export const seed_stage = { none: 0, bud: 1, grow: 2, mature: 3, withered: 4 } as const;
/** Ids of `farm_grid_type_db`. Blue soil never dries out and gets no pests. */
export const grid_type = { yellow_soil: 1, black_soil: 2, sand_soil: 3, blue_soil: 4 } as const;
export const order_state = { noOrder: 0, haveOrder: 1 } as const;
export const season_type = { all: 0, ...E_SEASON } as const;
/** Kinds of work on a bed. `farm_tool_db` uses these words. */
export const operate_type = {
  none: 'none',
  plow: 'plow',
  seeding: 'seeding',
  feeding: 'feeding',
  water: 'water',
  disinsection: 'disinsection',
  extract: 'extract',
  hybridization: 'hybridization',
} as const;
/** Tabs of the farm bar. */
export const operate_menu = { tool: 0, seed: 1, gene: 2 } as const;
