import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { getSludge, isShowing } from './sludge';

/** Map units: mud nearer than `HERE` belongs to this street, mud farther than `AWAY` to another. */
const [HERE, AWAY] = [600, 1000] as const;
/** Seconds by which the mud of another street must be older than the last washing here. */
const LONGER = 60;

/**
 * Returns where the next shift begins if the player has just washed this street: on the road beside the nearest mud of another street. Undefined if
 * no other street has mud.
 */
export function findFreshStreet(from: Point): Point | undefined {
  const places = Object.values(cfg.get_clean_street_sludge_pos_db_map()).flatMap(({ id, type }) => {
    const at = MapData.buildingDatas[MapData.mapId]?.[`CleanItemType${type}`]?.[id];
    const info = getSludge(id);
    return at && info ? [{ id, at, far: pDistance(at, from), since: info.startTime }] : [];
  });
  const washed = Math.max(0, ...places.filter(({ far }) => far < HERE).map(({ since }) => since));
  const [fresh] = places.filter(({ id, far, since }) => far > AWAY && isShowing(id) && washed - since > LONGER).sort((a, b) => a.far - b.far);
  return fresh && game.mgrCar.findRoad(from, fresh.at).at(-1);
}
