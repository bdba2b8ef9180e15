import type { Point } from '@/engine/geometry';
import { getNpcPos } from '@/world/whereabouts';
import { nearest, wanderers } from '@/zvframework/leadTo';
import { seed_stage } from './codes';
import { isGrowing, isInNeed, RESTING } from './growth';
import { type FarmGrid, farm } from './record';

const isRipe = ({ seedStage }: FarmGrid): boolean => seedStage === seed_stage.mature;
const isFree = ({ seedId, seedStage }: FarmGrid): boolean => !seedId || seedStage === seed_stage.withered;

/** The nearest of the player's beds on which there is something to do: what is ripe first, then what is free, unless the land rests, then what wants water or spray. */
function bedToWorkOn(): Point | undefined {
  const own = farm.grids.flatMap(({ grid }) => (grid.bUnlock ? grid : []));
  const beds = [isRipe, ...(isGrowing() ? [isFree] : []), isInNeed].map((fits) => own.filter(fits)).find(({ length }) => length > 0) ?? [];
  return nearest(beds.map(({ id }) => getNpcPos('FarmGrid', id)));
}

/** For tasks that are done on the player's own land. */
export function showWays(): void {
  wanderers.ownBeds = {
    where: bedToWorkOn,
    get gone() {
      return isGrowing() ? '地里都在长，睡一觉再来收' : RESTING;
    },
    here: '就是脚下这块地',
  };
}
