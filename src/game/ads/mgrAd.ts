import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { engine } from '@/engine/engine';
import { films } from '@/kit/filmMark';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { random } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { isOneDay, time } from '@/zvframework/tools/texts';
import { type AdUserData, readUserData } from '@/zvsdk/adUserData';
import type { AdEventRow, AdReward } from './rows';

export enum ADV_ID {
  intert = '1',
  banner = '2',
  embed = '3',
  video = '4',
  h5 = '5',
}
export enum AD_MODE {
  close = 1,
  relaxed = 2,
  careful = 3,
}

/** Height of a message above the lower edge of the screen, in design units. */
const AT_FOOT = 30;

interface StartData extends AdUserData {
  serialNumber?: number;
  rewards?: AdReward[];
  statisAdId?: string;
}
interface AdRecord {
  /** When an event was last seen, in real seconds, by cool-down key. */
  lastFinishedTimes: Record<string, number>;
  todayNativeInsertScaleCount: number;
  todayNativeInsertScaleIntervalCount: number;
  /** Real seconds: when the counts of this real day began. */
  todayNativeInsertLastScaleTime: number;
  dailyAdSuccessedCountDict: Record<string, number>;
  /** Whether the player has been told what the clapper on a button means. */
  bExplained: boolean;
}
export interface CheckBoxConfig {
  text: string;
  bDefaultChecked: boolean;
  bCheckedTriggerAd: boolean;
}

const LOADING = 'advertisement';
/** Seconds before the loading sign darkens the screen. A video that starts sooner needs none. */
const LOADING_SIGN_DELAY = 0.3;
/** Seconds after which a video counts as failed if the host hasn't answered: longer than the longest video with its last picture. */
const ANSWER_TIMEOUT = 180;

/**
 * When a player who can't pay for a bed (`bed`, 元) is offered money: from day 8 on, after 17:00. In the first week a bench and a bun are help enough.
 */
const HELP = { video: 'video_free_gold', view: 'vFreeGoldDialog', fromDay: 8, fromHour: 17, bed: 18 } as const;

const row = (adEventId: string): AdEventRow | undefined => cfg.get_ad_event_db(adEventId);
const isVideo = (event: AdEventRow): boolean => event.advId === ADV_ID.video;
const cdKey = (event: AdEventRow): string => event.cdGroup || event.id;

/**
 * Starts advertisements. For each video or ad a feature names an event of `ad_event_db`. This manager knows whether the event may be offered now,
 * starts it, and sends `MSG_AD_EVENT_SUCCESSD` when the player has seen it. Then the feature gives the reward.
 */
export class mgrAd extends Manager {
  static override readonly RECORD_KEY = 'ad';
  private static record: AdRecord;

  static AD_VIDEO_VALID_COUNT = 1;
  static AD_EVENT_SERIAL_NUMBER = 0;
  private static successedAdEventSerialNumbers = new Set<number>();
  /** Whether a video is playing. The town stands still meanwhile. */
  static bInVideo = false;
  private static patience: Timer | null = null;
  private static lastHelpDay = 0;

  static override onLoad(): void {
    super.onLoad();
    mgrAd.loadRecord();
    MsgHandler.registerListeners(mgrAd, {
      MSG_SDK_OPEN_ADV_RESULT: mgrAd.onMsgSdkOpenAdvResult,
      MSG_SDK_ADV_VALID_COUNT: mgrAd.onMsgSdkAdvValidCount,
    });
    mgrAd.beginDay();
  }
  /** Begins new counts on a new real day, also when it begins during play. */
  private static beginDay(): void {
    const { record } = mgrAd;
    if (isOneDay(record.todayNativeInsertLastScaleTime, time())) return;
    record.todayNativeInsertScaleCount = record.todayNativeInsertScaleIntervalCount = 0;
    record.todayNativeInsertLastScaleTime = time();
    record.dailyAdSuccessedCountDict = {};
  }
  static override loadRecord(): void {
    mgrAd.record = mgrAd.read<AdRecord>({
      todayNativeInsertScaleCount: 0,
      todayNativeInsertScaleIntervalCount: 0,
      todayNativeInsertLastScaleTime: 0,
      lastFinishedTimes: mapOf(0),
      dailyAdSuccessedCountDict: mapOf(0),
      bExplained: false,
    });
  }
  static override saveRecord(): void {
    game.mgrRecord.setData('ad', mgrAd.record);
    game.mgrRecord._requestFlush('ad');
  }

  // ——— availability of a video

  static isAdTypeValid(adEventId: string): boolean {
    const event = row(adEventId);
    return !event || !isVideo(event) || mgrAd.AD_VIDEO_VALID_COUNT > 0;
  }
  /**
   * Returns how often the event can still be used today, 1 if there is no limit. 0 during a trial, in which nothing is saved, so that a reward would
   * be lost.
   */
  static getAdEventRemainCount(adEventId: string): number {
    const event = row(adEventId);
    if (!event || !mgrAd.isAdTypeValid(adEventId) || game.mgrGameTimer.isPauseTime()) return 0;
    mgrAd.beginDay();
    const { remainCountCopKey, remainCountItemId } = event;
    if (remainCountCopKey) {
      const most = game.mgrSdk.getCopNumberValueByKey(remainCountCopKey);
      return Math.max(0, most - (mgrAd.record.dailyAdSuccessedCountDict[event.id] ?? 0));
    }
    return remainCountItemId ? game.mgrPlayer.getItemAmount(remainCountItemId) : 1;
  }

  /** Explains once what the clapper on a button means, at the lower edge of the screen so that it covers no choice. */
  static explainFilms(): void {
    if (mgrAd.record.bExplained) return;
    mgrAd.doMarkExplained();
    game.mgrTip.showMsgTip('画着场记板的，不花钱，有时要先看段短片', { x: engine.width / 2, y: AT_FOOT });
  }

  static doMarkExplained(): void {
    mgrAd.record.bExplained = true;
    mgrAd.saveRecord();
  }

  /** Whether the event's condition holds. Until then nothing in the game mentions the event. */
  static isOpenYet(adEventId: string): boolean {
    const condition = row(adEventId)?.condition;
    return !condition || Condition.holds(condition, adEventId);
  }
  /**
   * Whether the event may be offered, apart from its cool-down. Draws chances anew at each call: a view asks once when it shows its button, not in
   * every frame.
   */
  static preCheckAdNoCd(adEventId: string): boolean {
    const event = row(adEventId);
    if (!event || (event.bOnlyFilm && !films.bRun)) return false;
    if (!mgrAd.isOpenYet(adEventId) || mgrAd.getAdEventRemainCount(adEventId) <= 0) return false;
    const ratio = event.ratioFromCopKey ? game.mgrSdk.getCopNumberValueByKey(event.ratioFromCopKey) : event.ratio;
    if (ratio < 100 && random(0, 100) > ratio) return false;
    return !event.wipeItemId || game.mgrPlayer.getItemAmount(event.wipeItemId) < 1;
  }
  static preCheckCanTriggerAdEvent(adEventId: string): boolean {
    return mgrAd.preCheckAdNoCd(adEventId) && mgrAd.getAdEventRemainCd(adEventId) === 0;
  }

  static getLastFinishedTime(adEventId: string): number {
    const event = row(adEventId);
    return event ? (mgrAd.record.lastFinishedTimes[cdKey(event)] ?? 0) : 0;
  }
  /** Returns the real seconds until the event can be used again. If the device's clock was set back, the cool-down begins anew. */
  static getAdEventRemainCd(adEventId: string): number {
    const event = row(adEventId);
    if (!event) return 0;
    const length = event.cdFromCopKey ? game.mgrSdk.getCopNumberValueByKey(event.cdFromCopKey) : (event.cd ?? 0);
    if (mgrAd.getLastFinishedTime(adEventId) > time()) mgrAd.markFinished(adEventId);
    return length > 0 ? Math.max(0, mgrAd.getLastFinishedTime(adEventId) + length - time()) : 0;
  }
  static markFinished(adEventId: string): void {
    const event = row(adEventId);
    if (!event) return;
    mgrAd.record.lastFinishedTimes[cdKey(event)] = time();
    mgrAd.saveRecord();
  }

  // ——— start

  /** Starts an event. A player with a ticket is asked whether to use it. `force`: the offer was already checked when its button appeared. */
  static triggerAdEvent(adEventId: string, userData: object = {}, force = false): void {
    const event = row(adEventId);
    if (!event) return;
    const tickets = game.mgrBag.getItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET);
    if (tickets <= 0 || !isVideo(event)) {
      mgrAd.realTriggerAdEvent(adEventId, userData, force);
      return;
    }
    game.mgrTip.alertPrompt2(
      '提示',
      `是否使用广告券，剩余${tickets}张`,
      '用券',
      films.bRun ? '看广告' : '直接拿',
      () => mgrAd.useAdTicket(adEventId, userData),
      () => mgrAd.realTriggerAdEvent(adEventId, userData, force),
      true,
    );
  }

  /**
   * Uses a ticket and pays at once, despite cool-down and limits. Only rare events cool down afterwards: otherwise each ticket could be worth 2000 元.
   */
  static useAdTicket(adEventId: string, userData: object = {}): void {
    const event = row(adEventId);
    if (!event || game.mgrBag.getItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET) <= 0) return;
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET, -1, ITEM_REASON_DB_ID.freeAdTicket);
    if (event.bRare) mgrAd.markFinished(adEventId);
    game.mgrTip.showMsgTip(`成功使用一张免广告券,还剩${game.mgrBag.getItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET)}张`);
    MsgHandler.sendMsg('MSG_AD_EVENT_SUCCESSD', { adEventId, userData: { ...event.param, ...userData, adEventId } });
  }

  static realTriggerAdEvent(adEventId: string, userData: object = {}, force = false): void {
    const event = row(adEventId);
    if (!event || (!force && !mgrAd.preCheckCanTriggerAdEvent(adEventId))) return;
    // A second tap, before the screen has changed, must not start a second video.
    if (isVideo(event) && mgrAd.bInVideo) return;
    if (mgrAd.getAdEventRemainCd(adEventId) > 0) {
      if (event.advId !== ADV_ID.intert) game.mgrTip.showMsgTip('冷却中,请稍后再试');
      return;
    }
    const serialNumber = mgrAd.AD_EVENT_SERIAL_NUMBER++;
    const sent: StartData = { ...event.param, ...userData, adEventId, serialNumber };
    if (event.bRecordCdWhenTrigger) mgrAd.markFinished(adEventId);
    if (isVideo(event)) {
      game.mgrTip.showLoadingTip(LOADING, undefined, undefined, LOADING_SIGN_DELAY);
      MsgHandler.sendMsg('MSG_VIDEO_AD_EVENT_START', { adEventId });
      mgrAd.bInVideo = true;
    }
    const failed = { code: 0, msg: '没有回应', userData: JSON.stringify(sent) };
    if (!game.mgrSdk.openAdv(event.advId, failed.userData, event.adTag)) {
      mgrAd.onMsgSdkOpenAdvResult(failed);
      return;
    }
    if (isVideo(event)) {
      mgrAd.patience?.stop();
      mgrAd.patience = Timer.callLater(ANSWER_TIMEOUT, () => mgrAd.onMsgSdkOpenAdvResult(failed));
    }
    if (event.adTag) game.mgrSdk.statisVideoPointEvent(sent.statisAdId ?? adEventId, 2);
  }

  /** Shows the ads of a view: an interstitial and a banner, or only one of them where the host wants that. */
  static showViewEnterAd(intEventId?: string, bannerEventId?: string, viewName = ''): void {
    const banner = () => bannerEventId && game.mgrTip.showNativeBanner(bannerEventId, viewName);
    if (game.mgrSdk.getCopNumberValueByKey('b_int_banner_mute') !== 1) {
      if (intEventId) mgrAd.triggerAdEvent(intEventId);
      banner();
    } else if (intEventId && mgrAd.preCheckCanTriggerAdEvent(intEventId)) mgrAd.triggerAdEvent(intEventId, {}, true);
    else banner();
  }

  static closeAdv(adEventId: string): void {
    const event = row(adEventId);
    if (event) game.mgrSdk.closeAdv(event.advId);
  }
  static closeAdvByType(type: keyof typeof ADV_ID): void {
    game.mgrSdk.closeAdv(ADV_ID[type]);
  }

  // ——— results of a video

  private static onMsgSdkOpenAdvResult({ code, msg, userData: text }: { code: number; msg?: string; userData?: string }): void {
    const userData = readUserData<StartData>(text);
    const event = row(userData.adEventId);
    if (!event) {
      console.warn('mgrAd: an answer for no event', userData.adEventId);
      return;
    }
    const { adEventId } = userData;
    if (isVideo(event)) {
      game.mgrTip.hideLoadingTip(LOADING);
      mgrAd.patience?.stop();
      mgrAd.bInVideo = false;
    }
    if (code === 0) {
      if (msg && isVideo(event) && !game.mgrChannel.isChannel4399()) game.mgrTip.showMsgTip('广告播放失败!');
      MsgHandler.sendMsg('MSG_AD_EVENT_FAILED', { adEventId, userData });
    }
    if (code === 1) mgrAd.markFinished(adEventId);
    if (isVideo(event) && code === event.successCode) mgrAd._doAdEventSuccessdLogic(event, userData);
  }

  /** Pays a video that was seen. Each start pays once, however often the host reports it. */
  private static _doAdEventSuccessdLogic(event: AdEventRow, userData: StartData): void {
    const serialNumber = Math.trunc(Number(userData.serialNumber)) || 0;
    if (mgrAd.successedAdEventSerialNumbers.has(serialNumber)) {
      console.warn('mgrAd: this start was paid before', event.id, serialNumber);
      return;
    }
    mgrAd.successedAdEventSerialNumbers.add(serialNumber);
    payRewards(userData.rewards ?? []);
    const { dailyAdSuccessedCountDict: counts } = mgrAd.record;
    if (event.remainCountCopKey) counts[event.id] = (counts[event.id] ?? 0) + 1;
    else if (event.remainCountItemId) game.mgrPlayer.addItemAmount(event.remainCountItemId, -1, '广告播放次数');
    if (event.remainCountCopKey && !films.bRun) mgrAd.tellWhatIsLeft(event);
    MsgHandler.sendMsg('MSG_AD_EVENT_SUCCESSD', { adEventId: event.id, userData });
    mgrAd.saveRecord();
  }
  /** Tells the player that an offer is used up for this real day, or when it cools down. */
  private static tellWhatIsLeft({ id, bHasPrice }: AdEventRow): void {
    if (mgrAd.getAdEventRemainCount(id) === 0) game.mgrTip.showMsgTip('这个用完了。你也去睡一觉，醒了又有');
    else if (mgrAd.getAdEventRemainCd(id) > 0) game.mgrTip.showMsgTip(`${bHasPrice ? '' : '这回白送。'}同样的好事，过会儿再有`);
  }

  private static onMsgSdkAdvValidCount({ video }: { video: number }): void {
    mgrAd.AD_VIDEO_VALID_COUNT = video;
    MsgHandler.sendMsg('MSG_SDK_ADV_VALID_COUNT_REFRESH');
  }

  /** Offers money to a player who can't pay for a bed, at most once a game day. Called while the player walks about. */
  static tryHelpOut(): void {
    const { mgrGameTimer, mgrBag, mgrDirector } = game;
    const day = mgrGameTimer.getCurDayIndex();
    if (day < HELP.fromDay || day === mgrAd.lastHelpDay || mgrGameTimer.getHour() < HELP.fromHour) return;
    if (mgrBag.gold >= HELP.bed || !mgrAd.preCheckCanTriggerAdEvent(HELP.video)) return;
    mgrAd.lastHelpDay = day;
    mgrDirector.openDialog(HELP.view);
  }

  // ——— settings and icons for the video buttons of dialogs

  static isHeadlineStrictAd(): boolean {
    return game.mgrSdk.getCopNumberValueByKey('b_headline_strict_ad') === 1;
  }
  static isVideoAdCareful(_mode: AD_MODE): boolean {
    return true;
  }
  /** Returns the sign on buttons that lead to a video. */
  static getAdIconSpr(): string {
    return game.mgrSdk.getCopNumberValueByKey('ad_flag_style') === 1 ? '2d/ui/ad/a03' : '2d/ui/ad/a01';
  }
  /** Draws a check box at random: its text asks for a video or for none, and it is ticked or not. */
  static randomGetAdCheckModeConfig(suffix: string): CheckBoxConfig {
    const draw = random(0, 3);
    const bCheckedTriggerAd = draw % 2 === 0;
    return { text: `${bCheckedTriggerAd ? '看视频' : '不看视频'}${suffix}`, bDefaultChecked: draw < 2, bCheckedTriggerAd };
  }
}

function payRewards(rewards: readonly AdReward[]): void {
  const shown = [];
  for (const [itemId, min, max, bNoTip, notBlue] of rewards) {
    const amount = Math.floor(max && min ? min + random() * (max - min) : max || min);
    game.mgrPlayer.addItemAmount(itemId, amount, '广告发奖');
    if (!bNoTip) shown.push({ itemId, amount, customerContext: { bBanAdReward: true }, notBlue: Boolean(notBlue) });
  }
  game.mgrTip.addGotItemTipGroup(shown);
}

declare module '@/zvframework/game' {
  interface Game {
    mgrAd: typeof mgrAd;
  }
}
