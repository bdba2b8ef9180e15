import { cfg, madeOf } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { theWorld } from '@/world/actors/theWorld';
import { finishChallenge } from '@/world/clock/challenge';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { type Messages, MsgHandler } from '@/zvframework/MsgHandler';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { PATIENCE, slot } from '@/zvframework/slot';
import { dateTime } from '@/zvframework/tableDate';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { time } from '@/zvframework/tools/texts';
import { DAY } from '@/zvframework/tools/time';
import { assetsOf, scoreText } from './score';
import { isOwned, titleName } from './titles';
import { _debugUpLoadRankInfo2, offerUpload, uploadRankInfo } from './upload';

export enum season_stage {
  challenge = 'challenge',
  rewarding = 'rewarding',
}
type Span = readonly [start: number, end: number];
/** Seasons with their dates in ms, computed once because the season is looked up every second. */
const seasons = madeOf('season_time_db', (rows) =>
  rows.map(({ id: seasonId, seasonStartDate, seasonEndDate, rewardStartDate, rewardEndDate }) => {
    const challenge: Span = [dateTime(seasonStartDate), dateTime(seasonEndDate)];
    const rewarding: Span = [dateTime(rewardStartDate), dateTime(rewardEndDate)];
    return { seasonId, challenge, rewarding };
  }),
);
/** Rank board of the challenge. */
const BOARD = '1';
/** Number of places that the board shows. */
const MAX_PLACES = 300;
/** Number of money changes that are remembered. */
const MAX_CHANGES = 50;

interface RankRecord {
  /** The title that the player wears, or 0. */
  titleId: number;
  /** When the player was last told of the season, in seconds. */
  lastAlertPropagatePageTime: number;
  receivedRewardSesonIds: number[];
  /** Last known place on the board by season, only for seasons in which this life has brought a result. */
  places: Record<number, string>;
  /** The last changes of money in 元, the newest at the end. */
  moneyChangeValueArr: number[];
  /** The largest gain for each reason, in 元: the check for cheating looks only at these. */
  moneyArr: [amount: number, reason: string][];
}

/** Seasons of the ranked challenge: which one is on, the player's place, and the rewards. */
export class mgrRank extends GameManager {
  static override readonly RECORD_KEY = 'mgrRank';
  static readonly offerUpload = offerUpload;
  static readonly uploadRankInfo = uploadRankInfo;
  static readonly _debugUpLoadRankInfo2 = _debugUpLoadRankInfo2;
  private static record: RankRecord;
  private static curSeasonInfo: { seasonId: number; seasonStage: season_stage } | null = null;
  private static myRankInfo: RankUser | null = null;
  private static bToldOfEnd = false;

  static override onLoad(): void {
    mgrRank.record = mgrRank.read<RankRecord>({
      titleId: 0,
      lastAlertPropagatePageTime: 0,
      receivedRewardSesonIds: listOf(0),
      places: mapOf(''),
      moneyChangeValueArr: listOf(0),
      moneyArr: listOf<[number, string]>([0, '']),
    });
    mgrRank.myRankInfo = null;
    lend(game.mgrGameTimer, () => mgrRank, ['uploadRankInfo', '_debugUpLoadRankInfo2']);
    mgrRank.bToldOfEnd = false;
    mgrRank.findSeason(game.mgrGameTimer.getRealWorldTime());
    slot.on(mgrRank, {
      SDK_CHECK_TIME_CHANGE_RESULT: ({ serverTime }) => serverTime > 0 && mgrRank.initSeasonInfo(serverTime),
      MSG_SERVER_DATE_MOVED: mgrRank.initSeasonInfo,
      SDK_GET_RANK_USER_INFO_RESULT: mgrRank.onEntry,
      SDK_REPORT_USER_INFO_IN_RANK_RESULT: mgrRank.onEntry,
    });
  }
  private static onEntry({ code, rankId, userInfo }: { code: number; rankId: string; userInfo?: RankUser }): void {
    if (code !== 1 || rankId !== BOARD || userInfo?.uid !== game.mgrSdk.uuid) return;
    mgrRank.myRankInfo = userInfo;
    const { seasonId = 0 } = mgrRank.curSeasonInfo ?? {};
    if (mgrRank.record.places[seasonId] !== undefined) mgrRank.keepPlace(userInfo);
  }
  /** Remembers that this life has brought a result to the board, and its place there. */
  static keepPlace({ rank }: RankUser): void {
    const { curSeasonInfo: season, record } = mgrRank;
    if (!season) return;
    record.places[season.seasonId] = rank ?? record.places[season.seasonId] ?? '';
    mgrRank.save(record);
  }

  // ——— seasons

  /** `time`: milliseconds. Where two seasons overlap, the later row counts. */
  static initSeasonInfo(time: number): void {
    mgrRank.findSeason(time);
    mgrRank.tryOverChallenge();
  }
  private static findSeason(time: number): void {
    const before = mgrRank.curSeasonInfo?.seasonId;
    mgrRank.curSeasonInfo = null;
    const lies = ([start, end]: Span) => start < time && time <= end;
    for (const { seasonId, challenge, rewarding } of seasons()) {
      if (lies(challenge)) mgrRank.curSeasonInfo = { seasonId, seasonStage: season_stage.challenge };
      else if (lies(rewarding)) mgrRank.curSeasonInfo = { seasonId, seasonStage: season_stage.rewarding };
    }
    // Each season has a new board.
    if (before !== mgrRank.getCurSeasonInfo()?.seasonId) mgrRank.myRankInfo = null;
  }
  /** Offers the way out of the challenge when its season is over, because no result counts any more. The player may stay. */
  private static tryOverChallenge(): void {
    if (mgrRank.bToldOfEnd || !theWorld.current || !game.mgrGameTimer.isInChallenge() || mgrRank.isInSeason()) return;
    mgrRank.bToldOfEnd = true;
    game.mgrTip.alertPrompt2('提示', '这一季的挑战已经结束，成绩交不上去了。回到原来的生活吗？', '再待会儿', '回去', null, () =>
      finishChallenge(false),
    );
  }
  static getCurSeasonInfo(): { seasonId: number; seasonStage: season_stage } | null {
    return mgrRank.curSeasonInfo;
  }
  static isInSeason(): boolean {
    return mgrRank.curSeasonInfo?.seasonStage === season_stage.challenge;
  }
  static isInRewarding(): boolean {
    return mgrRank.curSeasonInfo?.seasonStage === season_stage.rewarding;
  }

  /** Tells a player who enters the town about the season, at most once in the number of days that the host sets. */
  static tryAlertPropagatePage(): void {
    const days = game.mgrSdk.getCopNumberValueByKey('propagate_page_days');
    const last = Math.min(mgrRank.record.lastAlertPropagatePageTime, time());
    if (days <= 0 || !mgrRank.isInSeason() || game.mgrGameTimer.isInChallenge() || time() - last < days * DAY) return;
    mgrRank.record.lastAlertPropagatePageTime = time();
    mgrRank.save(mgrRank.record);
    game.mgrDirector.openDialog('vPropagatePageDialog');
  }

  static processScore(assets: number, time: number): string {
    const season = cfg.get_season_time_db(mgrRank.curSeasonInfo?.seasonId ?? 0);
    return scoreText(assets, season ? dateTime(season.seasonStartDate) : time, time);
  }
  static analysisScore(score: string): number {
    return assetsOf(score);
  }

  // ——— the player's rank, rewards and title

  static getMyRankInfo(): RankUser | null {
    return mgrRank.myRankInfo;
  }
  /** The entry that the player is shown and rewarded for. A player who is banned from the board has a private one. */
  static getMyRankInfoHandled(): RankUser | null {
    return game.mgrGreyArea.isBlackMan() ? game.mgrGreyArea.getCurRankInfo() : mgrRank.myRankInfo;
  }

  static getCurSeasonRewards(): number[] {
    return Object.values(cfg.get_rank_reward_db_map()).map(({ id }) => id);
  }
  static getRewardsByRank(rank: number): [itemId: number, amount: number][] {
    return Object.values(cfg.get_rank_reward_db_map()).find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank)?.rankRewards ?? [];
  }
  static isGotSeasonReward(): boolean {
    return mgrRank.curSeasonInfo !== null && mgrRank.record.receivedRewardSesonIds.includes(mgrRank.curSeasonInfo.seasonId);
  }
  static tryReceiveCurSeasonReward(): void {
    const own = mgrRank.getMyRankInfoHandled();
    if (!mgrRank.isInRewarding()) game.mgrTip.showMsgTip('赛季暂未开启或赛季已结束');
    else if (!own) game.mgrTip.showMsgTip('暂无排名信息,无法领取奖励');
    else if (mgrRank.isGotSeasonReward()) game.mgrTip.showMsgTip('赛季奖励已领取!');
    else if (game.mgrGreyArea.isBlackMan()) mgrRank.readBoard((entries) => entries && mgrRank.receive(game.mgrGreyArea.getCurRankInfo()?.rank));
    else mgrRank.receive(own.rank);
  }
  private static receive(rank: string | undefined): void {
    const season = mgrRank.curSeasonInfo;
    const itemInfos = mgrRank.getRewardsByRank(Number(rank));
    if (!season || mgrRank.isGotSeasonReward()) return;
    if (itemInfos.length === 0) {
      game.mgrTip.showMsgTip('暂无排名信息,无法领取奖励');
      return;
    }
    mgrRank.record.receivedRewardSesonIds.push(season.seasonId);
    mgrRank.save(mgrRank.record);
    game.mgrPlayer.claimPrize(season.seasonId);
    for (const [itemId, amount] of itemInfos) game.mgrBag.addItemAmount(itemId, amount, ITEM_REASON_DB_ID.dailyRank);
    game.mgrDirector.openDialog('vGetItem10Dialog', { itemInfos });
    MsgHandler.sendMsg('MSG_RECEIVE_SEASON_REWARD');
  }

  /** Pays prizes of past seasons. Asks for the place in the current one, because the next season has a new board. */
  static fetchLeftovers(): void {
    const { places, receivedRewardSesonIds } = mgrRank.record;
    const { uuid } = game.mgrSdk;
    for (const { seasonId, rewarding } of seasons()) {
      const bDue =
        places[seasonId] !== undefined && rewarding[1] < game.mgrGameTimer.getRealWorldTime() && !receivedRewardSesonIds.includes(seasonId);
      // Both lives share one place on the board, so each prize is paid once.
      if (!bDue || !game.mgrPlayer.claimPrize(seasonId)) continue;
      receivedRewardSesonIds.push(seasonId);
      mgrRank.save(mgrRank.record);
      const rank = game.mgrGreyArea.getRankInfo(seasonId)?.rank ?? places[seasonId];
      const [, month] = cfg.get_season_time_db(seasonId)!.seasonStartDate;
      game.mgrBag.bringLate(mgrRank.getRewardsByRank(Number(rank)), `${month}月赚钱大赛第${rank}名，奖品送来了`, ITEM_REASON_DB_ID.dailyRank);
    }
    if (uuid !== '0' && mgrRank.curSeasonInfo && !mgrRank.isGotSeasonReward()) game.mgrSdk.getUserInfoByIdInRank(BOARD, uuid);
  }

  /** Reads the board, best first. Passes null if it can't be read, after telling the player. */
  static readBoard(done: (entries: RankUser[] | null) => void): void {
    const bOurs = ({ rankId }: Messages['SDK_GET_RANK_USER_INFO_LIST_RESULT']) => rankId === BOARD;
    slot.answer('SDK_GET_RANK_USER_INFO_LIST_RESULT', PATIENCE, bOurs, (answer) => {
      const entries = Object.values(answer?.userInfoList ?? {}).sort((a, b) => Number(a.rank) - Number(b.rank));
      if (entries.length === 0) game.mgrTip.showMsgTip('获取排行榜数据失败!');
      done(entries.length === 0 ? null : game.mgrGreyArea.withOwnResult(entries).slice(0, MAX_PLACES));
    });
    game.mgrSdk.getUserInfoListByRankId(
      BOARD,
      Array.from({ length: MAX_PLACES }, (_, i) => String(i + 1)),
    );
  }

  /** The title that the player wears; 0 if there is none, or if they no longer own it. */
  static getTitleId(): number {
    const { titleId } = mgrRank.record;
    return titleId && isOwned(titleId) ? titleId : 0;
  }
  static getTitleName(): string {
    return titleName(mgrRank.getTitleId());
  }
  static setTitleId(titleId: number): void {
    mgrRank.record.titleId = titleId;
    mgrRank.save(mgrRank.record);
  }

  // ——— reasons for changes of money

  static moneyChange(amount: number): void {
    mgrRank.record.moneyChangeValueArr = [...mgrRank.record.moneyChangeValueArr, amount].slice(-MAX_CHANGES);
    mgrRank.save(mgrRank.record);
  }
  /** Remembers the largest gain for each reason. Gains without a reason are honest sales and aren't checked. */
  static moneyChangeAndReason(amount: number, reason: string): void {
    if (!(amount > 0) || !reason || reason === '0') return;
    const { moneyArr } = mgrRank.record;
    const known = moneyArr.find((gain) => gain[1] === reason);
    if (!known) moneyArr.push([amount, reason]);
    else if (amount > known[0]) known[0] = amount;
    else return;
    mgrRank.save(mgrRank.record);
  }
  static getMoneyReasonArr(): [amount: number, reason: string][] {
    return mgrRank.record.moneyArr;
  }
  static getMoneyChangeStr(): string {
    return mgrRank.record.moneyChangeValueArr.join(',');
  }
  static getMoneyReasonStr(): string {
    return mgrRank.record.moneyArr.map((gain) => gain.join(':')).join(',');
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrRank: typeof mgrRank;
  }
}
