import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Base64 } from '@/zvframework/record/Base64';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { slot } from '@/zvframework/slot';
import { DayTasks } from './DayTasks';
import type { Year2024ServerProgressRewardRow } from './rows';

/** Ids of the counter on the server: the wood that all players together have handed in. */
export const ALL_SCORE_RANK_ID = '4';
export const ALL_SCORE_USER_ID = 'all';
/** Id of the rank list on the server: the players by the wood that they have handed in. */
export const BOARD = '3';
/** Number of players from the top of the board who appear in the street. */
const IN_STREET = 20;
/** Seconds between two updates of the counter: in the street, and elsewhere. */
const [READS_HERE, READS_ELSEWHERE] = [60, 600];
/** Seconds between two updates of the board. */
const READS_BOARD = 300;

/** The town's common progress, and the other players who appear in the street. */
export class TownProgress extends DayTasks {
  static rankInfoArr: RankUser[] = [];
  /** Ranks of the other players who are in the street. */
  static generatedPlayerRankIds: string[] = [];
  static allServerRankInfo: RankUser | null = null;
  private static sinceCounter = Number.POSITIVE_INFINITY;
  private static sinceBoard = Number.POSITIVE_INFINITY;

  static override onLoad(): void {
    super.onLoad();
    this.forgetTown();
    slot.on(this, { SDK_GET_RANK_USER_INFO_RESULT: this.onCounter, SDK_GET_RANK_USER_INFO_LIST_RESULT: this.onBoard });
  }
  /** Forgets the players in the street. Also called when a new world begins. */
  static forgetTown(): void {
    this.rankInfoArr = [];
    this.generatedPlayerRankIds = [];
    this.allServerRankInfo = null;
    this.sinceCounter = this.sinceBoard = Number.POSITIVE_INFINITY;
  }

  static override update(seconds: number, bHere: boolean): void {
    super.update(seconds, bHere);
    this.sinceCounter += seconds;
    this.sinceBoard += seconds;
    if (this.sinceCounter > (bHere ? READS_HERE : READS_ELSEWHERE)) game.mgrNewYear2024.readCounter();
    if (!bHere || this.sinceBoard <= READS_BOARD) return;
    if (this.sinceBoard === Number.POSITIVE_INFINITY) MsgHandler.sendMsg('MSG_YEAR2024_STREET_OPENS');
    this.sinceBoard = 0;
    game.mgrSdk.getUserInfoListByRankId(
      BOARD,
      Array.from({ length: IN_STREET }, (_, i) => String(i + 1)),
    );
  }
  static readCounter(): void {
    this.sinceCounter = 0;
    game.mgrSdk.getUserInfoByIdInRank(ALL_SCORE_RANK_ID, ALL_SCORE_USER_ID);
  }
  private static onCounter({ rankId, uid, userInfo }: { rankId: string; uid: string; userInfo?: RankUser }): void {
    if (rankId !== ALL_SCORE_RANK_ID || uid !== ALL_SCORE_USER_ID || !userInfo?.score) return;
    game.mgrNewYear2024.allServerRankInfo = userInfo;
    MsgHandler.sendMsg('MSG_ALL_SERVER_RANK_INFO_CHANGE');
    game.mgrNewYear2024.fetchLeftovers();
  }
  private static onBoard({ rankId, userInfoList }: { rankId: string; userInfoList?: Record<string, RankUser> }): void {
    if (rankId !== BOARD || !userInfoList) return;
    const { mgrNewYear2024: feast } = game;
    // Players in the street keep their rank and their look, even when others have overtaken them.
    const here = feast.rankInfoArr.filter(({ rank = '' }) => feast.generatedPlayerRankIds.includes(rank));
    const others = Object.values(userInfoList).filter(({ rank, uid }) => !here.some((known) => known.rank === rank || known.uid === uid));
    feast.rankInfoArr = [...here, ...others].sort((a, b) => Number(a.rank) - Number(b.rank));
    feast.tryGenerateYearPlayer();
  }

  // ——— other players in the street

  /** Adds the missing players of the top ranks, but never the player's own figure. */
  static tryGenerateYearPlayer(): void {
    const { mgrNewYear2024: feast, mgrSdk } = game;
    for (const { rank = '', uid } of feast.rankInfoArr) {
      if (!(Number(rank) <= IN_STREET) || uid === mgrSdk.uuid || feast.generatedPlayerRankIds.includes(rank)) continue;
      MsgHandler.sendMsg('MSG_YEAR2024_PLAYER_ADD', Number(rank));
    }
  }
  static getPlayerInfoByRank(rank: number | string): RankUser | undefined {
    return game.mgrNewYear2024.rankInfoArr.find((entry) => entry.rank === String(rank));
  }
  static processScore(total: number): string {
    return String(total);
  }
  static uploadRankInfo(): void {
    const { mgrSdk, mgrTip, mgrGame, mgrHaircut, mgrNewYear2024: feast } = game;
    if (mgrSdk.uuid === '0') {
      mgrTip.showMsgTip('上传失败!uuid==0');
      return;
    }
    const score = feast.processScore(feast.calcSubmittedDragonWoodNum());
    if (Number.isNaN(Number(score))) {
      mgrTip.showMsgTip('上传失败!score is NaN!');
      return;
    }
    mgrSdk.reportUserInfoInRank(BOARD, {
      uid: String(mgrSdk.uuid),
      score,
      base64Name: Base64.encode(mgrSdk.nickName),
      clothStr: [mgrGame.getCurHeadwearId(), mgrGame.getCurClothId(), mgrHaircut.getRoleHairStyle(), mgrHaircut.getCurHairDyeId()].join('_'),
    });
  }

  // ——— counter

  static getAllServerScore(): number {
    return Number(game.mgrNewYear2024.allServerRankInfo?.score) || 0;
  }
  private static serverRewards(): Year2024ServerProgressRewardRow[] {
    return Object.values(cfg.get_year2024_server_progress_reward_db_map());
  }
  static getServerRewardMaxScore(): number {
    return Math.max(...this.serverRewards().map(({ needDragonWoodNum }) => needDragonWoodNum));
  }
  static isServerScoreFull(): boolean {
    return this.getAllServerScore() >= this.getServerRewardMaxScore();
  }
  static getNextServerRewardConfig(): Year2024ServerProgressRewardRow | null {
    const { receivedServerProgressRewardIds: taken } = game.mgrNewYear2024.record;
    return this.serverRewards().find(({ id }) => !taken.includes(id)) ?? null;
  }
  static checkIsCanReceiveServerProgressReward(id: number): boolean {
    const row = cfg.get_year2024_server_progress_reward_db(id);
    const { receivedServerProgressRewardIds: taken } = game.mgrNewYear2024.record;
    return row !== undefined && !taken.includes(id) && this.getAllServerScore() >= row.needDragonWoodNum;
  }
  static receiveServerProgressReward(id: number): boolean {
    const { mgrNewYear2024: feast, mgrBag, mgrTip } = game;
    if (!feast.checkIsCanReceiveServerProgressReward(id)) return false;
    const [itemId, amount] = cfg.get_year2024_server_progress_reward_db(id)!.reward;
    feast.record.receivedServerProgressRewardIds.push(id);
    mgrBag.addItemAmount(itemId, amount, '');
    mgrTip.addGotItemTip(itemId, amount);
    feast.saveRecord();
    return true;
  }
}
