import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { disaster, hasAll, refuse, takeAll } from '../disaster';

/** Only the first call counts. */
export function setInfluenceStarStartDayIndex(): void {
  const { standing } = disaster;
  if (standing.influenceStarStartDayIndex > 0) return;
  standing.influenceStarStartDayIndex = game.mgrGameTimer.getCurDayIndex();
  game.mgrCataclysm4.saveRecord();
}
/** Days until the town has chosen, this one included; −1 before it has begun to. */
export function restInfluenceStarActivity(): number {
  const { influenceStarStartDayIndex } = disaster.standing;
  return influenceStarStartDayIndex > 0
    ? influenceStarStartDayIndex + game.mgrCataclysm4.baseConfig.contestDays - game.mgrGameTimer.getCurDayIndex()
    : -1;
}
export const isContestOver = (): boolean => disaster.standing.influenceStarStartDayIndex > 0 && restInfluenceStarActivity() <= 0;

/** The round of the contest: 1, 2, 3, and the last one stays. 0 before it. */
export function getCurLimitPhase(): number {
  const { influenceStarStartDayIndex } = disaster.standing;
  if (influenceStarStartDayIndex <= 0) return 0;
  const { contestDays, roundDays } = game.mgrCataclysm4.baseConfig;
  const days = Math.max(0, game.mgrGameTimer.getCurDayIndex() - influenceStarStartDayIndex);
  return 1 + Math.min(contestDays / roundDays - 1, Math.floor(days / roundDays));
}
/** The first rounds are counted on their last day, the last one when all is over. */
export function isResultOut(): boolean {
  const phase = getCurLimitPhase();
  if (phase === 0 || disaster.standing.bReceivedReward[phase]) return false;
  const rest = restInfluenceStarActivity();
  const { roundDays } = game.mgrCataclysm4.baseConfig;
  return rest <= 0 || (rest > roundDays && rest % roundDays === 1);
}

const submits = (phase: number) => Object.values(cfg.get_influence_limit_time_submit_db_map()).filter((row) => row.phase === phase);
export const getLimitTimeSubmitIds = (phase: number): number[] => submits(phase).map(({ id }) => id);
export const isLimitTimeSubmited = (submitId: number): boolean => disaster.flood.limitTimeSubmittedIds.includes(submitId);
export const calcLimitTimeInfluence = (phase: number): number =>
  submits(phase).reduce((sum, { id, value }) => (isLimitTimeSubmited(id) ? sum + value : sum), 0);

export function submitLimitTime(submitId: number): boolean {
  const row = cfg.get_influence_limit_time_submit_db(submitId);
  if (!row || row.phase !== getCurLimitPhase() || isLimitTimeSubmited(submitId)) return false;
  if (!hasAll([row.needItem])) return refuse('材料不足！');
  game.mgrTip.showMsgTip('提交成功！');
  takeAll([row.needItem]);
  disaster.flood.limitTimeSubmittedIds.push(submitId);
  game.mgrCataclysm2.saveRecord();
  return true;
}
