import { platform } from '@/engine/platform/platform';
import { isSonsLife } from '@/world/role/whoseLife';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { slot } from '@/zvframework/slot';
import type { Timer } from '@/zvframework/Timer';

/** Rank board on which a player's place becomes the number in their postal code. */
const BOARD = '5';
/** Scores are this number minus the current time in ms, so that newcomers rank last and no other code changes. */
const SCORE_BASE = 9_999_999_999_999;
/** How often a new place must be read before it counts, because it can still change in its first seconds. */
const READINGS = 2;
/** Seconds after which an unanswered application ends, so that a new one can begin. */
const APPLICATION_TIMEOUT = 30;
const OLD_PLACES = ['mgrAccount_1_ROLE1', 'mgrAccount_1'];

interface AccountRecord {
  openId: string;
  accountIdSeason: number;
  accountIdRank: number;
}
interface Creation {
  bUpload: boolean;
  rankNums: number[];
  /** −1 until the host has answered. */
  rankSeasonIdx: number;
}

/** The player's postal code for letters: a season and a number, as in 3_1207. Once given, it never changes. */
export class mgrAccount extends GameManager {
  static override readonly RECORD_KEY = 'mgrAccount';
  private static record: AccountRecord;
  private static curOpenId = '';
  private static _createAccountInfo: Creation | null = null;
  private static next: Timer | null = null;
  private static patience: Timer | null = null;

  static override onLoad(): void {
    mgrAccount.record = { openId: '', accountIdSeason: 0, accountIdRank: 0, ...mgrAccount.oldRecord() };
    mgrAccount.record = mgrAccount.read(mgrAccount.record);
    mgrAccount.curOpenId = '';
    mgrAccount._createAccountInfo = null;
    slot.on(mgrAccount, {
      SDK_GET_CHANNEL_USERID_RESULT: ({ channelUserId }) => {
        mgrAccount.curOpenId = channelUserId ?? '';
      },
      MSG_SDK_GET_RANK_INFO_RESULT: mgrAccount.onSeason,
      SDK_REPORT_USER_INFO_IN_RANK_RESULT: ({ rankId }) => rankId === BOARD && mgrAccount.readPlace(),
      SDK_GET_RANK_USER_INFO_RESULT: mgrAccount.onPlace,
    });
    game.mgrSdk.getChannelUserId();
  }
  /** Returns the record that early versions stored outside the save of the first life, or null. */
  private static oldRecord(): Partial<AccountRecord> | null {
    if (!isSonsLife() || game.mgrGameTimer.getData(mgrAccount.RECORD_KEY)) return null;
    try {
      return JSON.parse(OLD_PLACES.map((key) => platform.storage.get(key)).find(Boolean) ?? 'null') as Partial<AccountRecord> | null;
    } catch (error) {
      console.error('mgrAccount  loadRecord error', error);
      return null;
    }
  }

  // ——— creating the account

  /** Whether the server has told the time since the game was opened, in either life. */
  private static get bUpdatedServerTime(): boolean {
    return game.mgrGameTimer.timeCode !== 0;
  }
  private static get sdkUuid(): string {
    return game.mgrSdk.uuid;
  }
  /** Returns whether an application for a code could begin. `mgrPostbox` asks again until there is a code. */
  static tryCreateAccount(): boolean {
    const { openId, accountIdSeason, accountIdRank } = mgrAccount.record;
    const refusals: [boolean, string][] = [
      [!mgrAccount.bUpdatedServerTime, '请检查网络连接是否正常'],
      [!mgrAccount.curOpenId, '还没有拿到自己的渠道id，不能创建账号，未登录'],
      [openId !== '', '已经存了openId，应该有账号了'],
      [accountIdSeason !== 0, '已经存了accountIdSeason，应该有账号了'],
      [accountIdRank !== 0, '已经存了accountIdRank，应该有账号了'],
      [mgrAccount.isCreateAccountIng(), '正在创建账号中'],
    ];
    const refusal = refusals.find(([refused]) => refused);
    if (refusal) {
      console.log(refusal[1]);
      return false;
    }
    mgrAccount._createAccountInfo = { bUpload: false, rankNums: [], rankSeasonIdx: -1 };
    mgrAccount.patience = slot.after(APPLICATION_TIMEOUT, () => mgrAccount.endCreation());
    mgrAccount.readPlace();
    game.mgrSdk.getRankBaseInfo();
    return true;
  }
  private static endCreation(): void {
    mgrAccount._createAccountInfo = null;
    mgrAccount.next?.stop();
    mgrAccount.patience?.stop();
  }

  private static readPlace(): void {
    mgrAccount.next?.stop();
    const creation = mgrAccount._createAccountInfo;
    if (creation && creation.rankNums.length < READINGS) game.mgrSdk.getUserInfoByIdInRank(BOARD, mgrAccount.sdkUuid);
  }
  private static onPlace({ code, rankId, userInfo }: { code: number; rankId: string; userInfo?: Partial<RankUser> }): void {
    const creation = mgrAccount._createAccountInfo;
    if (rankId !== BOARD || !creation) return;
    mgrAccount.next?.stop();
    if (code !== 1) {
      if (creation.bUpload) mgrAccount.next = slot.after(1, () => mgrAccount.readPlace());
      else mgrAccount.tryUploadMyInfo();
    } else if (userInfo?.rank) {
      creation.bUpload = true;
      creation.rankNums.push(Number.parseInt(userInfo.rank, 10));
      if (creation.rankNums.length < READINGS) mgrAccount.next = slot.after(3, () => mgrAccount.readPlace());
      else mgrAccount.tryGenrateMyAccount();
    }
  }
  private static tryUploadMyInfo(): void {
    game.mgrSdk.reportUserInfoInRank(BOARD, { uid: mgrAccount.sdkUuid, score: String(SCORE_BASE - platform.now()) });
  }
  private static onSeason({ seasonIndex }: { seasonIndex?: number }): void {
    if (!mgrAccount._createAccountInfo || !seasonIndex) return;
    mgrAccount._createAccountInfo.rankSeasonIdx = Number(seasonIndex);
    mgrAccount.tryGenrateMyAccount();
  }
  private static tryGenrateMyAccount(): void {
    const creation = mgrAccount._createAccountInfo;
    if (!creation?.bUpload || creation.rankSeasonIdx < 0 || creation.rankNums.length < READINGS) return;
    mgrAccount.record = {
      openId: mgrAccount.curOpenId,
      accountIdSeason: creation.rankSeasonIdx,
      accountIdRank: creation.rankNums.at(-1)!,
    };
    mgrAccount.save(mgrAccount.record);
    mgrAccount.endCreation();
  }

  static isCreateAccountIng(): boolean {
    return mgrAccount._createAccountInfo !== null;
  }
  static isHaveAccount(): boolean {
    const { openId, accountIdSeason, accountIdRank } = mgrAccount.record;
    return Boolean(openId && accountIdSeason && accountIdRank);
  }
  /** `bTip` tells the player what is missing, `bLogin` offers to log in. */
  static checkHaveAccount(bTip = false, bLogin = false): boolean {
    if (!mgrAccount.bUpdatedServerTime) return game.mgrTip.refuse('请检查网络连接是否正常', bTip);
    if (!mgrAccount.curOpenId) {
      if (bLogin && !game.mgrSdk.bUserIsLogin)
        game.mgrTip.alertPrompt2('提示', '检测到您还没有登录,登录后可使用邮箱', '暂不登录', '登录', null, () => game.mgrSdk.userLogin());
      return game.mgrTip.refuse('尚未登录，请先登录', bTip);
    }
    if (mgrAccount.isCreateAccountIng()) return game.mgrTip.refuse('正在申请邮箱编码中，请稍后再试', bTip);
    return mgrAccount.isHaveAccount() || game.mgrTip.refuse('当前没有邮箱编码', bTip);
  }

  // ——— account code as text

  static getAccountIdSeason(): number {
    return mgrAccount.record.accountIdSeason;
  }
  static getAccountIdRank(): number {
    return mgrAccount.record.accountIdRank;
  }
  static getFullAccountId(): string {
    return mgrAccount.jointFullAccountBySeasonAndRank(mgrAccount.record.accountIdSeason, mgrAccount.record.accountIdRank);
  }
  static jointFullAccountBySeasonAndRank(season: number, rank: number): string {
    return `${season}_${rank}`;
  }
  /** Splits a code such as 3_1207, which the player may have pasted. A part that can't be read is 0. */
  static splitAccountFullToSeasonAndRank(text: string): [season: number, rank: number] {
    const [season, rank] = text.trim().split('_');
    return [Number.parseInt(season ?? '', 10) || 0, Number.parseInt(rank ?? '', 10) || 0];
  }
  /** The code as written on letters: 003_001207. */
  static getFullAccountIdZero(): string {
    return mgrAccount.changeAccountToZeroBySeasonAndRank(mgrAccount.record.accountIdSeason, mgrAccount.record.accountIdRank);
  }
  static changeAccountToZeroByFull(id: string): string {
    return mgrAccount.changeAccountToZeroBySeasonAndRank(...mgrAccount.splitAccountFullToSeasonAndRank(id));
  }
  static changeAccountToZeroBySeasonAndRank(season: number, rank: number): string {
    return `${String(season).padStart(3, '0')}_${String(rank).padStart(6, '0')}`;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrAccount: typeof mgrAccount;
  }
}
