import type { ZVAdvItem } from '../adv/ZVAdvItem';
import { contributeItems } from '../checker/contributeItems';
import { ZVConfig } from '../ZVConfig';
import { CMD, PRIORITY } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVTimer } from '../ZVTimer';
import { ZVTools } from '../ZVTools';
import { STATIS_TYPE } from './statisConsts';
import { statisItems } from './statisItems';
import { ZVStatisQueue } from './ZVStatisQueue';

type Counts = Record<string, number>;
type ErrorRecord = { code?: unknown; msg?: unknown };

/** By type: positions of the common fields in a record. The event's own values fill the positions between them. */
const placesByType: Record<string, number[]> = {
  [STATIS_TYPE.COMMON_EVENT]: [0, 1, 2, 6, 7, 8],
  [STATIS_TYPE.LEVEL_START_EVENT]: [0, 1, 2, 5, 6, 7],
  [STATIS_TYPE.LEVEL_COMPLETE_EVENT]: [0, 1, 2, 11, 12, 13, 14],
  [STATIS_TYPE.VIDEO_POINT_EVENT]: [0, 1, 2, 5, 6, 7],
  [STATIS_TYPE.BUY_ACTION]: [0, 1, 2, 6, 7, 8],
  [STATIS_TYPE.COIN_CHANGE_EVENT]: [0, 1, 2, 7, 8, 9],
  [STATIS_TYPE.ITEM_BUY]: [0, 1, 2, 6, 7, 8],
};

/** Puts a record together. Values that are left after the last listed position are added at the end. */
function rebuildData(places: readonly number[], head: readonly unknown[], values: readonly unknown[]): unknown[] {
  const rest = [...values];
  const record: unknown[] = [];
  for (let place = 0; place <= places.at(-1)!; place++) {
    const at = places.indexOf(place);
    record.push(at >= 0 ? head[at] : rest.shift());
  }
  return [...record, ...rest];
}
const whole = (value: unknown): number => Number.parseInt(String(value), 10) || 0;
const count = (counts: Counts, key: string): void => {
  counts[key] = (counts[key] ?? 0) + 1;
};

/** Seconds between two pauses that count as play: not a moment, and not a night with the device asleep. */
const PLAYED = { above: 5, upTo: 86_400 };

/** Makes records of what the SDK and the game report, and counts them for testers. */
export class ZVStatisManager extends ZVStatisQueue {
  channelInfoUuid = '';
  gameStartTimeFormattedStr = '';
  gameLastResumeTime: number | null = null;
  gameStartSourceMsg = '';

  readonly pointEventLog: Record<string, Counts> = {};
  readonly commonEventLog: Counts = {};
  readonly levelStartLog: Counts = {};
  readonly videoPointLog: Counts = {};
  readonly buyActionLog: Counts = {};
  readonly levelCompletetLog: Record<string, { count: number; playTime: number }> = {};
  readonly coinChangeLog: Record<string, { count: number; changeCount: number }> = {};
  private pointEventCategoryId_2_enabled: ReadonlySet<string> | null = null;

  init(): void {
    this.vastlogId = ZVConfig.getText('s_sdk_vastlog_server_type_id');
    this.loadRecord();
    this.refreshUser();
    ZVTimer.callLoop(ZVConfig.getNumber('i_sdk_vastlog_upload_span', 30_000) / 1000, () => this.tryUploadToServer());
    sdkBus.addListener(CMD.CMD_SDK_ON_GAME_START, PRIORITY.NONE, () => this.onCmdSdkOnGameStart());
    sdkBus.addListener(CMD.CMD_SDK_ON_GAME_PAUSE, PRIORITY.NONE, () => this.onCmdSdkOnGamePause());
    sdkBus.addListener(CMD.CMD_SDK_ON_GAME_RESUME, PRIORITY.NONE, () => {
      this.gameLastResumeTime = ZVTools.time();
    });
    contributeItems(9, () => statisItems(this.sdk));
  }

  // ——— start and pause of the game

  isReady(): boolean {
    return this.getPreparationFlags().length === 0;
  }
  getPreparationFlags(): string[] {
    return this.sdk.channelInfo.getPreparationFlags();
  }

  private onCmdSdkOnGameStart(): void {
    this.gameStartTimeFormattedStr = ZVTools.now();
    this.gameLastResumeTime = ZVTools.time();
    const report = () => {
      this.reportGameStart();
      this.tryUploadToServer();
    };
    if (this.isReady()) {
      report();
      return;
    }
    const limit = ZVConfig.getNumber('i_game_start_ready_timeout') / 1000;
    ZVTimer.callLoop(1 / 60, (timer) => {
      if (timer.usedTime < limit && !this.isReady()) return;
      timer.stop();
      if (!this.isReady()) console.warn('等待超时！直接触发reportGameStart', this.getPreparationFlags());
      report();
    });
  }

  private onCmdSdkOnGamePause(): void {
    if (this.gameLastResumeTime === null) {
      console.warn('gameLastResumeTime not found! 无法上报在线时间');
      return;
    }
    const seconds = ZVTools.time() - this.gameLastResumeTime;
    if (seconds <= PLAYED.above || seconds > PLAYED.upTo) return;
    this.gameLastResumeTime = ZVTools.time();
    this.reportOnlineTime(Math.floor(seconds));
    this.postToChannel([ZVConfig.get('s_sdk_miniplay_user_play_game_time_event_id'), Math.floor(seconds)]);
    this.saveRecord();
  }

  /** Sends an event to a channel module, which passes it on to its platform. */
  postToChannel(list: unknown[]): void {
    sdkBus.dispatch(CMD.CMD_SDK_CHANNEL_VASTLOG_POST, list);
  }

  // ——— testers

  getPostVastlogMode(): boolean {
    return this.postVastlogTestMode;
  }
  setPostVastlogMode(on: boolean): void {
    this.postVastlogTestMode = on;
    this.saveRecord();
    this.refreshUser();
  }
  private refreshUser(): void {
    const { channelInfo, moduleCheckerManager } = this.sdk;
    this.channelInfoUuid = this.postVastlogTestMode ? (this.postVastlogTestUserId ?? '') : channelInfo.uuid;
    if (this.postVastlogTestMode)
      moduleCheckerManager.addDebugInfo('postVastlogTestModeInfo', `数据上传已开启测试模式\n测试用户id:${this.postVastlogTestUserId}`);
    else moduleCheckerManager.removeDebugInfo('postVastlogTestModeInfo');
  }

  // ——— records

  private typeId(type: string): string {
    return `${this.vastlogId}-${type}`;
  }
  private head(): unknown[] {
    return [ZVTools.now(), this.channelInfoUuid, ''];
  }
  private version(): unknown[] {
    return [ZVConfig.get('s_sdk_cop_version'), ZVConfig.get('s_sdk_version')];
  }

  reportGameStart(): void {
    const { appName, osVersionMessage, equipmentModel, platformVersionMessage } = this.sdk.channelInfo;
    const [copVersion, version] = this.version();
    const game = [ZVConfig.get('s_game_name'), ZVConfig.get('s_sdk_cop_game_id'), appName, ZVConfig.get('s_sdk_cop_channel_id'), copVersion];
    const device = [osVersionMessage, 'gameStart', '', version, equipmentModel, this.gameStartSourceMsg, platformVersionMessage];
    this._report(this.typeId(STATIS_TYPE.BASE_INFO), [this.gameStartTimeFormattedStr, this.channelInfoUuid, '', '', '', ...game, ...device]);
  }
  reportOnlineTime(seconds: number): void {
    const record = [...this.head(), this.gameStartTimeFormattedStr, String(seconds || 0), ...this.version()];
    this.uploadToServerRightNow(this.typeId(STATIS_TYPE.ONLINE_TIME), record);
  }
  reportUserEvent(values: readonly unknown[]): void {
    this._report(this.typeId(STATIS_TYPE.USER_EVENT), [...this.head(), ...values, ...this.version(), this.sdk.channelInfo.channelName]);
  }

  reportCopResult(result: string, detail: string): void {
    this._report(this.typeId(STATIS_TYPE.COP_REQUEST), [...this.head(), 'coprequest', result, ...this.version(), detail, '']);
  }
  reportCopSuccess(text: string): void {
    this.reportCopResult('success', text);
  }
  reportCopFail(reason: string): void {
    this.reportCopResult('fail', reason);
  }

  reportPayResult(result: string, kind: string, price: unknown): void {
    this._report(this.typeId(STATIS_TYPE.PAY_INFO), [...this.head(), this.sdk.channelInfo.channelName, result, kind, price, ...this.version()]);
  }
  reportPayRequest(): void {
    this.reportPayResult('request', '', '');
  }
  reportPaySuccess(kind: string, price: number): void {
    this.reportPayResult('success', kind, price);
  }
  reportPayFail(kind: string, price: number): void {
    this.reportPayResult('fail', kind, price);
  }

  // ——— point events, reported only in open categories

  reportPointEvent(eventId: unknown, paramId: unknown): void {
    const [event, param] = [eventId, paramId].map((id) => ZVTools.clampf(whole(id), 0, 65_535)) as [number, number];
    this.pointEventCategoryId_2_enabled ??= new Set(ZVConfig.getList('s_sdk_vastlog_point_event_open_category_ids'));
    if (!this.pointEventCategoryId_2_enabled.has(String(Math.floor(event / 1000)))) return;
    const { _sdkUserId } = this.sdk.channelInfo;
    const middle = /\d+_(.+)_\d+/.exec(_sdkUserId)?.[1];
    const user = middle?.length === 22 ? middle.slice(2) : _sdkUserId;
    this._report(this.typeId(STATIS_TYPE.POINT_EVENT), [user, ZVConfig.get('s_sdk_cop_channel_id'), String(event), String(param)]);
    count((this.pointEventLog[event] ??= {}), String(param));
  }

  // ——— the player's actions

  reportUserActionEvent(values: readonly unknown[], typeid: string): void {
    const server = ZVConfig.getText('s_sdk_vastlog_server_type_id');
    const type = Object.keys(placesByType).find((known) => typeid === `${server}-${known}`);
    if (!type) return;
    const [copVersion, version] = this.version();
    const head = [...this.head(), copVersion, version, this.sdk.channelInfo.copChannelId];
    const own = [...values];
    this.countAction(type, own);
    if (type === STATIS_TYPE.LEVEL_COMPLETE_EVENT) head.splice(3, 0, own.pop());
    this._report(typeid, rebuildData(placesByType[type]!, head, own));
  }
  /** Counts an event for testers, whichever command it came with. */
  countAction(type: string | undefined, values: readonly unknown[]): void {
    // Cut off, because some events contain a whole save.
    const [a = '', b = '', c = '', d = ''] = values.map((value) => String(value ?? '').slice(0, 40));
    if (type === STATIS_TYPE.COMMON_EVENT) count(this.commonEventLog, `${a}-${b}`);
    if (type === STATIS_TYPE.VIDEO_POINT_EVENT) count(this.videoPointLog, `${a}-${b}`);
    if (type === STATIS_TYPE.LEVEL_START_EVENT) count(this.levelStartLog, a);
    if (type === STATIS_TYPE.BUY_ACTION) count(this.buyActionLog, `${a}-${b}-${c}`);
    if (type === STATIS_TYPE.LEVEL_COMPLETE_EVENT) {
      const log = (this.levelCompletetLog[`${a}-${b}`] ??= { count: 0, playTime: 0 });
      log.count++;
      log.playTime += whole(values.at(-1));
    }
    if (type === STATIS_TYPE.COIN_CHANGE_EVENT) {
      const log = (this.coinChangeLog[`${a}-${b}-${d}`] ??= { count: 0, changeCount: 0 });
      log.count++;
      log.changeCount += whole(c);
    }
  }

  reportJumpGame(a: unknown, b: unknown, c: unknown, d: unknown, targetIconId: string): void {
    if (ZVConfig.getList('s_sdk_jump_game_statis_game_indexes').includes(targetIconId.split('_')[0]!))
      this._report(ZVConfig.getText('s_sdk_vastlog_server_jump_game_type_id'), [a, b, c, d, targetIconId]);
    else console.log('当前跳转的游戏数据上报没开,targetIconId:', targetIconId);
  }

  // ——— common events; the older service gets their names joined

  private usesOldHost(): boolean {
    const host = ZVConfig.getText('s_sdk_vastlog_default_host');
    return host !== '' && ZVConfig.getText('s_sdk_vastlog_url').includes(host);
  }
  private eventId(key: string, otherwise: string): string {
    return ZVConfig.get<Record<string, string> | undefined>('t_sdk_common_event_ids')?.[key] ?? otherwise;
  }
  private commonEvent(names: readonly unknown[], key: string, id: string, one: unknown, two: unknown = ''): void {
    if (this.usesOldHost()) sdkBus.dispatch(CMD.CMD_VASTLOG_SERVER, ['commonEvent', names.map((name) => name ?? '').join('_')]);
    else sdkBus.dispatch(CMD.CMD_POST_VASTLOG, ['commonEvent', this.eventId(key, id), one ?? '', two]);
  }
  reportShareSuccess(times: unknown = 0): void {
    this.commonEvent(['openShare', 'success', times], 'open_share', '100', 1, times);
  }
  reportShareFail(times: unknown = 0): void {
    this.commonEvent(['openShare', 'fail', times], 'open_share', '100', 0, times);
  }
  reportAppShare(times: unknown = 0): void {
    this.commonEvent(['openShare', 'appShare', times], 'open_share', '100', 2, times);
  }
  reportShareClick(place?: string): void {
    this.commonEvent(['clickShare', place], 'click_share', '101', place);
  }
  reportAddSubcrible(place?: string): void {
    this.commonEvent(['addSubscrible', place], 'add_subscrible', '102', place);
  }
  reportSubcribleClick(place?: string): void {
    this.commonEvent(['clickSubscrible', place], 'click_subscrible', '103', place);
  }
  reportOpenCdk(code: unknown): void {
    this.commonEvent(['openCdk', code], 'open_cdk', '107', code || 0);
  }
  reportClickMoreGameIcon(kind: string, place: unknown): void {
    const ids: Record<string, [string, string]> = { single: ['click_more_game_icon_single', '104'], reward: ['click_more_game_icon_reward', '105'] };
    this.moreGames(...(ids[kind] ?? ['click_more_game_icon_list', '106']), place);
  }
  reportClickMoreGameButtonToChannelSystem(): void {
    this.moreGames('click_more_game_channel_system_button', '108', '');
  }
  private moreGames(key: string, id: string, place: unknown): void {
    if (this.usesOldHost()) this.reportPointEvent(this.eventId(key, id), whole(place));
    else this.commonEvent([], key, id, place);
  }

  // ——— ads

  /** `result`: "hide" is sent at once, because the page may be closing. */
  private reportAdvInfo(
    item: ZVAdvItem,
    result: string,
    detail: string | number = '',
    advertiser = item.statisChannelName,
    sdkAdvId = item.statisSdkAdvId,
  ): void {
    const { advId, advGroupId, userData, tag, statisNativeAdTitle } = item;
    const what = [item.showAdvType || item.advType, advId, result, detail];
    const who = [advGroupId, advertiser, sdkAdvId, statisNativeAdTitle.slice(0, 6), userData, tag];
    const record = [...this.head(), ...what, ...this.version(), ...who];
    if (result === 'hide') this.uploadToServerRightNow(this.typeId(STATIS_TYPE.ADV_INFO), record);
    else this._report(this.typeId(STATIS_TYPE.ADV_INFO), record);
  }
  reportAdvTotalRequest(item: ZVAdvItem): void {
    this.reportAdvInfo(item, 'totalRequest');
  }
  reportAdvBranchRequest(item: ZVAdvItem, advertiser: string, sdkAdvId: string): void {
    this.reportAdvInfo(item, 'request', '', advertiser, sdkAdvId);
  }
  reportAdvSuccess(item: ZVAdvItem): void {
    this.reportAdvInfo(item, 'success');
  }
  reportAdvFail(item: ZVAdvItem, error: ErrorRecord): void {
    this.reportAdvInfo(item, 'fail', reason(error));
  }
  reportAdvClicked(item: ZVAdvItem): void {
    this.reportAdvInfo(item, 'click');
  }
  reportAdvClose(item: ZVAdvItem, seconds: number): void {
    this.reportAdvInfo(item, 'hide', seconds);
  }
  reportAdvPlayStart(item: ZVAdvItem): void {
    this.reportAdvInfo(item, 'playStart');
  }
  reportAdvPlayCompletion(item: ZVAdvItem): void {
    this.reportAdvInfo(item, 'playCompletion');
  }
  reportAdvLoadAdvRequest(item: ZVAdvItem): void {
    this.reportAdvInfo(item, 'loadRequest');
  }
  reportAdvLoadAdvSuccess(item: ZVAdvItem): void {
    this.reportAdvInfo(item, 'loadSuccess');
  }
  reportAdvLoadAdvFailed(item: ZVAdvItem, error: ErrorRecord): void {
    this.reportAdvInfo(item, 'loadFail', reason(error));
  }

  // ——— logs for testers

  genPointEventLog(): string {
    const lines = Object.entries(this.pointEventLog).flatMap(([event, params]) =>
      Object.entries(params).map(([param, times]) => ZVTools.format('%d-%d: %d', event, param, times)),
    );
    return lines.join('\n');
  }
  getCountLog(counts: Counts): string {
    const lines = Object.entries(counts).sort(([a], [b]) => (a < b ? -1 : 1));
    return lines.map(([key, times]) => `${key}: ${times}`).join('\n');
  }
  getLevelCompletetLog(): string {
    const lines = Object.entries(this.levelCompletetLog).sort(([a], [b]) => (a < b ? -1 : 1));
    return lines.map(([key, log]) => ZVTools.format('%s: %d   时长：%d', key, log.count, log.playTime)).join('\n');
  }
  getCoinChangeLog(): string {
    const lines = Object.entries(this.coinChangeLog).sort(([a], [b]) => (a < b ? -1 : 1));
    return lines.map(([key, log]) => ZVTools.format('%s  次数：%d   货币数量：%d', key, log.count, log.changeCount)).join('\n');
  }
}

const reason = ({ code = '', msg = '' }: ErrorRecord): string => `errCode=${code};errMsg=${msg}`;
