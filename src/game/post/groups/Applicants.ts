/*
 * Handles applications to the player's help group and passes the boards' answers to whoever asked.
 * The listeners pick a handler by the board's `rankId` and by `userData`, the mark given with the
 * request. Applications arrive as letters, are checked, and stay in the saved record until they
 * are accepted, refused or displaced by newer ones. Accepting runs in a fixed order: the letter
 * goes out, a free place is chosen and reserved in `moving`, and the place is written to the
 * board. The reservation ends when the members have been read again or the write fails.
 */
import { POST_TYPE1, POST_TYPE2, townWrites } from '#content/town/letters';
import { feastTime } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { PATIENCE, slot } from '@/zvframework/slot';
import { isPlain } from '@/zvframework/tools/shape';
import { time } from '@/zvframework/tools/texts';
import { DAY_MS } from '@/zvframework/tools/time';
import { pairs } from '../letter';
import type { ReceivedMail } from '../MailService';
import { type Applicant, POST_BOX_GROUP_APLICATION_STATE as STATE } from '../postRecord';
import { analysisScore, keysOf, type MemberEntry, nobody, readGuild, readMember, yesterday } from './entries';
import { GROUPS, Guild, MEMBERS } from './Guild';
import { GuildDoor } from './GuildDoor';

/** Applications that are kept. There is one a day, so older ones can be forgotten. */
const MAX_APPLICATIONS = 100;

interface Answer {
  rankId: string;
  code: number;
  /** Tells what the request was for. */
  userData: string;
}
type OneEntry = Answer & { userInfo?: Record<string, unknown> };
type ManyEntries = Answer & { userInfoList?: Record<string, Record<string, unknown>> };
/**
 * Accepts the code as a number or as text: 1 and '1' both pass, while an absent code becomes NaN
 * and fails.
 */
const isOk = (code: unknown): boolean => Number(code) === 1;

/**
 * LOOK means that the application was seen, not decided, so it can still be answered.
 */
const isOpen = ({ state }: Applicant): boolean => state === STATE.NONE || state === STATE.LOOK;

/** Reads an application. Returns null if something is missing or invalid. */
function readApplication(content: string): Applicant['base'] | null {
  let plain: unknown;
  try {
    plain = JSON.parse(content);
  } catch {
    return null;
  }
  if (!isPlain(plain)) return null;
  const { applicantPostId, applyTime, guildId } = plain;
  const equipIds = pairs(plain.equipIds);
  // '1_950' passes as a postal code and '<b>' doesn't. The time is tested with `!(… > 0)` because
  // that also catches NaN, which `<= 0` would let through.
  if (!equipIds || !/^\d+_\d+$/.test(String(applicantPostId)) || !/^\d+$/.test(String(guildId)) || !(Number(applyTime) > 0)) return null;
  // A date in the future counts as now: otherwise the application would never expire.
  return { applicantPostId: String(applicantPostId), applyTime: Math.min(Number(applyTime), feastTime()), guildId: String(guildId), equipIds };
}

/** Players who want to join the player's help group, and the president's answers. */
export class Applicants extends GuildDoor {
  /** The accepted applicant whose place is being written to the board. Nobody else is accepted meanwhile. */
  private static moving: { uid: number; place: MemberEntry; since: number; bWritten: boolean } | null = null;

  protected static override openDoor(): void {
    super.openDoor();
    // Static fields outlive a single life, so a reservation left from the previous one would hold
    // up accepting in this one.
    Applicants.moving = null;
    slot.on(Applicants, {
      SDK_GET_RANK_USER_INFO_RESULT: Applicants.onEntry,
      SDK_GET_RANK_USER_INFO_LIST_RESULT: Applicants.onEntries,
      SDK_REPORT_USER_INFO_IN_RANK_RESULT: Applicants.onWritten,
      SDK_UPDATE_RANK_USER_DATA_RESULT: ({ code, userData }) => userData === 'bAddMember' && Applicants.onMovedIn(isOk(code)),
    });
  }

  // ——— answers from the boards

  private static onEntry({ rankId, code, userInfo, userData }: OneEntry): void {
    // Null stands for a failed answer. It is passed on for claims and special applications, which
    // are waiting for an outcome, while plain readings of the own group ignore it.
    const entry = isOk(code) && userInfo ? userInfo : null;
    if (rankId === GROUPS) {
      const guild = entry && readGuild(entry);
      if (userData === 'bCreateGuild') GuildDoor.onClaimedGuild(guild);
      else if (userData === 'bSpecialApply') GuildDoor.onSpecialGuild(guild);
      else if (userData === 'bGetGuild' && guild) Guild.onOwnGuild(guild);
    } else if (rankId === MEMBERS && entry) {
      if (userData === 'bCreateSelf') Guild.takePresidentsPlace(readMember(entry));
      else if (userData === 'bGetMember') Guild.onOwnPlace(readMember(entry));
    }
  }
  private static onEntries({ rankId, code, userInfoList = {}, userData }: ManyEntries): void {
    // Orders the places by number, as 9 before 10, where comparing text would do the opposite.
    const entries = Object.entries(userInfoList).sort(([a], [b]) => Number(a) - Number(b));
    if (rankId === GROUPS) {
      if (!isOk(code)) game.mgrTip.showMsgTip('获取互助组数据失败!');
      const guilds = isOk(code) ? entries.map(([, entry]) => readGuild(entry)) : [];
      // A failure arrives as null too, so founding learns that its search has ended and doesn't
      // depend on the tip alone.
      if (userData === 'bCreateGuild') GuildDoor.onLastGuild(guilds[0] ?? null);
      else if (userData === 'bFindGuild' && isOk(code)) GuildDoor.onLivelyGuilds(guilds);
    } else if (rankId === MEMBERS) {
      const members = entries.map(([, entry]) => readMember(entry));
      if (!isOk(code)) game.mgrTip.showMsgTip('获取互助组成员数据失败!');
      else if (userData === 'bCheckApplyResult') GuildDoor.onAppliedGuild(members);
      else if (userData === 'bGetMembers') {
        Guild.onMembers(members);
        // The reservation is lifted once the members were read after the write. From then on the
        // list itself shows the new place as held.
        if (Applicants.moving?.bWritten) Applicants.moving = null;
      }
    }
  }
  private static onWritten({ rankId, code, userInfo, userData }: OneEntry): void {
    if (userData === 'bDebug') console.log(isOk(code) ? '已上传!' : '上传失败!');
    else if (isOk(code) && userInfo && rankId === GROUPS) Guild.onGuildWritten(readGuild(userInfo));
    else if (isOk(code) && userInfo && rankId === MEMBERS) Guild.onPlaceWritten(readMember(userInfo), userData);
    else if (rankId === MEMBERS) Guild.onPlaceNotWritten();
  }

  // ——— applications

  /** Adds an application, which replaces an earlier one by the same player. */
  static doAddApplicant({ content }: ReceivedMail): void {
    const base = readApplication(content);
    if (!base) return;
    const { record } = game.mgrPostbox;
    const { allApplicantInfos } = record;
    for (const one of Object.values(allApplicantInfos)) {
      // Decided applications by the same player stay. Only an open one is replaced, so a player
      // has at most one waiting.
      if (isOpen(one) && one.base.applicantPostId === base.applicantPostId) delete allApplicantInfos[one.uid];
    }
    const uid = game.mgrPostbox.getNewUUID();
    allApplicantInfos[uid] = { uid, base, state: STATE.NONE };
    // Sorts the highest uid first and drops what follows the hundredth: of 103 applications the
    // three with the lowest uids go.
    for (const old of Object.keys(allApplicantInfos)
      .map(Number)
      .sort((a, b) => b - a)
      .slice(MAX_APPLICATIONS))
      delete allApplicantInfos[old];
    record.redPointNum++;
    MsgHandler.sendMsg('MSG_GUILD_APPLICANTS_CHANGED');
  }

  static getAllApplicantInfos(): Record<number, Applicant> {
    return game.mgrPostbox.record.allApplicantInfos;
  }
  /**
   * Lists unseen applications first, then seen ones, then decided ones, each by ascending uid.
   * Open ones are left out once they are more than a day old, whereas decided ones remain
   * regardless of age.
   */
  static getAllApplicantInfoIdsBySort(): number[] {
    const all = Object.values(Applicants.getAllApplicantInfos()).sort((a, b) => a.uid - b.uid);
    const isFresh = ({ base }: Applicant) => feastTime() - base.applyTime <= DAY_MS;
    const of = (state: number) => all.filter((one) => one.state === state && isFresh(one));
    return [...of(STATE.NONE), ...of(STATE.LOOK), ...all.filter((one) => !isOpen(one))].map(({ uid }) => uid);
  }
  /** Whether there are applications that the president hasn't seen. */
  static hasNewApplicants(): boolean {
    const all = Applicants.getAllApplicantInfos();
    return Applicants.getAllApplicantInfoIdsBySort().some((uid) => all[uid]!.state === STATE.NONE);
  }
  static lookAllApplicantInfos(): void {
    for (const one of Object.values(Applicants.getAllApplicantInfos())) if (one.state === STATE.NONE) one.state = STATE.LOOK;
    game.mgrPostbox.saveRecord();
    MsgHandler.sendMsg('MSG_GUILD_APPLICANTS_CHANGED');
  }
  private static decide(applicant: Applicant, state: STATE): void {
    applicant.state = state;
    game.mgrPostbox.saveRecord();
    // The decision is written out at once, so ending the game right afterwards doesn't bring the
    // application back as open.
    game.mgrRecord.forceRecord();
  }

  /** Returns the number of a free place, '' if there is none. */
  static getCanUseMemberRankId(): string {
    const guild = Guild.myGuildInfo;
    if (!guild) return '';
    const { maxMemberNum } = analysisScore(guild.score);
    // A place is free if its number is missing among the members. With places 1 to 4 and members
    // in 1 and 3, the result is 2. Places beyond `maxMemberNum` are never offered.
    const held = new Set(Guild.myGuildMemberInfos.map(({ uid }) => uid));
    return (
      keysOf(guild.uid)
        .slice(0, maxMemberNum)
        .find((key) => !held.has(key)) ?? ''
    );
  }
  /**
   * Callers change the application's state in `done`, not before the call, so it stays open until
   * `doSendPost` reports back.
   */
  private static answer({ base }: Applicant, result: 'accepted' | 'refused', bShowTip: boolean, done: () => void): void {
    const { preId: titleId, contentId } = townWrites[result];
    const reply = { type1: POST_TYPE1.simple, type2: POST_TYPE2.applyResult, titleId, contentId };
    game.mgrPostbox.doSendPost({ ...reply, receiveUserId: base.applicantPostId }, bShowTip, true, done);
  }

  static agreeApplication(applicant: Applicant, done?: () => void): void {
    const { mgrTip, mgrSdk } = game;
    if (!Guild.isGuildPresident() || !isOpen(applicant)) return;
    const { applicantPostId, equipIds } = applicant.base;
    if (Guild.myGuildMemberInfos.some(({ postId }) => postId === applicantPostId)) {
      // The applicant is already a member.
      Applicants.decide(applicant, STATE.AGGRE);
      done?.();
      return;
    }
    // Blocks while another place is being written, but no longer than `PATIENCE`, so a lost answer
    // can't stop accepting for good. The absolute difference also ends the block if the clock was
    // set back far.
    if (Applicants.moving && Math.abs(time() - Applicants.moving.since) < PATIENCE) {
      mgrTip.showMsgTip('正在等待上封邮件的发送结果中，请稍后再试！');
      return;
    }
    if (!Applicants.getCanUseMemberRankId()) {
      mgrTip.showMsgTip('当前互助组已满员,无法再添加新的成员了!');
      return;
    }
    Applicants.answer(applicant, 'accepted', true, () => {
      // Looks for the place again, because the one found before the letter went out may have been
      // taken meanwhile.
      const uid = Applicants.getCanUseMemberRankId();
      if (!uid) return;
      mgrTip.showMsgTip('已同意该成员的申请!');
      const place = { ...nobody, uid, score: '', postId: applicantPostId, lastOnlinetime: yesterday(), equipIds: JSON.stringify(equipIds) };
      // The reservation has to exist before the write starts, because `onMovedIn` ignores an
      // answer without one.
      Applicants.moving = { uid: applicant.uid, place, since: time(), bWritten: false };
      Applicants.decide(applicant, STATE.AGGRE);
      mgrSdk.updateRankUserData(MEMBERS, [uid], [place satisfies RankUser], 'bAddMember');
      done?.();
    });
  }
  /** Called with the result of writing an accepted applicant's place to the board. If that failed, they can be accepted again. */
  private static onMovedIn(bWritten: boolean): void {
    const { moving } = Applicants;
    if (!moving) return;
    const applicant = Applicants.getAllApplicantInfos()[moving.uid];
    if (bWritten) {
      moving.bWritten = true;
      // Counts the new member at once, so the place is held even before the reading below is
      // answered.
      Guild.myGuildMemberInfos = [...Guild.myGuildMemberInfos, moving.place];
    } else {
      Applicants.moving = null;
      // Returns to LOOK and not to NONE: the application is open again but isn't announced as new.
      if (applicant) Applicants.decide(applicant, STATE.LOOK);
      MsgHandler.sendMsg('MSG_GUILD_APPLICANTS_CHANGED');
    }
    Guild.readMembers();
  }

  static refuseApplication(applicant: Applicant, done?: () => void): void {
    if (!isOpen(applicant)) return;
    Applicants.answer(applicant, 'refused', true, () => {
      game.mgrTip.showMsgTip('已拒绝该成员的申请!');
      Applicants.decide(applicant, STATE.REFUSE);
      done?.();
    });
  }
  /** Refuses one application, because only one letter goes out at a time. The others are refused at the next calls. */
  static refuseAllApplication(): void {
    for (const applicant of Object.values(Applicants.getAllApplicantInfos()).filter(isOpen)) {
      // Sends without a tip, unlike `refuseApplication`, since the president didn't ask for this
      // particular refusal.
      Applicants.answer(applicant, 'refused', false, () => Applicants.decide(applicant, STATE.REFUSE));
    }
  }
}
