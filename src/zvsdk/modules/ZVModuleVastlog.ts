import { STATIS_TYPE, STATIS_USER_ACTION_EVENT, STATIS_USER_EVENT } from '../statis/statisConsts';
import { ZVConfig } from '../ZVConfig';
import { CMD, PRIORITY } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVTools } from '../ZVTools';
import { ZVModuleBase } from './ZVModuleBase';

/** Most seconds that a level can take. Longer ones count as 0, because the device was asleep. */
const LONGEST_LEVEL = 10_000;

const typeOf: Record<string, string> = {
  [STATIS_USER_ACTION_EVENT.LEVEL_START]: STATIS_TYPE.LEVEL_START_EVENT,
  [STATIS_USER_ACTION_EVENT.LEVEL_COMPLETE]: STATIS_TYPE.LEVEL_COMPLETE_EVENT,
  [STATIS_USER_ACTION_EVENT.COIN_CHANGE]: STATIS_TYPE.COIN_CHANGE_EVENT,
  [STATIS_USER_ACTION_EVENT.ITEM_BUY]: STATIS_TYPE.ITEM_BUY,
  [STATIS_USER_ACTION_EVENT.BUY_ACTION]: STATIS_TYPE.BUY_ACTION,
  [STATIS_USER_ACTION_EVENT.COMMON_EVENT]: STATIS_TYPE.COMMON_EVENT,
  [STATIS_USER_ACTION_EVENT.VIDEO_POINT_EVENT]: STATIS_TYPE.VIDEO_POINT_EVENT,
};
/** For the testers' lists: the older command has names of its own for two events. */
const countedAs: typeof typeOf = {
  ...typeOf,
  [STATIS_USER_EVENT.GAME_LEVEL_START]: STATIS_TYPE.LEVEL_START_EVENT,
  [STATIS_USER_EVENT.GAME_LEVEL_COMPLETE]: STATIS_TYPE.LEVEL_COMPLETE_EVENT,
};
const typeId = (type: string): string => `${ZVConfig.getText('s_sdk_vastlog_server_type_id')}-${type}`;

/** Turns the lists that the game sends into records, and measures how long a level is played. */
export class ZVModuleVastlog extends ZVModuleBase {
  readonly className = 'ZVModuleVastlog';
  /** By level: since when it has been played, in seconds. */
  readonly gameLevelStartMsgList = new Map<string, number>();

  override init(): void {
    super.init();
    sdkBus.addListener(CMD.CMD_VASTLOG_SERVER, 1, (event) => {
      event.stopImmediatePropagation();
      if (this.answer(CMD.CMD_VASTLOG_SERVER_RESULT, event.data)) this.onCmdVastlogServer([...event.data]);
    });
    sdkBus.addListener(CMD.CMD_POST_VASTLOG, 1, (event) => {
      event.stopImmediatePropagation();
      if (this.answer(CMD.CMD_POST_VASTLOG_RESULT, event.data)) this.onCmdPostVastlog([...event.data]);
    });
    sdkBus.addListener(CMD.CMD_SDK_ON_GAME_PAUSE, PRIORITY.NONE, () => this.reportPause());
    sdkBus.addListener(CMD.CMD_SDK_ON_GAME_RESUME, PRIORITY.NONE, () => {
      for (const level of this.gameLevelStartMsgList.keys()) this.gameLevelStartMsgList.set(level, ZVTools.time());
    });
  }

  private answer(command: string, data: unknown): data is unknown[] {
    const fine = Array.isArray(data) && data.length > 0;
    ZVSdkManager.getInstance().response(command, fine ? { code: 1, message: '上报成功' } : { code: 0, message: '数据异常' });
    return fine;
  }

  private onCmdVastlogServer(values: unknown[]): void {
    const { statisManager } = ZVSdkManager.getInstance();
    const address = ZVConfig.getText(statisManager.getPostVastlogMode() ? 's_sdk_vastlog_test_url' : 's_sdk_vastlog_url');
    const marker = ZVConfig.getText('s_sdk_vastlog_v7_marker');
    if (marker && address.toLowerCase().includes(marker.toLowerCase())) {
      console.warn('应用确定使用v7版本统计，/c/vastlogServer接口数据不再进行上报');
      return;
    }
    const [name, first, second] = values;
    if (name === STATIS_USER_EVENT.POINT_EVENT) {
      statisManager.reportPointEvent(first, second);
      return;
    }
    if (name === STATIS_USER_EVENT.GAME_LEVEL_START) this.start(first);
    if (name === STATIS_USER_EVENT.GAME_LEVEL_COMPLETE) values.push(this.complete(first));
    statisManager.countAction(countedAs[String(name)], values.slice(1));
    statisManager.reportUserEvent(values);
  }

  private onCmdPostVastlog([name, ...values]: unknown[]): void {
    const { statisManager } = ZVSdkManager.getInstance();
    const type = typeOf[String(name)];
    if (!type) return;
    if (name === STATIS_USER_ACTION_EVENT.LEVEL_START) this.start(values[0]);
    if (name === STATIS_USER_ACTION_EVENT.LEVEL_COMPLETE) {
      values.push(this.complete(values[0]));
      statisManager.postToChannel(['levelComplete', values[0]]);
    }
    if (name === STATIS_USER_ACTION_EVENT.COMMON_EVENT) statisManager.postToChannel(values);
    if (name === STATIS_USER_ACTION_EVENT.VIDEO_POINT_EVENT) statisManager.postToChannel(['videoPointShow', values[0]]);
    statisManager.reportUserActionEvent(values, typeId(type));
  }

  private start(level: unknown): void {
    this.gameLevelStartMsgList.set(String(level), ZVTools.time());
  }
  private complete(level: unknown): string {
    const played = this.playTime(String(level));
    this.gameLevelStartMsgList.delete(String(level));
    return played;
  }
  private playTime(level: string): string {
    const seconds = ZVTools.time() - (this.gameLevelStartMsgList.get(level) ?? Number.NaN);
    return seconds >= 0 && seconds <= LONGEST_LEVEL ? String(Math.floor(seconds)) : '0';
  }
  private reportPause(): void {
    for (const level of this.gameLevelStartMsgList.keys()) {
      const record = [level, '2', 'pause', '0', '0', '0', '0', '0', '0', this.playTime(level)];
      ZVSdkManager.getInstance().statisManager.reportUserActionEvent(record, typeId(STATIS_TYPE.LEVEL_COMPLETE_EVENT));
    }
  }
}
