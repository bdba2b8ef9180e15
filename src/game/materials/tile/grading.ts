import { cfg } from '@/cfg';
import type { TileWorkshopConcentrationRow } from '../rows';

export const LEVEL = { excellent: 1, good: 2, failed: 3 } as const;

/** The last row that contains a difference. */
export const bandOf = (difference: number): TileWorkshopConcentrationRow | undefined =>
  Object.values(cfg.get_tile_workshop_concentration_db_map()).findLast(
    ({ concentrationDeltaRange: [low, high] }) => low <= difference && difference < high,
  );
/** Grade of a tile, by the strength of its glaze and of the one ordered. */
export const gradeOf = (concentration: number, asked: number): number => bandOf(Math.abs(concentration - asked))?.level ?? LEVEL.failed;
