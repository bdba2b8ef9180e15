import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { type BuildingInfo, type DecorateInfo, type ManorRecord, mended, newRecord } from '../record';
import type { ManorBaseConfigRow, ManorDecorateRow } from '../rows';

/** Data that all files of the land share, set when a life starts. */
export const land = {
  record: newRecord() as ManorRecord,
  prosperity: 0,
  /** Extra comfort for testers. */
  _testProsperity: 0,
};
export function openLand(record: ManorRecord): void {
  Object.assign(land, { record: mended(record), _testProsperity: 0 });
}

/** Real time, by which things grow: neither sleep nor skipped hours help. */
export const now = (): number => game.mgrGameTimer.getRealWorldTime();
export const baseConfig = (): ManorBaseConfigRow => cfg.get_manor_base_config_db(1)!;

export const getBuildInfo = (uid: number): BuildingInfo | undefined => land.record.buildingInfos[uid];
export const getDecorateInfo = (uid: number): DecorateInfo | undefined => land.record.decorateInfos[uid];
export const getDecorateDbData = (decorateId: number): ManorDecorateRow | undefined => cfg.get_manor_decorate_db(decorateId);
export const allBuildings = (): BuildingInfo[] => Object.values(land.record.buildingInfos);
export const allDecorates = (): DecorateInfo[] => Object.values(land.record.decorateInfos);
