import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { slot } from '@/zvframework/slot';
import type { Timer } from '@/zvframework/Timer';
import { disaster } from '../disaster';
import type { InfluenceRankingRewardRow } from '../rows';
import { calcInfluence } from './influence';
import { calcLimitTimeInfluence, getCurLimitPhase, getResultPhase } from './limitTime';

interface Answer {
  code: number;
  rankId?: string;
  userData?: string;
}
interface Score {
  uid: string;
  score: number;
}
/** With fewer players on the host's board, invented neighbours are added. */
const MIN_PLAYERS = 50;
const HOST_TIMEOUT = 2;
const DEFAULT_RATE = 0.11;
const LIST = 'bFind';

/** The request that is under way and its result. Neither is saved. */
const round = slot.memory(() => ({
  /** Round of the contest; 0: the present one. */
  phase: 0,
  myRankInfo: null as RankUser | null,
  /** Players on the host's board; −1: unknown. */
  realRankUserNum: -1,
  mergedRanking: [] as Score[],
  bReported: false,
  waiting: null as Timer | null,
}));
export const getRound = (): object => round;

export const getRankingPhase = (): number => round.phase || getCurLimitPhase();
export const getCurLimitRankingId = (): string => cfg.get_influence_limit_time_phase_db(getRankingPhase())?.rankingId ?? '';
const ofPhase = <T extends { phase: number }>(map: Readonly<Record<string, T>>): T[] =>
  Object.values(map).filter(({ phase }) => phase === getRankingPhase());
/** Returns the influence for the requested round: what the player gave in later rounds doesn't count. */
const influence = (): number => calcInfluence() + calcLimitTimeInfluence(getRankingPhase()) - calcLimitTimeInfluence(getCurLimitPhase());
const localRanking = (): Score[] => ofPhase(cfg.get_influence_local_ranking_db_map()).map(({ influence }) => ({ uid: '', score: influence }));

export function listenToRanking(): void {
  slot.on(round, {
    SDK_GET_RANK_USER_INFO_RESULT: onOwnEntry,
    SDK_GET_RANK_USER_NUM: onAmount,
    SDK_GET_RANK_USER_INFO_LIST_RESULT: onList,
    SDK_REPORT_USER_INFO_IN_RANK_RESULT: onReported,
  });
}

/** Asks for the player's rank. `MSG_SUCCESS_GET_RANK_RATE` comes in any case, also if the host doesn't answer. */
export function doUpdateRank(): void {
  const phase = getResultPhase() || getCurLimitPhase();
  if (phase !== getRankingPhase()) round.myRankInfo = null;
  round.phase = phase;
  const board = getCurLimitRankingId();
  if (!board) return;
  round.bReported = false;
  round.waiting?.stop();
  round.waiting = slot.after(HOST_TIMEOUT, () => {
    round.realRankUserNum = -1;
    round.mergedRanking = localRanking();
    end();
  });
  const known = round.myRankInfo && Number.parseInt(round.myRankInfo.score, 10);
  if (known !== null && Math.abs(known - influence()) < 1) game.mgrSdk.getUserInfoByIdInRank(board, game.mgrSdk.uuid);
  else report(board);
}
function report(board: string): void {
  if (round.bReported) return;
  round.bReported = true;
  game.mgrSdk.reportUserInfoInRank(board, { uid: game.mgrSdk.uuid, score: String(influence()) });
}
function end(): void {
  round.waiting?.stop();
  round.waiting = null;
  MsgHandler.sendMsg('MSG_SUCCESS_GET_RANK_RATE');
}

// ——— answers from the host

const isOurs = (rankId: string | undefined): rankId is string => Boolean(rankId) && rankId === getCurLimitRankingId();

function onReported({ code, rankId, userInfo }: Answer & { userInfo?: RankUser }): void {
  if (!isOurs(rankId)) return;
  console.log(code === 1 ? '上传成功' : '上传失败');
  if (code !== 1) return;
  round.myRankInfo = userInfo ?? null;
  game.mgrSdk.getUserNumInRank([rankId]);
}
function onOwnEntry({ code, rankId, userInfo }: Answer & { userInfo?: RankUser }): void {
  // Answers to other requests for entries arrive here as well.
  if (!isOurs(rankId) || (userInfo?.uid && userInfo.uid !== game.mgrSdk.uuid)) return;
  if (code === 1 && userInfo?.rank) {
    round.myRankInfo = userInfo;
    game.mgrSdk.getUserNumInRank([rankId]);
    return;
  }
  console.log('获取自己排名信息失败');
  report(rankId);
}
function onAmount({ code, rankIds, info }: Answer & { rankIds?: string[]; info?: Record<string, string | number> }): void {
  const board = rankIds?.find(isOurs);
  if (!board) return;
  if (code !== 1) {
    console.log('获取自己排名信息失败');
    return;
  }
  round.realRankUserNum = Math.max(0, Math.floor(Number(info?.[board])) || 0);
  if (round.realRankUserNum >= MIN_PLAYERS) end();
  else {
    const places = Array.from({ length: round.realRankUserNum }, (_, i) => String(i + 1));
    game.mgrSdk.getUserInfoListByRankId(board, places, LIST);
  }
}
function onList({ code, rankId, userData, userInfoList }: Answer & { userInfoList?: Record<string, RankUser> }): void {
  if (!isOurs(rankId) || code !== 1 || userData !== LIST) return;
  // Entries of other players may hold anything.
  const others = Object.values(userInfoList ?? {}).flatMap((entry) => {
    const score = Number.parseInt(String(entry?.score), 10);
    return Number.isSafeInteger(score) && score >= 0 && entry.uid !== game.mgrSdk.uuid ? { uid: String(entry.uid), score } : [];
  });
  round.mergedRanking = [...localRanking(), ...others];
  end();
}

// ——— rank and rewards

/** Returns the player's rank, and the number of players. */
function place(): readonly [place: number, among: number] {
  const { realRankUserNum, myRankInfo, mergedRanking } = round;
  if (realRankUserNum >= MIN_PLAYERS) return [Number(myRankInfo?.rank), realRankUserNum];
  const mine = influence();
  return [mergedRanking.filter(({ score }) => score > mine).length + 1, mergedRanking.length + 1];
}
const isKnown = (rate: number): boolean => Number.isFinite(rate) && rate > 0;
/** Returns the rank as a share of all players, 0 to 1: 0.1 is among the first tenth. */
export function getRankingRate(): number {
  const [mine, all] = place();
  return isKnown(mine / all) ? Math.min(1, mine / all) : DEFAULT_RATE;
}
/**
 * Returns the rank in percent of all players, rounded up to two decimals. The division comes last: otherwise the 7th of 50 would get 14.01, not 14.
 */
export function getRankingPercent(): number {
  const [mine, all] = place();
  return isKnown(mine / all) ? Math.min(100, Math.ceil((10_000 * mine) / all) / 100) : 100 * DEFAULT_RATE;
}

const rewards = (): InfluenceRankingRewardRow[] => ofPhase(cfg.get_influence_ranking_reward_db_map());
export const getAllRankingRewardIds = (): number[] => rewards().map(({ id }) => id);
export function getCurRankingRewardId(): number {
  const percent = getRankingPercent();
  return rewards().find(({ rankingRate: [above, upTo] }) => above < percent && percent <= upTo)?.id ?? 1;
}
/** Pays the reward of a round, once. */
export function receivePhaseReward(phase: number): void {
  const { bReceivedReward } = disaster.standing;
  const row = cfg.get_influence_ranking_reward_db(getCurRankingRewardId());
  if (phase <= 0 || bReceivedReward[phase] || !row) return;
  bReceivedReward[phase] = true;
  game.mgrTask.commitData('MSG_RECEIVE_INFLUENCE_STAR_REWARD', 1, String(phase));
  for (const [itemId, amount] of row.rewards) game.mgrBag.addItemAmount(itemId, amount, '');
  game.mgrCataclysm4.saveRecord();
}
