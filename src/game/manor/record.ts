import { cfg } from '@/cfg';
import { clearUnknown, type Houses, noHouses } from '@/world/home/HomeRecord';
import { mapOf } from '@/zvframework/tools/shape';

/** A thing on the land, by its lower left cell. */
export interface Placed {
  uid: number;
  colIdx: number;
  rowIdx: number;
}
export interface BuildingInfo extends Placed {
  buildingId: number;
  lv: number;
  /** Pieces made and not collected. */
  produceNum: number;
  /** When the next piece was begun, in real milliseconds like all times here. */
  lastReceiveTime: number;
}
export interface DecorateInfo extends Placed {
  decorateId: number;
}
/** Floor and wallpaper of a house: ids of `furniture_db`; 0 for the original ones. */
export interface Coverings {
  floorId: number;
  wallId: number;
}
/** Videos seen on the day of `lastTime`. */
export interface AdCount {
  count: number;
  lastTime: number;
}
export interface ManorRecord {
  houseInfo: Houses;
  houseWallAndFloorInfo: Record<number, Coverings>;
  /** The last number given to a thing on the land. */
  uid: number;
  /** Buildings that the player has seen, and that are no longer marked as new. */
  buildTipTags: Record<number, boolean>;
  buildingInfos: Record<number, BuildingInfo>;
  decorateInfos: Record<number, DecorateInfo>;
  /** Blocks that the player has cleared, by their first column and row. */
  changedFoundation: Record<number, Record<number, boolean>>;
  /** The look of the cottage, a row of `manor_house_db`; 0 for the original one. */
  manorHouseId: number;
  storeHouseCoin: number;
  /** Real time at which the next house coin was begun; 0 before the first. */
  lastReceiveHouseCoinTime: number;
  adFengYunCoinInfo: AdCount;
  adHouseCoinInfo: AdCount;
}

const placed: Placed = { uid: 0, colIdx: 0, rowIdx: 0 };

export const newRecord = (): ManorRecord => ({
  houseInfo: noHouses(),
  houseWallAndFloorInfo: mapOf({ floorId: 0, wallId: 0 }),
  uid: 0,
  buildTipTags: mapOf(false),
  buildingInfos: mapOf({ ...placed, buildingId: 0, lv: 1, produceNum: 0, lastReceiveTime: 0 }),
  decorateInfos: mapOf({ ...placed, decorateId: 0 }),
  changedFoundation: mapOf(mapOf(false)),
  manorHouseId: 0,
  storeHouseCoin: 0,
  lastReceiveHouseCoinTime: 0,
  adFengYunCoinInfo: { count: 0, lastTime: 0 },
  adHouseCoinInfo: { count: 0, lastTime: 0 },
});

export const getBuildingLevelConfig = (buildingId: number, lv: number) => cfg.get_manor_building_level_db(10 * buildingId + lv);

const clean = (amount: number): number => Math.max(0, Math.floor(amount));

/** Drops things that are not in the rows, and corrects impossible amounts. */
export function mended(record: ManorRecord): ManorRecord {
  clearUnknown(record.houseInfo);
  for (const [key, info] of Object.entries(record.buildingInfos)) {
    info.uid = Number(key);
    info.produceNum = clean(info.produceNum);
    if (!getBuildingLevelConfig(info.buildingId, info.lv)) info.lv = 1;
    if (!cfg.get_manor_building_db(info.buildingId)) delete record.buildingInfos[info.uid];
  }
  for (const [key, info] of Object.entries(record.decorateInfos)) {
    info.uid = Number(key);
    if (!cfg.get_manor_decorate_db(info.decorateId)) delete record.decorateInfos[info.uid];
  }
  record.storeHouseCoin = clean(record.storeHouseCoin);
  // A number in use is never given again.
  record.uid = Math.max(clean(record.uid), ...[record.buildingInfos, record.decorateInfos].flatMap((infos) => Object.keys(infos).map(Number)));
  return record;
}
