import { cfg } from '@/cfg';
import type { TileWorkshopConcentrationRow } from '../rows';

export const LEVEL = { excellent: 1, good: 2, failed: 3 } as const;

/** The last band that holds a difference. */
export const bandOf = (difference: number): TileWorkshopConcentrationRow | undefined =>
  Object.values(cfg.get_tile_workshop_concentration_db_map()).findLast(
    ({ concentrationDeltaRange: [low, high] }) => low <= difference && difference < high,
  );
/** What a tile is that was glazed at a concentration, beside what was asked. */
export const gradeOf = (concentration: number, asked: number): number => bandOf(Math.abs(concentration - asked))?.level ?? LEVEL.failed;
