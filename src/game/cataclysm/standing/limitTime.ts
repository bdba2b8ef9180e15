import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { disaster, takeAll } from '../disaster';

/** Begins the contest. Only the first call counts. */
export function setInfluenceStarStartDayIndex(): void {
  const { standing } = disaster;
  if (standing.influenceStarStartDayIndex > 0) return;
  standing.influenceStarStartDayIndex = game.mgrGameTimer.getCurDayIndex();
  game.mgrCataclysm4.saveRecord();
}
/** Returns the days until the contest is over, today included; 0 or less after it, −1 before it begins. */
export function restInfluenceStarActivity(): number {
  const { influenceStarStartDayIndex } = disaster.standing;
  return influenceStarStartDayIndex > 0
    ? influenceStarStartDayIndex + game.mgrCataclysm4.baseConfig.contestDays - game.mgrGameTimer.getCurDayIndex()
    : -1;
}
export const isContestOver = (): boolean => disaster.standing.influenceStarStartDayIndex > 0 && restInfluenceStarActivity() <= 0;

/** Returns the present round of the contest: 1 to 3, and 3 after its end; 0 before it. */
export function getCurLimitPhase(): number {
  const { influenceStarStartDayIndex } = disaster.standing;
  if (influenceStarStartDayIndex <= 0) return 0;
  const { contestDays, roundDays } = game.mgrCataclysm4.baseConfig;
  const days = Math.max(0, game.mgrGameTimer.getCurDayIndex() - influenceStarStartDayIndex);
  return 1 + Math.min(contestDays / roundDays - 1, Math.floor(days / roundDays));
}
/** Whether the result of a round is out: from the last day of the round on, and for the last round when the contest is over. */
function isCounted(phase: number): boolean {
  const { contestDays, roundDays } = game.mgrCataclysm4.baseConfig;
  const days = contestDays - restInfluenceStarActivity();
  return days >= contestDays || (phase * roundDays < contestDays && days >= phase * roundDays - 1);
}
/** Returns the oldest round whose result the player hasn't fetched yet; 0 for none. */
export function getResultPhase(): number {
  const last = getCurLimitPhase();
  for (let phase = 1; phase <= last; phase++) if (isCounted(phase) && !disaster.standing.bReceivedReward[phase]) return phase;
  return 0;
}
export const isResultOut = (): boolean => getResultPhase() > 0;

const submits = (phase: number) => Object.values(cfg.get_influence_limit_time_submit_db_map()).filter((row) => row.phase === phase);
export const getLimitTimeSubmitIds = (phase: number): number[] => submits(phase).map(({ id }) => id);
export const isLimitTimeSubmited = (submitId: number): boolean => disaster.flood.limitTimeSubmittedIds.includes(submitId);
export const calcLimitTimeInfluence = (phase: number): number =>
  submits(phase).reduce((sum, { id, value }) => (isLimitTimeSubmited(id) ? sum + value : sum), 0);

export function submitLimitTime(submitId: number): boolean {
  const row = cfg.get_influence_limit_time_submit_db(submitId);
  if (!row || row.phase !== getCurLimitPhase() || isLimitTimeSubmited(submitId)) return false;
  if (!takeAll([row.needItem])) return false;
  game.mgrTip.showMsgTip('提交成功！');
  disaster.flood.limitTimeSubmittedIds.push(submitId);
  game.mgrCataclysm2.saveRecord();
  return true;
}
