import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { getRolePos, isSomewhere } from '@/world/whereabouts';

/** Where the figure enters the world: where it was last, or at the bus stop. */
export function roleStart(): Point {
  const saved = getRolePos();
  const arrival = MapData.getPathPointData('role') ?? { x: 0, y: 0 };
  const at = isSomewhere(saved) ? saved : arrival;
  // The New Year's gala is over when the player comes back.
  if (MapData.getCurInArea(at)?.name !== 'AreaYear2024') return at;
  return MapData.getPathPointData(cfg.get_currency2_loading_db(4)?.targetPos ?? '') ?? arrival;
}
