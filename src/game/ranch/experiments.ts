import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { DAY, HOUR } from '@/zvframework/tools/time';
import { EXPERIMENT_RESULT_TYPE, EXPERIMENT_STATE, type ExperimentResultType, type ExperimentState, RANCH_ANIM_TYPE } from './codes';
import { getCattleByUid, restOfLife } from './herd';
import { type Cattle, type CattleExperiment, now, ranch } from './record';
import type { RanchExperimentRewardRow } from './rows';

/** Experiments that a video adds for an animal without any left, once. */
const EXTRA = 1;
const isSpent = (cattle: Cattle): boolean => restOfLife(cattle) <= 0;

export const getAllCattleExperimentInfo = (): Record<number, CattleExperiment> => ranch.record.cattleExperimentInfos;
export const getCattleExperimentInfo = (uid: number): CattleExperiment | undefined => ranch.record.cattleExperimentInfos[uid];

export function getCurExperimentState(uid: number): ExperimentState {
  const [cattle, experiment] = [getCattleByUid(uid), getCattleExperimentInfo(uid)];
  if (!cattle || !experiment) return EXPERIMENT_STATE.error;
  if (experiment.bExperiment) return EXPERIMENT_STATE.executing;
  if (experiment.bExperimentOver) return isSpent(cattle) ? EXPERIMENT_STATE.fail : EXPERIMENT_STATE.fining;
  if (isSpent(cattle)) return EXPERIMENT_STATE.die;
  const most = cfg.get_ranch_cattle_db(cattle.cattleId)?.canExperimentAmount ?? 0;
  return experiment.experimentAmount >= most ? EXPERIMENT_STATE.noExperimentAmount : EXPERIMENT_STATE.none;
}

export function isCanExperimentToCattle(uid: number, itemId: number): boolean {
  const [cattle, experiment] = [getCattleByUid(uid), getCattleExperimentInfo(uid)];
  if (!experiment) {
    console.warn('没有找到对应牛的信息', uid);
    return false;
  }
  if (!cattle || cattle.bDead) return game.mgrTip.refuse('这个动物已经去见他太奶了');
  if (game.mgrBag.getItemAmount(itemId) < 1) return game.mgrTip.refuse('不够菜！我得再去整点杂交品');
  // An experiment that has run its time still counts as running until it is marked as over.
  if (experiment.bExperiment || now() - experiment.experimentBeginTime < experiment.experimentDurTime) return game.mgrTip.refuse('正在实验中');
  if (experiment.bExperimentOver) return game.mgrTip.refuse('请先确认实验结果');
  if (!ranch.animExperimentDatas[cattle.cattleId]?.[itemId]) return game.mgrTip.refuse('实验操作不合理,你是要毁了dido吗!!!');
  if (experiment.experimentAmount >= cfg.get_ranch_cattle_db(cattle.cattleId)!.canExperimentAmount) return game.mgrTip.refuse('试验次数已达极致');
  return true;
}
export function doExperimentToCattle(uid: number, itemId: number): boolean {
  if (!isCanExperimentToCattle(uid, itemId)) return false;
  const experiment = getCattleExperimentInfo(uid)!;
  const { needTime, effect } = ranch.animExperimentDatas[experiment.cattleId]![itemId]!;
  Object.assign(experiment, { bExperiment: true, experimentBeginTime: now(), experimentDurTime: HOUR * needTime });
  experiment.experimentAmount += 1;
  experiment.curExperimentResult = [itemId, ...effect.flatMap((id) => [id, random(...cfg.get_ranch_experiment_effect_db(id)!.valus1)])];
  game.mgrBag.addItemAmount(itemId, -1, '');
  ranch.save();
  return true;
}

/** Returns the effects of an experiment. Its result holds the food, then ids and values of effects in turn. */
export const effectsOf = (result: readonly number[]): [effectId: number, value: number][] =>
  Array.from({ length: Math.floor((result.length - 1) / 2) }, (_, i) => [result[1 + 2 * i]!, result[2 + 2 * i]!]);

export function endIfDue(uid: number, at = now()): void {
  const experiment = getCattleExperimentInfo(uid);
  if (experiment?.bExperiment && at - experiment.experimentBeginTime >= experiment.experimentDurTime) experimentOver(uid);
}
export function experimentOver(uid: number): boolean {
  const [cattle, experiment] = [getCattleByUid(uid), getCattleExperimentInfo(uid)];
  if (!cattle || !experiment?.bExperiment) return false;
  Object.assign(experiment, { bExperiment: false, bExperimentOver: true });
  // An experiment that a video has ended early must not keep the next one waiting.
  experiment.experimentDurTime = Math.min(experiment.experimentDurTime, now() - experiment.experimentBeginTime);
  if (cattle.bDead) return false;
  const gives = (cfg.get_ranch_cattle_db(cattle.cattleId)?.outMilkTimes ?? 0) > 0;
  for (const [effectId, value] of effectsOf(experiment.curExperimentResult)) {
    const type = cfg.get_ranch_experiment_effect_db(effectId)?.type1;
    if (type === 'wight') cattle.weight = Math.max(1, cattle.weight + value);
    else if (type === 'hp') cattle.experimentAddLife += value * DAY;
    else if (type === 'output' && gives) cattle.addOutPutAmount += value;
  }
  refreshMaxExperimentalResult(cattle);
  game.mgrTask.commitData('MSG_FINISH_RANCH_EXPERIMENT', 1);
  ranch.save();
  return true;
}
/** Called when the player has seen the result, which moves into the history. */
export function confirmExperiment(uid: number): void {
  const experiment = getCattleExperimentInfo(uid);
  if (!experiment?.bExperimentOver) return;
  experiment.history.push(experiment.curExperimentResult);
  Object.assign(experiment, { bExperimentOver: false, curExperimentResult: [] });
  ranch.save();
}

// ——— best results and their rewards

export function refreshMaxExperimentalResult(cattle: Cattle): void {
  const row = cfg.get_ranch_cattle_db(cattle.cattleId);
  if (!row) return;
  const { hp, weight, mikeOutAmount, woolOutAmount } = EXPERIMENT_RESULT_TYPE;
  const best = ranch.record.maxExperimentalResults;
  const reached: [type: ExperimentResultType, value: number][] = [
    [hp, Math.floor((HOUR * row.ageLimit + cattle.experimentAddLife) / DAY)],
    [weight, cattle.weight],
    [row.animType === RANCH_ANIM_TYPE.cattle ? mikeOutAmount : woolOutAmount, cattle.addOutPutAmount],
  ];
  const better = reached.filter(([type, value]) => value > (best[type] ?? 0));
  for (const [type, value] of better) best[type] = value;
  if (better.length > 0) ranch.save();
}
export const getMaxExperimentalResults = (type: ExperimentResultType): number => ranch.record.maxExperimentalResults[type] ?? 0;
export const getExperimentalRewardData = (type: ExperimentResultType, level: number): RanchExperimentRewardRow | undefined =>
  ranch.resultRewardData[type]?.[level];
export const isRewardBeObtain = (type: ExperimentResultType, level: number): boolean =>
  ranch.record.experimentalRewarObtainState[type]?.includes(level) ?? false;
export function tryObtainReward(type: ExperimentResultType, level: number): boolean {
  if (isRewardBeObtain(type, level)) return game.mgrTip.refuse('当前奖励已经领取');
  const row = getExperimentalRewardData(type, level);
  if (!row || getMaxExperimentalResults(type) < row.value) return false;
  (ranch.record.experimentalRewarObtainState[type] ??= []).push(level);
  game.mgrBag.giveAndShow(row.rewrd);
  ranch.save();
  return true;
}

// ——— an additional experiment

export const tryAddExperimentAmount = (uid: number): boolean =>
  getCurExperimentState(uid) === EXPERIMENT_STATE.noExperimentAmount && !getCattleExperimentInfo(uid)!.bAddExperimentAmount;
export function addExperimentAmount(uid: number): void {
  const experiment = getCattleExperimentInfo(uid);
  if (!experiment) return;
  experiment.experimentAmount -= EXTRA;
  experiment.bAddExperimentAmount = true;
  ranch.save();
}
