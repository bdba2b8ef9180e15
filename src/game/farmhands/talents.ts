import { cfg } from '@/cfg';
import { FARM_WORKER_TALENT_EFFECT as EFFECT, type TalentEffect } from './codes';
import { hands } from './record';
import type { FarmWorkerTalentRow, FarmWorkerUpgradeRow } from './rows';

/** The row of the stars that somebody has now. */
export const _getWorkerStarConfig = (workerId: number): FarmWorkerUpgradeRow | undefined =>
  hands.workerStarCfgs[workerId]?.[hands.record.allWorkers[workerId]?.startLevel ?? 1];

/** What a worker is good at, in the order of his row. */
export function talentsOf(workerId: number): FarmWorkerTalentRow[] {
  const { talentIds = [], talentLevels = [] } = _getWorkerStarConfig(workerId) ?? {};
  return talentIds.map((id, i) => hands.talentConfigs[id]?.[talentLevels[i] ?? 1]).filter((row) => row !== undefined);
}
/** What the warden does for everybody; he is always as good at it. */
export const wardenTalents = (wardenId: number): FarmWorkerTalentRow[] =>
  (cfg.get_farm_warden_db(wardenId)?.talents ?? []).map((id) => hands.talentConfigs[id]?.[1]).filter((row) => row !== undefined);

const sum = (talents: readonly FarmWorkerTalentRow[], effect: TalentEffect): number =>
  talents.filter((talent) => talent.effect === effect).reduce((total, { parm1 }) => total + Number(parm1[0]), 0);
/** A worker's own part, and what the hired warden adds for all. */
const both =
  (own: TalentEffect, forAll: TalentEffect) =>
  (workerId: number): number =>
    sum(talentsOf(workerId), own) + sum(wardenTalents(hands.record.curWardenId), forAll);
export const calcWorkerAddWorkDuration = both(EFFECT.ADD_WORK_DURATION, EFFECT.ADD_TOTAL_WORK_DURATION);
export const calcWorkerSubWages = both(EFFECT.SUB_WORK_WAGES, EFFECT.SUB_ALL_WAGES);
export const calcWorkerExtraFocus = both(EFFECT.ADD_FOCUS, EFFECT.ADD_ALL_FOCUS);
