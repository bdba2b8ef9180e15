import { cfg } from '@/cfg';
import { FARM_WORKER_TALENT_EFFECT as EFFECT, type TalentEffect } from './codes';
import { hands } from './record';
import type { FarmWorkerTalentRow, FarmWorkerUpgradeRow } from './rows';

/** Returns the row for the stars that the worker has now. */
export const _getWorkerStarConfig = (workerId: number): FarmWorkerUpgradeRow | undefined =>
  hands.workerStarCfgs[workerId]?.[hands.record.allWorkers[workerId]?.startLevel ?? 1];

/** Returns the talents of a worker, in the order of the row. */
export function talentsOf(workerId: number): FarmWorkerTalentRow[] {
  const { talentIds = [], talentLevels = [] } = _getWorkerStarConfig(workerId) ?? {};
  return talentIds.map((id, i) => hands.talentConfigs[id]?.[talentLevels[i] ?? 1]).filter((row) => row !== undefined);
}
/** Returns the talents of a warden, which help all workers and always have level 1. */
export const wardenTalents = (wardenId: number): FarmWorkerTalentRow[] =>
  (cfg.get_farm_warden_db(wardenId)?.talents ?? []).map((id) => hands.talentConfigs[id]?.[1]).filter((row) => row !== undefined);

const sum = (talents: readonly FarmWorkerTalentRow[], effect: TalentEffect): number =>
  talents.filter((talent) => talent.effect === effect).reduce((total, { parm1 }) => total + Number(parm1[0]), 0);
/** Returns a function that adds up an effect: of the worker's own talents, and of the hired warden's. */
const both =
  (own: TalentEffect, forAll: TalentEffect) =>
  (workerId: number): number =>
    sum(talentsOf(workerId), own) + sum(wardenTalents(hands.record.curWardenId), forAll);
export const calcWorkerAddWorkDuration = both(EFFECT.ADD_WORK_DURATION, EFFECT.ADD_TOTAL_WORK_DURATION);
export const calcWorkerSubWages = both(EFFECT.SUB_WORK_WAGES, EFFECT.SUB_ALL_WAGES);
export const calcWorkerExtraFocus = both(EFFECT.ADD_FOCUS, EFFECT.ADD_ALL_FOCUS);
