/*
 * Stands between the game's JSON texts and the SDK's event bus. A request comes in through
 * `onRequest`, is logged and dispatched to the listeners that modules and managers have added;
 * they answer through `response`, which makes a text of it and hands it to the callback given to
 * `initZvsdk`. Until the channel information has gone out, answers wait in `responsePending`,
 * except forced ones. The game's version request opens that gate, at once or after polling.
 * `initZvsdk` must come before requests, because it adds the listeners.
 */
import { engine, FRAME } from '@/engine/engine';
import { ZVAdvManager } from './adv/ZVAdvManager';
import { configItems } from './checker/configItems';
import { contributeItems } from './checker/contributeItems';
import { label, newLine } from './checker/MCItem';
import { ZVModuleCheckerManager } from './checker/ZVModuleCheckerManager';
import type { ZVModuleBase } from './modules/ZVModuleBase';
import { perRun } from './perRun';
import { ZVStatisManager } from './statis/ZVStatisManager';
import { ZVChannelInfo } from './ZVChannelInfo';
import { ZVConfig } from './ZVConfig';
import { CMD, PRIORITY } from './ZVConsts';
import { ZVCopManager } from './ZVCopManager';
import { type Payload, sdkBus, type ZVEvent } from './ZVEventDispatcher';
import { ZVLog } from './ZVLog';
import { ZVSdkModuleLoader } from './ZVSdkModuleLoader';
import { ZVTimer } from './ZVTimer';
import { ZVTools } from './ZVTools';
import { ZVWaitTool } from './ZVWaitTool';

/** Most messages that testers can look back at. They are never stored or sent. */
const LOG_LENGTH = 100;
/**
 * Commands with content that belongs to the player: codes, letters, saves. The log keeps only their name and length, as for any text longer than
 * `LOG_TEXT`.
 */
const PRIVATE = new Set<string | undefined>([
  CMD.CMD_USE_CDKEY,
  CMD.CMD_SAVE_USER_DATA,
  CMD.CMD_GET_USER_DATA_RESULT,
  CMD.CMD_SET_USER_CLOUD_STORAGE,
  CMD.CMD_GET_USER_CLOUD_STORAGE_RESULT,
  CMD.CMD_SEND_EMAIL_TO_USER,
  CMD.CMD_GET_USER_EMAIL_RESULT,
  CMD.CMD_SET_CLIPBOARD_DATA,
  CMD.CMD_SET_CLIPBOARD_DATA_RESULT,
  CMD.CMD_GET_CLIPBOARD_DATA_RESULT,
]);
const LOG_TEXT = 10_000;

/**
 * Gives null for unreadable text and also for the text `null`. The shape isn't checked: `5` comes
 * back as a number, whose `cmd` is undefined, and `onRequest` then refuses it.
 */
function readRequest(text: string): { cmd?: string; data?: Payload } | null {
  try {
    return JSON.parse(text);
  } catch (error) {
    console.error(error);
    return null;
  }
}

/** Turns the game's requests into events. Answers are held back until the channel information has been sent. */
export class ZVSdkManager {
  static readonly getInstance = perRun(() => new ZVSdkManager());

  /**
   * Null until `initZvsdk`. An answer sent before that reaches nobody, but is still logged.
   */
  responseCallback: ((text: string) => void) | null = null;
  /**
   * The gate for answers. Nothing in this class closes it again; a new run begins with a new
   * instance.
   */
  bChannelInfoResultResponsed = false;
  bAllowStartGame = false;
  readonly waits = new ZVWaitTool();
  readonly version = '0.1';
  modules: ZVModuleBase[] = [];
  readonly channelInfo = new ZVChannelInfo();
  /**
   * Fields are set from top to bottom, so these managers receive an object that is still being
   * built. Their constructors can't use fields further down, such as `responsePending`.
   */
  readonly copManager = new ZVCopManager(this);
  readonly advManager = new ZVAdvManager(this);
  readonly statisManager = new ZVStatisManager(this);
  readonly moduleCheckerManager = new ZVModuleCheckerManager();
  /**
   * Holds the data itself, which becomes text only on sending. A change made to the object
   * meanwhile is sent too.
   */
  private responsePending: { cmd: string; data: unknown }[] = [];
  private readonly sdkCommunicationLog: string[] = [];

  private constructor() {
    contributeItems(PRIORITY.NONE, () => this.channelItems());
    contributeItems(PRIORITY.NONE, () => configItems(this));
    ZVTools._start_console_print_LAN(this.moduleCheckerManager);
  }

  /**
   * The order matters: the callback is set first, so that modules can answer while they start, and
   * listeners are added before the events that they need to hear.
   */
  initZvsdk(callback: (text: string) => void, modules: readonly ZVModuleBase[]): void {
    this.responseCallback = callback;
    // Assigned after all modules have started, so `getModuleByName` finds none of them from inside
    // their `init`.
    this.modules = ZVSdkModuleLoader.initAllModules(modules);
    ZVTools._start_console_print_LAN(this.moduleCheckerManager);
    this.monitorAllowStartGame();
    this.advManager.init();
    this.statisManager.init();
    this.copManager.init();
    this.moduleCheckerManager.init();
    sdkBus.addListener(CMD.CMD_GET_BASE_CHANNEL_INFO, PRIORITY.NONE, () => this.onCmdGetBaseChannelInfo());
    sdkBus.addListener(CMD.CMD_SET_VERSION, PRIORITY.NONE, (event) => this.onCmdSetVersion(event));
    // The bus doesn't repeat events for late listeners, so both come after all starts above.
    sdkBus.dispatch(CMD.CMD_SDK_INIT_USER_LOGIN, {});
    sdkBus.dispatch(CMD.CMD_SDK_ON_GAME_START, {});
    // The target is the class, not the instance, so a new run can remove the handlers of the run
    // before. Otherwise each show or hide would be told twice.
    engine.offTarget(ZVSdkManager);
    engine.on(FRAME.show, () => sdkBus.dispatch(CMD.CMD_SDK_ON_GAME_RESUME, {}), ZVSdkManager);
    engine.on(FRAME.hide, () => sdkBus.dispatch(CMD.CMD_SDK_ON_GAME_PAUSE, {}), ZVSdkManager);
  }

  /** Returns false if no listener took the request: then no answer will come. */
  onRequest(text: string): boolean {
    const request = readRequest(text);
    // Recorded before the checks, so that testers also see requests that are refused.
    this.recordSdkCommunicationLog(text, request?.cmd);
    if (!request) {
      console.error('请仔细阅读文档,消息必须为json字符串类型');
      return false;
    }
    if (!request.cmd) {
      console.error('cmd为空,请检查是否按照文档规范配置消息');
      return false;
    }
    ZVLog.console.log('→', request.cmd);
    // `||` also replaces null, which the default value in `ZVEvent` would let through. The result
    // is false too if every listener that was called threw an error.
    const taken = sdkBus.dispatch(request.cmd, request.data || {});
    if (!taken) console.warn(`未检测到[${request.cmd}]监听器`);
    return taken;
  }

  /** `force`: sends the answer even before the channel information. */
  response(cmd: string, data: unknown, force = false): void {
    if (!this.bChannelInfoResultResponsed && !force) {
      ZVLog.console.log('  尚未发送/c/channelInfoResult，暂存消息', cmd);
      this.responsePending.push({ cmd, data });
      return;
    }
    ZVLog.console.log('←', cmd);
    const text = JSON.stringify({ cmd, data });
    this.responseCallback?.(text);
    // Comes after the callback: if the game sends a request from inside it, that request stands
    // before this answer in the log.
    this.recordSdkCommunicationLog(text, cmd);
  }

  isAllowStartGame(): boolean {
    return this.bAllowStartGame;
  }
  getModuleByName(className: string): ZVModuleBase | null {
    return this.modules.find((module) => module.className === className) ?? null;
  }
  getSdkCommunicationLog(): string[] {
    return this.sdkCommunicationLog;
  }
  /**
   * Keeps the newest entries: with 100 there, the oldest goes before the new one is added. The
   * length in a shortened entry is that of the whole message, not of its data alone.
   */
  recordSdkCommunicationLog(text: string, cmd?: string): void {
    if (this.sdkCommunicationLog.length >= LOG_LENGTH) this.sdkCommunicationLog.shift();
    const bShort = PRIVATE.has(cmd) || text.length > LOG_TEXT;
    this.sdkCommunicationLog.push(bShort ? JSON.stringify({ cmd, length: text.length }) : text);
  }
  uploadVastlog(texts: readonly string[]): void {
    this.statisManager.reportUserEvent(['commonEvent', texts.join('_')]);
  }

  private onCmdGetBaseChannelInfo(): void {
    this.response(CMD.CMD_GET_BASE_CHANNEL_INFO_RESULT, this.channelInfo.toBaseChannelInfoData(), true);
  }

  /**
   * Has the lowest priority in use here, so listeners with a higher one hear the command first and
   * can stop it.
   */
  private onCmdSetVersion(event: ZVEvent): void {
    event.stopImmediatePropagation();
    if (this.channelInfo.isReady()) {
      this._doResponseChannelInfoResult();
      return;
    }
    // The setting is in milliseconds and the timer counts seconds: 3000 becomes 3.
    const limit = ZVConfig.getNumber('i_channel_info_timeout') / 1000;
    ZVTimer.callLoop(1 / 60, (timer) => {
      const late = timer.usedTime >= limit;
      // `isReady` is asked again at each step. After the limit the information goes out as it is,
      // and the warning lists the preparation flags.
      if (!late && !this.channelInfo.isReady()) return;
      timer.stop();
      if (late) console.warn(`等待channelInfo超时！直接触发channelInfoResult。flags:${this.channelInfo.getPreparationFlags().join(',')}`);
      this._doResponseChannelInfoResult();
    });
  }

  private _doResponseChannelInfoResult(): void {
    // Must come first, or `response` would put the channel information itself into the queue.
    this.bChannelInfoResultResponsed = true;
    this.response(CMD.CMD_CHANNEL_INFO_RESULT, this.channelInfo.toResponseData());
    const held = this.responsePending;
    // Emptied before sending: if the callback asks for the information again meanwhile, the held
    // answers aren't sent twice.
    this.responsePending = [];
    for (const { cmd, data } of held) this.response(cmd, data);
  }

  private monitorAllowStartGame(): void {
    ZVTimer.callLoop(0.05, (timer) => {
      if (!this.waits.ok()) return;
      timer.stop();
      this.bAllowStartGame = true;
    });
  }

  private channelItems() {
    // Sorted by key, so that testers find a value easily. Keys of an object differ, so the
    // comparison needs no case for equal ones.
    const lines = Object.entries(this.channelInfo.toResponseData())
      .sort(([a], [b]) => (a < b ? -1 : 1))
      .map(([key, value]) => ZVTools.format('[%s] = [%s]\n', key, JSON.stringify(value)));
    return [newLine, label('渠道信息:'), newLine, { type: 'labelArea' as const, text: lines.join('') }, newLine];
  }
}
