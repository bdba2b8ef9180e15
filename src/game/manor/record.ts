import { cfg } from '@/cfg';
import { clearUnknown, type Houses, noHouses } from '@/world/home/HomeRecord';
import { mapOf } from '@/zvframework/tools/shape';

/** Something that stands on the land, by its lower left cell. */
export interface Placed {
  uid: number;
  colIdx: number;
  rowIdx: number;
}
export interface BuildingInfo extends Placed {
  buildingId: number;
  lv: number;
  /** Made, and not collected yet. */
  produceNum: number;
  /** When the next one was begun: real milliseconds, as all times here. */
  lastReceiveTime: number;
}
export interface DecorateInfo extends Placed {
  decorateId: number;
}
/** What lies on the floor of a house, and what is on its wall: ids of `furniture_db`, 0 is as it was built. */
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
  /** The last number that was given to something on the land. */
  uid: number;
  /** Buildings that are new to the player. */
  buildTipTags: Record<number, boolean>;
  buildingInfos: Record<number, BuildingInfo>;
  decorateInfos: Record<number, DecorateInfo>;
  /** Blocks of the land that the player has cleared, by their first column and row. */
  changedFoundation: Record<number, Record<number, boolean>>;
  /** How the cottage looks: a row of `manor_house_db`, 0 is as it was found. */
  manorHouseId: number;
  storeHouseCoin: number;
  /** 0: none was ever begun. */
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

/** Without what no table knows any more, and without amounts that nobody can have. */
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
  // A number that stands for something is never given to something else.
  record.uid = Math.max(clean(record.uid), ...[record.buildingInfos, record.decorateInfos].flatMap((infos) => Object.keys(infos).map(Number)));
  return record;
}
