import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { type BuildingInfo, type DecorateInfo, type ManorRecord, mended, newRecord } from '../record';
import type { ManorBaseConfigRow, ManorDecorateRow } from '../rows';

/** What all rules of the land share. Each start of a life sets it afresh. */
export const land = {
  record: newRecord() as ManorRecord,
  prosperity: 0,
  /** Testers can pretend to live more comfortably. */
  _testProsperity: 0,
};
export function openLand(record: ManorRecord): void {
  Object.assign(land, { record: mended(record), _testProsperity: 0 });
}

/** Things grow by the real clock: neither sleep nor a skipped hour helps them. */
export const now = (): number => game.mgrGameTimer.getRealWorldTime();
export const baseConfig = (): ManorBaseConfigRow => cfg.get_manor_base_config_db(1)!;

export const getBuildInfo = (uid: number): BuildingInfo | undefined => land.record.buildingInfos[uid];
export const getDecorateInfo = (uid: number): DecorateInfo | undefined => land.record.decorateInfos[uid];
export const getDecorateDbData = (decorateId: number): ManorDecorateRow | undefined => cfg.get_manor_decorate_db(decorateId);
export const allBuildings = (): BuildingInfo[] => Object.values(land.record.buildingInfos);
export const allDecorates = (): DecorateInfo[] => Object.values(land.record.decorateInfos);
