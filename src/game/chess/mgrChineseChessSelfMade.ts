import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { type MessageWith, MsgHandler } from '@/zvframework/MsgHandler';
import { packText, unpackText } from '@/zvframework/record/compress';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { PATIENCE, slot } from '@/zvframework/slot';
import type { Timer } from '@/zvframework/Timer';
import { RoundTableProbability, randomGotArrayDatas } from '@/zvframework/tools/random';
import { listOf } from '@/zvframework/tools/shape';
import { time } from '@/zvframework/tools/texts';
import { analyAndGetMapInfo, analysisScore, type BoardEntry, isBoardEntry, processScore, SCORE_SCALE } from './boardEntry';
import { copyGrid, type Grid, likenessOf, readGrid } from './grid';
import type { SelfMadeConfigRow } from './rows';

/** Id of the host's rank that stores the boards of all players. */
const BOARD = '12';
const SELF_MADE_RANK_TYPE = { recommend: 'recommend', hot: 'hot', newest: 'newest' } as const;
export type RankType = keyof typeof SELF_MADE_RANK_TYPE;
const messages: Record<RankType, MessageWith<BoardEntry[]>> = {
  recommend: 'MSG_CHESS_SELF_MADE_RECOMMED_CHANGED',
  hot: 'MSG_CHESS_SELF_MADE_HOT_CHANGED',
  newest: 'MSG_CHESS_SELF_MADE_NEW_CHANGED',
};
/** Marks of requests, which the host sends back with its answer. */
const [UPLOAD, UPDATE] = ['uploadMap', 'update'];
const isRankType = (tag: string): tag is RankType => Object.hasOwn(SELF_MADE_RANK_TYPE, tag);

/** Fewest pieces of a board: both kings and one more. */
const LEAST_PIECES = 3;
const HOT = 40;
/** Place at which a new board enters the list, as a share of its length. At the end of the list nobody would look at it. */
const ENTRY_SHARE = 0.4;
/** If the place for a new board is at most `FEW`, the board gets `FIRST_SCORE`, else the score of the board at that place. */
const FEW = 100;
const FIRST_SCORE = 1000;
const OFFLINE = '请检查网络或稍后再试';

/** A board that the player has made. */
export interface MapInfo {
  map: Grid;
  /** A changed board gets a new id. */
  mapUID: string;
  bUploaded: boolean;
  likeAmount: number;
  challengeCount: number;
  roleUid: string;
}
const noMap = (): MapInfo => ({ map: [], mapUID: '', bUploaded: false, likeAmount: 0, challengeCount: 0, roleUid: '' });

const fresh = () => ({
  selfMadeMapInfos: listOf(noMap()),
  /** Games on boards of others, won or lost. */
  challengeCount: 0,
  selfMadeCount: 0,
  /** Texts of `likenessOf` for all counted boards, so that a board that is deleted and made again doesn't count twice. */
  counted: listOf(''),
  receivedSelfMadeCountRewardIds: listOf(0),
  receivedChallengeCountRewardIds: listOf(0),
  /** The last number that was used in an id. */
  mapUID: 0,
  /** Packed lists of ids: boards that the player has beaten, and liked. */
  winedMapUIDs: null as unknown,
  likedMapUIDs: null as unknown,
});
const texts = (list: unknown): string[] => (Array.isArray(list) ? list.filter((one) => typeof one === 'string') : []);
function unpackUids(packed: unknown): string[] {
  if (typeof packed !== 'string') return texts(packed);
  try {
    return texts(JSON.parse(unpackText(packed)));
  } catch {
    console.warn('a list of chess boards could not be read, and begins anew');
    return [];
  }
}

const roleUid = (): string => `${game.mgrSdk.uuid}_${game.mgrGameRole.gameRoleId}`;

interface Answer {
  code: number;
  userData?: string;
}
/** A board that is being published, as it was when the upload began: the player may change the board before the upload ends. */
interface Upload {
  info: MapInfo;
  mapUID: string;
  map: string;
  patience: Timer;
}

/** Endgames that players make for each other: the player's own, and all that are published on the host. */
export class mgrChineseChessSelfMade extends GameManager {
  static override readonly RECORD_KEY = 'mgrChineseChessSelfMade';
  static readonly SELF_MADE_RANK_TYPE = SELF_MADE_RANK_TYPE;
  static readonly SCORE_SCALE = SCORE_SCALE;
  static readonly processScore = processScore;
  static readonly analysisScore = analysisScore;
  static baseConfig: SelfMadeConfigRow;
  private static record = fresh();
  private static wined: string[] = [];
  private static liked: string[] = [];
  private static waitingUploadMapInfo: Upload | null = null;

  static override onLoad(): void {
    const me = mgrChineseChessSelfMade;
    me.baseConfig = cfg.get_chinese_chess_self_made_config_db(1)!;
    me.loadRecord();
    me.waitingUploadMapInfo = null;
    slot.on(me, {
      SDK_GET_RANK_USER_NUM: me.onAmount,
      SDK_GET_RANK_USER_INFO_LIST_RESULT: me.onList,
      SDK_REPORT_USER_INFO_IN_RANK_RESULT: me.onReported,
      SDK_GET_USER_INFO_BY_ID_LIST_IN_RANK_RESULT: me.onOwnBoards,
    });
  }
  static loadRecord(): void {
    const record = mgrChineseChessSelfMade.read(fresh());
    record.selfMadeMapInfos = record.selfMadeMapInfos.filter(({ map }) => readGrid(map));
    mgrChineseChessSelfMade.record = record;
    mgrChineseChessSelfMade.wined = unpackUids(record.winedMapUIDs);
    mgrChineseChessSelfMade.liked = unpackUids(record.likedMapUIDs);
  }
  static saveRecord(): void {
    const { record, wined, liked } = mgrChineseChessSelfMade;
    record.winedMapUIDs = packText(JSON.stringify(wined));
    record.likedMapUIDs = packText(JSON.stringify(liked));
    mgrChineseChessSelfMade.save(record);
  }

  // ——— own boards

  /** Returns a new id. Its number is at least the device's clock, so that a new life or an older save overwrites no published board. */
  private static newUUId(): string {
    const { record } = mgrChineseChessSelfMade;
    record.mapUID = Math.max(record.mapUID + 1, Math.floor(time()));
    return `${game.mgrSdk.uuid}_${record.mapUID}_${game.mgrGameRole.gameRoleId}`;
  }
  static getSelfMadeMapInfos(): readonly MapInfo[] {
    return mgrChineseChessSelfMade.record.selfMadeMapInfos;
  }
  static getMapInfo(mapUID: string): MapInfo | undefined {
    return mgrChineseChessSelfMade.record.selfMadeMapInfos.find((info) => info.mapUID === mapUID);
  }
  static getSelfMakeMapInfoByIdx(index: number): MapInfo | undefined {
    return mgrChineseChessSelfMade.record.selfMadeMapInfos[index];
  }

  private static isMapValid(map: Grid): boolean {
    return readGrid(map) !== null && map.flat().filter(Boolean).length >= LEAST_PIECES;
  }
  /** Whether the player has a board with the same kinds of pieces on the same squares. */
  private static isHaveSameMap(map: Grid): boolean {
    const likeness = likenessOf(map);
    return mgrChineseChessSelfMade.record.selfMadeMapInfos.some((info) => likenessOf(info.map) === likeness);
  }
  /** Returns why a board can't be saved, or null. */
  private static refuse(map: Grid): string | null {
    if (!mgrChineseChessSelfMade.isMapValid(map)) return '棋盘上要有双方的将帅，至少三颗棋子!';
    return mgrChineseChessSelfMade.isHaveSameMap(map) ? '已制作过相同的棋局！' : null;
  }
  /** Saves a new board. Returns its id, or false if it can't be saved. */
  static addSelfMadeMap(map: Grid): string | false {
    const { record, baseConfig } = mgrChineseChessSelfMade;
    const refused =
      record.selfMadeMapInfos.length >= baseConfig.selfMadeMapMaxAmount ? '自制棋局数量已达上限！' : mgrChineseChessSelfMade.refuse(map);
    if (refused) return game.mgrTip.refuse(refused);
    const mapUID = mgrChineseChessSelfMade.newUUId();
    record.selfMadeMapInfos.push({ ...noMap(), map: copyGrid(map), mapUID, roleUid: roleUid() });
    const likeness = likenessOf(map);
    if (!record.counted.includes(likeness)) {
      record.counted.push(likeness);
      record.selfMadeCount++;
    }
    mgrChineseChessSelfMade.saveRecord();
    return mapUID;
  }
  /** Changes a board and returns its new id, or false. A version that was published under the old id stays on the host. */
  static addModifySelfMadeMap(mapUID: string, map: Grid): string | false {
    const refused = mgrChineseChessSelfMade.refuse(map);
    if (refused) game.mgrTip.showMsgTip(refused);
    const info = mgrChineseChessSelfMade.getMapInfo(mapUID);
    if (refused || !info) return false;
    Object.assign(info, { map: copyGrid(map), mapUID: mgrChineseChessSelfMade.newUUId(), bUploaded: false });
    mgrChineseChessSelfMade.saveRecord();
    return info.mapUID;
  }
  static tryDeleteSelfMakeMapByIdx(index: number): boolean {
    if (!mgrChineseChessSelfMade.getSelfMakeMapInfoByIdx(index)) return false;
    mgrChineseChessSelfMade.record.selfMadeMapInfos.splice(index, 1);
    mgrChineseChessSelfMade.saveRecord();
    return true;
  }

  // ——— publishing

  static uploadMap(mapUID: string): void {
    const info = mgrChineseChessSelfMade.getMapInfo(mapUID);
    if (!info) {
      console.error('不存在的自制棋局', mapUID);
      return;
    }
    if (info.bUploaded) game.mgrTip.showMsgTip('该棋局已上传！');
    else if (mgrChineseChessSelfMade.waitingUploadMapInfo) game.mgrTip.showMsgTip('有正在上传的棋局，请稍后');
    // Ids begin with the player's account: without one, two players would overwrite each other's boards.
    else if (['', '0'].includes(game.mgrSdk.uuid)) game.mgrTip.showMsgTip(OFFLINE);
    else {
      // A board that was made without an account, or under another account, gets a new id.
      if (!mapUID.startsWith(`${game.mgrSdk.uuid}_`)) {
        info.mapUID = mgrChineseChessSelfMade.newUUId();
        mgrChineseChessSelfMade.saveRecord();
      }
      const patience = slot.after(PATIENCE, () => mgrChineseChessSelfMade.giveUpUpload());
      mgrChineseChessSelfMade.waitingUploadMapInfo = { info, mapUID: info.mapUID, map: JSON.stringify(info.map), patience };
      game.mgrSdk.getUserNumInRank([BOARD], UPLOAD);
    }
  }
  private static endUpload(): void {
    mgrChineseChessSelfMade.waitingUploadMapInfo?.patience.stop();
    mgrChineseChessSelfMade.waitingUploadMapInfo = null;
  }
  private static giveUpUpload(): void {
    if (!mgrChineseChessSelfMade.waitingUploadMapInfo) return;
    mgrChineseChessSelfMade.endUpload();
    game.mgrTip.showMsgTip(OFFLINE);
  }
  private static findStartScore(amount: number): void {
    const place = Math.ceil(ENTRY_SHARE * amount);
    if (place <= FEW) mgrChineseChessSelfMade.report(FIRST_SCORE);
    else game.mgrSdk.getUserInfoListByRankId(BOARD, [String(place)], UPLOAD);
  }
  private static report(trueScore: number): void {
    const { waitingUploadMapInfo } = mgrChineseChessSelfMade;
    if (!waitingUploadMapInfo) return;
    const { mapUID: uid, map } = waitingUploadMapInfo;
    const score = String(processScore(trueScore * SCORE_SCALE, 0));
    game.mgrSdk.reportUserInfoInRank(BOARD, { uid, score, startScore: score, map, roleUid: roleUid() }, UPLOAD);
  }
  private static onReported({ code, rankId, userData, userInfo }: Answer & { rankId: string; userInfo?: Partial<RankUser> }): void {
    const upload = mgrChineseChessSelfMade.waitingUploadMapInfo;
    if (rankId !== BOARD || userData !== UPLOAD || !upload) return;
    // An answer to an earlier attempt that was given up.
    if (userInfo?.uid && userInfo.uid !== upload.mapUID) return;
    if (code !== 1) {
      mgrChineseChessSelfMade.giveUpUpload();
      return;
    }
    mgrChineseChessSelfMade.endUpload();
    // A board that was changed meanwhile has a new id, and isn't published.
    if (upload.info.mapUID === upload.mapUID) {
      upload.info.bUploaded = true;
      mgrChineseChessSelfMade.saveRecord();
    }
    MsgHandler.sendMsg('MSG_CHESS_SELF_MADE_UPLOAD_SUCCESS');
  }

  // ——— boards of all players

  static tryGetRankList(type: RankType): void {
    game.mgrSdk.getUserNumInRank([BOARD], type);
  }
  private static onAmount({ code, rankIds, info, userData = '' }: Answer & { rankIds?: string[]; info?: Record<string, string> }): void {
    if (!rankIds?.includes(BOARD) || !(userData === UPLOAD || isRankType(userData))) return;
    const amount = Number(info?.[BOARD] ?? 0);
    if (code !== 1 || !Number.isFinite(amount)) {
      console.warn('获取棋局数量失败', userData);
      if (userData === UPLOAD) mgrChineseChessSelfMade.giveUpUpload();
    } else if (userData === UPLOAD) mgrChineseChessSelfMade.findStartScore(amount);
    else {
      const places = placesOf[userData as RankType](amount);
      if (places.length > 0 || userData === SELF_MADE_RANK_TYPE.newest) game.mgrSdk.getUserInfoListByRankId(BOARD, places.map(String), userData);
    }
  }
  private static onList({ code, rankId, userInfoList, userData = '' }: Answer & { rankId: string; userInfoList?: Record<string, RankUser> }): void {
    if (rankId !== BOARD) return;
    const entries = Object.entries(userInfoList ?? {})
      .sort(([a], [b]) => Number(a) - Number(b))
      .map(([, entry]) => entry);
    if (userData === UPLOAD) {
      if (code !== 1) mgrChineseChessSelfMade.giveUpUpload();
      else mgrChineseChessSelfMade.report(entries[0] ? analysisScore(entries[0].score).trueScore || FIRST_SCORE : FIRST_SCORE);
    } else if (code === 1 && isRankType(userData)) MsgHandler.sendMsg(messages[userData], entries.filter(isBoardEntry));
  }
  /** Draws the parts of the list from which boards are recommended. Returns the range of each part, in percent, and the number of boards from it. */
  static calcRecommendRateRange(): Record<number, { range: readonly [number, number]; amount: number }> {
    const rows = Object.values(cfg.get_chinese_chess_self_made_recommend_db_map());
    const groups: Record<number, { range: readonly [number, number]; amount: number }> = {};
    for (let draw = 0; draw < mgrChineseChessSelfMade.baseConfig.recommendMapAmount; draw++) {
      const row = RoundTableProbability(rows, 'weight');
      if (row) (groups[row.id] ??= { range: row.rateRange, amount: 0 }).amount++;
    }
    return groups;
  }

  /** Asks the host how often the player's boards were played and liked. */
  static tryUpdateLocalSelfMadeMap(): void {
    const uids = mgrChineseChessSelfMade.record.selfMadeMapInfos.filter(({ bUploaded }) => bUploaded).map(({ mapUID }) => mapUID);
    if (uids.length > 0) game.mgrSdk.getUserInfoByIdListInRank(BOARD, uids, UPDATE);
  }
  private static onOwnBoards({ code, rankId, userInfoList, userData }: Answer & { rankId: string; userInfoList?: Record<string, RankUser> }): void {
    if (rankId !== BOARD || userData !== UPDATE) return;
    if (code !== 1) {
      console.warn('刷新自制棋局失败');
      return;
    }
    for (const entry of Object.values(userInfoList ?? {}).filter(isBoardEntry)) {
      const info = mgrChineseChessSelfMade.getMapInfo(entry.uid);
      const { likeAmount, challengeCount } = analyAndGetMapInfo(entry);
      if (info) Object.assign(info, { likeAmount, challengeCount });
    }
    mgrChineseChessSelfMade.saveRecord();
    MsgHandler.sendMsg('MSG_CHESS_SELF_MADE_UPDATE_SUCCESS');
  }

  // ——— playing a board

  static readonly analyAndGetMapInfo = analyAndGetMapInfo;
  /** Raises a board's score on the host, and in the entry that a list still shows. */
  private static raise(entry: BoardEntry, amount: number): void {
    game.mgrSdk.requireAddUserScore(BOARD, entry.uid, amount);
    entry.score = String(Number(entry.score) + amount);
  }
  static addChallengeCount(entry: BoardEntry): void {
    mgrChineseChessSelfMade.record.challengeCount++;
    mgrChineseChessSelfMade.saveRecord();
    // At this limit, one more game would become a like.
    if (analysisScore(entry.score).challengeCount < SCORE_SCALE - 1) mgrChineseChessSelfMade.raise(entry, 1);
  }
  static winMap({ uid }: BoardEntry): void {
    if (mgrChineseChessSelfMade.wined.includes(uid)) return;
    mgrChineseChessSelfMade.wined.push(uid);
    mgrChineseChessSelfMade.saveRecord();
  }
  static isWinedMap({ uid }: BoardEntry): boolean {
    return mgrChineseChessSelfMade.wined.includes(uid);
  }
  /** Likes a board. Returns false if the player has liked it before. */
  static likeMap(entry: BoardEntry): boolean {
    if (mgrChineseChessSelfMade.isLikedMap(entry)) return false;
    mgrChineseChessSelfMade.liked.push(entry.uid);
    mgrChineseChessSelfMade.saveRecord();
    mgrChineseChessSelfMade.raise(entry, SCORE_SCALE);
    return true;
  }
  static isLikedMap({ uid }: BoardEntry): boolean {
    return mgrChineseChessSelfMade.liked.includes(uid);
  }

  // ——— rewards for boards

  static getSelfMadeCount(): number {
    return mgrChineseChessSelfMade.record.selfMadeCount;
  }
  static getChallengeCount(): number {
    return mgrChineseChessSelfMade.record.challengeCount;
  }
  static isReceivedSelfMadeCountReward(id: number): boolean {
    return mgrChineseChessSelfMade.record.receivedSelfMadeCountRewardIds.includes(id);
  }
  static isReceivedChallengeCountReward(id: number): boolean {
    return mgrChineseChessSelfMade.record.receivedChallengeCountRewardIds.includes(id);
  }
  static canTakeRewardSelfMadeCount(id: number, bShowTip = false): boolean {
    const need = cfg.get_chinese_chess_self_made_count_reward_db(id)?.madeCount;
    return mayTake(mgrChineseChessSelfMade.isReceivedSelfMadeCountReward(id), mgrChineseChessSelfMade.getSelfMadeCount(), need, bShowTip);
  }
  static canTakeRewardChallengeCount(id: number, bShowTip = false): boolean {
    const need = cfg.get_chinese_chess_self_made_challenge_count_reward_db(id)?.challengeCount;
    return mayTake(mgrChineseChessSelfMade.isReceivedChallengeCountReward(id), mgrChineseChessSelfMade.getChallengeCount(), need, bShowTip);
  }
  static tryReceiveSelfMadeCountReward(id: number): boolean {
    if (!mgrChineseChessSelfMade.canTakeRewardSelfMadeCount(id, true)) return false;
    const { receivedSelfMadeCountRewardIds: received } = mgrChineseChessSelfMade.record;
    return mgrChineseChessSelfMade.pay(received, id, cfg.get_chinese_chess_self_made_count_reward_db(id)!.reward);
  }
  static tryReceiveChallengeCountReward(id: number): boolean {
    if (!mgrChineseChessSelfMade.canTakeRewardChallengeCount(id, true)) return false;
    const { receivedChallengeCountRewardIds: received } = mgrChineseChessSelfMade.record;
    return mgrChineseChessSelfMade.pay(received, id, cfg.get_chinese_chess_self_made_challenge_count_reward_db(id)!.reward);
  }
  private static pay(received: number[], id: number, [itemId, amount]: readonly [number, number]): true {
    received.push(id);
    game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTip.addGotItemTip(itemId, amount);
    mgrChineseChessSelfMade.saveRecord();
    return true;
  }
}

function mayTake(bReceived: boolean, count: number, need: number | undefined, bShowTip: boolean): boolean {
  if (!bReceived && need === undefined) return false;
  const refused = bReceived ? '已领取' : count < need! ? '尚未达成' : null;
  if (refused && bShowTip) game.mgrTip.showMsgTip(refused);
  return !refused;
}

const from = (first: number, amount: number): number[] => Array.from({ length: Math.max(0, amount) }, (_, i) => first + i);
/** Places of the boards that each list shows, out of `amount` boards; the best has place 1. */
const placesOf: Record<RankType, (amount: number) => number[]> = {
  hot: () => from(1, HOT),
  /** The list begins at the place where new boards enter; if there are few boards, at the last board. */
  newest: (amount) => {
    const { recommendMapAmount } = mgrChineseChessSelfMade.baseConfig;
    const place = Math.ceil(ENTRY_SHARE * amount);
    return place > FEW ? from(place, recommendMapAmount) : from(1, amount).reverse().slice(0, recommendMapAmount);
  },
  recommend: (amount) => {
    if (amount <= mgrChineseChessSelfMade.baseConfig.recommendMapAmount) return from(1, amount);
    const chosen = new Set<number>();
    for (const { range, amount: wanted } of Object.values(mgrChineseChessSelfMade.calcRecommendRateRange())) {
      const [low, high] = range.map((percent) => Math.ceil((amount * percent) / 100)) as [number, number];
      const places = from(low, high - low + 1);
      for (const place of high - low > wanted ? randomGotArrayDatas(places, wanted) : places) chosen.add(place);
    }
    return [...chosen];
  },
};

declare module '@/zvframework/game' {
  interface Game {
    mgrChineseChessSelfMade: typeof mgrChineseChessSelfMade;
  }
}
