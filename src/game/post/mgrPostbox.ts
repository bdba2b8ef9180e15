import { POST_EQUIP_TYPE, POST_TITLE_TYPE, POST_TYPE2 } from '#content/town/letters';
import { people } from '#content/town/people';
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { runSteps, step } from '@/world/clock/runSteps';
import { Condition } from '@/world/condition/Condition';
import { type DayCount, newDayCount, usedToday, useToday } from '@/zvframework/DayCount';
import { feastDay, feastTime } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { dateTime } from '@/zvframework/tableDate';
import { randomOne } from '@/zvframework/tools/random';
import { inShape, listOf, mapOf } from '@/zvframework/tools/shape';
import { isOneDay } from '@/zvframework/tools/texts';
import { type Gift, isItemAmountIllegal, isOfficial, type Letter, type Look, type PostInfo, readLetter } from './letter';
import { MailService, type ReceivedMail } from './MailService';
import { dueLetters, neighbourLetter, officeLetter } from './ownLetters';
import type { PostboxConfigRow } from './rows';

export type { ReceivedMail } from './MailService';

const { kvideo_post_send_count: MORE_LETTERS, kvideo_post_supply_items: MORE_THINGS } = AD_EVENT_DB_ID;
/** The board on which is counted how many letters of a sender have arrived. */
const SENDERS = '7';
const LETTERS_A_VIDEO = 3;
/** Milliseconds after which somebody looks into the box for the player. */
const LOOKS = 600_000;
/** Whoever brings a letter of his own each day stays away while so many wait unread. */
const FEW = 3;
const REFUSED = { titleId: 202, contentId: 203 } as const;
const VOUCHER = 10000411;
/** Letters of the flash sale go straight to whoever holds it. */
const owners: Partial<Record<number, string>> = {
  [POST_TITLE_TYPE.inviteBigFlash]: 'doAddInviter',
  [POST_TITLE_TYPE.agreeBigFlash]: 'doAddAgreer',
  [POST_TITLE_TYPE.sendBigFlashHelpAward]: 'doAddBigFlashHelpAward',
};
const OFFLINE = '当前服务器未开启或网络连接已断开，请稍后再试！';

export interface PostboxRecord {
  allPostInfos: Record<number, PostInfo>;
  redPointNum: number;
  todayRefreshTime: number;
  /** Below 0 after videos: each gives three back. */
  todaySendNum: number;
  todayAdCount: number;
  todaySendItems: Record<number, number>;
  userIdSendArr: string[];
  lastRequestGetPostTime: number;
  customPostArr: number[];
  bCompensate2024_04_11: boolean;
  bCompensate2024_09_19: boolean;
  /** Letters that found no room, as they came. */
  tempPosts: ReceivedMail[];
  /** Letters whose sender is still looked up. */
  waitPosts: PostInfo[];
  /** The letter that a neighbour writes by himself, once a day. */
  visited: DayCount;
  // Of the help group.
  createWaitInfo: unknown;
  myPresidentPostId: string;
  myGuildId: string;
  myGuildOrder: string;
  allApplicantInfos: Record<number, object>;
  myAppliedGuildId: string;
  lastApplyTime: string | number;
}

const nobody: Letter = {
  type1: 0,
  type2: 0,
  sendUserId: '',
  receiveUserId: '',
  titleId: 0,
  contentId: 0,
  equipIds: [],
  items: [],
  senderUuid: '',
  roleId: 1,
};
/** A letter that is still to be sent; the post adds who writes it. */
export type Outgoing = Pick<Letter, 'type1' | 'type2' | 'receiveUserId' | 'titleId' | 'contentId'> & { items?: Gift[] };

const letterShape: PostInfo = { uid: 0, base: nobody, bStar: false, starTime: 0, bLooked: false, bTaked: false, receiveTime: 0, lookTime: 0 };
const fresh = (): PostboxRecord => ({
  allPostInfos: mapOf(letterShape),
  redPointNum: 0,
  todayRefreshTime: 0,
  todaySendNum: 0,
  todayAdCount: 0,
  todaySendItems: mapOf(0),
  userIdSendArr: listOf(''),
  lastRequestGetPostTime: 0,
  customPostArr: listOf(0),
  bCompensate2024_04_11: false,
  bCompensate2024_09_19: false,
  tempPosts: listOf({ content: '' }),
  waitPosts: listOf(letterShape),
  visited: newDayCount(),
  createWaitInfo: null,
  myPresidentPostId: '',
  myGuildId: '',
  myGuildOrder: '',
  allApplicantInfos: mapOf({}),
  myAppliedGuildId: '',
  lastApplyTime: '',
});

const nowSeconds = (): number => feastTime() / 1000;

/** The player's letterbox: what he may send in a day, what comes, and what is kept. */
export class mgrPostbox extends MailService {
  static override readonly RECORD_KEY = 'mgrPostbox_1';
  static record: PostboxRecord;
  static config: PostboxConfigRow;
  /** Whoever has more letters than a day holds did not play for them: nothing of his arrives. */
  static _bIllegalPost = false;
  private static bInWaitSendResult = false;
  private static lastId = 0;
  private static readonly blackUids = new Set<string>();
  /** Senders whose count has been asked for. */
  private static readonly asked = new Set<string>();

  static readonly verbs: VerbsOf<'post.write'> = {
    'post.write': { test: () => null, run: () => mgrPostbox.tryWriteLetter() },
  };

  static override onLoad(): void {
    mgrPostbox.bInWaitSendResult = false;
    mgrPostbox.blackUids.clear();
    mgrPostbox.asked.clear();
    mgrPostbox.loadRecord();
    slot.on(mgrPostbox, {
      MSG_AD_EVENT_SUCCESSD: mgrPostbox.onMsgAdvSuc,
      MSG_POST_GET_MAILS_SUC: mgrPostbox.onGetUserEmailResult,
      MSG_SDK_MODIFY_SCORE_RANK: mgrPostbox.onMsgModifyScoreRank,
      SDK_GET_RANK_USER_INFO_RESULT: mgrPostbox.onSender,
    });
  }
  static override onStart(): void {
    mgrPostbox.loadDefault();
  }
  static loadRecord(): void {
    mgrPostbox.record = mgrPostbox.read(fresh());
    mgrPostbox.tryResetCustomPost();
  }
  static saveRecord(): void {
    mgrPostbox.save(mgrPostbox.record);
  }
  /** Rows that are gone need not be remembered. */
  private static tryResetCustomPost(): void {
    const { record } = mgrPostbox;
    record.customPostArr = record.customPostArr.filter((id) => cfg.get_postbox_custom_db(id));
  }

  static loadDefault(): void {
    const { record } = mgrPostbox;
    mgrPostbox.config = cfg.get_postbox_config_db(1)!;
    for (const { uid, base } of Object.values(record.allPostInfos)) {
      // What comes from the makers may be more than anybody can send.
      if (!isOfficial(base) && isItemAmountIllegal(base)) delete record.allPostInfos[uid];
    }
    const ids = [record.allPostInfos, record.allApplicantInfos].flatMap((map) => Object.keys(map).map(Number));
    mgrPostbox.lastId = Math.max(0, ...ids, ...record.waitPosts.map(({ uid }) => uid));
    const mostBack = LETTERS_A_VIDEO * mgrPostbox.config.limitDailyAdSendCount;
    mgrPostbox._bIllegalPost = record.todaySendNum < -mostBack || Object.values(record.todaySendItems).some((amount) => amount < 0);
    for (const { id, itemId } of Object.values(cfg.get_postbox_send_item_db_map())) {
      const amount = game.mgrItems.getItemAmount(itemId);
      if (amount >= 0) continue;
      console.error('检测到物品数量为负', id, itemId, amount);
      game.mgrItems.addItemAmount(itemId, 10 - amount, '');
      console.error('修复后数量为', game.mgrItems.getItemAmount(itemId));
    }
  }
  static getNewUUID(): number {
    return ++mgrPostbox.lastId;
  }

  // ——— what a day holds

  /** There is post at all. */
  static isOpen(): boolean {
    return Condition.holds(mgrPostbox.config.unlockCondition, 'postbox_config_db 1');
  }
  /** Once a second while the player is in town. */
  static tryUpdate(): void {
    if (!mgrPostbox.isOpen()) return;
    const { mgrAccount } = game;
    if (!mgrAccount.isHaveAccount() && !mgrAccount.isCreateAccountIng()) mgrAccount.tryCreateAccount();
    mgrPostbox.startDay();
    mgrPostbox.tryAddCustomPost();
    // So that the flag is up when something has come.
    const since = feastTime() - mgrPostbox.record.lastRequestGetPostTime;
    if (mgrAccount.isHaveAccount() && (since > LOOKS || since < 0)) mgrPostbox.doGetPost();
  }
  private static startDay(): void {
    const { record } = mgrPostbox;
    if (isOneDay(nowSeconds(), record.todayRefreshTime / 1000)) return;
    Object.assign(record, { todayRefreshTime: feastTime(), todaySendNum: 0, todayAdCount: 0, todaySendItems: {} });
    mgrPostbox.saveRecord();
  }
  static calcSendPostLimit(): number {
    return mgrPostbox.config.dailySendCount * (mgrPostbox.isInActivityDoubleCount() ? 2 : 1);
  }
  static isInActivityDoubleCount(): boolean {
    const year = new Date(feastTime()).getFullYear();
    const { doubleTimeStart: start, doubleTimeEnd: end } = mgrPostbox.config;
    const now = feastTime();
    return now >= dateTime([year, start[1], start[2], start[3]]) && now <= dateTime([year, end[1], end[2], end[3]]);
  }
  static getTodayAdCount(): number {
    return mgrPostbox.record.todayAdCount;
  }
  static getTodaySendItems(): Record<number, number> {
    return mgrPostbox.record.todaySendItems;
  }
  static getTodayInWeek(): number {
    return new Date(feastTime()).getDay();
  }
  static getRedPointNum(): number {
    return mgrPostbox.record.redPointNum;
  }

  static checkSendCost(bShowTip = false, bOfferVideo = false): boolean {
    const { record, config } = mgrPostbox;
    const { mgrTip, mgrAd, mgrSdk, mgrBag, mgrDirector } = game;
    if (record.todaySendNum >= mgrPostbox.calcSendPostLimit()) {
      if (bShowTip) mgrTip.showMsgTip('今日寄件已达上限');
      if (bOfferVideo && record.todayAdCount < config.limitDailyAdSendCount && mgrAd.preCheckAdNoCd(MORE_LETTERS)) {
        mgrSdk.statisVideoPointEvent(MORE_LETTERS, 1);
        mgrDirector.openDialog('vPostAddCountDialog');
      }
      return false;
    }
    if (config.sendCost.every(([itemId, amount]) => mgrBag.getItemAmount(itemId) >= amount)) return true;
    if (bShowTip) mgrTip.showMsgTip(`缺少${cfg.get_item_template_db(config.sendCost[0]![0])?.name ?? ''}，请到积分商店兑换`);
    return false;
  }
  /** Pieces of a thing that can still be sent today. */
  static getLeftCount(sendItemId: number): number {
    return (cfg.get_postbox_send_item_db(sendItemId)?.count ?? 0) - (mgrPostbox.record.todaySendItems[sendItemId] ?? 0);
  }
  static checkSendItems(items: readonly Gift[] | undefined, bShowTip = false, bOfferSupply = false): boolean {
    const sums = new Map<number, number>();
    for (const [id, amount] of items ?? []) sums.set(id, (sums.get(id) ?? 0) + amount);
    const [missing] = [...sums.keys()].sort((a, b) => a - b).filter((id) => sums.get(id)! > mgrPostbox.getLeftCount(id));
    if (missing === undefined) return true;
    const { itemId = 0, type = 1 } = cfg.get_postbox_send_item_db(missing) ?? {};
    const name = game.mgrBag.getItemConfigByCategory(itemId, type)?.name ?? '';
    if (bShowTip) game.mgrTip.showMsgTip(`${name}不足`);
    if (bOfferSupply) {
      game.mgrSdk.statisVideoPointEvent(MORE_THINGS, 1);
      const supply = () => game.mgrAd.triggerAdEvent(MORE_THINGS, undefined, true);
      game.mgrTip.alertPrompt2('提示', ` ${name}不足，是否立即补充今日所有物品的库存`, '放弃', '立即获取', null, supply);
    }
    return false;
  }
  static doCleanTodaySendItems(): void {
    mgrPostbox.record.todaySendItems = {};
    mgrPostbox.saveRecord();
  }
  static onMsgAdvSuc({ adEventId }: { adEventId: string }): void {
    const { record } = mgrPostbox;
    if (adEventId === MORE_LETTERS) {
      record.todaySendNum -= LETTERS_A_VIDEO;
      record.todayAdCount++;
      game.mgrTip.showMsgTip('已获得3次邮寄次数');
      MsgHandler.sendMsg('MSG_POST_TODAY_SEND_NUM');
      mgrPostbox.saveRecord();
    } else if (adEventId === MORE_THINGS) {
      mgrPostbox.doCleanTodaySendItems();
      game.mgrTip.showMsgTip('已补充所有库存');
    }
  }

  // ——— letters that the town writes by itself

  /** Letters whose time has come, each once. */
  static tryAddCustomPost(): void {
    if (!game.mgrAccount.isHaveAccount()) return;
    for (const { id, letter } of dueLetters(mgrPostbox.record.customPostArr, mgrPostbox.room())) {
      mgrPostbox.record.customPostArr.push(id);
      mgrPostbox.saveRecord();
      mgrPostbox.doAddPostBase(letter, true);
    }
  }
  /** Somebody writes without having been asked. */
  static simulateOneMail(): void {
    mgrPostbox.doAddPostBase(neighbourLetter(), true);
  }
  /** Somebody who lives here, but not the player. */
  static randomSimulateAccount(): [season: number, rank: number] {
    const { mgrAccount } = game;
    const others = people.filter(({ postId }) => postId !== mgrAccount.getFullAccountId());
    return mgrAccount.splitAccountFullToSeasonAndRank(randomOne(others)!.postId);
  }
  static randomSimulateAccount1(): string {
    return game.mgrAccount.jointFullAccountBySeasonAndRank(...mgrPostbox.randomSimulateAccount());
  }

  // ——— sending

  /** Says what is missing before a sheet is spoilt; when all letters of the day are written, it offers three more. */
  static tryWriteLetter(replyPostId = 0): void {
    if (!game.mgrAccount.checkHaveAccount(true, true) || !mgrPostbox.checkSendCost(true, true)) return;
    game.mgrDirector.openDialog('vPostboxSendDialog', { replyPostId });
  }

  /** How the player looks to whoever gets his letter. */
  static getSelfEquipIds(): Look {
    const { mgrGame, mgrEmote, mgrHaircut } = game;
    return [
      [POST_EQUIP_TYPE.headwear, mgrGame.getCurHeadwearId()],
      [POST_EQUIP_TYPE.cloth, mgrGame.getCurClothId()],
      [POST_EQUIP_TYPE.emote, mgrEmote.getCurEmoteId()],
      [POST_EQUIP_TYPE.hairStyle, mgrHaircut.getRoleHairStyle()],
      [POST_EQUIP_TYPE.hairDye, mgrHaircut.getCurHairDyeId()],
    ];
  }

  /** Nothing at all without a postal code. */
  static checkSendAll(mail: Outgoing, bShowTip = false, bFree = false): boolean | undefined {
    const { mgrAccount, mgrTip } = game;
    if (!mgrAccount.checkHaveAccount()) return undefined;
    const refuse = (why: string): false => {
      if (bShowTip) mgrTip.showMsgTip(why);
      return false;
    };
    if (mail.receiveUserId === mgrAccount.getFullAccountId()) return refuse('不能给自己寄件');
    if (!bFree && !mgrPostbox.checkSendCost(bShowTip)) return false;
    if (!mgrPostbox.checkSendItems(mail.items, bShowTip)) return false;
    if (!mail.titleId) return refuse('请填写称呼');
    if (!mail.contentId) return refuse('请填写正文内容');
    return mail.receiveUserId ? true : refuse('请完整填写邮政编码');
  }

  /** Free letters, such as the answers of a help group, cost neither an envelope nor one of the day's letters. */
  static doSendPost(mail: Outgoing, bShowTip = false, bFree = false, done?: () => void): true | undefined {
    if (!mgrPostbox.checkSendAll(mail, bShowTip, bFree)) return undefined;
    if (mgrPostbox.bInWaitSendResult) {
      game.mgrTip.showMsgTip('正在等待上封邮件的发送结果中，请稍后再试！');
      return undefined;
    }
    const { type1, type2, receiveUserId, titleId, contentId, items } = mail;
    const letter: Letter = {
      type1,
      type2,
      sendUserId: game.mgrAccount.getFullAccountId(),
      receiveUserId,
      titleId,
      contentId,
      equipIds: mgrPostbox.getSelfEquipIds(),
      items: items ?? [],
      senderUuid: game.mgrSdk.uuid,
      roleId: game.mgrGameRole.gameRoleId,
    };
    const envelope = (content: Letter) => ({ content: JSON.stringify(content), userIds: [receiveUserId] });
    if (mgrPostbox._bIllegalPost) {
      // Whoever gets it stops listening to this sender.
      mgrPostbox.httpSendEmail(envelope({ ...letter, items: letter.items.map(([id]) => [id, 10_000]) }));
      return true;
    }
    mgrPostbox.bInWaitSendResult = true;
    mgrPostbox.httpSendEmail(
      envelope(letter),
      () => {
        mgrPostbox.bInWaitSendResult = false;
        mgrPostbox.onSentPost(letter, bFree);
        done?.();
      },
      () => {
        mgrPostbox.bInWaitSendResult = false;
        game.mgrTip.showMsgTip(OFFLINE);
      },
    );
    return true;
  }
  private static onSentPost({ items, receiveUserId }: Letter, bFree: boolean): void {
    const { record, config } = mgrPostbox;
    if (!bFree) {
      for (const [itemId, amount] of config.sendCost) game.mgrBag.addItemAmount(itemId, -amount, '');
      record.todaySendNum++;
    }
    for (const [id, amount] of items) record.todaySendItems[id] = (record.todaySendItems[id] ?? 0) + amount;
    if (!record.userIdSendArr.includes(receiveUserId)) {
      record.userIdSendArr = [...record.userIdSendArr, receiveUserId].slice(-config.recordAccountLimit);
    }
    mgrPostbox.saveRecord();
    MsgHandler.sendMsg('MSG_POST_SEND');
    game.mgrTask.commitData('MSG_POST_TASK_SEND', 1);
    if (!bFree) game.mgrTip.showMsgTip('已成功寄出~');
  }

  // ——— letters that come

  /** What happens when the player looks into his box. */
  static doAboutOpenDialog(): void {
    const { record } = mgrPostbox;
    const today = feastDay();
    if (mgrPostbox.isOpen() && game.mgrAccount.isHaveAccount()) {
      if (usedToday(record.visited, today) === 0 && mgrPostbox.getPostArrNew().length < FEW) {
        useToday(record.visited, 1, today);
        mgrPostbox.simulateOneMail();
      }
      mgrPostbox.doGetPost();
    }
    record.redPointNum = 0;
    mgrPostbox.saveRecord();
  }
  static doGetPost(): void {
    mgrPostbox.record.lastRequestGetPostTime = feastTime();
    mgrPostbox.tryDoAddTempPost();
    for (const { base } of mgrPostbox.record.waitPosts) mgrPostbox.askForSender(base.senderUuid);
    mgrPostbox.httpGetEmail(game.mgrAccount.getFullAccountId(), POST_TITLE_TYPE.default);
  }
  /** Until there are help groups, nobody is led to one. */
  static tryOpenHelpEachOther: (() => void) | null = null;
  private static room(): number {
    return Math.max(0, mgrPostbox.config.newPostLimit - mgrPostbox.getPostArrNew().length - mgrPostbox.record.waitPosts.length);
  }

  static onGetUserEmailResult({ type, mails }: { type: number; mails: readonly ReceivedMail[] }): void {
    const owner = owners[type];
    if (owner)
      runSteps(
        'a letter',
        mails.map((mail) => step('mgrCataclysm', owner, mail)),
      );
    if (type !== POST_TITLE_TYPE.default || mails.length === 0) return;
    const room = mgrPostbox.room();
    const { tempPosts } = mgrPostbox.record;
    tempPosts.push(...mails.slice(room));
    if (mails.length > room) console.log(`onGetUserEmailResult 添加到临时里面 临时${tempPosts.length}封`);
    for (const mail of mails.slice(0, room)) mgrPostbox.doAddPost(mail);
    mgrPostbox.saveRecord();
    // The service has none of them any more.
    game.mgrRecord.forceRecord();
  }
  static tryDoAddTempPost(): void {
    const { tempPosts } = mgrPostbox.record;
    for (let room = mgrPostbox.room(); room > 0 && tempPosts.length > 0; room--) {
      mgrPostbox.doAddPost(tempPosts.pop()!);
      console.log('tryDoAddTempPost 从临时里面增加一个邮件, 临时剩余', tempPosts.length);
    }
    mgrPostbox.saveRecord();
  }

  /** One that can't be read costs itself only. */
  private static doAddPost(mail: ReceivedMail): void {
    const letter = readLetter(mail.content);
    if (letter && letter.roleId !== game.mgrGameRole.gameRoleId && !mail.bOfficial) mgrPostbox.keepForOtherLife(letter.roleId, mail);
    else if (letter) mgrPostbox.doAddPostBase(letter, mail.bOfficial === true);
  }
  /** Nobody is played any more when they arrive. */
  static keepForLater(mails: readonly ReceivedMail[]): void {
    for (const mail of mails) mgrPostbox.keepForOtherLife(readLetter(mail.content)?.roleId ?? 0, mail);
    game.mgrRecord.forceRecord();
  }
  /** Both lives have one letterbox. What the other one is waiting for lies ready when she looks. */
  private static keepForOtherLife(role: number, mail: ReceivedMail): void {
    const { mgrRecord } = game;
    console.log('收到不是同一主角的信');
    if (![1, 2].includes(role) || !mgrRecord.getRoleData(role, 'day')) return;
    const record = inShape(mgrRecord.getRoleData(role, mgrPostbox.RECORD_KEY), fresh());
    record.tempPosts.push(mail);
    mgrRecord.setRoleData(role, mgrPostbox.RECORD_KEY, record);
  }

  /** `bTrusted`: the game itself brings it. What a letter says of itself counts for nothing. */
  static doAddPostBase(letter: Letter, bTrusted = false): void {
    const info: PostInfo = { ...letterShape, uid: mgrPostbox.getNewUUID(), base: letter, receiveTime: nowSeconds() };
    const { senderUuid } = letter;
    if (bTrusted) {
      mgrPostbox.keep(info);
    } else if (isOfficial(letter) || mgrPostbox.isBlackUid(senderUuid)) {
      return;
    } else if (isItemAmountIllegal(letter)) {
      mgrPostbox.addBlackUids(senderUuid);
      return;
    } else {
      mgrPostbox.record.waitPosts.push(info);
      mgrPostbox.askForSender(senderUuid);
    }
    mgrPostbox.saveRecord();
  }
  private static keep(info: PostInfo): void {
    mgrPostbox.record.allPostInfos[info.uid] = info;
    mgrPostbox.record.redPointNum++;
  }
  static addBlackUids(uid: string): void {
    mgrPostbox.blackUids.add(uid);
  }
  static isBlackUid(uid: string): boolean {
    return mgrPostbox.blackUids.has(uid);
  }

  // ——— how much a sender has sent today

  private static askForSender(uid: string): void {
    if (mgrPostbox.asked.has(uid)) return;
    mgrPostbox.asked.add(uid);
    // Adds nothing, but whoever has never written has a count from then on.
    game.mgrSdk.requireAddUserScore(SENDERS, uid, 0);
  }
  /** The service only says that it is done. */
  private static onMsgModifyScoreRank({ code, info }: { code: number; info?: { rankid?: string; uids?: string[] } }): void {
    if (info?.rankid !== SENDERS) return;
    for (const uid of info.uids ?? []) {
      if (!mgrPostbox.asked.has(uid)) continue;
      if (Number(code) === 1) game.mgrSdk.getUserInfoByIdInRank(SENDERS, uid);
      else mgrPostbox.asked.delete(uid);
    }
  }
  private static onSender({ rankId, code, uid, userInfo }: { rankId: string; code: number; uid: string; userInfo?: { score?: string } }): void {
    if (rankId !== SENDERS) return;
    mgrPostbox.asked.delete(uid);
    if (Number(code) !== 1 || !userInfo) {
      console.error('获取邮件排行榜分数信息失败');
      return;
    }
    const { record, config } = mgrPostbox;
    const queue = record.waitPosts.filter(({ base }) => base.senderUuid === uid);
    if (queue.length === 0) return;
    record.waitPosts = record.waitPosts.filter(({ base }) => base.senderUuid !== uid);
    const score = Number.parseInt(String(userInfo.score), 10) || 0;
    if (score > config.limitDailySendCount) mgrPostbox.addBlackUids(uid);
    else {
      for (const info of queue) {
        mgrPostbox.keep(info);
        mgrPostbox.noteRefusal(info.base);
      }
      game.mgrSdk.reportUserInfoInRank(SENDERS, { uid, score: String(score + queue.length) });
    }
    mgrPostbox.saveRecord();
    game.mgrRecord.forceRecord();
    if (score > config.limitDailySendCount) return;
    MsgHandler.sendMsg('MSG_POST_ADD');
    game.mgrTip.showMsgTip('收到新邮件');
  }
  /** The help group to which the player has applied does not take him. */
  private static noteRefusal({ type2, titleId, contentId, receiveUserId }: Letter): void {
    if (type2 !== POST_TYPE2.applyResult || titleId !== REFUSED.titleId || contentId !== REFUSED.contentId) return;
    if (receiveUserId === game.mgrAccount.getFullAccountId()) Object.assign(mgrPostbox.record, { myAppliedGuildId: '', lastApplyTime: 0 });
  }

  // ——— the box

  static getPostInfoByUid(uid: number): PostInfo | undefined {
    return mgrPostbox.record.allPostInfos[uid];
  }
  private static uids(fits: (info: PostInfo) => boolean, time: (info: PostInfo) => number): number[] {
    return Object.values(mgrPostbox.record.allPostInfos)
      .filter(fits)
      .sort((a, b) => time(b) - time(a) || b.uid - a.uid)
      .map(({ uid }) => uid);
  }
  /** The newest first, as in all three lists. */
  static getPostArrNew(): number[] {
    return mgrPostbox.uids(
      ({ bTaked }) => !bTaked,
      ({ receiveTime }) => receiveTime,
    );
  }
  static getPostArrLooked(): number[] {
    return mgrPostbox.uids(
      ({ bTaked }) => bTaked,
      ({ lookTime }) => lookTime,
    );
  }
  static getPostArrStar(): number[] {
    return mgrPostbox.uids(
      ({ bStar }) => bStar,
      ({ starTime }) => starTime,
    );
  }
  static doLookPost(uid: number): void {
    const info = mgrPostbox.getPostInfoByUid(uid);
    if (!info || info.bLooked) return;
    info.bLooked = true;
    mgrPostbox.saveRecord();
  }
  /** Takes what lies in a letter, once. */
  static doTakePost(uid: number): boolean {
    return mgrPostbox.takePosts([uid]);
  }
  /** All at once, and told in one line. */
  static doTakeAllPost(): boolean {
    return mgrPostbox.takePosts(mgrPostbox.getPostArrNew());
  }
  private static takePosts(uids: readonly number[]): boolean {
    const infos = uids.flatMap((uid) => mgrPostbox.getPostInfoByUid(uid) ?? []).filter(({ bTaked }) => !bTaked);
    if (infos.length === 0) return false;
    const things = new Map<number, number>();
    for (const info of infos) {
      Object.assign(info, { bTaked: true, bLooked: true, lookTime: nowSeconds() });
      for (const [id, amount] of info.base.items) {
        const itemId = amount > 0 && cfg.get_postbox_send_item_db(id)?.itemId;
        if (itemId) things.set(itemId, (things.get(itemId) ?? 0) + amount);
      }
    }
    mgrPostbox.saveRecord();
    for (const [itemId, amount] of things) game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTip.addGotItemsTip([...things].map(([itemId, amount]) => ({ itemId, amount })));
    MsgHandler.sendMsg('MSG_POST_TAKED');
    mgrPostbox.tryDeletePostLooked();
    mgrPostbox.tryDoAddTempPost();
    return true;
  }
  static doDeletePost(uid: number): void {
    delete mgrPostbox.record.allPostInfos[uid];
    mgrPostbox.saveRecord();
  }
  /** The oldest of those that were read make room, but never one with a star. */
  static tryDeletePostLooked(): void {
    const looked = mgrPostbox.getPostArrLooked();
    const excess = looked.length - mgrPostbox.config.lookedPostLimit;
    if (excess <= 0) return;
    for (const uid of looked
      .reverse()
      .filter((one) => !mgrPostbox.getPostInfoByUid(one)!.bStar)
      .slice(0, excess)) {
      console.log('tryDeletePostLooked 删除过多已查看邮件', uid);
      mgrPostbox.doDeletePost(uid);
    }
  }
  static checkStarPost(uid: number, bShowTip = false): boolean {
    const info = mgrPostbox.getPostInfoByUid(uid);
    const full = mgrPostbox.getPostArrStar().length >= mgrPostbox.config.starPostLimit;
    const why = !info ? '没有找到邮件' : info.bStar ? '已经星标' : full ? '已达星标邮件上限' : '';
    if (why && bShowTip) game.mgrTip.showMsgTip(why);
    return !why;
  }
  static doStarPost(uid: number): void {
    if (!mgrPostbox.checkStarPost(uid, true)) return;
    Object.assign(mgrPostbox.getPostInfoByUid(uid)!, { bStar: true, starTime: nowSeconds() });
    mgrPostbox.saveRecord();
  }

  // ——— for the makers

  /** A letter with things for a player who has lost something. Only a service that knows the sender hands it on as official. */
  static _debugPostCompensate(season: number, rank: number, items: Gift[], success?: () => void, fail?: () => void, contentId = 201): void {
    const { mgrTip, mgrAccount } = game;
    const unknown = items.find(([id]) => !cfg.get_postbox_send_item_db(id));
    if (!season || !rank) mgrTip.showMsgTip('请完整填写邮政编码');
    else if (unknown) mgrTip.showMsgTip(`${unknown[0]}在寄件可选物品表中不存在`);
    if (!season || !rank || unknown) {
      fail?.();
      return;
    }
    const to = mgrAccount.jointFullAccountBySeasonAndRank(season, rank);
    const letter: Letter = { ...officeLetter(to), titleId: 24, contentId, items, roleId: 0 };
    const tell = (result: string, call?: () => void) => () => {
      mgrTip.showMsgTip(`向用户 ${to} 发送邮件${result}`);
      call?.();
    };
    mgrPostbox.httpSendEmail({ userIds: [to], content: JSON.stringify(letter), bOfficial: true }, tell('成功', success), tell('失败', fail));
  }
  static _debugSetRankScore(score: number): void {
    game.mgrSdk.reportUserInfoInRank(SENDERS, { uid: game.mgrSdk.uuid, score: String(score) });
  }

  /** For everybody who had a help group when some of them were lost. Answers whether it asks something. */
  static tryCompensate_2023_08_14(): boolean {
    const { record, config } = mgrPostbox;
    const { mgrPlot, mgrTip, mgrBag, mgrLoyalty } = game;
    if (record.bCompensate2024_04_11) return false;
    const settle = () => {
      record.bCompensate2024_04_11 = true;
      mgrPostbox.saveRecord();
    };
    if (![1057, 1021].some((task) => mgrPlot.isTaskFinished(task))) {
      settle();
      return false;
    }
    const items = [...config.compensateItems];
    let text = items.map(([itemId, amount]) => `${cfg.get_item_template_db(itemId)?.name}x${amount}`).join('、');
    if (mgrLoyalty.getShopItemBuyCount(45) > 0) {
      items.push([VOUCHER, 1]);
      text += '、互助组创建凭证x1';
    }
    const says = [
      '',
      '尊敬的各位打工人：',
      '    大家好！之前因为一些问题导致部分互助组消失，对此我们深表歉意。',
      '    我们准备了如下补偿，希望有助于大家更好的经营互助组。',
      `    ${text}`,
      '',
    ];
    const take = () => {
      if (record.bCompensate2024_04_11) return;
      settle();
      for (const [itemId, amount] of items) {
        mgrBag.addItemAmount(itemId, amount, '');
        mgrTip.addGotItemTip(itemId, amount);
      }
    };
    mgrTip.alertPrompt('邮箱互助补偿', says.join('\n'), '收 下', take, 'left');
    return true;
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'post.write': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrPostbox: typeof mgrPostbox;
  }
}
