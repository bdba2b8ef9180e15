/*
 * Takes the ad commands from the SDK's bus and answers them through `sdk.response`. An open
 * request becomes a ZVAdvItem, has to pass `refusalOf` and then goes to the slot of its `advId`.
 * What happens to the ad comes back through the `onAdvObjectLifeCycle…` methods, which mostly drop
 * events that the slot no longer waits for, tell the slot, raise counters and send reports. The
 * counters feed the conditions in `expManager`, so each count makes all slots check their ads
 * again. `init` has to run first, because it loads the stored counts, registers the listeners and
 * starts the pause after launch.
 */
import { platform } from '@/engine/platform/platform';
import { contributeItems } from '../checker/contributeItems';
import { type ItemRecord, label, newLine } from '../checker/MCItem';
import { ZVConfig } from '../ZVConfig';
import { CMD, PRIORITY } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVLog } from '../ZVLog';
import { ZVStorageManager } from '../ZVStorageManager';
import { ZVTools } from '../ZVTools';
import {
  ADV_RESULT_CODE_FAILED,
  ADV_RESULT_CODE_SUCCESS,
  type AdvData,
  type AdvError,
  type AdvType,
  advTypes,
  type CountPoint,
  counterKey,
  countPoints,
  typeExp,
} from './advConsts';
import { ZVAdvExpManager } from './ZVAdvExpManager';
import { ZVAdvItem } from './ZVAdvItem';
import type { ZVAdvObjectBase } from './ZVAdvObjectBase';
import { ZVAdvObjects } from './ZVAdvObjects';
import type { ZVAdvSlot } from './ZVAdvSlot';

type Code = typeof ADV_RESULT_CODE_FAILED | typeof ADV_RESULT_CODE_SUCCESS;
type NativeData = Record<string, unknown> | null;
interface AdvSave {
  advTypeDailyCountLog: Partial<Record<AdvType, number>>;
  /** Midnight of the day to which the counts belong, in seconds. */
  advTypeDailyRefreshTime: number;
}

/** Seconds that the longest video takes, with its last picture. */
const LONGEST_VIDEO = 150;

/** Short names of the types, as the settings for the pause after the start have them. */
const launchKey = { interstitial: 'inter', banner: 'banner', embedded: 'embed', video: 'video', url: 'url', paster: 'paster' } as const;

/** Hands each request for an ad to its slot, keeps pauses and daily limits, and passes on what happens to the ads. */
export class ZVAdvManager extends ZVAdvObjects {
  readonly ADV_RELOAD_TIME = 15_000;
  /**
   * The counter is read only when a condition is evaluated, so the map may be created further
   * down. An event that hasn't happened yet counts as 0.
   */
  readonly expManager = new ZVAdvExpManager((key) => this.logKey_2_countNum.get(key) ?? 0);
  sdkInitTime = 0;
  isFirstPlayVideo = true;
  advRequestSerialNum = 0;
  private advTypeDailyCountLog: AdvSave['advTypeDailyCountLog'] = {};
  private advTypeDailyRefreshTime = 0;
  /**
   * In seconds, and kept in memory only, so unlike the daily counts these times don't outlive the
   * run.
   */
  private readonly advTypeLastTriggerTimeLog: Partial<Record<AdvType, number>> = {};
  /**
   * In milliseconds, unlike the times by type, because it is compared with a slot's `rcd`.
   */
  private readonly advId_2_lastRequestTime = new Map<string, number>();
  private readonly logKey_2_countNum = new Map<string, number>();
  /**
   * In seconds. One value serves all banners, so it belongs to the one shown last.
   */
  private bannerStartShowTime = 0;

  init(): void {
    this.loadRecord();
    // Passed as a function, so that the panel gets the counts of the moment in which it asks.
    contributeItems(PRIORITY.NONE, () => this.items());
    const on = (command: string, react: (data: AdvData) => void): void => {
      sdkBus.addListener(command, PRIORITY.NONE, (event) => {
        // The manager is the one that answers these commands, so listeners that would come after
        // it don't receive them.
        event.stopImmediatePropagation();
        react(event.data);
      });
    };
    on(CMD.CMD_OPEN_ADV, (data) => this.onCmdOpenAdv(data));
    on(CMD.CMD_CLOSE_ADV, (data) => this.onCmdCloseAdv(data));
    on(CMD.CMD_CLOSE_ALL_ADV_BY_TYPE, (data) => this.onCmdCloseAllAdvByType(data));
    on(CMD.CMD_CLOSE_NATIVE_ADV, (data) => this.onCmdCloseNativeAdv(data));
    on(CMD.CMD_CLICK_NATIVE_ADV, (data) => this.onCmdClickNativeAdv(data));
    on(CMD.CMD_GET_ADV_STATE, () => {
      const states = [...this.advId_2_advSlot].map(([advId, slot]) => [advId, slot.preLoadState]);
      this.sdk.response(CMD.CMD_GET_ADV_STATE_RESULT, { code: 1, msg: '', states: Object.fromEntries(states) });
    });
    // This listener doesn't stop the event, so that others can react to the same change.
    sdkBus.addListener(CMD.CMD_SDK_ON_COP_CHANGED, 1, () => this.onCopChanged());
    // The pause for all ads after the launch is measured from here.
    this.sdkInitTime = ZVTools.time();
  }

  private onCopChanged(): void {
    // Noted before `initAdv` adds ads, so that the loop at the end preloads only the new ones.
    const known = new Set(this.advKey_2_advObject.keys());
    this.initAdv();
    const types = advTypes.flatMap((type) => countPoints.map((point) => counterKey.type(type, point)));
    const templates = [...this.templateId_2_advTemplate.keys()].flatMap((id) => countPoints.map((point) => counterKey.template(id, point)));
    // The names must be known before the slots refresh, because `calcExp` takes a condition with
    // an unknown name as one that doesn't hold.
    this.expManager.updateExpKeys([...types, ...templates]);
    for (const slot of this.advId_2_advSlot.values()) slot.refreshValidAdvKeys();
    for (const [key, object] of this.advKey_2_advObject) if (!known.has(key)) object.preLoadAdv();
  }

  // ——— commands

  private slotOf({ advId = '' }: AdvData): ZVAdvSlot | undefined {
    // The id may arrive as a number, while the map has texts as keys. A missing id becomes an
    // empty text.
    return this.advId_2_advSlot.get(String(advId));
  }

  private onCmdOpenAdv(data: AdvData): void {
    // Counted and reported before the checks, so refused requests are part of the totals too.
    this.advRequestSerialNum++;
    const advId = String(data.advId ?? '');
    const item = new ZVAdvItem(this, advId, data.userData, data.tag);
    this.sdk.statisManager.reportAdvTotalRequest(item);
    const slot = this.slotOf(data);
    const refusal = this.refusalOf(advId, slot);
    // `refusalOf` already gives a reason when the slot is missing. The second test tells the
    // compiler that `slot` exists below.
    if (refusal || !slot) {
      ZVLog.console.warn('ZVAdvManager-onCmdOpenAdv:', refusal);
      this.responseOpenAdvResult(data, ADV_RESULT_CODE_FAILED, { code: '', msg: refusal });
      return;
    }
    // Only accepted requests set this time, so asking again during the pause doesn't make it
    // longer.
    this.advId_2_lastRequestTime.set(advId, platform.now());
    slot.openAdv(item, data);
  }
  private refusalOf(advId: string, slot: ZVAdvSlot | undefined): string {
    // Returns the first reason that applies, or an empty text if the request may go on. The
    // setting is in milliseconds and the clock in seconds: with 5000, a request 3 s after `init`
    // is refused, since 3 < 5.
    if (ZVTools.time() - this.sdkInitTime < ZVConfig.getNumber('i_sdk_adv_all_launch_cd') / 1000) return 'in all adv launch cd';
    if (!slot) return `广告位${advId}对应的advSlot不存在`;
    if (slot.openingInfo) return `广告位${advId}已有广告请求中或正在展示`;
    const last = this.advId_2_lastRequestTime.get(advId);
    // The first request of a slot has no earlier time and passes. With an `rcd` of 3000, a request
    // after 2999 ms is refused and one after 3000 ms is accepted.
    return last !== undefined && platform.now() - last < slot.rcd ? `广告位[${advId}]in cd` : '';
  }
  onAdvTimeout(item: ZVAdvItem): void {
    // Called by the item's own timer. The slot may have gone on to another request since then, so
    // it fails only if it still holds this very item and that has had no answer.
    const slot = this.advId_2_advSlot.get(item.advId);
    if (slot?.openingInfo?.item === item && !item.bOpenAdvResultResponsed)
      slot.onAdvObjectLifeCycleFail({ code: '', msg: '广告请求超时' }, slot.openingInfo.data);
  }

  private onCmdCloseAdv(data: AdvData): void {
    const slot = this.slotOf(data);
    // The checks below go from the missing slot to the idle slot to the missing ad, so that the
    // answer names the first thing that is absent.
    const object = this.objectIn(slot);
    if (!slot) this.responseCloseAdvResult(data, ADV_RESULT_CODE_FAILED, 'advSlot未找到!');
    else if (!slot.openingInfo) this.responseCloseAdvResult(data, ADV_RESULT_CODE_FAILED, 'advSlot没有广告执行!');
    else if (!object) this.responseCloseAdvResult(data, ADV_RESULT_CODE_FAILED, 'no ad open!');
    else {
      // The game closes a native ad itself, so no other answer comes.
      const answers = object.isNative && object.isOpened;
      // `answers` is worked out before this call, because closing can change `isOpened`.
      slot.closeAdv(data);
      if (answers) this.responseCloseAdvResult(data, ADV_RESULT_CODE_SUCCESS, 'close adv success');
    }
  }
  private objectIn(slot: ZVAdvSlot | undefined): ZVAdvObjectBase | undefined {
    return this.getAdvObjectByAdvKey(slot?.openingInfo?.advTemplateItemName ?? '');
  }

  private onCmdCloseAllAdvByType(data: AdvData): void {
    // This is a new array, so slots that become idle during the loop don't disturb it. A command
    // without a type finds no slot and is answered as failed.
    const slots = this.slotsWith(data.type ?? '');
    if (slots.length === 0) {
      this.responseCloseAllAdvResult(data, ADV_RESULT_CODE_FAILED, 'no ad show');
      return;
    }
    for (const slot of slots) {
      const object = this.objectIn(slot);
      if (!object) continue;
      // The same `data` object is used for every slot, so the final answer carries the id of the
      // last slot that had an ad.
      data.advId = slot.advId;
      // An ad that brings its own `closeNativeAdv` is closed directly, and any other through its
      // slot.
      if (object.closeNativeAdv) object.closeNativeAdv(data);
      else slot.closeAdv(data);
    }
    this.responseCloseAllAdvResult(data, ADV_RESULT_CODE_SUCCESS, '关闭成功');
  }
  private onCmdCloseNativeAdv(data: AdvData): void {
    if (!this.slotOf(data)) {
      this.responseCloseNativeAdvResult(data, ADV_RESULT_CODE_FAILED, 'no advSlot');
      return;
    }
    // Whoever shows the ad reacts to this event. The success that follows means that the slot
    // exists and the event was sent, not that an ad was found.
    sdkBus.dispatch(CMD.CMD_SDK_CLOSE_NATIVE_ADV, data);
    this.responseCloseNativeAdvResult(data, ADV_RESULT_CODE_SUCCESS, '关闭成功');
  }
  private onCmdClickNativeAdv(data: AdvData): void {
    // Sent before the slot is looked up, so clicks with an unknown id are logged as well.
    sdkBus.dispatch(CMD.CMD_POST_VASTLOG, ['commonEvent', '109', String(data.advId ?? ''), '']);
    if (!this.slotOf(data)) {
      this.responseClickNativeAdvResult(data, ADV_RESULT_CODE_FAILED, 'no advSlot');
      return;
    }
    sdkBus.dispatch(CMD.CMD_SDK_CLICK_NATIVE_ADV, data);
    this.responseClickNativeAdvResult(data, ADV_RESULT_CODE_SUCCESS, '点击成功');
  }

  // ——— answers

  private respond(command: string, { advId = '', userData = '' }: AdvData, code: Code, msg: string, more: object = {}): void {
    // `more` comes last, so its fields would win over the common ones of the same name. Missing
    // ids and user data go out as empty texts.
    this.sdk.response(command, { code, msg, advId, userData, ...more });
  }
  /** Pauses and daily limits count from here, so that an ad that wasn't shown doesn't count. */
  responseOpenAdvResult(data: AdvData, code: Code, { msg }: AdvError): void {
    const { tag = '', type = '', rewardType = '' } = data;
    if (code === ADV_RESULT_CODE_SUCCESS && type) {
      this.advTypeLastTriggerTimeLog[type] = ZVTools.time();
      this.advTypeDailyCountLog[type] = this.getAdvTypeDailyCountLog(type) + 1;
      this.saveRecord();
    }
    // `type` and `rewardType` are part of the answer only on success. A failed one has no such
    // fields at all.
    this.respond(CMD.CMD_OPEN_ADV_RESULT, data, code, msg, { tag, ...(code === ADV_RESULT_CODE_SUCCESS && { type, rewardType }) });
  }
  responseOpenNativeAdvResult(data: AdvData, nativeType: string, code: Code, msg: string, nativeData: NativeData): void {
    // Unlike `responseOpenAdvResult`, this changes neither the last trigger time nor the daily
    // count.
    const { tag = '', type = '', rewardType = '' } = data;
    const success = code === ADV_RESULT_CODE_SUCCESS && { type, rewardType };
    this.respond(CMD.CMD_OPEN_NATIVE_ADV_RESULT, data, code, msg, { tag, ...success, nativeType, nativeData: nativeData ?? {} });
  }
  responseCloseAdvResult(data: AdvData, code: Code, msg: string): void {
    this.respond(CMD.CMD_CLOSE_ADV_RESULT, data, code, msg);
  }
  responseCloseAllAdvResult(data: AdvData, code: Code, msg: string): void {
    this.respond(CMD.CMD_CLOSE_ALL_ADV_BY_TYPE_RESULT, data, code, msg);
  }
  responseCloseNativeAdvResult(data: AdvData, code: Code, msg: string): void {
    this.respond(CMD.CMD_CLOSE_NATIVE_ADV_RESULT, data, code, msg);
  }
  responseClickNativeAdvResult(data: AdvData, code: Code, msg: string): void {
    this.respond(CMD.CMD_CLICK_NATIVE_ADV_RESULT, data, code, msg);
  }
  responseClickAdvResult(data: AdvData, code: Code, msg: string): void {
    this.respond(CMD.CMD_CLICK_ADV_RESULT, data, code, msg);
  }
  responseRewardAdvResult(data: AdvData, code: Code, msg: string): void {
    this.respond(CMD.CMD_REWARD_ADV_RESULT, data, code, msg);
  }

  // ——— cooldowns and daily limits of an ad type; 0 for none

  getAdvTypeCd(type: AdvType): number {
    // In milliseconds, whereas `getAdvTypeLastTriggerTimeLog` gives seconds, so one of them has to
    // be converted before they are compared. `refusalOf` doesn't check this pause.
    return ZVConfig.getNumber(`i_sdk_adv_type_${type}_cd`);
  }
  getAdvTypeDailyLimit(type: AdvType): number {
    return ZVConfig.getNumber(`i_sdk_adv_type_${type}_daily_limit`);
  }
  getLaunchCdByType(type: AdvType): number {
    // The setting uses the short name: "interstitial" reads `i_sdk_adv_inter_launch_cd`.
    return ZVConfig.getNumber(`i_sdk_adv_${launchKey[type]}_launch_cd`);
  }
  getAdvReloadTime(): number {
    return this.ADV_RELOAD_TIME;
  }
  getAdvTypeLastTriggerTimeLog(type: AdvType): number {
    return this.advTypeLastTriggerTimeLog[type] ?? 0;
  }
  getAdvTypeDailyCountLog(type: AdvType): number {
    // The change of day is noticed on reading, so no timer has to run at midnight. Any difference
    // counts, so a clock that is set back by a day empties the counts too.
    if (this.advTypeDailyRefreshTime !== ZVTools.timeDay()) {
      this.advTypeDailyRefreshTime = ZVTools.timeDay();
      this.advTypeDailyCountLog = {};
    }
    return this.advTypeDailyCountLog[type] ?? 0;
  }
  /** Whether a slot is asking for or showing an ad of this type. */
  isAdvTypeOpened(type: AdvType): boolean {
    return this.slotsWith(type).length > 0;
  }
  private slotsWith(type: AdvType | ''): ZVAdvSlot[] {
    // An empty type matches nothing, whatever `openType` an idle slot has.
    return [...this.advId_2_advSlot.values()].filter((slot) => type && slot.openType === type);
  }

  private get recordKey(): string {
    // The game id is part of the key, so that games with a common storage keep separate counts.
    return `ZVAdvManager_record_${ZVConfig.getText('s_sdk_vastlog_game_id')}`;
  }
  private loadRecord(): void {
    const record = ZVStorageManager.getInstance().getRecord<AdvSave>(this.recordKey);
    this.advTypeDailyCountLog = record.advTypeDailyCountLog ?? {};
    // Without a stored day this is 0, which is no current midnight, so the first reading begins a
    // new day.
    this.advTypeDailyRefreshTime = record.advTypeDailyRefreshTime ?? 0;
  }
  private saveRecord(): void {
    const storage = ZVStorageManager.getInstance();
    const { advTypeDailyCountLog, advTypeDailyRefreshTime } = this;
    // The stored record is spread first, so that fields which this class doesn't know survive,
    // while its own two are replaced.
    storage.setRecord(this.recordKey, { ...storage.getRecord<AdvSave>(this.recordKey), advTypeDailyCountLog, advTypeDailyRefreshTime });
  }

  // ——— events of the ads: passed to the slot, then counted and reported

  /** Makes an item with the fields that a report takes from the ad. */
  private itemOf(object: ZVAdvObjectBase, data: AdvData = {}, nativeData: NativeData = null): ZVAdvItem {
    // This item serves a report only and starts no timer. Loading events have no command behind
    // them, so their items have an empty `advId`.
    const item = new ZVAdvItem(this, String(data.advId ?? ''), data.userData, data.tag);
    item.showAdvType = this.reportedType(object);
    item.statisChannelName = object.statisticsAdvertiser;
    item.statisSdkAdvId = object.arg;
    item.statisNativeAdTitle = String(nativeData?.title ?? '');
    return item;
  }
  private reportedType(object: ZVAdvObjectBase): string {
    // An ad can be reported as another type than the one it is configured with. The checks for
    // videos and banners below go by this reported type.
    return object.statisticsType || object.advType;
  }

  onAdvObjectLifeCycleRequest(advKey: string): void {
    const object = this.getAdvObjectByAdvKey(advKey);
    // The flag pairs each reported request with one result. Two requests before an answer give one
    // report, and a result without a reported request gives none.
    if (!object || object.isReportLoading) return;
    object.isReportLoading = true;
    this.sdk.statisManager.reportAdvLoadAdvRequest(this.itemOf(object));
  }
  onAdvObjectLifeCycleRequestSuccess(advKey: string): void {
    const object = this.getAdvObjectByAdvKey(advKey);
    if (!object?.isReportLoading) return;
    object.isReportLoading = false;
    this.sdk.statisManager.reportAdvLoadAdvSuccess(this.itemOf(object));
  }
  onAdvObjectLifeCycleRequestFailed(advKey: string, error: AdvError): void {
    const object = this.getAdvObjectByAdvKey(advKey);
    if (!object?.isReportLoading) return;
    object.isReportLoading = false;
    this.sdk.statisManager.reportAdvLoadAdvFailed(this.itemOf(object), error);
  }

  onAdvObjectLifeCycleShowRequest(advKey: string, data: AdvData): void {
    // Counted without asking whether a slot waits, unlike the events after it, which pass through
    // `slotOfAd`.
    this.addAdvCountLog(advKey, 'rc');
    const object = this.getAdvObjectByAdvKey(advKey);
    if (object) this.sdk.statisManager.reportAdvBranchRequest(this.itemOf(object, data), object.statisticsAdvertiser, object.arg);
  }
  /** The slot that waits for this ad; undefined if it has given the ad up and is busy with the next one. */
  private slotOfAd(advKey: string, data: AdvData): ZVAdvSlot | undefined {
    const slot = this.slotOf(data);
    return slot?.openingInfo?.advTemplateItemName === advKey ? slot : undefined;
  }
  onAdvObjectLifeCycleShow(advKey: string, msg: string, data: AdvData, nativeData: NativeData = null): void {
    const slot = this.slotOfAd(advKey, data);
    // A late event of an ad that the slot has given up ends here, without a count or a report.
    if (!slot) return;
    slot.onAdvObjectLifeCycleShow(msg, data);
    this.addAdvCountLog(advKey, 'sc');
    // For a video, being shown also counts as having been played to its end. For other types this
    // call does nothing.
    this.reportVideoPlayCompletion(advKey, data, nativeData);
    const object = this.getAdvObjectByAdvKey(advKey);
    if (!object) return;
    if (this.reportedType(object) === typeExp.banner) this.bannerStartShowTime = ZVTools.time();
    this.sdk.statisManager.reportAdvSuccess(this.itemOf(object, data, nativeData));
  }
  onAdvObjectLifeCycleClick(advKey: string, msg: string, data: AdvData, nativeData: NativeData = null): void {
    const slot = this.slotOfAd(advKey, data);
    if (!slot) return;
    slot.onAdvObjectLifeCycleClick(msg, data);
    this.addAdvCountLog(advKey, 'cc');
    const object = this.getAdvObjectByAdvKey(advKey);
    if (object) this.sdk.statisManager.reportAdvClicked(this.itemOf(object, data, nativeData));
  }
  onAdvObjectLifeCycleSkip(advKey: string, error: AdvError, data: AdvData): void {
    const slot = this.slotOfAd(advKey, data);
    if (!slot) return;
    // The slot handles a skip differently from a failure, but both raise the same counter and send
    // the same report.
    slot.onAdvObjectLifeCycleSkip(data, error);
    this.countFailure(advKey, error, data);
  }
  onAdvObjectLifeCycleFail(advKey: string, error: AdvError, data: AdvData): void {
    const slot = this.slotOfAd(advKey, data);
    if (!slot) return;
    slot.onAdvObjectLifeCycleFail(error, data);
    this.countFailure(advKey, error, data);
  }
  /** Called when the ad is still in use elsewhere: the slot that asked for it is free again. */
  onAdvObjectLifeCycleReuse(advKey: string, error: AdvError, data: AdvData): void {
    this.onAdvObjectLifeCycleFail(advKey, error, data);
  }
  onAdvObjectLifeCycleClose(advKey: string, data: AdvData): void {
    this.slotOfAd(advKey, data)?.onAdvObjectLifeCycleClose();
  }
  private countFailure(advKey: string, error: AdvError, data: AdvData): void {
    // The templates' counters rise even if the ad object can't be found. Only the type's counter
    // and the report need it.
    this.addAdvCountLog(advKey, 'fc');
    const object = this.getAdvObjectByAdvKey(advKey);
    if (object) this.sdk.statisManager.reportAdvFail(this.itemOf(object, data), error);
  }

  /** Called when a video begins: the platform now has time to answer until the longest video would have ended. */
  reportVideoPlayStart(advKey: string, data: AdvData, nativeData: NativeData = null): void {
    // Replaces a timer that is already running for the request. If no answer has come after these
    // 150 seconds, `onAdvTimeout` makes the slot fail.
    this.slotOfAd(advKey, data)?.openingInfo?.item.startimeoutTimer(LONGEST_VIDEO);
    const object = this.getAdvObjectByAdvKey(advKey);
    // Here it is enough that the slot exists. It needn't wait for this ad any more, as it must for
    // the timer above.
    if (this.slotOf(data) && object && this.reportedType(object) === typeExp.video)
      this.sdk.statisManager.reportAdvPlayStart(this.itemOf(object, data, nativeData));
  }
  reportVideoPlayCompletion(advKey: string, data: AdvData, nativeData: NativeData = null): void {
    const object = this.getAdvObjectByAdvKey(advKey);
    if (this.slotOf(data) && object && this.reportedType(object) === typeExp.video)
      this.sdk.statisManager.reportAdvPlayCompletion(this.itemOf(object, data, nativeData));
  }
  reportBannerShowTime(advKey: string, data: AdvData, nativeData: NativeData = null): void {
    const object = this.getAdvObjectByAdvKey(advKey);
    // Whole seconds, rounded down: 7.9 s are reported as 7, and a banner that was visible for less
    // than one second isn't reported.
    const seconds = Math.floor(ZVTools.time() - this.bannerStartShowTime);
    if (object && this.reportedType(object) === typeExp.banner && seconds > 0)
      this.sdk.statisManager.reportAdvClose(this.itemOf(object, data, nativeData), seconds);
  }

  /** Counts an event of an ad. The conditions of schemes and templates read these counters, so all slots check them again. */
  private addAdvCountLog(advKey: string, point: CountPoint): void {
    const type = this.getAdvObjectByAdvKey(advKey)?.advType;
    // An ad that two templates share raises three counters for one event: one for each template
    // and one for its type.
    const keys = (this.advKey_2_templateIdArray.get(advKey) ?? []).map((id) => counterKey.template(id, point));
    if (type) keys.push(counterKey.type(type, point));
    for (const key of keys) this.logKey_2_countNum.set(key, (this.logKey_2_countNum.get(key) ?? 0) + 1);
    // Done after all counters have risen, so that no slot decides on a half-updated state.
    for (const slot of this.advId_2_advSlot.values()) slot.refreshValidAdvKeys();
  }
  onAdvObjectPreloadStateChanged(advKey: string): void {
    // Every slot is told, because several can use the same ad.
    for (const slot of this.advId_2_advSlot.values()) slot.onAdvObjectPreloadStateChanged(advKey);
  }
  onAdvSlotPreloadStateChanged(advId: string): void {
    ZVLog.inner('preload state of slot', advId, this.advId_2_advSlot.get(advId)?.preLoadState);
  }

  // ——— the testers' panel

  private items(): ItemRecord[] {
    const rests = advTypes.map((type) => {
      // The pause is divided to get seconds, so 30000 appears as "CD30秒", while the last time is
      // multiplied to get the milliseconds that Date needs.
      const rest = this.getAdvTypeCd(type) / 1000;
      const last = this.getAdvTypeLastTriggerTimeLog(type);
      const when = last ? ZVTools.formatDate(new Date(last * 1000), '触发时间：HH:mm:ss') : '未触发';
      return label(ZVTools.format('%s: %s %s', type, rest > 0 ? `CD${rest}秒` : '未配置CD', when));
    });
    const limits = advTypes.map((type) => {
      const limit = this.getAdvTypeDailyLimit(type);
      // Read through the getter, so that counts of an earlier day don't appear as today's.
      const today = this.getAdvTypeDailyCountLog(type);
      return label(
        ZVTools.format('%s: %s %s', type, limit > 0 ? `日限制${limit}次` : '未配置次数限制', today > 0 ? `今日已触发${today}次` : '未触发'),
      );
    });
    return [newLine, label('广告cd限制:'), newLine, ...rests, newLine, label('广告次数限制:'), newLine, ...limits, newLine];
  }
}
