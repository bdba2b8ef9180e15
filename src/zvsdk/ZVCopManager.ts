/*
 * Loads online parameters from a server, merges them with local values and a tester's strategy,
 * and hands the result to the channel info, `ZVConfig` and the listeners on the SDK bus. `init`
 * restores the stored choices before the first merge and request, so both already use them. An
 * answer replaces `serverCop`, runs `processCop` and is then passed to the game, while a failure
 * schedules another request. The getters read the merged `cop`, so a changed layer or strategy
 * name shows there after the next `processCop`.
 */
import { contributeItems } from './checker/contributeItems';
import { MCConsts } from './checker/MCConsts';
import { button, type ItemRecord, label, newLine } from './checker/MCItem';
import { ZVConfig } from './ZVConfig';
import { CMD, COP_RETRY_TIME_SEC, DEFAULT_REFERANCE_BANNER_HEIGHT } from './ZVConsts';
import { sdkBus } from './ZVEventDispatcher';
import type { ZVSdkManager } from './ZVSdkManager';
import { ZVStorageManager } from './ZVStorageManager';
import { ZVTimer } from './ZVTimer';
import { ZVTools } from './ZVTools';

type Parameters = Record<string, unknown>;
/** What testers have chosen. It is stored, so it holds after a restart. */
interface CopRecord {
  simulateCityId: string;
  simulateTemplateId: string;
  useCopStrategyName: string;
}

/** Converts a value, which arrives as a text, to the type that the first letter of its key names. */
function convert(key: string, value: unknown): unknown {
  if (key.startsWith('i_')) {
    // Takes a leading number, so "12px" gives 12 and "1.5" stays 1.5. A text without one is
    // returned unchanged, so an "i_" key can still hold a text.
    const number = Number.parseFloat(String(value));
    return Number.isNaN(number) ? value : number;
  }
  // Objects, such as those inside a parsed strategy, are kept as they are: `String` would turn
  // them into "[object Object]", which can't be parsed.
  if (key.startsWith('t_') && typeof value !== 'object') {
    try {
      return JSON.parse(String(value));
    } catch {
      console.error('processCop error --key:', key);
      return '';
    }
  }
  return value;
}
/**
 * Converts just the values of `above`, which win over equal keys in `below`. A local "5" under an
 * "i_" key therefore stays a text until an upper layer replaces it.
 */
const overlay = (below: Parameters, above: Parameters): Parameters => ({
  ...below,
  ...Object.fromEntries(Object.entries(above).map(([key, value]) => [key, convert(key, value)])),
});
const asText = (value: unknown): string => (typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value));

/** The online parameters in three layers: local values, the server's over them, and a tester's strategy over both. */
export class ZVCopManager {
  localCop: Parameters = {};
  serverCop: Parameters = {};
  cop: Parameters = {};
  copStrategySetting: Record<string, Parameters> = {};
  simulateCityId = '';
  simulateTemplateId = '';
  useCopStrategyName = '';

  constructor(private readonly sdk: ZVSdkManager) {}

  private get recordKey(): string {
    return `ZVCopManager_record_${ZVConfig.getText('s_sdk_vastlog_game_id')}`;
  }

  init(): void {
    const record = ZVStorageManager.getInstance().getRecord<CopRecord>(this.recordKey);
    // Assigned without its setter, and before the other two: their setters save all three choices,
    // and would otherwise store an empty strategy name.
    this.useCopStrategyName = record.useCopStrategyName ?? '';
    this.setSimulateCityId(record.simulateCityId ?? '');
    this.setSimulateTemplateId(record.simulateTemplateId ?? '');
    const local = ZVConfig.get<Parameters | undefined>('t_sdk_cop_default_cop') ?? {};
    this.localCop = Object.fromEntries(Object.entries(local).map(([key, value]) => [key, asText(value)]));
    // Puts the local values in force before the request, so they hold while the server is silent
    // or can't be reached.
    this.processCop();
    this.requestServerCop(false);
    contributeItems(10, () => this.items());
  }

  requestServerCop(retry: boolean): void {
    const gameId = ZVConfig.getText('s_sdk_cop_game_id');
    // Returns before the flag is set, so the SDK doesn't wait for an answer that will not come.
    if (!gameId || gameId === '0') {
      console.log('禁用cop');
      return;
    }
    const { channelInfo, statisManager } = this.sdk;
    if (!retry) channelInfo.addPreparationFlag('cop');
    ZVTools.httpGet({
      url: this.address(gameId),
      timeoutMillisecond: ZVConfig.getNumber('i_net_timeout'),
      success: (text) => {
        // Emptied first, so that an unreadable answer leaves no values of an earlier one; the
        // merge below then falls back to the local layer.
        this.serverCop = {};
        try {
          this.serverCop = (JSON.parse(text) as Parameters | null) ?? {};
          statisManager.reportCopSuccess(text);
        } catch (error) {
          console.error('the online parameters can not be read', error);
          statisManager.reportCopFail((error as Error).message);
        }
        this.processCop();
        this.triggerCopInfoResult();
        // Lifted after the merge, so that `copInfo` is complete once this flag no longer holds
        // back the channel info. Retries never set the flag, so they leave it alone.
        if (!retry) channelInfo.removePreparationFlag('cop');
      },
      fail: (reason) => {
        console.warn('ZVCopManager.requestServerCop', reason);
        if (!retry) channelInfo.removePreparationFlag('cop');
        statisManager.reportCopFail('timeout');
        // Each failure plans the next attempt after the same delay, without a limit on their
        // number.
        ZVTimer.callLater(COP_RETRY_TIME_SEC, () => {
          console.log(ZVTools.format('ZVCopManager.requestServerCop 失败后，等待%d秒重新请求cop', COP_RETRY_TIME_SEC));
          this.requestServerCop(true);
        });
      },
    });
  }

  private address(gameId: string): string {
    const { _sdkUserId } = this.sdk.channelInfo;
    // Accepts letters, digits and "_" alone; an id such as "a-b" is sent as an empty uid.
    const uid = /^\w+$/.test(_sdkUserId) ? _sdkUserId : '';
    const query = ZVTools.format(
      '?gameid=%d&qudao=%d&version=%d&uid=%s',
      gameId,
      ZVConfig.get('s_sdk_cop_channel_id'),
      ZVConfig.get('s_sdk_cop_version'),
      uid,
    );
    const url = ZVConfig.getText('s_sdk_cop_addr') + query;
    const { simulateCityId, simulateTemplateId } = this;
    if (!simulateCityId && !simulateTemplateId) return url;
    console.warn('使用debug模式cop地址');
    const city = simulateCityId && `&carrierid=0&zoneid=${encodeURIComponent(simulateCityId)}`;
    const template = simulateTemplateId && `&templateId=${encodeURIComponent(simulateTemplateId)}`;
    return url.replace('getdata/', 'getdatadebug') + city + template;
  }

  /** Joins the three layers, and tells all listeners. */
  processCop(): void {
    // Local values stay texts, because the game expects them so.
    let merged = overlay(this.localCop, this.serverCop);
    this.copStrategySetting = (merged.t_sdk_cop_strategy_setting ?? ZVConfig.get('t_sdk_cop_strategy_setting') ?? {}) as Record<string, Parameters>;
    // An empty name, or one that the current setting doesn't contain, leaves the first two layers
    // as they are.
    const strategy = this.useCopStrategyName && this.copStrategySetting[this.useCopStrategyName];
    if (strategy) {
      merged = overlay(merged, strategy);
      // Shows the debug line after a restart too, since `init` restores the name without the
      // setter.
      this.setUseStrategyName(this.useCopStrategyName);
    }
    this.cop = merged;
    // The three ids come last, so parameters of the same name can't replace them.
    this.sdk.channelInfo.copInfo = JSON.stringify({
      ...merged,
      cop_game_id: ZVConfig.get('s_sdk_cop_game_id') || 'unknown',
      cop_channel_id: ZVConfig.get('s_sdk_cop_channel_id') || 'unknown',
      cop_version: ZVConfig.get('s_sdk_cop_version') || 'unknown',
    });
    // Has to precede the dispatch, so that listeners which read `ZVConfig` find the new values.
    ZVConfig.updateValueByCop(merged);
    sdkBus.dispatch(CMD.CMD_SDK_ON_COP_CHANGED, {});
  }

  get(key: string, otherwise?: unknown): unknown {
    // Falls back just for null and undefined; 0, false and an empty text are returned as they are.
    return this.cop[key] ?? otherwise;
  }
  getNumberValue(key: string, otherwise?: unknown): number {
    // A value without a leading number gives 0, not `otherwise`.
    return Number.parseFloat(String(this.get(key, otherwise))) || 0;
  }
  getNumberValueInRange(key: string, otherwise: unknown, min: number, max: number): number {
    return ZVTools.clampf(this.getNumberValue(key, otherwise), min, max);
  }
  getBooleanValue(key: string, otherwise?: unknown): boolean {
    // True for 1, "1" and true, but not for the text "true".
    return Number(this.get(key, otherwise)) === 1;
  }

  // ——— testers' settings, used from the next request on

  setSimulateCityId(id: string): void {
    this.simulateCityId = id;
    const city = ZVConfig.get<Record<string, string> | undefined>('t_sdk_cop_simulate_city_data')?.[id];
    this.keep('cop', id && ZVTools.format('已开启COP调试模式，模拟城市：%s_%s', id, city));
  }
  setSimulateTemplateId(id: string): void {
    this.simulateTemplateId = id;
    this.keep('cop_templateId', id && ZVTools.format('已开启COP调试模式，模板id：%s', id));
  }
  /**
   * Records the name without merging. It must not call `processCop`, which itself calls this
   * method.
   */
  setUseStrategyName(name: string): void {
    this.useCopStrategyName = name;
    this.keep('cop_useCopStrategyName', name && ZVTools.format('已选择COP策略，策略名：%s', name));
  }
  /**
   * Saves all three choices together, so a setter has to assign its field first. An empty line
   * means that the choice was cleared, and removes its debug info.
   */
  private keep(key: string, line: string): void {
    const { simulateCityId, simulateTemplateId, useCopStrategyName } = this;
    ZVStorageManager.getInstance().setRecord(this.recordKey, { simulateCityId, simulateTemplateId, useCopStrategyName } satisfies CopRecord);
    const { moduleCheckerManager } = this.sdk;
    if (line) moduleCheckerManager.addDebugInfo(key, line);
    else moduleCheckerManager.removeDebugInfo(key);
  }

  /**
   * Sends what the last `processCop` left, so call it after that.
   */
  triggerCopInfoResult(): void {
    this.sdk.response(CMD.CMD_COP_INFO_RESULT, {
      copInfo: this.sdk.channelInfo.copInfo,
      referenceBannerHeight: ZVConfig.get('i_sdk_adv_reference_banner_height') ?? DEFAULT_REFERANCE_BANNER_HEIGHT,
    });
  }

  private items(): ItemRecord[] {
    const checker = this.sdk.moduleCheckerManager;
    // Configured names win over the built-in ones for the same id.
    const cities = { ...MCConsts.COP_CITY_ID_2_NAME, ...ZVConfig.get<Record<string, string> | undefined>('t_sdk_cop_simulate_city_data') };
    const pickCity = () =>
      checker.showPickerDialog(
        '模拟城市',
        Object.entries(cities).map(([value, text]) => ({ text, value })),
        (id) => this.setSimulateCityId(id),
      );
    const pickStrategy = () =>
      checker.showPickerDialog(
        'COP策略',
        [{ text: '不使用策略', value: '' }, ...Object.keys(this.copStrategySetting).map((name) => ({ text: name, value: name }))],
        (name) => {
          this.setUseStrategyName(name);
          this.processCop();
          this.triggerCopInfoResult();
        },
      );
    // A new city or template changes just the address, so the values stay the same until another
    // request is made, for example with the last button.
    return [
      newLine,
      label('COP:'),
      button('模拟城市', pickCity),
      button('COP策略', pickStrategy),
      { type: 'inputBox', name: 'cop_templateId', text: this.simulateTemplateId },
      button('模拟模板', () => this.setSimulateTemplateId(checker.getItemText('cop_templateId'))),
      button('重新请求', () => this.requestServerCop(true)),
      newLine,
    ];
  }
}
