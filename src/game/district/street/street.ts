import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';
import { type BuildInfo, type DecorateInfo, type DistrictRecord, mended, newRecord } from '../record';
import { type BuildMapBuildRow, type BuildMapConfigRow, type BuildMapDecorateRow, MAP_BUILD_TYPE, type MapBuildType } from '../rows';

/** State that all rules of the district share. `mgrMapBuild` sets it anew whenever a life is loaded. */
export const street = {
  record: newRecord(),
  /** Rows of `build_map_build_db`, by shop and then by level. */
  buildConfigs: {} as Record<number, Record<number, BuildMapBuildRow>>,
  prosperity: 0,
  /** For testers: added to the prosperity. */
  prosperityOffset: 0,
  /** Seconds since the last sales. */
  sinceSale: 0,
  bStayNewMap: false,
  /** Whether the player has been in the district today. */
  bEnteredToday: false,
};

export function openStreet(record: DistrictRecord): void {
  const buildConfigs = mapOf<Record<number, BuildMapBuildRow>>({});
  cfg.forDb_build_map_build_db((_, row) => {
    (buildConfigs[row.buildId] ??= {})[row.lv] = row;
  });
  Object.assign(street, {
    buildConfigs,
    record: mended(record, (buildId, lv) => buildConfigs[buildId]?.[lv] !== undefined),
    prosperity: 0,
    prosperityOffset: 0,
    sinceSale: 0,
    bStayNewMap: false,
    bEnteredToday: false,
  });
}

// ——— rows

export const config = (): BuildMapConfigRow => cfg.get_build_map_config_db(1)!;
export const getBuildDbData = (buildId: number, lv = 1): BuildMapBuildRow | undefined => street.buildConfigs[buildId]?.[lv];
export const getDecorateDbData = (decorateId: number): BuildMapDecorateRow | undefined => cfg.get_build_map_decorate_db(decorateId);
export function getTypeById(id: number): MapBuildType {
  if (getBuildDbData(id)) return MAP_BUILD_TYPE.build;
  return getDecorateDbData(id) ? MAP_BUILD_TYPE.decorate : MAP_BUILD_TYPE.none;
}

// ——— shops and decorations

/** Returns all shops from the oldest to the newest. */
export const allBuilds = (): BuildInfo[] => Object.values(street.record.buildInfos);
export const allDecorates = (): DecorateInfo[] => Object.values(street.record.decorateInfos);
export const getBuildInfo = (uid: number): BuildInfo | undefined => street.record.buildInfos[uid];
export const getDecorateInfo = (uid: number): DecorateInfo | undefined => street.record.decorateInfos[uid];
export const getAreaBuildInfos = (areaId: number): BuildInfo[] => allBuilds().filter((info) => info.areaId === areaId);
export const getAreaDecorateInfos = (areaId: number): DecorateInfo[] => allDecorates().filter((info) => info.areaId === areaId);
export const countBuilds = (): number => allBuilds().filter(isOpen).length;
export const isHaveOneBuild = (): boolean => allBuilds().length > 0;
/** Whether the player has a shop of this kind, finished or not. */
export const isHaveBuild = (buildId: number): boolean => allBuilds().some((info) => info.buildId === buildId);
/** Whether a shop can sell: it is neither being built or upgraded nor torn down. */
export const isOpen = ({ bBuildIng, bRemoveIng }: BuildInfo): boolean => !bBuildIng && !bRemoveIng;
export const rowOf = ({ buildId, lv }: BuildInfo): BuildMapBuildRow => getBuildDbData(buildId, lv)!;

// ——— helpers for all operations

export const now = (): number => game.mgrGameTimer.getCurTime();
export const newUid = (): number => ++street.record.uid;
