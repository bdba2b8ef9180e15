import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, COP_DB_ID } from '@/cfgIds';
import { E_TASK_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { getTimeByParam, isOneDay } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import type { ForecastDate, NextForecastItemRow, NextForecastTurnRow, NextForecastVoteRewardRow } from './rows';

/** A poster on the board. `score`: the number of the turn, followed by eight digits for the votes. */
export interface BoardEntry {
  uid: string;
  score: string;
}
export interface BoardAnswer {
  rankId?: string;
  userData?: string;
  userInfoList?: Record<string, BoardEntry>;
}
export const BOARD = '2';
const TURN_SCORE = 100_000_000;
const CANDIDATES = 10;
/** Marks what a request is for, because both answers come by the same message. */
export const LIST = 'list';
export const FIRST = 'first';
const { kvideo_free_vote_forecast: FREE_VOTE } = AD_EVENT_DB_ID;
/** Tickets for a finished task. */
const TICKETS_PER_TASK = 2;
/** More votes than a player can have gathered in the first turn. */
const MAX_PLAUSIBLE_VOTES = 500;

const fresh = () => ({
  haveVoteCnt: 0,
  todayVoteCnt: 0,
  historyVoteCnt: 0,
  localVoteMap: mapOf(0) as Record<string, number>,
  takeVoteReward: listOf(false),
  takeTaskVote: listOf(false),
  bInBlackList: false,
  lastTaskRefreshDate: 0,
  localVoteAmount: mapOf(0) as Record<string, number>,
  todayVoteLookAdCount: 0,
  bFixScore: false,
  /** The turn for which votes and rewards are counted. */
  turn: 0,
  turnVoteCnt: 0,
});
const midnight = (date: ForecastDate): number => getTimeByParam(...date) / 1000;
/** Returns the flags with the one at `index` set, and without gaps before it. */
const marked = (flags: readonly boolean[], index: number): boolean[] =>
  Array.from({ length: Math.max(flags.length, index + 1) }, (_, i) => i === index || (flags[i] ?? false));

/** The vote on what the town gets next: ten posters, and a chalk stroke for each vote. */
export class mgrForecast extends GameManager {
  static override readonly RECORD_KEY = 'mgrForecast';
  private static record = fresh();
  private static curTurn = 0;
  private static bOpen = false;
  private static lastVoteLookAdTime: number | undefined;
  private static scores = new Map<string, number>();

  static override onLoad(): void {
    mgrForecast.loadRecord();
    mgrForecast.curTurn = 0;
    mgrForecast.bOpen = false;
    mgrForecast.lastVoteLookAdTime = undefined;
    mgrForecast.scores = new Map();
    slot.on(mgrForecast, { SDK_GET_RANK_USER_INFO_LIST_RESULT: (answer) => mgrForecast.onMsgDealWithRankInfoList(answer) });
  }
  /** Called when all other managers are loaded. */
  static override onStart(): void {
    if (!isOneDay(mgrForecast.now, mgrForecast.record.lastTaskRefreshDate / 1000)) game.mgrTask.commitData('MSG_DAILY_LOG', 1);
    mgrForecast.tryFixScore();
    mgrForecast.sendMsgToGetRankInfo();
  }
  static loadRecord(): void {
    mgrForecast.record = mgrForecast.read(fresh());
  }
  static saveRecord(): void {
    mgrForecast.save(mgrForecast.record);
  }
  /** Real seconds. */
  private static get now(): number {
    return game.mgrGameTimer.getRealWorldTime() / 1000;
  }

  // ——— turns of the forecast

  static caclCurTurnBatch(): number {
    const isNow = ({ startTime, turnEndTime }: NextForecastTurnRow) =>
      midnight(startTime) < mgrForecast.now && midnight(turnEndTime) > mgrForecast.now;
    mgrForecast.curTurn ||= Object.values(cfg.get_next_forecast_turn_db_map()).find(isNow)?.turn ?? 1;
    return mgrForecast.curTurn;
  }
  /** Begins a new turn. Votes count from 0 again, and the player gets rewards of the last turn that they had earned but not taken. */
  static fetchLeftovers(): void {
    const { record } = mgrForecast;
    const turn = mgrForecast.caclCurTurnBatch();
    if (record.turn === turn) return;
    const earned = mgrForecast.getCurentBatchVotedRewardInForecastRewardDb(record.turn)?.rewards.filter((_, i) => mgrForecast.canObtainVoteReward(i));
    Object.assign(record, { turn, turnVoteCnt: 0, takeVoteReward: [], localVoteAmount: {}, localVoteMap: {} });
    mgrForecast.saveRecord();
    game.mgrBag.bringLate(earned ?? [], '上一期投票没领的礼，送来了');
  }
  static getRankBatchInNextTurnDb(turn: number): NextForecastTurnRow | undefined {
    return cfg.get_next_forecast_turn_db(turn);
  }
  static isVoteDate(): boolean {
    const row = mgrForecast.getRankBatchInNextTurnDb(mgrForecast.caclCurTurnBatch());
    return row !== undefined && midnight(row.startTime) <= mgrForecast.now && mgrForecast.now < midnight(row.voteEndTime);
  }

  // ——— the board

  static sendMsgToGetRankInfo(): void {
    const places = Array.from({ length: CANDIDATES }, (_, i) => String(i + 1));
    game.mgrSdk.getUserInfoListByRankId(BOARD, places, LIST);
  }
  /** Asks for the leader of each turn: the first of every ten places. */
  static requireEveryBatchFirst(): void {
    const places = Array.from({ length: mgrForecast.caclCurTurnBatch() }, (_, i) => String(1 + CANDIDATES * i));
    game.mgrSdk.getUserInfoListByRankId(BOARD, places, FIRST);
  }
  /** Returns only posters that our tables know, with valid numbers of votes. */
  static entriesOf({ userInfoList = {} }: BoardAnswer): BoardEntry[] {
    return Object.keys(userInfoList)
      .sort((a, b) => Number(a) - Number(b))
      .flatMap((place) => {
        const entry = userInfoList[place];
        return entry && mgrForecast.getItemInfoInNextForecastDb(mgrForecast.getItemId(entry)) && Number.isFinite(Number(entry.score)) ? [entry] : [];
      });
  }
  static onMsgDealWithRankInfoList(answer?: BoardAnswer): void {
    if (!answer) {
      console.log('获取下期预测排行榜失败');
      return;
    }
    if (answer.rankId !== BOARD || answer.userData === FIRST) return;
    const turn = mgrForecast.caclCurTurnBatch();
    const entries = mgrForecast
      .entriesOf(answer)
      .filter((entry) => mgrForecast.getItemInfoInNextForecastDb(mgrForecast.getItemId(entry))!.turn === turn);
    mgrForecast.bOpen = entries.length > 0;
    const votes = mgrForecast.tranferRankScore2RealScoreList(entries);
    const itemInfoArrToList = mgrForecast.record.bInBlackList ? mgrForecast.mergeBlackLoaclScoreToRankList(votes) : votes;
    for (const { uid, score } of itemInfoArrToList) mgrForecast.scores.set(uid, Number(score));
    MsgHandler.sendMsg('MSG_OPEN_FORECAST_DIALOG', { itemInfoArrToList, bCurrentTurnState: mgrForecast.isVoteDate() });
  }
  /** Removes the number of the turn, which stands before the votes in each score. */
  static tranferRankScore2RealScoreList(entries: readonly BoardEntry[]): BoardEntry[] {
    return entries.map(({ uid, score }) => ({ uid, score: String(Number(score) % TURN_SCORE) }));
  }
  /** Adds the votes of an excluded player, which count on this device only. */
  static mergeBlackLoaclScoreToRankList(votes: readonly BoardEntry[]): BoardEntry[] {
    return votes.map(({ uid, score }) => ({ uid, score: String(Number(score) + (mgrForecast.record.localVoteMap[uid] ?? 0)) }));
  }
  static dealWithBalckManLocalSore(uid: string): void {
    const { localVoteMap } = mgrForecast.record;
    localVoteMap[uid] = (localVoteMap[uid] ?? 0) + 1;
  }
  static isOpenNextForecast(): boolean {
    return mgrForecast.bOpen;
  }
  static getItemId({ uid }: BoardEntry): number {
    return Number(uid);
  }
  static getItemScore(uid: string): number {
    return mgrForecast.scores.get(uid) ?? 0;
  }
  static getItemInfoInNextForecastDb(itemId: number): NextForecastItemRow | undefined {
    return cfg.get_next_forecast_item_db(itemId);
  }
  /** Returns the poster with most of the player's votes, '' if there are none. */
  static getMaxPlayerVoteId(): string {
    let best = '';
    let most = 0;
    for (const [uid, votes] of Object.entries(mgrForecast.record.localVoteAmount)) if (votes > most) [best, most] = [uid, votes];
    return best;
  }

  // ——— votes

  static getAllVoteCnt(): number {
    return mgrForecast.record.haveVoteCnt;
  }
  static getReportVoteCnt(): number {
    return mgrForecast.record.turnVoteCnt;
  }
  static voteItemToRank(uid: string, bFree = false): boolean {
    const { record } = mgrForecast;
    if (!bFree) {
      if (record.haveVoteCnt <= 0) return false;
      record.haveVoteCnt--;
    }
    if (record.bInBlackList) mgrForecast.dealWithBalckManLocalSore(uid);
    else game.mgrSdk.requireAddUserScore(BOARD, uid, 1);
    record.localVoteAmount[uid] = (record.localVoteAmount[uid] ?? 0) + 1;
    mgrForecast.saveRecord();
    return true;
  }
  static addReportVoteToRank(): void {
    const { record } = mgrForecast;
    record.todayVoteCnt++;
    record.historyVoteCnt++;
    record.turnVoteCnt++;
    mgrForecast.saveRecord();
  }
  static isCanVoteLookAd(): boolean {
    const { record } = mgrForecast;
    const cop = (key: string) => game.mgrSdk.getCopNumberValueByKey(key);
    if (record.haveVoteCnt > 0 || !game.mgrAd.preCheckAdNoCd(FREE_VOTE)) return false;
    if (record.todayVoteLookAdCount >= cop(COP_DB_ID.kvote_forecast_count)) return false;
    const last = mgrForecast.lastVoteLookAdTime;
    return last === undefined || mgrForecast.now >= last + cop(COP_DB_ID.kvote_forecast_cd);
  }
  static markVoteLookAd(): void {
    mgrForecast.record.todayVoteLookAdCount++;
    mgrForecast.lastVoteLookAdTime = mgrForecast.now;
    mgrForecast.saveRecord();
  }
  /** Takes the player's votes off the board if there are impossibly many. Returns whether they are off. */
  static tryFixScore(): boolean {
    const { record } = mgrForecast;
    if (record.bFixScore || record.bInBlackList) return true;
    if (mgrForecast.caclCurTurnBatch() !== 1 || record.haveVoteCnt + record.historyVoteCnt <= MAX_PLAUSIBLE_VOTES) return false;
    console.log('作弊了');
    for (const [uid, votes] of Object.entries(record.localVoteAmount)) {
      console.log('请求扣票 uid', uid, '请求扣票 count', votes);
      game.mgrSdk.requireAddUserScore(BOARD, uid, -votes);
    }
    Object.assign(record, { bFixScore: true, bInBlackList: true });
    mgrForecast.saveRecord();
    return true;
  }

  // ——— rewards for votes, and tasks that bring votes

  static getCurentBatchVotedRewardInForecastRewardDb(turn: number): NextForecastVoteRewardRow | undefined {
    return cfg.get_next_forecast_vote_reward_db(turn);
  }
  static isVoteRewardTaken(index: number): boolean {
    return mgrForecast.record.takeVoteReward[index] ?? false;
  }
  static canObtainVoteReward(index: number): boolean {
    const need = mgrForecast.getCurentBatchVotedRewardInForecastRewardDb(mgrForecast.record.turn)?.voteCnt[index];
    return need !== undefined && mgrForecast.getReportVoteCnt() >= need && !mgrForecast.isVoteRewardTaken(index);
  }
  static obtainVoteReward(index: number): boolean {
    if (!mgrForecast.canObtainVoteReward(index)) return false;
    const [itemId, amount] = mgrForecast.getCurentBatchVotedRewardInForecastRewardDb(mgrForecast.record.turn)!.rewards[index]!;
    mgrForecast.record.takeVoteReward = marked(mgrForecast.record.takeVoteReward, index);
    mgrForecast.saveRecord();
    game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTip.addGotItemTip(itemId, amount);
    return true;
  }
  static getTodayTaskIds(): readonly number[] {
    const rows = Object.values(cfg.get_next_forecast_normal_task_db_map());
    const ids = (rows.find(({ turnId }) => turnId === mgrForecast.caclCurTurnBatch()) ?? rows[0])?.baseTaskId ?? [];
    mgrForecast._tryInitDailyTasks(ids);
    return ids;
  }
  static _tryInitDailyTasks(ids: readonly number[]): void {
    const { record, now } = mgrForecast;
    if (isOneDay(now, record.lastTaskRefreshDate / 1000)) return;
    const forgotten = ids.filter((id, index) => mgrForecast.takeTickets(id, index)).length;
    if (forgotten > 0) game.mgrTip.showMsgTip(`上回没领的${forgotten * TICKETS_PER_TASK}票，也给你了`);
    Object.assign(record, { takeTaskVote: [], todayVoteCnt: 0, todayVoteLookAdCount: 0, lastTaskRefreshDate: 1000 * now });
    mgrForecast.lastVoteLookAdTime = now - HOUR;
    for (const id of ids) {
      game.mgrTask.resetBaseTaskId(id);
      game.mgrTask.unlockBaskTaskId(id);
    }
    mgrForecast.saveRecord();
  }
  static isTaskVoteTaken(index: number): boolean {
    return mgrForecast.record.takeTaskVote[index] ?? false;
  }
  static obtainTaskReward(index: number): void {
    const id = mgrForecast.getTodayTaskIds()[index];
    if (id !== undefined && mgrForecast.takeTickets(id, index)) game.mgrTip.showMsgTip(`多了${TICKETS_PER_TASK}票`);
  }
  private static takeTickets(id: number, index: number): boolean {
    const { record } = mgrForecast;
    if (mgrForecast.isTaskVoteTaken(index) || !game.mgrTask.isBaseTaskFinised(id)) return false;
    record.takeTaskVote = marked(record.takeTaskVote, index);
    record.haveVoteCnt += TICKETS_PER_TASK;
    game.mgrTask.setBaseTaskState(id, E_TASK_STATE.GetedReward);
    mgrForecast.saveRecord();
    return true;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrForecast: typeof mgrForecast;
  }
}
