import { httpGet } from '@/zvframework/tools/http';
import { ZVConfig } from './ZVConfig';
import { CMD, COP_RETRY_TIME_SEC, DEFAULT_REFERANCE_BANNER_HEIGHT } from './ZVConsts';
import { sdkBus } from './ZVEventDispatcher';
import type { ZVSdkManager } from './ZVSdkManager';
import { ZVStorageManager } from './ZVStorageManager';
import { ZVTimer } from './ZVTimer';

type Parameters = Record<string, unknown>;

/** Values come as texts; the first letter of their key says what they are. */
function convert(key: string, value: unknown): unknown {
  if (key.startsWith('i_')) {
    const number = Number.parseFloat(String(value));
    return Number.isNaN(number) ? value : number;
  }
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
const overlay = (below: Parameters, above: Parameters): Parameters => {
  const merged = { ...below };
  for (const [key, value] of Object.entries(above)) merged[key] = convert(key, value);
  return merged;
};
const asText = (value: unknown): string => (typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value));

/** The online parameters: local ones, the server's over them, a tester's strategy over both. */
export class ZVCopManager {
  localCop: Parameters = {};
  serverCop: Parameters = {};
  cop: Parameters = {};
  copStrategySetting: Record<string, Parameters> = {};
  simulateCityId = '';
  simulateTemplateId = '';
  useCopStrategyName = '';

  constructor(private readonly manager: ZVSdkManager) {}

  private get recordKey(): string {
    return `ZVCopManager_record_${ZVConfig.get<string>('s_sdk_vastlog_game_id')}`;
  }

  init(): void {
    try {
      const record = JSON.parse(ZVStorageManager.getInstance().getStorage(this.recordKey) ?? '{}') as Partial<Record<string, string>>;
      this.useCopStrategyName = record.useCopStrategyName ?? '';
      this.simulateCityId = record.simulateCityId ?? '';
      this.simulateTemplateId = record.simulateTemplateId ?? '';
    } catch {
      // An unreadable record counts as none.
    }
    const local = ZVConfig.get<Parameters | undefined>('t_sdk_cop_default_cop') ?? {};
    this.localCop = Object.fromEntries(Object.entries(local).map(([key, value]) => [key, asText(value)]));
    this.processCop();
    this.requestServerCop(false);
  }

  requestServerCop(retry: boolean): void {
    const gameId = ZVConfig.get<string>('s_sdk_cop_game_id');
    if (!gameId || gameId === '0') return;
    const info = this.manager.channelInfo;
    if (!retry) info.addPreparationFlag('cop');
    const uid = /^\w+$/.test(info._sdkUserId) ? info._sdkUserId : '';
    let url = `${ZVConfig.get('s_sdk_cop_addr')}?gameid=${gameId}&qudao=${ZVConfig.get('s_sdk_cop_channel_id')}&version=${ZVConfig.get('s_sdk_cop_version')}&uid=${uid}`;
    if (this.simulateCityId || this.simulateTemplateId) {
      url = url.replace('getdata/', 'getdatadebug');
      if (this.simulateCityId) url += `&carrierid=0&zoneid=${encodeURIComponent(this.simulateCityId)}`;
      if (this.simulateTemplateId) url += `&templateId=${encodeURIComponent(this.simulateTemplateId)}`;
    }
    httpGet({
      url,
      timeoutMillisecond: ZVConfig.getNumber('i_net_timeout', 10_000),
      success: (text) => {
        let answer: unknown = null;
        try {
          answer = JSON.parse(text);
        } catch (error) {
          console.error('the online parameters can not be read', error);
        }
        this.serverCop = (answer as Parameters | null) ?? {};
        this.processCop();
        this.triggerCopInfoResult();
        if (!retry) info.removePreparationFlag('cop');
      },
      fail: () => {
        if (!retry) info.removePreparationFlag('cop');
        ZVTimer.callLater(COP_RETRY_TIME_SEC, () => this.requestServerCop(true));
      },
    });
  }

  processCop(): void {
    let merged = overlay(this.localCop, this.serverCop);
    // Local structures stay texts, so that the game can read them as such.
    for (const key of Object.keys(this.localCop)) if (!(key in this.serverCop)) merged[key] = this.localCop[key];
    this.copStrategySetting = (merged.t_sdk_cop_strategy_setting ?? ZVConfig.get('t_sdk_cop_strategy_setting') ?? {}) as Record<string, Parameters>;
    const strategy = this.copStrategySetting[this.useCopStrategyName];
    if (strategy) merged = overlay(merged, strategy);
    this.cop = merged;
    this.manager.channelInfo.result.copInfo = JSON.stringify({
      ...merged,
      cop_game_id: ZVConfig.get('s_sdk_cop_game_id') || 'unknown',
      cop_channel_id: ZVConfig.get('s_sdk_cop_channel_id') || 'unknown',
      cop_version: ZVConfig.get('s_sdk_cop_version') || 'unknown',
    });
    ZVConfig.updateValueByCop(merged);
    sdkBus.dispatch(CMD.CMD_SDK_ON_COP_CHANGED, {});
  }

  get(key: string, otherwise?: unknown): unknown {
    return this.cop[key] ?? otherwise;
  }
  getNumberValue(key: string, otherwise?: unknown): number {
    return Number.parseFloat(String(this.get(key, otherwise))) || 0;
  }
  getNumberValueInRange(key: string, otherwise: unknown, min: number, max: number): number {
    return Math.max(min, Math.min(max, this.getNumberValue(key, otherwise)));
  }
  getBooleanValue(key: string, otherwise?: unknown): boolean {
    return Number(this.get(key, otherwise)) === 1;
  }

  setSimulateCityId(id: string): void {
    this.simulateCityId = id;
    this.saveRecord();
  }
  setSimulateTemplateId(id: string): void {
    this.simulateTemplateId = id;
    this.saveRecord();
  }
  setUseStrategyName(name: string): void {
    this.useCopStrategyName = name;
    this.saveRecord();
  }

  triggerCopInfoResult(): void {
    this.manager.response(CMD.CMD_COP_INFO_RESULT, {
      copInfo: this.manager.channelInfo.result.copInfo,
      referenceBannerHeight: ZVConfig.get('i_sdk_adv_reference_banner_height') ?? DEFAULT_REFERANCE_BANNER_HEIGHT,
    });
  }

  private saveRecord(): void {
    const { simulateCityId, simulateTemplateId, useCopStrategyName } = this;
    ZVStorageManager.getInstance().setStorage(this.recordKey, JSON.stringify({ simulateCityId, simulateTemplateId, useCopStrategyName }));
  }
}
