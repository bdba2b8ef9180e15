import { cfg } from '@/cfg';
import { grid_state, seed_stage } from './codes';
import type { FarmGrid } from './record';

// The looks of a bed, on the map and in dialogs.

export function soilLook({ type, state, bUnlock }: Readonly<FarmGrid>): string {
  const soil = cfg.get_farm_grid_type_db(type)!;
  if (!bUnlock || state === grid_state.unturned) return soil.iconBefore;
  return state === grid_state.dry ? soil.iconDry : soil.iconLater;
}
/** The crop that is pulled when the plant is ripe. */
export const ripeOn = ({ seedId, specialItemId }: Readonly<FarmGrid>) =>
  cfg.get_farm_ripe_item_db(specialItemId || (cfg.get_farm_seed_db(seedId)?.ripeItemId ?? 0));
/** The animation of the plant; '' for an empty bed. */
export function plantLook(grid: Readonly<FarmGrid>): string {
  const { seedId, seedStage } = grid;
  const seed = cfg.get_farm_seed_db(seedId);
  if (!seed) return '';
  if (seedStage === seed_stage.mature) return ripeOn(grid)?.ripeAnim ?? '';
  return seedStage === seed_stage.withered ? seed.witheredAnim : seedStage === seed_stage.grow ? seed.mediumAnim : seed.budAnim;
}
