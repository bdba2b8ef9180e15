import type { Point } from '@/engine/geometry';
import { getNpcPos } from '@/world/whereabouts';
import { nearest, wanderers } from '@/zvframework/leadTo';
import { convertHour2String } from '@/zvframework/tools/texts';
import { seed_stage } from './codes';
import { getRipeTime, isGrowing, isInNeed, RESTING } from './growth';
import { type FarmGrid, farm } from './record';
import { compareTime, now } from './time';

const isRipe = ({ seedStage }: FarmGrid): boolean => seedStage === seed_stage.mature;
const isFree = ({ seedId, seedStage }: FarmGrid): boolean => !seedId || seedStage === seed_stage.withered;

/**
 * The nearest of the player's beds that needs work. Ripe plants come first, then empty beds (unless the fields rest), then plants that need water or
 * spray.
 */
function bedToWorkOn(): Point | undefined {
  const own = farm.grids.flatMap(({ grid }) => (grid.bUnlock ? grid : []));
  const beds = [isRipe, ...(isGrowing() ? [isFree] : []), isInNeed].map((fits) => own.filter(fits)).find(({ length }) => length > 0) ?? [];
  return nearest(beds.map(({ id }) => getNpcPos('FarmGrid', id)));
}

/** Says when the next plant is ripe. The hour is only named if it is today. */
function tellNextRipe(): string {
  const growing = farm.grids.filter(({ grid }) => grid.bUnlock && !isFree(grid));
  const [next] = growing.map(({ grid }) => getRipeTime(grid)).sort((a, b) => compareTime(b, a));
  if (!next) return '地里都在长';
  const [day, hour] = next;
  const ahead = day - now()[0];
  const when = ahead > 0 ? ([hour < 12 ? '明早' : '明天下午', '后天'][ahead - 1] ?? `${ahead}天后`) : convertHour2String(hour);
  return `${when}才熟，地里都在长`;
}

/** Lets steps of the story lead the player to their own beds. */
export function showWays(): void {
  wanderers.ownBeds = {
    where: bedToWorkOn,
    get gone() {
      return isGrowing() ? tellNextRipe() : RESTING;
    },
    here: '就是脚下这块地',
  };
}
