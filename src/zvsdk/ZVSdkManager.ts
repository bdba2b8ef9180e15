import { engine, FRAME } from '@/engine/engine';
import { ZVChannelInfo } from './ZVChannelInfo';
import { ZVConfig } from './ZVConfig';
import { CMD, PRIORITY } from './ZVConsts';
import { ZVCopManager } from './ZVCopManager';
import { type Payload, sdkBus, type ZVEvent } from './ZVEventDispatcher';
import type { ZVModuleBase } from './ZVModuleBase';
import { ZVTimer } from './ZVTimer';
import { ZVWaitTool } from './ZVWaitTool';

/** Messages that testers can look back at; they never leave the memory. */
const LOG_LENGTH = 100;

function readRequest(text: string): { cmd?: string; data?: Payload } | null {
  try {
    return JSON.parse(text);
  } catch (error) {
    console.error(error);
    return null;
  }
}

/** Turns the game's requests into events, and holds answers back until the channel information has gone out. */
export class ZVSdkManager {
  private static instance: ZVSdkManager | null = null;

  responseCallback: ((text: string) => void) | null = null;
  bChannelInfoResultResponsed = false;
  bAllowStartGame = false;
  readonly waits = new ZVWaitTool();
  readonly version = '0.1';
  modules: ZVModuleBase[] = [];
  readonly channelInfo = new ZVChannelInfo();
  readonly copManager = new ZVCopManager(this);
  private responsePending: { cmd: string; data: unknown }[] = [];
  private readonly sdkCommunicationLog: string[] = [];

  static getInstance(): ZVSdkManager {
    ZVSdkManager.instance ??= new ZVSdkManager();
    return ZVSdkManager.instance;
  }

  initZvsdk(callback: (text: string) => void, loadModules: () => ZVModuleBase[]): void {
    this.responseCallback = callback;
    this.modules = loadModules();
    this.monitorAllowStartGame();
    this.copManager.init();
    sdkBus.addListener(CMD.CMD_GET_BASE_CHANNEL_INFO, PRIORITY.NONE, () => this.onCmdGetBaseChannelInfo());
    sdkBus.addListener(CMD.CMD_SET_VERSION, PRIORITY.NONE, (event) => this.onCmdSetVersion(event));
    sdkBus.dispatch(CMD.CMD_SDK_INIT_USER_LOGIN, {});
    sdkBus.dispatch(CMD.CMD_SDK_ON_GAME_START, {});
    engine.on(FRAME.show, () => sdkBus.dispatch(CMD.CMD_SDK_ON_GAME_RESUME, {}));
    engine.on(FRAME.hide, () => sdkBus.dispatch(CMD.CMD_SDK_ON_GAME_PAUSE, {}));
  }

  onRequest(text: string): void {
    this.recordSdkCommunicationLog(text);
    const request = readRequest(text);
    if (!request) {
      console.error('请仔细阅读文档,消息必须为json字符串类型');
      return;
    }
    if (!request.cmd) {
      console.error('cmd为空,请检查是否按照文档规范配置消息');
      return;
    }
    if (!sdkBus.dispatch(request.cmd, request.data || {})) console.warn(`未检测到[${request.cmd}]监听器`);
  }

  /** `force` lets an answer out before the channel information. */
  response(cmd: string, data: unknown, force = false): void {
    if (!this.bChannelInfoResultResponsed && !force) {
      this.responsePending.push({ cmd, data });
      return;
    }
    const text = JSON.stringify({ cmd, data });
    this.responseCallback?.(text);
    this.recordSdkCommunicationLog(text);
  }

  isAllowStartGame(): boolean {
    return this.bAllowStartGame;
  }
  getModuleByName(name: string): ZVModuleBase | null {
    return this.modules.find((module) => module.className === name) ?? null;
  }
  getSdkCommunicationLog(): string[] {
    return this.sdkCommunicationLog;
  }
  recordSdkCommunicationLog(text: string): void {
    if (this.sdkCommunicationLog.length >= LOG_LENGTH) this.sdkCommunicationLog.shift();
    this.sdkCommunicationLog.push(text);
  }

  private onCmdGetBaseChannelInfo(): void {
    this.response(CMD.CMD_GET_BASE_CHANNEL_INFO_RESULT, this.channelInfo.toBaseChannelInfoData(), true);
  }

  private onCmdSetVersion(event: ZVEvent): void {
    event.stopImmediatePropagation();
    if (this.channelInfo.isReady()) {
      this._doResponseChannelInfoResult();
      return;
    }
    const limit = ZVConfig.getNumber('i_channel_info_timeout') / 1000;
    ZVTimer.callLoop(1 / 60, (timer) => {
      const late = timer.usedTime >= limit;
      if (!late && !this.channelInfo.isReady()) return;
      timer.stop();
      if (late) console.warn(`等待channelInfo超时！直接触发channelInfoResult。flags:${this.channelInfo.getPreparationFlags().join(',')}`);
      this._doResponseChannelInfoResult();
    });
  }

  private _doResponseChannelInfoResult(): void {
    this.bChannelInfoResultResponsed = true;
    this.response(CMD.CMD_CHANNEL_INFO_RESULT, this.channelInfo.toResponseData());
    const held = this.responsePending;
    this.responsePending = [];
    for (const { cmd, data } of held) this.response(cmd, data);
  }

  private monitorAllowStartGame(): void {
    ZVTimer.callLoop(1, (timer) => {
      if (!this.waits.ok()) return;
      timer.stop();
      this.bAllowStartGame = true;
    });
  }
}
