import { HOUR } from '@/zvframework/tools/time';
import { refreshMaxExperimentalResult } from './experiments';
import { getCattleDbData } from './herd';
import { freeName } from './names';
import { type Cattle, freshExperiment, now, ranch } from './record';

/** Corrects a life that is longer than possible, and times that lie in the future. Returns whether something was wrong. */
export function mendCattle(cattle: Cattle): boolean {
  let bChanged = false;
  const row = getCattleDbData(cattle.cattleId);
  const at = now();
  const { record } = ranch;
  const longest = HOUR * (row?.ageExtreme ?? Number.POSITIVE_INFINITY);
  if (cattle.lifeTime > longest) {
    const grace = 72 * HOUR;
    cattle.lifeTime = longest;
    if (at - cattle.bornTime >= longest - grace) cattle.bornTime = at - longest + grace;
    console.log('修正了时间', cattle.uid, cattle.cattleId);
    bChanged = true;
  }
  for (const since of ['bornTime', 'estrusBeginWaitTime', 'estrusDurBeginTime', 'pregnantBeginTime'] as const)
    if (cattle[since] > at) {
      cattle[since] = at;
      bChanged = true;
    }
  cattle.name ||= freeName(cattle.uid);
  const experiment = (record.cattleExperimentInfos[cattle.uid] ??= freshExperiment(cattle.uid, cattle.cattleId));
  if (experiment.experimentBeginTime > at) {
    experiment.experimentBeginTime = at;
    bChanged = true;
  }
  refreshMaxExperimentalResult(cattle);
  return bChanged;
}
