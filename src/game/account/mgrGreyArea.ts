import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { Manager } from '@/zvframework/Manager';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { mapOf } from '@/zvframework/tools/shape';

/** A single gain of this many 元 counts as cheating, unless its reason has a limit of its own. */
const SUSPICIOUS_GAIN = 20_000;
const MAX_PLAUSIBLE_ASSETS = 2_000_000;

interface GreyRecord {
  bBlackMan: boolean;
  /** Real results, by season, of a player who is banned from the board. */
  rankInfos: Record<number, RankUser>;
}

/** Keeps results of cheated money off the rank board. A player who is caught still sees their own result. */
export class mgrGreyArea extends Manager {
  static override readonly RECORD_KEY = 'mgrGreyArea';
  private static record: GreyRecord;

  static override onLoad(): void {
    super.onLoad();
    mgrGreyArea.loadRecord();
  }
  static override loadRecord(): void {
    mgrGreyArea.record = mgrGreyArea.read<GreyRecord>({ bBlackMan: false, rankInfos: mapOf<RankUser>({ uid: '', score: '' }) });
  }
  static override saveRecord(): void {
    game.mgrRecord.setData('mgrGreyArea', mgrGreyArea.record);
    game.mgrRecord._requestFlush('mgrGreyArea');
  }

  static isBlackMan(): boolean {
    if (!mgrGreyArea.record.bBlackMan && Object.values(cfg.get_black_man_db_map()).some(({ uuid }) => uuid === game.mgrSdk.uuid))
      mgrGreyArea.markBlackMan();
    return mgrGreyArea.record.bBlackMan;
  }
  static markBlackMan(): void {
    mgrGreyArea.record.bBlackMan = true;
    mgrGreyArea.saveRecord();
  }

  static checkMoneySingle(gains: readonly (readonly [amount: number, reason: string])[]): boolean {
    return gains.every(([amount, reason]) => amount < (cfg.get_item_reason_db(reason)?.limit ?? SUSPICIOUS_GAIN));
  }
  static checkMoneyAll(assets: number): boolean {
    return assets < MAX_PLAUSIBLE_ASSETS;
  }

  static getRankInfo(seasonId: number): RankUser | null {
    return mgrGreyArea.record.rankInfos[seasonId] ?? null;
  }
  static getCurRankInfo(): RankUser | null {
    const season = game.mgrRank.getCurSeasonInfo();
    return season && mgrGreyArea.getRankInfo(season.seasonId);
  }
  /** Stores the player's entry with their best score of this season. */
  static uploadCurRankInfo(entry: RankUser): void {
    const season = game.mgrRank.getCurSeasonInfo();
    if (!season) return;
    const kept = mgrGreyArea.getRankInfo(season.seasonId);
    mgrGreyArea.record.rankInfos[season.seasonId] = { ...kept, ...entry, score: kept && kept.score > entry.score ? kept.score : entry.score };
    mgrGreyArea.saveRecord();
  }
  /**
   * Returns the board with the player's own result in it. A player who is banned from the real board still sees the rank that their money would
   * bring.
   */
  static withOwnResult(entries: RankUser[]): RankUser[] {
    const own = mgrGreyArea.isBlackMan() && mgrGreyArea.getCurRankInfo();
    if (!own) return entries;
    const money = ({ score }: RankUser) => game.mgrRank.analysisScore(score);
    const all = [...entries.filter(({ uid }) => uid !== own.uid), own]
      .sort((a, b) => money(b) - money(a))
      .map((entry, i) => ({ ...entry, rank: String(i + 1) }));
    mgrGreyArea.uploadCurRankInfo(all.find(({ uid }) => uid === own.uid)!);
    return all;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGreyArea: typeof mgrGreyArea;
  }
}
