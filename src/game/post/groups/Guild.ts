import { POST_TYPE1, POST_TYPE2 } from '#content/town/letters';
import { cfg } from '@/cfg';
import { usedToday, useToday } from '@/zvframework/DayCount';
import { feastDay } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { isOneDay, time } from '@/zvframework/tools/texts';
import { DayOfPost } from '../DayOfPost';
import { nowSeconds } from '../Letterbox';
import type { Gift } from '../letter';
import {
  analysisScore,
  countOf,
  type GuildEntry,
  isIdle,
  isSame,
  keysOf,
  type MemberEntry,
  nobody,
  PLACES,
  processScore,
  seconds,
  wishOf,
  yesterday,
} from './entries';

/** Ranking boards of the host that store all help groups, and all their members. */
export const GROUPS = '8';
export const MEMBERS = '9';
/** Places in a new group. */
export const FIRST_PLACES = 4;
/** Seconds between two tries to check in. */
const CHECK_IN_INTERVAL = 5;
/** Factor for videos and helps in the weeks of `isInActivity5x`. */
const HOLIDAY_FACTOR = 5;

/** The player's help group: its members with their messages and wishes, and the player's own place. */
export class Guild extends DayOfPost {
  static myGuildInfo: GuildEntry | null = null;
  /** The player's own place in the group. */
  static myGuildMemberInfo: MemberEntry | null = null;
  static myGuildMemberInfos: MemberEntry[] = [];
  /** The player's place as it was last sent, until the board confirms it. Further changes are based on it. */
  private static written: MemberEntry | null = null;
  private static lastCheckTime = 0;

  protected static forgetGuild(): void {
    Guild.myGuildInfo = null;
    Guild.myGuildMemberInfo = null;
    Guild.written = null;
    Guild.myGuildMemberInfos = [];
  }
  private static fireSelf(): void {
    Object.assign(game.mgrPostbox.record, { myGuildId: '', myGuildOrder: '', myPresidentPostId: '' });
    Guild.forgetGuild();
    game.mgrPostbox.saveRecord();
    MsgHandler.sendMsg('MSG_GUILD_GONE');
  }
  static activeFireSelf(): void {
    Guild.fireSelf();
    game.mgrTip.showMsgTip('退出互助组成功!');
  }
  static passiveFireSelf(): void {
    Guild.fireSelf();
    game.mgrTip.showMsgTip('你已经被互助组组长踢出了互助组!');
  }

  static getMyGuildInfo(): GuildEntry | null {
    return Guild.myGuildInfo;
  }
  static getMyGuildMemberInfos(): MemberEntry[] {
    return Guild.myGuildMemberInfos;
  }
  static getMyPresidentPostId(): string {
    return game.mgrPostbox.record.myPresidentPostId;
  }
  static isGuildPresident(): boolean {
    const { myGuildId, myGuildOrder } = game.mgrPostbox.record;
    return myGuildId !== '' && myGuildOrder === '1';
  }
  static calcGuildRankId(): string {
    const { myGuildId, myGuildOrder } = game.mgrPostbox.record;
    return String(PLACES * (Number(myGuildId) - 1) + Number(myGuildOrder));
  }
  static isChecked(): boolean {
    const last = countOf(Guild.myGuildMemberInfo?.lastCheckInTime ?? '');
    return last > 0 && isOneDay(last, nowSeconds());
  }
  /** Whether help counts fivefold: in the weeks in which players can write twice as many letters. */
  static isInActivity5x(): boolean {
    return game.mgrPostbox.isInActivityDoubleCount();
  }

  // ——— member places, and the common tasks that add more

  static getAllMemberAdvCount(): number {
    return Guild.myGuildMemberInfos.reduce((sum, { advCount }) => sum + countOf(advCount), 0);
  }
  static getAllMemberHelpCount(): number {
    return Guild.myGuildMemberInfos.reduce((sum, { helpCount }) => sum + countOf(helpCount), 0);
  }
  private static readonly tasks = () => Object.values(cfg.get_postbox_help_task_db_map()).sort((a, b) => a.id - b.id);
  /** Returns the group's next task, undefined after the last one. No task is skipped. */
  static getNextGuildTaskId(): number | undefined {
    const [videos, helps] = [Guild.getAllMemberAdvCount(), Guild.getAllMemberHelpCount()];
    return Guild.tasks().find(({ adCount, helpCount }) => videos < adCount || helps < helpCount)?.id;
  }
  static calcUnlockExtraMemberNum(): number {
    const next = Guild.getNextGuildTaskId();
    const tasks = Guild.tasks();
    return next === undefined ? tasks.length : tasks.findIndex(({ id }) => id === next);
  }
  static getUnlockedMemberNum(): number {
    return Math.min(PLACES, FIRST_PLACES + Guild.calcUnlockExtraMemberNum());
  }
  static getFinalMaxMemberNum(): number {
    return Math.min(PLACES, FIRST_PLACES + Guild.tasks().length);
  }

  // ——— reading

  static tryGetMyGuildInfo(): void {
    const { myGuildId } = game.mgrPostbox.record;
    if (myGuildId) game.mgrSdk.getUserInfoByIdInRank(GROUPS, myGuildId, 'bGetGuild');
  }
  static tryGetMyMemberInfo(): void {
    if (game.mgrPostbox.record.myGuildId) game.mgrSdk.getUserInfoByIdInRank(MEMBERS, Guild.calcGuildRankId(), 'bGetMember');
  }
  protected static readMembers(): void {
    game.mgrSdk.getUserInfoListByRankId(MEMBERS, keysOf(game.mgrPostbox.record.myGuildId), 'bGetMembers');
  }
  protected static onOwnGuild(entry: GuildEntry): void {
    const { myGuildId, myPresidentPostId } = game.mgrPostbox.record;
    if (entry.uid !== myGuildId) return;
    if (entry.postId !== myPresidentPostId || isIdle(countOf(entry.lastOnlinetime))) {
      Guild.passiveFireSelf();
      return;
    }
    Guild.myGuildInfo = entry;
    Guild.readMembers();
    MsgHandler.sendMsg('MSG_GET_GUILD_INFO_SUCCESS');
  }
  protected static onOwnPlace(entry: MemberEntry): void {
    if (!game.mgrPostbox.record.myGuildId || entry.uid !== Guild.calcGuildRankId()) return;
    if (entry.postId !== game.mgrAccount.getFullAccountId()) {
      // A president's place can only be empty because it was never written.
      if (Guild.isGuildPresident() && !entry.postId) Guild.takePresidentsPlace(entry);
      else Guild.fireSelf();
      return;
    }
    Guild.myGuildMemberInfo = entry;
    Guild.payCheckIn();
    MsgHandler.sendMsg('MSG_GUILD_CHECK_IN_SUCCESS');
  }
  protected static onMembers(members: readonly MemberEntry[]): void {
    const keys = game.mgrPostbox.record.myGuildId ? keysOf(game.mgrPostbox.record.myGuildId) : [];
    if (!members.some(({ uid }) => keys.includes(uid))) return;
    Guild.myGuildMemberInfos = members.filter(({ uid, postId }) => keys.includes(uid) && postId).sort((a, b) => Number(a.uid) - Number(b.uid));
    MsgHandler.sendMsg('MSG_GET_GUILD_MEMBERS_SUCCESS');
  }

  // ——— the player's own place

  protected static takePresidentsPlace({ uid, score }: MemberEntry): void {
    const own = { postId: game.mgrAccount.getFullAccountId(), equipIds: JSON.stringify(game.mgrPostbox.getSelfEquipIds()) };
    Guild.write({ ...nobody, uid, score, ...own, lastCheckInTime: yesterday(), lastOnlinetime: yesterday() }, 'bCreateSelf');
  }
  private static write(entry: MemberEntry, tag: string): void {
    game.mgrSdk.reportUserInfoInRank(MEMBERS, entry as RankUser, tag);
  }
  private static get latest(): MemberEntry | null {
    return Guild.written ?? Guild.myGuildMemberInfo;
  }
  private static change(changes: Partial<MemberEntry>, tag: string): void {
    if (!Guild.latest) return;
    Guild.written = { ...Guild.latest, ...changes };
    Guild.write(Guild.written, tag);
  }
  /** The board may hold anything after a failed write, so the place is read again. */
  protected static onPlaceNotWritten(): void {
    Guild.written = null;
    Guild.tryGetMyMemberInfo();
  }
  static checkIn(): void {
    if (!Guild.myGuildMemberInfo || Guild.isChecked() || Math.abs(time() - Guild.lastCheckTime) < CHECK_IN_INTERVAL) return;
    Guild.lastCheckTime = time();
    Guild.change({ lastCheckInTime: String(seconds()), lastOnlinetime: String(seconds()) }, 'bCheckIn');
  }
  static updateOnlineTime(): void {
    Guild.change({ lastOnlinetime: String(seconds()) }, 'bAutoCheckIn');
  }
  static changeMyMessage(messageId: number): void {
    Guild.change({ messageId: String(messageId) }, 'bChangeMessage');
  }
  static sureMyWish(wishList: readonly Gift[]): void {
    Guild.change({ wishList: JSON.stringify(wishList) }, 'bChangeWish');
  }
  static helpMemberWish(): void {
    const more = Guild.isInActivity5x() ? HOLIDAY_FACTOR : 1;
    Guild.change({ helpCount: String(countOf(Guild.latest?.helpCount ?? '') + more) }, 'bHelpMember');
  }
  static addAdvCount(count = Guild.isInActivity5x() ? HOLIDAY_FACTOR : 1): void {
    Guild.change({ advCount: String(countOf(Guild.latest?.advCount ?? '') + count) }, 'bAddAdvCount');
  }

  /** Gives the player the envelope for today's check-in, once. The board stores the check-in, the save stores the payment. */
  private static payCheckIn(): void {
    const { checkedIn } = game.mgrPostbox.record;
    if (!Guild.isChecked() || usedToday(checkedIn, feastDay()) > 0) return;
    useToday(checkedIn, 1, feastDay());
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_POST_ENVELOPE, 1, '');
    game.mgrPostbox.saveRecord();
    game.mgrTip.addGotItemTip(ItemConst.ITEM_ID_POST_ENVELOPE, 1);
  }

  /** Called when the board has stored a place. */
  protected static onPlaceWritten(entry: MemberEntry, tag: string): void {
    const { mgrTip } = game;
    if (tag === 'bOut') {
      Guild.myGuildMemberInfos = Guild.myGuildMemberInfos.filter(({ uid }) => uid !== entry.uid);
      MsgHandler.sendMsg('MSG_GUILD_OUT_MEMBER_SUCCESS');
      mgrTip.showMsgTip('踢出互助组成功!');
      return;
    }
    if (!game.mgrPostbox.record.myGuildId || entry.uid !== Guild.calcGuildRankId()) return;
    if (tag === 'bExit') {
      Guild.activeFireSelf();
      return;
    }
    Guild.myGuildMemberInfo = entry;
    if (Guild.written && isSame(Guild.written, entry)) Guild.written = null;
    Guild.myGuildMemberInfos = Guild.myGuildMemberInfos.map((member) => (member.uid === entry.uid ? entry : member));
    if (tag === 'bCreateSelf') {
      Guild.tryGetMyGuildInfo();
      Guild.tryGetMyMemberInfo();
    } else if (tag === 'bCheckIn') {
      MsgHandler.sendMsg('MSG_GUILD_CHECK_IN_SUCCESS');
      mgrTip.showMsgTip('打卡成功!');
      Guild.payCheckIn();
    } else if (tag === 'bAutoCheckIn') {
      MsgHandler.sendMsg('MSG_GUILD_CHECK_IN_SUCCESS');
      console.log('自动打卡成功');
    } else if (tag === 'bChangeMessage') {
      MsgHandler.sendMsg('MSG_GUILD_CHANGE_MESSAGE_SUCCESS');
      mgrTip.showMsgTip('修改留言成功!');
    } else {
      MsgHandler.sendMsg('MSG_GUILD_CHANGE_WISH_SUCCESS', { bWish: tag === 'bChangeWish' });
      if (tag === 'bChangeWish') mgrTip.showMsgTip('修改心愿成功!');
    }
  }

  // ——— other members' wishes

  /**
   * Asks whether to fulfil a member's wish. Returns false if something is missing: then the player is told what, and may be offered a video for it.
   */
  static tryFillWish(member: MemberEntry, bShowTip = false): boolean {
    const { mgrPostbox, mgrAccount, mgrTip } = game;
    const items = wishOf(member);
    if (items.length === 0 || !mgrAccount.checkHaveAccount()) return false;
    if (!mgrPostbox.checkSendCost(bShowTip, true) || !mgrPostbox.checkSendItems(items, bShowTip, true)) return false;
    const fulfilled = { type1: POST_TYPE1.simple, type2: POST_TYPE2.fillWish, titleId: 201, contentId: 201 };
    const send = () =>
      mgrPostbox.doSendPost({ ...fulfilled, receiveUserId: member.postId, items }, true, false, () => {
        Guild.helpMemberWish();
        Guild.thank();
        MsgHandler.sendMsg('MSG_GUILD_HELP_MEMBER_SUCCESS', member);
        // A member whose wish has come true may want something else.
        Guild.readMembers();
      });
    mgrTip.alertPrompt2('提示', '确认要消耗库存，满足他的心愿吗，每次帮助会消耗一次今日寄件次数', '再想想', '确定', null, send);
    return true;
  }
  private static thank(): void {
    const things = game.mgrDrop.drop(game.mgrPostbox.config.wishDropId);
    if (things.length === 0) {
      console.log('掉落没有奖励!');
      return;
    }
    for (const { itemId, amount } of things) game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrDirector.openDialog('vPostboxHelpRewardDialog', { items: things.map(({ itemId, amount }): [number, number] => [itemId, amount]) });
  }

  // ——— changes to the group

  private static writeGuild(changes: Partial<GuildEntry>, tag = ''): void {
    game.mgrSdk.reportUserInfoInRank(GROUPS, { ...Guild.myGuildInfo!, ...changes } as RankUser, tag);
  }
  protected static onGuildWritten(entry: GuildEntry): void {
    if (Guild.myGuildInfo?.uid === entry.uid && entry.postId === Guild.myGuildInfo.postId) Guild.myGuildInfo = entry;
  }
  static updateGuildOnlineTime(): void {
    if (!Guild.isGuildPresident() || !Guild.myGuildInfo) return;
    const { curMemberNum, maxMemberNum } = analysisScore(Guild.myGuildInfo.score);
    Guild.writeGuild({ score: processScore(curMemberNum, maxMemberNum), lastOnlinetime: String(seconds()) });
  }
  /** Publishes the number of members, and whether there is room. */
  static tryChangeGuildScore(): void {
    const members = Guild.myGuildMemberInfos.length;
    if (!Guild.isGuildPresident() || !Guild.myGuildInfo || members === 0) return;
    const limit = Guild.getUnlockedMemberNum();
    if (members >= limit) game.mgrPostbox.refuseAllApplication();
    const { curMemberNum, maxMemberNum } = analysisScore(Guild.myGuildInfo.score);
    if (curMemberNum !== members || maxMemberNum !== limit) Guild.writeGuild({ score: processScore(members, limit) }, 'bChangeScore');
  }
  static outGuild({ uid, score }: MemberEntry): void {
    if (Guild.isGuildPresident()) Guild.write({ ...nobody, uid, score }, 'bOut');
  }

  /** Leaves the group. A president who leaves dissolves it. */
  static exitGuild(): void {
    const own = Guild.myGuildMemberInfo;
    if (!own) return;
    if (Guild.isGuildPresident() && Guild.myGuildInfo) {
      Guild.writeGuild({ score: '0', postId: '', lastOnlinetime: '', equipIds: '' });
      for (const member of Guild.myGuildMemberInfos) if (member.uid !== own.uid) Guild.outGuild(member);
    }
    Guild.write({ ...nobody, uid: own.uid, score: own.score }, 'bExit');
  }

  // ——— for developers

  static _debugAddMember(): void {
    const uid = game.mgrPostbox.getCanUseMemberRankId();
    if (!uid) {
      console.log('上传失败!');
      return;
    }
    const look = JSON.stringify(game.mgrPostbox.getSelfEquipIds());
    const times = { lastCheckInTime: yesterday(), lastOnlinetime: yesterday() };
    Guild.write({ ...nobody, ...times, uid, score: String(10_000 - Number(uid)), postId: '1_2', equipIds: look }, 'bDebug');
  }
  static _debugAddAdvCount(count: number): void {
    if (Guild.myGuildMemberInfo) Guild.addAdvCount(count);
    else game.mgrTip.showMsgTip('没有个人公会信息无法使用该接口!');
  }
  static _debugAddHelpCount(count: number): void {
    const own = Guild.latest;
    if (own) Guild.change({ helpCount: String(countOf(own.helpCount) + count) }, 'bAddAdvCount');
    else game.mgrTip.showMsgTip('没有个人公会信息无法使用该接口!');
  }
}
