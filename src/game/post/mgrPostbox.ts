import { POST_EQUIP_TYPE, POST_TITLE_TYPE, POST_TYPE2, townWrites } from '#content/town/letters';
import { people } from '#content/town/people';
import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { runSteps, step } from '@/world/clock/runSteps';
import { Condition } from '@/world/condition/Condition';
import { isSonsLife, SONS_SLOT } from '@/world/role/whoseLife';
import { usedToday, useToday } from '@/zvframework/DayCount';
import { feastDay, feastTime } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { PATIENCE, slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';
import { inShape } from '@/zvframework/tools/shape';
import { LETTERS_A_VIDEO } from './DayOfPost';
import { Applicants } from './groups/Applicants';
import { nowSeconds } from './Letterbox';
import { type Gift, isItemAmountIllegal, isOfficial, type Letter, type Look, type PostInfo, readLetter } from './letter';
import { type ReceivedMail, typeOf } from './MailService';
import { postFromMakers, tryCompensate } from './makers';
import { dueLetters, neighbourLetter } from './ownLetters';
import { freshRecord, letterShape, readWait } from './postRecord';

export type { ReceivedMail } from './MailService';

/** The board that counts how many letters of each sender have arrived today. */
const SENDERS = '7';
/** Milliseconds after which letters are fetched while the player is in the street. */
const FETCH_INTERVAL_MS = 600_000;
/** From this number of unread letters on, neighbours don't write unasked. */
const MAX_UNREAD_LETTERS = 3;
/** Ids of letters that are remembered, to recognise a letter that comes twice. */
const REMEMBERED_IDS = 60;
/** For letters about the flash sale: the method of `mgrCataclysm` that takes them, by type of letter. */
const owners: Partial<Record<number, 'doAddInviter' | 'doAddAgreer' | 'doAddBigFlashHelpAward'>> = {
  [POST_TITLE_TYPE.inviteBigFlash]: 'doAddInviter',
  [POST_TITLE_TYPE.agreeBigFlash]: 'doAddAgreer',
  [POST_TITLE_TYPE.sendBigFlashHelpAward]: 'doAddBigFlashHelpAward',
};
const isApplication = (mail: ReceivedMail): boolean => typeOf(mail) === POST_TITLE_TYPE.applyToJoinGuild;
const OFFLINE = '当前服务器未开启或网络连接已断开，请稍后再试！';

/** A letter that is still to be sent; the post adds its sender. */
export type Outgoing = Pick<Letter, 'type1' | 'type2' | 'receiveUserId' | 'titleId' | 'contentId'> & { items?: Gift[] };

/** The player's letterbox: sends letters within the day's limits, and receives and keeps them. */
export class mgrPostbox extends Applicants {
  static override readonly RECORD_KEY = 'mgrPostbox_1';
  /** Whether the counts in the save are impossible, so that somebody must have changed them. Then no letter of this player arrives. */
  static _bIllegalPost = false;
  private static bInWaitSendResult = false;
  private static lastId = 0;
  private static readonly blackUids = new Set<string>();
  /** Senders whose number of letters today is being fetched. */
  private static readonly asked = new Set<string>();

  static readonly verbs: VerbsOf<'post.write'> = {
    'post.write': { test: () => null, run: () => mgrPostbox.tryWriteLetter() },
  };

  static override onLoad(): void {
    mgrPostbox.bInWaitSendResult = false;
    mgrPostbox.blackUids.clear();
    mgrPostbox.asked.clear();
    mgrPostbox.loadRecord();
    mgrPostbox.openDoor();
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
    mgrPostbox.record = mgrPostbox.read(freshRecord());
    mgrPostbox.record.createWaitInfo = readWait(mgrPostbox.record.createWaitInfo);
    mgrPostbox.tryResetCustomPost();
  }
  static saveRecord(): void {
    mgrPostbox.save(mgrPostbox.record);
  }
  /** Forgets delivered letters whose table rows no longer exist. */
  private static tryResetCustomPost(): void {
    const { record } = mgrPostbox;
    record.customPostArr = record.customPostArr.filter((id) => cfg.get_postbox_custom_db(id));
  }

  static loadDefault(): void {
    const { record } = mgrPostbox;
    mgrPostbox.config = cfg.get_postbox_config_db(1)!;
    // A letter without a valid id would spoil the ids of all later ones.
    for (const kept of [record.allPostInfos, record.allApplicantInfos])
      for (const [id, letter] of Object.entries(kept)) {
        letter.uid = Number(id);
        if (!(letter.uid > 0)) Reflect.deleteProperty(kept, id);
      }
    for (const { uid, base } of Object.values(record.allPostInfos)) {
      // Letters from the developers may contain more than a player can send.
      if (!isOfficial(base) && isItemAmountIllegal(base)) delete record.allPostInfos[uid];
    }
    const ids = [record.allPostInfos, record.allApplicantInfos].flatMap((map) => Object.keys(map).map(Number));
    mgrPostbox.lastId = Math.max(0, ...ids, ...record.waitPosts.map(({ uid }) => uid));
    for (const mail of record.tempPosts.filter(isApplication)) mgrPostbox.doAddApplicant(mail);
    record.tempPosts = record.tempPosts.filter((mail) => !isApplication(mail));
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

  /** Whether the player can write and get letters yet. */
  static isOpen(): boolean {
    return Condition.holds(mgrPostbox.config.unlockCondition, 'postbox_config_db 1');
  }
  /** Called once a second while the player is in the street. */
  static tryUpdate(): void {
    if (!mgrPostbox.isOpen()) return;
    const { mgrAccount } = game;
    if (!mgrAccount.isHaveAccount() && !mgrAccount.isCreateAccountIng()) mgrAccount.tryCreateAccount();
    mgrPostbox.startDay();
    mgrPostbox.tryAddCustomPost();
    mgrPostbox.visitGuild();
    // Fetches letters, so that the flag on the letterbox shows when some have come.
    const since = feastTime() - mgrPostbox.record.lastRequestGetPostTime;
    if (mgrAccount.isHaveAccount() && (since > FETCH_INTERVAL_MS || since < 0)) mgrPostbox.doGetPost();
  }

  // ——— letters that the town writes by itself

  /** Adds the letters of `postbox_custom_db` that are due, each once. */
  static tryAddCustomPost(): void {
    if (!game.mgrAccount.isHaveAccount()) return;
    for (const { id, letter } of dueLetters(mgrPostbox.record.customPostArr, mgrPostbox.room())) {
      mgrPostbox.record.customPostArr.push(id);
      mgrPostbox.saveRecord();
      mgrPostbox.doAddPostBase(letter, true);
    }
  }
  /** Adds a letter that a neighbour writes unasked. */
  static simulateOneMail(): void {
    mgrPostbox.doAddPostBase(neighbourLetter(), true);
  }
  /** Returns a neighbour's account, never the player's. */
  static randomSimulateAccount(): [season: number, rank: number] {
    const { mgrAccount } = game;
    const others = people.filter(({ postId }) => postId !== mgrAccount.getFullAccountId());
    return mgrAccount.splitAccountFullToSeasonAndRank(randomOne(others)!.postId);
  }
  static randomSimulateAccount1(): string {
    return game.mgrAccount.jointFullAccountBySeasonAndRank(...mgrPostbox.randomSimulateAccount());
  }

  // ——— sending

  /** Opens a new letter if the player can send one. Otherwise tells them what is missing, or offers three more letters for a video. */
  static tryWriteLetter(replyPostId = 0, fOnDialogClose?: () => void): void {
    if (!game.mgrAccount.checkHaveAccount(true, true) || !mgrPostbox.checkSendCost(true, true)) return;
    game.mgrDirector.openDialog('vPostboxSendDialog', { replyPostId, fOnDialogClose });
  }
  /** Remembers that a letter was answered, so that it can't be answered again. */
  static noteReply(uid: number): void {
    const info = mgrPostbox.getPostInfoByUid(uid);
    if (!info) return;
    info.bReplied = true;
    mgrPostbox.saveRecord();
  }

  /** Returns the player's look, which is sent with each letter. */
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

  /** Whether a letter can be sent; undefined if the player has no postal code. */
  static checkSendAll(mail: Outgoing, bShowTip = false, bFree = false): boolean | undefined {
    const { mgrAccount } = game;
    if (!mgrAccount.checkHaveAccount()) return undefined;
    if (mail.receiveUserId === mgrAccount.getFullAccountId()) return game.mgrTip.refuse('不能给自己寄件', bShowTip);
    if (!bFree && !mgrPostbox.checkSendCost(bShowTip)) return false;
    if (!mgrPostbox.checkSendItems(mail.items, bShowTip)) return false;
    if (!mail.titleId) return game.mgrTip.refuse('请填写称呼', bShowTip);
    if (!mail.contentId) return game.mgrTip.refuse('请填写正文内容', bShowTip);
    return mail.receiveUserId ? true : game.mgrTip.refuse('请完整填写邮政编码', bShowTip);
  }

  /** Sends a letter. `bFree`: it takes neither an envelope nor one of the day's letters, like the answers of a help group. */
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
      // These amounts make the receiver's game refuse all letters of this sender.
      mgrPostbox.httpSendEmail(envelope({ ...letter, items: letter.items.map(([id]) => [id, 10_000]) }));
      return true;
    }
    mgrPostbox.bInWaitSendResult = true;
    const { record } = mgrPostbox;
    mgrPostbox.httpSendEmail(
      envelope(letter),
      () => {
        // The player has changed lives meanwhile. This life hasn't written the letter and doesn't pay for it.
        if (mgrPostbox.record !== record) return;
        mgrPostbox.bInWaitSendResult = false;
        mgrPostbox.onSentPost(letter, bFree);
        done?.();
      },
      () => {
        if (mgrPostbox.record !== record) return;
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

  /** Called when the player opens the letterbox. */
  static doAboutOpenDialog(): void {
    const { record } = mgrPostbox;
    const today = feastDay();
    if (mgrPostbox.isOpen() && game.mgrAccount.isHaveAccount()) {
      if (usedToday(record.visited, today) === 0 && mgrPostbox.getPostArrNew().length < MAX_UNREAD_LETTERS) {
        useToday(record.visited, 1, today);
        mgrPostbox.simulateOneMail();
      }
      mgrPostbox.doGetPost();
    }
    mgrPostbox.seeArrivals();
  }
  /** Lowers the flag on the letterbox. */
  static seeArrivals(): void {
    mgrPostbox.record.redPointNum = 0;
    mgrPostbox.saveRecord();
  }
  static doGetPost(): void {
    // Nothing is saved during a trial, but the mail service deletes letters that were fetched.
    if (game.mgrGameTimer.isPauseTime()) return;
    mgrPostbox.record.lastRequestGetPostTime = feastTime();
    mgrPostbox.tryDoAddTempPost();
    for (const { base } of mgrPostbox.record.waitPosts) mgrPostbox.askForSender(base.senderUuid);
    mgrPostbox.httpGetEmail(game.mgrAccount.getFullAccountId(), POST_TITLE_TYPE.default);
  }
  private static room(): number {
    return Math.max(0, mgrPostbox.config.newPostLimit - mgrPostbox.getPostArrNew().length - mgrPostbox.record.waitPosts.length);
  }

  static onGetUserEmailResult({ type, mails: handedOver }: { type: number; mails: readonly ReceivedMail[] }): void {
    const mails = mgrPostbox.firstSeen(handedOver);
    if (mails.length === 0) return;
    const owner = owners[type];
    if (owner)
      runSteps(
        'a letter',
        mails.map((mail) => step('mgrCataclysm', owner, mail)),
      );
    if (type === POST_TITLE_TYPE.applyToJoinGuild) mgrPostbox.onApplications(mails);
    else if (type === POST_TITLE_TYPE.default) mgrPostbox.takeIn(mails);
    mgrPostbox.saveRecord();
    // Saves at once, because the mail service has deleted the letters.
    game.mgrRecord.forceRecord();
  }
  private static firstSeen(mails: readonly ReceivedMail[]): ReceivedMail[] {
    const { record } = mgrPostbox;
    const fresh = mails.filter(({ id }) => id === undefined || !record.mailIds.includes(id));
    record.mailIds = [...record.mailIds, ...fresh.flatMap(({ id }) => id ?? [])].slice(-REMEMBERED_IDS);
    return fresh;
  }
  private static takeIn(mails: readonly ReceivedMail[]): void {
    const room = mgrPostbox.room();
    const { tempPosts } = mgrPostbox.record;
    tempPosts.push(...mails.slice(room));
    if (mails.length > room) console.log(`onGetUserEmailResult 添加到临时里面 临时${tempPosts.length}封`);
    for (const mail of mails.slice(0, room)) mgrPostbox.doAddPost(mail);
  }
  /** Help groups exist only in the son's life. Applications that arrive in the sister's wait for it. */
  private static onApplications(mails: readonly ReceivedMail[]): void {
    for (const mail of mails) {
      if (isSonsLife()) mgrPostbox.doAddApplicant(mail);
      else mgrPostbox.keepForOtherLife(SONS_SLOT, mail);
    }
  }
  static tryDoAddTempPost(): void {
    const { tempPosts } = mgrPostbox.record;
    for (let room = mgrPostbox.room(); room > 0 && tempPosts.length > 0; room--) {
      mgrPostbox.doAddPost(tempPosts.pop()!);
      console.log('tryDoAddTempPost 从临时里面增加一个邮件, 临时剩余', tempPosts.length);
    }
    mgrPostbox.saveRecord();
  }

  /** Adds a letter. If it can't be read, only this letter is lost. */
  private static doAddPost(mail: ReceivedMail): void {
    const letter = readLetter(mail.content);
    if (letter && letter.roleId !== game.mgrGameRole.gameRoleId && !mail.bOfficial) mgrPostbox.keepForOtherLife(letter.roleId, mail);
    else if (letter) mgrPostbox.doAddPostBase(letter, mail.bOfficial === true);
  }
  /** Stores letters that arrive after the player has left a life. */
  static keepForLater(mails: readonly ReceivedMail[]): void {
    for (const mail of mails) {
      const owner = owners[typeOf(mail) ?? 0];
      if (owner) game.mgrCataclysm[owner](mail);
      else mgrPostbox.keepForOtherLife(isApplication(mail) ? SONS_SLOT : (readLetter(mail.content)?.roleId ?? 0), mail);
    }
    game.mgrRecord.forceRecord();
  }
  /** Puts a letter into the save of the other life, because both lives get their letters at the same address. */
  private static keepForOtherLife(role: number, mail: ReceivedMail): void {
    const { mgrRecord } = game;
    console.log('收到不是同一主角的信');
    if (![1, 2].includes(role) || !mgrRecord.getRoleData(role, 'day')) return;
    const record = inShape(mgrRecord.getRoleData(role, mgrPostbox.RECORD_KEY), freshRecord());
    record.tempPosts.push(mail);
    // The other life remembers the id too, in case the letter comes again.
    if (mail.id) record.mailIds.push(mail.id);
    mgrRecord.setRoleData(role, mgrPostbox.RECORD_KEY, record);
  }

  /**
   * Adds a letter. `bTrusted`: the letter comes from the game itself. The caller has to know that, because a letter's own statement can be forged.
   */
  static doAddPostBase(letter: Letter, bTrusted = false): void {
    const info: PostInfo = { ...letterShape, uid: mgrPostbox.getNewUUID(), base: letter, receiveTime: nowSeconds() };
    const { senderUuid } = letter;
    if (bTrusted) {
      mgrPostbox.keep(info);
      MsgHandler.sendMsg('MSG_POST_ADD');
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

  // ——— letters that a sender has sent today

  private static askForSender(uid: string): void {
    if (mgrPostbox.asked.has(uid)) return;
    mgrPostbox.asked.add(uid);
    slot.after(PATIENCE, () => mgrPostbox.asked.delete(uid));
    // Adding 0 creates the count of a new sender.
    game.mgrSdk.requireAddUserScore(SENDERS, uid, 0);
  }
  /** Called when the senders' board has changed. The answer lacks the count, so it is fetched separately. */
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
  /** Ends the player's application if this letter refuses it. */
  private static noteRefusal({ type2, titleId, contentId, receiveUserId }: Letter): void {
    if (type2 !== POST_TYPE2.applyResult || titleId !== townWrites.refused.preId || contentId !== townWrites.refused.contentId) return;
    if (receiveUserId === game.mgrAccount.getFullAccountId()) Object.assign(mgrPostbox.record, { myAppliedGuildId: '', lastApplyTime: 0 });
  }

  // ——— for the makers

  static readonly _debugPostCompensate = postFromMakers;
  static readonly tryCompensate_2023_08_14 = tryCompensate;
  static _debugSetRankScore(score: number): void {
    game.mgrSdk.reportUserInfoInRank(SENDERS, { uid: game.mgrSdk.uuid, score: String(score) });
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
