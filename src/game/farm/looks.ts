import { cfg } from '@/cfg';
import { grid_state, seed_stage } from './codes';
import type { FarmGrid } from './record';

// How a bed looks, on the map and in the books.

export function soilLook({ type, state, bUnlock }: Readonly<FarmGrid>): string {
  const soil = cfg.get_farm_grid_type_db(type)!;
  if (!bUnlock || state === grid_state.unturned) return soil.iconBefore;
  return state === grid_state.dry ? soil.iconDry : soil.iconLater;
}
/** The motion of what grows there; empty where nothing does. */
export function plantLook({ seedId, seedStage, specialItemId }: Readonly<FarmGrid>): string {
  const seed = cfg.get_farm_seed_db(seedId);
  if (!seed) return '';
  if (seedStage === seed_stage.mature) return cfg.get_farm_ripe_item_db(specialItemId || seed.ripeItemId)?.ripeAnim ?? '';
  return seedStage === seed_stage.withered ? seed.witheredAnim : seedStage === seed_stage.grow ? seed.mediumAnim : seed.budAnim;
}
