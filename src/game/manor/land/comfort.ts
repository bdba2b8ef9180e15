import { cfg } from '@/cfg';
import { allPieces } from '@/world/home/HomeRecord';
import { FURNITURE_USE_TYPE } from '@/world/home/rows';
import type { ManorComfortLevelRow } from '../rows';
import { allBuildings, allDecorates, getDecorateDbData, land } from './land';

const { floor, wall } = FURNITURE_USE_TYPE;

function worthOfFurniture(furnitureId: number, kind?: number): number {
  const row = cfg.get_furniture_db(furnitureId);
  return row && (!kind || row.type === kind) ? row.prosperous : 0;
}

/** Recounts the comfort of the house and the land. */
export function refreshProsperity(): void {
  const { houseInfo, houseWallAndFloorInfo, manorHouseId } = land.record;
  const worths = [
    ...allBuildings().map(({ buildingId }) => cfg.get_manor_building_db(buildingId)?.prosperous),
    ...allDecorates().map(({ decorateId }) => getDecorateDbData(decorateId)?.prosperous),
    ...allPieces(houseInfo).map(({ furnitureId }) => worthOfFurniture(furnitureId)),
    cfg.get_manor_house_db(manorHouseId)?.prosperous,
    ...Object.values(houseWallAndFloorInfo).flatMap(({ floorId, wallId }) => [worthOfFurniture(floorId, floor), worthOfFurniture(wallId, wall)]),
  ];
  land.prosperity = worths.reduce<number>((sum, worth = 0) => sum + worth, land._testProsperity);
}
export const getProsperity = (): number => land.prosperity;

/** The highest comfort level reached; at least the first. */
export function getComfortLevel(): number {
  const reached = Object.values(cfg.get_manor_comfort_level_db_map()).filter(({ prosperousRange: [least] }) => land.prosperity >= least);
  return Math.max(1, ...reached.map(({ id }) => id));
}
export const getComfortConfig = (): ManorComfortLevelRow => cfg.get_manor_comfort_level_db(getComfortLevel())!;
