import { E_SEASON } from '@/world/clock/mgrGameTimer';

// Saves and tables keep these numbers.

export const grid_state = { unturned: 0, turned: 1, planted: 2, dry: 3, pest: 4 } as const;
export const seed_stage = { none: 0, bud: 1, grow: 2, mature: 3, withered: 4 } as const;
/** `farm_grid_type_db`; blue soil never turns dry and knows no pests. */
export const grid_type = { yellow_soil: 1, black_soil: 2, sand_soil: 3, blue_soil: 4 } as const;
export const order_state = { noOrder: 0, haveOrder: 1 } as const;
export const season_type = { all: 0, ...E_SEASON } as const;
