import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { getSludge, isShowing } from './sludge';

/** What lies round him, and what is another street. */
const [HERE, AWAY] = [600, 1000] as const;
/** Seconds by which mud must have lain there for longer than what he has washed here. */
const LONGER = 60;

/** Where a shift begins for whoever has just washed the street in which he stands: on the road beside the nearest mud that he has not touched. */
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
